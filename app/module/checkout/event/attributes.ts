/*
 * Turns parts of the checkout data into groups of analytics attributes, which `CheckoutEvent.ts`
 * and `purchase.ts` spread into their events. Nothing is stored here; apart from the session's
 * address, the data comes in as arguments. Larger groups are built from smaller ones, so a changed
 * key or fallback reaches every event that spreads the group. Some keys occur in more than one
 * group, and there the last spread wins.
 */
import { noSingleRestaurantAttributes, restaurantNameAttributes } from '@/analytics/commerceAttributes';
import { MParticleEventUtil } from '@/analytics/MParticleEventUtil';
import { MembershipUtil } from '@/module/membership';
import type { MembershipSummaryRecord } from '@/service/api/records/customer';
import type { PriceSummaryRecord } from '@/service/api/records/price';
import { SessionService } from '@/service/SessionService';
import type { Maybe } from '@/shared/format/Maybe';
import { FormatUtil } from '@/shared/FormatUtil';
import { CartStatus, TolvikDiningOptionView } from '@/shared/vocabulary';
import { isPickup } from '../CheckoutUtil';
import type { CheckoutDataRecord, CheckoutRestaurantRecord, TimeEstimate } from '../type';

// An empty text, the word "null" and a value that is left out mean different things to those who read the figures.

type Restaurants = readonly CheckoutRestaurantRecord[];

/** Names the restaurant of an order that has only one. */
export function restaurantAttributes([restaurant, second]: Restaurants, missingId = 'null') {
  // Two entries are enough to tell, so the rest of the list isn't looked at. With no restaurant at
  // all, missingId stands in for the id.
  if (second) return noSingleRestaurantAttributes;
  return restaurantNameAttributes(restaurant?.restaurant_id ?? missingId, restaurant?.restaurant_name_view);
}

export const getCheckoutRestaurantAttributes = (restaurants: Restaurants) =>
  restaurants.length === 1
    ? { ...restaurantAttributes(restaurants), Multi_Restaurant_Order: false }
    : { ...noSingleRestaurantAttributes, Multi_Restaurant_Order: true };

/**
 * Ids r1 and r2 give "r1,r2". An empty list joins to an empty text, which becomes the word "null".
 */
export const transactionAttributes = (restaurants: Restaurants) => ({
  Transaction_Restaurant_IDs: restaurants.map(({ restaurant_id }) => restaurant_id).join() || 'null',
  Transaction_Restaurant_Count: restaurants.length,
  Multi_Restaurant_Order: restaurants.length > 1,
});

export const cartStatusOf = ({ length }: Restaurants): CartStatus =>
  length > 1 ? CartStatus.MULTI : CartStatus.SINGLE;

export const restaurantStatusOf = (restaurant: CheckoutRestaurantRecord): string =>
  FormatUtil.getEventRestaurantStatusV2(restaurant.restaurant_status, restaurant.convert_paused_to_available);

export const schedulingStatusOf = ({ schedule_option }: CheckoutDataRecord): string =>
  MParticleEventUtil.getScheduleStatus(!!schedule_option);

export const kitchenAttributes = ({ hdr_info }: CheckoutDataRecord) => ({
  HDR_ID: hdr_info?.id ?? '',
  HDR_Name: hdr_info?.name ?? '',
});

export function getCheckoutAddressAttributes(summary: CheckoutDataRecord) {
  const { hdr_info, dining_option, address, cart_restaurants } = summary;
  // For a delivery the full address is the session's, and for any other dining option the
  // kitchen's. The coordinates are chosen by isPickup instead.
  const isDelivery = dining_option === TolvikDiningOptionView.DELIVERY;
  // A kitchen's coordinate of 0 is kept by `??`, while `||` turns a 0 in the customer's address
  // into an empty text.
  const coordinate = (axis: 'latitude' | 'longitude') =>
    isPickup(summary) ? (hdr_info?.[axis] ?? '') : address?.[axis] || '';
  // The kitchen's zone name comes first, and the first restaurant's is used only if that is null
  // or undefined.
  return {
    Address_Full: isDelivery ? SessionService.eventAddress : (hdr_info?.full_address ?? ''),
    Address_Delivery_Zone:
      hdr_info?.delivery_zone_name ?? cart_restaurants[0]?.delivery_zone?.delivery_zone_name,
    Address_Lat: coordinate('latitude'),
    Address_Long: coordinate('longitude'),
  };
}

/** Adds dollars without the stray digits of binary fractions. */
const sumOf = (...amounts: Maybe<number>[]): number =>
  amounts.reduce<number>((cents, amount) => cents + Math.round((amount ?? 0) * 100), 0) / 100;

/** A fee's amount is the one before its waivers. */
export function feeAttributes(prices: Maybe<PriceSummaryRecord>) {
  // Tests the type and not the value, because a fee of 0 is still a fee: it may have been waived
  // in full.
  const hasDeliveryFee = typeof prices?.delivery_fee === 'number';
  const hasServiceFee = typeof prices?.service_fee === 'number';
  // Delivery has two waivers, which are added up. With delivery_fee 0, a membership waiver of 2.00
  // and another of 1.99, the discount is 3.99 and Fee_Delivery_Amount is 0 + 3.99 = 3.99. Without
  // a fee both are 0.
  const deliveryDiscount = hasDeliveryFee
    ? sumOf(prices.membership_waived_delivery_fee, prices.waived_delivery_fee)
    : 0;
  // Delivery_Fee tells whether something is charged after the waivers. The first character is cut
  // off as the currency sign: "$3.99" gives true and "$0.00" false. A missing or non-numeric text
  // becomes NaN, which is not above 0, so it gives false too.
  return {
    Delivery_Fee: Number(prices?.formatted_delivery_fee?.slice(1)) > 0,
    Fee_Delivery_Amount: sumOf(prices?.delivery_fee, deliveryDiscount),
    Fee_Delivery_Discount: deliveryDiscount,
    Fee_Service_Amount: hasServiceFee ? sumOf(prices.service_fee, prices.waived_service_fee) : 0,
    Fee_Service_Discount: prices?.waived_service_fee ?? 0,
    Subtotal_Amount: prices?.subtotal,
    Total_Full_Amount: prices?.total_full,
    Credit_Amount_Applied: prices?.credit ?? 0,
    Donation_Amount: prices?.donation || undefined,
  };
}

/**
 * The fallbacks differ on zero: a promotion of 0 stays 0, but a tax, total or gift card of 0 is
 * sent as an empty text.
 */
export const getCheckoutPriceSummaryAttributes = (prices: Maybe<PriceSummaryRecord>) => ({
  ...feeAttributes(prices),
  Promo_Amount_Applied: prices?.promotion_amount ?? 0,
  Tax_Amount: prices?.tax || '',
  Total_Amount: prices?.total || '',
  Gift_Card_Amount_Applied: prices?.gift_card || '',
});

/**
 * Needs no more than the three times, so it takes a TimeEstimate as well as what getETA returns.
 * Each time is sent twice, once through formatDate and once in UTC.
 */
export const timeAttributes = ({ eta, min_time, max_time }: Omit<TimeEstimate, 'diningOption'>) => ({
  Delivery_Time_Exact: FormatUtil.formatDate(eta, true, true),
  Delivery_Time_Lower: FormatUtil.formatDate(min_time, true, true),
  Delivery_Time_Upper: FormatUtil.formatDate(max_time, true, true),
  Delivery_Time_Exact_UTC: FormatUtil.formatDateTimeUTC(eta),
  Delivery_Time_Lower_UTC: FormatUtil.formatDateTimeUTC(min_time),
  Delivery_Time_Upper_UTC: FormatUtil.formatDateTimeUTC(max_time),
  ETA_Type_Displayed: 'Range',
  O2E_Duration_Midpoint: FormatUtil.getMidpointTime(min_time, max_time),
});

export const orderAttributes = (summary: CheckoutDataRecord) => ({
  Brand_Category: summary.formatted_brand_category ?? '',
  Contains_Alcohol_Item: summary.has_alcohol_item,
  Dining_Option: FormatUtil.getDiningOptionTxt(summary.dining_option),
});

export function membershipAttributes(
  summary: CheckoutDataRecord,
  membership: Maybe<MembershipSummaryRecord>,
) {
  // An empty object adds no keys when spread, so events of customers without a membership lack
  // these attributes altogether.
  if (!membership) return {};
  const prices = summary.price_summary;
  // Checked before it is converted, so that a missing discount is sent as an empty text and not as
  // a number.
  const discount = prices?.formatted_membership_item_discount;
  return {
    Member_Status: MembershipUtil.formatAccountMembershipStatus(membership),
    Membership_Benefits_Applied: summary.membership_benefit_applied,
    Membership_Discount_Applied: discount ? FormatUtil.formatPriceToNumber(discount) : '',
    Membership_Fees_Waived: prices?.formatted_membership_waived_delivery_fee ?? '',
    Membership_Fast_Pass_Waived: prices?.membership_waived_fast_pass_fee ?? '',
  };
}

/**
 * The part that both time slot events share. It takes the address and zone from
 * getCheckoutAddressAttributes but leaves out the coordinates. Restaurant_Status is the word
 * "null" for several restaurants, the status itself for one, and an empty text for none.
 */
export function getScheduleTimeSlotsCommonAttributes(summary: CheckoutDataRecord) {
  const restaurants = summary.cart_restaurants;
  const { Address_Full, Address_Delivery_Zone } = getCheckoutAddressAttributes(summary);
  return {
    ...kitchenAttributes(summary),
    ...restaurantAttributes(restaurants),
    ...transactionAttributes(restaurants),
    Dining_Option: FormatUtil.getDiningOptionTxt(summary.dining_option),
    Click_Source: 'Cart',
    Page_Source: 'Cart',
    Brand_Category: summary.formatted_brand_category,
    Restaurant_Status: restaurants.length > 1 ? 'null' : restaurants.map(restaurantStatusOf).join(),
    Transaction_ID: summary.cart_id,
    Address_Full,
    Address_Delivery_Zone,
  };
}
