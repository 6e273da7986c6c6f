/*
 * Turns card tags and order dates into the words shown or reported for them. The two functions
 * from viewedSources are passed on unchanged, so callers reach them through the same object.
 */
import type { Maybe } from '@/shared/format/Maybe';
import { DayView, FormatUtil } from '@/shared/FormatUtil';
import { type RestaurantCardRecord, type RestaurantCardTags, RestaurantStatus } from './type';
import { formatRLPViewedPageSource, getRLPViewedClickSource } from './viewedSources';

/**
 * Keyed by days from today. A difference that is not here, such as -2, makes the lookup undefined,
 * and the date itself is written instead.
 */
const dayWords = new Map([
  [0, DayView.TODAY],
  [-1, DayView.YESTERDAY],
]);

export const RestaurantUtil = {
  // An empty status falls back as well as a missing one.
  getRestaurantStatus: ({ status }: Pick<RestaurantCardRecord, 'status'>): string =>
    status || RestaurantStatus.PREVIEWED,

  /** The part of the list in which a card was tapped. */
  getRestaurantSourceOfTap(card: RestaurantCardTags): string {
    // The first match wins: a card tagged both isOpeningSoon and isClosed counts as Opening Soon.
    if (card.isOpeningSoon || card.isHDROpenSoon) return RestaurantStatus.OPENING_SOON;
    if (card.isClosed || card.isHDRClosed) return RestaurantStatus.CLOSED;
    if (card.isPausedForOrders || card.isHDRPaused) return RestaurantStatus.PAUSED_FOR_ORDERS;
    return card.isComingSoon ? 'Coming Soon' : 'All Nearby';
  },

  /** When an order that waits to be rated was placed: Today at 6:05pm. */
  getRateOrderTime(date: Maybe<Date>): string {
    if (!date) return '';
    const day =
      dayWords.get(FormatUtil.getDayDifference(date)) ?? FormatUtil.formatDateTime(date, 'mm/dd/yy');
    return `${day} at ${FormatUtil.formatHours(date)}`;
  },

  formatRLPViewedPageSource,
  getRLPViewedClickSource,
};
