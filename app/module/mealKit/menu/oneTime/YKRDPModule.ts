/*
 * Holds the state of the one-time meal kit menu: the weeks on offer, the selected week with its
 * menu and rows, the cart's program, orders under way and a waiting deep link. A load runs as a
 * chain: the weeks are fetched, one is chosen and stored, its menu is requested, and the rows are
 * built from that menu. Timer ticks, focus and app activation share one check that starts either a
 * first load or a refresh. The private `tab` exists from entering until destruction, and no menu
 * is requested without it. Since a customer, week or page can change during a request, most
 * results are checked again before they are used.
 */
import {
  actionsOf,
  call,
  Interval,
  Loading,
  Module,
  type Operation,
  put,
  register,
  requestDuring,
} from '@/framework';
import { currentTimeZone } from '@/platform/timeZone';
import { TolvikGeneralOrderWebService } from '@/service/api/TolvikGeneralOrderWebService';
import { TolvikYarrowbyCartWebService } from '@/service/api/TolvikYarrowbyCartWebService';
import { TolvikYarrowbyCycleMenuWebService } from '@/service/api/TolvikYarrowbyCycleMenuWebService';
import { TolvikYarrowbyCycleWebService } from '@/service/api/TolvikYarrowbyCycleWebService';
import { WithLoadingMask, withLoadingMask } from '@/service/loadingMask';
import { Navigation } from '@/service/Navigation';
import { TabsType } from '@/service/navigation/TabsType';
import { topPageVisit, topRouteVisit } from '@/service/navigation/topRouteVisit';
import { responseErrorCode } from '@/service/responseErrorCode';
import { signedInCustomer } from '@/service/unchanged';
import { deepEqual } from '@/shared/deepEqual';
import type { Maybe } from '@/shared/format/Maybe';
import { GlobalUtil } from '@/shared/GlobalUtil';
import { keepEqual } from '@/shared/keepEqual';
import type { TolvikYarrowbyCartProgramView } from '@/shared/vocabulary';
import { isDateIssue, YKCheckoutErrorHandle } from '../../checkout/YKCheckoutErrorHandle';
import { YKCartBannerActions, YKRDPActions, YKSSRDPActions } from '../../common/actions';
import { getCurrentDate } from '../../common/dates';
import type { DateOnly, YKCycleDataRecord, YKMenuFilterRecord } from '../../common/type';
import {
  buildRows,
  initialMenuState,
  isOld,
  isTabFocused,
  scrollToFirstItem,
  scrollToResults,
} from '../menuState';
import { YK_RDP_LOADING, type YKDeepLinkParams, type YKLinkValues, type YKRDPState } from '../type';
import { YKRDPEvent } from '../YKRDPEvent';
import { goToMealKitTab, openLinkedPage } from './navigation';
import { showDeliveryDateSheet } from './sheets';

declare module '@/framework/modules' {
  interface ModuleTypes {
    ykRdp: YKRDPModule;
  }
}

interface CycleLoad {
  /**
   * Preferred over the selected week, but it counts only if the response lists it.
   */
  cycleId?: Maybe<string>;
  /**
   * Loads the menu even if the week stays the same, and permits falling back to the first week.
   */
  fetchMenu?: boolean;
  /** Selects the first week, whichever is selected now. */
  getTheLatestCycle?: boolean;
  sendEvent?: boolean;
  /**
   * Lets a deep link that was stored before the tab opened choose the week after the normal load.
   */
  isFirstEnter?: boolean;
}

interface ReturnToMenu {
  cycleId?: Maybe<string>;
  cartProgram?: Maybe<TolvikYarrowbyCartProgramView>;
  isFromAddItems?: boolean;
}

/** What the module knows about the open tab. */
interface OpenTab {
  /** When the last menu request started. Absent again when the first load has failed. */
  timestamp?: number | undefined;
  /**
   * Kept for the whole visit, so that a repeated first load doesn't report the page view twice.
   */
  isViewReported?: boolean;
}

const initialState: YKRDPState = {
  ...initialMenuState,
  ykCycleData: null,
  trackingBanner: [],
  cartProgram: null,
  deepLinkParams: null,
  isHandledDeepLink: false,
  selectedCycleDeliveryDate: {},
};

const today = () => ({ current_date: getCurrentDate() });

/** The response tells of the customer too, so it is asked for again when a login or logout has overtaken it. */
async function loadCycles(): Promise<YKCycleDataRecord> {
  // Taken before the request, so that a change of customer in the meantime shows afterwards and
  // starts the call over.
  const customer = signedInCustomer();
  const cycles = await TolvikYarrowbyCycleWebService.listActiveCycle(today());
  return customer.isOver ? loadCycles() : cycles;
}

/**
 * Gives the id back only if the response lists that week, so the result doubles as a check. It is
 * undefined when there are no weeks.
 */
const findListed = ({ cycles }: YKCycleDataRecord, cycleId: Maybe<string>): string | undefined =>
  cycles?.find(({ id }) => id === cycleId)?.id;

/** The weeks on offer, and the menu of customers who don't subscribe. */
export class YKRDPModule extends Module<'ykRdp', YKRDPState> {
  private tab: OpenTab | null = null;

  override *onEnter(): Operation {
    this.tab = {};
    yield* this.firstFetch();
  }

  /** Runs again, at the next opportunity, when it has failed. */
  @Loading(YK_RDP_LOADING)
  *firstFetch(): Operation {
    const { tab } = this;
    if (!tab) return;
    const visit = this.visits.current;
    // Holds back refreshWhenDue while this load runs. The finally block lifts it after a failure
    // too, because otherwise no later tick could try again.
    this.setState({ isEntered: false });
    try {
      yield* this.getYKCycles({ fetchMenu: true, sendEvent: !tab.isViewReported, isFirstEnter: true });
    } catch (error) {
      // A failure that arrives after the visit has ended is dropped, and the state is left to
      // whatever visit follows.
      if (visit.isOver) return;
      // getMenuData sets the time before its request, so a failed load would pass for a recent
      // one. Clearing it makes refreshWhenDue choose firstFetch again.
      tab.timestamp = undefined;
      throw error;
    } finally {
      if (!visit.isOver) this.setState({ isEntered: true });
    }
  }

  @Interval(30)
  override *onTick(): Operation {
    yield* this.refreshWhenDue();
  }

  override *onFocus(): Operation {
    // Until a menu has been requested, reporting the view is left to the first load, which does so
    // in setActiveCycle.
    if (this.tab?.timestamp) YKRDPEvent.rdpPageViewed('normal');
    yield put(YKCartBannerActions.getCartBanner());
    yield* this.refreshWhenDue();
  }

  override *onAppActive(): Operation {
    yield* this.refreshWhenDue();
  }

  override *onDestroy(): Operation {
    this.tab = null;
    // Everything is reset except the weeks, which are still there when the tab is opened again.
    this.setState({ ...initialState, ykCycleData: this.state.ykCycleData });
  }

  /**
   * By default no page view is sent, so the refreshes started by refreshWhenDue don't count as
   * views.
   */
  *onRefresh(sendEvent = false): Operation {
    yield put(actionsOf('main').listRefresh());
    yield* this.getYKCycles({ fetchMenu: true, sendEvent });
  }

  *getYKCycles({ cycleId, fetchMenu, getTheLatestCycle, sendEvent, isFirstEnter }: CycleLoad): Operation {
    // The turn is taken before the request goes out, so overlapping calls are ranked by their
    // start and not by their response. A call that is refused its turn stores nothing and goes on
    // with the weeks already in the state.
    const takeTurn = this.visits.inOrder('weeks');
    const response = yield* call(loadCycles);
    if (takeTurn()) {
      yield put(actionsOf('main').setYKBrandAsset(response.brand_asset));
      this.setState({ ykCycleData: keepEqual(this.state.ykCycleData, response) });
    }
    const ykCycleData = this.state.ykCycleData ?? response;
    // Subscribers stop here: no week is chosen and no menu is loaded for them.
    if (ykCycleData.has_active_yk_subscription) {
      yield put(actionsOf('profile').updateSubscribeFlag(true));
      return;
    }

    const { activeCycleId: current } = this.state;
    // With weeks A, B and C listed and B selected, a refresh keeps B. If B is no longer listed, a
    // call with fetchMenu moves to A, while one without it chooses nothing and leaves the
    // selection alone.
    const wanted = findListed(ykCycleData, cycleId || current);
    const chosen = getTheLatestCycle || (fetchMenu && !wanted) ? ykCycleData.cycles?.[0]?.id : wanted;
    if (chosen) {
      // A changed week needs its menu only while the tab is open; otherwise just the selection is
      // stored.
      const fetchMenuData = fetchMenu || (!!this.tab && chosen !== current);
      yield* this.setActiveCycle({ activeCycleId: chosen, fetchMenuData, sendEvent });
    } else if (fetchMenu) {
      // Reached only when the response lists no weeks at all. The menu of the week selected
      // earlier, if there is one, is then loaded again.
      yield* this.getMenuData();
    }

    // Comes after the normal choice, so the linked week is the one that stays selected. If it
    // isn't listed, the link remains in the state.
    const linked = isFirstEnter && findListed(ykCycleData, this.state.deepLinkParams?.cycle_id);
    if (linked) yield* this.showLinkedWeek(linked);
  }

  *setActiveCycle(choice: {
    activeCycleId: string;
    fetchMenuData?: boolean;
    sendEvent?: boolean;
  }): Operation {
    const { activeCycleId } = choice;
    // Compared before the state is written, because the scroll at the end needs the answer too.
    // Choosing the same week again keeps the filter and the scroll position.
    const hasChanged = activeCycleId !== this.state.activeCycleId;
    if (hasChanged) this.setState({ activeCycleId, filterData: null });
    if (choice.sendEvent) {
      const { userInfo } = this.rootState.app.user;
      const { ykCycleData } = this.state;
      YKRDPEvent.getNoneSubscribedCommonAttributes({ ykCycleData, activeCycleId, userInfo });
      YKRDPEvent.rdpPageViewed('normal');
      if (this.tab) this.tab.isViewReported = true;
    }
    if (choice.fetchMenuData) yield* this.getMenuData();
    if (hasChanged && this.state.listData.length > 0) scrollToFirstItem();
  }

  *getMenuData(): Operation {
    const { activeCycleId } = this.state;
    if (!activeCycleId || !this.tab) return;
    // Set before the request, so the menu's age counts from the start and a slow response doesn't
    // make another refresh due at once.
    this.tab.timestamp = Date.now();
    const menuData = yield* requestDuring(this.visits.current, () =>
      TolvikYarrowbyCycleMenuWebService.menu(activeCycleId, today()),
    );
    // If week B is selected while the menu of week A is loading, A's response is dropped here and
    // can't appear under B.
    if (!menuData || activeCycleId !== this.state.activeCycleId) return;
    // menuCycleId tells which week the stored menu belongs to, since activeCycleId changes before
    // the new menu arrives.
    this.setState({ menuData, menuCycleId: activeCycleId });
    yield* this.setListData();
  }

  *getMenuDataFromShopCart({ cycleId, cartProgram, isFromAddItems }: ReturnToMenu = {}): Operation {
    const page = topRouteVisit();
    yield* this.getYKCycles({ cycleId, fetchMenu: true });
    // Customers who left the page during the load aren't pulled to the menu, and the cart's
    // program isn't stored either.
    if (page.isOver) return;
    scrollToFirstItem();
    goToMealKitTab(isFromAddItems ? 'YK Cart' : 'Message Hopup');
    // The tab may only be opening, and its menu is to keep the cart's program.
    yield* this.setCartProgram({ cartProgram, forceUpdate: true });
  }

  *setFilterData(filterData: YKMenuFilterRecord | null): Operation {
    // An equal filter neither rebuilds the rows nor moves the list.
    if (deepEqual(filterData, this.state.filterData)) return;
    this.setState({ filterData });
    yield* this.setListData();
    yield* scrollToResults(this);
  }

  *setListData(): Operation {
    const rows = yield* buildRows(this, false);
    if (rows) this.setState(rows);
  }

  *setCartProgram(choice: {
    cartProgram?: Maybe<TolvikYarrowbyCartProgramView>;
    forceUpdate?: boolean;
  }): Operation {
    // Without an open tab the program is ignored unless forced. A missing program clears the
    // stored one.
    if (this.tab || choice.forceUpdate) this.setState({ cartProgram: choice.cartProgram ?? null });
  }

  *getTrackOrders(): Operation {
    const { userInfo } = this.rootState.app.user;
    // Nothing is requested for guests and subscribers, and the banner keeps what it had.
    if (!userInfo || userInfo.has_active_yk_subscription) return;
    const request = { time_zone: currentTimeZone(), page_source: 'YARROWBY_RDP' } as const;
    const loadOrders = () => TolvikGeneralOrderWebService.getTrackingBanner(request);
    // Tied to the signed-in customer as well as to its key; without a response the present banner
    // stays.
    const response = yield* this.visits.load('orders under way', loadOrders, signedInCustomer());
    if (!response) return;
    const orders = response.tracking_banner_orders ?? [];
    this.setState({ trackingBanner: orders.filter((order) => GlobalUtil.checkIsYK(order.brand_category)) });
  }

  *clearTrackOrders(): Operation {
    this.setState({ trackingBanner: [] });
  }

  *setDeepLinkParams(deepLinkKey: string, values: YKLinkValues): Operation {
    const link = { ...values, deepLinkKey };
    // With the meal kit tab in the tab bar the link is followed at once. Otherwise it waits in the
    // state, marked as not handled.
    if (Navigation.getTabsData()?.routeNames.includes(TabsType.Yarrowby)) {
      goToMealKitTab('Deeplink');
      yield* this.handleDeepLink(link);
    } else {
      this.setState({ deepLinkParams: link, isHandledDeepLink: false });
    }
  }

  *handleDeepLink(link: YKDeepLinkParams): Operation {
    const { cycle_id } = link;
    this.setState({ isHandledDeepLink: true });
    // Remembered before the weeks load, so that the linked page opens only if the customer is
    // still where they were.
    const page = topPageVisit();
    const cycleData = yield* call(loadCycles);
    const isSubscriber = cycleData.has_active_yk_subscription;
    if (cycle_id) {
      // A link to a week that isn't listed ends here, without opening its page. A link that names
      // no week skips this block and goes straight to the page.
      if (!findListed(cycleData, cycle_id)) return;
      if (isSubscriber && this.rootState.app.ykSSRdp.isEntered) {
        yield put(YKSSRDPActions.setActiveCycle({ activeCycleId: cycle_id }));
        yield* this.clearDeepLinkParams();
      } else if (!isSubscriber && this.tab) {
        yield* this.showLinkedWeek(cycle_id);
      } else {
        // The menu concerned isn't open yet, so the link is kept. For customers without a
        // subscription, the first load of getYKCycles picks it up.
        this.setState({ deepLinkParams: link, isHandledDeepLink: true });
      }
    }
    if (!page.isOver) openLinkedPage(link, isSubscriber);
  }

  *clearDeepLinkParams(): Operation {
    this.setState({ deepLinkParams: null });
  }

  @WithLoadingMask()
  *showDeliveryDateHopup(defaultDate: DateOnly, cycleId: string): Operation {
    const response = yield* requestDuring(this.visits.current, () =>
      TolvikYarrowbyCycleMenuWebService.listDeliveryDate(cycleId, today()),
    );
    const deliveryDateList = response?.delivery_dates;
    // The customer may have switched tabs while the dates were loading, and an empty list has
    // nothing to choose from.
    if (deliveryDateList?.length && isTabFocused())
      showDeliveryDateSheet({ deliveryDateList, defaultDate, cycleId });
  }

  *setDeliveryDate(choice: { date: DateOnly; cycleId: string; fromCheckout?: boolean }): Operation {
    const { date, cycleId } = choice;
    // Must be read before the first wait, while the date sheet is still the top route.
    const sheet = topRouteVisit();
    const cart = this.rootState.app.ykCartBanner.cartBanner;
    // The cart is updated only if it has no week yet or has this one. With a cart for week A, a
    // date for week B is just remembered in the state.
    if (cart && (!cart.cycle_id || cart.cycle_id === cycleId)) {
      const request = { delivery_date: date, ...today() };
      try {
        yield* withLoadingMask(call(() => TolvikYarrowbyCartWebService.updateDeliveryDate(request)));
      } catch (error) {
        // Once the sheet has been left, a failure is dropped without a message and the date isn't
        // stored.
        if (sheet.isOver) return;
        const issueCode = responseErrorCode(error);
        if (!isDateIssue(issueCode)) throw error;
        // Returning here leaves the sheet open and the old date in place. Errors that don't
        // concern the date are thrown on.
        return YKCheckoutErrorHandle.handleDeliveryDateError({ issueCode });
      }
    }
    if (!choice.fromCheckout) sheet.close();
    // Reached only after the cart has accepted the date or needed no update. The dates chosen for
    // other weeks are kept.
    this.setState({
      selectedCycleDeliveryDate: { ...this.state.selectedCycleDeliveryDate, [cycleId]: date },
    });
  }

  /**
   * The link is cleared last, so if the menu fails to load it is still there for the next first
   * load.
   */
  private *showLinkedWeek(activeCycleId: string): Operation {
    yield* this.setActiveCycle({ activeCycleId, fetchMenuData: true, sendEvent: true });
    yield* this.clearDeepLinkParams();
  }

  private *refreshWhenDue(): Operation {
    // The isEntered check keeps a refresh from starting beside a first load that is still running.
    if (!this.tab || !this.state.isEntered || !isTabFocused()) return;
    const { timestamp } = this.tab;
    if (!timestamp) yield put(YKRDPActions.firstFetch());
    else if (isOld(timestamp)) yield put(YKRDPActions.onRefresh());
  }
}

export const ykRdpModule = register(new YKRDPModule('ykRdp', initialState));
