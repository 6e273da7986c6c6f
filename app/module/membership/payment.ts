/*
 * Prepares the payment for a membership and handles one that fails. `checkoutDataOf` decides
 * whether a join can be sent, `fetchPaymentMethod` turns the chosen pair into a request, and
 * `completeWallet` then ends the wallet session that came with it. After a failure,
 * `handlePaymentError` leads to the payment list, whose choice returns as a `PaymentChange` for
 * either the checkout or the subscription.
 */
import { dispatch } from '@/framework';
import {
  isWalletMethod,
  nativePay,
  PaymentUtil,
  showPayFailedSheet,
  type WalletResult,
  walletTokens,
} from '@/module/payment';
import { DeviceEvents } from '@/platform/DeviceEvents';
import type { PaymentPair } from '@/service/api/records/payment';
import { ErrorCode } from '@/service/ErrorCode';
import { Navigation } from '@/service/Navigation';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import type { Maybe } from '@/shared/format/Maybe';
import { PaymentListPageSource, PaymentMethodView } from '@/shared/vocabulary';
import { membershipAction } from './actions';
import type {
  MembershipCheckoutData,
  MembershipCheckoutRecord,
  MembershipPaymentRequest,
  MembershipPriceRecord,
  PaymentChange,
} from './type';

/**
 * Widened to plain strings so that an arbitrary error code can be looked up with `includes`.
 */
export const JOIN_PAYMENT_CODES: readonly string[] = [
  ErrorCode.PAYMENT_FAILED,
  ErrorCode.PAY_FAILED_BY_CARD_CHECKING,
  ErrorCode.PAY_FAILED_BY_HIGH_RISK,
  ErrorCode.ATTACH_PAYMENT_METHOD_FAILED,
  ErrorCode.INVALID_PAYMENT_METHOD,
  ErrorCode.CREDIT_CARD_EXPIRED,
];

export const PAYMENT_CHANGE_CODES: readonly string[] = [
  ErrorCode.INVALID_PAYMENT_METHOD,
  ErrorCode.INVALID_SUBSCRIPTION_STATUS,
  ErrorCode.ATTACH_PAYMENT_METHOD_FAILED,
  ErrorCode.NOT_FOUND,
];

export const pairOf = ({ paymentMethod, creditCard }: PaymentChange): PaymentPair => ({
  payment_method: paymentMethod,
  credit_card: creditCard,
});

/** Replaces the method that the backend holds by one that this phone can pay with. */
export async function resetPaymentMethod(payment: Maybe<PaymentPair>): Promise<PaymentPair> {
  // The card is passed through unchanged and only the method is replaced. Without a payment, the
  // pair still comes back, with a null card.
  const credit_card = payment?.credit_card ?? null;
  const held = { creditCard: credit_card, paymentMethod: payment?.payment_method };
  return { payment_method: await PaymentUtil.resetPaymentMethod(held), credit_card };
}

/** What a join sends for this plan; undefined while there is no plan or nothing to pay with. */
export function checkoutDataOf(
  { payment, product_id, trial_in_days, gift_card_balance }: MembershipCheckoutRecord,
  plan: MembershipPriceRecord | undefined,
): MembershipCheckoutData | undefined {
  if (!plan || !payment?.payment_method) return undefined;
  // A card record can sit beside another method, so its expiry counts only when the credit card is
  // what pays.
  if (payment.payment_method === PaymentMethodView.CREDIT_CARD && payment.credit_card?.is_expired)
    return undefined;
  // A missing `payable` becomes 0. A `trial_in_days` of 7 makes `is_trial` true, while 0, null or
  // undefined makes it false.
  return {
    payable: plan.payable ?? 0,
    payment,
    product_id,
    price_id: plan.id,
    is_trial: !!trial_in_days,
    gift_card: gift_card_balance,
  };
}

interface AuthorizedPayment {
  payment: MembershipPaymentRequest;
  wallet: WalletResult | undefined;
}

/** Resolves to undefined when the wallet's sheet wasn't confirmed. */
export async function fetchPaymentMethod(
  { payment_method, credit_card }: PaymentPair,
  payable: number,
): Promise<AuthorizedPayment | undefined> {
  const paysByWallet = isWalletMethod(payment_method);
  const wallet = paysByWallet ? await nativePay(payable) : undefined;
  // Both conditions are needed: for other methods `wallet` is undefined as well, and their request
  // must still be built.
  if (paysByWallet && !wallet) return undefined;
  // A wallet pays with its tokens, so the id of a card left in the pair is not sent along.
  const credit_card_id = wallet ? null : (credit_card?.id ?? null);
  return { payment: { payment_method, ...walletTokens(wallet), credit_card_id, payable }, wallet };
}

/** A sheet that charges nothing only supplies a token, so it ends well whatever the backend says. */
export function completeWallet(
  wallet: WalletResult | undefined,
  payable: number,
  clientSecret?: Maybe<string>,
): void {
  // Without a wallet both calls are skipped, so the result of a card payment can be passed here
  // too.
  if (payable === 0) wallet?.session.completeWithoutCharge();
  else wallet?.session.completeWithSecret(clientSecret);
}

export function openPaymentList(
  payment: PaymentPair,
  forSubscription: boolean,
  onChange: (change: PaymentChange) => void,
): void {
  Navigation.switch('PaymentList', {
    ...payment,
    source: forSubscription ? PaymentListPageSource.MEMBERSHIP_LANDING : PaymentListPageSource.MEMBERSHIP,
    // The list reports the id and the card's info separately; they are joined into one card
    // record, marked as not expired.
    callback: (id, paymentMethod, credit_card_info) =>
      onChange({ paymentMethod, creditCard: { id, credit_card_info, is_expired: false } }),
  });
}

export function handlePaymentError(payment: PaymentPair, errorCode: string, forSubscription = false): void {
  const onChange = (change: PaymentChange) => {
    // A subscription has its own action and stops here, so the event for the plan sheet is sent
    // only during a join.
    if (forSubscription) {
      dispatch(membershipAction.updatePeriodPaymentMethod(change));
      return;
    }
    dispatch(membershipAction.updateCheckoutPaymentMethod(change));
    // The plan sheet keeps a payment of its own, and would charge the declined card again.
    DeviceEvents.emit(EventKeysConfig.MEMBERSHIP_PAYMENT_UPDATE_BY_HOP_UP, pairOf(change));
  };
  showPayFailedSheet(errorCode, () => openPaymentList(payment, forSubscription, onChange));
}
