import { useCallback } from 'react';
import type { Action } from './actions';
import { dispatch } from './modules';

/** Stays the same function while the fixed arguments stay the same values, so memoised children don't draw again. */
function useFixedCallback<Callback extends (...args: never[]) => Action>(
  callback: Callback,
  fixed: readonly unknown[],
): Callback {
  // oxlint-disable-next-line react-hooks/exhaustive-deps, react/use-memo -- the action creator never changes
  return useCallback(callback, fixed);
}

/** `useAction(cartActions.remove, id)` gives a callback that dispatches the action for the fixed arguments. */
export function useAction<Fixed extends unknown[], Sent extends Action>(
  creator: (...args: Fixed) => Sent,
  ...fixed: Fixed
): () => Sent {
  return useFixedCallback(() => dispatch(creator(...fixed)), fixed);
}

/** The callback's argument follows the fixed ones. */
export function useUnaryAction<Fixed extends unknown[], Last, Sent extends Action>(
  creator: (...args: [...Fixed, Last]) => Sent,
  ...fixed: Fixed
): (last: Last) => Sent {
  return useFixedCallback((last: Last) => dispatch(creator(...fixed, last)), fixed);
}

export function useBinaryAction<Fixed extends unknown[], Next, Last, Sent extends Action>(
  creator: (...args: [...Fixed, Next, Last]) => Sent,
  ...fixed: Fixed
): (next: Next, last: Last) => Sent {
  return useFixedCallback((next: Next, last: Last) => dispatch(creator(...fixed, next, last)), fixed);
}

/** The action gets a record whose only field, `key`, holds the callback's argument. */
export function useObjectKeyAction<Key extends string, Value, Sent extends Action>(
  creator: (record: Record<Key, Value>) => Sent,
  key: Key,
): (value: Value) => Sent {
  return useCallback((value) => dispatch(creator({ [key]: value } as Record<Key, Value>)), [creator, key]);
}
