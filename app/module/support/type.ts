/*
 * Describes the data of the support module: the records exchanged with the backend, the parameters
 * that pages hand on, and what analytics collects. A report starts from a completed order, becomes
 * one `ItemIssueRecord` per unit, is priced by a preview and ends as a remake or a refund. Changes
 * to an active order have their own records for address, tip, payment and price. Backend records
 * use snake_case and page parameters camelCase, so values are renamed where one becomes the other.
 * These are types only, so nothing here checks a response at run time.
 */
import type { AddressRouteParams } from '@/module/address/common/type';
import type { AddressRecord } from '@/service/api/records/address';
import type { PaymentTokenRequest } from '@/service/api/records/payment';
import type { RestaurantNameView } from '@/service/api/records/restaurant';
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
  SupportClickSource,
  SupportSource,
  TipTypeV2View,
  TolvikDiningOptionView,
  TolvikRestaurantBrandCategoryView,
} from '@/shared/vocabulary';
import type {
  ContactSupportClickSource,
  ContactSupportPageSource,
  ContactSupportPageType,
  RemakeOrRefundPageType,
  SupportContactedChannel,
  SupportContactedClickSource,
  SupportContactedPageSource,
} from './constants';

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

/**
 * Leaves out `selected`, so the address of an order can't be asked whether it is the chosen one.
 */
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
  /**
   * May be missing here, while `ActiveOrderDataRecord` requires it, so an option has to be settled
   * before that record can be built.
   */
  dining_option?: TolvikDiningOptionView | null;
  order_date?: Date | null;
  subtotal: string;
  address: SelfServiceOrderAddressRecord | null;
  hdr_info: SelfServiceHdrRecord | null;
  order_cancelable: boolean;
  has_alcohol_item: boolean;
  restaurants?: SelfServiceRestaurantRecord[] | null;
  /**
   * Names and pictures only. Without line ids, these items can't be turned into an item report.
   */
  order_items?: { menu_item_name: string; thumbnail_image_url?: string | null }[] | null;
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
  /**
   * Identifies the line within reports, previews and refunds. One line can stand for several units
   * through `quantity`.
   */
  order_item_id: string;
  menu_item_id: string;
  menu_item_name: string;
  thumbnail_image_url?: string | null;
  quantity: number;
  /** An issue with this line has been settled before. */
  resolved: boolean;
  option_values?: OrderOptionValueRecord[] | null;
}

export interface SelfServiceOrderRecord {
  order_id: string;
  order_number: string;
  self_serviced: boolean;
  brand_category: TolvikRestaurantBrandCategoryView;
  restaurants?: SelfServiceRestaurantRecord[] | null;
  /**
   * `areSettled` reads a missing list as an empty one, which leaves the reported items unsettled.
   */
  order_items?: SelfServiceOrderItemRecord[] | null;
  order_date?: Date | null;
  dining_option: TolvikDiningOptionView;
  subtotal: string;
}

export interface ItemIssueReasonRecord {
  reason_code: ItemIssueReasonCodeView;
  reason_description: string;
  user_note_helper_text: string;
}

export interface SelfServiceOrderListRecord {
  self_service_orders?: SelfServiceOrderRecord[] | null;
  item_issue_reasons: ItemIssueReasonRecord[];
  no_self_service_order_check?: { has_no_orders: boolean } | null;
}

/** One reported unit; a line of which two units are reported has two records. */
export interface ItemIssueRecord {
  /**
   * Not unique within a report, because it repeats for each reported unit of the line. Use it to
   * group units, not as a key.
   */
  order_item_id: string;
  /**
   * One unit can have several reasons at once.
   */
  item_issue_reason_codes: ItemIssueReasonCodeView[];
  issue_notes: string;
  option_values: OrderOptionValueRecord[] | null;
}

export interface RemakeOrRefundPreviewRequest {
  /** True when the backend has reported that some items were settled before. */
  remove_unavailable_item: boolean;
  /**
   * Runs parallel to `issue_item_reasons`, with one id per record and repeats included.
   */
  order_item_ids: string[];
  issue_item_reasons: ItemIssueRecord[];
}

export interface RefundSummaryRecord {
  /**
   * After a preview that asked for removal, `remainingReport` keeps only the units whose line is
   * listed here. An empty list therefore drops them all, whereas a null summary leaves the report
   * whole.
   */
  item_refunds: {
    order_item_id: string;
    order_item_name: string;
    formatted_refund_amount: string;
  }[];
  formatted_taxes_amount: string;
}

export interface RemakeOrRefundPreviewRecord {
  /**
   * `openOffer` offers a replacement only if this is present and `can_remake` is true; otherwise
   * it opens the refund page.
   */
  remake_info?: {
    can_remake: boolean;
    /**
     * The remake page shows a range only when both bounds are present and non-zero.
     */
    remake_eta_lower_in_minutes?: number | null;
    remake_eta_upper_in_minutes?: number | null;
  } | null;
  refund_info: {
    is_issue_credit: boolean;
    /**
     * Text for display; `placeRefund` converts it to a number for analytics.
     */
    formatted_total_refund_amount: string;
    refund_summary: RefundSummaryRecord | null;
  };
}

/**
 * The bounds repeat those of the preview. They are required here, so a bound that the preview
 * lacks has to be sent as null.
 */
export interface RemakeRequest {
  item_issues: ItemIssueRecord[];
  remake_eta_lower_in_minutes: number | null;
  remake_eta_upper_in_minutes: number | null;
}

/** A replacement that was only found afterwards has no case to rate, and neither has such a refund. */
export interface RemakeResponse {
  self_service_tracking_id?: string;
  order_id: string;
}

/**
 * An empty object is valid, and `findRefund` returns one for a refund that it could only confirm
 * from the order list.
 */
export interface RefundResponse {
  tracking_id?: string;
}

export interface RatingSelfServiceRequest {
  /**
   * Text only, although `FeedbackParams` also allows a number; the feedback sheet converts it.
   */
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

/**
 * Close to `ItemIssueRecord`, but without option values and with a note that may be null.
 */
export interface SelfServiceEscalationItem {
  order_item_id: string;
  item_issue_reason_codes: ItemIssueReasonCodeView[];
  issue_notes: string | null;
}

/**
 * No field may be left out. An escalation that is not about an order or an item has to say so with
 * nulls, while the channel and the entrance need a value in any case.
 */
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

/**
 * Also the base of the dining option requests, so the tip fields lie at the top level of those
 * requests and not in an object of their own.
 */
export interface TipSummaryRecord {
  tip_amount: number | null;
  tip_type_value: number | null;
  tip_type_v2: TipTypeV2View | null;
}

/**
 * The card fields can be null, since a payment method need not be a card. Check them before
 * building a label from the brand and digits.
 */
export interface SelfServicePaymentMethodRecord {
  payment_method: PaymentMethodView;
  credit_card_id: string | null;
  brand: string | null;
  last_four_digits: string | null;
  is_expire: boolean | null;
}

/**
 * `address` may be null but not missing, so a request without an address has to state that.
 */
export interface ChangeDiningOptionPreviewRequest extends TipSummaryRecord {
  order_id: string;
  dining_option: TolvikDiningOptionView;
  address: AddressRecord | null;
}

/** Only tells that the order can still be changed; none of its fields is read. */
export interface ChangeDeliveryAddressPreviewRecord {
  order_id?: string;
}

export interface ChangeDiningOptionPreviewRecord {
  /** What the change charges. */
  payable: number;
  payment_method?: SelfServicePaymentMethodRecord[] | null;
  default_payment: SelfServicePaymentMethodRecord | null;
  /**
   * The fees, the tip, the tax and the adjustment come twice, as a number and as formatted text.
   * `payable` and `total_amount` come as numbers only, so showing them takes formatting.
   */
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

/**
 * Extends the preview request, so submitting names the order, option, address and tip again and
 * adds the payment and the total. A field added to the preview request becomes part of this one
 * too.
 */
export interface ChangeDiningOptionSubmitRequest extends ChangeDiningOptionPreviewRequest {
  payment: PaymentTokenRequest | null;
  total_amount: number;
}

export interface CancelReasonRecord {
  survey_code: CancelOrderReasonSurveyCodeView;
  description: string;
}

/**
 * The codes are a list, so one survey can give several reasons. The detail must be stated even
 * when there is none, as null.
 */
export interface CancelOrderRequest {
  cancel_order_survey: {
    codes: CancelOrderReasonSurveyCodeView[];
    other_code_detail: string | null;
  };
  self_service_request: boolean;
}

export interface SupportContact {
  clickSource: SupportContactedClickSource;
  pageSource: SupportContactedPageSource;
  channel: SupportContactedChannel;
  eventAttributes?: SelfServiceEventAttributes;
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
  /**
   * The id is optional, so code that looks up a restaurant by it must cope with its absence.
   */
  restaurants?: (SelfServiceRestaurantRecord & { restaurant_id?: string })[] | null;
}

export interface ContactSupportView {
  clickSource: ContactSupportClickSource;
  pageSource: ContactSupportPageSource;
  pageType: ContactSupportPageType;
}

/** What analytics knows about one case. Each step passes a copy with its own additions on to the next. */
export interface SelfServiceEventAttributes {
  /**
   * Text and not a boolean, so the string 'False' is truthy in a condition.
   */
  Has_Active_Order?: 'True' | 'False';
  Self_Service_Order_ID?: string;
  Self_Service_Order_Type?: 'Active Order' | 'Past Order';
  Self_Service_Type?: string;
  Self_Service_Screen_Names?: string;
  Self_Service_Sub_Issues?: string;
  Issue_Items_Single_Qty?: number;
  Issue_Items_Multiple_Qty?: number;
  Issue_Items_Count?: number;
  Issue_Items_Detail?: string;
  Self_Service_Option?: string;
  /**
   * 'Null' is a string here, not the value null. A remake records it, while a refund records its
   * total: a refund of $12.50 would be 12.5.
   */
  Concession_Amount?: number | 'Null';
  Self_Service_Additional_Amount?: string;
}

/** The completed order whose items are being reported. */
export interface SelfServiceData {
  self_service_order: SelfServiceOrderRecord;
  item_issue_reasons: ItemIssueReasonRecord[];
}

export type SupportParams = {
  source?: SupportSource;
  clickSource?: SupportClickSource;
  /** The order that the customer asks about. */
  orderId?: string;
  orderNumber?: string;
};

export type SelfServiceSendSMSParams = {
  type: EscalationBusinessEntranceView;
  orderId?: string;
  orderNumber?: string;
  restaurantName?: string;
  brandCategory?: TolvikRestaurantBrandCategoryView;
  /** The order's present option. */
  diningOption?: TolvikDiningOptionView;
  subType?: SelfServiceSubTypeView;
  eventAttributes?: SelfServiceEventAttributes;
  isFromLandingPage?: boolean;
};

export type HelpWithAnOrderParams = {
  type: 'HELP_WITH_ACTIVE_ORDER' | 'HELP_WITH_PREVIOUS_ORDER' | 'HELP_WITH_RESOLVED_ORDER';
  orderId?: string;
  orderNumber?: string;
};

/**
 * The base of the parameters for the item steps, so that the attributes gathered so far can't be
 * left behind between pages.
 */
export type SelectItemParams = { eventAttributes: SelfServiceEventAttributes };

export type SelectQuantityParams = SelectItemParams & { orderItems: SelfServiceOrderItemRecord[] };

export type OrderItemIssueParams = SelectItemParams & {
  /** One entry for each unit that is still to be reported; the first one is shown. */
  orderItems: SelfServiceOrderItemRecord[];
  totalItems: number;
  /** The step: the reasons, or the note. */
  type: 'selection' | 'text';
  itemIssues?: ItemIssueRecord[];
};

/**
 * Items and attributes travel together because the attributes include counts and details of the
 * items. Whoever drops an item has to recompute them, as `remainingReport` does.
 */
export type Report = { itemIssues: ItemIssueRecord[]; eventAttributes: SelfServiceEventAttributes };

export type OfferParams = Report & {
  /**
   * Says why the offer page was opened, and also selects the entrance when the customer texts
   * support about the offer.
   */
  type: RemakeOrRefundPageType;
  /** Why the remake failed. */
  errorMessage?: string;
};

export interface PreviewParams {
  /** With a `type`, an offer is open already and the preview only updates it. */
  routeParams: Report & Partial<OfferParams>;
  /**
   * Has two effects in `loadOffer`: it is sent to the backend, and it trims the report to the
   * lines that the preview still lists.
   */
  removeUnavailableItem: boolean;
  /**
   * False when the preview is repeated after some items turned out to be settled.
   */
  showLoading: boolean;
}

/**
 * `showFeedbackSheet` opens nothing when the id is missing.
 */
export type FeedbackParams = { trackingId?: string | number; eventAttributes: SelfServiceEventAttributes };

/**
 * Picked from the parameters of the address module, so a field renamed or retyped there shows up
 * here at compile time.
 */
export type OrderAddressEditParams = Pick<
  AddressRouteParams,
  | 'address'
  | 'source'
  | 'type'
  | 'orderId'
  | 'orderCancelAble'
  | 'orderNumber'
  | 'orderIncludesAlcohol'
  | 'showDropOffTip'
>;

export interface AddressCheck {
  orderId: string;
  type: SelfServiceSubTypeView;
  address: AddressRecord;
  callback?: (address: AddressRecord) => void;
}

export interface PaymentUpdate {
  paymentMethod: PaymentMethodView;
  /** Empty for the wallet. */
  creditCardId?: string;
  /** "Visa - 4242", "Apple Pay". */
  creditCardInfo?: string;
}

export type SupportCancelOrderParams = {
  orderCancelable: boolean;
  diningOption: TolvikDiningOptionView;
  orderDate?: Date | null;
  /** The order is from several restaurants. */
  isMRO: boolean;
  orderId: string;
  orderNumber: string;
  restaurantName: string | null;
  brandCategory: TolvikRestaurantBrandCategoryView;
  pageSource: SupportContactedPageSource;
};

export interface CancelQuestion {
  orderId: string;
  orderNumber: string;
  isSelfService: boolean;
}

/**
 * Carries the question along with the answer, so the order and the self-service flag need not be
 * looked up again. The codes and the detail match the two parts of `cancel_order_survey`.
 */
export interface CancelAnswer extends CancelQuestion {
  codes: CancelOrderReasonSurveyCodeView[];
  detail: string | null;
}
