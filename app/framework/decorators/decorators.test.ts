/*
 * Runs the operations of one registered module and checks what their decorators do to the loading
 * counters, the log and the number of attempts. A test queues results in `responses`, dispatches
 * an action and lets fake time pass with `settle`, while each `request` takes one result from the
 * queue. Store, log and module are shared, so a counter left up or a lock left closed would carry
 * over to the next test.
 */
import { CustomerRetryOnNetworkConnectionError } from '@/service/CustomerRetryOnNetworkConnectionError';
import { app } from '../app';
import { APIException, NetworkConnectionException } from '../exceptions';
import {
  call,
  delay,
  Loading,
  Log,
  Module,
  Mutex,
  register,
  RetryOnNetworkConnectionError,
  SecretPayload,
  showLoading,
  SilentOnNetworkConnectionError,
} from '../index';
import { dispatch } from '../modules';

const offline = new NetworkConnectionException('Offline', 'http://api/list', 'no route');
const apiError = new APIException('No', 500, 'http://api/list', {}, null, null);

/** What the next requests come to. */
let responses: (Error | object | string)[] = [];

async function request(): Promise<string> {
  const response = responses.shift();
  if (typeof response === 'string') {
    return response;
  }
  // Also reached with an empty queue: `undefined` is thrown then, so one request too many fails
  // and doesn't hang.
  throw response;
}

class DecoratedModule extends Module<'decorated', { response?: string }> {
  @Loading('LIST')
  *count() {
    return yield* call(request);
  }

  @Loading()
  *countTwice() {
    // This runs the decorated form of `count`, so both counters are up at once, and an error
    // passes through both on its way out.
    yield* this.count();
    this.setState({ response: yield* call(request) });
  }

  @Log()
  *log(_request: { password: string }) {
    yield* call(request);
  }

  @Mutex()
  *runAlone(_name: string) {
    // Holds the lock for 30 ms before the request, so that another call can arrive meanwhile.
    yield delay(30);
    yield* call(request);
  }

  @RetryOnNetworkConnectionError(0.01)
  *retryForever() {
    this.setState({ response: yield* call(request) });
  }

  @CustomerRetryOnNetworkConnectionError(0.01, 1)
  *retryOnce(_restaurant?: string) {
    this.setState({ response: yield* call(request) });
  }

  @SilentOnNetworkConnectionError()
  *silent() {
    yield* call(request);
  }

  /**
   * `SecretPayload` is applied first and marks the operation. `Log` reads the mark there and
   * copies it to the outer function, where the record of a failure looks for it.
   */
  @Log()
  @SecretPayload()
  *confirm(_code: string) {
    yield* call(request);
  }
}

const module = new DecoratedModule('decorated', {});
const actions = register(module).getActions();

// The clock is faked too, so `Date.now()` moves on with `settle`.
jest.useFakeTimers({ doNotFake: ['nextTick'] });

/**
 * The default outlasts the slowest cases: the 30 ms delay of `runAlone` and three retries of 10 ms
 * each.
 */
const settle = (ms = 60) => jest.advanceTimersByTimeAsync(ms);
const isBusy = (identifier?: string) => showLoading(app.store.getState(), identifier);

function takeRecords() {
  const records = app.logger.collect();
  app.logger.emptyLastCollection();
  return records;
}

beforeEach(() => {
  app.loggerConfig = { serverURL: '', maskedKeywords: [/password/] };
  takeRecords();
});

test.each([
  ['success', ['a', 'b']],
  ['an error', [apiError]],
])('Loading counts an operation until %s, also when another calls it', async (_, results) => {
  responses = [...results];
  dispatch(actions.countTwice());
  expect([isBusy(), isBusy('LIST')]).toEqual([true, true]);
  await settle();
  expect([isBusy(), isBusy('LIST')]).toEqual([false, false]);
});

test('Loading counts down when the task is cancelled', () => {
  // Run directly because cancelling needs the task object.
  const task = app.taskRunner.run(() => module.count());
  expect(isBusy('LIST')).toBe(true);
  // Cancelling ends the generator through its `finally`, whose effects are still carried out.
  task.cancel();
  expect(isBusy('LIST')).toBe(false);
});

test('Log writes the duration and the masked arguments of a call that failed too', async () => {
  responses = [apiError];
  dispatch(actions.log({ password: 'secret' }));
  await settle();
  // The `finally` of `Log` runs before the error reaches `executeAction`, so the duration comes
  // first, with the result OK although the call failed.
  expect(takeRecords()).toMatchObject([
    { action: 'decorated/log', result: 'OK', info: { payload: '{"password":"***"}' } },
    { action: 'decorated/log', errorCode: 'API_ERROR_500' },
  ]);
});

test('a bare secret is logged nowhere', async () => {
  responses = [apiError];
  dispatch(actions.confirm('123456'));
  await settle();
  const records = takeRecords();
  expect(records).toMatchObject([{ info: { payload: '***' } }, { info: { actionPayload: '***' } }]);
  expect(JSON.stringify(records)).not.toContain('123456');
});

test('Mutex drops calls while one runs and lets the next one in after an error', async () => {
  responses = [apiError, 'late'];
  dispatch(actions.runAlone('first'));
  await settle(10);
  dispatch(actions.runAlone('second'));
  const [dropped] = takeRecords();
  expect(dropped).toMatchObject({ action: 'decorated/runAlone', info: { payload: '"second"' } });
  expect(Number(dropped?.info.mutex_locked_duration)).toBeGreaterThanOrEqual(8);
  // `first` ends its delay at 30 ms and fails with `apiError`, which frees the lock; `third` can
  // then take `late`.
  await settle();
  dispatch(actions.runAlone('third'));
  await settle();
  expect(responses).toEqual([]);
});

// Each network failure leaves a record, while an error of another kind is passed on at once and
// logged by `executeAction`. When `retryOnce` has used up its single retry, the second failure is
// logged as a plain NETWORK_FAILURE.
test.each([
  [
    'retryForever',
    [offline, offline, offline, 'there'],
    ['NETWORK_FAILURE', 'NETWORK_FAILURE', 'NETWORK_FAILURE'],
  ],
  ['retryForever', [apiError], ['API_ERROR_500']],
  ['retryOnce', [offline, 'there'], ['NETWORK_FAILURE_RETRY']],
  ['retryOnce', [offline, offline], ['NETWORK_FAILURE_RETRY', 'NETWORK_FAILURE']],
  ['silent', [offline], ['NETWORK_FAILURE']],
  ['silent', [apiError], ['API_ERROR_500']],
] as const)('%s #%#', async (operation, results, errorCodes) => {
  responses = [...results];
  dispatch(actions[operation]());
  await settle();
  // Nothing left over means that every planned attempt was made, such as two for `retryOnce` with
  // `[offline, 'there']`.
  expect(responses).toEqual([]);
  expect(takeRecords().map(({ errorCode }) => errorCode)).toEqual(errorCodes);
});

test('the record of a bounded retry', async () => {
  responses = [offline, 'there'];
  dispatch(actions.retryOnce());
  await settle();
  expect(module.state.response).toBe('there');
  expect(takeRecords()).toMatchObject([
    {
      result: 'WARN',
      action: 'decorated/retryOnce',
      errorMessage: 'Retry #1 after 0.01 seconds: Offline',
      info: {
        requestURL: 'http://api/list',
        actionPayload: '[No Parameter]',
        originalErrorMessage: 'no route',
      },
    },
  ]);
});
