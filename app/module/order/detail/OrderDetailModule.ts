/*
 * Loads the receipt of one order and carries a tip change from request to payment. updateTip
 * compares the new tip with the loaded receipt; an increase first goes through checkPayment, which
 * yields a card, a wallet result or a detour to the card form, and sendTip then sends it and
 * reloads. On the detour the tip waits in pendingTip until getCreditCardId takes it, which has to
 * happen before the receipt regains the focus. Since each increase is measured against the order
 * in state, that order must be fresh before the next tip.
 */
import { actionsOf, call, Module, Mutex, type Operation, register, requestDuring } from '@/framework';
import {
  initPriceSummary,
  isAborted,
  isWalletMethod,
  NativePaymentUtil,
  walletMethod,
  type WalletResult,
  walletTokens,
} from '@/module/payment';
import type { TipSummaryRecord } from '@/module/support/type';
import { isIos } from '@/platform/os';
import type { PaymentTokenRequest } from '@/service/api/records/payment';
import { TolvikOrderWebService } from '@/service/api/TolvikOrderWebService';
import { carryOn } from '@/service/carryOn';
import { ErrorCode } from '@/service/ErrorCode';
import { errorRecord } from '@/service/errorRecord';
import { handleErrorByCode } from '@/service/handleErrorByCode';
import { withLoadingMask } from '@/service/loadingMask';
import { Navigation } from '@/service/Navigation';
import { reloadInView } from '@/service/offerReload';
import { sendOnce } from '@/service/unknownOutcome';
import { FormatUtil } from '@/shared/FormatUtil';
import { PromptConfig } from '@/shared/PromptConfig';
import { PaymentMethodView, TipOperateTypeView } from '@/shared/vocabulary';
import { OrderDetailEvent } from './OrderDetailEvent';
import type { OrderDetailParams, OrderReceiptRecord } from './type';

declare module '@/framework/modules' {
  interface ModuleTypes {
    orderDetail: OrderDetailModule;
  }
}

interface OrderDetailState {
  routeParams: OrderDetailParams | null;
  order: OrderReceiptRecord | null;
  hasLoadFailed: boolean;
  /** The tip that waits while the customer adds a card. */
  pendingTip: TipSummaryRecord | null;
}

/**
 * The request goes to the backend; the wallet result is kept beside it because its session still
 * has to be completed after the answer. A card payment has no wallet.
 */
interface TipPayment {
  request: PaymentTokenRequest;
  wallet?: WalletResult;
}

const initialState: OrderDetailState = {
  routeParams: null,
  order: null,
  hasLoadFailed: false,
  pendingTip: null,
};

const showTipToast = (text: string) => Navigation.message(text, 'SLIDE');

const showTipFailedToast = () => showTipToast(PromptConfig.UPDATE_TIP_FAILED);

/** In dollars; negative when the tip is lowered. */
const increaseOf = ({ tip_amount }: TipSummaryRecord, { price_summary }: OrderReceiptRecord): number =>
  Math.round(((tip_amount ?? 0) - FormatUtil.formatPriceToNumber(price_summary?.tip)) * 100) / 100;

/** Resolves to null, in place of the lost response, when the receipt has the tip. */
async function findTip(orderId: string, tip: TipSummaryRecord): Promise<null | undefined> {
  // increaseOf rounds to cents, so an equal tip compares as exactly 0. Undefined means that the
  // receipt shows another amount.
  return increaseOf(tip, await TolvikOrderWebService.getOrderReceiptV7(orderId)) === 0 ? null : undefined;
}

/** The receipt of a past order, on which its tip can be added or changed. */
class OrderDetailModule extends Module<'orderDetail', OrderDetailState> {
  /**
   * Tells a return to the page from its first opening, so that the focus on opening doesn't load
   * the receipt a second time beside onEnter.
   */
  private wasCovered = false;

  override *onEnter(routeParams: OrderDetailParams): Operation {
    this.wasCovered = false;
    // loadOrder reads the order id from the state, so the parameters have to be there first.
    this.setState({ routeParams });
    yield* this.loadOrder();
  }

  override *onDestroy(): Operation {
    // Dropping the order also makes the next opening count as a new view, because the view is
    // logged when no order is in state.
    this.setState(initialState);
  }

  override *onBlur(): Operation {
    this.wasCovered = true;
  }

  override *onFocus(): Operation {
    // Coming back without having added a card gives up the waiting tip, so a card that is added
    // later for another reason doesn't pay it.
    this.setState({ pendingTip: null });
    // The order may have been rated on the page that covered this one. A receipt with no rating
    // due is not loaded again.
    if (this.wasCovered && this.state.order?.rating_required) yield* this.loadOrder({ hideLoading: true });
  }

  /** After a night away the order is no longer today's, and its tip or its rating may be closed. */
  override *onAppActive(): Operation {
    const reload = actionsOf('orderDetail').loadOrder({ hideLoading: true });
    // Without a loaded order there is nothing to refresh, and the page's retry button remains the
    // way to load it.
    if (this.state.order) reloadInView({ page: 'OrderDetail', visit: this.visits.current, reload });
  }

  /** A failed reload keeps the receipt that is shown. */
  *loadOrder({ hideLoading = false } = {}): Operation {
    const { routeParams } = this.state;
    if (!routeParams) return;
    // Takes the error view away while a retry is running.
    this.setState({ hasLoadFailed: false });
    try {
      const order = yield* withLoadingMask(
        this.visits.load('receipt', () => TolvikOrderWebService.getOrderReceiptV7(routeParams.orderId)),
        { when: !hideLoading },
      );
      if (!order) return;
      // Must come before setState: the missing order is what marks the first load.
      if (!this.state.order) OrderDetailEvent.logOrderReceiptViewed(routeParams, order);
      this.setState({ order });
    } catch (error) {
      // The error ends here. sendTip calls this method in its finally block, where a thrown error
      // would replace the outcome of the tip.
      this.logger.warn(errorRecord(error));
      this.setState({ hasLoadFailed: true });
    }
  }

  /** Pays the pending tip with the card that was just added. */
  *getCreditCardId(): Operation {
    const { pendingTip } = this.state;
    // Cleared before the payment and not after it: updateTip may store the tip again when there is
    // still no usable card, and a later clear would erase that.
    this.setState({ pendingTip: null });
    if (pendingTip) yield* this.updateTip(pendingTip);
  }

  /**
   * The lock also covers the time in which the wallet sheet is open, so two tips aren't measured
   * against the same old amount. A run that leads to the card form ends there, which frees the
   * lock for getCreditCardId.
   */
  @Mutex()
  *updateTip(tip: TipSummaryRecord): Operation {
    const { order } = this.state;
    if (!order) return;
    // With 5.00 on the receipt, a tip of 7.20 gives 2.20 and needs a payment. A tip of 3.00 gives
    // -2.00, and payment stays undefined.
    const increase = increaseOf(tip, order);
    const payment = increase > 0 ? yield* this.checkPayment(order.order_id, tip, increase) : undefined;
    // Null stops here, whereas undefined means that nothing has to be paid and the tip is still
    // sent.
    if (payment === null) return;
    yield* withLoadingMask(this.sendTip(order, tip, payment));
  }

  private *sendTip(order: OrderReceiptRecord, tip: TipSummaryRecord, payment?: TipPayment): Operation {
    const request = { ...tip, payment: payment?.request ?? null };
    const isChange = order.tip_operate_type === TipOperateTypeView.CHANGE;
    // Undefined for a card or a lowered tip, in which case the session calls below do nothing.
    const session = payment?.wallet?.session;
    const send = () => TolvikOrderWebService.updateOrderTipV4(order.order_id, request);
    const find = () => findTip(order.order_id, tip);
    try {
      // When the answer is lost, find can look the tip up on the receipt. It then gives null in
      // place of a response, and the wallet session is completed without a charge.
      const response = yield* call(() => sendOnce(send, { alreadyDone: [ErrorCode.DUPLICATED_TIP], find }));
      yield* call(carryOn, 'COMPLETE_TIP_PAYMENT', () =>
        response ? session?.completeWithSecret(response.client_secret) : session?.completeWithoutCharge(),
      );
      showTipToast(isChange ? PromptConfig.TIP_UPDATED : PromptConfig.TIP_ADDED);
    } catch (error) {
      // A failed tip also has to end the wallet session, which would otherwise be left without a
      // result.
      session?.completeAsFailed();
      handleErrorByCode(error, {
        [ErrorCode.DUPLICATED_TIP]: () => showTipToast(PromptConfig.TIP_DUPLICATED),
        [ErrorCode.ADD_TIP_PAY_FAILED]: showTipFailedToast,
        [ErrorCode.CHANGE_TIP_PAY_FAILED]: showTipFailedToast,
      });
    } finally {
      // Runs after success and failure alike, and still inside the lock, so the next tip is
      // compared with what the backend holds now.
      yield* this.loadOrder({ hideLoading: true });
    }
  }

  /** Returns null when the tip can't be paid now; the customer then knows why, or has backed out. */
  private *checkPayment(
    orderId: string,
    tip: TipSummaryRecord,
    amount: number,
  ): Operation<TipPayment | null> {
    const receipt = this.visits.current;
    const payment = yield* withLoadingMask(
      requestDuring(receipt, () => TolvikOrderWebService.getOrderTipPaymentV2(orderId)),
    );
    if (!payment) return null;
    const { payment_method, credit_card: card } = payment;
    // The wallet is asked for the increase and not for the whole tip, as the earlier part is
    // already on the order.
    if (isWalletMethod(payment_method)) return yield* this.askWallet(amount);
    // A missing or expired card falls through to the card form.
    if (card?.id && !card.is_expired) {
      const request = { payment_method: PaymentMethodView.CREDIT_CARD, credit_card_id: card.id };
      return { request: { ...request, ...walletTokens(null) } };
    }
    // Stored before the form opens, so that the tip is there when the form reports a new card.
    this.setState({ pendingTip: tip });
    Navigation.switch('AddPayment', { isAddTip: true });
    return null;
  }

  private *askWallet(amount: number): Operation<TipPayment | null> {
    try {
      // The increase is both the total and the tip of an otherwise initial summary, so the sheet
      // doesn't ask for the price of the food again.
      const wallet = yield* call(NativePaymentUtil.startNativePay, {
        isApplePay: isIos,
        priceSummary: { ...initPriceSummary, total: amount },
        tip: amount,
        userInfo: this.rootState.app.user.userInfo,
      });
      if (!wallet) return null;
      return {
        wallet,
        request: { payment_method: walletMethod, credit_card_id: null, ...walletTokens(wallet) },
      };
    } catch (error) {
      // Closing the sheet is the customer's own choice and gets no message; other errors do.
      if (!isAborted(error)) showTipFailedToast();
      return null;
    }
  }
}

export const orderDetailModule = register(new OrderDetailModule('orderDetail', initialState));
