// Delivery days are calendar days, the same in every time zone. Cut-offs and estimates are instants in the phone's zone.
import { DateUtil } from '@/shared/DateUtil';
import type { Maybe } from '@/shared/format/Maybe';
import { FormatUtil } from '@/shared/FormatUtil';
import type { DateOnly } from './type';

type Day = Maybe<DateOnly | Date>;

/** A date whose local fields are the day that the text names. */
export function getCalendarDay(day: Day): Date | null {
  const date = DateUtil.getDate(day);
  return date && DateUtil.getLocalDate(date);
}

export const toDateOnly = (date: Date): DateOnly => FormatUtil.formatDateTime(date, 'yyyy-mm-dd');

export const getCurrentDate = (): DateOnly => toDateOnly(new Date());

export const getLocalDeliverDateMonthText = (
  day: Day,
  options?: { isSimple?: boolean; showDays?: boolean },
): string | null => DateUtil.getMonthText(getCalendarDay(day), options);

const MONTH_AND_DAY = { isSimple: true, showDays: true };

/** May 6 */
export const getCycleTimeText = (day: Day): string => getLocalDeliverDateMonthText(day, MONTH_AND_DAY) ?? '';

/** May 6-12, or Apr 29-May 5 */
export function getCycleDateRange(start: DateOnly, end: DateOnly): string {
  const lastDay = getCalendarDay(end);
  const isOneMonth = getCalendarDay(start)?.getMonth() === lastDay?.getMonth();
  return `${getCycleTimeText(start)}-${isOneMonth ? (lastDay?.getDate() ?? '') : getCycleTimeText(end)}`;
}

/** Tuesday, May 7, in the phone's zone. */
export const getWeekdayAndDate = (date: Maybe<Date>, isShort = false): string =>
  date ? `${DateUtil.getWeekday(date, isShort)}, ${DateUtil.getMonthText(date, MONTH_AND_DAY)}` : '';

/** Wednesday, Mar 6 */
export const formatDeliveryDate = (day: Day): string => getWeekdayAndDate(getCalendarDay(day));

/** Wed, Mar 6 */
export const formatShortDeliveryDate = (day: Day): string => getWeekdayAndDate(getCalendarDay(day), true);

/** 11:59pm on Tue, May 7 */
export const getCutoffText = (cutoffTime: Maybe<Date>, isShort = true): string =>
  cutoffTime ? `${DateUtil.getHours({ date: cutoffTime })} on ${getWeekdayAndDate(cutoffTime, isShort)}` : '';
