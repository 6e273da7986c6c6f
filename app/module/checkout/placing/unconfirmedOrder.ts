import { getRootState } from '@/framework';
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

type Cart = Maybe<{ cart_id: string; cart_updated_time: Date }>;

interface OrderedCart<Order> {
  id: string;
  /** As the app knew the customer's cart before the order. */
  held: Cart;
  /** Loads the cart that the customer has now. */
  load: () => Promise<Cart>;
  /** Lists the orders in progress that can have been made from it. */
  listOrders: () => Promise<Order[]>;
}

/** An accepted order takes its cart with it. It is then the newest, and no older than what was in the cart. */
export async function findOrder<Order extends { order_date: Date }>(
  cart: OrderedCart<Order>,
): Promise<Order | undefined> {
  if ((await cart.load())?.cart_id === cart.id) return undefined;
  const filledAt = cart.held?.cart_id === cart.id ? cart.held.cart_updated_time : new Date(0);
  const orders = (await cart.listOrders()).filter(({ order_date }) => order_date >= filledAt);
  return orders.sort((one, other) => other.order_date.getTime() - one.order_date.getTime())[0];
}

/** Called before the order is sent. */
export function lookupOf(summary: CheckoutDataRecord): OutcomeLookup<AcceptedOrder> {
  const cart = {
    id: summary.cart_id,
    held: getRootState().app.cart.cartInfo,
    load: () => TolvikCartWebService.getBanner(),
    listOrders: async () =>
      (await TolvikOrderWebService.listActive()).orders.filter((order) => isMadeFrom(summary, order)),
  };
  return {
    alreadyDone: [ErrorCode.CART_NOT_FOUND, ErrorCode.ORDER_ALREADY_EXISTED],
    async find() {
      const order = await findOrder(cart);
      return order && { order_id: order.id, order_date: order.order_date, isRecovered: true };
    },
  };
}
