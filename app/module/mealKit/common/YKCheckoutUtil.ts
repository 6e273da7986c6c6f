import { formatDeliveryDate } from './dates';
import type { YKDeliveryTimeSlotRecord } from './type';

/** "14:30" as 2:30, and "20:00" as 8. */
function formatHour(time: string): string {
  const minutes = time.slice(3, 5);
  return `${Number(time.slice(0, 2)) % 12 || 12}${Number(minutes) ? `:${minutes}` : ''}`;
}

/** 8pm */
const formatStandardDeliveryTime = (time: string): string =>
  time ? formatHour(time) + (Number(time.slice(0, 2)) < 12 ? 'am' : 'pm') : '';

/** 10-12pm */
const formatDeliveryTimeSlot = (slot: YKDeliveryTimeSlotRecord): string =>
  `${formatHour(slot.start_time)}-${formatStandardDeliveryTime(slot.end_time)}`;

export const YKCheckoutUtil = { formatDeliveryDate, formatStandardDeliveryTime, formatDeliveryTimeSlot };
