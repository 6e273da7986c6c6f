import { Animated, PanResponder, type PanResponderGestureState } from 'react-native';
import { hasNativeDriver } from '@/platform/view/nativeDriver';
import type { SwipeRows } from './SwipeRows';

const SETTLING_TIME = 200;
/** A shorter movement counts as a tap or the start of a scroll. */
const SLOP = 8;
/** In points per millisecond. */
const FLICK = 0.3;

/** Moves a row to the left by `width` and back, as the finger leads it. */
export class RowSwipe {
  readonly position = new Animated.Value(0);
  /** Where the row rests between two drags. */
  private rest = 0;

  /** @param onUncover called with whether any of the content under the row is visible */
  constructor(
    private readonly rows: SwipeRows,
    private readonly width: number,
    private readonly onUncover: (isUncovered: boolean) => void,
  ) {}

  readonly panHandlers = PanResponder.create({
    onMoveShouldSetPanResponder: (_, gesture) => this.isSideways(gesture),
    onPanResponderGrant: () => {
      this.onUncover(true);
      this.rows.open(this.close);
    },
    onPanResponderMove: (_, { dx }) =>
      this.position.setValue(Math.min(0, Math.max(-this.width, this.rest + dx))),
    onPanResponderRelease: (_, gesture) => this.settle(this.opens(gesture) ? -this.width : 0),
    onPanResponderTerminate: () => this.settle(this.rest),
    onPanResponderTerminationRequest: () => false,
  }).panHandlers;

  readonly close = (): void => this.settle(0);

  private isSideways({ dx, dy }: PanResponderGestureState): boolean {
    return Math.abs(dx) > Math.max(SLOP, 2 * Math.abs(dy)) && (dx < 0 || this.rest < 0);
  }

  private opens({ dx, vx }: PanResponderGestureState): boolean {
    return Math.abs(vx) > FLICK ? vx < 0 : this.rest + dx < -this.width / 2;
  }

  private settle(end: number): void {
    this.rest = end;
    const toEnd = { toValue: end, duration: SETTLING_TIME, useNativeDriver: hasNativeDriver };
    Animated.timing(this.position, toEnd).start(({ finished }) => {
      if (finished) this.onUncover(end !== 0);
    });
  }
}
