export const GiftCardPaymentMethodView = {
  CREDIT_CARD: 'CREDIT_CARD',
  APPLE_PAY: 'APPLE_PAY',
  GOOGLE_PAY: 'GOOGLE_PAY',
} as const;
export type GiftCardPaymentMethodView =
  (typeof GiftCardPaymentMethodView)[keyof typeof GiftCardPaymentMethodView];

export const GiftCardAmountType = {
  FIXED: 'FIXED',
  CUSTOM: 'CUSTOM',
} as const;
export type GiftCardAmountType = (typeof GiftCardAmountType)[keyof typeof GiftCardAmountType];

export const SearchCreditHistoryRequest$CreditCategory = {
  ACTIVE: 'ACTIVE',
  EXPIRED: 'EXPIRED',
} as const;
export type SearchCreditHistoryRequest$CreditCategory =
  (typeof SearchCreditHistoryRequest$CreditCategory)[keyof typeof SearchCreditHistoryRequest$CreditCategory];

export const GetOpenChallengeResponse$TaskType = {
  DOLLAR_SPEND: 'DOLLAR_SPEND',
  ORDER_COMPLETED: 'ORDER_COMPLETED',
} as const;
export type GetOpenChallengeResponse$TaskType =
  (typeof GetOpenChallengeResponse$TaskType)[keyof typeof GetOpenChallengeResponse$TaskType];
