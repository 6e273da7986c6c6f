import { ActionSheet } from '@/component';
import { dispatch } from '@/framework';
import { PaymentUtil, showPayFailedSheet } from '@/module/payment';
import { ErrorCode } from '@/service/ErrorCode';
import { Navigation } from '@/service/Navigation';
import { responseErrorCode } from '@/service/responseErrorCode';
import { PromptConfig } from '@/shared/PromptConfig';
import {
  GiftCardPaymentMethodView,
  PaymentListPageSource,
  type PaymentMethodView,
} from '@/shared/vocabulary';
import { giftCardActions } from '../actions';
import type { GiftCardPaymentChoice } from '../type';

/** A balance can't pay for a gift card. */
const asGiftCardMethod = (method: PaymentMethodView | null): GiftCardPaymentMethodView | null =>
  Object.values(GiftCardPaymentMethodView).find((allowed) => allowed === method) ?? null;

/** The method that the backend holds, or the next best that this phone can pay with. */
export async function usableMethodOf(held: GiftCardPaymentChoice): Promise<GiftCardPaymentMethodView | null> {
  const { payment_method: paymentMethod, credit_card: creditCard } = held;
  return asGiftCardMethod(await PaymentUtil.resetPaymentMethod({ paymentMethod, creditCard }));
}

export function openPaymentList({ payment_method, credit_card }: GiftCardPaymentChoice): void {
  Navigation.switch('PaymentList', {
    payment_method,
    credit_card,
    source: PaymentListPageSource.GIFT_CARD,
    callback: (id, method, credit_card_info) =>
      dispatch(
        giftCardActions.updatePaymentMethod({
          payment_method: asGiftCardMethod(method),
          credit_card: { id, credit_card_info, is_expired: false },
        }),
      ),
  });
}

/** Every failed order reloads the checkout. An error without a sheet of its own is rethrown. */
export function handleOrderError(
  error: unknown,
  gift_card_amount: number,
  tried: GiftCardPaymentChoice,
): void {
  const reload = (options: { forceUpdate?: boolean; showLoading?: boolean } = {}) =>
    dispatch(giftCardActions.refreshCheckoutData({ request: { gift_card_amount }, ...options }));
  const code = responseErrorCode(error) ?? '';

  switch (code) {
    case ErrorCode.PLACE_ORDER_PAYABLE_NOT_MATCH:
      reload({ forceUpdate: true });
      return Navigation.modal(ActionSheet, {
        title: PromptConfig.GC_BALANCE_CHANGED,
        description: PromptConfig.GC_BALANCE_CHANGED_DESC,
        primaryText: 'GOT IT',
      });
    case ErrorCode.PAYMENT_FAILED:
    case ErrorCode.PAYMENT_UNAVAILABLE:
    case ErrorCode.PAY_FAILED_BY_HIGH_RISK:
    case ErrorCode.PAY_FAILED_BY_CARD_CHECKING:
      reload();
      return showPayFailedSheet(code, () => openPaymentList(tried));
    case ErrorCode.INVALID_CHECKOUT_ID:
      reload({ showLoading: true });
      return;
    default:
      reload({ forceUpdate: true });
      throw error;
  }
}
