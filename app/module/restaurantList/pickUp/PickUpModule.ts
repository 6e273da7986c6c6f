/*
 * Keeps the restaurants at the chosen pickup location: it loads, caches, filters and reports them,
 * and moves the session to another location. A choice enters at `setHdrItem`, goes to the backend
 * through `updateHdrID` and ends in `getAllData`, to which entering, focusing and refreshing the
 * tab lead as well. A response that still fits goes to `showList`, which stores it, derives the
 * sections and writes the cache. The location and the sort order belong to the `main` and `rlp`
 * modules, so lists are compared with them and cleared once they no longer match.
 */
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
  type Visit,
  visitUntil,
} from '@/framework';
import type { CuisineFilterResultRecord } from '@/module/restaurantSearch/type';
import { WelcomeLoaderSource } from '@/module/welcome';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { StorageKey } from '@/platform/StorageKey';
import type { HdrItemRecord } from '@/service/api/records/address';
import { withLoadingMask } from '@/service/loadingMask';
import { LocationUtil } from '@/service/LocationUtil';
import { Navigation } from '@/service/Navigation';
import { TabsType } from '@/service/navigation/TabsType';
import { topPageVisit } from '@/service/navigation/topRouteVisit';
import { SessionService } from '@/service/SessionService';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { keepEqual } from '@/shared/keepEqual';
import { AddressSource, TolvikDiningOptionView } from '@/shared/vocabulary';
import { dropMissingCuisine, isCuisineChosen, isListShown } from '../currentList';
import { followOrganisationLink, loadAboutInfo, loadRating, openAboutPage } from '../delivery/navigation';
import { RestaurantListEvent } from '../delivery/RestaurantListEvent';
import type { RestaurantCardRecord, RestaurantListRecord } from '../delivery/type';
import { readListCache, writeListCache } from '../listCache';
import { loadList } from '../loadList';
import { RLPUtil } from '../RLPUtil';
import { showsScheduleBanner } from '../scheduleBanner';
import { showToggleIntroduction, showFilterResetToast } from '../sheets';
import { type ToggleType } from '../type';
import {
  changeRequest,
  type LocationChangeContext,
  type LocationChange,
  orderAgain,
  returnToCheckout,
} from './locationChange';
import { PickupErrorHandle } from './PickupErrorHandle';
import {
  emptyLocationList,
  emptySections,
  GET_PICK_UP_RESTAURANT_LIST,
  initialPickUpState,
  type PickUpState,
  REFRESH_PICK_UP_LIST,
} from './PickUpState';
import { PickUpUtil } from './PickUpUtil';
import {
  cacheOf,
  type ListCache,
  orderableIn,
  shownList,
  toggledParts,
  withCache,
  withResponse,
} from './sections';

/**
 * Merges the module's type into the framework's map. The key is the name under which the instance
 * is registered at the end.
 */
declare module '@/framework/modules' {
  interface ModuleTypes {
    pickUp: PickUpModule;
  }
}

const { PICKUP } = TolvikDiningOptionView;

/**
 * Asks for events at the end of a load. They are sent only if the customer has the pickup list
 * before them by then.
 */
interface ReportedEvents {
  sendEvent?: boolean;
  sendRestaurantCardViewedEvent?: boolean;
}

interface ListLoad extends ReportedEvents {
  /** The current pickup location unless another is given. */
  hdr_id?: string;
  /** The list loads behind another page. */
  isPreload?: boolean;
}

/**
 * In contrast to `ListLoad`, the location is required here: `getAllData` has settled it.
 */
interface ListRequest extends ReportedEvents {
  hdrID: string;
  isPreload?: boolean;
}

interface LocationChoice extends LocationChangeContext {
  hdrItem: HdrItemRecord;
}

interface ToggleChange {
  toggleType: ToggleType;
  /**
   * Set when the parts are worked out anew for other cuisine results, without the toggle having
   * moved.
   */
  noSendEvent?: boolean;
}

const reportsViews = { sendEvent: true, sendRestaurantCardViewedEvent: true } as const;

/** The restaurants at the chosen pickup location. */
class PickUpModule extends Module<'pickUp', PickUpState> {
  /** The first-run loader waits for the list. */
  private welcomeLoaded = false;
  /** The location that the session could not be moved to. */
  private failedChange?: LocationChange;

  *onPickupEnter(isPreload?: boolean): Operation {
    // Comes before the load, so that there are cards to show while the request runs. `isReady`
    // follows only after the load.
    this.showCachedList();
    yield* this.setPersistent(isPreload);
    this.setState({ isReady: true });
  }

  *onPickupFocus(): Operation {
    yield* this.getAllData(reportsViews);
  }

  *onPickupAppActive(): Operation {
    yield* this.getAllData(reportsViews);
  }

  @Loading(REFRESH_PICK_UP_LIST)
  *onRefresh(): Operation {
    const { failedChange } = this;
    // A choice from the list is stored before the backend accepts it. If the change to northgate
    // fails, northgate is current while the session is still elsewhere, so the change is repeated
    // and not just the load. Once another location is current, the failed change no longer
    // matters.
    if (failedChange && failedChange.hdrID === this.rootState.app.main.currentHdrItem?.id) {
      yield* this.updateHdrID(failedChange);
    } else {
      yield* this.getAllData(reportsViews);
    }
  }

  *setPersistent(isPreload?: boolean): Operation {
    yield* this.getAllData({ ...reportsViews, isPreload });
  }

  *pickupWelcomeLoad(): Operation {
    // While this is set, a response closes the welcome loader and the toggle isn't introduced. The
    // `finally` resets it after a failure too, so that later loads behave normally.
    this.welcomeLoaded = true;
    try {
      const { currentHdrItem } = this.rootState.app.main;
      if (currentHdrItem?.id) {
        yield* this.getPickUpRestaurantList({ hdrID: currentHdrItem.id });
      }
    } finally {
      this.welcomeLoaded = false;
    }
  }

  *getAllData({ hdr_id, ...request }: ListLoad = {}): Operation {
    // Clears first, so that cards of another location are gone even if no request follows for want
    // of a location.
    yield* this.leaveOtherList();
    const hdrID = hdr_id ?? this.rootState.app.main.currentHdrItem?.id;
    if (hdrID) {
      yield put(actionsOf('main').listRefresh());
      // Dispatched as an action of its own and not run with `yield*`, so that the list needn't
      // wait for the customer's answer about the permission.
      yield put(actionsOf('pickUp').getCurrentLocation());
      yield* this.getPickUpRestaurantList({ hdrID, ...request });
    }
  }

  *getCurrentLocation(): Operation {
    try {
      if (yield* call(LocationUtil.checkAndRequestPermission)) {
        yield* call(() => LocationUtil.getCurrentPositionWithLog());
      }
    } catch {
      // The list does without the position, and the error has been logged.
    }
  }

  /**
   * What comes for a location that was left meanwhile is dropped: a tap on its restaurants would order there.
   * The same goes for a former sort order: its change loads the list itself.
   */
  @Loading(GET_PICK_UP_RESTAURANT_LIST)
  *getPickUpRestaurantList({ hdrID, isPreload, ...events }: ListRequest): Operation {
    // Noted before the request, to be compared with the order in force when the response arrives.
    const { sortType } = this.rootState.app.rlp;
    // Takes a place in line before the request goes out. `takeTurn()` later refuses a response if
    // that of a newer request has already been shown.
    const takeTurn = this.visits.inOrder('list');
    const list = visitUntil(() => {
      const { main, rlp } = this.rootState.app;
      return hdrID !== main.currentHdrItem?.id || sortType !== rlp.sortType;
    });
    const page = topPageVisit();
    let response: RestaurantListRecord | undefined;
    try {
      // Through `recordError` a rejection sets `hasFailed` even if the error is swallowed below,
      // so the state still tells of it when the customer comes back to the tab.
      response = yield* this.recordError(requestDuring(list, () => this.requestList(hdrID)));
    } catch (error) {
      // A customer who has gone to another tab isn't told.
      if (page.isOver) return;
      throw error;
    }
    // The response belongs to a former location or sort order. Nothing is touched, not even
    // `hasFailed`, which now concerns another load.
    if (list.isOver) return;
    // Stands before the check for a missing list, so that the loader also closes when the response
    // has none.
    if (this.welcomeLoaded) {
      DeviceEvents.emit(EventKeysConfig.WELCOME_LOADER_CLOSE);
    }
    if (!response) {
      this.setState({ hasFailed: true });
      return;
    }
    // A late response is skipped, but the events below are still sent, for the newer list in the
    // state.
    if (takeTurn()) yield* this.showList(response, isPreload);
    // Determined after the load, since the customer may have changed the tab or the dining option
    // while waiting.
    const isShown = isListShown(PICKUP);
    if (isShown && events.sendEvent) {
      yield* this.sendRestaurantListingViewed();
    }
    if (isShown && events.sendRestaurantCardViewedEvent) {
      DeviceEvents.emit(EventKeysConfig.INIT_RESTAURANT_CARD_EVENT_RECORD);
    }
  }

  /**
   * Works on the response in the state, so `showList` has to store it before it calls this.
   */
  *setPickUpRestaurantData(isPreload = false): Operation {
    const listed = withResponse(this.state, this.rootState.app.rlp.toggleType);
    // Neither behind the welcome loader nor during a preload does the customer have the toggle
    // before them.
    if (!this.welcomeLoaded && !isPreload && listed.rlpShowBrandCategoryToggle) {
      showToggleIntroduction();
    }
    this.setState(listed);
    yield* dropMissingCuisine(listed.pickUpLists.cuisine_filters);
    writeListCache(StorageKey.HDR_PICKUP_RESTAURANT_CACHE, cacheOf(listed));
  }

  /**
   * Needs no request: the parts are derived from the state at hand.
   */
  *setFilterList({ toggleType, noSendEvent = false }: ToggleChange): Operation {
    const parts = toggledParts(this.state, toggleType);
    this.setState(parts);
    showFilterResetToast({
      toggleType,
      offered: this.state.pickUpLists.cuisine_filters,
      shown: parts.cuisineFilters,
    });
    if (!noSendEvent) {
      yield* this.sendRestaurantListingViewed();
    }
  }

  *setCuisineFilterData(cuisineFilterData: CuisineFilterResultRecord | null): Operation {
    // The results have to be in the state first, because `setFilterList` works out the parts from
    // it.
    this.setState({ cuisineFilterData });
    yield* this.setFilterList({ toggleType: this.rootState.app.rlp.toggleType, noSendEvent: true });
  }

  *sendRestaurantListingViewed(): Operation {
    const { service_time_type: serviceTimeType, cuisineFilters } = this.state;
    const { main, rlp } = this.rootState.app;
    const list = shownList(this.state, main.currentHdrItem?.id ?? '', rlp.toggleType);
    RestaurantListEvent.logRestaurantListingViewed({ ...list, serviceTimeType, cuisineFilters });
  }

  *setHdrItem({ hdrItem, ...context }: LocationChoice): Operation {
    const { source } = context;
    // Read before the choice is stored: `main` and `rlp` keep the values from before it, on which
    // `sendEvent` and `kitchens` below depend.
    const { main, rlp, restaurant } = this.rootState.app;
    const { Checkout, DeepLink, Default, ReOrder } = AddressSource;
    const isHome = Navigation.getCurrentTab()?.name === TabsType.Home;
    // True only for a choice that brings the customer over from another dining option, and not
    // from the home tab. Who already has pickup gets false.
    const sendEvent = rlp.diningOption !== PICKUP && source === Default && !isHome;
    // A choice from the checkout waits for the backend, which may find that restaurants in the
    // cart are missing there. `changeLocation` stores it once it is accepted.
    if (source !== Checkout) {
      yield put(actionsOf('main').setCurrentHDRItem(hdrItem));
      yield* this.leaveOtherList();
    }
    // On the first run the choice is only stored. The welcome loader takes over, and no change is
    // sent from here.
    if (main.onboardingClickOrder) {
      yield delay(0);
      Navigation.resetRoute('WelcomeLoader', { source: WelcomeLoaderSource.PICKUP });
      return;
    }
    // For the checkout and for a repeated order the customer isn't led to the list.
    if (source !== Checkout && source !== ReOrder) {
      const change = { diningOption: PICKUP, sendEvent, noNeedResetToggleType: source === DeepLink };
      RLPUtil.switchRouteAndSetDiningOption(change, true);
    }
    yield* this.updateHdrID({ ...context, hdrID: hdrItem.id, hdrName: hdrItem.name });
    // `main` is the earlier snapshot: on a move from mill-pond to northgate, `before` is mill-pond
    // although northgate may already be stored.
    const kitchens = { before: main.currentHdrItem, now: hdrItem, ofOtherList: restaurant.hdrInfo };
    yield put(actionsOf('rlp').settleCuisine(kitchens));
    yield put(actionsOf('rlp').loadBannerStatusFromStorage());
  }

  /**
   * A retry enters here and not at `setHdrItem`, so it repeats the change without its navigation.
   */
  *updateHdrID(change: LocationChange): Operation {
    const { onboardingClickOrder } = this.rootState.app.main;
    yield* withLoadingMask(this.changeLocation(change), { immediately: true, when: !onboardingClickOrder });
  }

  *setCurrentHdrItem(hdrId: string): Operation {
    const { searchResult, allLocationData } = this.rootState.app.pickUpLocation;
    // Search results come first, so `find` prefers their record where both lists have the
    // location. An id in neither list leaves the current location as it is.
    const known = [...(searchResult?.active_hdrs ?? []), ...(allLocationData?.active_hdrs ?? [])];
    const location = known.find(({ id }) => id === hdrId);
    if (location) {
      yield put(actionsOf('main').setCurrentHDRItem(location));
      // Has to follow the line above, since it compares the list with the location now stored.
      yield* this.leaveOtherList();
    }
  }

  *goToAboutRestaurantFromRLP(restaurantId: string, hdrId?: string): Operation {
    // Only coming-soon cards are searched; the id of another restaurant does nothing.
    const restaurant = this.state.comingSoonRestaurants.find(({ id }) => id === restaurantId);
    if (restaurant) {
      yield* this.goToAboutRestaurant(restaurant, hdrId);
    }
  }

  *gotoAboutRestaurantByDeepLink(restaurantId: string, hdrId: string, page: Visit): Operation {
    // The response is used only for this search and isn't stored, so the link can name a location
    // other than the chosen one without changing the list.
    const response = yield* call(() => this.requestList(hdrId));
    if (!response) return;
    const sections = PickUpUtil.formatPickUpListData(response);
    const restaurants = [...orderableIn(sections), ...sections.comingSoonRestaurants];
    const restaurant = restaurants.find(({ id }) => id === restaurantId);
    if (restaurant) {
      yield* this.goToAboutRestaurant(restaurant, hdrId, page);
    }
  }

  /** @param page the page from which the customer comes */
  *goToAboutRestaurant(
    restaurant: RestaurantCardRecord,
    hdrId?: string,
    page: Visit = topPageVisit(),
  ): Operation {
    const { id } = restaurant;
    // Leaving `page` or a newer call ends the visit, so a slow answer doesn't open a page that is
    // no longer wanted.
    const visit = this.visits.newest('aboutPage', page);
    // Without a location neither request is made, and the page opens with what the card holds.
    const hdrInfo = hdrId ? yield* requestDuring(visit, () => loadAboutInfo(id, hdrId)) : undefined;
    const restaurantRating = hdrId ? yield* requestDuring(visit, () => loadRating(id, hdrId)) : undefined;
    if (!visit.isOver) {
      openAboutPage({ restaurant, diningOption: PICKUP, hdrInfo, restaurantRating });
    }
  }

  private *changeLocation(change: LocationChange): Operation {
    const { hdrID, source } = change;
    // Read before the request, so that the error handling gets the cart's location from before the
    // change.
    const cartHdrID = this.rootState.app.cart.cartInfo.cart_hdr_id;
    const page = topPageVisit();
    // A retry from the list only moves the session; what the choice was made for is over by then.
    this.failedChange = { hdrID, hdrName: change.hdrName, source: AddressSource.Default };
    // A rejection ends the change here and leaves `failedChange` set for `onRefresh`; only success
    // reaches the line that clears it.
    const response = yield* this.recordError(call(() => SessionService.changeAddress(changeRequest(change))));
    this.failedChange = undefined;
    if (!page.isOver) {
      yield* orderAgain(change, page);
    }
    const { checkout } = this.rootState.app;
    const isForOrganisation = !!checkout.checkoutData?.address?.corporate_client_id;
    // For an order on behalf of an organisation the check is passed over, and the change goes on
    // as accepted.
    if (response.cart_restaurant_check && !isForOrganisation) {
      const { cart_restaurant_check: restaurant_check } = response;
      if (!page.isOver) {
        PickupErrorHandle.updateHDRErrorHandle({ restaurant_check, source, cartHdrID });
      }
    } else {
      // This comes first because the list remembers its dining option together with the location.
      yield* this.setCurrentHdrItem(hdrID);
      if (source === AddressSource.Checkout) {
        yield* returnToCheckout(isForOrganisation, page);
      }
    }
    if (source === AddressSource.TolvikSpotDeepLink && !page.isOver) {
      yield* followOrganisationLink(PICKUP, change.tolvikSpotDeeplinkParams);
    }
    // After a choice from the checkout that was held back, the former location is still current.
    // The load for `hdrID` then counts as over, and the former list stays.
    yield* this.getAllData({ hdr_id: hdrID });
  }

  private *showList(response: RestaurantListRecord, isPreload?: boolean): Operation {
    const { rlp, restaurant } = this.rootState.app;
    // Has to be read before `setState` below replaces it with the location of the response.
    const before = this.state.pickUpLists.hdr_info;
    yield put(actionsOf('rlp').setRlpScheduleBannerToggle(showsScheduleBanner(response)));
    // The sort order is kept with the list so that `leaveOtherList` can notice a later change. It
    // is the one that was requested, because a load whose order changed meanwhile doesn't get this
    // far.
    this.setState({
      pickUpLists: keepEqual(this.state.pickUpLists, response),
      sortType: rlp.sortType,
      service_time_type: response.service_time_type,
      hasFailed: false,
    });
    yield* this.setPickUpRestaurantData(isPreload);
    // The chosen cuisine is shared with the delivery list, so a pickup response that arrives while
    // delivery is chosen mustn't settle it.
    if (rlp.diningOption === PICKUP) {
      const kitchens = { before, now: response.hdr_info, ofOtherList: restaurant.hdrInfo };
      yield put(actionsOf('rlp').settleCuisine(kitchens));
    }
  }

  /** On a cold start, shows the cached list until the first response arrives. */
  private showCachedList(): void {
    const { main, rlp } = this.rootState.app;
    const cache = readListCache<ListCache>(StorageKey.HDR_PICKUP_RESTAURANT_CACHE);
    // Null means that no list has been shown yet; a loaded list is never replaced by the cached
    // one.
    const isUnknown = this.state.pickUpLists.hdr_info === null;
    // A cache for mill-pond isn't wanted when northgate is current. With neither a cache nor a
    // location both ids are undefined and thus equal, which is why the condition below also asks
    // for `cache?.hdr_info`.
    const isWanted = cache?.hdr_info?.id === main.currentHdrItem?.id && cache?.sortType === rlp.sortType;
    if (cache?.hdr_info && isUnknown && isWanted) {
      this.setState(withCache(this.state, cache));
    }
  }

  /** Clears the list of a previous location, since a tap on its restaurants would order there, or of a previous sort order. */
  private *leaveOtherList(): Operation {
    const { main, rlp } = this.rootState.app;
    const { pickUpLists, sortType } = this.state;
    // Another location also takes the chosen cuisine away, if it was chosen for pickup. After a
    // mere change of the sort order the location still fits, so the second branch clears the
    // sections and keeps the cuisine.
    if (pickUpLists.hdr_info && pickUpLists.hdr_info.id !== main.currentHdrItem?.id) {
      this.setState(emptyLocationList);
      if (isCuisineChosen(PICKUP)) yield put(actionsOf('rlp').setCuisineSelected({ cuisineSelected: null }));
    } else if (sortType !== rlp.sortType) {
      this.setState(emptySections);
    }
  }

  /**
   * Notes the failure and throws the error on, so that the caller still decides whether the
   * customer is told. Both the list's load and the change of location go through it.
   */
  private *recordError<Result>(request: Operation<Result>): Operation<Result> {
    try {
      return yield* request;
    } catch (error) {
      this.setState({ hasFailed: true });
      throw error;
    }
  }

  private requestList(hdr_id: string): Promise<RestaurantListRecord | undefined> {
    const { sortType } = this.rootState.app.rlp;
    const request = { hdr_id, dining_option: PICKUP, restaurant_sort_strategy: sortType };
    return loadList(request);
  }
}

export const pickUpModule = register(new PickUpModule('pickUp', initialPickUpState));
