import type { AddressRecord } from '@/module/address/common/type';
import type { PaymentTokenRequest } from '@/module/payment/type';
import type { RestaurantNameView } from '@/module/restaurantDetail/type';
import type { Coordinate } from '@/shared/Coordinate';
import type {
  CancelOrderReasonSurveyCodeView,
  CreateSelfServiceEscalationRequest$EscalationChannel,
  EscalationBusinessEntranceView,
  ItemIssueReasonCodeView,
  MobileDropOffTypeView,
  PaymentMethodView,
  RatingSelfServiceRequest$RatingResult,
  ScheduleTypeView,
  SelfServiceSubTypeView,
  SelfServiceTypeView,
  TipTypeV2View,
  TolvikDiningOptionView,
  TolvikRestaurantBrandCategoryView,
} from '@/shared/vocabulary';

export interface SelfServiceRestaurantRecord {
  restaurant_name_view: RestaurantNameView | null;
  restaurant_name: { name: string } | null;
  small_logo_image_url: string | null;
}

export interface SelfServiceHdrRecord extends Coordinate {
  id: string;
  name: string;
  delivery_zone_name: string;
  logo_image_url: string | null;
  formatted_address_line1: string;
  formatted_address_line2: string;
}

export interface SelfServiceOrderAddressRecord extends Omit<AddressRecord, 'selected'> {
  /** The whole address on one line. */
  address_line: string;
  drop_off: MobileDropOffTypeView | null;
}

export interface SelfServiceActiveOrderRecord {
  order_id: string;
  order_number: string;
  brand_category: TolvikRestaurantBrandCategoryView;
  schedule_type: ScheduleTypeView;
  dining_option?: TolvikDiningOptionView | null;
  order_date: Date;
  subtotal: string;
  address: SelfServiceOrderAddressRecord | null;
  hdr_info: SelfServiceHdrRecord | null;
  order_cancelable: boolean;
  has_alcohol_item: boolean;
  restaurants: SelfServiceRestaurantRecord[];
  order_items: { menu_item_name: string; thumbnail_image_url: string | null }[];
  is_marketplace_order: boolean;
  dining_option_changeable: boolean;
  delivery_information_changeable: boolean;
}

export interface OrderOptionValueRecord {
  option_value_id: string;
  option_value_name: string;
  quantity: number;
}

export interface SelfServiceOrderItemRecord {
  order_item_id: string;
  menu_item_id: string;
  menu_item_name: string;
  thumbnail_image_url: string | null;
  quantity: number;
  /** An issue with this line has been settled before. */
  resolved: boolean;
  option_values: OrderOptionValueRecord[];
}

export interface SelfServiceOrderRecord {
  order_id: string;
  order_number: string;
  self_serviced: boolean;
  brand_category: TolvikRestaurantBrandCategoryView;
  restaurants: SelfServiceRestaurantRecord[];
  order_items: SelfServiceOrderItemRecord[];
  order_date: Date;
  dining_option: TolvikDiningOptionView;
  subtotal: string;
}

export interface ItemIssueReasonRecord {
  reason_code: ItemIssueReasonCodeView;
  reason_description: string;
  user_note_helper_text: string;
}

export interface SelfServiceOrderListRecord {
  self_service_orders: SelfServiceOrderRecord[];
  item_issue_reasons: ItemIssueReasonRecord[];
  no_self_service_order_check: { has_no_orders: boolean };
}

/** One reported unit; a line of which two units are reported has two records. */
export interface ItemIssueRecord {
  order_item_id: string;
  item_issue_reason_codes: ItemIssueReasonCodeView[];
  issue_notes: string;
  option_values: OrderOptionValueRecord[] | null;
}

export interface RemakeOrRefundPreviewRequest {
  /** True when the backend has reported that some items were settled before. */
  remove_unavailable_item: boolean;
  order_item_ids: string[];
  issue_item_reasons: ItemIssueRecord[];
}

export interface RefundSummaryRecord {
  item_refunds: {
    order_item_id: string;
    order_item_name: string;
    formatted_refund_amount: string;
  }[];
  formatted_taxes_amount: string;
}

export interface RemakeOrRefundPreviewRecord {
  remake_info: {
    can_remake: boolean;
    remake_eta_lower_in_minutes?: number | null;
    remake_eta_upper_in_minutes?: number | null;
  };
  refund_info: {
    is_issue_credit: boolean;
    formatted_total_refund_amount: string;
    refund_summary: RefundSummaryRecord | null;
  };
}

export interface RemakeRequest {
  item_issues: ItemIssueRecord[];
  remake_eta_lower_in_minutes: number | null;
  remake_eta_upper_in_minutes: number | null;
}

export interface RatingSelfServiceRequest {
  tracking_id: string;
  feedback: string | null;
  rating_result: RatingSelfServiceRequest$RatingResult;
}

export interface SelfServiceAddressRecord extends AddressRecord {
  /** The order's kitchen delivers there. */
  in_hdr: boolean;
  /** The order goes there now. */
  current: boolean;
}

export interface SelfServiceEscalationItem {
  order_item_id: string;
  item_issue_reason_codes: ItemIssueReasonCodeView[];
  issue_notes: string | null;
}

export interface CreateSelfServiceEscalationRequest {
  order_id: string | null;
  order_number: string | null;
  self_service_type: SelfServiceTypeView | null;
  self_service_sub_type: SelfServiceSubTypeView | null;
  self_service_items: SelfServiceEscalationItem[] | null;
  self_service_failure_reason: string | null;
  escalation_channel: CreateSelfServiceEscalationRequest$EscalationChannel;
  business_entrance: EscalationBusinessEntranceView;
}

export interface SelfServiceTipOptionRecord {
  tip_type: TipTypeV2View;
  tip_type_value: number | null;
  /** The dollars that the option stands for. */
  amount: number;
  name: string;
}

export interface TipSummaryRecord {
  tip_amount: number | null;
  tip_type_value: number | null;
  tip_type_v2: TipTypeV2View | null;
}

export interface SelfServicePaymentMethodRecord {
  payment_method: PaymentMethodView;
  credit_card_id: string | null;
  brand: string | null;
  last_four_digits: string | null;
  is_expire: boolean | null;
}

export interface ChangeDiningOptionPreviewRequest extends TipSummaryRecord {
  order_id: string;
  dining_option: TolvikDiningOptionView;
  address: AddressRecord | null;
}

export interface ChangeDiningOptionPreviewRecord {
  /** What the change charges. */
  payable: number;
  payment_method: SelfServicePaymentMethodRecord[];
  default_payment: SelfServicePaymentMethodRecord | null;
  delivery_fee: number;
  formatted_delivery_fee: string;
  service_fee: number;
  formatted_service_fee: string;
  tip: number;
  formatted_tip: string;
  tax: number;
  formatted_tax: string;
  adjust_total: number;
  formatted_adjust_total: string;
  total_amount: number;
}

export interface ChangeDiningOptionSubmitRequest extends ChangeDiningOptionPreviewRequest {
  payment: PaymentTokenRequest | null;
  total_amount: number;
}

export interface CancelReasonRecord {
  survey_code: CancelOrderReasonSurveyCodeView;
  description: string;
}

export interface CancelOrderRequest {
  cancel_order_survey: {
    codes: CancelOrderReasonSurveyCodeView[];
    other_code_detail: string | null;
  };
  self_service_request: boolean;
}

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
export type SupportContactedPageSource =
  (typeof SupportContactedPageSource)[keyof typeof SupportContactedPageSource];

export const SupportContactedChannel = { Phone: 'Phone', Email: 'Email', ABC: 'ABC', SMS: 'SMS' } as const;
export type SupportContactedChannel = keyof typeof SupportContactedChannel;

export interface SupportContact {
  clickSource: SupportContactedClickSource;
  pageSource: SupportContactedPageSource;
  channel: SupportContactedChannel;
}

/** The active order that a change, a cancellation or an escalation works on. */
export interface ActiveOrderDataRecord extends Pick<
  SelfServiceActiveOrderRecord,
  | 'order_id'
  | 'order_number'
  | 'order_date'
  | 'brand_category'
  | 'schedule_type'
  | 'address'
  | 'hdr_info'
  | 'order_cancelable'
  | 'has_alcohol_item'
  | 'subtotal'
> {
  dining_option: TolvikDiningOptionView;
  restaurants: (SelfServiceRestaurantRecord & { restaurant_id?: string })[];
}

export const SelfServiceActiveOrderType$Event = {
  ORDER_STATUS: 'Order Status',
  EDIT_ORDER: 'Edit Order',
  CANCEL_ORDER: 'Cancel Order',
} as const;
export type SelfServiceActiveOrderType$Event =
  (typeof SelfServiceActiveOrderType$Event)[keyof typeof SelfServiceActiveOrderType$Event];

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
