/*
 * Runs the checkout in the whole app against a simulated backend. A test opens the checkout, plans
 * a fault or holds a response, then presses or dispatches and compares texts, pages, requests and
 * charges. A fault has to be planned before the request it is meant for, and its last argument is
 * the number of requests it applies to. The recurring rules are one charge per order, an outcome
 * the customer gets to see, and an order that matches the page.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import { dispatch } from '@/framework';
import { walletStandIn } from '@/platform/native/wallet.web';
import { mParticleStandIn } from '@/platform/vendor/mParticleStandIn';
import { TolvikYarrowbyCartWebService } from '@/service/api/TolvikYarrowbyCartWebService';
import { TolvikYarrowbyCheckoutWebService } from '@/service/api/TolvikYarrowbyCheckoutWebService';
import { Navigation } from '@/service/Navigation';
import { PromptConfig } from '@/shared/PromptConfig';
import { chargesOf } from '@backend/world/account/charges';
import { addressesOwnedBy, homeOfMaya } from '@backend/world/address/savedAddresses';
import { soldOutOf } from '@backend/world/mealKit/products';
import { bookedSlotsOf, openSlotsOf } from '@backend/world/mealKit/timeSlots';
import { bodiesOf, eventsNamed, pages, press, requestsTo, run, settle, setUpApp } from '@test/app';
import { openPaySheet, rejection } from '@test/checkout';
import {
  addMealKits,
  mealKitCheckout as checkout,
  openMealKitCart,
  openMealKitCheckout,
} from '@test/mealKitCart';
import { openMealKits } from '@test/mealKits';
import { YKCheckoutActions as actions } from '../common/actions';
import { YKCheckoutUtil } from '../common/YKCheckoutUtil';
import type { YKPlaceOrderCheckRecord } from '../order/type';
import { checkRequestOf } from './placement';

/**
 * The handle through which the tests plan faults and read or change the backend's world.
 */
const backend = setUpApp();

const ORDER = '/yarrowby/checkout/order';
const CHECK = `${ORDER}/check`;
const LOAD = 'GET /yarrowby/checkout';

/** Maya orders once and has a card; Jonas subscribes and has only his wallet. */
async function openCheckout(name: 'jonas' | 'maya') {
  // Jonas gets a copy of Maya's home under an id of its own. It has to be there before the app
  // opens; for Maya it makes no difference.
  addressesOwnedBy('user-jonas', backend).push({ ...homeOfMaya, id: 'address-jonas-2' });
  await openMealKits(name);
  await addMealKits(backend, name === 'maya' ? 'ONE_TIME_PURCHASE' : 'SUBSCRIBE_AND_SAVE');
  await openMealKitCheckout();
}

test('a card pays once for the amount shown, and the order page replaces cart and checkout', async () => {
  await openCheckout('maya');
  // Read before the order is placed: these are the amounts and dishes on the page at the press.
  const { price_summary, cart_items } = checkout();
  // Two placements at once stand for a double press. The single request and the single charge
  // below show that the second one was dropped.
  await Promise.all([run(actions.checkPlaceOrder()), run(actions.checkPlaceOrder())]);
  await screen.findByText('Your order is confirmed');

  expect(bodiesOf(ORDER)).toMatchObject([
    {
      payable: price_summary.total,
      credit_card_id: 'card-maya',
      apple_pay_token: null,
      item_ids: cart_items.map(({ id }) => id),
    },
  ]);
  expect(chargesOf(backend)).toHaveLength(1);
  expect(pages()).toEqual(['HomePage', 'YKOrderConfirm']);
  // The first name ends in a space because this dish has no customization.
  expect(mParticleStandIn.commerceEvents.at(-1)).toMatchObject({
    products: [{ name: 'Pesto Rigatoni ', price: 39.96 }, { price: 55.96 }],
    transaction: { revenue: price_summary.total },
    attributes: { Payment_Method: 'Credit Card', Cycle_Position: '1', Delivery_Time_Type: 'Standard' },
  });
});

// The same failure without and with an error code in its body; both have to end at the button for
// another try.
test.each([{}, { error_code: 'BUSY' }])(
  'a checkout that does not load offers another try (%j)',
  async (body) => {
    // Applies to one request, so the second try succeeds.
    backend.faults.add(LOAD, { status: 500, body }, 1);
    await openMealKits('maya');
    await addMealKits(backend);
    await openMealKitCart();
    press('checkout button');
    press(await screen.findByTestId('Network_Error_Refresh_Button'));
    await screen.findByTestId('place_order_button');
  },
);

test('nothing that fails after the order makes it look unpaid', async () => {
  await openCheckout('maya');
  // Both requests concern extras around a finished order: the customer's credit and the tracking
  // banner.
  backend.faults.add('/account/total-credit', { status: 500 });
  backend.faults.add('/order/general/tracking-banner', { status: 500 });
  await run(actions.checkPlaceOrder());
  await screen.findByText('Your order is confirmed');
  // Lets the late requests fail first. Without the wait, the missing error message would prove
  // nothing.
  await settle();
  expect(screen.queryByTestId('error_message')).toBeNull();
});

test('whoever has just paid is offered another try when the order page does not load', async () => {
  await openCheckout('maya');
  // Hits the load of the order page once, after the payment has gone through.
  backend.faults.add('GET /yarrowby/order/:orderId', { status: 500 }, 1);
  await run(actions.checkPlaceOrder());
  press(await screen.findByTestId('Network_Error_Refresh_Button'));
  await screen.findByText('Your order is confirmed');
});

test('a reload that finds the cart gone while the order is being placed empties nothing', async () => {
  await openCheckout('maya');
  // With `afterwards` the backend carries out the order and delays just its answer. That opens a
  // gap in which the customer is charged and the app doesn't know it yet.
  backend.faults.add(`POST ${ORDER}`, { afterwards: { slow: 400 } }, 1);
  // Keeps the reload waiting until `respond()` is called.
  const respond = backend.faults.hold(LOAD);
  dispatch(actions.getCheckoutData({ hideLoading: true }));
  // Not awaited, since the reload has to be let go while the placement is still under way.
  const placement = run(actions.checkPlaceOrder());
  await waitFor(() => expect(chargesOf(backend)).toHaveLength(1));
  // Released after the charge, when the cart has become an order, so the reload finds none.
  respond();
  await placement;
  await screen.findByText('Your order is confirmed');
  // The app must not take the missing cart for one it should clear.
  expect(requestsTo('DELETE /yarrowby/cart')).toEqual([]);
});

test('a wallet is chosen without the id of a card', async () => {
  await openCheckout('maya');
  await run(actions.updatePayment({ creditCardId: '', paymentMethod: 'APPLE_PAY' }));
  // The empty id of the action has to go out as null.
  expect(bodiesOf('/yarrowby/checkout/payment')).toEqual([
    { payment_method: 'APPLE_PAY', credit_card_id: null },
  ]);
});

test('a first subscription is paid by the wallet, whose sheet is ended once', async () => {
  await openCheckout('jonas');
  press('apple_pay_place_order');
  const sheet = await openPaySheet();
  sheet.pay();
  await screen.findByText('You’ve unlocked 15% off everything');

  // One entry means that the sheet was ended once, with the client secret of the charge just made
  // and no failure.
  expect(sheet.completions).toEqual([
    { result: { clientSecret: chargesOf(backend)[0]?.clientSecret }, flag: false },
  ]);
  // A waived fee reaches the analytics as texts, not as a boolean and a number.
  expect(mParticleStandIn.commerceEvents.at(-1)).toMatchObject({
    attributes: { Delivery_Fee: 'False', Fee_Delivery_Amount: '0' },
  });
  expect(pages()).not.toContain('YKShopCart');
});

test('a rejected order is explained and can be placed again', async () => {
  await openCheckout('maya');
  // The rows share one checkout, so each rejection has to leave it ready for the next press. The
  // message of 'UNAVAILABLE_ITEMS' is JSON, from which the name of the dish is taken; 'no JSON'
  // shows that a message of another kind still leads to a readable text.
  for (const [code, message, text] of [
    ['PAYMENT_FAILED', '', /issue processing your card/],
    ['PAY_FAILED_BY_CARD_CHECKING', '', /issue with your card/],
    ['UNAVAILABLE_ITEMS', '[{"item_id":"1","item_name":"Dal"}]', /^Dal is sold out/i],
    ['UNAVAILABLE_CYCLE', 'The week is over', /The week is over/],
    ['APPLY_PROMOTION_FAIL', 'no JSON', /promo code you have used is invalid/],
    ['OUT_OF_SERVICE_AREA', '', /serve this address yet/],
    ['ADDRESS_NOT_EXISTS', '', /enter an address/],
  ] as const) {
    backend.faults.add(`POST ${ORDER}`, rejection(code, message), 1);
    await run(actions.checkPlaceOrder());
    await screen.findByText(text);
    // Closes the sheet, so the next round starts from the checkout again.
    act(Navigation.goBack);
  }
  // The eighth placement meets no fault. A single charge shows that the seven rejected ones took
  // no money.
  await run(actions.checkPlaceOrder());
  expect(chargesOf(backend)).toHaveLength(1);
});

test('the check shows only its first reason, and sends no order', async () => {
  await openCheckout('maya');
  // A real answer serves as the base, so a round differs from it just in the reasons under test.
  const check = await TolvikYarrowbyCheckoutWebService.checkPlaceOrder(checkRequestOf(checkout()));
  // Listed by precedence, the strongest first, as in `checkPlaceOrderError`.
  const reasons: [Partial<YKPlaceOrderCheckRecord>, RegExp][] = [
    [{ address_id: null }, /enter an address/],
    [{ show_zip_code_input_hop_up: true }, /zip code/i],
    [{ has_street_number_or_delivery_instructions: false }, /more location information/],
    [{ unavailable_item_names: ['Dal', 'Ragu'] }, /Some dishes are sold out/],
    [{ subtotal: 1 }, /price of this item changed/],
    [{ is_subtotal_valid: false }, /minimum order size/],
    [{ issue_code: 'SELECTED_DELIVERY_DATE_NO_LONGER_AVAILABLE' }, /day is no longer available/],
    [{ is_payment_available: false }, /add a payment method/],
  ];
  const body = { ...check, can_place_order: false };
  // Goes from the weakest reason to the strongest while `Object.assign` piles them up in one body.
  // The first round lacks a payment method, the second has a date issue as well, and the eighth
  // has all eight reasons and must ask for the address.
  for (const [reason, text] of reasons.reverse()) {
    // The spread makes a copy, because `body` goes on collecting reasons after this fault has been
    // planned.
    backend.faults.add(CHECK, { status: 200, body: { ...Object.assign(body, reason) } }, 1);
    await run(actions.checkPlaceOrder());
    await screen.findAllByText(text);
    act(Navigation.goBack);
  }
  expect(bodiesOf(ORDER)).toEqual([]);
});

test('a first subscription whose response was lost is welcomed, and the pay sheet shows no failure', async () => {
  await openCheckout('jonas');
  // The backend takes the order and the charge, but its answer doesn't get through.
  backend.faults.add(`POST ${ORDER}`, { afterwards: 'broken' }, 1);
  press('apple_pay_place_order');
  const sheet = await openPaySheet();
  sheet.pay();
  await screen.findByText('You’ve unlocked 15% off everything');
  // `flag` is true because the app learned of the order without its client secret. The sheet still
  // ends as paid, which together with the single charge shows that nothing was tried twice.
  expect(sheet.completions).toEqual([{ result: { clientSecret: '' }, flag: true }]);
  expect(chargesOf(backend)).toHaveLength(1);
});

/**
 * Opens the promo page and sends a code from there, so the order has to show up from that page
 * too.
 */
function enterCode(): void {
  press('ADD A PROMO');
  dispatch(actions.applyPromotionCode('WELCOME5', () => {}));
}

const standardDelivery = { time_slot_id: null, start_time: null, end_time: null };

// Seven ways to go on after an order whose outcome is unknown. Whichever the customer takes, the
// app has to ask again and find the order that exists.
test.each([
  ['next press', () => dispatch(actions.checkPlaceOrder())],
  ['minute’s reload', () => dispatch(actions.getCheckoutData({ hideLoading: true }))],
  ['cart', Navigation.goBack],
  ['next promo code', enterCode],
  ['list of delivery days', () => press('CHOOSE A DELIVERY DATE')],
  ['choice of another day', () => dispatch(actions.updateDeliveryDate('2026-05-22'))],
  ['choice of another time', () => dispatch(actions.updateTimeSlot(standardDelivery))],
])('an order that nobody could be asked about is shown by the %s', async (_name, goOn) => {
  await openCheckout('maya');
  backend.faults.add(`POST ${ORDER}`, 'repeated', 1);
  // The question about an active order fails three times, so the first placement ends without an
  // answer. After that the faults are used up and the next question gets one.
  backend.faults.add('GET /yarrowby/order/active', { status: 500 }, 3);
  await run(actions.checkPlaceOrder());
  await screen.findByText(PromptConfig.NETWORK_ERROR);
  // The customer stays in the checkout, since neither success nor rejection is known.
  expect(pages().at(-1)).toBe('YKCheckout');
  act(goOn);
  await screen.findByText('Your order is confirmed');
  expect(pages()).toEqual(['HomePage', 'YKOrderConfirm']);
  // Matters above all for the row with the next press, which must find the first order and not pay
  // for a second.
  expect(chargesOf(backend)).toHaveLength(1);
});

test('a rejection that arrives after the checkout has closed is told all the same', async () => {
  await openCheckout('maya');
  const respond = backend.faults.hold(`POST ${ORDER}`, {
    status: 400,
    body: { error_code: 'PAYMENT_FAILED' },
  });
  dispatch(actions.checkPlaceOrder());
  // The order has to be on its way before the page closes, or there would be no rejection to come.
  await waitFor(() => expect(requestsTo(ORDER)).toHaveLength(1));
  act(Navigation.goBack);
  // Waits until the checkout's data are gone, so the rejection can't rely on them.
  await waitFor(() => expect(checkout()).toBeNull());
  respond();
  await screen.findByText(/issue processing your card/);
  // The explanation lies above the cart, the page the customer went back to.
  expect(pages()).toEqual(['HomePage', 'YKShopCart', 'Modal']);
});

test('a free order needs no payment method', async () => {
  await openCheckout('maya');
  const price_summary = { ...checkout().price_summary, total: 0 };
  // A total of 0 with neither a card nor a payment method, as the checkout's load will report it.
  const body = { ...checkout(), price_summary, final_payment_method: null, credit_card: null };
  walletStandIn.readiness = -1;
  backend.faults.add(LOAD, { status: 200, body }, 1);
  // The check is answered by the test too: just the loaded summary was changed, not the cart in
  // the backend, which still has its price.
  backend.faults.add(CHECK, { status: 200, body: { can_place_order: true } }, 1);
  await run(actions.getCheckoutData());
  press('place_order_button');
  await waitFor(() => expect(bodiesOf(ORDER)).toMatchObject([{ payable: 0, credit_card_id: null }]));
  // The check names 'CREDIT' as the method although none was chosen, and no card goes with it.
  expect(bodiesOf(CHECK)).toMatchObject([{ payment_method: 'CREDIT', credit_card_id: null }]);
});

test('when the last time slot fills up, the order goes with standard delivery', async () => {
  await openCheckout('maya');
  press('Schedule');
  press(await screen.findByText('4-6pm'));
  press('Select time');
  await screen.findByText('4:00-6:00pm');
  // Books the open slots after one of them was chosen. The check then finds the chosen slot taken
  // and no other to offer.
  openSlotsOf(backend).forEach(({ id }) => bookedSlotsOf(backend).add(id));
  await run(actions.checkPlaceOrder());
  press(await screen.findByText('Select standard delivery'));
  await screen.findByText('Your order will arrive by 8pm');
  // The second entry is the switch to standard delivery, which is sent as three nulls.
  expect(bodiesOf('/yarrowby/checkout/delivery-time')).toEqual([
    { time_slot_id: 'slot-16', start_time: '16:00', end_time: '18:00' },
    { time_slot_id: null, start_time: null, end_time: null },
  ]);
});

describe('what is ordered is what is shown', () => {
  // Ends with `settle`, not with a text to wait for, because some tests make the change or the
  // load after it fail.
  async function chooseTime(): Promise<void> {
    press('Schedule');
    press(await screen.findByText('4-6pm'));
    press('Select time');
    await settle();
  }

  beforeEach(() => openCheckout('maya'));

  test('after the response to another time was lost', async () => {
    // The backend saves the time and then answers with an error, so the app has to ask what is
    // really stored.
    backend.faults.add('/yarrowby/checkout/delivery-time', { afterwards: { status: 500, body: {} } }, 1);
    await chooseTime();
    // Brings the checkout to the front, whatever the failed choice has left above it.
    act(() => Navigation.switch('YKCheckout'));
    await screen.findByText('4:00-6:00pm');
  });

  test('after the responses to a promo code and to its removal were lost', async () => {
    // Planned for two requests: one applies the code, the other removes it.
    backend.faults.add('/yarrowby/cart/promotion', { afterwards: { status: 500, body: {} } }, 2);
    await run(actions.applyPromotionCode('WELCOME5', () => {}));
    await waitFor(() => expect(checkout().price_summary.promotion_amount).toBe(5));
    await run(actions.removePromotionCode());
    await waitFor(() => expect(checkout().price_summary.promotion_amount).toBe(0));
  });

  test('at the next press when its price has changed', async () => {
    // Applied past the app, so the page still shows the old total while the backend counts 5 less.
    await TolvikYarrowbyCartWebService.applyPromotion({ code: 'WELCOME5', time_zone: 'UTC' });
    // The first press finds the difference and refreshes the page without ordering. The order goes
    // out at the second, when the customer has seen the new price.
    await run(actions.checkPlaceOrder());
    await waitFor(() => expect(checkout().price_summary.promotion_amount).toBe(5));
    await run(actions.checkPlaceOrder());
    await waitFor(() => expect(pages().at(-1)).toBe('YKOrderConfirm'));
  });

  test('when the summary didn’t load after another time was chosen', async () => {
    // The choice of the time succeeds and the load after it fails, which leaves the page behind
    // the backend.
    backend.faults.add(LOAD, { status: 500, body: {} }, 1);
    await chooseTime();
    // This press has to bring the page up to date. The empty list of orders below shows that it
    // didn't buy anything unseen.
    await run(actions.checkPlaceOrder());
    await screen.findByText('4:00-6:00pm');
    expect(bodiesOf(ORDER)).toEqual([]);
  });

  // The counterpart: nothing was changed before the failed reload, so the customer doesn't need a
  // second press.
  test('also at the first press after the minute’s reload has failed', async () => {
    backend.faults.add(LOAD, { status: 500, body: {} }, 1);
    await run(actions.getCheckoutData({ hideLoading: true }));
    await run(actions.checkPlaceOrder());
    await screen.findByText('Your order is confirmed');
  });

  async function chooseDay(): Promise<void> {
    press('CHOOSE A DELIVERY DATE');
    press(await screen.findByText('Friday, May 22'));
    press('Save');
    // The date page closes by itself after saving; the test goes on once the checkout is on top
    // again.
    await waitFor(() => expect(pages().at(-1)).toBe('YKCheckout'));
  }

  const chooseWallet = () => run(actions.updatePayment({ creditCardId: '', paymentMethod: 'APPLE_PAY' }));

  test.each([
    ['day', chooseDay, { delivery_date: '2026-05-22' }],
    ['payment', chooseWallet, { final_payment_method: 'APPLE_PAY' }],
  ])('when a reload from before another %s was chosen responds last', async (_, choose, chosen) => {
    // Gives the reload something new to bring, so the test can tell whether its news survives
    // along with the choice.
    await TolvikYarrowbyCartWebService.applyPromotion({ code: 'WELCOME5', time_zone: 'UTC' });
    // Unlike `hold`, lets the backend answer at once and keeps that answer back, so it describes
    // the order from before the choice.
    const respond = backend.faults.holdResponse(LOAD);
    dispatch(actions.getCheckoutData({ hideLoading: true }));
    // The fault is used up when the reload has reached the backend. Choosing earlier could let the
    // reload see the new choice, and the test would prove nothing.
    await waitFor(() => expect(backend.faults.isPlanned(LOAD)).toBe(false));
    await choose();
    await waitFor(() => expect(checkout()).toMatchObject(chosen));
    respond();
    await settle();
    // The late answer may neither undo the choice nor cost the customer the 5 off.
    expect(checkout()).toMatchObject({ ...chosen, price_summary: { promotion_amount: 5 } });
  });
});

test('a promo code is applied and removed', async () => {
  await openCheckout('maya');
  press('ADD A PROMO');
  await run(actions.applyPromotionCode('WELCOME5', () => {}));
  await screen.findByText('WELCOME5');
  expect(pages().at(-1)).toBe('YKCheckout');
  await run(actions.removePromotionCode());
  expect(checkout().price_summary.promotion_amount).toBe(0);
  // The page still has to be the checkout, and the amounts arrive as texts.
  expect(eventsNamed('Add_Promo')).toMatchObject([{ Promo_Amount: '5', Brand_Category: '' }]);
  expect(eventsNamed('Remove_Promo')).toMatchObject([{ Promo_Amount: '5', Brand_Category: 'Yarrowby' }]);
});

test('a new promo code is reported by the load that overtakes its own', async () => {
  await openCheckout('maya');
  await TolvikYarrowbyCartWebService.applyPromotion({ code: 'WELCOME5', time_zone: 'UTC' });
  const respond = backend.faults.hold(LOAD);
  // This load carries the wish to report the promo code, but it is held back.
  dispatch(actions.getCheckoutData({ sendPromoEvent: true }));
  await waitFor(() => expect(backend.faults.isPlanned(LOAD)).toBe(false));
  // Overtakes the first load without asking for a report itself, and has to take over the one
  // still owed.
  await run(actions.getCheckoutData());
  respond();
  await screen.findByText('Your promo code has been applied');
  // One event, although both loads have been answered by now.
  expect(eventsNamed('Add_Promo')).toHaveLength(1);
});

test('a dish that sells out in the checkout is named and then leaves the order', async () => {
  await openCheckout('maya');
  // Sells out after the checkout has loaded, so the check is the first to notice.
  soldOutOf(backend).add('lemon-butter-salmon');
  await run(actions.checkPlaceOrder());
  await screen.findByText(/salmon is sold out and will be removed/i);
  // The dish leaves the order after the sheet has been confirmed, and no order is sent along the
  // way.
  press('Got it');
  await waitFor(() => expect(checkout().cart_items).toHaveLength(1));
  expect(bodiesOf(ORDER)).toEqual([]);
});

// Whole hours drop their minutes unless `forceMinutes` is set, and the half of the day stands at
// the end alone. Midnight is written as 12, 13:00:00 becomes 1 with its seconds ignored, and in
// the last row noon keeps its minutes as 12:00pm.
test.each([
  ['00:00', '00:15', false, '12-12:15am'],
  ['11:00', '13:00:00', false, '11-1pm'],
  ['07:05', '12:00', true, '7:05-12:00pm'],
])('the time slot from %s to %s', (start_time, end_time, forceMinutes, text) => {
  expect(YKCheckoutUtil.formatDeliveryTimeSlot({ start_time, end_time }, forceMinutes)).toBe(text);
});
