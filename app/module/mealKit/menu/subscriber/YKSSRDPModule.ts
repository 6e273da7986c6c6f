import {
  actionsOf,
  call,
  dispatch,
  dispatchSilently,
  Interval,
  Loading,
  Module,
  NetworkConnectionException,
  type Operation,
  put,
  register,
  requestDuring,
} from '@/framework';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { currentTimeZone } from '@/platform/timeZone';
import { AccountWebService } from '@/service/api/AccountWebService';
import { TolvikYarrowbyCycleMenuWebService } from '@/service/api/TolvikYarrowbyCycleMenuWebService';
import { TolvikYarrowbySubscriptionPeriodWebService } from '@/service/api/TolvikYarrowbySubscriptionPeriodWebService';
import { withLoadingMask } from '@/service/loadingMask';
import { Navigation } from '@/service/Navigation';
import { TabsType } from '@/service/navigation/TabsType';
import { topRouteVisit } from '@/service/navigation/topRouteVisit';
import { offerReload } from '@/service/offerReload';
import { deepEqual } from '@/shared/deepEqual';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import type { Maybe } from '@/shared/format/Maybe';
import { YKManageOrderActions, YKRDPActions, YKSSRDPActions } from '../../common/actions';
import { getCurrentDate } from '../../common/dates';
import {
  addEdit,
  dropMovedWindows,
  getActivePeriodDetail,
  getTargetPeriodDetail,
  isEditable,
  modifyPeriodItems,
  type PeriodItemChange,
} from '../../common/periods';
import type {
  YKMenuFilterRecord,
  YKPeriodEdit,
  YKPeriodEdits,
  YKPeriodListRecord,
  YKPeriodRecord,
} from '../../common/type';
import type { YKActiveSubscriptionRecord } from '../../subscription/type';
import { YKLandingPageErrorHandle } from '../../subscription/YKLandingPageErrorHandle';
import { buildRows, initialMenuState, isOld, isTabFocused, scrollToResults } from '../menuState';
import { YK_SS_RDP_LOADING, type YKSSRDPState } from '../type';
import { YKRDPEvent } from '../YKRDPEvent';
import {
  type PaymentChoice,
  payForWeek,
  type Preferences,
  savePreferences,
  showPreferencesSavedSheet,
} from './requests';

declare module '@/framework/modules' {
  interface ModuleTypes {
    ykSSRdp: YKSSRDPModule;
  }
}

interface WeeksLoad {
  firstFetch?: boolean;
  sendViewedEvent?: boolean;
}

interface ItemRating {
  orderId: string;
  itemId: string;
  /** "1" to "5". */
  itemScore: Maybe<string>;
  completedRating: boolean;
}

/** What the module knows about the open tab. */
interface OpenTab {
  /** The weeks have been changed since they were last asked for. */
  isOutdated?: boolean;
  /** When the weeks and the menu were last loaded. */
  timestamp?: number;
}

const initialState: YKSSRDPState = {
  ...initialMenuState,
  listPeriod: null,
  modifiedPeriodDetail: {},
  targetOriginalPeriodDetail: null,
};

const scrollToTop = () => DeviceEvents.emit(EventKeysConfig.YKRDP_SCROLL_TO_TOP);

/** A skipped week that an unsaved edit takes up again isn't crossed out. */
const withEditMarks = (list: YKPeriodListRecord, edits: YKPeriodEdits): YKPeriodListRecord => ({
  ...list,
  subscription_periods: (list.subscription_periods ?? []).map((week) => ({
    ...week,
    cross_out: edits[week.cycle_id]?.status !== 'ACTIVE' && week.cross_out,
    period_items: week.period_items ?? [],
  })),
});

/** A subscriber's weeks, with the menu of the selected one and the edits that aren't saved yet. */
export class YKSSRDPModule extends Module<'ykSSRdp', YKSSRDPState> {
  private tab: OpenTab | null = null;

  override *onEnter(): Operation {
    this.tab = {};
    yield* this.firstFetch();
  }

  /** Only the tab's opening shows the error page. A retry would bring it back as soon as the customer leaves it. */
  @Loading(YK_SS_RDP_LOADING)
  *firstFetch(isRetry = false): Operation {
    const visit = this.visits.current;
    const startTime = Date.now();
    this.setState({ isEntered: false });
    try {
      yield* this.getListPeriod({ firstFetch: true, sendViewedEvent: true });
    } catch (error) {
      if (isRetry || !(error instanceof NetworkConnectionException)) throw error;
      const reload = () => dispatch(YKSSRDPActions.refreshWhenDue());
      offerReload(error, { page: TabsType.Yarrowby, visit, source: 'Checkout', startTime, reload });
    } finally {
      if (!visit.isOver) this.setState({ isEntered: true });
    }
  }

  @Interval(30)
  override *onTick(): Operation {
    yield* this.refreshWhenDue();
  }

  override *onFocus(): Operation {
    if (this.tab?.timestamp) YKRDPEvent.rdpPageViewed('subscription');
    yield* this.refreshWhenDue();
  }

  override *onAppActive(): Operation {
    yield* this.refreshWhenDue();
  }

  override *onDestroy(): Operation {
    this.tab = null;
    this.setState(initialState);
  }

  *refreshWhenDue(): Operation {
    if (!this.tab || !this.state.isEntered || !isTabFocused()) return;
    const { isOutdated, timestamp } = this.tab;
    if (!this.state.listPeriod) yield put(YKSSRDPActions.firstFetch(true));
    // Only the menu is missing: the weeks stay in view meanwhile.
    else if (!timestamp) yield put(YKSSRDPActions.getListPeriod({ firstFetch: true }));
    else if (isOutdated || isOld(timestamp)) yield* this.onRefresh();
  }

  *onRefresh(sendViewedEvent = false): Operation {
    yield put(YKSSRDPActions.getListPeriod({ sendViewedEvent }));
  }

  *setActiveCycle(choice: {
    activeCycleId: string;
    fetchListPeriod?: boolean;
    sendViewedEvent?: boolean;
  }): Operation {
    const { activeCycleId } = choice;
    const { listPeriod } = this.state;
    const hasChanged = activeCycleId !== this.state.activeCycleId;
    if (hasChanged) {
      this.setState({ filterData: null });
      scrollToTop();
    }
    const week = getTargetPeriodDetail({ activeCycleId, listPeriod });
    if (!isEditable(week)) yield* this.hideMenu();
    this.setState({ activeCycleId, targetOriginalPeriodDetail: week });
    if (choice.sendViewedEvent) {
      YKRDPEvent.getSubscribedCommonAttributes({ activeCycleId, listPeriod });
      YKRDPEvent.rdpPageViewed('subscription');
    }
    if (choice.fetchListPeriod) {
      yield put(YKSSRDPActions.getListPeriod());
    } else if (hasChanged) {
      yield put(YKSSRDPActions.getMenuData());
    }
  }

  /** The menu of a week that can't be edited is loaded only for the brand's images. */
  *getMenuData(): Operation {
    const { activeCycleId, targetOriginalPeriodDetail: week } = this.state;
    if (!activeCycleId || !this.tab || !week) return;
    if (!isEditable(week) && this.rootState.app.main.ykBrandAsset) return yield* this.hideMenu();
    const query = { current_date: getCurrentDate() };
    const menuData = yield* requestDuring(this.visits.current, () =>
      TolvikYarrowbyCycleMenuWebService.menu(activeCycleId, query),
    );
    if (!menuData) return;
    yield put(actionsOf('main').setYKBrandAsset(menuData.brand_asset));
    if (activeCycleId !== this.state.activeCycleId) return;
    if (!isEditable(this.state.targetOriginalPeriodDetail)) return yield* this.hideMenu();
    this.setState({ menuData, menuCycleId: activeCycleId });
    yield put(YKSSRDPActions.setListData());
  }

  *hideMenu(): Operation {
    this.setState({ menuData: null, menuCycleId: null, listData: [], listCycleId: null });
  }

  *setFilterData(filterData: YKMenuFilterRecord | null): Operation {
    if (deepEqual(filterData, this.state.filterData)) return;
    this.setState({ filterData });
    yield* this.setListData();
    yield* scrollToResults(this);
  }

  *setListData(): Operation {
    const rows = yield* buildRows(this, true);
    if (rows) this.setState(rows);
  }

  *getListPeriod(load: WeeksLoad = {}): Operation {
    const { tab } = this;
    if (!tab) return;
    const visit = this.visits.current;
    const query = { cycle_id: this.state.activeCycleId, time_zone: currentTimeZone() };
    const response = yield* this.visits.load('weeks', () =>
      TolvikYarrowbySubscriptionPeriodWebService.listPeriodV2(query),
    );
    if (!response) return;
    tab.isOutdated = false;

    // The customer may have chosen or edited a week in the meantime.
    const edits = dropMovedWindows(this.state.modifiedPeriodDetail, this.state.listPeriod, response);
    const listPeriod = withEditMarks(response, edits);
    const week =
      getTargetPeriodDetail({ activeCycleId: this.state.activeCycleId, listPeriod }) ??
      listPeriod.subscription_periods.find(({ is_default_display_period }) => is_default_display_period);
    this.setState({
      listPeriod,
      modifiedPeriodDetail: edits,
      activeCycleId: week?.cycle_id ?? null,
      targetOriginalPeriodDetail: week ?? null,
    });
    if (Navigation.isInStack('YKManageOrder')) dispatchSilently(YKManageOrderActions.refreshPreview());
    if (week) {
      if (load.sendViewedEvent) {
        // The page builds the same attributes, but only when it next renders.
        const pageSource = Navigation.getCurrentTab()?.params?.pageSource;
        YKRDPEvent.getSubscribedCommonAttributes({ listPeriod, activeCycleId: week.cycle_id, pageSource });
        YKRDPEvent.rdpPageViewed('subscription');
      }
      yield* this.getMenuData();
      if (visit.isOver) return;
    }
    tab.timestamp = Date.now();
    if (load.firstFetch) yield* this.showLinkedWeek();
  }

  /** The editor sends a week's address, day and payment as they were loaded, so they must hold. */
  *openEditor(): Operation {
    const menu = topRouteVisit();
    if (this.tab?.isOutdated) yield* withLoadingMask(this.getListPeriod());
    if (!menu.isOver) Navigation.switch('YKManageOrder');
  }

  *modifyCartItem(change: PeriodItemChange): Operation {
    this.editWeek(this.state.activeCycleId, (week) => ({
      period_items: modifyPeriodItems({ targetPeriodDetail: week, ...change }),
    }));
  }

  /** Without `removeItemIds` the week is emptied. */
  *clearSelections(removal: {
    cycleId: Maybe<string>;
    removeItemIds: readonly string[] | null;
    callback?: () => void;
  }): Operation {
    const { cycleId, removeItemIds, callback } = removal;
    const isEdited = this.editWeek(cycleId, ({ period_items }) => ({
      period_items: removeItemIds ? period_items.filter(({ id }) => !removeItemIds.includes(id)) : [],
    }));
    if (isEdited) callback?.();
  }

  *continueSubscribePeriod(): Operation {
    const { activeCycleId } = this.state;
    if (!this.editWeek(activeCycleId, () => ({ status: 'ACTIVE' }))) return;
    this.setState(({ listPeriod }) => {
      const week = getTargetPeriodDetail({ activeCycleId, listPeriod });
      if (week) week.cross_out = false;
    });
  }

  *setModifiedPeriodDetail(modifiedPeriodDetail: YKPeriodEdits): Operation {
    this.setState({ modifiedPeriodDetail });
  }

  *deleteModifiedPeriodDetail(cycleId: string): Operation {
    const { [cycleId]: _, ...modifiedPeriodDetail } = this.state.modifiedPeriodDetail;
    this.setState({ modifiedPeriodDetail });
    // The edit may have taken up a skipped week again.
    this.setState(({ listPeriod }) => {
      const week = getTargetPeriodDetail({ activeCycleId: cycleId, listPeriod });
      if (week?.status === 'SKIPPED') week.cross_out = true;
    });
  }

  *updatePreferencesAndProteinPreferences(
    activeSubscription: Maybe<YKActiveSubscriptionRecord>,
    preferences: Preferences,
  ): Operation {
    const subscription = activeSubscription?.active_subscription;
    if (!subscription?.subscription_id) return;
    const wizard = topRouteVisit();
    yield* withLoadingMask(call(savePreferences, subscription, preferences));
    if (wizard.isOver) return;
    wizard.close();
    // Before the sheet: the page would change under the finger of a customer who has just closed that.
    dispatchSilently(YKSSRDPActions.getListPeriod());
    showPreferencesSavedSheet();
  }

  /** The callback isn't called once the customer has left the menu. */
  *getActiveSubscription(callback: (response: YKActiveSubscriptionRecord) => void): Operation {
    const response = yield* withLoadingMask(
      requestDuring(this.visits.current, () => AccountWebService.getActiveSubscription()),
    );
    if (response && isTabFocused()) callback(response);
  }

  /** Pays for the selected week after its payment couldn't be captured. */
  *updatePayment(choice: PaymentChoice): Operation {
    const { targetOriginalPeriodDetail: week } = this.state;
    if (!week?.period_id) return;
    const paymentList = topRouteVisit();
    try {
      const isPaid = yield* withLoadingMask(payForWeek(week, choice, paymentList));
      if (isPaid) paymentList.close();
    } catch (error) {
      if (!paymentList.isOver) YKLandingPageErrorHandle.updatePaymentError(error);
    }
  }

  /** Shows a week as the backend has accepted it. */
  *showSavedWeek(saved: YKPeriodRecord): Operation {
    const { cycle_id, delivery_date, delivery_time_slot, address, payment, promotion_code, period_items } =
      saved;
    const content = { delivery_date, delivery_time_slot, address, payment, promotion_code, period_items };
    this.markLoadedWeeks((week) => {
      if (week.cycle_id === cycle_id) Object.assign(week, content, { status: 'CONFIRMED', cross_out: false });
    });
    yield* this.deleteModifiedPeriodDetail(cycle_id);
  }

  /** Shows a skip that the backend has accepted. */
  *skipSubscriptionPeriod({ cycleId }: { cycleId: string }): Operation {
    if (!this.state.listPeriod) return;
    yield* this.deleteModifiedPeriodDetail(cycleId);
    this.markLoadedWeeks((week) => {
      if (week.cycle_id !== cycleId) return;
      week.cross_out = true;
      week.status = 'SKIPPED';
      week.period_items = [];
    });
    Navigation.switchToHomepage({ routeName: TabsType.Yarrowby });
    scrollToTop();
  }

  /** The weeks are loaded again: now when the menu is on top, and else as soon as the customer returns to it. */
  *setForceRefreshFlag(): Operation {
    if (!this.tab) return;
    this.tab.isOutdated = true;
    // A load that is under way may bring the weeks as they were before.
    this.visits.inOrder('weeks')();
    yield* this.refreshWhenDue();
  }

  *updateOrderRating({ orderId, itemId, itemScore, completedRating }: ItemRating): Operation {
    this.markLoadedWeeks(({ converted_order, period_items }) => {
      if (converted_order?.order_id !== orderId) return;
      for (const line of period_items.filter(({ item_id }) => item_id === itemId)) {
        line.rating = Number(itemScore) || null;
        line.rating_completed = completedRating;
      }
    });
  }

  /** Adds to the week's unsaved edit. Returns false when there is no such week. */
  private editWeek(activeCycleId: Maybe<string>, change: (week: YKPeriodRecord) => YKPeriodEdit): boolean {
    const { modifiedPeriodDetail, listPeriod } = this.state;
    const targetPeriodDetail = getTargetPeriodDetail({ activeCycleId, listPeriod });
    const week = getActivePeriodDetail({ activeCycleId, targetPeriodDetail, modifiedPeriodDetail });
    if (!week) return false;
    this.setState({ modifiedPeriodDetail: addEdit(modifiedPeriodDetail, week.cycle_id, change(week)) });
    return true;
  }

  /** Calls `mark` with a draft of each listed week, and of the selected week as loaded. */
  private markLoadedWeeks(mark: (draft: YKPeriodRecord) => void): void {
    this.setState(({ listPeriod, targetOriginalPeriodDetail }) => {
      listPeriod?.subscription_periods.forEach(mark);
      if (targetOriginalPeriodDetail) mark(targetOriginalPeriodDetail);
    });
  }

  private *showLinkedWeek(): Operation {
    const activeCycleId = this.rootState.app.ykRdp.deepLinkParams?.cycle_id;
    if (!activeCycleId || !getTargetPeriodDetail({ activeCycleId, listPeriod: this.state.listPeriod }))
      return;
    yield* this.setActiveCycle({ activeCycleId });
    yield put(YKRDPActions.clearDeepLinkParams());
  }
}

export const ykSSRdpModule = register(new YKSSRDPModule('ykSSRdp', initialState));
