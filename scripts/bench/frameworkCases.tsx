/*
 * Holds the cases that compare the app's framework with bare redux and redux-saga, and that count
 * needless renders. Two counters do the same work, one written by hand and one as a module, and
 * each is handed over as a function that adds one. The timing case calls both in turn; the render
 * case changes the count while a component watches only the title. The last statement puts the
 * cases on the global object for the script that loads the bundle.
 */
import { Provider } from 'react-redux';
import { create } from 'react-test-renderer';
import {
  applyMiddleware,
  combineReducers,
  legacy_createStore as createStore,
  type UnknownAction,
} from 'redux';
import createSagaMiddleware from 'redux-saga';
import { put, takeEvery } from 'redux-saga/effects';
import { dispatch, Module, register, useModuleState } from '@/framework';
import { app } from '@/framework/app';

interface CounterState {
  readonly count: number;
  readonly title: string;
}

const initialState: CounterState = { count: 0, title: 'a' };

class CounterModule extends Module<'benchCounter', CounterState> {
  *add(amount: number) {
    this.setState({ count: this.state.count + amount });
  }
}

declare module '@/framework/modules' {
  interface ModuleTypes {
    benchCounter: CounterModule;
  }
}

/**
 * One step costs two actions: 'counter/add' wakes the saga, which reads the count and puts
 * 'counter/set' for the reducer. From a count of 4, the step stores 5.
 */
function createBareCounter(): () => void {
  const sagas = createSagaMiddleware();
  const counter = (state = initialState, action: UnknownAction) =>
    action.type === 'counter/set' ? { ...state, count: Number(action.count) } : state;
  const store = createStore(combineReducers({ counter }), applyMiddleware(sagas));
  // The saga can start only now, after the store has been created with the middleware.
  sagas.run(function* root() {
    yield takeEvery('counter/add', function* add({ amount }: UnknownAction) {
      yield put({ type: 'counter/set', count: store.getState().counter.count + Number(amount) });
    });
  });
  return () => store.dispatch({ type: 'counter/add', amount: 1 });
}

function createModuleCounter(): () => void {
  const { add } = register(new CounterModule('benchCounter', initialState)).getActions();
  return () => dispatch(add(1));
}

const CALLS = 50_000;
const ROUNDS = 15;

/**
 * Gives the milliseconds for all 50,000 calls together, since a single call is too short to time.
 */
function time(step: () => void): number {
  const start = performance.now();
  for (let call = 0; call < CALLS; call += 1) {
    step();
  }
  return performance.now() - start;
}

/**
 * With 15 rounds this takes index 7 of the sorted times, so a few slow rounds don't move the
 * result. The sort changes the given array; an empty one yields NaN.
 */
const median = (values: number[]) => values.sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? NaN;

/** Rounds take turns, so that a busy machine slows both alike. */
function compareDispatch(): { readonly bare: number; readonly module: number } {
  const [bare, module] = [createBareCounter(), createModuleCounter()];
  const rounds = Array.from({ length: ROUNDS }, () => [time(bare), time(module)] as const);
  // Milliseconds per round become microseconds per call: a median of 100 ms over 50,000 calls
  // gives 2.
  const microseconds = (side: 0 | 1) => (median(rounds.map((round) => round[side])) / CALLS) * 1000;
  return { bare: microseconds(0), module: microseconds(1) };
}

/** How often a screen that shows only the title renders while the count changes. */
async function countRenders(changes: number): Promise<number> {
  let renders = 0;
  function Title() {
    // Counted in the component's body, so the first render is included and 1 is the best possible
    // result.
    renders += 1;
    return useModuleState('benchCounter', ['title']).title;
  }
  create(
    <Provider store={app.store}>
      <Title />
    </Provider>,
  );
  const count = createModuleCounter();
  for (let change = 0; change < changes; change += 1) {
    count();
    // Yields to the event loop after each change, so that React can render before the next;
    // otherwise many changes could share one render and hide the cost.
    await new Promise((resolve) => setTimeout(resolve, 0));
  }
  return renders;
}

export const frameworkCases = { compareDispatch, countRenders };
export type FrameworkCases = typeof frameworkCases;

Object.assign(globalThis, { frameworkCases });
