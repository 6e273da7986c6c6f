/*
 * Serves restaurant search, type-ahead suggestions and the cuisine shortcuts. Requests are turned
 * into an ordering context, from which listingsFor gives the restaurants to look through; search
 * and type-ahead share searchedListings, so both work on the same choice. Results are then shaped
 * in layers: matchedDish builds a dish, cuisineCard builds a restaurant with its dishes, and
 * searchResult puts the dishes that were found in place of the default ones. The handlers store
 * nothing, and the routes that report a click or a stored query just accept the call.
 */
import { randomUUID } from 'node:crypto';
import type { KitchenAndDiningOption } from '@/module/restaurantList/delivery/type';
import type {
  CuisineFilterResultRecord,
  CuisineRestaurantRecord,
  CuisineShortcutResponse,
  MatchedDishRecord,
  SearchRequest,
  SearchRestaurantRecord,
  SearchResultsRecord,
  TypeAheadItemRecord,
  TypeAheadRestaurantRecord,
  TypeAheadResultsRecord,
} from '@/module/restaurantSearch/type';
import type { CuisineFilterRequest, TypeAheadRequest } from '@/service/api/MobileSearchWebService';
import type { Backend } from '../index';
import type { BackendRequest, Routes } from '../routing';
import { toDollars } from '../world/formatting';
import { isBundle } from '../world/menu/bundle';
import type { Dish } from '../world/menu/dish';
import type { MenuDish } from '../world/menu/menu';
import { highlight } from '../world/menu/menuSearch';
import {
  brandCategoryOf,
  deliveryZoneOf,
  dishIdOf,
  dishImage,
  logoOf,
  nameViewOf,
} from '../world/restaurant/cards';
import { cuisines } from '../world/restaurant/cuisines';
import { itemFieldsOf } from '../world/restaurant/dishes';
import type { Listing } from '../world/restaurant/listings';
import { browsingOf, type Ordering, orderingOf } from '../world/restaurant/ordering';
import { isLocal, type Restaurant } from '../world/restaurant/restaurant';
import { listingsFor, serviceTimeAt, spotInfoOf } from '../world/restaurant/restaurantList';
import {
  correctSpelling,
  dishesOnOffer,
  type Hit,
  isNamed,
  matches,
  search,
  vocabularyOf,
} from '../world/restaurant/search';

/**
 * The number of dishes on a card when no particular dish was searched for. A restaurant with three
 * dishes has no more to show, and one with four does.
 */
const DISHES = 3;
/**
 * Upper limits for each section of the type-ahead response, applied after filtering.
 */
const TYPE_AHEAD = { suggestions: 3, restaurants: 4, dishes: 8 };

const matchedDish = (
  backend: Backend,
  restaurant: Restaurant,
  dish: Dish,
  address: string,
): MatchedDishRecord => {
  // The shared item fields are spread first, so the named fields below win where both define one.
  // The customizable flag is repeated under the name that this record uses.
  const fields = itemFieldsOf(backend, restaurant, dish);
  return {
    ...fields,
    dish_id: dishIdOf(restaurant, dish),
    dish_name: dish.name,
    short_description: dish.about,
    thumbnail_image_url: dishImage(address, dish),
    base_price: toDollars(dish.cents),
    is_bundle_item: isBundle(dish),
    is_customizable: fields.customizable,
    number_of_images: 1,
    taste_rating: null,
    is_global_item: false,
    choices: null,
  };
};

/**
 * Builds the card for both the cuisine filter and the search. The members' estimate is preferred
 * when there is one, and its presence alone turns on the priority flag; with null, the card shows
 * the ordinary estimate. Local restaurants get no taste rating and no scheduled orders.
 */
function cuisineCard(backend: Backend, listing: Listing, ordering: Ordering): CuisineRestaurantRecord {
  const { restaurant, status, estimate, estimateForMembers } = listing;
  const { brand_category, formatted_brand_category } = brandCategoryOf(restaurant);
  // The first dish supplies both large images, so the order of a restaurant's dishes decides how
  // its card looks.
  const [best] = restaurant.dishes;
  return {
    id: restaurant.id,
    restaurant_name_view: nameViewOf(restaurant),
    brand_category,
    formatted_restaurant_brand_category: formatted_brand_category,
    status: status ?? 'CLOSED',
    eta_time_range: estimateForMembers ?? estimate,
    enable_priority_eta: estimateForMembers !== null,
    opening_time: listing.opensAt,
    support_schedule_order: !isLocal(restaurant),
    small_logo_image_key: logoOf(ordering.address, restaurant),
    image_url: dishImage(ordering.address, best),
    web_hero_image_key: dishImage(ordering.address, best),
    primary_cuisine: restaurant.cuisine,
    hdr_id: ordering.kitchen.id,
    hdr_name: ordering.kitchen.name,
    delivery_zone: deliveryZoneOf(ordering),
    is_popular_dishes: true,
    from_you_search_item_list: restaurant.dishes
      .slice(0, DISHES)
      .map((dish) => matchedDish(backend, restaurant, dish, ordering.address)),
    has_more_search_items: restaurant.dishes.length > DISHES,
    price_rating: restaurant.price,
    taste_rating: isLocal(restaurant) ? null : restaurant.rating,
    short_description: restaurant.about,
  };
}

function filterByCuisine(request: BackendRequest<CuisineFilterRequest>): CuisineFilterResultRecord {
  const ordering = orderingOf(request, request.body);
  // The cuisine must be equal to the requested one, letter for letter. Listings with a null status
  // are left out, and the rest keep the order that listingsFor gave them.
  return {
    restaurants: listingsFor(request.backend, ordering)
      .filter(({ restaurant, status }) => restaurant.cuisine === request.body.cuisine && status !== null)
      .map((listing) => cuisineCard(request.backend, listing, ordering)),
    fys_eligible_for_tolvik: true,
    service_time_type: serviceTimeAt(ordering.now),
  };
}

function listCuisines(request: BackendRequest<KitchenAndDiningOption>): CuisineShortcutResponse {
  const restaurants = listingsFor(request.backend, browsingOf(request, request.body)).map(
    (listing) => listing.restaurant,
  );
  // Counts follow the order of the cuisines table, which is therefore the order of the shortcuts.
  // Two restaurants of our own and one local one of the same cuisine give a primary count of 2 and
  // a secondary count of 1.
  const counted = Object.keys(cuisines).map((cuisine) => {
    const matching = restaurants.filter((restaurant) => restaurant.cuisine === cuisine);
    return {
      cuisine_name: cuisine,
      primary_count: matching.filter((restaurant) => !isLocal(restaurant)).length,
      secondary_count: matching.filter(isLocal).length,
      business_line_Index: null,
    };
  });
  // A cuisine with neither kind of restaurant is dropped here, before both lists are made, so the
  // two name the same cuisines in the same order.
  const available = counted.filter((cuisine) => cuisine.primary_count + cuisine.secondary_count > 0);
  return {
    cuisine_view_list: available,
    full_cuisine_list: available.map(({ cuisine_name }) => cuisine_name),
  };
}

const searchedListings = (backend: Backend, ordering: Ordering): Listing[] =>
  listingsFor(backend, ordering).filter(({ status }) => status !== null);

function searchResult(
  backend: Backend,
  { listing, dishes }: Hit,
  ordering: Ordering,
): SearchRestaurantRecord {
  const { restaurant } = listing;
  // The card comes first so that the later fields can replace its defaults. If the hit has dishes,
  // all of them take the place of the first three and are no longer called popular. If it has
  // none, spreading false adds nothing and the card's own dishes stay.
  return {
    ...cuisineCard(backend, listing, ordering),
    name: restaurant.name,
    is_preparing_to_open: false,
    corporate_order_time_slot: spotInfoOf(ordering)?.tolvik_spot_info?.corporate_order_time_slot ?? null,
    ...(dishes.length > 0 && {
      is_popular_dishes: false,
      from_you_search_item_list: dishes.map(({ dish }) =>
        matchedDish(backend, restaurant, dish, ordering.address),
      ),
    }),
  };
}

/** A query that finds nothing is tried again with its spelling corrected. */
function searchAll(request: BackendRequest<SearchRequest & KitchenAndDiningOption>): SearchResultsRecord {
  const { backend, body } = request;
  const ordering = browsingOf(request, body);
  const listings = searchedListings(backend, ordering);
  // The spelling is corrected only if the typed query finds nothing, so a query that works is
  // never rewritten. In that case the first result is reused instead of searching twice.
  const asTyped = search(backend, listings, body.actual_query);
  const query = asTyped.length > 0 ? body.actual_query : correctSpelling(listings, body.actual_query);
  const hits = asTyped.length > 0 ? asTyped : search(backend, listings, query);
  // True only if the second search found something. With 0 hits as typed and 2 after correction it
  // is true; with 0 and 0 it is false, and no rewrite is announced; with 3 hits as typed, both
  // sides are the same list and 3 > 3 is false.
  const isCorrected = hits.length > asTyped.length;
  // Gives 1 for the category that the customer wants first and 0 for others. If one matches and
  // the other does not, the sort below computes 0 - 1 = -1 and puts the match ahead. Sorting is
  // stable, so within each group the order of the hits is kept.
  const comesFirst = ({ brand_category }: SearchRestaurantRecord) =>
    Number(brand_category === body.sorting_priority);
  return {
    restaurants: hits
      .map((hit) => searchResult(backend, hit, ordering))
      .toSorted((one, other) => comesFirst(other) - comesFirst(one)),
    query_history_id: randomUUID(),
    query_rewrite: isCorrected
      ? {
          original_query: body.actual_query,
          actual_query: query,
          processed_query: query,
          rewrite_description: `Nothing on our menus is spelled “${body.actual_query}”, so we looked for the closest match.`,
        }
      : null,
    need_show_tip: isCorrected,
    fys_eligible_for_tolvik: true,
    service_time_type: serviceTimeAt(ordering.now),
  };
}

/**
 * Takes the first highlighted piece, or the plain text when there is none, so the field is always
 * filled.
 */
const marked = (text: string, query: string): string => highlight(text, query)[0] ?? text;

/**
 * The fields that restaurant hits and dish hits have in common, kept in one place so that both
 * describe a restaurant alike.
 */
function hitFieldsOf({ restaurant, status }: Listing, ordering: Ordering) {
  const { brand_category, formatted_brand_category } = brandCategoryOf(restaurant);
  return {
    brand_category,
    formatted_restaurant_brand_category: formatted_brand_category,
    restaurant_status: status ?? 'CLOSED',
    hdr_id: ordering.kitchen.id,
  };
}

/**
 * Fills three sections from one set of listings: words from the menus' vocabulary, restaurants by
 * name and dishes by name. The two helpers inside close over the query and the ordering.
 */
function typeAhead(request: BackendRequest<TypeAheadRequest>): TypeAheadResultsRecord {
  const { backend, body } = request;
  const { query } = body;
  const ordering = browsingOf(request, body);
  const listings = searchedListings(backend, ordering);

  const restaurantHit = (listing: Listing): TypeAheadRestaurantRecord => ({
    ...hitFieldsOf(listing, ordering),
    id: listing.restaurant.id,
    name: listing.restaurant.name,
    highlighted_query: marked(listing.restaurant.name, query),
    small_logo_image_key: logoOf(ordering.address, listing.restaurant),
    image_url: null,
    primary_cuisine: listing.restaurant.cuisine,
    restaurant_name: nameViewOf(listing.restaurant),
    delivery_zone: deliveryZoneOf(ordering),
  });
  // Status and category come from the listing, while the ids and the name view come from the
  // restaurant that the menu item itself carries. Only a quantity of exactly 0 marks the dish as
  // unavailable.
  const dishHit = (listing: Listing, item: MenuDish): TypeAheadItemRecord => {
    const { item_type, brand_item_id, max_available_qty } = itemFieldsOf(backend, item.restaurant, item.dish);
    return {
      ...hitFieldsOf(listing, ordering),
      item_id: item.id,
      item_name: item.dish.name,
      item_type,
      highlighted_query: marked(item.dish.name, query),
      brand_item_id,
      restaurant_id: item.restaurant.id,
      restaurant_name_view: nameViewOf(item.restaurant),
      hdr_name: ordering.kitchen.name,
      item_thumbnail_image_url: dishImage(ordering.address, item.dish),
      unavailable: max_available_qty === 0,
    };
  };

  const suggestions = vocabularyOf(listings)
    .filter((word) => matches(word, query))
    .slice(0, TYPE_AHEAD.suggestions);
  // Highlighted suggestions are mapped from the same array as the plain ones, so equal positions
  // belong together. Dishes are reduced to one per name before the cut to eight; otherwise a drink
  // found on five menus could fill five places. The first listing that offers it is the one kept.
  return {
    ta_query_history_id: randomUUID(),
    suggest_queries: suggestions,
    suggest_highlighted_queries: suggestions.map((word) => marked(word, query)),
    restaurants: listings
      .filter((listing) => isNamed(listing, query))
      .slice(0, TYPE_AHEAD.restaurants)
      .map(restaurantHit),
    items: listings
      .flatMap((listing) =>
        dishesOnOffer(backend, listing)
          .filter(({ dish }) => matches(dish.name, query))
          .map((item) => dishHit(listing, item)),
      )
      // The same drinks stand on many menus.
      .filter((hit, index, all) => all.findIndex(({ item_name }) => item_name === hit.item_name) === index)
      .slice(0, TYPE_AHEAD.dishes),
  };
}

/**
 * The two store routes return undefined on purpose of their callers alone: the request is answered
 * and nothing is recorded.
 */
export const searchRoutes = {
  'PUT /search/v3': searchAll,
  'PUT /search/type-ahead/v2': typeAhead,
  'PUT /type-ahead/store': () => undefined,
  'PUT /search/cuisine-filter/query': filterByCuisine,
  'PUT /search/cuisine-shortcut/v2': listCuisines,
  'PUT /search/cuisine-shortcut-store-click': () => undefined,
} satisfies Routes;
