/*
 * Turns order records into display text; a missing restaurant, list or date gives an empty string
 * instead of an error.
 */
import type { Maybe } from '@/shared/format/Maybe';
import { FormatUtil } from '@/shared/FormatUtil';
import type { OrderRestaurantRecord } from './type';

export const brandNameOf = (restaurant: Maybe<OrderRestaurantRecord>): string =>
  restaurant?.restaurant_name_view?.brand_name ?? '';

/**
 * A restaurant without a brand name keeps its place in the join, so a bare comma can appear.
 */
export const restaurantNamesOf = (restaurants: Maybe<readonly OrderRestaurantRecord[]>): string =>
  (restaurants ?? []).map(brandNameOf).join(', ');

/** Today 3:05pm, or 04/07/25 11:30am. */
export const orderDateText = (date: Maybe<Date>): string =>
  date ? `${FormatUtil.formatDateTime(date, 'mm/dd/yy', true)} ${FormatUtil.formatDate(date)}` : '';
