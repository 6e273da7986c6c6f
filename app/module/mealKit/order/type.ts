/*
 * Describes the data of a meal-kit order from cart and checkout through placing and tracking to
 * its ratings. It contains types alone and checks nothing at runtime. Cart and checkout build on
 * one common record, while a placed order has records of its own. On the rating side, questions
 * arrive per order or per dish, the two dish forms are brought to one list, and answers leave as
 * texts.
 */
import type { OrderStatusSource } from '@/module/order';
import type { AddressRecord } from '@/service/api/records/address';
import type { ImageRecord } from '@/service/api/records/dish';
import type { CreditCardRecord } from '@/service/api/records/payment';
import type { PromotionRecord, SmallOrderDeliveryFeeConfigurationRecord } from '@/service/api/records/price';
import type {
  MobileOrderStatusView,
  PaymentMethodView,
  ScheduleTypeView,
  TolvikRestaurantBrandCategoryView,
  TolvikYarrowbyCartProgramView,
  TolvikYarrowbyItemStatusView,
  TolvikYarrowbyProductLineView,
  TolvikYarrowbyProductTypeView,
  YKOrderRatingQuestionKey,
  YKOrderRatingQuestionUITypeView,
  YarrowbyDeliverySectionIssueCodeView,
} from '@/shared/vocabulary';
import type { YKCartPageViewSource } from '../common/sources';
import type { DateOnly, YKDeliveryTimeSlotRecord, YKHdrRecord } from '../common/type';

/**
 * The formatted amounts are texts for display; calculations belong on the numbers of the price
 * summary.
 */
export interface YKCartItemRecord {
  /** The line's own id, not the product's. */
  id: string;
  product_id: string;
  product_name: string;
  menu_item_id: string;
  /**
   * Can be absent as well as null, so a check against null alone with === misses a case.
   */
  sku?: string | null;
  quantity: number;
  status: TolvikYarrowbyItemStatusView;
  thumbnail_image?: ImageRecord | null;
  formatted_subtotal: string;
  /** Before the subscribe-and-save discount. */
  formatted_original_subtotal: string;
  spotlight_tag: { name: string } | null;
  product_line: TolvikYarrowbyProductLineView;
  product_type: TolvikYarrowbyProductTypeView;
  /**
   * The object may be absent or null, whereas the values inside are always present and may be
   * null, apart from item_id.
   */
  item?: {
    item_id: string;
    selected_servings: number | null;
    customization_display_name: string | null;
    formatted_additional_price: string | null;
  } | null;
}

/** Amounts in dollars; an absent or empty text means that there is no such amount. */
export interface YKPriceSummaryRecord {
  total: number;
  total_full: number;
  subtotal: number;
  /**
   * Credit and gift card may be null or absent. A sum needs a fallback to 0, since adding
   * undefined gives NaN.
   */
  credit?: number | null;
  gift_card?: number | null;
  delivery_fee?: number | null;
  promotion_amount: number;
  minimum_order_amount: number;
  formatted_subtotal?: string | null;
  formatted_original_subtotal?: string | null;
  formatted_promotion_amount?: string | null;
  formatted_small_order_delivery_fee?: string | null;
  formatted_delivery_fee?: string | null;
  formatted_waived_delivery_fee?: string | null;
  formatted_tax?: string | null;
  formatted_credit?: string | null;
  formatted_gift_card?: string | null;
  formatted_total?: string | null;
  formatted_subscribe_and_save_amount?: string | null;
  formatted_minimum_order_amount?: string | null;
  /** What is missing to reach the smallest order. */
  formatted_minimum_order_amount_difference?: string | null;
  /** What is missing to save the small-order fee. */
  formatted_small_order_amount_difference?: string | null;
}

/**
 * Shared by the cart and the checkout, so a field changed here changes both.
 */
interface YKOrderInProgressRecord {
  cart_id: string;
  cycle_id: string;
  cart_program: TolvikYarrowbyCartProgramView;
  brand_id: string;
  hdr_info: YKHdrRecord | null;
  cart_items: YKCartItemRecord[];
  delivery_date: DateOnly | null;
  /**
   * Null while there are no prices; YKPricedCheckoutRecord is the checkout with this case ruled
   * out.
   */
  price_summary: YKPriceSummaryRecord | null;
  small_order_delivery_fee_configuration: SmallOrderDeliveryFeeConfigurationRecord | null;
  promotion: PromotionRecord | null;
  /** In per cent. */
  subscribe_and_save_discount: number;
}

/** Asks for the cart or its checkout. */
export interface YKOrderInProgressRequest {
  need_auto_apply_promotion_code: boolean;
  current_date: DateOnly;
  time_zone: string;
}

export interface YKCartDataRecord extends YKOrderInProgressRecord {
  featured_logo_image_url: string;
  show_zip_code_input_hop_up: boolean;
  /** The address whose zip code is missing. */
  delivery_address_id: string | null;
  address_name: string | null;
}

/**
 * The names of unavailable items may be absent, null or an empty list, so test the length with
 * optional chaining.
 */
export interface YKCheckoutCheckRecord {
  address_not_exist: boolean;
  show_zip_code_input_hop_up: boolean;
  delivery_address_id: string | null;
  address_name: string | null;
  is_subtotal_valid: boolean;
  subtotal: number;
  unavailable_item_names?: string[] | null;
  payment_method: PaymentMethodView | null;
  credit_card_id: string | null;
}

/** What the checkout shows before there are prices can't be ordered yet. */
export type YKPricedCheckoutRecord = YKCheckoutRecord & { price_summary: YKPriceSummaryRecord };

/**
 * Inherits the nullable price summary. Code that needs prices should take YKPricedCheckoutRecord,
 * which makes the compiler demand the null check first.
 */
export interface YKCheckoutRecord extends YKOrderInProgressRecord {
  address: AddressRecord | null;
  /** A time of day such as "20:00". */
  standard_delivery_time: string;
  has_available_delivery_time_slot: boolean;
  /** Null for the standard delivery time. */
  delivery_time_slot: YKDeliveryTimeSlotRecord | null;
  issue_code: YarrowbyDeliverySectionIssueCodeView | null;
  final_payment_method: PaymentMethodView | null;
  credit_card: CreditCardRecord | null;
  /** The help centre's section behind "FAQS". */
  section_id: string | null;
  subscription_indicator_image_url: string;
}

/**
 * Null has to be passed explicitly for a missing payment method or card; leaving the key out
 * doesn't compile.
 */
export interface YKPlaceOrderCheckRequest {
  payment_method: PaymentMethodView | null;
  credit_card_id: string | null;
  item_ids: string[];
  current_date: DateOnly;
}

/**
 * Besides the overall can_place_order, the record carries separate findings on address, items,
 * subtotal and payment, so a refusal can be told apart by cause.
 */
export interface YKPlaceOrderCheckRecord {
  can_place_order: boolean;
  address_id: string | null;
  address_name: string | null;
  show_zip_code_input_hop_up: boolean;
  has_street_number_or_delivery_instructions: boolean;
  has_drop_off_type: boolean;
  unavailable_item_names?: string[] | null;
  subtotal: number;
  is_subtotal_valid: boolean;
  issue_code: YarrowbyDeliverySectionIssueCodeView | null;
  is_payment_available: boolean;
  need_provide_credit_card: boolean;
}

/**
 * Tokens and card id are nullable but required, so a payment means that isn't used is passed as
 * null.
 */
export interface YKPlaceOrderRequest {
  apple_pay_token: string | null;
  google_pay_token: string | null;
  credit_card_id: string | null;
  /**
   * Credit and gift card are plain numbers here, unlike in YKPriceSummaryRecord. Values taken from
   * there need null and undefined turned into 0.
   */
  credit: number;
  gift_card: number;
  payable: number;
  item_ids: string[];
  time_zone: string;
  current_date: DateOnly;
}

/**
 * All fields are optional, so even an empty object fits; check order_id before opening an order
 * with it.
 */
export interface YKPlaceOrderResponse {
  /** Absent when a subscription began without an order. */
  order_id?: string | null;
  period_id?: string | null;
  /** Completes the wallet's sheet. */
  client_secret?: string | null;
}

export interface YKOrderItemRecord {
  id: string;
  product_id: string;
  cycle_id: string;
  product_name: string;
  thumbnail_image_url: string;
  quantity: number;
  servings: number | null;
  customization_display_name: string | null;
  formatted_additional_price: string | null;
  formatted_original_subtotal: string;
  formatted_subtotal: string;
  /** The stars that the dish was given. */
  rating: number | null;
  /**
   * Separate from rating, because stars alone don't complete a dish. ThankHopup, for example, asks
   * for three non-empty answers before it reports a rating as completed.
   */
  is_rating_completed: boolean;
}

/**
 * Amounts are texts here even without the formatted prefix: subtotal is a string, while
 * YKPriceSummaryRecord has it as a number. The two records can't stand in for each other.
 */
export interface YKOrderPriceSummaryRecord {
  subtotal?: string | null;
  formatted_original_subtotal?: string | null;
  small_order_delivery_fee?: string | null;
  original_small_order_delivery_fee?: string | null;
  delivery_fee?: string | null;
  waived_delivery_fee?: string | null;
  tax?: string | null;
  promotion_amount?: string | null;
  credit?: string | null;
  gift_card?: string | null;
  total?: string | null;
}

export interface YKOrderAddressRecord extends AddressRecord {
  /** The whole address on one line. */
  address_line: string;
}

/**
 * Times are Date objects, not the texts that JSON carries, so a response must be converted before
 * it fits this type.
 */
export interface YKOrderDetailRecord {
  current_status: MobileOrderStatusView;
  order_number: string;
  order_date: Date;
  brand_id: string;
  brand_category: TolvikRestaurantBrandCategoryView;
  formatted_brand_category: string;
  schedule_type: ScheduleTypeView;
  /** The payment failed and the order waits for another one. */
  capture_failed: boolean;
  all_package_delivery_failed: boolean;
  show_tracking_order: boolean;
  show_item_rating: boolean;
  show_delivery_rating: boolean;
  /**
   * The two bounds are nullable independently, so having one doesn't prove the other.
   */
  estimated_delivery_time_lower: Date | null;
  estimated_delivery_time_upper: Date | null;
  actual_delivery_time: Date | null;
  items: YKOrderItemRecord[];
  shipping_address: YKOrderAddressRecord;
  price_summary: YKOrderPriceSummaryRecord | null;
  /**
   * The payment may be missing as a whole or present with a null payment_info; both need handling.
   */
  payment?: { payment_info: string | null } | null;
  change_histories?: { change_type: string; amount: string; change_info?: string | null }[] | null;
  subscription_save_discount: string | null;
  subscription_save_discount_percentage: number | null;
}

export interface YKTrackingRecord {
  id: string;
  tracking_url: string;
}

export interface YKDeliverySurveyRecord {
  order_id: string;
  order_number: string;
  question_template_id: string;
  /**
   * The popup uses the title of the first entry and does without a heading when there is none.
   */
  order_rating_questions?: { title: string }[] | null;
  actual_delivery_time: Date;
  small_logo_image_url: string | null;
  cycle_id: string;
  brand_id: string;
  schedule_type: ScheduleTypeView;
}

/**
 * The key names the answer in YKItemAnswers and in the save request, and the UI type decides which
 * control ItemSurvey draws.
 */
export interface YKItemRatingQuestionRecord {
  question_key: YKOrderRatingQuestionKey;
  /** The answer given before. */
  question_value: string | null;
  question_ui_type: YKOrderRatingQuestionUITypeView;
  title?: string | null;
  text_place_holder?: string | null;
  /** The placeholder after a poor star rating. */
  negative_text_place_holder?: string | null;
  /**
   * Null, absent and 0 all mean no limit, which also leaves the input without its counter.
   */
  text_max_length?: number | null;
  rating_max_value?: number | null;
}

export interface YKOrderItemRatingRecord {
  /**
   * Answers are stored under this id during a survey, so two dishes with the same id would
   * overwrite each other's answers.
   */
  item_id: string;
  product_name: string;
  product_id: string;
  menu_item_id: string;
  thumbnail_image_url: string;
  order_item_rating_questions: YKItemRatingQuestionRecord[];
}

export interface YKItemSurveyRecord {
  order_id: string;
  order_number: string;
  question_template_id: string;
  /**
   * Dishes without questions are filtered out before the survey page opens, so the page gets at
   * least one dish, and each has a question.
   */
  order_item_ratings: YKOrderItemRatingRecord[];
  brand_id: string;
  schedule_type: ScheduleTypeView;
  cycle_id: string;
}

/**
 * The reply for a single dish. YKOrderSurveyUtil.transformItemRatingData wraps its dish in a list
 * of one, so that the page knows just one form.
 */
export interface YKOneItemSurveyRecord extends Omit<YKItemSurveyRecord, 'order_item_ratings'> {
  order_item_rating: YKOrderItemRatingRecord;
}

/** Every answer is a text: a number of stars, "true" for thumbs up, or what was typed. */
export interface YKSaveOrderRatingRequest {
  question_template_id: string;
  question_key: YKOrderRatingQuestionKey;
  value: string;
}

/**
 * A skipped dish is still sent, with null results. An answered dish lists all its questions, with
 * null as the value of any left open: stars "4" and nothing else gives "4" and nulls.
 */
export interface YKSaveItemRatingRequest {
  question_template_id: string;
  item_id: string;
  /** Null for a skipped dish. */
  item_rating_results: { question_key: YKOrderRatingQuestionKey; value: string | null }[] | null;
}

export interface YKShopCartParams {
  pageSource?: YKCartPageViewSource;
}

export interface YKOrderConfirmRouteParams {
  orderId: string;
  source?: OrderStatusSource;
  checkShowCanceledModal?: boolean;
}

/** The pages on which a rating starts. */
export type YKSurveyPageSource =
  | 'Order Tracking'
  | 'Order History'
  | 'Delivery Rate Hopup'
  | 'Order Tracking Page'
  | 'YK Subscription'
  | 'IDP'
  | 'Home';

/**
 * A new data object restarts the survey at the first dish, even for the same order; keep the
 * reference stable while answers are being given.
 */
export interface YKOrderSurveyItemsParams {
  data: YKItemSurveyRecord;
  /**
   * Also decides which pages and lists ThankHopup updates afterwards.
   */
  pageSource: YKSurveyPageSource;
  /** The star that was tapped to open the survey. */
  defaultRating?: string;
  /** Given when only one dish is rated. */
  orderItemId?: string;
}

/**
 * A missing key is an unanswered question. A text that was typed and then cleared stays as an
 * empty string, which is saved as null.
 */
export type YKItemAnswers = Partial<Record<YKOrderRatingQuestionKey, string>>;
