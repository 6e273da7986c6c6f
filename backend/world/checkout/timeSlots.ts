/*
 * Generates the half-hour slots a cart can be scheduled for and tests whether a wanted one is
 * still free. Nothing is stored: the list follows from the clock, the opening hours and, for an
 * organisation, its order window.
 */
import type { ScheduleTimeSlotRecord, ScheduleTimeSlotsRecord } from '@/module/checkout/type';
import type { TimeWindow } from '@/service/api/records/restaurant';
import { orderWindowOf } from '../address/organisations';
import { comingPeriods } from '../restaurant/openingHours';
import type { Ordering } from '../restaurant/ordering';
import { isLocal, type Restaurant } from '../restaurant/restaurant';

const MINUTE = 60_000;
const SLOT_MINUTES = 30;
const LEAD_MINUTES = 60;
const FIRST_HOUR = 7;
/**
 * From 7:00, 32 half hours run to 23:00.
 */
const SLOTS_A_DAY = 32;
/**
 * A fixed figure; placed orders don't lower it here.
 */
const CAPACITY = 6;
/** The slot that starts at this hour is always booked out. */
const RUSH_HOUR = 20;

const slotRecord = (hours: TimeWindow, isFull: boolean): ScheduleTimeSlotRecord => ({
  ...hours,
  selectable: !isFull,
  remaining_capacity: isFull ? 0 : CAPACITY,
  max_capacity: CAPACITY,
});

/**
 * Date carries the overflow: index 3 is 90 minutes, so 8:30, and a day past the month's end falls
 * in the next month.
 */
const slotStart = (now: Date, daysLater: number, index: number) =>
  new Date(now.getFullYear(), now.getMonth(), now.getDate() + daysLater, FIRST_HOUR, index * SLOT_MINUTES);

/**
 * The whole slot must fit within one opening period; two adjoining periods don't add up.
 */
const isOpenDuring = (restaurant: Restaurant, slot: TimeWindow, now: Date): boolean =>
  comingPeriods(restaurant, now).some(
    (open) => open.start_time <= slot.start_time && slot.end_time <= open.end_time,
  );

/** Today's and tomorrow's slots in which all these restaurants cook. An organisation has one; Local restaurants none. */
export function slotsOf(
  restaurants: readonly Restaurant[],
  { now, organisation }: Ordering,
): ScheduleTimeSlotRecord[] {
  if (organisation) {
    const { corporate_order_time_slot, closed_for_orders } = orderWindowOf(organisation, now);
    return [slotRecord(corporate_order_time_slot, closed_for_orders)];
  }
  // One Local restaurant is enough to leave the whole cart without slots.
  if (restaurants.some(isLocal)) return [];
  // At 18:10 the 19:00 slot is 50 minutes away and dropped, so 19:30 is the earliest.
  return [0, 1]
    .flatMap((day) =>
      Array.from({ length: SLOTS_A_DAY }, (_, at) => ({
        start_time: slotStart(now, day, at),
        end_time: slotStart(now, day, at + 1),
      })),
    )
    .filter((slot) => slot.start_time.getTime() - now.getTime() >= LEAD_MINUTES * MINUTE)
    .filter((slot) => restaurants.every((restaurant) => isOpenDuring(restaurant, slot, now)))
    .map((slot) =>
      slotRecord(slot, slot.start_time.getHours() === RUSH_HOUR && slot.start_time.getMinutes() === 0),
    );
}

/**
 * Compares times as numbers, since equal Date objects aren't identical. The end is ignored.
 */
export const isSlotFree = (slots: readonly ScheduleTimeSlotRecord[], wanted: TimeWindow): boolean =>
  slots.some((slot) => slot.selectable && slot.start_time.getTime() === wanted.start_time.getTime());

export const slotListOf = (time_slots: ScheduleTimeSlotRecord[], now: Date): ScheduleTimeSlotsRecord => ({
  time_slots,
  schedule_cut_off_in_minutes: LEAD_MINUTES,
  schedule_start_time: slotStart(now, 0, 0),
});
