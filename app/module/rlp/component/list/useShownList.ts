/*
 * Works out what the restaurant tab shows from the dining option, the chosen cuisine and the two
 * list hooks. Pickup and delivery values are brought to the same names here, so the components
 * that take the result need not ask which of the two lists they draw.
 */
import { useModuleState } from '../../../../framework/hooks';
import { TolvikDiningOptionView } from '../../../../shared/vocabulary';
import { RLPUtil } from '../../RLPUtil';
import { useDeliveryList } from '../sections/useDeliveryList';
import { usePickupList } from '../sections/usePickupList';

/**
 * Read from both `restaurant` and `pickUp`, so either state can stand in for the other below.
 */
const listFields = ['cuisineFilters', 'rlpShowBrandCategoryToggle'] as const;

/** The list that the tab shows now, and in which form. */
export function useShownList() {
  // Both hooks run on each render, whichever list is shown, as React needs the same hooks in the
  // same order.
  const pickup = usePickupList();
  const delivery = useDeliveryList();
  const { rlp, main, user, ...lists } = useModuleState({
    rlp: ['diningOption', 'toggleType', 'cuisineSelected', 'showCuisineSkeleton', 'hideLocalBanner'],
    main: ['currentLocation'],
    user: ['userInfo'],
    restaurant: listFields,
    pickUp: listFields,
  });

  const isPickup = rlp.diningOption === TolvikDiningOptionView.PICKUP;
  const { cuisineFilters, rlpShowBrandCategoryToggle } = isPickup ? lists.pickUp : lists.restaurant;
  // Tested against the filters of the shown list, so one selection can count for delivery and not
  // for pickup.
  const showCuisine = RLPUtil.checkHasCuisineSelected(rlp.cuisineSelected, cuisineFilters);
  const list = isPickup
    ? {
        sections: showCuisine ? pickup.pickupCuisineSections : pickup.pickupSections,
        showSkeleton: pickup.pickupShowSkeleton,
        showFailure: pickup.pickupShowFailure,
      }
    : {
        sections: showCuisine ? delivery.deliveryCuisineSections : delivery.deliverySections,
        showSkeleton: delivery.deliveryShowSkeleton,
        showFailure: delivery.deliveryShowFailure,
      };

  return {
    ...list,
    isPickup,
    isWaitList: !isPickup && !main.currentLocation && !!user.userInfo?.is_wait_list_user,
    showCuisine,
    showCuisineSkeleton: !!rlp.showCuisineSkeleton,
    cuisineSelected: rlp.cuisineSelected,
    cuisineFilters,
    showToggle: !!rlpShowBrandCategoryToggle,
    showToggleInfo: !rlp.hideLocalBanner && !!rlpShowBrandCategoryToggle,
    diningOption: rlp.diningOption,
    toggleType: rlp.toggleType,
    currentLocation: main.currentLocation,
  };
}

/**
 * Derived from the hook, so a field renamed there shows up as a type error where it is picked.
 */
export type ShownList = ReturnType<typeof useShownList>;
