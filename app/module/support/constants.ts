/**
 * Defines the fixed vocabularies of the support pages: labels, page types, results and analytics
 * values. Most are a constant object with a type of the same name, so one import serves both as a
 * value and as the union of the allowed strings or numbers. The type is computed from the object,
 * which means that an entry is added in one place. Many strings are sent or shown as they stand,
 * so changing one changes more than a name in the code.
 */
export const SUPPORT_HINT_LOADING = 'SUPPORT_HINT_LOADING';
export const GET_ACTIVE_ORDER = 'GET_ACTIVE_ORDER';

/** The ways to reach the support team, as the contact block labels them. */
export const SupportAction = {
  CHAT: 'Chat',
  PHONE: 'Phone',
  TEXT: 'Text',
  EMAIL: 'Email',
  ALL_FAQ: 'All FAQ',
} as const;
/**
 * The union of the values, "Chat", "Phone" and so on, not of the keys. It depends on "as const"
 * above: without that, the values would widen to string and any text would be accepted.
 */
export type SupportAction = (typeof SupportAction)[keyof typeof SupportAction];

/** The topics that are about no order. */
export const OtherSupportItem = {
  Promotions: 'Promotions',
  Credits: 'Credits',
  TolvikMembership: 'Tolvik+ membership',
  SomethingElse: 'Something else',
} as const;
/**
 * "Something else" has a small e here, unlike the "Something Else" of SelfServiceType, so
 * comparing the two fails.
 */
export type OtherSupportItem = (typeof OtherSupportItem)[keyof typeof OtherSupportItem];

/** Why an offer is shown: "Refund" when no remake is possible, "Item_Refund" when the customer prefers a refund. */
export const RemakeOrRefundPageType = {
  Refund: 'Refund',
  Remake: 'Remake',
  Remake_Failed: 'Remake_Failed',
  Item_Refund: 'Item_Refund',
} as const;
/**
 * Here keys and values are spelled alike, so either form can be written.
 */
export type RemakeOrRefundPageType = (typeof RemakeOrRefundPageType)[keyof typeof RemakeOrRefundPageType];

/**
 * Numbers, with SUCCESS being 0 and therefore falsy: compare with the constant, since a plain
 * truth test would treat success like a missing result.
 */
export const ConfirmUpdateResultType = {
  SUCCESS: 0,
  SUCCESS_WITH_PAYMENT_TOTAL: 1,
  FAILURE: 2,
  FAILURE_DELIVERY_INFO: 3,
  AFTER_ONE_ORDER_UPDATE: 4,
  CHANGE_DELIVERY_INFO_ALREADY_UPDATE: 5,
  TOO_LATE_DELIVERY_INFO: 6,
  TOO_LATE_SWITCH: 7,
} as const;
export type ConfirmUpdateResultType = (typeof ConfirmUpdateResultType)[keyof typeof ConfirmUpdateResultType];

export const ContactSupportClickSource = {
  Support_Icon: 'Support Icon',
  Contact_Support: 'Contact Support',
} as const;
/**
 * Neither value occurs in SupportContactedClickSource, so the two types can't stand in for each
 * other.
 */
export type ContactSupportClickSource =
  (typeof ContactSupportClickSource)[keyof typeof ContactSupportClickSource];

export const ContactSupportPageSource = {
  Post_Purchase_Page: 'Post Purchase Page',
  PP_Order_Details_Page: 'PP Order Details Page',
  Support_Landing_Page: 'Support Landing Page',
  Account_Page: 'Account Page',
} as const;
/**
 * All four values also occur in SupportContactedPageSource, so a value of this type can be passed
 * where that one is expected, but not the other way round.
 */
export type ContactSupportPageSource =
  (typeof ContactSupportPageSource)[keyof typeof ContactSupportPageSource];

export const ContactSupportPageType = {
  Popup: 'Popup',
  Normal: 'Normal',
} as const;
export type ContactSupportPageType = (typeof ContactSupportPageType)[keyof typeof ContactSupportPageType];

/** The analytics value for what led the customer to the support team. */
export const SupportContactedClickSource = {
  Help_with_Something_Else: 'Help With Something Else',
  Order_Not_Received: 'Order Not Received',
  Help_with_Another_Order: 'Help With Another Order',
  Resolved_Item: 'Resolved Item',
  Select_an_Action_Option: 'Select An Action Option',
  Help_with_Active_Order: 'Help With Active Order',
  Help_with_Previous_Orders: 'Help With Previous Orders',
  Help_with_Resolved_Orders: 'Help With Resolved Orders',
  Contact_Type: 'Contact Type',
  Cancel_Order: 'Cancel Order',
  Order_Status_Tracking: 'Order Status Tracking',
  Change_Dining_Option: 'Change Dining Option',
  Change_Delivery_Information: 'Change Delivery Information',
  Modify_Order_Items: 'Modify Order Items',
  Something_Else: 'Something Else',
  Edit_Order: 'Edit Order',
} as const;
/**
 * Callers of textWithUs name the key, such as 'Cancel_Order', and logTextContact looks up the
 * value "Cancel Order" for the event. Renaming a key therefore affects the callers, and changing a
 * value affects the analytics.
 */
export type SupportContactedClickSource =
  (typeof SupportContactedClickSource)[keyof typeof SupportContactedClickSource];

/** The page from which the customer contacted the support team. */
export const SupportContactedPageSource = {
  Select_Issue_Category_Page: 'Select Issue Category Page',
  Select_Items_Page: 'Select Items Page',
  Select_Resolutions_Page: 'Select Resolutions Page',
  Self_Service_Home_Page: 'Self Service Home Page',
  Post_Purchase_Page: 'Post Purchase Page',
  PP_Order_Details_Page: 'PP Order Details Page',
  Account_Page: 'Account Page',
  Support_Landing_Page: 'Support Landing Page',
  Switch_To_Delivery: 'Switch To Delivery',
  Switch_To_Pickup: 'Switch To Pickup',
  Order_Status_Tracking: 'Order Status Tracking',
  Change_Dining_Option: 'Change Dining Option',
  Change_Delivery_Information: 'Change Delivery Information',
  Modify_Order_Items: 'Modify Order Items',
  Something_Else: 'Something Else',
  YK_Order_Tracking: 'YK Order Tracking',
  Self_Service: 'Self Service',
} as const;
/**
 * Unlike the click source, a page is passed as its value, "Support Landing Page", and goes into
 * the event without a lookup.
 */
export type SupportContactedPageSource =
  (typeof SupportContactedPageSource)[keyof typeof SupportContactedPageSource];

export const SupportContactedChannel = { Phone: 'Phone', Email: 'Email', ABC: 'ABC', SMS: 'SMS' } as const;
/**
 * Made from the keys, which works because each key equals its value; an entry that broke this
 * would make the type wrong. The 'ABC' and 'SMS' of textChannel are two of its members.
 */
export type SupportContactedChannel = keyof typeof SupportContactedChannel;

export const SelfServiceActiveOrderType$Event = {
  ORDER_STATUS: 'Order Status',
  EDIT_ORDER: 'Edit Order',
  CANCEL_ORDER: 'Cancel Order',
} as const;
/**
 * These name the topic of an active order; the cancel page, for one, passes CANCEL_ORDER when it
 * builds its event attributes.
 */
export type SelfServiceActiveOrderType$Event =
  (typeof SelfServiceActiveOrderType$Event)[keyof typeof SelfServiceActiveOrderType$Event];

/**
 * EDIT_ORDER is "Edit Order Page" here but "Edit Order" among the order types above, so the
 * objects can't be swapped although they share a key.
 */
export const SelfServiceActiveScreenName$Event = {
  CHANGE_DINING_OPTION: 'Change Dining Option',
  ENTER_NEW_ADDRESS: 'Enter New Address',
  ENTER_TIP_AMOUNT: 'Enter Tip Amount',
  CHANGE_DELIVERY_INFO: 'Change Delivery Info',
  CONFIRM_YOUR_UPDATE: 'Confirm Your Update',
  MODIFY_ORDER_ITEMS: 'Modify Order Items',
  EDIT_ORDER: 'Edit Order Page',
  POST_PURCHASE: 'Post Purchase Page',
} as const;
export type SelfServiceActiveScreenName$Event =
  (typeof SelfServiceActiveScreenName$Event)[keyof typeof SelfServiceActiveScreenName$Event];

/**
 * Each of these values is also a SupportContactedPageSource, so a sub-issue can be passed as the
 * page of a contact.
 */
export const SelfServiceActiveOrderSubIssues$Event = {
  SWITCH_TO_PICKUP: 'Switch To Pickup',
  SWITCH_TO_DELIVERY: 'Switch To Delivery',
  MODIFY_ORDER_ITEMS: 'Modify Order Items',
  SOMETHING_ELSE: 'Something Else',
  CHANGE_DELIVERY_INFORMATION: 'Change Delivery Information',
} as const;
export type SelfServiceActiveOrderSubIssues$Event =
  (typeof SelfServiceActiveOrderSubIssues$Event)[keyof typeof SelfServiceActiveOrderSubIssues$Event];

/** While one of these routes is in the stack, no rating hop-up opens by itself. */
export const SelfServicesPages: readonly string[] = [
  'Support',
  'ChangeOrderDiningOption',
  'ModifyOrderItems',
  'SelfServiceSendSMS',
  'HelpWithAnOrderSendSMS',
  'ChangeDeliveryAddress',
];

/** The topics of a completed order. */
export const SelfServiceType = {
  INCORRECT_ITEM: 'Missing or Incorrect Item(s)',
  NOT_RECEIVED: 'Order Not Received',
  SOMETHING_ELSE: 'Something Else',
} as const;
export type SelfServiceType = (typeof SelfServiceType)[keyof typeof SelfServiceType];

/**
 * Merges the topics of active and completed orders, for events that can be about either. The two
 * objects share no key, so none is overwritten; a key added to both would take its value from
 * SelfServiceType.
 */
export const SelfServiceTypeEvent = { ...SelfServiceActiveOrderType$Event, ...SelfServiceType } as const;
export type SelfServiceTypeEvent = (typeof SelfServiceTypeEvent)[keyof typeof SelfServiceTypeEvent];

/**
 * Names the steps of a report about a completed order for analytics.
 */
export const SelfServiceScreenNames = {
  SELECT_ITEMS: 'Select Items',
  SELECT_ITEM_QUANTITY: 'Select Item Quantity',
  SELECT_ITEM_SUB_ISSUES: 'Select Item Sub Issues',
  ADD_NOTES: 'Add Notes',
  SELECT_RESOLUTIONS: 'Select Resolutions',
} as const;
export type SelfServiceScreenNames = (typeof SelfServiceScreenNames)[keyof typeof SelfServiceScreenNames];

/**
 * The customer's choice as an analytics value; the keys use underscores where the values have
 * spaces, so the two aren't interchangeable.
 */
export const SelfServiceOption$Event = {
  Credits: 'Credits',
  Remake: 'Remake',
  Modify: 'Modify',
  Cancel: 'Cancel',
  Modify_Address: 'Modify Address',
  Modify_Dining_Option: 'Modify Dining Option',
} as const;
export type SelfServiceOption$Event = (typeof SelfServiceOption$Event)[keyof typeof SelfServiceOption$Event];
