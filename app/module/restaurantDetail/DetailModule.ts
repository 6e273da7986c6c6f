/*
 * Keeps a restaurant's detail page loaded and up to date, and carries out what the customer does
 * on it, such as quick adds and dining option changes. Entering, focusing, the timers and the
 * return of the app lead to the same load, which puts the restaurant into the state, builds the
 * menu rows from it and then asks for recommendations. The `page` record names the restaurant that
 * may be loaded, so it has to be set before a load starts. Loads note the current visit before
 * they wait and check it afterwards, so that a late answer isn't written into another restaurant's
 * page.
 */
import { PageSources, RestaurantListingViewed$PageSource } from '@/analytics/PageSources';
import {
  actionsOf,
  call,
  delay,
  dispatch,
  Interval,
  Module,
  type Operation,
  put,
  register,
  requestDuring,
  SilentOnNetworkConnectionError,
} from '@/framework';
import { cartActions } from '@/module/cart';
import { pickUpActions, restaurantActions, rlpActions } from '@/module/restaurantList';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { currentTimeZone } from '@/platform/timeZone';
import { TolvikHDRWebService } from '@/service/api/TolvikHDRWebService';
import { TolvikRestaurantRecommendationWebService } from '@/service/api/TolvikRestaurantRecommendationWebService';
import { TolvikRestaurantWebService } from '@/service/api/TolvikRestaurantWebService';
import { WithLoadingMask } from '@/service/loadingMask';
import { Navigation } from '@/service/Navigation';
import { TabsType } from '@/service/navigation/TabsType';
import { reloadInView } from '@/service/offerReload';
import { DiningOptionPageSource, RLPEvent } from '@/service/RLPEvent';
import { SessionService } from '@/service/SessionService';
import { deepEqual } from '@/shared/deepEqual';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { keepEqual } from '@/shared/keepEqual';
import { PromptConfig } from '@/shared/PromptConfig';
import { TolvikDiningOptionView, TolvikRestaurantStatusView } from '@/shared/vocabulary';
import { openCondensedList } from './condensedList';
import { type DetailState, initialState, withRestaurant } from './DetailState';
import { handleRestaurantLoadError } from './errors';
import { buildMenu, goToIdOf, setMenuItemInventory } from './menuRows';
import {
  isPageOnTop,
  lastingParams,
  resumeAfterAddressChange,
  routeParamsOfPage,
  setRouteRestaurant,
} from './navigation';
import { addCrossSell, addFromMenu, addGoTo, type CardAdd, type CrossSellAdd, tapGoToAdd } from './quickAdd';
import { handleQuickAddError, type QuickAddReactions } from './quickAddErrors';
import { RestaurantDetailEvent } from './RestaurantDetailEvent';
import { showScheduleRDPHopUp, showSoldOutToast } from './sheets';
import {
  INIT_RDP_STATE,
  type MenuCard,
  type MenuItemSummary,
  RDP_SCROLL_TO_CATEGORY,
  type RestaurantDetailRecord,
  type RestaurantDetailRouteParams,
} from './type';

declare module '@/framework/modules' {
  interface ModuleTypes {
    detail: DetailModule;
  }
}

/** The backend needs a moment to count a restaurant as open. In ms. */
const REOPEN_DELAY = 5_000;
/** A timer with a longer delay fires at once. */
const LONGEST_TIMEOUT = 2 ** 31 - 1;

interface RestaurantLoad {
  restaurantId: string;
  /** What this load's caller brought along, unlike the state's `routerParams`. */
  newRouteParams?: RestaurantDetailRouteParams;
  /**
   * Among the loads started here, only the one in onEnter sets this, so a refresh doesn't bring
   * the sheet up again.
   */
  checkShowScheduleRDPHopUp?: boolean;
  /**
   * Background reloads leave this out, so they aren't logged as further page views.
   */
  needSendRDPViewEvent?: boolean;
}

interface PageLoad extends Omit<RestaurantLoad, 'newRouteParams'> {
  /** Empties the page first. */
  clearDataAll?: boolean;
  /** Also resets the list's own state. */
  initRDPState?: boolean;
  /**
   * When given, these replace the state's parameters and start a new visit, even for the
   * restaurant already shown.
   */
  routerParams?: RestaurantDetailRouteParams;
}

/** What the module knows about the open page. */
interface OpenPage {
  /** The restaurant that it shows or is loading. */
  readonly id: string | undefined;
  /** The route's own when they were last taken over; the state's may have moved on since. */
  routeParams: RestaurantDetailRouteParams;
  /** By item id: a card that keeps its size through a reload doesn't report it again. */
  readonly goToHeights: Map<string | undefined, number>;
  /** Where the customer was when the restaurant was last asked for; its times and fees depend on that. */
  address?: typeof SessionService.address;
  /** Its last load failed, or the cart has moved to another kitchen: it is loaded again at the next opportunity. */
  isOutdated?: boolean;
}

/**
 * The address starts out unset until getRestaurantInfo records it, and measured heights aren't
 * carried over to another restaurant.
 */
const newPage = (params: RestaurantDetailRouteParams): OpenPage => ({
  id: params.id,
  routeParams: lastingParams(params),
  goToHeights: new Map(),
});

/** The page of one of our own restaurants. A visit also ends when another restaurant or kitchen is loaded into the page. */
class DetailModule extends Module<'detail', DetailState> {
  /**
   * Null before the page is entered and after it is destroyed, and replaced as a whole when the
   * restaurant changes. Code that resumes after a wait must check its visit before writing to it.
   */
  private page: OpenPage | null = null;

  /**
   * The page record is created first, so restaurantDetail finds its own id there and neither
   * changes the restaurant nor starts a second visit.
   */
  override *onEnter(params: RestaurantDetailRouteParams = {}): Operation {
    this.page = newPage(params);
    this.setState({ ...initialState, routerParams: params });
    // The header tells whether the restaurant list has partner restaurants too.
    const isPickup = params.diningOption === TolvikDiningOptionView.PICKUP;
    // Any value other than undefined, false included, counts as an answer and saves the request.
    if (this.rootState.app[isPickup ? 'pickUp' : 'restaurant'].rlpShowBrandCategoryToggle === undefined) {
      yield put(isPickup ? pickUpActions.getAllData() : restaurantActions.getRestaurants());
    }
    // Without an id nothing is loaded, and reload does nothing either. followRoute can still take
    // over an id that the route gets later.
    if (params.id) {
      const load = { restaurantId: params.id, needSendRDPViewEvent: true, checkShowScheduleRDPHopUp: true };
      yield* this.restaurantDetail(load);
    }
  }

  override *onFocus(): Operation {
    PageSources.rlpViewedPageSource = RestaurantListingViewed$PageSource.RDP;
    if (Navigation.prevRoute?.name !== 'Meal') yield put(cartActions.getCartSummary());
    // An opener that loads another restaurant itself does so within this turn.
    yield delay(0);
    // Has to come before the check below: it may mark the page as outdated, or load another
    // restaurant and thereby renew the address that is compared.
    yield* this.followRoute();
    const hasMoved = !!this.state.restaurantInfo && !deepEqual(this.page?.address, SessionService.address);
    if (hasMoved || this.page?.isOutdated) yield* this.reload();
  }

  /** No timer runs while the app is away: a closed restaurant may have opened since, and an open one closed. */
  override *onAppActive(): Operation {
    // The id comes from the page record, not from the restaurant shown: while another one is
    // loading, the state may still hold the previous one, whose id getRestaurantInfo would turn
    // away.
    const restaurantId = this.state.restaurantInfo && this.page?.id;
    if (!restaurantId) return;
    const reload = actionsOf('detail').getRestaurantInfo({ restaurantId });
    reloadInView({ page: 'RestaurantDetail', visit: this.visits.current, reload });
  }

  /**
   * A closed restaurant isn't polled, since reloadAtOpening sets a timer for it. An outdated page
   * is tried again at a tick whether it is open or not.
   */
  @Interval(120)
  override *onTick(): Operation {
    if (this.state.restaurantIsOpen || this.page?.isOutdated) yield* this.reload();
  }

  override *onDestroy(): Operation {
    // Without a page record, reload, followRoute and getRestaurantInfo return at once if something
    // still calls them.
    this.page = null;
    this.setState(initialState);
  }

  /** The page may have been returned to with other parameters, or for another restaurant. */
  private *followRoute(): Operation {
    const { page } = this;
    const routerParams = routeParamsOfPage();
    // Compares with the parameters last taken over, not with the state's. Otherwise a value
    // changed in the state since then would look like a new route and be overwritten.
    if (!page || !isPageOnTop() || deepEqual(routerParams, page.routeParams)) return;
    const { id } = routerParams;
    // With page 'A' and route 'B', restaurant B is loaded into an emptied page. changeRestaurant
    // then renews the page record, so the next focus finds nothing new.
    if (id && id !== page.id) {
      const load = { clearDataAll: true, initRDPState: true, needSendRDPViewEvent: true };
      yield* this.restaurantDetail({ ...load, restaurantId: id, routerParams });
    } else {
      // No new page record is made in this branch, so the parameters are noted by hand; without
      // this, every later focus would take them over again.
      page.routeParams = routerParams;
      this.setState({ routerParams });
      // The cart may be at another kitchen than the one whose menu is shown.
      const { restaurantInfo: shown } = this.state;
      // Only marks the page; onFocus reloads right afterwards. With 'k2' on the route and 'k1'
      // shown, that request already carries 'k2', because the state was updated above.
      if (shown && routerParams.hdrID && routerParams.hdrID !== shown.hdr_info?.id) page.isOutdated = true;
    }
  }

  /** Brings the page up to date, unless another lies over it. */
  private *reload(): Operation {
    const restaurantId = this.page?.id;
    if (!restaurantId || !isPageOnTop()) return;
    if (this.state.restaurantInfo) {
      yield* this.getRestaurantInfo({ restaurantId });
      // A failed load doesn't surface here as an error: getRestaurantInfo catches it and leaves
      // the page marked as outdated, so the mark tells whether to go on.
      if (!this.page?.isOutdated) yield* this.getRdpRecommendationInfo();
    } else {
      yield* this.restaurantDetail({ restaurantId, needSendRDPViewEvent: true });
    }
  }

  // Loading a restaurant

  *onRefresh(restaurantId: string): Operation {
    yield* this.restaurantDetail({ restaurantId });
  }

  /** Loads the whole page: the restaurant with its menu, then the recommendations. */
  *restaurantDetail({ clearDataAll, initRDPState, routerParams, ...load }: PageLoad): Operation {
    // A new visit keeps answers still under way out of the changed page. A plain refresh of the
    // same restaurant stays within its visit.
    if (load.restaurantId !== this.page?.id) this.changeRestaurant(load.restaurantId);
    else if (clearDataAll || routerParams) this.visits.start();
    // Must be read after a new visit may have started; an earlier one would count as over, and the
    // steps after the load would be skipped.
    const visit = this.visits.current;
    // Clearing also sets networkRefresh back to true, so a failure of the coming load is treated
    // as that of a first load. Both updates of the parameters must precede the request, which
    // reads them from the state.
    if (clearDataAll) this.setState({ ...initialState, routerParams: routeParamsOfPage() });
    if (routerParams) this.setState({ routerParams: lastingParams(routerParams) });
    if (initRDPState) DeviceEvents.emit(INIT_RDP_STATE);
    try {
      // The caller's full parameters go along separately because some, such as isFromConflictHDR,
      // concern this one load.
      yield* this.getRestaurantInfo({ ...load, newRouteParams: routerParams });
      if (!visit.isOver && !this.page?.isOutdated) yield* this.getRdpRecommendationInfo();
    } finally {
      // Also runs after a failed refresh, as long as a restaurant is shown. If a first load fails
      // there is none, and `loading` stays true.
      if (!visit.isOver && this.state.restaurantInfo) this.finishPageLoad();
    }
  }

  /** Another restaurant takes the place of the one in the page. */
  private changeRestaurant(id: string): void {
    this.visits.start();
    // If the route kept the old id, the next focus would take it for a new destination and load
    // the previous restaurant again.
    setRouteRestaurant(id);
    this.page = newPage({ ...routeParamsOfPage(), id });
  }

  private finishPageLoad(): void {
    const { routerParams } = this.state;
    // Route parameters carry this flag as text. It is turned off after one scroll, so that later
    // refreshes leave the customer's position in the menu alone.
    if (routerParams?.startOfMenu === 'true') {
      DeviceEvents.emit(RDP_SCROLL_TO_CATEGORY);
      this.setState({ routerParams: { ...routerParams, startOfMenu: 'false' } });
    }
    DeviceEvents.emit(EventKeysConfig.RDP_CAROUSEL_CLEAR);
    this.setState({ loading: false });
  }

  /**
   * Loads the restaurant and its menu rows, without the recommendations. An id other than the
   * page's is ignored, so an action dispatched for a restaurant that has since been replaced has
   * no effect.
   */
  @SilentOnNetworkConnectionError()
  *getRestaurantInfo(load: RestaurantLoad): Operation {
    const { restaurantId, newRouteParams } = load;
    if (restaurantId !== this.page?.id) return;
    // Noted before the request: if the address changes while waiting, the next focus sees the
    // difference and loads again.
    this.page.address = SessionService.address;
    // Cleared at the start so that a tick or focus during the request doesn't load again on
    // account of the old mark; a failure can set it anew.
    this.page.isOutdated = false;
    const visit = this.visits.current;
    const { hdrID: hdr_id = null, diningOption: dining_option = null } = this.state.routerParams ?? {};
    yield put(actionsOf('main').getBrowseETATest());
    // Loads can overlap, so both are taken before the request. `newest` decides whether this load
    // may clear the outdated mark or report its error, `takeTurn` whether its answer is shown.
    const newest = this.visits.newest('restaurant');
    const takeTurn = this.visits.inOrder('restaurant');
    try {
      const request = { hdr_id, dining_option, location: null };
      const restaurant = yield* call(() => TolvikRestaurantWebService.get(restaurantId, request));
      // By now the page record may be gone or belong to another restaurant, so nothing may be
      // written.
      if (visit.isOver) return;
      // An earlier load may have failed meanwhile.
      if (!newest.isOver) this.page.isOutdated = false;
      // Comes before anything is shown: the customer is sent to the list, and the state keeps what
      // it had.
      if (newRouteParams?.isFromConflictHDR && restaurant.status !== TolvikRestaurantStatusView.OPEN) {
        Navigation.switchToHomepage({ routeName: TabsType.RLP });
        return;
      }
      // If the turn is refused, the menu below is still built, but from the restaurant already in
      // the state.
      if (takeTurn()) this.showRestaurant(restaurant, newRouteParams);
      if (newRouteParams?.isFromConflictHDR) resumeAfterAddressChange(newRouteParams, restaurant);
      if (load.checkShowScheduleRDPHopUp && isPageOnTop()) showScheduleRDPHopUp(restaurant);
      yield* this.showMenu(load.needSendRDPViewEvent);
    } catch (error) {
      if (visit.isOver) return;
      // This also covers errors thrown while the menu is built. A failed first load isn't marked;
      // handleLoadError passes it on as a first load, together with a way to reload.
      if (!this.state.networkRefresh) this.page.isOutdated = true;
      if (!newest.isOver) this.handleLoadError(error, restaurantId);
    }
  }

  private showRestaurant(restaurant: RestaurantDetailRecord, asked?: RestaurantDetailRouteParams): void {
    const cart = this.rootState.app.cart.cartInfo;
    // Must be set before the timer is considered, because reloadAtOpening reads restaurantIsOpen
    // from the state.
    this.setState(withRestaurant(this.state, restaurant, { cart, requested: asked?.activeDiningOption }));
    this.reloadAtOpening(restaurant);
  }

  private reloadAtOpening({ id: restaurantId, operating_hours }: RestaurantDetailRecord): void {
    // Requested ahead of the early return, so that an earlier load's timer is outdated even when
    // no new one is needed.
    const opening = this.visits.newest('opening');
    const now = Date.now();
    // Takes the first entry in list order that starts later than now, which is the nearest opening
    // only if the hours are sorted by time.
    const next = operating_hours?.find(({ start_time }) => start_time.getTime() > now);
    if (this.state.restaurantIsOpen || !next) return;
    // One minute before opening, the wait is 60,000 + 5,000 = 65,000 ms. An opening 30 days off
    // would need 2,592,000,000 ms, above the limit of 2,147,483,647, so the reload comes after
    // about 24.9 days, finds the restaurant closed and sets the next timer.
    const wait = Math.min(next.start_time.getTime() - now + REOPEN_DELAY, LONGEST_TIMEOUT);
    const reload = actionsOf('detail').restaurantDetail({ restaurantId });
    const timer = setTimeout(() => opening.isOver || dispatch(reload), wait);
    this.subscriptions.keep('opening', { remove: () => clearTimeout(timer) });
  }

  private *showMenu(sendEvent = false): Operation {
    const visit = this.visits.current;
    const { restaurantInfo, routerParams } = this.state;
    if (!restaurantInfo) return;
    const newest = this.visits.newest('menu');
    // Passing the heights reported so far lets rebuilt rows keep their size, as unchanged cards
    // don't report again.
    const menu = yield* call(buildMenu, restaurantInfo, routerParams, this.page?.goToHeights);
    // Read after the wait, since a card's height may have been stored in the meantime. keepEqual
    // then compares the new rows with those now on the page.
    const { fromYourSearchCategory, flatListData, dinnerNav } = this.state;
    if (!newest.isOver) this.setState(keepEqual({ fromYourSearchCategory, flatListData, dinnerNav }, menu));
    // Depends on the visit, not on being the newest build: a background reload that overtakes this
    // one logs nothing itself, and the page view would be lost.
    if (sendEvent && !visit.isOver) {
      const params = this.state.routerParams;
      const shown = { restaurantInfo, flatListData: menu.flatListData, routerParams: params };
      RestaurantDetailEvent.logRestaurantDetailPageViewed(shown);
    }
  }

  private handleLoadError(error: unknown, restaurantId: string): void {
    const isFirstLoad = this.state.networkRefresh;
    // Asks for the view event because a load that failed before its menu was built hasn't logged
    // one.
    const reload = () =>
      dispatch(actionsOf('detail').restaurantDetail({ restaurantId, needSendRDPViewEvent: true }));
    const visit = this.visits.current;
    handleRestaurantLoadError(error, { page: 'RestaurantDetail', visit, isFirstLoad, reload });
  }

  *getRdpRecommendationInfo(): Operation {
    const { restaurantInfo, routerParams, activeDiningOption } = this.state;
    if (!restaurantInfo) return;
    // The dining option was settled when the restaurant was put into the state, which is why
    // recommendations are requested after it.
    const query = { hdr_id: routerParams?.hdrID ?? null, dining_option: activeDiningOption };
    const response = yield* this.visits.load('recommendations', () =>
      TolvikRestaurantRecommendationWebService.get(restaurantInfo.id, query),
    );
    if (response)
      this.setState({ rdpRecommendationInfo: keepEqual(this.state.rdpRecommendationInfo, response) });
  }

  /** Reloads the restaurant in the background. */
  *refreshProduct(): Operation {
    const { restaurantInfo } = this.state;
    if (restaurantInfo) yield put(actionsOf('detail').getRestaurantInfo({ restaurantId: restaurantInfo.id }));
  }

  /** Reloads the restaurant if another page has loaded a different status for it. */
  *refreshRestaurantDetail(status: TolvikRestaurantStatusView): Operation {
    const { restaurantInfo } = this.state;
    if (restaurantInfo && status !== restaurantInfo.status) {
      yield* this.getRestaurantInfo({ restaurantId: restaurantInfo.id });
    }
  }

  // The menu

  *setFlatListDataHeight(index: number, height: number): Operation {
    const { flatListData } = this.state;
    const row = flatListData.data[index];
    if (!row || !goToIdOf(row)) return;
    // Stored before the comparison below, so that the height is remembered for the next build even
    // if the row already has it.
    this.page?.goToHeights.set(goToIdOf(row), height);
    if (row.height === height) return;
    // Only the measured row is replaced; the others stay the same objects.
    const data = flatListData.data.map((other) => (other === row ? { ...row, height } : other));
    this.setState({ flatListData: { ...flatListData, data } });
  }

  *setItemQuantity(
    restaurantId: string | null | undefined,
    itemId: string,
    maxAvailableQty: number | null,
  ): Operation {
    const { restaurantInfo, flatListData } = this.state;
    // A quantity reported for another restaurant, or before one is loaded, is dropped. A quantity
    // of 0 is how menuItemOSSHandle marks a dish as sold out.
    if (restaurantInfo && restaurantInfo.id === restaurantId && itemId) {
      this.setState(setMenuItemInventory({ restaurantInfo, flatListData, itemId, maxAvailableQty }));
    }
  }

  /** Marks an item as sold out. */
  *menuItemOSSHandle(itemId: string, itemName: string, silent = false): Operation {
    if (!silent) showSoldOutToast(itemName);
    yield* this.setItemQuantity(this.state.restaurantInfo?.id, itemId, 0);
  }

  *addNoRemainingItem(itemId: string): Operation {
    this.setState({ noneRemainingList: { ...this.state.noneRemainingList, [itemId]: true } });
  }

  *hideRemaining(itemId: string): Operation {
    this.setState(({ noneRemainingList }) => {
      delete noneRemainingList[itemId];
    });
  }

  /** An item no longer exists: closes its page or sheet. */
  *handleNotFoundError(): Operation {
    Navigation.message(PromptConfig.NOT_FOUND_ITEM, 'ERROR');
    yield* this.refreshProduct();
    // Goes back only if something lies over this page. When the menu itself reported the missing
    // dish, the customer stays on the restaurant.
    if (!isPageOnTop()) Navigation.goBack();
  }

  // Adding from the menu, without opening a dish's page

  *addItem({ item, categoryItem }: CardAdd): Operation {
    yield* this.quickAddToCart({ item, categoryItem });
  }

  /**
   * Like the other quick adds below, does nothing until a restaurant is loaded, because the add
   * needs its details.
   */
  *quickAddToCart(add: CardAdd): Operation {
    if (this.state.restaurantInfo) addFromMenu(add, this.state.restaurantInfo);
  }

  *quickAddToCartGoTos(add: CardAdd): Operation {
    if (this.state.restaurantInfo) addGoTo(add, this.state.restaurantInfo);
  }

  *quickAddToCartCrossSell(add: CrossSellAdd): Operation {
    if (this.state.restaurantInfo) addCrossSell(add, this.state.restaurantInfo);
  }

  *addItemGoTos(item: MenuItemSummary, categoryItem: MenuCard): Operation {
    if (this.state.restaurantInfo) tapGoToAdd({ item, categoryItem }, this.state.restaurantInfo);
  }

  *addToCartErrorHandle(error: unknown, reactions: QuickAddReactions): Operation {
    handleQuickAddError(error, reactions);
  }

  // The dining option, and other pages

  *setActiveDiningOption(change: { diningOption: TolvikDiningOptionView; isFromCart?: boolean }): Operation {
    const { diningOption } = change;
    this.setState({ activeDiningOption: diningOption });
    const kitchen = this.state.restaurantInfo?.hdr_info;
    // A change made in the cart isn't logged as a switch on this page, but the restaurant list is
    // told of it either way.
    if (kitchen && !change.isFromCart) {
      const source = DiningOptionPageSource.RDP;
      RLPEvent.diningOptionSwitched({ diningOption, source, HDR_Name: kitchen.name, HDR_ID: kitchen.id });
    }
    yield put(rlpActions.changeDiningOptionFromAnotherPage({ diningOption }));
  }

  *loadRDPRecommendationList(): Operation {
    yield* this.getRDPRecommendationList(this.state.restaurantInfo, this.state.routerParams);
  }

  /** Also for the page of a partner restaurant. */
  *getRDPRecommendationList(
    restaurantInfo: RestaurantDetailRecord | null,
    routerParams: RestaurantDetailRouteParams | null,
  ): Operation {
    yield* openCondensedList(restaurantInfo, routerParams);
  }

  /** Opens the About page. */
  @WithLoadingMask()
  *openHDRInfo(): Operation {
    // Read before the request, so the About page gets the restaurant that was shown when it was
    // asked for, even if a reload replaces it meanwhile.
    const { restaurantInfo: restaurant, routerParams } = this.state;
    const { hdrID, diningOption } = routerParams ?? {};
    if (!restaurant || !hdrID) return;
    const query = { time_zone: currentTimeZone() };
    const hdrInfo = yield* requestDuring(this.visits.current, () =>
      TolvikHDRWebService.restaurantInfo(hdrID, restaurant.id, query),
    );
    if (!hdrInfo || !diningOption) return;
    const restaurantRating = restaurant.restaurant_rating;
    Navigation.switch('AboutRestaurantPage', { restaurant, diningOption, hdrInfo, restaurantRating });
  }

  *switchToRDP(params: RestaurantDetailRouteParams): Operation {
    // Has to come first; done afterwards, it would take the customer away from the page just
    // opened.
    Navigation.switchToHomepage({ withoutWaiting: true });
    Navigation.switchV2({ name: 'RestaurantDetail', params });
  }
}

export const detailModule = register(new DetailModule('detail', initialState));
