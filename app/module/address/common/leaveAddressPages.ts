import type { Operation } from '@/framework';
import { Navigation } from '@/service/Navigation';
import type { RouteName } from '@/service/navigation/RouteParams';
import { TabsType } from '@/service/navigation/TabsType';
import { AddressSource, TolvikDiningOptionView } from '@/shared/vocabulary';
import { followOrganisationLink } from '../tolvikSpot/followOrganisationLink';
import { AddressUtil } from './AddressUtil';
import type { AddressRecord, AddressRouteParams } from './type';
import { returnToFirstAddressPage, showFirstRestaurants, showHomePage } from './waysOn';

const addressPages: readonly RouteName[] = ['AddressList', 'AddressSearch', 'AddressEdit', 'TolvikSpotList'];

const isOpen = (pages: readonly RouteName[]): boolean =>
  Navigation.routes.some(({ name }) => pages.includes(name));

/** Lands on the page from which the customer set out to choose an address. */
function returnToOpener(source: AddressSource | undefined, address: AddressRecord): void {
  returnToFirstAddressPage();
  // An ordinary address is completed in the checkout's form; an organisation's point needs none.
  if (AddressUtil.isCheckoutSource(source) && address.corporate_client_id && isOpen(['AddressEdit'])) {
    Navigation.switchWithoutWaiting('AddressEdit');
  }
  if (source === AddressSource.SearchResultPage) {
    Navigation.switchToHomepage({ routeName: TabsType.RLP, withoutWaiting: true });
  }
  // A sheet of another page may have changed the address: that page stays.
  if (isOpen(addressPages)) {
    Navigation.goBack();
  }
}

/** Goes where the address was chosen for. */
export function* leaveAddressPages(
  { source, tolvikSpotDeeplinkParams }: AddressRouteParams,
  address: AddressRecord,
): Operation {
  switch (source) {
    case AddressSource.HomePage:
      showHomePage();
      break;
    case AddressSource.Onboarding:
      showFirstRestaurants();
      break;
    case AddressSource.DeepLink:
    case AddressSource.TolvikSpotDeepLink:
      yield* followOrganisationLink(TolvikDiningOptionView.DELIVERY, tolvikSpotDeeplinkParams);
      break;
    default:
      returnToOpener(source, address);
  }
}
