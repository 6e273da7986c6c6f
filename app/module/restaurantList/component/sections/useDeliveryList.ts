/*
 * Collects the five delivery groups and the cuisine results, and derives from them whether a
 * placeholder or an error stands in for an empty list. The same groups decide whether the fast
 * pickup tooltip has a card to lie over.
 */
import { useMemo } from 'react';
import { useModuleState } from '@/framework';
import { TolvikDiningOptionView } from '@/shared/vocabulary';
import {
  useClosedRestaurants,
  useComingSoonRestaurants,
  useNearbyRestaurants,
  useOpeningSoonRestaurants,
  usePausedForOrdersRestaurants,
} from './deliverySections';
import { withToggle } from './RestaurantListSection';
import { useCuisineRestaurants } from './useCuisineRestaurants';
import { useFastPickupTooltip } from './useFastPickupTooltip';

/**
 * Shared by all renders, since a literal inside the hook would be a new array each time and defeat
 * the memo in useCuisineRestaurants.
 */
const noRestaurants: readonly never[] = [];

/** The sections of the delivery list, in their order on the screen. */
export function useDeliveryList() {
  const open = useNearbyRestaurants();
  const openingSoon = useOpeningSoonRestaurants();
  const paused = usePausedForOrdersRestaurants();
  const closed = useClosedRestaurants();
  const comingSoon = useComingSoonRestaurants();
  const { restaurant, rlp } = useModuleState({
    restaurant: [
      'isReady',
      'loading',
      'hasFailed',
      'tolvikSpotInfo',
      'rlpShowBrandCategoryToggle',
      'cuisineFilterData',
      'cuisineRestaurants',
    ],
    rlp: ['showCuisineSkeleton', 'diningOption'],
  });
  // This hook also runs while pickup or cuisine results are on the screen, and the tooltip must
  // not count as shown then.
  const showsCards = rlp.diningOption === TolvikDiningOptionView.DELIVERY && !restaurant.cuisineFilterData;
  const hasTooltipCard = [open, openingSoon, closed].some(({ cards }) => cards.length > 0);
  useFastPickupTooltip(showsCards && hasTooltipCard);

  const hasToggle = !restaurant.tolvikSpotInfo;
  const deliverySections = useMemo(
    () => withToggle([open, openingSoon, paused, closed, comingSoon], hasToggle),
    [open, openingSoon, paused, closed, comingSoon, hasToggle],
  );
  const found = useCuisineRestaurants({
    ...restaurant,
    data: rlp.showCuisineSkeleton ? noRestaurants : restaurant.cuisineRestaurants,
    diningOption: TolvikDiningOptionView.DELIVERY,
  });
  const deliveryCuisineSections = useMemo(() => [found], [found]);
  // Empty groups stay in the array, so the cards have to be counted, not the sections.
  const isEmpty = deliverySections.every(({ cards }) => cards.length === 0);
  // A list that isn't ready counts as coming, so it has a placeholder and never an error.
  const isComing = restaurant.loading || !restaurant.isReady;
  return {
    deliverySections,
    deliveryCuisineSections,
    deliveryShowSkeleton: isEmpty && isComing,
    deliveryShowError: isEmpty && !isComing && restaurant.hasFailed,
  };
}
