import type { CuisineFilterResultRecord, CuisineRestaurantRecord } from '@/module/restaurantSearch/type';
import type { TolvikSpotInfoRecord } from '@/service/api/records/restaurant';
import type { BrandCategoryType, RestaurantSortStrategy } from '@/shared/vocabulary';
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

/** What belongs to one address. */
interface AddressList extends Sections, OriginalSections {
  /** Names that address; null while there is no list. */
  listedFor: string | null;
  /** The order in which the restaurants are listed. */
  sortType: RestaurantSortStrategy | null;
  /** The last load failed. */
  hasFailed: boolean;
  otherRLPData: OtherListData | null;
  tolvikSpotInfo: TolvikSpotInfoRecord | null;
  cuisineFilters: readonly CuisineFilterRecord[];
  cuisineFilterData: CuisineFilterResultRecord | null;
  cuisineRestaurants: readonly CuisineRestaurantRecord[];
}

export interface RestaurantState extends AddressList {
  /** A load with `showLoading` is running. */
  loading: boolean;
  /** The first load since the list was entered has ended. */
  isReady: boolean;
  /** When the last response was applied, in ms. */
  timeStamp: number | null;
  firstRestaurantId: string | null;
  /** The kitchen that serves the session's address. */
  hdrInfo: KitchenRecord | null;
  service_time_type?: string;
  /** How many restaurants can be combined in one order. */
  deliveryAllowMultiOrderCount: number;
  hasLocalRestaurants: boolean;
  /** Absent until a list is known: the restaurant page then loads one. */
  rlpShowBrandCategoryToggle?: boolean;
  deliveryRlpBrandCategory: BrandCategoryType | null;
  /** The customer has been told that the address is no longer served. */
  outOfServiceHopup: boolean;
  /** A link leads to the coming-soon restaurants: the list scrolls there once it shows some. */
  comingSoonLocationData: { needScroll: boolean };
  /** The fast-pickup tooltip. */
  tooltipVisible: boolean;
}

export const emptySections: Sections & OriginalSections = {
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
};

export const emptyAddressList: AddressList = {
  ...emptySections,
  listedFor: null,
  sortType: null,
  hasFailed: false,
  otherRLPData: null,
  tolvikSpotInfo: null,
  cuisineFilters: [],
  cuisineFilterData: null,
  cuisineRestaurants: [],
};

export const initialRestaurantState: RestaurantState = {
  ...emptyAddressList,
  loading: false,
  isReady: false,
  timeStamp: null,
  firstRestaurantId: null,
  hdrInfo: null,
  deliveryAllowMultiOrderCount: 0,
  hasLocalRestaurants: false,
  deliveryRlpBrandCategory: null,
  outOfServiceHopup: false,
  comingSoonLocationData: { needScroll: false },
  tooltipVisible: false,
};
