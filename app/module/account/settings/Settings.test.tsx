import { act, screen, waitFor } from '@testing-library/react-native';
import { dispatch, getRootState } from '@/framework';
import { LoginAction, LoginEvent } from '@/module/login';
import { pressBackButton } from '@/platform/native/hardwareBackButton.web';
import { setPermission, setPermissionChoice } from '@/platform/native/permissions.web';
import { storage, userStorage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import { Navigation } from '@/service/Navigation';
import { SessionService } from '@/service/SessionService';
import { sessionsOf } from '@backend/session';
import { accountsOf } from '@backend/world/account/accounts';
import {
  bodiesOf,
  eventsNamed,
  openPage,
  pages,
  press,
  requestsTo,
  run,
  settle,
  setUpApp,
  signInAs,
} from '@test/app';
import { placeOrder } from '@test/orders';
import { settingsActions } from '../index';

const backend = setUpApp();

const SETTINGS = '/account/settings';

const byPush = { text_message: false, push_notifications: true };
const byText = { text_message: true, push_notifications: false };
const both = { text_message: true, push_notifications: true };

const written = () => bodiesOf(`PUT ${SETTINGS}`);

const loadsOnce = (delivery_notifications: object, marketing: object) =>
  backend.faults.add(`GET ${SETTINGS}`, { status: 200, body: { delivery_notifications, marketing } }, 1);

async function openSettings(account = 'jonas'): Promise<void> {
  await signInAs(account);
  openPage('Settings');
  await screen.findByText('Delete account');
  await settle();
}

describe('notifications', () => {
  test('without the permission, delivery updates move to text, and the marketing texts stay on', async () => {
    loadsOnce(byPush, both);
    await openSettings();
    expect(written()).toEqual([{ delivery_notifications: byText, marketing: both }]);
    expect(getRootState().app.settings.marketing).toEqual(both);
  });

  test.each([{ status: 500 }, { status: 200, body: { delivery_notifications: byText } }])(
    'when %j leaves nothing to show, the page offers another try',
    async (fault) => {
      await signInAs('jonas');
      backend.faults.add(`GET ${SETTINGS}`, fault, 1);
      openPage('Settings');
      press(await screen.findByTestId('try_again_button'));
      await screen.findByTestId('marketing_text_message');
      expect(screen.queryByTestId('try_again_button')).toBeNull();
    },
  );

  test('push is chosen through the phone’s prompt, and text again after a question', async () => {
    setPermission('notifications', 'denied');
    await openSettings();
    press('delivery_push_notifications');
    await waitFor(() => expect(screen.getByTestId('delivery_push_notifications')).toBeChecked());
    press('delivery_text_message');
    press(await screen.findByText('Yes, switch to text'));
    await waitFor(() =>
      expect(written()).toMatchObject([
        { delivery_notifications: byPush },
        { delivery_notifications: byText },
      ]),
    );
    expect(eventsNamed('Push_Prompt_Clicked')).toMatchObject([{ Selection_Value: 'Allow' }]);
  });

  test('push that was allowed in the phone’s settings is chosen on return', async () => {
    setPermissionChoice('blocked');
    await openSettings();
    press('delivery_push_notifications');
    const goToSettings = await screen.findByText('Go to settings');
    await settle();
    expect(written()).toEqual([]);
    // The simulated customer allows notifications there, and comes back.
    press(goToSettings);
    await waitFor(() => expect(written()).toMatchObject([{ delivery_notifications: byPush }]));
  });

  test.each(['delivery_push_notifications', 'marketing_push_notifications'])(
    '%s that one customer wanted to allow in the phone’s settings stays off for the next',
    async (channel) => {
      setPermissionChoice('blocked');
      loadsOnce(byText, byText);
      await openSettings();
      press(channel);
      const goToSettings = await screen.findByText('Go to settings');
      await settle();
      backend.faults.add(`PUT ${SETTINGS}`, 'refused', 1);
      press(goToSettings);
      await waitFor(() => expect(written()).toHaveLength(1));
      await run(LoginAction.logout());
      loadsOnce(byText, byText);
      await openSettings('maya');
      await run(settingsActions.checkNotification());
      expect(written()).toEqual([]);
    },
  );

  test.each(['marketing_push_notifications', 'marketing_text_message'])(
    '%s that is switched off while the page loads stays off',
    async (channel) => {
      await signInAs('jonas');
      loadsOnce(byText, both);
      await run(settingsActions.getSettings());
      const body = { delivery_notifications: byText, marketing: both };
      const respond = backend.faults.hold(`GET ${SETTINGS}`, { status: 200, body });
      openPage('Settings');
      press(await screen.findByTestId(channel));
      await waitFor(() => expect(screen.getByTestId(channel)).not.toBeChecked());
      respond();
      await settle();
      expect(screen.getByTestId(channel)).not.toBeChecked();
    },
  );

  test('the background check is silent while offline, and tries again', async () => {
    setPermission('notifications', 'granted');
    loadsOnce(byPush, both);
    await openSettings();
    backend.faults.add(`PUT ${SETTINGS}`, 'refused', 1);
    await run(settingsActions.checkByGlobal());
    expect(screen.queryByTestId('error_message')).toBeNull();
    await run(settingsActions.checkByGlobal());
    expect(getRootState().app.settings.deliveryNotifications).toEqual(byText);
  });

  test('the marketing text is asked for, and within a minute offered again', async () => {
    await openSettings();
    press('marketing_text_message');
    press(await screen.findByText('Send me a text'));
    await waitFor(() =>
      expect(bodiesOf(`${SETTINGS}/marketing-text`)).toEqual([{ marketing_text_message: true }]),
    );
    await run(settingsActions.updateMarketingTextMessage(true));
    await screen.findByText('Didn’t receive a text?');
  });
});

describe('deleting the account', () => {
  const exists = (name: string) => accountsOf(backend).some(({ info }) => info.user_id === `user-${name}`);

  async function confirmDeletion(): Promise<void> {
    press('Delete account');
    press(await screen.findByTestId('delete account button'));
    press(await screen.findByText('Yes, delete my account'));
  }

  test('asks about the credit, forgets the customer although a step fails, and ends on the welcome page', async () => {
    await openSettings('maya');
    const token = SessionService.sessionToken;
    await confirmDeletion();
    await screen.findByText('Your outstanding credit balance of $12.50, will be lost');
    jest.spyOn(LoginEvent, 'loggedOut').mockImplementationOnce(() => {
      throw new Error('The analytics are down');
    });
    press('Yes, delete my account');
    await screen.findByText('Request received');
    press('Got it');
    await waitFor(() => expect(pages()).toEqual(['Welcome']));
    await settle();
    expect([exists('maya'), userStorage.getAllKeys()]).toEqual([false, []]);
    expect(storage.getString(StorageKey.KEY_SESSION_TOKEN)).not.toBe(token);
    expect(JSON.stringify(getRootState().app)).not.toMatch(/maya|lindqvist/i);
    expect(getRootState().app.settings.marketing).toBeNull();
  });

  test('Android’s back key doesn’t lead back into the pages of the deleted account', async () => {
    await openSettings();
    await confirmDeletion();
    await screen.findByText('Request received');
    await settle();
    act(() => void pressBackButton());
    await waitFor(() => expect(pages()).toEqual(['Welcome']));
    expect(eventsNamed('Logged_Out')).toMatchObject([{ Logout_Method: 'Delete_Account' }]);
  });

  test('a request that was under way doesn’t ask for a login when it is rejected', async () => {
    await openSettings();
    const respond = backend.faults.hold(`GET ${SETTINGS}`);
    dispatch(settingsActions.getSettings());
    await confirmDeletion();
    await screen.findByText('Request received');
    respond();
    await settle();
    expect(pages().at(-1)).toBe('Modal');
    expect(eventsNamed('Logged_Out')).toMatchObject([{ Logout_Method: 'Delete_Account' }]);
  });

  test('the reloads that follow it still say which phone their session belongs to', async () => {
    await openSettings();
    await confirmDeletion();
    await screen.findByText('Request received');
    await settle();
    const reload = backend.requests.filter(({ path }) => path === '/account/membership-summary').at(-1);
    expect(reload?.headers).toHaveProperty('deviceid');
  });

  test('is confirmed at the next try after a long loss of the connection', async () => {
    await openSettings();
    backend.faults.add('/check/delete-account', { slow: 0 }, 1);
    backend.faults.add('DELETE /account', { afterwards: { status: 500, body: {} } }, 1);
    // Any other request would tell that nobody is signed in any longer.
    backend.faults.add('*', 'refused');
    await confirmDeletion();
    press(await screen.findByText('Try again later'));
    backend.faults.clear();
    await waitFor(() => expect(pages().at(-1)).toBe('AccountDeletionLegal'));
    press('delete account button');
    press(await screen.findByText('Yes, delete my account'));
    await screen.findByText('Request received');
  });

  test('opens the login when only that has ended', async () => {
    await openSettings('maya');
    await confirmDeletion();
    const confirm = await screen.findByText('Yes, delete my account');
    sessionsOf(backend).find(SessionService.sessionToken ?? '')!.account = null;
    press(confirm);
    await waitFor(() => expect(requestsTo('DELETE /account')).toHaveLength(1));
    await waitFor(() => expect(pages()).toContain('Login'));
    await settle();
    expect([screen.queryByText('Request received'), exists('maya')]).toEqual([null, true]);
    // At once: the login page waits behind the loading mask until then.
    screen.getByText('Oops! Something went wrong.');
  });

  test('is not confirmed when it never arrived and the login has ended meanwhile', async () => {
    await openSettings('maya');
    await confirmDeletion();
    const confirm = await screen.findByText('Yes, delete my account');
    sessionsOf(backend).find(SessionService.sessionToken ?? '')!.account = null;
    backend.faults.add('DELETE /account', { status: 500, body: {} }, 1);
    press(confirm);
    await screen.findByText('Oops! Something went wrong.');
    // The next try asks first whether the account is gone.
    await run(settingsActions.deleteAccountCheck());
    await settle();
    expect([screen.queryByText('Request received'), exists('maya')]).toEqual([null, true]);
  });

  test('ends when the customer goes back before it has begun', async () => {
    await openSettings();
    const respond = backend.faults.hold('/check/delete-account');
    await confirmDeletion();
    await waitFor(() => expect(requestsTo('/check/delete-account')).toHaveLength(1));
    act(() => Navigation.goBack());
    respond();
    await settle();
    expect([pages(), exists('jonas')]).toEqual([['HomePage', 'Settings'], true]);
  });

  test('waits for an order in progress', async () => {
    await openSettings('maya');
    placeOrder(backend);
    await confirmDeletion();
    await screen.findByText('You have an order in progress');
    press('Got it');
    await waitFor(() => expect(pages()).toEqual(['HomePage', 'Settings']));
    expect(exists('maya')).toBe(true);
  });

  test('that fails leaves the customer signed in', async () => {
    await openSettings();
    backend.faults.add('DELETE /account', 'refused');
    await confirmDeletion();
    await screen.findByText('Oops! Something went wrong.');
    expect(getRootState().app.user.isLogin).toBe(true);
  });
});
