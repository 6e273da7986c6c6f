import type { ImageRecord } from '@/service/api/records/dish';
import type { RestaurantNameView, TolvikSpotInfoRecord } from '@/service/api/records/restaurant';
import type { WithMaybe } from '@/shared/format/Maybe';
import type {
  RestaurantSortStrategy,
  TolvikDiningOptionView,
  TolvikRestaurantBrandCategoryView,
  TolvikRestaurantStatusView,
} from '@/shared/vocabulary';

export interface KitchenRecord {
  id: string;
  name: string;
  delivery_zone_name?: string | null;
}

export interface EtaTimeRange {
  min_time_in_minutes: number;
  max_time_in_minutes: number;
  eta_in_minutes: number;
  min_time?: Date | null;
  max_time?: Date | null;
}

export interface CuisineFilterRecord {
  cuisine_name: string;
  eligible_brand_categories: TolvikRestaurantBrandCategoryView[];
  illustration: ImageRecord | null;
}

export interface CarouselImageRecord extends ImageRecord {
  menu_item_id: string;
  menu_item_name: string;
}

/** The section of a list in which a card stands; the lists add it to the backend's record. */
export interface RestaurantCardTags {
  isAvailable?: boolean;
  isPausedForOrders?: boolean;
  isOpeningSoon?: boolean;
  isClosed?: boolean;
  isComingSoon?: boolean;
  isHDRAvailable?: boolean;
  isHDRPaused?: boolean;
  isHDROpenSoon?: boolean;
  isHDRClosed?: boolean;
}

export interface RestaurantCardRecord extends RestaurantCardTags {
  id: string;
  name: string;
  restaurant_name_view: RestaurantNameView;
  brand_category: TolvikRestaurantBrandCategoryView;
  formatted_brand_category: string;
  status?: TolvikRestaurantStatusView | null;
  cuisine_name?: string | null;
  price_rating?: number | null;
  taste_rating: number | null;
  short_description: string;
  carousel_images: CarouselImageRecord[];
  small_logo_image_url: string | null;
  /** The ribbon's text; without one there is no ribbon. */
  RLP_flag?: string | null;
  RLP_flag_background_color?: string | null;
  eta_time_range: EtaTimeRange | null;
  /** The shorter estimate of members with fast pass. */
  fast_pass_eta_time_range: EtaTimeRange | null;
  opening_time: Date | null;
  cardFeature: boolean;
  support_schedule_order: boolean;
  is_preparing_to_open?: boolean;
  fulfillment_options?: TolvikDiningOptionView[] | null;
  o2e_time_range: { time_lower: Date; time_upper: Date } | null;
  delivery_zone: { delivery_zone_name: string } | null;
}

export interface RestaurantListRecord {
  available_restaurants: RestaurantCardRecord[];
  paused_for_orders_restaurants: RestaurantCardRecord[];
  opening_soon_and_closed_restaurants: RestaurantCardRecord[];
  closed_restaurants: RestaurantCardRecord[];
  coming_soon_restaurants: RestaurantCardRecord[];
  cuisine_filters: CuisineFilterRecord[];
  /** Present when the session delivers to an organisation's point. */
  tolvik_spot_info: TolvikSpotInfoRecord | null;
  hdr_info: KitchenRecord | null;
  service_time_type?: string;
  show_schedule_order_banner: boolean;
  can_show_fast_pickup_tooltip: boolean;
  user_has_placed_mro_order: boolean;
}

/** A restaurant as the backend lists it: a new one may have no images yet. */
export type ListedRestaurantRecord = WithMaybe<
  RestaurantCardRecord,
  'carousel_images' | 'restaurant_name_view'
>;

/** The list as the backend sends it. */
export interface RestaurantListResponse extends Omit<
  RestaurantListRecord,
  `${string}_restaurants` | 'cuisine_filters'
> {
  available_restaurants?: ListedRestaurantRecord[] | null;
  paused_for_orders_restaurants?: ListedRestaurantRecord[] | null;
  opening_soon_and_closed_restaurants?: ListedRestaurantRecord[] | null;
  closed_restaurants?: ListedRestaurantRecord[] | null;
  coming_soon_restaurants?: ListedRestaurantRecord[] | null;
  cuisine_filters?: CuisineFilterRecord[] | null;
}

/** Where and how the customer would order; a kitchen is also a pickup location. */
export interface KitchenAndDiningOption {
  hdr_id: string | null;
  dining_option: TolvikDiningOptionView | null;
}

/** The headings of the list's sections; a count and a blank go before them. */
export const RestaurantTitle = {
  NEARBY: 'OPEN NOW',
  OPENING_SOON: 'OPENING SOON',
  CLOSED: 'CLOSED',
  COMING_SOON: 'COMING SOON',
} as const;

/** What analytics calls the ways of sorting. */
export const TolvikSortTypeEvent = {
  RECOMMENDED: 'Recommended',
  DELIVERY_TIME: 'Time',
  PRICE_ASC: 'Price',
} as const satisfies Record<RestaurantSortStrategy, string>;

/** What analytics calls a card's status. */
export const RestaurantStatus = {
  OPENING_SOON: 'Opening Soon',
  PAUSED_FOR_ORDERS: 'Paused for Orders',
  CLOSED: 'Closed',
  PREVIEWED: 'Previewed',
  OPEN: 'Open',
} as const;

/** The list in which a card stands. */
export const RestaurantListSource = {
  DELIVERY: 'DELIVERY',
  HDR_PICK_UP: 'HDR_PICK_UP',
} as const;
export type RestaurantListSource = (typeof RestaurantListSource)[keyof typeof RestaurantListSource];

export const TooltipDismissalType = {
  MANUAL: 'Manual',
  AUTOMATIC: 'Automatic',
} as const;
export type TooltipDismissalType = (typeof TooltipDismissalType)[keyof typeof TooltipDismissalType];
