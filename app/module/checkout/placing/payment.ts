import { call, getRootState, logger, type Operation, requestDuring } from '@/framework';
import {
  NativePaymentUtil,
  type WalletPurchase,
  type WalletResult,
  type WalletSession,
  walletTokens,
} from '@/module/payment';
import { isIos } from '@/platform/os';
import type { PaymentTokenRequest } from '@/service/api/records/payment';
import { Navigation } from '@/service/Navigation';
import { topRouteVisit } from '@/service/navigation/topRouteVisit';
import type { Maybe } from '@/shared/format/Maybe';
import type { AddPaymentSource } from '@/shared/vocabulary';

/** What pays for an order: a wallet's token or a card. All are null when the backend is to take the card it holds. */
export type PaymentFields = Omit<PaymentTokenRequest, 'payment_method'>;

interface OrderToPay<Response> {
  /** Under which the log finds the order. */
  action: 'PLACE_ORDER' | 'YK_PLACE_ORDER';
  /** In dollars. */
  total: number;
  /** What the wallet's sheet shows. Undefined when the wallet isn't asked. */
  purchase: Omit<WalletPurchase, 'userInfo'> | undefined;
  creditCardId: Maybe<string>;
  /** Asks the backend for the card that it would charge. */
  findCard: () => Promise<{ credit_card_id?: Maybe<string> }>;
  /** For the card form, which opens when there is no such card. */
  source: AddPaymentSource;
  send: (payment: PaymentFields) => Promise<Response>;
}

/** What became of an order that was ready to be paid. */
export type PaymentOutcome<Response> =
  /** With `session` the pay sheet is still open, and must be completed now. */
  | { result: 'placed'; response: Response; session: WalletSession | undefined }
  | { result: 'rejected'; error: unknown }
  /** The customer has closed the pay sheet, or has no card and now sees the form for one. */
  | { result: 'not sent' };

/** Tells only whether there is a wallet token, never the token. */
const logPayment = (action: string, payment: PaymentFields): void =>
  logger.info({
    action,
    elapsedTime: 0,
    info: {
      apple_pay_token: payment.apple_pay_token ? '***' : '',
      google_pay_token: payment.google_pay_token ? '***' : '',
      credit_card_id: payment.credit_card_id ?? '',
    },
  });

/** Resolves to undefined when the customer hasn't paid. The wallet layer logs its errors, and the sheet shows them. */
const showPaySheet = (purchase: WalletPurchase): Promise<WalletResult | undefined> =>
  NativePaymentUtil.startNativePay({
    ...purchase,
    isApplePay: isIos,
    userInfo: getRootState().app.user.userInfo,
  }).catch(() => undefined);

/** Asks for the payment and sends the order, for every checkout. When that fails, the pay sheet shows it. */
export function* payForOrder<Response>(order: OrderToPay<Response>): Operation<PaymentOutcome<Response>> {
  const { action, purchase, total } = order;
  const wallet = purchase && (yield* call(showPaySheet, purchase));
  if (purchase && !wallet) return { result: 'not sent' };

  const payment = { ...walletTokens(wallet), credit_card_id: wallet ? null : (order.creditCardId ?? null) };
  const needsStoredCard = total !== 0 && !wallet && !payment.credit_card_id;
  logPayment(`${action}_CHECK`, payment);
  try {
    if (needsStoredCard && !(yield* hasCard(order))) return { result: 'not sent' };
    logPayment(action, payment);
    const response = yield* call(() => order.send(payment));
    return { result: 'placed', response, session: wallet?.session };
  } catch (error) {
    wallet?.session.completeAsFailed();
    return { result: 'rejected', error };
  }
}

function* hasCard({
  findCard,
  source,
}: Pick<OrderToPay<unknown>, 'findCard' | 'source'>): Operation<boolean> {
  const check = yield* requestDuring(topRouteVisit(), findCard);
  if (check && !check.credit_card_id) Navigation.switch('AddPayment', { source });
  return !!check?.credit_card_id;
}
