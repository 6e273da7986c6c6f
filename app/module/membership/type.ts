/*
 * Describes the membership data: records for plans, checkout, account and bills, the payload of a
 * join, route parameters and a few tables of labels. A `MembershipCheckoutRecord` and a chosen
 * price yield `MembershipCheckoutData`; replacing its payment pair by a `MembershipPaymentRequest`
 * and adding `hdr_id` gives the `MembershipJoinRequest`. `MembershipPlanSource` and
 * `LandingPageCTAType` are each both a table and a type made from its values, so one import serves
 * for both.
 */
import type { MembershipLandingPageSource } from '@/analytics/PageSources';
import type { CreditCardRecord, PaymentPair, PaymentTokenRequest } from '@/service/api/records/payment';
import type { MembershipOfferContext } from '@/service/api/records/price';
import type { LandingPageEntrySource } from '@/service/landingPageEntrySource';
import type {
  PaymentMethodView,
  SearchMembershipBillingResponse$BillingStatus,
  TolvikCancelMembershipReasonCodeView,
  TolvikMembershipIntervalTypeView,
  TolvikMembershipSubscriptionStatusView,
} from '@/shared/vocabulary';

export interface MembershipPriceRecord {
  /**
   * Becomes the `price_id` of a join.
   */
  id: string;
  /** The interval's name as shown. */
  recurrence_interval?: string | null;
  interval: TolvikMembershipIntervalTypeView;
  formatted_discounted_price: string;
  discounted_price: number;
  formatted_original_price: string;
  original_price: number;
  formatted_discount: string | null;
  formatted_monthly_average_price: string | null;
  /** What joining charges at once. */
  payable?: number | null;
}

export interface MembershipBenefitRecord {
  /**
   * Drawn into the discount badge as it stands; 0 takes the discount out of `benefitRows`.
   */
  item_price_percentage_off: number;
  /**
   * This text and the three after it are shown as they come, and an empty one removes its row from
   * `benefitRows`.
   */
  formatted_item_price_discount: string;
  formatted_waive_fees: string;
  formatted_fast_pass: string;
  formatted_membership_only_promotion: string;
  asterisk_text: string;
}

export interface MembershipProductRecord {
  product_id: string;
  product_name: string;
  trial_in_days?: number | null;
  formatted_can_save_amount: string | null;
  faq_article_ids: string[] | null;
  /**
   * Enough to show a price, but it has no id, so a join needs the full price from the checkout
   * record.
   */
  membership_price: Pick<MembershipPriceRecord, 'formatted_discounted_price' | 'interval'>;
  membership_benefit?: MembershipBenefitRecord | null;
}

export interface MembershipCheckoutRecord {
  product_id: string;
  product_name: string;
  /** In the order to show; the first is the default. */
  membership_prices: MembershipPriceRecord[];
  /**
   * Null, undefined and 0 all count as no trial in `checkoutDataOf`.
   */
  trial_in_days?: number | null;
  /**
   * While this is null, `checkoutDataOf` returns undefined and there is nothing to send.
   */
  payment: PaymentPair | null;
  /** Used up before the payment method is charged. */
  gift_card_balance: number;
  formatted_membership_benefit: string;
  terms_and_conditions_url: string;
  asterisk_text: string | null;
}

export interface MembershipSubscriptionRecord {
  id: string;
  is_past_due: boolean;
  subscription_time: Date;
  current_period_end_time: Date;
  /** Null when the plan ends with the period. */
  renews_date: Date | null;
  cancel_at_period_end: boolean;
  trial_in_days: number | null;
  trial_end_time: Date | null;
  membership_price?: Pick<
    MembershipPriceRecord,
    'recurrence_interval' | 'formatted_discounted_price' | 'interval'
  > | null;
}

export interface MembershipAccountRecord {
  product_id: string;
  product_name: string;
  membership_subscription_status: TolvikMembershipSubscriptionStatusView;
  /** Null for a former member. */
  membership_subscription: MembershipSubscriptionRecord | null;
  subscription_paused: boolean;
  customer?: {
    first_name: string;
    last_name: string | null;
    last_active_subscription_id: string | null;
  } | null;
  formatted_total_savings: string | null;
  membership_benefit?: MembershipBenefitRecord | null;
  payment: PaymentPair | null;
  last_paid_time: Date | null;
}

export interface MembershipBillingRecord {
  paid_time?: Date | null;
  status: SearchMembershipBillingResponse$BillingStatus;
  formatted_price: string;
  payment_info: string;
}

export interface MembershipBillingPageRecord {
  total_page: number;
  page_index: number;
  membership_billings: MembershipBillingRecord[];
}

export interface MembershipCancelReasonRecord {
  code: TolvikCancelMembershipReasonCodeView;
  description: string | null;
}

/**
 * Extends the token fields with the amount, which `fetchPaymentMethod` also uses for the wallet's
 * sheet.
 */
export interface MembershipPaymentRequest extends PaymentTokenRequest {
  payable: number;
}

/** The plan and the payment as the customer saw them when pressing the join button. */
export interface MembershipCheckoutData {
  payable: number;
  price_id: string;
  product_id: string;
  is_trial: boolean;
  /**
   * Filled from the checkout record's `gift_card_balance`, not from an amount already deducted.
   */
  gift_card: number;
  payment: PaymentPair;
}

/**
 * The amount appears twice in a join: `payable` is inherited at the top level and is also part of
 * `payment`.
 */
export interface MembershipJoinRequest extends Omit<MembershipCheckoutData, 'payment'> {
  payment: MembershipPaymentRequest;
  hdr_id: string | null;
}

export interface JoinParams {
  checkoutData: MembershipCheckoutData;
  /** With a text the success sheet follows; without one, the member's page. */
  formatted_membership_benefit: string;
  source: MembershipLandingPageSource;
  data: MembershipCheckoutRecord;
}

/**
 * The same two facts as a `PaymentPair` under camel-case names; `pairOf` converts one into the
 * other. The card is required here, even when the method is a wallet.
 */
export interface PaymentChange {
  paymentMethod: PaymentMethodView;
  creditCard: CreditCardRecord;
}

export type MembershipEventParams = MembershipOfferContext;

export interface MembershipRouteParams {
  eventParams?: MembershipEventParams | null;
  landingPageSource?: MembershipLandingPageSource;
  /** The page that loads again after a join. */
  entrySource?: LandingPageEntrySource | null;
  isMKP?: boolean;
}

/** What a page shows: the member's account or bills, the offer, or the plans to choose from. */
export type PageLoad = 'account' | 'bills' | 'product' | 'plans';

export const GET_MEMBERSHIP_BILLING = 'GET_MEMBERSHIP_BILLING';

/** The unit after a price and a slash. */
export const membershipIntervalTypeView: {
  /**
   * Entries are optional, so an interval without one reads as undefined and the caller has to
   * allow for that.
   */
  readonly [Interval in TolvikMembershipIntervalTypeView]?: string;
} = {
  DAY: 'd',
  WEEK: 'we',
  MONTH: 'mo',
  YEAR: 'yr',
};

/**
 * The labels can't be derived from the keys by one rule: `PAST_DUE` keeps its underscore as
 * 'Past_Due', while `NON_MEMBER` gets a hyphen as 'Non-Member'.
 */
export const FormatMembershipStatus = {
  ACTIVE: 'Active',
  TRIALING: 'Trialing',
  PAST_DUE: 'Past_Due',
  CANCELED: 'Canceled',
  NON_MEMBER: 'Non-Member',
} as const;

/**
 * Shares three entries with `MembershipPlanSource`, but `ACCOUNT` exists only here and
 * `LANDING_PAGE` only there, so the two tables aren't interchangeable.
 */
export const MembershipBannerSource = {
  ACCOUNT: 'Account Drawer',
  RDP: 'RDP',
  CART: 'Cart',
  CHECKOUT: 'Checkout',
} as const;

export const MembershipPlanSource = {
  LANDING_PAGE: 'Membership Landing Page',
  RDP: 'RDP',
  CART: 'Cart',
  CHECKOUT: 'Checkout',
} as const;
/**
 * The union of the values, so 'Membership Landing Page' fits this type and the key 'LANDING_PAGE'
 * does not.
 */
export type MembershipPlanSource = (typeof MembershipPlanSource)[keyof typeof MembershipPlanSource];

export const LandingPageCTAType = {
  FREE_TRIAL_CTA: 'Free Trial CTA',
  STANDARD_CTA: 'Standard CTA',
  JOIN_AGAIN: 'Join Again',
} as const;
export type LandingPageCTAType = (typeof LandingPageCTAType)[keyof typeof LandingPageCTAType];
