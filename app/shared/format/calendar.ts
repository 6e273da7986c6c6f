/*
 * Turns loosely typed moments into dates and supplies the names and clock pieces from which longer
 * texts are put together. `getDate` filters out missing and unreadable input; the helpers that
 * take a `Date` read its local fields and expect it to be valid.
 */
import type { Maybe } from './Maybe';

/** Texts are ISO-8601, numbers count milliseconds since 1970. */
export type DateLike = Date | string | number;

/** Null for a missing value and for a text that is no date. */
export function getDate(value: Maybe<DateLike>): Date | null {
  // The number 0 passes this test, as it is the first moment of 1970; a plain falsy check would
  // lose it.
  if (value == null || value === '') return null;
  const date = value instanceof Date ? value : new Date(value);
  return Number.isNaN(date.getTime()) ? null : date;
}

export const MONTHS = [
  'January',
  'February',
  'March',
  'April',
  'May',
  'June',
  'July',
  'August',
  'September',
  'October',
  'November',
  'December',
] as const;

const WEEKDAYS = ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'] as const;

export function shortName(name: string): string {
  return name.slice(0, 3);
}

export function weekdayName(date: Date, short: boolean): string {
  const name = WEEKDAYS[date.getDay()] ?? '';
  return short ? shortName(name) : name;
}

export function monthName(date: Date, short: boolean): string {
  const name = MONTHS[date.getMonth()] ?? '';
  return short ? shortName(name) : name;
}

/** The hour of the 12-hour clock. */
export function clockHour(date: Date): number {
  // Hours 0 and 12 both leave 0, which becomes 12; 17 gives 5.
  return date.getHours() % 12 || 12;
}

export function clockTime(date: Date): string {
  return `${clockHour(date)}:${String(date.getMinutes()).padStart(2, '0')}`;
}

export function halfOfDay(date: Date, upperCase = false): string {
  const half = date.getHours() < 12 ? 'am' : 'pm';
  return upperCase ? half.toUpperCase() : half;
}
