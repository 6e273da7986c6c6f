/*
 * Steps a fake clock through the press guard, the debounce and the throttle to pin which calls
 * run.
 */
import { Debounce, PreventDoublePress, throttle } from './PreventDoublePress';

beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 2, 2, 12) }));
afterEach(() => jest.useRealTimers());

test('one press blocks every other for 500 ms, unless the clock was set back', () => {
  const accepted: string[] = [];
  const press = (name: string) => PreventDoublePress.onPress(() => accepted.push(name));

  press('first');
  // Exactly 500 ms still blocks, because the guard compares with `<=`.
  jest.advanceTimersByTime(500);
  press('500 ms later');
  jest.advanceTimersByTime(1);
  press('501 ms later');
  jest.setSystemTime(new Date(2026, 2, 2, 11));
  press('an hour earlier');
  // The press after the clock change has become the new reference, so another at the same instant
  // is blocked.
  press('at the same time');

  expect(accepted).toEqual(['first', '501 ms later', 'an hour earlier']);
});

test('only the last of close calls runs, and each debounce is its own', () => {
  const ran: string[] = [];
  const { debounce } = new Debounce();
  new Debounce().debounce(() => ran.push('other'), 100);
  debounce(() => ran.push('a'), 100);
  jest.advanceTimersByTime(30);
  debounce(() => ran.push('b'), 100);
  // The second call restarted the wait at 30 ms, so "b" is due at 130. At 129 only the other
  // debounce, due at 100, has run.
  jest.advanceTimersByTime(99);
  expect(ran).toEqual(['other']);
  jest.advanceTimersByTime(1);
  expect(ran).toEqual(['other', 'b']);
});

test('a throttled function runs at once and drops calls until its interval is over', () => {
  const ran: number[] = [];
  const run = throttle({ interval: 1000 }, (at: number) => ran.push(at));
  run(0);
  jest.advanceTimersByTime(200);
  run(200);
  jest.advanceTimersByTime(900);
  // The call dropped at 200 did not extend the interval, which ended at 1000.
  run(1100);
  expect(ran).toEqual([0, 1100]);
});
