import type { CollectionHdrRecord, FeaturedCollectionRecord } from '@/module/collections/type';
import type { OptionValueQuantity, OutOfStockIngredient } from '@/module/meal/type';
import type { ReviewDataRecord } from '@/module/order/rate/type';
import type { RestaurantNameView, SpotlightTag } from '@/module/restaurantDetail/type';
import type {
  ItemTypeView,
  MenuItemType,
  MobileOrderStatusView,
  TolvikDiningOptionView,
  TolvikRestaurantBrandCategoryView,
  TolvikRestaurantStatusView,
  TolvikScheduleTypeView,
} from '@/shared/vocabulary';

export interface HomeCompletedOrderRecord {
  id: string;
  brand_category: TolvikRestaurantBrandCategoryView;
  is_multiple_restaurants: boolean;
  restaurant_name_view: RestaurantNameView;
  order_date: Date;
  service_time: string;
  items: { name: string; thumbnail_image_url: string | null }[];
}

export interface HomeRestaurantRecord {
  restaurant_id: string;
  restaurant_name_view: RestaurantNameView;
  brand_category: TolvikRestaurantBrandCategoryView;
  restaurant_status: TolvikRestaurantStatusView;
  hero_image_url: string;
  small_logo_image_url?: string | null;
  cuisine_name: string;
  price_rating: number;
  taste_rating?: number | null;
  delivery_zone?: { delivery_zone_name: string } | null;
}

export interface HomeSavedOption {
  option_id: string;
  option_values: OptionValueQuantity[];
}

export interface HomeSavedChoiceValue {
  choice_value_id: string;
  quantity: number;
  max_available_qty: number | null;
  oos_ingredient_items: OutOfStockIngredient[];
  choice_menu_item: { menu_item_id: string; options: HomeSavedOption[] } | null;
}

export interface HomeItemRecord {
  item_id: string;
  item_name: string;
  item_type: ItemTypeView;
  brand_item_id?: string | null;
  restaurant_id: string;
  restaurant_name_view: RestaurantNameView;
  restaurant_name: RestaurantNameView;
  restaurant_status_v2: TolvikRestaurantStatusView;
  restaurant_brand_logo_url: string;
  thumbnail_image_url: string;
  price: number;
  add_to_cart_dining_option: TolvikDiningOptionView | null;
  /** What the customer chose the last time: a dish's options or a bundle's choices. */
  options?: HomeSavedOption[] | null;
  choices?: { choice_id: string; choice_values: HomeSavedChoiceValue[] }[] | null;
  support_schedule_order: boolean;
  max_available_qty: number | null;
  spotlight_tag: SpotlightTag | null;
  customizable: boolean;
  menu_item_type: MenuItemType | null;
  is_byo_menu_item: boolean;
  has_preset_customizations: boolean;
  global_menu_item_id: string | null;
  classification_level_2_name: string | null;
  oos_ingredient_items: OutOfStockIngredient[];
}

export interface FeaturedChefRecord {
  restaurant_id: string;
  name: string;
  headline: string;
  description: string;
  headshot_image_url: string;
  restaurant_brand_logo_url: string;
  restaurant_brand_cuisine_name: string;
  restaurant_name_view: RestaurantNameView;
  brand_category: TolvikRestaurantBrandCategoryView;
  restaurant_status: TolvikRestaurantStatusView;
}

export interface HomeCollectionSectionRecord {
  spotlight_collection: FeaturedCollectionRecord | null;
  carouse_collections: FeaturedCollectionRecord[];
  card_collections: FeaturedCollectionRecord[];
}

export interface HomePageRequest {
  dining_option: TolvikDiningOptionView;
  hdr_id: string | null;
  /** What the last record recommended, so that the next one can offer something else. */
  recommended_dish_ids: string[] | null;
  chef_restaurant_ids: string[] | null;
}

export interface HomePageDataRecord {
  hdr_info: CollectionHdrRecord | null;
  completed_orders: HomeCompletedOrderRecord[];
  new_restaurants: HomeRestaurantRecord[];
  go_tos_items: HomeItemRecord[];
  recommended_restaurants: HomeRestaurantRecord[];
  favorite_restaurants: { restaurant_id: string; restaurant: HomeRestaurantRecord }[];
  recommended_items: HomeItemRecord[];
  recommended_item_event_id: string | null;
  explore_local_restaurants: HomeRestaurantRecord[];
  featured_collection_section: HomeCollectionSectionRecord | null;
  chefs: FeaturedChefRecord[];
  has_completed_tolvik_hdr_orders: boolean;
  is_new_user: boolean;
  upsell_show: {
    show_membership_upsell: boolean;
    show_mro_upsell: boolean;
    show_referral_upsell: boolean;
  };
  service_time_type: string;
}

export interface BannerRestaurantRecord {
  restaurant_id: string;
  restaurant_name_view: RestaurantNameView;
}

export interface TrackingBannerOrderRecord {
  order_id: string;
  status: MobileOrderStatusView;
  dining_option?: TolvikDiningOptionView | null;
  brand_category: TolvikRestaurantBrandCategoryView;
  schedule_type: TolvikScheduleTypeView;
  estimated_delivery_time_lower?: Date | null;
  estimated_delivery_time_upper?: Date | null;
  /** Shown once the food is ready. */
  tolvik_eta_time: Date | null;
  /** The backend already holds the push token of the order's live activity. */
  apns_push_token_created: boolean;
  is_multiple_restaurants: boolean;
  is_remake: boolean;
  brand_name: string;
  small_logo_image_url: string | null;
  restaurants: BannerRestaurantRecord[];
}

export interface RatingBannerOrderRecord {
  order_id: string;
  brand_category: TolvikRestaurantBrandCategoryView;
  brand_name: string;
  is_multiple_restaurants: boolean;
  order_date: Date;
  restaurants: BannerRestaurantRecord[];
  has_rated: boolean;
  /** The credit offered for rating. */
  formatted_additional_credit?: string | null;
  small_logo_image_url: string | null;
  order_items: { item_id: string; thumbnail_image_url: string }[];
}

export interface UnratedOrderRecord extends ReviewDataRecord {
  brand_category: TolvikRestaurantBrandCategoryView;
}

/** The pages that ask for the notification permission. */
export const PushPromptPageSource = {
  Onboarding: 'Onboarding',
  Settings: 'Settings',
  HomePage: 'Home Page',
  RLP: 'RLP',
} as const;
export type PushPromptPageSource = (typeof PushPromptPageSource)[keyof typeof PushPromptPageSource];
