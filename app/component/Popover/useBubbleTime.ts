import { useEffect, useEffectEvent, useState } from 'react';
import { Animated } from 'react-native';
import { hasNativeDriver } from '@/platform/view/nativeDriver';

/** Animates a bubble in once it is rendered, and calls back when its duration, in seconds, has passed. */
export function useBubbleTime(duration: number, onTimeOver: () => void): Animated.Value {
  const [size] = useState(() => new Animated.Value(0));
  const milliseconds = useEffectEvent(() => duration * 1000);
  const endTime = useEffectEvent(onTimeOver);

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const entrance = Animated.spring(size, {
      toValue: 1,
      bounciness: 1,
      speed: 100,
      useNativeDriver: hasNativeDriver,
    });
    entrance.start(({ finished }) => {
      if (finished) timer = setTimeout(() => endTime(), milliseconds());
    });
    return () => {
      entrance.stop();
      clearTimeout(timer);
    };
  }, [size]);

  return size;
}
