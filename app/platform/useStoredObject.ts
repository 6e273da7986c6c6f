import { useCallback, useMemo, useSyncExternalStore } from 'react';
import { type CustomKeyValueStore, parseStoredObject } from './CustomKeyValueStore';

/** The record under the key; the screen renders again whenever it is written or deleted. */
export function useStoredObject<T extends object>(store: CustomKeyValueStore, key: string): T | null {
  const subscribe = useCallback(
    (rerender: () => void) => {
      const subscription = store.onChange((changedKey) => changedKey === key && rerender());
      return () => subscription.remove();
    },
    [store, key],
  );
  const text = useSyncExternalStore(subscribe, () => store.getString(key));
  return useMemo(() => parseStoredObject<T>(text), [text]);
}
