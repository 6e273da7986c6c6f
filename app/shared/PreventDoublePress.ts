/** In ms. A touch is noted as the finger comes down, a press as it goes up. */
const TAP_LENGTH = 80;

/** One guard for the whole app: an accepted press blocks every guarded control on every screen for a moment. */
export const PreventDoublePress = {
  lastPressTime: 1,
  /** Of a touch anywhere in the app. */
  lastTouchTime: 1,
  intervalsTime: 500,

  get isBlocking(): boolean {
    const elapsed = Date.now() - PreventDoublePress.lastPressTime;
    const clockWasSetBack = elapsed < 0;
    return elapsed <= PreventDoublePress.intervalsTime && !clockWasSetBack;
  },

  /** For what appears under the finger at once, without a transition during which the app takes no touches. */
  block(): void {
    PreventDoublePress.lastPressTime = Date.now();
  },

  /**
   * For what a tap on any control has brought or moved under the finger: it ignores the second tap of a double tap, and
   * takes every other at once.
   */
  blockSecondTap(this: void): void {
    const { lastPressTime, lastTouchTime } = PreventDoublePress;
    const endOfTap = Math.min(lastTouchTime + TAP_LENGTH, Date.now());
    PreventDoublePress.lastPressTime = Math.max(lastPressTime, endOfTap);
  },

  /**
   * For a handler that gets arguments or reads a ref, or of which only a part is guarded. Elsewhere `guarded` reads better.
   */
  onPress(handler: () => void): void {
    if (PreventDoublePress.isBlocking) return;
    PreventDoublePress.block();
    handler();
  },
};

/** For every control that does something once: `onPress={guarded(save)}`. */
export const guarded =
  (handler: () => void): (() => void) =>
  () =>
    PreventDoublePress.onPress(handler);

/**
 * For a control that may be pressed in quick succession, such as a stepper. It ignores only the second tap of a double
 * tap on another control whose place it has taken.
 */
export const repeatable =
  (handler: () => void): (() => void) =>
  () => {
    if (!PreventDoublePress.isBlocking) handler();
  };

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
