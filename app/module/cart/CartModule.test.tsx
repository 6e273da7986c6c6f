/*
 * Exercises the cart actions, bar, closing notice and sheets against a simulated backend. Tests
 * put dishes in the cart, plan faults for certain requests, run an action, and then compare the
 * store, the sent requests, the callbacks and the screen. The main concerns are late or lost
 * responses, which must neither undo newer changes nor report a false failure. Most tests sign in
 * as a customer with an address first, and those that look for sheets or messages also render the
 * whole app.
 */
import { act, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { dispatch, getRootState } from '@/framework';
import { app } from '@/framework/app';
import type { CartMenuItemRequest } from '@/service/api/records/cart';
import { TolvikCartWebService } from '@/service/api/TolvikCartWebService';
import { Navigation } from '@/service/Navigation';
import { UserService } from '@/service/UserService';
import { PromptConfig } from '@/shared/PromptConfig';
import { homeOfMaya } from '@backend/world/address/savedAddresses';
import {
  beGuest,
  bodiesOf,
  eventsNamed,
  pages,
  press,
  requestsTo,
  run,
  settle,
  setUpApp,
  signInAs,
} from '@test/app';
import { pressWhenShown, putInCart, requestFor } from '@test/cart';
import { cartSubtotal, dishes } from '@test/dishes';
import { renderApp } from '@test/openPage';
import { CheckoutClosingHours } from './component/CheckoutClosingHours';
import { CartBar, cartActions } from './index';
import { showRestaurantCloseModal } from './sheets';
import type { CartRestaurantRecord } from './shopCart/type';
import type { AddToCartParams } from './type';

const backend = setUpApp();

const ADD = 'POST /cart/menu-item';
const SUMMARY = 'GET /cart/banner';
const COOKIES = 'sweet-recess.brown-butter-cookies';

/**
 * Reads the count in the store, which can lag behind the backend's cart. cartSubtotal is used
 * where the backend's own figure matters.
 */
const itemCount = () => getRootState().app.cart.cartInfo.cart_summary.item_count;

/**
 * The refusal arrives with status 200 and an error code in the body, unlike the faults with status
 * 500. The last argument limits the fault to one request.
 */
const reject = (path: string, error_code: string, error_message = 'No') =>
  backend.faults.add(path, { status: 200, body: { error_code, error_message } }, 1);

/**
 * Adds one plain dish unless told otherwise. The spread of more comes last, so a caller's own
 * callback replaces the mock, and the returned mock of that name then records nothing.
 */
async function add(more: Partial<AddToCartParams<CartMenuItemRequest>> = {}) {
  const callbacks = { successCallBack: jest.fn(), errorCallBack: jest.fn() };
  await run(
    cartActions.addToCart({ request: requestFor(dishes.plain), from: 'MEAL', ...callbacks, ...more }),
  );
  return callbacks;
}

describe('the summary', () => {
  // Starts from two plain dishes at $13.90, so the count is 2 and the subtotal $27.80.
  beforeEach(async () => {
    await signInAs('maya', { at: homeOfMaya });
    await putInCart(dishes.plain, { quantity: 2 });
  });

  test.each([
    ['the cart is emptied', () => run(cartActions.clearCart())],
    ['the customer signs out', async () => UserService.logout()],
  ])('that arrives after %s brings nothing back', async (_name, clear) => {
    // The body is fetched while the cart still holds two dishes. Served late, it is exactly the
    // stale answer that could bring them back.
    const body = await TolvikCartWebService.getBanner();
    backend.faults.add(SUMMARY, { status: 200, body, slow: 400 }, 1);
    dispatch(cartActions.getCartSummary());
    // The direct getBanner call was the first request and the dispatched action makes the second.
    // Clearing before the second is under way would not test the race.
    await waitFor(() => expect(requestsTo(SUMMARY)).toHaveLength(2));
    await clear();
    await settle();
    expect(getRootState().app.cart).toMatchObject({ cartInfo: { cart_id: '' }, restaurantIds: [] });
  });

  test('that was asked for before a dish was added doesn’t take it back', async () => {
    const respond = backend.faults.holdResponse(SUMMARY);
    dispatch(cartActions.getCartSummary());
    // Once the plan is used up, the summary request has reached the backend and its response is
    // being held, so the add is certain to come later.
    await waitFor(() => expect(backend.faults.isPlanned(SUMMARY)).toBe(false));
    await add();
    await waitFor(() => expect(itemCount()).toBe(3));
    respond();
    // The count went from 2 to 3 with the add. The released answer belongs to the earlier request
    // and must not lower it again.
    await settle();
    expect(itemCount()).toBe(3);
  });

  test('stays when the network is down or the cart cannot be emptied', async () => {
    // Loads the summary while the network still works, so that there is a count of 2 to keep once
    // every request is refused.
    await run(cartActions.getCartSummary());
    backend.faults.add('*', 'refused');
    const callback = jest.fn();
    await run(cartActions.getCartSummary());
    await run(cartActions.clearCart(callback));
    expect(itemCount()).toBe(2);
    expect(callback).not.toHaveBeenCalled();
  });

  test('is asked for before an add that would have nothing to compare the cart with', async () => {
    backend.faults.add(ADD, { status: 500 }, 1);
    const failed = await add();
    // Here the backend carries out the add and then answers 500, whereas the fault above fails
    // without adding. The customer sees the same status both times, so only a comparison with the
    // earlier cart can tell success from failure, hence the expected 0 and 1.
    backend.faults.add(ADD, { afterwards: { status: 500 } }, 1);
    const added = await add();
    expect([failed, added].map(({ successCallBack }) => successCallBack.mock.calls.length)).toEqual([0, 1]);
  });

  test('stands on the bar, which loads it when it appears', async () => {
    render(
      <Provider store={app.store}>
        <CartBar pageTestID="page" />
      </Provider>,
    );
    const bar = await screen.findByTestId('view_order_button_on_page');
    // The text runs together without spaces: the count 2, the label, the restaurant and the
    // subtotal, 2 × $13.90 = $27.80.
    expect(bar).toHaveTextContent('2VIEW ORDERLemon & Laurel$27.80');
    // The cookies come from a second restaurant, so the bar stops naming one. They cost $8.50,
    // which lifts $27.80 to $36.30.
    await add({ request: requestFor(COOKIES) });
    await waitFor(() => expect(bar).toHaveTextContent('3VIEW ORDERMultiple Restaurants$36.30'));
  });
});

test('the closing notice counts the minutes that pass in the background', () => {
  jest.useFakeTimers();
  const restaurant = { close_in_seconds: 720, restaurant_brand_name: 'Laurel' } as CartRestaurantRecord;
  render(<CheckoutClosingHours cart_restaurants={[restaurant]} />);
  expect(screen.getByText('12 min left to order from Laurel')).toBeOnTheScreen();
  // Moving the system time fires no timers, much like an app in the background. The single tick
  // that follows must read the clock rather than subtract one second: 720 − 660 − 1 leaves 59
  // seconds, shown as 1 min.
  jest.setSystemTime(Date.now() + 11 * 60_000);
  act(() => jest.advanceTimersByTime(1000));
  expect(screen.getByText('1 min left to order from Laurel')).toBeOnTheScreen();
});

describe('with the app open', () => {
  // The cart starts empty here, and the app is rendered because sheets and error messages are
  // looked up on the screen.
  beforeEach(async () => {
    await signInAs('maya', { at: homeOfMaya });
    renderApp();
    await settle();
  });

  test('a response that lacks the lines of the cart keeps nobody from adding more', async () => {
    // The restaurant in this summary has no lines. The reload is refused as well, so the bare
    // summary isn't replaced before the second add has to work with it.
    const cart_restaurants = [{ id: 'lemon-and-laurel', restaurant_brand_name: 'Lemon & Laurel' }];
    const body = { added_item: {}, cart_summary: { cart_id: 'bare', item_count: 1, cart_restaurants } };
    backend.faults.add(ADD, { status: 200, body }, 1);
    backend.faults.add(SUMMARY, 'refused', 1);
    await add();
    const { successCallBack } = await add();
    expect(successCallBack).toHaveBeenCalledTimes(1);
  });

  test('an accepted add stays a success when its callback throws', async () => {
    const { errorCallBack } = await add({
      // The error is thrown after the backend has accepted the dish, so treating it as a failed
      // add would invite the customer to order twice.
      successCallBack: () => {
        throw new Error('A broken event');
      },
    });
    await waitFor(() => expect(itemCount()).toBe(1));
    expect(errorCallBack).not.toHaveBeenCalled();
    expect(screen.queryByText(/try again later/)).toBeNull();
  });

  test('an accepted add stays a success when the summary cannot be reloaded', async () => {
    // Without a count the fault lasts for the whole test, so no later reload can hide the problem.
    backend.faults.add(SUMMARY, { status: 500 });
    const { successCallBack, errorCallBack } = await add();
    await settle();
    expect(successCallBack).toHaveBeenCalledTimes(1);
    expect(errorCallBack).not.toHaveBeenCalled();
    expect(screen.queryByText(/try again later/)).toBeNull();
  });

  // requestFor supplies the common request fields, and the bundle's own fields are laid over them.
  const bundle = {
    ...requestFor(''),
    restaurant_id: 'lemon-and-laurel',
    bundle_item_id: 'lemon-and-laurel.mezze-trio',
    bundle_item_name: 'Mezze Trio',
    choices: [
      {
        choice_id: 'small-plates',
        values: [
          { choice_value_id: 'small-plates.burnt-aubergine', menu_item_id: '', quantity: 3, options: [] },
        ],
      },
    ],
  };

  // Each row gives a way to send, the path that fails and the expected subtotal. The dish makes 2
  // × $13.90 = $27.80, and the bundle adds $24.00 to $13.90 for $37.90.
  test.each([
    ['dish', (params: object) => add(params), ADD, '$27.80'],
    [
      'bundle',
      (params: object) => run(cartActions.bundleAddToCart({ ...params, request: bundle, from: 'BUNDLE' })),
      'POST /v3/cart/bundle-item',
      '$37.90',
    ],
  ])('a %s whose response was lost is in the cart, and nobody is told to try again', async (...row) => {
    const [, send, path, subtotal] = row;
    // In the dish row the same dish is already in the cart, so finding it there proves nothing.
    // The success has to rest on what changed.
    await add();
    const successCallBack = jest.fn();
    backend.faults.add(path, { afterwards: { status: 500 } }, 1);
    await send({ successCallBack });
    expect(successCallBack).toHaveBeenCalledTimes(1);
    expect(screen.queryByText(/try again later/)).toBeNull();
    expect(await cartSubtotal()).toBe(subtotal);
  });

  test('an add that failed is not taken for the same dish that was in the cart before', async () => {
    await add();
    // The counterpart of the lost response: this fault has no afterwards, so the backend never
    // adds the second dish and the error must be reported.
    backend.faults.add(ADD, { status: 500 }, 1);
    const { successCallBack, errorCallBack } = await add();
    expect(successCallBack).not.toHaveBeenCalled();
    expect(errorCallBack).toHaveBeenCalledTimes(1);
    await screen.findByText(/Server is busy/);
  });

  test('the restaurant page that opens after an add reports what is in the cart', async () => {
    // The summary takes three seconds, so the page opens from the callback while the reload is
    // still pending. Its event must nevertheless name the restaurant of the new dish.
    backend.faults.add(SUMMARY, { slow: 3000 });
    const successCallBack = () =>
      Navigation.switch('RestaurantDetail', { id: 'lemon-and-laurel', source: 'Deeplink' });
    await add({ successCallBack });
    await waitFor(() => expect(eventsNamed('Restaurant_Detail_Page_Viewed')).toHaveLength(1));
    expect(eventsNamed('Restaurant_Detail_Page_Viewed')).toMatchObject([
      { Cart_Status: 'Single', Transaction_Restaurant_IDs: 'lemon-and-laurel' },
    ]);
  });

  test.each([
    ['OFFLINE_ITEM', PromptConfig.OFFLINE_MEAL],
    ['TOLVIK_SPOT_INELIGIBLE', 'Unfortunately, orders to this Tolvik Spot are closed for the day'],
    ['SOMETHING_NEW', 'Unknown error, please try again later'],
  ])('an add rejected with %s is explained, unless the caller handles the code', async (code, text) => {
    // The fault serves a single request, so it is planned again before the second add.
    reject(ADD, code);
    const handled = await add({ handledErrorCodeArray: [code] });
    expect(screen.queryByText(text)).toBeNull();

    reject(ADD, code);
    const unhandled = await add();
    await screen.findByText(text);
    // The error callback runs once in both cases. Listing a code as handled suppresses the
    // message, not the callback.
    expect([handled, unhandled].map(({ errorCallBack }) => errorCallBack.mock.calls.length)).toEqual([1, 1]);
  });

  test("a bundle line's unknown error reaches the caller's callback and the customer", async () => {
    const errorCallBack = jest.fn();
    // fetch itself rejects, so there is no response and no error code to explain, and the general
    // message is expected.
    jest.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('Network request failed'));
    const update = { itemId: 'line', request: { choices: [] } };
    await run(cartActions.updateBundleCartItem({ ...update, errorCallBack }));
    expect(errorCallBack).toHaveBeenCalledTimes(1);
    await screen.findByText(/try again later/);
  });

  test('a Local dish replaces the cart only after the customer has agreed', async () => {
    await add();
    const request = requestFor('blue-door-diner.apple-pie');
    const { successCallBack } = await add({ request, brandCategory: 'TOLVIK_LOCAL' });
    await screen.findByText(PromptConfig.CART_CLEAR_DIFF_BRAND_CATEGORY_TITLE);
    // The backend still holds just the first dish at $13.90 while the sheet waits for an answer.
    expect(await cartSubtotal()).toBe('$13.90');

    press('Start a new order');
    await waitFor(() => expect(getRootState().app.cart.restaurantIds).toEqual(['blue-door-diner']));
    expect(successCallBack).toHaveBeenCalledTimes(1);
    // $6.50 is the pie alone. If the old dish had stayed, the subtotal would be $20.40.
    expect(await cartSubtotal()).toBe('$6.50');
  });

  const CLEAR = 'DELETE /v2/cart';
  const SWITCH = 'PUT /address-change';

  // Each row names a sheet, the button to press, the callback that should run, and the requests
  // that must have been sent before it runs.
  test.each([
    ['showConflictCombineItemsModal', 'Continue with order', 'primaryCB', []],
    ['toggleSingleUnavailableModal', 'Start a new order', 'secondaryCB', [CLEAR]],
    ['toggleSingleDiningOptionUnavailableModal', 'Start a new order', 'secondaryCB', [CLEAR]],
    ['conflictHdrModal', 'Return to order', 'primaryCB', []],
    ['toggleMultiUnavailableModal', 'Start a new order', 'secondaryCB', [SWITCH]],
    ['toggleMultiDiningOptionUnavailableModal', 'Switch to pickup', 'primaryCB', [SWITCH]],
    ['toggleMultiDiningOptionUnavailableModal', 'Continue with order', 'secondaryCB', []],
    ['showSwitchUnavailableDiningOptionModal', 'Start a new order', 'secondaryCB', [CLEAR]],
  ] as const)('%s: "%s" runs %s after %j', async (sheet, button, callback, requests) => {
    await putInCart(dishes.plain);
    // Each entry pairs a callback's name with the requests already sent at that moment. One
    // comparison thus checks which callback ran, that it ran once, and that the cart was cleared
    // or switched first.
    const calls: [string, string[]][] = [];
    const note = (name: string) => () =>
      calls.push([name, [CLEAR, SWITCH].filter((path) => requestsTo(path).length > 0)]);
    const callbacks = { primaryCB: note('primaryCB'), secondaryCB: note('secondaryCB') };
    // One argument serves every sheet, so it carries the fields that any of them may read.
    await run(cartActions[sheet]({ message: 'A conflict', diningOption: 'PICKUP', ...callbacks }));
    await pressWhenShown(button);
    await waitFor(() => expect(calls).toEqual([[callback, requests]]));
  });

  test('the dining-option sheet repeats the add with the new option and leaves the closed cart page alone', async () => {
    await putInCart(dishes.plain);
    const primaryCB = jest.fn();
    const sheet = { brand_nickname: 'Laurel', diningOption: 'DELIVERY', primaryCB } as const;
    await run(cartActions.showSwitchUnavailableDiningOptionModal(sheet));
    await screen.findByText('Unfortunately, Laurel is no longer available for delivery');
    press('Switch to pickup');
    // The sheet was opened for delivery, so the callback receives the other option and the caller
    // can repeat the add with it.
    await waitFor(() => expect(primaryCB).toHaveBeenCalledWith('PICKUP'));
    expect(bodiesOf(SWITCH)[0]).toEqual({
      dining_option: 'PICKUP',
      force_update_dining_option: true,
      request_source: 'CART_PAGE',
      change_type: 'DINING_OPTION',
      address: null,
      hdr_id: null,
    });
    // No cart page is open, so the switch must neither load the full cart nor log a view of it.
    expect(requestsTo('/v7/cart')).toEqual([]);
    expect(eventsNamed('Cart_Viewed')).toEqual([]);
  });

  // The hours are set in local time and then written in UTC, so the expected 5pm and 9:30am hold
  // in whichever time zone the tests run.
  const openTime = (days: number, hour: number, minute: number) => {
    const date = new Date();
    date.setDate(date.getDate() + days);
    date.setHours(hour, minute);
    return `openTime=${date.toISOString()}`;
  };

  // The pairs are split at commas, which is why the name "Salt, Fat" is expected to come out as
  // "Salt". An opening time that can't be parsed, such as "soon", gives the same text as a missing
  // one.
  test.each([
    [`restaurantName=Ember,${openTime(0, 17, 0)}`, null, 'Ember will start taking orders at 5pm.'],
    [
      `restaurantName=Salt, Fat,${openTime(1, 9, 30)}`,
      null,
      'Salt will start taking orders at 9:30am tomorrow.',
    ],
    ['restaurantName=Ember,openTime=soon', null, 'Ember is temporarily unavailable.'],
    ['restaurantName=Ember', null, 'Ember is temporarily unavailable.'],
    ['', 'TOLVIK_LOCAL', 'Unfortunately, this restaurant is now closed or unable to take orders'],
  ] as const)('a closed restaurant is explained from "%s"', async (pairs, brandCategory, title) => {
    const messageString = `anyAvailableRestaurant=true,${pairs}`;
    act(() => showRestaurantCloseModal({ messageString, brandCategory }));
    expect(await screen.findByText(title)).toBeOnTheScreen();
  });
});

test('a switch to delivery asks a guest without an address for one', async () => {
  await beGuest();
  renderApp();
  const callback = jest.fn();
  // Delivery needs an address, so the guest lands on the address search. No switch is sent and the
  // callback stays uncalled, since nothing has changed yet.
  await run(cartActions.forceUpdateDiningOption('DELIVERY', 'Default', callback));
  expect(pages().at(-1)).toBe('AddressSearch');
  expect(requestsTo('/address-change')).toEqual([]);
  expect(callback).not.toHaveBeenCalled();
});
