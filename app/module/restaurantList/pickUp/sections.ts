/*
 * Derives what the pickup list shows from the last response, the toggle and the cache. The state
 * holds every section twice: the originals are complete, and the shown ones are filtered from
 * them, so the toggle can go back and forth without losing restaurants. A response is tagged, its
 * brands are counted, and then it is filtered; a change of the toggle needs only the filtering.
 * The cache is taken from the complete response, and reading it back fills both sets.
 */
import { keepEqual } from '@/shared/keepEqual';
import { TolvikDiningOptionView } from '@/shared/vocabulary';
import { getBrandMix } from '../brandMix';
import type { ShownList } from '../delivery/listAttributes';
import type { KitchenRecord, RestaurantCardRecord } from '../delivery/type';
import { createListToggle, getBrandCategoryFromToggleType } from '../toggleRules';
import { type ToggleType } from '../type';
import type { OriginalPickUpSections, PickUpSections, PickUpState } from './PickUpState';
import { PickUpUtil } from './PickUpUtil';

/**
 * Both names point to the same arrays, which the readonly types keep from being changed through
 * either.
 */
const asOriginals = (sections: PickUpSections): OriginalPickUpSections => ({
  availableRestaurantsOriginal: sections.availableRestaurants,
  pausedForOrdersRestaurantsOriginal: sections.pausedForOrdersRestaurants,
  openSoonRestaurantsOriginal: sections.openSoonRestaurants,
  closedRestaurantsOriginal: sections.closedRestaurants,
  comingSoonRestaurantsOriginal: sections.comingSoonRestaurants,
});

/** The restaurants that take orders, today or later: not the coming-soon ones. */
export const orderableIn = (sections: PickUpSections): readonly RestaurantCardRecord[] => [
  ...sections.availableRestaurants,
  ...sections.pausedForOrdersRestaurants,
  ...sections.openSoonRestaurants,
  ...sections.closedRestaurants,
];

/** What the list shows with the toggle in this position. */
export function toggledParts(state: PickUpState, toggleType: ToggleType) {
  // An absent flag counts as a hidden toggle. Restaurants and cuisine filters then pass whole, but
  // coming-soon cards are still dropped from a list of only local brands.
  const toggle = createListToggle({
    toggleType,
    isToggleShown: state.rlpShowBrandCategoryToggle ?? false,
    brandCategory: state.pickUpRlpBrandCategory,
  });
  // The filters start from the originals and the responses, not from the parts now shown.
  // Otherwise going from LOCAL to SIGNATURE would search a list that has only local restaurants
  // left.
  return {
    availableRestaurants: toggle.restaurants(state.availableRestaurantsOriginal),
    pausedForOrdersRestaurants: toggle.restaurants(state.pausedForOrdersRestaurantsOriginal),
    openSoonRestaurants: toggle.restaurants(state.openSoonRestaurantsOriginal),
    closedRestaurants: toggle.restaurants(state.closedRestaurantsOriginal),
    comingSoonRestaurants: toggle.comingSoon(state.comingSoonRestaurantsOriginal),
    cuisineFilters: toggle.cuisineFilters(state.pickUpLists.cuisine_filters),
    cuisineRestaurants: toggle.restaurants(state.cuisineFilterData?.restaurants ?? []),
  } satisfies Partial<PickUpState>;
}

/** What follows from the last response. */
export function withResponse(state: PickUpState, toggleType: ToggleType): PickUpState {
  // The new response must already be in state.pickUpLists when this is called.
  const sections = PickUpUtil.formatPickUpListData(state.pickUpLists);
  const brands = getBrandMix(orderableIn(sections));
  // The filtering below reads the originals, the brand category and the toggle's visibility from
  // the state it is given, so these are renewed first. With the old state it would filter the
  // previous list.
  const listed = {
    ...state,
    ...asOriginals(sections),
    pickupAllowMultiOrderCount: brands.signatureCount,
    hasLocalRestaurants: brands.hasLocalRestaurants,
    pickUpRlpBrandCategory: brands.brandCategory,
    rlpShowBrandCategoryToggle: brands.rlpShowBrandCategoryToggle,
  };
  // The toggled parts are spread last, so they replace the sections carried over from the old
  // state.
  return keepEqual(state, { ...listed, ...toggledParts(listed, toggleType) });
}

/** What the next start of the app shows first. */
export type ListCache = PickUpSections &
  Pick<PickUpState, 'sortType' | 'cuisineFilters'> & { hdr_info: KitchenRecord | null };

/**
 * Built from the response instead of the shown sections, so a list narrowed by the toggle is still
 * cached whole.
 */
export const cacheOf = ({ pickUpLists, sortType }: PickUpState): ListCache => ({
  ...PickUpUtil.formatPickUpListData(pickUpLists),
  sortType,
  cuisineFilters: pickUpLists.cuisine_filters,
  hdr_info: pickUpLists.hdr_info,
});

export function withCache({ pickUpLists }: PickUpState, cache: ListCache): Partial<PickUpState> {
  // The kitchen is taken out here because it belongs inside pickUpLists, not beside the sections.
  const { hdr_info, ...list } = cache;
  // The brand flags are not part of the cache, so they are worked out again from its sections.
  const { hasLocalRestaurants, rlpShowBrandCategoryToggle } = getBrandMix(orderableIn(list));
  const brands = { hasLocalRestaurants, rlpShowBrandCategoryToggle };
  // The originals too, or the toggle would leave nothing of the list.
  return { ...list, ...asOriginals(list), ...brands, pickUpLists: { ...pickUpLists, hdr_info } };
}

/** The list as its events describe it. */
export const shownList = (state: PickUpState, hdrId: string, toggleType: ToggleType): ShownList => ({
  diningOption: TolvikDiningOptionView.PICKUP,
  hdrId,
  brandCategory: getBrandCategoryFromToggleType(
    toggleType,
    state.rlpShowBrandCategoryToggle,
    state.pickUpRlpBrandCategory,
  ),
  availableRestaurants: state.availableRestaurants,
  pausedRestaurants: state.pausedForOrdersRestaurants,
  openingSoonRestaurants: state.openSoonRestaurants,
  closedForTonightRestaurants: state.closedRestaurants,
  comingSoonRestaurants: state.comingSoonRestaurants,
});
