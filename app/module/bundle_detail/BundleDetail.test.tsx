/*
 * Drives the bundle page through the app's own screens and store, against a test backend whose
 * stock, faults and held answers the tests control. A test usually opens a bundle by its deeplink
 * action, taps as a customer would, and then compares the button's price, the page stack, the
 * request bodies and the logged events. The first tests cover picking dishes and adding the
 * bundle, the middle ones failed, late or repeated loads, and the last group a bundle that already
 * lies in the cart.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import { dispatch, getRootState } from '@/framework';
import { IDPSource } from '@/module/meal';
import { pressBackButton } from '@/platform/native/hardwareBackButton.web';
import { TolvikBundleItemWebService } from '@/service/api/TolvikBundleItemWebService';
import { type CartRequest, TolvikCartWebService } from '@/service/api/TolvikCartWebService';
import { Navigation } from '@/service/Navigation';
import { homeOfMaya } from '@backend/world/address/savedAddresses';
import { changeStock } from '@backend/world/menu/stock';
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
  takeScriptErrors,
  tapAgain,
} from '@test/app';
import { commerceEventsOf, pressWhenShown, putInCart } from '@test/cart';
import { rejection } from '@test/checkout';
import { letAnimationsLeap, passSeconds } from '@test/clock';
import { cartSubtotal, choose, dishes, pressAdd } from '@test/dishes';
import { bundleDetailActions as actions } from './index';
import type { BundleDetailRouteParams, GoTosSelectedChoice } from './type';

const backend = setUpApp();

const DINNER = 'lemon-and-laurel.dinner-for-two';
const TRIO = 'lemon-and-laurel.mezze-trio';
const LUNCH = 'lemon-and-laurel.soup-and-cake-lunch';
const AUBERGINE = 'lemon-and-laurel.burnt-aubergine';
const ADD = 'POST /v3/cart/bundle-item';

/**
 * First loads and refreshes of a bundle share this path, so a fault set on it hits whichever comes
 * next. The load of a cart line goes elsewhere.
 */
const loadOf = (id: string) => `/bundle-item/${id}/with-inventory`;
const state = () => getRootState().app.bundleDetail;
/**
 * Gives one name per unit across all choices, so a dish held in two units is listed twice.
 */
const pickedNames = () =>
  state().selectedItemOptions.flatMap(({ items }) => items.map((unit) => unit.itemName));

/**
 * These fill the choice. The bundle costs $21.00 empty and $24.00 with them, so each adds $1.00.
 */
const threeAubergines: GoTosSelectedChoice[] = [
  {
    choice_id: 'small-plates',
    choice_values: [
      { choice_value_id: 'small-plates.burnt-aubergine', menu_item_id: AUBERGINE, selected_quantity: 3 },
    ],
  },
];

/**
 * Returns without waiting for the page to show a bundle, which suits the tests whose load fails or
 * is held back.
 */
const start = (itemId: string, params?: BundleDetailRouteParams) =>
  run(actions.deeplink({ itemId, hdrID: 'harborside', diningOption: 'DELIVERY', ...params }));

/**
 * Waits for the label of the bottom button, which tells that the bundle has arrived. A load that
 * fails would time out here.
 */
async function open(itemId: string, params?: BundleDetailRouteParams): Promise<void> {
  await start(itemId, params);
  await screen.findByText(/^(Add —|Update —|Sold out)/);
}

/**
 * Looks for the plus button with a wait, because the section that holds it may only just be
 * opening after the previous pick.
 */
const add = async (dish: string) =>
  press(await screen.findByTestId(`${dish}_bundle_choice_item_quantity_add_button`));

/**
 * Takes the last "Select" on the screen, since more than one can be mounted while the sheet is
 * open.
 */
async function selectInSheet(dish: string, ...valueIds: string[]): Promise<void> {
  await screen.findByTestId(`${dish}_on_meal_hopup`);
  choose('mealHopUp', ...valueIds);
  press(screen.getAllByText('Select').at(-1)!);
}

/** Opens the page on a line of three aubergines, and returns the path of its update. */
async function editLine(): Promise<string> {
  await open(TRIO, { goTosSelectedChoices: threeAubergines });
  await pressAdd();
  // Leaving the page resets its state, so empty route parameters mean that the add has gone
  // through and the page has closed.
  await waitFor(() => expect(state().routeParams).toBeNull());
  const cart = await TolvikCartWebService.getV7({ need_auto_apply_promotion_code: false } as CartRequest);
  // The line that was just added is the last one in the cart.
  const shopCartId = cart.cart_restaurants?.[0]?.cart_items?.at(-1)?.bundle_item?.id;
  // Both ids are given here, and the line's id decides what is loaded.
  await open(TRIO, { shopCartId });
  return `PUT /v3/cart/bundle-item/${shopCartId}`;
}

// Puts a known page beneath the bundle, so that a closed bundle leaves exactly HomePage and Terms
// in the stack.
beforeEach(async () => {
  await signInAs('maya', { at: homeOfMaya });
  openPage('Terms');
});

test('a choice that comes without its dishes costs no other', async () => {
  // The real answer is fetched first and then stripped of one choice's dishes, so the rest of the
  // body stays as the backend sends it.
  const bundle = await TolvikBundleItemWebService.getBundleItemWithInventory(DINNER, {
    cart_item_id: null,
    choices: [],
    hdr_id: 'harborside',
    dining_option: 'DELIVERY',
    restaurant_id: null,
  });
  const choices = bundle.choices.map((choice) =>
    choice.id === 'dessert' ? { ...choice, values: undefined } : choice,
  );
  // The last argument limits the fault to one request.
  backend.faults.add(loadOf(DINNER), { status: 200, body: { ...bundle, choices } }, 1);
  const nutrition = await TolvikBundleItemWebService.getNutrition(DINNER);
  const listed = nutrition.choices.map((choice) =>
    choice.choice_id === 'dessert' ? { ...choice, choice_values: undefined } : choice,
  );
  backend.faults.add(`/bundle-item/${DINNER}/nutrition`, { status: 200, body: { choices: listed } });
  await open(DINNER);
  expect(screen.getByText('Mains')).toBeOnTheScreen();
  press('nutrition_on_bundle_detail_page');
  await screen.findAllByText('Allergens*');
});

test('the button leads to whatever is missing, and the cart charges what it showed', async () => {
  await open(DINNER);
  // The potatoes are preset but still need a sauce, so the first press opens their sheet instead
  // of adding.
  await pressAdd();
  await selectInSheet('Crisp Lemon Potatoes', 'sauce.green-sauce');
  await waitFor(() => expect(pages().at(-1)).toBe('BundleDetail'));
  // With the presets complete, the next thing missing is the mains choice, and the press marks it
  // as failed.
  await pressAdd();
  expect(state().checkFailureId).toBe('mains');
  await add('Seared Tuna Salad');
  await add('Seared Tuna Salad');
  expect(state().checkFailureId).toBeNull();
  await add('Yogurt with Honey');
  // None of the presses so far may have reached the cart, because the bundle was incomplete at
  // each.
  expect(requestsTo(ADD)).toEqual([]);

  // pressAdd returns the price that the button showed. The presets alone cost $39.00, so the sauce
  // and the picks add $8.00.
  expect(await pressAdd()).toBe('$47.00');
  await waitFor(() => expect(pages()).toEqual(['HomePage', 'Terms']));
  expect(await cartSubtotal()).toBe('$47.00');
  const greenSauce = {
    option_value: ['sauce.green-sauce'],
    option_values: [{ option_value_id: 'sauce.green-sauce', quantity: 1 }],
  };
  expect(bodiesOf(ADD)).toMatchObject([
    {
      hdr_id: 'harborside',
      dining_option: 'DELIVERY',
      bundle_item_id: DINNER,
      choices: [
        { choice_id: 'on-the-table', values: [{ quantity: 1 }, { quantity: 1, options: [greenSauce] }] },
        { choice_id: 'mains', values: [{ choice_value_id: 'mains.seared-tuna-salad', quantity: 2 }] },
        { choice_id: 'dessert' },
      ],
    },
  ]);
  expect(eventsNamed('BDP_Viewed')).toMatchObject([
    { Bundle_ID: DINNER, Out_Of_Stock_Item_Names: 'Harissa Shrimp' },
  ]);
  // The test taps no section header: each section opened by itself, the last two as the one before
  // was filled. Drinks stays empty and the bundle is accepted all the same.
  expect(eventsNamed('BDP_Category_Viewed').map((event) => event.Category_Name)).toEqual([
    'Mains',
    'Dessert',
    'Drinks',
  ]);
  expect(commerceEventsOf('AddToCart')).toMatchObject([{ transaction: { revenue: 47 } }]);
});

test('a double tap on the plus picks a dish, though the minus has taken its place', async () => {
  await open(DINNER);
  press('Dessert_on_bundle_detail_page');
  await add('Yogurt with Honey');
  // After the first tap the minus stands where the plus was, so the second tap of a quick pair
  // lands on it and must not take the dish away again.
  tapAgain('Yogurt with Honey_bundle_choice_item_quantity_sub_button');
  expect(pickedNames()).toContain('Yogurt with Honey');
});

test('a double tap on a choice opens no other that has moved into its place', async () => {
  await open(DINNER);
  press('Dessert_on_bundle_detail_page');
  // Opening Dessert moves the headers, so the second tap falls on Drinks.
  tapAgain('Drinks_on_bundle_detail_page');
  await settle();
  expect(eventsNamed('BDP_Category_Viewed').map((event) => event.Category_Name)).toEqual(['Dessert']);
});

test('a double tap on "Edit" opens the choice, though its header has taken the link’s place', async () => {
  letAnimationsLeap();
  await open(TRIO, { goTosSelectedChoices: threeAubergines });
  press('Small plates_bundle_choice_edit_button');
  tapAgain('Small plates_on_bundle_detail_page');
  // Longer than the choice takes to close.
  passSeconds(0.6);
  // The minus can be found only while the choice is open, so this press is the test's assertion.
  press('Burnt Aubergine_bundle_choice_item_quantity_sub_button');
});

test('preset dishes that need options open one after the other', async () => {
  await open(LUNCH);
  await pressAdd();
  // Selecting in the first sheet brings up the second without another press on the button.
  await selectInSheet('Red Lentil Soup', 'size.large');
  await selectInSheet('Peach Iced Tea', 'size.large');
  await screen.findByText('Add — $19.00');
});

test('a dish that sells out before the add is told, and leaves the picks and the price', async () => {
  await open(TRIO, { goTosSelectedChoices: threeAubergines });
  // The stock changes after the load, so the page still offers the dish and learns of the shortage
  // only from the rejected add.
  changeStock(backend, AUBERGINE, { stock: 0 });
  expect(await pressAdd()).toBe('$24.00');
  await screen.findByText('The Burnt Aubergine sold out. Please make another selection.');
  // The three aubergines are gone, which takes the price from $24.00 back to $21.00.
  screen.getByText('Add — $21.00');
  expect(pickedNames()).toEqual([]);
});

test('an add that ends under another page closes the bundle, and nobody is led to its restaurant', async () => {
  await open(TRIO, { source: IDPSource.Deeplink, goTosSelectedChoices: threeAubergines });
  const respond = backend.faults.holdResponse(ADD);
  await pressAdd();
  // The add must be on its way before the customer leaves, otherwise the test would not cover an
  // answer that arrives under another page.
  await waitFor(() => expect(requestsTo(ADD)).toHaveLength(1));
  act(() => Navigation.switch('About'));
  respond();
  await waitFor(() => expect(pages()).not.toContain('BundleDetail'));
  await settle();
  expect(pages().at(-1)).toBe('About');
});

test('a bundle whose preset dish is used up by the cart cannot be added', async () => {
  // Three cakes in the cart leave none for the lunch, whose preset dish is the cake.
  await putInCart(dishes.cake, { quantity: 3 });
  await open(LUNCH);
  screen.getByText('None left');
  await pressAdd();
  await settle();
  expect([bodiesOf(ADD), pages().at(-1)]).toEqual([[], 'BundleDetail']);
});

test.each([
  ['fails', rejection('SOMETHING_ELSE')],
  ['can’t be shown', { status: 200, body: { choices: null } }],
])('a first load that %s is retried with its saved picks', async (_, response) => {
  // Only the first request fails. The reload reads the same route parameters again, so the
  // aubergines are restored and the price is $24.00.
  backend.faults.add(loadOf(TRIO), response, 1);
  await start(TRIO, { goTosSelectedChoices: threeAubergines });
  await pressWhenShown('Refresh page');
  await screen.findByText('Add — $24.00');
  takeScriptErrors();
});

test('an empty list of saved picks counts as none, and the loading mask goes', async () => {
  await open(TRIO, { goTosSelectedChoices: [] });
  // The flag shows that the plain load ran, not the one for saved picks.
  expect(bodiesOf(loadOf(TRIO))).toMatchObject([{ is_first_time_loading: true }]);
  await screen.findByTestId('Burnt Aubergine_bundle_choice_item_quantity_add_button');
  await waitFor(() => expect(screen.queryByTestId('loading symbol')).toBeNull());
});

test('a bundle of an old order that is gone says so and closes', async () => {
  changeStock(backend, TRIO, { offline: true });
  // The bundle never appears here, so the test cannot wait for the button's label.
  await start(TRIO, { source: IDPSource.ORDER_RECEIPT_PAGE });
  await pressWhenShown('Got it');
  await waitFor(() => expect(pages()).toEqual(['HomePage', 'Terms']));
});

test('the late response of an earlier bundle is dropped', async () => {
  const respond = backend.faults.hold(loadOf(DINNER));
  await start(DINNER);
  await open(TRIO);
  respond();
  await settle();
  expect(state()).toMatchObject({ bundleData: { id: TRIO }, routeParams: { itemId: TRIO } });
  // The one event belongs to the second bundle: the dropped answer is not logged as a view either.
  expect(eventsNamed('BDP_Viewed')).toHaveLength(1);
});

test('clearing keeps the preset dishes, also when its refresh fails', async () => {
  const goTosSelectedChoices = [
    {
      choice_id: 'dessert',
      choice_values: [{ choice_value_id: 'dessert.orange-and-almond-cake', menu_item_id: dishes.cake }],
    },
  ];
  await open(DINNER, { goTosSelectedChoices, showClearOptionsBtn: true });
  // The saved cake costs $1.50 on top of the $39.00 with presets, and clearing must take just that
  // away.
  screen.getByText('Add — $40.50');
  backend.faults.add(loadOf(DINNER), 'refused');
  press('Clear selections');
  await screen.findByText(/try again later/);
  screen.getByText('Add — $39.00');
  expect(pickedNames()).toEqual(['Hummus and Warm Pita', 'Crisp Lemon Potatoes', 'Crisp Lemon Potatoes']);
});

test('the nutrition list marks a dish with the allergens of its picked options', async () => {
  await open(TRIO);
  await add('Crisp Lemon Potatoes');
  await selectInSheet('Crisp Lemon Potatoes', 'sauce.garlic-sauce');
  press(await screen.findByTestId('nutrition_on_bundle_detail_page'));
  await screen.findByText('Allergens*');
  const potatoes = state().bundleChoiceNutrition[0]?.choice_values.find(
    (dish) => dish.menu_item_id === dishes.potatoes,
  );
  // The potatoes have no allergens of their own. The eggs come from the garlic sauce, and are kept
  // apart from the dish's own list.
  expect(potatoes).toMatchObject({ allergens: [], selectedAllergens: { Eggs: 'Eggs' } });
});

describe('a cart line', () => {
  test('whose dish runs low leads from the cart to its page, which holds the update back', async () => {
    const update = await editLine();
    // The line holds three, so a stock of two makes it one too many.
    changeStock(backend, AUBERGINE, { stock: 2 });
    act(() => Navigation.replace('ShopCart'));
    await waitFor(() => expect(state().routeParams).toBeNull());
    await pressWhenShown(/^Modify selection/i);
    await screen.findByText('We are running low on the Burnt Aubergine. You can only select 2 of this item.');
    await pressAdd();
    await settle();
    // The line still holds more than the stock allows, so the press must send nothing.
    expect(requestsTo(update)).toEqual([]);
  });

  test('is rewritten, and the next bundle is added again', async () => {
    const update = await editLine();
    press('Small plates_bundle_choice_edit_button');
    await add('Garden Fattoush');
    // The choice was full with three aubergines, so the fattoush replaces one of them: $21.00 plus
    // two at $1.00 plus $2.00 makes $25.00.
    expect(await pressAdd()).toBe('$25.00');
    await waitFor(() => expect(pages().at(-1)).toBe('ShopCart'));
    expect(await cartSubtotal()).toBe('$25.00');
    expect(bodiesOf(update)).toMatchObject([
      {
        choices: [
          {
            id: 'small-plates',
            values: [{ id: 'small-plates.burnt-aubergine', quantity: 2 }, { quantity: 1 }],
          },
        ],
      },
    ]);
    // An "Add" label tells that nothing of the edited line has carried over into the next bundle.
    await open(DINNER);
    screen.getByText('Add — $39.00');
  });

  // The last two columns count the updates and adds sent in all, and editLine has already sent one
  // add. A repeated update therefore gives 2 and 1, a fresh add after the rejected update 1 and 2.
  test.each([
    ['keeps the cart repeats the update', 'UNAVAILABLE_RESTAURANT_DINING_OPTION', /^Switch to pickup/i, 2, 1],
    ['clears the cart adds the bundle', 'CONFLICT_COMBINE_ITEMS', 'Start a new order', 1, 2],
  ])('is rejected: a sheet that %s', async (_, code, button, updates, adds) => {
    const update = await editLine();
    backend.faults.add(update, rejection(code), 1);
    await pressAdd();
    await pressWhenShown(button);
    await waitFor(() => expect([requestsTo(update).length, requestsTo(ADD).length]).toEqual([updates, adds]));
    await settle();
    // Either way the cart ends up with one bundle of three aubergines.
    expect(await cartSubtotal()).toBe('$24.00');
  });

  test('"Add another meal" starts empty, and the back key skips the line', async () => {
    await editLine();
    press('Add another meal');
    await screen.findByText('Add — $21.00');
    act(() => void pressBackButton());
    // The page of the line is not in the stack any more, so one press on the back key leads to
    // Terms.
    await waitFor(() => expect(pages()).toEqual(['HomePage', 'Terms']));
  });

  test('comes back when the other meal turns out to be gone', async () => {
    await editLine();
    // The line itself loads from another path, so this fault hits the other meal and leaves the
    // way back open.
    backend.faults.add(loadOf(TRIO), rejection('NOT_FOUND'), 1);
    act(() => void dispatch(actions.another()));
    await screen.findByText('Item not available.');
    await screen.findByText('Update — $24.00');
  });
});
