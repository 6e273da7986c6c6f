import { act, screen, waitFor } from '@testing-library/react-native';
import { actionsOf, dispatch, getRootState, logger } from '@/framework';
import { LoginAction } from '@/module/login';
import { changeAppState } from '@/platform/native/appState.web';
import { pressBackButton } from '@/platform/native/hardwareBackButton.web';
import { walletStandIn } from '@/platform/native/wallet.web';
import { storage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import { experimentStandIn } from '@/platform/vendor/Experiment';
import { mParticleStandIn } from '@/platform/vendor/mParticleStandIn';
import type { HdrItemRecord } from '@/service/api/records/address';
import { TolvikCartWebService } from '@/service/api/TolvikCartWebService';
import { TolvikCheckoutWebService } from '@/service/api/TolvikCheckoutWebService';
import { Navigation } from '@/service/Navigation';
import { SessionService } from '@/service/SessionService';
import { PromptConfig } from '@/shared/PromptConfig';
import type { Fault, ResponseFault } from '@backend/faults';
import { sessionsOf } from '@backend/session';
import { chargesOf } from '@backend/world/account/charges';
import { addressOfOrganisation, organisations } from '@backend/world/address/organisations';
import { homeOfMaya } from '@backend/world/address/savedAddresses';
import { changeStock } from '@backend/world/menu/stock';
import { findOrder } from '@backend/world/order/orders';
import { changeState, findRestaurantById } from '@backend/world/restaurant/restaurants';
import {
  bodiesOf,
  eventsNamed,
  orderTo,
  pages,
  press,
  requestsTo,
  run,
  settle,
  setUpApp,
  signInAs,
} from '@test/app';
import { addDishes, openCheckout, openPaySheet, rejection, typeCard } from '@test/checkout';
import { holdIntervals, holdPhoneTime, passSeconds } from '@test/clock';
import { dishes } from '@test/dishes';
import { placeOrder as placeOtherOrder } from '@test/orders';
import { checkoutActions } from '../index';
import { announcedShortages } from '../ingredients';
import type { OrderProcessingParams, PlaceOrderCheckRecord } from '../type';

const backend = setUpApp();

const CHECK = '/v8/checkout/order/check';
const ORDER = '/v3/checkout/order';
const ACTIVE_ORDERS = '/order/general/active';
const CHECKOUT = ['HomePage', 'ShopCart', 'Checkout'];

const placeOrder = () => press('place_order_button');
const charged = () => chargesOf(backend).map(({ cents, method }) => [cents, method]);
const isAt = (...stack: string[]) => waitFor(() => expect(pages()).toEqual(stack));

async function payWith(method: string): Promise<void> {
  press('edit payment text');
  press(await screen.findByText(method));
  press('done');
  await isAt(...CHECKOUT);
  await settle();
}

async function openWallet() {
  await payWith('Apple Pay');
  press('apple_pay_place_order');
  return openPaySheet();
}

/** As on another phone of the customer. */
async function raiseTip(): Promise<void> {
  const tip = { tip_type: 'PERCENTAGE', tip_type_value: 20, tip_amount: null } as const;
  await TolvikCheckoutWebService.updateTipV3(tip);
  await run(checkoutActions.getCheckoutData({}));
}

/** The cover layer is gone when it no longer takes the back button. */
async function expectUsableCheckout(): Promise<void> {
  await waitFor(() => expect(pressBackButton()).toBe(false));
  expect(getRootState().app.checkout).toMatchObject({ checkLoading: false });
  expect(pages()).toEqual(CHECKOUT);
}

beforeEach(async () => {
  // It closes tonight, so that each load says another time until then.
  changeState(findRestaurantById(backend, 'lemon-and-laurel'), 'open', backend.clock.now());
  await signInAs('maya', { at: homeOfMaya });
});

describe('a delivery', () => {
  beforeEach(async () => {
    await addDishes();
    await openCheckout();
  });

  test('is charged to the card for the amount on the button', async () => {
    const range = getRootState().app.checkout.checkoutData?.current_eta_time_range;
    press('Place order — $3.66');
    await isAt('HomePage', 'OrderProcessing');

    expect(bodiesOf(CHECK)).toEqual([
      { payment_method: 'CREDIT_CARD', credit_card_id: 'card-maya', item_ids: null },
    ]);
    expect(bodiesOf(ORDER)).toEqual([
      {
        displayed_pre_check_out_eta_lower: range?.min_time,
        displayed_pre_check_out_eta_upper: range?.max_time,
        apple_pay_token: null,
        google_pay_token: null,
        credit_card_id: 'card-maya',
        payable: 3.66,
        credit: 12.5,
        gift_card: 0,
        tolvik_spot_credit: 0,
        tip_amount: 2.09,
        tip_type_v2: 'PERCENTAGE',
        tip_type_value: 15,
        item_ids: null,
      },
    ]);
    expect(charged()).toEqual([[366, 'CREDIT_CARD']]);
    expect(mParticleStandIn.commerceEvents.at(-1)).toMatchObject({
      transaction: { revenue: 3.66 },
      products: [{ name: 'Crisp Falafel Plate', price: 13.9, quantity: 1 }],
      attributes: {
        Payment_Method: 'Credit Card',
        Order_Type: 'On Demand',
        Delivery_Fee: 'False',
        Fee_Delivery_Amount: '3.99',
        Fee_Delivery_Discount: '3.99',
        Credit_Amount_Applied: '12.5',
      },
    });
    const addresses = storage.getObject<object>(StorageKey.ORDER_LIVE_ACTIVITIES_ADDRESS_INFO);
    expect(Navigation.currentRoute?.params).toEqual({
      orderId: Object.keys(addresses ?? {})[0],
      source: 'PLACE_ORDER',
    });
    await isAt('HomePage', 'OrderStatus');
  });

  test('is paid by the wallet, whose token stays out of the log', async () => {
    const sheet = await openWallet();
    sheet.pay();
    await isAt('HomePage', 'OrderProcessing');

    const [charge] = chargesOf(backend);
    expect([sheet.total, charge?.cents]).toEqual(['3.66', 366]);
    expect(bodiesOf(ORDER)).toMatchObject([{ apple_pay_token: charge?.walletToken, credit_card_id: null }]);
    expect(sheet.completions).toEqual([{ result: { clientSecret: charge?.clientSecret }, flag: false }]);
    expect(JSON.stringify(logger.collect())).not.toContain('pm_wallet');
  });

  test('is placed once, whatever happens while the backend is slow', async () => {
    const respond = backend.faults.hold(ORDER);
    placeOrder();
    await waitFor(() => expect(requestsTo(ORDER)).toHaveLength(1));
    dispatch(checkoutActions.checkPlaceOrder(true));
    expect(pressBackButton()).toBe(true);
    act(() => changeAppState('background'));
    act(() => changeAppState('active'));
    dispatch(checkoutActions.getCheckoutData({}));
    respond();
    await isAt('HomePage', 'OrderProcessing');
    await settle();
    expect([CHECK, ORDER, '/v4/checkout'].map((path) => requestsTo(path).length)).toEqual([1, 1, 1]);
  });

  test.each<[string, Fault]>([
    [CHECK, 'refused'],
    [CHECK, { status: 500 }],
    [ORDER, 'refused'],
    [ORDER, { status: 500 }],
  ])('can be ordered again after %s has failed with %j', async (path, fault) => {
    backend.faults.add(path, fault, 1);
    placeOrder();
    await settle();
    await expectUsableCheckout();
    placeOrder();
    await isAt('HomePage', 'OrderProcessing');
    expect(charged()).toHaveLength(1);
  });

  test.each(['cancel', 'fail'] as const)('is not sent after the pay sheet’s %s', async (end) => {
    (await openWallet())[end]();
    await expectUsableCheckout();
    expect(requestsTo(ORDER)).toEqual([]);
  });

  test('is not sent when its total has changed since the press', async () => {
    const respond = backend.faults.hold(CHECK);
    press('Place order — $3.66');
    await waitFor(() => expect(requestsTo(CHECK)).toHaveLength(1));
    await raiseTip();
    respond();
    await screen.findByText(PromptConfig.PRICE_CHANGED_TITLE);
    press('Okay');
    await settle();
    press('Place order — $4.35');
    await isAt('HomePage', 'OrderProcessing');
    expect(charged()).toEqual([[435, 'CREDIT_CARD']]);
  });

  test('fails the pay sheet once when the order fails', async () => {
    backend.faults.add(ORDER, { status: 500 });
    const sheet = await openWallet();
    sheet.pay();
    await expectUsableCheckout();
    expect(sheet.completions).toEqual([
      { result: { errorMessage: 'Failed to get client secret' }, flag: true },
    ]);
  });

  describe('whose response is lost', () => {
    const trackedOrder = async () => {
      await isAt('HomePage', 'OrderProcessing');
      const params = Navigation.currentRoute?.params as OrderProcessingParams;
      return findOrder(backend, params.orderId);
    };

    test.each<ResponseFault>([
      'refused',
      'broken',
      { status: 500 },
      { status: 504 },
      { status: 400, body: { error_code: 'CART_NOT_FOUND' } },
    ])('to %j is tracked, and not an older one like it', async (afterwards) => {
      const older = placeOtherOrder(backend);
      backend.faults.add(ORDER, { afterwards });
      placeOrder();
      expect((await trackedOrder()).id).not.toBe(older.id);
      expect([requestsTo(ORDER).length, charged().length]).toEqual([1, 1]);
      expect(mParticleStandIn.commerceEvents.at(-1)).toMatchObject({ transaction: { revenue: 3.66 } });
    });

    test('closes the pay sheet as paid, although the first lookup fails', async () => {
      const sheet = await openWallet();
      backend.faults.add(ORDER, { afterwards: 'refused' });
      backend.faults.add(ACTIVE_ORDERS, { status: 500 }, 1);
      sheet.pay();
      expect((await trackedOrder()).payment.method).toBe('APPLE_PAY');
      expect(sheet.completions).toEqual([{ result: { clientSecret: '' }, flag: true }]);
    });

    test('is not mistaken for an older order, nor for one from another phone', async () => {
      placeOtherOrder(backend);
      const sheet = await openWallet();
      placeOtherOrder(backend, { restaurantIds: ['blue-door-diner'] });
      placeOtherOrder(backend, {}, { diningOption: 'PICKUP' });
      backend.faults.add(ORDER, 'refused');
      sheet.pay();
      await screen.findByText(PromptConfig.NETWORK_ERROR);
      await expectUsableCheckout();
      expect(sheet.completions).toMatchObject([{ result: { errorMessage: expect.any(String) } }]);
    });

    function enterCode(): void {
      press('add_promo_on_checkout_page');
      dispatch(checkoutActions.applyPromotionCode('WELCOME5', () => {}));
    }

    async function leaveCartDuringLookup(): Promise<void> {
      const respond = backend.faults.hold(ACTIVE_ORDERS);
      Navigation.goBack();
      await waitFor(() => expect(backend.faults.isPlanned(ACTIVE_ORDERS)).toBe(false));
      Navigation.goBack();
      respond();
      await addDishes();
      await settle();
      Navigation.switch('ShopCart', {});
    }

    test.each([
      ['the next press', () => dispatch(checkoutActions.checkPlaceOrder(true))],
      ['the next refresh', () => dispatch(checkoutActions.refreshCheckout())],
      ['the return to the cart', Navigation.goBack],
      ['a promo code', enterCode],
      ['the Fast Pass', () => dispatch(checkoutActions.updateFastPass(true))],
      ['the way to the next cart', () => void addDishes().then(Navigation.goBack)],
      ['the next cart after the last was left too soon', () => void leaveCartDuringLookup()],
    ])('while the connection stays down is tracked at %s', async (_name, goOn) => {
      const sheet = await openWallet();
      backend.faults.add(ORDER, { afterwards: 'refused' });
      backend.faults.add(ACTIVE_ORDERS, 'refused');
      sheet.pay();
      await screen.findByText(PromptConfig.NETWORK_ERROR);
      await expectUsableCheckout();
      backend.faults.clear();
      act(goOn);
      await trackedOrder();
      expect([requestsTo(ORDER).length, sheet.completions.length]).toEqual([1, 1]);
    });

    test.each([
      ['the next press', placeOrder],
      ['the return to the cart', Navigation.goBack],
    ])('is tracked after the login that %s has asked for', async (_name, goOn) => {
      backend.faults.add(ORDER, { afterwards: { status: 500, body: {} } });
      backend.faults.add(ACTIVE_ORDERS, 'refused');
      placeOrder();
      await screen.findByText(PromptConfig.NETWORK_ERROR);
      await expectUsableCheckout();
      backend.faults.clear();
      sessionsOf(backend).find(SessionService.sessionToken ?? '')!.account = null;
      act(goOn);
      await isAt('HomePage', 'ShopCart', 'Login');
      await settle();
      await run(LoginAction.loginByEmail({ email: 'maya@tolvik.example', password: 'Kitchen-101' }));
      await trackedOrder();
      expect(charged()).toHaveLength(1);
    });
  });

  test('is not sent while the wallet holds no card', async () => {
    await payWith('Apple Pay');
    walletStandIn.readiness = 0;
    press('apple_pay_place_order');
    await settle();
    await expectUsableCheckout();
    expect([walletStandIn.sheets, requestsTo(ORDER)]).toEqual([[], []]);
  });

  test.each([
    ['charged to the card that the backend holds', 'card-maya', ['HomePage', 'OrderProcessing']],
    ['sent only after the customer has added one', null, [...CHECKOUT, 'AddPayment']],
  ])('without a card on the phone is %s', async (_name, credit_card_id, stack) => {
    const checked = await TolvikCheckoutWebService.checkV8();
    backend.faults.add('/v8/checkout/check', { status: 200, body: { ...checked, credit_card_id } });
    // Without `can_place_order`, which only a refusal needs.
    backend.faults.add(CHECK, { status: 200, body: {} });
    await run(checkoutActions.updatePayment({ creditCardId: '', paymentMethod: 'CREDIT_CARD' }));
    placeOrder();
    await isAt(...stack);
    expect(charged()).toHaveLength(credit_card_id ? 1 : 0);
  });

  test('is explained when it is refused while the card to charge is looked up', async () => {
    backend.faults.add(CHECK, { status: 200, body: {} });
    backend.faults.add('/v8/checkout/check', rejection('PRICE_CHANGED'));
    await run(checkoutActions.updatePayment({ creditCardId: '', paymentMethod: 'CREDIT_CARD' }));
    placeOrder();
    await screen.findByText(PromptConfig.PRICE_CHANGED_TITLE);
  });

  test('is paid with a new card after the first was declined', async () => {
    await payWith('Visa - 0002');
    placeOrder();
    press(await screen.findByText('Change payment method'));
    press(await screen.findByText('Add payment method'));
    await typeCard('5555555555554444');
    press('confirm_on_add_payment_page');
    await isAt(...CHECKOUT);
    await settle();
    placeOrder();
    await isAt('HomePage', 'OrderProcessing');
    expect(chargesOf(backend)).toMatchObject([{ paymentInfo: 'Mastercard - 4444' }]);
  });

  test('asks once about an ingredient that has run out', async () => {
    changeStock(backend, dishes.plain, { missing: ['tomato'] });
    placeOrder();
    await screen.findByText(PromptConfig.CHECKOUT_INGREDIENTS_OOS_TITLE);
    await settle();
    press('Proceed with order');
    await isAt('HomePage', 'OrderProcessing');
    expect(announcedShortages.read()).toEqual({});
  });

  // Each refusal also has all the reasons that come after its own.
  const refusals: [PlaceOrderCheckRecord, string][] = [
    [
      { schedule_order_check: { schedule_error_message_code: 'SCHEDULING_NO_LONGER_AVAILABLE' } },
      PromptConfig.SCHEDULING_NO_LONGER_AVAILABLE_TITLE,
    ],
    [{ address_id: null }, PromptConfig.ORDER_ADD_ADDRESS_TITLE],
    [
      { has_street_number_or_delivery_instructions: false },
      PromptConfig.CHECKOUT_DISMISS_STREET_NUMBER_TITLE,
    ],
    [{ unavailable_item_count: 2 }, 'So sorry, but 2 items in your cart are no longer available.'],
    [{ is_inventory_valid: false }, PromptConfig.CHECKOUT_INVENTORY_CHANGED_TITLE],
    [{ subtotal: 14.9 }, PromptConfig.PRICE_CHANGE_TITLE],
    [{ is_subtotal_valid: false }, PromptConfig.SHOP_CART_SUBTOTAL_NO_VALID_TITLE],
    [{ is_payment_available: false }, PromptConfig.REORDER_PAYMENT_INVALID_TITLE],
    [{ need_provide_credit_card: true }, 'Add a credit card to process your order'],
  ];
  test.each(refusals.map((row, at) => [...row, at] as const))(
    'that the check refuses with %j shows %j',
    async (_reason, text, at) => {
      const passed = { can_place_order: false, address_id: 'home', subtotal: 13.9, is_inventory_valid: null };
      const body: unknown = Object.assign(passed, ...refusals.slice(at).map(([reason]) => reason));
      backend.faults.add(CHECK, { status: 200, body });
      placeOrder();
      await screen.findByText(text);
      expect(requestsTo(ORDER)).toEqual([]);
    },
  );

  test.each([
    ['CREDIT_CHANGED', PromptConfig.CREDIT_CHANGED, CHECKOUT],
    ['PRICE_CHANGED', PromptConfig.PRICE_CHANGED_TITLE, [...CHECKOUT, 'Modal']],
    ['GIFT_CARD_CHANGED', PromptConfig.GC_BALANCE_CHANGED, [...CHECKOUT, 'Modal']],
    ['UNAVAILABLE_ITEMS', 'From the backend', [...CHECKOUT, 'Modal']],
    ['APPLY_PROMOTION_FAIL', /^Please reach out to customer service/, [...CHECKOUT, 'Modal']],
    ['ANY_RESTAURANT_DINING_OPTION_UNAVAILABLE', 'Switch to pickup', [...CHECKOUT, 'Modal']],
    ['INELIGIBLE_PROMOTION', PromptConfig.INELIGIBLE_PROMOTION, ['HomePage', 'ShopCart']],
  ])('that is rejected with %s shows %s', async (code, text, stack) => {
    backend.faults.add(ORDER, rejection(code, 'From the backend'));
    placeOrder();
    await screen.findByText(text);
    expect(pages()).toEqual(stack);
  });

  describe('with the review page', () => {
    beforeEach(async () => {
      experimentStandIn.variants['order-review-page'] = { value: 'treatment' };
      holdIntervals();
      placeOrder();
      await settle();
      screen.getByText('Looks good(0:06)');
    });

    test('is placed when the countdown ends, and is tracked at once', async () => {
      screen.getByText('1 x Crisp Falafel Plate');
      passSeconds(5);
      await settle();
      expect(requestsTo(CHECK)).toHaveLength(1);
      passSeconds(1);
      jest.useRealTimers();
      await isAt('HomePage', 'OrderStatus');
      expect([charged().length, eventsNamed('Order_Initiated').length]).toEqual([1, 1]);
    });

    test('is not placed after “Go back”', async () => {
      passSeconds(5);
      press('Go back');
      passSeconds(60);
      jest.useRealTimers();
      await settle();
      await expectUsableCheckout();
      expect(requestsTo(CHECK)).toHaveLength(1);
      expect(eventsNamed('Order_Confirmation_Return')).toMatchObject([{ Seconds_Waited: '5' }]);
    });

    test('is not placed when its total has changed under the review page', async () => {
      await raiseTip();
      press(/^Looks good/);
      jest.useRealTimers();
      await screen.findByText(PromptConfig.PRICE_CHANGED_TITLE);
      expect([pages(), requestsTo(ORDER)]).toEqual([[...CHECKOUT, 'Modal'], []]);
    });

    test('returns to the checkout, and no further, when the order fails', async () => {
      backend.faults.add(ORDER, { status: 500 });
      press(/^Looks good/);
      jest.useRealTimers();
      await screen.findByText(PromptConfig.INTERNAL_ERROR);
      await expectUsableCheckout();
    });
  });
});

test('an order that never arrived leaves an empty cart empty, and no older one takes its place', async () => {
  placeOtherOrder(backend);
  backend.clock.advance(60_000);
  await addDishes();
  await openCheckout();
  backend.faults.add(ORDER, 'refused');
  placeOrder();
  await screen.findByText(PromptConfig.NETWORK_ERROR);
  await TolvikCartWebService.deleteV2();
  act(Navigation.goBack);
  await screen.findByText('Your cart is empty');
});

test('an order that the credit covers opens no pay sheet', async () => {
  await addDishes([dishes.hummus], 'PICKUP');
  await openCheckout();
  press('Place order — $0.00');
  await isAt('HomePage', 'OrderProcessing');
  expect(bodiesOf(CHECK)).toMatchObject([{ payment_method: 'CREDIT' }]);
  expect([charged(), walletStandIn.sheets]).toEqual([[], []]);
});

test('a pickup location that is chosen right after an order stays chosen', async () => {
  await addDishes([dishes.hummus], 'PICKUP');
  await openCheckout();
  const respond = backend.faults.hold('/tolvik-hdr/search');
  press('Place order — $0.00');
  await isAt('HomePage', 'OrderProcessing');
  await run(actionsOf('main').setCurrentHDRItem({ id: 'northgate' } as HdrItemRecord));
  respond();
  await settle();
  expect(getRootState().app.main.currentHdrItem?.id).toBe('northgate');
});

test('an order for an organisation that misses its last minute asks for another place, and isn’t sent', async () => {
  const hospital = organisations.find(({ id }) => id === 'spot-saint-brigid')!;
  await orderTo(addressOfOrganisation(hospital, undefined));
  await addDishes();
  await openCheckout();
  screen.getByText('6:00-6:30pm');
  holdPhoneTime();
  jest.setSystemTime(new Date().setHours(16, 46));
  placeOrder();
  await screen.findByText('Unfortunately, this Tolvik Spot is fully booked');
  expect([pages().at(-1), bodiesOf(ORDER)]).toEqual(['Modal', []]);
});

test('an accepted order is tracked although the steps after it fail', async () => {
  await addDishes([dishes.plain], 'PICKUP');
  await openCheckout();
  const sheet = await openWallet();
  const fail = () => {
    throw new Error('Out of order');
  };
  for (const path of ['/tolvik-hdr/search', '/cart/banner', '/account/total-credit']) {
    backend.faults.add(path, { status: 500 });
  }
  jest.spyOn(storage, 'setObject').mockImplementation(fail);
  jest.spyOn(mParticleStandIn, 'logCommerceEvent').mockImplementation(fail);
  sheet.pay();
  await isAt('HomePage', 'OrderProcessing');
  await settle();
  expect(sheet.completions).toMatchObject([{ result: { clientSecret: expect.any(String) } }]);
  expect(screen.queryByText(PromptConfig.INTERNAL_ERROR)).toBeNull();
});
