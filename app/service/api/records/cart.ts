import type {
  MenuItemSubTypeView,
  MenuItemType,
  TolvikDiningOptionView,
  TolvikRestaurantBrandCategoryView,
} from '@/shared/vocabulary';
import type { ItemOptionSelection, OptionValueQuantity } from './dish';
import type { RestaurantNameView } from './restaurant';

export interface CartOptionSelection {
  option_id: string;
  /** Set for the nested options of marketplace dishes only. */
  parent_option_value_id: string | null;
  option_values: OptionValueQuantity[];
}

export interface DishSelection {
  menu_item_id: string;
  options: ItemOptionSelection[];
}

export interface PairedMenuItemSelection extends DishSelection {
  menu_item_name: string;
}

/** Present when the backend found a problem with the cart's restaurants; the flags say which. */
export interface RestaurantCheckRecord {
  any_restaurant_not_existed: boolean;
  any_restaurant_unavailable: boolean;
  any_restaurant_dining_option_unavailable: boolean;
  is_multi_restaurant: boolean;
  restaurant_name_view: RestaurantNameView | null;
  cart_brand_category: TolvikRestaurantBrandCategoryView;
  cart_dining_option: TolvikDiningOptionView;
  cart_restaurant_fulfillment_options?: TolvikDiningOptionView[];
}

export interface CartSummaryOption {
  option_id: string;
  option_values: OptionValueQuantity[];
}

export interface CartSummaryChoiceValue {
  choice_value_id: string;
  quantity: number;
  menu_item: { menu_item_id: string; options: CartSummaryOption[] };
}

export interface CartSummaryItem {
  /** The id of the dish or bundle, not of the cart line. */
  item_id: string;
  quantity: number;
  options?: CartSummaryOption[];
  choices?: { choice_id: string; choice_values: CartSummaryChoiceValue[] }[];
  nutrition_fact_value?: { round_sodium: number } | null;
}

export interface CartSummaryRestaurant {
  id: string;
  restaurant_brand_name: string;
  items: CartSummaryItem[];
}

export interface CartMenuItemRequest {
  hdr_id: string | null;
  dining_option: TolvikDiningOptionView;
  menu_item_id: string;
  menu_item_name: string;
  category_id: string | null;
  category_name: string | null;
  options: CartOptionSelection[];
  paired_menu_items: PairedMenuItemSelection[] | null;
  special_instructions: string | null;
  variation_id: string | null;
  quantity: number;
  added_from_upsell: boolean;
  restaurant_id: string;
}

export type CartMenuItemUpdateRequest = Pick<
  CartMenuItemRequest,
  'options' | 'quantity' | 'variation_id' | 'special_instructions'
>;

/** Only the id and the name are known when the response to the add was lost. */
export interface AddedItemRecord {
  menu_item_id: string;
  menu_item_name: string;
  menu_item_type?: MenuItemType;
  sub_type?: MenuItemSubTypeView | null;
  is_byo_menu_item?: boolean;
  has_preset_customizations?: boolean;
  is_item_customized?: boolean;
  inventory_available_quantity?: number | null;
  brand_item_id?: string | null;
  rating?: { taste_rating?: number | null } | null;
}

/** The cart after a dish was added. */
export interface AddToCartResponse {
  added_item: AddedItemRecord;
  added_paired_items?: AddedItemRecord[];
  /** Set for a bundle. */
  is_item_customized?: boolean;
  service_time_type?: string;
  cart_summary: {
    cart_id: string;
    item_count: number;
    cart_restaurants: CartSummaryRestaurant[];
  };
}
