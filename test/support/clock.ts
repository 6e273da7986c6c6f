import { act } from '@testing-library/react-native';

/**
 * Countdowns and polls stand still until the test lets seconds pass, while requests go on in real time. `findBy` and
 * `waitFor` poll too, so call `jest.useRealTimers()` before them, and `settle` until then.
 */
export const holdIntervals = (): void =>
  void jest.useFakeTimers({
    doNotFake: [
      'Date',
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
    ],
  });

export const passSeconds = (seconds: number): void => act(() => jest.advanceTimersByTime(seconds * 1000));
