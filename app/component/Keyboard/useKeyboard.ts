import { useEffect, useEffectEvent } from 'react';
import type { KeyboardEvent, KeyboardEventName } from 'react-native';
import { onKeyboard } from '@/platform/native/keyboard';

export function useKeyboard(name: KeyboardEventName, listener: (event: KeyboardEvent) => void): void {
  const hear = useEffectEvent(listener);
  useEffect(() => {
    const subscription = onKeyboard(name, (event) => hear(event));
    return () => subscription.remove();
  }, [name]);
}
