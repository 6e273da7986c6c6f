import { useState } from 'react';
import { Animated, Easing } from 'react-native';

/** A video's segment starts slightly filled, so that it is visible. */
export const VIDEO_START = 0.1;

/** The progress of the current page's segment, from 0 to 1. Only a fill that completes is reported. */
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
