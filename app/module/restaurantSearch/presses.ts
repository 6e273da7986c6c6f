/*
 * Handles what a user taps or submits in the search: typed text, recent searches, cuisine
 * shortcuts, suggestions, instant rows and found results. Texts lead to a searchResults action
 * whose request tells how the query came about. Taps on rows are first reported and logged, and
 * then handed to the navigation functions. Indexes arrive from 0; reports to the backend count
 * from 1. The functions keep no state of their own and read the current results from the store.
 */
import { actionsOf, dispatch, getRootState } from '@/framework';
import { dismissKeyboard } from '@/platform/native/keyboard';
import {
  MobileTypeAheadStoreClickedQueryRequest$QueryCategory as QueryCategory,
  TolvikSearchRequestV3$SearchMethod as RequestMethod,
} from '@/shared/vocabulary';
import {
  foundDishSources,
  openFoundDish,
  openFoundRestaurant,
  openInstantDish,
  openInstantRestaurant,
} from './navigation';
import { dishCountOf } from './searchAttributes';
import { SearchRestaurantEvent } from './SearchRestaurantEvent';
import {
  type MatchedDishRecord,
  SearchMethodType,
  type SearchRestaurantRecord,
  SearchResultType,
  type TypeAheadClickRequest,
  type TypeAheadItemRecord,
  type TypeAheadRestaurantRecord,
} from './type';

/** Replaces the search field's text. */
export type SetText = (text: string) => void;

const actions = actionsOf('restaurantSearch');

const search = () => getRootState().app.restaurantSearch;
/**
 * Null as long as no instant result has been loaded.
 */
const typeAheadId = () => search().instantSearchResult?.ta_query_history_id ?? null;

/** Searches for what was typed, or for a keyword that another page handed over. */
export function searchText(text: string, isCuisineShortcut = false): void {
  // Surrounding blanks don't count: "  tacos " searches for "tacos", and a blank text starts no
  // search. No type-ahead id is sent, even if suggestions are in the store.
  const query = text.trim();
  if (!query) return;
  dispatch(
    actions.searchResults(SearchMethodType.NORMAL, {
      typed_query: query,
      actual_query: query,
      search_method: isCuisineShortcut ? RequestMethod.SHORT_CUT : RequestMethod.NORMAL,
      ta_query_history_id: null,
    }),
  );
}

function searchShortcut(method: SearchMethodType, query: string, setText: SetText): void {
  // The keyboard goes away even when the query is empty and nothing is searched. Otherwise the
  // field shows the query; setText puts it in without asking for suggestions, which typing the
  // same text would do.
  dismissKeyboard();
  if (!query) return;
  setText(query);
  dispatch(
    actions.searchResults(method, {
      typed_query: query,
      actual_query: query,
      search_method: RequestMethod.SHORT_CUT,
      ta_query_history_id: typeAheadId(),
    }),
  );
}

export const pressRecentSearch = (query: string, setText: SetText): void =>
  searchShortcut(SearchMethodType.RECENT_SEARCH, query, setText);

export function pressCuisine(cuisine: string, position: number, setText: SetText): void {
  // The search and the report of the tapped cuisine are separate actions; the position goes into
  // the second one as given.
  searchShortcut(SearchMethodType.SHORTCUT, cuisine, setText);
  dispatch(actions.cuisineShortcutStoreClickedCuisine(cuisine, position));
}

/**
 * Callers leave out the type-ahead id, which is added here from the store. Without an instant
 * result there is no id to refer to, and the click isn't reported.
 */
function reportTypeAheadClick(click: Omit<TypeAheadClickRequest, 'ta_query_history_id'>): void {
  const result = search().instantSearchResult;
  if (result) {
    dispatch(
      actions.typeAheadStoreClickedQuery({ ta_query_history_id: result.ta_query_history_id, ...click }),
    );
  }
}

/** The backend counts the suggestions above the rows too. */
const positionOfRow = (index: number) =>
  (search().instantSearchResult?.suggest_queries?.length ?? 0) + index + 1;

export function pressSuggestion(marked: string, index: number, keyword: string, setText: SetText): void {
  // Removes the em marks and keeps the text inside them. The lazy match stops at the nearest
  // closing mark, so two highlighted words are unwrapped one by one.
  const query = marked.replace(/<em>(.*?)<\/em>/g, '$1');
  dismissKeyboard();
  // The request keeps both texts: for a typed "pad" and a tapped "Pad Thai", typed_query is "pad"
  // and actual_query is "Pad Thai".
  dispatch(
    actions.searchResults(SearchMethodType.TYPE_AHEAD, {
      typed_query: keyword,
      actual_query: query,
      search_method: RequestMethod.TYPE_AHEAD,
      ta_query_history_id: typeAheadId(),
    }),
  );
  setText(query);
  // Suggestions come first in the backend's count, so the index needs no offset here, unlike the
  // rows below them.
  reportTypeAheadClick({
    query_term: keyword,
    clicked_query: query,
    position: index + 1,
    query_category: QueryCategory.CUISINE_NAME,
  });
}

export function pressInstantRestaurant(
  restaurant: TypeAheadRestaurantRecord,
  index: number,
  keyword: string,
): void {
  const termParams = { typed_query: keyword, actual_query: restaurant.name };
  dismissKeyboard();
  // With 3 suggestions above the rows, the first row is reported as position 4. If no suggestions
  // are loaded, it is 1.
  reportTypeAheadClick({
    query_term: keyword,
    clicked_query: restaurant.name,
    position: positionOfRow(index),
    query_category: QueryCategory.RESTAURANT_NAME,
  });
  // This tap opens a restaurant and starts no search for results, so the performed event is
  // dispatched on its own. It takes the restaurant's name as the actual query.
  dispatch(actions.sendSearchPerformedEvent(SearchMethodType.INSTANT, termParams));
  SearchRestaurantEvent.searchResultClick({
    searchResultType: SearchResultType.Instant_Result,
    brandCategory: restaurant.formatted_restaurant_brand_category,
    restaurantItem: restaurant,
    index,
    termParams,
  });
  openInstantRestaurant(restaurant);
}

export function pressInstantDish(dish: TypeAheadItemRecord, index: number, keyword: string): void {
  const termParams = { typed_query: keyword, actual_query: dish.item_name };
  dispatch(actions.sendSearchPerformedEvent(SearchMethodType.INSTANT_ITEM, termParams));
  // The dish goes in as menuItem and not as restaurantItem, which decides the attributes that the
  // click gets. The index stays from 0 here, because the attributes add 1 themselves.
  SearchRestaurantEvent.searchResultClick({
    searchResultType: SearchResultType.Instant_Result,
    brandCategory: dish.formatted_restaurant_brand_category,
    menuItem: dish,
    index,
    termParams,
  });
  reportTypeAheadClick({
    query_term: keyword,
    clicked_query: dish.item_name,
    position: positionOfRow(index),
    query_category: QueryCategory.DISH_NAME,
  });
  // Opening comes last, after the events and the report, which take their counts and ids from the
  // current instant result.
  openInstantDish(dish, index);
}

/**
 * The part that a tap on a restaurant and a tap on one of its dishes have in common. The match
 * count is passed unsplit; whether it counts as matches or as recommendations is settled by
 * isRecommendedDishes when the attributes are built. Without a response the search isn't eligible.
 */
const resultClickOn = (restaurant: SearchRestaurantRecord) => ({
  searchResultType: SearchResultType.Search_Result,
  restaurantId: restaurant.id,
  eligibleFYS: search().resultsSearchResponse?.fys_eligible_for_tolvik ?? false,
  fysMatchCount: dishCountOf(restaurant),
  isRecommendedDishes: restaurant.is_popular_dishes,
  brandCategory: restaurant.formatted_restaurant_brand_category,
});

export function pressFoundRestaurant(restaurant: SearchRestaurantRecord): void {
  SearchRestaurantEvent.searchResultClick(resultClickOn(restaurant));
  openFoundRestaurant(restaurant);
}

export function dishItemClick(
  restaurant: SearchRestaurantRecord,
  dish: MatchedDishRecord,
  index: number,
): void {
  // A dish tap is logged twice, as a click on a search result and as a click on a matched item,
  // before the dish opens. The first gets the position from 1 and the navigation the index from 0:
  // the third dish is 3 there and 2 below.
  SearchRestaurantEvent.searchResultClick({
    ...resultClickOn(restaurant),
    fysMatchedItem: dish,
    fysMatchedItemPosition: index + 1,
  });
  SearchRestaurantEvent.matchedItemClickEvent({
    ...foundDishSources(restaurant),
    restaurant,
    matchedItem: dish,
    serviceTimeType: search().resultsSearchResponse?.service_time_type,
  });
  openFoundDish(restaurant, dish, index);
}
