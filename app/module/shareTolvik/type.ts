/**
 * Describes the referral earnings, the names of referral page sources and the route's params.
 */
export interface ReferralEarningRecord {
  formatted_total_referral_earning: string;
  show_referral_history: boolean;
  referral_code: string;
  promotion_campaign_name: string;
}

export const ReferralPageSource = {
  ACCOUNT: 'Account',
  RLP: 'RLP',
  POST_PURCHASE_PAGE: 'Post Purchase Page',
  ORDER_DETAIL_PAGE: 'Order Detail Page',
  POST_ORDER_SURVEY: 'Post Order Survey',
  DEEP_LINK: 'Deep Link',
  HOME_PAGE: 'Home Page',
} as const;
/**
 * Derived from the object's values, so a source added above is accepted here too.
 */
export type ReferralPageSource = (typeof ReferralPageSource)[keyof typeof ReferralPageSource];

export interface ShareTolvikRouteParams {
  source?: ReferralPageSource;
}
