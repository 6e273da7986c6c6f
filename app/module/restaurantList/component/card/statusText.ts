import type { CuisineRestaurantRecord } from '@/module/restaurantSearch/type';
import type { Maybe } from '@/shared/format/Maybe';
import { FormatUtil } from '@/shared/FormatUtil';
import type { RestaurantCardRecord } from '../../delivery/type';

const CLOSED = 'Closed';
const PAUSED = 'Paused for orders';

/** Open at 5:00pm, Open tomorrow, Open Fri 11:00am. */
function opensText(date: Maybe<Date>): string {
  if (!date) return 'Opening soon';
  const look = { needHours: true, hideTomorrowHours: true, simpleWeekday: true };
  return `Open ${FormatUtil.formatOpensTimeV2({ date, ...look })}`;
}

/** Why a restaurant of the list can't be ordered from now. */
export function cardStatusText(card: RestaurantCardRecord): string {
  if (card.isHDRClosed || card.isClosed) return CLOSED;
  if (card.isHDROpenSoon) return opensText(card.opening_time);
  if (card.isHDRPaused || card.isPausedForOrders) return PAUSED;
  return card.opening_time ? opensText(card.opening_time) : '';
}

/** The same for a restaurant that was found for a cuisine, which stands in no section. */
export function foundStatusText({ status, opening_time }: CuisineRestaurantRecord): string {
  if (status === 'CLOSED') return CLOSED;
  if (status === 'PAUSED_FOR_ORDER') return PAUSED;
  return status === 'OPENING_SOON' || opening_time ? opensText(opening_time) : '';
}
