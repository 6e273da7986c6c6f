/*
 * Tests logging in against the backend of the test world: what the app and its error reporters
 * learn about the customer, and which page and action come next. `logIn` skips the credentials and
 * runs `loginAndChangeRoute` with an account's data, so a test first begins a session for that
 * customer. Each test starts as a guest on the "Login" page, and actions are recorded with
 * `hearActions` to see what the login set off.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { BugsnagService } from '@/analytics/BugsnagService';
import { app } from '@/framework/app';
import { bugsnagStandIn } from '@/platform/vendor/Bugsnag';
import { instabugStandIn } from '@/platform/vendor/Instabug';
import { Navigation } from '@/service/Navigation';
import { UserService } from '@/service/UserService';
import { accountsOf } from '@backend/world/account/accounts';
import { beGuest, hearActions, openPage, pages, run, settle, setUpApp } from '@test/app';
import { beginSession } from '@test/connectApp';
import '@/shell/modules';
import { LoginAction } from './index';

const backend = setUpApp();
const userInfo = () => app.store.getState().app.user.userInfo;
const page = () => Navigation.currentRoute?.name;

async function logIn(name: string): Promise<void> {
  const account = accountsOf(backend).find(({ info }) => info.email === `${name}@tolvik.example`);
  // The first name is replaced so that a test can see where the final name came from: 'From
  // response' means that the login response was kept, and the account's own name means that a
  // fuller record was fetched.
  await run(LoginAction.loginAndChangeRoute({ ...account?.info, first_name: 'From response' }));
}

beforeAll(() => BugsnagService.init());
beforeEach(async () => {
  await beGuest();
  openPage('Login', {});
});

// Ines is on the wait list, so her record is fetched and replaces the response, and no profile is
// loaded. Maya isn't, so the response is kept and the profile is requested instead.
test.each([
  ['ines', 'Ines', []],
  ['maya', 'From response', [['profile/getProfile', true]]],
])('%s is known as %s to the app and its reporters', async (name, firstName, loads) => {
  await beginSession(backend, `${name}@tolvik.example`);
  const profileLoads = hearActions('profile/getProfile');
  await logIn(name);
  expect(UserService.isLogin).toBe(true);
  expect(userInfo()?.first_name).toBe(firstName);
  expect(profileLoads).toEqual(loads);
  expect(bugsnagStandIn.user).toEqual({ id: `user-${name}`, email: `${name}@tolvik.example` });
  expect(instabugStandIn.user?.name).toContain(firstName);
  expect(page()).toBe('IntermediatePage');
});

test('when the wait-list record fails to load, the accepted login goes on with its own response', async () => {
  await beginSession(backend, 'ines@tolvik.example');
  // Makes just the wait-list request fail, after the session has been set up.
  backend.faults.add('/wait-list-user', { status: 500 });
  await logIn('ines');
  expect(userInfo()?.first_name).toBe('From response');
  expect(page()).toBe('IntermediatePage');
});

describe('where a login leads', () => {
  const summary = (source: string) => ['user/getAccountMembership', { source }];

  // A source with a follow-up action of its own ends there and starts no checkout. 'Other' has
  // none, so the default summary is requested and the open cart checks out as well. Without a
  // source there is just the checkout. "Login" stays in the stack for 'Membership' and for no
  // source, where nothing calls `leaveLogin`.
  test.each([
    ['EntryPoint', ['HomePage', 'ShopCart'], [summary('entryPoint')]],
    ['MembershipPlan', ['HomePage', 'ShopCart'], [['membership/getMembershipPlan']]],
    ['Membership', ['HomePage', 'ShopCart', 'Login'], [summary('deepLink')]],
    ['Other', ['HomePage', 'ShopCart'], [summary('default'), ['shopCart/checkout']]],
    [undefined, ['HomePage', 'ShopCart', 'Login'], [['shopCart/checkout']]],
  ])('opened over the cart by %s: to %j', async (source, stack, actions) => {
    await beginSession(backend, 'jonas@tolvik.example');
    // Removes the "Login" page opened before each test, so that the new one lies directly over the
    // cart and carries the source.
    act(() => Navigation.goBack());
    act(() => Navigation.push('ShopCart'));
    act(() => Navigation.push('Login', { source }));
    await settle();
    // Listening starts after the pages have settled, so actions caused by opening them aren't
    // counted.
    const heard = hearActions(
      'user/getAccountMembership',
      'membership/getMembershipPlan',
      'shopCart/checkout',
    );
    await logIn('jonas');
    expect(heard).toEqual(actions);
    expect(pages()).toEqual(stack);
  });
});

test('a customer’s phone gets a code to log in with', async () => {
  await beginSession(backend);
  // The second argument asks for the code page to be opened once the code has been sent.
  await run(LoginAction.sendSMSCode({ phone: '2015550101', country_calling_code: '+1' }, true));
  await waitFor(() => expect(page()).toBe('LoginByPhoneCode'));
});

test('a phone without an account leads to registration', async () => {
  await beginSession(backend);
  await run(LoginAction.sendSMSCode({ phone: '2015550177', country_calling_code: '+1' }, true));
  await screen.findByText('An account with that phone number does not exist.');
  // The way to registration is offered in the message about the unknown phone, so the text has to
  // appear before the button can be pressed.
  fireEvent.press(screen.getByText('Create an account'));
  await waitFor(() => expect(page()).toBe('Register'));
});
