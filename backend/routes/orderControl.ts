import type { BackendRequest, Routes } from '../routing';
import type { Order } from '../world/order/order';
import { findOrder, keepOrderFor } from '../world/order/orders';
import { type OrderSketch, sketchedOrder } from '../world/order/sampleOrders';

/** Places an order for the account with this first name, without a cart and a payment. */
function placeOrder({ backend, body }: BackendRequest<OrderSketch & { account: string }>) {
  const userId = `user-${body.account}`;
  return { id: keepOrderFor(backend, userId, sketchedOrder(backend, userId, body)).id };
}

/** The kitchen cancels the order, or its payment fails. */
function stopOrder({ backend, body }: BackendRequest<{ id: string; status: Order['stoppedAs'] }>): void {
  findOrder(backend, body.id).stoppedAs = body.status;
}

export const orderControlRoutes = {
  'POST /_control/orders': placeOrder,
  'PUT /_control/orders': stopOrder,
} satisfies Routes;
