import { useEffect, useRef } from 'react';
import { showSaveChangesSheet } from '@/component/HopUp/sheets';
import { useScreenFocus } from '@/component/useScreenFocus';
import { isIos } from '@/platform/os';

/** Returns the function that asks whether to save. Android's back key could otherwise open the question twice. */
export function useSaveChangesPrompt(save: () => void): () => void {
  const isOnTop = useScreenFocus();
  const isAllowed = useRef(true);

  useEffect(() => {
    if (isOnTop) isAllowed.current = true;
  }, [isOnTop]);

  return () => {
    if (!isAllowed.current) return;
    isAllowed.current = isIos;
    showSaveChangesSheet(save);
  };
}
