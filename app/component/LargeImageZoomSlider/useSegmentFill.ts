import { useState } from 'react';
import { Animated, Easing } from 'react-native';

/** A video's segment begins with a visible piece. */
export const VIDEO_START = 0.1;

/** The shown page's segment of the progress bar, from 0 to 1. Only a fill that runs to its end is told. */
export function useSegmentFill() {
  const [fill] = useState(() => new Animated.Value(0));
  const [actions] = useState(() => ({
    run: (seconds: number, onFull: () => void) =>
      Animated.timing(fill, {
        toValue: 1,
        duration: seconds * 1000,
        easing: Easing.linear,
        useNativeDriver: false,
      }).start(({ finished }) => {
        if (finished) onFull();
      }),
    stop: () => fill.stopAnimation(),
    /** Also ends a running fill. */
    set: (share: number) => fill.setValue(share),
  }));
  return { fill, ...actions };
}
