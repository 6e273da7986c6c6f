/*
 * Checks the wording of arrival estimates and of restaurant statuses with tables of expected text
 * and input. The status cases depend on the current time and the time zone, so the clock is frozen
 * and each call runs in New York time.
 */
import type { CuisineRestaurantRecord } from '@/module/restaurantSearch/type';
import { inTimeZone } from '@test/inTimeZone';
import type { RestaurantCardRecord } from '../../delivery/type';
import { type Estimates, etaText } from './etaText';
import { cardStatusText, foundStatusText } from './statusText';

const minutes = (min: number, max: number, eta: number) => ({
  min_time_in_minutes: min,
  max_time_in_minutes: max,
  eta_in_minutes: eta,
});

/**
 * The exact 31 differs from both bounds, and fast shares no number with range, so each expected
 * text shows which value was used.
 */
const range = minutes(25, 35, 31);
const fast = minutes(15, 20, 18);

// Equal bounds collapse to one number, here 30 and not the exact 29. The two trailing spaces
// belong to a fast-pass range and are absent from an exact time.
test.each<[string, Estimates]>([
  ['', { timeRange: null }],
  ['25-35 min', { timeRange: range }],
  ['30 min', { timeRange: minutes(30, 30, 29) }],
  ['31 min', { timeRange: range, exactETA: true }],
  ['25-35 min', { timeRange: range, exactETA: true, isLocalRestaurant: true }],
  ['15-20 min  ', { timeRange: range, fasPassTimeRange: fast }],
  ['18 min', { timeRange: range, fasPassTimeRange: fast, exactETA: true }],
])('"%s" is the time of %o', (text, estimates) => {
  expect(etaText(estimates)).toBe(text);
});

// In New York this is Monday, 10:00 in the morning. nextTick stays real so that promise-based code
// isn't held up.
beforeEach(() => jest.useFakeTimers({ now: new Date('2026-03-02T15:00:00Z'), doNotFake: ['nextTick'] }));
afterEach(() => jest.useRealTimers());

/**
 * 22:00 UTC is 5:00pm in New York; the two dates below fall at 11:30am.
 */
const today = new Date('2026-03-02T22:00:00Z');
const tomorrow = new Date('2026-03-03T16:30:00Z');
const thursday = new Date('2026-03-05T16:30:00Z');

// isOpeningSoon without a time gives an empty text, while isHDROpenSoon gives "Opening soon":
// cardStatusText reads just the second flag.
test.each<[string, Partial<RestaurantCardRecord>]>([
  ['Closed', { isClosed: true, opening_time: today }],
  ['Open at 5:00pm', { isOpeningSoon: true, opening_time: today }],
  ['Open tomorrow', { isHDROpenSoon: true, opening_time: tomorrow }],
  ['Open Thu 11:30am', { isOpeningSoon: true, opening_time: thursday }],
  ['', { isOpeningSoon: true, opening_time: null }],
  ['Opening soon', { isHDROpenSoon: true, opening_time: null }],
  ['Paused for orders', { isPausedForOrders: true, opening_time: today }],
  ['Paused for orders', { isHDRPaused: true }],
])('"%s" is the status of a card with %o', (text, card) => {
  inTimeZone('America/New_York', () => expect(cardStatusText(card as RestaurantCardRecord)).toBe(text));
});

test.each<[string, Partial<CuisineRestaurantRecord>]>([
  ['Closed', { status: 'CLOSED', opening_time: today }],
  ['Open at 5:00pm', { status: 'OPENING_SOON', opening_time: today }],
  ['Opening soon', { status: 'OPENING_SOON', opening_time: null }],
  ['Paused for orders', { status: 'PAUSED_FOR_ORDER', opening_time: today }],
])('"%s" is the status of a found restaurant with %o', (text, restaurant) => {
  inTimeZone('America/New_York', () =>
    expect(foundStatusText(restaurant as CuisineRestaurantRecord)).toBe(text),
  );
});
