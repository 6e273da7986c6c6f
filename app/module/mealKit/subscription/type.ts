/*
 * Declares the shapes of what is sent and received about a subscription and its weeks, and the
 * params of the pages that edit them. For one week a preview request carries the edited state and
 * a preview record returns it with prices, after which an update request saves it. Amounts come
 * mostly as formatted text, with a number beside it where one is needed for more than display.
 * Fields that may be null are marked as such, and readers have to handle that case.
 */
import type { SmallOrderDeliveryFeeConfigurationRecord } from '@/service/api/records/price';
import type {
  DayOfWeekView,
  ProteinCustomizationTypeView,
  ProteinTypeView,
  ServingsPerRecipeView,
  YKSubscriptionPaymentMethodView,
} from '@/shared/vocabulary';
import type { YKLandingPageClickSource, YKLandingPagePageSource } from '../common/sources';
import type {
  DateOnly,
  YKDeliveryAddressRecord,
  YKDeliveryDateRecord,
  YKDeliveryTimeSlotRecord,
  YKPaymentRecord,
  YKPeriodItemRecord,
} from '../common/type';
import type { YKPriceSummaryRecord } from '../order/type';

export interface YKMealKitsCustomization {
  servings_per_recipe: ServingsPerRecipeView;
  /**
   * With 0 the settings row leaves the kit out.
   */
  recipe_per_week: number;
}

export interface YKPrepareAndReadyCustomization {
  tray_per_week: number;
}

/**
 * The part of the preferences that can be edited. The loaded record extends it with a minimum and
 * prices, so a record also fits where a request is expected.
 */
export interface YKMenuPreferencesRequest {
  meal_kits_customizations: YKMealKitsCustomization[];
  /** Null when the line isn't offered. */
  prepare_and_ready_customization: YKPrepareAndReadyCustomization | null;
}

export interface YKMenuPreferencesRecord extends YKMenuPreferencesRequest {
  min_total_servings: number;
  formatted_meal_kit_price_per_serving: string;
  formatted_discount_meal_kit_price_per_serving: string;
  formatted_prepared_price_per_serving: string;
  formatted_discount_prepared_price_per_serving: string;
}

export interface YKProteinPreferencesRecord {
  type: ProteinCustomizationTypeView;
  /**
   * Can be absent as well as null, so test for both.
   */
  avoid_proteins?: ProteinTypeView[] | null;
}

export interface YKSubscriptionRecord {
  subscription_id: string;
  menu_preferences: YKMenuPreferencesRecord;
  protein_preferences?: YKProteinPreferencesRecord | null;
  delivery_address: YKDeliveryAddressRecord;
  /**
   * Also the key under which `weekdayTexts` holds the text for display.
   */
  delivery_day_of_week: DayOfWeekView;
  payment_info: YKPaymentRecord;
  formatted_total_saving: string | null;
  /** The next order can't be charged as things are. */
  payment_method_update_needed: boolean;
}

export interface YKActiveSubscriptionRecord {
  /**
   * Null without an active subscription. The discount stands beside it rather than inside, so it
   * can be shown to someone who has no plan yet.
   */
  active_subscription: YKSubscriptionRecord | null;
  /** In per cent. */
  subscription_discount: number;
  subscription_indicator_url: string;
  featured_logo_url: string;
  article_ids?: string[] | null;
}

/** What edited menu preferences would cost. */
export interface YKPreferencesConfirmRecord {
  formatted_subtotal: string;
  formatted_discounted_subtotal: string;
  formatted_delivery_fee: string;
  formatted_small_order_fee: string;
  formatted_taxes: string;
  /**
   * The same amount as `formatted_total`, as a number that can be compared without parsing text.
   */
  total: number;
  formatted_total: string;
  formatted_saved: string;
  small_order_delivery_fee_configuration: SmallOrderDeliveryFeeConfigurationRecord | null;
}

export interface YKReasonCodeRecord {
  code: string;
  code_number?: string | null;
  description: string;
  /** Absent for a reason of the top level. */
  parent_code?: string | null;
  sort: number;
}

/**
 * Turns the flat list of reasons into two levels: a reason without `parent_code` holds those that
 * name it as their parent. The children are plain records, so there is no third level.
 */
export interface YKReasonGroup extends YKReasonCodeRecord {
  children: YKReasonCodeRecord[];
}

/** The chosen reason and its sub-reasons in words, for analytics. */
export interface YKReasonTexts {
  Reason_Chosen_L1: string;
  Reason_Chosen_L2: string;
}

export interface YKLandingPageParams {
  pageSource?: YKLandingPagePageSource;
  clickSource?: YKLandingPageClickSource;
  deepLinkKey?: string;
}

/**
 * The names, snake case and camel case alike, must match what `MenuPreferencesRow` passes when it
 * navigates.
 */
export interface YKMenuPreferencesParams {
  menu_preferences: YKMenuPreferencesRecord;
  subscription_discount: number;
  subscriptionId: string;
}

export interface YKDeliveryDayParams {
  delivery_day_of_week: DayOfWeekView;
  /**
   * Left out when the page is opened from the settings row.
   */
  autoOpenOptionModal?: boolean;
}

export interface YKWeekDatesParams {
  /**
   * The day to start from, for example the earliest one that a refused choice was answered with.
   */
  defaultDate: DateOnly | null;
  deliveryDateList: YKDeliveryDateRecord[];
}

export interface YKPeriodPreviewRequest {
  /**
   * True once the customer has taken the code off, which a null code alone wouldn't tell apart
   * from never having had one.
   */
  remove_promotion_manually: boolean;
  subscription_promotion_code: string | null;
  time_zone: string;
  preview: {
    cycle_id: string;
    delivery_date: DateOnly;
    items: YKPeriodItemRecord[];
    delivery_time_slot: YKDeliveryTimeSlotRecord | null;
    address: YKDeliveryAddressRecord;
    promotion_code: string | null;
    payment: YKPaymentRecord;
  };
}

export interface YKPeriodPreviewItemRecord {
  item: YKPeriodItemRecord;
  formatted_subtotal: string;
  formatted_original_subtotal: string;
}

export interface YKPeriodPreviewRecord {
  cycle_id: string;
  delivery_date: DateOnly;
  /** A time of day such as "20:00". */
  standard_delivery_time: string;
  show_time_slot_section: boolean;
  /** Null for the standard delivery time. */
  delivery_time_slot: YKDeliveryTimeSlotRecord | null;
  delivery_address: YKDeliveryAddressRecord;
  payment: YKPaymentRecord;
  promotion_code: string | null;
  items: YKPeriodPreviewItemRecord[];
  price_summary: YKPriceSummaryRecord | null;
  /** In per cent. */
  subscription_save_discount: number;
  small_order_delivery_fee_configuration: SmallOrderDeliveryFeeConfigurationRecord | null;
  brand_id: string;
}

/**
 * The fields that the method doesn't use are null: a card sends its id and no Apple Pay token,
 * Apple Pay a token and no card id.
 */
export interface YKPeriodPaymentRequest {
  payment_method: YKSubscriptionPaymentMethodView;
  credit_card_id: string | null;
  google_pay_token: string | null;
  apple_pay_token: string | null;
}

/** `update_all` applies a change to all later deliveries. */
export interface YKPeriodUpdateRequest {
  /**
   * Saving is also how a skipped week is brought back; an ordinary edit sends false.
   */
  un_skip: boolean;
  cycle_id: string;
  time_zone: string;
  /**
   * Date, address and payment have a flag each, so a new address can apply to all deliveries while
   * a new day applies to this one only.
   */
  delivery_date_config: { delivery_date: DateOnly; update_all: boolean };
  delivery_time_slot: Pick<YKDeliveryTimeSlotRecord, 'id' | 'start_time' | 'end_time'> | null;
  /**
   * The whole list rather than the differences: an item is removed by leaving it out, so of three
   * items two are sent.
   */
  items: {
    item_id: string;
    selected_servings: number | null;
    quantity: number;
    product_name: string;
  }[];
  delivery_address_config: { delivery_address: YKDeliveryAddressRecord; update_all: boolean };
  promotion_code: string | null;
  payment_method_config: { payment: YKPeriodPaymentRequest; update_all: boolean };
}

export interface YKPeriodSkipRequest {
  skip_reason_code_number: string;
  other_reason_detail: string | null;
  cycle_id: string;
}
