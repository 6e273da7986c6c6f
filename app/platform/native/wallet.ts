import { phoneModule } from '../phoneModule';

/** -1: no usable wallet; 0: a wallet without a card; 1: ready. */
export type WalletReadiness = -1 | 0 | 1;

/** All amounts are plain decimal texts, such as "12.5" and "-3". */
export interface WalletLine {
  label: string;
  amount: string;
}

export interface GooglePayLine extends WalletLine {
  type: 'LINE_ITEM' | 'SUBTOTAL';
}

interface WalletRequest {
  supportedNetworks: readonly string[];
  countryCode: string;
  currencyCode: string;
}

export interface ApplePayRequest extends WalletRequest {
  merchantCapabilities: readonly string[];
  total: WalletLine;
  lineItems?: WalletLine[];
  shippingContact?: { phoneNumber: string; emailAddress: string };
  requiredShippingContactFields?: readonly string[];
}

export interface GooglePayRequest extends WalletRequest {
  type: 'CARD';
  allowedAuthMethods: readonly string[];
  totalPriceStatus: string;
  totalPriceLabel: string;
  totalPrice: string;
  lineItems?: GooglePayLine[];
}

export type PaymentCompletion = { clientSecret: string } | { errorMessage: string };

/**
 * A wallet's manager sends "<wallet>.didCreatePaymentMethod" with the payment method's id when the customer has
 * agreed, and "<wallet>.didCompleteWithStatus" with this record, once, when its sheet has closed.
 */
export interface SheetStatus {
  status: 'Success' | 'Error' | 'UserCancellation' | 'OtherError' | 'OtherActivityError';
  errorCode?: string | number | null;
  errorMessage?: string | null;
}

export type Wallet = 'ApplePay' | 'GooglePay';

export interface CheckPay {
  /** iOS takes the networks only. */
  checkPay(
    networks: readonly string[],
    authMethods?: readonly string[],
    environment?: string,
  ): Promise<WalletReadiness>;
  /** Opens the wallet's own flow for adding a card, on both systems. */
  addApplePayCard(): void;
}

export interface ApplePayManager {
  begin(merchantId: string, request: ApplePayRequest): Promise<unknown>;
  /** The sheet stays open until this is called. */
  completePayment(result: PaymentCompletion, flag: boolean): void;
}

export interface GooglePayManager {
  begin(merchantId: string, request: GooglePayRequest, environment: string): Promise<unknown>;
}

export const CheckPay = phoneModule<CheckPay>('CheckPay', { checkPay: async () => -1, addApplePayCard() {} });

export const ApplePayManager = phoneModule<ApplePayManager>('ApplePayManager', {
  async begin() {},
  completePayment() {},
});

export const GooglePayManager = phoneModule<GooglePayManager>('GooglePayManager', { async begin() {} });
