/*
 * Works out from a restaurant's record whether it takes orders, what its closing notice says and
 * which dining option its page should use. The functions keep no state and don't read the clock:
 * callers pass in the records, the time or the seconds left.
 */
import type { CartInfoRecord } from '@/module/cart/type';
import type { RestaurantLevelTolvikSpotInfo } from '@/service/api/records/restaurant';
import type { Maybe } from '@/shared/format/Maybe';
import type { OpeningPeriod } from '@/shared/format/openingTime';
import { TolvikDiningOptionView, TolvikRestaurantStatusView } from '@/shared/vocabulary';
import type { RestaurantDetailRecord, RestaurantDetailRouteParams } from './type';

const { DELIVERY, PICKUP } = TolvikDiningOptionView;
const { OPEN, OPENING_SOON } = TolvikRestaurantStatusView;

const CLOSING_NOTICE_MINUTES = 15;

type Availability = Pick<RestaurantDetailRecord, 'status' | 'support_schedule_order'>;

/** Now or for later. */
export const takesOrders = (restaurant: Maybe<Availability>): boolean =>
  restaurant?.status === OPEN || !!restaurant?.support_schedule_order;

/** It opens later and already takes orders for then. */
export const isSchedulable = ({ status, support_schedule_order }: Availability): boolean =>
  status === OPENING_SOON && !!support_schedule_order;

/**
 * The start belongs to the period and the end doesn't: a period from 9:00 to 17:00 is open at 9:00
 * and closed at 17:00. One without an end never counts as open.
 */
export const isOpenAt = (periods: readonly OpeningPeriod[], now: Date): boolean =>
  periods.some(({ start_time, end_time }) => start_time <= now && !!end_time && now < end_time);

export const firstStartTime = ({ operating_hours, opening_time }: RestaurantDetailRecord): Date | null =>
  operating_hours?.[0]?.start_time ?? opening_time;

/**
 * An announced later opening blocks the spot only if its time is known too. Missing spot info
 * doesn't block it.
 */
export const isTolvikSpotRestaurantAvailable = (spot: RestaurantLevelTolvikSpotInfo): boolean =>
  !spot.tolvik_spot_info?.closed_for_orders && !(spot.show_opening_soon && spot.next_open_time);

export function getCloseBannerText(seconds: Maybe<number>, nickname: string): string | null {
  // Rounds up, so 61 seconds read as 2 minutes. 900 seconds still give 15, while 901 give 16 and
  // no banner; zero or a missing value gives none either.
  const minutes = Math.ceil((seconds ?? 0) / 60);
  return minutes >= 1 && minutes <= CLOSING_NOTICE_MINUTES
    ? `${minutes} min left to order from ${nickname}`
    : null;
}

const offersBoth = (restaurant: RestaurantDetailRecord | null): boolean =>
  !!restaurant?.delivery_eta_time_range && !!restaurant.pickup_eta_time_range;

interface DiningOptionFacts {
  restaurant: RestaurantDetailRecord;
  /** The record and the option before this load. */
  previous: RestaurantDetailRecord | null;
  active: TolvikDiningOptionView | null;
  /** What the address flow asks to keep. */
  requested: Maybe<TolvikDiningOptionView>;
  routeOption: Maybe<TolvikDiningOptionView>;
  cart: Maybe<Pick<CartInfoRecord, 'cart_hdr_id' | 'dining_option'>>;
}

/** The page's dining option after a load. A reload keeps what the customer has chosen. */
export function getActiveDiningOption(facts: DiningOptionFacts): TolvikDiningOptionView | null {
  const { restaurant, previous, active, requested, routeOption, cart } = facts;
  // The cart's kitchen ID must be set, or two missing IDs would count as a match.
  const isCartsKitchen = !!cart?.cart_hdr_id && cart.cart_hdr_id === restaurant.hdr_info?.id;
  const cartChoice = (isCartsKitchen ? cart.dining_option : routeOption) ?? null;
  if (isSchedulable(restaurant)) return cartChoice;
  // With only one way to order, earlier choices and requests no longer matter.
  if (!offersBoth(restaurant)) {
    const delivers = restaurant.delivery_eta_time_range ?? restaurant.restaurant_level_tolvik_spot_info;
    return delivers ? DELIVERY : PICKUP;
  }
  // If the customer switched to PICKUP and the previous record offered both, a reload keeps
  // PICKUP. On a first load there is no previous record, so the cart's or the route's option is
  // used.
  return requested ?? (offersBoth(previous) ? active : cartChoice);
}

/** A link need not name a kitchen and a dining option; the restaurant then supplies them. */
export const completeLinkParams = (
  params: RestaurantDetailRouteParams,
  { hdr_info, restaurant_fulfillment_options: options }: RestaurantDetailRecord,
): RestaurantDetailRouteParams => ({
  ...params,
  hdrID: hdr_info?.id ?? params.hdrID,
  diningOption: [DELIVERY, PICKUP].find((option) => options?.includes(option)),
});
