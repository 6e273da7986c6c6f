/*
 * Describes the data of the home page: the request and response, the state that the `home` module
 * keeps, and the events and constants that its sections share. A response arrives as a
 * `HomePageDataRecord`, is held in `HomeState.data`, and hands its lists of restaurants, dishes
 * and chefs to the sections. A key marked `?` may be absent as well as null, whereas a key with
 * just `| null` has to be present, so a reader must handle both forms. The constant objects exist
 * at run time, and several share their name with a type derived from them.
 */
import type { GetOpenChallengeResponse } from '@/module/challenges/type';
import type { CollectionHdrRecord, FeaturedCollectionRecord } from '@/module/collections/type';
import type { ReviewDataRecord } from '@/module/order/rate/type';
import type {
  ItemOptionSelection,
  OptionValueQuantity,
  OutOfStockIngredient,
} from '@/service/api/records/dish';
import type { RestaurantNameView, SpotlightTag } from '@/service/api/records/restaurant';
import type { WithMaybe } from '@/shared/format/Maybe';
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
  restaurant_name_view: RestaurantNameView | null;
  /**
   * May be absent or null here, while the order date of `RatingBannerOrderRecord` is required.
   */
  order_date?: Date | null;
  service_time: string;
  /**
   * Holds enough to draw a row of dishes; a dish can lack its picture, and the whole list can be
   * absent.
   */
  items?: { name: string; thumbnail_image_url: string | null }[] | null;
}

/**
 * Has the two fields of `BannerRestaurantRecord` and a `restaurant_status`, so such a record can
 * be passed as it is to `clickedCard` and to the list builders next to it.
 */
export interface HomeRestaurantRecord {
  restaurant_id: string;
  restaurant_name_view: RestaurantNameView | null;
  brand_category: TolvikRestaurantBrandCategoryView;
  restaurant_status: TolvikRestaurantStatusView;
  hero_image_url: string;
  small_logo_image_url?: string | null;
  cuisine_name?: string | null;
  price_rating?: number | null;
  taste_rating?: number | null;
  delivery_zone?: { delivery_zone_name: string } | null;
}

export interface HomeSavedOption {
  option_id: string;
  option_values?: OptionValueQuantity[] | null;
}

export interface HomeSavedChoiceValue {
  choice_value_id: string;
  quantity: number;
  /**
   * Null and zero are different values here, so a plain truthiness test would mix them up; compare
   * with null explicitly.
   */
  max_available_qty: number | null;
  oos_ingredient_items?: OutOfStockIngredient[] | null;
  /**
   * When this is null, the choice still has its ID and quantity but no dish whose options could be
   * restored.
   */
  choice_menu_item: {
    menu_item_id: string;
    options?: WithMaybe<ItemOptionSelection, 'option_value_ids' | 'option_values'>[] | null;
  } | null;
}

export interface HomeItemRecord {
  item_id: string;
  item_name: string;
  item_type: ItemTypeView;
  brand_item_id?: string | null;
  restaurant_id: string;
  /**
   * The attribute builders read this nullable view, and then report an empty name.
   * `restaurant_name` has the same type but can't be null, so it needs no such check.
   */
  restaurant_name_view: RestaurantNameView | null;
  restaurant_name: RestaurantNameView;
  /**
   * The status has another key here than in `HomeRestaurantRecord`, so a dish doesn't fit the
   * parameter of `clickedCard` without being mapped first.
   */
  restaurant_status_v2: TolvikRestaurantStatusView;
  restaurant_brand_logo_url: string;
  thumbnail_image_url: string;
  price: number;
  add_to_cart_dining_option: TolvikDiningOptionView | null;
  /** What the customer chose the last time: a dish's options or a bundle's choices. */
  options?: HomeSavedOption[] | null;
  /**
   * The nesting goes from a choice to its chosen values, from there to a dish, and from the dish
   * to that dish's own options. The lists along the way can be absent or null, so a walk through
   * them needs a fallback at those levels.
   */
  choices?: { choice_id: string; choice_values?: HomeSavedChoiceValue[] | null }[] | null;
  support_schedule_order: boolean;
  max_available_qty: number | null;
  spotlight_tag: SpotlightTag | null;
  customizable?: boolean | null;
  menu_item_type: MenuItemType | null;
  is_byo_menu_item: boolean;
  has_preset_customizations: boolean;
  global_menu_item_id: string | null;
  classification_level_2_name: string | null;
  oos_ingredient_items?: OutOfStockIngredient[] | null;
}

export interface FeaturedChefRecord {
  restaurant_id: string;
  name: string;
  headline: string;
  description: string;
  headshot_image_url: string;
  restaurant_brand_logo_url: string;
  restaurant_brand_cuisine_name: string;
  restaurant_name_view: RestaurantNameView | null;
  /**
   * With this field a list of chefs can go straight to `brandCategoryOf`, as restaurants and
   * completed orders can.
   */
  brand_category: TolvikRestaurantBrandCategoryView;
  restaurant_status: TolvikRestaurantStatusView;
}

/**
 * The spotlight has to be present and may be null, whereas the two lists may also be left out. A
 * section can therefore hold cards without a spotlight, or a spotlight without cards.
 */
export interface HomeCollectionSectionRecord {
  spotlight_collection: FeaturedCollectionRecord | null;
  carouse_collections?: FeaturedCollectionRecord[] | null;
  card_collections?: FeaturedCollectionRecord[] | null;
}

export interface HomePageRequest {
  dining_option: TolvikDiningOptionView;
  /**
   * Null is allowed here but not in `HomePlace.hdrID`, so the two can't be exchanged without a
   * conversion.
   */
  hdr_id: string | null;
  /** What the last record recommended, joined with commas, so that the next one can offer something else. */
  recommended_dish_ids: string | null;
  /**
   * One string and not an array, like the dish IDs above, so a list has to be joined before it is
   * put here.
   */
  chef_restaurant_ids: string | null;
}

/**
 * The ID is there even when the restaurant's own record isn't, so a list of favourites has to cope
 * with entries that can't be drawn as cards.
 */
export interface FavoriteRestaurantRecord {
  restaurant_id: string;
  restaurant?: HomeRestaurantRecord | null;
}

/** Each value is the name of its flag in `upsell_show`. */
export const UpsellType = {
  MRO: 'show_mro_upsell',
  MEMBERSHIP: 'show_membership_upsell',
  REFERRAL: 'show_referral_upsell',
} as const;
/**
 * The type has the same name as the constant but stands for its values, such as 'show_mro_upsell',
 * and not for keys such as 'MRO'. That is what allows an `UpsellType` to index `UpsellFlags`
 * directly.
 */
export type UpsellType = (typeof UpsellType)[keyof typeof UpsellType];

/**
 * An absent flag counts as not offered, just like false. The order of the keys matters too:
 * `getShowProgramUpsellType` walks them in order, so with two unseen upsells the one listed first
 * is chosen.
 */
export type UpsellFlags = Partial<Record<UpsellType, boolean>>;

/**
 * Every field is optional, so even an empty object is a valid response. Code that reads a section
 * must treat an absent list, a null list and an empty list alike unless it has a reason to tell
 * them apart.
 */
export interface HomePageDataRecord {
  hdr_info?: CollectionHdrRecord | null;
  completed_orders?: HomeCompletedOrderRecord[] | null;
  new_restaurants?: HomeRestaurantRecord[] | null;
  go_tos_items?: HomeItemRecord[] | null;
  recommended_restaurants?: HomeRestaurantRecord[] | null;
  favorite_restaurants?: FavoriteRestaurantRecord[] | null;
  recommended_items?: HomeItemRecord[] | null;
  recommended_item_event_id?: string | null;
  explore_local_restaurants?: HomeRestaurantRecord[] | null;
  featured_collection_section?: HomeCollectionSectionRecord | null;
  chefs?: FeaturedChefRecord[] | null;
  has_completed_tolvik_hdr_orders?: boolean;
  is_new_user?: boolean;
  upsell_show?: UpsellFlags | null;
  service_time_type?: string;
}

export interface HomeState {
  /**
   * Null means that no record is held, which differs from a record whose sections are all empty.
   */
  data: HomePageDataRecord | null;
  /** The one for which `data` was loaded. */
  diningOption: TolvikDiningOptionView;
  /**
   * Has the same type as the result of `getShowProgramUpsellType`, where null stands for a
   * response that offers no upsell.
   */
  programUpsellType: UpsellType | null;
  /** All seven loads of a home load have ended once. */
  allModuleLoaded: boolean;
  hasOpenRestaurant: boolean;
  challengesData: GetOpenChallengeResponse | null;
  /** A congratulation is open. */
  hasShowChallengeModal: boolean;
  challengeBannerOptInVisible: boolean;
  showAllergensHomeBanner: boolean;
  /**
   * An array even when there are no chefs, unlike `HomePageDataRecord.chefs`, which can be absent
   * or null and needs a fallback before it is stored here.
   */
  chefData: FeaturedChefRecord[];
}

/** Where the customer orders; the sections hand it to the pages that they open. */
export interface HomePlace {
  diningOption: TolvikDiningOptionView;
  hdrID: string;
}

/** A section's impression or click. */
export interface ModuleEvent {
  /** A `HomeModuleName`, or `COLLECTION` followed by a collection's name. */
  moduleName: string;
  /**
   * `sendClick` sets this to true; an event without it is an impression.
   */
  isClick?: boolean;
  attributes?: ModuleAttributes;
}

/**
 * Values are flat, so lists have to be joined into one string first, as the builders in
 * `sectionEvents` do. Being read-only, the type lets a shared constant such as `SINGLE_ASSET` be
 * passed along without a receiver changing it for the next event.
 */
export type ModuleAttributes = Readonly<Record<string, string | number | boolean | null | undefined>>;

/** The sections as analytics names them. */
export const HomeModuleName = {
  START_ORDER_MODULE: 'Start Order Module',
  TRACK_ORDER: 'Track Order',
  RATE_ORDER: 'Rate Order',
  CHALLENGES: 'Challenges',
  EXPLORE_LOCAL_RESTAURANTS: 'Explore Local Restaurants',
  NEW_RESTAURANT: 'New Restaurant',
  ORDER_AGAIN: 'Order Again - Order Level',
  YOUR_GOTOS: 'Order Again',
  FAVORITE_RESTAURANTS: 'Favorite Restaurants',
  RECOMMENDED_FOR_YOU: 'Recommended For You',
  POPULAR_RESTAURANTS: 'Popular Restaurants',
  COLLECTION: 'COLLECTION',
  CHEF_FEATURE: 'Chef Feature',
  REFERRAL: 'Referral',
  MRO: 'MRO',
  MEMBERSHIP: 'Membership',
  Allergens: 'Allergens',
} as const;

/** The titles of the two rows of dishes. */
export const ModuleName = {
  GO_TOS: 'YOUR GO-TO DISHES',
  RECOMMENDED_FOR_YOU: 'RECOMMENDED FOR YOU',
} as const;
/**
 * Made of the titles themselves, so changing the wording of a title also changes this type.
 */
export type ModuleName = (typeof ModuleName)[keyof typeof ModuleName];

export const HomePageViewed$ClickSource = { HOME_TAB: 'Home Tab', PAGE_RETURN: 'Page Return' } as const;

export const CartBarForHomePageSource = { HOME: 'HOME', RLP: 'RLP', COLLECTIONS: 'COLLECTIONS' } as const;
/**
 * Made of the keys, unlike `ModuleName`, which is made of the values. Here the two are equal; an
 * entry whose key and value differ would make the type reject the constant's own value.
 */
export type CartBarForHomePageSource = keyof typeof CartBarForHomePageSource;

/**
 * `NULL` is zero and therefore falsy, so a truthiness test can't tell it from an undefined banner
 * type.
 */
export const HomeCartBannerType = { NULL: 0, Tolvik: 1, YK: 2 } as const;
export type HomeCartBannerType = (typeof HomeCartBannerType)[keyof typeof HomeCartBannerType];

/**
 * The least that the attribute builders need. Restaurants, dishes and chefs of the home page have
 * both fields as well, so their records are accepted without conversion.
 */
export interface BannerRestaurantRecord {
  restaurant_id: string;
  restaurant_name_view: RestaurantNameView | null;
}

export interface TrackingBannerOrderRecord {
  order_id: string;
  status: MobileOrderStatusView;
  dining_option?: TolvikDiningOptionView | null;
  brand_category: TolvikRestaurantBrandCategoryView;
  schedule_type: TolvikScheduleTypeView;
  /**
   * The two ends of the window are separate fields that can each be absent, so one being there
   * doesn't prove that the other is.
   */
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
  restaurants?: BannerRestaurantRecord[] | null;
}

export interface RatingBannerOrderRecord {
  order_id: string;
  brand_category: TolvikRestaurantBrandCategoryView;
  brand_name: string;
  is_multiple_restaurants: boolean;
  order_date: Date;
  restaurants?: BannerRestaurantRecord[] | null;
  has_rated: boolean;
  /** The credit offered for rating. */
  formatted_additional_credit?: string | null;
  small_logo_image_url: string | null;
  order_items?: { item_id: string; thumbnail_image_url: string }[];
}

/**
 * Adds the brand category to the record of the rating flow, so an unrated order can still be used
 * wherever a plain `ReviewDataRecord` is expected.
 */
export interface UnratedOrderRecord extends ReviewDataRecord {
  brand_category: TolvikRestaurantBrandCategoryView;
}
