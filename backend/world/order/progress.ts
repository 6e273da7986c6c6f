import type { OrderFulfillmentRecord } from '@/module/order/status/type';
import type { Coordinate } from '@/shared/Coordinate';
import { MobileOrderStatusView } from '@/shared/vocabulary/order';
import { locationOf } from '../restaurant/listings';
import type { Order } from './order';

type Stage = readonly [fromSecond: number, status: MobileOrderStatusView];

const { PAID, IN_COOKING, READY_FOR_PICKUP, PICKUP_COMPLETE, DELIVERING, COMPLETE } = MobileOrderStatusView;

// In seconds after the kitchen starts on an order; short enough to watch.
const COOKS = 30;
const LEAVES = 120;
const ENDS = 240;

const MINUTE = 60_000;

const deliveryStages: readonly Stage[] = [
  [COOKS, IN_COOKING],
  [LEAVES - 20, READY_FOR_PICKUP],
  [LEAVES - 10, PICKUP_COMPLETE],
  [LEAVES, DELIVERING],
  [ENDS, COMPLETE],
];

const pickupStages: readonly Stage[] = [
  [COOKS, IN_COOKING],
  [LEAVES, READY_FOR_PICKUP],
  [ENDS, COMPLETE],
];

const secondsUntilDue = ({ address }: Order): number => (address ? ENDS : LEAVES);

/** A scheduled order is started so that it is due when its slot begins. */
const startOf = (order: Order): number =>
  order.timeSlot
    ? order.timeSlot.start_time.getTime() - secondsUntilDue(order) * 1000
    : (order.heldUntil ?? order.placedAt).getTime();

const secondsSinceStart = (order: Order, now: Date): number => (now.getTime() - startOf(order)) / 1000;

export const endOf = (order: Order): Date => new Date(startOf(order) + ENDS * 1000);

export function statusOf(order: Order, now: Date): MobileOrderStatusView {
  const stages = order.address ? deliveryStages : pickupStages;
  return order.stoppedAs ?? stages.findLast(([from]) => from <= secondsSinceStart(order, now))?.[1] ?? PAID;
}

export const isComplete = (order: Order, now: Date): boolean => statusOf(order, now) === COMPLETE;

export const isActive = (order: Order, now: Date): boolean => !order.stoppedAs && !isComplete(order, now);

/** An order can be changed or cancelled until the kitchen cooks it. */
export const isChangeable = (order: Order, now: Date): boolean => statusOf(order, now) === PAID;

/** This kitchen is quicker than anybody can fill in a form, so it waits once for a customer who turns to support. */
export function holdOrder(order: Order, now: Date): void {
  if (isChangeable(order, now)) order.heldUntil ??= new Date(now.getTime() + 5 * MINUTE);
}

export function estimateOf(order: Order): { lower: Date; upper: Date } {
  const due = startOf(order) + secondsUntilDue(order) * 1000;
  return { lower: new Date(due), upper: order.timeSlot?.end_time ?? new Date(due + 5 * MINUTE) };
}

export const fulfillmentOf = (order: Order, now: Date): OrderFulfillmentRecord => ({
  current_status: statusOf(order, now),
  customer_facing_estimated_delivery_time_lower: estimateOf(order).lower,
  customer_facing_estimated_delivery_time_upper: estimateOf(order).upper,
});

/** The courier drives in a straight line. */
export function courierOf(order: Order, now: Date): Coordinate | null {
  const status = statusOf(order, now);
  const to = order.address;
  if (!to || (status !== PICKUP_COMPLETE && status !== DELIVERING)) return null;
  const from = locationOf(order.lines[0].restaurant, order);
  const share = Math.max(0, (secondsSinceStart(order, now) - LEAVES) / (ENDS - LEAVES));
  return {
    longitude: from.longitude + (to.longitude - from.longitude) * share,
    latitude: from.latitude + (to.latitude - from.latitude) * share,
  };
}
