/*
 * Turns a list response or a cached list into the delivery list's state, and that state back into
 * a cache or an event description. Cards are first tagged by section, then kept twice: the
 * originals hold everything received, and the plain sections hold what the toggle lets through.
 * toggledParts derives the second from the first, so the originals must be in place before it
 * runs. The functions change nothing they are given; they return new objects for the caller to
 * store.
 */
import { keepEqual } from '@/shared/keepEqual';
import { TolvikDiningOptionView } from '@/shared/vocabulary';
import { getBrandMix } from '../brandMix';
import { createListToggle, getBrandCategoryFromToggleType } from '../toggleRules';
import { type ToggleType } from '../type';
import type { ShownList } from './listAttributes';
import type { OriginalSections, RestaurantState, Sections } from './RestaurantState';
import type { RestaurantCardRecord, RestaurantCardTags, RestaurantListRecord } from './type';

type Cards = readonly RestaurantCardRecord[];

/**
 * Each card is copied, so the response keeps its untagged records.
 */
const tagged = (cards: Cards, tag: keyof RestaurantCardTags): Cards =>
  cards.map((card) => ({ ...card, [tag]: true }));

/**
 * The tags set here later decide whether a card counts as open and which section a tap on it
 * reports.
 */
const sectionsOf = (response: RestaurantListRecord): Sections => ({
  availableRestaurants: tagged(response.available_restaurants, 'isAvailable'),
  pausedForOrdersRestaurants: tagged(response.paused_for_orders_restaurants, 'isPausedForOrders'),
  openingSoonList: tagged(response.opening_soon_and_closed_restaurants, 'isOpeningSoon'),
  closedForTonightList: tagged(response.closed_restaurants, 'isClosed'),
  comingSoonRestaurants: tagged(response.coming_soon_restaurants, 'isComingSoon'),
});

/**
 * Both sets share the same arrays at first; filtering by the toggle replaces only the plain ones.
 */
const asOriginals = (sections: Sections): OriginalSections => ({
  availableRestaurantsOriginal: sections.availableRestaurants,
  pausedForOrdersRestaurantsOriginal: sections.pausedForOrdersRestaurants,
  openingSoonListOriginal: sections.openingSoonList,
  closedForTonightListOriginal: sections.closedForTonightList,
  comingSoonRestaurantsOriginal: sections.comingSoonRestaurants,
});

/** The restaurants that take orders, today or later: not the coming-soon ones. */
export const orderableIn = (sections: Sections): Cards => [
  ...sections.availableRestaurants,
  ...sections.pausedForOrdersRestaurants,
  ...sections.openingSoonList,
  ...sections.closedForTonightList,
];

/** What the list shows with the toggle in this position. */
export function toggledParts(state: RestaurantState, toggleType: ToggleType) {
  // Until a response or cache has settled whether the toggle is shown, it counts as hidden.
  const toggle = createListToggle({
    toggleType,
    isToggleShown: state.rlpShowBrandCategoryToggle ?? false,
    brandCategory: state.deliveryRlpBrandCategory,
  });
  // Filtering starts from the originals each time, not from the lists now shown, so moving the
  // toggle back brings the hidden restaurants back.
  return {
    availableRestaurants: toggle.restaurants(state.availableRestaurantsOriginal),
    pausedForOrdersRestaurants: toggle.restaurants(state.pausedForOrdersRestaurantsOriginal),
    openingSoonList: toggle.restaurants(state.openingSoonListOriginal),
    closedForTonightList: toggle.restaurants(state.closedForTonightListOriginal),
    comingSoonRestaurants: toggle.comingSoon(state.comingSoonRestaurantsOriginal),
    cuisineFilters: toggle.cuisineFilters(state.otherRLPData?.cuisine_filters ?? []),
    cuisineRestaurants: toggle.restaurants(state.cuisineFilterData?.restaurants ?? []),
  } satisfies Partial<RestaurantState>;
}

/** What a response changes. The tooltip is decided anew for each, so it stays away at first. */
export function withResponse(state: RestaurantState, response: RestaurantListRecord, toggleType: ToggleType) {
  // The open and paused lists are taken out so that otherRLPData does not hold them a second time;
  // tolvik_spot_info has a field of its own in the state.
  const { available_restaurants: _open, paused_for_orders_restaurants: _paused, ...rest } = response;
  const { tolvik_spot_info: tolvikSpotInfo, ...otherData } = rest;
  const sections = sectionsOf(response);
  const restaurants = orderableIn(sections);
  const brands = getBrandMix(restaurants);
  const otherRLPData = { ...otherData, can_show_fast_pickup_tooltip: false };
  // The new state is put together before the toggle is applied, because toggledParts reads the
  // originals, the brand fields and the cuisine filters from it. Given the old state, it would
  // filter the previous list.
  const listed = {
    ...state,
    ...asOriginals(sections),
    hasFailed: false,
    otherRLPData,
    tolvikSpotInfo,
    hdrInfo: response.hdr_info,
    service_time_type: response.service_time_type,
    timeStamp: Date.now(),
    firstRestaurantId: restaurants[0]?.id ?? null,
    hasLocalRestaurants: brands.hasLocalRestaurants,
    rlpShowBrandCategoryToggle: brands.rlpShowBrandCategoryToggle,
    deliveryRlpBrandCategory: brands.brandCategory,
    deliveryAllowMultiOrderCount: brands.signatureCount,
  };
  // otherRLPData is written once more after keepEqual, so the object built here is the one stored,
  // whatever keepEqual returns for that key.
  return { ...keepEqual(state, { ...listed, ...toggledParts(listed, toggleType) }), otherRLPData };
}

/** What the next start of the app shows first. */
export type ListCache = Sections &
  Pick<RestaurantState, 'listedFor' | 'sortType' | 'cuisineFilters' | 'tolvikSpotInfo'>;

/**
 * comingSoonRestaurants is named after the spread, so the state's list replaces the one from the
 * response. The other sections and the cuisine filters are cached as received, before any toggle.
 */
export const cacheOf = (
  response: RestaurantListRecord,
  { listedFor, sortType, comingSoonRestaurants }: RestaurantState,
): ListCache => ({
  ...sectionsOf(response),
  listedFor,
  sortType,
  comingSoonRestaurants,
  cuisineFilters: response.cuisine_filters,
  tolvikSpotInfo: response.tolvik_spot_info,
});

export function withCache(state: RestaurantState, cache: ListCache): Partial<RestaurantState> {
  // Coming-soon restaurants have no part in the brand mix or in the first restaurant's id.
  const restaurants = orderableIn(cache);
  const { hasLocalRestaurants, rlpShowBrandCategoryToggle } = getBrandMix(restaurants);
  const brands = { hasLocalRestaurants, rlpShowBrandCategoryToggle };
  // A state that already lists open or opening-soon restaurants keeps its sections and takes only
  // the two brand fields, so the cache cannot overwrite a list already loaded. Paused or closed
  // restaurants alone do not prevent the cache from being used.
  if (state.availableRestaurants.length > 0 || state.openingSoonList.length > 0) return brands;
  // The originals too, or the toggle would leave nothing of the list.
  return { ...brands, ...cache, ...asOriginals(cache), firstRestaurantId: restaurants[0]?.id ?? null };
}

/** The list as its events describe it. */
export const shownList = (state: RestaurantState, toggleType: ToggleType): ShownList => ({
  diningOption: TolvikDiningOptionView.DELIVERY,
  hdrId: state.hdrInfo?.id ?? '',
  brandCategory: getBrandCategoryFromToggleType(
    toggleType,
    state.rlpShowBrandCategoryToggle,
    state.deliveryRlpBrandCategory,
  ),
  availableRestaurants: state.availableRestaurants,
  pausedRestaurants: state.pausedForOrdersRestaurants,
  openingSoonRestaurants: state.openingSoonList,
  closedForTonightRestaurants: state.closedForTonightList,
  comingSoonRestaurants: state.comingSoonRestaurants,
});
