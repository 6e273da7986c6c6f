import { act, waitFor } from '@testing-library/react-native';
import { app } from '@/framework/app';
import { userStorage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import { Navigation } from '@/service/Navigation';
import { run, setUpApp, signInAs } from '@test/app';
import { renderPages } from '@test/renderPages';
import '@/shell/main/AppModule';
import { userActions } from '..';
import './UserModule';

const backend = setUpApp();
const state = () => app.store.getState().app.user;

beforeEach(() => signInAs('maya'));

test('keeps what is known of the customer until the logout, and for the next start', async () => {
  const address = { address_name: '1 Main St' } as never;
  await run(userActions.setUserInfo({ is_wait_list_user: true, wait_list_address: address }));
  await run(userActions.setUserInfo({ first_name: 'Maja' }));
  expect(state().userInfo).toMatchObject({
    first_name: 'Maja',
    last_name: 'Lindqvist',
    wait_list_address: address,
  });
  await run(userActions.setUserInfo({ is_wait_list_user: false }));
  expect(userStorage.getObject(StorageKey.KEY_USER_INFO)).toEqual(state().userInfo);
  expect(state().userInfo).not.toHaveProperty('wait_list_address');
  await run(userActions.reset());
  expect([state().userInfo, state().isLogin, userStorage.getAllKeys()]).toEqual([null, false, []]);
});

test.each([
  { stack: ['Support'], member: true, leadsTo: ['HomePage', 'Support', 'MembershipLanding'] },
  { stack: ['Support'], member: false, leadsTo: ['HomePage', 'Support', 'NonMembership'] },
  { stack: ['NonMembership', 'Login'], member: true, leadsTo: ['HomePage', 'MembershipLanding'] },
  {
    stack: ['NonMembership', 'Login'],
    member: false,
    leadsTo: ['HomePage', 'NonMembership', 'MembershipPurchase'],
  },
] as const)('a membership link over $stack leads to $leadsTo', async ({ stack, member, leadsTo }) => {
  renderPages('HomePage', 'Support', 'NonMembership', 'Login', 'MembershipLanding', 'MembershipPurchase');
  stack.forEach((name) => act(() => Navigation.push(name)));
  const body = { show_membership_banner: true, has_been_subscribed: member };
  backend.faults.add('/account/membership-summary', { status: 200, body }, 1);
  await run(userActions.getAccountMembership({ source: 'deepLink' }));
  expect(Navigation.routes.map(({ name }) => name)).toEqual(leadsTo);
});

test('a response that comes after the logout is dropped', async () => {
  const { membership } = state();
  backend.faults.add('/account/membership-summary', { slow: 100 }, 1);
  const load = run(userActions.getAccountMembership({ source: 'default' }));
  await run(userActions.reset());
  await load;
  expect(state().membership).toBe(membership);
});

test('who has just joined stays a member when a response from before arrives last', async () => {
  const SUMMARY = '/account/membership-summary';
  const respond = backend.faults.hold(SUMMARY, { status: 200, body: { is_member: false } });
  const load = run(userActions.getAccountMembership({ source: 'default' }));
  await waitFor(() => expect(backend.faults.isPlanned(SUMMARY)).toBe(false));
  backend.faults.add(SUMMARY, { status: 200, body: { is_member: true } }, 1);
  await run(userActions.getAccountMembership({ source: 'default' }));
  respond();
  await load;
  expect(state().membership).toEqual({ is_member: true });
});
