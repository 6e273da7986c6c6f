import type {
  DishImageRecord,
  FeaturedCollectionBadgeRecord,
  ItemAllergen,
  ItemOptionSelection,
  ItemVideoRecord,
  MenuItemOptionValue,
  NutritionFact,
  NutritionFactValue,
  OptionValueQuantity,
  OutOfStockIngredient,
} from '@/module/meal/type';
import type {
  DishRating,
  RestaurantLevelTolvikSpotInfo,
  RestaurantNameView,
  SpotlightTag,
} from '@/module/restaurantDetail/type';
import type {
  BundleItemInventoryStatusView,
  DietCode,
  ItemCustomizationTypeView,
  RestaurantStatusView,
  TolvikDiningOptionView,
  TolvikRestaurantBrandCategoryView,
  TolvikRestaurantStatusView,
  TypeNameView,
} from '@/shared/vocabulary';

export interface BundlePresetOptionRecord {
  option_id: string;
  is_preset_customization: boolean;
  option_values: {
    option_value_id: string;
    option_value_name: string;
    preset_selected: boolean;
    default_quantity: number | null;
  }[];
}

export type BundleOptionValueRecord = Pick<
  MenuItemOptionValue,
  | 'id'
  | 'name'
  | 'price'
  | 'allergens'
  | 'selected_quantity'
  | 'is_none_type'
  | 'max_available_qty'
  | 'usage_quantity_in_cart'
  | 'nutrition_fact_value'
>;

export interface BundleSelectedOptionRecord {
  option_id: string;
  custom_type: ItemCustomizationTypeView;
  type_name: TypeNameView;
  /** Units that cost nothing. */
  freemium: number | null;
  min_choices: number | null;
  max_choices: number | null;
  option_value: BundleOptionValueRecord[];
}

export interface BundleChoiceValueRecord {
  id: string;
  menu_item_id: string;
  menu_item_name: string;
  thumbnail_image_url: string | null;
  thumbnail_description: string | null;
  diets: DietCode[];
  spicy: boolean;
  spice_level: number;
  discrete_unit: boolean;
  /** Dollars for each unit. */
  additional_price: number;
  formatted_additional_price: string;
  /** The units of this dish in a preset choice. */
  preset_quantity: number | null;
  /** The units on the cart line that is being edited. */
  quantity?: number | null;
  customizable: boolean;
  /** The dish must be customised before the bundle can be added. */
  need_update_option: boolean;
  has_preset_customizations: boolean;
  is_byo_menu_item: boolean;
  is_in_default_menu: boolean;
  preset_menu_item_options: BundlePresetOptionRecord[];
  selected_options: BundleSelectedOptionRecord[];
  /** Null for unlimited; 0 or less means sold out. */
  max_available_qty: number | null;
  usage_quantity_in_cart: number;
  oos_ingredient_items: OutOfStockIngredient[];
  allergens: ItemAllergen[];
  nutrition_fact_value: NutritionFactValue | null;
  servings_per_dish: number | null;
}

export interface BundleChoiceRecord {
  id: string;
  name: string;
  descriptor: string | null;
  /** Holds the bundle's fixed dishes. */
  is_preset: boolean;
  min_choices: number;
  max_choices: number | null;
  multiple_selection: boolean;
  values: BundleChoiceValueRecord[];
}

export interface BundleItemRecord {
  id: string;
  name: string;
  long_description: string;
  brand_item_id: string | null;
  brand_category: TolvikRestaurantBrandCategoryView;
  formatted_brand_category: string;
  formatted_restaurant_business_line: string;
  feature_images: DishImageRecord[];
  feature_videos: ItemVideoRecord[];
  spotlight_tag: SpotlightTag | null;
  featured_collection_badge_info: FeaturedCollectionBadgeRecord | null;
  rating: DishRating | null;
  base_price: number;
  formatted_base_price: string;
  /** Null for unlimited; 0 or less means sold out. */
  max_available_quantity: number | null;
  bundle_item_inventory_status: BundleItemInventoryStatusView;
  restaurant_id: string;
  restaurant_name_view: RestaurantNameView;
  restaurant_status: RestaurantStatusView;
  restaurant_status_v2: TolvikRestaurantStatusView;
  is_preparing_to_open: boolean;
  opening_time: Date | null;
  support_schedule_order: boolean;
  convert_paused_to_available: boolean;
  service_time_type: string;
  restaurant_level_tolvik_spot_info: RestaurantLevelTolvikSpotInfo | null;
  hdr_id: string | null;
  hdr_name: string | null;
  display_calories: boolean;
  calories_range: { min_round_calories: number; max_round_calories: number } | null;
  display_sodium: boolean;
  user_allergens?: ItemAllergen[] | null;
  basic_allergens: ItemAllergen[];
  bundle_options_count: number;
  out_of_stock_items: { menu_item_id: string; menu_item_name: string }[];
  choices: BundleChoiceRecord[];
}

export interface BundleChoiceSelection {
  id: string;
  values: {
    id: string;
    menu_item_id: string;
    quantity: number;
    options: ItemOptionSelection[];
  }[];
}

export interface BundleInventoryRequest {
  cart_item_id: string | null;
  choices: BundleChoiceSelection[];
  is_first_time_loading?: true;
  hdr_id: string | null;
  dining_option: TolvikDiningOptionView | null;
  restaurant_id: string | null;
}

/** A chosen option as the cart takes it; the same choice goes by other names when a line is updated. */
export interface CartBundleOption {
  option_id: string;
  option_value: string[];
  option_values: OptionValueQuantity[];
}

export interface CartBundleChoice {
  choice_id: string;
  values: {
    choice_value_id: string;
    menu_item_id: string;
    quantity: number;
    options: CartBundleOption[];
  }[];
}

export interface CartBundleItemRequest {
  hdr_id: string | null;
  dining_option: TolvikDiningOptionView | null;
  restaurant_id: string;
  bundle_item_id: string;
  bundle_item_name: string;
  choices: CartBundleChoice[];
  category_id: string | null;
  category_name: string | null;
}

export interface CartBundleItemUpdateRequest {
  choices: BundleChoiceSelection[];
}

export interface BundleValueNutrition {
  /** The choice value's id. */
  id: string;
  menu_item_id: string;
  name: string;
  brand_item_id: string | null;
  nutrition_facts_pdf_url: string | null;
  nutrition_data_available: boolean;
  allergens: ItemAllergen[];
  nutrition_fact: NutritionFact | null;
  ingredient_desc?: string | null;
  display_kids_calories_disclaimer: boolean;
}

export interface BundleNutritionRecord {
  choices: { choice_id: string; name: string; choice_values: BundleValueNutrition[] }[];
}
