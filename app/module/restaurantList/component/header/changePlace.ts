import { actionsOf, getRootState, dispatch } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { AddressSource, TolvikDiningOptionView } from '@/shared/vocabulary';

/** Opens the places to which the shown list can deliver, or where it can be collected. */
export function changePlace(isDelivery: boolean): void {
  const { main, user } = getRootState().app;
  const source = user.userInfo?.wait_list_address ? AddressSource.WaitList : AddressSource.Default;
  if (!isDelivery) {
    Navigation.switch('AddressList', { source, diningOption: TolvikDiningOptionView.PICKUP });
  } else if (main.currentLocation) {
    dispatch(actionsOf('main').onSelectAddress(AddressSource.Default));
  } else {
    Navigation.switch('AddressSearch', { source });
  }
}
