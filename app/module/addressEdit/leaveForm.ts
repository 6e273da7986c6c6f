import type { Operation } from '../../framework';
import { actionsOf, dispatch } from '../../framework/modules';
import { Navigation } from '../../service/Navigation';
import { AddressEditType, AddressSource, TolvikDiningOptionView } from '../../shared/vocabulary';
import { followOrganisationLink } from '../addressList';
import type { AddressRouteParams } from '../addressList/type';
import { WelcomeLoaderSource } from '../welcome';

const { DELIVERY } = TolvikDiningOptionView;

const showDeliveryList = () =>
  dispatch(actionsOf('rlp').setDiningOption({ diningOption: DELIVERY, getListData: true, sendEvent: true }));

/** Closes the pages on which a new address was found, down to the lowest of them. */
function returnToFirstPage(): void {
  const lowest = Navigation.routes.find(({ name }) => name === 'AddressList' || name === 'AddressSearch');
  if (lowest) {
    Navigation.switchWithoutWaiting(lowest.name);
  }
}

/**
 * Goes where the address was completed for. The loading mask is still up: pages that waited for it would come up late
 * and in another order.
 */
export function* leaveForm({ source, tolvikSpotDeeplinkParams, type }: AddressRouteParams): Operation {
  if (source === AddressSource.TolvikSpotDeepLink) {
    yield* followOrganisationLink(DELIVERY, tolvikSpotDeeplinkParams);
  } else if (source === AddressSource.HomePage) {
    Navigation.switchToHomepage({ withoutWaiting: true, callback: showDeliveryList });
  } else if (source === AddressSource.Onboarding) {
    Navigation.resetRoute('WelcomeLoader', { source: WelcomeLoaderSource.DELIVERY });
  } else {
    if (type === AddressEditType.Add) {
      returnToFirstPage();
      if (source === AddressSource.Default) showDeliveryList();
    }
    Navigation.goBack();
  }
}
