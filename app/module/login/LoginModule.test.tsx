import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { BugsnagService } from '@/analytics/BugsnagService';
import { app } from '@/framework/app';
import { bugsnagStandIn } from '@/platform/vendor/Bugsnag';
import { instabugStandIn } from '@/platform/vendor/Instabug';
import { Navigation } from '@/service/Navigation';
import { UserService } from '@/service/UserService';
import { accountsOf } from '@backend/world/account/accounts';
import { hearActions, openPage, run, setUpApp } from '@test/app';
import { beginSession } from '@test/connectApp';
import '@/shell/modules';
import { LoginAction } from './index';

const backend = setUpApp();
const profileLoads = hearActions('profile/getProfile');
const userInfo = () => app.store.getState().app.user.userInfo;
const page = () => Navigation.currentRoute?.name;

async function logIn(name: string): Promise<void> {
  const account = accountsOf(backend).find(({ info }) => info.email === `${name}@tolvik.example`);
  await run(LoginAction.loginAndChangeRoute({ ...account?.info, first_name: 'From response' }));
}

beforeAll(() => BugsnagService.init());
beforeEach(() => openPage('Login', {}));

test.each([
  ['ines', 'Ines', []],
  ['maya', 'From response', [['profile/getProfile', true]]],
])('%s is known as %s to the app and its reporters', async (name, firstName, loads) => {
  await beginSession(backend, `${name}@tolvik.example`);
  profileLoads.length = 0;
  await logIn(name);
  expect(UserService.isLogin).toBe(true);
  expect(userInfo()?.first_name).toBe(firstName);
  expect(profileLoads).toEqual(loads);
  expect(bugsnagStandIn.user).toEqual({ id: `user-${name}`, email: `${name}@tolvik.example` });
  expect(instabugStandIn.user?.name).toContain(firstName);
  expect(page()).toBe('IntermediatePage');
});

test('without the record of the wait list nobody is led on', async () => {
  await beginSession(backend, 'ines@tolvik.example');
  backend.faults.add('/wait-list-user', { status: 500 });
  await logIn('ines');
  expect(page()).toBe('Login');
});

test('a customer’s phone gets a code to log in with', async () => {
  await beginSession(backend);
  await run(LoginAction.sendSMSCode({ phone: '2015550101', country_calling_code: '+1' }, true));
  await waitFor(() => expect(page()).toBe('LoginByPhoneCode'));
});

test('a phone without an account leads to registration', async () => {
  await beginSession(backend);
  await run(LoginAction.sendSMSCode({ phone: '2015550177', country_calling_code: '+1' }, true));
  await screen.findByText('An account with that phone number does not exist.');
  fireEvent.press(screen.getByText('Create an account'));
  await waitFor(() => expect(page()).toBe('Register'));
});
