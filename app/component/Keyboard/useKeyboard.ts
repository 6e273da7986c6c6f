import { useEffect, useEffectEvent } from 'react';
import type { KeyboardEvent, KeyboardEventName } from 'react-native';
import { onKeyboard } from '@/platform/native/keyboard';
import { isAndroid } from '@/platform/os';

/** The earliest events that each system sends for a keyboard that comes and goes. */
export const keyboardEvents = isAndroid
  ? ({ show: 'keyboardDidShow', hide: 'keyboardDidHide' } as const)
  : ({ show: 'keyboardWillShow', hide: 'keyboardWillHide' } as const);

export function useKeyboard(name: KeyboardEventName, listener: (event: KeyboardEvent) => void): void {
  const handleEvent = useEffectEvent(listener);
  useEffect(() => {
    const subscription = onKeyboard(name, (event) => {
      // Only a keyboard that goes can do without a frame.
      if (event?.endCoordinates || name.endsWith('Hide')) handleEvent(event);
    });
    return () => subscription.remove();
  }, [name]);
}
