/*
 * Assembles the home page from the customer's completed orders, the listings for the current
 * ordering, and the collections. homePageOf first narrows orders and listings, and the sections
 * are then cut from those narrowed lists by the helpers above it. Sections for ordering right away
 * use only open restaurants that aren't local, whereas the new, favorite and local rows may also
 * show ones that aren't open. The page is computed afresh on each call and changes nothing itself.
 */
import type {
  FeaturedChefRecord,
  HomeCollectionSectionRecord,
  HomeCompletedOrderRecord,
  HomeItemRecord,
  HomePageDataRecord,
  HomeRestaurantRecord,
} from '@/module/home/type';
import { TolvikRestaurantStatusView } from '@/shared/vocabulary/restaurant';
import { portraitUrl, recipeUrl } from '../../images/imageUrl';
import type { Backend } from '../../index';
import type { BackendRequest } from '../../routing';
import { sessionOf } from '../../session';
import { restaurantsIn } from '../cart/lines';
import { selectionOf } from '../menu/dishLine';
import { goToDishesOf, savedBundlesOf } from '../menu/goTos';
import type { Order } from '../order/order';
import { ordersOf } from '../order/orders';
import { isComplete } from '../order/progress';
import { canReorder } from '../order/records';
import { brandCategoryOf, deliveryZoneOf, dishImage, logoOf, nameViewOf } from '../restaurant/cards';
import { homeBundleOf, homeItemOf } from '../restaurant/dishes';
import type { Listing } from '../restaurant/listings';
import type { Ordering } from '../restaurant/ordering';
import { isLocal } from '../restaurant/restaurant';
import { listingsFor, serviceTimeAt } from '../restaurant/restaurantList';
import { collectionKitchenOf, collectionsFor } from './collections';

/**
 * Caps each row of restaurants, and also the recommended items, which take one dish from each
 * restaurant.
 */
const IN_A_ROW = 8;
const ORDERS_AGAIN = 5;

type Listings = readonly Listing[];

/**
 * A closed listing and one with a null status both count as not open.
 */
export const isOpen = ({ status }: Listing): boolean => status === TolvikRestaurantStatusView.OPEN;

/**
 * The picture is that of the restaurant's first dish. Local restaurants get no taste rating, and a
 * null status is shown as closed.
 */
const restaurantOf = ({ restaurant, status }: Listing, ordering: Ordering): HomeRestaurantRecord => ({
  restaurant_id: restaurant.id,
  restaurant_name_view: nameViewOf(restaurant),
  brand_category: brandCategoryOf(restaurant).brand_category,
  restaurant_status: status ?? TolvikRestaurantStatusView.CLOSED,
  hero_image_url: dishImage(ordering.address, restaurant.dishes[0]),
  small_logo_image_url: logoOf(ordering.address, restaurant),
  cuisine_name: restaurant.cuisine,
  price_rating: restaurant.price,
  taste_rating: isLocal(restaurant) ? null : restaurant.rating,
  delivery_zone: deliveryZoneOf(ordering),
});

/**
 * The first line stands for the whole order, so an order must have at least one line. One with
 * several restaurants carries the first one's name and brand, and the flag tells that there are
 * more.
 */
const completedOrderOf = (
  { id, lines, placedAt }: Order,
  { address }: Ordering,
): HomeCompletedOrderRecord => ({
  id,
  brand_category: brandCategoryOf(lines[0].restaurant).brand_category,
  is_multiple_restaurants: restaurantsIn(lines).length > 1,
  restaurant_name_view: nameViewOf(lines[0].restaurant),
  order_date: placedAt,
  service_time: serviceTimeAt(placedAt),
  items: lines.map(({ name, recipe }) => ({ name, thumbnail_image_url: recipeUrl(address, recipe) })),
});

/** The restaurants that the customer has ordered from, the most frequent first. */
function favouritesOf(listings: Listings, orders: readonly Order[]): Listing[] {
  // Counts orders, not lines: three dishes from one restaurant in a single order count once.
  const ordersAt = (listing: Listing) =>
    orders.filter(({ lines }) => lines.some(({ restaurant }) => restaurant.id === listing.restaurant.id))
      .length;
  // A count of 0 is falsy, so restaurants never ordered from drop out: counts of 2, 0 and 5 become
  // 5, 2. The sort is stable, so equal counts keep the order of the listings.
  return listings.filter(ordersAt).toSorted((a, b) => ordersAt(b) - ordersAt(a));
}

/**
 * Goes restaurant by restaurant, with the dishes ahead of the saved bundles. The options are set
 * after the spread so that the customer's own choices win over any that the item brings along.
 */
const goTosOf = (backend: Backend, listings: Listings, ordering: Ordering): HomeItemRecord[] =>
  listings.flatMap((listing) => [
    ...goToDishesOf(listing.restaurant, ordering.userId).map(({ dish, choices }) => ({
      ...homeItemOf(backend, listing, dish, ordering),
      options: selectionOf(choices),
    })),
    ...savedBundlesOf(backend, listing.restaurant, ordering.userId).map((saved) =>
      homeBundleOf(backend, listing, saved, ordering),
    ),
  ]);

export const chefsOf = (listings: Listings, { address }: Ordering): FeaturedChefRecord[] =>
  listings.flatMap(({ restaurant, status }) => {
    // The empty array makes flatMap skip the listing. Ruling out a null status here means the
    // record below needs no fallback for it.
    if (isLocal(restaurant) || !restaurant.chef || !status) return [];
    const [name, description] = restaurant.chef;
    return {
      restaurant_id: restaurant.id,
      name,
      headline: `Chef ${name}`,
      description,
      headshot_image_url: portraitUrl(address, name),
      restaurant_brand_logo_url: logoOf(address, restaurant),
      restaurant_brand_cuisine_name: restaurant.cuisine,
      restaurant_name_view: nameViewOf(restaurant),
      brand_category: brandCategoryOf(restaurant).brand_category,
      restaurant_status: status,
    };
  });

function collectionSectionOf(
  backend: Backend,
  listings: Listings,
  ordering: Ordering,
): HomeCollectionSectionRecord {
  // The order of the collections table decides the places: the first is the spotlight, the next
  // two go to the carousel and the rest become cards. With five collections that is 1, 2 and 2;
  // with none the spotlight is null.
  const [spotlight = null, ...others] = collectionsFor(backend, listings, ordering);
  return {
    spotlight_collection: spotlight,
    carouse_collections: others.slice(0, 2),
    card_collections: others.slice(2),
  };
}

/** A guest and a new customer get what everybody likes; each completed order makes the page more the customer's own. */
export function homePageOf(request: BackendRequest, ordering: Ordering): HomePageDataRecord {
  const { backend } = request;
  const isGuest = !sessionOf(request).account;
  // Orders still under way are left out, so they affect neither the favorites nor the flags below.
  const orders = isGuest ? [] : ordersOf(request).filter((order) => isComplete(order, ordering.now));
  // After this step each listing has a status, on which all sections below rely.
  const listings = listingsFor(backend, ordering).filter(({ status }) => status !== null);
  const ownOpen = listings.filter((listing) => isOpen(listing) && !isLocal(listing.restaurant));
  const rowOf = (chosen: Listings) =>
    chosen.slice(0, IN_A_ROW).map((listing) => restaurantOf(listing, ordering));
  // Reorderable orders are picked before the cut to five, so one that can't be reordered takes no
  // place. is_new_user is also true for a guest and for a customer whose first order isn't
  // complete yet. The show_mro_upsell flag turns false once a completed order spans more than one
  // restaurant.
  return {
    hdr_info: collectionKitchenOf(ordering),
    completed_orders: orders
      .filter(canReorder)
      .slice(0, ORDERS_AGAIN)
      .map((order) => completedOrderOf(order, ordering)),
    new_restaurants: rowOf(listings.filter(({ restaurant }) => restaurant.ribbon?.[0] === 'New')),
    go_tos_items: goTosOf(backend, ownOpen, ordering),
    recommended_restaurants: rowOf(ownOpen),
    favorite_restaurants: rowOf(favouritesOf(listings, orders)).map((restaurant) => ({
      restaurant_id: restaurant.restaurant_id,
      restaurant,
    })),
    recommended_items: (isGuest ? [] : ownOpen.slice(0, IN_A_ROW)).map((listing) => {
      // Recommends the second dish; a restaurant with a single dish offers that one.
      const [best, secondBest = best] = listing.restaurant.dishes;
      return homeItemOf(backend, listing, secondBest, ordering);
    }),
    recommended_item_event_id: isGuest ? null : `recommended-for-${ordering.userId}`,
    explore_local_restaurants: rowOf(listings.filter(({ restaurant }) => isLocal(restaurant))),
    featured_collection_section: collectionSectionOf(backend, listings, ordering),
    chefs: chefsOf(listings, ordering),
    has_completed_tolvik_hdr_orders: orders.some(({ lines }) => !isLocal(lines[0].restaurant)),
    is_new_user: orders.length === 0,
    upsell_show: {
      show_mro_upsell: !orders.some(({ lines }) => restaurantsIn(lines).length > 1),
      show_membership_upsell: !ordering.isMember,
      show_referral_upsell: !isGuest,
    },
    service_time_type: serviceTimeAt(ordering.now),
  };
}
