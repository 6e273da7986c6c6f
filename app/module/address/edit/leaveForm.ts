/*
 * Picks the way out of the address form once it is finished: `source` selects the home page, the
 * first restaurants or the organisation link, and every other source returns towards the page that
 * opened the form.
 */
import type { Operation } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { AddressEditType, AddressSource, TolvikDiningOptionView } from '@/shared/vocabulary';
import type { AddressRouteParams } from '../common/type';
import {
  returnToFirstAddressPage,
  showFirstRestaurants,
  showHomePage,
  showRestaurants,
} from '../common/waysOn';
import { followOrganisationLink } from '../tolvikSpot/followOrganisationLink';

/** A new address closes the pages on which it was found, too. */
function returnToOpener({ source, type }: AddressRouteParams): void {
  if (type === AddressEditType.Add) {
    returnToFirstAddressPage();
    // Only the default source shows the restaurants here; any other addition, such as one for the
    // checkout, just closes its pages.
    if (source === AddressSource.Default) showRestaurants();
  }
  Navigation.goBack();
}

/** Goes where the address was completed for. */
export function* leaveForm(routeParams: AddressRouteParams): Operation {
  switch (routeParams.source) {
    case AddressSource.HomePage:
      showHomePage();
      break;
    case AddressSource.Onboarding:
      showFirstRestaurants();
      break;
    case AddressSource.TolvikSpotDeepLink:
      yield* followOrganisationLink(TolvikDiningOptionView.DELIVERY, routeParams.tolvikSpotDeeplinkParams);
      break;
    default:
      returnToOpener(routeParams);
  }
}
