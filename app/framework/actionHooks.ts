import { useCallback } from 'react';
import type { Action } from './actions';
import { dispatch } from './modules';

type Creator<Args extends unknown[], Sent extends Action> = (...args: Args) => Sent;

/** The arguments that a creator still needs after the fixed ones. */
type Remaining<Args extends readonly unknown[], Fixed extends readonly unknown[]> = Fixed extends readonly [
  unknown,
  ...infer OtherFixed,
]
  ? Args extends readonly [unknown?, ...infer OtherArgs]
    ? Remaining<OtherArgs, OtherFixed>
    : never
  : Args;

type Unary<Rest extends readonly unknown[], Sent> = [Rest[0]] extends Rest ? (last: Rest[0]) => Sent : never;

type Binary<Rest extends readonly unknown[], Sent> = [Rest[0], Rest[1]] extends Rest
  ? (next: Rest[0], last: Rest[1]) => Sent
  : never;

/** Stays the same function while the fixed arguments stay the same values, so memoised children don't render again. */
function useCallbackWith<Args extends unknown[], Sent extends Action>(
  creator: Creator<Args, Sent>,
  fixed: readonly unknown[],
  count: number,
): (...args: readonly unknown[]) => Sent {
  return useCallback(
    // A press handler may get more arguments than the action takes.
    (...args) => dispatch(creator(...([...fixed, ...args.slice(0, count)] as Args))),
    // oxlint-disable-next-line react-hooks/exhaustive-deps, react/use-memo -- the action creator never changes
    fixed,
  );
}

/** `useAction(cartActions.remove, id)` gives a callback that dispatches the action for the fixed arguments. */
export function useAction<Args extends unknown[], Sent extends Action>(
  creator: Creator<Args, Sent>,
  ...fixed: NoInfer<Args>
): () => Sent {
  return useCallbackWith(creator, fixed, 0);
}

/** The callback's argument follows the fixed ones. */
export function useUnaryAction<
  Args extends unknown[],
  Sent extends Action,
  const Fixed extends Partial<Args>,
>(creator: Creator<Args, Sent>, ...fixed: Fixed): Unary<Remaining<Args, Fixed>, Sent> {
  return useCallbackWith(creator, fixed, 1) as Unary<Remaining<Args, Fixed>, Sent>;
}

export function useBinaryAction<
  Args extends unknown[],
  Sent extends Action,
  const Fixed extends Partial<Args>,
>(creator: Creator<Args, Sent>, ...fixed: Fixed): Binary<Remaining<Args, Fixed>, Sent> {
  return useCallbackWith(creator, fixed, 2) as Binary<Remaining<Args, Fixed>, Sent>;
}

/** The action gets a record whose only field, `key`, holds the callback's argument. */
export function useObjectKeyAction<Key extends string, Value, Sent extends Action>(
  creator: (record: Record<Key, Value>) => Sent,
  key: Key,
): (value: Value) => Sent {
  return useCallback((value) => dispatch(creator({ [key]: value } as Record<Key, Value>)), [creator, key]);
}
