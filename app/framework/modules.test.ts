/*
 * Tests state modules through the app's store: a small module is registered, its actions are
 * dispatched and the state is read back. Module and store are shared by the tests, so the state is
 * put back before each one. Timers are faked, and `settle` moves them on until the operations have
 * ended. The misuses at the end matter to the type checker alone.
 */
import { app } from './app';
import { call, delay, Module, put, register } from './index';
import { actionsOf, dispatch } from './modules';

interface ProbeState {
  count: number;
  lines: string[];
}

const initialState: ProbeState = { count: 0, lines: [] };

class ProbeModule extends Module<'probe', ProbeState> {
  *add(amount: number, line?: string) {
    // The read goes through an asynchronous step, and the sum is built on its result. In
    // `addTwice(3)` the second `add` must therefore get 3 here, not 0, to end at 6.
    const before = yield* this.read();
    this.setState({ count: before + amount });
    if (line) {
      // `void` keeps the new length that `push` returns from becoming the result of the recipe.
      this.setState((draft) => void draft.lines.push(line));
    }
  }

  *read() {
    return yield* call(async () => this.state.count);
  }

  *addTwice(amount: number) {
    // `put` doesn't wait for the operation to end, so the second write begins while the first is
    // in its delay. `yield*` below does wait.
    yield put(actionsOf('probe').write('first'));
    yield put(actionsOf('probe').write('second'));
    yield* this.add(amount);
    yield* this.add(amount);
  }

  *write(line: string) {
    this.setState({ lines: [...this.state.lines, `${line} begins`] });
    yield delay(0);
    // Reads the list afresh after the pause. A copy taken before it would wipe out the line that
    // the other write has added meanwhile.
    this.setState({ lines: [...this.state.lines, `${line} ends`] });
  }

  *store(update: Partial<ProbeState> | ((draft: ProbeState) => unknown)) {
    this.setState(update as ProbeState);
  }
}

/**
 * Enters the class in the table of modules, which gives `actionsOf('probe')` and the `probe`
 * branch their types.
 */
declare module './modules' {
  interface ModuleTypes {
    probe: ProbeModule;
  }
}

const module = new ProbeModule('probe', initialState);
const actions = register(module).getActions();

jest.useFakeTimers({ doNotFake: ['nextTick'] });

const settle = () => jest.advanceTimersByTimeAsync(20);

beforeEach(() => {
  dispatch(actions.store(initialState));
});

test('an action reaches its operation with the arguments of its creator', async () => {
  expect(dispatch(actions.add(2, 'two'))).toEqual({ type: 'probe/add', payload: [2, 'two'] });
  await settle();
  expect(app.store.getState().app.probe).toEqual({ count: 2, lines: ['two'] });
});

test('creators are the same by name, before and after the module is loaded', () => {
  // A creator is made at its first use and then kept, so both ways lead to the same function.
  expect(actionsOf('probe').add).toBe(actions.add);
  // Only methods declared by the class itself become actions; the inherited `setState` is not
  // among them.
  expect(Object.keys(actions)).toEqual(['add', 'read', 'addTwice', 'write', 'store']);
});

test('operations run side by side and see their own changes at once', async () => {
  dispatch(actions.addTwice(3));
  await settle();
  expect(module.state).toEqual({
    count: 6,
    lines: ['first begins', 'second begins', 'first ends', 'second ends'],
  });
});

test('registering keeps a branch that is already there', () => {
  dispatch(actions.store({ count: 7 }));
  // `register` sets the initial state only where the branch is missing, so a second instance
  // doesn't turn the 7 back into 0.
  register(new ProbeModule('probe', initialState));
  expect(module.state.count).toBe(7);
});

// Each update is wrapped in a function, so that `module.state` is read while the test runs, after
// the reset, and not when the table is built.
test.each([
  ['the same values', () => ({ ...module.state }), false],
  ['a recipe that only returns something', () => (draft: ProbeState) => draft.count, false],
  ['an equal but new list', () => ({ lines: [] }), true],
  ['a recipe that edits and returns', () => (draft: ProbeState) => (draft.count += 1), true],
])('%s: is the state replaced?', (_, update, isReplaced) => {
  const before = app.store.getState();
  dispatch(actions.store(update()));
  // Compares by identity: an update without effect must leave even the root state the same object.
  expect(app.store.getState() !== before).toBe(isReplaced);
});

test('an action without a handler changes nothing and is not logged', () => {
  app.logger.collect();
  app.logger.emptyLastCollection();
  const before = app.store.getState();
  dispatch({ type: 'nobody/listens' });
  expect(app.store.getState()).toBe(before);
  expect(app.logger.collect()).toEqual([]);
});

/** Compiled only: the types must reject each of these. */
export const misuses = () => [
  // @ts-expect-error -- add takes a number
  actionsOf('probe').add('2'),
  // @ts-expect-error -- no such operation
  actionsOf('probe').remove(),
  // @ts-expect-error -- the state is set by its own module only
  actionsOf('probe').setState({ count: 1 }),
  // @ts-expect-error -- a creator is no action
  dispatch(actions.read),
  // @ts-expect-error -- no such module
  actionsOf('nowhere'),
  // @ts-expect-error -- count is a number
  app.store.getState().app.probe.count.length,
  // @ts-expect-error -- another class stands under this name
  register(new Module('probe', initialState)),
];
