/*
 * Builds the restaurant list page for one ordering. listingsFor is the common source: it filters
 * all restaurants by reach, turns them into listings and sorts them. restaurantListFor then splits
 * that sorted list by status into groups of cards and adds the cuisine filters, kitchen and
 * banner. The smaller exported helpers describe the kitchen, the organisation's order window and
 * the time of day, and read nothing but their arguments.
 */
import type {
  CuisineFilterRecord,
  KitchenRecord,
  RestaurantListRecord,
} from '@/module/restaurantList/delivery/type';
import type { RestaurantLevelTolvikSpotInfo } from '@/service/api/records/restaurant';
import { RestaurantSortStrategy, TolvikRestaurantStatusView } from '@/shared/vocabulary/restaurant';
import { imageUrl } from '../../images/imageUrl';
import type { Backend } from '../../index';
import { orderWindowOf } from '../address/organisations';
import { brandCategoryOf, cardOf, deliveryZoneOf } from './cards';
import { cuisines } from './cuisines';
import { chanceOf } from './estimate';
import { isInReach, type Listing, listingOf } from './listings';
import type { Ordering } from './ordering';
import { isLocal } from './restaurant';
import { restaurantsOf } from './restaurants';

const { OPEN, PAUSED_FOR_ORDER, OPENING_SOON, CLOSED } = TolvikRestaurantStatusView;

/** Higher scores come first. Partners have no rating, so they get a pseudo-random one. */
function scoreOf({ restaurant }: Listing): number {
  // Depends on the id alone, so a partner keeps its place from one request to the next. chanceOf
  // gives 0 to 0.99, hence a rating from 8.7 to 9.69.
  const rating = isLocal(restaurant) ? 8.7 + chanceOf(restaurant.id) : restaurant.rating;
  // Ratings are out of ten, so adding 10 lifts a featured restaurant above the others: one rated
  // 8.1 scores 18.1 and beats an unfeatured 9.8.
  return restaurant.isFeatured ? 10 + rating : rating;
}

const comparators: Readonly<Record<RestaurantSortStrategy, (a: Listing, b: Listing) => number>> = {
  RECOMMENDED: (a, b) => scoreOf(b) - scoreOf(a),
  // Listings without an estimate count as 0 and come first. Within the open group of
  // restaurantListFor each listing has an estimate, so there the order is by time alone.
  DELIVERY_TIME: (a, b) => (a.estimate?.eta_in_minutes ?? 0) - (b.estimate?.eta_in_minutes ?? 0),
  PRICE_ASC: (a, b) => a.restaurant.price - b.restaurant.price,
};

/**
 * Filtering comes before listingOf, so status and estimates are worked out only for restaurants in
 * reach. Equal listings keep the order of restaurantsOf.
 */
export const listingsFor = (
  backend: Backend,
  ordering: Ordering,
  sorting: RestaurantSortStrategy = RestaurantSortStrategy.RECOMMENDED,
): Listing[] =>
  restaurantsOf(backend)
    .filter((restaurant) => isInReach(restaurant, ordering))
    .map((restaurant) => listingOf(restaurant, ordering))
    .toSorted(comparators[sorting]);

/**
 * Filters follow the order of the cuisines table, not that of the listings.
 */
function cuisineFiltersOf(listings: readonly Listing[], { address }: Ordering): CuisineFilterRecord[] {
  // Closed restaurants still count towards a filter; only those coming soon are left out.
  const available = listings.filter(({ status }) => status !== null).map(({ restaurant }) => restaurant);
  return Object.entries(cuisines).flatMap(([cuisine, food]) => {
    const categories = available
      .filter((restaurant) => restaurant.cuisine === cuisine)
      .map((restaurant) => brandCategoryOf(restaurant).brand_category);
    // A cuisine without restaurants gets no filter. The Set merges repeats, so two restaurants
    // that share a brand category add it once.
    return categories.length === 0
      ? []
      : {
          cuisine_name: cuisine,
          eligible_brand_categories: [...new Set(categories)],
          illustration: { image_url: imageUrl(address, food) },
        };
  });
}

/**
 * Null while the customer is only browsing, so that the fallback kitchen isn't presented as the
 * one serving them.
 */
export const kitchenRecordOf = ({ kitchen, isServed }: Ordering): KitchenRecord | null =>
  isServed ? { id: kitchen.id, name: kitchen.name, ...deliveryZoneOf({ kitchen }) } : null;

export function spotInfoOf({ organisation, now }: Ordering): RestaurantLevelTolvikSpotInfo | null {
  if (!organisation) {
    return null;
  }
  // closed_for_orders also decides the status in listingOf, so this notice and the cards agree on
  // whether orders are taken.
  const info = orderWindowOf(organisation, now);
  return {
    tolvik_spot_info: info,
    show_opening_soon: info.closed_for_orders,
    next_open_time: info.closed_for_orders ? info.corporate_order_time_slot.start_time : null,
  };
}

/**
 * Uses the local hour of the server: 10:59 is breakfast, 11:00 lunch and 16:00 dinner. The hours
 * after midnight count as breakfast.
 */
export function serviceTimeAt(now: Date): string {
  const hour = now.getHours();
  if (hour < 11) return 'BREAKFAST';
  return hour < 16 ? 'LUNCH' : 'DINNER';
}

export function restaurantListFor(
  backend: Backend,
  ordering: Ordering,
  sorting?: RestaurantSortStrategy,
): Omit<RestaurantListRecord, 'user_has_placed_mro_order'> {
  // Sorted once here; the filters in cardsWith keep that order within each group.
  const listings = listingsFor(backend, ordering, sorting);
  // A listing has exactly one status, so it lands in one group. Null is passed on purpose, to
  // select those coming soon.
  const cardsWith = (status: Listing['status']) =>
    listings.filter((listing) => listing.status === status).map((listing) => cardOf(listing, ordering));
  return {
    available_restaurants: cardsWith(OPEN),
    paused_for_orders_restaurants: cardsWith(PAUSED_FOR_ORDER),
    opening_soon_and_closed_restaurants: cardsWith(OPENING_SOON),
    closed_restaurants: cardsWith(CLOSED),
    coming_soon_restaurants: cardsWith(null),
    cuisine_filters: cuisineFiltersOf(listings, ordering),
    tolvik_spot_info: ordering.organisation ? orderWindowOf(ordering.organisation, ordering.now) : null,
    hdr_info: kitchenRecordOf(ordering),
    service_time_type: serviceTimeAt(ordering.now),
    // The banner says "later today".
    show_schedule_order_banner: listings.some(
      ({ status, opensAt }) =>
        status === OPENING_SOON && opensAt?.toDateString() === ordering.now.toDateString(),
    ),
    can_show_fast_pickup_tooltip: true,
  };
}
