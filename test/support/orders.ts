import type { Backend } from '@backend/index';
import type { NewOrder, Order } from '@backend/world/order/order';
import { keepOrderFor } from '@backend/world/order/orders';
import { type OrderSketch, sketchedOrder } from '@backend/world/order/sampleOrders';

/** An order that Maya has placed just now, without a cart and a checkout. */
export function placeOrder(
  backend: Backend,
  sketch: Partial<OrderSketch> = {},
  more: Partial<NewOrder> = {},
): Order {
  const order = sketchedOrder(backend, 'user-maya', { restaurantIds: ['lemon-and-laurel'], ...sketch });
  return keepOrderFor(backend, 'user-maya', { ...order, ...more });
}
