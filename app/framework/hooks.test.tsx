/*
 * Checks which store changes make a component render again, what payload the action callbacks
 * give, and when a component wrapped by `async` is obtained. One registered module feeds a store
 * that the whole file shares, so fields and loading counters set by one test remain for the next.
 * `renderCounted` mounts a hook under the store's provider and counts its renders.
 */
import { act, render, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { useAction, useBinaryAction, useObjectKeyAction, useUnaryAction } from './actionHooks';
import { app } from './app';
import { async } from './async';
import { useLoadings, useLoadingStatus, useMapLoadings, useModuleState, useStoreState } from './hooks';
import { loadingAction, Module, register } from './index';
import { dispatch } from './modules';

interface ScreenState {
  title: string;
  lines: string[];
  other: number;
}

class ScreenModule extends Module<'screen', ScreenState> {
  *store(fields: Partial<ScreenState>) {
    this.setState(fields as ScreenState);
  }

  /**
   * Does nothing, as does `resend`: the tests read only the payload of the actions made for them.
   */
  *choose(_id: number, _name: string, _isChosen?: boolean) {}

  *resend(_to: { email: string }) {}
}

declare module './modules' {
  interface ModuleTypes {
    screen: ScreenModule;
    /**
     * Exists only as a type. Nothing registers it, so the hooks meet a branch without state.
     */
    absent: { state?: { title: string }; open(): void };
  }
}

const actions = register(new ScreenModule('screen', { title: 'a', lines: [], other: 0 })).getActions();
const wrapper = ({ children }: { children: ReactNode }) => <Provider store={app.store}>{children}</Provider>;

/** The hook's newest value, and how often its component was rendered. */
function renderCounted<Value>(hook: () => Value) {
  let count = 0;
  const { result } = renderHook(
    () => {
      count += 1;
      return hook();
    },
    { wrapper },
  );
  return { result, renderCount: () => count };
}

// The two flags tell whether a change of `other` and a change of `lines` render the component
// again. A whole module renders for both, chosen fields only for their own, and an absent module
// or a counter for neither.
test.each<[string, () => unknown, boolean, boolean]>([
  ['fields of a module', () => useModuleState('screen', ['title', 'lines']), false, true],
  ['fields of several modules', () => useModuleState({ screen: ['lines'], absent: ['title'] }), false, true],
  ['a whole module', () => useStoreState('screen'), true, true],
  ['an absent module', () => useModuleState('absent', ['title']), false, false],
  ['an absent whole module', () => useStoreState('absent'), false, false],
  ['a counter', () => useLoadingStatus('X'), false, false],
  ['several counters', () => useMapLoadings(['X', 'Y']), false, false],
])('%s: a component renders again only for what it selected', (_, hook, rendersForOther, rendersForLines) => {
  const { result, renderCount } = renderCounted(hook);
  const first = result.current;
  // A random number differs from what an earlier row left in the shared store, so the state really
  // changes.
  act(() => void dispatch(actions.store({ other: Math.random() })));
  expect(renderCount()).toBe(rendersForOther ? 2 : 1);
  expect(result.current === first).toBe(!rendersForOther);
  const before = renderCount();
  // A new empty array counts as a change although its content is the same.
  act(() => void dispatch(actions.store({ lines: [] })));
  expect(renderCount() - before).toBe(rendersForLines ? 1 : 0);
});

test('selected values', () => {
  dispatch(actions.store({ title: 'b' }));
  expect(renderCounted(() => useModuleState('screen', ['title'])).result.current).toEqual({ title: 'b' });
  const several = renderCounted(() => useModuleState({ screen: ['title'], absent: ['title'] })).result
    .current;
  // `toEqual` doesn't tell a missing field from an undefined one, so `absent` may hold either.
  expect(several).toEqual({ screen: { title: 'b' }, absent: {} });
});

test('loading counters', () => {
  const { result } = renderCounted(() => [
    useLoadingStatus(),
    useLoadings(['X', 'Y']),
    useMapLoadings(['X', 'Y']),
  ]);
  expect(result.current).toEqual([false, false, [false, false]]);
  act(() => void [loadingAction(true), loadingAction(true, 'Y'), loadingAction(false, 'X')].map(dispatch));
  expect(result.current).toEqual([true, true, [false, true]]);
  // `X` was counted down from 0 to -1 above, so this brings it back to 0 and it still isn't
  // loading. A counter that stopped at zero would show `true` here.
  act(() => void dispatch(loadingAction(true, 'X')));
  expect(result.current).toEqual([true, true, [false, true]]);
});

test('action callbacks send the fixed arguments first and change only with them', () => {
  // Rendered without the provider, which these hooks don't need.
  const { result, rerender } = renderHook(
    ({ id }: { id: number }) => ({
      none: useAction(actions.choose, id, 'x'),
      one: useUnaryAction(actions.choose, id),
      two: useBinaryAction(actions.choose, id),
      key: useObjectKeyAction(actions.resend, 'email'),
    }),
    { initialProps: { id: 3 } },
  );
  const first = result.current;
  expect(first.none().payload).toEqual([3, 'x']);
  expect(first.one('y').payload).toEqual([3, 'y']);
  expect(first.two('z', true).payload).toEqual([3, 'z', true]);
  expect(first.key('a@b.c').payload).toEqual([{ email: 'a@b.c' }]);
  rerender({ id: 3 });
  // Functions are compared by identity here, so an unchanged `id` must give back the very same
  // callbacks.
  expect(result.current).toEqual(first);
  // `id` is a fixed argument of `one`, which is therefore replaced; `key` depends on the action
  // and `'email'` alone and stays.
  rerender({ id: 4 });
  expect(result.current.one).not.toBe(first.one);
  expect(result.current.key).toBe(first.key);
});

test('an async component is obtained once, when it is mounted', () => {
  const loader = jest.fn(
    () =>
      ({ name }: { name: string }) =>
        name,
  );
  const Lazy = async(loader);
  expect(loader).not.toHaveBeenCalled();
  const { toJSON, rerender } = render(<Lazy name="x" />);
  // The new props go through the wrapper to the component it already holds; its effect has no
  // dependencies and doesn't run again.
  rerender(<Lazy name="y" />);
  expect(toJSON()).toBe('y');
  expect(loader).toHaveBeenCalledTimes(1);
});
