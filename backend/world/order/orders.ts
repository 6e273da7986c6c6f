/*
 * Keeps a backend's orders in one list and finds them again by id or by account. The list starts
 * with the sample orders and grows as paid orders are pushed onto it, so every lookup has to go
 * through the same array from backend.data. Request-based functions take the user id from the
 * session, while findOrder checks no owner.
 */
import { ErrorCode } from '@/service/ErrorCode';
import { BackendError } from '../../BackendError';
import type { Backend } from '../../index';
import type { BackendRequest } from '../../routing';
import { accountOf } from '../../session';
import type { NewOrder, Order } from './order';
import { sampleOrders } from './sampleOrders';

const FIRST_NUMBER = 48_210;

type Placed = NewOrder & Pick<Order, 'userId' | 'placedAt'> & Partial<Order>;

/**
 * The placed fields are spread last, so they override the defaults: a sample keeps its own id,
 * such as order-maya-slow-loaf, but still gets its number from the count.
 */
function orderOf(placed: Placed, count: number): Order {
  const number = String(FIRST_NUMBER + count);
  return {
    id: `order-${number}`,
    number,
    stoppedAs: null,
    rating: { isShown: false, answers: [], items: new Map() },
    pushToken: null,
    ...placed,
  };
}

const createOrders = (backend: Backend): Order[] => sampleOrders(backend).map(orderOf);

export const allOrdersOf = (backend: Backend): Order[] => backend.data(createOrders);

export function keepOrderFor(backend: Backend, userId: string, newOrder: NewOrder): Order {
  const orders = allOrdersOf(backend);
  // The length is read before the push. With the 14 samples in the list, the next order gets 48210
  // + 14 = 48224. Removing orders from the list would make numbers repeat.
  const order = orderOf({ ...newOrder, userId, placedAt: backend.clock.now() }, orders.length);
  orders.push(order);
  return order;
}

/** Keeps an order that has been paid, for the account that sent the request. */
export const keepOrder = (request: BackendRequest, newOrder: NewOrder): Order =>
  keepOrderFor(request.backend, accountOf(request).info.user_id, newOrder);

/** The orders of the account that sent the request, the newest first. */
export function ordersOf(request: BackendRequest): Order[] {
  const { user_id } = accountOf(request).info;
  return allOrdersOf(request.backend)
    .filter(({ userId }) => userId === user_id)
    .toSorted((a, b) => b.placedAt.getTime() - a.placedAt.getTime());
}

export function findOrder(backend: Backend, id: string | undefined): Order {
  const order = allOrdersOf(backend).find((one) => one.id === id);
  if (!order) throw new BackendError('NOT_FOUND', 'There is no such order', 404);
  return order;
}

/** The order that the path names as `:orderId`; throws when it belongs to another account. */
export function requireOrder(request: BackendRequest, id = request.params.orderId): Order {
  const order = findOrder(request.backend, id);
  if (order.userId !== accountOf(request).info.user_id) throw new BackendError(ErrorCode.CONFLICT_USER);
  return order;
}
