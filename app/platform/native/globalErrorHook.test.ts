/*
 * Runs one test against both forms of the error hook. Each opener prepares its platform's globals,
 * loads the matching form and returns it with a way to reject a promise; the test then expects
 * exactly one report, marked as not fatal.
 */
import type * as phoneForm from './globalErrorHook';

const error = new TypeError('nobody waits');

/** Lets a promise be rejected where the app runs. */
type Reject = (reason: Error) => void;

/** The promises of a phone's script engine are those of this library. */
function openPhone(): [typeof phoneForm, Reject] {
  const { enable } = require('promise/setimmediate/rejection-tracking');
  const EnginePromise: PromiseConstructor = require('promise/setimmediate/core');
  Object.assign(globalThis, { HermesInternal: { enablePromiseRejectionTracker: enable } });
  return [require('./globalErrorHook.ts'), (reason) => new EnginePromise((_, reject) => reject(reason))];
}

function openPage(): [typeof phoneForm, Reject] {
  const page = new EventTarget();
  // The web form looks for `document` and adds its listeners to `window` while it loads, so both
  // must exist before it is required.
  Object.assign(globalThis, { window: page, document: {} });
  const reject: Reject = (reason) =>
    page.dispatchEvent(Object.assign(new Event('unhandledrejection'), { reason }));
  return [require('./globalErrorHook.web.ts'), reject];
}

test.each([
  ['a phone', openPhone],
  ['a browser', openPage],
])('%s reports a rejected promise that nobody waits for', (_, open) => {
  jest.useFakeTimers();
  const [{ setGlobalErrorHandler }, reject] = open();
  const reported: unknown[] = [];
  setGlobalErrorHandler((...report) => reported.push(report));
  reject(error);
  // The promise library waits on a timer before it reports a rejection.
  jest.advanceTimersByTime(3_000);
  expect(reported).toEqual([[error, false]]);
});
