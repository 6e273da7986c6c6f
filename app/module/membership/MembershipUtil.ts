import type { MembershipSummaryRecord } from '@/module/account/user/type';
import type { MembershipOfferContext } from '@/module/cart/type';
import { Navigation } from '@/service/Navigation';
import type { Maybe } from '@/shared/format/Maybe';
import { BrandCategoryType, TolvikMembershipSubscriptionStatusView } from '@/shared/vocabulary';

const STATUS_TEXTS = new Map<Maybe<string>, string>([
  [TolvikMembershipSubscriptionStatusView.ACTIVE, 'Active'],
  [TolvikMembershipSubscriptionStatusView.TRIALING, 'Trialing'],
  [TolvikMembershipSubscriptionStatusView.PAST_DUE, 'Past_Due'],
  [TolvikMembershipSubscriptionStatusView.CANCELED, 'Canceled'],
]);

const BANNER_SOURCES = new Map<Maybe<string>, string>([
  ['RestaurantDetail', 'RDP'],
  ['ShopCart', 'Cart'],
  ['Checkout', 'Checkout'],
]);

export const MembershipUtil = {
  formatMembershipStatus: (status: Maybe<string>): string => STATUS_TEXTS.get(status) ?? 'Non-Member',

  formatAccountMembershipStatus: (summary: MembershipSummaryRecord): string =>
    MembershipUtil.formatMembershipStatus(summary.membership_subscription_status),

  /** The page on which a membership banner is shown. */
  returnMembershipSource: (): string =>
    BANNER_SOURCES.get(Navigation.currentRoute?.name) ??
    (Navigation.routes[0]?.name === 'HomePage' ? 'Account Drawer' : ''),

  getMembershipAddressEventParams: (eventParams: Maybe<MembershipOfferContext>) => ({
    Address: eventParams?.address_name,
    HDR_Name: eventParams?.hdr_name,
    HDR_ID: eventParams?.hdr_id,
    Address_Delivery_Zone: eventParams?.delivery_zone_name,
    Brand_Category: BrandCategoryType.TOLVIK_HDR,
  }),
};
