/*
 * Works out the text that tells a customer why a restaurant can't take an order. Each rule looks
 * at the opening state by itself and returns the lines it sets, or undefined when it doesn't
 * apply. statusCard runs the rules in a fixed order and merges their results field by field, so a
 * later rule's title can stand above an earlier rule's subline. When no rule applies, the result
 * is an empty object.
 */
import type { RestaurantLevelTolvikSpotInfo, TimeWindow } from '@/service/api/records/restaurant';
import type { Maybe } from '@/shared/format/Maybe';
import { DayView, FormatUtil } from '@/shared/FormatUtil';
import { formatTolvikSpotETA } from '@/shared/orderWindow';
import { PromptConfig } from '@/shared/PromptConfig';
import { TolvikRestaurantStatusView } from '@/shared/vocabulary';

export interface RestaurantOpening {
  status?: Maybe<TolvikRestaurantStatusView>;
  openingTime?: Maybe<Date>;
  support_schedule_order?: boolean;
  isPreparingToOpen?: boolean;
  /** Given when the page is served through an organisation's delivery point. */
  tolvikSpotInfo?: Maybe<RestaurantLevelTolvikSpotInfo>;
  isMarketPlace?: boolean;
  /** The menu's next hours: null while a menu is open, absent when there are no later ones. */
  menuAvailableTime?: TimeWindow | null;
}

interface StatusCard {
  title?: string;
  secondLine?: string;
  subline?: string;
}

type Rule = (opening: RestaurantOpening) => StatusCard | undefined;

const { CLOSED, OPEN, PAUSED_FOR_ORDER } = TolvikRestaurantStatusView;

/**
 * On a Wednesday, 5:00pm the same day gives "Open at 5:00pm", Thursday gives "Open tomorrow at
 * 5:00pm" and the next Monday gives "Open Monday at 5:00pm".
 */
function openingText(date: Date): string {
  const hours = FormatUtil.formatHours(date);
  switch (FormatUtil.getDayView(date)) {
    case DayView.SHOW_WEEK_DAY:
      return `Open ${FormatUtil.formateWeekday(date)} at ${hours}`;
    case DayView.TOMORROW:
      return `Open tomorrow at ${hours}`;
    default:
      return `Open at ${hours}`;
  }
}

function menuWindowCard({ start_time: start, end_time: end }: TimeWindow): StatusCard {
  const hours = `${FormatUtil.formatHours(start)}-${FormatUtil.formatHours(end)}`;
  const days = FormatUtil.getDayDifference(start);
  // Today's window fits on one line; for a later day the hours move to the second line.
  if (days < 1) {
    return { title: `Menu available at ${hours}` };
  }
  // The second argument asks for the short weekday, so the card reads Mon and not Monday.
  const day = days === 1 ? 'tomorrow' : FormatUtil.formateWeekday(start, true);
  return { title: `Menu available ${day}`, secondLine: hours };
}

const menuHours: Rule = ({ isMarketPlace, status, menuAvailableTime }) => {
  // Null has to be told apart from undefined: null means a menu is open and sets no card, while
  // undefined goes on to "Menu unavailable".
  if (!isMarketPlace || status !== OPEN || menuAvailableTime === null) return undefined;
  return menuAvailableTime ? menuWindowCard(menuAvailableTime) : { title: 'Menu unavailable' };
};

const paused: Rule = ({ status, isMarketPlace }) =>
  status === PAUSED_FOR_ORDER
    ? {
        title: 'Paused for orders',
        subline: isMarketPlace ? '' : PromptConfig.RESTAURANT_IN_HIGH_DEMAND,
      }
    : undefined;

const closed: Rule = ({ status, openingTime }) =>
  status === CLOSED ? { title: openingTime ? openingText(openingTime) : 'Closed' } : undefined;

/**
 * The status plays no part here. With an opening time and no scheduled orders, this title replaces
 * the one from the closed or paused rule, while the pause's subline stays.
 */
const opensWithoutScheduledOrders: Rule = ({ openingTime, support_schedule_order, isPreparingToOpen }) => {
  if (!openingTime || support_schedule_order) return undefined;
  const opens = FormatUtil.formatOpensTimeV2({ date: openingTime, needHours: true });
  return { title: isPreparingToOpen ? 'Preparing to open' : `Open ${opens}` };
};

const deliveryPoint: Rule = ({ tolvikSpotInfo }) => {
  // Checked before the opening-soon case, so a closed delivery point wins when both are set.
  if (tolvikSpotInfo?.tolvik_spot_info?.closed_for_orders) {
    const { stickyHeaderETA } = formatTolvikSpotETA(tolvikSpotInfo.tolvik_spot_info);
    return { title: 'Closed for orders', subline: stickyHeaderETA };
  }
  return tolvikSpotInfo?.show_opening_soon && tolvikSpotInfo.next_open_time
    ? { title: openingText(tolvikSpotInfo.next_open_time) }
    : undefined;
};

/** A later rule's lines replace those of the rules before it. */
const rules = [menuHours, paused, closed, opensWithoutScheduledOrders, deliveryPoint];

/** Says why the restaurant can't take an order now. The result has no title when it can. */
export const statusCard = (opening: RestaurantOpening): StatusCard =>
  Object.assign({}, ...rules.map((rule) => rule(opening)));
