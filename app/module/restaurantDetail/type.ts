import type { EtaTimeRange, KitchenRecord } from '@/module/restaurantList/delivery/type';
import type {
  DishImageRecord,
  DishRating,
  FeaturedCollectionBadgeRecord,
  ImageRecord,
  ItemAllergen,
  ItemVideoRecord,
  OutOfStockIngredient,
} from '@/service/api/records/dish';
import type {
  RestaurantLevelTolvikSpotInfo,
  TimeWindow,
  SpotlightTag,
  RestaurantNameView,
} from '@/service/api/records/restaurant';
import type { Coordinate } from '@/shared/Coordinate';
import type { WithMaybe } from '@/shared/format/Maybe';
import type { OpeningPeriod } from '@/shared/format/openingTime';
import type {
  DietCode,
  ItemTypeView,
  MenuItemSubTypeView,
  MenuItemType,
  RDPListItemType,
  RDPSectionType,
  RestaurantStatusView,
  SpiceLevelView,
  TolvikCategoryViewV2$CategoryFlag,
  TolvikCategoryViewV2$CategoryType,
  TolvikDiningOptionView,
  TolvikRestaurantBrandCategoryView,
  TolvikRestaurantStatusView,
} from '@/shared/vocabulary';

export interface RestaurantRatingRecord {
  /** Out of ten. */
  taste_rating?: number | null;
  review_count: number;
  /** The days over which the ratings were collected. */
  collected_days: number;
}

export interface SavedOption {
  option_id: string;
  option_value_ids?: string[] | null;
  option_values?: { option_value_id: string; quantity: number }[] | null;
}

export interface MenuItemSummary {
  id: string;
  item_name: string;
  short_description: string;
  /** What a Local restaurant's menu shows. */
  long_description?: string | null;
  formatted_price: string;
  small_image_url: string | null;
  large_images?: DishImageRecord[];
  diets: DietCode[];
  spicy: boolean;
  spice_level: SpiceLevelView | null;
  rating: DishRating | null;
  featured_collection_badge_info: FeaturedCollectionBadgeRecord | null;
  spotlight_tag: SpotlightTag | null;
  /** Null for unlimited; 0 or less means sold out. */
  max_available_qty: number | null;
  oos_ingredient_items?: OutOfStockIngredient[] | null;
  has_required_options: boolean;
  brand_item_id: string | null;
  nutrition_fact_value: { round_sodium: number } | null;
  customizable?: boolean;
  menu_item_type?: MenuItemType;
  sub_type?: MenuItemSubTypeView | null;
  is_byo_menu_item?: boolean;
  has_preset_customizations?: boolean;
  global_menu_item_id?: string | null;
  classification_level_2_name?: string | null;
  /** Present on a Go-To dish only. */
  go_tos_menu_item_info?: {
    option_value_description: string;
    /** The saved options need a look before the dish is added. */
    should_hop_up: boolean;
    options?: SavedOption[] | null;
    go_tos_diets: DietCode[];
    /** The price with the saved options, in dollars. */
    base_price?: number | null;
  } | null;
}

export interface BundleSummaryChoiceValue {
  choice_value_id: string;
  menu_item_id: string;
  selected_quantity: number | null;
  selected_choice_menu_item: { options?: SavedOption[] | null } | null;
  oos_ingredient_items?: OutOfStockIngredient[] | null;
  max_available_qty: number | null;
}

export interface BundleSummaryChoice {
  choice_id: string;
  choice_values?: BundleSummaryChoiceValue[] | null;
}

export interface BundleItemSummary {
  id: string;
  name: string;
  short_description: string;
  long_description: string;
  formatted_base_price: string;
  thumbnail_image: ImageRecord | null;
  feature_images: DishImageRecord[];
  feature_videos: ItemVideoRecord[];
  diets: DietCode[];
  rating: DishRating | null;
  featured_collection_badge_info: FeaturedCollectionBadgeRecord | null;
  spotlight_tag: SpotlightTag | null;
  max_available_qty: number | null;
  brand_item_id: string | null;
  nutrition_fact_value: { round_sodium: number } | null;
  /** On a Go-To bundle these carry the saved selection. */
  choices?: BundleSummaryChoice[] | null;
  customizable?: boolean;
  go_tos_bundle_item_info?: { choice_value_descriptions?: string[] | null; go_tos_diets: DietCode[] } | null;
}

/** Exactly one of the two is present. */
export interface MenuCategoryItem {
  menu_item?: MenuItemSummary | null;
  bundle_item?: BundleItemSummary | null;
  is_large_card: boolean;
  /** A lower card, without description. */
  display_condensed_view?: boolean;
}

export interface TolvikCategoryViewV2 {
  id: string;
  name: string;
  description: string | null;
  icon: ImageRecord | null;
  sub_header: string | null;
  background_color: string | null;
  spotlight_flag: boolean;
  category_flag: TolvikCategoryViewV2$CategoryFlag | null;
  category_run_id: string | null;
  type: TolvikCategoryViewV2$CategoryType;
  enable_quick_add: boolean;
  /** The category is one horizontal carousel. */
  display_condensed_view: boolean;
  items: MenuCategoryItem[];
}

/** A category as it comes: one without dishes may lack the list. */
export type MenuCategoryRecord = WithMaybe<TolvikCategoryViewV2, 'items'>;

export interface RestaurantMenu {
  id: string;
  name: string | null;
  operating_hours: TimeWindow[];
  next_available_operating_hour: TimeWindow | null;
  categories: MenuCategoryRecord[];
}

export interface RDPCarouselItemRecord {
  image: { image_url: string; image_key: string } | null;
  video: { video_url: string; thumbnail_image_url: string | null } | null;
  video_has_audio: boolean;
}

export interface RestaurantDetailRecord {
  id: string;
  status: TolvikRestaurantStatusView;
  /** The restaurant is paused for orders but listed as available. */
  convert_paused_to_available: boolean;
  restaurant_name_view: RestaurantNameView | null;
  brand_category: TolvikRestaurantBrandCategoryView;
  formatted_brand_category?: string | null;
  cuisine_name?: string | null;
  /** Null when no kitchen can take the order as things are. */
  hdr_info: KitchenRecord | null;
  restaurant_fulfillment_options?: TolvikDiningOptionView[] | null;
  delivery_eta_time_range: EtaTimeRange | null;
  pickup_eta_time_range: EtaTimeRange | null;
  membership_fast_pass: boolean;
  /** Earliest first. */
  operating_hours?: OpeningPeriod[] | null;
  opening_time: Date | null;
  expected_resume_time: Date | null;
  close_in_seconds: number | null;
  is_preparing_to_open: boolean;
  support_schedule_order: boolean;
  schedule_order_window_length_in_minutes: number;
  service_time_type: string;
  restaurant_level_tolvik_spot_info: RestaurantLevelTolvikSpotInfo | null;
  long_description: string;
  menus?: RestaurantMenu[] | null;
  chef: { head_line: string; description: string; head_shot_image_url: string } | null;
  restaurant_rating: RestaurantRatingRecord | null;
  formatted_straight_distance_in_mile: string | null;
  address_info: { formatted_address: string; location: Coordinate } | null;
  delivery_zone?: { delivery_zone_name: string } | null;
  display_sodium: boolean;
  user_allergens: ItemAllergen[];
  rdp_carousel_items: RDPCarouselItemRecord[];
  rdp_carousel_end_card_image: ImageRecord | null;
  featured_logo_image_url: string | null;
  small_logo_image_url: string | null;
}

export interface ServiceHours {
  formatted_start_time: string;
  formatted_end_time: string;
}

export interface OperatingDays {
  day_of_week_from: string;
  day_of_week_to?: string | null;
  service_hours?: ServiceHours[] | null;
}

export interface RestaurantAboutInfoRecord {
  /** HTML. */
  about_page: string;
  operating_hours: OperatingDays[];
}

export interface ComingSoonRestaurantRecord {
  /** HTML. */
  about_page: string;
  has_restaurant_active_enrollment: boolean;
}

export interface RecommendedDishRecord {
  dish_id: string;
  dish_name: string;
  brand_item_id: string | null;
  /** False for a bundle. */
  is_menu_item: boolean;
  has_required_options: boolean;
  thumbnail_image_url: string;
  base_price?: number | null;
  customizable?: boolean | null;
  number_of_images?: number | null;
  is_byo_menu_item: boolean;
  has_preset_customizations: boolean;
  global_menu_item_id: string | null;
  classification_level_2_name: string | null;
  oos_ingredient_items?: OutOfStockIngredient[] | null;
  choices: BundleSummaryChoice[] | null;
  max_available_qty: number | null;
}

export interface RDPRecommendationRestaurant {
  restaurant_id: string;
  restaurant_name_view: RestaurantNameView | null;
  restaurant_name: RestaurantNameView;
  small_logo_image_url: string | null;
  cuisine_name?: string | null;
  status: RestaurantStatusView;
  restaurant_status?: TolvikRestaurantStatusView | null;
  support_schedule_order: boolean;
  recommended_dishes?: RecommendedDishRecord[] | null;
}

export interface RDPRecommendationRecord {
  event_id: string | null;
  restaurants?: RDPRecommendationRestaurant[] | null;
}

/** A restaurant of the condensed list. */
export interface RecommendedRestaurantRecord {
  restaurant_id: string;
  restaurant_name_view?: RestaurantNameView | null;
  brand_category: TolvikRestaurantBrandCategoryView;
  status: TolvikRestaurantStatusView;
  support_schedule_order: boolean;
  large_hero_image_URL: string;
  cuisine_name: string;
  price_rating: number;
  corporate_order_time_slot?: TimeWindow | null;
  eta_time_range?: EtaTimeRange | null;
  fast_pass_eta_time_range?: EtaTimeRange | null;
  opening_time: Date | null;
  delivery_zone?: { delivery_zone_name: string } | null;
}

export interface RLPRecommendationRecord {
  recommended_restaurants?: RecommendedRestaurantRecord[] | null;
  hdr_info?: (KitchenRecord & { full_address?: string }) | null;
}

export interface MenuSearchRequest {
  query_term: string;
  restaurant_id: string;
  brand_category: TolvikRestaurantBrandCategoryView;
  menu_id: string | null;
  hdr_id: string | null;
}

/** From a field's name to its texts, in which the matched words stand between `<em>` and `</em>`. */
export type FieldHighlightedMap = Record<string, string[]>;

export interface MenuSearchDish {
  dish_id: string;
  dish_name?: string | null;
  brand_item_id: string | null;
  item_type_view: ItemTypeView;
  sub_type: MenuItemSubTypeView;
  /** The dish's place in the full menu. */
  dish_index_in_menu: number;
  dish_description: string;
  price: string;
  thumbnail_image_key: string | null;
  dish_diet_preference: DietCode[];
  nutrition_data_available: boolean;
  spicy: boolean;
  spicy_level: SpiceLevelView | null;
  spotlight_tag: SpotlightTag | null;
  field_highlighted_map: FieldHighlightedMap;
  menu_item_type: MenuItemType;
  is_byo_menu_item: boolean;
  has_preset_customizations: boolean;
  feature_image_keys?: string[] | null;
  customizable?: boolean | null;
}

export interface MenuSearchCategory {
  name: string;
  display_condensed_view: boolean;
  dishes: MenuSearchDish[];
}

export interface MenuSearchMenu {
  menu_name: string;
  operating_hours?: TimeWindow[] | null;
  menu_categories: MenuSearchCategory[];
}

export interface MenuSearchResponse {
  menu_search_query_history_id: string;
  menus: MenuSearchMenu[];
}

type MenuSearchMenuRecord = Omit<MenuSearchMenu, 'menu_categories'> & {
  menu_categories?: WithMaybe<MenuSearchCategory, 'dishes'>[] | null;
};

/** The response as it comes: any of its lists may be missing. */
export type MenuSearchRecord = Omit<MenuSearchResponse, 'menus'> & { menus?: MenuSearchMenuRecord[] | null };

export interface MenuSearchClickRequest {
  clicked_dish_id: string;
  menu_search_query_history_id: string;
  /** Counted over the whole response, from 0. */
  position: number;
  query_term: string;
  field_highlighted_map: FieldHighlightedMap;
  dish_ids_shown_to_customer: string[];
  dishes_shown_to_customer: (Pick<
    MenuSearchDish,
    'dish_name' | 'dish_id' | 'price' | 'item_type_view' | 'sub_type' | 'field_highlighted_map'
  > & { menu_category: string })[];
  restaurant_id: string;
  business_line: null;
  brand_category: TolvikRestaurantBrandCategoryView;
  restaurant_name: string;
  menu_position: number;
}

/** The menu list forgets where it was scrolled to and what it has reported. */
export const INIT_RDP_STATE = 'INIT_RDP_STATE';
/** An open restaurant page scrolls to the first category of its menu. */
export const RDP_SCROLL_TO_CATEGORY = 'RDP_SCROLL_TO_CATEGORY';
export const RDP_SCROLL_TO_TOP = 'RDP_SCROLL_TO_TOP';
/** A covered restaurant page scrolls to its first category at its next focus. The payload is `{ isGoBack? }`. */
export const SCROLL_TO_CATEGORY = 'SCROLL_TO_CATEGORY';
/** Takes `SCROLL_TO_CATEGORY` back. */
export const CLEAR_SCROLL_TO_CATEGORY = 'CLEAR_SCROLL_TO_CATEGORY';

/** The keys and navigation titles of the sections that are no regular categories. */
export const RDPListItemCustomKey = {
  YOUR_GO_TOS: 'Your Go To’s',
  POPULAR: 'Popular',
  FROM_YOUR_SEARCH: 'From Your Search',
} as const;
export type RDPListItemCustomKey = (typeof RDPListItemCustomKey)[keyof typeof RDPListItemCustomKey];

/** The id of the category that holds the dishes which a search matched. */
export const FROM_YOUR_SEARCH_ID = 'fromYourSearch';

export const RDPRecommendationListItemTitle = {
  SIGNATURE_RESTAURANTS: 'SIGNATURE RESTAURANTS',
  LOCAL_RESTAURANTS: 'LOCAL RESTAURANTS',
} as const;
export type RDPRecommendationListItemTitle =
  (typeof RDPRecommendationListItemTitle)[keyof typeof RDPRecommendationListItemTitle];

export const RestaurantDetailViewed$PageSource = {
  HOME_PAGE: 'Home Page',
  RECOMMENDATION_EXPLORE_FULL_MENU: 'Recommendation Explore Full Menu',
  COLLECTION_PAGE: 'Collection Page',
} as const;

export const RestaurantDetailViewed$ClickSource = {
  NEW_RESTAURANT: 'New Restaurant',
  POPULAR: 'Popular Restaurants',
  FAVORITE: 'Favorite Restaurants',
} as const;

export const AboutPageInformationType = {
  Menu_Categories: 'Menu Categories',
  More_Restaurant_Info: 'More Restaurant Info',
  Restaurant_Page: 'Restaurant Page',
} as const;
export type AboutPageInformationType =
  (typeof AboutPageInformationType)[keyof typeof AboutPageInformationType];

/** Where a restaurant's page was opened from: its route parameter `source`. */
export const RestaurantDetailSourceType = {
  SEARCH: 'Search',
  SEARCH_INSTANT_RESULT: 'Search Instant Result',
  CUISINE_FILTER: 'Cuisine Filter',
  RLP: 'RLP',
  DELIVERY_RLP: 'Delivery RLP',
  PICKUP_RLP: 'Pickup RLP',
  DEEP_LINK: 'Deeplink',
  CART: 'Cart',
  CANCELLATION_RECOMMENDATION: 'Cancellation Recommendation',
  ORDER_RECEIPT: 'Order Receipt',
  BDP: 'BDP Condensed Hopup',
  DP_Restaurant_Recommendation: 'DP Restaurant Recommendation',
  DP_Dish_Recommendation: 'DP Dish Recommendation',
  HOME_PAGE: 'Home Page',
  GLOBAL_GO_TOS: 'Global Go Tos',
  GLOBAL_FILTER_RESULTS: 'Global Filter Results',
  UPSELL: 'Cart_Upsell_More_Items',
  RDP_RECOMMENDATION: 'RDP Recommendation',
  RDP_RECOMMENDATION_SEE_ALL: 'Recommendation See All',
  Condensed_RLP_RDP_NAV: 'Condensed RLP RDP NAV',
  Condensed_RLP_Cart_Banner: 'Condensed RLP Cart Banner',
  CONDENSED_RLP_CART: 'Condensed RLP Cart',
  RDP: 'RDP',
  COLLECTIONS: 'COLLECTIONS',
} as const;
export type RestaurantDetailSourceType =
  (typeof RestaurantDetailSourceType)[keyof typeof RestaurantDetailSourceType];

/** The restaurant on whose page another one was recommended. */
export interface RecommendationAnchor {
  anchorRestaurantBrandName?: string;
  anchorRestaurantId?: string;
  rdpRestaurantRecommendationEventId?: string;
}

export interface RestaurantDetailRouteParams extends RecommendationAnchor {
  id?: string;
  source?: RestaurantDetailSourceType;
  diningOption?: TolvikDiningOptionView | null;
  hdrID?: string | null;
  pageSource?: string;
  clickSource?: string;
  sourceOfTap?: string;
  queryId?: string;
  searchQuery?: string;
  matchedItemsFromSearch?: readonly { dish_id: string }[];
  /** The text "true" scrolls to the first category after the load. */
  startOfMenu?: string;
  /** The opener's own record of the restaurant, such as a card of the list. */
  restaurantInfo?: {
    id?: string;
    cuisine_name?: string | null;
    restaurant_name_view: RestaurantNameView | null;
  };
  /** The page opens again after the address was changed for an add that failed. */
  isFromConflictHDR?: boolean;
  /** The kitchen before that change. */
  preHdrId?: string | null;
  activeDiningOption?: TolvikDiningOptionView | null;
  /** Repeats that add. */
  addToCartCallback?: () => void;
}

export interface RDPSectionInfo {
  categoryInfo: Omit<TolvikCategoryViewV2, 'items'>;
  /** The section's position in the list, from 0. */
  index: number;
  /** The number of its items. */
  total: number;
  customKey?: RDPListItemCustomKey;
}

/** An item with its position in the menu. */
export interface RDPEntry {
  categoryItem: MenuCategoryItem;
  /** In its section, from 0. */
  index: number;
  /** In the whole list, from 0. */
  categoryMenuIndex: number;
  sectionType: RDPSectionType;
}

export interface RDPItemInfo extends Omit<RDPEntry, 'categoryItem'> {
  /** Missing on a carousel row, which has `carouselList` instead. */
  categoryItem?: MenuCategoryItem;
  carouselList?: RDPEntry[];
  enableQuickAdd?: boolean;
}

export interface RDPListRow {
  type: RDPListItemType;
  sectionInfo: RDPSectionInfo;
  /** Null on a section's header row. */
  itemInfo: RDPItemInfo | null;
  height: number;
  /** A separator follows the card. */
  isShowLine?: boolean;
  /** The card's texts are higher than its image. */
  isLargeThanImageHeight: boolean;
}

export interface RDPListData {
  data: RDPListRow[];
  /** The number of items, with each item of a carousel counted. */
  listTotal: number;
  categoriesTotal: number;
}

export interface RDPCategoryNavItem {
  title: string;
  /** The position of the section's header row. */
  index: number;
  id: string;
}

/** A card of the menu: an item with the section in which it stands. */
export interface MenuCard {
  type: RDPListItemType;
  sectionInfo: RDPSectionInfo;
  itemInfo: RDPEntry;
}

/** A row of the condensed restaurant list: a restaurant, or a heading. */
export interface RDPRecommendationListItem {
  restaurant: RecommendedRestaurantRecord | null;
  /** The units of this restaurant's dishes in the cart. */
  shopCount: number;
  isCurrent: boolean;
  /** The position under its heading; only in a list that starts with the cart's restaurants. */
  groupIndex?: number;
  title?: RDPRecommendationListItemTitle;
}
