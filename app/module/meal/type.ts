import type { CartMenuItemRecord } from '@/module/cart/shopCart/type';
import type { MPItemOptionRecord, MPItemVariationView } from '@/module/marketplace/type';
import type { MenuItemSummary } from '@/module/restaurantDetail/type';
import type { DishSelection } from '@/service/api/records/cart';
import type {
  DishImageRecord,
  DishRating,
  FeaturedCollectionBadgeRecord,
  ImageRecord,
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
  TimeWindow,
} from '@/service/api/records/restaurant';
import type {
  DietCode,
  ItemCustomizationTypeView,
  MenuItemCustomizeDrawerSetting,
  MenuItemSubTypeView,
  MenuItemType,
  SpiceLevelView,
  TolvikCategoryViewV2$CategoryFlag,
  TolvikDiningOptionView,
  TolvikDisclaimerType,
  TolvikRestaurantBrandCategoryView,
  TolvikRestaurantStatusView,
  TypeNameView,
} from '@/shared/vocabulary';
import type { IDPSource, MealHopUpSource } from './sources';

export interface NutritionFactValue {
  round_calories: number;
  round_sodium: number;
}

export interface NutritionFact {
  servings_size_quantity: number | string | null;
  servings_size_unit: string;
  servings_per_dish: number | string | null;
  round_calories_text: string;
  round_total_fat_text: string;
  round_saturated_fat_text: string;
  round_trans_fat_text: string;
  round_cholesterol_text: string;
  round_sodium_text: string;
  round_carbs_text: string;
  round_fiber_text: string;
  round_sugar_text: string;
  round_protein_text: string;
  ingredient_desc?: string | null;
}

export interface MenuItemNutrition {
  nutrition_data_available: boolean;
  hide_nutrition_data_not_available_message: boolean;
  /** One serving of the dish as it is served by default. */
  nutrition_fact_value: NutritionFactValue | null;
  nutrition_fact: NutritionFact | null;
  nutrition_facts_pdf_url: string | null;
}

/** The nutrition of a dish with the options chosen so far. */
export interface SelectionNutritionRecord {
  nutrition_fact?: NutritionFact | null;
  ingredient_desc?: string | null;
  /** The figures don't follow the selection. */
  any_option_mismatch: boolean;
  display_kids_calories_disclaimer?: boolean;
}

export interface MenuItemOptionValue {
  id: string;
  name: string;
  price: number;
  formatted_price: string;
  image_url: string | null;
  selected: boolean;
  preset_customization_selected: boolean;
  selected_quantity: number | null;
  /** Null for unlimited; 0 or less means sold out. */
  max_available_qty: number | null;
  usage_quantity_in_cart?: number | null;
  /** The value "None": choosing it takes the others away. */
  is_none_type: boolean;
  option_value_item_numbers: string[] | null;
  allergens: ItemAllergen[] | null;
  nutrition_fact_value: NutritionFactValue | null;
  /** The value's place in its option; set by the app. */
  index?: number;
}

export interface MenuItemOption {
  id: string;
  name: string;
  custom_type: ItemCustomizationTypeView | null;
  type_name: TypeNameView;
  min_choices: number | null;
  max_choices: number | null;
  /** Units that cost nothing. */
  freemium: number | null;
  is_preset_customization: boolean;
  selection_hint?: string | null;
  values: MenuItemOptionValue[];
}

export interface SpecialRequestCategory {
  category_name: string;
  options: MenuItemOption[];
}

export interface PairedOptionValue extends Pick<
  MenuItemOptionValue,
  'id' | 'name' | 'price' | 'max_available_qty' | 'usage_quantity_in_cart' | 'selected_quantity'
> {}

export interface PairedOption {
  option_id: string;
  freemium: number | null;
  option_values: PairedOptionValue[];
}

export interface PairedMenuItem {
  menu_item_id: string;
  menu_item_name: string;
  base_price: number;
  max_available_qty: number | null;
  usage_quantity_in_cart?: number | null;
  selected_options?: PairedOption[] | null;
  thumbnail_image: ImageRecord | null;
  allergens: ItemAllergen[];
  spicy: boolean;
  spice_level: SpiceLevelView | null;
  has_preset_customizations: boolean;
  show_hop_up: boolean;
}

export interface DishPairing {
  heading: string;
  sub_copy: string;
  paired_menu_items?: PairedMenuItem[] | null;
}

/** What the item sheet knows better than the pairing does. */
export type PairedDishPatch = Pick<
  PairedMenuItem,
  'max_available_qty' | 'usage_quantity_in_cart' | 'base_price' | 'selected_options'
>;

export interface DishCustomerEntry {
  /** How many of the dish, as chosen, can still be added; null for no limit. */
  maxQty: number | null;
  /** One dish with its chosen options. */
  totalPrice: number;
  valueNames: string;
  /** The dish is ticked and goes into the cart with the item. */
  selected: boolean;
}

/** By the id of the paired dish. */
export type DishCustomerData = Record<string, DishCustomerEntry>;

export interface MealKitRecord {
  id: string;
  name: string;
  short_description: string;
  long_description: string;
  /** In minutes. */
  preparation_time: number | null;
  diets: DietCode[];
  large_images?: DishImageRecord[] | null;
  cost_per_serving: string | null;
  brand_item_id: string | null;
  is_byo_menu_item: boolean;
  has_preset_customizations: boolean;
  meal_kit_tag: string | null;
  recipe_card_pdf_url: string | null;
  nutrition_facts_pdf_url: string | null;
}

export interface MealKitBoxRecord {
  meal_kits?: MealKitRecord[] | null;
  number_of_kits: number;
  serving_per_kit: number;
  diets: DietCode[];
}

/** A dish with its stock: a menu's dish, or the dish of a cart line. */
export interface MenuItemDetail {
  id: string;
  name: string;
  brand_item_id: string | null;
  /** Set for a dish that several restaurants share. */
  global_menu_item_id: string | null;
  classification_level_2_name: string | null;
  restaurant_id: string;
  restaurant_name_view: RestaurantNameView | null;
  cuisine_name: string;
  brand_category: TolvikRestaurantBrandCategoryView;
  formatted_brand_category?: string | null;
  restaurant_status: TolvikRestaurantStatusView;
  convert_paused_to_available: boolean;
  opening_time: Date | null;
  support_schedule_order: boolean;
  restaurant_level_tolvik_spot_info: RestaurantLevelTolvikSpotInfo | null;
  hdr_basic_info: { id: string; name: string } | null;
  service_time_type: string;
  is_preparing_to_open: boolean | null;

  menu_item_type: MenuItemType;
  sub_type: MenuItemSubTypeView;
  has_preset_customizations: boolean;
  is_byo_menu_item: boolean;
  customizable: boolean;
  featured_options?: MenuItemOption[] | null;
  special_requests?: SpecialRequestCategory[] | null;
  customize_drawer_setting: MenuItemCustomizeDrawerSetting;
  dish_pairing: DishPairing | null;

  base_price: number;
  formatted_base_price: string;
  cost_per_serving: string | null;
  /** Null for unlimited; 0 or less means sold out. */
  max_available_qty: number | null;
  usage_quantity_in_cart?: number | null;
  oos_ingredient_items?: OutOfStockIngredient[] | null;

  /** A name may come more than once, and the count matters. */
  allergens?: ItemAllergen[] | null;
  user_allergens: ItemAllergen[];
  diets?: DietCode[] | null;
  spicy: boolean;
  spice_level: SpiceLevelView | null;
  nutrition: MenuItemNutrition | null;
  display_calories: boolean;
  display_sodium: boolean;
  servings_per_dish: number | null;
  /** The servings are separate pieces. */
  discrete_unit: boolean;

  short_description: string | null;
  long_description: string;
  large_images?: DishImageRecord[] | null;
  small_image_url: string;
  feature_videos: ItemVideoRecord[];
  spotlight_tag: SpotlightTag | null;
  featured_collection_badge_info: FeaturedCollectionBadgeRecord | null;
  rating: DishRating | null;
  /** Shown as it comes, without a unit. */
  preparation_time: string | number | null;
  instructions: string[] | null;
  instructions_pdf_url: string | null;
  legal_disclaimer: string | null;
  disclaimer_banner: { disclaimer_type: TolvikDisclaimerType; other_description: string } | null;
  meal_kit_structure: MealKitRecord | null;
  meal_kit_box_structure?: MealKitBoxRecord | null;

  /** These three are set for the dishes of partner restaurants only. */
  item_options?: MPItemOptionRecord[] | null;
  variations?: MPItemVariationView[] | null;
  menu_operating_hours?: TimeWindow[] | null;
}

type LeftOutOfCartLine = 'short_description' | 'long_description' | 'dish_pairing' | 'is_preparing_to_open';

/** A cart line read as a dish, with the options as they were chosen. */
export interface CartLineItemDetail
  extends Omit<MenuItemDetail, LeftOutOfCartLine>, Partial<Pick<MenuItemDetail, LeftOutOfCartLine>> {
  quantity: number;
  special_instructions?: string | null;
}

/** Each page sends the part that it knows. */
export interface MenuItemInventoryRequest {
  cart_item_id: string | null;
  menu_item_in_bundle_item?: boolean | null;
  options?: ItemOptionSelection[];
  quantity?: number;
  menu_id: string | null;
  paired_menu_items: DishSelection[];
  hdr_id: string | null;
  restaurant_id?: string | null;
  dining_option: TolvikDiningOptionView | null;
  bundle_item_selected_option_value_ids: string[] | null;
}

export interface SelectedOption {
  optionData: MenuItemOption;
  /**
   * States and screens hold one element for each chosen unit, oldest first. In the counted form there is one element
   * for each value, with its units in `selected_quantity`.
   */
  selectedValues: MenuItemOptionValue[];
  /** The option's place in the dish. An object's keys can't tell it: ids that look like numbers are sorted. */
  position?: number;
}

/** The customer's choice on one dish, by option id. Walk it with `SelectedOptionUtil.getEntries`. */
export type SelectedOptions = Record<string, SelectedOption>;

/** The drawer's values by the ingredient behind them, so that "extra" and "leave out" can exclude each other. */
export type ValueItemNumbers = Record<
  string,
  { optionId: string; valueId: string; typeName: TypeNameView }[]
>;

/** A choice that was saved elsewhere, such as in an earlier order, by option id. */
export type SavedSelectionMap = Record<string, OptionValueQuantity[]>;

export interface ValueTap {
  option: MenuItemOption;
  value: MenuItemOptionValue;
  /** The tap takes a unit away. */
  isSelected: boolean;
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

export interface BundleUnitOptionValue extends BundleOptionValueRecord {
  display_on_summary?: string;
}

/** A customised option of a dish in a bundle. */
export interface BundleUnitOption {
  optionId: string;
  typeName: TypeNameView;
  is_preset_customization?: boolean;
  minChoices: number | null;
  maxChoices: number | null;
  freemium: number | null;
  optionValues: BundleUnitOptionValue[];
  /** How often the chosen removals take each allergen away, by its name. */
  removableAllergens?: Record<string, number>;
}

/** What the bundle page hands over with a dish that it opens in the item sheet. */
export interface BundleInfo {
  choiceId: string;
  bundleId?: string;
  choiceValueId?: string;
  /** The units of each value that the bundle's other dishes take. */
  valueUseInCartQty?: Record<string, number>;
  /** The units of each value that are in the cart. */
  originValueUseInCartQty?: Record<string, number>;
  usageInCartQty?: number | null;
  /** The formatted surcharge. */
  additionalPrice?: string | null;
  shortDescription?: string | null;
  is_in_default_menu?: boolean;
  isCustomized?: boolean;
  isPreset?: boolean;
}

export interface ItemRestaurantInfo {
  id: string;
  cuisine_name?: string | null;
  restaurant_name_view: RestaurantNameView | null;
}

/** The menu category of the tapped card. */
export interface RDPCategoryEventInfo {
  id?: string | null;
  name?: string | null;
  category_flag?: TolvikCategoryViewV2$CategoryFlag | null;
  sectionType?: string;
  index: number;
  listTotal: number;
  totalCategoryCount: number;
  categoryItemsTotal: number;
}

/** The tapped card's place in its category and in the whole menu, from 0. */
export interface RDPItemEventInfo {
  index: number;
  categoryMenuIndex: number;
  type?: string;
}

/** The tapped dish's place among the results of a menu search. */
export interface ItemSearchInfo {
  queryId?: string | null;
  item: { dish_id: string };
  categoryIndex?: number;
  itemIndex: number;
  menuCategories: { dishes: { dish_id: string }[] }[];
}

/** What the item page and the item sheet are both opened with. */
export interface ItemParams {
  restaurantInfo?: ItemRestaurantInfo | null;
  hdrID?: string | null;
  hdrName?: string | null;
  diningOption?: TolvikDiningOptionView | null;
  selectedOptions?: SavedSelectionMap | null;
  pageSource?: string;
  clickSource?: string;
  itemPosition?: number | null;
  rdpCategoryEventInfo?: RDPCategoryEventInfo;
  rdpItemEventInfo?: RDPItemEventInfo;
  anchorRestaurantBrandName?: string | null;
  anchorRestaurantId?: string | null;
  rdpRestaurantRecommendationEventId?: string | null;
}

/** What the restaurant's menu already knows of a dish. */
type MenuItemPreload = MenuItemSummary &
  Pick<MenuItemDetail, 'name' | 'formatted_base_price' | 'usage_quantity_in_cart'>;

export interface MealRouteParams extends ItemParams {
  itemId?: string;
  /** The page edits this cart line instead of adding one. */
  shopCartItemId?: string;
  cartItem?: CartMenuItemRecord;
  brandItemId?: string | null;
  addToCartDiningOption?: TolvikDiningOptionView | null;
  source?: IDPSource;
  searchInfo?: { queryId?: string | null; searchTerm?: string | null };
  itemSearchInfo?: ItemSearchInfo;
  menuItemInfoPreload?: MenuItemPreload;
  showClearOptionsBtn?: boolean;
  showInstruction?: boolean;
}

export interface MealHopUpParams extends ItemParams {
  itemId: string;
  source: MealHopUpSource;
  quantity?: number;
  /** The item page's dish and its other ticked pairings, whose stock counts too. */
  paired_menu_items?: DishSelection[];
  /** Closing the sheet makes the item page check the stock of its pairings again. */
  checkPairedInventory?: boolean;
  /** A ticked pairing is being changed. */
  isUpdate?: boolean;
  showFullDetail?: boolean;
  bundleInfo?: BundleInfo;
}

/** The parameters of either screen, as analytics reads them. */
export interface ItemEventParams extends Omit<MealRouteParams, 'source'> {
  source?: string;
}

export interface CustomizationDetailParams {
  data: MenuItemDetail;
  selectedOptions: SelectedOptions;
  valueItemNumbers: ValueItemNumbers;
  quantity: number;
  /** The page jumps to the first option that needs a choice. */
  needValidate?: boolean;
  /** The caller stores the selection and closes the page. */
  completedCallBack: (selection: SelectedOptions) => void;
  cancelCallBack: (result: { selectedCustomizationOptions?: SelectedOptions }) => void;
}

export type GlutenLabel = typeof DietCode.GLUTEN_FREE | typeof DietCode.GLUTEN_FREE_OPTIONAL;

/** What the item page and the item sheet both hold. */
export interface ItemState {
  mealData: MenuItemDetail | null;
  quantity: number;
  /** One dish with its options and, on the page, its ticked pairings. */
  price: number;
  offsetY: number;
  itemSoldOut: boolean;
  /** The most dishes that the stock of the selection allows, perhaps a fraction; null for no limit. */
  ossMinQty: number | null;
  selectedOptions: SelectedOptions;
  valueItemNumbers: ValueItemNumbers;
  isBYOItem: boolean;
  /** A build-your-own dish waits for the customer to build it. */
  needCustomizeBYOItem: boolean;

  mealAllergens: ItemAllergen[];
  featureAllergens: ItemAllergen[];
  removableAllergens: ItemAllergen[];
  displayGFOrGFOptName: GlutenLabel | undefined;
  showGFTipsBanner: boolean;

  totalCalories: number | null;
  totalSodium: number | null;
  /** The selection in a form that can be compared: equal for two that come to the same nutrition. */
  selectionStr: string;
  /** The selection as it was first loaded, in that form. */
  defaultSelectedOptionsStr: string;
  /** The selection differs from that one. */
  nutritionAllergensUpdate: boolean;
  /** The nutrition figures don't follow the selection. */
  nutritionAllergensUpdateError: boolean;
  isNutritionOpened: boolean;
  nutritionData: SelectionNutritionRecord | null;
  /** The selection that `nutritionData` is for, in that form; without any, the one that the dish's own figures are for. */
  nutritionSelectionStr: string;
}

export interface DishState {
  dishPairing: DishPairing | null;
  dishCustomerData: DishCustomerData;
}

export interface MealState extends ItemState, DishState {
  routeParams: MealRouteParams | null;
  menuItemId: string;
  cartItem: CartMenuItemRecord | undefined;
  menuItemInfoPreload: MenuItemPreload | undefined;
  /** The quantity with which the page opened. */
  previousQuantity: number | null;
  /** No chosen value is used up by what the cart holds already. */
  canAddToOrder: boolean;
  /** The page opens at the preparation instructions. */
  showInstruction: boolean;
  /** A saved selection chose a value of the drawer, so the drawer opens. */
  gotosOpenSpecialRequestsDrawer: boolean;
  showClearOptionsBtn: boolean;
}

export interface MealHopUpState extends ItemState {
  routeParams: MealHopUpParams | null;
  restaurantInfo: ItemRestaurantInfo | null;
}
