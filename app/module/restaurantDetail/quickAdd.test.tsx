/*
 * Drives the quick-add buttons of the restaurant page through the rendered app against a test
 * backend, and checks both the requests sent to the cart and what the customer sees next. Before
 * each test a customer is signed in, the restaurants are opened and the app is rendered; the test
 * then opens the page with a menu cut down to the dishes it needs. Several tests change the stock
 * or plant a rejection after the page has loaded, so that the page acts on older data than the
 * backend holds.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import { getRootState } from '@/framework';
import { cartActions } from '@/module/cart';
import { ProductAction } from '@/platform/vendor/MParticle';
import { mParticleStandIn } from '@/platform/vendor/mParticleStandIn';
import { Navigation } from '@/service/Navigation';
import { NetworkService } from '@/service/NetworkService';
import { BackendError } from '@backend/BackendError';
import { homeOfMaya } from '@backend/world/address/savedAddresses';
import { changeStock } from '@backend/world/menu/stock';
import { changeState, restaurantsOf } from '@backend/world/restaurant/restaurants';
import { bodiesOf, pages, press, requestsTo, run, settle, setUpApp, signInAs } from '@test/app';
import { putInCart } from '@test/cart';
import { dishes } from '@test/dishes';
import { renderApp } from '@test/openPage';
import {
  changeNextLoad,
  LAUREL,
  loadRestaurant,
  openRestaurant,
  restaurantPage as page,
} from '@test/restaurantPage';
import { restaurantDetailActions } from './index';

const backend = setUpApp();

const ADD = 'POST /cart/menu-item';
const FALAFEL = 'Add Crisp Falafel Plate';
/**
 * The Go-To buttons are found by test ID, since the tests also look the same elements up to see
 * whether they are enabled.
 */
const SHAWARMA = 'Charcoal Chicken Shawarma_go_tos_add_icon';
const CAKE = 'Orange and Almond Cake_go_tos_add_icon';

/**
 * A function, so that the events are filtered at the moment of the check and not when the test
 * file loads.
 */
const adds = () => mParticleStandIn.commerceEvents.filter(({ action }) => action === ProductAction.AddToCart);
/**
 * The code decides which reaction runs. The message may itself be JSON, as in `cartsOption`, from
 * which the cart's dining option is read.
 */
const rejectAdd = (error_code: string, error_message = 'The backend says no') =>
  backend.faults.add(ADD, { status: 400, body: { error_code, error_message } }, 1);

/**
 * For taps whose answer has to be in before the next step. Tests that hold an answer back, or look
 * at the state before a reload, call `press` alone.
 */
async function pressAndWait(target: Parameters<typeof press>[0]): Promise<void> {
  press(target);
  await settle();
}

/** Without a layout the list renders its first four rows only, so the menu is cut down to these dishes. */
async function openWith(categoryName: string, ...ids: string[]): Promise<void> {
  const [menu] = (await loadRestaurant()).menus!;
  const category = menu!.categories.find(({ name }) => name === categoryName)!;
  // The dishes keep the order of the menu, not the order in which the IDs are passed.
  const items = category.items?.filter(({ menu_item }) => ids.includes(menu_item?.id ?? ''));
  // Has to be in place before the page opens, because it is the page's own load that gets the
  // reduced menu.
  await changeNextLoad(backend, { menus: [{ ...menu!, categories: [{ ...category, items }] }] });
  await openRestaurant();
}

const openMenu = () => openWith('From the Charcoal', dishes.plain);
/**
 * The name is compared with `===`, so the curly apostrophe has to match the menu's exactly.
 */
const openGoTos = () => openWith('Your Go To’s', dishes.shawarma, dishes.preset, dishes.cake);

beforeEach(async () => {
  await signInAs('maya', { at: homeOfMaya });
  restaurantsOf(backend).forEach((restaurant) => changeState(restaurant, 'open', backend.clock.now()));
  // Rendered last, so that the app starts with the signed-in customer and open restaurants.
  renderApp();
});

test('a recommended dish is added for its own restaurant', async () => {
  await openMenu();
  const { restaurant_id, recommended_dishes } = page().rdpRecommendationInfo!.restaurants![0]!;
  // A dish with required options couldn't be added straight from its card.
  const dish = recommended_dishes!.find((one) => one.is_menu_item && !one.has_required_options)!;
  press(`Add ${dish.dish_name}`);
  await settle();
  // The dish brings its own `restaurant_id`, which replaces the page's in the request, while
  // `hdr_id` still comes from the page's restaurant.
  expect(bodiesOf(ADD)).toMatchObject([{ menu_item_id: dish.dish_id, restaurant_id, hdr_id: 'harborside' }]);
  expect(adds()).toMatchObject([{ attributes: { Restaurant_ID: restaurant_id } }]);
});

describe('a menu card', () => {
  test('adds one unit with the chosen dining option', async () => {
    await openMenu();
    press('PICKUP');
    await pressAndWait(FALAFEL);
    // `toEqual` compares the whole body, so an unexpected extra field fails too, which
    // `toMatchObject` would let pass.
    expect(bodiesOf(ADD)).toEqual([
      {
        menu_item_id: dishes.plain,
        menu_item_name: 'Crisp Falafel Plate',
        restaurant_id: LAUREL,
        hdr_id: 'harborside',
        dining_option: 'PICKUP',
        quantity: 1,
        options: [],
        paired_menu_items: [],
        category_id: `${LAUREL}.category.from-the-charcoal`,
        category_name: 'From the Charcoal',
        added_from_upsell: false,
        special_instructions: null,
        variation_id: null,
      },
    ]);
    // `getByText` throws when nothing matches, so this line is a check by itself.
    screen.getByText('VIEW ORDER');
    expect(adds()).toMatchObject([
      {
        products: [{ price: 13.9, attributes: { Source: 'RDP Quick Add', Item_Position: '1' } }],
        attributes: { Dining_Option: 'Pickup', Transaction_Restaurant_IDs: LAUREL },
      },
    ]);
  });

  test('opens the dish when it needs a choice', async () => {
    await openWith('Mezze', dishes.potatoes);
    await pressAndWait('Add Crisp Lemon Potatoes');
    // The empty list shows that the dish page opened without an add being tried first.
    expect([bodiesOf(ADD), pages().at(-1)]).toEqual([[], 'Meal']);
  });

  test('is marked as sold out before the menu has reloaded', async () => {
    await openMenu();
    // Only the backend knows of the change. The card still looks available, so the tap sends a
    // request that is turned down.
    changeStock(backend, dishes.plain, { stock: 0 });
    // The reload gets no answer, so the sold-out mark below can only come from the reaction to the
    // rejected add.
    backend.faults.add('PUT /restaurant/:id', 'silent');
    press(FALAFEL);
    await screen.findByText('The Crisp Falafel Plate sold out and can’t be added to your order.');
    screen.getByTestId('Crisp Falafel Plate_meal_sold_out_image');
    // The second request is the reload that follows the mark; the first loaded the page.
    await waitFor(() => expect(requestsTo(`PUT /restaurant/${LAUREL}`)).toHaveLength(2));
  });

  const cartsOption = JSON.stringify({ cart_dining_option: 'DELIVERY', error_message: 'Not by delivery' });
  test.each([
    ['UNAVAILABLE_RESTAURANT_DINING_OPTION', /^switch to pickup$/i, 'PICKUP'],
    ['UNAVAILABLE_MULTI_RESTAURANT_DINING_OPTION', /^switch to pickup$/i, 'PICKUP'],
    ['CONFLICT_COMBINE_ITEMS', /^start a new order$/i, 'DELIVERY'],
    ['ANY_RESTAURANT_DINING_OPTION_UNAVAILABLE', /^start a new order$/i, 'DELIVERY'],
    ['ANY_RESTAURANT_UNAVAILABLE', /^start a new order$/i, 'DELIVERY'],
    ['CONFLICT_HDR_WITH_CART', /^start a new order$/i, 'DELIVERY'],
  ])('after %s, %s repeats the add for %s', async (code, button, dining_option) => {
    await openMenu();
    // This add succeeds, so the next one meets a cart that already has a line.
    await pressAndWait(FALAFEL);
    rejectAdd(code, cartsOption);
    await pressAndWait(FALAFEL);
    press(await screen.findByText(button));
    // Index 0 is the add that succeeded, 1 the rejected one and 2 the repeat. After a switch the
    // repeat carries PICKUP; after a new order it carries the page's own option, DELIVERY.
    await waitFor(() =>
      expect(bodiesOf(ADD)[2]).toMatchObject({ menu_item_id: dishes.plain, dining_option }),
    );
  });

  test('a new order in place of one from several restaurants keeps its dining option', async () => {
    await openMenu();
    await pressAndWait(FALAFEL);
    const details = JSON.stringify({ cart_dining_option: 'PICKUP', error_message: 'Not for pickup' });
    rejectAdd('UNAVAILABLE_MULTI_RESTAURANT_DINING_OPTION', details);
    await pressAndWait(FALAFEL);
    press(await screen.findByText(/^start a new order$/i));
    await waitFor(() => expect(bodiesOf(ADD)[2]).toMatchObject({ dining_option: 'PICKUP' }));
    // The rejected add asked for DELIVERY, so the PICKUP of the repeat must have come from the
    // error's details, which a menu card keeps.
    expect(bodiesOf(ADD)[1]).toMatchObject({ dining_option: 'DELIVERY' });
  });

  test('a rejection that comes after the customer went back opens nothing, but is told', async () => {
    await openMenu();
    const { httpStatus: status, body } = new BackendError('CONFLICT_COMBINE_ITEMS', 'Not with this order');
    const respond = backend.faults.hold(ADD, { status, body });
    press(FALAFEL);
    // The request must be on its way before the customer leaves; otherwise there would be no late
    // answer to test.
    await waitFor(() => expect(bodiesOf(ADD)).toHaveLength(1));
    act(Navigation.goBack);
    respond();
    // The page's visit is over by now, so the error is shown as a message only, without a sheet or
    // a page.
    await screen.findByText('Not with this order');
    expect(pages()).toEqual(['HomePage']);
  });

  test.each([
    ['INVALID_PRODUCT_OPTION_CHOICE', 'Meal'],
    ['CONFLICT_HDR', expect.stringMatching(/^Address/)],
  ])('%s leads to another page', async (code, top) => {
    await openMenu();
    rejectAdd(code);
    press(FALAFEL);
    // `toEqual` accepts the `stringMatching` matcher of the second row, which `toBe` would not.
    await waitFor(() => expect(pages().at(-1)).toEqual(top));
  });
});

describe('a Go-To', () => {
  const sheetDish = () => getRootState().app.mealHopUp.mealData?.id;

  test('is added with its saved options', async () => {
    await openGoTos();
    await pressAndWait(SHAWARMA);
    // Builds an option as `addGoTo` sends it. For example, `leave-out` and `no-pickled-onions`
    // give the value ID `leave-out.no-pickled-onions`.
    const saved = (option_id: string, value: string) => ({
      option_id,
      parent_option_value_id: null,
      option_values: [{ option_value_id: `${option_id}.${value}`, quantity: 1 }],
    });
    const options = [saved('leave-out', 'no-pickled-onions'), saved('add-more', 'extra-pickles')];
    expect(bodiesOf(ADD)).toMatchObject([{ menu_item_id: dishes.shawarma, category_id: null, options }]);
    expect(adds()[0]?.products[0]?.attributes).toMatchObject({
      Num_Selected_Customizations: '2',
      Spotlight_Tag: "Go-To's",
    });

    // Puts the same dish in the cart without options, past the page's own code. The store learns
    // of that line only through the summary loaded next.
    await NetworkService.ajax(
      'POST',
      '/cart/menu-item',
      {},
      { ...(bodiesOf(ADD)[0] as object), options: [] },
    );
    await run(cartActions.getCartSummary());
    expect(screen.queryByText('No pickled onions, Extra pickles')).toBeNull();
    await pressAndWait(SHAWARMA);
    // The two requests are the first tap and the direct post. The last tap sent none, because the
    // cart now holds the dish with other options and the sheet opens instead.
    expect([bodiesOf(ADD).length, sheetDish()]).toEqual([2, dishes.shawarma]);
  });

  test('opens its sheet when a saved option is rejected', async () => {
    await openGoTos();
    rejectAdd('OPTION_VALUE_OUT_OF_STOCK');
    await pressAndWait(SHAWARMA);
    await waitFor(() => expect(sheetDish()).toBe(dishes.shawarma));
  });

  test.each([
    ['one line', []],
    ['two lines', ['Gift wrapped']],
  ])('locks when the whole stock is in the cart in %s, until the cart has less', async (_, otherLines) => {
    // With no other line the stock is 1 and the first tap uses it up. With one gift-wrapped unit
    // the stock is 2, so the tap fills it with a second line and the quantities have to be summed.
    changeStock(backend, dishes.cake, { stock: 1 + otherLines.length });
    for (const special_instructions of otherLines) await putInCart(dishes.cake, { special_instructions });
    // The store has to know the lines added above before the button compares them with the limit.
    await run(cartActions.getCartSummary());
    await openGoTos();
    await pressAndWait(CAKE);
    expect(screen.queryByText('None remaining')).toBeNull();
    const sent = bodiesOf(ADD).length;
    await pressAndWait(CAKE);
    // The second tap is stopped on the page: the cart already holds the limit, so no request goes
    // out.
    expect(bodiesOf(ADD)).toHaveLength(sent);
    // Once the temporary list is empty, the button must still be locked by the quantity in the
    // cart alone.
    await waitFor(() => expect(page().noneRemainingList).toEqual({}));
    expect(screen.getByTestId(CAKE)).toBeDisabled();

    await run(cartActions.clearCart());
    await waitFor(() => expect(screen.queryByText('None remaining')).not.toBeOnTheScreen());
    expect(screen.getByTestId(CAKE)).toBeEnabled();
  });

  test('locks when others have bought the rest since the page was loaded, until the kitchen has more', async () => {
    await openGoTos();
    // Changed after the load, so the page still works with the old limit. The second tap therefore
    // reaches the backend, and its rejection starts a reload that brings the new limit.
    changeStock(backend, dishes.shawarma, { stock: 1 });
    await pressAndWait(SHAWARMA);
    await pressAndWait(SHAWARMA);
    await waitFor(() => expect(page().noneRemainingList).toEqual({}));
    expect(screen.getByTestId(SHAWARMA)).toBeDisabled();

    // `null` stands for no limit, and the page sees it only after the refresh.
    changeStock(backend, dishes.shawarma, { stock: null });
    await run(restaurantDetailActions.onRefresh(LAUREL));
    expect(screen.getByTestId(SHAWARMA)).toBeEnabled();
  });
});
