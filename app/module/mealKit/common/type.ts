import type { AddressRecord } from '@/service/api/records/address';
import type { ImageRecord } from '@/service/api/records/dish';
import type { CreditCardRecord } from '@/service/api/records/payment';
import type { SpotlightTag } from '@/service/api/records/restaurant';
import type {
  MobileOrderStatusView,
  TolvikYarrowbyBadgeDisplayingView,
  TolvikYarrowbyCartProgramView,
  TolvikYarrowbyDietCodeView,
  TolvikYarrowbyItemStatusView,
  TolvikYarrowbyProductLineView,
  TolvikYarrowbyProductTypeView,
  TolvikYarrowbySpiceLevelView,
  TolvikYarrowbySubscriptionPeriodStatusView,
  YKSubscriptionPaymentMethodView,
} from '@/shared/vocabulary';

/** A calendar date without a time: year, month and day joined by "-". */
export type DateOnly = string;

export interface YKHdrRecord {
  hdr_id: string;
  hdr_name: string;
}

export interface YKCycleRecord {
  id: string;
  start_date: DateOnly;
  end_date: DateOnly;
  earliest_delivery_date?: DateOnly | null;
}

export interface YKBrandAssetRecord {
  featured_logo_image?: ImageRecord | null;
  small_logo_image: ImageRecord | null;
  background_image?: ImageRecord | null;
  jump_links: { jump_link_id: string; category_name: string; icon: ImageRecord }[];
}

export interface YKCycleDataRecord {
  /** The first is the default week. */
  cycles: YKCycleRecord[];
  has_active_yk_subscription: boolean;
  /** Subscribe-and-save is on offer. */
  enable_yk_subscription: boolean;
  /** In per cent. */
  subscribe_and_save_discount: number;
  has_yarrowby_order: boolean;
  hdr_info?: YKHdrRecord | null;
  brand_asset: YKBrandAssetRecord | null;
}

export interface YKBadgeRecord {
  primary_badge: { id: string; name: string } | null;
  secondary_badges: { id: string; name: string }[] | null;
  primary_badge_display_type: TolvikYarrowbyBadgeDisplayingView;
}

export interface YKMenuProductRecord {
  id: string;
  name: string;
  subtitle: string;
  thumbnail_image?: ImageRecord | null;
  badge: YKBadgeRecord | null;
  spotlight_tag: SpotlightTag | null;
  formatted_price: string;
  formatted_subscribe_and_save_price?: string | null;
  /** In minutes. */
  average_cook_time: number;
  diet_codes: TolvikYarrowbyDietCodeView[];
  spice_level?: TolvikYarrowbySpiceLevelView | null;
  /** Upper-case protein names. */
  protein_types?: string[] | null;
}

export interface YKMenuCategoryRecord {
  name: string;
  description?: string | null;
  jump_link_id?: string | null;
  products: YKMenuProductRecord[];
}

export interface YKMenuRecord {
  categories: YKMenuCategoryRecord[];
  brand_asset: YKBrandAssetRecord | null;
  subscribe_and_save_discount: number;
}

export interface YKDeliveryDateRecord {
  date: DateOnly;
  available: boolean;
}

export interface YKCartBannerRecord {
  cart_id: string;
  /** A cart holds the items of one week only. */
  cycle_id: string;
  cart_updated_time: Date;
  cart_summary: {
    item_count: number;
    formatted_subtotal: string;
    cart_items: { product_id: string; quantity: number }[];
  };
}

export interface YKPreparationStep {
  image?: ImageRecord | null;
  title: string;
  /** HTML. */
  instruction?: string | null;
}

export interface YKProductVariantRecord {
  id: string;
  /** The default variant. */
  is_core: boolean;
  customization_display_name?: string | null;
  menu_item_id: string;
  sku: string;
  product_type: TolvikYarrowbyProductTypeView;
  diet_codes: TolvikYarrowbyDietCodeView[];
  /** The one-time price of a unit of `serving_size` servings. */
  otp_price: number;
  /** The subscribe-and-save price of the same unit. */
  discounted_otp_price: number;
  serving_size: number;
  additional_price: number;
  formatted_additional_price: string | null;
  subscribe_and_save_additional_price: number | null;
  formatted_subscribe_and_save_additional_price: string | null;
  preparation_steps?: YKPreparationStep[] | null;
  ingredient_image: ImageRecord | null;
  ingredients?: { quantity_unicode_str: string; name: string }[] | null;
  nutrition_image: ImageRecord | null;
  calories_per_serving: number;
}

export interface YKProductBasicRecord {
  id: string;
  name: string;
  subtitle?: string | null;
  description?: string | null;
  badge: YKBadgeRecord | null;
  spotlight_tag: SpotlightTag | null;
  average_cook_time: number;
  spice_level?: TolvikYarrowbySpiceLevelView | null;
  diet_codes?: TolvikYarrowbyDietCodeView[] | null;
  featured_image: ImageRecord | null;
  thumbnail_image?: ImageRecord | null;
  price: number;
  formatted_price: string;
  formatted_subscribe_and_save_price?: string | null;
  servings_display?: string | null;
  can_choose_servings: boolean;
  product_line: TolvikYarrowbyProductLineView;
  tax_category_id?: string | null;
}

export interface YKProductDetailRecord {
  product_basic: YKProductBasicRecord;
  items?: YKProductVariantRecord[] | null;
  brand_id: string;
}

export interface YKCartItemDetailRecord {
  product_basic: YKProductBasicRecord;
  /** `selected` marks the cart line's variant. */
  items?: (YKProductVariantRecord & { selected: boolean })[] | null;
  brand_id: string;
  selected_servings: number | null;
}

export interface YKUpdateCartItemRequest {
  item_id: string;
  selected_servings: number | null;
  quantity: number;
  current_date: DateOnly;
}

export interface YKAddToCartRequest extends YKUpdateCartItemRequest {
  cycle_id: string;
  cart_program: TolvikYarrowbyCartProgramView;
  delivery_date: DateOnly | null;
}

export interface YKConvertedOrderRecord {
  order_id: string;
  order_status: MobileOrderStatusView;
  /** The payment could not be captured. */
  capture_failed: boolean;
  canceled_by_system: boolean;
  show_item_rating: boolean;
  all_package_delivery_failed: boolean;
  estimated_delivery_time_lower: Date | null;
  estimated_delivery_time_upper: Date | null;
  actual_delivery_time: Date | null;
}

export interface YKPeriodItemRecord {
  id: string;
  item_id: string;
  product_id: string;
  menu_item_id: string;
  product_name: string;
  product_subtitle: string;
  thumbnail_image_url: string;
  customization_display_name: string | null;
  diet_codes?: TolvikYarrowbyDietCodeView[] | null;
  quantity: number;
  /** The servings that `subscribe_and_save_price` is for. */
  serving_size: number;
  /** Null for the item's own size. */
  selected_serving_size: number | null;
  subscribe_and_save_price: number;
  status: TolvikYarrowbyItemStatusView;
  rating: number | null;
  rating_completed: boolean;
  tax_category_id?: string | null;
  otp_price?: number | null;
  formatted_additional_price?: string | null;
  spotlight_tag?: SpotlightTag | null;
  badge?: YKBadgeRecord | null;
  product_line?: TolvikYarrowbyProductLineView;
  product_type?: TolvikYarrowbyProductTypeView;
  sku?: string;
}

export interface YKDeliveryTimeSlotRecord {
  id: string;
  /** A time of day such as "16:00". */
  start_time: string;
  end_time: string;
  /** Without a capacity the slot can't be booked. */
  capacity?: number | null;
}

export interface YKDeliveryAddressRecord extends AddressRecord {
  hdr_info?: YKHdrRecord | null;
}

export interface YKPaymentRecord {
  payment_method: YKSubscriptionPaymentMethodView;
  credit_card: CreditCardRecord | null;
}

/** One week of a subscriber. */
export interface YKPeriodRecord {
  period_id: string;
  cycle_id: string;
  cycle_start_date: DateOnly;
  status: TolvikYarrowbySubscriptionPeriodStatusView;
  cutoff_time: Date;
  delivery_date: DateOnly;
  delivery_date_changed_by_system: boolean;
  /** Null for the standard delivery time. */
  delivery_time_slot: YKDeliveryTimeSlotRecord | null;
  address: YKDeliveryAddressRecord;
  payment: YKPaymentRecord;
  promotion_code: string | null;
  period_items: YKPeriodItemRecord[];
  formatted_minimum_order_amount_difference: string | null;
  is_default_display_period: boolean;
  /** The week's button is struck through. */
  cross_out?: boolean;
  /** The order that the week became after its cut-off. */
  converted_order: YKConvertedOrderRecord | null;
  /** Set by the app in an unsaved edit: the change applies to all later deliveries. */
  delivery_date_update_all?: boolean;
  delivery_address_update_all?: boolean;
  payment_method_update_all?: boolean;
  /** Set by the app in an unsaved edit: the plan's own promo code is not to come back. */
  remove_promotion_manually?: boolean;
}

export interface YKPeriodListRecord {
  subscription_id: string;
  subscription_promotion_code: string | null;
  need_config_preference: boolean;
  order_minimum_amount?: number | null;
  subscription_periods: YKPeriodRecord[];
}

/** What the customer has changed in a week and not saved yet. All else follows the week as loaded. */
export type YKPeriodEdit = Readonly<Partial<YKPeriodRecord>>;

/** By cycle id. */
export type YKPeriodEdits = Readonly<Record<string, YKPeriodEdit>>;

export interface YKMenuFilterRecord {
  /** In minutes; 60 sets no limit. */
  cookTime: number;
  /** In the order in which they were ticked. */
  proteinTypes: string[];
}

export interface YKCategoryRow {
  type: 'Category';
  height: number;
  categoryData: Omit<YKMenuCategoryRecord, 'products'>;
}

export interface YKProductRow {
  type: 'Product';
  height: number;
  productData: YKMenuProductRecord;
  /** The position in its category. */
  index: number;
  isLastItem: boolean;
  categoryIndex: number;
  categoryItemLength: number;
  categoryName: string;
  /** The number of categories in the list. */
  categoryLength: number;
  /** The number of products in the list. */
  totalItem: number;
}

export type YKMenuListRow = YKCategoryRow | YKProductRow;
