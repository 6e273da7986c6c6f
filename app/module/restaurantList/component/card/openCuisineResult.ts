/*
 * Handles taps on a restaurant, or on one of its dishes, in the results for a cuisine. A tap on a
 * restaurant is reported and then opens its menu; a tap on a dish opens the dish. Both paths
 * derive the dining option from the list the result stands in, and branch on the brand category,
 * because the two kinds of restaurant have different pages.
 */
import { PageSources, RDPViewed$PageSource } from '@/analytics/PageSources';
import { actionsOf, dispatch } from '@/framework';
import { IDPSource, IDPViewed$ClickSource, IDPViewed$PageSource } from '@/module/meal';
import { openDishOrBundle, RestaurantDetailSourceType } from '@/module/restaurantDetail';
import { SearchRestaurantEvent, SearchResultType } from '@/module/restaurantSearch';
import type {
  CuisineFilterResultRecord,
  CuisineRestaurantRecord,
  MatchedDishRecord,
} from '@/module/restaurantSearch/type';
import { Navigation } from '@/service/Navigation';
import { GlobalUtil } from '@/shared/GlobalUtil';
import { TolvikDiningOptionView } from '@/shared/vocabulary';
import { RestaurantListSource } from '../../delivery/type';

/** A restaurant that was found for a cuisine, with the response and the list that it belongs to. */
export interface CuisineResult {
  restaurant: CuisineRestaurantRecord;
  /**
   * When null, the click event reports eligibleFYS as false and the dish event has no service time
   * type.
   */
  cuisineFilterData: CuisineFilterResultRecord | null;
  source: RestaurantListSource;
}

/**
 * Whatever isn't the pickup list counts as delivery.
 */
const diningOptionOf = ({ source }: CuisineResult) =>
  source === RestaurantListSource.HDR_PICK_UP
    ? TolvikDiningOptionView.PICKUP
    : TolvikDiningOptionView.DELIVERY;

/**
 * The part of the click event that restaurant and dish taps share. Without a list of matched items
 * the count is 0.
 */
const clickedResult = ({ restaurant, cuisineFilterData }: CuisineResult) => ({
  searchResultType: SearchResultType.Cuisine_Filter_Result,
  restaurantId: restaurant.id,
  eligibleFYS: cuisineFilterData?.fys_eligible_for_tolvik ?? false,
  fysMatchCount: restaurant.from_you_search_item_list?.length ?? 0,
  isRecommendedDishes: restaurant.is_popular_dishes,
  brandCategory: restaurant.formatted_restaurant_brand_category,
});

/**
 * Opens the menu without reporting a click; clickRestaurant adds that.
 */
export function openMenu(found: CuisineResult): void {
  const { id, brand_category, hdr_id } = found.restaurant;
  const pageSource = RDPViewed$PageSource.CUISINE_FILTER_RESULT;
  const page = {
    id,
    hdrID: hdr_id ?? undefined,
    diningOption: diningOptionOf(found),
    source: RestaurantDetailSourceType.CUISINE_FILTER,
  };
  // One page takes the page source as a parameter. For the other it goes into the shared
  // PageSources field, which has to be set before the switch so that it is in place when the page
  // opens.
  if (GlobalUtil.checkIsMP(brand_category)) {
    Navigation.switchV2({ name: 'MPRestaurantDetail', params: { ...page, pageSource } });
  } else {
    PageSources.RDPViewedPageSource = pageSource;
    Navigation.switch('RestaurantDetail', page);
  }
}

export function clickRestaurant(found: CuisineResult): void {
  SearchRestaurantEvent.searchResultClick(clickedResult(found));
  openMenu(found);
}

/** @param index the dish's place among the restaurant's, from 0 */
export function dishItemClick(found: CuisineResult, dish: MatchedDishRecord, index: number): void {
  const { restaurant, cuisineFilterData } = found;
  const diningOption = diningOptionOf(found);
  // This branch returns early, so the two events below are sent just for dishes of other
  // restaurants.
  if (GlobalUtil.checkIsMP(restaurant.brand_category)) {
    const params = { id: dish.dish_id, hdrId: restaurant.hdr_id, diningOption };
    dispatch(actionsOf('mpIDP').deepLink(params));
    return;
  }
  // Shared by the event and the opened dish, so that both name the same origin.
  const sources = {
    pageSource: IDPViewed$PageSource.CUISINE_FILTER_RESULT,
    clickSource: IDPViewed$ClickSource.CUISINE_FILTER_RESTAURANT_ITEM,
  };
  // The event counts positions from 1, while openDishOrBundle below gets the index from 0: the
  // third dish is 3 here and 2 there.
  SearchRestaurantEvent.searchResultClick({
    ...clickedResult(found),
    fysMatchedItem: dish,
    fysMatchedItemPosition: index + 1,
  });
  SearchRestaurantEvent.matchedItemClickEvent({
    ...sources,
    restaurant,
    matchedItem: dish,
    serviceTimeType: cuisineFilterData?.service_time_type,
  });
  // The restaurant's primary cuisine is handed on under the name cuisine_name.
  const { id, primary_cuisine: cuisine_name, restaurant_name_view } = restaurant;
  openDishOrBundle(dish.is_bundle_item, {
    ...sources,
    itemId: dish.dish_id,
    brandItemId: dish.brand_item_id ?? '',
    restaurantInfo: { id, cuisine_name, restaurant_name_view: restaurant_name_view ?? null },
    searchInfo: {},
    hdrID: restaurant.hdr_id ?? undefined,
    hdrName: restaurant.hdr_name,
    diningOption,
    source: IDPSource.CUISINE_FILTER,
    itemPosition: index,
  });
}
