import { createListToggle } from '../toggleRules';
import { type ToggleType } from '../type';
import type { OriginalSections, RestaurantState, Sections } from './RestaurantState';
import type { RestaurantCardRecord, RestaurantCardTags, RestaurantListRecord } from './type';

type Cards = readonly RestaurantCardRecord[];

const tagged = (cards: Cards, tag: keyof RestaurantCardTags): Cards =>
  cards.map((card) => ({ ...card, [tag]: true }));

export const sectionsOf = (response: RestaurantListRecord): Sections => ({
  availableRestaurants: tagged(response.available_restaurants, 'isAvailable'),
  pausedForOrdersRestaurants: tagged(response.paused_for_orders_restaurants, 'isPausedForOrders'),
  openingSoonList: tagged(response.opening_soon_and_closed_restaurants, 'isOpeningSoon'),
  closedForTonightList: tagged(response.closed_restaurants, 'isClosed'),
  comingSoonRestaurants: tagged(response.coming_soon_restaurants, 'isComingSoon'),
});

export const asOriginals = (sections: Sections): OriginalSections => ({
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
  const toggle = createListToggle({
    toggleType,
    isToggleShown: state.rlpShowBrandCategoryToggle ?? false,
    brandCategory: state.deliveryRlpBrandCategory,
  });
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
