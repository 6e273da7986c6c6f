// The kit for tests of features. `const backend = setUpApp();` at the top of the file is all the set-up they need.
import { cleanup, waitFor } from '@testing-library/react-native';
import { AmplitudeService } from '@/analytics/AmplitudeService';
import { actionsOf, dispatch } from '@/framework';
import { app } from '@/framework/app';
import { storage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import type { TextAttributes } from '@/platform/vendor/MParticle';
import { mParticleStandIn } from '@/platform/vendor/mParticleStandIn';
import { AddressWebService } from '@/service/api/AddressWebService';
import type { AddressRecord } from '@/service/api/records/address';
import { SessionService } from '@/service/SessionService';
import { UserService } from '@/service/UserService';
import { ErrorHandler } from '@/shell/ErrorHandler';
import type { RequestRecord } from '@backend/http';
import { type Backend, createBackend } from '@backend/index';
import { beginSession, connectApp, signIn } from './connectApp';
import { abortRequests, becomesQuiet, settle, watchRequests } from './network';
import { stopHearing } from './operations';
import { resetApp } from './resetApp';
import { takeScriptErrors, watchScriptErrors } from './scriptErrors';
import { cancelTasks, watchTasks } from './tasks';
import { takeUnexpectedRequests } from './unexpectedRequests';

export { pause, settle } from './network';
export { openPage } from './openPage';
export { hearActions, run } from './operations';
export { pages } from './pages';
export { press, tapAgain } from './press';
export { takeScriptErrors } from './scriptErrors';

const backend = createBackend();

async function startTest(): Promise<void> {
  // Responses come over real HTTP, outside of any `act`, and a screen's files load when it is first opened.
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
  resetApp();
  AmplitudeService.init();
  await beginSession(backend);
}

async function endTest(): Promise<void> {
  cleanup();
  cancelTasks();
  stopHearing();
  jest.useRealTimers();
  jest.restoreAllMocks();
  if (!(await becomesQuiet(100))) {
    abortRequests();
    await becomesQuiet(1_000);
  }
  cancelTasks();
  const problems = [...takeUnexpectedRequests(), ...takeScriptErrors()];
  if (problems.length > 0) throw new Error(problems.join('\n\n'));
}

/**
 * Every test of the file starts as a guest without an address, in a newly installed app with a fresh backend.
 * It fails when the app sends a request that the backend doesn't know, or logs a script error.
 */
export function setUpApp(): Backend {
  beforeAll(() => {
    watchRequests();
    watchScriptErrors();
    watchTasks();
    app.errorHandler = (exception) => new ErrorHandler().onError(exception);
    return connectApp(backend);
  });
  beforeEach(startTest);
  afterEach(endTest);
  afterAll(() => backend.close());
  return backend;
}

/** Makes this the session's delivery address. */
export async function orderTo(address: AddressRecord): Promise<void> {
  await AddressWebService.changeAddress({
    request_source: 'NORMAL',
    change_type: 'ADDRESS',
    force_update_dining_option: null,
    dining_option: 'DELIVERY',
    hdr_id: null,
    address: { ...address, save_into_user_address: false },
  });
  await SessionService.refreshAddress();
}

/** A guest who has used the app before: it opens on the tabs and skips the introduction. */
export async function beGuest({ at }: { at?: AddressRecord } = {}): Promise<void> {
  storage.set(StorageKey.RLP_DID_SHOW_TOGGLE_INTRODUCE, true);
  UserService.router = 'HomePage';
  if (at) await orderTo(at);
  backend.requests.length = 0;
}

/** The same for the backend's account `<name>@tolvik.example`. */
export async function signInAs(name: string, options: { at?: AddressRecord } = {}): Promise<void> {
  signIn(backend, `${name}@tolvik.example`);
  dispatch(actionsOf('user').init());
  await beGuest(options);
}

/** The requests to a path, oldest first; with a method before it ("PUT /cart") only those. */
export const requestsTo = (wanted: string): RequestRecord[] =>
  backend.requests.filter(({ method, path }) => wanted === path || wanted === `${method} ${path}`);

export const bodiesOf = (path: string): unknown[] => requestsTo(path).map(({ body }) => body);

/**
 * Half a second after they appear, the tabs ask for orders to rate, and open a hop-up over any page. Wait for this
 * before an order is delivered.
 */
export async function ratingCheckPasses(): Promise<void> {
  await waitFor(() => expect(requestsTo('/order/general/unrated-order-hop-up')).not.toHaveLength(0));
  await settle();
}

/** The attributes of the analytics events with this name, oldest first. */
export const eventsNamed = (name: string): TextAttributes[] =>
  mParticleStandIn.events.filter((event) => event.name === name).map(({ attributes }) => attributes);
