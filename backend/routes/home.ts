import type { FeaturedCollectionListResponse } from '@/module/collections/type';
import type {
  FeaturedChefRecord,
  HomePageDataRecord,
  HomePageRequest,
  HomeRestaurantRecord,
} from '@/module/home/type';
import { ErrorCode } from '@/service/ErrorCode';
import { TolvikRestaurantStatusView } from '@/shared/vocabulary/restaurant';
import { BackendError } from '../BackendError';
import type { BackendRequest, Routes } from '../routing';
import { sessionOf } from '../session';
import { collectionKitchenOf, collectionPageFor, collectionsFor } from '../world/home/collections';
import { brandCategoryOf, deliveryZoneOf, dishImage, logoOf, nameViewOf } from '../world/restaurant/cards';
import { homeItemOf } from '../world/restaurant/dishes';
import type { Listing } from '../world/restaurant/listings';
import { browsingOf, type Ordering, orderingOf, orderingParamsOf } from '../world/restaurant/ordering';
import { isLocal } from '../world/restaurant/restaurant';
import { listingsFor, serviceTimeAt } from '../world/restaurant/restaurantList';

const IN_A_ROW = 8;

/** Each account's favourite restaurants, by account id. */
const favourites: Readonly<Record<string, readonly string[]>> = {
  'user-maya': ['nonna-brisa', 'golden-ladle', 'sweet-recess'],
  'user-jonas': ['brickyard-burgers'],
};

const isOpen = ({ status }: Listing): boolean => status === TolvikRestaurantStatusView.OPEN;

const homeRestaurantOf = ({ restaurant, status }: Listing, ordering: Ordering): HomeRestaurantRecord => ({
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

function showHomePage(request: BackendRequest<HomePageRequest>): HomePageDataRecord {
  const ordering = orderingOf(request, request.body);
  const listings = listingsFor(request.backend, ordering).filter(({ status }) => status !== null);
  const { account } = sessionOf(request);
  const own = favourites[account?.info.user_id ?? ''] ?? [];
  const rowOf = (chosen: readonly Listing[]) =>
    chosen.slice(0, IN_A_ROW).map((listing) => homeRestaurantOf(listing, ordering));
  const [spotlight = null, ...collections] = collectionsFor(request.backend, listings, ordering);
  return {
    hdr_info: collectionKitchenOf(ordering),
    completed_orders: [],
    new_restaurants: rowOf(listings.filter(({ restaurant }) => restaurant.ribbon?.[0] === 'New')),
    go_tos_items: [],
    recommended_restaurants: rowOf(
      listings.filter((listing) => isOpen(listing) && !isLocal(listing.restaurant)),
    ),
    favorite_restaurants: rowOf(listings.filter(({ restaurant }) => own.includes(restaurant.id))).map(
      (restaurant) => ({ restaurant_id: restaurant.restaurant_id, restaurant }),
    ),
    recommended_items: listings
      .filter(isOpen)
      .slice(0, IN_A_ROW)
      .map((listing) => homeItemOf(request.backend, listing, listing.restaurant.dishes[0], ordering)),
    recommended_item_event_id: null,
    explore_local_restaurants: rowOf(listings.filter(({ restaurant }) => isLocal(restaurant))),
    featured_collection_section: {
      spotlight_collection: spotlight,
      carouse_collections: collections,
      card_collections: [],
    },
    chefs: [],
    has_completed_tolvik_hdr_orders: false,
    is_new_user: account === null,
    upsell_show: {
      show_membership_upsell: !ordering.isMember,
      show_mro_upsell: true,
      show_referral_upsell: account !== null,
    },
    service_time_type: serviceTimeAt(ordering.now),
  };
}

function checkOpenRestaurant(request: BackendRequest): { any_restaurants_open: boolean } {
  const listings = listingsFor(request.backend, orderingOf(request, orderingParamsOf(request)));
  return { any_restaurants_open: listings.some(isOpen) };
}

function listCollections(request: BackendRequest): FeaturedCollectionListResponse {
  const ordering = browsingOf(request, orderingParamsOf(request));
  return {
    featured_collections: collectionsFor(request.backend, listingsFor(request.backend, ordering), ordering),
    hdr_info: collectionKitchenOf(ordering),
  };
}

function showCollection(request: BackendRequest) {
  const ordering = browsingOf(request, orderingParamsOf(request));
  const listings = listingsFor(request.backend, ordering);
  const page = collectionPageFor(request.backend, request.params.id ?? '', listings, ordering);
  if (!page) {
    throw new BackendError(ErrorCode.NOT_FOUND, `There is no collection ${request.params.id}`);
  }
  return page;
}

export const homeRoutes = {
  'PUT /V3/home-page': showHomePage,
  'GET /home-page/chef/list': (): { chefs: FeaturedChefRecord[] } => ({ chefs: [] }),
  'GET /home-page/v2/open-restaurant-check': checkOpenRestaurant,
  'GET /featured-collections': listCollections,
  'GET /featured-collections/:id': showCollection,
} satisfies Routes;
