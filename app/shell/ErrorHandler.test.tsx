/*
 * Runs exceptions through the real `ErrorHandler` on rendered pages and checks what the user sees
 * and what is logged. Small builders make the exceptions, `handle` feeds one in and returns the
 * new log records, and `toast` reads the message on the screen. The main table covers one kind of
 * error per row; the later tests cover the return to the app, the alerts for testers and the
 * address sheet. The app's store, navigation and config are shared between tests, so a test that
 * changes them has to put them back.
 */
import { act, screen } from '@testing-library/react-native';
import { type Exception, logger, NetworkConnectionException, ScriptException } from '@/framework';
import { setStateAction } from '@/framework/actions';
import { app } from '@/framework/app';
import { appConfig } from '@/platform/appConfig';
import { shownAlerts } from '@/platform/native/systemAlert.web';
import {
  APIException,
  NetworkConnectionException as BackendConnectionException,
  type BackendError,
} from '@/service/exceptions';
import { Navigation } from '@/service/Navigation';
import { NoRegionException } from '@/service/NoRegionException';
import { press } from '@test/press';
import { renderPages } from '@test/renderPages';
import { CrashException } from './CrashException';
import { ErrorHandler } from './ErrorHandler';

const call = { message: 'it failed', requestURL: '/somewhere', elapsedTime: 7, requestId: 'r1' };

/**
 * `fields` is spread last and overrides the defaults. Without overrides the error has status 400
 * and no code at all, neither its own nor one in the response.
 */
const apiError = (fields: Partial<BackendError>) =>
  new APIException({
    ...call,
    action: 'api:get:/somewhere',
    statusCode: 400,
    responseData: {},
    errorId: null,
    errorCode: null,
    ...fields,
  });

/**
 * A null status stands for a call that got no answer; a number such as 502 stands for one that
 * did.
 */
const networkError = (statusCode: number | null, message = 'no connection') =>
  new BackendConnectionException({
    ...call,
    action: 'api:get:/somewhere',
    errorObject: null,
    message,
    statusCode,
  });

/** Passes an exception to the handler and returns what it logged. */
function handle(exception: Exception): string[] {
  // Drops the records left by earlier calls, so the list returned below belongs to this exception
  // alone.
  logger.collect();
  logger.emptyLastCollection();
  // `onError` has no `yield`, so it is finished in its first step and the log can be read straight
  // afterwards without awaiting the task.
  act(() => void app.taskRunner.run(() => new ErrorHandler().onError(exception)));
  return logger.collect().map(({ result, errorCode }) => `${result} ${errorCode}`);
}

/**
 * Null means that no error toast is on the screen, which lets the table state "nothing shown" as a
 * plain value.
 */
const toast = () => screen.queryByTestId('error_message')?.props.children ?? null;

const UNKNOWN = 'Unknown error, please try again later';
const BUSY = 'Server is busy, please try again later';
const NETWORK = 'Network error, please try again later';

beforeEach(() => {
  jest.useFakeTimers();
  renderPages('HomePage', 'AddressList');
});

afterEach(() => {
  // `appConfig` is one shared object. Left at 'QA', it would make the tests that follow raise
  // alerts.
  Object.assign(appConfig, { env: 'PROD-BETA' });
  jest.useRealTimers();
});

// The rows with an empty `logs` matter as much as the others: they pin down the errors that are
// dealt with, or dropped, without a record. A lost connection is a WARN, while a 502 is an ERROR.
test.each<{ of: string; error: Exception; shows: string | null; logs: string[] }>([
  {
    of: 'a wrong clock',
    error: apiError({ errorCode: 'UNAUTHORIZED_ERROR', responseData: { error_code: 'INVALID_TIMESTAMP' } }),
    shows: 'Local time does not match. Please update time settings and refresh page.',
    logs: [],
  },
  {
    of: 'a lost login',
    error: apiError({ errorCode: 'UNAUTHORIZED_ERROR', responseData: { error_code: 'LOGIN_REQUIRED' } }),
    shows: null,
    logs: [],
  },
  {
    of: 'a subscription that has ended',
    error: apiError({ errorCode: 'NOT_FOUND', action: 'api:get:/yarrowby/subscription/:id' }),
    shows: null,
    logs: [],
  },
  {
    of: 'a missing thing',
    error: apiError({ errorCode: 'NOT_FOUND' }),
    shows: UNKNOWN,
    logs: ['ERROR NOT_FOUND'],
  },
  {
    of: 'an error code in the response only',
    error: apiError({ responseData: { error_code: 'PRICE_CHANGED' } }),
    shows: UNKNOWN,
    logs: ['ERROR PRICE_CHANGED'],
  },
  {
    of: 'a fault of the backend',
    error: apiError({ statusCode: 500 }),
    shows: BUSY,
    logs: ['ERROR UNKNOWN_ERROR'],
  },
  { of: 'a broken gateway', error: networkError(502), shows: NETWORK, logs: ['ERROR NETWORK_FAILURE'] },
  { of: 'no connection', error: networkError(null), shows: NETWORK, logs: ['WARN NETWORK_FAILURE'] },
  {
    of: 'a time-out',
    error: networkError(null, 'APP_FORCE_TIMEOUT'),
    shows: NETWORK,
    logs: ['WARN APP_FORCE_TIMEOUT'],
  },
  {
    of: 'no connection to another server',
    error: new NetworkConnectionException('no connection', 'https://log.example'),
    shows: NETWORK,
    logs: ['WARN NETWORK_FAILURE'],
  },
  {
    of: 'a place without a region',
    error: new NoRegionException('fetch mapbox api failed'),
    shows: 'Mapbox service is busy, please try again later',
    logs: [],
  },
  {
    of: 'a fault in the program',
    error: new ScriptException('x is undefined', null),
    shows: null,
    logs: [],
  },
  { of: 'anything else', error: new CrashException('stop'), shows: null, logs: ['ERROR UNKNOWN_ERROR'] },
])('$of shows "$shows" and logs $logs', ({ error, shows, logs }) => {
  // Array elements are evaluated from left to right, so the exception is handled before the toast
  // is read.
  expect([handle(error), toast()]).toEqual([logs, shows]);
  expect(shownAlerts).toEqual([]);
});

test('just after a return to the app a lost connection is only logged', () => {
  // Sets the flag in the `main` state that `ErrorHandler` reads to hold back the network toast.
  const comeBack = (fromBackend5s: boolean) =>
    act(() => void app.store.dispatch(setStateAction('main', { fromBackend5s }, 'test')));
  comeBack(true);
  expect([handle(networkError(null)), toast()]).toEqual([['WARN NETWORK_FAILURE'], null]);
  // Proves that the flag alone held the toast back, and leaves it lowered for later tests.
  comeBack(false);
  handle(networkError(null));
  expect(toast()).toBe(NETWORK);
});

test('testers see the details in an alert', () => {
  Object.assign(appConfig, { env: 'QA' });
  // The two codes differ on purpose: the alert has to show B, from the response, and not A.
  handle(apiError({ errorCode: 'A', responseData: { error_code: 'B' } }));
  handle(networkError(null));
  // `splice(0)` returns the alerts and empties the shared list, which other tests expect to be
  // empty.
  expect(shownAlerts.splice(0)).toMatchObject([
    {
      title: 'API ERROR',
      text: 'Error Code: B\nStatus code: 400\nURL: /somewhere\nMessage: it failed',
    },
    { title: 'NETWORK ERROR', text: 'url is /somewhere\nmessage is no connection' },
  ]);
});

test.each(['first button', 'close_button'])(
  'an address that is not served leads to another one by %s',
  (way) => {
    // From either starting stack the routes must end as HomePage and AddressList, so an address
    // list that is already open must not be added a second time.
    for (const stack of [['HomePage'], ['HomePage', 'AddressList']]) {
      if (stack.length > 1) {
        act(() => Navigation.switch('AddressList'));
      }
      expect(handle(apiError({ responseData: { error_code: 'OUT_OF_SERVICE_AREA' } }))).toEqual([]);
      press(way);
      // Runs the timers that fall due within a second, so that the sheet's closing has taken
      // effect before the routes are read.
      act(() => jest.advanceTimersByTime(1000));
      expect(Navigation.routes.map(({ name }) => name)).toEqual(['HomePage', 'AddressList']);
      // Returns to the starting point, since the loop goes on with the same navigation.
      act(() => Navigation.switchToHomepage());
    }
  },
);
