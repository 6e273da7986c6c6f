import { actionsOf, dispatch, type Operation } from '@/framework';
import { followOrganisationLink, reloadRestaurants } from '@/module/restaurantList';
import { WelcomeLoaderSource } from '@/module/welcome';
import type { AddressRecord } from '@/service/api/records/address';
import { Navigation } from '@/service/Navigation';
import type { RouteName } from '@/service/navigation/RouteParams';
import { TabsType } from '@/service/navigation/TabsType';
import { AddressSource, TolvikDiningOptionView } from '@/shared/vocabulary';
import { AddressUtil } from './AddressUtil';
import type { AddressRouteParams } from './type';

// Navigation after an address was chosen doesn't wait for the loading mask, which is still showing: pages that waited
// for it would open late and in the wrong order.

const listPages: readonly RouteName[] = ['AddressList', 'AddressSearch'];

export const goToHomePage = (): void =>
  Navigation.switchToHomepage({ withoutWaiting: true, callback: () => reloadRestaurants() });

/** Ends the onboarding. */
export const goToWelcomeLoader = (): void =>
  Navigation.resetRoute('WelcomeLoader', { source: WelcomeLoaderSource.DELIVERY });

/** Returns to the lowest address list or search page in the stack. */
export function returnToFirstAddressPage(): void {
  const lowest = Navigation.routes.find(({ name }) => listPages.includes(name));
  if (lowest) {
    Navigation.switchWithoutWaiting(lowest.name);
  }
}

/** For a cart that the backend no longer has. */
export function leaveLostCart(): void {
  dispatch(actionsOf('cart').clearCartSummary());
  Navigation.switchToHomepage();
}

const addressPages: readonly RouteName[] = ['AddressList', 'AddressSearch', 'AddressEdit', 'TolvikSpotList'];

/** Does nothing where a sheet of another page has changed the address. */
export const closeAddressPage = (): void => Navigation.close(({ name }) => addressPages.includes(name));

/** Returns to the page that opened the address pages. */
function returnToOpener(source: AddressSource | undefined, address: AddressRecord): void {
  returnToFirstAddressPage();
  // An ordinary address is completed in the checkout's form; an organisation's point needs none.
  if (
    AddressUtil.isCheckoutSource(source) &&
    address.corporate_client_id &&
    Navigation.isInStack('AddressEdit')
  ) {
    Navigation.switchWithoutWaiting('AddressEdit');
  }
  if (source === AddressSource.SearchResultPage) {
    Navigation.switchToHomepage({ routeName: TabsType.RLP, withoutWaiting: true });
  }
  closeAddressPage();
}

/** Navigates on from a chosen address, depending on `source`. */
export function* leaveAddressPages(
  { source, tolvikSpotDeeplinkParams }: AddressRouteParams,
  address: AddressRecord,
): Operation {
  switch (source) {
    case AddressSource.HomePage:
      goToHomePage();
      break;
    case AddressSource.Onboarding:
      goToWelcomeLoader();
      break;
    case AddressSource.DeepLink:
    case AddressSource.TolvikSpotDeepLink:
      yield* followOrganisationLink(TolvikDiningOptionView.DELIVERY, tolvikSpotDeeplinkParams);
      break;
    default:
      returnToOpener(source, address);
  }
}
