/*
 * Turns the delivery state into five card sections, one hook for each group of restaurants. Each
 * hook gives useCardSection a selector that returns a new object every time, and the shallow
 * comparison there keeps the section until a field differs. Fields therefore have to be plain
 * values or references taken straight from the state; an array built in a selector would rebuild
 * the cards on each change of the store.
 */
import { type RestaurantCardRecord, RestaurantListSource, RestaurantTitle } from '../../delivery/type';
import { ToggleType } from '../../type';
import { type AppState, useCardSection } from './useCardSection';

const sharedLook = ({ restaurant }: AppState) => ({
  source: RestaurantListSource.DELIVERY,
  firstRestaurantId: restaurant.firstRestaurantId,
  timeStamp: restaurant.timeStamp,
  rlpShowBrandCategoryToggle: restaurant.rlpShowBrandCategoryToggle,
});

const isTolvikSpot = ({ main }: AppState) => !!main.tolvikSpotClientName;

/** Only our own restaurants are quicker with pickup. */
export const allowsTooltip = ({ restaurant, rlp }: AppState) =>
  restaurant.tooltipVisible &&
  (!restaurant.rlpShowBrandCategoryToggle || rlp.toggleType === ToggleType.SIGNATURE);

/**
 * An empty group gets an empty title, while two cards with the words "OPEN NOW" give "2 OPEN NOW".
 */
const titleOf = ({ length }: readonly RestaurantCardRecord[], words: string) =>
  length > 0 ? `${length} ${words}` : '';

export const restaurantWord = (count: number) => (count > 1 ? 'RESTAURANTS' : 'RESTAURANT');

/**
 * The showToggle in these looks goes to the cards and permits the tooltip. It is separate from the
 * section's showToggle, which withToggle sets for the switch.
 */
export const useNearbyRestaurants = () =>
  useCardSection((state) => {
    const restaurants = state.restaurant.availableRestaurants;
    const words = isTolvikSpot(state) ? restaurantWord(restaurants.length) : RestaurantTitle.NEARBY;
    return {
      ...sharedLook(state),
      restaurants,
      title: titleOf(restaurants, words),
      isTolvikSpot: isTolvikSpot(state),
      exactETA: state.rlp.exactETA,
      showToggle: allowsTooltip(state),
    };
  });

/**
 * Its cards may carry the tooltip only while no restaurant is open, so the two groups never both
 * claim it.
 */
export const useOpeningSoonRestaurants = () =>
  useCardSection((state) => {
    const { availableRestaurants, openingSoonList } = state.restaurant;
    return {
      ...sharedLook(state),
      restaurants: openingSoonList,
      title: titleOf(openingSoonList, RestaurantTitle.OPENING_SOON),
      isTolvikSpot: isTolvikSpot(state),
      showToggle: allowsTooltip(state) && availableRestaurants.length === 0,
    };
  });

/**
 * Without a title there is no title row; cardSection leaves the heading flag on the first card
 * only.
 */
export const usePausedForOrdersRestaurants = () =>
  useCardSection((state) => ({
    ...sharedLook(state),
    restaurants: state.restaurant.pausedForOrdersRestaurants,
    isTolvikSpot: isTolvikSpot(state),
    showPausedForOrders: true,
  }));

export const useClosedRestaurants = () =>
  useCardSection((state) => {
    const { availableRestaurants, openingSoonList, closedForTonightList } = state.restaurant;
    // Paused restaurants don't count, as their cards never carry the tooltip: with only paused and
    // closed ones, the closed group still gets it.
    const isFirst = availableRestaurants.length + openingSoonList.length === 0;
    return {
      ...sharedLook(state),
      restaurants: closedForTonightList,
      title: titleOf(closedForTonightList, RestaurantTitle.CLOSED),
      isTolvikSpot: isTolvikSpot(state),
      showToggle: allowsTooltip(state) && isFirst,
    };
  });

export const useComingSoonRestaurants = () =>
  useCardSection((state) => ({
    ...sharedLook(state),
    restaurants: state.restaurant.comingSoonRestaurants,
    showComingSoonHeader: true,
  }));
