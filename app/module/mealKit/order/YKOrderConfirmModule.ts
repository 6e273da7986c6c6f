/*
 * Holds the state of one meal-kit order page and runs the work behind it. Entry resets the state,
 * stores the route params and then loads the order; loads are accepted only for the order id in
 * those params. A good response replaces orderData, and the flags of the load decide whether the
 * canceled sheet and the first-load steps follow. Requests that feed the page are bound to the
 * current visit, and an empty result ends the operation quietly. Ratings given elsewhere are
 * patched into the loaded order.
 */
import { ActionSheet } from '@/component';
import { showOrderCanceledSheet } from '@/component/HopUp/sheets';
import {
  call,
  dispatch,
  messageOf,
  Module,
  NetworkConnectionException,
  type Operation,
  put,
  register,
  requestDuring,
} from '@/framework';
import { OrderAttributionQuestion, OrderStatusSource, SetPassword } from '@/module/order';
import type { AttributionAnswerRequest } from '@/module/order/status/type';
import { dismissKeyboard } from '@/platform/native/keyboard';
import { TolvikGeneralOrderWebService } from '@/service/api/TolvikGeneralOrderWebService';
import { TolvikOrderWebService } from '@/service/api/TolvikOrderWebService';
import { TolvikYarrowbyOrderWebService } from '@/service/api/TolvikYarrowbyOrderWebService';
import { withLoadingMask, WithLoadingMask } from '@/service/loadingMask';
import { Navigation } from '@/service/Navigation';
import { TabsType } from '@/service/navigation/TabsType';
import { topRouteVisit } from '@/service/navigation/topRouteVisit';
import { offerReload, reloadOnReturn } from '@/service/offerReload';
import type { Maybe } from '@/shared/format/Maybe';
import { MobileOrderStatusView } from '@/shared/vocabulary';
import { YKOrderConfirmActions as actions } from '../common/actions';
import { YKIDPPageSource } from '../common/sources';
import { YKTrackingListModal } from './component/YKTrackingListModal';
import type { YKOrderConfirmRouteParams, YKOrderDetailRecord, YKOrderItemRecord } from './type';
import { YKOrderConfirmEvent } from './YKOrderConfirmEvent';

declare module '@/framework/modules' {
  interface ModuleTypes {
    ykOrderConfirm: YKOrderConfirmModule;
  }
}

interface YKOrderConfirmState {
  orderData: YKOrderDetailRecord | null;
  routerParams: YKOrderConfirmRouteParams | null;
  /** No load of this visit has succeeded yet. */
  networkRefresh: boolean;
}

interface OrderLoad {
  orderId: string;
  isFirstEnter?: boolean;
  checkShowCanceledModal?: boolean;
}

interface GivenRating {
  orderId: string;
  /** Absent when the delivery was rated. */
  itemId?: string;
  /**
   * Text until updateOrderRating converts it, so "4" is stored as the number 4.
   */
  itemScore: Maybe<string>;
  completedRating: boolean;
}

const YKOrderConfirmInitState: YKOrderConfirmState = {
  orderData: null,
  routerParams: null,
  networkRefresh: true,
};

/**
 * A load can finish after the user has moved to another route, so the canceled sheet checks this
 * first.
 */
const isOnTop = () => Navigation.currentRoute?.name === 'YKOrderConfirm';

/** The page of a meal-kit order. It doesn't poll: the order is loaded on entry and when somebody asks. */
class YKOrderConfirmModule extends Module<'ykOrderConfirm', YKOrderConfirmState> {
  /**
   * Lives outside the state, so onDestroy has to reset it separately from the setState call.
   */
  private didShowOrderCanceledModal = false;

  override *onEnter(routerParams: YKOrderConfirmRouteParams): Operation {
    const { orderId, checkShowCanceledModal } = routerParams;
    // The reset must come before the params are stored. The other way round it would wipe them,
    // and getOrderInfo would then find no matching id and load nothing.
    yield* this.onDestroy();
    this.setState({ routerParams });
    yield* this.getOrderInfo({ orderId, isFirstEnter: true, checkShowCanceledModal });
  }

  override *onDestroy(): Operation {
    // Puts networkRefresh back to true as well, so a failure on the next visit is again treated as
    // one with no order on screen.
    this.setState(YKOrderConfirmInitState);
    this.didShowOrderCanceledModal = false;
  }

  *getOrderInfo(load: OrderLoad): Operation {
    // Without route params the comparison is against undefined, so a late reload after the page is
    // destroyed does nothing. The mask wraps only the accepted load, which keeps a rejected call
    // from raising it.
    if (load.orderId === this.state.routerParams?.orderId) yield* withLoadingMask(this.loadOrder(load));
  }

  *onRefresh(): Operation {
    const { routerParams } = this.state;
    // Neither flag is passed, so a refresh replaces the order without repeating the canceled
    // check, the attribution question or the view event.
    if (routerParams) yield* this.getOrderInfo({ orderId: routerParams.orderId });
  }

  *judgeShowCancelModal(status: MobileOrderStatusView): Operation {
    if (status !== MobileOrderStatusView.CANCELED || this.didShowOrderCanceledModal || !isOnTop()) return;
    // Set only once every condition has passed, so a call made while another route is on top
    // doesn't use up the single showing per visit.
    this.didShowOrderCanceledModal = true;
    showOrderCanceledSheet(TabsType.Yarrowby);
  }

  @WithLoadingMask()
  *checkCanAnswerFirstPlaceOrderQuestion(): Operation {
    // Captured before the first wait, so both requests and the timer below are tested against the
    // same visit.
    const visit = this.visits.current;
    const { routerParams, orderData } = this.state;
    if (!routerParams || !orderData) return;
    const check = yield* requestDuring(visit, () =>
      TolvikGeneralOrderWebService.getCanAnswerFirstOrderQuestion(),
    );
    if (!check?.can_answer_first_place_order_question) return;
    const attributionQuestion = yield* requestDuring(visit, () =>
      TolvikOrderWebService.getFirstHeardQuestion(),
    );
    if (!attributionQuestion) return;
    const order = { orderId: routerParams.orderId, orderNumber: orderData.order_number };
    // Opens once the mask is gone.
    setTimeout(() => {
      // The callback runs outside the operation, when the page may already have been left.
      if (!visit.isOver)
        Navigation.modalV2(OrderAttributionQuestion, { ...order, attributionQuestion, isYK: true });
    });
  }

  *markQuestionAfterFirstPlacePopup(): Operation {
    yield* call(() => TolvikOrderWebService.markQuestionAfterFirstPlacePopup());
  }

  @WithLoadingMask()
  *commitQuestionAfterFirstPlace(answer: AttributionAnswerRequest): Operation {
    // Taken before the request, because another route could be on top by the time it returns. If
    // the commit throws, close isn't reached and the question stays open.
    const question = topRouteVisit();
    yield* call(() => TolvikOrderWebService.commitQuestionAfterFirstPlaceV2(answer));
    question.close();
  }

  *dismissOrderAttributionQuestion(): Operation {
    yield put(actions.getAccount());
    Navigation.goBack();
  }

  *getAccount(): Operation {
    const response = yield* requestDuring(this.visits.current, () =>
      TolvikOrderWebService.showCompleteAccountHopUp(),
    );
    if (!response?.should_show_hop_up) return;
    Navigation.modalV2(SetPassword, {}, { onClose: dismissKeyboard });
    // Comes after the modal call, so the server hears of a showing only when the sheet was asked
    // for.
    yield* call(() => TolvikOrderWebService.markCompleteAccountHopUpShowed());
  }

  @WithLoadingMask()
  *getListTracking(): Operation {
    const { routerParams } = this.state;
    if (!routerParams) return;
    const response = yield* requestDuring(this.visits.current, () =>
      TolvikYarrowbyOrderWebService.listTracking(routerParams.orderId),
    );
    // No response ends silently, whereas a response with an empty or null list goes on to the
    // apology sheet.
    if (!response) return;
    const trackingList = response.tracking_list ?? [];
    const [first, second] = trackingList;
    // A second entry means there is something to choose from: two or more links open the list,
    // exactly one goes straight to the web view.
    if (second) {
      Navigation.modal(YKTrackingListModal, { trackingList });
    } else if (first) {
      Navigation.switch('CommonWebView', { url: first.tracking_url });
    } else {
      Navigation.modal(ActionSheet, {
        title: 'Unfortunately, we’re having some issues opening your tracking link',
        description: 'Please check back again later.',
        primaryText: 'Got it',
      });
    }
  }

  *goToIDP({
    item,
    showRatingCTA,
    orderId,
  }: {
    item: YKOrderItemRecord;
    /**
     * When false, ratingBannerData is left out of the params altogether.
     */
    showRatingCTA: boolean;
    orderId: string;
  }): Operation {
    // Both ids are needed for the dish page, so pressing an item that lacks either one does
    // nothing.
    if (!item.product_id || !item.cycle_id) return;
    Navigation.switchV2({
      name: 'YKIDP',
      merge: false,
      params: {
        id: item.product_id,
        cycle_id: item.cycle_id,
        ...(showRatingCTA && { ratingBannerData: { itemId: item.id, orderId } }),
        isBrowser: true,
        pageSource: YKIDPPageSource.POST_PURCHASE,
        cartProgram: 'ONE_TIME_PURCHASE',
        isSS: this.state.orderData?.schedule_type === 'SUBSCRIPTION',
        deliveryDate: null,
      },
    });
  }

  /** Shows a rating at once, without a load. */
  *updateOrderRating({ orderId, itemId, itemScore, completedRating }: GivenRating): Operation {
    this.setState(({ orderData, routerParams }) => {
      if (!orderData || orderId !== routerParams?.orderId) return;
      // This is the delivery case: clearing the flag takes the "Rate delivery" button off the
      // page.
      if (!itemId) orderData.show_delivery_rating = false;
      if (!itemScore) return;
      for (const item of orderData.items.filter(({ id }) => id === itemId)) {
        // The score "5" becomes 5 here, on every line that carries the rated id.
        item.rating = Number(itemScore);
        item.is_rating_completed = completedRating;
      }
    });
  }

  private *loadOrder(load: OrderLoad): Operation {
    const visit = this.visits.current;
    // Obtained before the request starts; once the response is in, takeTurn decides whether this
    // load may still write its result.
    const takeTurn = this.visits.inOrder('order');
    const startTime = Date.now();
    try {
      const response = yield* requestDuring(visit, () => TolvikYarrowbyOrderWebService.get(load.orderId));
      if (!response) return;
      // A null item list becomes an empty one, so code that loops over items needs no check of its
      // own.
      const orderData = { ...response, items: response.items ?? [] };
      if (takeTurn()) this.setState({ orderData, networkRefresh: false });
      // Only the write above depends on the turn; the steps from here on use this response either
      // way. Errors they throw reach the same catch, where a shown order turns them into a log
      // entry.
      if (load.checkShowCanceledModal) yield* this.judgeShowCancelModal(orderData.current_status);
      if (load.isFirstEnter) yield* this.finishFirstLoad(orderData);
    } catch (error) {
      this.handleLoadError(error, load, startTime);
    }
  }

  private *finishFirstLoad(order: YKOrderDetailRecord): Operation {
    const visit = this.visits.current;
    // Read before the wait, since onDestroy may clear the params while the question check is
    // running.
    const { orderId = '', source } = this.state.routerParams ?? {};
    try {
      yield* this.checkCanAnswerFirstPlaceOrderQuestion();
    } finally {
      // Sits in finally so that a failed question check doesn't lose the event. It is skipped when
      // the route gave no source or the visit has ended.
      if (source && !visit.isOver) YKOrderConfirmEvent.logOrderStatusViewed(orderId, source, order);
    }
  }

  /** An order that is shown stays, whatever fails later. */
  private handleLoadError(error: unknown, load: OrderLoad, startTime: number): void {
    const { orderId, isFirstEnter } = load;
    const reload = () => dispatch(actions.getOrderInfo({ orderId, isFirstEnter }));
    const failed = { page: 'YKOrderConfirm', visit: this.visits.current, reload } as const;
    // A page that closed without a word would look as if nothing had been ordered.
    const hasJustPaid = this.state.routerParams?.source === OrderStatusSource.PLACE_ORDER;
    // False after the first successful load, so a failed pull-to-refresh leaves the order in place
    // and is only logged.
    if (!this.state.networkRefresh) {
      this.logger.warn({ action: 'YK_ORDER_LOAD', errorCode: 'LOAD_FAILED', errorMessage: messageOf(error) });
    } else if (hasJustPaid || error instanceof NetworkConnectionException) {
      offerReload(error, { ...failed, source: 'Order Status', startTime });
    } else if (!reloadOnReturn(failed)) {
      // Reached when reloadOnReturn answers false: there is no order to show, so the page is left.
      Navigation.goBack();
    }
  }
}

export const ykOrderConfirmModule = register(
  new YKOrderConfirmModule('ykOrderConfirm', YKOrderConfirmInitState),
);
