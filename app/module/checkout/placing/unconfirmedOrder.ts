import { APIException, NetworkConnectionException } from '@/framework';
import type { ActiveOrderRecord } from '@/module/order/history/type';
import { TolvikOrderWebService } from '@/service/api/TolvikOrderWebService';
import { ErrorCode } from '@/service/ErrorCode';
import { responseErrorCode } from '@/service/responseErrorCode';
import { withTimeLimit } from '@/service/withTimeLimit';
import type { CheckoutDataRecord, PlaceOrderResponse } from '../type';
import type { SentOrder } from './afterOrder';

/** An order that was sent, and of which the app doesn't know whether the backend has accepted it. */
export interface UnconfirmedOrder extends SentOrder {
  /** The customer's orders that were in progress before. */
  earlierOrders: readonly ActiveOrderRecord[];
}

/** The backend may still be working on the order. All lookups together must end before a pay sheet times out. */
const PAUSES_BEFORE_LOOKUPS = [0, 1000, 1500];
const LOOKUP_TIME_LIMIT = 4000;

/** An accepted order takes the cart with it. */
export function isCartGone(error: unknown): boolean {
  const code = responseErrorCode(error);
  return code === ErrorCode.CART_NOT_FOUND || code === ErrorCode.ORDER_ALREADY_EXISTED;
}

/** A missing cart counts too: the phone's network layer may repeat a request whose connection was cut. */
export const mayBeAccepted = (error: unknown): boolean =>
  error instanceof NetworkConnectionException ||
  (error instanceof APIException && error.statusCode >= 500) ||
  isCartGone(error);

/** Never fails: resolves to undefined when the list doesn't come in time. */
export const loadActiveOrders = (): Promise<ActiveOrderRecord[] | undefined> =>
  withTimeLimit(
    TolvikOrderWebService.listActive()
      .then(({ orders }) => orders)
      .catch(() => undefined),
    LOOKUP_TIME_LIMIT,
    () => undefined,
  );

const restaurantIds = (restaurants: readonly { restaurant_id: string }[] | null): string =>
  (restaurants ?? [])
    .map(({ restaurant_id }) => restaurant_id)
    .sort()
    .join();

const isMadeFrom = (summary: CheckoutDataRecord, order: ActiveOrderRecord): boolean =>
  order.dining_option === summary.dining_option &&
  restaurantIds(order.restaurants) === restaurantIds(summary.cart_restaurants);

/** Looks for the order among those in progress. Ids tell new from old, since the phone's clock may be wrong. */
export async function findOrder({
  summary,
  earlierOrders,
}: UnconfirmedOrder): Promise<PlaceOrderResponse | undefined> {
  const isNew = (order: ActiveOrderRecord) => !earlierOrders.some(({ id }) => id === order.id);
  for (const pause of PAUSES_BEFORE_LOOKUPS) {
    await new Promise<void>((resolve) => setTimeout(resolve, pause));
    const order = (await loadActiveOrders())?.find((one) => isNew(one) && isMadeFrom(summary, one));
    if (order) return { order_id: order.id, order_date: order.order_date };
  }
  return undefined;
}
