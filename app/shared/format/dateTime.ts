import { clockTime, type DateLike, getDate, halfOfDay, MONTHS, shortName, weekdayName } from './calendar';
import { writeLocal, writeUTC } from './datePattern';
import type { Maybe } from './Maybe';
import { DayView, getDayDifference } from './relativeDay';

const HOUR = 3_600_000;
const DAY = 24 * HOUR;
const NEAR_DAYS = new Map<number, DayView>([
  [-1, DayView.YESTERDAY],
  [0, DayView.TODAY],
  [1, DayView.TOMORROW],
]);

/** Writes the time of day: 5:30pm. */
export function formatDate(
  date: Maybe<DateLike>,
  spaced = false,
  upperSuffix = false,
  withSuffix = true,
): string {
  const moment = getDate(date);
  if (!moment) return '';
  const suffix = upperSuffix || withSuffix ? halfOfDay(moment, upperSuffix) : '';
  return `${clockTime(moment)}${spaced ? ' ' : ''}${suffix}`;
}

export function formatHours(date: Date, upperSuffix = false, noSuffix = false): string {
  return noSuffix ? clockTime(date) : clockTime(date) + halfOfDay(date, upperSuffix);
}

/** 5:30-6:00pm */
export function formatScheduledTimeSlots(start: Maybe<DateLike>, end: Maybe<DateLike>): string {
  return `${formatDate(start, false, false, false)}-${formatDate(end)}`;
}

export function formateWeekday(date: Date, short = false): string {
  return weekdayName(date, short);
}

export function getWeekDay(date: Date): string {
  return weekdayName(date, false);
}

/** The name of a month from 1 to 12, or with `toNumber` the number of a name ("0" for no month's name). */
export function formatMonth(value: string | number, toNumber = false, short = false): string | null {
  const names: readonly string[] = short ? MONTHS.map(shortName) : MONTHS;
  return toNumber ? String(names.indexOf(String(value)) + 1) : (names[Number(value) - 1] ?? null);
}

/** 1st to 31st, or with `digitsOnly` the digits of the text. */
export function formatDay(day: string | number, digitsOnly = false): string | null {
  if (digitsOnly) return String(day).replace(/\D/g, '') || null;
  const number = Number.parseInt(String(day), 10);
  return number >= 1 && number <= 31 ? `${number}${ordinalSuffix(number)}` : null;
}

function ordinalSuffix(day: number): string {
  if (day > 10 && day < 14) return 'th';
  return ['th', 'st', 'nd', 'rd'][day % 10] ?? 'th';
}

export function formatDateTime(date: Date, pattern = 'mm/dd/yyyy', relative = false): string {
  return (relative && NEAR_DAYS.get(getDayDifference(date))) || writeLocal(date, pattern);
}

/** Within `withinDays` it counts elapsed days, not calendar days, and treats past and future alike. */
export function formatRecentDayTime(date: Date, pattern = 'mm/dd/yyyy', withinDays = 0): string {
  const days = Math.trunc(Math.abs(date.getTime() - Date.now()) / DAY) + 1;
  if (days > withinDays) return writeLocal(date, pattern);
  return days === 1 ? 'today' : `in ${days} days`;
}

export function formatDateTimeUTC(date: Maybe<DateLike>): string {
  const moment = getDate(date);
  return moment ? writeUTC(moment, 'yyyy-mm-dd HH:MM:SS.MS') : '';
}

/**
 * A date whose local fields read the UTC time of `date` plus the hours. It is made from the fields: moving
 * it by the zone's offset would miss by an hour around a clock change.
 */
export function getLocalTime(offsetHours: number, date: Date): Date {
  const shifted = new Date(date.getTime() + offsetHours * HOUR);
  return new Date(
    shifted.getUTCFullYear(),
    shifted.getUTCMonth(),
    shifted.getUTCDate(),
    shifted.getUTCHours(),
    shifted.getUTCMinutes(),
    shifted.getUTCSeconds(),
    shifted.getUTCMilliseconds(),
  );
}
