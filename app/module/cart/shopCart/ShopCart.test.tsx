/*
 * Runs the cart page in the rendered app against a simulated backend, through loading, editing,
 * promo codes, the stock check and closed restaurants. Two falafel plates at $13.90 are in the
 * cart before a test begins, hence the recurring subtotal of $27.80. A test then changes stock,
 * closes a restaurant or plans a fault, and reads the amounts, sheets, requests and events. Where
 * responses overlap, the order of steps is the point: one is held back, something else happens
 * meanwhile, and only then is it let through.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { dispatch, getRootState } from '@/framework';
import { SessionWebService } from '@/service/api/SessionWebService';
import { TolvikCartWebService } from '@/service/api/TolvikCartWebService';
import { Navigation } from '@/service/Navigation';
import { PromptConfig } from '@/shared/PromptConfig';
import { homeOfMaya } from '@backend/world/address/savedAddresses';
import { changeStock } from '@backend/world/menu/stock';
import { changeState, findRestaurantById } from '@backend/world/restaurant/restaurants';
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
import { commerceEventsOf, openCart, pressWhenShown, putInCart } from '@test/cart';
import { lostResponses } from '@test/checkout';
import { cartSubtotal, dishes, pressAdd } from '@test/dishes';
import { cartActions, ShopCartAction } from '../index';
import { fetchCart } from './requests';
import type { CartBundleItemRecord } from './type';

const backend = setUpApp();

const LOAD = 'GET /v7/cart';
const FALAFEL = 'Crisp Falafel Plate';
const COOKIES = 'sweet-recess.brown-butter-cookies';
const AVOCADO = 'toppings.avocado';

const amount = (row: string) => screen.getByTestId(`${row}_text_on_shop_cart_page`);
const showsAmount = (row: string, text: string) => waitFor(() => expect(amount(row)).toHaveTextContent(text));
/**
 * Queries instead of getting, so that a line that is gone gives null and not an error.
 */
const lineOf = (name: string) => screen.queryByTestId(`${name}_cart_item`);
/**
 * Changes the backend only; the app learns of it from a later response.
 */
const close = (id: string) => changeState(findRestaurantById(backend, id), 'closed', backend.clock.now());

/**
 * Builds the options from ids whose part before the dot is the option: 'base.saffron-rice' becomes
 * option 'base' with that whole id as its value, once.
 */
const chosen = (...ids: string[]) =>
  ids.map((id) => ({
    option_id: id.split('.')[0] ?? '',
    parent_option_value_id: null,
    option_values: [{ option_value_id: id, quantity: 1 }],
  }));
/**
 * The avocado is there so that a test can make an ingredient run out while the dish itself stays
 * in stock.
 */
const putBowlInCart = () =>
  putInCart(dishes.preset, { options: chosen('base.saffron-rice', 'protein.falafel', AVOCADO) });

/** From now on `passTime` moves the app's clock, which also runs by itself. */
const moveClock = () =>
  jest.useFakeTimers({ advanceTimers: true, doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] });

async function passTime(seconds: number): Promise<void> {
  // The async form lets promises run between the timers, so a load started by one tick can go on
  // before the next.
  await act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
  await settle();
}

// Leaves the page closed, so that a test can change stock or plan faults before the first load.
beforeEach(async () => {
  await signInAs('jonas', { at: { ...homeOfMaya, id: null } });
  await putInCart(dishes.plain, { quantity: 2 });
});

describe('loading', () => {
  test('shows the amounts, reports the view once, and keeps the quick additions over a reload', async () => {
    await openCart();
    // The amount is the last child of its row. The first three add up to the fourth: 27.80 + 3.99
    // + 4.06 = 35.85.
    expect(
      ['subtotal', 'delivery_fee', 'taxes_& fees', 'total'].map((row) => amount(row).props.children.at(-1)),
    ).toEqual(['$27.80', '$3.99', '$4.06', '$35.85']);
    await run(ShopCartAction.getCartData());
    const upsellIds = getRootState().app.shopCart.cartData?.upsell_items.map((item) => item.menu_item_id);
    // Only the first load asks for a promo code to be applied by itself. The second names the
    // quick additions already on show, so that the backend returns the same ones.
    expect(requestsTo(LOAD).map(({ query }) => query)).toEqual([
      { user_variant: 'VARIANT_B', need_auto_apply_promotion_code: 'true' },
      {
        user_variant: 'VARIANT_B',
        need_auto_apply_promotion_code: 'false',
        recommended_dish_ids: upsellIds?.join(),
      },
    ]);
    expect(eventsNamed('Cart_Viewed')).toMatchObject([
      { Restaurant_ID: 'lemon-and-laurel', Item_Quantity: '2', Total_Amount: '35.85', Cart_Status: 'Single' },
    ]);
  });

  // The three faults are a refused connection, an error without a body and an error with a code.
  test.each(['refused', { status: 500 }, { status: 500, body: { error_code: 'BUSY' } }] as const)(
    'a first load that fails (%j) offers a retry; a later one leaves the cart standing',
    async (fault) => {
      backend.faults.add(LOAD, fault);
      openPage('ShopCart');
      await screen.findByText('Connection error');
      // The retry needs a backend that answers again.
      backend.faults.clear();
      press('Network_Error_Refresh_Button');
      await screen.findByText(FALAFEL);

      // The same fault now meets a page that already has a cart, which must stay instead of giving
      // way to the error page.
      backend.faults.add(LOAD, fault);
      await run(ShopCartAction.getCartData());
      expect(pages().at(-1)).toBe('ShopCart');
      expect(lineOf(FALAFEL)).toBeOnTheScreen();
    },
  );

  test('a cart that comes with hardly more than its lines and its total can be ordered if alcohol is allowed', async () => {
    // Takes the real id and prices, so that the bare body below still belongs to the cart the
    // backend holds.
    const { cart_id, price_summary: prices } = await fetchCart(false);
    const menu_item = { id: 'line', menu_item_id: dishes.plain, menu_item_name: FALAFEL, quantity: 2 };
    const price_summary = { total: prices!.total, subtotal: prices!.subtotal };
    const cart_items = [{ type: 'MENU_ITEM', menu_item }];
    const cart_restaurants = [{ restaurant_id: 'lemon-and-laurel', cart_items }];
    const body = { cart_id, price_summary, cart_restaurants };
    // Used for one load only; the body with `allow_alcohol` answers those after it. The checkout
    // button is therefore disabled first and usable after the reload.
    backend.faults.add(LOAD, { status: 200, body }, 1);
    backend.faults.add(LOAD, { status: 200, body: { ...body, allow_alcohol: true } });
    // The summary comes without its restaurants too, which `loadCartInfo` turns into an empty
    // list.
    backend.faults.add('GET /cart/banner', {
      status: 200,
      body: { cart_id, cart_summary: { item_count: 2 } },
    });
    await openCart();
    expect(screen.getByTestId('checkout button_disabled')).toBeDisabled();
    await run(ShopCartAction.getCartData());
    press('checkout button');
    await waitFor(() => expect(requestsTo('PUT /v8/checkout/check')).toHaveLength(1));
  });

  test('a cart without restaurants is reported and shown as empty', async () => {
    backend.faults.add(LOAD, { status: 200, body: { cart_id: 'bare' } });
    await openCart();
    expect(screen.getByText('Your cart is empty')).toBeOnTheScreen();
    // Absent values are reported as the text 'null', not left out.
    expect(eventsNamed('Cart_Viewed')).toMatchObject([{ Restaurant_ID: 'null', Primary_Cuisine: 'null' }]);
  });

  test('reloads every 50 seconds, but not behind another page', async () => {
    moveClock();
    await openCart();
    // In steps, so that each load ends before the next tick. Opening the cart has taken some seconds, too.
    const loadsAfter = async (seconds: number) => {
      for (let passed = 0; passed < seconds; passed += 5) await passTime(5);
      return requestsTo(LOAD).length;
    };
    // With reloads 50 seconds apart, 30 seconds bring none beyond the first load, and 70 in total
    // bring one, since the next is due only at 100.
    expect(await loadsAfter(30)).toBe(1);
    expect(await loadsAfter(40)).toBe(2);
    // The promo sheet counts as another page. The 120 seconds that follow would otherwise hold at
    // least two reloads.
    press('add_promo_on_shop_cart_page');
    expect(await loadsAfter(120)).toBe(2);
  });

  test.each([
    ['a load', LOAD, ShopCartAction.getCartData()],
    ['an edit', 'PUT /v2/cart/utensils', ShopCartAction.updateNeedUtensils(true)],
  ])('%s that ends after the page has closed opens nothing', async (_name, path, action) => {
    await openCart();
    // Closed only after the cart has opened, so that the held response has a sheet to open if the
    // page were still there.
    close('lemon-and-laurel');
    // Drops the requests made while opening, or the first load would satisfy the wait below before
    // the new one was sent.
    backend.requests.length = 0;
    const respond = backend.faults.hold(path);
    dispatch(action);
    await waitFor(() => expect(requestsTo(path)).toHaveLength(1));
    act(() => Navigation.goBack());
    respond();
    await settle();
    expect(pages()).toEqual(['HomePage']);
    // The one view is from the opening; the late response adds none.
    expect(eventsNamed('Cart_Viewed')).toHaveLength(1);
  });
});

describe('editing', () => {
  test('deleting lines ends in the empty cart, also in the summary', async () => {
    await putInCart(dishes.cake);
    await openCart();
    press(`${FALAFEL}_delete_button`);
    // Tapped while the first deletion is still running, and it must do nothing: the cake's $7.50
    // remains and only the falafel is reported as removed.
    tapAgain('Orange and Almond Cake_delete_button');
    await showsAmount('subtotal', '$7.50');
    // The remaining $7.50 is $2.50 short of $10.
    expect(screen.getByText(/Add \$2\.50 to meet/)).toBeOnTheScreen();
    expect(commerceEventsOf('RemoveFromCart')).toMatchObject([
      { products: [{ id: dishes.plain, price: 13.9, quantity: 2 }] },
    ]);

    press('Orange and Almond Cake_delete_button');
    await screen.findByText('Your cart is empty');
    expect(getRootState().app.cart.cartInfo.cart_id).toBe('');
  });

  test('the last line can be deleted on its dish’s page, though the phone repeats the request', async () => {
    // Empties the cart filled by `beforeEach`, so that the plate added next is its only line.
    await run(cartActions.clearCart());
    await putInCart(dishes.plain);
    await openCart();
    press(`${FALAFEL}_cart_item`);
    // The backend gets the deletion twice, and by the second time the line no longer exists. The
    // customer must still see a deleted line and not an error.
    backend.faults.add('DELETE /v7/cart/item/:itemId', 'repeated', 1);
    press(await screen.findByTestId('delete_button'));
    await screen.findByText('Your cart is empty');
    expect(pages().at(-1)).toBe('ShopCart');
  });

  test('a late load doesn’t bring back the last line once it is deleted', async () => {
    await openCart();
    // The backend handles this load at once and only its response is held, so it still contains
    // the line deleted below.
    const respond = backend.faults.holdResponse(LOAD);
    dispatch(ShopCartAction.getCartData());
    // The plan is used up once the load has reached the backend. Deleting sooner could give the
    // response an empty cart, and the test would prove nothing.
    await waitFor(() => expect(backend.faults.isPlanned(LOAD)).toBe(false));
    press(`${FALAFEL}_delete_button`);
    await screen.findByText('Your cart is empty');
    respond();
    await settle();
    expect(screen.getByText('Your cart is empty')).toBeOnTheScreen();
  });

  test('a line whose page was left during its update shows what the backend holds', async () => {
    await openCart();
    press(`${FALAFEL}_cart_item`);
    press(await screen.findByTestId('quantity add button'));
    // Holds the update itself, so the backend still has two plates when the customer goes back and
    // the cart loads again.
    const respond = backend.faults.hold('PUT /v3/cart/menu-item/:itemId');
    await pressAdd();
    const respondToReturn = backend.faults.holdResponse(LOAD);
    act(() => Navigation.goBack());
    await waitFor(() => expect(requestsTo(LOAD)).toHaveLength(2));
    respond();
    // Three plates at $13.90.
    await showsAmount('subtotal', '$41.70');
    // This response was made before the update and says two plates. Coming last, it must not
    // replace the newer cart.
    respondToReturn();
    await settle();
    await showsAmount('subtotal', '$41.70');
  });

  test('pickup drops the fees', async () => {
    await openCart();
    press('PICKUP');
    // The total falls by $6.21, more than the delivery fee of $3.99, so part of the taxes and fees
    // goes as well.
    await showsAmount('total', '$29.64');
    expect(eventsNamed('Dining_Option_Switched')).toMatchObject([
      { New_Dining_Option: 'PICKUP', Page_Source: 'Cart' },
    ]);
  });

  test("the utensils switch shows the cart's own value after a failed change", async () => {
    await openCart();
    const utensils = () => screen.getByTestId('utensils_button_on_shop_cart_page');
    const isOn = () => utensils().props.accessibilityState.checked;
    // The delay leaves time to see the switch in its new position before the failure puts it back.
    backend.faults.add('PUT /v2/cart/utensils', { status: 500, slow: 100 }, 1);
    press(utensils());
    expect(isOn()).toBe(true);
    await waitFor(() => expect(isOn()).toBe(false));

    press(utensils());
    await waitFor(() => expect(eventsNamed('Cart_Utensils_Selected')).toHaveLength(1));
    expect(isOn()).toBe(true);
    // Both requests ask for true: the second tap starts from the cart's own value, not from the
    // position that failed.
    expect(bodiesOf('/v2/cart/utensils')).toEqual([{ need_utensils: true }, { need_utensils: true }]);
  });

  test('a donation rounds the total up', async () => {
    await openCart();
    press('Round up and support your local food bank');
    // From $35.85, so the donation is 15 cents.
    await showsAmount('total', '$36.00');
    expect(eventsNamed('Donation_Checkbox_Clicked')).toMatchObject([
      { Donation_Selection: 'Opt_In', Source: 'Cart', Dining_Option: 'Delivery' },
    ]);
  });

  test('a quick addition is added with one tap', async () => {
    await openCart();
    press('Sparkling Water_upsell_item_add_icon');
    // The subtotal of $27.80 plus $2.50 for the water.
    await showsAmount('subtotal', '$30.30');
    expect(bodiesOf('POST /cart/menu-item').at(-1)).toMatchObject({
      menu_item_id: 'lemon-and-laurel.sparkling-water',
      quantity: 1,
      added_from_upsell: true,
      hdr_id: 'harborside',
      dining_option: 'DELIVERY',
    });
    // Only the tap is reported; the plates put in by `beforeEach` don't count.
    expect(commerceEventsOf('AddToCart')).toHaveLength(1);
  });

  test('a quick addition that sold out in its sheet leaves a toast, and the cart reloads after it', async () => {
    moveClock();
    await openCart();
    press('Sparkling Water_upsell_item');
    const button = await screen.findByText(/^Add — /);
    // Changed after the sheet has opened, so it still offers the water and the add is what fails.
    changeStock(backend, 'lemon-and-laurel.sparkling-water', { stock: 0 });
    press(button);
    const toast = await screen.findByText(PromptConfig.ADD_TO_CART_INVENTORY_CHANGED_ERROR);
    await passTime(5);
    expect(pages().at(-1)).toBe('ShopCart');
    // A reload now would come while the toast is still showing. Only closing it, here by a press,
    // lets the cart load again.
    expect(requestsTo(LOAD)).toHaveLength(1);
    press(toast);
    await waitFor(() => expect(requestsTo(LOAD)).toHaveLength(2));
  });

  test('"Add Items" lists the restaurants and opens the chosen one over the cart', async () => {
    await openCart();
    press('add items button');
    const row = await screen.findByTestId('Lemon & Laurel_on_condensed_rlp');
    expect(row).toHaveTextContent(/In Cart/);
    press(row);
    expect(pages()).toEqual(['HomePage', 'ShopCart', 'RestaurantDetail']);
    expect(Navigation.currentRoute?.params).toMatchObject({ id: 'lemon-and-laurel', hdrID: 'harborside' });
  });
});

test('the list of restaurants opens over the page that asks for it, and over no later one', async () => {
  const LIST = 'PUT /v2/restaurant/rlp-recommendation';
  await openCart();
  const respond = backend.faults.hold(LIST);
  press('add items button');
  await waitFor(() => expect(requestsTo(LIST)).toHaveLength(1));
  // Another page opens while the list is still on its way, so the list has lost the page that
  // asked for it.
  act(() => Navigation.switch('Checkout'));
  respond();
  await settle();
  expect(pages()).toEqual(['HomePage', 'ShopCart', 'Checkout']);

  // Checkout itself is no obstacle: asked for again from there, the list opens.
  await run(ShopCartAction.addItem(null, 'shopCart'));
  expect(await screen.findByText('Add more items from')).toBeOnTheScreen();
});

test("the checkout's way back to a Local restaurant is reported as coming from the cart", async () => {
  // Removes the plates from `beforeEach`, since this cart is to hold a Local restaurant only.
  await TolvikCartWebService.deleteV2();
  await putInCart('blue-door-diner.apple-pie', { quantity: 3 });
  // Gives the bakery's page a source and a search term of its own. That page stays open below the
  // cart, and neither value may turn up in the view of the restaurant opened next.
  const found = { pageSource: 'Restaurant Search', searchQuery: 'croissant' };
  openPage('MPRestaurantDetail', { id: 'marisol-bakery', ...found });
  await waitFor(() => expect(eventsNamed('Restaurant_Detail_Page_Viewed')).toHaveLength(1));
  act(() => Navigation.switch('ShopCart'));
  await screen.findByTestId('checkout button');
  // The cart's restaurant has to open, not the bakery whose page is already there.
  await run(ShopCartAction.addItem(null, 'checkout'));
  await waitFor(() =>
    expect(eventsNamed('Restaurant_Detail_Page_Viewed').at(-1)).toMatchObject({
      Restaurant_ID: 'blue-door-diner',
      Page_Source: 'Cart',
    }),
  );
  expect(eventsNamed('Restaurant_Detail_Page_Viewed').at(-1)).not.toHaveProperty('Search_Term');
});

describe('promo codes', () => {
  const APPLY = 'apply_button_on_add_promo_hopup';
  const type = (code: string) =>
    fireEvent.changeText(screen.getByTestId('enter_your_code_on_add_promo_hopup'), code);

  test('are refused with a reason, applied, and removed', async () => {
    await openCart();
    press('add_promo_on_shop_cart_page');
    type(' abc ');
    expect(screen.getByTestId(`${APPLY}_disabled`)).toBeDisabled();
    for (const [code, text] of [
      ['SUMMER15', 'This code is invalid or has already been used'],
      ['MEMBERS8', 'This code cannot be applied to this order'],
      ['FEAST20', 'This code cannot be applied to this order See promo terms.'],
    ] as const) {
      type(code);
      press(APPLY);
      await screen.findByText(text);
      // A refused code can't be sent again as it stands. Typing the next one enables the button,
      // which the press in the next round relies on.
      expect(screen.getByTestId(`${APPLY}_disabled`)).toBeDisabled();
    }

    // Typed in small letters, but reported in capitals.
    type('welcome5');
    press(APPLY);
    await screen.findByText('Your promo code has been applied');
    expect(amount('promotion')).toHaveTextContent('-$5.00');
    expect(eventsNamed('Add_Promo')).toMatchObject([{ Promo_Code: 'WELCOME5', Promo_Amount: '5' }]);

    press('Remove promo code');
    await showsAmount('total', '$35.85');
    expect(eventsNamed('Remove_Promo')).toMatchObject([{ Promo_Amount: '5', Is_Auto_Apply: 'False' }]);
  });

  test('are reported, and so is a new dining option, when a later load has shown the cart first', async () => {
    await openCart();
    // Applied behind the app's back, so that it learns of the code only from a load.
    await TolvikCartWebService.applyPromotion({ code: 'WELCOME5' });
    const respond = backend.faults.holdResponse(LOAD);
    dispatch(ShopCartAction.getCartData({ sendPromoEvent: true, sendDiningOptionSwitchedEvent: true }));
    await waitFor(() => expect(backend.faults.isPlanned(LOAD)).toBe(false));
    // This load carries no event flags, yet it is the first to show the code. The held one must
    // still report both changes, although its cart brings nothing new by then.
    await run(ShopCartAction.getCartData());
    respond();
    await screen.findByText('Your promo code has been applied');
    expect([eventsNamed('Add_Promo').length, eventsNamed('Dining_Option_Switched').length]).toEqual([1, 1]);
  });

  test("a link's code is applied by itself, but not again once it was removed", async () => {
    await SessionWebService.updatePromotion({ promotion_code: 'WELCOME10' });
    await openCart();
    expect(amount('promotion')).toHaveTextContent('-$10.00');
    press('Remove promo code');
    await showsAmount('total', '$35.85');
    // Leaves the page and opens it again, since a new visit starts with a first load, which asks
    // for codes to be applied by themselves.
    act(() => Navigation.goBack());
    act(() => Navigation.switch('ShopCart'));
    await showsAmount('total', '$35.85');
    expect(eventsNamed('Promo_Autoapplied')).toMatchObject([{ Promo_Code: 'WELCOME10' }]);
  });

  test('a code that a sold-out dish takes with it does not hide the stock message', async () => {
    // With the fattoush in the cart FEAST20 is accepted; once the falafel has sold out, the order
    // no longer qualifies.
    await putInCart(dishes.fattoush, { quantity: 2 });
    await TolvikCartWebService.applyPromotion({ code: 'FEAST20' });
    changeStock(backend, dishes.plain, { stock: 0 });
    await openCart();
    await screen.findByText(/promo code you have used can’t be applied/);
    // The two messages concern the same load, so the one about the code must not use up the turn
    // of the other.
    await screen.findByText(`The ${FALAFEL} sold out and will be removed from your order.`);
    await waitFor(() => expect(lineOf(FALAFEL)).toBeNull());
  });
});

describe('the stock check', () => {
  test('lowers a line that runs low after its message, without another load', async () => {
    changeStock(backend, dishes.plain, { stock: 1 });
    await openCart();
    await screen.findByText(`The ${FALAFEL} are running low. We will update the quantity in your order.`);
    // While the message shows, the line keeps its old quantity of 2 with a note. It drops to 1
    // afterwards, and the event counts that one plate as impacted.
    expect(lineOf(FALAFEL)).toHaveTextContent(/^2.*Only 1 left/);
    await waitFor(() => expect(lineOf(FALAFEL)).toHaveTextContent(`1${FALAFEL}$13.90`));
    // The answer to the change brings the lowered cart itself, so no second load is needed.
    expect(requestsTo(LOAD)).toHaveLength(1);
    expect(eventsNamed('Cart_Item_Inventory_Shortage')).toMatchObject([
      { Inventory_Issue_Type: 'Limited Quantity', Quantity_Impacted: '1', Inventory_Available_Quantity: '1' },
    ]);
  });

  test('a line with a short option can be removed', async () => {
    await putBowlInCart();
    changeStock(backend, AVOCADO, { stock: 0 });
    await openCart();
    await screen.findByText('Unfortunately, we’ve run out of some ingredients in the The Laurel Bowl.');
    press('Remove from order');
    // Back to the two plates, as the whole bowl goes and not just its avocado.
    await showsAmount('subtotal', '$27.80');
    expect(eventsNamed('Cart_Item_Customization_Shortage_Removed')).toMatchObject([
      { Option_Value_ID: AVOCADO },
    ]);
  });

  test('an only line that was removed leaves an empty cart, though the phone repeats the request', async () => {
    await run(cartActions.clearCart());
    await putBowlInCart();
    changeStock(backend, AVOCADO, { stock: 0 });
    // The second removal finds the line already gone, and the cart must still end up empty without
    // an error.
    backend.faults.add('/v5/cart/item/:itemId/remove-inventory-issue', 'repeated', 1);
    await openCart();
    press(await screen.findByText('Remove from order'));
    await screen.findByText('Your cart is empty');
  });

  test('"Modify dish" restarts an item page that lies below the cart with another dish', async () => {
    await putBowlInCart();
    changeStock(backend, AVOCADO, { stock: 0 });
    openPage('Meal', { itemId: dishes.cake, hdrID: 'harborside', diningOption: 'DELIVERY' });
    // The cake must have loaded before the cart covers its page, or there would be no other dish
    // to replace.
    await screen.findAllByText(/^Add — /);
    act(() => Navigation.switch('ShopCart'));
    await pressWhenShown('Modify dish');
    await waitFor(() => expect(getRootState().app.meal.mealData?.id).toBe(dishes.preset));
    // The page must also know which line it edits, or the changed bowl could be added as a second
    // one.
    expect(getRootState().app.meal.routeParams?.shopCartItemId).toBeTruthy();
  });

  test('a dish that the kitchen has changed must be confirmed', async () => {
    await putBowlInCart();
    // Taken off the menu instead of out of stock, which asks for a confirmation and doesn't offer
    // to remove the line.
    changeStock(backend, AVOCADO, { offline: true });
    await openCart();
    await screen.findByText('We’ve made changes to the The Laurel Bowl. Please confirm your selection.');
    press('Go to dish');
    await waitFor(() => expect(pages().at(-1)).toBe('Meal'));
  });

  test("a bundle's short option gets its sheet, and a sold-out dish waits", async () => {
    changeStock(backend, dishes.plain, { stock: 0 });
    const body = await fetchCart(false);
    // Holds only what the stock check needs, hence the cast.
    const bundle_item = {
      id: 'line',
      bundle_item_name: 'Feast',
      inventory_status: 'CHOICE_OPTION_NOT_AVAILABLE',
    } as CartBundleItemRecord;
    // The same response now has two problems: the sold-out falafel and the bundle's short option.
    // Only one sheet may open at a time.
    body.cart_restaurants[0]?.cart_items.push({ type: 'BUNDLE_ITEM', bundle_item });
    backend.faults.add(LOAD, { status: 200, body });
    await openCart();
    await screen.findByText('Modify selection');
    expect(screen.queryByText(/will be removed/)).toBeNull();
  });

  test('the zip code is asked for once in a visit', async () => {
    const body = { ...(await fetchCart(false)), show_zip_code_input_hop_up: true };
    backend.faults.add(LOAD, { status: 200, body });
    await openCart();
    await screen.findByText(/find a zip code/);
    // Closes the sheet, not the cart.
    act(() => Navigation.goBack());
    // The test's own `fetchCart`, the opening of the cart and the return from the sheet. The last
    // response still asks for the zip code, and the sheet must stay closed.
    await waitFor(() => expect(requestsTo(LOAD)).toHaveLength(3));
    await settle();
    expect(pages().at(-1)).toBe('ShopCart');
  });

  test('a missing ingredient is announced in one visit only', async () => {
    changeStock(backend, dishes.plain, { missing: ['rice'] });
    await openCart();
    await screen.findByText(`Heads up, the ${FALAFEL} is out of Steamed rice today.`);
    expect(lineOf(FALAFEL)).toHaveTextContent(/Steamed rice unavailable/);
    // Going back and opening the cart again makes a second visit, in which neither the message nor
    // the note on the line appears.
    act(() => Navigation.goBack());
    act(() => Navigation.switch('ShopCart'));
    await screen.findByText(FALAFEL);
    expect(screen.queryByText(/Steamed rice/)).toBeNull();
  });
});

describe('a restaurant that has closed', () => {
  test.each([undefined, ...lostResponses])(
    'takes only its own lines from a cart of several (%j)',
    async (fault) => {
      // The run without a fault shows the plain case. In the others the response to the deletion
      // is lost, and the cart must come out the same.
      if (fault) backend.faults.add('/cart/hdr/delete-unavailable-items', fault, 1);
      await putInCart(COOKIES);
      close('sweet-recess');
      await openCart();
      await screen.findByText('Unfortunately, some restaurants are now closed or unable to take orders');
      press('Got it');
      // The cookies are gone and the plates of the open restaurant remain.
      await showsAmount('subtotal', '$27.80');
      expect(pages().at(-1)).toBe('ShopCart');
    },
  );

  test('ends its own cart and leads to the restaurants', async () => {
    close('lemon-and-laurel');
    await openCart();
    await screen.findByText('Unfortunately, Lemon & Laurel is now closed or unable to take orders');
    press('Browse restaurants');
    await waitFor(() => expect(Navigation.currentRoute?.name).toBe('Restaurants'));
    // No subtotal, as the closed restaurant's lines were the whole cart.
    expect(await cartSubtotal()).toBeUndefined();
  });
});
