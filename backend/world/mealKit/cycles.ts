import type { DateOnly, YKCycleRecord, YKDeliveryDateRecord } from '@/module/mealKit/common/type';
import { ErrorCode } from '@/service/ErrorCode';
import { BackendError } from '../../BackendError';

/** A week's menu, from Monday to Sunday. */
export interface Cycle {
  /** "week-2026-05-18" */
  id: string;
  monday: DateOnly;
}

const WEEKS_ON_OFFER = 6;

/** Counted from Monday: boxes arrive from Wednesday to Sunday. */
const DELIVERY_DAYS = [2, 3, 4, 5, 6] as const;
const FULLY_BOOKED_DAY = 5;

export const dateText = (date: Date): DateOnly =>
  [date.getFullYear(), date.getMonth() + 1, date.getDate()]
    .map((part) => String(part).padStart(2, '0'))
    .join('-');

/** A time of day such as "16:00" on that day, in the backend's zone. */
export const momentOf = (day: DateOnly, time: string): Date => new Date(`${day}T${time}`);

export function addDays(day: DateOnly, days: number): DateOnly {
  const date = momentOf(day, '12:00');
  date.setDate(date.getDate() + days);
  return dateText(date);
}

/** 0 is the running week, 1 the next and -1 the last. */
export function cycleAt(now: Date, weeksAhead: number): Cycle {
  const monday = addDays(dateText(now), 7 * weeksAhead - ((now.getDay() + 6) % 7));
  return { id: `week-${monday}`, monday };
}

export const offeredCycles = (now: Date): Cycle[] =>
  Array.from({ length: WEEKS_ON_OFFER }, (_, at) => cycleAt(now, at + 1));

export const isOffered = (cycle: Cycle, now: Date): boolean =>
  offeredCycles(now).some(({ id }) => id === cycle.id);

/** Past weeks are found too, for the dishes of their orders. */
export function findCycle(id: string | undefined): Cycle {
  const cycle = cycleAt(momentOf(id?.replace('week-', '') ?? '', '12:00'), 0);
  if (cycle.id !== id) throw new BackendError(ErrorCode.UNAVAILABLE_CYCLE);
  return cycle;
}

/** A week can be ordered and edited until the end of the Sunday before it. */
export const cutoffOf = ({ monday }: Cycle): Date => momentOf(addDays(monday, -1), '23:59:59');

export const earliestDeliveryOf = ({ monday }: Cycle): DateOnly => addDays(monday, DELIVERY_DAYS[0]);

export const deliveryDatesOf = (cycle: Cycle, now: Date): YKDeliveryDateRecord[] =>
  DELIVERY_DAYS.map((day) => ({
    date: addDays(cycle.monday, day),
    available: day !== FULLY_BOOKED_DAY && isOffered(cycle, now),
  }));

/** Why nothing can be delivered on that day; null when it can. */
export function deliveryIssueOf(cycle: Cycle, day: DateOnly | null, now: Date) {
  const open = deliveryDatesOf(cycle, now).filter(({ available }) => available);
  if (open.length === 0) return 'NO_MORE_DELIVERY_DATE_AVAILABLE';
  return open.some(({ date }) => date === day) ? null : 'SELECTED_DELIVERY_DATE_NO_LONGER_AVAILABLE';
}

export const cycleRecordOf = (cycle: Cycle): YKCycleRecord => ({
  id: cycle.id,
  start_date: cycle.monday,
  end_date: addDays(cycle.monday, 6),
  earliest_delivery_date: earliestDeliveryOf(cycle),
});
