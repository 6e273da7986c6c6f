/*
 * Pins down the exact output of the FormatUtil functions and of the sorting and promise helpers
 * exported beside them. Several tables call the function inside their rows, so those calls run
 * while the file loads, in the process's own zone, and the test body only compares. Cases that
 * depend on the current time go through at(), which freezes the clock in New York first. Dates
 * written without an offset are local, so where a zone is set they are parsed inside the callback.
 */
import { inTimeZone } from '@test/inTimeZone';
import { allSettled, bubbleSort, DayView, FormatUtil, TimeView } from './FormatUtil';

/**
 * Both far ends of the range are here, Kiritimati 14 hours ahead of UTC and Pago Pago 11 behind,
 * with Kolkata for its half hour and Beirut for a day that has no midnight.
 */
const zones = [
  'UTC',
  'America/New_York',
  'Asia/Kolkata',
  'Pacific/Kiritimati',
  'Pacific/Pago_Pago',
  'Asia/Beirut',
];

/**
 * The texts are read as local time, so a call inside at() gives New York hours.
 */
const period = (start: string, end: string) => ({ start_time: new Date(start), end_time: new Date(end) });

/**
 * Runs the callback with the clock stopped at a New York wall time. The zone has to be set before
 * localNow is parsed, or the text would mean another moment. The callback must be synchronous, as
 * the real clock is back as soon as it returns.
 */
function at(localNow: string, read: () => void): void {
  inTimeZone('America/New_York', () => {
    jest.useFakeTimers({ now: new Date(localNow) });
    try {
      read();
    } finally {
      // Runs even when an expectation throws; otherwise the frozen clock would leak into the tests
      // that follow.
      jest.useRealTimers();
    }
  });
}

// The two capitalizers differ in the rest of the word: capitalize leaves BIRD alone, while
// capitalizeFirst lowers DELIVERY to Delivery. Both give null for an empty text, where
// stringToUpperCase gives an empty text for a missing one. The image name ends at its last dot, so
// pad.thai.jpg keeps pad.thai, and cutString cuts after the first marker, so a=b=c keeps b=c.
test.each([
  ['capitalize', FormatUtil.capitalize('the BIRD'), 'The BIRD'],
  ['capitalize, Cyrillic', FormatUtil.capitalize('ёлка'), 'Ёлка'],
  ['capitalize, no letters with cases', FormatUtil.capitalize('寿司 Bar'), '寿司 Bar'],
  ['capitalize, an emoji first', FormatUtil.capitalize('🍕 place'), '🍕 place'],
  ['capitalize, very long', FormatUtil.capitalize('a'.repeat(100_000))?.slice(0, 3), 'Aaa'],
  ['capitalize, empty', FormatUtil.capitalize(''), null],
  ['capitalizeFirst', FormatUtil.capitalizeFirst('DELIVERY'), 'Delivery'],
  ['capitalizeFirst, empty', FormatUtil.capitalizeFirst(''), null],
  ['toLowerFirst', FormatUtil.toLowerFirst('ABC'), 'aBC'],
  ['stringToUpperCase, missing', FormatUtil.stringToUpperCase(undefined, true), ''],
  ['stringToLowerCase', FormatUtil.stringToLowerCase('Log In', true), 'log in'],
  [
    'wordFirstCharCapitalize keeps runs of spaces',
    FormatUtil.wordFirstCharCapitalize('nEW  yORK'),
    'New  York',
  ],
  ['formatMenuItemType', FormatUtil.formatMenuItemType('NON_ALCOHOLIC_BEVERAGE'), 'Non Alcoholic Beverage'],
  ['formatMenuItemType, missing', FormatUtil.formatMenuItemType(null), ''],
  ['getImageID', FormatUtil.getImageID('https://img.test/a.b/pad.thai.jpg'), 'pad.thai'],
  ['getImageID without an extension', FormatUtil.getImageID('https://img.test/dish'), 'dish'],
  ['getImageID, empty', FormatUtil.getImageID(''), ''],
  ['cutString', FormatUtil.cutString('a=b=c', '='), 'b=c'],
  ['cutString without the marker', FormatUtil.cutString('abc', '='), 'abc'],
  ['insertStr', FormatUtil.insertStr('12345', 3, '-'), '123-45'],
  ['formatWebsiteUrl', FormatUtil.formatWebsiteUrl('https://a.test/http://b'), 'a.test/http://b'],
  ['formatRegionNumber', FormatUtil.formatRegionNumber(''), ''],
])('text: %s', (_name, text, expected) => {
  expect(text).toBe(expected);
});

// Cents can be dropped only by the last flag, as in +$5. Reading a price back ignores the minus
// sign and the commas between thousands, and an empty text counts as 0 while a word gives NaN.
// ConvertToWords reads the .5 of 1234.5 as fifty cents and ends in a space that callers get too.
// ConvertToHundreds looks at the last three digits, so 7100 gives one hundred.
test.each([
  [FormatUtil.formatPrice(3), '+ $3.00'],
  [FormatUtil.formatPrice(5, true, false, false), '+$5'],
  [FormatUtil.formatPrice(5.5, false, false), '$5.50'],
  [FormatUtil.formatPrice(0, false), '$0.00'],
  // Half a cent follows the stored number: 1.005 lies just below it, 0.125 exactly on it.
  [FormatUtil.formatPrice(1.005, false), '$1.00'],
  [FormatUtil.formatPrice(0.125, false), '$0.13'],
  [FormatUtil.formatPriceToNumber('$12.34'), 12.34],
  [FormatUtil.formatPriceToNumber('-$2.50'), 2.5],
  [FormatUtil.formatPriceToNumber('$1,234.00'), 1234],
  [FormatUtil.formatPriceToNumber('-$1,234,567.89'), 1234567.89],
  [FormatUtil.formatPriceToNumber('$5, or more'), 5],
  [FormatUtil.formatPriceToNumber('7.126'), 7.13],
  [FormatUtil.formatPriceToNumber('7.126', 0), 7],
  [FormatUtil.formatPriceToNumber(''), 0],
  [FormatUtil.formatPriceToNumber('free'), NaN],
  [FormatUtil.formatPriceRating(0), ''],
  [FormatUtil.formatFilterPrice([1, 3], 'Any', true), '$, $$$'],
  [FormatUtil.formatFilterPrice([], 'Any'), 'Any'],
  [FormatUtil.formatRestaurantRating(10), '10'],
  [FormatUtil.formatRestaurantRating(9), '9.0'],
  [FormatUtil.ConvertToWords(0), ''],
  [FormatUtil.ConvertToWords(1234.5), 'one thousand two hundred and thirty four fifty cents '],
  [FormatUtil.ConvertToWords(2_000_019), 'two million nineteen '],
  [FormatUtil.ConvertToHundreds(7100), 'one hundred'],
])('amounts: %p is %p', (amount, expected) => {
  // toBe compares with Object.is, so the NaN row can pass, which it would not with a plain ===.
  expect(amount).toBe(expected);
});

// The rows sit on the edges of the 12-hour clock: the hour after midnight reads 12am, and noon is
// already pm.
test.each([
  ['T00:05', '12:05am', '12:05 AM', '12:05'],
  ['T11:59', '11:59am', '11:59 AM', '11:59'],
  ['T12:00', '12:00pm', '12:00 PM', '12:00'],
  ['T23:59', '11:59pm', '11:59 PM', '11:59'],
])('clock time of %s', (time, plain, upper, bare) => {
  const date = new Date(`2024-03-05${time}`);
  expect(FormatUtil.formatDate(date.toISOString())).toBe(plain);
  expect(FormatUtil.formatHours(date)).toBe(plain);
  expect(FormatUtil.formatDate(date, true, true)).toBe(upper);
  // formatHours writes its capitals without the space that formatDate puts before them: 12:05AM
  // against 12:05 AM.
  expect(FormatUtil.formatHours(date, true)).toBe(upper.replace(' ', ''));
  expect(FormatUtil.formatDate(date, false, false, false)).toBe(bare);
  expect(FormatUtil.formatHours(date, true, true)).toBe(bare);
});

test('a missing or unreadable date gives no text', () => {
  for (const date of [null, undefined, '', 'soon']) {
    expect(FormatUtil.formatDate(date)).toBe('');
    expect(FormatUtil.formatDateTimeUTC(date)).toBe('');
    expect(FormatUtil.formatOpensTimeV2({ date, needHours: true })).toBe('');
    expect(FormatUtil.formatOpensTime(date)).toBe('');
    // An empty text here as well, although two readable dates give a number of minutes.
    expect(FormatUtil.getMidpointTime(date, new Date())).toBe('');
  }
});

/**
 * A Tuesday in local time. Its one-digit month and day show whether a mask pads them.
 */
const fifthOfMarch = new Date('2024-03-05T17:30:09.005');

// In a mask, mm is the month and MM the minutes, so case matters. formatMonth turns a number into
// a name, or a name into a number when its first flag is set: May gives 5 and an unknown name 0,
// while a number outside 1 to 12 gives null. formatDay likewise gives null outside 1 to 31.
test.each([
  [FormatUtil.formatScheduledTimeSlots(fifthOfMarch, new Date('2024-03-05T18:00')), '5:30-6:00pm'],
  [FormatUtil.formateWeekday(fifthOfMarch, true), 'Tue'],
  [FormatUtil.getWeekDay(fifthOfMarch), 'Tuesday'],
  [FormatUtil.formatDateTime(fifthOfMarch), '03/05/2024'],
  [FormatUtil.formatDateTime(fifthOfMarch, 'm/d/yy'), '3/5/24'],
  [FormatUtil.formatDateTime(fifthOfMarch, 'mm/dd'), '03/05'],
  [FormatUtil.formatDateTime(fifthOfMarch, 'yyyy-mm-dd HH:MM:SS.MS'), '2024-03-05 17:30:09.05'],
  [FormatUtil.formatMonth('3'), 'March'],
  [FormatUtil.formatMonth(12, false, true), 'Dec'],
  [FormatUtil.formatMonth(13), null],
  [FormatUtil.formatMonth(0), null],
  [FormatUtil.formatMonth('May', true, true), '5'],
  [FormatUtil.formatMonth('Smarch', true), '0'],
  [FormatUtil.formatDay('22nd', true), '22'],
  [FormatUtil.formatDay('none', true), null],
  [FormatUtil.formatDay(0), null],
  [FormatUtil.formatDay(32), null],
])('dates: %p is %p', (text, expected) => {
  expect(text).toBe(expected);
});

// 11, 12 and 13 take th although 1, 2 and 3 do not; from 21 on the last digit decides again.
test('every day of a month has its ordinal', () => {
  const days = [1, 2, 3, 4, 11, 12, 13, 21, 22, 23, 31].map((day) => FormatUtil.formatDay(day));
  expect(days.join(' ')).toBe('1st 2nd 3rd 4th 11th 12th 13th 21st 22nd 23rd 31st');
});

// In New York the clock goes forward on 10 March 2024 and back on 3 November 2024, both at 2:00.
test.each([
  ['the last minute of today', '2024-03-05T00:00', '2024-03-05T23:59', 0, 'Today', DayView.TODAY],
  ['a minute later, past midnight', '2024-03-05T23:59', '2024-03-06T00:00', 1, 'Tomorrow', DayView.TOMORROW],
  ['yesterday', '2024-03-06T00:00', '2024-03-05T23:59', -1, 'Yesterday', DayView.TODAY],
  ['over the end of a year', '2024-12-31T12:00', '2025-01-01T12:00', 1, 'Tomorrow', DayView.TOMORROW],
  ['back over it', '2025-01-01T12:00', '2024-12-31T12:00', -1, 'Yesterday', DayView.TODAY],
  ['over a leap day', '2024-02-28T12:00', '2024-03-01T12:00', 2, '03/01/2024', DayView.SHOW_WEEK_DAY],
  ['before a day of 23 hours', '2024-03-09T23:30', '2024-03-10T23:30', 1, 'Tomorrow', DayView.TOMORROW],
  ['after a day of 23 hours', '2024-03-11T00:30', '2024-03-10T00:30', -1, 'Yesterday', DayView.TODAY],
  ['over a day of 23 hours', '2024-03-09T23:30', '2024-03-11T00:30', 2, '03/11/2024', DayView.SHOW_WEEK_DAY],
  ['before a day of 25 hours', '2024-11-02T23:30', '2024-11-03T23:30', 1, 'Tomorrow', DayView.TOMORROW],
  ['both ends of a day of 25 hours', '2024-11-03T00:15', '2024-11-03T23:45', 0, 'Today', DayView.TODAY],
])('relative days: %s', (_name, now, date, difference, text, view) => {
  at(now, () => {
    // Parsed inside the callback, so that it is a New York time like now.
    const moment = new Date(date);
    // Counts calendar days, not spans of 24 hours. From 9 March 23:30 to 11 March 00:30 only 24
    // hours pass, yet the difference is 2; from 0:15 to 23:45 on 3 November 24.5 hours pass and it
    // is 0.
    expect(FormatUtil.getDayDifference(moment.toISOString())).toBe(difference);
    expect(FormatUtil.formatDateTime(moment, undefined, true)).toBe(text);
    // The view has no value of its own for yesterday in these rows: a difference of -1 gives
    // TODAY, like 0.
    expect(FormatUtil.getDayView(moment.getTime())).toBe(view);
  });
});

test.each(zones)('UTC texts and UTC days read the same in %s', (zone) => {
  inTimeZone(zone, () => {
    // Each moment is awkward for code that goes through local time. The first is the instant New
    // York skips an hour, the second has a wall time that Beirut never shows that day, and the
    // third falls in the hour New York runs through twice.
    for (const utc of ['2024-03-10T07:00:00.120Z', '2024-03-31T00:30:00.120Z', '2024-11-03T06:30:00.120Z']) {
      const text = utc.replace('T', ' ').replace('Z', '');
      expect(FormatUtil.formatDateTimeUTC(utc)).toBe(text);
    }
    // One hour before midnight UTC, moved so that the local clock reads it. Formatting it with
    // local fields must then give 23:00 on the day before in every zone.
    const evening = FormatUtil.getLocalTime(-1, new Date('2024-03-05T00:00Z'));
    expect(FormatUtil.formatDateTime(evening, 'mm/dd HH:MM')).toBe('03/04 23:00');
  });
});

// With a limit of 3, differences of 0 and 2 are put in words, while 3 already falls back to the
// mask.
test.each([
  ['2024-03-05T10:00', 'today'],
  ['2024-03-07T11:00', 'in 2 days'],
  ['2024-03-08T13:00', '3/8'],
])('recent days: %s', (date, expected) => {
  at('2024-03-05T12:00', () => {
    expect(FormatUtil.formatRecentDayTime(new Date(date), 'm/d', 3)).toBe(expected);
    // Without a limit the mask applies even to today.
    expect(FormatUtil.formatRecentDayTime(new Date(date), 'mm')).toBe('03');
  });
});

// Now is late on Saturday, half an hour before a day of 23 hours. Sunday must still come out as
// tomorrow though it is less than a day away, and Friday, already past, reads like today.
test.each([
  ['2024-03-12T17:00', 'Tuesday', 'Tuesday at 5:00pm', 'Tue 5:00pm', 'Opens Tomorrow', 'Tuesday'],
  ['2024-03-10T17:00', 'Tomorrow', 'Tomorrow at 5:00pm', 'tomorrow', 'Opens Tomorrow', 'tomorrow'],
  ['2024-03-09T17:00', 'at 5:00pm', 'at 5:00pm', 'at 5:00pm', 'Opens at 5:00pm', 'later today'],
  ['2024-03-08T17:00', 'at 5:00pm', 'at 5:00pm', 'at 5:00pm', 'Opens at 5:00pm', 'later today'],
])('opening at %s', (time, bare, withHours, short, older, scheduled) => {
  at('2024-03-09T23:30', () => {
    const date = new Date(time);
    // hideTomorrowHours affects tomorrow alone: Sunday becomes a bare tomorrow, while Tuesday
    // keeps its hours as Tue 5:00pm.
    const flags = { needHours: true, hideTomorrowHours: true, simpleWeekday: true };
    expect(FormatUtil.formatOpensTimeV2({ date })).toBe(bare);
    expect(FormatUtil.formatOpensTimeV2({ date, needHours: true })).toBe(withHours);
    expect(FormatUtil.formatOpensTimeV2({ date, ...flags })).toBe(short);
    expect(FormatUtil.formatOpensTime(date)).toBe(older);
    expect(FormatUtil.formatScheduledDay(date)).toBe(scheduled);
  });
});

test('opening periods', () => {
  // Now is exactly the end of breakfast and the middle of lunch, which tests both the edge and a
  // period in progress.
  at('2024-03-05T13:00', () => {
    const breakfast = period('2024-03-05T07:00', '2024-03-05T13:00');
    const lunch = period('2024-03-05T11:00', '2024-03-05T14:00');
    const dinner = period('2024-03-05T17:00', '2024-03-05T21:00');
    // Lunch has begun, so only its end is of use; dinner, further on, is shown with both ends.
    expect(FormatUtil.formatDetailOpensTime([lunch, dinner])).toBe('2:00pm, 5:00 - 9:00pm');
    // A period ending exactly now is over and drops out. So does one without an end, as the next
    // line shows.
    expect(FormatUtil.formatDetailOpensTime([breakfast, dinner])).toBe('9:00pm');
    expect(FormatUtil.formatDetailOpensTime([{ ...breakfast, end_time: null }, dinner])).toBe('9:00pm');
    expect(FormatUtil.formatDetailOpensTime([])).toBe('');
    // The latest end wins whatever the order of the list.
    expect(FormatUtil.formatLatestEndTime([dinner, lunch])).toBe('9:00pm');
    expect(FormatUtil.formatLatestEndTime([breakfast])).toBe('');
    // True from the closing moment on: 13:59 is still open and 14:00 is not. Without a second
    // argument the current time is compared, which here is 13:00.
    expect(FormatUtil.compareTimeV2([lunch], new Date('2024-03-05T13:59'))).toBe(false);
    expect(FormatUtil.compareTimeV2([lunch], new Date('2024-03-05T14:00'))).toBe(true);
    expect(FormatUtil.compareTimeV2([lunch])).toBe(false);
    expect(FormatUtil.compareTimeV2([breakfast])).toBe(true);
    // With no periods there is nothing that could be over.
    expect(FormatUtil.compareTimeV2([], new Date())).toBe(false);
  });
});

test('time spans', () => {
  at('2024-03-05T10:00', () => {
    // One second apart, but on either side of a full minute.
    const [early, late] = [new Date('2024-03-05T10:00:59'), new Date('2024-03-05T10:01:00')];
    // Minutes are compared as the clock shows them, so this single second counts as 1. The result
    // is the first moment minus the second, hence the negative value below.
    expect(FormatUtil.getTimeDifference(late, early, TimeView.MINUTE)).toBe(1);
    expect(FormatUtil.getTimeDifference(early, late)).toBe(-1);
    expect(FormatUtil.isBetweenTime(new Date(), late.toISOString())).toBe(true);
    // Both bounds belong to the span: the line above tests the start, this one the end.
    expect(FormatUtil.isBetweenTime(early, late, late)).toBe(true);
    // The current time, 10:00:00, is 59 seconds before the start, so seconds do count here.
    expect(FormatUtil.isBetweenTime(early, late)).toBe(false);
    expect(FormatUtil.compareTime(early, null)).toBe(true);
    expect(FormatUtil.compareTime(early, early)).toBe(false);
    // The midpoint lies 30 seconds ahead, and half a minute rounds up to 1. Below, the midpoint is
    // 9:15, which is 45 minutes ago.
    expect(FormatUtil.getMidpointTime(new Date(), late)).toBe(1);
    expect(FormatUtil.getMidpointTime('2024-03-05T09:00', '2024-03-05T09:30')).toBe(-45);
  });
});

test('analytics takes texts only', () => {
  const sent = new Date(0);
  const record = {
    text: '',
    no: false,
    zero: 0,
    price: 12.5,
    list: [1],
    sent,
    none: null,
    absent: undefined,
  };
  // toStrictEqual also fails on a key that holds undefined, so none and absent must really be
  // gone. Empty, false and zero values stay, and whatever is not plain text, number or boolean is
  // written as JSON, which is why the date has quotes.
  expect(FormatUtil.toStringAttributes(record)).toStrictEqual({
    text: '',
    no: 'False',
    zero: '0',
    price: '12.5',
    list: '[1]',
    sent: '"1970-01-01T00:00:00.000Z"',
  });
  expect(FormatUtil.toStringAttributes(null)).toStrictEqual({});
});

const address = { address_short_name: '1 Main St', city: 'Troy', state: 'NY' };
/**
 * A cart with as many restaurants as items. They all share one empty object, which is enough
 * because the expected status follows the count: 0 is Inactive, 1 Single, 2 Multi.
 */
const restaurants = (count: number) => ({
  cart_summary: { item_count: count, cart_restaurants: Array<object>(count).fill({}) },
});

// Codes have to match exactly, so lower-case delivery gives no text. toString is tried because a
// plain object lookup would find the inherited method under that name.
test.each([
  [FormatUtil.getEventRestaurantStatusV2('OPEN'), 'Open'],
  [FormatUtil.getEventRestaurantStatusV2('CLOSED', true), 'Paused For Orders'],
  [FormatUtil.getEventRestaurantStatusV2('toString'), ''],
  [FormatUtil.getEventAddress(address), '1 Main St,Troy,NY,null'],
  [FormatUtil.getEventAddress(null), ''],
  [FormatUtil.getEventHotspotAddress({ unit_number_or_company: 'Acme', address_name: 'Dock' }), 'Acme,Dock'],
  [FormatUtil.getCartStatus(null), 'Inactive'],
  [FormatUtil.getCartStatus(restaurants(0)), 'Inactive'],
  [FormatUtil.getCartStatus(restaurants(1)), 'Single'],
  [FormatUtil.getCartStatus(restaurants(2)), 'Multi'],
  [FormatUtil.getDiningOptionTxt('delivery'), ''],
  [FormatUtil.getSwitchToDiningOptionTxt('DELIVERY'), 'pickup'],
  [
    FormatUtil.getDiningOptionsAvailableTxt(['PICKUP', null, 'DELIVERY', 'CATERING']),
    'Pickup, Delivery, Catering',
  ],
  [FormatUtil.getDropOffTxt('LEAVE_AT_DOOR'), 'Leave at door'],
  [FormatUtil.getBrandCategoryTxt('PELLAN'), 'Delivery'],
  [FormatUtil.getBrandCategoryTxt('YARROWBY'), ''],
  [FormatUtil.getBrandCategoryTxt('YARROWBY', true), 'Tolvik Mixed'],
])('display texts: %p is %p', (text, expected) => {
  expect(text).toBe(expected);
});

test('allSettled keeps the order and hands over an error by its code', async () => {
  // Settles after the two rejections, which are rejected from the start, so an order by completion
  // would put it last.
  const slow = Promise.resolve().then(() => 'slow');
  const results = await allSettled([
    slow,
    Promise.reject({ code: 'E1' }),
    Promise.reject(new Error('no code')),
  ]);
  // The reason is the code property of what was thrown, not the error itself; an error without a
  // code leaves it undefined.
  expect(results).toEqual([
    { status: 'fulfilled', value: 'slow' },
    { status: 'rejected', reason: 'E1' },
    { status: 'rejected', reason: undefined },
  ]);
  // An empty list has to resolve at once; code that waits for a last item would hang here.
  expect(await allSettled([])).toEqual([]);
});

test('bubbleSort sorts in place and keeps equal items in order', () => {
  // Equal ranks carry different ids, so a swap between ties would show.
  const list = [
    { rank: 2, id: 'a' },
    { rank: 1, id: 'b' },
    { rank: 2, id: 'c' },
    { rank: 1, id: 'd' },
  ];
  // The same array comes back, so the caller's own list has changed.
  expect(bubbleSort(list, 'rank')).toBe(list);
  expect(list.map(({ id }) => id)).toEqual(['b', 'd', 'a', 'c']);
});
