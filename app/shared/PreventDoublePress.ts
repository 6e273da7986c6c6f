import type { NativeTouchEvent } from 'react-native';

/** One guard for the whole app: an accepted press blocks every guarded control on every screen for a moment. */
export const PreventDoublePress = {
  lastPressTime: 1,
  /** Anywhere in the app. */
  lastTouch: { time: 1, pageX: 0, pageY: 0 },
  intervalsTime: 500,

  /** For a handler that gets arguments or reads a ref, or is guarded only in part. Elsewhere `guarded` reads better. */
  onPress(handler: () => void): void {
    const elapsed = Date.now() - PreventDoublePress.lastPressTime;
    const clockWasSetBack = elapsed < 0;
    if (elapsed <= PreventDoublePress.intervalsTime && !clockWasSetBack) return;
    PreventDoublePress.lastPressTime = Date.now();
    handler();
  },
};

/** For every control that does something once: `onPress={guarded(save)}`. */
export function guarded(handler: () => void): () => void {
  return () => PreventDoublePress.onPress(handler);
}

/** The two taps of a double tap lie closer together. */
const DOUBLE_TAP_REACH = 40;

/** The touch that has moved something under the finger. */
let movingTouch: typeof PreventDoublePress.lastTouch | undefined;

/** For what a tap has moved or brought under the finger within a page: the second tap of a double tap presses nothing there. */
export function ignoreSecondTap(): void {
  movingTouch = PreventDoublePress.lastTouch;
}

/** The root view calls it with every touch, before a control gets it. Returns true when none may. */
export function noteTouch({ pageX, pageY }: Pick<NativeTouchEvent, 'pageX' | 'pageY'>): boolean {
  const { lastTouch: last, intervalsTime } = PreventDoublePress;
  const isNear = Math.hypot(pageX - last.pageX, pageY - last.pageY) < DOUBLE_TAP_REACH;
  PreventDoublePress.lastTouch = { time: Date.now(), pageX, pageY };
  return movingTouch === last && isNear && Date.now() < last.time + intervalsTime;
}

/** Holds one pending call; a new call replaces it. */
export class Debounce {
  private timeout?: ReturnType<typeof setTimeout>;

  readonly debounce = (fn: () => void, ms: number): void => {
    clearTimeout(this.timeout);
    this.timeout = setTimeout(fn, ms);
  };
}

/** Runs the first call at once and drops the others until the interval is over. */
export function throttle<Args extends unknown[]>(
  { interval }: { interval: number },
  fn: (...args: Args) => void,
): (...args: Args) => void {
  let isOpen = true;
  return (...args) => {
    if (!isOpen) return;
    isOpen = false;
    setTimeout(() => void (isOpen = true), interval);
    fn(...args);
  };
}
