import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { actionsOf, dispatch, getRootState } from '@/framework';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { playKeyboard } from '@/platform/native/keyboard.web';
import { walletStandIn } from '@/platform/native/wallet.web';
import { TolvikCartWebService } from '@/service/api/TolvikCartWebService';
import { TolvikCheckoutWebService } from '@/service/api/TolvikCheckoutWebService';
import { Navigation } from '@/service/Navigation';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { PromptConfig } from '@/shared/PromptConfig';
import { homeOfMaya } from '@backend/world/address/savedAddresses';
import { changeState, findRestaurantById } from '@backend/world/restaurant/restaurants';
import {
  bodiesOf,
  eventsNamed,
  pages,
  press,
  requestsTo,
  run,
  settle,
  setUpApp,
  signInAs,
  tapAgain,
} from '@test/app';
import { addDishes, leaveCart, openCheckout, rejection } from '@test/checkout';
import { letTimeLeap, returnAfter } from '@test/clock';
import { dishes } from '@test/dishes';
import { checkoutActions } from './index';

const backend = setUpApp();

const SUMMARY = '/v4/checkout';
const REFRESH = '/v4/checkout/refresh';
const TIP = '/v3/checkout/tip';
const SLOTS = '/checkout/schedule-time-slots';
const SLOT = '/checkout/schedule-time-slot';

const state = () => getRootState().app.checkout;

async function pressAndWait(target: string): Promise<void> {
  press(target);
  await settle();
}

async function chooseSlot(): Promise<void> {
  press('Schedule');
  press(await screen.findByText('1:30-2:00pm'));
  await pressAndWait('Select time');
}

/** The restaurant closes tonight, so that each load says another time until then. */
async function startAs(name: string): Promise<void> {
  changeState(findRestaurantById(backend, 'lemon-and-laurel'), 'open', backend.clock.now());
  await signInAs(name, { at: homeOfMaya });
  await addDishes();
}

describe('loading', () => {
  beforeEach(() => startAs('maya'));

  test('goes on when the wallet can’t be asked', async () => {
    await openCheckout();
    Navigation.goBack();
    await settle();
    walletStandIn.readiness = new Error('No wallet service');
    Navigation.switch('Checkout');
    await screen.findByTestId('CHECKOUT_PAGE');
    expect(state()).toMatchObject({ isSupportNativePay: false, payment_method: 'CREDIT_CARD' });
  });

  test('a refresh shows what the order holds now', async () => {
    await openCheckout();
    press('ORDER SUMMARY');
    await addDishes([dishes.hummus]);
    await run(checkoutActions.refreshCheckout());
    await screen.findByText('Hummus and Warm Pita');
  });

  test('a refresh that names no restaurants leaves the order as it is shown', async () => {
    await openCheckout();
    backend.faults.add(REFRESH, { status: 200, body: { cart_restaurants: null } });
    await run(checkoutActions.refreshCheckout());
    await screen.findByTestId('CHECKOUT_PAGE');
    expect(state().checkoutData?.cart_restaurants).toHaveLength(1);
  });

  test('without a connection offers to try again', async () => {
    backend.faults.add(SUMMARY, 'refused', 1);
    await leaveCart();
    press(await screen.findByTestId('Network_Error_Refresh_Button'));
    await screen.findByTestId('CHECKOUT_PAGE');
    expect(pages()).toEqual(['HomePage', 'ShopCart', 'Checkout']);
    expect(eventsNamed('Checkout_Final_Review_Viewed')).toHaveLength(1);
  });

  test.each([
    ['fails', { status: 500 }],
    ['lacks the prices', { status: 200, body: { cart_restaurants: [] } }],
  ])('offers to try again when the summary %s', async (_name, fault) => {
    backend.faults.add(SUMMARY, fault, 1);
    await leaveCart();
    press(await screen.findByTestId('try_again_button'));
    await screen.findByTestId('CHECKOUT_PAGE');
  });

  test('shows an order of which the backend leaves out the lists', async () => {
    await openCheckout();
    const { checkoutData } = state();
    const body = { ...checkoutData, cart_restaurants: null, tip_options: [{ tip_type: 'NONE' }] };
    backend.faults.add(SUMMARY, { status: 200, body }, 1);
    await run(checkoutActions.getCheckoutData());
    screen.getByTestId('CHECKOUT_PAGE');
    const restaurants = checkoutData?.cart_restaurants.map((one) => ({ ...one, cart_items: null }));
    backend.faults.add(SUMMARY, { status: 200, body: { ...body, cart_restaurants: restaurants } }, 1);
    await run(checkoutActions.getCheckoutData());
    screen.getByTestId('CHECKOUT_PAGE');
  });

  test('leaves nothing behind when the page is closed before the summary arrives', async () => {
    const respond = backend.faults.hold(SUMMARY);
    await leaveCart();
    await waitFor(() => expect(requestsTo(SUMMARY)).toHaveLength(1));
    act(() => Navigation.goBack());
    await waitFor(() => expect(pages()).toEqual(['HomePage', 'ShopCart']));
    respond();
    await settle();
    DeviceEvents.emit(EventKeysConfig.REFRESH_MEMBERSHIP_STATUS);
    await settle();
    expect(state()).toMatchObject({ checkoutData: null, credit_card: null });
    expect([requestsTo(SUMMARY).length, eventsNamed('Checkout_Final_Review_Viewed')]).toEqual([1, []]);
  });

  test('is repeated in short after a minute, and in full after a minute in the background', async () => {
    letTimeLeap();
    await openCheckout();
    for (const refreshes of [0, 1]) {
      await act(() => jest.advanceTimersByTimeAsync(30_000));
      await settle();
      expect(requestsTo(REFRESH)).toHaveLength(refreshes);
    }
    for (const minutes of [0.9, 1]) {
      returnAfter(minutes);
      await settle();
    }
    expect([requestsTo(REFRESH).length, requestsTo(SUMMARY).length]).toEqual([2, 2]);
    // On a busy machine the minute may have changed since, and the estimate with it.
    const estimates = eventsNamed('Checkout_Time_Estimate_Viewed').map((event) => event.Delivery_Time_Lower);
    expect(estimates.length).toBeGreaterThan(0);
    expect(estimates).toEqual([...new Set(estimates)]);
  });

  test('keeps the prices of the last refresh when an earlier one responds after it', async () => {
    await openCheckout();
    const { checkoutData } = state();
    const respond = backend.faults.hold(REFRESH, {
      status: 200,
      body: { price_summary: { ...checkoutData?.price_summary, total: 1, formatted_total: '$1.00' } },
    });
    dispatch(checkoutActions.refreshCheckout());
    await waitFor(() => expect(backend.faults.isPlanned(REFRESH)).toBe(false));
    await run(checkoutActions.refreshCheckout());
    respond();
    await settle();
    expect(state().checkoutData?.price_summary).toEqual(checkoutData?.price_summary);
  });

  test('keeps the card that was chosen in this visit', async () => {
    await openCheckout();
    dispatch(checkoutActions.updatePayment({ creditCardId: 'other', paymentMethod: 'CREDIT_CARD' }));
    await run(checkoutActions.getCheckoutData({}));
    expect(state().credit_card?.id).toBe('other');
  });

  test('keeps the wallet that was chosen while it was under way', async () => {
    await openCheckout();
    const respond = backend.faults.holdResponse(SUMMARY);
    dispatch(checkoutActions.getCheckoutData({ hideLoading: true }));
    await waitFor(() => expect(backend.faults.isPlanned(SUMMARY)).toBe(false));
    press('edit payment text');
    press(await screen.findByText('Apple Pay'));
    press('done');
    await settle(1);
    respond();
    await settle();
    expect(state()).toMatchObject({ payment_method: 'APPLE_PAY', credit_card: null });
  });

  test.each([
    ['address', () => press('118 Ropewalk Street')],
    [
      'dining option',
      () =>
        dispatch(actionsOf('shopCart').updateDiningOption({ diningOption: 'PICKUP', source: 'Checkout' })),
    ],
  ])('says so when it fails after a change of %s', async (_name, change) => {
    await openCheckout();
    await run(checkoutActions.onAddressList());
    await screen.findByTestId('118 Ropewalk Street');
    await settle();
    backend.faults.add(SUMMARY, { status: 500 }, 1);
    act(change);
    await screen.findByText(PromptConfig.INTERNAL_ERROR);
    expect(pages()).toEqual(['HomePage', 'ShopCart', 'Checkout']);
  });

  test('names another card once the chosen one was deleted in the account', async () => {
    await openCheckout();
    press('edit payment text');
    press(await screen.findByText('Visa - 0002'));
    press('done');
    await settle();
    act(() => Navigation.switch('AccountPayment', {}));
    await settle();
    await run(actionsOf('payment').deleteCreditCard('card-maya-declined'));
    act(Navigation.goBack);
    await screen.findByText('Visa - 4242');
  });
});

describe('the tip', () => {
  beforeEach(async () => {
    await startAs('maya');
    await openCheckout();
  });

  async function typeTip(amount: string): Promise<void> {
    await pressAndWait('custom tip button');
    act(() => playKeyboard(300));
    fireEvent.changeText(screen.getByPlaceholderText('Enter new custom tip'), amount);
  }

  test('is taken back by a second tap', async () => {
    await pressAndWait('20% tip button');
    screen.getByText('Place order — $4.35');
    await pressAndWait('20% tip button');
    expect(bodiesOf(TIP)).toEqual([
      { tip_type: 'PERCENTAGE', tip_type_value: 20, tip_amount: null },
      { tip_type: null, tip_type_value: null, tip_amount: null },
    ]);
  });

  test('stays when a double tap chooses it', async () => {
    await pressAndWait('20% tip button');
    tapAgain('20% tip button');
    await settle();
    screen.getByText('Place order — $4.35');
    expect(bodiesOf(TIP)).toHaveLength(1);
  });

  test('comes off at the first tap, also when a reload has brought it', async () => {
    await TolvikCheckoutWebService.updateTipV3({
      tip_type: 'PERCENTAGE',
      tip_type_value: 20,
      tip_amount: null,
    });
    await run(checkoutActions.getCheckoutData());
    await pressAndWait('20% tip button');
    expect(bodiesOf(TIP).at(-1)).toEqual({ tip_type: null, tip_type_value: null, tip_amount: null });
  });

  test('stays as it was when the backend doesn’t take the new one', async () => {
    backend.faults.add(TIP, { status: 500 }, 1);
    await pressAndWait('20% tip button');
    expect(screen.getByTestId('15% tip button')).toBeChecked();
    await pressAndWait('20% tip button');
    expect(screen.getByTestId('20% tip button')).toBeChecked();
  });

  test.each([
    ['10', false],
    ['10.01', true],
  ])('of %s that is being typed is sent before any order', async (amount, isGenerous) => {
    await typeTip(amount);
    await pressAndWait('place_order_button');
    expect(bodiesOf(TIP)).toEqual([
      { tip_type: 'CUSTOM', tip_type_value: null, tip_amount: 0 },
      { tip_type: 'CUSTOM', tip_type_value: null, tip_amount: Number(amount) },
    ]);
    expect(requestsTo('/v8/checkout/order/check')).toEqual([]);
    expect(!!screen.queryByTestId('GENEROUS_TIP_HOPUP')).toBe(isGenerous);
  });

  test('is sent once and leaves the promo dialog alone, though its field was opened again', async () => {
    await typeTip('20');
    await pressAndWait('place_order_button');
    press(await screen.findByTestId('close_button'));
    await settle();
    press('tip_amount_on_checkout_page');
    expect(screen.getByPlaceholderText('Enter new custom tip')).toHaveProp('autoFocus', true);
    press('add_promo_on_checkout_page');
    fireEvent.changeText(await screen.findByTestId('enter_your_code_on_add_promo_hopup'), 'WELCOME5');
    act(() => playKeyboard(300));
    await pressAndWait('apply_button_on_add_promo_hopup');
    await screen.findByText('Your promo code has been applied');
    expect(bodiesOf(TIP)).toHaveLength(2);
    expect(pages()).toEqual(['HomePage', 'ShopCart', 'Checkout']);
  });

  test('that was being typed is sent when a dialog opens', async () => {
    await typeTip('2');
    press('add_promo_on_checkout_page');
    await screen.findByTestId('ADD_PROMO_HOPUP');
    // The phone hides the keyboard of a page that has been covered.
    act(() => playKeyboard(0));
    await settle();
    expect(bodiesOf(TIP).at(-1)).toMatchObject({ tip_type: 'CUSTOM', tip_amount: 2 });
  });
});

test.each<[string, string, () => Promise<void>]>([
  ['a tip', TIP, async () => press('20% tip button')],
  ['a time', SLOT, chooseSlot],
])('who goes back while %s is being saved sees no error', async (_name, path, change) => {
  await startAs('maya');
  await openCheckout();
  const respond = backend.faults.hold(path, { status: 500 });
  void change();
  await waitFor(() => expect(requestsTo(path)).toHaveLength(1));
  const stack = pages();
  act(Navigation.goBack);
  respond();
  await settle();
  expect(pages()).toEqual(stack.slice(0, -1));
  expect(screen.queryByText(PromptConfig.INTERNAL_ERROR)).toBeNull();
});

test('a promo code that was removed is not applied automatically again', async () => {
  await startAs('maya');
  await openCheckout();
  press('add_promo_on_checkout_page');
  fireEvent.changeText(await screen.findByTestId('enter_your_code_on_add_promo_hopup'), 'WELCOME5');
  press('apply_button_on_add_promo_hopup');
  await screen.findByText('Your promo code has been applied');
  expect(pages().at(-1)).toBe('Checkout');
  press('Remove promo code');
  await settle();
  await run(checkoutActions.getCheckoutData({ firstEnter: true }));

  const asked = requestsTo(SUMMARY).map(({ query }) => query.need_auto_apply_promotion_code);
  expect(asked).toEqual(['true', 'false', 'false', 'false']);
  expect([eventsNamed('Add_Promo').length, eventsNamed('Remove_Promo').length]).toEqual([1, 1]);
});

test('a new promo code is reported by the load that overtakes its own', async () => {
  await startAs('maya');
  await openCheckout();
  await TolvikCartWebService.applyPromotion({ code: 'WELCOME5' });
  const respond = backend.faults.hold(SUMMARY);
  dispatch(checkoutActions.getCheckoutData({ sendPromoEvent: true }));
  await waitFor(() => expect(backend.faults.isPlanned(SUMMARY)).toBe(false));
  await run(checkoutActions.getCheckoutData());
  respond();
  await screen.findByText('Your promo code has been applied');
  await run(checkoutActions.getCheckoutData());
  expect(eventsNamed('Add_Promo')).toHaveLength(1);
});

test('a pickup location that is chosen at the checkout becomes the order’s', async () => {
  await startAs('maya');
  await openCheckout();
  await run(checkoutActions.switchPickAddress());
  press(await screen.findByTestId('Lantern Square_hdr_select_button'));
  await waitFor(() =>
    expect(screen.getByTestId('switch_pickup_address_on_checkout_page')).toHaveTextContent(/Lantern Square/),
  );
});

test('an address that is chosen at the checkout of a pickup makes it a delivery', async () => {
  await signInAs('maya', { at: homeOfMaya });
  await addDishes(undefined, 'PICKUP');
  await openCheckout();
  await run(checkoutActions.switchPickAddress());
  press(await screen.findByTestId('delivery_button'));
  press(await screen.findByText(/118 Ropewalk/));
  await waitFor(() =>
    expect(screen.getByTestId('edit_address_on_checkout_page')).toHaveTextContent(/118 Ropewalk/),
  );
  await settle();
  // The reload has brought the usual tip for deliveries.
  await pressAndWait('15% tip button');
  expect(bodiesOf(TIP)).toEqual([{ tip_type: null, tip_type_value: null, tip_amount: null }]);
});

test('the membership is offered before the first paid Fast Pass only', async () => {
  await signInAs('jonas', { at: { ...homeOfMaya, id: null } });
  await addDishes();
  await leaveCart();
  await settle();
  Navigation.switch('Checkout');
  press(await screen.findByText('Fast Pass (+$2.99)'));
  press(await screen.findByText('Skip for now'));
  await waitFor(() => expect(screen.getByTestId('fast_pass_selection_on_checkout_page')).toBeChecked());
  await pressAndWait('Standard');
  await pressAndWait('Fast Pass (+$2.99)');
  expect(bodiesOf('/checkout/fast-pass')).toEqual([true, false, true].map((fast_pass) => ({ fast_pass })));
});

describe('scheduling', () => {
  beforeEach(async () => {
    await startAs('maya');
    await openCheckout();
  });

  test('shows the chosen slot, and says so when it has gone', async () => {
    await chooseSlot();
    expect(bodiesOf(SLOT)).toEqual([
      { schedule_start_time: new Date(2026, 4, 12, 13, 30), schedule_end_time: new Date(2026, 4, 12, 14) },
    ]);
    expect(screen.getByTestId('schedule_time_selection_on_checkout_page')).toHaveTextContent(/1:30-2:00pm/);

    backend.clock.advance(45 * 60_000);
    press('place_order_button');
    press(await screen.findByText('Select another time'));
    await screen.findByText('2:00-2:30pm');
    await settle();
    expect(pages().slice(-2)).toEqual(['Checkout', 'ScheduleTimeSlots']);
    expect(requestsTo('/v3/checkout/order')).toEqual([]);
  });

  test('stays on a fresh list when the slot is taken meanwhile', async () => {
    backend.faults.add(SLOT, rejection('TIME_SLOT_NO_LONGER_AVAILABLE'));
    await chooseSlot();
    screen.getByText(PromptConfig.TIME_SLOT_NO_LONGER_AVAILABLE_TITLE);
    expect(pages().slice(-2)).toEqual(['ScheduleTimeSlots', 'Modal']);
    expect(requestsTo(SLOTS)).toHaveLength(2);
    expect(eventsNamed('Error_Message_Shown')).toMatchObject([
      { Error_Name: 'Time Slot Unavailable', Screen_Name: 'Time Slot Page' },
    ]);
  });

  test('a time that comes without its start costs none of the others', async () => {
    const list = await TolvikCheckoutWebService.listScheduleTimeSlot();
    const time_slots = list.time_slots!.map((slot, at) => (at === 0 ? { ...slot, start_time: null } : slot));
    backend.faults.add(SLOTS, { status: 200, body: { ...list, time_slots } });
    press('Schedule');
    await screen.findByText('2:00-2:30pm');
  });

  test('returns to the checkout when there is no list', async () => {
    backend.faults.add(SLOTS, { status: 500 });
    press('Schedule');
    press(await screen.findByText(/scheduling times are unavailable/));
    await waitFor(() => expect(pages().at(-1)).toBe('Checkout'));
  });
});

describe('what is ordered is what is shown', () => {
  const lost = { afterwards: { status: 500, body: {} } };
  const ordered = () => requestsTo('/v3/checkout/order').length;

  beforeEach(async () => {
    await startAs('maya');
    await openCheckout();
  });

  async function chooseAddress(): Promise<void> {
    await run(checkoutActions.onAddressList());
    press(await screen.findByText(/118 Ropewalk/));
  }

  async function choosePickup(): Promise<void> {
    await run(checkoutActions.switchPickAddress());
    press(await screen.findByTestId('Lantern Square_hdr_select_button'));
  }

  async function applyCode(): Promise<void> {
    press('add_promo_on_checkout_page');
    fireEvent.changeText(await screen.findByTestId('enter_your_code_on_add_promo_hopup'), 'WELCOME5');
    press('apply_button_on_add_promo_hopup');
  }

  test.each([
    ['time', SLOT, chooseSlot, 'schedule_time_selection_on_checkout_page', /1:30-2:00pm/],
    ['address', '/address-change', chooseAddress, 'edit_address_on_checkout_page', /118 Ropewalk/],
    ['location', '/address-change', choosePickup, 'switch_pickup_address_on_checkout_page', /Lantern Square/],
    ['tip', TIP, async () => press('20% tip button'), 'place_order_button', /\$4\.35/],
    ['code', '/cart/promotion', applyCode, 'place_order_button', /\$0/],
  ])('after the response to another %s was lost', async (_name, path, change, target, text) => {
    backend.faults.add(path, lost, 1);
    await change();
    await waitFor(() => expect(requestsTo(path)).toHaveLength(1));
    act(() => Navigation.switch('Checkout'));
    await waitFor(() => expect(screen.getByTestId(target)).toHaveTextContent(text));
  });

  test('while the address is loaded whose response was lost', async () => {
    backend.faults.add('/address-change', lost, 1);
    const respond = backend.faults.hold(SUMMARY);
    await chooseAddress();
    await waitFor(() => expect(backend.faults.isPlanned(SUMMARY)).toBe(false));
    act(() => Navigation.switch('Checkout'));
    press('place_order_button');
    respond();
    await settle();
    expect(ordered()).toBe(0);
    expect(screen.getByTestId('edit_address_on_checkout_page')).toHaveTextContent(/118 Ropewalk/);
  });

  test('also at the first press after a reload has failed', async () => {
    backend.clock.advance(60_000);
    backend.faults.add(SUMMARY, { status: 500 }, 1);
    await run(checkoutActions.getCheckoutData({ hideLoading: true }));
    await pressAndWait('place_order_button');
    await waitFor(() => expect(ordered()).toBe(1));
  });

  test('and is paid as shown, though the choice of a card was made unseen', async () => {
    const credit_card_id = state().credit_card?.id ?? null;
    await TolvikCheckoutWebService.updatePayment({ credit_card_id: null, payment_method: 'APPLE_PAY' });
    await run(checkoutActions.getCheckoutData());
    await TolvikCheckoutWebService.updatePayment({ credit_card_id, payment_method: 'CREDIT_CARD' });
    backend.faults.add(SUMMARY, { status: 500 }, 1);
    await run(checkoutActions.getCheckoutData({ hideLoading: true }));
    expect(state().payment_method).toBe('APPLE_PAY');
    await run(checkoutActions.checkPlaceOrder(true));
    expect([ordered(), state().payment_method]).toEqual([0, 'CREDIT_CARD']);
  });

  test('when the summary didn’t load after a change', async () => {
    backend.faults.add(SUMMARY, { status: 500 }, 1);
    await chooseSlot();
    await pressAndWait('place_order_button');
    const time = screen.getByTestId('schedule_time_selection_on_checkout_page');
    expect([ordered(), time]).toEqual([0, expect.anything()]);
    expect(time).toHaveTextContent(/1:30-2:00pm/);
    screen.getByText(/^Your order has been updated/);
    await pressAndWait('place_order_button');
    await waitFor(() => expect(ordered()).toBe(1));
  });
});
