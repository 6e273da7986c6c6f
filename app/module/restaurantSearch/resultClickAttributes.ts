/*
 * Computes the analytics attributes for a tap on a search result of three kinds: an instant row, a
 * result of a text search, or a result of the cuisine filter. The exported resultClickAttributes
 * picks the builder by searchResultType and adds the dish counts and the brand category. Both
 * builders for found results share matchAttributes, which looks the restaurant up in the list of
 * its kind. Lists, terms and query ids come from the store, so the attributes have to be built
 * while the tapped results are still there.
 */
import { getRootState } from '@/framework';
import { FormatUtil } from '@/shared/FormatUtil';
import { BrandCategoryType, SearchSourceType } from '@/shared/vocabulary';
import {
  brandCounts,
  dishCountOf,
  dishCounts,
  getRestaurants,
  getTypeAheadHits,
  isHDR,
  isLocal,
  searchCommonParams,
  zoneOf,
} from './searchAttributes';
import {
  type MatchedDishRecord,
  ResultType,
  SearchMethodType,
  searchPerformedClickSource,
  SearchResultType,
  type SearchTerms,
  type TypeAheadItemRecord,
  type TypeAheadRestaurantRecord,
} from './type';

interface InstantResultClick {
  searchResultType: typeof SearchResultType.Instant_Result;
  brandCategory: string;
  /** One of the two was tapped. */
  restaurantItem?: TypeAheadRestaurantRecord;
  /**
   * Its presence decides which attributes are added; a field left undefined contributes no keys.
   */
  menuItem?: TypeAheadItemRecord;
  /** The row's place, from 0. */
  index: number;
  termParams: SearchTerms;
}

interface FoundResultClick {
  /**
   * These two kinds have the same fields and differ in the list, terms and dining option that go
   * with them.
   */
  searchResultType: typeof SearchResultType.Search_Result | typeof SearchResultType.Cuisine_Filter_Result;
  brandCategory: string;
  restaurantId: string;
  eligibleFYS: boolean;
  fysMatchCount: number;
  /** The tapped dish, when it wasn't the restaurant, and its place, from 1. */
  fysMatchedItem?: MatchedDishRecord;
  fysMatchedItemPosition?: number;
  isRecommendedDishes: boolean;
}

/**
 * The field searchResultType tells the two apart and lets the compiler narrow the type.
 */
export type SearchResultClick = InstantResultClick | FoundResultClick;

/** From 1; 0 for a restaurant that isn't in the list. */
const positionIn = (restaurants: readonly { id: string }[], id: string) =>
  restaurants.findIndex((restaurant) => restaurant.id === id) + 1;

const termAttributes = ({ typed_query, actual_query }: SearchTerms) => ({
  Search_Term: typed_query,
  Actual_Search_Term: actual_query,
});

function instantRestaurantAttributes(restaurant: TypeAheadRestaurantRecord) {
  const { restaurants, items } = getTypeAheadHits();
  const { id, restaurant_name: names } = restaurant;
  // The brand counts cover restaurants and dishes together, but the position is taken among
  // restaurants of the same kind. With the rows HDR, local, HDR, a tap on the third gives
  // Tolvik_HDR_Result_Position 2. The position for the other kind is left out, not sent as 0.
  return {
    Click_Source: searchPerformedClickSource.INSTANT_RESULTS,
    Result_Type: ResultType.RESTAURANT,
    Restaurant_ID: id,
    Restaurant_Name: names?.name ?? '',
    Restaurant_Brand_Name: names?.brand_name ?? '',
    Restaurant_Brand_ID: names?.brand_id ?? '',
    Restaurant_Status: FormatUtil.getEventRestaurantStatusV2(restaurant.restaurant_status),
    ...brandCounts([...restaurants, ...items]),
    ...(isLocal(restaurant)
      ? { Tolvik_Local_Result_Position: positionIn(restaurants.filter(isLocal), id) }
      : { Tolvik_HDR_Result_Position: positionIn(restaurants.filter(isHDR), id) }),
  };
}

/**
 * The names are taken out first, and the remaining fields are read as the dish. Its position is
 * looked up by item id among the dishes alone, from 1, while the overall position comes from the
 * row's index. If an id occurs twice, the first place counts.
 */
const instantDishAttributes = ({ restaurant_name_view: names, ...dish }: TypeAheadItemRecord) => ({
  Click_Source: searchPerformedClickSource.ITEM_INSTANT_SEARCH,
  Result_Type: ResultType.ITEM,
  Restaurant_ID: dish.restaurant_id,
  Restaurant_Name: names?.brand_name ?? '',
  Restaurant_Brand_Name: names?.brand_name ?? '',
  Restaurant_Brand_ID: names?.brand_id ?? '',
  Restaurant_Status: FormatUtil.getEventRestaurantStatusV2(dish.restaurant_status),
  Menu_Item_Position: getTypeAheadHits().items.findIndex(({ item_id }) => item_id === dish.item_id) + 1,
});

function returnSearchInstantResultParams({
  restaurantItem,
  menuItem,
  index,
  termParams,
}: InstantResultClick) {
  // Restaurants and dishes form one total: 2 restaurants and 5 dishes give 7.
  const { queryId, restaurants, items } = getTypeAheadHits();
  const source = getRootState().app.restaurantSearch.routerParams?.source;
  // For a tapped dish restaurantItem is undefined, and so is the argument of zoneOf. The tapped
  // row's attributes come last and win over the common ones where keys coincide.
  return {
    // Analytics counts these taps as deliveries, also in a pickup search.
    ...searchCommonParams(source, null, zoneOf(restaurantItem)),
    ...termAttributes(termParams),
    Search_Method: SearchMethodType.INSTANT,
    Query_ID: queryId,
    Overall_Result_Position: index + 1,
    Total_Result_Count: restaurants.length + items.length,
    Eligible_FYS: false,
    Recommended_Dishes_Count: 0,
    ...(restaurantItem && instantRestaurantAttributes(restaurantItem)),
    ...(menuItem && instantDishAttributes(menuItem)),
  };
}

/** Which of the found restaurants was tapped, and where it stood among all and among its kind. */
function returnSearchResultClickParams(id: string, kind: SearchResultType) {
  // The kind selects the list, and the id is looked up in it.
  const restaurants = getRestaurants(kind);
  const restaurant = restaurants.find((one) => one.id === id);
  const names = restaurant?.restaurant_name_view;
  // An id that isn't in the list gives position 0 and empty names, and the brand counts and the
  // positions by kind are left out. The brand name and id are left out when the list itself is
  // empty. In a list of HDR, local, HDR, a tap on the third gives 3 overall, 2 for HDR and 0 for
  // local.
  return {
    Restaurant_ID: id,
    Total_Result_Count: restaurants.length,
    Overall_Result_Position: positionIn(restaurants, id),
    Restaurant_Name: names?.name ?? '',
    Restaurant_Status: FormatUtil.getEventRestaurantStatusV2(restaurant?.status),
    Restaurant_Total_Item_Result_Count: dishCountOf(restaurant),
    ...(restaurants.length > 0 && {
      Restaurant_Brand_Name: names?.brand_name ?? '',
      Restaurant_Brand_ID: names?.brand_id ?? '',
    }),
    ...(restaurant && {
      ...brandCounts(restaurants),
      Tolvik_HDR_Result_Position: positionIn(restaurants.filter(isHDR), id),
      Tolvik_Local_Result_Position: positionIn(restaurants.filter(isLocal), id),
    }),
  };
}

function matchAttributes(click: FoundResultClick) {
  const { fysMatchedItem: dish, fysMatchCount, isRecommendedDishes } = click;
  // The same count fills one of two keys, depending on what the dishes are. With 4 dishes, a match
  // sends FYS_Match_Count 4 and Recommended_Dishes_Count 0; recommended dishes send 0 and 4, and
  // aren't eligible whatever the response said.
  return {
    ...returnSearchResultClickParams(click.restaurantId, click.searchResultType),
    Result_Type: dish ? ResultType.ITEM : ResultType.RESTAURANT,
    Eligible_FYS: click.eligibleFYS && !isRecommendedDishes,
    FYS_Match_Count: isRecommendedDishes ? 0 : fysMatchCount,
    Recommended_Dishes: isRecommendedDishes,
    Recommended_Dishes_Count: isRecommendedDishes ? fysMatchCount : 0,
    ...(dish && {
      Menu_Item_Name: dish.dish_name,
      Menu_Item_ID: dish.dish_id,
      Menu_Item_Position: click.fysMatchedItemPosition,
      Brand_Item_ID: dish.brand_item_id ?? '',
    }),
  };
}

function returnSearchResultParams(click: FoundResultClick) {
  const search = getRootState().app.restaurantSearch;
  const restaurant = getRestaurants(click.searchResultType).find(({ id }) => id === click.restaurantId);
  // The zone is that of the tapped restaurant. The terms, method and query id are those held in
  // the store for the search, not values from the click.
  return {
    ...searchCommonParams('Search Result Page', search.routerParams?.diningOption, zoneOf(restaurant)),
    ...termAttributes(search.termParams),
    Click_Source: click.fysMatchedItem ? 'Search Item Result' : 'Search Restaurant Result',
    Search_Method: search.searchMethod,
    Query_ID: search.resultsSearchResponse?.query_history_id ?? '',
    ...matchAttributes(click),
  };
}

function returnCuisineFilterResultParams(click: FoundResultClick) {
  // Undefined for an empty list. The zone is taken from the first restaurant, whichever one was
  // tapped.
  const [first] = getRestaurants(click.searchResultType);
  // The cuisine filter takes its dining option from the rlp state, whereas a text search takes it
  // from the parameters of its page.
  const { diningOption } = getRootState().app.rlp;
  // No text was typed, so the terms and the query id are sent as empty strings and the keys stay
  // in the event.
  return {
    ...searchCommonParams(SearchSourceType.CUISINE_FILTER_RESULT, diningOption, zoneOf(first)),
    ...termAttributes({ typed_query: '', actual_query: '' }),
    Click_Source: click.fysMatchedItem
      ? 'Cuisine Filter Restaurant Item'
      : searchPerformedClickSource.CUISINE_FILTER_RESTAURANT,
    Search_Method: SearchMethodType.CUISINE_FILTER,
    Query_ID: '',
    ...matchAttributes(click),
  };
}

function attributesOfKind(click: SearchResultClick) {
  // After this return the compiler knows the click as a found result. What isn't a Search_Result
  // below is treated as a cuisine result, so a further kind would need a branch of its own.
  if (click.searchResultType === SearchResultType.Instant_Result)
    return returnSearchInstantResultParams(click);
  return click.searchResultType === SearchResultType.Search_Result
    ? returnSearchResultParams(click)
    : returnCuisineFilterResultParams(click);
}

/**
 * An empty brand category is sent as TOLVIK_HDR; the double bar catches the empty string, which a
 * nullish fallback would let through.
 */
export const resultClickAttributes = (click: SearchResultClick) => ({
  ...attributesOfKind(click),
  ...dishCounts(click.searchResultType),
  Brand_Category: click.brandCategory || BrandCategoryType.TOLVIK_HDR,
});
