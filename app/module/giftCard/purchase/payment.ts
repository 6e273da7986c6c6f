import { ActionSheet } from '@/component';
import { dispatch, type Visit } from '@/framework';
import { PaymentUtil, showPayFailedSheet } from '@/module/payment';
import { ErrorCode } from '@/service/ErrorCode';
import { Navigation } from '@/service/Navigation';
import { responseErrorCode } from '@/service/responseErrorCode';
import { isOutcomeUnknown } from '@/service/unknownOutcome';
import { PromptConfig } from '@/shared/PromptConfig';
import {
  GiftCardPaymentMethodView,
  PaymentListPageSource,
  type PaymentMethodView,
} from '@/shared/vocabulary';
import { giftCardActions } from '../actions';
import type { GiftCardCheckoutRecord, GiftCardPaymentChoice, GiftCardRequest } from '../type';

/**
 * No request tells what a customer has bought. An accepted order uses up its checkout, though, so when a response was
 * lost, the customer's next press sends the same checkout's id: it can't buy a second card.
 */
export interface SentPurchase {
  gift: GiftCardRequest;
  checkout: GiftCardCheckoutRecord;
  customer: Visit;
}

/** The customer has left the checkout, and comes back to buy the same gift, perhaps with another message. */
export const isSameGift = ({ gift, customer }: SentPurchase, { recipient_email, amount }: GiftCardRequest) =>
  !customer.isOver && gift.recipient_email === recipient_email && gift.amount === amount;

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

export const showMayBeBoughtSheet = (): void =>
  Navigation.modal(ActionSheet, {
    title: 'You may already have bought this gift card',
    description: 'Please check your e-mail before you try again.',
    primaryText: 'GOT IT',
  });

/** A rejected order reloads the checkout. An error without a sheet of its own is rethrown. */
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
      // An order whose response was lost may have used it up. It may also simply have run out.
      return showMayBeBoughtSheet();
    default:
      if (!isOutcomeUnknown(error)) reload({ forceUpdate: true });
      throw error;
  }
}
