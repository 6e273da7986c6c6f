import type { ActiveOrderRecord } from '@/module/order/history/type';
import { TolvikCartWebService } from '@/service/api/TolvikCartWebService';
import { TolvikOrderWebService } from '@/service/api/TolvikOrderWebService';
import { ErrorCode } from '@/service/ErrorCode';
import type { OutcomeLookup, Recovered } from '@/service/unknownOutcome';
import type { Maybe } from '@/shared/format/Maybe';
import type { CheckoutDataRecord, PlaceOrderResponse } from '../type';

export type AcceptedOrder = PlaceOrderResponse & Recovered;

const restaurantIds = (restaurants: Maybe<readonly { restaurant_id: string }[]>): string =>
  (restaurants ?? [])
    .map(({ restaurant_id }) => restaurant_id)
    .sort()
    .join();

const isMadeFrom = (summary: CheckoutDataRecord, order: ActiveOrderRecord): boolean =>
  order.dining_option === summary.dining_option &&
  restaurantIds(order.restaurants) === restaurantIds(summary.cart_restaurants);

interface CartToOrder<Order> {
  id: string;
  /** Loads the customer's present cart. */
  load: () => Promise<Maybe<{ cart_id: string }>>;
  /** Lists the orders in progress that can have been made from it. */
  listOrders: () => Promise<Order[]>;
}

/** An accepted order takes its cart with it, and is then the newest. */
export async function findOrder<Order extends { order_date?: Date }>(
  cart: CartToOrder<Order>,
): Promise<Order | undefined> {
  if ((await cart.load())?.cart_id === cart.id) return undefined;
  const orders = await cart.listOrders();
  return orders.sort((one, other) => Number(other.order_date) - Number(one.order_date))[0];
}

export const lookupOf = (summary: CheckoutDataRecord): OutcomeLookup<AcceptedOrder> => ({
  alreadyDone: [ErrorCode.CART_NOT_FOUND, ErrorCode.ORDER_ALREADY_EXISTED],
  async find() {
    const order = await findOrder({
      id: summary.cart_id,
      load: () => TolvikCartWebService.getBanner(),
      listOrders: async () =>
        (await TolvikOrderWebService.listActive()).orders.filter((order) => isMadeFrom(summary, order)),
    });
    return order && { order_id: order.id, order_date: order.order_date, isRecovered: true };
  },
});
