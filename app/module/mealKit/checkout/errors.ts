/*
 * Decides what happens after a checkout request has failed, by mapping error codes to sheets,
 * navigation and actions. There are two tables, one for loads and checks and one for placing the
 * order, and both go through `handleErrorByCode`. They differ on purpose in places: a lost cart
 * leads to the cart page after a load, but to the homepage after a placement.
 */
import { dispatch } from '@/framework';
import { PromoUtil } from '@/module/cart';
import { promotionTermsIn } from '@/module/checkout';
import { showPayFailedSheet } from '@/module/payment';
import { ErrorCode } from '@/service/ErrorCode';
import { handleErrorByCode } from '@/service/handleErrorByCode';
import { Navigation } from '@/service/Navigation';
import { responseErrorCode, responseErrorMessage } from '@/service/responseErrorCode';
import { YKCheckoutActions as actions, YKCartBannerActions } from '../common/actions';
import { readUnavailableItems } from '../common/unavailableItems';
import type { YKCheckoutRecord } from '../order/type';
import { goToCart, openPaymentChooser } from './navigation';
import { reload, showClosedWeekSheet } from './sheets';
import { YKCheckoutErrorHandle } from './YKCheckoutErrorHandle';

const reloadSilently = () => reload({ hideLoading: true });

function clearCart(): void {
  dispatch(YKCartBannerActions.clearCart());
  goToCart();
}

/**
 * An empty cart only sends the customer back to the cart page. A cart that is gone or already
 * ordered is cleared first.
 */
export const lostCartHandlers = {
  [ErrorCode.YARROWBY_CART_NOT_FOUND]: clearCart,
  [ErrorCode.ORDER_ALREADY_EXISTED]: clearCart,
  [ErrorCode.EMPTY_CART]: goToCart,
};

/**
 * An error that does not yield a list of unavailable items is thrown on, so it is not swallowed
 * without a message. Only a placement passes `cycleId`, taken from its record.
 */
function showUnavailableItems(error: unknown, cycleId?: string): void {
  const unavailable = readUnavailableItems(error);
  if (!unavailable) throw error;
  YKCheckoutErrorHandle.unavailableItems({ errorMessage: unavailable.title, cycleId });
}

/** For a load or a check that has failed, and for the placement's errors that have no handler there. */
export const handleCheckoutError = (error: unknown): void =>
  handleErrorByCode(error, {
    ...lostCartHandlers,
    [ErrorCode.UNAVAILABLE_ITEMS]: () => showUnavailableItems(error),
    [ErrorCode.INACTIVE_HDR]: goToCart,
    [ErrorCode.OUT_OF_SERVICE_AREA]: () => dispatch(actions.outOfServiceArea()),
  });

function goHomeWithoutCart(): void {
  dispatch(YKCartBannerActions.clearCartSummary());
  Navigation.switchToHomepage();
}

/**
 * An address with a drop-off type is reported as unavailable, and one without is sent to be
 * edited. With no address at all, nothing happens.
 */
function handleInvalidAddress({ address }: YKCheckoutRecord): void {
  if (address?.drop_off_type) {
    YKCheckoutErrorHandle.unavailableAddress();
  } else if (address) {
    dispatch(actions.onEditAddress(true));
  }
}

/**
 * The handlers take the payment and the cycle from `data`, the caller's record, so the reloads
 * they start do not change what they pass on.
 */
export function handlePlacementError(error: unknown, data: YKCheckoutRecord): void {
  const handlePayFailed = () => {
    reloadSilently();
    const payment = { payment_method: data.final_payment_method, credit_card: data.credit_card };
    // The stack is looked at when this callback runs and not when the payment fails, since the
    // customer may have left the checkout in between. In that case the cart opens instead of the
    // payment chooser.
    showPayFailedSheet(responseErrorCode(error), () =>
      Navigation.isInStack('YKCheckout') ? openPaymentChooser(payment) : goToCart(),
    );
  };
  handleErrorByCode(error, {
    [ErrorCode.YARROWBY_CART_NOT_FOUND]: goHomeWithoutCart,
    [ErrorCode.ORDER_ALREADY_EXISTED]: goHomeWithoutCart,
    [ErrorCode.ADDRESS_NOT_EXISTS]: () => dispatch(actions.addressNotExist()),
    [ErrorCode.INVALID_ADDRESS]: () => handleInvalidAddress(data),
    [ErrorCode.UNAVAILABLE_CYCLE]: () => showClosedWeekSheet(responseErrorMessage(error)),
    [ErrorCode.UNAVAILABLE_ITEMS]: () => showUnavailableItems(error, data.cycle_id),
    [ErrorCode.PAY_FAILED_BY_HIGH_RISK]: handlePayFailed,
    [ErrorCode.PAYMENT_FAILED]: handlePayFailed,
    [ErrorCode.ATTACH_PAYMENT_METHOD_FAILED]: handlePayFailed,
    [ErrorCode.PAY_FAILED_BY_CARD_CHECKING]: handlePayFailed,
    // Reloads to fetch the current prices, and then throws the same error so that it does not
    // count as dealt with here.
    [ErrorCode.PRICE_CHANGED]: () => {
      reloadSilently();
      throw error;
    },
    [ErrorCode.APPLY_PROMOTION_FAIL]: () => {
      reloadSilently();
      PromoUtil.placeOrderFailed(promotionTermsIn(responseErrorMessage(error)));
    },
  });
}
