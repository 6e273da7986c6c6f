/*
 * Runs the search within a menu: it waits for a pause in typing, sends the request, keeps the
 * response as state and opens a chosen dish. Route parameters have to be set first, because each
 * request takes its restaurant from them. Named visits keep order among overlapping operations: a
 * newer one ends the older of the same name, so an outdated query is never sent and an outdated
 * response never stored. Choosing a result reports the click, opens the dish and then sends the
 * analytics events.
 */
import {
  actionsOf,
  delay,
  dispatch,
  Module,
  type Operation,
  register,
  requestDuring,
  spawn,
} from '@/framework';
import { IDPSource, IDPViewed$PageSource, initRestaurantNameView } from '@/module/meal';
import { MobileSearchWebService } from '@/service/api/MobileSearchWebService';
import { logSearchError } from '@/service/logSearchError';
import { GlobalUtil } from '@/shared/GlobalUtil';
import { ItemTypeView, TolvikRestaurantBrandCategoryView } from '@/shared/vocabulary';
import { inheritedParams, openDishOrBundle } from '../navigation';
import { MenuSearchEvent } from './MenuSearchEvent';
import {
  completeResults,
  getClickRequest,
  type MenuSearch,
  resultCategoriesOf,
  searchedPage,
} from './MenuSearchUtil';
import { type DishResult, type MenuSearchRouteParams, MenuSearchType } from './type';

/**
 * The key is the name that the class below and its instance at the end use as well; the three have
 * to stay the same.
 */
declare module '@/framework/modules' {
  interface ModuleTypes {
    menuSearch: MenuSearchModule;
  }
}

/** The pause in typing after which a search is sent, in ms. */
const TYPING_PAUSE = 100;
/** Keeps the click events apart from the search's own, in ms. */
const CLICK_EVENT_DELAY = 10;

/** The last search that got a response. */
interface MenuSearchState extends MenuSearch {
  searchType: MenuSearchType;
}

/**
 * Also what the module returns to when it is destroyed, so one restaurant's results don't show up
 * in the next search.
 */
const initialState: MenuSearchState = {
  menuSearchResponse: { menus: [], menu_search_query_history_id: '' },
  searchType: MenuSearchType.EMPTY_SEARCH,
  routerParams: {
    restaurantId: '',
    restaurantName: '',
    brandCategory: TolvikRestaurantBrandCategoryView.TOLVIK_HDR,
    menuId: null,
    hdrID: null,
  },
  queryTerm: '',
};

/** The item's page opens over the search, which stays as it is. */
function openResult(search: MenuSearch, { dish, categoryIndex, index }: DishResult): void {
  const { restaurantInfo: restaurant, routerParams, activeDiningOption } = searchedPage(search.routerParams);
  // The item's page receives the result's place and all result categories, so it can tell where in
  // the search it was opened from.
  const itemSearchInfo = {
    item: dish,
    categoryIndex,
    itemIndex: index,
    queryId: search.menuSearchResponse.menu_search_query_history_id,
    menuCategories: resultCategoriesOf(search.menuSearchResponse),
  };
  // A partner's dishes have a page of their own, reached by deep link. Only menu items open there;
  // for another type nothing opens, though the caller still sends its events.
  if (GlobalUtil.checkIsMP(search.routerParams.brandCategory)) {
    if (dish.item_type_view !== ItemTypeView.MENU_ITEM) return;
    // The defaults replace undefined with null, also when the page has no route parameters at all.
    const { hdrID: hdrId = null, diningOption = null } = routerParams;
    dispatch(
      actionsOf('mpIDP').deepLink({
        id: dish.dish_id,
        hdrId,
        diningOption,
        activeDiningOption,
        itemSearchInfo,
      }),
    );
    return;
  }
  // The inherited parameters are spread first, so the dish's own values win where both have a
  // field.
  openDishOrBundle(dish.item_type_view === ItemTypeView.BUNDLE_ITEM, {
    ...inheritedParams(),
    itemId: dish.dish_id,
    brandItemId: dish.brand_item_id ?? '',
    restaurantInfo: {
      id: restaurant?.id ?? '',
      cuisine_name: restaurant?.cuisine_name ?? '',
      restaurant_name_view: restaurant?.restaurant_name_view ?? initRestaurantNameView,
    },
    itemSearchInfo,
    source: IDPSource.SEARCH,
    pageSource: IDPViewed$PageSource.RDP_SEARCH,
    itemPosition: index,
  });
}

/** The search within one restaurant's menu. */
class MenuSearchModule extends Module<'menuSearch', MenuSearchState> {
  override *onDestroy(): Operation {
    this.setState(initialState);
  }

  *setRouteParams(routerParams: MenuSearchRouteParams): Operation {
    this.setState({ routerParams });
  }

  /** Searches once the customer stops typing. */
  *searchAfterPause(query: string): Operation {
    // A further keystroke starts a new visit and ends this one. Typing l, la and lamb within the
    // pause wakes three operations, and only the last finds its visit still open.
    const typing = this.visits.newest('typing');
    yield delay(TYPING_PAUSE);
    if (!typing.isOver) yield* this.menuSearchResults(query);
  }

  *menuSearchResults(queryTerm: string): Operation {
    // Ends a search still waiting for its pause, so a query sent directly isn't followed by an
    // older typed one. When the call comes from searchAfterPause, that check has already passed.
    this.visits.newest('typing');
    const search = this.visits.newest('search');
    const { restaurantId, brandCategory, menuId, hdrID } = this.state.routerParams;
    const request = {
      query_term: queryTerm,
      restaurant_id: restaurantId,
      brand_category: brandCategory,
      menu_id: menuId,
      hdr_id: hdrID,
    };
    try {
      const response = yield* requestDuring(search, () =>
        MobileSearchWebService.restaurantMenuSearchV2(request),
      );
      // No response means that a newer search or clearResults ended this visit meanwhile; the
      // state then belongs to them and is left alone.
      if (!response) return;
      const menuSearchResponse = completeResults(response);
      // Menus are counted, not dishes: a single menu without any dishes still counts as a result.
      const hasResults = menuSearchResponse.menus.length > 0;
      const searchType = hasResults
        ? MenuSearchType.RESULTS_MENU_SEARCH
        : MenuSearchType.NO_RESULT_MENU_SEARCH;
      // The state is set before the event, which reads the new term and query id from it.
      this.setState({ menuSearchResponse, queryTerm, searchType });
      if (!hasResults) MenuSearchEvent.sendNoResultEvent(this.state);
    } catch (error) {
      // A failed search leaves the state as it was, so the earlier results stay on screen.
      logSearchError(error);
    }
  }

  /** Also drops a search that is waiting or under way. */
  *clearResults(): Operation {
    this.visits.start();
    // Only the type changes. The last response and its term stay in the state until the next
    // search or until the module is destroyed.
    this.setState({ searchType: MenuSearchType.EMPTY_SEARCH });
  }

  *gotoDetail(result: DishResult): Operation {
    // Taken once, so that the request, the opened page and the events after the delay all receive
    // the same search.
    const search = this.state;
    // The click is reported beside the navigation, and a failure is only logged, so neither a slow
    // nor a failed report keeps the dish from opening.
    yield spawn(() =>
      MobileSearchWebService.menuSearchStoreClickedQuery(getClickRequest(search, result)).catch(
        logSearchError,
      ),
    );
    MenuSearchEvent.sendSearchPerformedEvent(search);
    openResult(search, result);
    yield delay(CLICK_EVENT_DELAY);
    MenuSearchEvent.searchResultClickEvent(search, result);
    MenuSearchEvent.menuItemClick(search, result);
  }
}

export const menuSearchModule = register(new MenuSearchModule('menuSearch', initialState));
