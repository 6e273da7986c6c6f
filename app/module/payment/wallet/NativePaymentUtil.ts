import { logger, messageOf } from '@/framework';
import { appConfig } from '@/platform/appConfig';
import { CheckPay, type GooglePayRequest, type WalletReadiness } from '@/platform/native/wallet';
import { isIos } from '@/platform/os';
import { type CardToken, StripeManager } from '@/platform/vendor/StripeManager';
import type { PaymentTokenRequest } from '@/service/api/records/payment';
import { caughtErrorRecord } from '@/service/errorRecord';
import { PaymentMethodView } from '@/shared/vocabulary';
import {
  applePayRequest,
  AUTH_METHODS,
  getApplePayLineItem,
  getGooglePayLineItem,
  getNativePayPriceData,
  googlePayRequest,
  type NativePayPriceData,
  NETWORKS,
  type WalletPurchase,
} from './requests';
import { ABORTED, ApplePaySession, GooglePaySession, type WalletSession } from './sessions';

/** The customer has agreed to pay. The caller sends its purchase, and then must complete the session. */
export interface WalletResult {
  paymentMethodId: string;
  session: WalletSession;
}

interface TypedCard {
  cardNumber: string;
  cvc: string;
  expiration_year: string;
  expiration_month: string;
  billingZipCode: string;
}

/** This phone's wallet. */
export const walletMethod = isIos ? PaymentMethodView.APPLE_PAY : PaymentMethodView.GOOGLE_PAY;
export const walletName = isIos ? 'Apple Pay' : 'Google Pay';

/** Either phone's wallet: the backend may hold the choice that was made on another one. */
export const isWalletMethod = (method: PaymentMethodView | null | undefined): boolean =>
  method === PaymentMethodView.APPLE_PAY || method === PaymentMethodView.GOOGLE_PAY;

/** The two token fields of a purchase request; both are null when the wallet doesn't pay. */
export function walletTokens(
  wallet: WalletResult | null | undefined,
): Pick<PaymentTokenRequest, 'apple_pay_token' | 'google_pay_token'> {
  const token = wallet?.paymentMethodId ?? null;
  return { apple_pay_token: isIos ? token : null, google_pay_token: isIos ? null : token };
}

/** The customer has closed the sheet, which ends a flow without a message. */
export const isAborted = (error: unknown): boolean => messageOf(error) === ABORTED;

const showSheet = async (session: WalletSession): Promise<WalletResult> => ({
  paymentMethodId: await session.show(),
  session,
});

const showGooglePay = (request: GooglePayRequest) =>
  showSheet(new GooglePaySession(appConfig.merchantIdentifier, request, appConfig.googlePayEnv));

/** A sheet that the customer has closed isn't logged. */
export function logWalletError(action: string, error: unknown, isApplePay = isIos): void {
  if (isAborted(error)) return;
  logger.warn(caughtErrorRecord(action, isApplePay ? 'APPLE_PAY_FAILED' : 'GOOGLE_PAY_FAILED', error));
}

/** The one road to the phone's wallet and to the SDK that turns a typed card into a token. */
export const NativePaymentUtil = {
  getApplePayLineItem,
  getGooglePayLineItem,
  getNativePayPriceData,

  checkNativePay: async (
    networks: readonly string[] = NETWORKS,
    authMethods: readonly string[] = AUTH_METHODS,
  ): Promise<WalletReadiness> =>
    isIos ? CheckPay.checkPay(networks) : CheckPay.checkPay(networks, authMethods, appConfig.googlePayEnv),

  /** Never fails: a wallet that can't be asked isn't offered. */
  isSupported: async (): Promise<boolean> => {
    try {
      return (await NativePaymentUtil.checkNativePay()) !== -1;
    } catch (error) {
      logger.warn(caughtErrorRecord('CHECK_NATIVE_PAY', 'CHECK_NATIVE_PAY_FAILED', error));
      return false;
    }
  },

  addApplePayCard: (): void => CheckPay.addApplePayCard(),

  /** Apple Pay can't pay while it holds no card: then opens its form for adding one, and resolves to true. */
  requestMissingApplePayCard: async (): Promise<boolean> => {
    const isMissing = (await NativePaymentUtil.checkNativePay()) === 0;
    if (isMissing) NativePaymentUtil.addApplePayCard();
    return isMissing;
  },

  applePay: async (prices: NativePayPriceData): Promise<WalletResult> =>
    showSheet(new ApplePaySession(appConfig.merchantIdentifier, applePayRequest(prices))),

  googlePay: async (prices: NativePayPriceData): Promise<WalletResult> =>
    showGooglePay(googlePayRequest(prices.payAmount, getGooglePayLineItem(prices))),

  /** A sheet for a bare amount, without lines and contact. */
  giftCardPlaceOrder: async (purchase: { amount: number; isApplePay: boolean }): Promise<WalletResult> =>
    purchase.isApplePay
      ? NativePaymentUtil.applePay({ payAmount: purchase.amount })
      : showGooglePay(googlePayRequest(purchase.amount)),

  /** Resolves to undefined when Apple Pay holds no card. Logs its errors. */
  startNativePay: async ({
    isApplePay,
    ...purchase
  }: WalletPurchase & { isApplePay: boolean }): Promise<WalletResult | undefined> => {
    try {
      if (isApplePay && (await NativePaymentUtil.requestMissingApplePayCard())) return undefined;
      const pay = isApplePay ? NativePaymentUtil.applePay : NativePaymentUtil.googlePay;
      return await pay(getNativePayPriceData(purchase));
    } catch (error) {
      logWalletError('PLACE_ORDER', error, isApplePay);
      throw error;
    }
  },

  createCard: async (card: TypedCard): Promise<CardToken> =>
    StripeManager.createCard(
      card.cardNumber,
      card.cvc,
      card.expiration_year,
      card.expiration_month,
      card.billingZipCode,
    ),
};
