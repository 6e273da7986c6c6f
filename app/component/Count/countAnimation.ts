import { Animated, Easing } from 'react-native';
import { isIos } from '@/platform/os';

/** Lets the screen settle first: the count often changes while a page closes. */
const delay = isIos ? 200 : 250;

const bounceTo = (value: Animated.Value, toValue: number) =>
  Animated.timing(value, { toValue, duration: 200, easing: Easing.bounce, useNativeDriver: false });

/** Jumps to a smaller size and bounces back to full size. */
export const bounce = (factor: Animated.Value, fromFactor: number): Animated.CompositeAnimation =>
  Animated.sequence([
    Animated.delay(delay),
    Animated.timing(factor, { toValue: fromFactor, duration: 0, useNativeDriver: false }),
    bounceTo(factor, 1),
  ]);

export function swell(growth: Animated.Value): Animated.CompositeAnimation {
  growth.setValue(0);
  return Animated.sequence([Animated.delay(delay), bounceTo(growth, 1), bounceTo(growth, 0)]);
}
