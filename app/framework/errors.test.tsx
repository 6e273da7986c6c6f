/*
 * Makes a module, a component and the error listener fail in different ways and checks what is
 * logged, what the listener hears and that later actions still run. `startApp` installs a listener
 * that gathers exceptions in `seen`, which is emptied with the log before each test. Failures that
 * pass through a promise need `settle` before the log is read.
 */
import { render } from '@testing-library/react-native';
import { reportGlobalError } from '@/platform/native/globalErrorHook.web';
import { endTasksAfterTests } from '@test/endTasksAfterTests';
import { app, captureError } from './app';
import type { Exception } from './exceptions';
import { APIException, call, ErrorBoundary, fork, Module, put, register, spawn, startApp } from './index';
import { dispatch, dispatchSilently } from './modules';

const fail = () => {
  throw new Error('broken');
};

class FailingModule extends Module<'failing', { done: number }> {
  *throwNow(..._args: unknown[]) {
    yield* call(fail);
  }

  *rejectLater() {
    yield* call(async () => fail());
  }

  *rejectInTurn() {
    yield put(actions.rejectLater());
  }

  /**
   * The spawned task fails on its own, so the count after it still goes up.
   */
  *failDetached() {
    yield spawn(fail);
    this.setState({ done: this.state.done + 1 });
  }

  /**
   * The `try` around an operation can't catch the error of a fork: it aborts the whole task, and
   * the task runner's `onError` records it under the label of detached tasks.
   */
  *failAttached() {
    yield fork(async () => fail());
  }

  *work() {
    this.setState({ done: this.state.done + 1 });
  }
}

const module = new FailingModule('failing', { done: 0 });
const actions = register(module).getActions();
const seen: Exception[] = [];

function Broken(): never {
  return fail();
}

/** Errors travel through promises, which have all been handled by the next timer. */
const settle = () => new Promise((resolve) => setTimeout(resolve));

endTasksAfterTests();

beforeAll(() => {
  startApp({
    registeredAppName: 'errors',
    componentType: () => null,
    errorListener: {
      *onError(exception) {
        // Noted before the listener may throw, so the test of a failing listener still finds it in
        // `seen`.
        seen.push(exception);
        if (exception.message === 'break the listener') {
          fail();
        }
      },
    },
    loggerConfig: { serverURL: 'http://log.invalid', maskedKeywords: [/^cardNumber$/] },
  });
});

beforeEach(() => {
  seen.length = 0;
  app.logger.collect();
  app.logger.emptyLastCollection();
});

test.each<[string, () => unknown, string]>([
  ['a handler that throws', () => dispatch(actions.throwNow()), 'failing/throwNow'],
  ['a rejected promise in a handler', () => dispatch(actions.rejectLater()), 'failing/rejectLater'],
  ['a detached task', () => dispatch(actions.failDetached()), '@@framework/detached-saga'],
  ['an attached task', () => dispatch(actions.failAttached()), '@@framework/detached-saga'],
  ['an error outside every task', () => reportGlobalError(new Error('broken'), true), '@@framework/global'],
  [
    'a failing render',
    () => {
      // React prints an error that a boundary catches; the mock keeps it out of the test's output.
      const silent = jest.spyOn(console, 'error').mockImplementation(() => {});
      render(<ErrorBoundary render={(exception) => exception.message}>{<Broken />}</ErrorBoundary>);
      silent.mockRestore();
    },
    '@@framework/error-boundary',
  ],
])('%s ends in one record and stops no other task', async (_, cause, action) => {
  const { done } = module.state;
  cause();
  await settle();
  expect(app.logger.collect()).toMatchObject([{ action, result: 'ERROR', errorMessage: 'broken' }]);
  expect(seen).toHaveLength(1);
  dispatch(actions.work());
  // Not exactly one more, because `failDetached` counts too: with the rows run in order, its 2
  // becomes 3 and then 4 through `work`.
  expect(module.state.done).toBeGreaterThan(done);
});

test.each([
  ['an action', () => actions.rejectLater()],
  ['what an action sets off', () => actions.rejectInTurn()],
])('%s that nobody waits for fails without telling the customer', async (_, action) => {
  dispatchSilently(action());
  await settle();
  // Both rows log under `rejectLater`. In the second, `rejectInTurn` itself succeeds, and `put`
  // passes the silence on to the action that fails.
  expect(app.logger.collect()).toMatchObject([{ action: 'failing/rejectLater', errorMessage: 'broken' }]);
  // `executeSilently` logs the error, then calls the action's own `onError` in place of the
  // listener.
  expect(seen).toEqual([]);
});

test('a failing error listener is logged and not asked about its own error', async () => {
  captureError(new Error('break the listener'), 'test');
  await settle();
  expect(app.logger.collect().map(({ action }) => action)).toEqual(['test', '@@framework/error-handler']);
  expect(seen).toHaveLength(1);
});

// A callback has no JSON form and counts like no argument. For a value that can't be written, the
// text of that error becomes the payload, so the record is not lost.
test.each([
  ['no arguments', [], '[No Parameter]'],
  ['a callback', [() => {}], '[No Parameter]'],
  ['a card', [{ cardNumber: '4242', zip: '10001' }], '{"cardNumber":"***","zip":"10001"}'],
  ['a value that cannot be written', [{ big: 1n }], 'ERR# Do not know how to serialize a BigInt'],
])('the record of a handler that failed with %s', (_, args, actionPayload) => {
  // `throwNow` fails within the dispatch itself, so no wait is needed.
  dispatch(actions.throwNow(...args));
  expect(app.logger.collect()).toMatchObject([{ info: { actionPayload } }]);
});

test('a framework exception is passed on as it is', () => {
  const apiError = new APIException('no', 404, 'http://api/x', {}, null, null);
  // The same object keeps its status code and URL; an ordinary error would be wrapped in a
  // `ScriptException`.
  expect(captureError(apiError, 'test')).toBe(apiError);
});
