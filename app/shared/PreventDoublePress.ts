/** One guard for the whole app: an accepted press blocks every guarded control on every screen for a moment. */
export const PreventDoublePress = {
  lastPressTime: 1,
  /** Of a touch anywhere in the app. */
  lastTouchTime: 1,
  intervalsTime: 500,

  /**
   * For a handler that gets arguments or reads a ref, or of which only a part is guarded. Elsewhere `guarded` reads better.
   */
  onPress(handler: () => void): void {
    const elapsed = Date.now() - PreventDoublePress.lastPressTime;
    const clockWasSetBack = elapsed < 0;
    if (elapsed <= PreventDoublePress.intervalsTime && !clockWasSetBack) return;
    PreventDoublePress.lastPressTime = Date.now();
    handler();
  },
};

/** For every control that does something once: `onPress={guarded(save)}`. */
export const guarded =
  (handler: () => void): (() => void) =>
  () =>
    PreventDoublePress.onPress(handler);

interface Place {
  pageX: number;
  pageY: number;
}

/** The two taps of a double tap lie closer together. */
const DOUBLE_TAP_REACH = 40;

let isSecondTapIgnored = false;
let lastPlace: Place = { pageX: 0, pageY: 0 };

/** For what a tap has moved or brought under the finger within a page: the second tap of a double tap presses nothing there. */
export function ignoreSecondTap(): void {
  isSecondTapIgnored = true;
}

/** The root view calls it with every touch, before a control gets it. Returns true when none may. */
export function noteTouch({ pageX, pageY }: Place = lastPlace): boolean {
  const { lastTouchTime, intervalsTime } = PreventDoublePress;
  const distance = Math.hypot(pageX - lastPlace.pageX, pageY - lastPlace.pageY);
  const isSecondTap = Date.now() < lastTouchTime + intervalsTime && distance < DOUBLE_TAP_REACH;
  const isIgnored = isSecondTapIgnored && isSecondTap;
  isSecondTapIgnored = false;
  lastPlace = { pageX, pageY };
  PreventDoublePress.lastTouchTime = Date.now();
  return isIgnored;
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
    setTimeout(() => {
      isOpen = true;
    }, interval);
    fn(...args);
  };
}
