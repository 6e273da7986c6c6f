/*
 * Leads on from the address form after saving. Three sources have a fixed destination and the rest
 * close the address pages; the deep link runs as part of this operation, so the caller waits until
 * it has been followed.
 */
import type { Operation } from '@/framework';
import { followOrganisationLink, reloadRestaurants } from '@/module/restaurantList';
import { AddressEditType, AddressSource, TolvikDiningOptionView } from '@/shared/vocabulary';
import {
  closeAddressPage,
  goToHomePage,
  goToWelcomeLoader,
  returnToFirstAddressPage,
} from '../common/navigation';
import type { AddressRouteParams } from '../common/type';

/** A new address closes the pages on which it was found, too. */
function returnToOpener({ source, type }: AddressRouteParams): void {
  if (type === AddressEditType.Add) {
    returnToFirstAddressPage();
    // Anything but an addition reloads nothing here, and neither does an addition for another
    // source such as AddToCart; both only close pages.
    if (source === AddressSource.Default) reloadRestaurants();
  }
  closeAddressPage();
}

/** Navigates on from a saved form, depending on `source`. */
export function* leaveForm(routeParams: AddressRouteParams): Operation {
  switch (routeParams.source) {
    case AddressSource.HomePage:
      goToHomePage();
      break;
    case AddressSource.Onboarding:
      goToWelcomeLoader();
      break;
    case AddressSource.TolvikSpotDeepLink:
      yield* followOrganisationLink(TolvikDiningOptionView.DELIVERY, routeParams.tolvikSpotDeeplinkParams);
      break;
    default:
      returnToOpener(routeParams);
  }
}
