import type { YKDeliveryTimeSlotRecord } from '@/module/mealKit/common/type';
import type { Backend } from '../../index';
import { weekTimeSlots } from './weekPrices';

const createBookedSlots = () => new Set<string>();

/** The ids of the time slots that other customers have filled. */
export const bookedSlotsOf = (backend: Backend): Set<string> => backend.data(createBookedSlots);

export const timeSlotsOf = (backend: Backend): YKDeliveryTimeSlotRecord[] =>
  weekTimeSlots.map((slot) => (bookedSlotsOf(backend).has(slot.id) ? { ...slot, capacity: 0 } : slot));

export const openSlotsOf = (backend: Backend): YKDeliveryTimeSlotRecord[] =>
  timeSlotsOf(backend).filter(({ capacity }) => capacity);

/** Why that slot can't be had; null when it can, and for the standard delivery time. */
export function timeIssueOf(backend: Backend, slotId: string | null | undefined) {
  const open = openSlotsOf(backend);
  if (!slotId || open.some(({ id }) => id === slotId)) return null;
  return open.length === 0 ? 'NO_MORE_DELIVERY_TIME_AVAILABLE' : 'SELECTED_DELIVERY_TIME_NO_LONGER_AVAILABLE';
}
