import type { TolvikSpotInfoRecord } from '@/service/api/records/restaurant';
import type { Maybe } from './format/Maybe';
import { FormatUtil } from './FormatUtil';

/** What the list and the restaurant page say about an organisation's order window. */
interface OrderWindowTexts {
  orderETA: string;
  /** The second line of the header that stays at the top. */
  stickyHeaderETA: string;
  deliveryETA: string;
  tolvikSpotStatus: string;
  rdpBannerText: string;
}

const noTexts: OrderWindowTexts = {
  orderETA: '',
  stickyHeaderETA: '',
  deliveryETA: '',
  tolvikSpotStatus: '',
  rdpBannerText: '',
};

const minutesOfDay = (date: Date): number => date.getHours() * 60 + date.getMinutes();

/** The deadline returns every day, so only the clock counts; its own minute is still in time. */
export const isOutOfDailyCutoffTime = (cutoff: Date): boolean =>
  minutesOfDay(new Date()) > minutesOfDay(cutoff);

function closedTexts(cutoff: Date): Omit<OrderWindowTexts, 'deliveryETA'> {
  const orderETA = `${FormatUtil.formateWeekday(cutoff, true)} at ${FormatUtil.formatHours(cutoff)}`;
  return {
    orderETA,
    stickyHeaderETA: `Next order window: ${orderETA}`,
    tolvikSpotStatus: 'Closed for orders',
    rdpBannerText: '',
  };
}

function nextDayTexts(cutoff: Date): Omit<OrderWindowTexts, 'deliveryETA'> {
  const orderETA = `Order by ${FormatUtil.formatHours(cutoff)}`;
  const weekday = FormatUtil.formateWeekday(cutoff);
  return {
    orderETA: `${orderETA} tomorrow`,
    stickyHeaderETA: `${orderETA} at tomorrow`,
    tolvikSpotStatus: `Accepting orders for ${weekday}`,
    rdpBannerText: `Order for delivery ${weekday}`,
  };
}

function todayTexts(cutoff: Date, deliveryEnd: Date): Omit<OrderWindowTexts, 'deliveryETA'> {
  const orderETA = `Order by ${FormatUtil.formatHours(cutoff)}`;
  const stickyHeaderETA = `${orderETA} for ${FormatUtil.formatHours(deliveryEnd)} delivery`;
  return {
    orderETA,
    stickyHeaderETA,
    tolvikSpotStatus: 'Accepting orders for today',
    rdpBannerText: stickyHeaderETA,
  };
}

export function formatTolvikSpotETA(info: Maybe<TolvikSpotInfoRecord>): OrderWindowTexts {
  if (!info?.corporate_order_time_slot) {
    return noTexts;
  }
  const { cutoff_time: cutoff, closed_for_orders, formatted_delivery_day_of_week: day } = info;
  const { end_time: deliveryEnd } = info.corporate_order_time_slot;
  const deliveryETA = `${day} at ${FormatUtil.formatHours(deliveryEnd)}`;
  if (closed_for_orders) {
    return { ...closedTexts(cutoff), deliveryETA };
  }
  const texts = isOutOfDailyCutoffTime(cutoff) ? nextDayTexts(cutoff) : todayTexts(cutoff, deliveryEnd);
  return { ...texts, deliveryETA };
}

/** The restaurant page's banner. */
export const formatRDPTolvikSpotETA = (info: Maybe<TolvikSpotInfoRecord>): string =>
  formatTolvikSpotETA(info).rdpBannerText;
