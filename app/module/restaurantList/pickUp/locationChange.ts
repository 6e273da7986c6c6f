import { actionsOf, type Operation, put, type Visit } from '@/framework';
import type { CheckOrChangeAddressRequest, TolvikSpotLink } from '@/module/address/common/type';
import { ReorderPageSource } from '@/module/cart';
import { Navigation } from '@/service/Navigation';
import type { RouteVisit } from '@/service/navigation/topRouteVisit';
import {
  AddressSource,
  CheckOrChangeAddressRequest$ChangeType,
  CheckOrChangeAddressRequest$RequestSource,
  TolvikDiningOptionView,
} from '@/shared/vocabulary';
import { RLPUtil } from '../RLPUtil';

/** Where the choice of a pickup location started, and what follows it. */
export interface LocationChangeContext {
  source?: AddressSource;
  /** The order that is to be placed again there. */
  orderId?: string;
  reorderParams?: { pageSource?: ReorderPageSource };
  tolvikSpotDeeplinkParams?: TolvikSpotLink;
}

export interface LocationChange extends LocationChangeContext {
  hdrID: string;
  hdrName?: string;
}

const { PICKUP } = TolvikDiningOptionView;

export function changeRequest({ hdrID, source }: LocationChange): CheckOrChangeAddressRequest {
  const isCheckout = source === AddressSource.Checkout || source === AddressSource.Continue_To_Checkout;
  const { CHECKOUT, NORMAL } = CheckOrChangeAddressRequest$RequestSource;
  const { DINING_OPTION, HDR } = CheckOrChangeAddressRequest$ChangeType;
  return {
    request_source: isCheckout ? CHECKOUT : NORMAL,
    change_type: source === AddressSource.HDR ? DINING_OPTION : HDR,
    dining_option: PICKUP,
    address: null,
    force_update_dining_option: false,
    hdr_id: hdrID,
  };
}

// The loading mask is up when the steps below run. Pages that waited for it would come up late and in another order.

export function* orderAgain(
  { source, orderId, hdrID, hdrName = '', reorderParams }: LocationChange,
  page: RouteVisit,
): Operation {
  if (source === AddressSource.ReOrder && orderId) {
    page.close();
    yield put(
      actionsOf('cart').convertToCart({
        orderId,
        use_previous_address_or_hdr_location: false,
        hdrInfo: { id: hdrID, name: hdrName },
        pageSource: reorderParams?.pageSource ?? ReorderPageSource.HOMEPAGE,
        diningOption: PICKUP,
        orderAddress: null,
      }),
    );
  }
}

/**
 * An organisation's order can't be collected, so its customer goes on with the list.
 * @param page the page on which the location was chosen: who has left it stays where they are
 */
export function* returnToCheckout(isForOrganisation: boolean, page: Visit): Operation {
  if (isForOrganisation) {
    if (!page.isOver) RLPUtil.switchRouteAndSetDiningOption({ diningOption: PICKUP }, true);
    return;
  }
  if (!page.isOver) Navigation.switchWithoutWaiting('Checkout');
  if (!page.isOver || Navigation.isInStack('Checkout')) {
    yield put(actionsOf('checkout').getCheckoutData({ firstEnter: true, dismissScheduleError: false }));
  }
}
