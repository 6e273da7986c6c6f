import { actionsOf, dispatch } from '@/framework';
import { WelcomeLoaderSource } from '@/module/welcome';
import { Navigation } from '@/service/Navigation';
import type { RouteName } from '@/service/navigation/RouteParams';
import { TolvikDiningOptionView } from '@/shared/vocabulary';

// Where customers go once they have chosen an address. The loading mask is still up: pages that waited for it would
// come up late and in another order.

const listPages: readonly RouteName[] = ['AddressList', 'AddressSearch'];

/** Loads the restaurants for the new address. */
export const showRestaurants = (diningOption: TolvikDiningOptionView = TolvikDiningOptionView.DELIVERY) =>
  dispatch(actionsOf('rlp').setDiningOption({ diningOption, getListData: true, sendEvent: true }));

export const showHomePage = (): void =>
  Navigation.switchToHomepage({ withoutWaiting: true, callback: () => showRestaurants() });

/** Ends the first run. */
export const showFirstRestaurants = (): void =>
  Navigation.resetRoute('WelcomeLoader', { source: WelcomeLoaderSource.DELIVERY });

/** Closes the pages on which the address was found, down to the lowest of them. */
export function returnToFirstAddressPage(): void {
  const lowest = Navigation.routes.find(({ name }) => listPages.includes(name));
  if (lowest) {
    Navigation.switchWithoutWaiting(lowest.name);
  }
}
