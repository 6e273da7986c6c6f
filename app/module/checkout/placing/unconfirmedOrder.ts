import type { ActiveOrderRecord } from '@/module/order/history/type';
import { TolvikOrderWebService } from '@/service/api/TolvikOrderWebService';
import { ErrorCode } from '@/service/ErrorCode';
import { askInTime, type OutcomeLookup, type Recovered } from '@/service/unknownOutcome';
import type { Maybe } from '@/shared/format/Maybe';
import type { CheckoutDataRecord, PlaceOrderResponse } from '../type';

export type AcceptedOrder = PlaceOrderResponse & Recovered;

const listActiveOrders = async (): Promise<ActiveOrderRecord[]> =>
  (await TolvikOrderWebService.listActive()).orders;

/** Resolves to undefined when the list doesn't come in time. */
export const loadActiveOrders = () => askInTime(listActiveOrders);

const restaurantIds = (restaurants: Maybe<readonly { restaurant_id: string }[]>): string =>
  (restaurants ?? [])
    .map(({ restaurant_id }) => restaurant_id)
    .sort()
    .join();

const isMadeFrom = (summary: CheckoutDataRecord, order: ActiveOrderRecord): boolean =>
  order.dining_option === summary.dining_option &&
  restaurantIds(order.restaurants) === restaurantIds(summary.cart_restaurants);

/**
 * Finds the order among those in progress. Ids tell it from the earlier ones, since the phone's clock may be wrong; when
 * those are unknown, it isn't looked for.
 */
export const lookupOf = (
  summary: CheckoutDataRecord,
  earlierOrders: readonly ActiveOrderRecord[] | undefined,
): OutcomeLookup<AcceptedOrder> => ({
  // An accepted order takes the cart with it.
  alreadyDone: [ErrorCode.CART_NOT_FOUND, ErrorCode.ORDER_ALREADY_EXISTED],
  pauses: earlierOrders ? undefined : [],
  find: async () => {
    const isNew = (order: ActiveOrderRecord) => !earlierOrders?.some(({ id }) => id === order.id);
    const order = (await listActiveOrders()).find((one) => isNew(one) && isMadeFrom(summary, one));
    return order && { order_id: order.id, order_date: order.order_date, isRecovered: true };
  },
});
