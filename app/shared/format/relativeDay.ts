import type { DateLike } from './calendar';

export const DayView = {
  TODAY: 'Today',
  YESTERDAY: 'Yesterday',
  TOMORROW: 'Tomorrow',
  SHOW_WEEK_DAY: 'SHOW_WEEK_DAY',
} as const;
export type DayView = (typeof DayView)[keyof typeof DayView];

const DAY = 86_400_000;

/** Counts calendar days, so a day of 23 or 25 hours is one day. */
export function getDayDifference(date: DateLike): number {
  return dayNumber(new Date(date)) - dayNumber(new Date());
}

function dayNumber(date: Date): number {
  return Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()) / DAY;
}

/** Earlier days count as today. */
export function getDayView(date: DateLike): DayView {
  const days = getDayDifference(date);
  if (days >= 2) return DayView.SHOW_WEEK_DAY;
  return days === 1 ? DayView.TOMORROW : DayView.TODAY;
}
