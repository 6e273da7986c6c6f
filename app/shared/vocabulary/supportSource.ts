/** How the support page was reached, as analytics names it. */
export const SupportSource = {
  REGISTER: 'register',
  REGISTER_BY_SMS: 'register by sms',
  LOGIN_BY_EMAIL: 'login by email',
  LOGIN_BY_PHONE: 'login by phone',
  LOGIN_BY_PHONE_CODE: 'login by phone code',
  RESET_PASSWORD_BY_EMAIL: 'reset password by email',
  RESET_PASSWORD_BY_PHONE: 'reset password by phone',
  ORDER_REVIEW: 'order review',
  CART: 'cart',
  DELETE_ACCOUNT: 'deleteAccount',
  EDIT_DELIVERY: 'Edit Delivery',
  ADD_DELIVERY: 'Add Delivery',
  Order_Receipt_Page: 'Order Receipt Page',
  Post_Purchase_Page: 'Post Purchase Page',
  PP_Order_Details_Page: 'PP Order Details Page',
  Account_Page: 'Account Page',
} as const;
/**
 * Built from the values, so it takes 'Edit Delivery' and rejects 'EDIT_DELIVERY'. Its texts equal
 * those of the type of this name in support.ts, and values fit both for as long as the two lists
 * match.
 */
export type SupportSource = (typeof SupportSource)[keyof typeof SupportSource];

/**
 * A separate union from `SupportSource`: no text occurs in both, so the two can't be mixed up in a
 * call.
 */
export const SupportClickSource = {
  Support_Icon: 'Support Icon',
  Account_Drawer: 'Account Drawer',
} as const;
export type SupportClickSource = (typeof SupportClickSource)[keyof typeof SupportClickSource];
