import type {
  DateOnly,
  YKConvertedOrderRecord,
  YKDeliveryTimeSlotRecord,
} from '@/module/mealKit/common/type';
import type { AddressRecord } from '@/service/api/records/address';
import type { YKSubscriptionPaymentMethodView } from '@/shared/vocabulary/mealKit';
import type { MobileOrderStatusView } from '@/shared/vocabulary/order';
import { type Cycle, momentOf } from './cycles';
import type { Line } from './lines';

export interface BoxPayment {
  method: YKSubscriptionPaymentMethodView;
  /** Null for a wallet. */
  cardId: string | null;
}

const TROUBLES = {
  captureFailed: 'PENDING_PAYMENT',
  paymentFailed: 'PAYMENT_FAILED',
  canceled: 'CANCELED',
  canceledBySystem: 'CANCELED',
  undeliverable: 'DELIVERING',
} as const satisfies Record<string, MobileOrderStatusView>;

/** One delivery: a one-time order, or a subscriber's week. */
export interface Box {
  cycle: Cycle;
  lines: Line[];
  deliveryDate: DateOnly;
  /** Null for the standard delivery time. */
  timeSlot: YKDeliveryTimeSlotRecord | null;
  address: AddressRecord;
  payment: BoxPayment;
  promotionCode: string | null;
  /** What holds the box up, whatever the time. */
  trouble?: keyof typeof TROUBLES;
}

export const STANDARD_DELIVERY_TIME = '20:00';

const LEAVES_AT = '08:00';

/** A box arrives this long before its latest time. */
const EARLY = 55 * 60 * 1000;

/** Where an ordered box is by the clock. */
export function progressOf(box: Box, now: Date): Omit<YKConvertedOrderRecord, 'order_id'> {
  const { deliveryDate, timeSlot, trouble } = box;
  const latest = momentOf(deliveryDate, timeSlot?.end_time ?? STANDARD_DELIVERY_TIME);
  const arrival = new Date(latest.getTime() - EARLY);
  const beforeArrival = now < momentOf(deliveryDate, LEAVES_AT) ? 'PAID' : 'DELIVERING';
  const isDelivered = !trouble && now >= arrival;
  const untroubled = isDelivered ? 'COMPLETE' : beforeArrival;
  return {
    order_status: trouble ? TROUBLES[trouble] : untroubled,
    capture_failed: trouble === 'captureFailed',
    canceled_by_system: trouble === 'canceledBySystem',
    all_package_delivery_failed: trouble === 'undeliverable',
    show_item_rating: isDelivered,
    estimated_delivery_time_lower: timeSlot ? momentOf(deliveryDate, timeSlot.start_time) : latest,
    estimated_delivery_time_upper: latest,
    actual_delivery_time: isDelivered ? arrival : null,
  };
}
