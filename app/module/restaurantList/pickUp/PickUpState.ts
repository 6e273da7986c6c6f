import type { CuisineFilterResultRecord, CuisineRestaurantRecord } from '@/module/restaurantSearch/type';
import type { BrandCategoryType, RestaurantSortStrategy } from '@/shared/vocabulary';
import type { CuisineFilterRecord, RestaurantCardRecord, RestaurantListRecord } from '../delivery/type';

/** Loading keys: every load sets the first, a refresh by the customer sets both. */
export const GET_PICK_UP_RESTAURANT_LIST = 'GET_PICK_UP_RESTAURANT_LIST';
export const REFRESH_PICK_UP_LIST = 'REFRESH_PICK_UP_LIST';

type Cards = readonly RestaurantCardRecord[];

/** The parts of the pickup list, each in the backend's order. */
export interface PickUpSections {
  availableRestaurants: Cards;
  pausedForOrdersRestaurants: Cards;
  openSoonRestaurants: Cards;
  closedRestaurants: Cards;
  comingSoonRestaurants: Cards;
}

/** The same parts before the toggle. */
export type OriginalPickUpSections = { [Name in keyof PickUpSections as `${Name}Original`]: Cards };

/** What belongs to one pickup location. */
interface LocationList extends PickUpSections, OriginalPickUpSections {
  /** The last response, and the order in which it lists the restaurants. */
  pickUpLists: RestaurantListRecord;
  sortType: RestaurantSortStrategy | null;
  /** The last location change or list load failed. */
  hasFailed: boolean;
  cuisineFilters: readonly CuisineFilterRecord[];
  cuisineFilterData: CuisineFilterResultRecord | null;
  cuisineRestaurants: readonly CuisineRestaurantRecord[];
}

export interface PickUpState extends LocationList {
  /** How many restaurants can be combined in one order. */
  pickupAllowMultiOrderCount: number;
  /** The list has been entered once. */
  isReady: boolean;
  hasLocalRestaurants: boolean;
  pickUpRlpBrandCategory: BrandCategoryType | null;
  /** Absent until a list is known: the restaurant page then loads one. */
  rlpShowBrandCategoryToggle?: boolean;
  service_time_type?: string;
}

export const emptySections: PickUpSections & OriginalPickUpSections = {
  availableRestaurants: [],
  pausedForOrdersRestaurants: [],
  openSoonRestaurants: [],
  closedRestaurants: [],
  comingSoonRestaurants: [],
  availableRestaurantsOriginal: [],
  pausedForOrdersRestaurantsOriginal: [],
  openSoonRestaurantsOriginal: [],
  closedRestaurantsOriginal: [],
  comingSoonRestaurantsOriginal: [],
};

export const emptyLocationList: LocationList = {
  ...emptySections,
  pickUpLists: {
    available_restaurants: [],
    paused_for_orders_restaurants: [],
    opening_soon_and_closed_restaurants: [],
    closed_restaurants: [],
    coming_soon_restaurants: [],
    cuisine_filters: [],
    tolvik_spot_info: null,
    hdr_info: null,
    show_schedule_order_banner: false,
    can_show_fast_pickup_tooltip: false,
    user_has_placed_mro_order: false,
  },
  sortType: null,
  hasFailed: false,
  cuisineFilters: [],
  cuisineFilterData: null,
  cuisineRestaurants: [],
};

export const initialPickUpState: PickUpState = {
  ...emptyLocationList,
  pickupAllowMultiOrderCount: 0,
  isReady: false,
  hasLocalRestaurants: false,
  pickUpRlpBrandCategory: null,
};
