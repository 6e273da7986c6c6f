import { useState } from 'react';
import { Animated, Easing } from 'react-native';
import { isAndroid } from '@/platform/os';
import { windowSize } from '@/platform/window';
import { useKeyboard } from './useKeyboard';

/** The animated height of the part of the window that the keyboard covers. */
export function useKeyboardSpace(): Animated.Value {
  const [space] = useState(() => new Animated.Value(0));
  const moveTo = (toValue: number) =>
    Animated.timing(space, { toValue, duration: 250, easing: Easing.linear, useNativeDriver: false }).start();

  useKeyboard(isAndroid ? 'keyboardDidShow' : 'keyboardWillChangeFrame', ({ endCoordinates }) => {
    const { height, screenY } = endCoordinates;
    // Android counts the height from its navigation bar, where the app ends; an iPhone gives one also on hiding.
    moveTo(isAndroid ? height : Math.max(windowSize().height - screenY, 0));
  });
  useKeyboard('keyboardDidHide', () => {
    if (isAndroid) moveTo(0);
  });
  return space;
}
