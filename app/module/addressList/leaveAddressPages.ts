import { type Operation } from '../../framework';
import { actionsOf, dispatch } from '../../framework/modules';
import { Navigation } from '../../service/Navigation';
import type { RouteName } from '../../service/navigation/RouteParams';
import { TabsType } from '../../service/navigation/TabsType';
import { AddressSource, TolvikDiningOptionView } from '../../shared/vocabulary';
import { WelcomeLoaderSource } from '../welcome';
import { AddressUtil } from './AddressUtil';
import { followOrganisationLink } from './followOrganisationLink';
import type { AddressRecord, AddressRouteParams } from './type';

const { DELIVERY } = TolvikDiningOptionView;

const listPages: readonly RouteName[] = ['AddressList', 'AddressSearch'];
const addressPages: readonly RouteName[] = [...listPages, 'AddressEdit', 'TolvikSpotList'];

const isOpen = (pages: readonly RouteName[]): boolean =>
  Navigation.routes.some(({ name }) => pages.includes(name));

const showHomePage = (): void =>
  Navigation.switchToHomepage({
    withoutWaiting: true,
    callback: () =>
      dispatch(
        actionsOf('rlp').setDiningOption({ diningOption: DELIVERY, getListData: true, sendEvent: true }),
      ),
  });

/** Lands on the page from which the customer set out to choose an address. */
function returnToOpener(source: AddressSource | undefined, address: AddressRecord): void {
  const lowest = Navigation.routes.find(({ name }) => listPages.includes(name));
  if (lowest) {
    Navigation.switchWithoutWaiting(lowest.name);
  }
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

/**
 * Goes where the address was chosen for. The loading mask is still up: pages that waited for it would come up late and
 * in another order.
 */
export function* leaveAddressPages(
  { source, tolvikSpotDeeplinkParams }: AddressRouteParams,
  address: AddressRecord,
): Operation {
  switch (source) {
    case AddressSource.HomePage:
      showHomePage();
      break;
    case AddressSource.Onboarding:
      Navigation.resetRoute('WelcomeLoader', { source: WelcomeLoaderSource.DELIVERY });
      break;
    case AddressSource.DeepLink:
    case AddressSource.TolvikSpotDeepLink:
      yield* followOrganisationLink(DELIVERY, tolvikSpotDeeplinkParams);
      break;
    default:
      returnToOpener(source, address);
  }
}
