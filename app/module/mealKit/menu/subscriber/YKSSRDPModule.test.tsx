import { act, screen, waitFor } from '@testing-library/react-native';
import { dispatch } from '@/framework';
import { pressBackButton } from '@/platform/native/hardwareBackButton.web';
import { Navigation } from '@/service/Navigation';
import { homeOfMaya } from '@backend/world/address/savedAddresses';
import { addDays, findCycle } from '@backend/world/mealKit/cycles';
import { subscriptionsOf, weekOf } from '@backend/world/mealKit/subscriptions';
import { bodiesOf, eventsNamed, pages, press, requestsTo, run, settle, setUpApp, tapAgain } from '@test/app';
import { openPaySheet } from '@test/checkout';
import { itemPageCloses, openMealKits, openProduct, subscriberMenu, weekId } from '@test/mealKits';
import {
  YKIDPActions,
  YKLandingPageActions,
  YKManageOrderActions,
  YKSSRDPActions,
} from '../../common/actions';
import type { YKProteinPreferencesRecord } from '../../subscription/type';

const backend = setUpApp();

const WEEKS = '/v2/yarrowby/subscription/period';
const SAVE_PREFERENCES = 'PUT /yarrowby/subscription/plan-maya/update-preferences-and-protein-preferences';
const PAY = 'PUT /yarrowby/subscription/period/update-payment-method';

const week = (weeksAhead: number) => weekId(backend, weeksAhead);
const listed = (weeksAhead: number) => subscriberMenu().listPeriod!.subscription_periods[weeksAhead + 1]!;
const pressWeek = (weeksAhead: number) => press(screen.getAllByRole('tab')[weeksAhead + 1]!);
const editedLines = () =>
  subscriberMenu().modifiedPeriodDetail[week(1)]?.period_items?.map(
    (line) => `${line.quantity} ${line.item_id} ${line.selected_serving_size}`,
  );

beforeEach(() => openMealKits('maya'));

test('the page opens on the next week that can be edited, and reports that week', () => {
  expect(requestsTo(WEEKS).map(({ query }) => query)).toEqual([{ time_zone: expect.any(String) }]);
  expect(eventsNamed('YK_Menu_Page_Viewed')).toMatchObject([
    {
      Cycle_ID: week(1),
      Cycle_Position: '3',
      Cycle_Delivery_Day: 'Thursday',
      YK_Subscriber_Status: 'Active',
    },
  ]);
});

test('lines are added, changed and removed without a request, and the edit outlasts switches and reloads', async () => {
  await openProduct('Lemon Butter Salmon');
  press('4 servings');
  press('Add — $47.56');
  await itemPageCloses();
  press('Remove Sesame Chicken Bowls');
  press(screen.getAllByText('Red Lentil Dal')[0]!);
  await screen.findByText('Update — $18.68');
  act(() => void dispatch(YKIDPActions.setQuantity(3)));
  press('Update — $28.02');
  await itemPageCloses();

  pressWeek(2);
  await screen.findByText('Manage order');
  await run(YKSSRDPActions.getListPeriod());
  pressWeek(1);
  await screen.findByText('Confirm updates');
  expect(editedLines()).toEqual([
    '1 pesto-rigatoni.classic 2',
    '3 red-lentil-dal.classic null',
    '1 lemon-butter-salmon.classic 4',
  ]);
  expect(eventsNamed('Cart_Item_Modified')).toMatchObject([
    { Previous_Quantity: '2', New_Quantity: '3', Dining_Option: 'Subscription' },
  ]);
  expect(
    backend.requests.filter(({ method, path }) => method !== 'GET' && path.includes('yarrowby')),
  ).toEqual([]);
});

test('what is changed for all deliveries reaches a week with an unsaved edit too', async () => {
  press('Manage order');
  await screen.findByText('Order summary');
  await run(YKManageOrderActions.updateTimeSlot({ id: 'slot-16', start_time: '16:00', end_time: '18:00' }));
  press('Remove Pesto Rigatoni');
  await settle();
  press('Add Items');
  await waitFor(() => expect(pages()).toEqual(['HomePage']));

  act(() => Navigation.switch('YKLandingPage', { pageSource: 'Account' }));
  await screen.findByText('Cancel plan');
  await settle();
  await run(
    YKLandingPageActions.updateSSAddress({ address: { ...homeOfMaya, address_name: '99 New Road' } }),
  );
  await run(YKLandingPageActions.updateDeliveryDay({ delivery_day: 'SUNDAY' }));
  const wallet = { cardInfo: '', creditCardId: null, paymentMethod: 'APPLE_PAY' } as const;
  act(() => void dispatch(YKLandingPageActions.updateSubscriptionPayment(wallet)));
  (await openPaySheet()).pay();
  await screen.findByText('Apple Pay');
  await settle();
  act(Navigation.goBack);
  await waitFor(() => expect(listed(1).payment.payment_method).toBe('APPLE_PAY'));

  press('Confirm updates');
  await screen.findByText(/99 New Road/);
  await settle();
  press('Save changes');
  (await openPaySheet()).pay();
  await waitFor(() => expect(pages()).toEqual(['HomePage']));
  expect(bodiesOf('/yarrowby/subscription/period')).toMatchObject([
    {
      items: [{}, {}],
      delivery_address_config: { delivery_address: { address_name: '99 New Road' }, update_all: false },
      delivery_date_config: { delivery_date: addDays(findCycle(week(1)).monday, 6), update_all: false },
      delivery_time_slot: null,
      payment_method_config: { payment: { payment_method: 'APPLE_PAY' }, update_all: false },
    },
  ]);
});

test('a chosen time is no change any more once its week has moved to another day', async () => {
  press('Manage order');
  await screen.findByText('Order summary');
  await run(YKManageOrderActions.updateTimeSlot({ id: 'slot-16', start_time: '16:00', end_time: '18:00' }));
  press('Add Items');
  await screen.findByText('Confirm updates');
  const cycle = findCycle(week(1));
  weekOf(subscriptionsOf(backend).get('user-maya')!, cycle).deliveryDate = addDays(cycle.monday, 6);
  await run(YKSSRDPActions.getListPeriod());
  await screen.findByText('Manage order');
});

test.each([
  ['fails', 0],
  ['is slow and fails', 1],
])(
  'an address for all deliveries is that of the next week to be edited, also when the reload %s',
  async (_, held) => {
    press('Manage order');
    await screen.findByText('Order summary');
    await settle();
    await run(YKManageOrderActions.updateAddress({ ...homeOfMaya, address_name: '99 New Road' }, true));
    const respond = backend.faults.hold(WEEKS, { status: 500 });
    press('Save changes');
    await waitFor(() => expect(pages()).toEqual(['HomePage']));
    if (!held) respond();
    await settle(held);

    pressWeek(2);
    press(await screen.findByText('Manage order'));
    await screen.findByText('Order summary');
    respond();
    await settle();
    await run(YKManageOrderActions.updateTimeSlot({ id: 'slot-16', start_time: '16:00', end_time: '18:00' }));
    await run(YKManageOrderActions.saveChanges());
    expect(bodiesOf('/yarrowby/subscription/period').at(-1)).toMatchObject({
      cycle_id: week(2),
      delivery_address_config: { delivery_address: { address_name: '99 New Road' } },
    });
  },
);

test('a double tap on "Clear selections" opens nothing', async () => {
  press('Clear selections');
  await screen.findByText('Manage order');
  tapAgain('Manage order');
  expect(pages()).toEqual(['HomePage']);
  expect(editedLines()).toEqual([]);
});

test('a late list keeps the week and the edit made meanwhile, and a late menu is dropped', async () => {
  const sendWeeks = backend.faults.hold(WEEKS);
  const sendMenu = backend.faults.hold(`/yarrowby/cycle/${week(2)}/menu`);
  act(() => void dispatch(YKSSRDPActions.onRefresh()));
  pressWeek(2);
  pressWeek(3);
  press('Order for this week');
  sendWeeks();
  await waitFor(() => expect(subscriberMenu().menuCycleId).toBe(week(3)));
  sendMenu();
  await settle();
  expect(subscriberMenu()).toMatchObject({
    activeCycleId: week(3),
    menuCycleId: week(3),
    listCycleId: week(3),
  });
  expect(listed(3)).toMatchObject({ status: 'SKIPPED', cross_out: false });
  expect(screen.getByText(/Add \$35\.00 to reach the \$35 order minimum/)).toBeTruthy();
});

test('weeks that came show, also when they were asked for again and that failed', async () => {
  weekOf(subscriptionsOf(backend).get('user-maya')!, findCycle(week(2))).choice = 'SKIPPED';
  const respond = backend.faults.holdResponse(WEEKS);
  act(() => void dispatch(YKSSRDPActions.onRefresh()));
  await waitFor(() => expect(backend.faults.isPlanned(WEEKS)).toBe(false));
  backend.faults.add(WEEKS, { status: 500 }, 1);
  act(() => void dispatch(YKSSRDPActions.onRefresh()));
  await settle(1);
  respond();
  await settle();
  expect(listed(2).status).toBe('SKIPPED');
});

test('a saved week stays saved when a list from before arrives last', async () => {
  const respond = backend.faults.holdResponse(WEEKS);
  act(() => void dispatch(YKSSRDPActions.onRefresh()));
  await waitFor(() => expect(backend.faults.isPlanned(WEEKS)).toBe(false));
  press('Manage order');
  await screen.findByText('Order summary');
  press('Remove Pesto Rigatoni');
  await settle(1);
  press('Save changes');
  await waitFor(() => expect(listed(1).status).toBe('CONFIRMED'));
  respond();
  await settle();
  expect(listed(1)).toMatchObject({ status: 'CONFIRMED', period_items: [{}, {}] });
});

test.each([
  [
    'editor',
    async () => {
      press(await screen.findByText('Manage order'));
      await settle();
      act(() => void pressBackButton());
    },
  ],
  ['tab', async () => press('account_on_home_page')],
])(
  'a skipped week that was taken up again is struck through once that is discarded with the %s',
  async (_, leave) => {
    pressWeek(3);
    press('Order for this week');
    await leave();
    press(await screen.findByText('Discard changes'));
    await waitFor(() => expect(subscriberMenu().modifiedPeriodDetail).toEqual({}));
    expect(listed(3)).toMatchObject({ status: 'SKIPPED', cross_out: true });
  },
);

test('a delivered week has no menu, and a rating takes the place of its stars', async () => {
  pressWeek(-1);
  await screen.findByText('Delivered');
  expect(screen.queryByText('MEAL KITS')).toBeNull();
  expect(screen.getAllByLabelText('5 stars')).toHaveLength(2);
  const orderId = listed(-1).converted_order!.order_id;
  const rating = { orderId, itemId: 'pesto-rigatoni.classic', itemScore: '4', completedRating: true };
  await run(YKSSRDPActions.updateOrderRating(rating));
  expect(screen.getAllByLabelText('5 stars')).toHaveLength(1);
  expect(screen.getByText('4 · 2 Servings')).toBeTruthy();
});

test('a dish that is still to be delivered asks for no rating', async () => {
  pressWeek(0);
  await screen.findByText('View order details');
  press('Pesto Rigatoni');
  await screen.findByText('NUTRITION');
  expect(screen.queryByText('Rate dish')).toBeNull();
});

test('a tapped star opens the survey, whose answer shows in the week', async () => {
  pressWeek(-1);
  press((await screen.findAllByLabelText('4 stars'))[0]!);
  press(await screen.findByText('Submit'));
  await screen.findByText('Thank you for your feedback');
  await waitFor(() => expect(listed(-1).period_items.map(({ rating }) => rating)).toEqual([5, 4, null]));
});

test('the wizard stays open until the preferences are saved, and then its banner goes', async () => {
  backend.faults.add(SAVE_PREFERENCES, { status: 500 }, 1);
  press('Update your preferences');
  press(await screen.findByText('Next'));
  press(await screen.findByText('I’m vegetarian'));
  press('Save');
  await settle();
  expect(pages().at(-1)).toBe('YKRDPUpdateYourPreferences');

  press('Save');
  await screen.findByText('Got it');
  await settle();
  expect(pages()).not.toContain('YKRDPUpdateYourPreferences');
  // The page under the sheet has changed before the customer can touch it.
  expect(screen.queryByText('Update your preferences', { includeHiddenElements: true })).toBeNull();
  expect(bodiesOf(SAVE_PREFERENCES)[1]).toMatchObject({
    protein_preferences: { type: 'VEGETARIAN' },
    prepare_and_ready_customization: { tray_per_week: 2 },
  });
});

test('weeks that fail to load again tell no error over the saved preferences', async () => {
  press('Update your preferences');
  press(await screen.findByText('Next'));
  press(await screen.findByText('I’m vegetarian'));
  await settle();
  backend.faults.add(WEEKS, { status: 500, body: {} });
  press('Save');
  await screen.findByText('Your preferences are saved');
  await settle();
  expect(screen.queryByTestId('error_message', { includeHiddenElements: true })).toBeNull();
});

test('the wizard starts from the proteins that were saved since the menu opened', async () => {
  act(() => Navigation.switch('YKLandingPage', { pageSource: 'Account' }));
  await screen.findByText('Cancel plan');
  const protein_preferences: YKProteinPreferencesRecord = { type: 'VEGETARIAN', avoid_proteins: [] };
  await run(YKLandingPageActions.updateProteinPreferences({ protein_preferences }));
  act(Navigation.goBack);
  await settle();
  press('Update your preferences');
  press(await screen.findByText('Next'));
  press('Save');
  await screen.findByText('Your preferences are saved');
  expect(bodiesOf(SAVE_PREFERENCES)).toMatchObject([{ protein_preferences }]);
});

test('a week that comes without its list of lines is shown as empty', async () => {
  const subscription_periods = [{ ...listed(1), period_items: null }];
  backend.faults.add(WEEKS, { status: 200, body: { ...subscriberMenu().listPeriod, subscription_periods } });
  await run(YKSSRDPActions.getListPeriod());
  await screen.findByText(/to reach the \$35 order minimum/);
});

test('an accepted skip empties the week and drops its edit', async () => {
  press('Remove Pesto Rigatoni');
  await run(YKSSRDPActions.skipSubscriptionPeriod({ cycleId: week(1) }));
  await screen.findByText('Skipped this week');
  expect([listed(1).cross_out, listed(1).period_items, editedLines()]).toEqual([true, [], undefined]);
});

test('a failed capture is paid from the payment list, which stays open until a card is accepted', async () => {
  weekOf(subscriptionsOf(backend).get('user-maya')!, findCycle(week(0))).trouble = 'captureFailed';
  await run(YKSSRDPActions.getListPeriod());
  pressWeek(0);
  press(await screen.findByText(/Please update your payment method/));
  await settle();
  const choice = { creditCardId: 'card-maya', paymentMethod: 'CREDIT_CARD' } as const;

  backend.faults.add(PAY, { status: 400, body: { error_code: 'ATTACH_PAYMENT_METHOD_FAILED' } }, 1);
  await run(YKSSRDPActions.updatePayment(choice));
  await screen.findByText('There was an issue processing your card.');
  act(Navigation.goBack);
  expect(pages()).toContain('PaymentList');

  await run(YKSSRDPActions.updatePayment(choice));
  await waitFor(() => expect(listed(0).converted_order?.capture_failed).toBe(false));
  expect(pages()).not.toContain('PaymentList');
  expect(bodiesOf(PAY).at(-1)).toEqual({
    period_id: listed(0).period_id,
    payment: {
      payment_method: 'CREDIT_CARD',
      credit_card_id: 'card-maya',
      google_pay_token: null,
      apple_pay_token: null,
    },
  });
});

test('a wallet pays with its token, and its sheet is completed once', async () => {
  act(() => void dispatch(YKSSRDPActions.updatePayment({ creditCardId: '', paymentMethod: 'APPLE_PAY' })));
  const sheet = await openPaySheet();
  sheet.pay();
  await waitFor(() => expect(sheet.completions).toEqual([{ result: { clientSecret: '' }, flag: true }]));
  expect(bodiesOf(PAY)).toMatchObject([
    { payment: { credit_card_id: '', apple_pay_token: expect.any(String), google_pay_token: null } },
  ]);
});

test('a dish withdrawn from the week closes its page and reloads the weeks', async () => {
  backend.faults.add('/yarrowby/cycle/:cycleId/product/:productId', {
    status: 400,
    body: { error_code: 'OFFLINE_ITEM' },
  });
  press('Lemon Butter Salmon');
  press(await screen.findByText('Got it'));
  await itemPageCloses();
  await waitFor(() => expect(requestsTo(WEEKS)).toHaveLength(2));
});
