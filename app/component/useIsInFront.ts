import { useEffect, useState } from 'react';
import { onAppStateChange } from '@/platform/native/appState';
import { useScreenFocus } from './useScreenFocus';

/** Whether the customer sees the enclosing screen: nothing lies over it, and the app is open. */
export function useIsInFront(): boolean {
  const [isActive, setIsActive] = useState(true);
  useEffect(() => {
    const changes = onAppStateChange((state) => setIsActive(state === 'active'));
    return () => changes.remove();
  }, []);
  return useScreenFocus() && isActive;
}
