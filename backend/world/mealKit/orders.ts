/*
 * Keeps the meal-kit orders of a backend in one store and selects those that a sender may see.
 * One-time orders enter through keepOrder when a cart has been paid, while a subscriber's weeks
 * enter late: mealKitOrdersOf turns those past their cut-off into orders before it lists any.
 * Lookups for a sender go through that function and so include such weeks, whereas findOrder reads
 * the store as it stands. The tests at the end derive an order's state from its box and the time
 * they are given.
 */
import { randomUUID } from 'node:crypto';
import { BackendError } from '../../BackendError';
import type { Backend } from '../../index';
import type { BackendRequest } from '../../routing';
import { accountOf, sessionOf } from '../../session';
import { cardInfo, findCard } from '../account/cards';
import { type Box, progressOf } from './boxes';
import { cutoffOf } from './cycles';
import { listedWeeksOf, orderIdOf, statusOf, subscriptionsOf, type Week } from './subscriptions';
import { type BoxAmounts, settleWeek } from './weekPrices';

interface Purchase {
  box: Box;
  amounts: BoxAmounts;
  paymentInfo: string;
  isSubscription: boolean;
}

/** A one-time order, or a subscriber's week after its cut-off. */
export interface MealKitOrder extends Purchase {
  id: string;
  number: string;
  userId: string;
  placedAt: Date;
  /** The customer has been asked about the delivery. */
  wasAsked: boolean;
  /** "true" for thumbs up. */
  deliveryRating?: string;
}

/**
 * The moment the store is created is kept as since, to tell older orders from those placed while
 * the backend runs.
 */
const createOrders = ({ clock }: Backend) => ({ since: clock.now(), byId: new Map<string, MealKitOrder>() });

export function keepOrder(
  request: BackendRequest,
  purchase: Purchase,
  { id = randomUUID(), placedAt = request.backend.clock.now() }: { id?: string; placedAt?: Date } = {},
): MealKitOrder {
  const { since, byId } = request.backend.data(createOrders);
  const userId = accountOf(request).info.user_id;
  // Numbers follow the size of the store: the first order is 70001, the third 70003. This stays
  // unique as long as orders are never removed and no id is kept twice. An order dated before the
  // store began counts as already asked about.
  const order = {
    ...purchase,
    id,
    userId,
    placedAt,
    number: String(70_001 + byId.size),
    wasAsked: placedAt < since,
  };
  byId.set(id, order);
  return order;
}

/**
 * The order's id is derived from the week, which lets the caller see that the week has been
 * converted. It is dated at the cut-off, not at the request that happens to trigger the
 * conversion.
 */
function convert(request: BackendRequest, box: Week): void {
  const card = findCard(request.backend, accountOf(request), box.payment.cardId);
  const wallet = box.payment.method === 'GOOGLE_PAY' ? 'Google Pay' : 'Apple Pay';
  const amounts = settleWeek(request, box);
  keepOrder(
    request,
    { box, amounts, paymentInfo: card ? cardInfo(card) : wallet, isSubscription: true },
    { id: orderIdOf(box), placedAt: cutoffOf(box.cycle) },
  );
}

/** The sender's orders, newest first. A guest has none. */
export function mealKitOrdersOf(request: BackendRequest): MealKitOrder[] {
  const { backend } = request;
  const now = backend.clock.now();
  const { byId } = backend.data(createOrders);
  const info = sessionOf(request).account?.info;
  const subscription = info?.has_active_yk_subscription && subscriptionsOf(backend).get(info.user_id);
  for (const week of subscription ? listedWeeksOf(subscription, now) : []) {
    // Settling must happen once for a week, so one whose order is already stored is skipped.
    if (statusOf(week, now) === 'CONVERTED' && !byId.has(orderIdOf(week))) convert(request, week);
  }
  // A map keeps insertion order, so reversing it puts the order stored last first.
  return [...byId.values()].filter(({ userId }) => userId === info?.user_id).reverse();
}

/** Anybody's order, for the controls. */
export function findOrder(backend: Backend, id: string): MealKitOrder {
  const order = backend.data(createOrders).byId.get(id);
  if (!order) throw new BackendError('NOT_FOUND', 'There is no such order', 404);
  return order;
}

/**
 * Searches only the sender's orders, so somebody else's id gets the same 404 as an unknown one.
 */
export function requireOrder(request: BackendRequest): MealKitOrder {
  const order = mealKitOrdersOf(request).find(({ id }) => id === request.params.orderId);
  if (!order) throw new BackendError('NOT_FOUND', 'There is no such order', 404);
  return order;
}

export type OrderTest = (order: MealKitOrder, now: Date) => boolean;

/** The records of the sender's orders that pass a test. */
export const listMealKits = <Row>(
  request: BackendRequest,
  test: OrderTest,
  recordOf: (order: MealKitOrder, request: BackendRequest) => Row,
): Row[] =>
  mealKitOrdersOf(request)
    .filter((order) => test(order, request.backend.clock.now()))
    .map((order) => recordOf(order, request));

const isActive: OrderTest = ({ box }, now) =>
  ['PENDING_PAYMENT', 'PAID', 'DELIVERING'].includes(progressOf(box, now).order_status);
const isDelivered: OrderTest = ({ box }, now) => progressOf(box, now).order_status === 'COMPLETE';
const needsRating: OrderTest = (order, now) => isDelivered(order, now) && !order.deliveryRating;

export const mealKitOrder = {
  isActive,
  isDelivered,
  needsRating,
  // A delivered order becomes past only once its delivery is rated; a canceled one is past at
  // once.
  isPast: (order, now) => !isActive(order, now) && !needsRating(order, now),
  wasNotAsked: (order, now) => needsRating(order, now) && !order.wasAsked,
  // Looks at the ratings of single dishes, which are independent of deliveryRating.
  hasUnratedDishes: (order, now) => isDelivered(order, now) && order.box.lines.some(({ rating }) => !rating),
} satisfies Record<string, OrderTest>;
