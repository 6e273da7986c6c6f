/*
 * Tests the editor of one week through the running app against a simulated backend. Before a test
 * a subscriber signs in and opens the editor; the test then edits by pressing or by dispatching
 * actions, saves, and compares the requests sent, the week stored by the backend, the open pages
 * and the events logged. Faults planned on the backend refuse, delay or lose a response, often for
 * a single request, so that the next attempt succeeds. Several tests depend on timing: they hold a
 * response, act while it is pending, and only then release it.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import { dispatch, getRootState } from '@/framework';
import { pressBackButton } from '@/platform/native/hardwareBackButton.web';
import { Navigation } from '@/service/Navigation';
import { PromptConfig } from '@/shared/PromptConfig';
import { homeOfMaya } from '@backend/world/address/savedAddresses';
import { addDays } from '@backend/world/mealKit/cycles';
import { soldOutOf } from '@backend/world/mealKit/products';
import { subscriptionsOf } from '@backend/world/mealKit/subscriptions';
import { bodiesOf, eventsNamed, pages, press, run, settle, setUpApp } from '@test/app';
import { commerceEventsOf } from '@test/cart';
import { openPaySheet } from '@test/checkout';
import { openMealKits, subscriberMenu, weekId } from '@test/mealKits';
import { YKManageOrderActions as actions, YKSSRDPActions } from '../../common/actions';

const backend = setUpApp();

const SAVE = '/yarrowby/subscription/period';
const PREVIEW = `${SAVE}/preview`;
/**
 * Loading the weeks and saving one share a path, so the method is needed to plan a fault for the
 * loading alone.
 */
const WEEKS = 'GET /v2/yarrowby/subscription/period';

/**
 * Returns the backend's own object, not the app's copy: reading it shows what was really saved,
 * and writing to it changes what the app loads next. The editor under test is open on week 1.
 */
const storedWeek = (weeksAhead: number) =>
  subscriptionsOf(backend).get('user-maya')!.weeks.get(weekId(backend, weeksAhead))!;
/**
 * Monday plus 4 days.
 */
const friday = () => addDays(storedWeek(1).cycle.monday, 4);
/**
 * Closing takes time, so this waits until the home page is the only one left.
 */
const editorCloses = () => waitFor(() => expect(pages()).toEqual(['HomePage']));
/**
 * Refuses one save only; a second attempt would go through.
 */
const refuseSave = (error_code: string, error_message = '') =>
  backend.faults.add(SAVE, { status: 400, body: { error_code, error_message } }, 1);

// The last wait lets the opening requests finish, so that a fault planned by a test isn't used up
// by them.
beforeEach(async () => {
  await openMealKits('maya');
  press('Manage order');
  await screen.findByText('Order summary');
  await settle();
});

test('a new day for one delivery and a removed item are saved once, and leave the other weeks alone', async () => {
  // Remembered before the edit, to show below that the following week hasn't moved.
  const nextDate = storedWeek(2).deliveryDate;
  press('Scheduled for');
  press(await screen.findByText(/^Friday, /));
  press('Save');
  press(await screen.findByText('This delivery only'));
  await screen.findByText('Save changes');
  await run(actions.deleteItem(getRootState().app.ykManageOrder.orderData!.items[2]!));
  // The empty objects match any item, so this checks the number alone: two of three are left.
  expect(bodiesOf(PREVIEW).at(-1)).toMatchObject({ preview: { items: [{}, {}] } });

  // Both dispatches happen before anything is awaited, so the second arrives while the first save
  // is under way. The comparison of the bodies also checks their number and would fail on a second
  // request.
  act(() => {
    dispatch(actions.saveChanges());
    dispatch(actions.saveChanges());
  });
  await editorCloses();
  expect(bodiesOf(SAVE)).toMatchObject([
    {
      un_skip: false,
      delivery_date_config: { update_all: false },
      items: [{ item_id: 'sesame-chicken-bowls.chicken-breast', selected_servings: 2 }, { quantity: 1 }],
      payment_method_config: {
        payment: { credit_card_id: 'card-maya', apple_pay_token: null },
        update_all: false,
      },
    },
  ]);
  expect(storedWeek(2).deliveryDate).toBe(nextDate);
  // The saved edit is gone from the store, so the menu shows the week as loaded.
  expect(subscriberMenu().modifiedPeriodDetail).toEqual({});
  expect(eventsNamed('Subscription_Detail_Changed')).toMatchObject([
    {
      Detail_Type: 'Day',
      Day_Change_Type: 'Single Week',
      New_Day: storedWeek(1).deliveryDate,
      Address_Change_Type: '',
    },
  ]);
});

test('an address that is not served on the day offers the earliest one, and accepting it keeps the editor open', async () => {
  // Only the zip code differs, which is enough for the backend to offer another day.
  await run(actions.updateAddress({ ...homeOfMaya, zip_code: '07933' }, true));
  await screen.findByText(/^The earliest delivery date for this address is Sunday, /);
  press('Yes, this date works');
  press(await screen.findByText('Update for all deliveries'));
  // The accepted day has reached the preview, while the backend still stores the old one since
  // nothing was saved.
  await waitFor(() =>
    expect(getRootState().app.ykManageOrder.orderData?.delivery_date).not.toBe(storedWeek(1).deliveryDate),
  );
  expect(pages().at(-1)).toBe('YKManageOrder');
});

test('a day that is not served leads back to the list of days, which offers the earliest one', async () => {
  const available_delivery_date = friday();
  // The check refuses the chosen Friday and offers that same date as the earliest, which gives the
  // list below a known day to start from.
  backend.faults.add(`${PREVIEW}/delivery-date-check`, {
    status: 200,
    body: { available: false, available_delivery_date },
  });
  press('Scheduled for');
  press(await screen.findByText(/^Friday, /));
  press('Save');
  press(await screen.findByText('This delivery only'));
  press(await screen.findByText('No, I want to change the date'));
  await waitFor(() =>
    expect(Navigation.currentRoute).toMatchObject({
      name: 'YKManageOrderDeliveryDateList',
      params: { defaultDate: available_delivery_date },
    }),
  );
});

test('the wallet is asked only at saving, and of the later weeks only the payment changes', async () => {
  // With Google Pay the save leads to the list of payment methods and sends nothing, which the
  // single body further down confirms.
  await run(actions.updatePayment({ payment_method: 'GOOGLE_PAY', credit_card: null }, false));
  await run(actions.saveChanges());
  await waitFor(() => expect(pages().at(-1)).toBe('PaymentList'));
  // The flag makes Apple Pay the method for later deliveries too; date and address keep theirs at
  // false.
  await run(actions.updatePayment({ payment_method: 'APPLE_PAY', credit_card: null }, true));
  press('Save changes');
  const sheet = await openPaySheet();
  sheet.pay();
  await editorCloses();
  expect(bodiesOf(SAVE)).toMatchObject([
    {
      delivery_date_config: { update_all: false },
      delivery_address_config: { update_all: false },
      payment_method_config: {
        payment: { apple_pay_token: expect.any(String), credit_card_id: null },
        update_all: true,
      },
    },
  ]);
  // The sheet was ended exactly once, although saving a week charges nothing.
  expect(sheet.completions).toEqual([{ result: { clientSecret: '' }, flag: true }]);
});

test('only an applicable code is taken, and the purchase is reported with the amounts of the preview', async () => {
  await run(actions.applyPromotionCode('SUMMER15', () => {}));
  // The refused code has left no edit behind.
  expect(subscriberMenu().modifiedPeriodDetail).toEqual({});
  await run(actions.applyPromotionCode('WELCOME5', () => {}));
  // The total with the code applied; the purchase must report the same 41.92 as its revenue.
  await screen.findByText('$41.92');
  await run(actions.saveChanges());
  expect(bodiesOf(SAVE)).toMatchObject([{ promotion_code: 'WELCOME5' }]);
  expect(commerceEventsOf('Purchase')).toMatchObject([
    {
      transaction: { id: storedWeek(1).id, revenue: 41.92 },
      attributes: { Purchase_Type: 'Save Order', Promo_Code: 'WELCOME5', Credit_Amount_Applied: '12.5' },
    },
  ]);
  // A promotion code touches neither day nor address, so that event isn't logged.
  expect(eventsNamed('Subscription_Detail_Changed')).toEqual([]);
});

test('a cut-off that passes during the edit is told, and saving is no longer offered', async () => {
  // A small edit that makes the editor offer to save; several tests below use it for that.
  await run(actions.removePromotionCode());
  expect(bodiesOf(PREVIEW).at(-1)).toMatchObject({ remove_promotion_manually: true });
  refuseSave('EXCEED_CUTOFF_TIME');
  press('Save changes');
  press(await screen.findByText('Nevermind'));
  await waitFor(() => expect(screen.queryByText('Save changes')).not.toBeOnTheScreen());
});

// A row gives the error code, the message sent with it and the text that must appear. Sold-out
// items come either as JSON, whose names are joined to "Dal, Pie", or as a plain sentence that is
// shown as it is.
test.each([
  [
    'UNAVAILABLE_ITEMS',
    '[{"item_id":"a","item_name":"Dal"},{"item_id":"b","item_name":"Pie"}]',
    /^Dal, Pie are sold out/,
  ],
  ['UNAVAILABLE_ITEMS', 'Dal is gone', 'Dal is gone'],
  ['OUT_OF_SERVICE_AREA', '', 'We don’t serve this address yet'],
  ['NO_MORE_DELIVERY_DATE_AVAILABLE', '', 'Please try another address or your order will be canceled.'],
  ['SELECTED_DELIVERY_DATE_NO_LONGER_AVAILABLE', '', 'Select another date'],
  ['APPLY_PROMOTION_FAIL', '', /the promo code you have used is invalid/],
  ['CREDIT_CARD_EXPIRED', '', 'There was an issue processing your card.'],
  ['SELECTED_DELIVERY_TIME_NO_LONGER_AVAILABLE', '', 'Select another time'],
])('a save refused with %s %s says so and keeps the edit', async (code, message, text) => {
  await run(actions.removePromotionCode());
  refuseSave(code, message);
  await run(actions.saveChanges());
  await screen.findByText(text);
  // Edits are kept under the id of their week, so the one key left is the week whose save was
  // refused.
  expect(Object.keys(subscriberMenu().modifiedPeriodDetail)).toEqual([weekId(backend, 1)]);
});

test('an edit whose preview failed is shown before it can be saved', async () => {
  backend.faults.add(PREVIEW, { status: 500 }, 1);
  press(screen.getByLabelText('Remove Pesto Rigatoni'));
  await screen.findByText('Save changes');
  await settle();
  const shownItems = () => getRootState().app.ykManageOrder.orderData?.items;
  // The preview failed, so the editor still shows three items although the edit has two.
  expect(shownItems()).toHaveLength(3);

  // The first save only fetches the missing preview, so that the customer sees what is about to be
  // saved; no request to save goes out. The second one sends the two items.
  await run(actions.saveChanges());
  expect(shownItems()).toHaveLength(2);
  expect(bodiesOf(SAVE)).toEqual([]);
  await run(actions.saveChanges());
  expect(bodiesOf(SAVE)).toMatchObject([{ items: [{}, {}] }]);
});

test('a save below the order minimum brings a new preview', async () => {
  await run(actions.removePromotionCode());
  // Counted after the edit, which brings a preview of its own, so that the one added below comes
  // from the refusal.
  const previews = bodiesOf(PREVIEW).length;
  refuseSave('LESS_THAN_YARROWBY_ORDER_MINIMUM');
  await run(actions.saveChanges());
  await waitFor(() => expect(bodiesOf(PREVIEW)).toHaveLength(previews + 1));
  expect(pages().at(-1)).toBe('YKManageOrder');
});

test('the back key asks about unsaved changes, and discarding drops them', async () => {
  await run(actions.removePromotionCode());
  await screen.findByText('Save changes');
  act(() => void pressBackButton());
  press(await screen.findByText('Discard changes'));
  await editorCloses();
  expect(subscriberMenu().modifiedPeriodDetail).toEqual({});
  expect(bodiesOf(SAVE)).toEqual([]);
});

test.each([
  ['delivery-date', 'Scheduled for'],
  ['delivery-time-slot', 'Schedule'],
])('no list of the %ss covers the question about unsaved changes', async (kind, row) => {
  await run(actions.removePromotionCode());
  // Keeps the list's response back, so that the back key can be pressed while the list is still
  // loading.
  const respond = backend.faults.hold(`${PREVIEW}/${kind}/list`);
  press(row);
  // A planned fault is used up when its request arrives, so from here on the list is known to be
  // on its way. Going back earlier might test nothing.
  await waitFor(() => expect(backend.faults.isPlanned(`${PREVIEW}/${kind}/list`)).toBe(false));
  act(() => void pressBackButton());
  respond();
  await settle();
  // The question is still on top: the late list has opened no page over it.
  expect(pages()).toEqual(['HomePage', 'YKManageOrder', 'Modal']);
  screen.getByText('Discard changes');
});

test('the back key doesn’t ask whether to discard what is being saved', async () => {
  press(screen.getByLabelText('Remove Pesto Rigatoni'));
  await settle();
  // Holds the save itself, as the method in front of the path excludes the loading of the weeks.
  const respond = backend.faults.hold(`PUT ${SAVE}`);
  press('Save changes');
  await waitFor(() => expect(backend.faults.isPlanned(`PUT ${SAVE}`)).toBe(false));
  act(() => void pressBackButton());
  // No modal was opened, and the editor stays until the save is answered.
  expect(pages()).toEqual(['HomePage', 'YKManageOrder']);
  respond();
  await editorCloses();
});

test('before a skip the customer reads until when it can be undone, by the clock of the phone', async () => {
  const { listPeriod, targetOriginalPeriodDetail: week } = subscriberMenu();
  // Moves the cutoff 21 hours back, to 2:59am on the phone. So close to midnight, a clock a few
  // hours behind would show the wrong day as well as the wrong hour.
  const cutoff_time = new Date(week!.cutoff_time.getTime() - 21 * 60 * 60 * 1000);
  const body = { ...listPeriod, subscription_periods: [{ ...week, cutoff_time }] };
  backend.faults.add('/v2/yarrowby/subscription/period', { status: 200, body }, 1);
  await run(YKSSRDPActions.getListPeriod());
  press('Skip delivery');
  await screen.findByText(/^You can unskip by 2:59am on Sunday, /);
});

test('an address for all deliveries and a day for one are saved as such', async () => {
  // The flags differ on purpose: true for the address and false for the day, so a mix-up between
  // the two would show in the body.
  await run(actions.updateAddress({ ...homeOfMaya, address_name: '99 New Road' }, true));
  await run(actions.modifyDeliveryDate(friday(), false));
  await run(actions.saveChanges());
  await editorCloses();
  expect(bodiesOf(SAVE)).toMatchObject([
    {
      delivery_address_config: { delivery_address: { address_name: '99 New Road' }, update_all: true },
      delivery_date_config: { delivery_date: friday(), update_all: false },
    },
  ]);
});

test.each(['fails', 'is slow'])(
  'a week moved to another day stays there when the reload %s',
  async (what) => {
    await run(actions.modifyDeliveryDate(friday(), false));
    // Without a planned answer the held request is answered normally once it is released.
    const respond = backend.faults.hold(WEEKS, what === 'fails' ? { status: 500 } : undefined);
    await run(actions.saveChanges());
    await editorCloses();
    // In the failing case the answer comes before the editor is opened again, in the slow case
    // only while it is open.
    if (what === 'fails') respond();
    press('Manage order');
    // The weeks haven't been loaded again yet, so the Friday shown must come from the save itself.
    await screen.findByText(/^Friday, /);
    respond();
    await settle();
    // Changes the time slot alone. If the editor had gone back to the old day, this save would
    // send it and undo the move to Friday.
    await run(actions.updateTimeSlot({ id: 'slot-16', start_time: '16:00', end_time: '18:00' }));
    await run(actions.saveChanges());
    await editorCloses();
    expect(storedWeek(1)).toMatchObject({ deliveryDate: friday(), timeSlot: { id: 'slot-16' } });
  },
);

test('an open editor shows what the weeks bring', async () => {
  // Changes the day on the backend directly, as if from elsewhere, without any edit in the app.
  storedWeek(1).deliveryDate = friday();
  await run(YKSSRDPActions.getListPeriod());
  await screen.findByText(/^Friday, /);
});

test('the customer hears when the menu can’t show a week that was saved', async () => {
  press(screen.getByLabelText('Remove Pesto Rigatoni'));
  await settle();
  // The reload fails only after a delay, so the editor has closed before the error is known.
  backend.faults.add(WEEKS, { status: 500, slow: 500 });
  press('Save changes');
  await editorCloses();
  await settle();
  screen.getByText(PromptConfig.INTERNAL_ERROR);
});

test('a skipped week is brought back by saving it, also when the responses are lost', async () => {
  // The backend carries out the skip but answers with an error, and the app still has to close the
  // editor and log the reason.
  backend.faults.add('PUT /v2/yarrowby/subscription/period/skip', { afterwards: { status: 500 } }, 1);
  // Read before the skip, so that the same items can be put back afterwards.
  const { period_items } = subscriberMenu().targetOriginalPeriodDetail!;
  const request = { cycle_id: weekId(backend, 1), skip_reason_code_number: 'S10', other_reason_detail: null };
  await run(actions.skipPeriod({ request, reasonCopy: 'Away' }));
  await editorCloses();
  expect(eventsNamed('Subscription_Reason_Review')).toMatchObject([
    { Review_Type: 'Skip', Cycle_Position: '3' },
  ]);

  press('Order for this week');
  // One after the other, so that each change builds on the cart left by the one before.
  for (const item of period_items) await run(YKSSRDPActions.modifyCartItem({ item }));
  press(await screen.findByText('Confirm updates'));
  await screen.findByText('Save changes');
  await settle();
  expect(screen.queryByText('Skip delivery')).toBeNull();
  // The week is saved but the answer can't be read. The editor therefore stays open, and saving
  // once more has to succeed.
  backend.faults.add(`PUT ${SAVE}`, { afterwards: 'broken' }, 1);
  await run(actions.saveChanges());
  await settle();
  expect(pages().at(-1)).toBe('YKManageOrder');
  await run(actions.saveChanges());
  await editorCloses();
  expect(storedWeek(1).choice).toBe('CONFIRMED');
});

test('closing the sold-out toast removes that item', async () => {
  soldOutOf(backend).add('pesto-rigatoni');
  // The app learns that the item is sold out only from a new preview.
  await run(actions.getPeriodPreview());
  await screen.findByText(/The Pesto Rigatoni is sold out/);
  press(screen.getByTestId('close_button'));
  await waitFor(() => expect(getRootState().app.ykManageOrder.orderData?.items).toHaveLength(2));
});

test('a preview that arrives after the editor has closed is dropped', async () => {
  const release = backend.faults.hold(PREVIEW);
  // Not awaited, since the response is held and waiting for it would never end.
  act(() => void dispatch(actions.getPeriodPreview()));
  act(Navigation.goBack);
  // Closing the editor clears its preview.
  await waitFor(() => expect(getRootState().app.ykManageOrder.orderData).toBeNull());
  release();
  await settle();
  // The late response must not fill the state again, or the next editor would start with an old
  // preview.
  expect(getRootState().app.ykManageOrder.orderData).toBeNull();
});
