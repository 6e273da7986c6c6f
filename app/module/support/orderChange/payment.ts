/*
 * Decides who pays the extra cost of a dining option change, and collects what the request needs
 * for it. `proposePayment` makes the first choice from the preview, and `paymentsWith` replaces it
 * once the customer picks a method. `collectPayment` then turns the choice into a token request,
 * or stops and opens a page or the wallet's sheet.
 */
import { call, getRootState, type Operation } from '@/framework';
import {
  isWalletMethod,
  logWalletError,
  NativePaymentUtil,
  walletMethod,
  type WalletResult,
  walletTokens,
} from '@/module/payment';
import { isIos } from '@/platform/os';
import type { PaymentTokenRequest } from '@/service/api/records/payment';
import { withLoadingMask } from '@/service/loadingMask';
import { PaymentMethodView } from '@/shared/vocabulary';
import type { OrderChangeState } from '../state';
import type { ChangeDiningOptionPreviewRecord, PaymentUpdate, SelfServicePaymentMethodRecord } from '../type';
import { openAddPayment, openPaymentList } from './navigation';

type Method = SelfServicePaymentMethodRecord;
type Payments = Pick<OrderChangeState, 'paymentMethod' | 'paymentMethodArr'>;

/**
 * A null `request` means that the change can go ahead without payment details, unlike a null
 * `Payment`, which stops it. `wallet` is set only after a wallet sheet was completed.
 */
interface Payment {
  request: PaymentTokenRequest | null;
  wallet?: WalletResult;
}

const { CREDIT_CARD } = PaymentMethodView;

/**
 * The wallet of the platform in use, as a list entry; it has no card details.
 */
const wallet: Method = {
  payment_method: walletMethod,
  credit_card_id: null,
  brand: null,
  last_four_digits: null,
  is_expire: null,
};

const isCard = ({ payment_method }: Method) => payment_method === CREDIT_CARD;
const isOwnWallet = ({ payment_method }: Method) => payment_method === walletMethod;
const isOtherWallet = (method: Method) => isWalletMethod(method.payment_method) && !isOwnWallet(method);

/**
 * Removes one match at most. Without a match the index is -1, which no element has, so a full copy
 * comes back.
 */
function withoutFirst(methods: readonly Method[], test: (method: Method) => boolean): Method[] {
  const index = methods.findIndex(test);
  return methods.filter((_, other) => other !== index);
}

/** Who pays an added charge: a listed card, the listed wallet, the account's default, or else the phone's wallet. */
export function proposePayment(
  preview: Pick<ChangeDiningOptionPreviewRecord, 'payable' | 'payment_method' | 'default_payment'>,
  hasWallet: boolean,
): Payments {
  const all = preview.payment_method ?? [];
  // Written as a negation so that a missing or NaN amount also counts as nothing to pay; the list
  // then stays whole.
  if (!(preview.payable > 0)) return { paymentMethod: null, paymentMethodArr: all };
  const listed = withoutFirst(all, isOtherWallet);
  // A card beats the wallet wherever it stands: with 5 due and Apple Pay and Visa listed, Visa is
  // chosen and the list keeps its order. The wallet counts only if the phone has one.
  const chosen = listed.find(isCard) ?? (hasWallet && listed.some(isOwnWallet) ? wallet : null);
  if (chosen) return { paymentMethod: chosen, paymentMethodArr: listed };
  const usual = preview.default_payment;
  const phoneWallet = hasWallet ? wallet : null;
  // The default is used only if it is a card or a wallet this phone can use; otherwise the phone's
  // wallet steps in, or null without one. An added method goes first in the list.
  const added = usual && (isCard(usual) || (hasWallet && isOwnWallet(usual))) ? usual : phoneWallet;
  return { paymentMethod: added, paymentMethodArr: added ? [added, ...listed] : listed };
}

/** The method that the customer has picked comes first, and takes the place of an expired one. */
export function paymentsWith(picked: PaymentUpdate, listed: readonly Method[]): Payments {
  // "Visa - 4242" splits into "Visa" and "4242"; without card information both are null.
  const [brand = null, last_four_digits = null] = picked.creditCardInfo
    ? picked.creditCardInfo.split(' - ')
    : [];
  const paymentMethod = {
    payment_method: picked.paymentMethod,
    credit_card_id: picked.creditCardId || null,
    brand,
    last_four_digits,
    is_expire: false,
  };
  return {
    paymentMethod,
    paymentMethodArr: [paymentMethod, ...withoutFirst(listed, ({ is_expire }) => !!is_expire)],
  };
}

/** "Visa - 4242", "Apple Pay". */
export function paymentText(method: Method): string {
  // A card without an id falls through and is shown by its type, as "Credit Card".
  if (isCard(method) && method.credit_card_id) {
    return `${method.brand ?? ''}${method.last_four_digits ? ` - ${method.last_four_digits}` : ''}`;
  }
  return method.payment_method
    .split('_')
    .map((word) => word.charAt(0) + word.slice(1).toLowerCase())
    .join(' ');
}

/** Resolves to undefined when nothing was agreed to: the sheet was closed, it failed, or the wallet holds no card. */
async function showPaySheet(payAmount: number): Promise<WalletResult | undefined> {
  try {
    // The `await` matters: without it a rejection would escape this `try` and not be logged.
    if (!isIos) return await NativePaymentUtil.googlePay({ payAmount });
    // A truthy result ends the attempt before any sheet opens, and the caller treats it like
    // backing out.
    if (await NativePaymentUtil.requestMissingApplePayCard()) return undefined;
    const { userInfo } = getRootState().app.user;
    const shippingInfo = { email: userInfo?.email ?? '', phone: userInfo?.phone ?? '' };
    return await NativePaymentUtil.applePay({ payAmount, shippingInfo });
  } catch (error) {
    logWalletError('SUPPORT_CHANGE_DINING_OPTION', error);
    return undefined;
  }
}

/** Returns null when the change can't be paid now: the customer has backed out, or is asked for another method. */
export function* collectPayment(method: Method | null, payable: number): Operation<Payment | null> {
  if (!method && payable > 0) {
    openAddPayment();
    return null;
  }
  // Nothing is due or nobody has to pay, so no details are collected. The charge without a method
  // was dealt with above.
  if (!method || !payable) return { request: null };
  if (isOwnWallet(method)) {
    // The loading mask covers the wait for the sheet; an undefined result stops the change.
    const result = yield* withLoadingMask(call(showPaySheet, payable));
    if (!result) return null;
    return {
      request: { payment_method: walletMethod, credit_card_id: null, ...walletTokens(result) },
      wallet: result,
    };
  }
  const { credit_card_id, is_expire } = method;
  // Comes before the expiry check, so a method without a card id goes ahead even when marked as
  // expired.
  if (!credit_card_id) return { request: null };
  // The customer has to pick another card and submit again; the pick arrives through the list's
  // callback.
  if (is_expire) {
    openPaymentList();
    return null;
  }
  return { request: { payment_method: CREDIT_CARD, credit_card_id, ...walletTokens(null) } };
}
