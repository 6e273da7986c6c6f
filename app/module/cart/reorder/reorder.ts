/*
 * Turns a past order into the current cart in two steps. A check asks the backend whether the
 * order can go to the same place again; if so, the conversion follows at once, otherwise a sheet
 * opens and the operation ends, leaving the conversion to the sheet's buttons. Both conversions
 * note the visit of the page they start from and pass it to `finishReorder`, which reloads the
 * cart, then opens it or reports why not. Local orders have their own requests and error handling
 * but share that ending.
 */
import {
  actionsOf,
  call,
  dispatchSilently,
  getRootState,
  type Operation,
  requestDuring,
  type Visit,
} from '@/framework';
import { TolvikOrderWebService } from '@/service/api/TolvikOrderWebService';
import { carryOn } from '@/service/carryOn';
import { topRouteVisit } from '@/service/navigation/topRouteVisit';
import { SessionService } from '@/service/SessionService';
import { change } from '@/service/unknownOutcome';
import { TolvikDiningOptionView } from '@/shared/vocabulary';
import { CartEvent } from '../CartEvent';
import { handleLocalReorderError } from '../errors';
import type {
  ConvertToCartParams,
  LocalConvertToCartParams,
  ReorderConvertRecord,
  ReorderParams,
} from '../type';
import { cartErrorHandle } from './cartErrorHandle';
import { hdrInfoOf, openReorderedCart } from './navigation';
import { showLocalLocationSheet, showLocationSheet } from './sheets';

const { DELIVERY, PICKUP } = TolvikDiningOptionView;

/** Puts a past order into the cart, or first asks where to, when it can't go where it went before. */
export function* checkReorderDiningOption({ orderId, pageSource }: ReorderParams): Operation {
  const hdr_id = getRootState().app.main.currentHdrItem?.id ?? null;
  const checkResponse = yield* requestDuring(topRouteVisit(), () =>
    TolvikOrderWebService.checkReorderDiningOption(orderId, { hdr_id }),
  );
  if (!checkResponse) return;
  const { dining_option: diningOption, order_address: orderAddress, order_hdr_info } = checkResponse;
  const reorder = { orderId, pageSource, orderAddress, hdrInfo: hdrInfoOf(order_hdr_info) };
  // What the sheet would ask about. Without it there is nothing to ask, so a delivery with no
  // `order_address` is converted directly even if `same_address_or_hdr_location` is false.
  const place = diningOption === PICKUP ? order_hdr_info : orderAddress;
  // Comes first, because the location sheet would otherwise offer an address that can't be used.
  if (checkResponse.order_tolvik_spot_ineligible && orderAddress) {
    cartErrorHandle.tolvikSpotIneligible({ ...reorder, orderAddress, tolvikSpotBasicInfo: orderAddress });
  } else if (!checkResponse.same_address_or_hdr_location && place) {
    showLocationSheet({ orderId, pageSource, checkResponse });
  } else {
    yield* convertToCart({ ...reorder, diningOption, use_previous_address_or_hdr_location: true });
  }
}

/** The same for an order from a Local restaurant. */
export function* checkLocalReorderDiningOption({ orderId, pageSource }: ReorderParams): Operation {
  const current = getRootState().app.main.currentHdrItem;
  try {
    const checkResponse = yield* requestDuring(topRouteVisit(), () =>
      TolvikOrderWebService.checkReorderTolvikLocal(orderId, { hdr_id: current?.id || null }),
    );
    if (!checkResponse) return;
    const { dining_option: diningOption, same_address } = checkResponse;
    if (diningOption === DELIVERY && !same_address) {
      showLocalLocationSheet({ orderId, pageSource, checkResponse });
      return;
    }
    // A pickup is converted for the customer's current location, not the past order's. For a
    // delivery both `hdr_id` and `hdr_name` are null.
    const location = diningOption === PICKUP ? current : null;
    yield* localConvertToCart({
      orderId,
      pageSource,
      diningOption,
      use_previous_address_or_location: true,
      hdr_id: location?.id ?? null,
      hdr_name: location?.name ?? null,
    });
  } catch (error) {
    // Errors of the conversion end up here as well, since `yield*` runs it inside the `try`. A
    // conversion started by its own action doesn't pass through this handler.
    handleLocalReorderError(error);
  }
}

export function* convertToCart(params: ConvertToCartParams): Operation {
  const { orderId, hdrInfo, orderAddress, diningOption, use_previous_address_or_hdr_location } = params;
  // Taken before the request, because another page may be on top by the time the response comes.
  const page = topRouteVisit();
  const request = { use_previous_address_or_hdr_location, hdr_id: hdrInfo?.id ?? null };
  // The `void` in the last argument lets the reload run beside the operation instead of holding it
  // up.
  const response = yield* change(
    page,
    () => TolvikOrderWebService.convertToCart(orderId, request),
    () => void reloadCart(diningOption),
  );
  // The conversion can find the address ineligible too. It then returns before `finishReorder`, so
  // the cart is neither reloaded nor opened.
  if (response?.order_tolvik_spot_ineligible && orderAddress) {
    cartErrorHandle.tolvikSpotIneligible({ ...params, orderAddress, tolvikSpotBasicInfo: orderAddress });
    return;
  }
  if (response?.can_reorder) {
    CartEvent.addToCart({ ...params, response, membership: getRootState().app.user.membership });
  }
  yield* finishReorder({ ...params, response, page });
}

export function* localConvertToCart(params: LocalConvertToCartParams): Operation {
  const { orderId, hdr_id, hdr_name, use_previous_address_or_location, diningOption } = params;
  const page = topRouteVisit();
  const request = { use_previous_address_or_location, hdr_id };
  const response = yield* change(
    page,
    () => TolvikOrderWebService.tolvikLocalConvertToCart(orderId, request),
    () => void reloadCart(diningOption),
  );
  // `finishReorder` takes the location as one object, while the Local parameters carry id and name
  // apart.
  const hdrInfo = diningOption === PICKUP ? { id: hdr_id ?? '', name: hdr_name ?? '' } : null;
  yield* finishReorder({ ...params, response, page, hdrInfo });
}

/**
 * The summary is only dispatched, but the address is awaited, so the session has it before
 * `finishReorder` opens the cart. `carryOn` keeps a failed refresh from ending the reorder. A
 * pickup doesn't deliver to an address and skips it.
 */
async function reloadCart(diningOption: TolvikDiningOptionView): Promise<void> {
  dispatchSilently(actionsOf('cart').getCartSummary());
  // The backend may have moved the session to the past order's address.
  if (diningOption !== PICKUP) await carryOn('REORDER', () => SessionService.refreshAddress());
}

interface Reorder extends Pick<ConvertToCartParams, 'pageSource' | 'diningOption' | 'hdrInfo'> {
  /** Undefined when the customer went back before it came. */
  response: ReorderConvertRecord | undefined;
  page: Visit;
}

/** A customer who has gone back isn't followed to another page, but the order may be in the cart all the same. */
function* finishReorder({ response, page, pageSource, diningOption, hdrInfo }: Reorder): Operation {
  // Once the visit is over there may be no response to tell whether the backend converted the
  // order, so the cart is reloaded without knowing.
  if (page.isOver || response?.can_reorder) yield* call(reloadCart, diningOption);
  // `isOver` is read again because the customer may also go back during the reload.
  if (page.isOver || !response) return;
  // False when the customer has to be told something first, such as that a restaurant has closed.
  // The cart then isn't opened from here.
  if (cartErrorHandle.reorderValidator({ response, pageSource })) {
    openReorderedCart(pageSource);
  } else {
    CartEvent.reorderErrorMessageShown({ pageSource, response, hdrInfo });
  }
}
