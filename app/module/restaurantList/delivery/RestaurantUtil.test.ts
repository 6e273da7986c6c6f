/*
 * Checks the labels given to card sections, order times and list sources against tables of inputs.
 * The source cases work through the shared PageSources slot, which both source functions read.
 */
import { PageSources, RestaurantListingViewed$PageSource as PageSource } from '@/analytics/PageSources';
import { RestaurantUtil } from './RestaurantUtil';

test.each([
  [{ isHDROpenSoon: true }, 'Opening Soon'],
  [{ isClosed: true }, 'Closed'],
  [{ isPausedForOrders: true }, 'Paused for Orders'],
  [{ isComingSoon: true }, 'Coming Soon'],
  [{ isAvailable: true }, 'All Nearby'],
])('a card with %j is tapped among %s', (card, source) => {
  expect(RestaurantUtil.getRestaurantSourceOfTap(card)).toBe(source);
});

test.each([
  [new Date(2026, 2, 9, 0, 5), 'Today at 12:05am'],
  [new Date(2026, 2, 8, 11, 40), 'Yesterday at 11:40am'],
  [new Date(2026, 2, 7, 12, 0), '03/07/26 at 12:00pm'],
  [null, ''],
])('an order of %s', (date, text) => {
  // The clock stands at 6pm on 9 March 2026 (months count from 0), so five past midnight that day
  // is still today, and 11:40 the morning before is yesterday though more than 24 hours have
  // passed.
  jest.useFakeTimers({ now: new Date(2026, 2, 9, 18, 0) });
  expect(RestaurantUtil.getRateOrderTime(date)).toBe(text);
  jest.useRealTimers();
});

test.each([
  [null, null, undefined],
  [PageSource.HOME_PAGE_MRO_CARD, 'Home Page', 'MRO Card'],
  [PageSource.PICKUP_RLP, 'Pickup RLP', 'Dining Option Toggle'],
  [PageSource.RDP, 'RDP', 'Page Return'],
  [PageSource.DEFAULT, 'Default', undefined],
])('the list is opened from %s', (slot, page, click) => {
  // The slot is module state and is not put back, so each row sets it before asking.
  PageSources.rlpViewedPageSource = slot;
  expect(RestaurantUtil.formatRLPViewedPageSource()).toBe(page);
  expect(RestaurantUtil.getRLPViewedClickSource()).toBe(click);
});
