/*
 * Declares the data of restaurant search, from cuisine shortcuts and type-ahead suggestions to
 * full results, cuisine filter results, route parameters and the state that holds them.
 * Full-search and cuisine-filter restaurants extend one common record, so helpers written for that
 * record accept both, while type-ahead hits have shapes of their own. The constant objects exist
 * at run time and supply the string values; types derived from them keep other strings out.
 */
import type { FeaturedCollectionRecord } from '@/module/collections/type';
import type { DishGroup } from '@/module/meal/rules/BundleUtil';
import type { EtaTimeRange } from '@/module/restaurantList/delivery/type';
import type { ToggleType } from '@/module/restaurantList/type';
import type { OutOfStockIngredient } from '@/service/api/records/dish';
import type { RestaurantNameView, TimeWindow } from '@/service/api/records/restaurant';
import type {
  ItemTypeView,
  MenuItemType,
  MobileTypeAheadStoreClickedQueryRequest$QueryCategory,
  SearchSourceType,
  TolvikDiningOptionView,
  TolvikRestaurantBrandCategoryView,
  TolvikRestaurantStatusView,
  TolvikSearchRequestV3$SearchMethod,
} from '@/shared/vocabulary';

export interface CuisineShortcutRecord {
  cuisine_name: string;
  primary_count: number | null;
  secondary_count: number | null;
  business_line_Index: number | null;
}

/**
 * Both lists may be null or absent, whereas RestaurantSearchState holds plain arrays, so an empty
 * list has to be supplied before storing.
 */
export interface CuisineShortcutResponse {
  cuisine_view_list?: CuisineShortcutRecord[] | null;
  full_cuisine_list?: string[] | null;
}

export interface CuisineShortcutClickRequest {
  clicked_cuisine: string;
  clicked_position: number;
  /**
   * Takes complete shortcut records, in the shape the response delivers them, not just the cuisine
   * names.
   */
  cuisines_shown_to_customer: CuisineShortcutRecord[];
}

/**
 * Close to FoundRestaurantRecord but not interchangeable with it: the status field is named
 * restaurant_status here, and there is no dish list to count.
 */
export interface TypeAheadRestaurantRecord {
  id: string;
  name: string;
  brand_category: TolvikRestaurantBrandCategoryView;
  formatted_restaurant_brand_category: string;
  hdr_id: string | null;
  small_logo_image_key: string | null;
  image_url: string | null;
  /** The name with its matched parts between `<em>` and `</em>`. */
  highlighted_query?: string | null;
  primary_cuisine: string;
  restaurant_name?: RestaurantNameView | null;
  restaurant_status: TolvikRestaurantStatusView;
  /**
   * Has the same shape as in FoundRestaurantRecord, which lets zoneOf accept a type-ahead
   * restaurant too.
   */
  delivery_zone: { delivery_zone_name: string } | null;
}

export interface TypeAheadItemRecord {
  item_id: string;
  item_name: string;
  item_type: ItemTypeView;
  brand_item_id: string | null;
  /**
   * May be null or absent, so check it before using an item to reach its restaurant.
   */
  restaurant_id?: string | null;
  restaurant_name_view?: RestaurantNameView | null;
  restaurant_status: TolvikRestaurantStatusView;
  brand_category: TolvikRestaurantBrandCategoryView;
  formatted_restaurant_brand_category: string;
  hdr_id: string | null;
  hdr_name: string | null;
  item_thumbnail_image_url: string | null;
  unavailable: boolean;
  highlighted_query?: string | null;
}

export interface TypeAheadResultsRecord {
  /**
   * The click request carries this id as well, and a search request has a nullable field for it,
   * so keep it with the suggestions it arrived with.
   */
  ta_query_history_id: string;
  suggest_queries?: string[] | null;
  /** The suggestions with their matched parts between `<em>` and `</em>`. */
  suggest_highlighted_queries?: string[] | null;
  restaurants: TypeAheadRestaurantRecord[];
  /**
   * Unlike the restaurants, the items may be null or absent; getTypeAheadHits turns both cases
   * into an empty list.
   */
  items?: TypeAheadItemRecord[] | null;
}

export interface TypeAheadClickRequest {
  ta_query_history_id: string;
  query_term: string;
  clicked_query: string;
  position: number;
  query_category: MobileTypeAheadStoreClickedQueryRequest$QueryCategory;
}

/**
 * Test max_available_qty for null before comparing it: in JavaScript null <= 0 is true, so an
 * unlimited dish would pass for sold out.
 */
export interface MatchedDishRecord {
  dish_id: string;
  dish_name?: string | null;
  short_description: string;
  thumbnail_image_url?: string | null;
  /**
   * An unknown price is null or absent, which must be kept apart from a price of 0.
   */
  base_price?: number | null;
  /** Null for unlimited; 0 or less means sold out. */
  max_available_qty: number | null;
  brand_item_id: string | null;
  is_bundle_item: boolean;
  menu_item_type: MenuItemType | null;
  is_byo_menu_item: boolean;
  has_preset_customizations: boolean;
  is_customizable?: boolean | null;
  number_of_images?: number | null;
  taste_rating: number | null;
  is_global_item: boolean;
  classification_level_2_name: string | null;
  /** A bundle's choices. */
  choices: DishGroup[] | null;
  oos_ingredient_items: OutOfStockIngredient[];
}

/**
 * The common ground of full-search and cuisine-filter results. A field added here is demanded of
 * both, and code that must handle both kinds should rely on these fields alone.
 */
export interface FoundRestaurantRecord {
  id: string;
  restaurant_name_view?: RestaurantNameView | null;
  brand_category: TolvikRestaurantBrandCategoryView;
  formatted_restaurant_brand_category: string;
  status: TolvikRestaurantStatusView;
  eta_time_range: EtaTimeRange | null;
  /**
   * JSON has no date type, so a value parsed from JSON must be converted to a Date before it fits
   * here.
   */
  opening_time: Date | null;
  support_schedule_order: boolean;
  small_logo_image_key: string | null;
  image_url: string | null;
  primary_cuisine?: string | null;
  hdr_id: string | null;
  hdr_name: string | null;
  delivery_zone: { delivery_zone_name: string } | null;
  /** The dishes are the restaurant's popular ones instead of matches. */
  is_popular_dishes: boolean;
  /**
   * Holds matches or popular dishes, depending on is_popular_dishes; dishCountOf counts both
   * alike, so a count above 0 does not prove that a dish matched.
   */
  from_you_search_item_list?: MatchedDishRecord[] | null;
}

/**
 * Adds a name that is required, where the common record offers only an optional and nullable
 * restaurant_name_view.
 */
export interface SearchRestaurantRecord extends FoundRestaurantRecord {
  name: string;
  is_preparing_to_open: boolean;
  corporate_order_time_slot: TimeWindow | null;
}

/**
 * Requests extend this pair and the state stores one as termParams, so a change here reaches both.
 */
export interface SearchTerms {
  /** What the customer typed or tapped. */
  typed_query: string;
  /** What is searched for. */
  actual_query: string;
}

export interface TolvikSearchRequestV3 extends SearchTerms {
  search_method: TolvikSearchRequestV3$SearchMethod;
  /**
   * Nullable because a search need not start from type-ahead suggestions, whereas
   * TypeAheadClickRequest requires the id.
   */
  ta_query_history_id: string | null;
}

export interface SearchRequest extends TolvikSearchRequestV3 {
  enable_scientist_model_eta_window: boolean;
  sorting_priority: TolvikRestaurantBrandCategoryView | null;
}

/**
 * The restaurant list is required here and may be empty, but query_rewrite can be null as a whole,
 * so check it before reading any of its terms.
 */
export interface SearchResultsRecord {
  restaurants: SearchRestaurantRecord[];
  query_history_id: string;
  /** How the backend corrected the query. */
  query_rewrite: {
    original_query: string;
    actual_query: string;
    processed_query: string;
    rewrite_description: string;
  } | null;
  need_show_tip: boolean;
  fys_eligible_for_tolvik: boolean;
  service_time_type: string;
}

/**
 * Still a FoundRestaurantRecord, so getRestaurants can return it and dishCountOf can count its
 * dishes.
 */
export interface CuisineRestaurantRecord extends FoundRestaurantRecord {
  price_rating: number;
  taste_rating: number | null;
  web_hero_image_key: string | null;
  /** The estimate is shown as the fast-pass estimate. */
  enable_priority_eta: boolean;
  short_description: string;
  has_more_search_items: boolean;
}

export interface CuisineFilterResultRecord {
  /**
   * Null and absent both have to be read as no restaurants, unlike the required array in
   * SearchResultsRecord.
   */
  restaurants?: CuisineRestaurantRecord[] | null;
  fys_eligible_for_tolvik: boolean;
  service_time_type: string;
}

/**
 * The date is text and not a Date, so an entry comes through JSON unchanged; a Date would come
 * back as a string.
 */
export interface RecentSearchEntry {
  searchQuery: string;
  /** ISO 8601. */
  date: string;
}

/**
 * Every field is optional, so the screen must cope with being opened without any of them.
 */
export interface RestaurantSearchRouteParams {
  source?: SearchSourceType;
  diningOption?: TolvikDiningOptionView | null;
  /** The kitchen that serves the delivery address, or the pickup location. */
  hdrId?: string | null;
  hdrName?: string | null;
  /** The restaurant list's toggle; the kind that it shows comes first. */
  toggleType?: ToggleType;
  /** Is searched for at once. */
  keyword?: string;
  /** The keyword is a cuisine from the restaurant list's "See All". */
  isRLPCuisine?: boolean;
  autoFocus?: boolean;
}

/**
 * The callback makes these parameters more than plain data: turning them into JSON would drop it.
 */
export interface CuisinesListParams extends RestaurantSearchRouteParams {
  /** Searches on the search screen that lies below. */
  clickCuisineItem?: (cuisine: string, position: number) => void;
}

/** The loading identifier of the cuisines. */
export const CUISINES = 'restaurantSearch/cuisines';

/** What the search screen shows under its field. */
export const RestaurantSearchType = {
  CUISINE_SEARCH: 'CUISINE_SEARCH',
  INSTANT_SEARCH: 'INSTANT_SEARCH',
  RESULTS_SEARCH: 'RESULTS_SEARCH',
  NO_RESULT_SEARCH: 'NO_RESULT_SEARCH',
  SKELETON: 'SKELETON',
} as const;
/**
 * Taken from the keys, which works because each key equals its value. An entry whose value
 * differed from its key would not be assignable to this type.
 */
export type RestaurantSearchType = keyof typeof RestaurantSearchType;

/**
 * Null marks a response or route parameters that are not there, while the lists are plain arrays
 * that are empty instead. Readers therefore guard the nullable fields, as getTypeAheadHits does,
 * and can loop over the lists directly.
 */
export interface RestaurantSearchState {
  cuisineListData: CuisineShortcutRecord[];
  fullCuisineList: string[];
  routerParams: RestaurantSearchRouteParams | null;
  searchType: RestaurantSearchType;
  instantSearchResult: TypeAheadResultsRecord | null;
  resultsSearchResponse: SearchResultsRecord | null;
  /** How the shown results were asked for, and their terms after the backend's correction. */
  searchMethod: SearchMethodType;
  termParams: SearchTerms;
  recentSearches: RecentSearchEntry[];
  featuredCollections: FeaturedCollectionRecord[];
}

/** How a search was made. */
export const SearchMethodType = {
  NORMAL: 'Normal',
  INSTANT: 'Instant',
  INSTANT_ITEM: 'Item Instant',
  TYPE_AHEAD: 'Type Ahead',
  SHORTCUT: 'Shortcut',
  REDIRECT: 'Redirect',
  RECENT_SEARCH: 'Recent Search',
  CUISINE_FILTER: 'Cuisine Filter',
} as const;
/**
 * Taken from the values, because here they differ from the keys: 'Normal' belongs to this type and
 * 'NORMAL' does not.
 */
export type SearchMethodType = (typeof SearchMethodType)[keyof typeof SearchMethodType];

/** The kind of list in which a result was tapped. */
export const SearchResultType = {
  Instant_Result: 'Instant Result',
  Cuisine_Filter_Result: 'Cuisine Filter Result',
  Search_Result: 'Search Result',
} as const;
/**
 * Also made of the values, so it holds 'Instant Result' with a space, not the key Instant_Result.
 */
export type SearchResultType = (typeof SearchResultType)[keyof typeof SearchResultType];

export const ResultType = { RESTAURANT: 'Restaurant', ITEM: 'Restaurant Item' } as const;

export const searchPerformedClickSource = {
  SEARCH_BUTTON: 'Search Button',
  SHORTCUT: 'Shortcut',
  TYPE_AHEAD: 'Type Ahead',
  INSTANT_RESULTS: 'Instant Results',
  RECENT_SEARCH: 'Recent Search',
  ITEM_INSTANT_SEARCH: 'Item Instant Result',
  CUISINE_FILTER: 'Cuisine Filter',
  CUISINE_FILTER_RESTAURANT: 'Cuisine Filter Restaurant',
} as const;

/**
 * Partial because REDIRECT has no entry: looking it up gives undefined, which a caller must
 * handle. The words are not always those of the method, as 'Item Instant' becomes 'Item Instant
 * Result'.
 */
export const SearchMethodMapToClickSource: Partial<Record<SearchMethodType, string>> = {
  [SearchMethodType.NORMAL]: searchPerformedClickSource.SEARCH_BUTTON,
  [SearchMethodType.SHORTCUT]: searchPerformedClickSource.SHORTCUT,
  [SearchMethodType.TYPE_AHEAD]: searchPerformedClickSource.TYPE_AHEAD,
  [SearchMethodType.INSTANT]: searchPerformedClickSource.INSTANT_RESULTS,
  [SearchMethodType.INSTANT_ITEM]: searchPerformedClickSource.ITEM_INSTANT_SEARCH,
  [SearchMethodType.RECENT_SEARCH]: searchPerformedClickSource.RECENT_SEARCH,
  [SearchMethodType.CUISINE_FILTER]: searchPerformedClickSource.CUISINE_FILTER,
};
