import { useEffect, useRef, useState } from 'react';
import { Animated } from 'react-native';
import { scale } from '@/shared/scale';
import { CircleCount, type CircleCountProps } from './CircleCount';
import { bounce, swell } from './countAnimation';

export interface AnimationCountProps extends Omit<CircleCountProps, 'animationStyle' | 'num'> {
  count?: number;
  /** What a changed count does: "scale" bounces from a smaller size, "large" swells and shrinks back. */
  type?: 'large' | 'scale';
  scaleSize?: number;
  /** The diameter when not animating; used with "large". */
  radius?: number;
}

/** A count that animates when it changes. Hidden while it is 0. */
export function AnimationCount({
  count = 0,
  type = 'scale',
  scaleSize,
  radius = scale(24),
  ...rest
}: AnimationCountProps) {
  const lastCount = useRef(count);
  const [factor] = useState(() => new Animated.Value(1));
  const [growth] = useState(() => new Animated.Value(0));

  useEffect(() => {
    if (lastCount.current === count) return undefined;
    lastCount.current = count;
    const animation = type === 'large' ? swell(growth) : bounce(factor, scaleSize || 0.5);
    animation.start();
    return () => animation.stop();
  }, [count, type, scaleSize, factor, growth]);

  if (!count) {
    return null;
  }
  const between = (atRest: number, swollen: number) =>
    growth.interpolate({ inputRange: [0, 1], outputRange: [atRest, swollen] });
  const size = between(radius, scale(1.5 * radius));
  const animationStyle =
    type === 'large'
      ? {
          width: size,
          height: size,
          borderRadius: size,
          transform: [{ translateX: between(0, -scale(radius / 4)) }],
        }
      : { transform: [{ scale: factor }] };

  return <CircleCount {...rest} num={count} animationStyle={animationStyle} />;
}
