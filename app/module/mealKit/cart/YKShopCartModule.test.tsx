/*
 * Drives the meal-kit cart through the running app against a simulated backend: loads that fail,
 * come late or come damaged, edits of the cart, and the gates before the checkout. A test first
 * plans a fault or holds a response, then acts through a button or an action, and finally looks at
 * the page stack, the requests and the recorded events. The fault has to be planned before the
 * action that should meet it. Carts are built through the backend, so prices and ids in the
 * expectations come from its world.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import { dispatch, getRootState } from '@/framework';
import { walletStandIn } from '@/platform/native/wallet.web';
import { mParticleStandIn } from '@/platform/vendor/mParticleStandIn';
import { TolvikYarrowbyCartWebService } from '@/service/api/TolvikYarrowbyCartWebService';
import { TolvikYarrowbyCheckoutWebService } from '@/service/api/TolvikYarrowbyCheckoutWebService';
import { Navigation } from '@/service/Navigation';
import { homeOfMaya } from '@backend/world/address/savedAddresses';
import { soldOutOf } from '@backend/world/mealKit/products';
import {
  beGuest,
  eventsNamed,
  openPage,
  pages,
  press,
  requestsTo,
  run,
  settle,
  setUpApp,
  takeScriptErrors,
} from '@test/app';
import { lostResponses } from '@test/checkout';
import { addMealKits, mealKitCart, openMealKitCart } from '@test/mealKitCart';
import { openMealKits, weekId } from '@test/mealKits';
import { YKShopCartAction as actions } from '../common/actions';
import { getCurrentDate } from '../common/dates';
import type { YKCheckoutCheckRecord } from '../order/type';

const backend = setUpApp();

const CART = 'GET /yarrowby/cart';
const CHECK = '/yarrowby/checkout/check';

/**
 * Compares the whole stack, lowest page first, so a sheet left open fails the test too. Without
 * arguments the cart itself must be on top.
 */
const showsPages = (...aboveCart: string[]) =>
  waitFor(() => expect(pages()).toEqual(['HomePage', 'YKShopCart', ...aboveCart]));

/**
 * Overlays the given problems on a real check result, so the fields a test does not name keep
 * plausible values. The real check must run before the fault is added, or it would use up the
 * planned answer itself.
 */
async function checkReports(problems: Partial<YKCheckoutCheckRecord>): Promise<void> {
  const check = await TolvikYarrowbyCheckoutWebService.check({ current_date: getCurrentDate() });
  backend.faults.add(CHECK, { status: 200, body: { ...check, ...problems } }, 1);
}

test('a first load that fails can be tried again, and a guest then goes to the login', async () => {
  await beGuest({ at: { ...homeOfMaya, id: null } });
  await addMealKits(backend);
  // Planned for one request: the load on opening the page fails, and the next one gets the real
  // cart.
  backend.faults.add(CART, { status: 500 }, 1);
  openPage('YKShopCart', {});
  await showsPages('NetworkErrorScreen');
  await openMealKitCart();
  expect(screen.queryByText('ADD A PROMO')).toBeNull();

  press('checkout button');
  await showsPages('CheckoutLogin');
  // `checkout` looks at the login before it asks the backend, so a guest must not cause a check
  // request.
  expect(requestsTo(CHECK)).toEqual([]);
});

test('a cart that comes without its lines can be loaded again', async () => {
  await openMealKits('maya');
  await addMealKits(backend);
  const cart = await TolvikYarrowbyCartWebService.get({
    current_date: getCurrentDate(),
    need_auto_apply_promotion_code: false,
    time_zone: 'UTC',
  });
  // `setCartData` reads `cart_items.length` while it builds the new state, so null throws before
  // anything is stored. The catch in `load` then leads to the error page with its refresh button.
  backend.faults.add(CART, { status: 200, body: { ...cart, cart_items: null } }, 1);
  act(() => Navigation.switch('YKShopCart', {}));
  press(await screen.findByTestId('Network_Error_Refresh_Button'));
  await screen.findByTestId('checkout button');
  // The single script error is the TypeError from the missing lines.
  expect(takeScriptErrors()).toHaveLength(1);
});

// The undefined case runs without a fault. In the others the answer to the program change goes
// wrong once, and the cart must still end as a one-time purchase.
test.each([undefined, ...lostResponses])(
  'who would rather buy once gets no subscription (%j)',
  async (fault) => {
    await openMealKits('jonas');
    await addMealKits(backend, 'SUBSCRIBE_AND_SAVE');
    await openMealKitCart();
    if (fault) backend.faults.add('/yarrowby/cart/program', fault, 1);
    press('One-time purchase');
    await waitFor(() => expect(mealKitCart().cart_program).toBe('ONE_TIME_PURCHASE'));
    expect(screen.getByRole('radio', { name: 'One-time purchase' })).toBeChecked();
    await settle();
  },
);

describe('for a customer', () => {
  beforeEach(async () => {
    await openMealKits('maya');
    await addMealKits(backend);
    await openMealKitCart();
  });

  // The load after the deletion takes the later turn and shows one line. When the older response
  // is released, `load` refuses its cart and only runs the promotion flow on the cart already
  // shown, hence the notice with still one line.
  test('an older load that responds last changes nothing, but reports its promo code', async () => {
    await TolvikYarrowbyCartWebService.applyPromotion({ code: 'WELCOME5', time_zone: 'UTC' });
    const respond = backend.faults.holdResponse(CART);
    dispatch(actions.getCartData({ sendPromoEvent: true }));
    // Waits until the older load has met the hold. Otherwise the load that follows the deletion
    // could be the one held back.
    await waitFor(() => expect(backend.faults.isPlanned(CART)).toBe(false));
    await run(actions.deleteItem(mealKitCart().cart_items[0]!, false));
    respond();
    await screen.findByText('Your promo code has been applied');
    expect(mealKitCart().cart_items).toHaveLength(1);
  });

  test('the checkout takes the place of the page above the cart', async () => {
    act(() => Navigation.switch('AddPayment', { cartSource: 'YARROWBY' }));
    await showsPages('AddPayment');
    await run(actions.checkout());
    await showsPages('YKCheckout');
    // The two lines cost 39.96 and 55.96, which add up to the 95.92 expected here.
    expect(eventsNamed('Cart_Viewed')).toMatchObject([
      { Page_Source: 'YK RDP', Dining_Option: 'OTP', Item_Quantity: '2', Subtotal_Amount: '95.92' },
    ]);
    // The checkout event is the latest commerce event, so the last entry is the one to look at.
    expect(mParticleStandIn.commerceEvents.at(-1)).toMatchObject({
      products: [{ name: 'Pesto Rigatoni', price: 39.96 }, { price: 55.96 }],
      transaction: { id: mealKitCart().cart_id, revenue: mealKitCart().price_summary!.total },
      attributes: { Delivery_Fee: 'True', Delivery_Fee_Amount: '5.99', Cycle_ID: weekId(backend, 1) },
    });
  });

  test('after a card was saved, a check that fails ends in the cart', async () => {
    act(() => Navigation.switch('AddPayment', { cartSource: 'YARROWBY' }));
    await showsPages('AddPayment');
    // The failure must not leave the customer on the card page: the cart has to be on top again,
    // with the message shown.
    backend.faults.add(CHECK, { status: 500 }, 1);
    await run(actions.checkout());
    await screen.findByText(/Server is busy/);
    await showsPages();
  });

  // Each row sets its own problem together with one that ranks below it, so the row also proves
  // the order. In the first, a missing address wins over the zip code; in the fourth, a subtotal
  // of 1 differs from the cart's and wins over the missing card.
  test('only the first problem is shown, and never behind the loading mask', async () => {
    const cases: [Partial<YKCheckoutCheckRecord>, page: string, text?: string | RegExp][] = [
      [{ address_not_exist: true, show_zip_code_input_hop_up: true }, 'AddressEdit'],
      [{ show_zip_code_input_hop_up: true, is_subtotal_valid: false }, 'Modal', /zip code/i],
      [{ is_subtotal_valid: false, subtotal: 1 }, 'Modal', 'Add more item to meet minimum order size'],
      [{ subtotal: 1, credit_card_id: null }, 'Modal', 'Oops! The price of this item changed.'],
      [{ credit_card_id: null, payment_method: null }, 'AddPayment'],
    ];
    walletStandIn.readiness = -1;
    // The mask is reported as up during the whole loop, so each case shows that its page opens
    // regardless.
    jest.spyOn(Navigation, 'hasMask', 'get').mockReturnValue(true);
    for (const [problems, page, text] of cases) {
      // Planned anew in each round, because one planned answer serves one check.
      await checkReports(problems);
      await run(actions.checkout());
      await showsPages(page);
      if (text) await screen.findAllByText(text);
    }
  });

  test('a dish that has just sold out stops the way to the checkout', async () => {
    // The dish runs out after the cart was loaded, so the cart in the state still shows it as
    // available and the check has to find it.
    soldOutOf(backend).add('lemon-butter-salmon');
    press('checkout button');
    await screen.findByText(/salmon is sold out or no longer available/i);
    await showsPages('Modal');
  });

  test('a promo code that was taken off is reported once, and the checkout puts none in its place', async () => {
    press('ADD A PROMO');
    await run(actions.applyPromotionCode('WELCOME5', () => {}));
    await waitFor(() => expect(mealKitCart().promotion).toBeTruthy());
    await run(actions.removePromotionCode());
    expect(eventsNamed('Remove_Promo')).toMatchObject([{ Promo_Amount: '5', Brand_Category: 'Yarrowby' }]);
    press('checkout button');
    await showsPages('YKCheckout');
    await settle();
    // One request is expected, and it must ask for no automatic code, or the removed code could
    // come straight back.
    expect(requestsTo('GET /yarrowby/checkout').map(({ query }) => query)).toMatchObject([
      { need_auto_apply_promotion_code: 'false' },
    ]);
  });

  test('a promo code lowers the total, and removing the last line empties the cart', async () => {
    press('ADD A PROMO');
    await run(actions.applyPromotionCode('WELCOME5', () => {}));
    await waitFor(() =>
      expect(eventsNamed('Add_Promo')).toMatchObject([{ Promo_Amount: '5', Brand_Category: '' }]),
    );
    expect(mealKitCart().price_summary!.promotion_amount).toBe(5);

    // The loop walks the list read at its start, although each deletion loads a new cart into the
    // state.
    for (const line of mealKitCart().cart_items) await run(actions.deleteItem(line, false));
    await screen.findByText('Your cart is empty');
  });

  test('a cart that arrives after its page has closed is dropped', async () => {
    const respond = backend.faults.hold(CART);
    dispatch(actions.getCartData());
    // The first request belongs to opening the page, the second is the one held here.
    await waitFor(() => expect(requestsTo(CART)).toHaveLength(2));
    act(Navigation.goBack);
    // Closing resets the state to null. The response released afterwards must not fill it again.
    await waitFor(() => expect(getRootState().app.ykShopCart.cartData).toBeNull());
    respond();
    await settle();
    expect(getRootState().app.ykShopCart.cartData).toBeNull();
  });
});
