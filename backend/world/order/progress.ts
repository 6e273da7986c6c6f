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
    : order.placedAt.getTime();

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

export function estimateOf(order: Order): { lower: Date; upper: Date } {
  const due = startOf(order) + secondsUntilDue(order) * 1000;
  return { lower: new Date(due), upper: order.timeSlot?.end_time ?? new Date(due + 5 * MINUTE) };
}

export const fulfillmentOf = (order: Order, now: Date): OrderFulfillmentRecord => ({
  current_status: statusOf(order, now),
  customer_facing_estimated_delivery_time_lower: estimateOf(order).lower,
  customer_facing_estimated_delivery_time_upper: estimateOf(order).upper,
});

/** The courier drives east or west first and then north or south, as the streets run. */
export function courierOf(order: Order, now: Date): Coordinate | null {
  const status = statusOf(order, now);
  const to = order.address;
  if (!to || (status !== PICKUP_COMPLETE && status !== DELIVERING)) return null;
  const from = locationOf(order.lines[0].restaurant, order);
  const [east, north] = [to.longitude - from.longitude, to.latitude - from.latitude];
  const share = Math.max(0, (secondsSinceStart(order, now) - LEAVES) / (ENDS - LEAVES));
  const driven = share * (Math.abs(east) + Math.abs(north));
  return {
    longitude: from.longitude + Math.sign(east) * Math.min(driven, Math.abs(east)),
    latitude: from.latitude + Math.sign(north) * Math.max(0, driven - Math.abs(east)),
  };
}
