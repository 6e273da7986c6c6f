/*
 * Plays changes to an order through the whole app against a simulated backend: switching between
 * pickup and delivery, other delivery information, and cancellation. The helpers build on each
 * other, each going a step further, and those that place an order return the backend's record of
 * it, which tests may inspect or alter. Faults are set up before the press that sends the request.
 * The results are read from the request bodies, the backend's order and charges, the page stack
 * and the logged events.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { dispatch, getRootState } from '@/framework';
import { pressBackButton } from '@/platform/native/hardwareBackButton.web';
import { playKeyboard } from '@/platform/native/keyboard.web';
import { walletStandIn } from '@/platform/native/wallet.web';
import { Navigation } from '@/service/Navigation';
import { chargesOf } from '@backend/world/account/charges';
import { addressesOwnedBy, homeOfMaya } from '@backend/world/address/savedAddresses';
import type { Order } from '@backend/world/order/order';
import type { OrderSketch } from '@backend/world/order/sampleOrders';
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
  tapAgain,
} from '@test/app';
import { openPaySheet, rejection } from '@test/checkout';
import { placeOrder } from '@test/orders';
import { openLoadedTab } from '@test/restaurantsTab';
import { supportActions } from '../index';

const backend = setUpApp();

const SUBMIT = '/self-service/active-order/change-dining-option/submit';
const CHANGE_INFO = '/self-service/change-delivery-info';
const UPDATED = 'Your order has been updated';

/**
 * A function, so that each assertion reads the state of its own moment.
 */
const state = () => getRootState().app.support;
const pressShown = async (text: string) => press(await screen.findByText(text));
/**
 * Looks in the app's list, not the backend's, and gives undefined when the app doesn't have the
 * order.
 */
const listed = ({ id }: Order) => state().activeOrderList.find(({ order_id }) => order_id === id);
const charges = () => chargesOf(backend).map(({ cents, method }) => [cents, method]);

/** The order that was asked about has the first card. */
async function pressTopic(topic: string): Promise<void> {
  // findAllByText rejects when nothing matches, so the check on row is only there for the type.
  const [row] = await screen.findAllByText(topic);
  if (row) press(row);
}

async function openTopic(order: Order, topic: string): Promise<void> {
  await signInAs('maya', { at: homeOfMaya });
  openPage('Support', { orderId: order.id });
  await pressTopic(topic);
}

/**
 * The order is placed before the sign-in, so it already exists when the support page loads its
 * orders.
 */
async function openEdit(option: string, sketch: Partial<OrderSketch> = {}): Promise<Order> {
  const order = placeOrder(backend, sketch);
  await openTopic(order, 'Edit order');
  await pressShown(option);
  return order;
}

/**
 * Starts from a pickup order, since only that can switch to delivery. Update is pressed once the
 * saved address "Home" has appeared.
 */
async function switchToDelivery(sketch: Partial<OrderSketch> = {}): Promise<Order> {
  const order = await openEdit('Switch to delivery', { isPickup: true, ...sketch });
  press(await screen.findByTestId('delivery_button'));
  await screen.findByText('Home');
  press('Update');
  return order;
}

async function reachTip(sketch: Partial<OrderSketch> = {}): Promise<Order> {
  const order = await switchToDelivery(sketch);
  await screen.findByText('Enter tip amount');
  return order;
}

/**
 * The tip of 400 cents gives the switch an amount to take off the order, because a pickup has no
 * tip.
 */
async function switchToPickup(): Promise<Order> {
  const order = await openEdit('Switch to pickup', { tip: 400 });
  press(await screen.findByTestId('pickup_button'));
  await screen.findByText('Cancel your order');
  press('Update');
  return order;
}

async function confirmPickup(): Promise<Order> {
  const order = await switchToPickup();
  await screen.findByText('PICKUP AT');
  return order;
}

async function chooseHome(): Promise<Order> {
  const order = await openEdit('Change delivery information');
  await pressShown('Home');
  return order;
}

/**
 * Update stays disabled while the unit is still the saved "Apt 4B". The new unit is typed with
 * spaces around it, and a later test expects the order to get "Apt 7" without them.
 */
async function enterNewUnit(): Promise<Order> {
  const order = await chooseHome();
  const unit = await screen.findByDisplayValue('Apt 4B');
  expect(screen.getByText('Update')).toBeDisabled();
  fireEvent.changeText(unit, ' Apt 7 ');
  await waitFor(() => expect(screen.getByText('Update')).toBeEnabled());
  press('Update');
  return order;
}

async function confirmNewUnit(): Promise<Order> {
  const order = await enterNewUnit();
  await screen.findByText('DELIVERY INFORMATION');
  return order;
}

/**
 * Takes two confirmations, the page's own button and then "Yes, please cancel", before the reasons
 * are requested.
 */
async function reachCancelReasons(order: Order): Promise<void> {
  await openTopic(order, 'Cancel order');
  await screen.findByText(/You can cancel your order/);
  press(screen.getByRole('button', { name: 'Cancel order' }));
  await pressShown('Yes, please cancel');
}

/**
 * Expects exactly one escalation in total, so it suits a test that contacts support once.
 */
async function textWithUs(): Promise<unknown[]> {
  await pressShown('Text with us');
  await waitFor(() => expect(bodiesOf('/self-service/escalation')).toHaveLength(1));
  return bodiesOf('/self-service/escalation');
}

test('a switch to delivery charges the card once for the tip', async () => {
  const order = await reachTip();
  press('25%');
  // A quick correction counts, and a double tap doesn't take the choice off again.
  fireEvent.press(screen.getByText('Custom'));
  tapAgain('Custom');
  fireEvent.changeText(await screen.findByPlaceholderText('Enter custom tip'), '30.5');
  await screen.findByDisplayValue('30.5');
  // What is typed isn't taken over until the keyboard closes: the field already has 30.5 while the
  // amount still reads $0.00. Closing it brings the question about the high tip.
  expect(screen.getByTestId('tip_amount_text')).toHaveTextContent('$0.00');
  act(() => playKeyboard(0));
  await screen.findByText('Are you sure you want to tip $30.5?');
  press('close_button');
  await pressShown('Update');
  const button = await screen.findByText('Yes, update');
  // The second press follows without waiting, so it lands before the first submission is done. One
  // request body and one charge of 3050 cents, the $30.50 of the tip, show that it had no effect.
  press(button);
  press(button);
  await screen.findByText(UPDATED);
  // The back button must not leave the result page, which is still the last page below.
  pressBackButton();

  expect(bodiesOf(SUBMIT)).toMatchObject([
    {
      order_id: order.id,
      dining_option: 'DELIVERY',
      tip_type_v2: 'CUSTOM',
      tip_type_value: null,
      tip_amount: 30.5,
      address: { id: homeOfMaya.id },
      payment: { payment_method: 'CREDIT_CARD', credit_card_id: 'card-maya', apple_pay_token: null },
    },
  ]);
  expect([charges(), order.diningOption, pages().at(-1)]).toEqual([
    [[3050, 'CREDIT_CARD']],
    'DELIVERY',
    'ConfirmUpdateResult',
  ]);
  expect(eventsNamed('Self_Service_Completed')).toMatchObject([
    { Self_Service_Sub_Issues: 'Switch To Delivery', Self_Service_Additional_Amount: '+$30.50' },
  ]);
  // The app's own list changes only after it has been loaded again, hence the wait.
  await waitFor(() => expect(listed(order)?.dining_option).toBe('DELIVERY'));
});

test('a closed pay sheet sends nothing, and a paid switch stays a success when a reload fails', async () => {
  const order = await reachTip({ payment: { method: 'APPLE_PAY', cardId: null, info: 'Apple Pay' } });
  press('Update');
  await pressShown('Yes, update');
  (await openPaySheet()).cancel();
  await settle();
  expect(bodiesOf(SUBMIT)).toEqual([]);

  // Only the loading of addresses is made to fail, so the payment goes through and the error comes
  // after the order has changed.
  backend.faults.add('GET /session/address', rejection('UNKNOWN'));
  press('Yes, update');
  const sheet = await openPaySheet();
  sheet.pay();
  await screen.findByText(UPDATED);
  await settle();
  expect(charges()).toEqual([[866, 'APPLE_PAY']]);
  // toMatchObject compares the length of arrays too, so the sheet was completed exactly once.
  expect(sheet.completions).toMatchObject([{ result: { clientSecret: expect.any(String) } }]);
  expect(pages().at(-1)).toBe('ConfirmUpdateResult');
  expect(screen.queryByText(/please try again later/)).toBeNull();
  screen.getByText(UPDATED);
  expect(listed(order)?.dining_option).toBe('DELIVERY');
});

test.each<[path: string, reach: () => Promise<unknown>]>([
  [SUBMIT, confirmPickup],
  [CHANGE_INFO, confirmNewUnit],
])('no failed reload is told over the success of %s', async (path, reach) => {
  await reach();
  // Home, on which the page was opened, tells its own errors while it first loads.
  await waitFor(() => expect(requestsTo('/app-store-rating')).toHaveLength(1));
  await settle();
  // The submission gets one normal answer, and the second fault refuses the other requests. So the
  // change succeeds and whatever is loaded after it fails.
  backend.faults.add(path, { slow: 0 }, 1);
  backend.faults.add('*', 'refused');
  press('Yes, update');
  await screen.findByText(UPDATED);
  await settle();
  expect(screen.queryByTestId('error_message')).toBeNull();
});

test('restaurants that don’t load for an order’s new address aren’t told over its success', async () => {
  const order = placeOrder(backend, { isPickup: true });
  await signInAs('maya', { at: homeOfMaya });
  // The restaurants are loaded before support opens, so the app has a list to renew once the order
  // gets another address.
  await openLoadedTab();
  act(() => Navigation.switch('Support', { orderId: order.id }));
  await pressTopic('Edit order');
  await pressShown('Switch to delivery');
  press(await screen.findByTestId('delivery_button'));
  await pressShown('Work');
  press('Update');
  await screen.findByText('Enter tip amount');
  press('Update');
  const confirm = await screen.findByText('Yes, update');
  // Added only when the last button is there, so the steps up to it load normally.
  backend.faults.add('GET /restaurant', { status: 500 });
  const before = requestsTo('GET /restaurant').length;
  press(confirm);
  await screen.findByText(UPDATED);
  await settle();
  // Proves that a failing request was sent; without it, the missing error message would prove
  // nothing.
  expect(requestsTo('GET /restaurant').length).toBeGreaterThan(before);
  expect(screen.queryByTestId('error_message')).toBeNull();
});

test('an address without a zip code is asked for it, and the switch goes on', async () => {
  addressesOwnedBy('user-maya', backend).forEach((address) => (address.zip_code = null));
  await switchToDelivery();
  fireEvent.changeText(await screen.findByPlaceholderText('Enter your zip code'), '07930');
  await screen.findByDisplayValue('07930');
  press('Update');
  await screen.findByText('Enter tip amount');
  // The tip page directly follows the page of the switch, so the zip code was asked for without a
  // page of its own.
  expect(pages().slice(-2)).toEqual(['ChangeOrderDiningOption', 'SupportChangeTip']);
});

test('an expired card is not charged, but replaced by one from the payment list', async () => {
  await reachTip({ payment: { method: 'CREDIT_CARD', cardId: 'card-maya-expired', info: 'Amex - 0005' } });
  press('Update');
  await screen.findByText(/Expired/);
  // With an expired card this press leads to the payment list instead of submitting, which is why
  // the single body at the end has the new card.
  press('Yes, update');
  await pressShown('Visa - 4242');
  await settle();
  press('done');
  await waitFor(() => expect(pages().at(-1)).toBe('ConfirmUpdate'));
  expect(screen.queryByText(/Expired/)).toBeNull();
  press('Yes, update');
  await screen.findByText(UPDATED);
  expect(bodiesOf(SUBMIT)).toMatchObject([{ payment: { credit_card_id: 'card-maya' } }]);
});

test('a switch to pickup needs no wallet, sends no abandoned tip, and moves the app to the kitchen', async () => {
  // A pickup must not depend on the wallet, so an error in its readiness may not stop the switch.
  walletStandIn.readiness = new Error('No wallet service');
  const order = await confirmPickup();
  // Leaves a tip of 9 in the state, like one entered for a delivery and then given up. The body
  // must still have null for it.
  await run(
    supportActions.updateTip({ tipSummary: { tip_amount: 9, tip_type_v2: 'CUSTOM', tip_type_value: null } }),
  );
  press('Yes, update');
  await screen.findByText(UPDATED);
  await settle();
  expect(bodiesOf(SUBMIT)).toMatchObject([
    { dining_option: 'PICKUP', tip_amount: null, address: null, payment: null },
  ]);
  const { main, rlp } = getRootState().app;
  expect([order.address, main.currentHdrItem?.id, rlp.diningOption]).toEqual([null, 'harborside', 'PICKUP']);
});

test('a changed price is reviewed on the open page', async () => {
  const order = await confirmPickup();
  // Alters the backend's order after the app has shown its preview, so the submission meets
  // another price. The tip of 700 cents then appears as -$7.00 in the review.
  order.amounts = { ...order.amounts, tip: 700 };
  press('Yes, update');
  await pressShown('Review changes');
  await screen.findAllByText('-$7.00');
  press('Yes, update');
  await screen.findByText(UPDATED);
});

test('other delivery information reaches the order', async () => {
  const order = await confirmNewUnit();
  press('Yes, update');
  await screen.findByText(UPDATED);
  expect(order.address).toMatchObject({ id: homeOfMaya.id, unit_number_or_company: 'Apt 7' });
  // A new unit for a saved address isn't logged as an added address.
  expect(eventsNamed('Address_Added')).toEqual([]);
});

test.each([
  [SUBMIT, 'UNABLE_TO_MAKE_ORDER_UPDATE', 'CHANGE_DINING_OPTION_CUT_OFF_LIMIT', 'SWITCH_TO_PICKUP'],
  [SUBMIT, 'PAYMENT_FAILED', 'CHANGE_DINING_OPTION', 'SWITCH_TO_PICKUP'],
  [CHANGE_INFO, 'UNABLE_TO_MAKE_ORDER_UPDATE', 'CHANGE_DELIVERY_INFO_CUT_OFF_LIMIT', 'CHANGE_DELIVERY_INFO'],
  [
    CHANGE_INFO,
    'IN_DELIVERY_ZONE_AND_NOT_IN_CONCERNED_HDR',
    'CHANGE_DELIVERY_INFO_UNSERVICEABLE_ADDRESS',
    'CHANGE_DELIVERY_INFO',
  ],
])('%s rejected with %s leads to a person', async (path, code, business_entrance, self_service_sub_type) => {
  // The path also decides the way there: SUBMIT belongs to the switch of the dining option,
  // CHANGE_INFO to the delivery information.
  const order = await (path === SUBMIT ? confirmPickup() : confirmNewUnit());
  backend.faults.add(path, rejection(code));
  press('Yes, update');
  expect(await textWithUs()).toMatchObject([
    { order_id: order.id, self_service_type: 'EDIT_ORDER', business_entrance, self_service_sub_type },
  ]);
});

test('a result that the app doesn’t know leaves a page without texts', async () => {
  await signInAs('maya');
  // The cast gets a type past the compiler that the page has no texts for. The button to text
  // support must work all the same.
  openPage('ConfirmUpdateResult', { type: 8 as 0 });
  expect(await screen.findByText('Text with us')).toBeEnabled();
  expect(screen.queryByRole('heading', { name: /order/ })).toBeNull();
});

test('an order with alcohol can’t be left at the door', async () => {
  const order = placeOrder(backend, { isPickup: true });
  // Set on the backend's order before support opens, so the app loads it with the alcohol in it.
  order.lines[0].isAlcohol = true;
  await openTopic(order, 'Edit order');
  await pressShown('Switch to delivery');
  press(await screen.findByTestId('delivery_button'));
  await screen.findByText('Home');
  press('Update');
  await screen.findByText(/valid 21\+ ID/);
  // No way of handing over is accepted silently: Update waits until "Meet at door" is chosen.
  expect(screen.getByText('Update')).toBeDisabled();
  press('Meet at door');
  await waitFor(() => expect(screen.getByText('Update')).toBeEnabled());
});

test('a change outlives a landing above it, and takes no response that is meant for another order', async () => {
  const order = await openEdit('Change delivery information');
  await screen.findByText('Home');
  // Taken before the route is reset, so that the same change can be put back into the state
  // without its earlier pages.
  const data = state().activeOrderData;
  if (!data) throw new Error('No order is under change');
  act(() => Navigation.resetRoute('Terms'));
  await settle();
  dispatch(supportActions.setActiveOrderData(data));
  act(() => Navigation.switch('ChangeDeliveryAddress'));
  act(() => Navigation.switch('Support'));
  await settle();
  act(Navigation.goBack);
  // The landing above clears its route parameters when it is left. The change beneath must keep
  // its order and its three addresses.
  await waitFor(() => expect(state().routeParams).toBeNull());
  expect(state()).toMatchObject({ activeOrderData: data, addressList: { length: 3 } });

  act(() => Navigation.resetRoute('Terms'));
  // Not awaited yet: the order under change is replaced while the list for the first one is on its
  // way. The late response then belongs to another order, so addressList stays null.
  const late = run(supportActions.getDeliveryList(order.id));
  dispatch(supportActions.setActiveOrderData({ ...data, order_id: 'another' }));
  await late;
  expect(state().addressList).toBeNull();
});

test('support above a change can go on with it, or leave it as it was', async () => {
  await openEdit('Change delivery information');
  await screen.findByText('Home');
  const data = state().activeOrderData;
  if (!data) throw new Error('No order is under change');
  act(() => Navigation.resetRoute('Terms'));
  await settle();
  // As from the tracking page, without a landing beneath.
  dispatch(supportActions.setActiveOrderData(data));
  act(() => Navigation.switch('ChangeDeliveryAddress'));
  await screen.findByText('Home');

  act(() => Navigation.switch('Support', { orderId: data.order_id }));
  await pressTopic('Edit order');
  await screen.findByText('Modify order items');
  act(Navigation.goBack);
  await settle();
  // Opening the edit page from the upper landing and going back must leave the change beneath
  // exactly as it was.
  expect(state().activeOrderData).toEqual(data);

  await pressTopic('Edit order');
  await pressShown('Change delivery information');
  // Going on with the change returns to the page that was already open: the landing is gone from
  // the stack, and there is no second address page.
  await waitFor(() => expect(pages()).toEqual(['Terms', 'ChangeDeliveryAddress']));
  await settle();
  await screen.findByText('Home');
});

test('an address of another kitchen offers to cancel, without asking for reasons', async () => {
  const order = await openEdit('Change delivery information');
  await pressShown('215 Ferry Street');
  await screen.findByText(/associated with another Tolvik location/);
  press('Cancel order');
  await pressShown('Yes, please cancel');
  await screen.findByText(/Your order has been canceled/);
  // The reason is known from the address, so its code is sent without the survey having been
  // shown.
  expect(bodiesOf(`/v3/order/${order.id}/cancel`)).toEqual([
    { cancel_order_survey: { codes: ['WRONG_HDR'], other_code_detail: null }, self_service_request: true },
  ]);
});

test('"Other" needs a text, and a cancellation that comes too late leads to a person', async () => {
  const order = placeOrder(backend);
  await reachCancelReasons(order);
  // "OTHER" is chosen first, yet the body lists it last, so the codes don't follow the order of
  // the presses. The submit button stays disabled until the text is filled in, and that text is
  // sent with its spaces.
  press(await screen.findByTestId('OTHER'));
  press('WAIT_TOO_LONG');
  await screen.findByTestId('submit_button_disabled');
  fireEvent.changeText(screen.getByTestId('other_reason_input'), ' Guests left ');
  // Six minutes pass on the backend's clock between opening the reasons and submitting, which is
  // too late for it to cancel. The order therefore goes on, with stoppedAs still null.
  backend.clock.advance(6 * 60_000);
  press(await screen.findByTestId('submit_button'));
  await screen.findByText('Unable to cancel');
  expect(bodiesOf(`/v3/order/${order.id}/cancel`)).toMatchObject([
    { cancel_order_survey: { codes: ['WAIT_TOO_LONG', 'OTHER'], other_code_detail: ' Guests left ' } },
  ]);
  expect(await textWithUs()).toMatchObject([
    { business_entrance: 'CANCEL_ORDER', order_number: order.number },
  ]);
  expect(order.stoppedAs).toBeNull();
});

test.each<[path: string, reach: () => Promise<unknown>]>([
  [CHANGE_INFO, confirmNewUnit],
  [SUBMIT, confirmPickup],
])('who has left the change when %s rejects it is followed by no page', async (path, reach) => {
  await reach();
  // The rejection is held back until respond() is called, which leaves time to walk back to the
  // landing first. The error message still appears there, but no page may open on top.
  const respond = backend.faults.hold(path, { status: 400, body: { error_code: 'DELIVERY_ZONE_NOT_FOUND' } });
  await pressShown('Yes, update');
  await waitFor(() => expect(requestsTo(path)).toHaveLength(1));
  while (pages().at(-1) !== 'Support') act(Navigation.goBack);
  respond();
  await screen.findByTestId('error_message');
  expect(pages()).toEqual(['HomePage', 'Support']);
});

test('delivery information whose response was lost was changed', async () => {
  await confirmNewUnit();
  // The backend makes the change and only then answers with an error, for one request. The app
  // must find out that the change was made, and show the success.
  backend.faults.add(CHANGE_INFO, { afterwards: { status: 500, body: {} } }, 1);
  press('Yes, update');
  await screen.findByText(UPDATED);
});

test.each<[path: string, reach: () => Promise<unknown>, entrance: string]>([
  [SUBMIT, confirmPickup, 'CHANGE_DINING_OPTION_MULTIPLE_CHANGES'],
  [CHANGE_INFO, confirmNewUnit, 'CHANGE_DELIVERY_INFO_MULTIPLE_CHANGES'],
])('%s isn’t told as a success when the order was changed before', async (path, reach, business_entrance) => {
  await reach();
  // The answer is marked as a repeat, so the app can't tell whether this change is the one that
  // was made. It leads to a person, and no completion is logged.
  backend.faults.add(path, 'repeated', 1);
  press('Yes, update');
  expect(await textWithUs()).toMatchObject([{ business_entrance }]);
  expect(eventsNamed('Self_Service_Completed')).toEqual([]);
});

// Each row pairs a request with the steps that send it. The last one is wrapped in a function, so
// its order is placed when the test runs and not when the table is built.
test.each<[path: string, press: () => Promise<unknown>]>([
  ['/self-service/active-order/change-dining-option/preview', switchToPickup],
  ['/tip/option', switchToDelivery],
  ['/self-service/active-order/location-check', chooseHome],
  ['/self-service/active-order/change-delivery-address/preview', enterNewUnit],
  ['/order/cancel-reason-survey', () => reachCancelReasons(placeOrder(backend))],
])('who goes back while %s is loading is followed by no page', async (path, pressButton) => {
  const respond = backend.faults.hold(path);
  await pressButton();
  // Going back only counts once the request is out. The stack is noted before the response is let
  // go, so a page that opened because of it would show as a difference.
  await waitFor(() => expect(requestsTo(path)).toHaveLength(1));
  act(Navigation.goBack);
  const stack = pages();
  respond();
  await settle();
  expect(pages()).toEqual(stack);
});
