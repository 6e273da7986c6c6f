import { DateUtil } from '@/shared/DateUtil';
import type { Maybe } from '@/shared/format/Maybe';
import { MobileOrderStatusView, TolvikDiningOptionView } from '@/shared/vocabulary';
import {
  HDR_DELIVER_STATUS_TITLE_MAP,
  HDR_PICKUP_STATUS_TITLE_MAP,
  type OrderStatusRecord,
  type StatusTitleMap,
} from './type';

interface Progress {
  current_status: string;
  dining_option?: Maybe<TolvikDiningOptionView>;
}

type ByStatus<Value> = Readonly<Record<string, Value | undefined>>;

const { CANCELED, COMPLETE, DELIVERED, DELIVERING, PAYMENT_FAILED, PICKUP_COMPLETE } = MobileOrderStatusView;

/** Every status that isn't listed counts as the first step. */
const steps: ByStatus<{ delivery: number; pickup: number }> = {
  IN_COOKING: { delivery: 2, pickup: 2 },
  IN_PROGRESS: { delivery: 2, pickup: 2 },
  PACKING: { delivery: 2, pickup: 2 },
  FOOD_IS_READY: { delivery: 2, pickup: 3 },
  READY_FOR_PICKUP: { delivery: 2, pickup: 3 },
  PICKUP_COMPLETE: { delivery: 3, pickup: 3 },
  DELIVERING: { delivery: 3, pickup: 3 },
  IN_TRANSIT: { delivery: 3, pickup: 3 },
  PARKING: { delivery: 3, pickup: 3 },
  ARRIVED: { delivery: 3, pickup: 3 },
  COMPLETE: { delivery: 4, pickup: 3 },
  DELIVERED: { delivery: 4, pickup: 3 },
};

/** A status without a title of its own takes that of its step's usual status. */
const usualStatuses = {
  delivery: ['PAID', 'IN_COOKING', 'DELIVERING', 'COMPLETE'],
  pickup: ['PAID', 'IN_COOKING', 'READY_FOR_PICKUP'],
} as const;

const titles: Record<'delivery' | 'pickup', StatusTitleMap> = {
  delivery: HDR_DELIVER_STATUS_TITLE_MAP,
  pickup: HDR_PICKUP_STATUS_TITLE_MAP,
};

const stoppedTitles: ByStatus<string> = { [CANCELED]: 'Order canceled', [PAYMENT_FAILED]: 'Payment failed' };

const endings: readonly string[] = [COMPLETE, DELIVERED, CANCELED, PAYMENT_FAILED];

const isPickup = ({ dining_option }: Pick<Progress, 'dining_option'>): boolean =>
  dining_option === TolvikDiningOptionView.PICKUP;

const kindOf = (order: Progress) => (isPickup(order) ? 'pickup' : 'delivery');

const hasEnded = (status: string): boolean => endings.includes(status);

/** From 1; 0 for an order that was cancelled or couldn't be paid. */
const getStep = (order: Progress): number =>
  stoppedTitles[order.current_status] ? 0 : (steps[order.current_status]?.[kindOf(order)] ?? 1);

/** False once the food is delivered or waits at the counter. */
const isUnderWay = (order: Progress): boolean =>
  !hasEnded(order.current_status) && getStep(order) < usualStatuses[kindOf(order)].length;

function getTitle(order: Progress): string {
  const kind = kindOf(order);
  const status = usualStatuses[kind][getStep(order) - 1];
  return (status ? titles[kind][status]?.title : stoppedTitles[order.current_status]) ?? '';
}

/** "by 6:30-6:45pm" or "Tue, 11:15-11:30am"; empty without an estimate. */
function getEstimateText(order: OrderStatusRecord): string {
  const hours = DateUtil.getEstimatedHours({
    timeLower: order.customer_facing_estimated_delivery_time_lower,
    timeUpper: order.customer_facing_estimated_delivery_time_upper,
  });
  const day = order.schedule_time_slot?.start_time;
  const dayWord = !day || DateUtil.checkIsToday(day) ? 'by' : `${DateUtil.getWeekday(day, true)},`;
  return hours && `${dayWord} ${hours}`;
}

function showDeliveryMapView(order: Maybe<OrderStatusRecord>): boolean {
  if (!order) return false;
  const { current_status: status, dining_option, shipping_address } = order;
  if (status === COMPLETE) return !!shipping_address?.corporate_client_id;
  return (
    dining_option === TolvikDiningOptionView.DELIVERY && (status === PICKUP_COMPLETE || status === DELIVERING)
  );
}

export const OrderStatusUtil = {
  isPickup,
  hasEnded,
  isUnderWay,
  getStep,
  getTitle,
  getEstimateText,
  showDeliveryMapView,
};
