/*
 * Shows the restaurants of the chosen dining option as one list. A hook picks the delivery or the
 * pickup state and gives both the same field names, so that the component below can join the
 * groups without knowing which it got. The loading flag follows the same choice, and pulling the
 * list dispatches the module's refresh action.
 */
import { CustomSafeArea } from '../../../component';
import { useAction } from '../../../framework';
import { useLoadingStatus, useModuleState } from '../../../framework/hooks';
import { TolvikDiningOptionView } from '../../../shared/vocabulary';
import { GET_PICK_UP_RESTAURANT_LIST, PickupEmpty } from '../../pickUp';
import { DeliveryEmpty } from '../../restaurant';
import { rlpActions } from '../index';
import { rlpModule } from '../RLPModule';
import { RestaurantNames } from './RestaurantNames';

/**
 * Both states name these fields alike, so the spreads in useShownList pass them on unchanged;
 * fields named differently are mapped there by hand.
 */
const sharedParts = ['availableRestaurants', 'pausedForOrdersRestaurants', 'comingSoonRestaurants'] as const;

function useShownList() {
  const { rlp, restaurant, pickUp } = useModuleState({
    rlp: ['diningOption'],
    restaurant: [...sharedParts, 'openingSoonList', 'closedForTonightList', 'loading'],
    pickUp: [...sharedParts, 'openSoonRestaurants', 'closedRestaurants'],
  });
  // Read before the branch, even for delivery, because React needs hooks to run in the same order
  // on every render.
  const isPickupLoading = useLoadingStatus(GET_PICK_UP_RESTAURANT_LIST);
  if (rlp.diningOption === TolvikDiningOptionView.PICKUP) {
    const { openSoonRestaurants: openingSoon, closedRestaurants: closed } = pickUp;
    return { ...pickUp, openingSoon, closed, isLoading: isPickupLoading };
  }
  const { openingSoonList: openingSoon, closedForTonightList: closed, loading: isLoading } = restaurant;
  return { ...restaurant, openingSoon, closed, isLoading };
}

function RestaurantList() {
  const list = useShownList();
  const refresh = useAction(rlpActions.onRefresh);
  // This order is what the customer sees, from open restaurants to those coming soon.
  // RestaurantNames uses the id as key, so a restaurant should stand in one group only.
  const restaurants = [
    ...list.availableRestaurants,
    ...list.openingSoon,
    ...list.pausedForOrdersRestaurants,
    ...list.closed,
    ...list.comingSoonRestaurants,
  ];

  return (
    <CustomSafeArea>
      <DeliveryEmpty />
      <PickupEmpty />
      <RestaurantNames restaurants={restaurants} isLoading={list.isLoading} onRefresh={refresh} />
    </CustomSafeArea>
  );
}

/** The Restaurants tab. */
export const RLP = rlpModule.attachLifecycle(RestaurantList);
