import type { RestaurantCardRecord } from '../delivery/type';
import { createListToggle } from '../toggleRules';
import { type ToggleType } from '../type';
import type { OriginalPickUpSections, PickUpSections, PickUpState } from './PickUpState';

export const asOriginals = (sections: PickUpSections): OriginalPickUpSections => ({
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
  const toggle = createListToggle({
    toggleType,
    isToggleShown: state.rlpShowBrandCategoryToggle ?? false,
    brandCategory: state.pickUpRlpBrandCategory,
  });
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
