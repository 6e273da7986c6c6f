/*
 * Turns what happens on the referral page into analytics events. Each logger hands its event to
 * `EventCollectService` and is wrapped in `harmless` under its own name. Only the page view
 * carries more than a referral code: it adds the login state, the earnings and where the customer
 * came from.
 */
import { EventCollectService } from '@/analytics/EventCollectService';
import { harmless } from '@/analytics/harmless';
import { UserService } from '@/service/UserService';
import { formatPriceToNumber } from '@/shared/format/price';
import { BrandCategoryType } from '@/shared/vocabulary';
import { type ReferralEarningRecord, ReferralPageSource } from './type';

/**
 * Sources without an entry are reported as `RAF Link`: the tracking page's strip, for example,
 * while the card in the restaurant list gives `RAF Banner`.
 */
const CLICK_SOURCES: Partial<Record<ReferralPageSource, string>> = {
  [ReferralPageSource.RLP]: 'RAF Banner',
  [ReferralPageSource.ORDER_DETAIL_PAGE]: 'RAF Banner',
  [ReferralPageSource.HOME_PAGE]: 'Referral Module',
};

export class ReferralEvent {
  /**
   * A source that is left out or undefined counts as `ACCOUNT`. The earnings go out as a number
   * without the currency format, so they can be summed up.
   */
  static readonly logReferralPageViewed = harmless(
    'logReferralPageViewed',
    ({
      pageSource = ReferralPageSource.ACCOUNT,
      ...earning
    }: ReferralEarningRecord & { pageSource?: ReferralPageSource }) =>
      EventCollectService.logCustomAction('Referral_Page_Viewed', {
        Logged_In: UserService.isLogin,
        Brand_Category: BrandCategoryType.TOLVIK_HDR,
        Page_Source: pageSource,
        Click_Source: CLICK_SOURCES[pageSource] ?? 'RAF Link',
        Total_Referral_Earnings: formatPriceToNumber(earning.formatted_total_referral_earning),
        Campaign_Name: earning.promotion_campaign_name,
        Referral_Code: earning.referral_code,
      }),
  );

  static readonly logReferralCopied = harmless('logReferralCopied', (Referral_Code: string) =>
    EventCollectService.logCustomAction('Referral_Link_Copied', { Referral_Code }),
  );

  static readonly logReferralButton = harmless('logReferralButton', (Referral_Code: string) =>
    EventCollectService.logCustomAction('Referral_Button_Clicked', { Referral_Code }),
  );

  static readonly logReferralTermsViewed = harmless('logReferralTermsViewed', () =>
    EventCollectService.logCustomAction('Referral_Terms_Viewed'),
  );
}
