import type { SelfServiceEventAttributes } from '@/module/support/type';
import type { AddressRecord } from '@/service/api/records/address';
import type { RestaurantCheckRecord } from '@/service/api/records/cart';
import type {
  DishRating,
  FeaturedCollectionBadgeRecord,
  OutOfStockIngredient,
} from '@/service/api/records/dish';
import type { CreditCardRecord } from '@/service/api/records/payment';
import type {
  DonationOrganizationRecord,
  EligibleMembershipProductRecord,
  PriceSummaryRecord,
  PromotionRecord,
  TolvikSpotCreditConfigurationRecord,
} from '@/service/api/records/price';
import type { RestaurantNameView, TimeWindow } from '@/service/api/records/restaurant';
import type { Coordinate } from '@/shared/Coordinate';
import type { Maybe, WithMaybe } from '@/shared/format/Maybe';
import type {
  ItemTypeView,
  MenuItemSubTypeView,
  MenuItemType,
  PaymentMethodView,
  ScheduleErrorMessageCode,
  ScheduleTypeView,
  TipTypeV2View,
  TolvikDiningOptionView,
  TolvikMembershipIntervalTypeView,
  TolvikRestaurantBrandCategoryView,
} from '@/shared/vocabulary';

export interface EtaTimeRangeRecord {
  eta: Date | null;
  min_time: Date | null;
  max_time: Date | null;
  min_time_in_minutes: number;
  max_time_in_minutes: number;
}

export interface TipOptionRecord {
  tip_type: TipTypeV2View;
  tip_type_value: number | null;
  name: Maybe<string>;
}

export interface HdrInfoRecord extends Coordinate {
  id: string;
  name: string;
  full_address: string;
  delivery_zone_name: string;
}

export interface ScheduleOptionRecord {
  selected_time_slot: TimeWindow | null;
  any_time_slot_available: boolean;
}

interface CheckoutLineRecord {
  /** The line's own id, not the dish's. */
  id: string;
  quantity: number;
  subtotal: string;
  brand_item_id: string | null;
  featured_collection_badge_info?: FeaturedCollectionBadgeRecord | null;
  spotlight_tag?: { name: string } | null;
}

export interface CheckoutMenuItemRecord extends CheckoutLineRecord {
  menu_item_id: string;
  menu_item_name: string;
  option_value_description: string;
  oos_ingredient_items?: OutOfStockIngredient[] | null;
  menu_item_type: MenuItemType;
  sub_type?: MenuItemSubTypeView | null;
  is_byo_menu_item: boolean;
  has_preset_customizations: boolean;
  global_menu_item_id: string | null;
  classification_level_2_name: string | null;
  rating?: DishRating | null;
}

export interface CheckoutBundleItemRecord extends CheckoutLineRecord {
  bundle_item_id: string;
  bundle_item_name: string;
  choice_values?: { description: string; oos_ingredient_items?: OutOfStockIngredient[] | null }[] | null;
}

/** The line stands in `menu_item` or in `bundle_item`, as `type` says. */
export interface CheckoutCartItemRecord {
  type: ItemTypeView;
  menu_item?: CheckoutMenuItemRecord | null;
  bundle_item?: CheckoutBundleItemRecord | null;
}

export interface CheckoutRestaurantRecord {
  restaurant_id: string;
  /** Without it, `restaurant_brand_name` stands in. */
  restaurant_name_view?: RestaurantNameView | null;
  restaurant_brand_name: string;
  restaurant_status: string;
  convert_paused_to_available: boolean;
  small_logo_image_url: string | null;
  large_hero_image_URL: string | null;
  close_in_seconds: number | null;
  delivery_zone: { delivery_zone_name: string } | null;
  /** Where a marketplace restaurant hands out its orders. */
  address: { address_name: string; formatted_address: string; location: Coordinate } | null;
  cart_items: CheckoutCartItemRecord[];
}

export interface CheckoutMembershipProductRecord extends EligibleMembershipProductRecord {
  membership_price?: {
    formatted_discounted_price: string;
    interval: TolvikMembershipIntervalTypeView;
  } | null;
}

export interface CheckoutDataRecord {
  cart_id: string;
  brand_category: TolvikRestaurantBrandCategoryView;
  formatted_brand_category?: string;
  dining_option: TolvikDiningOptionView;
  address: AddressRecord | null;
  hdr_info: HdrInfoRecord | null;
  cart_restaurants: CheckoutRestaurantRecord[];
  price_summary?: PriceSummaryRecord | null;
  promotion: PromotionRecord | null;
  /** What the backend holds for the cart. */
  final_payment_method: PaymentMethodView | null;
  credit_card: CreditCardRecord | null;
  tip: string | null;
  tip_type: TipTypeV2View | null;
  tip_type_value: number | null;
  tip_options?: TipOptionRecord[] | null;
  current_eta_time_range: EtaTimeRangeRecord | null;
  normal_eta_time_range: EtaTimeRangeRecord | null;
  fast_pass_eta_time_range: EtaTimeRangeRecord | null;
  formatted_fast_pass_fee: string | null;
  apply_fast_pass: boolean;
  membership_fast_pass: boolean;
  supported_schedule_types?: ScheduleTypeView[];
  schedule_option: ScheduleOptionRecord | null;
  schedule_error_message_code: ScheduleErrorMessageCode | null;
  service_time_type: string;
  has_alcohol_item: boolean;
  allow_alcohol: boolean;
  alcohol_configuration: {
    single_food_item_min: number | null;
    food_subtotal_min: number | null;
  } | null;
  has_donation: boolean;
  donation_organization?: DonationOrganizationRecord | null;
  eligible_membership_product: CheckoutMembershipProductRecord | null;
  membership_benefit_applied: boolean;
  tolvik_spot_credit_configuration?: TolvikSpotCreditConfigurationRecord | null;
}

export interface UpdateTipRequest {
  tip_type: TipTypeV2View | null;
  tip_type_value: number | null;
  tip_amount: number | null;
}

/** As the backend sends it: an empty list may be missing. */
export interface CheckoutResponse extends Omit<CheckoutDataRecord, 'cart_restaurants'> {
  cart_restaurants?: Maybe<WithMaybe<CheckoutRestaurantRecord, 'cart_items'>[]>;
}

export interface ScheduleTimeSlotRecord extends TimeWindow {
  selectable: boolean;
  remaining_capacity: number;
  max_capacity: number;
}

export interface ScheduleTimeSlotsRecord {
  time_slots: ScheduleTimeSlotRecord[];
  /** The lead time that an order needs before its slot. */
  schedule_cut_off_in_minutes: number;
  schedule_start_time: Date;
}

export interface ScheduleTimeSlotsResponse extends Omit<ScheduleTimeSlotsRecord, 'time_slots'> {
  time_slots?: Maybe<WithMaybe<ScheduleTimeSlotRecord, 'start_time' | 'end_time'>[]>;
}

export interface ScheduleTimeSlotSelection {
  schedule_start_time: Date;
  schedule_end_time: Date;
}

export interface PlaceOrderCheckRequest {
  payment_method: PaymentMethodView | null;
  credit_card_id: string | null;
  item_ids: string[] | null;
}

export interface PlaceOrderCheckRecord {
  can_place_order?: boolean | null;
  exist_oos_ingredient_item?: boolean | null;
  tolvik_spot_ineligible?: boolean | null;
  schedule_order_check?: { schedule_error_message_code: ScheduleErrorMessageCode } | null;
  address_id?: string | null;
  address_name?: string | null;
  show_zip_code_input_hop_up?: boolean | null;
  has_street_number_or_delivery_instructions?: boolean | null;
  has_drop_off_type?: boolean | null;
  restaurant_check?: RestaurantCheckRecord | null;
  unavailable_item_count?: number | null;
  /** Null when the stock wasn't checked. */
  is_inventory_valid?: boolean | null;
  subtotal?: number | null;
  is_subtotal_valid?: boolean | null;
  is_payment_available?: boolean | null;
  need_provide_credit_card?: boolean | null;
}

export interface PlaceOrderRequest {
  displayed_pre_check_out_eta_upper: Date | null;
  displayed_pre_check_out_eta_lower: Date | null;
  apple_pay_token: string | null;
  google_pay_token: string | null;
  credit: number;
  payable: number;
  gift_card: number;
  tip_amount: number;
  tolvik_spot_credit: number;
  credit_card_id: string | null;
  item_ids: null;
  tip_type_v2: TipTypeV2View | null;
  tip_type_value: number | null;
}

export interface PlaceOrderResponse {
  order_id: string;
  order_date: Date;
  /** Completes the wallet's sheet; absent when nothing is charged. */
  client_secret?: string | null;
}

export interface CheckoutLoadOptions {
  /** The first load of a visit, or the first for another address. */
  firstEnter?: boolean;
  showLoadingImmediately?: boolean;
  hideLoading?: boolean;
  /** Runs when the load has ended, however it ended. */
  callback?: () => void;
  /** The kind of tip that was just sent; unless `onBlur` is set, it holds over the response's. */
  tipType?: TipTypeV2View | null;
  onBlur?: boolean;
  sendPromoEvent?: boolean;
  dismissScheduleError?: boolean;
}

export interface TipChange {
  tipType: TipTypeV2View | null;
  tipTypeValue: number | null;
  tipAmount: number | null;
  /** A typed amount is committed. */
  onBlur?: boolean;
}

export interface TimeEstimate extends Pick<EtaTimeRangeRecord, 'eta' | 'min_time' | 'max_time'> {
  diningOption: TolvikDiningOptionView;
}

export type OrderProcessingParams = {
  orderId: string;
  source: 'PLACE_ORDER' | 'REMAKE';
  /** Of the support case, for a remake only, as are the attributes. */
  tracking_id?: string | number;
  eventAttributes?: SelfServiceEventAttributes;
};
