/*
 * Checks the rules of the meal kit's weeks, menu filter, order arrival and closed weeks through
 * their public helpers. Most cases are tables whose last columns hold the expected result. Where
 * the outcome depends on the current time, the clock is faked, and the time zone too where days
 * could shift.
 */
import { inTimeZone } from '@test/inTimeZone';
import { describeClosedWeek } from '../menu/subscriber/closedWeek';
import { getCycleEditable, getSSCycleStatus } from './attributes';
import { formatDeliveryDate } from './dates';
import type { YKMenuCategoryRecord, YKPeriodItemRecord, YKPeriodRecord } from './type';
import { YKOrderConfirmUtil } from './YKOrderConfirmUtil';
import { YKRDPUtil } from './YKRDPUtil';

/**
 * The cast lets a test name just the fields it is about. A rule that starts to read another field
 * finds it undefined here until a default is added.
 */
const line = (fields: Partial<YKPeriodItemRecord>) =>
  ({ quantity: 1, serving_size: 2, selected_serving_size: null, ...fields }) as YKPeriodItemRecord;

/**
 * Months count from 0, so 4 is May. The time is local, which lets the expected texts hold in
 * whatever zone the tests run.
 */
const at = (hour: number, day = 7, minutes = 0) => new Date(2024, 4, day, hour, minutes);

// Otherwise a clock faked by one test would still stand in the next.
afterEach(() => jest.useRealTimers());

test.each([
  ['Pacific/Honolulu', '5:59pm on Tue, May 7', '2024-05-07'],
  ['America/New_York', '11:59pm on Tue, May 7', '2024-05-07'],
  ['Asia/Tokyo', '12:59pm on Wed, May 8', '2024-05-08'],
])('in %s delivery days keep their day, while cut-offs and today follow the phone', (zone, cutoff, today) => {
  // One instant on two calendar days: 17:59 on May 7 in Honolulu, 23:59 on May 7 in New York and
  // 12:59 on May 8 in Tokyo.
  const instant = new Date('2024-05-08T03:59:00Z');
  jest.useFakeTimers({ now: instant });
  inTimeZone(zone, () => {
    expect(YKRDPUtil.getCycleDateRange('2024-04-29', '2024-05-05')).toBe('Apr 29-May 5');
    expect(YKRDPUtil.getCycleDateRange('2024-05-06', '2024-05-12')).toBe('May 6-12');
    // On these two days New York changes its clocks, so a day of 23 or 25 hours must not move the
    // date either.
    expect(formatDeliveryDate('2024-03-10')).toBe('Sunday, Mar 10');
    expect(formatDeliveryDate('2024-11-03')).toBe('Sunday, Nov 3');
    expect([YKRDPUtil.getCutoffText(instant), YKRDPUtil.getCurrentDate()]).toEqual([cutoff, today]);
  });
});

// The number is how many ms have passed since the cut-off. The two SKIPPED rows pin the boundary:
// at 0 the week can still be resumed, at 1 it can't and reads as canceled. The two flags differ
// for ACTIVE and CONFIRMED, where a late edit is still applied although getCycleEditable says no.
test.each([
  ['SKIPPED', 0, true, true, 'Skipped'],
  ['SKIPPED', 1, false, false, 'Canceled'],
  ['ACTIVE', 1, true, false, 'Active'],
  ['CONFIRMED', 1, true, false, 'Confirmed'],
  ['CONVERTED', -1, false, false, 'Converted'],
  ['CANCELED', -1, false, false, 'Canceled'],
])('a %s week %d ms after its cut-off', (status, late, isEditable, isReportedEditable, reported) => {
  const cutoffTime = at(23);
  jest.useFakeTimers({ now: cutoffTime.getTime() + late });
  const loaded = { status, cutoff_time: cutoffTime, delivery_date: '2026-05-21' } as YKPeriodRecord;
  const edit = { status: 'ACTIVE' } as const;
  const weeks = { activeCycleId: 'a', targetPeriodDetail: loaded, modifiedPeriodDetail: { a: edit } };
  expect(YKRDPUtil.getActivePeriodDetail(weeks)).toEqual(isEditable ? { ...loaded, ...edit } : loaded);
  expect(getCycleEditable(cutoffTime, status)).toBe(isReportedEditable);
  expect(getSSCycleStatus(status, cutoffTime, null)).toBe(reported);
});

// The expected text lists each line as id×quantity, in order. Merging gives new×3, the tray's 2
// plus the added 1, in the tray's place but under the new line's id. The tofu kit has a chosen
// serving size, so a tofu line is appended instead of merged.
test.each([
  ['the same variant is merged', { item: line({ id: 'new', item_id: 'chicken' }) }, 'new×3 kit×1'],
  ['another variant is not', { item: line({ id: 'new', item_id: 'beef' }) }, 'tray×2 kit×1 new×1'],
  [
    'nor are servings',
    { item: line({ id: 'new', item_id: 'tofu', selected_serving_size: 2 }) },
    'tray×2 kit×1 new×1',
  ],
  ['a line replaces itself', { item: line({ id: 'tray', item_id: 'beef', quantity: 5 }) }, 'tray×5 kit×1'],
  ['a line is removed', { periodItemId: 'tray' }, 'kit×1'],
  ['an unknown one is not', { periodItemId: 'gone' }, 'tray×2 kit×1'],
])('editing a week: %s', (_, change, expected) => {
  const period_items = [
    line({ id: 'tray', item_id: 'chicken', quantity: 2 }),
    line({ id: 'kit', item_id: 'tofu', selected_serving_size: 2 }),
  ];
  const lines = YKRDPUtil.modifyPeriodItems({
    targetPeriodDetail: { period_items } as YKPeriodRecord,
    ...change,
  });
  expect(lines.map(({ id, quantity }) => `${id}×${quantity}`).join(' ')).toBe(expected);
});

// The first three prices add up to exactly 60.00, so a rounding error in the sum must not report a
// missing amount. In the second case 2 units at 10, with 4 servings chosen instead of 2, are worth
// 40, which leaves 12.50 of 52.50. No minimum counts as 0.
test.each([
  [[26.97, 16.49, 16.54].map((price) => line({ subscribe_and_save_price: price })), 60, null],
  [[line({ subscribe_and_save_price: 10, quantity: 2, selected_serving_size: 4 })], 52.5, '12.50'],
  [[], null, null],
])('the amount missing to the minimum, case %#', (lines, minimum, missing) => {
  expect(YKRDPUtil.getMinimumOrderAmountDifference(lines, minimum)).toBe(missing);
});

// The lamb takes 75 minutes and passes at 60, the stop without a limit, but not at 45. The salad
// passes at exactly its own 15 minutes and drops out once a protein is ticked, as it names none.
test.each([
  [60, [], ['quick salad', 'slow lamb']],
  [15, [], ['quick salad']],
  [60, ['Beef', 'Lamb'], ['slow lamb']],
  [45, ['Lamb'], []],
])('the filter of %d minutes and %j', (cookTime, proteinTypes, names) => {
  const categories = [
    { name: 'quick', products: [{ name: 'salad', average_cook_time: 15 }] },
    { name: 'slow', products: [{ name: 'lamb', average_cook_time: 75, protein_types: ['LAMB'] }] },
  ] as YKMenuCategoryRecord[];
  const left = YKRDPUtil.filterList(categories, { cookTime, proteinTypes });
  expect(left.map(({ name, products }) => `${name} ${products[0]?.name}`)).toEqual(names);
});

const estimates = { estimated_delivery_time_lower: at(14), estimated_delivery_time_upper: at(17) };

// Equal bounds give "by 5pm" instead of a range, and minutes appear only when they aren't zero. A
// completed order needs its actual time: estimates alone give no text.
test.each([
  ['PAID', estimates, 'Your order will arrive between 2-5pm.'],
  ['DELIVERING', { ...estimates, estimated_delivery_time_lower: at(17) }, 'Your order will arrive by 5pm.'],
  [
    'PAID',
    { estimated_delivery_time_lower: at(12, 7, 30), estimated_delivery_time_upper: at(14, 7, 30) },
    'Your order will arrive between 12:30-2:30pm.',
  ],
  ['PAID', {}, null],
  ['COMPLETE', { actual_delivery_time: at(15) }, 'Your order was delivered at 3:00pm.'],
  ['COMPLETE', estimates, null],
  ['CANCELED', estimates, null],
])('the arrival of a %s order, case %#', (current_status, times, text) => {
  expect(YKOrderConfirmUtil.getETADesc({ current_status, ...times })).toBe(text);
});

const ISSUE = 'Unfortunately, there was an issue with processing your';
const INSTEAD = 'Want to order from a restaurant instead?';

// The third expected value is where the week leads the customer. A cancellation by the system
// leads to support, one without that flag to restaurants. A completed order without an actual time
// shows the estimated day, May 7; with one it shows the real day and hour, May 8 at 9:00am.
test.each([
  ['SKIPPED', null, ['Skipped this week', INSTEAD, 'restaurants']],
  ['CANCELED', null, ['Canceled this week', `${ISSUE} order`, 'support']],
  [
    'CONVERTED',
    { order_status: 'PAYMENT_FAILED' },
    ['Canceled this week', `${ISSUE} payment method.`, 'support'],
  ],
  [
    'CONVERTED',
    { order_status: 'CANCELED', canceled_by_system: true },
    ['Canceled this week', `${ISSUE} order.`, 'support'],
  ],
  ['CONVERTED', { order_status: 'CANCELED' }, ['Canceled this week', INSTEAD, 'restaurants']],
  ['CONVERTED', { order_status: 'PAID' }, ['Scheduled', 'Delivery Tuesday, May 7 between 2-5pm', 'order']],
  ['CONVERTED', { order_status: 'COMPLETE' }, ['Delivered', 'Tuesday, May 7', 'order']],
  [
    'CONVERTED',
    { order_status: 'COMPLETE', actual_delivery_time: at(9, 8) },
    ['Delivered', 'Wednesday, May 8 at 9:00am.', 'order'],
  ],
])('a %s week with the order %j after its cut-off', (status, order, expected) => {
  // A null order stays null, while the fields of a given one override the shared estimates.
  const week = { status, converted_order: order && { ...estimates, ...order } } as YKPeriodRecord;
  const { title, subtitle, leadsTo } = describeClosedWeek(week);
  expect([title, subtitle, leadsTo]).toEqual(expected);
});
