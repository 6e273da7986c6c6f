import { AmountType } from '@/component/OrderAmount/AmountType';
import type { ApplePayRequest, GooglePayLine, GooglePayRequest, WalletLine } from '@/platform/native/wallet';
import type { UserInfoRecord } from '@/service/api/records/customer';
import type { PriceSummaryRecord } from '@/service/api/records/price';
import type { Maybe } from '@/shared/format/Maybe';

export const NETWORKS = ['visa', 'mastercard', 'amex', 'discover'] as const;
export const AUTH_METHODS = ['PAN_ONLY', 'CRYPTOGRAM_3DS'] as const;

const MERCHANT_LABEL = 'TOLVIK';

const commonFields = { supportedNetworks: NETWORKS, countryCode: 'US', currencyCode: 'USD' };

/** The lines of a pay sheet, in their order. */
const lines = [
  { field: 'subtotal', label: AmountType.SUBTOTAL, sign: '' },
  { field: 'fastPass', label: AmountType.FAST_PASS, sign: '' },
  { field: 'promo', label: 'PROMO', sign: '-' },
  { field: 'smallOrderDeliveryFee', label: AmountType.SMALL_ORDER, sign: '' },
  { field: 'hospitalityFee', label: AmountType.HOSPITALITY, sign: '' },
  { field: 'deliveryFee', label: AmountType.DELIVERY_FEE, sign: '' },
  { field: 'serviceFee', label: AmountType.SERVICE_FEE, sign: '' },
  { field: 'tax', label: AmountType.TAX, sign: '' },
  { field: 'tip', label: AmountType.TIP, sign: '' },
  { field: 'credit', label: AmountType.CREDIT, sign: '-' },
  { field: 'donation', label: AmountType.DONATION, sign: '' },
  { field: 'giftCard', label: AmountType.GIFT_CARD, sign: '-' },
] as const;

/** Amounts in dollars; one that is missing or 0 gets no line. */
export type NativePayPriceData = { [Field in (typeof lines)[number]['field']]?: Maybe<number> } & {
  payAmount: number;
  /** Makes Apple Pay ask for the buyer's contact, with these values filled in. */
  shippingInfo?: { email: string; phone: string };
};

type SummaryAmount =
  | 'subtotal'
  | 'tax'
  | 'delivery_fee'
  | 'credit'
  | 'donation'
  | 'promotion_amount'
  | 'fast_pass_fee'
  | 'gift_card'
  | 'service_fee';

export type WalletPriceSummary = Pick<PriceSummaryRecord, 'total'> & {
  [Field in SummaryAmount]?: Maybe<number>;
};

/** For a sheet that only sets a payment method up and charges nothing. */
export const initPriceSummary: WalletPriceSummary = {
  total: 0,
  subtotal: 0,
  tax: null,
  delivery_fee: null,
  credit: null,
  donation: null,
  promotion_amount: null,
  fast_pass_fee: null,
  gift_card: null,
  service_fee: null,
};

export interface WalletPurchase {
  priceSummary?: Maybe<WalletPriceSummary>;
  userInfo?: Maybe<UserInfoRecord>;
  tip?: Maybe<number>;
  smallOrderDeliveryFee?: Maybe<number>;
}

export function getNativePayPriceData(purchase: WalletPurchase): NativePayPriceData {
  const { priceSummary, userInfo, tip, smallOrderDeliveryFee } = purchase;
  if (!priceSummary) return { payAmount: 0 };
  return {
    payAmount: priceSummary.total,
    subtotal: priceSummary.subtotal,
    tax: priceSummary.tax,
    deliveryFee: priceSummary.delivery_fee,
    credit: priceSummary.credit,
    donation: priceSummary.donation,
    giftCard: priceSummary.gift_card,
    promo: priceSummary.promotion_amount,
    fastPass: priceSummary.fast_pass_fee,
    serviceFee: priceSummary.service_fee,
    tip,
    smallOrderDeliveryFee,
    shippingInfo: { email: userInfo?.email ?? '', phone: userInfo?.phone ?? '' },
  };
}

export const getApplePayLineItem = (prices: NativePayPriceData): WalletLine[] =>
  lines.flatMap(({ field, label, sign }) =>
    prices[field] ? [{ label: label.toUpperCase(), amount: `${sign}${prices[field]}` }] : [],
  );

export const getGooglePayLineItem = (prices: NativePayPriceData): GooglePayLine[] => [
  ...getApplePayLineItem(prices).map((line): GooglePayLine => ({ ...line, type: 'LINE_ITEM' })),
  { label: MERCHANT_LABEL, amount: String(prices.payAmount), type: 'SUBTOTAL' },
];

export function applePayRequest(prices: NativePayPriceData): ApplePayRequest {
  const { payAmount, shippingInfo } = prices;
  const lineItems = getApplePayLineItem(prices);
  return {
    ...commonFields,
    merchantCapabilities: ['supports3DS'],
    total: { label: MERCHANT_LABEL, amount: String(payAmount) },
    ...(lineItems.length > 0 && { lineItems }),
    ...(shippingInfo && {
      shippingContact: { phoneNumber: shippingInfo.phone, emailAddress: shippingInfo.email },
      requiredShippingContactFields: ['email', 'phone'],
    }),
  };
}

export const googlePayRequest = (amount: number, lineItems?: GooglePayLine[]): GooglePayRequest => ({
  ...commonFields,
  type: 'CARD',
  allowedAuthMethods: AUTH_METHODS,
  totalPriceStatus: 'FINAL',
  totalPriceLabel: 'Total',
  totalPrice: String(amount),
  ...(lineItems && { lineItems }),
});
