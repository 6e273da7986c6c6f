import { showOrderCanceledSheet } from '@/component/HopUp/sheets';
import { actionsOf, call, delay, Interval, Module, type Operation, put, register } from '@/framework';
import { TolvikOrderWebService } from '@/service/api/TolvikOrderWebService';
import { errorRecord } from '@/service/errorRecord';
import { withLoadingMask } from '@/service/loadingMask';
import { Navigation } from '@/service/Navigation';
import { TabsType } from '@/service/navigation/TabsType';
import { topPageVisit } from '@/service/navigation/topRouteVisit';
import { reloadInView } from '@/service/offerReload';
import { GlobalUtil } from '@/shared/GlobalUtil';
import { MobileOrderStatusView } from '@/shared/vocabulary';
import type { OrderReceiptRecord } from '../detail/type';
import { ReceiptSheet } from './component/ReceiptSheet';
import { goHome } from './navigation';
import { OrderStatusEvent } from './OrderStatusEvent';
import { OrderStatusUtil } from './OrderStatusUtil';
import type { OrderRouteRecord, OrderStatusParams, OrderStatusRecord } from './type';

declare module '@/framework/modules' {
  interface ModuleTypes {
    orderStatus: OrderStatusModule;
  }
}

interface OrderStatusState {
  /** Whose status is held. Other features load it too, so it isn't always the order of the open page. */
  orderId: string | null;
  orderStatusData: OrderStatusRecord | null;
  courier: OrderRouteRecord | null;
  /** What the receipt sheet shows. */
  receipt: OrderReceiptRecord | null;
  hasLoadFailed: boolean;
}

interface OrderInfoRequest {
  orderId: string;
  sendEvent?: boolean;
  source?: string;
}

/** What the module knows about the open tracking page. */
interface OpenPage {
  orderId: string;
  ticks: number;
  /** What polls have told since the whole status was last asked for. */
  progress: Partial<OrderStatusRecord>;
  /** The source of a view event that is still to be sent. */
  viewSource?: string;
  wasCovered?: boolean;
  hasShownCanceledSheet?: boolean;
}

const { CANCELED, DELIVERED } = MobileOrderStatusView;

const initialState: OrderStatusState = {
  orderId: null,
  orderStatusData: null,
  courier: null,
  receipt: null,
  hasLoadFailed: false,
};

/** The page on which a placed order is followed until it arrives. */
class OrderStatusModule extends Module<'orderStatus', OrderStatusState> {
  private page: OpenPage | null = null;

  override *onEnter({ orderId, source }: OrderStatusParams): Operation {
    this.page = { orderId, ticks: 0, progress: {} };
    yield put(actionsOf('user').getUserReferralVariant());
    yield* this.getOrderInfo({ orderId, source, sendEvent: true });
  }

  override *onDestroy(): Operation {
    this.page = null;
    this.setState(initialState);
  }

  /** At a logout. Other features load a status without opening the page, whose closing would clear it. */
  *reset(): Operation {
    this.visits.start();
    this.setState(initialState);
  }

  @Interval(5)
  override *onTick(): Operation {
    const { page } = this;
    if (!page) return;
    page.ticks += 1;
    if (page.ticks > 1) yield* this.getFulfillment(page.orderId);
  }

  override *onBlur(): Operation {
    if (this.page) this.page.wasCovered = true;
  }

  override *onFocus(): Operation {
    if (!this.page?.wasCovered) return;
    const { orderId } = this.page;
    if (this.statusOf(orderId)) {
      this.showCanceledSheetOnce();
    } else {
      yield* this.getOrderInfo({ orderId });
    }
  }

  /** The polls tell only of the order's progress. A person may have changed the rest while the app was away. */
  override *onAppActive(): Operation {
    if (!this.page) return;
    const reload = actionsOf('orderStatus').getOrderInfo({ orderId: this.page.orderId });
    reloadInView({ page: 'OrderStatus', visit: this.visits.current, reload });
  }

  *getOrderInfo({ orderId, sendEvent, source }: OrderInfoRequest): Operation {
    // A page that isn't open yet sends its view event when it enters.
    const page = this.pageOf(orderId);
    if (page && sendEvent && source) page.viewSource = source;
    const told = page?.progress;
    if (page) page.progress = {};
    this.setState({ hasLoadFailed: false });
    try {
      const order = yield* withLoadingMask(
        this.visits.load('status', () => TolvikOrderWebService.statusV4(orderId)),
        { when: !this.statusOf(orderId) },
      );
      if (!order || GlobalUtil.checkIsYK(order.brand_category)) return;
      // A poll that was sent later may have responded first.
      yield* this.showStatus(orderId, { ...order, ...page?.progress });
    } catch (error) {
      // An earlier load may still respond, with the order as it was before those polls.
      if (page) Object.assign(page.progress, { ...told, ...page.progress });
      this.handleLoadError(orderId, error);
    }
  }

  /** A poll: its failure is only logged, since the next one follows. */
  *getFulfillment(orderId: string): Operation {
    const order = this.statusOf(orderId);
    if (!order || OrderStatusUtil.hasEnded(order.current_status)) return;
    const progress = this.pageOf(orderId)?.progress;
    try {
      const changes = yield* call(() => TolvikOrderWebService.refreshV2(orderId));
      if (this.statusOf(orderId) !== order) return;
      if (progress) Object.assign(progress, changes);
      yield* this.showStatus(orderId, { ...order, ...changes });
    } catch (error) {
      this.logger.warn(errorRecord(error));
    }
  }

  *getOrderLocation(orderId: string): Operation {
    try {
      const courier = yield* this.visits.load('courier', () => TolvikOrderWebService.orderRoute(orderId));
      if (courier && this.statusOf(orderId)) this.setState({ courier });
    } catch (error) {
      this.logger.warn(errorRecord(error));
    }
  }

  *onRefresh(): Operation {
    const { page } = this;
    if (!page) return;
    page.ticks = 0;
    yield put(actionsOf('user').getUserReferralVariant());
    yield* this.getOrderInfo({ orderId: page.orderId });
  }

  *onRefreshOrderStatus(): Operation {
    const { orderId, orderStatusData } = this.state;
    if (orderId && orderStatusData?.current_status !== CANCELED) yield* this.getOrderInfo({ orderId });
  }

  *reloadFromDeepLink({
    orderId,
    source,
  }: Required<Pick<OrderStatusParams, 'orderId' | 'source'>>): Operation {
    const visit = topPageVisit();
    yield delay(300);
    if (visit.isOver) return;
    const { page } = this;
    // With another order id the page starts a new visit by itself.
    Navigation.switchWithoutWaiting('OrderStatus', { orderId, source });
    if (page?.orderId === orderId) {
      page.viewSource = source;
      yield* this.onRefresh();
    }
  }

  *viewOrder(): Operation {
    const visit = this.visits.current;
    yield* withLoadingMask(this.onRefreshRecipeModal());
    if (!visit.isOver && this.isOnTop && this.state.receipt) Navigation.modal(ReceiptSheet, {});
  }

  *onRefreshRecipeModal(): Operation {
    const { orderId } = this.state;
    if (!orderId) return;
    const receipt = yield* this.visits.load('receipt', () => TolvikOrderWebService.getV4(orderId));
    if (receipt && this.statusOf(orderId)) this.setState({ receipt });
  }

  private *showStatus(orderId: string, order: OrderStatusRecord): Operation {
    yield put(actionsOf('liveActivity').followOrder(orderId, order));
    const page = this.pageOf(orderId);
    if (order.current_status === DELIVERED) {
      if (page && this.isOnTop) goHome();
      return;
    }
    // Only one status is held, and the page in view keeps its own.
    if (this.page && !page && this.isOnTop) return;
    const rest = orderId === this.state.orderId ? {} : initialState;
    this.setState({ ...rest, orderId, orderStatusData: order });
    if (!page) return;
    if (page.viewSource) OrderStatusEvent.logOrderStatusViewed(orderId, page.viewSource, order);
    page.viewSource = undefined;
    this.showCanceledSheetOnce();
    if (OrderStatusUtil.showDeliveryMapView(order))
      yield put(actionsOf('orderStatus').getOrderLocation(orderId));
  }

  private showCanceledSheetOnce(): void {
    const { page } = this;
    const isCanceled = page && this.statusOf(page.orderId)?.current_status === CANCELED;
    if (isCanceled && this.isOnTop && !page.hasShownCanceledSheet) {
      page.hasShownCanceledSheet = true;
      showOrderCanceledSheet(TabsType.RLP);
    }
  }

  private handleLoadError(orderId: string, error: unknown): void {
    if (this.page?.orderId !== orderId) return;
    if (!this.statusOf(orderId)) {
      this.logger.warn(errorRecord(error));
      this.setState({ hasLoadFailed: true });
    } else if (this.isOnTop) {
      throw error;
    }
  }

  private pageOf(orderId: string): OpenPage | null {
    return this.page?.orderId === orderId ? this.page : null;
  }

  private statusOf(orderId: string): OrderStatusRecord | null {
    return this.state.orderId === orderId ? this.state.orderStatusData : null;
  }

  private get isOnTop(): boolean {
    return Navigation.currentRoute?.name === 'OrderStatus';
  }
}

export const orderStatusModule = register(new OrderStatusModule('orderStatus', initialState));
