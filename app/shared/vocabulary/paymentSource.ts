/**
 * Tells from which place the payment list or the form for adding a payment was opened. The two
 * tables are kept apart because the list has more entrances than the form.
 */
export const PaymentListPageSource = {
  GIFT_CARD: 'GIFT_CARD',
  TOLVIK_CHECKOUT: 'TOLVIK_CHECKOUT',
  YK_CHECKOUT: 'YK_CHECKOUT',
  YK_SUBSCRIBE: 'YK_SUBSCRIBE',
  YK_MANAGE_ORDER: 'YK_MANAGE_ORDER',
  ACCOUNT: 'ACCOUNT',
  MEMBERSHIP: 'MEMBERSHIP',
  MEMBERSHIP_LANDING: 'MEMBERSHIP_LANDING',
  CHANGE_DINING_OPTION: 'CHANGE_DINING_OPTION',
} as const;
export type PaymentListPageSource = (typeof PaymentListPageSource)[keyof typeof PaymentListPageSource];

export const AddPaymentSource = {
  GIFT_CARD: 'GIFT_CARD',
  TOLVIK_CHECKOUT: 'TOLVIK_CHECKOUT',
  YK_CHECKOUT: 'YK_CHECKOUT',
  MEMBERSHIP: 'MEMBERSHIP',
  MEMBERSHIP_LANDING: 'MEMBERSHIP_LANDING',
  CHANGE_DINING_OPTION: 'CHANGE_DINING_OPTION',
} as const;
/**
 * Lacks YK_SUBSCRIBE, YK_MANAGE_ORDER and ACCOUNT. Each of its texts is also a
 * `PaymentListPageSource`, so it can be passed on as one, but not the reverse.
 */
export type AddPaymentSource = (typeof AddPaymentSource)[keyof typeof AddPaymentSource];
