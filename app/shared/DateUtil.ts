import {
  clockHour,
  clockTime,
  type DateLike,
  getDate,
  halfOfDay,
  monthName,
  weekdayName,
} from './format/calendar';
import { getLocalTime } from './format/dateTime';
import type { Maybe } from './format/Maybe';
import { DayView, getDayView } from './format/relativeDay';

/** With "zero", only those of a full hour. */
type HiddenMinutes = boolean | 'zero';

interface HoursOptions {
  date: Maybe<DateLike>;
  dismissLastTimePart?: boolean;
  hideMinutes?: HiddenMinutes;
}

interface EstimatedHoursOptions {
  timeLower: Maybe<DateLike>;
  timeUpper: Maybe<DateLike>;
  upperCase?: boolean;
  hideMinutes?: HiddenMinutes;
  /** Two bounds that read alike are written once. */
  combine?: boolean;
}

interface MonthOptions {
  isSimple?: boolean;
  showDays?: boolean;
}

function getWeekday(date: Maybe<DateLike>, short = false): string {
  const moment = getDate(date);
  return moment ? weekdayName(moment, short) : '';
}

/** True for every earlier day, too. */
function checkIsToday(date: DateLike): boolean {
  return getDayView(date) === DayView.TODAY;
}

function getHours({ date, dismissLastTimePart = false, hideMinutes = false }: HoursOptions): string {
  const moment = getDate(date);
  if (!moment) return '';
  const isHidden = hideMinutes === 'zero' ? moment.getMinutes() === 0 : hideMinutes;
  const time = isHidden ? String(clockHour(moment)) : clockTime(moment);
  return dismissLastTimePart ? time : time + halfOfDay(moment);
}

/** 5:00-5:30pm. Only the end says am or pm, even where the start differs. */
function getEstimatedHours(options: EstimatedHoursOptions): string {
  const { timeLower, timeUpper, upperCase = false, hideMinutes = false, combine = false } = options;
  const lower = getHours({ date: timeLower, hideMinutes });
  const upper = getHours({ date: timeUpper, hideMinutes });
  if (!lower || !upper) return '';
  const hours = combine && lower === upper ? upper : `${lower.slice(0, -2)}-${upper}`;
  return upperCase ? hours.toUpperCase() : hours;
}

function getMonthText(date: Maybe<DateLike>, options: MonthOptions = {}): string | null {
  const moment = getDate(date);
  if (!moment) return null;
  const month = monthName(moment, options.isSimple ?? false);
  return options.showDays ? `${month} ${moment.getDate()}` : month;
}

/** Shows a day that was sent as midnight UTC as that same day in every time zone. */
function getLocalDate(date: Date, offsetHours = 0): Date {
  return getLocalTime(offsetHours, date);
}

export const DateUtil = {
  getDate,
  getWeekday,
  getDayView,
  checkIsToday,
  getHours,
  getEstimatedHours,
  getMonthText,
  getLocalDate,
};
