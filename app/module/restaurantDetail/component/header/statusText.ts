/*
 * Puts a restaurant's status and hours into the short text of the info line. The cases are tried
 * in order: a spot first, then closed or opening soon, and whatever is left reads as paused or
 * open.
 */
import { DayView, FormatUtil } from '@/shared/FormatUtil';
import { TolvikRestaurantStatusView } from '@/shared/vocabulary';
import { isSchedulable } from '../../restaurantStatus';
import type { RestaurantDetailRecord } from '../../type';

const { CLOSED, OPEN, OPENING_SOON, PAUSED_FOR_ORDER } = TolvikRestaurantStatusView;

interface StatusText {
  /** Stands before the text, with more weight. */
  lead?: string;
  text: string;
}

function dayPhrase(date: Date): string {
  switch (FormatUtil.getDayView(date)) {
    case DayView.SHOW_WEEK_DAY:
      return `${FormatUtil.formateWeekday(date)} at`;
    case DayView.TOMORROW:
      return 'tomorrow at';
    default:
      return 'at';
  }
}

function notOpenText(restaurant: RestaurantDetailRecord): string {
  const { status, opening_time: opens } = restaurant;
  // Needs no opening time, so it comes before the check for one.
  if (status === OPENING_SOON && restaurant.is_preparing_to_open) return 'Preparing to open';
  if (!opens) return 'Closed';
  // For an opening tomorrow the text starts with "Open tomorrow at" if the restaurant is
  // schedulable, otherwise with "Closed, open tomorrow at".
  const start = isSchedulable(restaurant) ? 'Open' : 'Closed, open';
  return `${start} ${dayPhrase(opens)} ${FormatUtil.formatHours(opens)}`;
}

/** What the header's info line says about the restaurant's hours. */
export function getStatusText(restaurant: RestaurantDetailRecord): StatusText | null {
  const { status } = restaurant;
  const spot = restaurant.restaurant_level_tolvik_spot_info?.tolvik_spot_info;
  if (spot) {
    const slot = spot.corporate_order_time_slot;
    // On null the info line drops both the text and its separator.
    if (status !== OPEN || !slot) return null;
    return { text: `Delivery ${FormatUtil.formatScheduledTimeSlots(slot.start_time, slot.end_time)}` };
  }
  if (status === CLOSED || status === OPENING_SOON) return { text: notOpenText(restaurant) };
  const hours = FormatUtil.formatDetailOpensTime(restaurant.operating_hours ?? []);
  // The text after Open begins with a space because lead and text are drawn with nothing between
  // them.
  return status === PAUSED_FOR_ORDER
    ? { text: `Paused for orders, open until ${hours}` }
    : { lead: 'Open', text: ` until ${hours}` };
}
