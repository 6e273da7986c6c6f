import { act, screen, waitFor } from '@testing-library/react-native';
import { getRootState } from '@/framework';
import { TolvikYarrowbyCartWebService } from '@/service/api/TolvikYarrowbyCartWebService';
import { Navigation } from '@/service/Navigation';
import { chargesOf } from '@backend/world/account/charges';
import { addressesOwnedBy, homeOfMaya } from '@backend/world/address/savedAddresses';
import { soldOutOf } from '@backend/world/mealKit/products';
import { bodiesOf, eventsNamed, pages, press, run, settle, setUpApp } from '@test/app';
import { openPaySheet, rejection } from '@test/checkout';
import { openMealKits, weekId } from '@test/mealKits';
import { YKCheckoutActions as actions, YKShopCartAction } from '../common/actions';
import { getCurrentDate } from '../common/dates';
import { YKCheckoutUtil } from '../common/YKCheckoutUtil';

const backend = setUpApp();

const ORDER = '/yarrowby/checkout/order';
const checkout = () => getRootState().app.ykCheckout.data!;

async function openCart(name: 'jonas' | 'maya') {
  addressesOwnedBy('user-jonas', backend).push({ ...homeOfMaya, id: 'address-jonas-2' });
  await openMealKits(name);
  for (const item_id of ['pesto-rigatoni.classic', 'lemon-butter-salmon.classic']) {
    await TolvikYarrowbyCartWebService.addItem({
      item_id,
      selected_servings: 4,
      quantity: 1,
      cycle_id: weekId(backend, 1),
      delivery_date: null,
      current_date: getCurrentDate(),
      cart_program: name === 'maya' ? 'ONE_TIME_PURCHASE' : 'SUBSCRIBE_AND_SAVE',
    });
  }
  act(() => Navigation.switch('YKShopCart', { pageSource: 'RDP_Banner' }));
  await screen.findByTestId('checkout button');
  await settle();
}

async function openCheckout(name: 'jonas' | 'maya') {
  await openCart(name);
  press('checkout button');
  await screen.findByTestId('YK_CHECKOUT_PAGE');
  await settle();
}

test('a card pays once for the amount shown, and the order page replaces cart and checkout', async () => {
  await openCheckout('maya');
  const { price_summary, cart_items } = checkout();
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
  expect(eventsNamed('Cart_Viewed')).toMatchObject([
    { Page_Source: 'YK RDP', Dining_Option: 'OTP', Item_Quantity: '2' },
  ]);
});

test('a first subscription is paid by the wallet, whose sheet is ended once', async () => {
  await openCheckout('jonas');
  press('apple_pay_place_order');
  const sheet = await openPaySheet();
  sheet.pay();
  await screen.findByText('You’ve unlocked 15% off everything', {}, { timeout: 5000 });

  expect(sheet.completions).toEqual([
    { result: { clientSecret: chargesOf(backend)[0]?.clientSecret }, flag: false },
  ]);
  expect(getRootState().app.user.userInfo?.has_active_yk_subscription).toBe(true);
  expect(pages()).not.toContain('YKShopCart');
});

test.each([
  ['PAYMENT_FAILED', '', /issue processing your card/],
  ['PAY_FAILED_BY_CARD_CHECKING', '', /issue with your card/],
  ['UNAVAILABLE_ITEMS', '[{"item_id":"1","item_name":"Dal"}]', /^Dal is sold out/i],
  ['UNAVAILABLE_CYCLE', 'The week is over', /The week is over/],
  ['OUT_OF_SERVICE_AREA', '', /serve this address yet/],
])('an order rejected with %s is explained and can be placed again', async (code, message, text) => {
  await openCheckout('maya');
  backend.faults.add(`POST ${ORDER}`, rejection(code, message), 1);
  await run(actions.checkPlaceOrder());
  await screen.findByText(text);
  act(Navigation.goBack);
  await run(actions.checkPlaceOrder());
  expect(chargesOf(backend)).toHaveLength(1);
});

test('a dish that sells out in the checkout is named and then leaves the order', async () => {
  await openCheckout('maya');
  soldOutOf(backend).add('lemon-butter-salmon');
  await run(actions.checkPlaceOrder());
  await screen.findByText(/salmon is sold out and will be removed/i);
  press('Got it');
  await waitFor(() => expect(checkout().cart_items).toHaveLength(1));
  expect(bodiesOf(ORDER)).toEqual([]);
});

test('a promo code lowers the total, and removing the last line empties the cart', async () => {
  await openCart('maya');
  const cart = () => getRootState().app.ykShopCart.cartData!;
  press('ADD A PROMO');
  await run(YKShopCartAction.applyPromotionCode('WELCOME5', () => {}));
  await screen.findByText('Your promo code has been applied', {}, { timeout: 5000 });
  expect(eventsNamed('Add_Promo')).toMatchObject([{ Promo_Amount: '5', Brand_Category: '' }]);
  expect(cart().price_summary.promotion_amount).toBe(5);

  for (const line of cart().cart_items) await run(YKShopCartAction.deleteItem(line, false));
  await screen.findByText('Your cart is empty');
}, 20_000);

test('a dish that sells out in the cart stops the way to the checkout', async () => {
  await openCart('maya');
  soldOutOf(backend).add('lemon-butter-salmon');
  press('checkout button');
  await screen.findByText(/salmon is sold out or no longer available/i, {}, { timeout: 5000 });
  expect(pages()).not.toContain('YKCheckout');
});

test.each([
  ['00:00', '00:15', false, '12-12:15am'],
  ['11:00', '13:00:00', false, '11-1pm'],
  ['07:05', '12:00', true, '7:05-12:00pm'],
])('the time slot from %s to %s', (start_time, end_time, forceMinutes, text) => {
  expect(YKCheckoutUtil.formatDeliveryTimeSlot({ start_time, end_time }, forceMinutes)).toBe(text);
});
