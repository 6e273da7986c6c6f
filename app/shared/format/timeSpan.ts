import { type DateLike, getDate } from './calendar';
import type { Maybe } from './Maybe';

export const TimeView = {
  SECOND: 'SECOND',
  MINUTE: 'MINUTE',
  HOUR: 'HOUR',
  DAY: 'DAY',
} as const;
export type TimeView = (typeof TimeView)[keyof typeof TimeView];

const MILLISECONDS = {
  SECOND: 1_000,
  MINUTE: 60_000,
  HOUR: 3_600_000,
  DAY: 86_400_000,
} as const satisfies Record<TimeView, number>;

/** Counts the unit boundaries between the two moments, not the elapsed time. */
export function getTimeDifference(a: Date, b: Date, unit: TimeView = TimeView.SECOND): number {
  const wholeUnits = (date: Date) => Math.floor(date.getTime() / MILLISECONDS[unit]);
  return wholeUnits(a) - wholeUnits(b);
}

export function isBetweenTime(start: DateLike, end: DateLike, at: Date = new Date()): boolean {
  return new Date(start) <= at && at <= new Date(end);
}

export function compareTime(a: DateLike, b: Maybe<DateLike>): boolean {
  const earlier = getDate(b);
  return !earlier || new Date(a) > earlier;
}

/** Minutes from now to the middle of the two moments, rounded up. */
export function getMidpointTime(min: Maybe<DateLike>, max: Maybe<DateLike>): number | '' {
  const [lower, upper] = [getDate(min), getDate(max)];
  if (!lower || !upper) return '';
  const midpoint = (lower.getTime() + upper.getTime()) / 2;
  return Math.ceil((midpoint - Date.now()) / MILLISECONDS.MINUTE);
}
