import type { RestaurantCheckRecord } from '@/service/api/records/cart';
import type { FeaturedCollectionBadgeRecord, OutOfStockIngredient } from '@/service/api/records/dish';
import type {
  DonationOrganizationRecord,
  EligibleMembershipProductRecord,
  PriceSummaryRecord,
  PromotionRecord,
} from '@/service/api/records/price';
import type { RestaurantNameView } from '@/service/api/records/restaurant';
import type { Maybe, WithMaybe } from '@/shared/format/Maybe';
import type {
  AddressSource,
  CartItemStatusView,
  DietCode,
  InventoryStatusView,
  ItemTypeView,
  MenuItemSubTypeView,
  MenuItemType,
  PaymentMethodView,
  TolvikDiningOptionView,
  TolvikRestaurantBrandCategoryView,
} from '@/shared/vocabulary';

/** Where the cart page was opened from: its route parameter `pageSource`. */
export const CartPageViewSource = {
  Home_Page_Banner: 'Home_Page_Banner',
  Home_Page_ReOrder: 'Home_Page_ReOrder',
  RLP_Banner: 'RLP_Banner',
  RDP_Banner: 'RDP_Banner',
  Order_History_CTA: 'Order_History_CTA',
  Order_Receipt_CTA: 'Order_Receipt_CTA',
  Collection_Page: 'Collection_Page',
} as const;
export type CartPageViewSource = (typeof CartPageViewSource)[keyof typeof CartPageViewSource];

/** Who asks to go back to a restaurant for more items. */
export const AddItemSource = {
  CHECKOUT: 'checkout',
  SHOP_CART: 'shopCart',
  UPSELL: 'upsell',
} as const;
export type AddItemSource = (typeof AddItemSource)[keyof typeof AddItemSource];

export const CondensedRlpClickSource = { CART_ADD_ITEMS: 'Cart Add Items' } as const;
export const CondensedRlpPageSource = { CART: 'Cart' } as const;

/** The outcomes of a restaurant check. */
export const CART_HANDLE_ERROR_CODE = {
  ANY_RESTAURANT_NOT_EXISTED: 'ANY_RESTAURANT_NOT_EXISTED',
  ANY_RESTAURANT_UNAVAILABLE: 'ANY_RESTAURANT_UNAVAILABLE',
  ANY_RESTAURANT_DINING_OPTION_UNAVAILABLE: 'ANY_RESTAURANT_DINING_OPTION_UNAVAILABLE',
} as const;
export type CART_HANDLE_ERROR_CODE = (typeof CART_HANDLE_ERROR_CODE)[keyof typeof CART_HANDLE_ERROR_CODE];

export type ShopCartRouteParams = { pageSource?: CartPageViewSource | null };

interface CartLineFields {
  /** The line's own id, not the dish's. */
  id: string;
  brand_item_id: string | null;
  quantity: number;
  /** The units that the stock allows. */
  new_quantity: number | null;
  subtotal: string;
  status: CartItemStatusView;
  inventory_status: InventoryStatusView;
  inventory_insufficient_error_msg: string | null;
  base_price?: number | null;
  inventory_available_quantity?: number | null;
  customizable?: boolean;
  spotlight_tag?: { name: string } | null;
  featured_collection_badge_info?: FeaturedCollectionBadgeRecord | null;
}

export interface CartMenuItemRecord extends CartLineFields {
  menu_item_id: string;
  menu_item_name: string;
  global_menu_item_id: string | null;
  inventory_insufficient_option_value_id?: string | null;
  inventory_insufficient_option_value_name?: string | null;
  inventory_insufficient_option_value_quantity?: number | null;
  /** The chosen options; `<b>` and `</b>` mark bold text. */
  option_value_description: string;
  oos_ingredient_items?: OutOfStockIngredient[] | null;
  sub_type?: MenuItemSubTypeView | null;
  menu_item_type: MenuItemType;
  is_byo_menu_item: boolean;
  has_preset_customizations: boolean;
  rating?: { taste_rating?: number | null } | null;
  classification_level_2_name: string | null;
}

export interface CartChoiceValueRecord {
  description: string;
  oos_ingredient_items?: OutOfStockIngredient[] | null;
}

export interface CartBundleItemRecord extends CartLineFields {
  bundle_item_id: string;
  bundle_item_name: string;
  inventory_insufficient_choice_value_id?: string | null;
  inventory_insufficient_choice_value_name?: string | null;
  inventory_insufficient_choice_value_quantity?: number | null;
  inventory_insufficient_choice_value_option_value_id?: string | null;
  inventory_insufficient_choice_value_option_value_name?: string | null;
  has_alcohol_item: boolean;
  choice_values?: CartChoiceValueRecord[] | null;
}

export type CartLineRecord = CartMenuItemRecord | CartBundleItemRecord;

/** The line stands in `menu_item` or in `bundle_item`, as `type` says. */
export interface CartItemRecord {
  type: ItemTypeView;
  menu_item?: CartMenuItemRecord | null;
  bundle_item?: CartBundleItemRecord | null;
}

export interface CartRestaurantRecord {
  restaurant_id: string;
  brand_id: string;
  /** Without it, `restaurant_brand_name` stands in. */
  restaurant_name_view?: RestaurantNameView | null;
  restaurant_brand_name: string;
  large_hero_image_URL: string;
  cuisine_name: string;
  cuisine_type?: string | null;
  price_rating: number;
  close_in_seconds: number | null;
  /** In either of the backend's two vocabularies. */
  restaurant_status: string;
  convert_paused_to_available: boolean;
  cart_items: CartItemRecord[];
}

export interface UpsellItemRecord {
  menu_item_id: string;
  menu_item_name: string;
  restaurant_id: string;
  restaurant_name_view: RestaurantNameView;
  price: number;
  formatted_price: string;
  small_image_url: string;
  diets: DietCode[];
  /** A tap opens the dish instead of adding it. */
  customizable: boolean;
  max_available_qty: number | null;
  usage_quantity_in_cart: number | null;
  /** The units that were added from among the upsell dishes. */
  upsell_usage_quantity_in_cart: number | null;
  menu_item_type: MenuItemType;
  is_byo_menu_item: boolean;
  has_preset_customizations: boolean;
  brand_item_id: string | null;
  global_menu_item_id: string | null;
  classification_level_2_name: string | null;
  oos_ingredient_items: OutOfStockIngredient[];
}

export interface CartHdrInfoRecord {
  id: string;
  name: string;
  full_address: string;
  delivery_zone_name: string;
}

/** In dollars: an order with alcohol needs one dish of the first amount, or food for the second. */
export interface AlcoholConfigurationRecord {
  single_food_item_min: number | null;
  food_subtotal_min: number | null;
}

export interface CartDataRecord {
  cart_id: string;
  brand_category: TolvikRestaurantBrandCategoryView;
  formatted_brand_category?: string;
  dining_option: TolvikDiningOptionView;
  hdr_info?: CartHdrInfoRecord | null;
  cart_restaurants: CartRestaurantRecord[];
  price_summary?: PriceSummaryRecord | null;
  promotion?: PromotionRecord | null;
  upsell_items: UpsellItemRecord[];
  cart_upsell_request_id: string | null;
  has_donation: boolean;
  showed_donation_tip: boolean;
  donation_organization?: DonationOrganizationRecord | null;
  has_alcohol_item: boolean;
  /** False when the cart breaks the rules for alcohol. */
  allow_alcohol?: boolean | null;
  alcohol_configuration: AlcoholConfigurationRecord | null;
  need_utensils: boolean;
  fulfillment_options?: TolvikDiningOptionView[] | null;
  eligible_membership_product?: EligibleMembershipProductRecord | null;
  membership_benefit_applied: boolean;
  support_schedule_order: boolean;
  service_time_type: string;
  show_zip_code_input_hop_up: boolean;
  delivery_address_id: string | null;
  address_name: string | null;
  tolvik_spot_ineligible: boolean;
  restaurant_check?: RestaurantCheckRecord | null;
}

/** As the backend sends it: an empty list may be missing. */
export interface CartResponse extends Omit<CartDataRecord, 'cart_restaurants' | 'upsell_items'> {
  cart_restaurants?: Maybe<WithMaybe<CartRestaurantRecord, 'cart_items'>[]>;
  upsell_items?: Maybe<UpsellItemRecord[]>;
}

export interface CheckoutCheckRecord {
  /** Today's orders are closed at the organisation's point; tomorrow's are open. */
  tolvik_spot_tomorrow_order_popup: boolean;
  tolvik_spot_ineligible: boolean;
  /** The delivery address must be confirmed first. */
  address_not_exist: boolean;
  show_zip_code_input_hop_up: boolean;
  delivery_address_id: string | null;
  address_name: string | null;
  restaurant_check?: RestaurantCheckRecord | null;
  /** Null when it wasn't checked. */
  is_subtotal_valid: boolean | null;
  /** Null when it wasn't checked. */
  is_inventory_valid: boolean | null;
  has_unavailable_item: boolean;
  subtotal: number;
  payment_method?: PaymentMethodView | null;
  credit_card_id?: string | null;
}

export interface ShopCartState {
  /** The cart is empty or doesn't exist. */
  noCartData: boolean;
  /** True until the first load of the visit succeeds. */
  loading: boolean;
  /** A stock correction is about to be applied. */
  processed: boolean;
  /** The pre-checkout check is running. */
  checkLoading: boolean;
  cartData: CartDataRecord | null;
  pageSource?: CartPageViewSource | null;
}

export interface CartLoadOptions {
  sendInventoryEvent?: boolean;
  showLoadingImmediately?: boolean;
  sendDiningOptionSwitchedEvent?: boolean;
  sendPromoEvent?: boolean;
}

export interface DiningOptionUpdate {
  diningOption: TolvikDiningOptionView;
  source?: AddressSource | 'ShopCart';
  /** Runs once the cart has the new option. */
  callback?: () => void;
}

export interface CondensedRestaurantRow {
  restaurantId: string;
  restaurantNameView: Maybe<RestaurantNameView>;
  largeHeroImageUrl: string | null;
  cuisineName: string | null;
  priceRating: number | null;
  isInCart: boolean;
  /** A separator follows the row. */
  isShowLine: boolean;
}

export type CondensedRlpListItem = { pageTitle: string } | { sectionTitle: string } | CondensedRestaurantRow;

/** A line together with the restaurant and the cart that hold it. */
export interface PlacedLine {
  line: CartLineRecord;
  restaurant: CartRestaurantRecord | undefined;
  cart: CartDataRecord;
}

/** The loading identifiers while the donation and the utensils choice are saved. */
export const UPDATE_DONATION = 'UPDATE_DONATION';
export const UPDATE_UTENSILS = 'UPDATE_UTENSILS';
