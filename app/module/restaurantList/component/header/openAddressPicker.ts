/*
 * Picks one of three ways to choose a place, from the dining option and the store's state at the
 * moment of the call.
 */
import { actionsOf, getRootState, dispatch } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { AddressSource, TolvikDiningOptionView } from '@/shared/vocabulary';

/** Opens the page for changing the delivery address or pickup location. */
export function openAddressPicker(isDelivery: boolean): void {
  const { main, user } = getRootState().app;
  const source = user.userInfo?.wait_list_address ? AddressSource.WaitList : AddressSource.Default;
  // Pickup is tested first, so the current location matters only for delivery.
  if (!isDelivery) {
    Navigation.switch('AddressList', { source, diningOption: TolvikDiningOptionView.PICKUP });
  } else if (main.currentLocation) {
    dispatch(actionsOf('main').onSelectAddress(AddressSource.Default));
  } else {
    Navigation.switch('AddressSearch', { source });
  }
}
