/*
 * Words the opening hours of a restaurant, either for a single moment or for a list of periods.
 * The texts for a moment depend on how many calendar days away it is. The functions that take
 * periods first drop those without an end, and the two that write texts also drop those already
 * over.
 */
import { type DateLike, getDate, weekdayName } from './calendar';
import { formatDate, formatHours } from './dateTime';
import type { Maybe } from './Maybe';
import { DayView, getDayDifference, getDayView } from './relativeDay';

export interface OpeningPeriod {
  start_time: Date;
  end_time?: Maybe<Date>;
}

interface OpensTimeOptions {
  date: Maybe<DateLike>;
  needHours?: boolean;
  hideTomorrowHours?: boolean;
  simpleWeekday?: boolean;
}

/** What follows the word "Open": Tuesday at 5:00pm. */
export function formatOpensTimeV2(options: OpensTimeOptions): string {
  const { date, needHours = false, hideTomorrowHours = false, simpleWeekday = false } = options;
  const moment = getDate(date);
  if (!moment) return '';
  const hours = formatHours(moment);
  switch (getDayView(moment)) {
    case DayView.SHOW_WEEK_DAY: {
      const weekday = weekdayName(moment, simpleWeekday);
      return needHours ? `${weekday}${simpleWeekday ? ' ' : ' at '}${hours}` : weekday;
    }
    case DayView.TOMORROW:
      // This is checked first, so it wins over `needHours`; the word is then in lower case.
      if (hideTomorrowHours) return 'tomorrow';
      return needHours ? `Tomorrow at ${hours}` : 'Tomorrow';
    // Today and earlier days share this case, which writes the hours whatever `needHours` says.
    default:
      return `at ${hours}`;
  }
}

/** When an order can be scheduled for, at a restaurant that opens at that time: later today. */
export function formatScheduledDay(opening: Date): string {
  switch (getDayView(opening)) {
    case DayView.SHOW_WEEK_DAY:
      return weekdayName(opening, false);
    case DayView.TOMORROW:
      return 'tomorrow';
    default:
      return 'later today';
  }
}

export function formatOpensTime(date: Maybe<DateLike>, withTomorrow = false): string {
  const moment = getDate(date);
  if (!moment) return '';
  const isLater = getDayDifference(moment) > 0;
  return isLater && !withTomorrow ? 'Opens Tomorrow' : getOpensTime(moment, isLater);
}

export function getOpensTime(date: DateLike, tomorrow = false): string {
  return `Opens${tomorrow ? ' Tomorrow' : ''} at ${formatDate(date)}`;
}

/** What follows "open until": 2:00pm, 5:00 - 9:00pm. */
export function formatDetailOpensTime(periods: readonly OpeningPeriod[]): string {
  // The first period left is taken as the running one, so only its end is written, while later
  // ones show start and end. The list's order is kept, so it must come in ascending order.
  return periodsToCome(periods)
    .map(({ start_time, end_time }, index) =>
      index === 0
        ? formatHours(end_time)
        : `${formatHours(start_time, false, true)} - ${formatHours(end_time)}`,
    )
    .join(', ');
}

export function formatLatestEndTime(periods: readonly OpeningPeriod[]): string {
  const ends = periodsToCome(periods).map((period) => period.end_time.getTime());
  // Without this check, the maximum of no ends would be -Infinity and make an invalid date. Taking
  // the maximum means the list needs no order.
  return ends.length === 0 ? '' : formatHours(new Date(Math.max(...ends)));
}

/** A period that came without its end says nothing. */
const completePeriods = (periods: readonly OpeningPeriod[]) =>
  periods.flatMap(({ start_time, end_time }) => (end_time ? { start_time, end_time } : []));

function periodsToCome(periods: readonly OpeningPeriod[]) {
  // Read once, so that all periods are measured against the same moment; one that ends exactly
  // then is dropped.
  const now = Date.now();
  return completePeriods(periods).filter((period) => period.end_time.getTime() > now);
}

/** Whether the running or next period ends no later than `at`. */
export function compareTimeV2(periods: readonly OpeningPeriod[], at?: Maybe<Date>): boolean {
  const now = Date.now();
  // The first match in list order is taken, so it is the running or next period only if the list
  // is ascending.
  const period = completePeriods(periods).find(({ end_time }) => end_time.getTime() >= now);
  return period !== undefined && period.end_time.getTime() <= (at?.getTime() ?? Date.now());
}
