import { Device } from '@/platform/Device';
import { userStorage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import { bugsnagStandIn as crashes } from '@/platform/vendor/Bugsnag';
import { instabugStandIn as bugs } from '@/platform/vendor/Instabug';
import { mParticleStandIn as analytics } from '@/platform/vendor/mParticleStandIn';
import { BugsnagService } from './BugsnagService';
import { InstabugService } from './InstabugService';

/**
 * A timer fires after the pending promise callbacks, so work that the services start without
 * returning a promise has gone on by then.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve));

beforeEach(() => {
  userStorage.clearAll();
  bugs.logOut();
  crashes.user = null;
  // The first test relies on there being no client yet.
  BugsnagService.client = null;
});

afterEach(() => jest.restoreAllMocks());

test('the crash reporter knows the user, and after a logout only the phone', () => {
  BugsnagService.setUserInfo({ id: 'u1' });
  // Before `init` there is no client to take the user, so the call leaves nothing behind.
  expect(crashes.user).toBeNull();
  BugsnagService.init({ id: 'u1', email: 'maya@tolvik.example' });
  expect(crashes.user).toEqual({ id: 'u1', email: 'maya@tolvik.example' });
  BugsnagService.setUserInfo();
  expect(crashes.user).toEqual({ id: Device.id(), email: undefined });
});

test.each([
  ['nobody', null, null, undefined],
  ['a user', { first_name: 'Maya', last_name: 'Lund' }, 'Maya Lund', 'u1'],
  ['a user without a first name', { first_name: '', last_name: 'Lund' }, 'Lund', 'u1'],
])('the bug reporter starts with %s', async (_, names, name, customerId) => {
  // Stays null for 'nobody', so that row stores no user record.
  const user = names && { ...names, user_id: 'u1', email: 'maya@tolvik.example' };
  userStorage.setObject(StorageKey.KEY_USER_INFO, user);
  InstabugService.init();
  await settle();

  // An empty first name must leave no leading space: 'Lund', not ' Lund'.
  expect(bugs.user?.name ?? null).toBe(name);
  expect(bugs.attributes).toEqual({
    mParticle_id: analytics.user.mpid,
    ...(customerId && { customer_id: customerId }),
  });
  InstabugService.logout();
  await settle();
  // A logout takes away the user and `customer_id`, while the analytics id is still there
  // afterwards.
  expect([bugs.user, bugs.attributes]).toEqual([null, { mParticle_id: analytics.user.mpid }]);
});

test('a reporter that throws fails nobody', () => {
  const fail = () => {
    throw new Error('no SDK');
  };
  jest.spyOn(bugs, 'logOut').mockImplementation(fail);
  jest.spyOn(crashes, 'start').mockImplementation(fail);
  expect(() => InstabugService.logout()).not.toThrow();
  expect(() => BugsnagService.init()).not.toThrow();
});
