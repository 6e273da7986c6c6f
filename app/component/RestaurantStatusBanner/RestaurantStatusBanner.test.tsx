/*
 * Checks which lines of text the banner shows for a given restaurant state. Each row of the table
 * holds the props and the texts expected in render order, and one test body serves all rows. The
 * clock is fixed, so wordings such as tomorrow or a weekday don't depend on the day of the run. A
 * row that expects the page's own bar shows that no card was rendered.
 */
import { render, screen } from '@testing-library/react-native';
import type { RestaurantLevelTolvikSpotInfo } from '@/service/api/records/restaurant';
import { Text } from '../Text/Text';
import { RestaurantStatusBanner } from './RestaurantStatusBanner';
import type { RestaurantOpening } from './statusCard';

// Has to be in place before the render, because the wording depends on today: day 8 is today, 9 is
// tomorrow and 13 is the next Monday.
beforeEach(() => jest.useFakeTimers({ now: new Date(2024, 4, 8, 12) }));
afterEach(() => jest.useRealTimers());

/** In the week of a Wednesday at noon. */
const at = (day: number, hour: number) => new Date(2024, 4, day, hour);
/**
 * An evening window, shown as 5:00pm-9:00pm.
 */
const hours = (day: number) => ({ start_time: at(day, 17), end_time: at(day, 21) });

/**
 * The spread is shallow: a row that passes its own tolvik_spot_info replaces the whole default
 * object, and isClosed then has no effect.
 */
const point = (state: Partial<RestaurantLevelTolvikSpotInfo>, isClosed = false) => ({
  tolvik_spot_info: {
    cutoff_time: at(10, 10),
    closed_for_orders: isClosed,
    corporate_order_time_slot: hours(10),
    formatted_delivery_day_of_week: 'Friday',
  },
  show_opening_soon: false,
  next_open_time: null,
  ...state,
});

const closedWithoutSlot = {
  cutoff_time: at(10, 10),
  closed_for_orders: true,
  formatted_delivery_day_of_week: 'Friday',
};

const ownBar = 'View cart';
const scheduled = { support_schedule_order: true };
/**
 * Used without menuAvailableTime it leads to "Menu unavailable", whereas a null there leads to the
 * page's own bar.
 */
const market = { isMarketPlace: true, status: 'OPEN' } as const;

// Rows with several fields set also pin the order of the rules. A paused restaurant with an
// opening time, for example, takes its title from the opening time and keeps the high-demand line
// from the pause.
test.each<[opening: RestaurantOpening, lines: string[]]>([
  [{ status: 'OPEN' }, [ownBar]],
  [{ status: 'OPENING_SOON', openingTime: at(8, 17), ...scheduled }, [ownBar]],
  [{ status: 'CLOSED' }, ['Closed']],
  [{ status: 'CLOSED', openingTime: at(8, 17), ...scheduled }, ['Open at 5:00pm']],
  [{ status: 'CLOSED', openingTime: at(9, 17), ...scheduled }, ['Open tomorrow at 5:00pm']],
  [{ status: 'CLOSED', openingTime: at(13, 17), ...scheduled }, ['Open Monday at 5:00pm']],
  [{ status: 'CLOSED', openingTime: at(9, 17) }, ['Open Tomorrow at 5:00pm']],
  [{ status: 'CLOSED', openingTime: at(8, 17), isPreparingToOpen: true }, ['Preparing to open']],
  [{ status: 'PAUSED_FOR_ORDER' }, ['Paused for orders', 'This restaurant is experiencing high demand']],
  [{ status: 'PAUSED_FOR_ORDER', isMarketPlace: true }, ['Paused for orders']],
  [
    { status: 'PAUSED_FOR_ORDER', openingTime: at(8, 17) },
    ['Open at 5:00pm', 'This restaurant is experiencing high demand'],
  ],
  [{ ...market, menuAvailableTime: null }, [ownBar]],
  [{ ...market }, ['Menu unavailable']],
  [{ ...market, menuAvailableTime: hours(8) }, ['Menu available at 5:00pm-9:00pm']],
  [{ ...market, menuAvailableTime: hours(9) }, ['Menu available tomorrow', '5:00pm-9:00pm']],
  [{ ...market, menuAvailableTime: hours(13) }, ['Menu available Mon', '5:00pm-9:00pm']],
  [{ ...market, status: 'CLOSED', menuAvailableTime: hours(9) }, ['Closed']],
  [
    { status: 'CLOSED', openingTime: at(8, 17), tolvikSpotInfo: point({ show_opening_soon: true }, true) },
    ['Closed for orders', 'Next order window: Fri at 10:00am'],
  ],
  [{ status: 'OPEN', tolvikSpotInfo: point({ tolvik_spot_info: closedWithoutSlot }) }, ['Closed for orders']],
  [
    { status: 'OPEN', tolvikSpotInfo: point({ show_opening_soon: true, next_open_time: at(9, 9) }) },
    ['Open tomorrow at 9:00am'],
  ],
  [{ status: 'OPEN', tolvikSpotInfo: point({ next_open_time: at(9, 9) }) }, [ownBar]],
])('%j says %j', (opening, lines) => {
  render(<RestaurantStatusBanner {...opening} renderOtherBanner={<Text>{ownBar}</Text>} />);
  // Matches each text with at least one character, so an extra line fails the row just as a
  // missing one does.
  expect(screen.getAllByText(/./).map(({ props }) => props.children)).toEqual(lines);
});
