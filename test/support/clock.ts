import { act } from '@testing-library/react-native';
import { changeAppState } from '@/platform/native/appState.web';

/** What requests, `findBy` and `waitFor` need. */
const NEEDED: readonly FakeableAPI[] = [
  'hrtime',
  'nextTick',
  'performance',
  'queueMicrotask',
  'requestAnimationFrame',
  'cancelAnimationFrame',
  'requestIdleCallback',
  'cancelIdleCallback',
  'setImmediate',
  'clearImmediate',
  'setTimeout',
  'clearTimeout',
];

/** The phone's time stands still until `jest.setSystemTime`, while everything goes on. */
export const holdPhoneTime = (): void =>
  void jest.useFakeTimers({ doNotFake: [...NEEDED, 'setInterval', 'clearInterval'] });

/**
 * Countdowns and polls stand still until the test lets seconds pass, while requests go on in real time. `findBy` and
 * `waitFor` poll too, so call `jest.useRealTimers()` before them, and `settle` until then.
 */
export const holdIntervals = (): void => void jest.useFakeTimers({ doNotFake: [...NEEDED, 'Date'] });

export const passSeconds = (seconds: number): void => act(() => jest.advanceTimersByTime(seconds * 1000));

const UNTOUCHED: readonly FakeableAPI[] = ['nextTick', 'setImmediate', 'queueMicrotask'];

/** Time goes on as usual, and `jest.advanceTimersByTime` lets more of it pass at once. */
export const letTimeLeap = (): void =>
  void jest.useFakeTimers({ advanceTimers: true, doNotFake: [...UNTOUCHED, 'Date'] });

/** The same with the date, by which animations go. */
export const letAnimationsLeap = (): void =>
  void jest.useFakeTimers({ advanceTimers: true, doNotFake: [...UNTOUCHED], now: Date.now() });

/** The customer comes back to the app after a time elsewhere. */
export function returnAfter(minutes: number): void {
  act(() => changeAppState('background'));
  const now = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + minutes * 60_000);
  act(() => changeAppState('active'));
  now.mockRestore();
}
