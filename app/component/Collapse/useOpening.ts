/*
 * Drives the two animated values of a collapsing area, a turn between 0 and 1 and a height. A
 * change of `visible` runs an effect that moves both together, while a layout report sets them at
 * once. Both paths share the last measured height, and until there is one, nothing is animated and
 * no end is reported.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, type LayoutChangeEvent } from 'react-native';

interface OpeningOptions {
  /** In ms. */
  duration: number;
  onAnimationEnd?: (open: boolean) => void;
}

/** Animates the content's height and the arrow's rotation whenever `visible` changes. */
export function useOpening(visible: boolean, { duration, onAnimationEnd }: OpeningOptions) {
  const [turn] = useState(() => new Animated.Value(visible ? 1 : 0));
  const [height] = useState(() => new Animated.Value(0));
  const contentHeight = useRef(0);
  const endReport = useRef<ReturnType<typeof setTimeout>>(undefined);

  const animate = useEffectEvent((open: boolean) => {
    if (contentHeight.current === 0) return;
    const move = (value: Animated.Value, toValue: number) =>
      Animated.timing(value, { toValue, duration, useNativeDriver: false });
    Animated.parallel([move(turn, open ? 1 : 0), move(height, open ? contentHeight.current : 0)]).start();
    // A reversal clears this timer: with 250 ms, opening and then closing 100 ms later reports
    // only false, at 350 ms.
    endReport.current = setTimeout(() => onAnimationEnd?.(open), duration);
  });

  useEffect(() => {
    animate(visible);
    return () => clearTimeout(endReport.current);
  }, [visible]);

  /** When the content grows or shrinks, the height follows without an animation. */
  const measure = ({ nativeEvent }: LayoutChangeEvent) => {
    const measured = Math.round(nativeEvent.layout.height);
    // A repeated height must not reach `setValue`, which would stop a running animation.
    if (measured === 0 || measured === contentHeight.current) return;
    contentHeight.current = measured;
    turn.setValue(visible ? 1 : 0);
    height.setValue(visible ? measured : 0);
  };

  return { turn, height, measure };
}
