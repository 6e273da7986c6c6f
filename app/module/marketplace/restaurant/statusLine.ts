/*
 * Turns a restaurant's status and times into the two parts of a header text. The status alone
 * picks the lead, and the rest either starts with its own space or is empty, so the parts join
 * without a separator.
 */
import type { RestaurantDetailRecord } from '@/module/restaurantDetail/type';
import { DayView, FormatUtil } from '@/shared/FormatUtil';
import { TolvikRestaurantStatusView } from '@/shared/vocabulary';

type Opening = Pick<
  RestaurantDetailRecord,
  'status' | 'operating_hours' | 'opening_time' | 'expected_resume_time'
>;

const DAYS_IN_WEEK = 7;

const shortWeekday = (date: Date) => FormatUtil.formateWeekday(date, true);

/**
 * An empty `day` drops its space too: 'tomorrow' gives " Open tomorrow at …", '' gives " Open at
 * …".
 */
const openAt = (day: string, date: Date) => ` Open${day && ` ${day}`} at ${FormatUtil.formatHours(date)}`;

function openingText(date: Date): string {
  const view = FormatUtil.getDayView(date);
  if (view === DayView.SHOW_WEEK_DAY) return openAt(shortWeekday(date), date);
  return openAt(view === DayView.TOMORROW ? 'tomorrow' : '', date);
}

function resumingText(date: Date): string {
  // A weekday name is unambiguous only within a week: below 1 day the time stands alone, 1 to 6
  // days add the weekday, and from 7 on the text is empty.
  const days = FormatUtil.getDayDifference(date);
  return days < DAYS_IN_WEEK ? openAt(days >= 1 ? shortWeekday(date) : '', date) : '';
}

/** What the header says about the restaurant's hours: a leading word, and the rest. */
export function getStatusLine(restaurant: Opening): [lead: string, rest: string] | null {
  const { opening_time: opens, expected_resume_time: resumes } = restaurant;
  switch (restaurant.status) {
    case TolvikRestaurantStatusView.OPEN:
      return ['Open', ` until ${FormatUtil.formatLatestEndTime(restaurant.operating_hours ?? [])}`];
    case TolvikRestaurantStatusView.OPENING_SOON:
      return ['Closed', opens ? openingText(opens) : ''];
    case TolvikRestaurantStatusView.PAUSED_FOR_ORDER:
      return ['Paused for orders', resumes ? resumingText(resumes) : ''];
    case TolvikRestaurantStatusView.CLOSED:
      return ['Closed', ''];
    default:
      return null;
  }
}
