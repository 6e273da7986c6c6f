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
const refusal = new APIException('No', 500, 'http://api/list', {}, null, null);

/** What the next requests come to. */
let answers: (Error | object | string)[] = [];

async function request(): Promise<string> {
  const answer = answers.shift();
  if (typeof answer === 'string') {
    return answer;
  }
  throw answer;
}

class DecoratedModule extends Module<'decorated', { answer?: string }> {
  @Loading('LIST')
  *count() {
    return yield* call(request);
  }

  @Loading()
  *countTwice() {
    yield* this.count();
    this.setState({ answer: yield* call(request) });
  }

  @Log()
  *log(_request: { password: string }) {
    yield* call(request);
  }

  @Mutex()
  *runAlone(_name: string) {
    yield delay(30);
    yield* call(request);
  }

  @RetryOnNetworkConnectionError(0.01)
  *retryForever() {
    this.setState({ answer: yield* call(request) });
  }

  @CustomerRetryOnNetworkConnectionError(0.01, 1)
  *retryOnce(_restaurant?: string) {
    this.setState({ answer: yield* call(request) });
  }

  @SilentOnNetworkConnectionError()
  *silent() {
    yield* call(request);
  }

  @Log()
  @SecretPayload()
  *confirm(_code: string) {
    yield* call(request);
  }
}

const module = new DecoratedModule('decorated', {});
const actions = register(module).getActions();

const settle = (ms = 60) => new Promise((resolve) => setTimeout(resolve, ms));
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
  ['a failure', [refusal]],
])('Loading counts an operation until %s, also when another calls it', async (_, results) => {
  answers = [...results];
  dispatch(actions.countTwice());
  expect([isBusy(), isBusy('LIST')]).toEqual([true, true]);
  await settle();
  expect([isBusy(), isBusy('LIST')]).toEqual([false, false]);
});

test('Loading counts down when the task is cancelled', () => {
  const task = app.taskRunner.run(() => module.count());
  expect(isBusy('LIST')).toBe(true);
  task.cancel();
  expect(isBusy('LIST')).toBe(false);
});

test('Log writes the duration and the masked arguments of a call that failed too', async () => {
  answers = [refusal];
  dispatch(actions.log({ password: 'secret' }));
  await settle();
  expect(takeRecords()).toMatchObject([
    { action: 'decorated/log', result: 'OK', info: { payload: '{"password":"***"}' } },
    { action: 'decorated/log', errorCode: 'API_ERROR_500' },
  ]);
});

test('a bare secret is logged nowhere', async () => {
  answers = [refusal];
  dispatch(actions.confirm('123456'));
  await settle();
  const records = takeRecords();
  expect(records).toMatchObject([{ info: { payload: '***' } }, { info: { actionPayload: '***' } }]);
  expect(JSON.stringify(records)).not.toContain('123456');
});

test('Mutex drops calls while one runs and lets the next one in after a failure', async () => {
  answers = [refusal, 'late'];
  dispatch(actions.runAlone('first'));
  await settle(10);
  dispatch(actions.runAlone('second'));
  const [dropped] = takeRecords();
  expect(dropped).toMatchObject({ action: 'decorated/runAlone', info: { payload: '"second"' } });
  expect(Number(dropped?.info.mutex_locked_duration)).toBeGreaterThanOrEqual(8);
  await settle();
  dispatch(actions.runAlone('third'));
  await settle();
  expect(answers).toEqual([]);
});

test.each([
  [
    'retryForever',
    [offline, offline, offline, 'there'],
    ['NETWORK_FAILURE', 'NETWORK_FAILURE', 'NETWORK_FAILURE'],
  ],
  ['retryForever', [refusal], ['API_ERROR_500']],
  ['retryOnce', [offline, 'there'], ['NETWORK_FAILURE_RETRY']],
  ['retryOnce', [offline, offline], ['NETWORK_FAILURE_RETRY', 'NETWORK_FAILURE']],
  ['silent', [offline], ['NETWORK_FAILURE']],
  ['silent', [refusal], ['API_ERROR_500']],
] as const)('%s #%#', async (operation, results, errorCodes) => {
  answers = [...results];
  dispatch(actions[operation]());
  await settle();
  expect(answers).toEqual([]);
  expect(takeRecords().map(({ errorCode }) => errorCode)).toEqual(errorCodes);
});

test('the record of a bounded retry', async () => {
  answers = [offline, 'there'];
  dispatch(actions.retryOnce());
  await settle();
  expect(module.state.answer).toBe('there');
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
