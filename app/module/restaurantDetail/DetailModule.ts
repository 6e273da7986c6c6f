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
  SilentOnNetworkConnectionError,
} from '@/framework';
import { cartActions } from '@/module/cart';
import { MealUtil } from '@/module/meal';
import { pickUpActions, restaurantActions, rlpActions } from '@/module/restaurantList';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { currentTimeZone } from '@/platform/timeZone';
import { TolvikHDRWebService } from '@/service/api/TolvikHDRWebService';
import { TolvikRestaurantRecommendationWebService } from '@/service/api/TolvikRestaurantRecommendationWebService';
import { TolvikRestaurantWebService } from '@/service/api/TolvikRestaurantWebService';
import { WithLoadingMask, withLoadingMask } from '@/service/loadingMask';
import { Navigation } from '@/service/Navigation';
import { TabsType } from '@/service/navigation/TabsType';
import { DiningOptionPageSource, RLPEvent } from '@/service/RLPEvent';
import { deepEqual } from '@/shared/deepEqual';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { PromptConfig } from '@/shared/PromptConfig';
import {
  TolvikDiningOptionView,
  TolvikGetRLPRecommendationRequest$Source,
  TolvikRestaurantStatusView,
} from '@/shared/vocabulary';
import { checkIsCustomization, getCartItemQty, restaurantLines } from './cartLines';
import { brandCategoryOf, getCondensedRows, suggestedRows } from './condensedList';
import { type DetailState, initialState } from './DetailState';
import { handleLoadError } from './errors';
import { categoriesOf } from './menuEntry';
import {
  getCategoryNav,
  getFromYourSearchCategory,
  getItemList,
  goToIdOf,
  regularCategoriesOf,
  setMenuItemInventory,
} from './menuRows';
import {
  isPageOnTop,
  lastingParams,
  openGoToSheet,
  routeParamsOfPage,
  setRouteRestaurant,
} from './navigation';
import { addCrossSell, addFromMenu, addGoTo, type CardAdd, type CrossSellAdd } from './quickAdd';
import { handleQuickAddError, type QuickAddReactions } from './quickAddErrors';
import { RestaurantDetailEvent } from './RestaurantDetailEvent';
import { completeLinkParams, getActiveDiningOption, isOpenAt, isSameStatus } from './restaurantStatus';
import { showCondensedList, showScheduleRDPHopUp, showSoldOutToast } from './sheets';
import {
  INIT_RDP_STATE,
  type MenuCard,
  type MenuItemSummary,
  RDP_SCROLL_TO_CATEGORY,
  RDP_SCROLL_TO_TOP,
  type RestaurantDetailRecord,
  type RestaurantDetailRouteParams,
  RestaurantDetailSourceType,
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
  checkShowScheduleRDPHopUp?: boolean;
  needSendRDPViewEvent?: boolean;
}

interface PageLoad extends Omit<RestaurantLoad, 'newRouteParams'> {
  /** Empties the page first. */
  clearDataAll?: boolean;
  /** Also resets the list's own state. */
  initRDPState?: boolean;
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
}

const newPage = (params: RestaurantDetailRouteParams): OpenPage => ({
  id: params.id,
  routeParams: lastingParams(params),
  goToHeights: new Map(),
});

/** The page of one of our own restaurants. A visit also ends when another restaurant is loaded into the page. */
class DetailModule extends Module<'detail', DetailState> {
  private page: OpenPage | null = null;

  override *onEnter(params: RestaurantDetailRouteParams = {}): Operation {
    this.page = newPage(params);
    this.setState({ ...initialState, routerParams: params });
    // The header tells whether the restaurant list has partner restaurants too.
    const isPickup = params.diningOption === TolvikDiningOptionView.PICKUP;
    if (this.rootState.app[isPickup ? 'pickUp' : 'restaurant'].rlpShowBrandCategoryToggle === undefined) {
      yield put(isPickup ? pickUpActions.getAllData() : restaurantActions.getRestaurants());
    }
    if (params.id) {
      const load = { restaurantId: params.id, needSendRDPViewEvent: true, checkShowScheduleRDPHopUp: true };
      yield* this.restaurantDetail(load);
    }
  }

  override *onFocus(): Operation {
    PageSources.rlpViewedPageSource = RestaurantListingViewed$PageSource.RDP;
    if (Navigation.prevRoute?.name === 'Meal') return;
    yield put(cartActions.getCartSummary());
    // An opener that loads another restaurant itself does so within this turn.
    yield delay(0);
    yield* this.followRoute();
  }

  @Interval(120)
  override *onTick(): Operation {
    const { restaurantIsOpen, restaurantInfo } = this.state;
    if (!restaurantIsOpen || !restaurantInfo || !isPageOnTop()) return;
    yield* this.getRestaurantInfo({ restaurantId: restaurantInfo.id });
    yield* this.getRdpRecommendationInfo();
  }

  override *onDestroy(): Operation {
    this.page = null;
    this.setState(initialState);
  }

  *onRefresh(restaurantId: string): Operation {
    yield* this.restaurantDetail({ restaurantId });
  }

  /** Loads the whole page: the restaurant with its menu, then the recommendations. */
  *restaurantDetail({ clearDataAll, initRDPState, routerParams, ...load }: PageLoad): Operation {
    if (load.restaurantId !== this.page?.id) this.changeRestaurant(load.restaurantId);
    const visit = this.visits.current;
    if (clearDataAll) this.setState({ ...initialState, routerParams: routeParamsOfPage() });
    if (routerParams) this.setState({ routerParams: lastingParams(routerParams) });
    if (initRDPState) DeviceEvents.emit(INIT_RDP_STATE);
    try {
      yield* this.getRestaurantInfo({ ...load, newRouteParams: routerParams });
      if (!visit.isOver) yield* this.getRdpRecommendationInfo();
    } finally {
      if (!visit.isOver && this.state.restaurantInfo) yield* this.finishPageLoad();
    }
  }

  @SilentOnNetworkConnectionError()
  *getRestaurantInfo(load: RestaurantLoad): Operation {
    const { restaurantId, newRouteParams } = load;
    if (restaurantId !== this.page?.id) return;
    const visit = this.visits.current;
    const { hdrID: hdr_id = null, diningOption: dining_option = null } = this.state.routerParams ?? {};
    yield put(actionsOf('main').getBrowseETATest());
    try {
      const request = { hdr_id, dining_option, location: null };
      const restaurant = yield* call(() => TolvikRestaurantWebService.get(restaurantId, request));
      if (visit.isOver) return;
      if (newRouteParams?.isFromConflictHDR && restaurant.status !== TolvikRestaurantStatusView.OPEN) {
        Navigation.switchToHomepage({ routeName: TabsType.RLP });
        return;
      }
      yield* this.setRestaurant(restaurant, newRouteParams);
      if (newRouteParams?.isFromConflictHDR) resumeAfterAddressChange(newRouteParams, restaurant);
      if (load.checkShowScheduleRDPHopUp) showScheduleRDPHopUp(restaurant);
      yield* this.setMenu(restaurant, load.needSendRDPViewEvent);
    } catch (error) {
      if (!visit.isOver) handleLoadError(error, restaurantId, this.state.networkRefresh);
    }
  }

  *getRdpRecommendationInfo(): Operation {
    const { restaurantInfo, routerParams, activeDiningOption } = this.state;
    if (!restaurantInfo) return;
    const visit = this.visits.current;
    const query = { hdr_id: routerParams?.hdrID ?? null, dining_option: activeDiningOption };
    try {
      const response = yield* call(() =>
        TolvikRestaurantRecommendationWebService.get(restaurantInfo.id, query),
      );
      if (!visit.isOver) this.setState({ rdpRecommendationInfo: response });
    } catch (error) {
      if (!visit.isOver) throw error;
    }
  }

  /** Reloads the restaurant in the background. */
  *refreshProduct(): Operation {
    const { restaurantInfo } = this.state;
    if (restaurantInfo) yield put(actionsOf('detail').getRestaurantInfo({ restaurantId: restaurantInfo.id }));
  }

  /** Reloads the restaurant if another page has loaded a different status for it. */
  *refreshRestaurantDetail(status: string): Operation {
    const { restaurantInfo } = this.state;
    if (restaurantInfo && !isSameStatus(status, restaurantInfo.status)) {
      yield* this.getRestaurantInfo({ restaurantId: restaurantInfo.id });
    }
  }

  /** An item no longer exists: closes its page or sheet. */
  *handleNotFoundError(): Operation {
    Navigation.message(PromptConfig.NOT_FOUND_ITEM, 'ERROR');
    yield* this.refreshProduct();
    if (!isPageOnTop()) Navigation.goBack();
  }

  *setItemQuantity(
    restaurantId: string | null | undefined,
    itemId: string,
    maxAvailableQty: number | null,
  ): Operation {
    const { restaurantInfo, flatListData } = this.state;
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

  *setFlatListDataHeight(index: number, height: number): Operation {
    const { flatListData } = this.state;
    const row = flatListData.data[index];
    if (!row || !goToIdOf(row)) return;
    this.page?.goToHeights.set(goToIdOf(row), height);
    if (row.height === height) return;
    const data = flatListData.data.map((other) => (other === row ? { ...row, height } : other));
    this.setState({ flatListData: { ...flatListData, data } });
  }

  *addItem({ item, categoryItem }: CardAdd): Operation {
    yield* this.quickAddToCart({ item, categoryItem });
  }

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
    const { go_tos_menu_item_info: saved, max_available_qty: limit } = item;
    if (!saved?.should_hop_up && MealUtil.isItemSoldOut(limit)) return;
    const lines = restaurantLines(this.rootState.app.cart.cartInfo, this.state.restaurantInfo?.id);
    if (saved?.should_hop_up || checkIsCustomization(lines, item.id, saved?.options)) {
      openGoToSheet(item, categoryItem, 'add');
    } else if (limit != null && getCartItemQty(lines, item.id) >= limit) {
      yield* this.addNoRemainingItem(item.id);
    } else {
      yield* this.quickAddToCartGoTos({ item, categoryItem });
    }
  }

  *addToCartErrorHandle(error: unknown, reactions: QuickAddReactions): Operation {
    handleQuickAddError(error, reactions);
  }

  *setActiveDiningOption(change: { diningOption: TolvikDiningOptionView; isFromCart?: boolean }): Operation {
    const { diningOption } = change;
    this.setState({ activeDiningOption: diningOption });
    const kitchen = this.state.restaurantInfo?.hdr_info;
    if (kitchen && !change.isFromCart) {
      const source = DiningOptionPageSource.RDP;
      RLPEvent.diningOptionSwitched({ diningOption, source, HDR_Name: kitchen.name, HDR_ID: kitchen.id });
    }
    yield put(rlpActions.changeDiningOptionFromAnotherPage({ diningOption }));
  }

  *loadRDPRecommendationList(): Operation {
    yield* this.getRDPRecommendationList(this.state.restaurantInfo, this.state.routerParams);
  }

  /** Opens the condensed restaurant list, also for the page of a partner restaurant. */
  *getRDPRecommendationList(
    restaurantInfo: RestaurantDetailRecord | null,
    routerParams: RestaurantDetailRouteParams | null,
  ): Operation {
    if (!routerParams?.diningOption) return;
    const opener = Navigation.currentRoute?.key;
    const request = {
      source: TolvikGetRLPRecommendationRequest$Source.RDP,
      dining_option: routerParams.diningOption,
      hdr_id: routerParams.hdrID ?? null,
      cart_restaurant_brand_ids: null,
    };
    const response = yield* withLoadingMask(
      call(() => TolvikRestaurantWebService.getRLPRecommendationV2(request)),
    );
    if (Navigation.currentRoute?.key !== opener) return;
    const restaurants = response.recommended_restaurants ?? [];
    const rows = getCondensedRows(restaurants, restaurantInfo?.id, this.rootState.app.cart.cartInfo);
    showCondensedList(rows, routerParams);
    const shown = { rlpOpenList: suggestedRows(rows), brandCategory: brandCategoryOf(restaurants) };
    RestaurantDetailEvent.logCondensedRLPViewed({ ...shown, restaurantInfo, routerParams });
  }

  /** Opens the About page. */
  @WithLoadingMask()
  *openHDRInfo(): Operation {
    const { restaurantInfo: restaurant, routerParams } = this.state;
    const { hdrID, diningOption } = routerParams ?? {};
    if (!restaurant || !hdrID) return;
    const visit = this.visits.current;
    const query = { time_zone: currentTimeZone() };
    const hdrInfo = yield* call(() => TolvikHDRWebService.restaurantInfo(hdrID, restaurant.id, query));
    if (visit.isOver || !diningOption) return;
    const restaurantRating = restaurant.restaurant_rating;
    Navigation.switch('AboutRestaurantPage', { restaurant, diningOption, hdrInfo, restaurantRating });
  }

  *switchToRDP(params: RestaurantDetailRouteParams): Operation {
    Navigation.switchToHomepage({ withoutWaiting: true });
    Navigation.switchV2({ name: 'RestaurantDetail', params });
  }

  /** Another restaurant takes the place of the one in the page. */
  private changeRestaurant(id: string): void {
    this.visits.start();
    setRouteRestaurant(id);
    this.page = newPage({ ...routeParamsOfPage(), id });
  }

  /** The page may have been returned to with other parameters, or for another restaurant. */
  private *followRoute(): Operation {
    const { page } = this;
    const routerParams = routeParamsOfPage();
    if (!page || !isPageOnTop() || deepEqual(routerParams, page.routeParams)) return;
    const { id } = routerParams;
    if (id && id !== page.id) {
      const load = { clearDataAll: true, initRDPState: true, needSendRDPViewEvent: true };
      yield* this.restaurantDetail({ ...load, restaurantId: id, routerParams });
    } else {
      page.routeParams = routerParams;
      this.setState({ routerParams });
    }
  }

  private *setRestaurant(restaurant: RestaurantDetailRecord, asked?: RestaurantDetailRouteParams): Operation {
    const { restaurantInfo: previous, activeDiningOption: active, routerParams: params } = this.state;
    const isBareLink = params?.source === RestaurantDetailSourceType.DEEP_LINK && !params.diningOption;
    const routerParams = isBareLink ? completeLinkParams(params, restaurant) : params;
    const long_description = restaurant.long_description || previous?.long_description || '';
    const now = new Date();
    const periods = restaurant.operating_hours ?? [];
    this.setState({
      restaurantInfo: { ...restaurant, long_description },
      restaurantIsOpen: isOpenAt(periods, now),
      networkRefresh: false,
      routerParams,
      activeDiningOption: getActiveDiningOption({
        restaurant,
        previous,
        active,
        requested: asked?.activeDiningOption,
        routeOption: routerParams?.diningOption,
        cart: this.rootState.app.cart.cartInfo,
      }),
    });

    const opening = this.visits.newest('opening');
    const next = periods.find(({ start_time }) => start_time > now);
    if (this.state.restaurantIsOpen || !next) return;
    const wait = Math.min(next.start_time.getTime() - now.getTime() + REOPEN_DELAY, LONGEST_TIMEOUT);
    const reload = actionsOf('detail').restaurantDetail({ restaurantId: restaurant.id });
    const timer = setTimeout(() => opening.isOver || dispatch(reload), wait);
    this.subscriptions.keep('opening', { remove: () => clearTimeout(timer) });
  }

  private *setMenu(restaurantInfo: RestaurantDetailRecord, sendEvent = false): Operation {
    const visit = this.visits.current;
    const build = this.visits.newest('menu');
    const fromYourSearchCategory = getFromYourSearchCategory(restaurantInfo, this.state.routerParams);
    // The search's matches take the place of the Go-To's and the popular dishes.
    const categories = (fromYourSearchCategory ? regularCategoriesOf : categoriesOf)(restaurantInfo);
    const list = yield* call(getItemList, { categories, restaurantInfo, fromYourSearchCategory });
    const data = list.data.map((row) => ({
      ...row,
      height: this.page?.goToHeights.get(goToIdOf(row)) ?? row.height,
    }));
    const flatListData = { ...list, data };
    if (!build.isOver)
      this.setState({ fromYourSearchCategory, flatListData, dinnerNav: getCategoryNav(data) });
    if (sendEvent && !visit.isOver) {
      const { routerParams } = this.state;
      RestaurantDetailEvent.logRestaurantDetailPageViewed({ restaurantInfo, flatListData, routerParams });
    }
  }

  private *finishPageLoad(): Operation {
    const { routerParams } = this.state;
    if (routerParams?.startOfMenu === 'true') {
      DeviceEvents.emit(RDP_SCROLL_TO_CATEGORY);
      this.setState({ routerParams: { ...routerParams, startOfMenu: 'false' } });
    }
    DeviceEvents.emit(EventKeysConfig.RDP_CAROUSEL_CLEAR);
    this.setState({ loading: false });
  }
}

/** Returns to the page, and repeats the add that led to the address change unless another kitchen cooks now. */
function resumeAfterAddressChange(
  params: RestaurantDetailRouteParams,
  restaurant: RestaurantDetailRecord,
): void {
  // A customer who had no address had no kitchen either.
  if (!params.preHdrId || params.preHdrId === restaurant.hdr_info?.id) {
    params.addToCartCallback?.();
  } else {
    DeviceEvents.emit(RDP_SCROLL_TO_TOP);
  }
  Navigation.switch('RestaurantDetail', lastingParams(params));
}

export const detailModule = register(new DetailModule('detail', initialState));
