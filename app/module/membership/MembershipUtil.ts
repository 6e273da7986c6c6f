/*
 * Turns membership records and the current navigation stack into display texts and analytics
 * values. The tables at the top map statuses and route names, and the methods that read them
 * decide what a key without an entry means. The source methods look at Navigation at the moment of
 * the call, so the same call can answer differently once a page or sheet has opened or closed. No
 * state is kept here.
 */
import { MembershipLandingPageSource } from '@/analytics/PageSources';
import type { MembershipSummaryRecord } from '@/service/api/records/customer';
import { Navigation } from '@/service/Navigation';
import { monthName } from '@/shared/format/calendar';
import type { Maybe } from '@/shared/format/Maybe';
import { BrandCategoryType, TolvikMembershipSubscriptionStatusView } from '@/shared/vocabulary';
import {
  FormatMembershipStatus,
  MembershipBannerSource,
  type MembershipEventParams,
  MembershipPlanSource,
  type MembershipProductRecord,
} from './type';

/**
 * The key type admits null and undefined, so a missing status can be looked up directly: it finds
 * no entry and falls through to NON_MEMBER.
 */
const STATUS_TEXTS = new Map<Maybe<string>, string>([
  [TolvikMembershipSubscriptionStatusView.ACTIVE, FormatMembershipStatus.ACTIVE],
  [TolvikMembershipSubscriptionStatusView.TRIALING, FormatMembershipStatus.TRIALING],
  [TolvikMembershipSubscriptionStatusView.PAST_DUE, FormatMembershipStatus.PAST_DUE],
  [TolvikMembershipSubscriptionStatusView.CANCELED, FormatMembershipStatus.CANCELED],
]);

const BANNER_SOURCES = new Map<Maybe<string>, string>([
  ['RestaurantDetail', MembershipBannerSource.RDP],
  ['ShopCart', MembershipBannerSource.CART],
  ['Checkout', MembershipBannerSource.CHECKOUT],
]);

const LANDING_SOURCES = new Map<Maybe<string>, MembershipLandingPageSource>([
  ['HomePage', MembershipLandingPageSource.HOME_PAGE],
  ['RestaurantDetail', MembershipLandingPageSource.RDP_LEARN_MORE],
  ['ShopCart', MembershipLandingPageSource.CART_LEARN_MORE],
  ['Checkout', MembershipLandingPageSource.CHECKOUT_LEARN_MORE],
]);

export const isMembershipPage = (name: Maybe<string>): boolean =>
  name === 'NonMembership' || name === 'MembershipLanding';

export const MembershipUtil = {
  formatMembershipStatus: (status: Maybe<string>): string =>
    STATUS_TEXTS.get(status) ?? FormatMembershipStatus.NON_MEMBER,

  // A missing summary gives an undefined status and so reads as a non-member.
  formatAccountMembershipStatus: (summary: Maybe<MembershipSummaryRecord>): string =>
    MembershipUtil.formatMembershipStatus(summary?.membership_subscription_status),

  /** "Jan 5, 2027" or "January 5, 2027", in the phone's time. */
  formatDate: (date: Maybe<Date>, longMonth = false): string | undefined =>
    date ? `${monthName(date, !longMonth)} ${date.getDate()}, ${date.getFullYear()}` : undefined,

  // The trial outranks the savings: with trial_in_days 7 and savings "$5" the title is "Enjoy a
  // 7-day free trial of Tolvik+". A trial of 0 or null counts as none.
  formatOfferTitle({ trial_in_days, formatted_can_save_amount }: MembershipProductRecord): string {
    if (trial_in_days) return `Enjoy a ${trial_in_days}-day free trial of Tolvik+`;
    return formatted_can_save_amount
      ? `Save up to ${formatted_can_save_amount} on each order with Tolvik+`
      : 'Get fast pass expedited delivery with Tolvik+';
  },

  /** The page on which a membership banner is shown. */
  returnMembershipSource: (): string =>
    BANNER_SOURCES.get(Navigation.currentRoute?.name) ??
    (Navigation.routes[0]?.name === 'HomePage' ? MembershipBannerSource.ACCOUNT : ''),

  /** Reads the page under the plan sheet, so the sheet must be on top. */
  returnMembershipLandingPageSource: (): MembershipLandingPageSource | undefined =>
    LANDING_SOURCES.get(Navigation.prevRoute?.name),

  // The order of the checks decides. With both ShopCart and Checkout in the stack the answer is
  // CHECKOUT, and a membership page directly below outranks both. RDP is what remains when nothing
  // else matches.
  returnMembershipPlanSource(): MembershipPlanSource {
    if (isMembershipPage(Navigation.prevRoute?.name)) return MembershipPlanSource.LANDING_PAGE;
    if (Navigation.isInStack('Checkout')) return MembershipPlanSource.CHECKOUT;
    return Navigation.isInStack('ShopCart') ? MembershipPlanSource.CART : MembershipPlanSource.RDP;
  },

  getEventBrandAndPlatform: () => ({ Brand_Category: BrandCategoryType.TOLVIK_HDR }),

  getMembershipAddressEventParams: (eventParams: Maybe<MembershipEventParams>) => ({
    Address: eventParams?.address_name,
    HDR_Name: eventParams?.hdr_name,
    HDR_ID: eventParams?.hdr_id,
    Address_Delivery_Zone: eventParams?.delivery_zone_name,
    Brand_Category: BrandCategoryType.TOLVIK_HDR,
  }),
};
