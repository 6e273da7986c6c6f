import { useSyncExternalStore } from 'react';
import { onAppStateChange } from '@/platform/native/appState';

const MINUTE = 60_000;

function subscribe(onChange: () => void): () => void {
  const minutes = setInterval(onChange, MINUTE);
  const returns = onAppStateChange(onChange);
  return () => {
    clearInterval(minutes);
    returns.remove();
  };
}

/** For a component that writes "Yesterday" or "Tomorrow": renders it anew when another day has begun. */
export const useToday = (): string => useSyncExternalStore(subscribe, () => new Date().toDateString());
