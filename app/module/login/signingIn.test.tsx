/*
 * Runs the login, registration, password reset and logout through the whole app against a
 * simulated backend. The tests act as a customer does, by typing and pressing, and then look at
 * the pages, the requests, the analytics events and the state. Faults planned on the backend
 * delay, refuse or repeat single requests, to show what happens when answers are lost or late.
 * Every test begins as a guest; the tests on signing out sign in first. The last two go beyond
 * single pages and check that no data outlives its customer and no secret is recorded.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { actionsOf, dispatch, getRootState } from '@/framework';
import { app } from '@/framework/app';
import { profileActions, settingsActions } from '@/module/account';
import { orderStatusActions } from '@/module/order';
import { shownAlerts } from '@/platform/native/systemAlert.web';
import { storage, userStorage } from '@/platform/storage';
import { mParticleStandIn } from '@/platform/vendor/mParticleStandIn';
import { AddressWebService } from '@/service/api/AddressWebService';
import { Navigation } from '@/service/Navigation';
import { SessionService } from '@/service/SessionService';
import { maskedKeywords } from '@/shell/start/maskedKeywords';
import type { Fault } from '@backend/faults';
import {
  beGuest,
  bodiesOf,
  eventsNamed,
  openPage,
  pages,
  press,
  run,
  settle,
  setUpApp,
  signInAs,
} from '@test/app';
import { LoginAction, RegisterActions } from './index';

const backend = setUpApp();

/**
 * Has the shape of the phone data in a request, so it can be spread into the expected bodies.
 */
const jonas = { phone: '2015550102', country_calling_code: '+1' };
/**
 * Fields that the login and registration requests carry besides the customer's own entries.
 */
const options = { allow_push_notification: false, type: 'NORMAL' };

/**
 * Waits for the field to appear, so it can follow directly on a step that opens a page.
 */
const type = async (id: string, text: string) => fireEvent.changeText(await screen.findByTestId(id), text);
const DAY = 24 * 60 * 60 * 1000;
/**
 * Looks at the top of the stack only; tests that care about the pages below compare the whole
 * list.
 */
const arrivesAt = (page: string) => waitFor(() => expect(pages().at(-1)).toBe(page));
const customer = () => getRootState().app.user.userInfo;

/**
 * Takes a test ID or, failing that, the visible text. `getByText` throws while there is neither,
 * which makes `waitFor` try again. Waiting for the enabled state matters because checks and locks
 * may still hold the button.
 */
async function pressWhenEnabled(id: string): Promise<void> {
  await waitFor(() => expect(screen.queryByTestId(id) ?? screen.getByText(id)).toBeEnabled());
  press(id);
}

/**
 * Doesn't wait for the page with the code, so it also serves numbers that get none.
 */
async function askForCode(phone = jonas.phone): Promise<void> {
  openPage('Login');
  await type('phone_input_on_login_page', phone);
  await pressWhenEnabled('continue_button_on_login_page');
}

/**
 * The address is typed with a capital J on purpose; the request is expected to carry it in lower
 * case.
 */
async function logInByEmail(password: string): Promise<void> {
  await type('email_input_on_email_login_page', 'Jonas@tolvik.example');
  await type('password_input_on_email_login_page', password);
  await pressWhenEnabled('login_button_on_email_login_page');
}

beforeEach(() => beGuest());

describe('signing in', () => {
  test('by code: a wrong one is told and stays, and typing over its last digit signs in', async () => {
    await askForCode();
    // Six digits are enough to send the code; no button is pressed.
    await type('code_input', '123450');
    await screen.findByText('The code you entered does not match');
    // Typing 6 after the full code 123450 gives 1234506. The field is expected to keep the first
    // five digits and take the new one as the sixth, which makes 123456.
    await type('code_input', '1234506');
    await arrivesAt('IntermediatePage');
    // Comparing the whole list also shows that neither code was sent twice.
    expect(bodiesOf('/v3/user/login-by-phone')).toEqual(
      ['123450', '123456'].map((code) => ({ ...jonas, code, password: null, ...options })),
    );
    expect(eventsNamed('Logged_In')).toMatchObject([
      { Login_Method: 'Phone', Account_Type: 'Complete', User_Type: 'Serviceable' },
    ]);
    // The profile may arrive after the page has changed, so it is waited for.
    await waitFor(() => expect(getRootState().app.profile.userInfo?.first_name).toBe('Jonas'));
    expect(SessionService.addressLine).toBe('45 Heron St');
  });

  // In both cases the login may have taken effect on the backend although the app was told that it
  // failed. The next person on the device must not end up in that account.
  test.each<Fault>([{ afterwards: 'refused' }, 'repeated'])(
    'by code: after somebody’s login met %j, a wrong code signs nobody in, and shows nobody’s data',
    async (fault) => {
      await askForCode();
      backend.faults.add('/v3/user/login-by-phone', fault, 1);
      await type('code_input', '123456');
      // The two faults needn't be told in the same way, so either message will do.
      await screen.findByText(
        /^(Network error, please try again later|The code you entered does not match)$/,
      );
      act(Navigation.goBack);

      await askForCode('2015550101');
      // With another number and a wrong code, no login has succeeded as far as the app knows.
      await type('code_input', '999999');
      await screen.findByText('The code you entered does not match');
      expect(customer()).toBeNull();
      act(Navigation.switchToHomepage);
      // Asks the backend itself: a session that still belonged to the first customer would list
      // that customer's addresses.
      expect(await AddressWebService.listV4({ current_location: null })).toMatchObject({ addresses: [] });
      expect(SessionService.addressLine).toBeNull();
    },
  );

  test('after leaving the login stays where the customer is', async () => {
    await askForCode();
    const code = await screen.findByTestId('code_input');
    // The request is held until `respond` is called, which leaves time to walk away from the
    // login.
    const respond = backend.faults.hold('/v3/user/login-by-phone');
    fireEvent.changeText(code, '123456');
    act(() => Navigation.switchToHomepage());
    act(() => Navigation.switch('About'));
    respond();
    await waitFor(() => expect(customer()?.first_name).toBe('Jonas'));
    // Gives a late navigation the chance to happen; without the wait the next line could pass too
    // early.
    await settle();
    expect(pages()).toEqual(['HomePage', 'About']);
  });

  test('by code: goes on although the session is renewed before the response, after a wrong code', async () => {
    await askForCode();
    await type('code_input', '123450');
    await screen.findByText('The code you entered does not match');
    // Here the answer is held rather than the request, so the backend has already dealt with the
    // login when the session is renewed.
    const respond = backend.faults.holdResponse('/v3/user/login-by-phone');
    await type('code_input', '1234506');
    // The plan is used up once the request has met it. Renewing the session before that would test
    // a different order.
    await waitFor(() => expect(backend.faults.isPlanned('/v3/user/login-by-phone')).toBe(false));
    act(Navigation.switchToHomepage);
    await SessionService.refreshToken();
    respond();
    await waitFor(() => expect(customer()?.first_name).toBe('Jonas'));
    // Addresses in the answer show that the renewed session belongs to the customer, not to a
    // guest.
    const { addresses } = await AddressWebService.listV4({ current_location: null });
    expect(addresses).not.toEqual([]);
  });

  test('for a membership that a link has shown over the login page leads on to the membership', async () => {
    openPage('Login');
    await run(actionsOf('user').getAccountMembership({ source: 'deepLink' }));
    await arrivesAt('NonMembership');
    // The source is what makes the login lead back to the membership instead of the usual page.
    act(() => Navigation.switch('Login', { source: 'Membership' }));
    await type('phone_input_on_login_page', jonas.phone);
    await pressWhenEnabled('continue_button_on_login_page');
    await type('code_input', '123456');
    await arrivesAt('NonMembership');
    // Neither of the login pages may remain below, or going back would show a login to somebody
    // who is signed in.
    expect(pages()).toEqual(['HomePage', 'NonMembership']);
  });

  test('whose area has opened meanwhile orders to the address of the wait list', async () => {
    // Moves the backend's clock 13 days on, by which time the area has opened.
    backend.clock.advance(13 * DAY);
    await askForCode('2015550103');
    await type('code_input', '123456');
    await arrivesAt('IntermediatePage');
    await settle();
    // Besides the customer being off the wait list, the session needs an address, or there would
    // be nowhere to order to.
    expect(customer()).toMatchObject({ first_name: 'Ines', is_wait_list_user: false });
    expect(SessionService.addressLine).toBeTruthy();
  });

  test('by phone and password, after a wrong password', async () => {
    await askForCode();
    press(await screen.findByTestId('sign_in_with_password_on_verify_code_page'));
    await type('password_input_on_password_login_page', 'Kitchen-000');
    await pressWhenEnabled('login_button_on_password_login_page');
    // The sheet's retry leads back to the same page, where the password can be typed again.
    await screen.findByText('Incorrect password.');
    press('Try again');
    await type('password_input_on_password_login_page', 'Kitchen-102');
    await pressWhenEnabled('login_button_on_password_login_page');
    await arrivesAt('IntermediatePage');
    // The second request is the one with the right password. It has a password and no code, the
    // reverse of a login by code.
    expect(bodiesOf('/v3/user/login-by-phone')[1]).toEqual({
      ...jonas,
      code: null,
      password: 'Kitchen-102',
      ...options,
    });
  });

  test('by e-mail, after a lost connection that keeps what was typed', async () => {
    openPage('LoginByEmail');
    // Refuses a single request, so the next attempt gets through.
    backend.faults.add('/v4/user/login', 'refused', 1);
    await logInByEmail('Kitchen-102');
    await screen.findByText('Network error, please try again later');
    // Nothing is typed again before this press; the login can succeed only if the page has kept
    // both fields.
    await pressWhenEnabled('login_button_on_email_login_page');
    await arrivesAt('IntermediatePage');
    expect(bodiesOf('/v4/user/login').at(-1)).toEqual({
      email: 'jonas@tolvik.example',
      password: 'Kitchen-102',
      ...options,
    });
  });

  // A plain text has to match the whole message, a pattern just a part of it.
  test.each([
    ['INCORRECT_EMAIL_OR_PASSWORD', 'Incorrect email or password'],
    ['ACCOUNT_ALREADY_REQUESTED_DELETION', /pending a deletion request/],
    ['EXCESSIVE_AUTHENTICATION_ATTEMPTS', /too many recent attempts/],
  ])('by e-mail, %s is told', async (error_code, text) => {
    openPage('LoginByEmail');
    // Planned without a number of times, unlike the faults that are meant to let a second attempt
    // pass.
    backend.faults.add('/v4/user/login', { status: 400, body: { error_code } });
    await logInByEmail('Kitchen-102');
    await screen.findByText(text);
    expect(customer()).toBeNull();
  });

  test('by e-mail, a wrong password opens no sheet once the customer has gone back', async () => {
    openPage('LoginByEmail');
    const respond = backend.faults.hold('/v4/user/login');
    await logInByEmail('Kitchen-000');
    // The request must be on its way before the customer goes back; otherwise there would be no
    // late answer to test.
    await waitFor(() => expect(bodiesOf('/v4/user/login')).toHaveLength(1));
    act(() => Navigation.goBack());
    respond();
    await settle();
    // A sheet would appear as a further entry above the home page.
    expect(pages()).toEqual(['HomePage']);
  });

  // The backend refuses these two numbers, each for a reason of its own.
  test.each([
    ['2015550190', 'This phone number is unsupported'],
    ['2015550191', /too many recent attempts/],
  ])('the phone page tells why %s gets no code', async (phone, text) => {
    await askForCode(phone);
    await screen.findByText(text);
  });
});

describe('registering', () => {
  async function fillInForm(email: string): Promise<void> {
    // The parameter marks where the customer came from; the events are later expected to name the
    // account as the source.
    openPage('Register', { isFromAccount: true });
    // The spaces around the name must be gone in the request, where 'Nora' is expected.
    await type('first name input', ' Nora ');
    await type('last name input', 'Berg');
    await type('email input', email);
    await type('password input', 'Harbor-2026');
    await pressWhenEnabled('continue_button');
  }

  // Ends with the press and doesn't wait for the next page, since a number that is taken never
  // gets there.
  async function sendCodeTo(phone: string): Promise<void> {
    await fillInForm('Nora@tolvik.example');
    await type('phone_input_on_register_phone_page', phone);
    await pressWhenEnabled('send_code_button_on_register_phone_page');
  }

  test('an expired code can be sent again, and a failed address refresh doesn’t stop the new customer', async () => {
    await sendCodeTo('2015550177');
    await arrivesAt('ConfirmVerifyCode');
    // Eleven minutes, or 660,000 ms, are more than a code lasts on this backend.
    backend.clock.advance(11 * 60_000);
    await type('code_input_on_register_verify_code_page', '123450');
    await screen.findByText('Code is expired');
    // The same words can stand on the page and on the sheet above it; the last match is the one on
    // top.
    press(screen.getAllByText('Resend code').at(-1)!);
    await waitFor(() => expect(bodiesOf('/user/sms-verification-code')).toHaveLength(2));

    // Fails the refresh of the address once, just after the account has been created.
    backend.faults.add('GET /session/address', { status: 500 }, 1);
    await type('code_input_on_register_verify_code_page', '123456');
    await arrivesAt('IntermediatePage');
    // Makes sure that the fault was met. If the address had never been asked for, the test would
    // pass without showing anything.
    expect(backend.faults.isPlanned('GET /session/address')).toBe(false);
    // The first registration failed with the expired code, so the second body is the one that
    // counts. Its address is in lower case although typed with a capital.
    expect(bodiesOf('/v3/user/register')[1]).toEqual({
      email: 'nora@tolvik.example',
      first_name: 'Nora',
      last_name: 'Berg',
      password: 'Harbor-2026',
      phone: '2015550177',
      country_calling_code: '+1',
      code: '123456',
      ...options,
    });
    expect(eventsNamed('Create_Account_Viewed')).toMatchObject([{ Source_Of_Click: 'Account_Drawer' }]);
    expect(eventsNamed('Account_Created')).toMatchObject([{ First_Name: 'Nora', Source: 'Account' }]);
    // The request holds what was entered for the new account and is dropped from the state once it
    // has served.
    await waitFor(() => expect(getRootState().app.register.request).toBeNull());
  });

  test('who has an account after a lost response is offered a code to log in with', async () => {
    await sendCodeTo('2015550177');
    // The registration reaches the backend twice: the first creates the account, and the second,
    // whose answer the app sees, finds it there already.
    backend.faults.add('/v3/user/register', 'repeated', 1);
    await type('code_input_on_register_verify_code_page', '123456');
    press(await screen.findByText('Text me a code'));
    // The account exists, but nobody is signed in until the texted code is entered.
    expect(customer()).toBeNull();
    await type('code_input', '123456');
    await arrivesAt('IntermediatePage');
    expect(customer()?.first_name).toBe('Nora');
  });

  test('a taken e-mail address offers the login', async () => {
    await fillInForm('maya@tolvik.example');
    // The address belongs to an account, so the registration ends before any phone number is asked
    // for.
    await screen.findByText('It looks like an account with that email already exists.');
    press('Log in');
    await arrivesAt('Login');
    // The matching event for a phone number is logged with `isEmailError: false`; this one has to
    // name the e-mail address.
    expect(eventsNamed('Create_Account_Error_Message')).toMatchObject([{ Error_Type: 'Existing Email' }]);
  });

  test('a taken phone number offers a code to log in with', async () => {
    await sendCodeTo(jonas.phone);
    // The number isn't typed again: the sheet sends the code to the one used for registering.
    press(await screen.findByText('Text me a code'));
    await type('code_input', '123456');
    await arrivesAt('IntermediatePage');
    expect(customer()?.first_name).toBe('Jonas');
  });
});

describe('resetting the password', () => {
  // Goes through the login pages instead of opening the reset directly, because the way back after
  // the reset is part of what is tested.
  async function chooseReset(choice: string): Promise<void> {
    openPage('Login');
    press('login_with_email_on_login_page');
    press(await screen.findByTestId('forget_password_on_email_login_page'));
    press(await screen.findByText(choice));
  }

  async function setNewPassword(page: string): Promise<void> {
    // A wrong code first, to show that the passwords survive the failure.
    await type(`code_input_on_${page}`, '000000');
    await type(`new_password_on_${page}`, 'Harbor-2026');
    await type(`confirm_password_on_${page}`, 'harbor-2026');
    // Waits until the text has arrived in the field. Otherwise the button might be found disabled
    // merely because the second password was still empty.
    await screen.findByDisplayValue('harbor-2026');
    expect(screen.getByText('Reset password')).toBeDisabled();
    await type(`confirm_password_on_${page}`, 'Harbor-2026');
    await pressWhenEnabled('Reset password');
    await screen.findByText("Code doesn't match");
    // Only the code is corrected; both passwords are still in place from the first attempt.
    await type(`code_input_on_${page}`, '123456');
    await screen.findByDisplayValue('123456');
    press('Reset password');
    // The reset pages are gone, and the customer is back where the reset was chosen.
    await waitFor(() => expect(pages()).toEqual(['HomePage', 'Login', 'LoginByEmail']));
    // Logging in with the new password is the proof that the backend has taken it.
    await logInByEmail('Harbor-2026');
    await arrivesAt('IntermediatePage');
  }

  test('by e-mail', async () => {
    await chooseReset('Reset By Email');
    await type('email_input_on_reset_email_page', 'Jonas@tolvik.example');
    await pressWhenEnabled('continue_button_on_reset_email_page');
    await setNewPassword('reset_email_verify_code_page');
    expect(eventsNamed('Forgot_Password_Reset_Successful')).toMatchObject([{ Reset_Method: 'Email' }]);
  });

  test('by text', async () => {
    await chooseReset('Reset By Text');
    await type('phone_input_on_reset_phone_page', jonas.phone);
    await pressWhenEnabled('send_code_button_on_reset_pone_page');
    await setNewPassword('reset_phone_verify_code_page');
    expect(eventsNamed('Forgot_Password_Reset_Successful')).toMatchObject([{ Reset_Method: 'Phone' }]);
  });
});

describe('signing out', () => {
  // Puts the whole state and the contents of both stores into one text, so that a trace is found
  // wherever it is kept.
  const everythingKept = () =>
    JSON.stringify([
      getRootState().app,
      [storage, userStorage].map((store) => store.getAllKeys().map((key) => store.getString(key))),
    ]);

  async function logOut(): Promise<void> {
    press(await screen.findByTestId('logout_on_account_page'));
    // Confirms the logout by pressing the last button of the latest alert.
    act(() => shownAlerts.at(-1)?.buttons.at(-1)?.onPress?.());
    await settle();
  }

  // The profile and settings are loaded first, so that there is something to leave behind.
  beforeEach(async () => {
    await signInAs('maya');
    openPage('Account');
    await run(profileActions.getProfile());
    await run(settingsActions.getSettings());
  });

  test('leaves nothing of the customer, also when a response comes late', async () => {
    await run(orderStatusActions.getOrderInfo({ orderId: 'order-maya-recent' }));
    // Each of the three answers is delayed once by 400 ms, so the requests sent next are still
    // open when the customer logs out.
    ['/account/profile', '/account/settings', '/v4/order/:orderId/status'].forEach((path) =>
      backend.faults.add(path, { slow: 400 }, 1),
    );
    dispatch(profileActions.getProfile());
    dispatch(settingsActions.getSettings());
    dispatch(orderStatusActions.onRefreshOrderStatus());
    await logOut();
    await arrivesAt('Login');
    // `match` gives null when it finds nothing. When it does find a name or the number, the text
    // around it, up to 80 characters before and 20 after, shows where it was kept.
    expect(everythingKept().match(/.{0,80}(maya|lindqvist|2015550101).{0,20}/gi)).toBeNull();
    expect(getRootState().app.settings.marketing).toBeNull();
    expect(eventsNamed('Logged_Out')).toMatchObject([{ Logout_Method: 'Manual' }]);
  });

  test('keeps a late change of the former customer away from the next one’s account', async () => {
    // Holds the first customer's change of name until somebody else has signed in.
    const respond = backend.faults.hold('/v2/account/profile');
    dispatch(profileActions.updateProfile('first_name', 'Maja', 'Lind'));
    // Shows that the change is under way before the logout begins.
    await waitFor(() => expect(getRootState().app.profile.loading).toBe(true));
    await run(LoginAction.logout());
    await run(LoginAction.loginByEmail({ email: 'jonas@tolvik.example', password: 'Kitchen-102' }));
    respond();
    await settle();
    // Loads the profile afresh, so that a change written to the wrong account on the backend would
    // show as well, not just one in the state.
    await run(profileActions.getProfile());
    expect(customer()?.first_name).toBe('Jonas');
  });

  test('that fails keeps the customer signed in', async () => {
    // Refused each time, so a repeated attempt wouldn't get through either.
    backend.faults.add('/user/logout', 'refused');
    await logOut();
    await screen.findByTestId('error_message');
    // Both have to hold: the page hasn't changed, and the customer is still known.
    expect([Navigation.currentRoute?.name, customer()?.first_name]).toEqual(['Account', 'Maya']);
  });
});

test('signing out leaves each feature as somebody without an account finds it', async () => {
  const loads = [
    actionsOf('challenges').getOpenChallenge(),
    actionsOf('credit').getCreditBannerData(),
    actionsOf('general').getTrackOrders(),
    actionsOf('membership').getMembershipAccount(),
    actionsOf('profile').getProfile(),
    actionsOf('settings').getSettings(),
    actionsOf('support').getActiveOrder(),
    actionsOf('ykCartBanner').getCartBanner(),
  ];
  // Picks the parts of the state that the actions above fill, in a form that can be compared
  // before and after.
  const states = (): Record<string, unknown> => {
    const { challenges, credit, general, membership, profile, settings, support, ykCartBanner } =
      getRootState().app;
    // The offer to join is the same for everybody.
    const account = membership.membership;
    return { challenges, credit, general, account, profile, settings, support, ykCartBanner };
  };
  // Taken as a guest, before anybody signs in; this is the measure for the end of the test.
  const before = states();
  await signInAs('maya');
  openPage('Account');
  // One after the other, each finished before the next begins.
  for (const load of loads) await run(load);
  for (const [name, state] of Object.entries(states())) {
    // Every feature must really have changed, or the comparison at the end would prove nothing for
    // it. The name is compared along with the state so that a failure tells which feature it was.
    expect([name, state]).not.toEqual([name, before[name]]);
  }
  await run(LoginAction.logout());
  await settle();
  expect(states()).toEqual(before);
});

test('no password and no code reaches a log record or an analytics event', async () => {
  openPage('Login');
  // Values that turn up nowhere else in the test, so that a match in the records can only come
  // from these actions.
  const [password, code] = ['Secret-4711', '908172'];
  const reset = { verification_code: code, new_password: password };
  const form = { email: 'nora@tolvik.example', first_name: 'Nora', last_name: 'Berg', password };
  // Gives the logger the same masked keywords that the app starts with; the test depends on that
  // list.
  jest.replaceProperty(app, 'loggerConfig', { serverURL: '', maskedKeywords });
  // Remembers how many records there are, so that only the ones written from here on are examined.
  const logged = app.logger.collect().length;
  // Makes every request fail, as failures are where a request is most likely to be written to the
  // log.
  backend.faults.add('*', { status: 500 });
  for (const action of [
    LoginAction.loginByEmail({ email: form.email, password }),
    LoginAction.loginByPhoneWithoutFocus({ ...jonas, code, password: null }),
    LoginAction.resetPasswordToEmail({ ...reset, email: form.email }),
    LoginAction.resetPasswordToSMS({ ...reset, ...jonas }),
    RegisterActions.checkAccount(form, () => undefined),
    RegisterActions.confirmCode(code),
    profileActions.updatePhone({ request: jonas, code }),
    profileActions.changePassword({ oldPassword: password, newPassword: password, errorCallBack: jest.fn() }),
  ]) {
    await run(action);
  }
  const records = JSON.stringify([app.logger.collect().slice(logged), mParticleStandIn.events]);
  // Guards against an empty result: without any records the next check would pass by itself.
  expect(records).toContain('register/confirmCode');
  expect(records).not.toMatch(new RegExp(`${password}|${code}`));
});
