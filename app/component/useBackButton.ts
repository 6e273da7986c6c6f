import { useEffect, useRef } from 'react';
import { onBackButton } from '@/platform/native/hardwareBackButton';
import { useScreenFocus } from './useScreenFocus';

/** Replaces the action of Android's back button while the enclosing screen is on top. */
export function useBackButton(onBack: () => void): void {
  const isOnTop = useScreenFocus();
  const newest = useRef(onBack);

  useEffect(() => {
    newest.current = onBack;
  });

  useEffect(() => {
    if (!isOnTop) return;
    const listener = onBackButton(() => {
      newest.current();
      return true;
    });
    return () => listener.remove();
  }, [isOnTop]);
}
