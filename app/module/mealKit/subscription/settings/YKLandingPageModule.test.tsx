/*
 * Tests the subscription's settings page, and the menu, order and wizard pages around it, by
 * running the app against a simulated backend. A test opens a page, plans faults or holds a
 * response where it needs them, then presses buttons or runs actions directly. It checks the texts
 * on screen, the request bodies, the logged events or the stored user. The order of these steps
 * matters: a fault planned too early would hit the page's first load instead of the request under
 * test.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import { dispatch, getRootState } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { homeOfMaya } from '@backend/world/address/savedAddresses';
import { bodiesOf, eventsNamed, pages, press, requestsTo, run, settle, setUpApp } from '@test/app';
import { openPaySheet } from '@test/checkout';
import { returnAfter } from '@test/clock';
import { openMealKits, subscriberMenu } from '@test/mealKits';
import { YKLandingPageActions as actions } from '../../common/actions';

const backend = setUpApp();

const PLAN = '/yarrowby/subscription/plan-maya';

/**
 * These helpers are functions, so a table of tests can list them and have the action built when
 * the test runs.
 */
const toNewRoad = () =>
  actions.updateSSAddress({
    address: { ...homeOfMaya, address_name: '99 New Road', address_short_name: '99 New Road' },
  });
const toSundays = () => actions.updateDeliveryDay({ delivery_day: 'SUNDAY' });
/**
 * Goes straight to the request, past the pages on which reasons are chosen, for tests that are
 * about what follows a cancellation.
 */
const cancelPlan = () =>
  actions.cancelPlan(
    { cancel_reason_code_numbers: ['C22'], other_reason_detail: null },
    { Reason_Chosen_L1: '', Reason_Chosen_L2: '' },
  );

/**
 * Waits for the loaded page and then for the remaining work to settle, so that faults planned
 * afterwards meet the next requests and not those of this load.
 */
async function openSettings(): Promise<void> {
  act(() => Navigation.switch('YKLandingPage', { pageSource: 'Account' }));
  await screen.findByText('Cancel plan');
  await settle();
}

// Each test starts at the menu, with the settings page still to be opened. That is why going back
// from the settings leads to the menu.
beforeEach(() => openMealKits('maya'));

test('avoided proteins are saved in the order in which they were tapped', async () => {
  await openSettings();
  press('Protein Preferences');
  press(await screen.findByText('I avoid certain proteins'));
  // Fish is tapped twice and so drops out again, which leaves Pork and then Beef. In the order of
  // the labels Beef would come first, so the texts below show that the taps decide.
  for (const chip of ['No Pork', 'No Fish', 'No Beef', 'No Fish']) press(chip);
  press('Save');
  await screen.findByText('No Pork, or Beef');
  expect(eventsNamed('Protein_Preferences_Saved')).toMatchObject([
    { Old_Preference_Choices: 'I eat everything', New_Preference_Choices: 'No Pork, No Beef' },
  ]);
});

test.each([
  ['YKLandingPage', '/account/active-subscription', 'Protein Preferences'],
  ['YKManageOrder', '/yarrowby/subscription/period/preview', 'Order summary'],
] as const)('the page %s offers another try when it doesn’t load', async (page, path, text) => {
  // Fails one request only, so the refresh button's new attempt gets a proper response.
  backend.faults.add(path, { status: 500 }, 1);
  act(() => Navigation.switch(page, {}));
  press(await screen.findByTestId('Network_Error_Refresh_Button'));
  await screen.findByText(text);
});

test.each([
  ['YKLandingPage', ['Cancel plan'], 'The meals'],
  ['YKManageOrder', ['Skip delivery', 'Yes, continue'], 'I’m away that week'],
] as const)(
  'reasons that the page %s couldn’t load are there when asked for',
  async (page, buttons, text) => {
    const path = '/v2/yarrowby/subscription/skip-or-cancel-reason';
    backend.faults.add(path, { status: 500 }, 1);
    act(() => Navigation.switch(page, {}));
    // The failure has to be used up by the page's own request before a button is pressed.
    // Otherwise it could hit the second request, the one that useMissingReasons sends when the
    // list is still empty.
    await waitFor(() => expect(backend.faults.isPlanned(path)).toBe(false));
    await settle();
    for (const button of buttons) press(await screen.findByText(button));
    await screen.findByText(text);
  },
);

test('a new address that is not served on the weekly day offers the earliest day', async () => {
  await openSettings();
  // Another zip code is enough to make the weekly day unavailable, and the page then suggests
  // Sunday.
  await run(actions.updateSSAddress({ address: { ...homeOfMaya, zip_code: '07933' } }));
  await screen.findByText('The earliest delivery date for this address is Sunday');
  press('Yes, this date works');
  await screen.findByText('Sundays', { includeHiddenElements: true });
  // Accepting sends the new zip code together with the new day, in a single request.
  expect(bodiesOf(`${PLAN}/update-delivery-day`)).toEqual([{ zip_code: '07933', delivery_day: 'SUNDAY' }]);
});

test('a day that is refused after the customer has gone back can still be replaced by another', async () => {
  await openSettings();
  press('Delivery day');
  // Holds the refusal back until respond is called, which leaves time to go back while the request
  // is still under way.
  const respond = backend.faults.hold(`${PLAN}/update-delivery-day`, {
    status: 400,
    body: { error_code: 'SELECTED_DELIVERY_DATE_NO_LONGER_AVAILABLE' },
  });
  press(await screen.findByText('Save'));
  // The order is the point here: the customer leaves first, the refusal arrives second, and the
  // offer of another date must still appear.
  act(Navigation.goBack);
  respond();
  press(await screen.findByText('Select another date'));
  press(await screen.findByText('Fridays'));
  await screen.findByDisplayValue('Friday');
});

test('a refused card leaves the payment list open under its sheet', async () => {
  await openSettings();
  await run(actions.goToPaymentListPage());
  await run(
    actions.updateSubscriptionPayment({
      creditCardId: 'card-maya-declined',
      paymentMethod: 'CREDIT_CARD',
      cardInfo: 'Visa 0002',
    }),
  );
  await screen.findByText('There was an issue processing your card.');
  // The error's sheet lies on top, so the list must still be among the open pages for another card
  // to be chosen.
  expect(pages()).toContain('PaymentList');
});

test('a wallet pays for the plan only once its sheet is confirmed, and the weeks follow', async () => {
  await openSettings();
  const choice = { creditCardId: null, paymentMethod: 'APPLE_PAY', cardInfo: '' } as const;
  // Dispatched without waiting for the end, because the action goes on only after the pay sheet
  // has been answered below.
  act(() => void dispatch(actions.updateSubscriptionPayment(choice)));
  const sheet = await openPaySheet();
  // The open sheet alone must not change the plan: no request goes out before pay is called.
  expect(bodiesOf(`${PLAN}/update-payment-method`)).toEqual([]);
  sheet.pay();
  await screen.findByText('Apple Pay');
  await settle();
  expect(bodiesOf(`${PLAN}/update-payment-method`)).toEqual([
    {
      payment_method: {
        credit_card_id: null,
        payment_method: 'APPLE_PAY',
        stripe_payment_method_id: expect.any(String),
      },
    },
  ]);
  expect(sheet.completions).toEqual([{ result: { clientSecret: '' }, flag: true }]);

  // Back at the menu, the week's own payment method has to change too, not just the plan's.
  act(Navigation.goBack);
  await waitFor(() =>
    expect(subscriberMenu().targetOriginalPeriodDetail?.payment.payment_method).toBe('APPLE_PAY'),
  );
});

test('a plan canceled while the customer is back at the menu is asked for no more weeks', async () => {
  await openSettings();
  const path = '/v2/yarrowby/subscription/cancel';
  const respond = backend.faults.holdResponse(path);
  act(() => void dispatch(cancelPlan()));
  // Once the fault is no longer planned, the request has reached the backend and only its response
  // is outstanding. Going back earlier would test a different case.
  await waitFor(() => expect(backend.faults.isPlanned(path)).toBe(false));
  act(Navigation.goBack);
  // Forgets the requests made so far, so the last check counts just those sent after the
  // cancellation is known.
  backend.requests.length = 0;
  respond();
  await settle();
  expect(getRootState().app.user.userInfo?.has_active_yk_subscription).toBe(false);
  expect(requestsTo('/v2/yarrowby/subscription/period')).toEqual([]);
});

test('a canceled plan of which no response has told is gone at the menu’s next load', async () => {
  await openSettings();
  // The cancellation takes effect in the backend, but its response is lost. The next fault has no
  // count and so also blocks the reload of the plan until clear is called, which leaves the app
  // unaware of the change.
  backend.faults.add('/v2/yarrowby/subscription/cancel', { afterwards: 'refused' }, 1);
  backend.faults.add('/account/active-subscription', 'refused');
  await run(cancelPlan());
  backend.faults.clear();
  act(Navigation.goBack);
  // Time has to pass before the menu loads again, and that load is what finally corrects the user
  // record.
  returnAfter(5);
  await waitFor(() => expect(getRootState().app.user.userInfo?.has_active_yk_subscription).toBe(false));
});

test('cancelling sends the ticked reasons, and the page and the user record follow', async () => {
  await openSettings();
  press('Cancel plan');
  press(await screen.findByText('The meals'));
  press('Next');
  press('Portions are too small');
  press('Not enough variety');
  press('Confirm');
  press(await screen.findByText('Yes, cancel subscription'));
  await screen.findByText('Can I skip a week?');
  // Two reasons were ticked and two codes are sent. The group "The meals", chosen on the way to
  // them, adds no code of its own.
  expect(bodiesOf('/v2/yarrowby/subscription/cancel')).toEqual([
    { cancel_reason_code_numbers: ['C22', 'C21'], other_reason_detail: null },
  ]);
  expect(getRootState().app.user.userInfo?.has_active_yk_subscription).toBe(false);
  // The array must match in length as well, so the page's change after the cancellation isn't
  // logged as a second view.
  expect(eventsNamed('Subscription_Landing_Page_Viewed')).toMatchObject([{ YK_Subscriber_Status: 'Active' }]);
});

test.each([
  ['/v2/yarrowby/subscription/cancel', cancelPlan, 'Can I skip a week?'],
  [`${PLAN}/update-delivery-day`, toSundays, 'Sundays'],
  [`${PLAN}/update-delivery-address`, toNewRoad, /99 New Road/],
])('a change that was made shows when the response of %s is lost', async (path, change, text) => {
  await openSettings();
  // The backend makes the change and then breaks the response, so the app has to find out by
  // itself that the change went through.
  backend.faults.add(path, { afterwards: 'broken' }, 1);
  await run(change());
  await screen.findByText(text);
});

test.each([
  ['address', toNewRoad, /99 New Road/],
  ['day', toSundays, 'Sundays'],
  [
    'protein choice',
    () =>
      actions.updateProteinPreferences({ protein_preferences: { type: 'VEGETARIAN', avoid_proteins: [] } }),
    'I’m vegetarian',
  ],
  [
    'card',
    () =>
      actions.updateSubscriptionPayment({
        creditCardId: 'card-maya',
        paymentMethod: 'CREDIT_CARD',
        cardInfo: 'Mastercard 5454',
      }),
    'Mastercard 5454',
  ],
])(
  'the new %s shows, and nothing looks like a failure, when the page doesn’t reload',
  async (_, change, text) => {
    await openSettings();
    // Planned after the page has loaded, so it is the reload following the change that fails. The
    // new value must then come from the change itself.
    backend.faults.add('/account/active-subscription', { status: 500 }, 1);
    await run(change());
    await settle();
    // getByText throws when the text is missing, so it needs no expect. Hidden elements count
    // because another page may cover this one.
    screen.getByText(text, { includeHiddenElements: true });
    expect(pages()).not.toContain('NetworkErrorScreen');
    expect(screen.queryByTestId('error_message')).toBeNull();
    // Without the reloaded plan no change is reported. The next tests cover the report that
    // follows a successful reload.
    expect(eventsNamed('Subscription_Detail_Changed')).toEqual([]);
  },
);

test.each([
  [toNewRoad, { Detail_Type: 'Address', Address_Change_Type: 'Subscription', Changed_HDR: 'False' }],
  [toSundays, { Detail_Type: 'Day', Old_Day: 'THURSDAY', New_Day: 'SUNDAY' }],
])('a change of the plan is reported once: %#', async (change, event) => {
  await openSettings();
  await run(change());
  await settle();
  // Comparing with an array of one event makes a second report fail the test, even if its fields
  // are the same.
  expect(eventsNamed('Subscription_Detail_Changed')).toMatchObject([event]);
});

test('the wizard saves both kinds of preferences in one request', async () => {
  press('Update your preferences');
  // The second Edit button belongs to the trays. Their sheet offers up to 11, while the one for
  // kits stops at 5, so the 7 pressed next exists only there.
  press((await screen.findAllByText('Edit'))[1]!);
  press(await screen.findByText('7'));
  press('Save');
  await screen.findByText('7 total servings');
  // Looks at the latest preview, since earlier ones may have been requested with the former count.
  await waitFor(() =>
    expect(bodiesOf(`${PLAN}/preferences-confirm`).at(-1)).toMatchObject({
      prepare_and_ready_customization: { tray_per_week: 7 },
    }),
  );
  press('Next');
  press('I’m vegetarian');
  press('Save');
  await screen.findByText('Your preferences are saved');
  await waitFor(() => expect(pages()).not.toContain('YKRDPUpdateYourPreferences'));
  // One entry with both the trays and the diet shows that neither step saved on its own.
  expect(bodiesOf(`${PLAN}/update-preferences-and-protein-preferences`)).toMatchObject([
    { prepare_and_ready_customization: { tray_per_week: 7 }, protein_preferences: { type: 'VEGETARIAN' } },
  ]);
});
