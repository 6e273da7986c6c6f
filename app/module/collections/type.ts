import type { DishGroup } from '@/module/meal/rules/BundleUtil';
import type { DishImageRecord, ImageRecord, OutOfStockIngredient } from '@/service/api/records/dish';
import type { RestaurantNameView } from '@/service/api/records/restaurant';
import type {
  ItemTypeView,
  TolvikGetFeaturedCollectionResponse$CollectionType,
  TolvikRestaurantStatusView,
} from '@/shared/vocabulary';

export interface CollectionHdrRecord {
  hdr_id: string;
  hdr_name: string;
  delivery_zone_name: string;
}

export interface CollectionColors {
  background_color: string;
  text_color: string;
}

interface CollectionEntryRecord {
  id: string;
  /** Null for unlimited; 0 or less means sold out. */
  max_available_qty: number | null;
  brand_item_id: string | null;
  published_restaurant_id: string;
  restaurant_name_view?: RestaurantNameView | null;
  restaurant_status?: TolvikRestaurantStatusView | null;
  customizable?: boolean | null;
}

export interface FeaturedCollectionMenuItem extends CollectionEntryRecord {
  item_name: string;
  small_image_url: string;
  large_images?: DishImageRecord[] | null;
  formatted_price: string;
  is_byo_menu_item: boolean;
  has_preset_customizations: boolean;
  global_menu_item_id: string | null;
  classification_level_2_name: string | null;
  oos_ingredient_items: OutOfStockIngredient[];
}

export interface FeaturedCollectionBundleItem extends CollectionEntryRecord {
  name: string;
  thumbnail_image: ImageRecord | null;
  feature_images?: DishImageRecord[] | null;
  formatted_base_price: string;
  choices: DishGroup[];
}

/** One of the two is present. */
export interface FeaturedCollectionCategoryItem {
  menu_item?: FeaturedCollectionMenuItem | null;
  bundle_item?: FeaturedCollectionBundleItem | null;
}

export interface FeaturedCollectionCategory {
  name: string | null;
  description: string | null;
  items?: FeaturedCollectionCategoryItem[] | null;
}

/** The dishes of a named part of the day. */
export interface FeaturedCollectionDayPart {
  day_part_name: string;
  is_selected_default: boolean;
  items: FeaturedCollectionCategoryItem[];
}

export interface TolvikGetFeaturedCollectionResponse {
  id: string;
  name: string;
  long_description: string;
  featured_image_url: string;
  /** Says whether the rows come from `categories` or from `day_part_categories`. */
  collection_type: TolvikGetFeaturedCollectionResponse$CollectionType;
  page_header_and_rlp_card_color?: CollectionColors | null;
  collection_ribbon_color?: CollectionColors | null;
  categories?: FeaturedCollectionCategory[] | null;
  day_part_categories?: FeaturedCollectionDayPart[] | null;
  hdr_info: CollectionHdrRecord | null;
  config_item_count: number;
  config_category_count: number;
  service_time_type: string;
  support_schedule_order: boolean;
}

export interface FeaturedCollectionCarouselItem {
  item_type: ItemTypeView;
  item_id: string;
  item_name: string;
  thumbnail_image_url: string;
  restaurant_brand_logo_url?: string | null;
  price?: number | null;
  max_available_qty: number | null;
  brand_item_id: string | null;
  restaurant_id: string;
  restaurant_name_view: RestaurantNameView;
  restaurant_status: TolvikRestaurantStatusView;
  customizable?: boolean | null;
  is_byo_menu_item: boolean;
  has_preset_customizations: boolean;
  global_menu_item_id: string | null;
  classification_level_2_name: string | null;
  choices: DishGroup[] | null;
  oos_ingredient_items: OutOfStockIngredient[];
}

export interface FeaturedCollectionRecord {
  id: string;
  name: string;
  short_description: string;
  featured_image_url: string;
  thumbnail_image_url: string;
  card_image_url: string;
  items?: FeaturedCollectionCarouselItem[] | null;
}

export interface FeaturedCollectionListResponse {
  featured_collections?: FeaturedCollectionRecord[] | null;
  hdr_info: CollectionHdrRecord | null;
}

/** Where a collection's page was opened from. */
export const CollectionsPageSource = {
  Home_Page: 'Home Page',
  Collection_Library: 'Collection Library',
  Search_Landing: 'Search Landing',
  Search_No_Results: 'Search No Results',
  Deeplink: 'Deeplink',
  Cuisine_Filter_Result: 'Cuisine Filter Result',
} as const;
export type CollectionsPageSource = (typeof CollectionsPageSource)[keyof typeof CollectionsPageSource];

export const CollectionsLibraryPageSource = {
  Home_Page: 'Home Page',
  // Analytics knows this one with the underscore.
  Search_Landing: 'Search_Landing',
  Search_No_Results: 'Search No Results',
  Deeplink: 'Deeplink',
  Cuisine_Filter_Result: 'Cuisine Filter Result',
} as const;
export type CollectionsLibraryPageSource =
  (typeof CollectionsLibraryPageSource)[keyof typeof CollectionsLibraryPageSource];

export const CollectionsLibraryClickSource = { See_All: 'See All', Deeplink: 'Deeplink' } as const;
export type CollectionsLibraryClickSource =
  (typeof CollectionsLibraryClickSource)[keyof typeof CollectionsLibraryClickSource];

export interface CollectionsRouteParams {
  id?: string;
  pageSource?: CollectionsPageSource;
}

export interface CollectionsLibraryRouteParams {
  pageSource?: CollectionsLibraryPageSource;
  clickSource?: CollectionsLibraryClickSource;
}

export interface CollectionEntryRow {
  item: FeaturedCollectionCategoryItem;
  /** The entry's place in its category or day part, from 0. */
  itemPosition: number;
}

export type CollectionListRow =
  | CollectionEntryRow
  | { category: FeaturedCollectionCategory; itemPosition: 0 };
