/**
 * Names the payment methods and the outcomes of checking a promotion. Both are objects of literal
 * texts with a matching union type, so a method or an outcome outside the lists is rejected by the
 * compiler.
 */
export const PaymentMethodView = {
  CREDIT_CARD: 'CREDIT_CARD',
  APPLE_PAY: 'APPLE_PAY',
  CREDIT: 'CREDIT',
  GOOGLE_PAY: 'GOOGLE_PAY',
  GIFT_CARD: 'GIFT_CARD',
  EXTERNAL: 'EXTERNAL',
  IN_PERSON: 'IN_PERSON',
  CASH: 'CASH',
  TOLVIK_SPOT_CREDIT: 'TOLVIK_SPOT_CREDIT',
} as const;
export type PaymentMethodView = (typeof PaymentMethodView)[keyof typeof PaymentMethodView];

/**
 * APPLICABLE is the one outcome that names no obstacle; the other six each give a different
 * reason.
 */
export const PromotionEligibilityView = {
  APPLICABLE: 'APPLICABLE',
  CODE_INCORRECT: 'CODE_INCORRECT',
  CODE_USED: 'CODE_USED',
  CODE_EXPIRED: 'CODE_EXPIRED',
  PROMO_CANCELED: 'PROMO_CANCELED',
  CUSTOMER_NOT_ELIGIBLE: 'CUSTOMER_NOT_ELIGIBLE',
  ORDER_NOT_ELIGIBLE: 'ORDER_NOT_ELIGIBLE',
} as const;
export type PromotionEligibilityView =
  (typeof PromotionEligibilityView)[keyof typeof PromotionEligibilityView];
