import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { render, waitFor } from '@testing-library/react-native';
import { Exception, logger } from '@/framework';
import { app } from '@/framework/app';
import { appConfig } from '@/platform/appConfig';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { BrazeManager } from '@/platform/native/BrazeManager';
import { splashStandIn } from '@/platform/native/SplashScreen.web';
import { removeAllStorage, storage, userStorage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import { mParticleStandIn } from '@/platform/vendor/mParticleStandIn';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import type { Fault } from '@backend/faults';
import { createBackend } from '@backend/index';
import { connectApp, signIn } from '@test/connectApp';
import { SessionWebService } from './api/SessionWebService';
import { TolvikUserWebService } from './api/TolvikUserWebService';
import { NetworkConnectionException } from './exceptions';
import { Navigation } from './Navigation';
import type { RouteParams } from './navigation/RouteParams';
import { SessionService } from './SessionService';
import { UserService } from './UserService';

const backend = createBackend();
const MONTH = 31 * 24 * 60 * 60 * 1000;
const TIMEOUT = 1_000;

const sent = (path: string) => backend.requests.filter((request) => request.path === path);
const tokensOf = (path: string) => sent(path).map(({ headers }) => headers['x-session-token']);

/** Starts as the app does, on a phone that has kept `stored`. */
async function start(stored: { token?: string; deviceId?: string } = {}) {
  removeAllStorage();
  storage.set(StorageKey.KEY_SESSION_TOKEN, stored.token ?? '');
  storage.set(StorageKey.KEY_DEVICE_ID, stored.deviceId ?? '');
  SessionService.init();
  await SessionService.refreshToken().catch(() => undefined);
  await SessionService.getToken().catch(() => undefined);
}

const Stack = createStackNavigator<RouteParams>();
const Nothing = () => null;

const usualTimeout = appConfig.timeout;

/** Only a backend that never responds gets the short time-out: a busy machine would run into it. */
function failSessionRequests(fault: Fault): void {
  if (fault === 'silent') Object.assign(appConfig, { timeout: TIMEOUT / 1_000 });
  backend.faults.add('/v2/session', fault);
}

beforeAll(() => connectApp(backend));

beforeEach(() => {
  Object.assign(appConfig, { timeout: usualTimeout });
  backend.reset();
  render(
    <NavigationContainer
      ref={(navigator: typeof Navigation.rootNavigator) => void (Navigation.rootNavigator = navigator)}
    >
      <Stack.Navigator>
        <Stack.Screen name="HomePage" component={Nothing} />
        <Stack.Screen name="Login" component={Nothing} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  Navigation.hasReady = true;
  // From here on, HTTP responses drive the navigation.
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
});

afterAll(() => backend.close());

test('the first requests wait for the first session, and go out with its token', async () => {
  removeAllStorage();
  SessionService.init();
  await Promise.all([SessionWebService.getAddress(), SessionWebService.getAddress()]);
  const { sessionToken } = SessionService;

  expect(sent('/v2/session').length).toBe(1);
  expect(tokensOf('/session/address')).toEqual([sessionToken, sessionToken]);
  expect(storage.getString(StorageKey.KEY_SESSION_TOKEN)).toBe(sessionToken);
  expect(Navigation.routes).toMatchObject([{ name: 'HomePage' }]);
});

const sendTwentyRequests = () =>
  Promise.all(
    Array.from({ length: 20 }, () => SessionWebService.getAddress().catch((error: unknown) => error)),
  );

test.each([
  { customer: null, repeats: 20, outcome: {} },
  // Sent again, a late change would be made for whoever signs in next.
  {
    customer: { user_id: 'u1' },
    repeats: 0,
    outcome: expect.objectContaining({ errorCode: 'UNAUTHORIZED_ERROR' }),
  },
])('twenty requests of $customer that meet an expired session renew it once', async (row) => {
  await start();
  userStorage.setObject(StorageKey.KEY_USER_INFO, row.customer);
  const expired = SessionService.sessionToken;
  backend.clock.advance(MONTH);
  backend.requests.length = 0;

  expect(await sendTwentyRequests()).toEqual(Array(20).fill(row.outcome));

  expect(sent('/v2/session').length).toBe(1);
  expect(sent('/session/address').length).toBe(20 + row.repeats);
  expect(SessionService.sessionToken).not.toBe(expired);
  expect(userStorage.getAllKeys()).toEqual([]);
  expect(Navigation.routes).toMatchObject([{ name: 'Login' }]);
});

test.each<Fault>([
  'refused',
  'silent',
  'broken',
  { status: 500, body: { message: 'Oh' } },
  { status: 502 },
  { status: 200, body: {} },
  { status: 401, body: { error_code: 'INVALID_SESSION_TOKEN' } },
])('when the renewal meets %j, all twenty end with an exception', async (fault) => {
  await start();
  backend.clock.advance(MONTH);
  failSessionRequests(fault);
  const startedAt = Date.now();

  const outcomes = await sendTwentyRequests();

  expect(outcomes).toEqual(Array(20).fill(expect.any(Exception)));
  // One after the other, they would take twenty time-outs.
  expect(Date.now() - startedAt).toBeLessThan(15 * TIMEOUT);
});

test('a token that the backend rejects without the phone it belongs to is forgotten', async () => {
  await start({ token: 'stale' });
  expect(SessionService.sessionToken).toMatch(/^[\da-f-]{36}$/);
  expect(Navigation.routes).toMatchObject([{ name: 'HomePage' }]);
});

test('a repeated 401 ends a request as well', async () => {
  await start();
  backend.faults.add('/session/address', { status: 401, body: { error_code: 'INVALID_SESSION_TOKEN' } });
  await expect(SessionWebService.getAddress()).rejects.toMatchObject({ statusCode: 401 });
});

const rejectedWith = (error_code: string) => expect.objectContaining({ responseData: { error_code } });

test.each<[Fault, unknown]>([
  ['silent', expect.any(NetworkConnectionException)],
  [{ status: 400, body: { error_code: 'BAD_REQUEST' } }, rejectedWith('BAD_REQUEST')],
  // The phone's clock is wrong, which only this code can tell the customer.
  [{ status: 401, body: { error_code: 'INVALID_TIMESTAMP' } }, rejectedWith('INVALID_TIMESTAMP')],
])(
  'when no first session can be made (%j), a request fails for the same reason within two time-outs',
  async (fault, error) => {
    failSessionRequests(fault);
    removeAllStorage();
    SessionService.init();

    await expect(SessionWebService.getAddress()).rejects.toEqual(error);

    expect(sent('/v2/session').length).toBeLessThanOrEqual(fault === 'silent' ? 2 : 4);
    expect(sent('/session/address')).toEqual([]);
  },
);

const errorOf = (call: Promise<unknown>) => call.catch((error: unknown) => error);

test('each call that waits for a failing session gets an error of its own, which tells what really failed', async () => {
  backend.faults.add('/v2/session', 'refused');
  removeAllStorage();
  SessionService.init();
  const [first, second] = await Promise.all([
    errorOf(SessionWebService.getAddress()),
    errorOf(SessionWebService.getAddress()),
  ]);
  expect(first).toMatchObject({
    action: 'api:post:/v2/session',
    requestURL: expect.stringMatching('/session$'),
  });
  expect(second).toEqual(first);
  expect(second).not.toBe(first);
});

test('each call whose session has ended and can’t be renewed gets an error of its own', async () => {
  await start();
  backend.clock.advance(MONTH);
  backend.faults.add('/v2/session', { status: 500, slow: 300 });
  const errors = await Promise.all([1, 2, 3].map(() => errorOf(SessionWebService.getAddress())));
  expect(new Set(errors).size).toBe(3);
});

test('a promotion code goes with the next session request, and one set meanwhile with the one after', async () => {
  await start();
  SessionService.promoCode = 'FIRST';
  const renewal = SessionService.refreshToken();
  await new Promise(setImmediate);
  SessionService.promoCode = 'SECOND';
  await renewal;
  await SessionService.refreshToken();

  const codes = sent('/v2/session').map(({ body }) => body);
  expect(codes.slice(-2)).toMatchObject([{ promotion_code: 'FIRST' }, { promotion_code: 'SECOND' }]);
  expect(SessionService.promoCode).toBeNull();
});

test('after an account deletion the session is renewed again from its first new one on', async () => {
  await start();
  UserService.deleteAccount = true;
  backend.clock.advance(MONTH);
  const rejected = SessionWebService.getAddress();
  await expect(rejected).rejects.toMatchObject({ errorCode: 'UNAUTHORIZED_ERROR' });

  await start();
  backend.clock.advance(MONTH);
  expect(await SessionWebService.getAddress()).toEqual({});
});

test('requests that need a login end the old one once and lead to the login page', async () => {
  await start();
  UserService.isLogin = true;
  const logout = jest.spyOn(UserService, 'logout');
  backend.faults.add('/session/address', { status: 401, body: { error_code: 'LOGIN_REQUIRED' } });
  const error = expect.objectContaining({ errorCode: 'UNAUTHORIZED_ERROR' });
  expect(await sendTwentyRequests()).toEqual(Array(20).fill(error));
  expect(logout).toHaveBeenCalledTimes(1);
  expect(UserService.isLogin).toBe(false);
  expect(Navigation.currentRoute).toMatchObject({ name: 'Login' });
  expect(mParticleStandIn.events.at(-1)).toMatchObject({
    name: 'Logged_Out',
    attributes: { Logout_Method: 'Login_Required' },
  });
});

test('a 401 that rejects the app itself is logged', async () => {
  await start();
  backend.faults.add('/session/address', { status: 401, body: { error_code: 'INVALID_CLIENT' } });
  await expect(SessionWebService.getAddress()).rejects.toMatchObject({ errorCode: 'UNAUTHORIZED_ERROR' });
  expect(logger.collect().at(-1)).toMatchObject({ result: 'ERROR', errorCode: 'NETWORK_FORBIDDEN' });
});

test('a stored user whom the session no longer knows goes on as a guest', async () => {
  await start();
  userStorage.setObject(StorageKey.KEY_USER_INFO, { user_id: 'u1' });
  UserService.isLogin = true;
  await SessionService.refreshToken();
  expect(UserService.isLogin).toBe(false);
  expect(Navigation.routes).toMatchObject([{ name: 'HomePage' }]);
});

test('a guest’s start loads at once, also when the session can’t be renewed', async () => {
  await start();
  const token = SessionService.sessionToken;
  backend.requests.length = 0;
  backend.faults.add('/v2/session', 'refused');
  SessionService.init();
  await SessionWebService.getAddress();
  expect(tokensOf('/session/address')).toEqual([token]);
});

const maya = { email: 'maya@tolvik.example', password: 'Kitchen-101', allow_push_notification: false };
const logInAsMaya = () => TolvikUserWebService.loginV4({ ...maya, type: 'NORMAL' });

test('who closed the app during a login sees nobody’s data at the next start', async () => {
  await start();
  backend.faults.add('/v4/user/login', { afterwards: 'refused' }, 1);
  await expect(SessionService.signIn({ isOver: true }, logInAsMaya)).rejects.toBeInstanceOf(
    NetworkConnectionException,
  );
  const hers = SessionService.sessionToken;
  backend.faults.add('/v2/session', 'refused', 3);

  SessionService.init();
  await expect(SessionWebService.getAddress()).rejects.toBeInstanceOf(NetworkConnectionException);
  backend.faults.clear();
  await Promise.all([SessionWebService.getAddress(), SessionWebService.getAddress()]);

  expect(tokensOf('/session/address')).not.toContain(hers);
  expect(Navigation.routes).toMatchObject([{ name: 'HomePage' }]);
});

test('a login that the backend accepts only after the session was a guest’s again is left as well', async () => {
  await start();
  const guests = SessionService.sessionToken;
  const giveUp = () => Promise.reject(new Error('timed out'));
  await SessionService.signIn({ isOver: true }, giveUp).catch(() => undefined);
  await SessionService.refreshToken();
  expect(SessionService.sessionToken).toBe(guests);
  await logInAsMaya();

  await SessionService.refreshToken();
  expect(SessionService.sessionToken).not.toBe(guests);
  expect(Navigation.routes).toMatchObject([{ name: 'HomePage' }]);
});

test('a session that expires before the first page is there leads to the login once it is', async () => {
  await start();
  Navigation.hasReady = false;
  backend.clock.advance(MONTH);
  await SessionService.refreshToken();
  expect(Navigation.routes).toMatchObject([{ name: 'HomePage' }]);
  splashStandIn.isShown = true;
  DeviceEvents.emit(EventKeysConfig.NAVIGATION_HAS_READY);
  expect(Navigation.routes).toMatchObject([{ name: 'Login' }]);
  expect(splashStandIn.isShown).toBe(false);
});

test.each([
  { to: 'Elm St', silent: false, sent: ['rlp/loadBannerStatusFromStorage', 'main/addressChanged'] },
  { to: 'Elm St', silent: true, sent: ['rlp/loadBannerStatusFromStorage'] },
  { to: 'Oak St', silent: false, sent: [] },
  { to: '', silent: false, sent: [] },
])(
  'from Oak St to "$to", silently: $silent, the lists hear $sent',
  async ({ to, silent, sent: expected }) => {
    await start();
    const moveTo = (name: string) => {
      const body = { address_short_name: name, latitude: 0, longitude: -71.1, city: 'Boston', zip_code: '' };
      backend.faults.clear();
      backend.faults.add('/session/address', { status: 200, body });
      return SessionService.refreshAddress(silent);
    };
    await moveTo('Oak St');
    const dispatch = jest.spyOn(app.store, 'dispatch');

    expect(await moveTo(to)).toBe(to || null);

    const types = dispatch.mock.calls.map(([{ type }]) => type);
    dispatch.mockRestore();
    expect(types.filter((type) => !type.endsWith('/setCurrentLocation'))).toEqual(expected);
    expect(SessionService.address).toMatchObject({
      latitude: null,
      longitude: -71.1,
      address_alias_name: null,
    });
    expect(SessionService.eventAddress).toBe(`${to || 'null'},Boston,null,null`);
    expect(storage.getObject(StorageKey.KEY_SESSION_ADDRESS)).toEqual(
      to ? expect.objectContaining({ address_short_name: to }) : null,
    );
  },
);

test.each([
  { who: 'has moved on', moveOn: () => SessionService.refreshAddress(), address: 'Elm St' },
  { who: 'has deleted the address', moveOn: () => SessionService.clearLocation(), address: null },
])('a late response does not take a customer back who $who', async ({ moveOn, address }) => {
  await start();
  const respondWith = (address_short_name: string, slow?: number) =>
    backend.faults.add('/session/address', { status: 200, body: { address_short_name }, slow }, 1);
  respondWith('Oak St', 200);
  const late = SessionService.refreshAddress();
  await waitFor(() => expect(sent('/session/address')).toHaveLength(1));
  respondWith('Elm St');
  await moveOn();
  expect(await late).toBe('Oak St');
  expect(SessionService.addressLine).toBe(address);
});

test.each(['first', 'last'])(
  'an address that is chosen while an unserved one is cleared stays when it responds %s',
  async (turn) => {
    const CLEARING = '/session/clean-unserviceable-address';
    await start();
    const endClearing = backend.faults.holdResponse(CLEARING);
    const clearing = SessionService.cleanSessionAddress();
    await waitFor(() => expect(backend.faults.isPlanned(CLEARING)).toBe(false));
    const elmStreet = { status: 200, body: { address_short_name: 'Elm St' } };
    const endLoad = backend.faults.hold('/session/address', elmStreet);
    const load = SessionService.refreshAddress();
    if (turn === 'last') {
      endClearing();
      await clearing;
    }
    endLoad();
    await load;
    endClearing();
    await clearing;
    expect(SessionService.addressLine).toBe('Elm St');
  },
);

test('a renewed session that responds late does not bring the former address back', async () => {
  await start();
  const { sessionToken: session_token, deviceId: device_id } = SessionService;
  const renewed = { session_token, device_id, address_short_name: 'Oak St' };
  const setBrazeToken = jest.spyOn(BrazeManager, 'setSessionToken');
  backend.faults.add('/v2/session', { status: 200, body: renewed, slow: 200 }, 1);
  const renewal = SessionService.refreshToken();
  await waitFor(() => expect(sent('/v2/session')).toHaveLength(2));
  backend.faults.add('/session/address', { status: 200, body: { address_short_name: 'Elm St' } }, 1);
  await SessionService.refreshAddress();
  await renewal;
  expect(SessionService.addressLine).toBe('Elm St');
  expect(setBrazeToken).toHaveBeenLastCalledWith(session_token);
});

test.each([
  { who: 'logs in', change: async () => signIn(backend, 'maya@tolvik.example'), isLogin: true },
  {
    who: 'logs out',
    change: async () => {
      const { session_token } = await TolvikUserWebService.logout();
      SessionService.updateToken(session_token ?? '');
      UserService.logout();
    },
    isLogin: false,
  },
])('whoever $who while the session is renewed stays so', async ({ change, isLogin }) => {
  await start();
  const respond = backend.faults.holdResponse('/v2/session');
  const renewal = SessionService.refreshToken();
  await waitFor(() => expect(backend.faults.isPlanned('/v2/session')).toBe(false));
  await change();
  const { sessionToken } = SessionService;
  respond();
  await renewal;
  expect(SessionService.sessionToken).toBe(sessionToken);
  expect(UserService.isLogin).toBe(isLogin);
  expect(Navigation.routes).toMatchObject([{ name: 'HomePage' }]);
});

test('no log record holds the token', async () => {
  await start();
  backend.faults.add('/session/address', { status: 500 });
  await sendTwentyRequests();
  backend.faults.add('/v2/session', 'broken');
  await SessionService.refreshToken();
  expect(JSON.stringify(logger.collect())).not.toContain(SessionService.sessionToken);
});
