/*
 * Drives the membership pages through the rendered app against a simulated backend: joining,
 * joining again, paying, billing and cancelling. A test prepares accounts directly in the backend,
 * acts through presses or actions, and then checks the open pages, the requests sent and the
 * state. Many of them are about timing, so they hold a response back, do something else meanwhile
 * and then let it go. Where a test expects a quiet app it waits for `settle` first, or it would
 * check too early.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { actionsOf, dispatch, getRootState } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { findByEmail } from '@backend/world/account/accounts';
import { balancesOf } from '@backend/world/account/balances';
import { saveCard } from '@backend/world/account/cards';
import { endMembership, membershipOf, PLANS, startMembership } from '@backend/world/account/membership';
import { homeOfMaya } from '@backend/world/address/savedAddresses';
import {
  bodiesOf,
  eventsNamed,
  openPage,
  orderTo,
  pages,
  press,
  requestsTo,
  run,
  settle,
  setUpApp,
  signInAs,
} from '@test/app';
import { openCart, pressWhenShown } from '@test/cart';
import { addDishes, openPaySheet, rejection } from '@test/checkout';
import { membershipAction } from './actions';

const backend = setUpApp();
const JOIN = '/tolvik-membership/join';
const PLANS_LOAD = '/tolvik-membership/checkout';
const ACCOUNT = '/account/membership';
/**
 * Seeds memberships straight in the backend, without a pay sheet or a request from the app.
 */
const applePay = { method: 'APPLE_PAY', paymentInfo: 'Apple Pay', cardId: null } as const;
/**
 * A function and not a constant, as each call has to read the state as it is at that moment.
 */
const state = () => getRootState().app.membership;

describe('joining', () => {
  beforeEach(() => signInAs('jonas', { at: { ...homeOfMaya, id: null } }));

  // Waits until the app has settled, not just until the sheet is there, so that what a test
  // presses next doesn't meet a load that is still running.
  async function openPlanSheet(): Promise<void> {
    await addDishes();
    await openCart();
    press(await screen.findByTestId('membership_upsell_banner_on_shop_cart_page'));
    await screen.findByTestId('CHOOSE_PLAN_HOPUP');
    await settle();
  }

  test('from the cart sends one request however often it is pressed, and reloads the cart', async () => {
    await openPlanSheet();
    press('ANNUAL');
    press('Start 30-day free trial');
    const sheet = await openPaySheet();
    // The second press comes while the pay sheet is open. The identity check below would fail if
    // it had opened another one.
    press('Start 30-day free trial');
    await settle();
    expect(await openPaySheet()).toBe(sheet);
    sheet.pay();
    await pressWhenShown('Return to cart');
    await settle();
    // The array must have exactly one entry, which is what rules out a second request. A trial has
    // nothing to pay, so `payable` is 0 although the annual plan was picked.
    expect(bodiesOf(JOIN)).toMatchObject([
      {
        price_id: 'plan-annual',
        is_trial: true,
        payable: 0,
        gift_card: 0,
        payment: { payment_method: 'APPLE_PAY', credit_card_id: null, apple_pay_token: expect.any(String) },
      },
    ]);
    expect(sheet.completions).toEqual([{ result: { clientSecret: '' }, flag: true }]);
    expect(pages()).toEqual(['HomePage', 'ShopCart']);
    // The join made the offer in the cart obsolete, and the cart can learn this just by loading
    // again, hence the wait.
    await waitFor(() => expect(getRootState().app.shopCart.cartData?.eligible_membership_product).toBeNull());
    expect(eventsNamed('Membership_Enrollment_Clicked')).toMatchObject([
      { Plan_Selected: 'Annual', Payment_Method: 'Apple Pay' },
    ]);
  });

  // After a failed payment two modals lie over the cart, while a refused trial leads back to the
  // cart itself. In both cases the pay sheet has to be completed once, or it would stay open over
  // the app.
  test.each([
    ['PAYMENT_FAILED', ['HomePage', 'ShopCart', 'Modal', 'Modal']],
    ['CANT_START_TRIAL', ['HomePage', 'ShopCart']],
  ])('rejected with %s ends the pay sheet', async (code, stack) => {
    await openPlanSheet();
    backend.faults.add(JOIN, rejection(code));
    press('Start 30-day free trial');
    const sheet = await openPaySheet();
    sheet.pay();
    await waitFor(() => expect(pages()).toEqual(stack));
    expect(sheet.completions).toHaveLength(1);
  });

  test('who has joined on another phone meanwhile sees the member’s page, and buys nothing', async () => {
    await openPlanSheet();
    const jonas = findByEmail(backend, 'jonas@tolvik.example');
    // Happens in the backend behind the app's back: the plan sheet is already open and still
    // offers the trial.
    if (jonas) startMembership(backend, jonas, PLANS[0], applePay);
    press('Start 30-day free trial');
    (await openPaySheet()).pay();
    await screen.findByText('Jonas O.');
    await settle();
    expect(pages()).toEqual(['HomePage', 'ShopCart', 'MembershipLanding']);
    // No enrolment was made from this phone, so none may be counted.
    expect(eventsNamed('Membership_Enrollment_Clicked')).toEqual([]);
  });

  test('after a declined card pays with the method that was chosen next', async () => {
    const jonas = findByEmail(backend, 'jonas@tolvik.example');
    // This card is turned down when it is charged, which is what brings up the button to change
    // the payment method.
    const card = jonas && saveCard(backend, jonas, 'pm_Visa_0002_09_2039_07030', true);
    await openPlanSheet();
    press('Start 30-day free trial');
    await pressWhenShown('Change payment method');
    await screen.findByTestId('PAYMENT_LIST_PAGE');
    await settle();
    press('Apple Pay');
    press('done');
    await settle();
    press('Start 30-day free trial');
    (await openPaySheet()).pay();
    await screen.findByText('Return to cart');
    // Both attempts are listed in order. The first carries the id of the card and no wallet token,
    // the second no card, so nothing of the declined method is left in it.
    expect(bodiesOf(JOIN)).toMatchObject([
      { payment: { payment_method: 'CREDIT_CARD', credit_card_id: card?.id, apple_pay_token: null } },
      { payment: { payment_method: 'APPLE_PAY', credit_card_id: null } },
    ]);
  });

  test('from the offer’s page replaces that page by the member’s', async () => {
    openPage('NonMembership', { landingPageSource: 'Account' });
    await pressWhenShown('Try Tolvik+ for free');
    await pressWhenShown('Start your 30-day free trial');
    (await openPaySheet()).pay();
    await screen.findByText('Jonas O.');
    // `NonMembership` is missing from the stack: going back from the member's page leads Home and
    // not to an offer that no longer applies.
    expect(pages()).toEqual(['HomePage', 'MembershipLanding']);
  });

  test('still succeeds when the sheet was closed meanwhile and the pay sheet can’t be completed', async () => {
    await openPlanSheet();
    // Held so that the plan sheet can be closed while the join is under way. The wait below makes
    // sure that the request has been sent before that happens.
    const respond = backend.faults.hold(JOIN);
    press('Start 30-day free trial');
    const sheet = await openPaySheet();
    sheet.pay();
    await waitFor(() => expect(requestsTo(JOIN)).toHaveLength(1));
    act(Navigation.goBack);
    // Stands for a wallet that can't be reached any more. The error must not keep the welcome from
    // showing.
    const close = jest.spyOn(sheet, 'close').mockImplementation(() => {
      throw new Error('The wallet is gone');
    });
    respond();
    await screen.findByText('Return to cart');
    // The plan sheet was closed by hand, so the one modal in the stack is the welcome.
    expect(pages()).toEqual(['HomePage', 'ShopCart', 'Modal']);
    expect(close).toHaveBeenCalledTimes(1);
    expect(eventsNamed('Membership_Enrollment_Clicked')).toHaveLength(1);
  });

  test('is welcomed without an error, also when the reloads that follow fail', async () => {
    await openPlanSheet();
    press('Start 30-day free trial');
    const sheet = await openPaySheet();
    // Added after the plans have loaded and the pay sheet is open, so that these failures meet the
    // reloads that follow the join and not the steps leading up to it.
    for (const path of ['/account/profile', '/account/membership-summary', 'GET /v7/cart']) {
      backend.faults.add(path, { status: 500, body: {} });
    }
    sheet.pay();
    await screen.findByText('Return to cart');
    await settle();
    expect(screen.queryByTestId('error_message')).toBeNull();
  });

  test('a second tap on the strip opens no second plan sheet', async () => {
    await addDishes();
    await openCart();
    const strip = await screen.findByTestId('membership_upsell_banner_on_shop_cart_page');
    press(strip);
    // There is no wait between the two presses, so the second arrives before the plans have loaded
    // and the sheet could cover the strip.
    press(strip);
    await screen.findByTestId('CHOOSE_PLAN_HOPUP');
    await settle();
    expect(pages()).toEqual(['HomePage', 'ShopCart', 'Modal']);
  });

  test('whoever has left the cart is not followed by the plans', async () => {
    await addDishes();
    await openCart();
    const respond = backend.faults.hold('/tolvik-membership/checkout');
    press(await screen.findByTestId('membership_upsell_banner_on_shop_cart_page'));
    // Without this wait the user might leave before the load has begun, and the test would prove
    // nothing about a late response.
    await waitFor(() => expect(requestsTo('/tolvik-membership/checkout')).toHaveLength(1));
    act(Navigation.goBack);
    respond();
    await settle();
    expect(pages()).toEqual(['HomePage']);
  });

  test('asks for a missing zip code before it shows the plans', async () => {
    // The address is complete but for its zip code, so that is the one thing the app has to ask
    // for.
    await orderTo({ ...homeOfMaya, id: null, zip_code: null });
    await addDishes();
    await openCart();
    press(await screen.findByTestId('membership_upsell_banner_on_shop_cart_page'));
    fireEvent.changeText(await screen.findByPlaceholderText('Enter your zip code'), '07930');
    press('Update');
    await screen.findByTestId('CHOOSE_PLAN_HOPUP');
    expect(bodiesOf('/session/zip-code')).toEqual([{ zip_code: '07930' }]);
    // The single modal is the plan sheet, so the question about the zip code has closed behind it.
    expect(pages()).toEqual(['HomePage', 'ShopCart', 'Modal']);
  });

  test('where there is no offer, a load for Home leaves another page open', async () => {
    await addDishes();
    await openCart();
    // The rejection says that there is no product to offer. The action is then run directly, as
    // the load for Home would do it, while the cart is open.
    backend.faults.add('/tolvik-membership/product', rejection('NO_ELIGIBLE_MEMBERSHIP_PRODUCT'));
    await run(membershipAction.getMembershipProduct());
    expect(pages()).toEqual(['HomePage', 'ShopCart']);
  });
});

/** In the list of payment methods that is opening. */
async function chooseMethod(name: string, heldRequests = 0): Promise<void> {
  // `heldRequests` is the number of requests the test is holding back at that moment. They can't
  // finish, so `settle` has to be told about them.
  await screen.findByTestId('PAYMENT_LIST_PAGE');
  await settle(heldRequests);
  press(name);
  press('done');
}

describe('a former member', () => {
  async function openPurchase(giftCardCents: number): Promise<void> {
    const jonas = findByEmail(backend, 'jonas@tolvik.example');
    if (!jonas) throw new Error('There is no such account');
    // Starting a membership and ending it at once makes a former member, who gets no trial. This
    // and the gift card come before the sign-in, so that the app meets them at its first load.
    endMembership(jonas, startMembership(backend, jonas, PLANS[0], applePay));
    balancesOf(backend, jonas).giftCard.add(giftCardCents, 'Redeemed');
    await signInAs('jonas', { at: { ...homeOfMaya, id: null } });
    openPage('MembershipLanding');
    await pressWhenShown('Join Tolvik+ again');
    await screen.findByText('Choose your plan');
    await settle();
  }

  test('pays with the wallet what the gift-card balance leaves', async () => {
    await openPurchase(500);
    press('Join Tolvik+');
    const sheet = await openPaySheet();
    sheet.pay();
    await screen.findByText('Jonas O.');
    // The balance of 500 cents covers 5 of a price of 8.52, which leaves 3.52 for the wallet. The
    // sheet and the request have to name the same rest.
    expect(sheet.total).toBe('3.52');
    expect(bodiesOf(JOIN)).toMatchObject([
      { is_trial: false, gift_card: 5, payable: 3.52, payment: { payable: 3.52 } },
    ]);
    // Here money is due, unlike in a trial, so the sheet is completed with a secret from the
    // backend.
    expect(sheet.completions).toMatchObject([
      { result: { clientSecret: expect.stringMatching(/^secret_/) } },
    ]);
    expect(pages()).toEqual(['HomePage', 'MembershipLanding']);
  });

  test('pays as chosen while the plans were loading again', async () => {
    const jonas = findByEmail(backend, 'jonas@tolvik.example');
    if (jonas) saveCard(backend, jonas, 'pm_Visa_4242_09_2039_07030', true);
    await openPurchase(500);
    act(Navigation.goBack);
    // Set after the first visit has loaded its plans, so it catches the load of the second. That
    // load is still open while the payment method is chosen.
    const respond = backend.faults.holdResponse(PLANS_LOAD);
    await pressWhenShown('Join Tolvik+ again');
    press(await screen.findByTestId('edit payment text'));
    await chooseMethod('Apple Pay', 1);
    respond();
    await settle();
    // The late response brings a payment of its own and must not replace the choice made in the
    // meantime.
    expect(state().purchase?.payment?.payment_method).toBe('APPLE_PAY');
  });

  test('pays by the balance alone, for the first plan once the chosen one is gone', async () => {
    await openPurchase(10_000);
    press('ANNUAL');
    const { purchase } = state();
    // Reuses the loaded plans but keeps just the first, so the annual plan chosen above no longer
    // exists after the refresh.
    const body = { ...purchase, membership_prices: purchase?.membership_prices.slice(0, 1) };
    backend.faults.add(PLANS_LOAD, { status: 200, body }, 1);
    await run(membershipAction.refreshMembershipPlan());
    // Pressing earlier would still buy the annual plan.
    await waitFor(() => expect(screen.queryByText('ANNUAL')).not.toBeOnTheScreen());
    press('Join Tolvik+');
    await screen.findByText('Jonas O.');
    // The balance of 10,000 cents is sent in full as 100, not just the part that the plan costs.
    // It covers the price, so `payable` is 0 and no pay sheet is opened.
    expect(bodiesOf(JOIN)).toMatchObject([
      { price_id: 'plan-monthly', gift_card: 100, payable: 0, payment: { payment_method: 'GIFT_CARD' } },
    ]);
  });
});

// Each row names a page, the request it can't do without, and a text that shows once that request
// has succeeded.
test.each([
  ['MembershipLanding', '/account/membership', 'Maya L.'],
  ['NonMembership', '/tolvik-membership/product', /^Just /],
  ['MembershipPurchase', '/tolvik-membership/checkout', /^Join Tolvik\+ today/],
] as const)('%s offers another try when its first load fails', async (page, path, shown) => {
  await signInAs('maya', { at: homeOfMaya });
  // Home loads the offer too.
  backend.faults.add(path, { status: 500 });
  openPage(page);
  const tryAgain = await screen.findByTestId('try_again_button');
  // The failure has to be lifted before the button is pressed, or the second try would fail as
  // well.
  backend.faults.clear();
  press(tryAgain);
  await screen.findByText(shown);
});

describe('the view of the offer’s page names the product', () => {
  const PRODUCT = '/tolvik-membership/product';
  // Called anew in each check, since the events are added while the test runs.
  const views = () => eventsNamed('Membership_Page_Viewed');
  const view = { Membership_Product_Name: 'Tolvik+', Member_Status: 'Non-Member' };

  beforeEach(() => signInAs('jonas', { at: { ...homeOfMaya, id: null } }));

  test('also when Home loads the offer at the same time', async () => {
    await settle();
    // Two loads of the same product will be under way, one from the page and one as Home would
    // start it, and each gets its own hold so that they can be released one by one.
    const respond = [backend.faults.holdResponse(PRODUCT), backend.faults.holdResponse(PRODUCT)];
    openPage('NonMembership');
    // The number grows with the held loads: one after the page has opened, two after the second
    // has been dispatched.
    await settle(1);
    dispatch(membershipAction.getMembershipProduct());
    await settle(2);
    respond[0]?.();
    // The first response is enough to count the view, and the array allows for just one event. The
    // second is released afterwards so that no request stays open.
    await waitFor(() => expect(views()).toMatchObject([view]));
    respond[1]?.();
  });

  test('also when it has loaded only at the second try', async () => {
    backend.faults.add(PRODUCT, { status: 500 });
    openPage('NonMembership');
    const tryAgain = await screen.findByTestId('try_again_button');
    backend.faults.clear();
    press(tryAgain);
    // One event in all means that the failed first try didn't count a view without a name.
    await waitFor(() => expect(views()).toMatchObject([view]));
  });
});

describe('a member', () => {
  // Waits for the member's name, so each test starts from a page whose account has loaded.
  beforeEach(async () => {
    await signInAs('maya', { at: homeOfMaya });
    openPage('MembershipLanding');
    await screen.findByText('Maya L.');
  });

  test('can load the bills again when they didn’t come', async () => {
    // Fails once, so the same request succeeds when it is tried again.
    backend.faults.add('/account/membership-billing', { status: 500 }, 1);
    press('PAYMENT HISTORY');
    press(await screen.findByTestId('try_again_button'));
    await waitFor(() => expect(state().billingData?.membership_billings).toHaveLength(20));
  });

  test('gets each bill once, also when a page arrives twice', async () => {
    press('PAYMENT HISTORY');
    await waitFor(() => expect(state().billingData?.membership_billings).toHaveLength(20));
    // Page 1 follows the first page of 20 bills. It is asked for twice below, once without
    // waiting, so the two responses overlap.
    const nextPage = membershipAction.getBillingHistory({
      page_index: 1,
      page_size: 20,
      subscription_id: 'membership-user-maya',
    });
    dispatch(nextPage);
    await run(nextPage);
    await settle();
    // The second page holds 8 bills: 20 + 8 = 28. Added twice they would make 36.
    expect(state().billingData?.membership_billings).toHaveLength(28);
  });

  // In the second row the backend carries the change out and then answers with an error. The new
  // method must show in both rows; the error message is what differs.
  test.each([
    [undefined, 0],
    [{ afterwards: { status: 500, body: {} } }, 1],
  ])(
    'changes to the wallet after a declined card, and stays on the member’s page (%j, errors: %d)',
    async (fault, errors) => {
      press('edit payment text');
      await chooseMethod('Visa - 0002');
      await pressWhenShown('Change payment method');
      await chooseMethod('Apple Pay');
      const sheet = await openPaySheet();
      // Placed after the declined card, so that it meets the change to the wallet and isn't used
      // up by the first attempt.
      if (fault) backend.faults.add('/tolvik-membership/payment-method', fault, 1);
      sheet.pay();
      await waitFor(() => expect(state().membership?.payment?.payment_method).toBe('APPLE_PAY'));
      await settle();
      expect(pages()).toEqual(['HomePage', 'MembershipLanding']);
      expect(screen.queryAllByTestId('error_message')).toHaveLength(errors);
      expect(sheet.completions).toHaveLength(1);
    },
  );

  test('sees the new way to pay, also when an earlier load responds last', async () => {
    // The load starts before the change and its response is let go after it. The response
    // describes the old method and must not overwrite the new one.
    const respond = backend.faults.holdResponse(ACCOUNT);
    dispatch(membershipAction.getMembershipAccount());
    press('edit payment text');
    // One request is held, the account load from above.
    await chooseMethod('Apple Pay', 1);
    (await openPaySheet()).pay();
    const method = () => state().membership?.payment?.payment_method;
    await waitFor(() => expect(method()).toBe('APPLE_PAY'));
    respond();
    await settle();
    expect(method()).toBe('APPLE_PAY');
  });

  test('leaves no record behind at a logout, also not one that arrives later', async () => {
    // Fills the record in the state of `user` first, as otherwise its null at the end would prove
    // nothing.
    await run(actionsOf('user').getAccountMembership({ source: 'default' }));
    const respond = backend.faults.hold(ACCOUNT);
    const load = run(membershipAction.getMembershipAccount());
    await run(actionsOf('user').reset());
    respond();
    // Waiting for the load makes sure that the late response has been dealt with before the state
    // is checked.
    await load;
    expect([state().membership, getRootState().app.user.membership]).toEqual([null, null]);
  });

  test('is no member anywhere once a cancelled plan has run out', async () => {
    await run(membershipAction.cancel('membership-user-maya'));
    const membership = membershipOf(backend, findByEmail(backend, 'maya@tolvik.example') ?? null);
    // A cancelled plan runs on until its period ends. Moving that end to the present lets it run
    // out at once.
    if (membership) membership.periodEndsAt = backend.clock.now();
    // Nothing here asks for the membership again. Loading the messages is the one action after the
    // plan has ended, and both records in `user` have to follow from it.
    await run(actionsOf('notificationMessage').getNotificationMessage());
    await waitFor(() =>
      expect(getRootState().app.user).toMatchObject({
        userInfo: { is_member: false },
        membership: { is_member: false },
      }),
    );
  });

  test('hears of the cancellation although its response was an error', async () => {
    // The cancellation takes effect in the backend before the error is returned, so the app has to
    // find out for itself that it worked.
    backend.faults.add('/tolvik-membership/cancel', { afterwards: { status: 500, body: {} } }, 1);
    await run(membershipAction.cancel('membership-user-maya'));
    await screen.findByText('Your Tolvik+ Membership has been canceled');
  });

  test('who has canceled the plan already is led back to see its end', async () => {
    press('YOUR PLAN');
    await screen.findByText('Cancel Membership');
    // The backend answers as it does to a cancellation that was made before. The user sees the end
    // of the plan instead of an error, and the page of the plan is closed.
    backend.faults.add('/tolvik-membership/cancel', 'repeated', 1);
    await run(membershipAction.cancel('membership-user-maya'));
    await screen.findByText(/^Your membership plan will end on/);
    expect(pages()).toEqual(['HomePage', 'MembershipLanding']);
  });

  test('stays on the page that was opened while the cancellation was under way', async () => {
    // Given to the hold as the response to send on release: a success without any reasons to
    // choose from.
    const response = { status: 200, body: { cancel_reasons: [] } };
    const respond = backend.faults.hold('/tolvik-membership/cancel', response);
    const cancellation = run(membershipAction.cancel('membership-user-maya'));
    // The user leaves while the cancellation is held. Its result must neither bring the member's
    // page back nor put a modal over the new one.
    act(() => Navigation.goBack());
    act(() => Navigation.switch('About'));
    respond();
    await cancellation;
    expect(pages()).toEqual(['HomePage', 'About']);
  });

  test('who cancels again while nothing has shown yet cancels once', async () => {
    const respond = backend.faults.hold('/tolvik-membership/cancel');
    press('YOUR PLAN');
    // One pass from the button to the confirmation. The cancel request is held from the first pass
    // on, which is why `settle` is told of one open request.
    const confirm = async () => {
      await pressWhenShown('Cancel Membership');
      await pressWhenShown('Yes, please cancel');
      await settle(1);
    };
    await confirm();
    await confirm();
    respond();
    await screen.findByText('It’s too expensive');
    await settle();
    expect(requestsTo('/tolvik-membership/cancel')).toHaveLength(1);
    // One modal means that the question about the reasons wasn't opened a second time either.
    expect(pages().filter((name) => name === 'Modal')).toHaveLength(1);
  });

  test('cancels, gives reasons in the order picked, and then sees the end of the plan', async () => {
    press('YOUR PLAN');
    await pressWhenShown('Cancel Membership');
    await pressWhenShown('Yes, please cancel');
    await pressWhenShown('Other');
    press('It’s too expensive');
    // "Other" needs details before it can be sent. The button is pressed while it is still
    // disabled, and the next line shows that no request went out.
    press('submit_button_disabled');
    expect(requestsTo('/tolvik-membership/cancel-reason')).toEqual([]);
    fireEvent.changeText(screen.getByPlaceholderText('Share details'), ' Away ');
    press('submit_button');
    await waitFor(() => expect(pages()).toEqual(['HomePage']));
    // The codes keep the order of the presses, and the details are sent as typed, with the spaces
    // around them.
    expect(bodiesOf('/tolvik-membership/cancel-reason')).toMatchObject([
      { cancel_reason: { codes: ['OTHER', 'TOO_EXPENSIVE'], other_code_detail: ' Away ' } },
    ]);
    // The member's page was closed together with the reasons, so it is opened anew, and it has to
    // show the state after the cancellation.
    act(() => Navigation.switch('MembershipLanding'));
    await screen.findByText(/^Your membership plan will end on \w{3} 1, \d{4}\.$/);
  });
});
