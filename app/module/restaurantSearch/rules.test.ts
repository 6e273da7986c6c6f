/*
 * Pins down the rules behind the search: when typing asks for suggestions, which queries mean gift
 * cards, how the toggle orders restaurants, which status text is shown, and how recent searches
 * expire. The clock is faked before each test, since the status texts and the expiry depend on the
 * current time.
 */
import { userStorage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import { loadRecentSearches, storeRecentSearch } from './recentSearches';
import { SearchUtil } from './SearchUtil';
import type { SearchRestaurantRecord } from './type';

// Noon on the 10th; months count from 0, so 5 is June.
beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 5, 10, 12) }));
afterEach(() => jest.useRealTimers());

// Runs of blanks count as one and those at the end not at all: 15 + 1 + 15 + 1 + 3 makes 35, which
// passes, and one letter more fails. Five words pass and six don't; a word of 15 letters passes
// and one of 16 doesn't.
test.each([
  [`${'a'.repeat(15)}   ${'b'.repeat(15)} ccc `, true],
  [`${'a'.repeat(15)} ${'b'.repeat(15)} cccc`, false],
  ['a b c d e', true],
  ['a b c d e f', false],
  ['a'.repeat(16), false],
  ['  ', false],
])('suggestions while typing "%s": %s', (text, allowed) =>
  expect(SearchUtil.allowsTypeAhead(text)).toBe(allowed),
);

test('gift cards are recognised by whole queries only', () => {
  // The first three match despite hyphen, case, plural or double blank; the others don't.
  const queries = ['gift-card', 'Gift Cards', 'GIFT  CERTIFICATE', 'giftcard', 'gift card!', 'gifts'];
  expect(queries.filter(SearchUtil.searchAboutGC)).toEqual(queries.slice(0, 3));
});

test.each([
  ['SIGNATURE', 'BDAC'],
  ['LOCAL', 'ACBD'],
  ['ALL', 'ABCD'],
] as const)('the toggle %s orders %s', (toggle, order) => {
  // Odd indexes make B and D the HDR restaurants. The toggle moves a group to the front, and the
  // order within both groups stays.
  const found = ['A', 'B', 'C', 'D'].map(
    (id, index) => ({ id, brand_category: index % 2 ? 'TOLVIK_HDR' : 'TOLVIK_LOCAL' }) as const,
  );
  expect(
    SearchUtil.orderByToggle(found, toggle)
      .map(({ id }) => id)
      .join(''),
  ).toBe(order);
});

const eta_time_range = { min_time_in_minutes: 20, max_time_in_minutes: 30, eta_in_minutes: 24 };
/**
 * Day 10 is today on the faked clock, and day 11 is tomorrow.
 */
const at = (day: number, hour: number) => new Date(2026, 5, day, hour);

// Preparing wins over the open status. For the same time range, HDR shows the single estimate and
// local the range. A later opening shows the hour today but not tomorrow, and an unknown status
// gives no text.
test.each([
  [{ status: 'OPEN', is_preparing_to_open: true }, 'Preparing to open'],
  [{ status: 'OPEN', eta_time_range, brand_category: 'TOLVIK_HDR' }, '24 min'],
  [{ status: 'OPEN', eta_time_range, brand_category: 'TOLVIK_LOCAL' }, '20-30 min'],
  [
    { status: 'OPEN', corporate_order_time_slot: { start_time: at(10, 13), end_time: at(10, 14) } },
    '1:00-2:00pm',
  ],
  [{ status: 'CLOSED', opening_time: at(10, 17) }, 'Open at 5:00pm'],
  [{ status: 'CLOSED', opening_time: at(11, 17) }, 'Open Tomorrow'],
  [{ status: 'OPENING_SOON' }, 'Opening soon'],
  [{ status: 'SOMETHING_NEW' }, ''],
])('the status of %j', (restaurant, text) =>
  expect(SearchUtil.renderTolvikStatusText(restaurant as SearchRestaurantRecord, true)).toBe(text),
);

test('recent searches expire after 30 days, and cuisines that the kitchen lacks are only hidden', () => {
  const offered = (cuisines: string[]) => loadRecentSearches(cuisines).map(({ searchQuery }) => searchQuery);
  for (const query of ['soup', 'pad thai', 'tacos', 'cuban', 'PAD   THAI']) {
    // A minute between the searches gives them distinct dates, so the order is certain.
    jest.advanceTimersByTime(60_000);
    storeRecentSearch(query);
  }
  expect(offered([])).toEqual(['Pad Thai', 'Tacos', 'Soup']);
  // Cuban was hidden, not deleted, and now pushes Soup out of the three places.
  expect(offered(['Cuban'])).toEqual(['Pad Thai', 'Cuban', 'Tacos']);
  // Pad Thai is now exactly 30 days old and stays; Cuban is a minute older and goes.
  jest.advanceTimersByTime(30 * 86_400_000);
  expect(offered(['Cuban'])).toEqual(['Pad Thai']);
  jest.advanceTimersByTime(60_000);
  expect(offered([])).toEqual([]);
  // Once the last entry has expired, nothing is left under the key, not even an empty list.
  expect(userStorage.getString(StorageKey.RECENT_SEARCHES)).toBeUndefined();
});
