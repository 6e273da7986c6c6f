import { Animated } from 'react-native';
import { hasNativeDriver } from '@/platform/view/nativeDriver';

export interface Placement {
  scale: number;
  x: number;
  y: number;
}

/** The position of a zoomed image, and the animated values that render it. */
export class ZoomPosition implements Placement {
  scale = 1;
  x = 0;
  y = 0;

  readonly animated = {
    scale: new Animated.Value(1),
    x: new Animated.Value(0),
    y: new Animated.Value(0),
    /** A copy of the zoom for the height, which can't use the native driver. */
    heightScale: new Animated.Value(1),
  };

  set(placement: Partial<Placement>): void {
    Object.assign(this, placement);
    const { scale, x, y, heightScale } = this.animated;
    scale.setValue(this.scale);
    heightScale.setValue(this.scale);
    x.setValue(this.x);
    y.setValue(this.y);
  }

  moveTo(placement: Partial<Placement>, duration: number, runsNatively: boolean, onEnd?: () => void): void {
    Object.assign(this, placement);
    const { scale, x, y, heightScale } = this.animated;
    const useNativeDriver = runsNatively && hasNativeDriver;
    Animated.parallel([
      Animated.timing(scale, { toValue: this.scale, duration, useNativeDriver }),
      Animated.timing(x, { toValue: this.x, duration, useNativeDriver }),
      Animated.timing(y, { toValue: this.y, duration, useNativeDriver }),
      Animated.timing(heightScale, { toValue: this.scale, duration, useNativeDriver: false }),
    ]).start(({ finished }) => {
      if (finished) onEnd?.();
    });
  }

  /** How far an image of this width may go to either side, so that no gap shows beside it. */
  sideLimit(width: number): number {
    return Math.max(0, (width * this.scale - width) / 2 / this.scale);
  }

  clampX(x: number, width: number): number {
    const limit = this.sideLimit(width);
    return Math.min(limit, Math.max(-limit, x));
  }
}
