import { app } from '@/framework/app';
import { appConfig } from '@/platform/appConfig';
import { removeAllStorage, storage, userStorage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import { bugsnagStandIn } from '@/platform/vendor/Bugsnag';
import { instabugStandIn } from '@/platform/vendor/Instabug';
import { mParticleStandIn } from '@/platform/vendor/mParticleStandIn';
import type { Fault } from '@backend/faults';
import { createBackend } from '@backend/index';
import { beginSession, connectApp } from '@test/connectApp';
import { SessionService } from './SessionService';
import { UserService } from './UserService';

const backend = createBackend();
const TIMEOUT = 1_000;

beforeAll(() => connectApp(backend));

beforeEach(() => {
  Object.assign(appConfig, { timeout: 30 });
  backend.reset();
  SessionService.clearLocation();
  removeAllStorage();
});

afterAll(() => backend.close());

const user = { user_id: 'u1', email: 'maya@tolvik.example' };
const address = { address_short_name: '1 Main St' };

test.each([
  { phone: 'a new phone', opens: 'Welcome' },
  { phone: 'a guest who has seen the home page', viewed: true, opens: 'HomePage' },
  { phone: 'a returning user with a stored address', returning: true, stored: address, opens: 'HomePage' },
  { phone: 'a returning user without an address', returning: true, viewed: true, opens: 'Welcome' },
  {
    phone: 'a wait-list user',
    returning: true,
    info: { ...user, is_wait_list_user: true },
    opens: 'HomePage',
  },
])('$phone opens on $opens', async ({ viewed = false, returning = false, stored, info, opens }) => {
  storage.set(StorageKey.HOMEPAGE_VIEWED, viewed);
  storage.set(StorageKey.KEY_IS_RETURN_USER, returning);
  storage.setObject(StorageKey.KEY_SESSION_ADDRESS, stored);
  userStorage.setObject(StorageKey.KEY_USER_INFO, info);
  SessionService.init();
  await UserService.init();
  const { router, isReturnUser, isLogin } = UserService;
  expect({ router, isReturnUser, isLogin }).toEqual({
    router: opens,
    isReturnUser: returning,
    isLogin: info !== undefined,
  });
});

test.each<Fault>([
  'refused',
  'silent',
  'broken',
  { slow: 1_500 },
  { status: 500 },
  { status: 502 },
  { status: 401, body: { error_code: 'LOGIN_REQUIRED' } },
])('start-up ends in time when every response is %j', async (fault) => {
  Object.assign(appConfig, { timeout: TIMEOUT / 1_000 });
  backend.faults.add('*', fault);
  storage.set(StorageKey.KEY_IS_RETURN_USER, true);
  const startedAt = Date.now();
  SessionService.init();
  await UserService.init();
  expect(UserService.router).toBe('Welcome');
  expect(Date.now() - startedAt).toBeLessThan(8 * TIMEOUT);
});

test('a logout leaves nothing of the user behind, even when every vendor fails', async () => {
  const fail = () => {
    throw new Error('The SDK is broken');
  };
  jest.spyOn(instabugStandIn, 'logOut').mockImplementation(fail);
  jest.spyOn(bugsnagStandIn, 'setUser').mockImplementation(fail);
  jest.spyOn(mParticleStandIn, 'setUserAttribute').mockImplementation(fail);
  const dispatch = jest.spyOn(app.store, 'dispatch');
  await beginSession(backend, user.email);
  UserService.login(user);
  dispatch.mockClear();

  UserService.logout();

  expect(UserService.isLogin).toBe(false);
  expect(userStorage.getAllKeys()).toEqual([]);
  expect(storage.getString(StorageKey.KEY_SESSION_TOKEN)).toBe(SessionService.sessionToken);
  expect(dispatch.mock.calls.map(([{ type }]) => type)).toEqual(
    expect.arrayContaining([
      'user/reset',
      'user/getAccountMembership',
      'cart/clearCartSummary',
      'settings/reset',
      'credit/clearCreditData',
      'ykRdp/getYKCycles',
    ]),
  );
});
