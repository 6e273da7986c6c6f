/** The labels of price rows. */
export const AmountType = {
  SUBTOTAL: 'Subtotal',
  ON_THE_HOUSE: 'On The House',
  PROMO: 'Promotion',
  DELIVERY_FEE: 'Delivery Fee',
  SERVICE_FEE: 'Service Fee',
  SMALL_ORDER: 'Small Order Fee',
  TAX: 'Tax',
  TIP: 'Tip',
  CREDIT: 'Credit',
  TOTAL: 'Total',
  DONATION: 'Donation',
  HOSPITALITY: 'Hospitality Included',
  GIFT_CARD: 'Gift Card',
  MEMBER_DISCOUNT: 'Tolvik+ Savings',
  FAST_PASS: 'Fast Pass',
  TAXES_SERVICE_FEE: 'Taxes & Fees',
} as const;
/**
 * The union of the label texts, not of the keys: 'Small Order Fee' fits, 'SMALL_ORDER' doesn't.
 * `as const` keeps the texts literal; without it this would be plain `string`.
 */
export type AmountType = (typeof AmountType)[keyof typeof AmountType];
