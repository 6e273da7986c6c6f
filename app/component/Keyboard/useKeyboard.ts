import { useEffect, useEffectEvent } from 'react';
import type { KeyboardEvent, KeyboardEventName } from 'react-native';
import { onKeyboard } from '@/platform/native/keyboard';

export function useKeyboard(name: KeyboardEventName, listener: (event: KeyboardEvent) => void): void {
  const handleEvent = useEffectEvent(listener);
  useEffect(() => {
    const subscription = onKeyboard(name, (event) => handleEvent(event));
    return () => subscription.remove();
  }, [name]);
}
