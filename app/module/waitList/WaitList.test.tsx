import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { actionsOf, dispatch } from '@/framework';
import { app } from '@/framework/app';
import { setPermission } from '@/platform/native/permissions.web';
import { Navigation } from '@/service/Navigation';
import { SessionService } from '@/service/SessionService';
import { PHONE_CODE } from '@backend/world/account/phoneCodes';
import { houseOf } from '@backend/world/address/houses';
import { bodiesOf, openPage, pages, setUpApp, settle } from '@test/app';
import { beginSession } from '@test/connectApp';
import '@/shell/modules';
import { waitListActions } from './index';

const backend = setUpApp();

const GREETING = 'Great news! Tolvik is now serving your area';
const pinecrest = houseOf('pinecrest-drive-pinecrest/80');
const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;

const userInfo = () => app.store.getState().app.user.userInfo;
const sent = () => bodiesOf('/wait-list-user/join/sms-verification-code');

async function begin(email?: string): Promise<void> {
  await beginSession(backend, email);
  dispatch(actionsOf('user').init());
}

const fields = { 'first name': 'nora', 'last name': 'Berg', email: 'nora@tolvik.example' };

async function fillForm({ phone = '2015550177', ...others }: Record<string, string> = {}): Promise<void> {
  openPage('JoinWaitList', { request: pinecrest });
  await screen.findByText('Join the waitlist');
  for (const [name, text] of Object.entries({ ...fields, ...others, 'phone number': phone })) {
    const field = screen.getByTestId(`join waitlist ${name} input`);
    fireEvent.changeText(field, text);
    fireEvent(field, 'blur');
  }
}

const join = () => fireEvent.press(screen.getByText('Join now'));

async function openCodePage(): Promise<void> {
  await fillForm();
  join();
  await screen.findByText('Verify your phone number');
}

const enter = (code: string) =>
  fireEvent.changeText(screen.getByTestId('code_input_on_register_verify_code_page'), code);

const seesLogin = () => waitFor(() => expect(pages()).toEqual(['IntermediatePage']));

test('the form and the phone’s code make an account on the wait list for the unserved address', async () => {
  setPermission('notifications', 'granted');
  await openCodePage();
  enter(PHONE_CODE);
  await seesLogin();
  expect(bodiesOf('/wait-list-user/join')).toMatchObject([
    {
      first_name: 'Nora',
      email: 'nora@tolvik.example',
      phone: '2015550177',
      country_calling_code: '+1',
      address_name: pinecrest.address_name,
      zip_code: pinecrest.zip_code,
      allow_push_notification: true,
    },
  ]);
  expect(userInfo()).toMatchObject({ first_name: 'Nora', is_wait_list_user: true, user_completed: false });
});

test.each([
  [{ phone: '2015550101' }, 'It looks like an account with that phone number already exists.'],
  [{ email: 'maya@tolvik.example' }, 'It looks like an account with that email already exists.'],
  [{ phone: '2015550190' }, 'This phone number is unsupported'],
])('with %j no code is sent, but it says "%s"', async (entry, text) => {
  await fillForm(entry);
  join();
  await screen.findByText(text);
  expect(sent()).toEqual([]);
});

test('after too many attempts the form rests until something in it changes', async () => {
  await fillForm({ phone: '2015550191' });
  join();
  await screen.findByText(/too many recent attempts/);
  const email = screen.getByTestId('join waitlist email input');
  fireEvent(email, 'blur');
  expect(screen.getByTestId('wait list join btn_disabled')).toBeOnTheScreen();
  fireEvent.changeText(email, 'nora.berg@tolvik.example');
  expect(screen.getByTestId('wait list join btn')).toBeOnTheScreen();
  expect(screen.queryByText(/too many recent attempts/)).toBeNull();
});

test.each<Record<string, string>>([
  { 'first name': ' ' },
  { 'last name': 'Berg, Jr' },
  { email: 'nora@' },
  { phone: '201555' },
])('nobody joins with %j', async (entry) => {
  await fillForm(entry);
  expect(screen.getByTestId('wait list join btn_disabled')).toBeOnTheScreen();
});

test('whoever has left the form is not told that its e-mail address is taken', async () => {
  await fillForm({ email: 'maya@tolvik.example' });
  const respond = backend.faults.hold('/wait-list-user/existence');
  join();
  await waitFor(() => expect(bodiesOf('/wait-list-user/existence')).toHaveLength(1));
  act(() => Navigation.goBack());
  respond();
  await settle();
  expect(pages()).toEqual(['Welcome']);
});

test('an expired code is sent again, and the join goes on with the new one', async () => {
  await openCodePage();
  backend.clock.advance(11 * MINUTE);
  enter(PHONE_CODE);
  await screen.findByText('Code is expired');
  fireEvent.press(screen.getAllByText('Resend code').at(-1)!);
  await waitFor(() => expect(sent()).toHaveLength(2));
  enter('000000');
  await screen.findByText("Code doesn't match");
  enter(PHONE_CODE);
  await seesLogin();
});

test('neither a code nor a password reaches the log', async () => {
  await openCodePage();
  await begin('ines@tolvik.example');
  backend.faults.add('*', { status: 500 });
  app.logger.emptyLastCollection();
  enter('918273');
  dispatch(waitListActions.setPassword('Secret-918273'));
  const errorLogs = () =>
    app.logger.collect().filter(({ action = '' }) => /confirmCode|setPassword/.test(action));
  await waitFor(() => expect(errorLogs()).toHaveLength(2));
  expect(JSON.stringify(app.logger.collect())).not.toContain('918273');
});

test.each([
  ['abcdefgh', false],
  ['12345678', false],
  ['abcd1234', true],
  ['a1'.repeat(12) + 'b', true],
  ['a1'.repeat(13), false],
])('the password %s completes an account: %s', async (password, isAccepted) => {
  await begin('ines@tolvik.example');
  openPage('CompleteAccount', {});
  fireEvent.changeText(await screen.findByLabelText('Password'), password);
  fireEvent.press(screen.getByText('Complete account'));
  if (isAccepted) {
    await waitFor(() => expect(pages()).not.toContain('CompleteAccount'));
  }
  expect(bodiesOf('/account/complete')).toEqual(isAccepted ? [{ password }] : []);
  expect(userInfo()?.user_completed).toBe(isAccepted);
});

test('an account that has got its password elsewhere counts as completed once the sheet has closed', async () => {
  await begin('ines@tolvik.example');
  dispatch(waitListActions.setPassword('abcd1234'));
  await waitFor(() => expect(userInfo()?.user_completed).toBe(true));
  dispatch(actionsOf('user').setUserInfo({ user_completed: false }));
  openPage('CompleteAccount', {});
  fireEvent.changeText(await screen.findByLabelText('Password'), 'abcd1234');
  fireEvent.press(screen.getByText('Complete account'));
  await screen.findByText('A password has already been set up for this account');
  fireEvent.press(screen.getByTestId('close_button'));
  await waitFor(() => expect(pages()).not.toContain('CompleteAccount'));
  expect(userInfo()?.user_completed).toBe(true);
});

test.each([
  ['ines', 0, false],
  ['ines', 13, true],
  // He was never on the list.
  ['jonas', 13, false],
])('%s notices after %d days a new kitchen, and is greeted once: %s', async (name, days, isServed) => {
  await begin(`${name}@tolvik.example`);
  openPage('HomePage', {});
  await settle();
  backend.clock.advance(days * DAY);
  jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'] });
  dispatch(waitListActions.onWaitListFocus());
  dispatch(waitListActions.onWaitListAppActive());
  await settle();
  act(() => jest.advanceTimersByTime(1_000));
  expect(screen.queryAllByText(GREETING)).toHaveLength(isServed ? 1 : 0);
  expect(bodiesOf('/wait-list-user')).toHaveLength(name === 'ines' ? 1 : 0);
  expect(!!userInfo()?.is_wait_list_user).toBe(name === 'ines' && !isServed);
  expect(!!SessionService.addressLine).toBe(isServed);
});

test.each(['/wait-list-user', '/session/address'])(
  'a response of %s that comes after a logout logs nobody in',
  async (path) => {
    await begin('ines@tolvik.example');
    backend.clock.advance(13 * DAY);
    const respond = backend.faults.hold(path);
    dispatch(waitListActions.onWaitListFocus());
    await waitFor(() => expect(backend.faults.isPlanned(path)).toBe(false));
    dispatch(actionsOf('user').reset());
    respond();
    await settle();
    expect(userInfo()).toBeNull();
  },
);
