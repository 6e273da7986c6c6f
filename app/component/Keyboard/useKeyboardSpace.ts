import { useState } from 'react';
import { Animated } from 'react-native';
import { windowSize } from '@/platform/window';
import { useKeyboard } from './useKeyboard';

/** The animated height of the part of the window that the keyboard covers. */
export function useKeyboardSpace(): Animated.Value {
  const [space] = useState(() => new Animated.Value(0));
  useKeyboard('keyboardWillChangeFrame', ({ endCoordinates }) => {
    const toValue = Math.max(windowSize().height - endCoordinates.screenY, 0);
    Animated.timing(space, { toValue, duration: 250, useNativeDriver: false }).start();
  });
  return space;
}
