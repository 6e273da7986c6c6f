/*
 * Runs the checkout check through the app against a test backend and looks at the resulting page
 * stack, texts, requests and events. A table first covers the payment rule by itself; the guest
 * and customer cases then start from a filled, open cart. Problems are injected by replacing the
 * backend's answer to the check, usually with its real answer plus a few changed fields. Many
 * customer cases start from the card form, since a check begun there must end on the cart or
 * replace that form.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import { dispatch } from '@/framework';
import { walletStandIn } from '@/platform/native/wallet.web';
import type { RestaurantCheckRecord } from '@/service/api/records/cart';
import { TolvikCartWebService } from '@/service/api/TolvikCartWebService';
import { TolvikCheckoutWebService } from '@/service/api/TolvikCheckoutWebService';
import { Navigation } from '@/service/Navigation';
import { PromptConfig } from '@/shared/PromptConfig';
import { homeOfMaya } from '@backend/world/address/savedAddresses';
import { changeStock } from '@backend/world/menu/stock';
import { beGuest, eventsNamed, pages, press, requestsTo, run, settle, setUpApp, signInAs } from '@test/app';
import { commerceEventsOf, openCart, pressWhenShown, putInCart } from '@test/cart';
import { dishes } from '@test/dishes';
import { checkPayment, ShopCartAction } from '../index';
import type { CheckoutCheckRecord } from './type';

const backend = setUpApp();

const CHECK = 'PUT /v8/checkout/check';

/**
 * The error travels in the body of a 200 response, so it is the code, not the HTTP status, that
 * selects the handling.
 */
const reject = (error_code: string) => ({ status: 200, body: { error_code } });

/**
 * Compares the whole stack, so a page left open by mistake fails the test as much as a missing
 * one. Without arguments the cart must be on top.
 */
const showsPages = (...above: string[]) =>
  waitFor(() => expect(pages()).toEqual(['HomePage', 'ShopCart', ...above]));

/**
 * Asks for the real check first and overlays the given fields, so everything else still matches
 * the cart. The cart must therefore be filled before this is called.
 */
async function checkReports(problems: Partial<CheckoutCheckRecord>): Promise<void> {
  const body = { ...(await TolvikCheckoutWebService.checkV8()), ...problems };
  backend.faults.add(CHECK, { status: 200, body });
}

// Each row is total, wallet readiness, method, card id and the expected answer. A ready wallet
// doesn't help once CREDIT_CARD is chosen without a card, so row three is false. With readiness 0,
// APPLE_PAY passes as the phone's own wallet but GOOGLE_PAY doesn't. An empty card id counts as no
// card.
test.each([
  [0, -1, null, null, true],
  [20, 1, null, null, true],
  [20, 1, 'CREDIT_CARD', null, false],
  [20, 0, 'APPLE_PAY', null, true],
  [20, 0, 'GOOGLE_PAY', null, false],
  [20, -1, 'APPLE_PAY', '', false],
  [20, -1, null, 'card', true],
] as const)('on an iPhone, $%d with wallet %d, method %s and card %s can be paid: %s', (...row) => {
  const [total, readiness, method, card, canPay] = row;
  expect(checkPayment(total, readiness, method, card)).toBe(canPay);
});

test('a guest is sent to the login without a check', async () => {
  await beGuest({ at: { ...homeOfMaya, id: null } });
  await putInCart(dishes.plain);
  await openCart();
  expect(screen.queryByText('ADD A PROMO')).toBeNull();
  press('checkout button');
  await showsPages('CheckoutLogin');
  // The page alone wouldn't prove this: a check could have been sent before the login opened.
  expect(requestsTo(CHECK)).toEqual([]);
});

describe('for a customer', () => {
  beforeEach(async () => {
    await signInAs('maya', { at: homeOfMaya });
    await putInCart(dishes.plain, { quantity: 2 });
    await openCart();
  });

  /** A page that starts the check by itself once it has done its own work. */
  async function openCardForm(): Promise<void> {
    // Puts the card form above the cart, so the tests can tell whether the check closes or
    // replaces it.
    act(() => Navigation.switch('AddPayment', { cartSource: 'OTHER' }));
    await showsPages('AddPayment');
  }

  test('the checkout takes the place of the page above the cart', async () => {
    await openCardForm();
    await run(ShopCartAction.checkout());
    // AddPayment is missing from the expected stack: going back from the checkout must lead to the
    // cart, not to the card form.
    await showsPages('Checkout');
    expect(commerceEventsOf('Checkout')).toMatchObject([
      { products: [{ price: 27.8, quantity: 2 }], attributes: { Delivery_Fee: '0', Logged_In: 'True' } },
    ]);
  });

  // The first three rows report two problems each, and the expected text belongs to the one that
  // showProblem tests earlier: Spot before address, zip code before minimum, minimum before stock.
  // The last row changes only the subtotal, so that it differs from the cart's.
  test.each<[Partial<CheckoutCheckRecord>, string | RegExp]>([
    [{ tolvik_spot_ineligible: true, address_not_exist: true }, /Spot are closed for the day/],
    [{ show_zip_code_input_hop_up: true, is_subtotal_valid: false }, /zip code/i],
    [{ is_subtotal_valid: false, is_inventory_valid: false }, 'Add more item to meet minimum order size'],
    [{ subtotal: 30 }, 'Oops! The price of this item changed.'],
  ])('only the first problem of %j is shown', async (problems, text) => {
    await checkReports(problems);
    press('checkout button');
    await screen.findAllByText(text);
    await showsPages('Modal');
  });

  // The cast allows a partial record. It has no restaurant name, which is why the expected text
  // matches only the end of the sentence.
  const restaurant_check = {
    any_restaurant_unavailable: true,
    cart_brand_category: 'TOLVIK_HDR',
  } as RestaurantCheckRecord;

  // The last column lists what stays above the cart. AddPayment is in none of the rows, and the
  // failed check leaves no modal page either.
  test.each<[string, () => Promise<void> | void, string | RegExp, string[]]>([
    [
      'a closed Tolvik Spot',
      () => checkReports({ tolvik_spot_ineligible: true }),
      /Spot are closed for the day/,
      ['Modal'],
    ],
    [
      'a missing zip code',
      () => checkReports({ show_zip_code_input_hop_up: true }),
      /find a zip code/,
      ['Modal'],
    ],
    ['a closed restaurant', () => checkReports({ restaurant_check }), /is now closed/, ['Modal']],
    ['a changed price', () => checkReports({ subtotal: 30 }), /price of this item changed/, ['Modal']],
    [
      'an address out of the area',
      () => backend.faults.add(CHECK, reject('OUT_OF_SERVICE_AREA'), 1),
      PromptConfig.OUT_OF_SERVICE_AREA_TITLE,
      ['Modal'],
    ],
    ['a failed check', () => backend.faults.add(CHECK, { status: 500 }, 1), /Server is busy/, []],
  ])('after a card was saved, %s is told on the cart page', async (_name, prepare, text, above) => {
    await openCardForm();
    // Runs after the form is open and before the checkout starts, so the changed answer is in
    // place when the check asks.
    await prepare();
    await run(ShopCartAction.checkout());
    await screen.findByText(text);
    await showsPages(...above);
  });

  // Both outcomes matter: a late success must not open the checkout, and a late failure must not
  // show its error to someone who has left the form.
  test.each(['opens the checkout', 'fails'])('a check that %s does not follow who went back', async (how) => {
    await openCardForm();
    const respond = backend.faults.hold(CHECK, how === 'fails' ? { status: 500 } : undefined);
    // Dispatched without waiting for the end, because the answer is held back until respond is
    // called.
    dispatch(ShopCartAction.checkout());
    // Going back before the request has left would test a different case, so the test waits for it
    // first.
    await waitFor(() => expect(requestsTo(CHECK)).toHaveLength(1));
    act(() => Navigation.goBack());
    respond();
    // Lets the late answer be handled fully; otherwise the assertions below could pass merely by
    // running too early.
    await settle();
    await showsPages();
    expect(screen.queryByText(/try again later/)).toBeNull();
  });

  // Null means unchecked here. showProblem compares with false strictly, so a looser test for
  // falsy values would block this customer.
  test('what the backend has not checked does not keep the customer from the checkout', async () => {
    await checkReports({ is_subtotal_valid: null, is_inventory_valid: null });
    press('checkout button');
    await showsPages('Checkout');
  });

  test.each<[Partial<CheckoutCheckRecord>, string]>([
    [{ address_not_exist: true }, 'AddressEdit'],
    [{ credit_card_id: null, payment_method: null }, 'AddPayment'],
  ])('%j leads to %s, without waiting for the loading mask', async (problems, page) => {
    // An unsupported wallet together with no card and no method leaves no way to pay, which is
    // what leads the second row to AddPayment.
    walletStandIn.readiness = -1;
    await checkReports(problems);
    // Simulates a mask that never goes away; a navigation that waited for it would not reach the
    // page.
    jest.spyOn(Navigation, 'hasMask', 'get').mockReturnValue(true);
    await run(ShopCartAction.checkout());
    await showsPages(page);
  });

  test('a confirmed address leads on to the checkout', async () => {
    await checkReports({ address_not_exist: true });
    press('checkout button');
    await showsPages('AddressEdit');
    // Confirming the address starts the check again. If the fault stayed, the second check would
    // report the missing address once more and never reach the checkout.
    backend.faults.clear();
    await pressWhenShown('Save and continue');
    await showsPages('Checkout');
  });

  test('a dish that has just sold out is told on the cart page', async () => {
    // The stock changes after the cart page has loaded, so the page learns of it only through the
    // check and the new load that follows.
    changeStock(backend, dishes.plain, { stock: 0 });
    press('checkout button');
    await screen.findByText('The Crisp Falafel Plate sold out and will be removed from your order.');
    expect(eventsNamed('Inventory_Warning_Displayed')).toMatchObject([{ Source: 'Cart Page' }]);
    await showsPages();
  });

  // The backend keeps reporting the flag, so the second check sees it again. The checkout opens
  // only because the first one stored the cart's id as already asked.
  test('the question about tomorrow is asked once', async () => {
    await checkReports({ tolvik_spot_tomorrow_order_popup: true });
    press('checkout button');
    await pressWhenShown('Yes, place order for tomorrow');
    await showsPages('Checkout');
  });

  test('a cart that the backend has lost is shown as empty', async () => {
    // Deletes the cart directly at the backend, so the app still holds its own copy when the
    // button is pressed.
    await TolvikCartWebService.deleteV2();
    press('checkout button');
    expect(await screen.findByText('Your cart is empty')).toBeOnTheScreen();
  });
});
