/*
 * Builds the analytics events of the search and of the cuisine filters. Each event pairs a name
 * with a function that turns the caller's arguments into attributes, and much of the rest is read
 * from the store at the moment of sending. A search event must therefore be sent after its
 * response is in the state. Suggestions, full results and the restaurant list's cuisine filter
 * keep their hits in different places, so the method of the search decides where they are read.
 */
import { customEvent } from '@/analytics/customEvent';
import { harmless } from '@/analytics/harmless';
import { getRootState } from '@/framework';
import { RestaurantListEvent } from '@/module/restaurantList';
import { SessionService } from '@/service/SessionService';
import type { Maybe } from '@/shared/format/Maybe';
import { FormatUtil } from '@/shared/FormatUtil';
import { BrandCategoryType, SearchSourceType, type TolvikDiningOptionView } from '@/shared/vocabulary';
import { logDishClick } from './logDishClick';
import { resultClickAttributes } from './resultClickAttributes';
import {
  brandCounts,
  dishCounts,
  getRestaurants,
  getTypeAheadHits,
  searchCommonParams,
  zoneOf,
} from './searchAttributes';
import { SearchMethodMapToClickSource, SearchMethodType, SearchResultType, type SearchTerms } from './type';

const { CUISINE_FILTER, INSTANT, INSTANT_ITEM, REDIRECT } = SearchMethodType;

interface PerformedTerms extends SearchTerms {
  /** The cuisine's place in the restaurant list's strip, from 1. */
  cuisine_filter_position?: number;
}

/** A list of restaurants and the cuisines that it offers. */
interface CuisineList {
  hdrId: string;
  hdrName: string;
  diningOption: Maybe<TolvikDiningOptionView>;
}

interface ScrolledCuisines extends CuisineList {
  brandCategory: BrandCategoryType;
  count: number;
  /** The furthest cuisine that was seen, from 1. */
  position: number;
}

/**
 * Shared by the two cuisine filter events, so that both describe the list in the same way.
 */
const listAttributes = ({ hdrId, hdrName, diningOption }: CuisineList) => ({
  HDR_ID: hdrId,
  HDR_Name: hdrName,
  Dining_Option: FormatUtil.getDiningOptionTxt(diningOption),
});

/** What a search of this method found. */
function outcomeOf(method: SearchMethodType) {
  // Both instant methods read the suggestions and count restaurants and dishes together: two
  // restaurants and three dishes make five results. The first restaurant is kept apart because it
  // can supply the delivery zone.
  if (method === INSTANT || method === INSTANT_ITEM) {
    const { queryId, restaurants, items } = getTypeAheadHits();
    return {
      kind: SearchResultType.Instant_Result,
      queryId,
      first: restaurants[0],
      results: [...restaurants, ...items],
    };
  }
  const isFilter = method === CUISINE_FILTER;
  const kind = isFilter ? SearchResultType.Cuisine_Filter_Result : SearchResultType.Search_Result;
  const results = getRestaurants(kind);
  // The cuisine filter has no search response of its own. Reading the one in the state would
  // attach the ID of an unrelated search, so its query ID stays empty.
  const response = isFilter ? null : getRootState().app.restaurantSearch.resultsSearchResponse;
  return { kind, queryId: response?.query_history_id ?? '', first: results[0], results };
}

/**
 * Puts together the attributes of a performed search. The filter takes its dining option from the
 * restaurant list, the other methods from the route params of the search.
 */
function performedAttributes(method: SearchMethodType, terms: PerformedTerms) {
  const { rlp, restaurantSearch } = getRootState().app;
  const { kind, queryId, first, results } = outcomeOf(method);
  const common =
    method === CUISINE_FILTER
      ? searchCommonParams(SearchSourceType.CUISINE_FILTER_RESULT, rlp.diningOption)
      : searchCommonParams(
          restaurantSearch.routerParams?.source,
          restaurantSearch.routerParams?.diningOption,
        );
  // The order counts: the delivery zone comes after the common attributes so that it can replace
  // an empty one with the zone of the first result. A pressed dish suggestion is reported with the
  // method "Instant", and only Click_Source still tells it apart, as "Item Instant Result". The
  // filter position is added for the cuisine filter alone, with 0 if none was given.
  return {
    ...common,
    ...dishCounts(kind),
    ...brandCounts(results),
    Address_Delivery_Zone: common.Address_Delivery_Zone || zoneOf(first),
    Click_Source: SearchMethodMapToClickSource[method],
    Search_Term: terms.typed_query,
    Actual_Search_Term: terms.actual_query,
    Search_Method: method === INSTANT_ITEM ? INSTANT : method,
    Query_ID: queryId,
    Total_Result_Count: results.length,
    Recommended_Dishes: getRestaurants(kind).some(({ is_popular_dishes }) => is_popular_dishes),
    ...(method === CUISINE_FILTER && { Cuisine_Filter_Position: terms.cuisine_filter_position ?? 0 }),
  };
}

export class SearchRestaurantEvent {
  static readonly searchIconClicked = customEvent(
    'Search_Icon_Clicked',
    (source: Maybe<SearchSourceType>, diningOption: Maybe<TolvikDiningOptionView>) =>
      searchCommonParams(source, diningOption, RestaurantListEvent.getFirstLocalRestaurantZoneName()),
  );

  /** The restaurant list's cuisine strip counts as a search too. */
  static readonly searchPerformed = customEvent('Search_Performed', performedAttributes);

  /**
   * Shares its event name with searchResultClick, and the method "Redirect" marks it as a query
   * that led to the gift cards. No result was pressed, so the brand category is fixed.
   */
  static readonly giftCardRedirect = customEvent('Search_Result_Clicked', (terms: SearchTerms) => {
    // The route params are null until the search page has been entered, and the attributes are
    // then left undefined.
    const { source, hdrId, hdrName } = getRootState().app.restaurantSearch.routerParams ?? {};
    return {
      Search_Term: terms.typed_query,
      Actual_Search_Term: terms.actual_query,
      Search_Method: REDIRECT,
      Brand_Category: BrandCategoryType.TOLVIK_HDR,
      Source: source,
      HDR_ID: hdrId,
      HDR_Name: hdrName,
      Address_Lat: SessionService.address?.latitude ?? '',
      Address_Long: SessionService.address?.longitude ?? '',
    };
  });

  static readonly sendCuisineFilterViewAllEvent = customEvent(
    'Cuisine_Filters_Viewed_All',
    ({ source, ...list }: CuisineList & { source: Maybe<SearchSourceType> }) => {
      // The same event serves two places, and the source alone tells the restaurant list from the
      // search page.
      const isOnList = source === SearchSourceType.CUISINE_FILTER_RESULT;
      return {
        ...listAttributes(list),
        Page_Source: isOnList ? 'RLP' : 'Search Landing Page',
        Click_Source: isOnList ? 'Cuisine Filter' : 'See All Popular Cuisines',
      };
    },
  );

  /**
   * With 12 cuisines of which the fifth was the furthest seen, it reports 12 shown and position 5.
   */
  static readonly sendCuisineFilterScrollEvent = customEvent(
    'Cuisine_Filters_Scrolled',
    ({ brandCategory, count, position, ...list }: ScrolledCuisines) => ({
      ...listAttributes(list),
      Number_Cuisine_Filters_Shown: count,
      Position_Achieved: position,
      Brand_Category: brandCategory,
    }),
  );

  static readonly searchResultClick = customEvent('Search_Result_Clicked', resultClickAttributes);

  static readonly matchedItemClickEvent = harmless('SEARCH_RESULTS_PAGE_ITEM', logDishClick);
}
