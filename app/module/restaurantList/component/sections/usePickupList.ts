/*
 * Makes the pickup counterpart of the delivery list: five groups in a fixed order, the cuisine
 * results, and flags for an empty list. One factory produces the selectors for all groups, which
 * differ only in the part of the state they read and in three flags.
 */
import { useMemo } from 'react';
import { useLoadingStatus, useModuleState } from '@/framework';
import { TolvikDiningOptionView } from '@/shared/vocabulary';
import { RestaurantListSource } from '../../delivery/type';
import { GET_PICK_UP_RESTAURANT_LIST } from '../../pickUp/PickUpState';
import { PickUpUtil } from '../../pickUp/PickUpUtil';
import { withToggle } from './RestaurantListSection';
import { type AppState, useCardSection } from './useCardSection';
import { useCuisineRestaurants } from './useCuisineRestaurants';

type PartName =
  | 'availableRestaurants'
  | 'pausedForOrdersRestaurants'
  | 'openSoonRestaurants'
  | 'closedRestaurants'
  | 'comingSoonRestaurants';

/**
 * The flags hold for a whole part; cardSection then narrows the two headings to the first card. A
 * title that comes back null or undefined becomes the empty one, which means no title row.
 */
const pickupLook = (part: PartName) => {
  return ({ pickUp, rlp }: AppState) => ({
    restaurants: pickUp[part],
    title: PickUpUtil.formatPickUpRestaurantTitle(pickUp[part]) ?? '',
    source: RestaurantListSource.HDR_PICK_UP,
    rlpShowBrandCategoryToggle: pickUp.rlpShowBrandCategoryToggle,
    exactETA: part === 'availableRestaurants' && rlp.exactETA,
    showPausedForOrders: part === 'pausedForOrdersRestaurants',
    showComingSoonHeader: part === 'comingSoonRestaurants',
  });
};

/**
 * Made once, outside the hook, so each useCardSection gets the same selector on every render.
 */
const looks = {
  open: pickupLook('availableRestaurants'),
  openingSoon: pickupLook('openSoonRestaurants'),
  paused: pickupLook('pausedForOrdersRestaurants'),
  closed: pickupLook('closedRestaurants'),
  comingSoon: pickupLook('comingSoonRestaurants'),
};

/**
 * Keeps the same reference while the cuisine skeleton shows, so the memoized section isn't rebuilt
 * on each render.
 */
const noRestaurants: readonly never[] = [];

/** The sections of the pickup list, in their order on the screen. */
export function usePickupList() {
  const open = useCardSection(looks.open);
  const openingSoon = useCardSection(looks.openingSoon);
  const paused = useCardSection(looks.paused);
  const closed = useCardSection(looks.closed);
  const comingSoon = useCardSection(looks.comingSoon);
  const { pickUp, rlp } = useModuleState({
    pickUp: ['hasFailed', 'rlpShowBrandCategoryToggle', 'cuisineFilterData', 'cuisineRestaurants'],
    rlp: ['showCuisineSkeleton'],
  });
  // Pickup takes this from the status of its load action, where the delivery list reads fields of
  // its module.
  const isLoading = useLoadingStatus(GET_PICK_UP_RESTAURANT_LIST);

  // The switch is always allowed here, and withToggle puts it on the first group with cards;
  // delivery drops it when tolvikSpotInfo is set.
  const pickupSections = useMemo(
    () => withToggle([open, openingSoon, paused, closed, comingSoon], true),
    [open, openingSoon, paused, closed, comingSoon],
  );
  const found = useCuisineRestaurants({
    ...pickUp,
    data: rlp.showCuisineSkeleton ? noRestaurants : pickUp.cuisineRestaurants,
    diningOption: TolvikDiningOptionView.PICKUP,
  });
  const pickupCuisineSections = useMemo(() => [found], [found]);
  const isEmpty = pickupSections.every(({ cards }) => cards.length === 0);
  // While a load runs, an earlier failure stays hidden behind the placeholder; the two flags are
  // never true together.
  return {
    pickupSections,
    pickupCuisineSections,
    pickupShowSkeleton: isEmpty && isLoading,
    pickupShowError: isEmpty && !isLoading && pickUp.hasFailed,
  };
}
