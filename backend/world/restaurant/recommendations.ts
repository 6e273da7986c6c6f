/*
 * Suggests other restaurants to a customer who is already looking at one or filling a cart. Both
 * exported functions start from listingsFor, so they inherit its reach test and recommended order,
 * then narrow the result by their own rules. recommendationsBeside gives a few open restaurants
 * with some of their dishes, while condensedListFor gives a compact row for each remaining
 * restaurant.
 */
import { randomUUID } from 'node:crypto';
import type {
  RDPRecommendationRecord,
  RecommendedDishRecord,
  RLPRecommendationRecord,
} from '@/module/restaurantDetail/type';
import type { Backend } from '../../index';
import { toDollars } from '../formatting';
import { hasRequiredOptions } from '../menu/dish';
import { commonFieldsOf } from '../menu/dishSummary';
import { dishesOf, type MenuDish } from '../menu/menu';
import { isOffline, stockOf } from '../menu/stock';
import { brandCategoryOf, deliveryZoneOf, dishImage, logoOf, nameViewOf } from './cards';
import type { Ordering } from './ordering';
import { isLocal, type Restaurant } from './restaurant';
import { kitchenRecordOf, listingsFor, spotInfoOf } from './restaurantList';

/**
 * These limits apply after filtering, so a restaurant or dish that is ruled out doesn't use up a
 * slot.
 */
const RESTAURANTS = 2;
const DISHES = 6;

/**
 * Takes the dish together with its menu id, since dish_id must be the id on the menu and not a
 * property of the bare dish.
 */
const recommendedDishOf = (backend: Backend, item: MenuDish, address: string): RecommendedDishRecord => ({
  ...commonFieldsOf(backend, item),
  dish_id: item.id,
  dish_name: item.dish.name,
  is_menu_item: true,
  has_required_options: hasRequiredOptions(item.dish),
  thumbnail_image_url: dishImage(address, item.dish),
  base_price: toDollars(item.dish.cents),
  number_of_images: 2,
  choices: null,
});

/** Other open restaurants of the same kitchen, whose dishes can go into the same order. */
export function recommendationsBeside(
  backend: Backend,
  anchor: Restaurant,
  ordering: Ordering,
): RDPRecommendationRecord {
  // Requires OPEN, so restaurants that are pausing orders are left out too. The sort is stable:
  // within the two groups, those open around the clock and the rest, the order by score from
  // listingsFor survives.
  const others = listingsFor(backend, ordering)
    .filter(
      ({ restaurant, status }) => status === 'OPEN' && !isLocal(restaurant) && restaurant.id !== anchor.id,
    )
    .map(({ restaurant }) => restaurant)
    // Those that never close come first, so that the page shows the same at every hour.
    .toSorted((a, b) => Number(b.hours === 'aroundTheClock') - Number(a.hours === 'aroundTheClock'));
  // The status can be fixed because only open restaurants got this far. Only a stock of exactly 0
  // drops a dish, besides its being offline. A restaurant with no dish left still appears, with an
  // empty list. The event id is new on each call, even when the suggestions are the same.
  return {
    event_id: randomUUID(),
    restaurants: others.slice(0, RESTAURANTS).map((restaurant) => ({
      restaurant_id: restaurant.id,
      restaurant_name_view: nameViewOf(restaurant),
      restaurant_name: nameViewOf(restaurant),
      small_logo_image_url: logoOf(ordering.address, restaurant),
      cuisine_name: restaurant.cuisine,
      status: 'AVAILABLE',
      support_schedule_order: true,
      recommended_dishes: dishesOf(restaurant)
        .filter((item) => stockOf(backend, item) !== 0 && !isOffline(backend, item.id))
        .slice(0, DISHES)
        .map((item) => recommendedDishOf(backend, item, ordering.address)),
    })),
  };
}

/**
 * Partners can't join a cart, and a brand already in it isn't offered again. An empty list of
 * brands still rules out partners, because condensedListFor skips this test only for null. It also
 * leaves out restaurants that are coming soon, whatever the cart.
 */
const canJoinCart = (restaurant: Restaurant, cartBrandIds: readonly string[]): boolean =>
  !isLocal(restaurant) && !cartBrandIds.includes(nameViewOf(restaurant).brand_id);

/** Every restaurant in reach, for the sheet in which a customer switches to another one; for a cart, those that can join it. */
export const condensedListFor = (
  backend: Backend,
  ordering: Ordering,
  cartBrandIds: readonly string[] | null,
): RLPRecommendationRecord => ({
  hdr_info: kitchenRecordOf(ordering),
  recommended_restaurants: listingsFor(backend, ordering).flatMap(({ restaurant, status, ...listing }) =>
    status === null || (cartBrandIds && !canJoinCart(restaurant, cartBrandIds))
      ? []
      : {
          restaurant_id: restaurant.id,
          restaurant_name_view: nameViewOf(restaurant),
          brand_category: brandCategoryOf(restaurant).brand_category,
          status,
          support_schedule_order: !isLocal(restaurant),
          large_hero_image_URL: dishImage(ordering.address, restaurant.dishes[0]),
          cuisine_name: restaurant.cuisine,
          price_rating: restaurant.price,
          corporate_order_time_slot: spotInfoOf(ordering)?.tolvik_spot_info?.corporate_order_time_slot,
          eta_time_range: listing.estimate,
          fast_pass_eta_time_range: listing.estimateForMembers,
          opening_time: listing.opensAt,
          delivery_zone: deliveryZoneOf(ordering),
        },
  ),
});
