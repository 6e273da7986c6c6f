/*
 * Answers two questions about an order's tip: how it would be paid, and what happens when the
 * customer changes it. Both handlers start from requireOrder. The update compares the new tip with
 * the one on the order, charges just the difference when the tip rises, and writes the new amount
 * afterwards. That order matters, because a failed payment must leave the old tip standing.
 */
import type { UpdateOrderTipRequest } from '@/module/order/detail/type';
import type { PaymentPair } from '@/service/api/records/payment';
import { ErrorCode } from '@/service/ErrorCode';
import { BackendError } from '../BackendError';
import type { BackendRequest, Routes } from '../routing';
import { accountOf } from '../session';
import { cardRecordOf, defaultPaymentOf, findCard } from '../world/account/cards';
import { charge } from '../world/account/charges';
import { toCents } from '../world/formatting';
import { requireOrder } from '../world/order/orders';
import { setTip, tipOperationOf } from '../world/order/tips';

/** A tip is paid as its order was; the account's default card takes the place of a deleted one. */
function tipPayment(request: BackendRequest): PaymentPair {
  // Wallet orders carry no card, so they are answered before the card lookup.
  const { method, cardId } = requireOrder(request).payment;
  if (method === 'APPLE_PAY' || method === 'GOOGLE_PAY') return { payment_method: method, credit_card: null };
  const [{ backend }, account] = [request, accountOf(request)];
  const card = findCard(backend, account, cardId) ?? defaultPaymentOf(backend, account).card;
  return { payment_method: 'CREDIT_CARD', credit_card: card ? cardRecordOf(backend, card) : null };
}

function updateTip(request: BackendRequest<UpdateOrderTipRequest>) {
  const { backend, body } = request;
  const order = requireOrder(request);
  // The operation is falsy when the tip can't be changed at this time. Otherwise its value becomes
  // part of the error code for a failed payment.
  const operation = tipOperationOf(order, backend.clock.now());
  const tip = toCents(body.tip_amount ?? 0);
  // Raising a tip from 300 to 500 cents gives 200 to charge. Lowering it gives a negative number,
  // which skips the charge and leaves client_secret null.
  const cents = tip - order.amounts.tip;
  if (!operation || tip < 0) throw new BackendError('VALIDATION_ERROR', "The tip can't be changed");
  if (cents === 0) throw new BackendError(ErrorCode.DUPLICATED_TIP);
  const pay = () => {
    try {
      // Whatever charge throws is replaced by the tip's own error code.
      return charge(backend, accountOf(request), body.payment ?? {}, { cents, purpose: 'tip' });
    } catch {
      throw new BackendError(ErrorCode[`${operation}_TIP_PAY_FAILED`]);
    }
  };
  const client_secret = cents > 0 ? pay().clientSecret : null;
  setTip(order, tip);
  return { client_secret };
}

export const orderTipRoutes = {
  'PUT /v2/order/:orderId/tip/payment': tipPayment,
  'POST /v4/order/:orderId/tip': updateTip,
} satisfies Routes;
