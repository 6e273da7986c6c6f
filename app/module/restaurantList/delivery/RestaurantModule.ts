import { HomePageViewed$PageSource, PageSources, RDPViewed$PageSource } from '@/analytics/PageSources';
import {
  actionsOf,
  call,
  delay,
  Interval,
  Loading,
  Module,
  type Operation,
  put,
  register,
  requestDuring,
  type Visit,
  visitUntil,
} from '@/framework';
import { CartClass } from '@/module/cart';
import type { CuisineFilterResultRecord } from '@/module/restaurantSearch/type';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { StorageKey } from '@/platform/StorageKey';
import { TolvikRestaurantWebService } from '@/service/api/TolvikRestaurantWebService';
import { TolvikWaitListUserWebService } from '@/service/api/TolvikWaitListUserWebService';
import { carryOn } from '@/service/carryOn';
import { CustomerRetryOnNetworkConnectionError } from '@/service/CustomerRetryOnNetworkConnectionError';
import { ErrorCode } from '@/service/ErrorCode';
import { Navigation } from '@/service/Navigation';
import { TabsType } from '@/service/navigation/TabsType';
import { topPageVisit } from '@/service/navigation/topRouteVisit';
import { responseErrorCode } from '@/service/responseErrorCode';
import { SessionService } from '@/service/SessionService';
import { unchanged } from '@/service/unchanged';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { pause } from '@/shared/pause';
import { AddressSource, TolvikDiningOptionView } from '@/shared/vocabulary';
import { dropMissingCuisine, isCuisineChosen, isListShown } from '../currentList';
import { readListCache, writeListCache } from '../listCache';
import { loadList } from '../loadList';
import { RLPUtil } from '../RLPUtil';
import { showsScheduleBanner } from '../scheduleBanner';
import {
  showToggleIntroduction,
  showFilterResetToast,
  showOrderCancelledSheet,
  showOutOfServiceSheet,
} from '../sheets';
import { type ToggleType } from '../type';
import { isTipUseful } from './fastPickupTip';
import type { ShownList } from './listAttributes';
import { loadAboutInfo, loadRating, openAboutPage } from './navigation';
import { RestaurantListEvent } from './RestaurantListEvent';
import {
  emptyAddressList,
  emptySections,
  GET_RESTAURANT_LIST,
  initialRestaurantState,
  type OtherListData,
  type RestaurantState,
} from './RestaurantState';
import {
  cacheOf,
  type ListCache,
  orderableIn,
  shownList,
  toggledParts,
  withCache,
  withResponse,
} from './sections';
import { type RestaurantListRecord, TooltipDismissalType } from './type';

declare module '@/framework/modules' {
  interface ModuleTypes {
    restaurant: RestaurantModule;
  }
}

const REFRESH_PERIOD = 30_000;
/** Time for the switch to the tabs to finish, in ms. */
const SETTLING_TIME = 900;

const { DELIVERY } = TolvikDiningOptionView;

interface ReportedEvents {
  sendListViewedEvent?: boolean;
  sendRestaurantCardViewedEvent?: boolean;
}

interface ListRequest extends ReportedEvents {
  sendDiningOptionSwitchedEvent?: boolean;
  /** The list loads behind another page. */
  isPreload?: boolean;
}

interface ListLoad extends ReportedEvents {
  showLoading?: boolean;
  isPreload?: boolean;
}

interface ToggleChange {
  toggleType: ToggleType;
  noSendEvent?: boolean;
}

const reportsViews = { sendListViewedEvent: true, sendRestaurantCardViewedEvent: true } as const;

/** The restaurants that deliver to the session's address. */
class RestaurantModule extends Module<'restaurant', RestaurantState> {
  /** The first-run loader waits for the list. */
  private welcomeLoaded = false;

  *onDeliveryEnter(isPreload?: boolean): Operation {
    this.setState({ isReady: this.welcomeLoaded });
    if (!this.rootState.app.main.currentLocation) {
      this.setState({ isReady: true });
      Navigation.switch('AddressSearch', { source: AddressSource.Default });
      return;
    }
    const cache = readListCache<ListCache>(StorageKey.RESTAURANT_CACHE);
    if (cache?.listedFor === this.place && cache.sortType === this.rootState.app.rlp.sortType) {
      this.setState(withCache(this.state, cache));
    }
    yield put(actionsOf('user').getUserReferralVariant());
    yield* this.getAllData({ showLoading: true, ...reportsViews, isPreload });
    yield put(actionsOf('notificationMessage').getNotificationMessage());
  }

  *onDeliveryFocus(): Operation {
    yield put(actionsOf('user').getUserReferralVariant());
    yield* this.getRestaurants({ showLoading: true, ...reportsViews });
  }

  *onDeliveryAppActive(): Operation {
    this.setState({ outOfServiceHopup: false });
    yield* this.getRestaurants(reportsViews);
  }

  @Interval(30)
  override *onTick(): Operation {
    const { timeStamp } = this.state;
    const isOld = timeStamp !== null && Date.now() - timeStamp >= REFRESH_PERIOD;
    if (isOld && this.rootState.app.main.currentLocation && isListShown(DELIVERY)) {
      yield* this.getRestaurants();
    }
  }

  *deliveryWelcomeLoad(): Operation {
    this.welcomeLoaded = true;
    try {
      yield* this.getAllData();
    } finally {
      this.welcomeLoaded = false;
    }
  }

  *getAllData(load?: ListLoad): Operation {
    yield put(actionsOf('main').listRefresh());
    yield* this.getRestaurants(load);
  }

  @Loading(GET_RESTAURANT_LIST)
  *getRestaurants({ showLoading = false, ...request }: ListLoad = {}): Operation {
    yield* this.leaveOtherList();
    if (this.state.loading || !SessionService.addressLine) {
      this.setState({ isReady: true });
      return;
    }
    if (showLoading) {
      this.setState({ loading: true });
    }
    const page = topPageVisit();
    try {
      yield* this.tryTwice(request);
    } catch (error) {
      this.handleListError(error, page, request.isPreload);
    } finally {
      this.setState({ isReady: true, ...(showLoading && { loading: false }) });
    }
  }

  *getListData(request: ListRequest = {}): Operation {
    const { sortType } = this.rootState.app.rlp;
    const sameList = unchanged(() => [this.rootState.app.rlp.sortType, this.place]);
    // When the address has gone, there is no other list: the response or error to this one counts.
    const wanted = visitUntil(() => sameList.isOver && !!SessionService.addressLine);
    const takeTurn = this.visits.inOrder('list');
    const response = yield* requestDuring(wanted, async () => {
      const query = { hdr_id: null, dining_option: DELIVERY, restaurant_sort_strategy: sortType };
      const list = await loadList(query);
      await pause(CartClass.awaitTime);
      return list;
    });
    // The load for an address or sort order that was chosen meanwhile may have been skipped: this one makes up for it.
    if (wanted.isOver) return yield* this.getListData(request);
    if (!response) {
      this.setState({ hasFailed: true });
      return;
    }
    if (takeTurn()) {
      const ofOtherList = this.rootState.app.main.currentHdrItem;
      const kitchens = { before: this.state.hdrInfo, now: response.hdr_info, ofOtherList };
      yield put(actionsOf('braze').getContentCard());
      yield* this.setRestaurantData(response, request.isPreload);
      // The query goes to the kitchen in the state, so it comes after the response has been applied.
      yield put(actionsOf('rlp').settleCuisine(kitchens));
    }
    yield* this.afterListLoaded(response, request);
  }

  *setRestaurantData(response: RestaurantListRecord, isPreload = false): Operation {
    const { sortType, toggleType } = this.rootState.app.rlp;
    const listed = withResponse(this.state, response, toggleType);
    if (!this.welcomeLoaded && !isPreload && listed.rlpShowBrandCategoryToggle) {
      showToggleIntroduction();
    }
    this.setState({ ...listed, listedFor: this.place, sortType });
    void carryOn('FAST_PICKUP_TOOLTIP', () =>
      this.setOtherRlpData(listed.otherRLPData, response.can_show_fast_pickup_tooltip),
    );
    yield* dropMissingCuisine(response.cuisine_filters);
    writeListCache(StorageKey.RESTAURANT_CACHE, cacheOf(response, this.state));
  }

  *setFilterList({ toggleType, noSendEvent = false }: ToggleChange): Operation {
    const parts = toggledParts(this.state, toggleType);
    this.setState(parts);
    showFilterResetToast({
      toggleType,
      offered: this.state.otherRLPData?.cuisine_filters ?? [],
      shown: parts.cuisineFilters,
    });
    if (!noSendEvent) {
      yield* this.sendRestaurantListingViewed();
    }
  }

  *setCuisineFilterData(cuisineFilterData: CuisineFilterResultRecord | null): Operation {
    const { toggleType, checkResetCuisineType } = this.rootState.app.rlp;
    // Found for the address just left. The next list decides whether the cuisine stays, and it is then asked for again.
    if (this.state.listedFor === null && checkResetCuisineType) return;
    this.setState({ cuisineFilterData });
    yield* this.setFilterList({ toggleType, noSendEvent: true });
  }

  *sendRestaurantListingViewed(): Operation {
    const { service_time_type: serviceTimeType, cuisineFilters } = this.state;
    RestaurantListEvent.logRestaurantListingViewed({ ...this.shownList, serviceTimeType, cuisineFilters });
  }

  *toolTipEvent(isShown: boolean): Operation {
    if (isShown) {
      RestaurantListEvent.rlpPickupTooltipShown(this.shownList);
    } else {
      const tooltipDismissalType = TooltipDismissalType.MANUAL;
      RestaurantListEvent.rlpPickupTooltipDismissed({ ...this.shownList, tooltipDismissalType });
    }
  }

  *pickUpToolTipVisible(tooltipVisible: boolean): Operation {
    this.setState({ tooltipVisible });
  }

  *goToAboutRestaurantPageFromRLP(restaurantId: string, diningOption: TolvikDiningOptionView): Operation {
    if (diningOption === DELIVERY) {
      yield* this.navigateToAboutRestaurantPage(restaurantId);
    } else {
      yield put(actionsOf('pickUp').goToAboutRestaurantFromRLP(restaurantId));
    }
  }

  /** @param page the page from which the customer comes */
  *navigateToAboutRestaurantPage(
    restaurantId: string,
    hdrId?: string,
    page: Visit = visitUntil(() => !isListShown(DELIVERY)),
  ): Operation {
    const { state } = this;
    const restaurant = [...orderableIn(state), ...state.comingSoonRestaurants].find(
      ({ id }) => id === restaurantId,
    );
    const kitchenId = hdrId ?? state.hdrInfo?.id;
    if (!restaurant || !kitchenId) {
      return;
    }
    const visit = this.visits.newest('aboutPage', page);
    const hdrInfo = yield* requestDuring(visit, () => loadAboutInfo(restaurantId, kitchenId));
    const restaurantRating = restaurant.isComingSoon
      ? null
      : yield* requestDuring(visit, () => loadRating(restaurantId, state.hdrInfo?.id ?? null));
    if (!visit.isOver) {
      openAboutPage({ restaurant, diningOption: DELIVERY, hdrInfo, restaurantRating });
    }
  }

  /** A link leads to the About page of a restaurant that may be on either list. */
  *checkRestaurantExistence(restaurantId: string): Operation {
    const page = topPageVisit();
    const found = yield* requestDuring(page, () => TolvikRestaurantWebService.checkExistence(restaurantId));
    if (!found) {
      return;
    }
    PageSources.RDPViewedPageSource = RDPViewed$PageSource.DEEP_LINK;
    if (!found.hdr_id) {
      return;
    }
    if (found.show_in_delivery_tab) {
      try {
        yield* this.getListData();
      } catch (error) {
        this.handleListError(error, page);
      } finally {
        yield* this.navigateToAboutRestaurantPage(restaurantId, found.hdr_id, page);
      }
    } else if (found.show_in_pickup_tab) {
      yield put(actionsOf('pickUp').gotoAboutRestaurantByDeepLink(restaurantId, found.hdr_id, page));
    }
  }

  *deepLinkToComingSoonList(): Operation {
    if (!isListShown(DELIVERY)) {
      RLPUtil.switchRouteAndSetDiningOption({ diningOption: DELIVERY });
    }
    yield* this.getListData();
    if (this.state.comingSoonRestaurants.length > 0) {
      this.setState({ comingSoonLocationData: { needScroll: true } });
    }
  }

  *stopScrollToComingSoon(): Operation {
    this.setState({ comingSoonLocationData: { needScroll: false } });
  }

  *showCancelModal(): Operation {
    const isOnAccount = Navigation.getCurrentTab()?.name === TabsType.Account;
    if (!isOnAccount) {
      PageSources.homePageViewedPageSource = HomePageViewed$PageSource.POST_PURCHASE_TRACKING;
    }
    // A switch that waited for the loading mask would close the sheet again.
    Navigation.switchToHomepage({
      routeName: isOnAccount ? TabsType.Account : TabsType.Home,
      withoutWaiting: true,
    });
    yield delay(SETTLING_TIME);
    showOrderCancelledSheet();
    yield put(actionsOf('cart').getCartSummary());
  }

  *updateUserTransferHopUp(): Operation {
    const { userInfo } = this.rootState.app.user;
    if (userInfo) {
      yield put(actionsOf('user').setUserInfo({ ...userInfo, show_serviceable_hop_up: false }));
    }
    yield* call(() => TolvikWaitListUserWebService.updateHopUpShowed());
  }

  /** Between the tries the list is still loading, and its page tells of no error. */
  @CustomerRetryOnNetworkConnectionError(1, 1)
  private *tryTwice(request: ListRequest): Operation {
    yield* this.getListData(request);
  }

  /** Names the session's address. With another unit or other instructions its list is the same. */
  private get place(): string {
    const { latitude, longitude, corporate_client_id } = SessionService.address ?? {};
    return [latitude, longitude, corporate_client_id].join();
  }

  /** Clears the list of a previous address, since some of its restaurants may not deliver here, or of a previous sort order. */
  private *leaveOtherList(): Operation {
    const { listedFor, sortType } = this.state;
    if (listedFor !== null && listedFor !== this.place && SessionService.addressLine) {
      this.setState(emptyAddressList);
      if (isCuisineChosen(DELIVERY)) yield put(actionsOf('rlp').setCheckResetCuisineType('SAME'));
    } else if (sortType !== this.rootState.app.rlp.sortType) {
      this.setState(emptySections);
    }
  }

  private get shownList(): ShownList {
    return shownList(this.state, this.rootState.app.rlp.toggleType);
  }

  /** Updates the welcome loader or the schedule banner, and sends the requested events. */
  private *afterListLoaded(response: RestaurantListRecord, request: ListRequest): Operation {
    const rlpActions = actionsOf('rlp');
    if (this.welcomeLoaded) {
      DeviceEvents.emit(EventKeysConfig.WELCOME_LOADER_CLOSE);
    } else if (!request.isPreload) {
      yield put(rlpActions.setRlpScheduleBannerToggle(showsScheduleBanner(response)));
    }
    if (request.sendDiningOptionSwitchedEvent) {
      yield put(rlpActions.sendRLPDiningOptionSwitchedEvent(true));
    }
    const isShown = isListShown(DELIVERY);
    if (isShown && request.sendListViewedEvent) {
      yield* this.sendRestaurantListingViewed();
    }
    if (isShown && request.sendRestaurantCardViewedEvent) {
      DeviceEvents.emit(EventKeysConfig.INIT_RESTAURANT_CARD_EVENT_RECORD);
    }
  }

  private async setOtherRlpData(listed: OtherListData, isTooltipAllowed: boolean): Promise<void> {
    const can_show_fast_pickup_tooltip = isTooltipAllowed && (await isTipUseful());
    if (this.state.otherRLPData === listed) {
      this.setState({ otherRLPData: { ...listed, can_show_fast_pickup_tooltip } });
    }
  }

  /** Shows the out-of-service sheet once; rethrows any other error. A customer who has gone to another tab isn't told. */
  private handleListError(error: unknown, page: Visit, isPreload = false): void {
    this.setState({ hasFailed: true });
    if (page.isOver) {
      return;
    }
    if (responseErrorCode(error) !== ErrorCode.OUT_OF_SERVICE_AREA) {
      throw error;
    }
    if (!this.state.outOfServiceHopup && !isPreload) {
      this.setState({ outOfServiceHopup: true });
      showOutOfServiceSheet();
    }
  }
}

export const restaurantModule = register(new RestaurantModule('restaurant', initialRestaurantState));
