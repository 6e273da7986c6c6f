import { call, type Operation } from '@/framework';
import { NativePaymentUtil } from '@/module/payment';
import { isIos } from '@/platform/os';
import type { Maybe } from '@/shared/format/Maybe';
import { PaymentMethodView } from '@/shared/vocabulary';

const { APPLE_PAY, GOOGLE_PAY } = PaymentMethodView;

/**
 * Whether a checkout may open without adding a card.
 * @param readiness the phone's wallet: -1 unsupported, 0 without a usable card, 1 ready
 */
export function checkPayment(
  total: number,
  readiness: number,
  method: Maybe<PaymentMethodView>,
  cardId: Maybe<string>,
): boolean {
  const isWalletReady = readiness === 1 && (!method || method === APPLE_PAY || method === GOOGLE_PAY);
  const isWalletChosen = readiness >= 0 && method === (isIos ? APPLE_PAY : GOOGLE_PAY);
  return total === 0 || isWalletReady || isWalletChosen || Boolean(cardId);
}

/**
 * The last step before either checkout: goes on with `next`, and tells it whether the customer can pay.
 * A wallet that can't be asked counts as one without a card, and its error is passed on afterwards.
 */
export function* checkWayToPay(
  total: number,
  held: { payment_method?: Maybe<PaymentMethodView>; credit_card_id?: Maybe<string> },
  next: (canPay: boolean) => Operation,
): Operation {
  let readiness = 0;
  try {
    readiness = yield* call(NativePaymentUtil.checkNativePay);
  } finally {
    yield* next(checkPayment(total, readiness, held.payment_method, held.credit_card_id));
  }
}
