/*
 * Checks the texts that DateUtil makes of times, windows, days and unreadable input, with hours
 * given in whatever zone the process runs in. The last table instead repeats its cases inside
 * inTimeZone, since its subject is a day that must read the same everywhere.
 */
import { inTimeZone } from '@test/inTimeZone';
import { DateUtil } from './DateUtil';

/**
 * Without an offset the text is read as local time, so the hours below hold in any zone.
 */
const at = (time: string) => new Date(`2024-03-05T${time}`);

test.each([
  ['00:00', '12:00am', '12am', '12:00'],
  ['11:59', '11:59am', '11am', '11:59'],
  ['12:07', '12:07pm', '12pm', '12:07'],
  ['23:00', '11:00pm', '11pm', '11:00'],
])('the hours of %s', (time, full, hour, bare) => {
  expect(DateUtil.getHours({ date: at(time) })).toBe(full);
  expect(DateUtil.getHours({ date: at(time).toISOString(), hideMinutes: true })).toBe(hour);
  expect(DateUtil.getHours({ date: at(time).getTime(), dismissLastTimePart: true })).toBe(bare);
});

// With minutes hidden, 17:00 and 17:45 both read 5pm. Combined they become one 5pm; otherwise the
// start loses its last two characters and gives 5-5pm.
test.each([
  ['17:00', '17:30', {}, '5:00-5:30pm'],
  ['17:00', '17:30', { upperCase: true }, '5:00-5:30PM'],
  ['11:30', '12:15', {}, '11:30-12:15pm'],
  ['17:00', '18:00', { hideMinutes: true, combine: true }, '5-6pm'],
  ['17:00', '17:45', { hideMinutes: true, combine: true }, '5pm'],
  ['17:00', '17:45', { hideMinutes: true }, '5-5pm'],
])('the window %s to %s with %j', (lower, upper, options, expected) => {
  expect(DateUtil.getEstimatedHours({ timeLower: at(lower), timeUpper: at(upper), ...options })).toBe(
    expected,
  );
});

test('a value that is no date gives no text', () => {
  for (const date of [null, undefined, '', 'soon', new Date(NaN)]) {
    expect(DateUtil.getDate(date)).toBeNull();
    expect(DateUtil.getWeekday(date)).toBe('');
    expect(DateUtil.getHours({ date })).toBe('');
    expect(DateUtil.getEstimatedHours({ timeLower: at('10:00'), timeUpper: date })).toBe('');
    expect(DateUtil.getMonthText(date)).toBeNull();
  }
  // Zero is a real moment, so a check for falsy input would wrongly turn it away.
  expect(DateUtil.getDate(0)).toEqual(new Date('1970-01-01T00:00Z'));
});

test('today includes every earlier day', () => {
  // Two days ahead, not one: on a day of 25 hours, 24 hours after 0:15 is still today.
  const inDays = (days: number) => Date.now() + days * 86_400_000;
  expect([-40, -1, 0, 2].map((days) => DateUtil.checkIsToday(inDays(days)))).toEqual([
    true,
    true,
    true,
    false,
  ]);
});

// In Beirut the clock goes from 0:00 to 1:00 on 31 March 2024; in New York from 2:00 to 3:00 on 10 March.
test.each(['UTC', 'America/New_York', 'Asia/Beirut', 'Pacific/Kiritimati', 'Pacific/Pago_Pago'])(
  'a day sent as midnight UTC shows as that day in %s',
  (zone) => {
    // A date without a time is read as midnight UTC, which in New York is still the evening
    // before.
    const shown = (day: string) => {
      const date = DateUtil.getLocalDate(new Date(day));
      const month = DateUtil.getMonthText(date, { isSimple: true, showDays: true });
      return `${DateUtil.getWeekday(date, true)}, ${month}`;
    };
    inTimeZone(zone, () => {
      expect(['2024-03-05', '2024-03-10', '2024-03-11', '2024-03-31', '2024-12-31'].map(shown)).toEqual([
        'Tue, Mar 5',
        'Sun, Mar 10',
        'Mon, Mar 11',
        'Sun, Mar 31',
        'Tue, Dec 31',
      ]);
      // The offset counts on the clock face. Five elapsed hours after midnight would read 6:00am
      // in New York, where this day skips an hour.
      expect(DateUtil.getHours({ date: DateUtil.getLocalDate(new Date('2024-03-10'), 5) })).toBe('5:00am');
    });
  },
);
