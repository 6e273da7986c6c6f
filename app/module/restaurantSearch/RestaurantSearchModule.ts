/*
 * Holds the state of the restaurant search and runs its requests: cuisines, collections,
 * suggestions while typing, and full searches. Entering the page loads what is shown before a
 * search; a full search then shows a placeholder, and its response decides between results and no
 * results. Since the customer can move on while a request runs, each kind of load is tied to a
 * visit or an order of turns, and late responses are dropped. Full searches and reloads share one
 * "search" visit, so the newer replaces the older. Kitchen and dining option come from the route
 * params stored on entry.
 */
import { AmplitudeUtil } from '@/analytics/AmplitudeUtil';
import {
  actionsOf,
  call,
  delay,
  Loading,
  Module,
  type Operation,
  put,
  register,
  requestDuring,
  visitUntil,
} from '@/framework';
import { collectionsQuery } from '@/module/collections';
import { GCHomePageSource } from '@/module/giftCard';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { MobileSearchWebService } from '@/service/api/MobileSearchWebService';
import { TolvikFeaturedCollectionWebService } from '@/service/api/TolvikFeaturedCollectionWebService';
import { caughtErrorRecord } from '@/service/errorRecord';
import { logSearchError } from '@/service/logSearchError';
import { Navigation } from '@/service/Navigation';
import { topPageVisit } from '@/service/navigation/topRouteVisit';
import { reloadInView } from '@/service/offerReload';
import { responseErrorCode } from '@/service/responseErrorCode';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import {
  SearchSourceType,
  TolvikDiningOptionView,
  TolvikRestaurantBrandCategoryView,
} from '@/shared/vocabulary';
import { openLinkedSearch } from './navigation';
import { loadRecentSearches, storeRecentSearch } from './recentSearches';
import { SearchRestaurantEvent } from './SearchRestaurantEvent';
import { SearchUtil } from './SearchUtil';
import {
  CUISINES,
  type RestaurantSearchRouteParams,
  type RestaurantSearchState,
  RestaurantSearchType,
  SearchMethodType,
  type SearchResultsRecord,
  type SearchTerms,
  type TolvikSearchRequestV3,
  type TypeAheadClickRequest,
} from './type';

/**
 * Adds the module's name and type to the framework's own interface, so that typed look-ups by the
 * name restaurantSearch know its actions.
 */
declare module '@/framework/modules' {
  interface ModuleTypes {
    restaurantSearch: RestaurantSearchModule;
  }
}

const { CUISINE_SEARCH, INSTANT_SEARCH, NO_RESULT_SEARCH, RESULTS_SEARCH, SKELETON } = RestaurantSearchType;

/** Gives the screen time to listen for the keyword, in ms. */
const KEYWORD_DELAY = 10;
/**
 * More collections than this are cut off, in the order of the response: of six, the first four are
 * kept.
 */
const OFFERED_COLLECTIONS = 4;
const COLLECTIONS_FAILED = 'RESTAURANT_SEARCH_GET_COLLECTIONS_FAILED';

/**
 * Only these two sources ask for a priority; with another source, or none, the request carries
 * null.
 */
const SORTING_PRIORITIES = new Map<SearchSourceType | undefined, TolvikRestaurantBrandCategoryView>([
  [SearchSourceType.TOLVIK_LOCAL_RLP, TolvikRestaurantBrandCategoryView.TOLVIK_LOCAL],
  [SearchSourceType.TOLVIK_HDR_RLP, TolvikRestaurantBrandCategoryView.TOLVIK_HDR],
]);

const initialState: RestaurantSearchState = {
  cuisineListData: [],
  fullCuisineList: [],
  routerParams: null,
  searchType: CUISINE_SEARCH,
  instantSearchResult: null,
  resultsSearchResponse: null,
  searchMethod: SearchMethodType.SHORTCUT,
  termParams: { typed_query: '', actual_query: '' },
  recentSearches: [],
  featuredCollections: [],
};

type SearchPlace = Pick<RestaurantSearchRouteParams, 'hdrId' | 'diningOption'>;

/**
 * Fills in what a place leaves out: null or an empty place gives hdr_id null and DELIVERY, while {
 * hdrId: 'harborside', diningOption: 'PICKUP' } is passed on as it is.
 */
const kitchenOf = (place: SearchPlace | null) => ({
  hdr_id: place?.hdrId ?? null,
  dining_option: place?.diningOption ?? TolvikDiningOptionView.DELIVERY,
});

/**
 * The kitchen is spread after the request, so the current route params win over the values that
 * the request was built with. The result has a list of restaurants even if the response had none,
 * which lets callers read its length directly.
 */
async function requestResults(
  request: TolvikSearchRequestV3,
  params: RestaurantSearchRouteParams | null,
): Promise<SearchResultsRecord> {
  const response = await MobileSearchWebService.searchV3({
    ...request,
    ...kitchenOf(params),
    enable_scientist_model_eta_window: await AmplitudeUtil.isDbwEtaWindow(),
    sorting_priority: SORTING_PRIORITIES.get(params?.source) ?? null,
  });
  return {
    ...response,
    restaurants: SearchUtil.orderByToggle(response.restaurants ?? [], params?.toggleType),
  };
}

/** The search over all restaurants and their dishes. */
class RestaurantSearchModule extends Module<'restaurantSearch', RestaurantSearchState> {
  /** What the results on the screen were asked for with. */
  private lastRequest: TolvikSearchRequestV3 | undefined;
  /** What the screen returns to when a full search fails. */
  private typeBeforeSearch: RestaurantSearchType = CUISINE_SEARCH;

  /**
   * Steps run in order, and the visit is noted first because the customer may leave during the
   * waits. With a keyword the search type is left alone, as the keyword's own search sets it. The
   * cuisines come before the recent searches, which are read with the help of the full cuisine
   * list. The icon event goes last, after the loads.
   */
  override *onEnter(routerParams: RestaurantSearchRouteParams = {}): Operation {
    const visit = this.visits.current;
    const { keyword, isRLPCuisine, source, diningOption } = routerParams;
    this.setState({ routerParams });
    if (keyword) {
      yield delay(KEYWORD_DELAY);
      if (visit.isOver) return;
      DeviceEvents.emit(EventKeysConfig.SEARCH_RESULT_KEYWORD, keyword, isRLPCuisine);
    } else {
      this.setState({ searchType: CUISINE_SEARCH });
    }
    yield put(actionsOf('main').getBrowseETATest());
    yield* this.getCuisineList(routerParams);
    if (!visit.isOver) {
      yield* this.getRecentSearches();
      yield* this.getCollections();
    }
    SearchRestaurantEvent.searchIconClicked(source, diningOption);
  }

  /** What was closed or sold out may be on offer again. */
  override *onAppActive(): Operation {
    // Only results on the screen are reloaded; suggestions, cuisines and a search still under way
    // are left as they are.
    const reload = actionsOf('restaurantSearch').reloadResults();
    if (this.state.searchType === RESULTS_SEARCH)
      reloadInView({ page: 'RestaurantSearch', visit: this.visits.current, reload });
  }

  /** The cuisine list that opened the search may still lie below, and shows the cuisines. */
  override *onDestroy(): Operation {
    // The full cuisine list is reset with the rest, and only the short one is kept.
    this.setState({ ...initialState, cuisineListData: this.state.cuisineListData });
  }

  @Loading(CUISINES)
  *getCuisineList(place: SearchPlace): Operation {
    const loadCuisines = () => MobileSearchWebService.listCuisineShortcutV2(kitchenOf(place));
    // The load is tied to the visit of the page on top, since the cuisine list page asks for
    // cuisines as well. Without a response, as when a newer load has overtaken this one, the
    // present lists stay.
    const response = yield* this.visits.load('cuisines', loadCuisines, topPageVisit());
    if (!response) return;
    this.setState({
      cuisineListData: response.cuisine_view_list ?? [],
      fullCuisineList: response.full_cuisine_list ?? [],
    });
  }

  *getRecentSearches(): Operation {
    // Reads the stored searches again, so the state shows a new search only after this has run.
    this.setState({ recentSearches: loadRecentSearches(this.state.fullCuisineList) });
  }

  /**
   * A failure is logged as a warning and goes no further, so the rest of onEnter still runs. A
   * response with no or just one collection leaves the present ones in place.
   */
  *getCollections(): Operation {
    try {
      const query = collectionsQuery(this.rootState.app.rlp.diningOption);
      const response = yield* this.visits.load('collections', () =>
        TolvikFeaturedCollectionWebService.list(query),
      );
      const collections = response?.featured_collections ?? [];
      if (collections.length > 1) {
        this.setState({ featuredCollections: collections.slice(0, OFFERED_COLLECTIONS) });
      }
    } catch (error) {
      this.logger.warn(
        caughtErrorRecord(COLLECTIONS_FAILED, responseErrorCode(error) ?? COLLECTIONS_FAILED, error),
      );
    }
  }

  *changeSearchType(searchType: RestaurantSearchType): Operation {
    this.setState({ searchType });
  }

  *clearInstantData(): Operation {
    this.setState({ instantSearchResult: null });
  }

  *instantSearch(query: string): Operation {
    const visit = this.visits.current;
    // The turn is drawn before the request goes out, so it reflects the order of typing and not
    // that of the responses. If "taco" is answered before the earlier "piz", the turn of "piz" is
    // refused and its suggestions are dropped.
    const takeTurn = this.visits.inOrder('type-ahead');
    const { searchType, routerParams } = this.state;
    try {
      const response = yield* call(() =>
        MobileSearchWebService.typeAheadV2({ query, ...kitchenOf(routerParams) }),
      );
      if (visit.isOver || searchType !== INSTANT_SEARCH) return;
      const restaurants = SearchUtil.orderByToggle(response.restaurants ?? [], routerParams?.toggleType);
      if (takeTurn()) this.setState({ instantSearchResult: { ...response, restaurants } });
    } catch (error) {
      yield* this.instantSearchErrorHandle(error);
    }
  }

  *instantSearchErrorHandle(error: unknown): Operation {
    logSearchError(error);
  }

  /**
   * Gift-card words and blank queries end here before any state changes. Otherwise the search
   * replaces the one before it, shows the placeholder and waits for as long as it is the newest
   * and the placeholder is still shown. Clearing the field or leaving changes the type and so
   * gives the search up.
   */
  *searchResults(searchMethod: SearchMethodType, request: TolvikSearchRequestV3): Operation {
    if (SearchUtil.searchAboutGC(request.typed_query)) {
      SearchRestaurantEvent.giftCardRedirect(request);
      Navigation.switch('GiftCardHomePage', { source: GCHomePageSource.SEARCH });
      return;
    }
    if (!request.typed_query.trim()) return;

    const search = this.visits.newest('search');
    const awaited = visitUntil(() => search.isOver || this.state.searchType !== SKELETON);
    // A search begun during another one must not note the placeholder as the place to return to.
    // From CUISINE_SEARCH, if "pizza" is overtaken by "taco" and "taco" fails, the screen returns
    // to CUISINE_SEARCH.
    if (this.state.searchType !== SKELETON) this.typeBeforeSearch = this.state.searchType;
    this.setState({ searchType: SKELETON });
    let response: SearchResultsRecord | undefined;
    try {
      response = yield* requestDuring(awaited, () => requestResults(request, this.state.routerParams));
    } catch (error) {
      // The placeholder has to go before the error is passed on, or the screen would stay on it.
      this.setState({ searchType: this.typeBeforeSearch });
      throw error;
    }
    if (!response) return;

    // Noted only once a response is accepted, so a reload repeats the search that is shown and not
    // one that failed or was dropped.
    this.lastRequest = request;
    // The backend's correction wins where there is one: typing "shwarma" can give "shwarma" as
    // typed and "shawarma" as actual. An empty string falls back to the request's own term too.
    const termParams = {
      typed_query: response.query_rewrite?.original_query || request.typed_query,
      actual_query: response.query_rewrite?.actual_query || request.actual_query,
    };
    const searchType = response.restaurants.length > 0 ? RESULTS_SEARCH : NO_RESULT_SEARCH;
    this.setState({ resultsSearchResponse: response, searchMethod, termParams, searchType });
    // Must follow setState, because the event reads the response and its query ID from the state.
    yield* this.sendSearchPerformedEvent(searchMethod, termParams);
  }

  /**
   * Repeats the last search quietly: no placeholder, no event and no new recent search. It is
   * given up when another search begins or the results are left, and an empty response keeps the
   * results that are shown.
   */
  *reloadResults(): Operation {
    const { lastRequest } = this;
    // The customer or a link may have begun another search since, which must go on.
    if (!lastRequest || this.state.searchType !== RESULTS_SEARCH) return;
    const search = this.visits.newest('search');
    const awaited = visitUntil(() => search.isOver || this.state.searchType !== RESULTS_SEARCH);
    const response = yield* requestDuring(awaited, () =>
      requestResults(lastRequest, this.state.routerParams),
    );
    if (response?.restaurants.length) this.setState({ resultsSearchResponse: response });
  }

  *sendSearchPerformedEvent(searchMethod: SearchMethodType, terms: SearchTerms): Operation {
    SearchRestaurantEvent.searchPerformed(searchMethod, terms);
    yield* this.cacheRecentSearches(terms.actual_query);
  }

  *cacheRecentSearches(query: string): Operation {
    storeRecentSearch(query);
  }

  /**
   * The click is reported for the kitchen of the current route, and a failure is only logged, so
   * it can't disturb the page that the click opens.
   */
  *typeAheadStoreClickedQuery(click: TypeAheadClickRequest): Operation {
    const request = { ...click, ...kitchenOf(this.state.routerParams) };
    try {
      yield* call(() => MobileSearchWebService.typeAheadStoreClickedQuery(request));
    } catch (error) {
      yield* this.instantSearchErrorHandle(error);
    }
  }

  /** @param position the cuisine's place among all, from 0 */
  *cuisineShortcutStoreClickedCuisine(cuisine: string, position: number): Operation {
    const { cuisineListData, routerParams } = this.state;
    // Spread last, so the nulls replace the counts of each cuisine that was shown.
    const withoutCounts = { primary_count: null, secondary_count: null, business_line_Index: null };
    yield* call(() =>
      MobileSearchWebService.cuisineShortcutStoreClickedCuisine({
        clicked_cuisine: cuisine,
        clicked_position: position,
        cuisines_shown_to_customer: cuisineListData.map((shown) => ({ ...shown, ...withoutCounts })),
        ...kitchenOf(routerParams),
      }),
    );
  }

  *searchFromDeepLink(keyword: string): Operation {
    const { currentLocation, currentHdrItem } = this.rootState.app.main;
    // Without a location or a restaurant there is no place to search around, so the link is
    // ignored.
    if (!currentLocation && !currentHdrItem) return;
    // A search page in the stack gets the keyword by an event, even if another page covers it;
    // otherwise a new one is opened with it.
    if (Navigation.isInStack('RestaurantSearch')) {
      DeviceEvents.emit(EventKeysConfig.SEARCH_RESULT_KEYWORD, keyword);
    } else {
      openLinkedSearch(keyword);
    }
  }
}

export const restaurantSearchModule = register(new RestaurantSearchModule('restaurantSearch', initialState));
