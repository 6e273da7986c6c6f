/*
 * Opens the page that belongs to a search row or a deep link. Each function reads the current
 * search from the store, takes the dining option and query id from it, and passes them on so that
 * the next page knows where the visit came from. Local restaurants and the kitchens' own ones have
 * separate detail pages, which is why several functions branch on isLocal. Rows of the instant
 * search use the type-ahead query id, found rows that of the results response.
 */
import { PageSources, RDPViewed$PageSource } from '@/analytics/PageSources';
import { actionsOf, dispatch, getRootState } from '@/framework';
import {
  IDPSource,
  IDPViewed$ClickSource,
  IDPViewed$PageSource,
  initRestaurantNameView,
} from '@/module/meal';
import { openDishOrBundle, RestaurantDetailSourceType } from '@/module/restaurantDetail';
import type { PersistentDiningOptionRecord } from '@/module/restaurantList/type';
import { storage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import { Navigation } from '@/service/Navigation';
import { ItemTypeView, SearchSourceType, TolvikDiningOptionView } from '@/shared/vocabulary';
import { getDeliveryKitchen, isLocal } from './searchAttributes';
import type {
  MatchedDishRecord,
  SearchRestaurantRecord,
  TypeAheadItemRecord,
  TypeAheadRestaurantRecord,
} from './type';

const { DELIVERY, PICKUP } = TolvikDiningOptionView;

const search = () => getRootState().app.restaurantSearch;
/**
 * Delivery is the fallback both when the page was opened without parameters and when these name no
 * option.
 */
const searchedDiningOption = () => search().routerParams?.diningOption ?? DELIVERY;

export function openLinkedSearch(keyword: string): void {
  const { rlp, main } = getRootState().app;
  const remembered = storage.getObject<PersistentDiningOptionRecord>(StorageKey.PERSISTENT_DINING_OPTION);
  // The option chosen in the list wins over the one remembered in storage, and delivery is the
  // last resort. The kitchen has to be looked up after this, since pickup and delivery keep theirs
  // in different places; if there is none, its id and name are passed as undefined.
  const diningOption = rlp.diningOption ?? remembered?.diningOption ?? DELIVERY;
  const kitchen = diningOption === PICKUP ? main.currentHdrItem : getDeliveryKitchen();
  Navigation.switch('RestaurantSearch', {
    source: SearchSourceType.DEEP_LINK,
    diningOption,
    hdrId: kitchen?.id,
    hdrName: kitchen?.name,
    keyword,
  });
}

export function openInstantRestaurant(restaurant: TypeAheadRestaurantRecord): void {
  const { routerParams, instantSearchResult } = search();
  const pageSource = RDPViewed$PageSource.SEARCH_LANDING_PAGE;
  const page = {
    id: restaurant.id,
    diningOption: searchedDiningOption(),
    source: RestaurantDetailSourceType.SEARCH_INSTANT_RESULT,
  };
  // A local restaurant is opened with the kitchen of the search and gets its page source as a
  // parameter. The other page gets the restaurant's own kitchen and the query id, and its page
  // source goes through the shared PageSources field.
  if (isLocal(restaurant)) {
    Navigation.switch('MPRestaurantDetail', { ...page, hdrID: routerParams?.hdrId, pageSource });
  } else {
    // Set before the switch, so that the value is in place when the page opens.
    PageSources.RDPViewedPageSource = pageSource;
    const queryId = instantSearchResult?.ta_query_history_id;
    Navigation.switch('RestaurantDetail', { ...page, hdrID: restaurant.hdr_id, queryId });
  }
}

export function openInstantDish(dish: TypeAheadItemRecord, itemPosition: number): void {
  // A local dish is opened by an action that takes just the ids and the dining option. The return
  // keeps it from being opened a second time below, and its position isn't used.
  if (isLocal(dish)) {
    const params = { id: dish.item_id, hdrId: dish.hdr_id, diningOption: searchedDiningOption() };
    dispatch(actionsOf('mpIDP').deepLink(params));
    return;
  }
  // Missing ids of the brand item and the restaurant become empty strings, but an empty kitchen id
  // is turned into undefined. The position is the row's index as received, from 0.
  openDishOrBundle(dish.item_type === ItemTypeView.BUNDLE_ITEM, {
    itemId: dish.item_id,
    brandItemId: dish.brand_item_id ?? '',
    restaurantInfo: {
      id: dish.restaurant_id ?? '',
      cuisine_name: '',
      restaurant_name_view: dish.restaurant_name_view ?? initRestaurantNameView,
    },
    searchInfo: { queryId: search().instantSearchResult?.ta_query_history_id },
    hdrID: dish.hdr_id || undefined,
    hdrName: dish.hdr_name,
    diningOption: searchedDiningOption(),
    source: IDPSource.InstantSearch,
    pageSource: IDPViewed$PageSource.Global_Search,
    clickSource: IDPViewed$ClickSource.ITEM_INSTANT_RESULT,
    itemPosition,
  });
}

export function openFoundRestaurant(restaurant: SearchRestaurantRecord): void {
  const { routerParams, resultsSearchResponse, termParams } = search();
  const pageSource = RDPViewed$PageSource.SEARCH_RESULT_PAGE;
  // Shared by both pages. The query is the one that was actually searched, which differs from the
  // typed text after a tap on a suggestion. Popular dishes are recommendations, not matches, so
  // the page then gets an empty list of matched items.
  const page = {
    id: restaurant.id,
    diningOption: searchedDiningOption(),
    source: RestaurantDetailSourceType.SEARCH,
    queryId: resultsSearchResponse?.query_history_id,
    searchQuery: termParams.actual_query,
    matchedItemsFromSearch: restaurant.is_popular_dishes ? [] : (restaurant.from_you_search_item_list ?? []),
  };
  if (isLocal(restaurant)) {
    // Here the restaurant's own kitchen comes first, and that of the search steps in when it is
    // null or undefined.
    Navigation.switch('MPRestaurantDetail', {
      ...page,
      hdrID: restaurant.hdr_id ?? routerParams?.hdrId,
      pageSource,
    });
  } else {
    PageSources.RDPViewedPageSource = pageSource;
    Navigation.switch('RestaurantDetail', { ...page, hdrID: restaurant.hdr_id });
  }
}

/**
 * Used both for opening a dish and for logging the tap on it, so that the two name the same
 * sources. Change them here, not at one of the callers.
 */
export const foundDishSources = ({ is_popular_dishes }: SearchRestaurantRecord) => ({
  pageSource: IDPViewed$PageSource.Search_Result_Page,
  clickSource: is_popular_dishes
    ? IDPViewed$ClickSource.SEARCH_RECOMMENDED_DISHES
    : IDPViewed$ClickSource.SEARCH_ITEM_RESULT,
});

export function openFoundDish(
  restaurant: SearchRestaurantRecord,
  dish: MatchedDishRecord,
  itemPosition: number,
): void {
  // The sources are spread in from foundDishSources, and the query id is that of the results
  // response, which ties the opened dish to the search that found it.
  openDishOrBundle(dish.is_bundle_item, {
    itemId: dish.dish_id,
    brandItemId: dish.brand_item_id ?? '',
    restaurantInfo: {
      id: restaurant.id,
      cuisine_name: restaurant.primary_cuisine ?? '',
      restaurant_name_view: restaurant.restaurant_name_view ?? initRestaurantNameView,
    },
    searchInfo: { queryId: search().resultsSearchResponse?.query_history_id },
    hdrID: restaurant.hdr_id || undefined,
    hdrName: restaurant.hdr_name,
    diningOption: searchedDiningOption(),
    source: IDPSource.SearchItemResult,
    ...foundDishSources(restaurant),
    itemPosition,
  });
}
