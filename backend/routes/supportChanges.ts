/*
 * Lets a customer change an order that is still under way: its address, its dining option, or
 * whether it goes ahead at all. Most routes pass through orderUnderChange, which finds the order
 * and holds it before the change is previewed or made. The tip options and the cancellation use
 * requireOrder alone and hold nothing.
 */
import type {
  ChangeDiningOptionPreviewRequest,
  ChangeDiningOptionSubmitRequest,
  SelfServiceAddressRecord,
} from '@/module/support/type';
import type { AddressRecord } from '@/service/api/records/address';
import type { Coordinate } from '@/shared/Coordinate';
import type { BackendRequest, Routes } from '../routing';
import { isSameAddress, savedAddressesOf } from '../world/address/savedAddresses';
import type { Order } from '../world/order/order';
import { requireOrder } from '../world/order/orders';
import { holdOrder } from '../world/order/progress';
import { tipOptionsOf } from '../world/order/tips';
import {
  cancelOrder,
  cancelReasons,
  changeDeliveryInfo,
  checkZone,
  isInZoneOf,
  previewSwitch,
  submitSwitch,
} from '../world/support/changes';

/**
 * Adds the order's id to a body, since these routes name the order there and not in the path.
 */
type OrderRequest<Body = object> = BackendRequest<Body & { order_id: string }>;

/**
 * Arguments are evaluated from left to right, so in the routes below the order is held before the
 * clock is read again or the change function runs.
 */
function orderUnderChange(request: OrderRequest): Order {
  const order = requireOrder(request, request.body.order_id);
  holdOrder(order, request.backend.clock.now());
  return order;
}

function listAddresses(request: OrderRequest): { addresses: SelfServiceAddressRecord[] } {
  const order = orderUnderChange(request);
  // An order without an address makes every entry not current, and isSameAddress is then not
  // called. Whether an address is in the zone is worked out for this order at the present time.
  return {
    addresses: savedAddressesOf(request).map((address) => ({
      ...address,
      in_hdr: isInZoneOf(order, address, request.backend.clock.now()),
      current: !!order.address && isSameAddress(address, order.address),
    })),
  };
}

/**
 * Appended after the order's own tip options, so declining is the last choice.
 */
const noTip = { tip_type: 'NONE', tip_type_value: null, amount: 0, name: 'None' } as const;

/**
 * The address preview returns just the order's id, yet it still holds the order. The tip route
 * takes its id from the query, as a GET request has no body here.
 */
export const supportChangeRoutes = {
  'PUT /self-service/list/address': listAddresses,
  'PUT /self-service/active-order/location-check': (request: OrderRequest<{ location: Coordinate }>) =>
    checkZone(orderUnderChange(request), request.body.location, request.backend.clock.now()),
  'GET /tip/option': (request) => ({
    tip_options: [...tipOptionsOf(requireOrder(request, request.query.order_id)), noTip],
  }),
  'PUT /self-service/active-order/change-dining-option/preview': (
    request: BackendRequest<ChangeDiningOptionPreviewRequest>,
  ) => previewSwitch(request, orderUnderChange(request)),
  'POST /self-service/active-order/change-dining-option/submit': (
    request: BackendRequest<ChangeDiningOptionSubmitRequest>,
  ) => submitSwitch(request, orderUnderChange(request)),
  'PUT /self-service/active-order/change-delivery-address/preview': (request: OrderRequest) => ({
    order_id: orderUnderChange(request).id,
  }),
  'PUT /self-service/change-delivery-info': (request: OrderRequest<{ address: AddressRecord }>) =>
    changeDeliveryInfo(request, orderUnderChange(request), request.body.address),
  'GET /order/cancel-reason-survey': () => ({ cancel_reason_surveys: cancelReasons }),
  'PUT /v3/order/:orderId/cancel': (request) => cancelOrder(request, requireOrder(request)),
} satisfies Routes;
