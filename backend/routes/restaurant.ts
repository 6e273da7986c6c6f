/*
 * Answers requests about restaurants: the list, a single page, links, recommendations, background
 * information and enrolment for places that open soon. A typical handler turns the request into an
 * ordering context with browsingOf or orderingOf, looks up the restaurant and hands both to a
 * world function that builds the record. The one thing written here is the set of enrolments,
 * which is kept in the backend's data, so that the coming-soon page can read what the enrol route
 * added.
 */
import type { RestaurantMoreInfoRecord } from '@/module/marketplace/type';
import type {
  ComingSoonRestaurantRecord,
  RestaurantAboutInfoRecord,
  RestaurantDetailRecord,
} from '@/module/restaurantDetail/type';
import type { RestaurantListRecord } from '@/module/restaurantList/delivery/type';
import type {
  RestaurantDeepLinkRequest,
  RestaurantDeepLinkResponse,
  RestaurantDetailRequest,
  RestaurantExistenceRecord,
  RLPRecommendationRequest,
} from '@/service/api/TolvikRestaurantWebService';
import { RestaurantSortStrategy, TolvikDiningOptionView } from '@/shared/vocabulary/restaurant';
import type { BackendRequest, Routes } from '../routing';
import { sessionOf } from '../session';
import { brandCategoryOf, nameViewOf } from '../world/restaurant/cards';
import { fulfilmentOptionsOf, isInReach, locationOf } from '../world/restaurant/listings';
import { browsingOf, deliveryPlace, orderingOf, orderingParamsOf } from '../world/restaurant/ordering';
import { condensedListFor, recommendationsBeside } from '../world/restaurant/recommendations';
import { isLocal } from '../world/restaurant/restaurant';
import { restaurantListFor } from '../world/restaurant/restaurantList';
import { aboutInfoOf, daysOf, ownAddressOf, restaurantPageOf } from '../world/restaurant/restaurantPage';
import { findRestaurant, restaurantsOf } from '../world/restaurant/restaurants';

const { DELIVERY, PICKUP } = TolvikDiningOptionView;

/**
 * Looks at own keys only, so an inherited name such as "toString" in the query is not taken for a
 * strategy. An unknown value becomes undefined in listRestaurants instead of an error.
 */
const isSorting = (text: string | undefined): text is RestaurantSortStrategy =>
  Object.hasOwn(RestaurantSortStrategy, text ?? '');

function listRestaurants(request: BackendRequest): RestaurantListRecord {
  const { restaurant_sort_strategy: sorting } = request.query;
  const ordering = orderingOf(request, orderingParamsOf(request));
  // The flag comes after the spread, so it wins over a field of the same name in the list. It
  // follows the account's membership and is false for a guest, who has no account.
  return {
    ...restaurantListFor(request.backend, ordering, isSorting(sorting) ? sorting : undefined),
    user_has_placed_mro_order: sessionOf(request).account?.info.is_member ?? false,
  };
}

const showRestaurant = (request: BackendRequest<RestaurantDetailRequest>): RestaurantDetailRecord =>
  restaurantPageOf(
    request.backend,
    findRestaurant(request),
    browsingOf(request, request.body),
    deliveryPlace(request),
  );

/** Where a link to a restaurant can lead: to the delivery list, or to that of its first pickup location. */
function checkExistence(request: BackendRequest): RestaurantExistenceRecord {
  const restaurant = restaurantsOf(request.backend).find(({ id }) => id === request.params.id);
  // The pickup context is built from the kitchen that the delivery context found, so this order
  // matters. That kitchen's id is also returned when neither tab can show the restaurant.
  const delivery = browsingOf(request, { dining_option: DELIVERY });
  const pickup = browsingOf(request, { dining_option: PICKUP, hdr_id: delivery.kitchen.id });
  return {
    show_in_delivery_tab: restaurant !== undefined && delivery.isServed && isInReach(restaurant, delivery),
    show_in_pickup_tab: restaurant !== undefined && isInReach(restaurant, pickup),
    hdr_id: delivery.kitchen.id,
  };
}

function findLinked(request: BackendRequest<RestaurantDeepLinkRequest>): RestaurantDeepLinkResponse {
  const { brand_id, restaurant_id, selected_hdr_id } = request.body;
  // Either key is enough, and the first restaurant in list order that fits is taken. When none
  // fits, the response carries an undefined restaurant rather than an error.
  const restaurant = restaurantsOf(request.backend).find(
    (one) => one.id === restaurant_id || nameViewOf(one).brand_id === brand_id,
  );
  // The selected kitchen is set after the spread, so it replaces any hdr_id that the body brings
  // along.
  const { kitchen } = browsingOf(request, { ...request.body, hdr_id: selected_hdr_id });
  return {
    restaurant: restaurant && {
      restaurant_id: restaurant.id,
      dining_options: fulfilmentOptionsOf(restaurant),
      brand_category: brandCategoryOf(restaurant).brand_category,
      hdr_id: kitchen.id,
    },
  };
}

/**
 * A restaurant without an address of its own is shown at the street of the kitchen that serves the
 * customer. A local restaurant's phone loses its country code, so "+12015550123" becomes
 * "2015550123", while a kitchen's phone is passed on as it is.
 */
function moreInfo(request: BackendRequest): RestaurantMoreInfoRecord {
  const restaurant = findRestaurant(request);
  const ordering = browsingOf(request, orderingParamsOf(request));
  return {
    name: restaurant.name,
    short_description: restaurant.about,
    address_info: {
      formatted_address: ownAddressOf(restaurant) ?? ordering.kitchen.street,
      location: locationOf(restaurant, ordering),
    },
    phone: isLocal(restaurant) ? restaurant.phone.replace('+1', '') : ordering.kitchen.phone,
    operating_hours: daysOf(restaurant),
  };
}

const about = (request: BackendRequest): RestaurantAboutInfoRecord =>
  aboutInfoOf(findRestaurant(request), request.address);

const createEnrolments = (): Set<string> => new Set();

/**
 * Joins session token and restaurant id into one key, so an enrolment counts for this session and
 * this restaurant only. Reading and adding must both use this function, or the page would not find
 * what was stored.
 */
const enrolmentOf = (request: BackendRequest): string =>
  `${sessionOf(request).token} ${findRestaurant(request).id}`;

const showComingSoon = (request: BackendRequest): ComingSoonRestaurantRecord => ({
  about_page: about(request).about_page,
  has_restaurant_active_enrollment: request.backend.data(createEnrolments).has(enrolmentOf(request)),
});

export const restaurantRoutes = {
  'GET /restaurant': listRestaurants,
  'PUT /restaurant/:id': showRestaurant,
  'PUT /restaurant/:id/existence': checkExistence,
  'PUT /restaurant/deeplink': findLinked,
  'GET /restaurant/rdp-recommendation/:id': (request: BackendRequest) =>
    recommendationsBeside(
      request.backend,
      findRestaurant(request),
      browsingOf(request, orderingParamsOf(request)),
    ),
  'PUT /v2/restaurant/rlp-recommendation': (request: BackendRequest<RLPRecommendationRequest>) =>
    condensedListFor(
      request.backend,
      browsingOf(request, request.body),
      request.body.cart_restaurant_brand_ids,
    ),
  'GET /restaurant/:id/more-info': moreInfo,
  'GET /tolvik-hdr/:kitchenId/restaurant/:id/info': about,
  'GET /coming-soon-restaurant/:id': showComingSoon,
  'POST /v2/coming-soon-restaurant/:id/active-enroll': (request: BackendRequest): void => {
    // Enrolling twice leaves one entry, because the keys are held in a set.
    request.backend.data(createEnrolments).add(enrolmentOf(request));
  },
} satisfies Routes;
