import { useCallback } from 'react';
import type { Action } from './actions';
import { dispatch } from './modules';

/*
 * Callbacks that dispatch an action. They take the creator as fixed and stay the same function while the
 * fixed arguments stay the same values, so that memoised children don't draw again.
 */

export function useAction<Fixed extends unknown[], Sent extends Action>(
  creator: (...args: Fixed) => Sent,
  ...fixed: Fixed
): () => Sent {
  return useCallback(() => dispatch(creator(...fixed)), fixed);
}

export function useUnaryAction<Fixed extends unknown[], Last, Sent extends Action>(
  creator: (...args: [...Fixed, Last]) => Sent,
  ...fixed: Fixed
): (last: Last) => Sent {
  return useCallback((last) => dispatch(creator(...fixed, last)), fixed);
}

export function useBinaryAction<Fixed extends unknown[], Next, Last, Sent extends Action>(
  creator: (...args: [...Fixed, Next, Last]) => Sent,
  ...fixed: Fixed
): (next: Next, last: Last) => Sent {
  return useCallback((next, last) => dispatch(creator(...fixed, next, last)), fixed);
}

/** Sends a record whose only field, `key`, holds the callback's argument. */
export function useObjectKeyAction<Key extends string, Value, Sent extends Action>(
  creator: (record: Record<Key, Value>) => Sent,
  key: Key,
): (value: Value) => Sent {
  return useCallback((value) => dispatch(creator({ [key]: value } as Record<Key, Value>)), [creator, key]);
}
