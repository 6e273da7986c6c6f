/** One guard for the whole app: an accepted press blocks every guarded control on every screen for a moment. */
export const PreventDoublePress = {
  lastPressTime: 1,
  intervalsTime: 500,

  onPress(handler: () => void): void {
    const now = Date.now();
    const elapsed = now - PreventDoublePress.lastPressTime;
    const clockWasSetBack = elapsed < 0;
    if (elapsed > PreventDoublePress.intervalsTime || clockWasSetBack) {
      PreventDoublePress.lastPressTime = now;
      handler();
    }
  },
};

/** A press handler behind the guard: `onPress={guarded(save)}`. */
export const guarded =
  (handler: () => void): (() => void) =>
  () =>
    PreventDoublePress.onPress(handler);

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
    setTimeout(() => {
      isOpen = true;
    }, interval);
    fn(...args);
  };
}
