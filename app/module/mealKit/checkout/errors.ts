import { ActionSheet } from '@/component';
import { dispatch, getRootState } from '@/framework';
import { PromoUtil } from '@/module/cart';
import { backendMessage, promotionTermsIn } from '@/module/checkout';
import { ErrorCode } from '@/service/ErrorCode';
import { handleErrorByCode } from '@/service/handleErrorByCode';
import { Navigation } from '@/service/Navigation';
import { PromptConfig } from '@/shared/PromptConfig';
import { YKCheckoutActions as actions, YKCartBannerActions, YKRDPActions } from '../common/actions';
import { readUnavailableItems } from '../common/unavailableItems';
import type { YKCheckoutRecord } from '../order/type';
import { payFailedTexts } from '../subscription/sheets';
import { goToCart, openPaymentChooser } from './navigation';
import { YKCheckoutErrorHandle } from './YKCheckoutErrorHandle';

const checkCardTexts = {
  title: PromptConfig.PAY_FAILED_CARD_CHECKING_TITLE,
  description: PromptConfig.PAY_FAILED_CARD_CHECKING_DESC,
  primaryText: PromptConfig.PAY_FAILED_CARD_CHECKING_BTN_TITLE,
};

const reloadSilently = () => dispatch(actions.getCheckoutData({ hideLoading: true }));

function clearCart(): void {
  dispatch(YKCartBannerActions.clearCart());
  goToCart();
}

export const lostCartHandlers = {
  [ErrorCode.YARROWBY_CART_NOT_FOUND]: clearCart,
  [ErrorCode.ORDER_ALREADY_EXISTED]: clearCart,
  [ErrorCode.EMPTY_CART]: goToCart,
};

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

function handleInvalidAddress({ address }: YKCheckoutRecord): void {
  if (address?.drop_off_type) {
    YKCheckoutErrorHandle.unavailableAddress();
  } else if (address) {
    dispatch(actions.onEditAddress(true));
  }
}

const showClosedWeekSheet = (title: string): void =>
  Navigation.modal(
    ActionSheet,
    {
      title,
      primaryText: 'CHOOSE SOMETHING ELSE',
      onPrimaryPress: () => dispatch(YKRDPActions.getMenuDataFromShopCart()),
    },
    {
      onDismiss: () =>
        dispatch(
          YKRDPActions.getMenuDataFromShopCart({
            cartProgram: getRootState().app.ykCheckout.data?.cart_program,
          }),
        ),
    },
  );

export function handlePlacementError(error: unknown, data: YKCheckoutRecord): void {
  const offerOtherPayment = (texts: Record<keyof typeof checkCardTexts, string>) => () => {
    reloadSilently();
    const payment = { payment_method: data.final_payment_method, credit_card: data.credit_card };
    Navigation.modal(ActionSheet, { ...texts, onPrimaryPress: () => openPaymentChooser(payment) });
  };
  handleErrorByCode(error, {
    [ErrorCode.YARROWBY_CART_NOT_FOUND]: goHomeWithoutCart,
    [ErrorCode.ORDER_ALREADY_EXISTED]: goHomeWithoutCart,
    [ErrorCode.ADDRESS_NOT_EXISTS]: () => dispatch(actions.addressNotExist()),
    [ErrorCode.INVALID_ADDRESS]: () => handleInvalidAddress(data),
    [ErrorCode.UNAVAILABLE_CYCLE]: () => showClosedWeekSheet(backendMessage(error)),
    [ErrorCode.UNAVAILABLE_ITEMS]: () => showUnavailableItems(error, data.cycle_id),
    [ErrorCode.PAY_FAILED_BY_HIGH_RISK]: offerOtherPayment(payFailedTexts),
    [ErrorCode.PAYMENT_FAILED]: offerOtherPayment(payFailedTexts),
    [ErrorCode.ATTACH_PAYMENT_METHOD_FAILED]: offerOtherPayment(payFailedTexts),
    [ErrorCode.PAY_FAILED_BY_CARD_CHECKING]: offerOtherPayment(checkCardTexts),
    [ErrorCode.APPLY_PROMOTION_FAIL]: () => {
      reloadSilently();
      PromoUtil.placeOrderFailed(promotionTermsIn(backendMessage(error)));
    },
  });
}
