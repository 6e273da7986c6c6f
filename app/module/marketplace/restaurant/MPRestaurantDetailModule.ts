/*
 * Runs the page of a Local restaurant, from entry to the menu on show. Entering resets the state,
 * asks for the location and loads the restaurant; getRestaurantDetail hands the menus to setMenus,
 * which measures them and ends in changeMenuHours. Later reloads take the same path. The rows of
 * all menus stay in listsOriginal and categoriesNavOriginal, while lists and categoriesNav hold
 * the chosen menu's part. Operations that wait keep the visit they began in and check it
 * afterwards, so a late answer doesn't change a newer page.
 */
import {
  call,
  delay,
  dispatch,
  Interval,
  Module,
  type Operation,
  put,
  register,
  requestDuring,
} from '@/framework';
import { AddressUtil } from '@/module/address';
import {
  AboutPageInformationType,
  handleRestaurantLoadError,
  restaurantDetailActions,
  showMenuSearch,
} from '@/module/restaurantDetail';
import type { RestaurantMenu } from '@/module/restaurantDetail/type';
import { rlpActions } from '@/module/restaurantList';
import { storage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import { currentTimeZone } from '@/platform/timeZone';
import { TolvikRestaurantWebService } from '@/service/api/TolvikRestaurantWebService';
import { WithLoadingMask } from '@/service/loadingMask';
import { Navigation } from '@/service/Navigation';
import { reloadInView } from '@/service/offerReload';
import { DiningOptionPageSource, RLPEvent } from '@/service/RLPEvent';
import { SessionService } from '@/service/SessionService';
import type { Coordinate } from '@/shared/Coordinate';
import type { Maybe } from '@/shared/format/Maybe';
import { keepEqual } from '@/shared/keepEqual';
import {
  TolvikDiningOptionView,
  TolvikRestaurantBrandCategoryView,
  TolvikRestaurantStatusView,
} from '@/shared/vocabulary';
import { mpRestaurantDetailActions } from '../index';
import { MPDUtils } from './MPDUtils';
import { MPRestaurantDetailEvent } from './MPRestaurantDetailEvent';
import { showCategoriesSheet, showLocalInfoSheet, showMoreInfoSheet } from './sheets';
import type { MPDListItem, MPRestaurantDetailRouteParams, MPRestaurantDetailState } from './type';

declare module '@/framework/modules' {
  interface ModuleTypes {
    mpRestaurantDetail: MPRestaurantDetailModule;
  }
}

/** Lets the page slide in before the phone may ask for its position. In ms. */
const ENTRY_DELAY = 500;
/**
 * The stored count starts at 0, so the sheet is shown at 0 and 1 and no longer at 2.
 */
const INTRODUCTION_SHOWINGS = 2;

/**
 * rdpLoading starts true, which holds back reload() until the first load has ended. networkRefresh
 * stays true until a restaurant has arrived, and so marks a failure as one of the first load.
 */
const initialState: MPRestaurantDetailState = {
  routerParams: null,
  activeDiningOption: TolvikDiningOptionView.DELIVERY,
  currentLocationData: null,
  restaurantInfo: null,
  moreInfoResponse: null,
  currentMenuHours: null,
  menuHoursList: [],
  categoriesNav: [],
  lists: [],
  categoriesNavOriginal: [],
  listsOriginal: [],
  rdpLoading: true,
  menuAvailableTime: null,
  networkRefresh: true,
};

const isPageOnTop = (): boolean => Navigation.currentRoute?.name === 'MPRestaurantDetail';

/**
 * Gives null rather than half a coordinate, so that ?? can move on to the next source.
 */
const coordinateOf = (
  place: Maybe<{ latitude?: Maybe<number>; longitude?: Maybe<number> }>,
): Coordinate | null =>
  place?.latitude && place.longitude ? { longitude: place.longitude, latitude: place.latitude } : null;

/** The page of a Local restaurant, which shows one of its menus at a time. */
class MPRestaurantDetailModule extends Module<'mpRestaurantDetail', MPRestaurantDetailState> {
  /** Where the customer was when the restaurant was last asked for; its times and fees depend on that. */
  private address: string | null = null;

  override *onEnter(routerParams: MPRestaurantDetailRouteParams = {}): Operation {
    // Taken before the first wait, because visits.current may be another visit afterwards.
    const visit = this.visits.current;
    const { id, diningOption } = routerParams;
    // The reset must come before the dining option, which it would overwrite. It also clears
    // restaurantInfo, so setActiveDiningOption logs no switch on entry.
    this.setState({ ...initialState, routerParams });
    if (diningOption) yield* this.setActiveDiningOption({ diningOption });
    if (!id) return;
    yield delay(ENTRY_DELAY);
    if (!visit.isOver) yield* this.checkLocationPermissions();
    // Comes after the load because the sheet is held back while restaurantInfo is null.
    if (!visit.isOver) yield* this.checkShowLocalRestaurantsHopUpCount();
  }

  override *onFocus(): Operation {
    // Coming back with a changed address reloads the page; coming back with the same one doesn't.
    if (this.state.restaurantInfo && this.address !== SessionService.addressLine) yield* this.reload();
  }

  @Interval(120)
  override *onTick(): Operation {
    yield* this.reload();
  }

  /** The restaurant may have opened or closed while the app was away. */
  override *onAppActive(): Operation {
    const reload = mpRestaurantDetailActions.onRefresh();
    if (this.state.restaurantInfo)
      reloadInView({ page: 'MPRestaurantDetail', visit: this.visits.current, reload });
  }

  override *onDestroy(): Operation {
    this.setState(initialState);
  }

  *resetRDPData(params: MPRestaurantDetailRouteParams): Operation {
    // onEnter reads visits.current at its start, so the new visit has to begin first.
    this.visits.start();
    yield* this.onEnter(params);
  }

  *onRefresh(): Operation {
    yield* this.getRestaurantDetail({});
  }

  /** Ends with the first load, whatever the customer allows. */
  *checkLocationPermissions(): Operation {
    const visit = this.visits.current;
    const isGranted = yield* call(() => AddressUtil.checkAndRequestLocationPermissions());
    // A refused permission gives null, and the load still follows, with the session address as its
    // one source of a location.
    const place = isGranted && !visit.isOver ? yield* call(() => AddressUtil.getCurrentLocation()) : null;
    if (visit.isOver) return;
    // Stored before the load, which reads currentLocationData for its request.
    if (place) this.setState({ currentLocationData: AddressUtil.getAddressFromLocation(place) });
    yield* this.getRestaurantDetail({ isFirstEnter: true });
  }

  *getRestaurantDetail({ isFirstEnter }: { isFirstEnter?: boolean }): Operation {
    const { id, hdrID, diningOption } = this.state.routerParams ?? {};
    if (!id) return;
    // Noted before the request, so after a failed reload onFocus doesn't ask again until the
    // address changes.
    this.address = SessionService.addressLine;
    const visit = this.visits.current;
    if (isFirstEnter) this.setState({ rdpLoading: true });
    // The session address goes first; the phone's position is used when that address has no
    // coordinate.
    const request = {
      hdr_id: hdrID || null,
      dining_option: diningOption ?? null,
      location: coordinateOf(SessionService.address) ?? coordinateOf(this.state.currentLocationData),
    };
    try {
      const restaurant = yield* this.visits.load('restaurant', () =>
        TolvikRestaurantWebService.get(id, request),
      );
      if (!restaurant) return;
      const menus = keepEqual(this.state.restaurantInfo?.menus, restaurant.menus ?? []);
      // Clears networkRefresh before the menus are measured, so an error in setMenus no longer
      // counts as a failed first load.
      this.setState({ restaurantInfo: { ...restaurant, menus }, networkRefresh: false });
      yield* this.setMenus(menus);
    } catch (error) {
      const isFirstLoad = this.state.networkRefresh;
      const reload = () => dispatch(mpRestaurantDetailActions.getRestaurantDetail({ isFirstEnter: true }));
      handleRestaurantLoadError(error, { page: 'MPRestaurantDetail', visit, isFirstLoad, reload });
    } finally {
      // Runs after the early return too. A visit that is over must leave the flag alone, since a
      // newer one may still be loading.
      if (!visit.isOver) this.setState({ rdpLoading: false });
    }
  }

  *changeMenuHours(menuName: string): Operation {
    const { restaurantInfo, menuHoursList, categoriesNavOriginal, listsOriginal } = this.state;
    const { categoriesNav, lists } = this.state;
    const menu = menuHoursList.find(({ name }) => name === menuName);
    if (!restaurantInfo || !menu) return;
    // The next opening goes last because getAvailableMenuTime takes the first later window in the
    // list. With 11:00-14:00 today and tomorrow at 11:00 as the next opening, 15:00 gives
    // tomorrow's.
    const windows = menu.operating_hours.concat(menu.next_available_operating_hour ?? []);
    // For a restaurant that isn't open menuAvailableTime is null, the same as for a menu that is
    // serving now.
    const isOpen = restaurantInfo.status === TolvikRestaurantStatusView.OPEN;
    const all = { categoriesNav: categoriesNavOriginal, lists: listsOriginal };
    this.setState({
      currentMenuHours: menuName,
      menuAvailableTime: isOpen ? MPDUtils.getAvailableMenuTime(windows) : null,
      ...keepEqual({ categoriesNav, lists }, MPDUtils.getRowsOfMenu(all, menuName)),
    });
    // Must follow setState, as the event reads the new menu's name and rows from this.state.
    MPRestaurantDetailEvent.logMPRestaurantDetailPageViewed(restaurantInfo, this.state);
  }

  /** Only the add follows this option; requests keep the route's. */
  *setActiveDiningOption(change: { diningOption: TolvikDiningOptionView; isFromCart?: boolean }): Operation {
    const { diningOption } = change;
    this.setState({ activeDiningOption: diningOption });
    // A switch is logged only for a restaurant with hdr_info, and not when it came from the cart.
    // The restaurant list is told in every case.
    const kitchen = this.state.restaurantInfo?.hdr_info;
    if (kitchen && !change.isFromCart) {
      const source = DiningOptionPageSource.RDP;
      RLPEvent.diningOptionSwitched({ diningOption, source, HDR_Name: kitchen.name, HDR_ID: kitchen.id });
    }
    yield put(rlpActions.changeDiningOptionFromAnotherPage({ diningOption }));
  }

  *checkShowLocalRestaurantsHopUpCount(): Operation {
    const count = storage.getNumber(StorageKey.LOCAL_RESTAURANTS_HOPUP_COUNT) ?? 0;
    // By now the load may have failed or the customer may have moved on. Neither uses up a
    // showing, as the count rises only after the sheet is shown.
    if (count >= INTRODUCTION_SHOWINGS || !this.state.restaurantInfo || !isPageOnTop()) return;
    showLocalInfoSheet();
    storage.set(StorageKey.LOCAL_RESTAURANTS_HOPUP_COUNT, count + 1);
  }

  @WithLoadingMask()
  *openMoreInfo(): Operation {
    const { restaurantInfo, routerParams } = this.state;
    if (!restaurantInfo) return;
    const query = {
      hdr_id: routerParams?.hdrID || null,
      time_zone: currentTimeZone(),
      dining_option: routerParams?.diningOption ?? TolvikDiningOptionView.DELIVERY,
    };
    const moreInfoResponse = yield* requestDuring(this.visits.current, () =>
      TolvikRestaurantWebService.restaurantInfo(restaurantInfo.id, query),
    );
    // Without an answer no sheet opens and no view is logged. The response is stored first, so it
    // is in the state when the sheet appears.
    if (!moreInfoResponse) return;
    this.setState({ moreInfoResponse });
    showMoreInfoSheet();
    yield* this.logRestaurantAboutPageViewed(AboutPageInformationType.More_Restaurant_Info);
  }

  *openMPDMenuModal(): Operation {
    showCategoriesSheet(this.state.categoriesNav.length);
    yield* this.logRestaurantAboutPageViewed(AboutPageInformationType.Menu_Categories);
  }

  *openMPMenuSearch(): Operation {
    const { restaurantInfo, menuHoursList, currentMenuHours } = this.state;
    const menuId = menuHoursList.find(({ name }) => name === currentMenuHours)?.id ?? null;
    showMenuSearch(restaurantInfo, { brandCategory: TolvikRestaurantBrandCategoryView.TOLVIK_LOCAL, menuId });
  }

  *loadMPRecommendationList(): Operation {
    yield put(
      restaurantDetailActions.getRDPRecommendationList(this.state.restaurantInfo, this.state.routerParams),
    );
  }

  *logRestaurantAboutPageViewed(type: AboutPageInformationType): Operation {
    const { restaurantInfo } = this.state;
    const hasItemsInCart = this.rootState.app.cart.cartInfo.cart_summary.item_count > 0;
    if (restaurantInfo)
      MPRestaurantDetailEvent.logRestaurantAboutPageViewed(restaurantInfo, hasItemsInCart, type);
  }

  *logMPItemClick(listItem: MPDListItem): Operation {
    // The click is reported with activeDiningOption, which can differ from the option of the
    // route.
    const { restaurantInfo, lists, activeDiningOption: diningOption } = this.state;
    if (restaurantInfo)
      MPRestaurantDetailEvent.logMPItemClick({ restaurantInfo, listItem, lists, diningOption });
  }

  private *reload(): Operation {
    // onFocus and onTick pass through this check; onRefresh goes straight to the load.
    if (!this.state.rdpLoading && isPageOnTop()) yield* this.getRestaurantDetail({});
  }

  /** Keeps the customer's menu as long as one of that name exists. */
  private *setMenus(menus: readonly RestaurantMenu[]): Operation {
    const visit = this.visits.newest('menus');
    // Measuring takes time, so the visit is checked afterwards and an outdated result is dropped
    // before it reaches the state.
    const all = yield* call(MPDUtils.getCategoriesNavAndLists, menus, this.state.routerParams);
    if (visit.isOver) return;
    const menuHoursList = MPDUtils.getMenuHoursList(menus);
    const menu = menuHoursList.find(({ name }) => name === this.state.currentMenuHours) ?? menuHoursList[0];
    // changeMenuHours reads all three from the state, so they must be stored before it runs.
    this.setState({ menuHoursList, categoriesNavOriginal: all.categoriesNav, listsOriginal: all.lists });
    if (menu) {
      yield* this.changeMenuHours(menu.name);
    } else {
      // With no named menu left, the rows of an earlier load must not stay on the page.
      this.setState({ currentMenuHours: '', categoriesNav: [], lists: [], menuAvailableTime: null });
    }
  }
}

export const mpRestaurantDetailModule = register(
  new MPRestaurantDetailModule('mpRestaurantDetail', initialState),
);
