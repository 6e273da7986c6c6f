import type { KitchenAndDiningOption } from '@/module/restaurantList/delivery/type';
import type {
  CuisineFilterResultRecord,
  CuisineRestaurantRecord,
  CuisineShortcutResponse,
  MatchedDishRecord,
} from '@/module/restaurantSearch/type';
import type { CuisineFilterRequest } from '@/service/api/MobileSearchWebService';
import type { Backend } from '../index';
import type { BackendRequest, Routes } from '../routing';
import { toDollars } from '../world/formatting';
import { type Dish, isCustomizable } from '../world/menu/dish';
import { commonFieldsOf } from '../world/menu/dishSummary';
import { menuDishOf } from '../world/menu/menu';
import {
  brandCategoryOf,
  deliveryZoneOf,
  dishIdOf,
  dishImage,
  logoOf,
  nameViewOf,
} from '../world/restaurant/cards';
import { cuisines } from '../world/restaurant/cuisines';
import type { Listing } from '../world/restaurant/listings';
import { browsingOf, type Ordering, orderingOf } from '../world/restaurant/ordering';
import { isLocal, type Restaurant } from '../world/restaurant/restaurant';
import { listingsFor, serviceTimeAt } from '../world/restaurant/restaurantList';

const DISHES = 3;

const matchedDish = (
  backend: Backend,
  restaurant: Restaurant,
  dish: Dish,
  address: string,
): MatchedDishRecord => ({
  ...commonFieldsOf(backend, menuDishOf(restaurant, dish)),
  dish_id: dishIdOf(restaurant, dish),
  dish_name: dish.name,
  short_description: dish.about,
  thumbnail_image_url: dishImage(address, dish),
  base_price: toDollars(dish.cents),
  is_bundle_item: false,
  is_customizable: isCustomizable(dish),
  number_of_images: 1,
  taste_rating: null,
  is_global_item: false,
  choices: null,
});

function cuisineCard(backend: Backend, listing: Listing, ordering: Ordering): CuisineRestaurantRecord {
  const { restaurant, status, estimate, estimateForMembers } = listing;
  const { brand_category, formatted_brand_category } = brandCategoryOf(restaurant);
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
  const counted = Object.keys(cuisines).map((cuisine) => {
    const matching = restaurants.filter((restaurant) => restaurant.cuisine === cuisine);
    return {
      cuisine_name: cuisine,
      primary_count: matching.filter((restaurant) => !isLocal(restaurant)).length,
      secondary_count: matching.filter(isLocal).length,
      business_line_Index: null,
    };
  });
  const available = counted.filter((cuisine) => cuisine.primary_count + cuisine.secondary_count > 0);
  return {
    cuisine_view_list: available,
    full_cuisine_list: available.map(({ cuisine_name }) => cuisine_name),
  };
}

export const searchRoutes = {
  'PUT /search/cuisine-filter/query': filterByCuisine,
  'PUT /search/cuisine-shortcut/v2': listCuisines,
  'PUT /search/cuisine-shortcut-store-click': () => undefined,
} satisfies Routes;
