/*
 * Drives the guest's sign-in through the rendered app against a simulated backend, from the phone
 * number to the checkout. Each test starts on the phone page with a filled cart, and the helpers
 * build on one another: sending a code, signing in with it, registering. Injected faults fail,
 * lose or hold back responses, to show that the cart, the session and the page stack survive them.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { actionsOf, getRootState } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { UserService } from '@/service/UserService';
import { PromptConfig } from '@/shared/PromptConfig';
import { PHONE_CODE } from '@backend/world/account/phoneCodes';
import { homeOfMaya } from '@backend/world/address/savedAddresses';
import { beGuest, bodiesOf, eventsNamed, pages, press, run, settle, setUpApp } from '@test/app';
import { addDishes, leaveCart } from '@test/checkout';

const backend = setUpApp();

const MAYA = '2015550101';
const NEW_PHONE = '2015550177';

const type = async (id: string, text: string) => fireEvent.changeText(await screen.findByTestId(id), text);

async function sendCodeTo(phone: string): Promise<void> {
  await type('phone_input_on_checkout_login_page', phone);
  press('send_code_on_checkout_login_page');
}

/**
 * No button press follows, because typing the complete code submits it.
 */
async function signInWith(phone: string): Promise<void> {
  await sendCodeTo(phone);
  await type('code input', PHONE_CODE);
}

/**
 * Needs a phone without an account, or the code would not lead to the registration page. The space
 * after "Noor" shows whether names are trimmed.
 */
async function registerAs(email: string): Promise<void> {
  await signInWith(NEW_PHONE);
  await type('first_name_input_on_checkout_register_page', 'Noor ');
  await type('last_name_input_on_checkout_register_page', 'Haddad');
  await type('email_input_on_checkout_register_page', email);
  press('continue_button_on_checkout_register_page');
}

/**
 * Compares the whole stack, so a sign-in page left between the cart and the checkout fails the
 * test.
 */
const reachesCheckout = () => waitFor(() => expect(pages()).toEqual(['HomePage', 'ShopCart', 'Checkout']));

// The order matters: the dishes go into a guest's cart, and leaving that cart as a guest opens the
// phone page.
beforeEach(async () => {
  await beGuest({ at: { ...homeOfMaya, id: null } });
  await addDishes(undefined, 'PICKUP');
  await leaveCart();
});

test('a customer’s code leads to the checkout, although the address can’t be refreshed', async () => {
  await sendCodeTo(MAYA);
  await type('code input', '000000');
  await screen.findByText(PromptConfig.VERIFICATION_CODE_NOT_MATCH);
  // Added after the wrong code, so only the successful sign-in meets it. If the failed refresh
  // were thrown on, `confirmCode` would end in its `catch` and never open the checkout.
  backend.faults.add('GET /session/address', { status: 500 });
  await type('code input', PHONE_CODE);
  await screen.findByText('Welcome back, Maya');
  await reachesCheckout();
  expect(eventsNamed('Logged_In')).toMatchObject([
    { Login_Method: 'Phone', Account_Type: 'Complete', User_Type: 'Serviceable' },
  ]);
});

test('a new phone gets an account, also after a deletion in the same run', async () => {
  // Stands for a deletion earlier in the same run. The registration has to clear the flag again.
  UserService.deleteAccount = true;
  await registerAs('Noor@Example.com');
  await reachesCheckout();
  expect(bodiesOf('/user/register-by-verified-phone')).toEqual([
    { first_name: 'Noor', last_name: 'Haddad', email: 'noor@example.com', allow_push_notification: false },
  ]);
  expect(UserService.deleteAccount).toBe(false);
  expect(screen.queryByText(/Welcome back/)).toBeNull();
});

test('a code whose response was lost costs nobody the cart, also after going back to it', async () => {
  // The backend accepts the code, but the app gets a network error, and only for this one request.
  backend.faults.add('PUT /user/verify/sms-verification-code', { afterwards: 'refused' }, 1);
  await signInWith(MAYA);
  await screen.findByText(PromptConfig.NETWORK_ERROR);
  act(() => Navigation.switch('ShopCart'));
  await settle();
  press('add items button');
  await screen.findByText('Add more items from');
  // Loads the cart while the app still takes the customer for a guest, although the backend has
  // already accepted the code.
  await run(actionsOf('shopCart').getCartData());
  act(Navigation.goBack);
  await settle();
  expect(getRootState().app.user.isLogin).toBe(false);
  backend.clock.advance(6_000);
  press('checkout button');
  await signInWith(MAYA);
  await reachesCheckout();
});

test('a registration whose response was lost leads to the login, and the cart is kept', async () => {
  // The account is created although the app is not told so. That is why the sheet offers the
  // login, and why the new phone can then sign in there.
  backend.faults.add('POST /user/register-by-verified-phone', 'repeated', 1);
  await registerAs('noor@example.com');
  press(await screen.findByText('Log in'));
  await type('phone_input_on_login_page', NEW_PHONE);
  press('continue_button_on_login_page');
  await type('code_input', PHONE_CODE);
  await reachesCheckout();
});

test('a code that is rejected after the customer has gone back says nothing', async () => {
  await sendCodeTo(MAYA);
  // The response waits until `respond` is called, which leaves time to go back while the request
  // is under way.
  const respond = backend.faults.hold('PUT /user/verify/sms-verification-code', { status: 500 });
  await type('code input', PHONE_CODE);
  act(Navigation.goBack);
  respond();
  await settle();
  expect(screen.queryByText(PromptConfig.INTERNAL_ERROR)).toBeNull();
  expect(pages()).toEqual(['HomePage', 'ShopCart', 'CheckoutLogin']);
});

test('who goes back while the code is checked is signed in, and stays in the cart', async () => {
  await sendCodeTo(MAYA);
  // Held back like the rejected code above, but this time the answer is a success.
  const respond = backend.faults.hold('PUT /user/verify/sms-verification-code');
  await type('code input', PHONE_CODE);
  act(Navigation.goBack);
  respond();
  await waitFor(() => expect(getRootState().app.user.isLogin).toBe(true));
  await settle();
  // The sign-in counts, as the phone page was still in the stack, but the code page's visit is
  // over, so the checkout doesn't open by itself.
  expect(pages()).toEqual(['HomePage', 'ShopCart']);
});

test('a known e-mail leads to the login', async () => {
  await registerAs('maya@tolvik.example');
  await screen.findByText('This email is already associated with an account');
  press('Log in');
  await waitFor(() => expect(pages().at(-1)).toBe('Login'));
});

// The simulated backend refuses a code to both numbers, and a failed send must leave the customer
// on the phone page.
test.each([
  ['2015550190', PromptConfig.PHONE_NUMBER_IS_UNSUPPORTED],
  ['2015550191', /too many recent attempts/],
])('the phone %s gets no code', async (phone, text) => {
  await sendCodeTo(phone);
  await screen.findByText(text);
  expect(pages().at(-1)).toBe('CheckoutLogin');
});
