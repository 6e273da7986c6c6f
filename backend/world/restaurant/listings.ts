/*
 * Works out what one customer sees of a restaurant at one moment: whether it is in reach, its
 * status, distance, next opening and estimates. isInReach is a separate test that ignores hours,
 * and listingOf doesn't repeat it, so callers filter first if they need to. Both take the ordering
 * as their context, and its organisation, when set, replaces the restaurant's own hours with the
 * organisation's order window.
 */
import type { EtaTimeRange } from '@/module/restaurantList/delivery/type';
import type { SentRestaurantStatus } from '@/service/api/records/restaurant';
import type { Coordinate } from '@/shared/Coordinate';
import {
  type RestaurantStatusView,
  TolvikDiningOptionView,
  TolvikRestaurantStatusView,
} from '@/shared/vocabulary/restaurant';
import { orderWindowOf } from '../address/organisations';
import { findPlace } from '../address/places';
import { milesBetween } from '../distance';
import { estimateAt, estimateForMembers } from './estimate';
import { comingPeriods, statusAt } from './openingHours';
import type { Ordering } from './ordering';
import { isLocal, type Restaurant } from './restaurant';

const { DELIVERY, PICKUP } = TolvikDiningOptionView;

/** The partners' delivery radius, and how near to our kitchen they must be to appear in its pickup list. */
const PARTNER_MILES = { [DELIVERY]: 2.5, [PICKUP]: 1.5 };

/** A restaurant with its current status, distance and estimate for one customer. */
export interface Listing {
  restaurant: Restaurant;
  /** Null for a restaurant that is coming soon. */
  status: TolvikRestaurantStatusView | null;
  /**
   * Null while it is open or pausing orders, and when no later period is known.
   */
  opensAt: Date | null;
  miles: number;
  /**
   * Null unless the status is OPEN; a paused restaurant has none either.
   */
  estimate: EtaTimeRange | null;
  estimateForMembers: EtaTimeRange | null;
}

/**
 * The satisfies clause demands a word for each status, so a new status fails to compile until it
 * gets one here.
 */
const olderWords = {
  OPEN: 'AVAILABLE',
  PAUSED_FOR_ORDER: 'DINNER_RUSH',
  OPENING_SOON: 'OPENING_SOON',
  CLOSED: 'CLOSED_FOR_TONIGHT',
} as const satisfies Record<TolvikRestaurantStatusView, RestaurantStatusView>;

/** The `restaurant_status` of dishes, bundles and carts. */
export const itemStatusOf = ({ restaurant, status }: Listing): SentRestaurantStatus =>
  restaurant.hasOlderStatus ? olderWords[status ?? 'CLOSED'] : (status ?? 'CLOSED');

export const fulfilmentOptionsOf = (restaurant: Restaurant): TolvikDiningOptionView[] =>
  isLocal(restaurant) && restaurant.pickupOnly ? [PICKUP] : [DELIVERY, PICKUP];

/**
 * A partner's own address counts if the place search knows it; otherwise, and for our brands, the
 * kitchen's location stands in.
 */
export const locationOf = (restaurant: Restaurant, { kitchen }: Pick<Ordering, 'kitchen'>): Coordinate =>
  (isLocal(restaurant) && findPlace({ place_id: restaurant.address })?.location) || kitchen.location;

/** Whether a restaurant serves the customer's location, regardless of its opening hours. */
export function isInReach(restaurant: Restaurant, ordering: Ordering): boolean {
  if (!fulfilmentOptionsOf(restaurant).includes(ordering.diningOption)) {
    return false;
  }
  // For our brands the kitchen was already chosen for the customer's location, so no distance is
  // measured here.
  if (!isLocal(restaurant)) {
    return restaurant.kitchens.includes(ordering.kitchen.id);
  }
  const miles = milesBetween(locationOf(restaurant, ordering), ordering.place);
  // Partners don't serve organisations. The limit is inclusive: at exactly 2.5 miles a partner
  // still delivers. For pickup, the ordering's place is the kitchen, so the 1.5 miles are measured
  // from there.
  return !ordering.organisation && miles <= PARTNER_MILES[ordering.diningOption];
}

/**
 * The order of the checks matters: coming soon outranks everything, and a kitchen closed today
 * outranks an organisation's window. Partners cook elsewhere, so the kitchen's closing doesn't
 * affect them.
 */
function statusOf(restaurant: Restaurant, { kitchen, organisation, now }: Ordering): Listing['status'] {
  if (restaurant.isComingSoon) {
    return null;
  }
  if (!isLocal(restaurant) && kitchen.isClosedToday) {
    return TolvikRestaurantStatusView.CLOSED;
  }
  if (organisation) {
    return orderWindowOf(organisation, now).closed_for_orders
      ? TolvikRestaurantStatusView.OPENING_SOON
      : TolvikRestaurantStatusView.OPEN;
  }
  return statusAt(restaurant, now);
}

function openingTimeOf(restaurant: Restaurant, { organisation, now }: Ordering): Date | null {
  if (organisation) {
    return orderWindowOf(organisation, now).corporate_order_time_slot.start_time;
  }
  // A period that has already begun is skipped. At 10:00, hours of 11 to 22 give 11:00 today; at
  // 12:00 they give 11:00 on the next day that isn't a rest day.
  return comingPeriods(restaurant, now).find(({ start_time }) => start_time > now)?.start_time ?? null;
}

export function listingOf(restaurant: Restaurant, ordering: Ordering): Listing {
  const { now, place, isMember } = ordering;
  const status = statusOf(restaurant, ordering);
  const isInHours = status === 'OPEN' || status === 'PAUSED_FOR_ORDER';
  const miles = milesBetween(locationOf(restaurant, ordering), place);
  // Null makes estimateAt leave out the courier. For a delivery over 2 miles it adds 10 + 2 * 6 =
  // 22 minutes.
  const deliveryMiles = ordering.diningOption === 'PICKUP' ? null : miles;
  // Members get a shorter estimate from our own brands only: 30 to 40 minutes become 24 to 34.
  const estimate =
    status === TolvikRestaurantStatusView.OPEN ? estimateAt(restaurant.id, deliveryMiles, now) : null;
  return {
    restaurant,
    status,
    opensAt: isInHours ? null : openingTimeOf(restaurant, ordering),
    miles,
    estimate,
    estimateForMembers:
      estimate && isMember && !isLocal(restaurant) ? estimateForMembers(estimate, now) : null,
  };
}
