/*
 * Reports what customers do on the membership pages as analytics events. Each event pairs a name
 * with a function that turns the caller's arguments into attributes, and `event` merges the brand
 * and platform attributes in last, so those win over an equal key. The source of the landing page
 * isn't an argument: it is held in `PageSources`, so it has to be set before the page view is
 * logged.
 */
import { customEvent } from '@/analytics/customEvent';
import { MParticleEventUtil } from '@/analytics/MParticleEventUtil';
import { type MembershipLandingPageSource, PageSources } from '@/analytics/PageSources';
import type { Maybe } from '@/shared/format/Maybe';
import { capitalizeFirst } from '@/shared/format/text';
import { PaymentMethodView } from '@/shared/vocabulary';
import { MembershipUtil } from './MembershipUtil';
import {
  type LandingPageCTAType,
  type MembershipCheckoutRecord,
  type MembershipEventParams,
  MembershipPlanSource,
  type MembershipPriceRecord,
} from './type';

type EventParams = Maybe<MembershipEventParams>;

const sources = (Page_Source: string, Click_Source: string) => ({ Page_Source, Click_Source });

/** A page that a link has opened reports neither source. */
const LANDING_SOURCES = new Map<Maybe<MembershipLandingPageSource>, ReturnType<typeof sources>>([
  ['Account', sources('Account', 'Membership')],
  ['RDP Learn More', sources('RDP', 'RDP Learn More')],
  ['Cart Learn More', sources('Cart', 'Cart Learn More')],
  ['Checkout Learn More', sources('Checkout', 'Checkout Learn More')],
  ['Tooltip', sources('Account', 'Membership')],
  ['Membership Banner', sources('Account', 'Membership Banner')],
  ['Home Page', sources('Home Page', 'Membership Module')],
  ['Self Service', sources('Self Service', 'Self Service')],
]);

/**
 * The lookup is exact, so an interval in another case or with a count misses here and goes through
 * word by word capitalising instead.
 */
const PLAN_NAMES = new Map<Maybe<string>, string>([
  ['MONTH', 'Monthly'],
  ['YEAR', 'Annual'],
]);

/**
 * 'YEAR' gives 'Annual'. An unlisted interval such as '3 months' is split at the space and each
 * word is capitalised by itself. A missing interval gives an empty string.
 */
const formatSelectMember = (interval: Maybe<string>): string =>
  PLAN_NAMES.get(interval) ?? interval?.split(' ').map(capitalizeFirst).join(' ') ?? '';

/**
 * `join` writes a null or undefined part as empty text but keeps its separator, so a plan without
 * a discounted price still has four positions.
 */
const formatPlanOption = (plan: MembershipPriceRecord): string =>
  [
    plan.id,
    capitalizeFirst(plan.recurrence_interval),
    plan.formatted_original_price,
    plan.formatted_discounted_price,
  ].join(', ');

/** Every membership event carries the brand. */
const event = <Args extends unknown[]>(name: string, attributesOf?: (...args: Args) => object) =>
  customEvent(name, (...args: Args) => ({
    ...attributesOf?.(...args),
    ...MembershipUtil.getEventBrandAndPlatform(),
  }));

/**
 * Shared by the viewed and clicked events, so that both report the same attributes for one banner.
 */
const bannerAttributes = (eventParams: EventParams, status?: Maybe<string>) => ({
  Source: MembershipUtil.returnMembershipSource(),
  Member_Status: MembershipUtil.formatMembershipStatus(status),
  ...MembershipUtil.getMembershipAddressEventParams(eventParams),
});

export class MembershipEvent {
  /**
   * The value stays until the next call replaces it; logging a view doesn't clear it.
   */
  static setLandingPageSource(source: MembershipLandingPageSource): void {
    PageSources.landingPageSource = source;
  }

  static readonly logMembershipBannerViewed = event('Membership_Banner_Viewed', bannerAttributes);
  static readonly logMembershipBannerClicked = event('Membership_Banner_Clicked', bannerAttributes);

  /**
   * The source is looked up at the time of the call. One that isn't in the map gives undefined,
   * which spreads to nothing, so both source attributes are left out. 'Tooltip' reports the same
   * pair as 'Account'.
   */
  static readonly logMembershipLandingPageViewed = event(
    'Membership_Page_Viewed',
    (productName: string, productId: string, eventParams: EventParams, status?: Maybe<string>) => ({
      Membership_Product_Name: productName,
      Membership_Product_ID: productId,
      ...LANDING_SOURCES.get(PageSources.landingPageSource),
      Member_Status: MembershipUtil.formatMembershipStatus(status),
      ...MembershipUtil.getMembershipAddressEventParams(eventParams),
    }),
  );

  static readonly logMembershipChoosePlanViewed = event(
    'Membership_Choose_Plan_Viewed',
    ({ membership_prices, payment }: MembershipCheckoutRecord, eventParams: EventParams) => {
      const source = MembershipUtil.returnMembershipPlanSource();
      // Every source other than the landing page is reported as a click on the upsell banner.
      const isFromLanding = source === MembershipPlanSource.LANDING_PAGE;
      return {
        ...sources(source, isFromLanding ? 'Choose Your Plan CTA' : 'Membership Upsell Banner'),
        Plan_Options: membership_prices.map(formatPlanOption).join(','),
        HDR_Name: eventParams?.hdr_name,
        HDR_ID: eventParams?.hdr_id,
        Credit_Card_Defaulted: payment?.payment_method === PaymentMethodView.CREDIT_CARD,
      };
    },
  );

  static readonly logMembershipEnrollmentClicked = event(
    'Membership_Enrollment_Clicked',
    (priceId: string, data: MembershipCheckoutRecord, eventParams: EventParams) => {
      // An id that matches no plan leaves `plan` undefined: the event still goes out, with an
      // empty plan name and both prices 0.
      const plan = data.membership_prices.find(({ id }) => id === priceId);
      return {
        Membership_Product_Name: data.product_name,
        Membership_Product_ID: data.product_id,
        Plan_Selected: formatSelectMember(plan?.interval),
        Original_Price: plan?.original_price ?? 0,
        Discounted_Price: plan?.discounted_price ?? 0,
        Payment_Method: MParticleEventUtil.returnPaymentMethod(data.payment?.payment_method),
        Free_Trial_Length: data.trial_in_days,
        ...MembershipUtil.getMembershipAddressEventParams(eventParams),
      };
    },
  );

  /**
   * The parameter's name is also the attribute's key, so renaming it changes what is reported.
   */
  static readonly clickLandingCTA = event(
    'Membership_Signup_CTA_Clicked',
    (Signup_Type: LandingPageCTAType) => ({
      Signup_Type,
    }),
  );

  /**
   * With no attributes function there is nothing to infer the arguments from; `[]` makes the
   * compiler refuse a call that passes some.
   */
  static readonly showMembershipCancelReason = event<[]>('Membership_Cancellation_Reason_Shown');
  static readonly dismissMembershipCancelReason = event<[]>('Membership_Cancellation_Reason_Dismissed');

  /**
   * Both parameter names become attribute keys as they are spelled, including the single "l" in
   * the first.
   */
  static readonly submitMembershipCancelReason = event(
    'Membership_Cancellation_Reason_Submitted',
    (Cancelation_Reason_Selection: string, Other_Feedback_Submitted: boolean) => ({
      Cancelation_Reason_Selection,
      Other_Feedback_Submitted,
    }),
  );
}
