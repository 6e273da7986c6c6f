import type { CuisineFilterResultRecord, CuisineRestaurantRecord } from '@/module/restaurantSearch/type';
import type { TolvikSpotInfoRecord } from '@/service/api/records/restaurant';
import type { BrandCategoryType } from '@/shared/vocabulary';
import type { CuisineFilterRecord, KitchenRecord, RestaurantCardRecord, RestaurantListRecord } from './type';

/** Loading key of the list, including the retry after a lost connection. */
export const GET_RESTAURANT_LIST = 'GET_RESTAURANT_LIST';

type Cards = readonly RestaurantCardRecord[];

/** The parts of the delivery list, each in the backend's order. */
export interface Sections {
  availableRestaurants: Cards;
  pausedForOrdersRestaurants: Cards;
  openingSoonList: Cards;
  closedForTonightList: Cards;
  comingSoonRestaurants: Cards;
}

/** The same parts before the toggle. */
export type OriginalSections = { [Name in keyof Sections as `${Name}Original`]: Cards };

export type OtherListData = Omit<
  RestaurantListRecord,
  'available_restaurants' | 'paused_for_orders_restaurants' | 'tolvik_spot_info'
>;

export interface RestaurantState extends Sections, OriginalSections {
  /** A load with `showLoading` is running. */
  loading: boolean;
  /** The first load since the list was entered has ended. */
  isReady: boolean;
  /** The last load failed. */
  hasFailed: boolean;
  /** When the last response was applied, in ms. */
  timeStamp: number | null;
  firstRestaurantId: string | null;
  otherRLPData: OtherListData | null;
  tolvikSpotInfo: TolvikSpotInfoRecord | null;
  /** The kitchen that serves the session's address. */
  hdrInfo: KitchenRecord | null;
  service_time_type?: string;
  /** How many restaurants can be combined in one order. */
  deliveryAllowMultiOrderCount: number;
  hasLocalRestaurants: boolean;
  /** Absent until a list is known: the restaurant page then loads one. */
  rlpShowBrandCategoryToggle?: boolean;
  deliveryRlpBrandCategory: BrandCategoryType | null;
  cuisineFilters: readonly CuisineFilterRecord[];
  cuisineFilterData: CuisineFilterResultRecord | null;
  cuisineRestaurants: readonly CuisineRestaurantRecord[];
  /** The customer has been told that the address is no longer served. */
  outOfServiceHopup: boolean;
  /** A link leads to the coming-soon restaurants: the list scrolls there once it shows some. */
  comingSoonLocationData: { needScroll: boolean };
  /** The fast-pickup tooltip. */
  tooltipVisible: boolean;
}

export const initialRestaurantState: RestaurantState = {
  loading: false,
  isReady: false,
  hasFailed: false,
  timeStamp: null,
  firstRestaurantId: null,
  availableRestaurants: [],
  pausedForOrdersRestaurants: [],
  openingSoonList: [],
  closedForTonightList: [],
  comingSoonRestaurants: [],
  availableRestaurantsOriginal: [],
  pausedForOrdersRestaurantsOriginal: [],
  openingSoonListOriginal: [],
  closedForTonightListOriginal: [],
  comingSoonRestaurantsOriginal: [],
  otherRLPData: null,
  tolvikSpotInfo: null,
  hdrInfo: null,
  deliveryAllowMultiOrderCount: 0,
  hasLocalRestaurants: false,
  deliveryRlpBrandCategory: null,
  cuisineFilters: [],
  cuisineFilterData: null,
  cuisineRestaurants: [],
  outOfServiceHopup: false,
  comingSoonLocationData: { needScroll: false },
  tooltipVisible: false,
};
