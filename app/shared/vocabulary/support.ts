/**
 * Gathers the texts of the support flow: self-service topics, the entrances to an escalation, item
 * issues, reasons for cancelling and the sources reported to analytics. In most tables the text
 * repeats the member's name. `SupportSource` and `SupportClickSource` hold freely worded texts
 * instead, so there name and value can't be swapped. Several topics recur in more than one table,
 * but the tables are not copies of each other and a value may need mapping on the way.
 */
export const SelfServiceTypeView = {
  MISSING_INCORRECT_ITEM: 'MISSING_INCORRECT_ITEM',
  ORDER_NOT_RECEIVED: 'ORDER_NOT_RECEIVED',
  SOMETHING_ELSE: 'SOMETHING_ELSE',
  EDIT_ORDER: 'EDIT_ORDER',
  CANCEL_ORDER: 'CANCEL_ORDER',
  ORDER_STATUS: 'ORDER_STATUS',
  OTHER_SUPPORT: 'OTHER_SUPPORT',
} as const;
export type SelfServiceTypeView = (typeof SelfServiceTypeView)[keyof typeof SelfServiceTypeView];

/**
 * SOMETHING_ELSE is also a `SelfServiceTypeView`. The bare text therefore doesn't tell whether it
 * is a type or a subtype; the field that carries it has to.
 */
export const SelfServiceSubTypeView = {
  SWITCH_TO_PICKUP: 'SWITCH_TO_PICKUP',
  SWITCH_TO_DELIVERY: 'SWITCH_TO_DELIVERY',
  CHANGE_DELIVERY_INFO: 'CHANGE_DELIVERY_INFO',
  MODIFY_ORDER_ITEMS: 'MODIFY_ORDER_ITEMS',
  SOMETHING_ELSE: 'SOMETHING_ELSE',
} as const;
export type SelfServiceSubTypeView = (typeof SelfServiceSubTypeView)[keyof typeof SelfServiceSubTypeView];

export const CreateSelfServiceEscalationRequest$EscalationChannel = {
  ABC: 'ABC',
  SMS: 'SMS',
} as const;
export type CreateSelfServiceEscalationRequest$EscalationChannel =
  (typeof CreateSelfServiceEscalationRequest$EscalationChannel)[keyof typeof CreateSelfServiceEscalationRequest$EscalationChannel];

/**
 * The changes of dining option and of delivery info each have a plain entrance and three more,
 * ending in `_CUT_OFF_LIMIT`, `_MULTIPLE_CHANGES` and `_UNSERVICEABLE_ADDRESS`. Code that treats
 * all escalations of one change alike has to cover four texts.
 */
export const EscalationBusinessEntranceView = {
  HELP_WITH_SOMETHING_ELSE: 'HELP_WITH_SOMETHING_ELSE',
  ORDER_NOT_RECEIVED: 'ORDER_NOT_RECEIVED',
  HELP_WITH_ANOTHER_ORDER: 'HELP_WITH_ANOTHER_ORDER',
  RESOLVED_ITEM: 'RESOLVED_ITEM',
  SELECT_RESOLUTION_METHOD: 'SELECT_RESOLUTION_METHOD',
  HELP_WITH_ACTIVE_ORDER: 'HELP_WITH_ACTIVE_ORDER',
  HELP_WITH_PREVIOUS_ORDER: 'HELP_WITH_PREVIOUS_ORDER',
  HELP_WITH_RESOLVED_ORDER: 'HELP_WITH_RESOLVED_ORDER',
  CHANGE_DINING_OPTION: 'CHANGE_DINING_OPTION',
  CHANGE_DINING_OPTION_CUT_OFF_LIMIT: 'CHANGE_DINING_OPTION_CUT_OFF_LIMIT',
  CHANGE_DINING_OPTION_MULTIPLE_CHANGES: 'CHANGE_DINING_OPTION_MULTIPLE_CHANGES',
  CHANGE_DINING_OPTION_UNSERVICEABLE_ADDRESS: 'CHANGE_DINING_OPTION_UNSERVICEABLE_ADDRESS',
  CHANGE_DELIVERY_INFO: 'CHANGE_DELIVERY_INFO',
  CHANGE_DELIVERY_INFO_CUT_OFF_LIMIT: 'CHANGE_DELIVERY_INFO_CUT_OFF_LIMIT',
  CHANGE_DELIVERY_INFO_MULTIPLE_CHANGES: 'CHANGE_DELIVERY_INFO_MULTIPLE_CHANGES',
  CHANGE_DELIVERY_INFO_UNSERVICEABLE_ADDRESS: 'CHANGE_DELIVERY_INFO_UNSERVICEABLE_ADDRESS',
  CANCEL_ORDER: 'CANCEL_ORDER',
  ORDER_STATUS: 'ORDER_STATUS',
  MODIFY_ORDER_ITEMS: 'MODIFY_ORDER_ITEMS',
  SOMETHING_ELSE: 'SOMETHING_ELSE',
  REMAKE_ERROR: 'REMAKE_ERROR',
  FREQUENT_SELF_SERVICE_ACTIVITY: 'FREQUENT_SELF_SERVICE_ACTIVITY',
  MISSING_OR_INCORRECT_ITEMS: 'MISSING_OR_INCORRECT_ITEMS',
  EDIT_ORDER: 'EDIT_ORDER',
  PROMOTIONS: 'PROMOTIONS',
  CREDITS: 'CREDITS',
  TOLVIK_MEMBERSHIP: 'TOLVIK_MEMBERSHIP',
} as const;
/**
 * Not a superset of `SelfServiceTypeView`. CANCEL_ORDER fits both, but MISSING_INCORRECT_ITEM is
 * spelt MISSING_OR_INCORRECT_ITEMS here and OTHER_SUPPORT has no counterpart, so a topic can't be
 * passed on as an entrance unchecked.
 */
export type EscalationBusinessEntranceView =
  (typeof EscalationBusinessEntranceView)[keyof typeof EscalationBusinessEntranceView];

export const RatingSelfServiceRequest$RatingResult = {
  GOOD: 'GOOD',
  BAD: 'BAD',
} as const;
export type RatingSelfServiceRequest$RatingResult =
  (typeof RatingSelfServiceRequest$RatingResult)[keyof typeof RatingSelfServiceRequest$RatingResult];

/**
 * A wholly missing item and a partly missing one have separate codes, so a check for
 * DID_NOT_RECEIVE_ITEM alone passes over the partial case.
 */
export const ItemIssueReasonCodeView = {
  DID_NOT_RECEIVE_ITEM: 'DID_NOT_RECEIVE_ITEM',
  DID_NOT_RECEIVE_PART_OF_ITEM: 'DID_NOT_RECEIVE_PART_OF_ITEM',
  INCORRECT_CUSTOMIZATION: 'INCORRECT_CUSTOMIZATION',
  RECEIVED_WRONG_ITEM: 'RECEIVED_WRONG_ITEM',
  PACKAGED_DAMAGED: 'PACKAGED_DAMAGED',
} as const;
export type ItemIssueReasonCodeView = (typeof ItemIssueReasonCodeView)[keyof typeof ItemIssueReasonCodeView];

export const CancelOrderReasonSurveyCodeView = {
  WAIT_TOO_LONG: 'WAIT_TOO_LONG',
  ORDER_FROM_DIFFERENT_RESTAURANT: 'ORDER_FROM_DIFFERENT_RESTAURANT',
  NO_LONGER_WANTED: 'NO_LONGER_WANTED',
  OUT_OF_STOCK: 'OUT_OF_STOCK',
  CHANGE_DINING_OPTION: 'CHANGE_DINING_OPTION',
  CHANGE_TIME_SLOT: 'CHANGE_TIME_SLOT',
  OTHER: 'OTHER',
  WRONG_HDR: 'WRONG_HDR',
} as const;
/**
 * Has only OTHER in common with the reasons for cancelling a membership, so the two surveys can't
 * share one table of labels.
 */
export type CancelOrderReasonSurveyCodeView =
  (typeof CancelOrderReasonSurveyCodeView)[keyof typeof CancelOrderReasonSurveyCodeView];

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
 * A union of the values, not of the names: 'deleteAccount' belongs to it and 'DELETE_ACCOUNT' does
 * not. Casing and spacing vary from text to text, so copy a value from the object instead of
 * building it from the name.
 */
export type SupportSource = (typeof SupportSource)[keyof typeof SupportSource];

export const SupportClickSource = {
  Support_Icon: 'Support Icon',
  Account_Drawer: 'Account Drawer',
} as const;
/**
 * Admits 'Support Icon' and 'Account Drawer', with the space; the names with an underscore serve
 * only to look them up.
 */
export type SupportClickSource = (typeof SupportClickSource)[keyof typeof SupportClickSource];
