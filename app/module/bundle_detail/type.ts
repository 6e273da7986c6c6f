import type { InventoryErrorType } from '@/module/meal/rules/stock';
import type { IDPSource, MealHopUpSource } from '@/module/meal/sources';
import type {
  BundleOptionValueRecord,
  BundleUnitOption,
  ItemParams,
  MealRouteParams,
  NutritionFact,
  NutritionFactValue,
} from '@/module/meal/type';
import type {
  DishImageRecord,
  DishRating,
  FeaturedCollectionBadgeRecord,
  ItemAllergen,
  ItemOptionSelection,
  ItemVideoRecord,
  OptionValueQuantity,
  OutOfStockIngredient,
} from '@/service/api/records/dish';
import type {
  RestaurantLevelTolvikSpotInfo,
  RestaurantNameView,
  SpotlightTag,
} from '@/service/api/records/restaurant';
import type { Maybe, WithMaybe } from '@/shared/format/Maybe';
import type {
  BundleItemInventoryStatusView,
  DietCode,
  ItemCustomizationTypeView,
  SpiceLevelView,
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

export interface BundleSelectedOptionRecord {
  option_id: string;
  custom_type: ItemCustomizationTypeView | null;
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
  spice_level: SpiceLevelView | null;
  discrete_unit: boolean;
  /** Dollars for each unit. */
  additional_price?: number | null;
  formatted_additional_price: string | null;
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
  preset_menu_item_options?: BundlePresetOptionRecord[] | null;
  selected_options?: BundleSelectedOptionRecord[] | null;
  /** Null for unlimited; 0 or less means sold out. */
  max_available_qty: number | null;
  usage_quantity_in_cart?: number | null;
  oos_ingredient_items: OutOfStockIngredient[];
  allergens?: ItemAllergen[] | null;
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
  formatted_brand_category?: string | null;
  formatted_restaurant_business_line: string;
  feature_images?: DishImageRecord[] | null;
  feature_videos: ItemVideoRecord[];
  spotlight_tag: SpotlightTag | null;
  featured_collection_badge_info: FeaturedCollectionBadgeRecord | null;
  rating: DishRating | null;
  base_price: number;
  formatted_base_price?: string | null;
  /** Null for unlimited; 0 or less means sold out. */
  max_available_quantity: number | null;
  bundle_item_inventory_status: BundleItemInventoryStatusView;
  restaurant_id: string;
  restaurant_name_view: RestaurantNameView | null;
  restaurant_status: TolvikRestaurantStatusView;
  restaurant_status_v2: TolvikRestaurantStatusView;
  is_preparing_to_open: boolean | null;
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
  out_of_stock_items?: { menu_item_id: string; menu_item_name: string }[] | null;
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

/** What the page shows above the choices; an opener may know it before the bundle has loaded. */
export type BundleSection = Pick<
  BundleItemRecord,
  | 'name'
  | 'long_description'
  | 'feature_images'
  | 'feature_videos'
  | 'formatted_base_price'
  | 'spotlight_tag'
  | 'featured_collection_badge_info'
  | 'rating'
>;

export type BundleData = Omit<
  BundleItemRecord,
  | 'name'
  | 'long_description'
  | 'feature_images'
  | 'formatted_base_price'
  | 'choices'
  | 'bundle_item_inventory_status'
>;

/** The picks of one choice as they were saved elsewhere, such as in an earlier order. */
export interface GoTosSelectedChoice {
  choice_id: string;
  choice_values?: Maybe<
    {
      choice_value_id: string;
      menu_item_id: string;
      selected_quantity?: number | null;
      selected_choice_menu_item?: {
        options?: WithMaybe<ItemOptionSelection, 'option_value_ids' | 'option_values'>[] | null;
      } | null;
    }[]
  >;
}

export interface BundleDetailRouteParams
  extends
    Omit<ItemParams, 'selectedOptions'>,
    Pick<
      MealRouteParams,
      | 'itemId'
      | 'brandItemId'
      | 'addToCartDiningOption'
      | 'searchInfo'
      | 'itemSearchInfo'
      | 'showClearOptionsBtn'
    > {
  source?: IDPSource | typeof MealHopUpSource.GO_TOS;
  goTosSelectedChoices?: Maybe<GoTosSelectedChoice[]>;
  /** The page edits this cart line instead of adding one. */
  shopCartId?: string;
  isFromCart?: boolean;
  /** The page was opened by "Add another meal" and lies on another bundle page. */
  isFromOther?: boolean;
  bundleSection?: BundleSection | null;
}

/** One picked unit of a dish. */
export interface BundleSelectionUnit extends Pick<
  BundleChoiceValueRecord,
  | 'customizable'
  | 'formatted_additional_price'
  | 'has_preset_customizations'
  | 'nutrition_fact_value'
  | 'oos_ingredient_items'
> {
  choiceValueId: string;
  itemId: string;
  itemName: string;
  allergens: ItemAllergen[];
  additionalPrice: number;
  selectedOptions: BundleUnitOption[];
  maxQty: number | null;
  isPreset: boolean;
  isNeedUpdate: boolean;
  /** The customer has confirmed its options in the item sheet. */
  isModified: boolean;
  serving_per_dish: number | null;
}

/** The first unit of a dish in a choice, with the number of its units. */
export interface GroupedUnit extends BundleSelectionUnit {
  quantity: number;
}

export interface ChoicePicks<Unit = BundleSelectionUnit> {
  choiceId: string;
  /** Oldest first. */
  items: Unit[];
}

/** An offered dish, with what the picks mean for it. */
export interface ChoiceValue extends BundleChoiceValueRecord {
  /** The units picked in this choice. */
  qty: number;
  /** The picked options, in words. */
  desc: string;
  /** The units that the stock of the picked options allows; null for no limit. */
  optionOssMinQty: number | null;
  useQtyInOtherChoice: number;
}

export interface Choice extends BundleChoiceRecord {
  values: ChoiceValue[];
}

export interface BundleInventoryError {
  itemId: string;
  itemName: string;
  type: InventoryErrorType;
  /** The units that are still possible. */
  ossMinQty: number | null;
  isPreset: boolean;
  choiceId: string;
}

/** Display names by the allergen's name. */
export type AllergenMap = Record<string, string>;

export interface PickedValueNutrition extends BundleValueNutrition {
  selectedAllergens: AllergenMap;
}

export interface BundleDetailState {
  routeParams: BundleDetailRouteParams | null;
  bundleSection: BundleSection | null;
  bundleData: BundleData | null;
  itemOptions: Choice[];
  selectedItemOptions: ChoicePicks[];
  finalSelectedItemOptions: ChoicePicks<GroupedUnit>[];
  /** In dollars, with all picks. */
  price: number;
  bundleChoiceNutrition: { name: string; choice_values: PickedValueNutrition[] }[];
  bundleSoldOut: boolean;
  selectedAllergens: AllergenMap;
  /** The choice that is marked as incomplete. */
  checkFailureId: string | null;
  inventoryErrorList: BundleInventoryError[];
  bundleInventoryStatus: BundleItemInventoryStatusView;
  isFromOther: boolean;
  isFromCart: boolean;
  isRestaurantUnavailable: boolean;
  /** By option value id: what the cart holds besides the line that is being edited. */
  originValueUseInCartQty: Record<string, number>;
  /** No load of this page has succeeded yet. */
  networkRefresh: boolean;
  showClearOptionsBtn: boolean;
}

export interface LoadedBundleState extends BundleDetailState {
  bundleData: BundleData;
  bundleSection: BundleSection;
  routeParams: BundleDetailRouteParams;
}
