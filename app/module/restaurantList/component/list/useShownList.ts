/*
 * Merges the delivery and pickup lists into one flat description of what the tab shows. Both list
 * hooks run on each render, as hooks may not be called conditionally, and the dining option then
 * selects whose sections and flags go out. A second choice, between restaurants and cuisine
 * results, replaces the sections and the error flag.
 */
import { useLoadings, useModuleState } from '@/framework';
import { TolvikDiningOptionView } from '@/shared/vocabulary';
import { GET_RESTAURANT_LIST } from '../../delivery/RestaurantState';
import { GET_PICK_UP_RESTAURANT_LIST } from '../../pickUp/PickUpState';
import { RLPUtil } from '../../RLPUtil';
import { useDeliveryList } from '../sections/useDeliveryList';
import { usePickupList } from '../sections/usePickupList';

/**
 * Both modules use the same names for these fields, so a single destructuring below serves
 * whichever one is chosen.
 */
const listFields = ['cuisineFilters', 'cuisineFilterData', 'rlpShowBrandCategoryToggle'] as const;
const listLoads = [GET_RESTAURANT_LIST, GET_PICK_UP_RESTAURANT_LIST];

/** The list that the tab shows now, and in which form. */
export function useShownList() {
  const pickup = usePickupList();
  const delivery = useDeliveryList();
  const { rlp, main, user, ...lists } = useModuleState({
    rlp: [
      'diningOption',
      'toggleType',
      'cuisineSelected',
      'showCuisineSkeleton',
      'hasCuisineFailed',
      'hideLocalBanner',
    ],
    main: ['currentLocation'],
    user: ['userInfo'],
    restaurant: listFields,
    pickUp: listFields,
  });
  const isLoading = useLoadings(listLoads);

  const isPickup = rlp.diningOption === TolvikDiningOptionView.PICKUP;
  const { cuisineFilters, cuisineFilterData, rlpShowBrandCategoryToggle } = isPickup
    ? lists.pickUp
    : lists.restaurant;
  const showCuisine = RLPUtil.checkHasCuisineSelected(rlp.cuisineSelected, cuisineFilters);
  // When the kitchen changes, its list loads before its cuisine results.
  const isComing = !cuisineFilterData && !rlp.hasCuisineFailed && isLoading;
  // The stored flag alone isn't enough: with no cuisine data, no failure and a load still running,
  // isComing shows the skeleton even while the flag is unset.
  const showCuisineSkeleton = showCuisine && (!!rlp.showCuisineSkeleton || isComing);
  const list = isPickup
    ? {
        sections: showCuisine ? pickup.pickupCuisineSections : pickup.pickupSections,
        showSkeleton: pickup.pickupShowSkeleton,
        showError: pickup.pickupShowError,
      }
    : {
        sections: showCuisine ? delivery.deliveryCuisineSections : delivery.deliverySections,
        showSkeleton: delivery.deliveryShowSkeleton,
        showError: delivery.deliveryShowError,
      };

  // showError has to follow the spread, since it replaces the list's own flag. With a cuisine
  // shown, an error needs a recorded failure, no data and no skeleton; an empty restaurant list
  // then doesn't count.
  return {
    ...list,
    showError: showCuisine
      ? !showCuisineSkeleton && !cuisineFilterData && !!rlp.hasCuisineFailed
      : list.showError,
    isPickup,
    isWaitList: !isPickup && !main.currentLocation && !!user.userInfo?.is_wait_list_user,
    showCuisine,
    showCuisineSkeleton,
    cuisineSelected: rlp.cuisineSelected,
    cuisineFilters,
    showToggleInfo: !rlp.hideLocalBanner && !!rlpShowBrandCategoryToggle,
    diningOption: rlp.diningOption,
    toggleType: rlp.toggleType,
    currentLocation: main.currentLocation,
  };
}

export type ShownList = ReturnType<typeof useShownList>;
