/*
 * Runs the dish sheet inside a test app with a simulated backend. The tests dispatch an opening,
 * change the stock or plant a fault, and then look at the page stack, the module's state, the
 * requests or the text on screen. The stack of 'HomePage' and 'Terms' set up before each test
 * means that no sheet is open; a 'Modal' on top of it is the sheet. Many cases delay or hold a
 * response, because the rules at stake concern answers that arrive after the customer has moved
 * on.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import { dispatch, getRootState } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { homeOfMaya } from '@backend/world/address/savedAddresses';
import { changeStock } from '@backend/world/menu/stock';
import {
  signInAs,
  bodiesOf,
  eventsNamed,
  hearActions,
  pages,
  press,
  requestsTo,
  run,
  settle,
  setUpApp,
  takeScriptErrors,
} from '@test/app';
import { letAnimationsLeap, passSeconds } from '@test/clock';
import { cartSubtotal, choose, controlRefreshes, dishes, pressAdd } from '@test/dishes';
import { chosenIn } from '@test/dishOptions';
import { openPage } from '@test/openPage';
import { mealHopUpActions, MealHopUpSource } from '../index';
import type { MealHopUpParams } from '../type';

const backend = setUpApp();

const { BUNDLE_ITEM, GO_TOS, UPSELL } = MealHopUpSource;

const ADD = 'POST /cart/menu-item';
const STOCK_CHANGED = 'Some ingredients are now sold out or are running low. Please modify your dish.';

/**
 * Reads the store anew on each call, so an expectation sees what the step before it left behind.
 */
const state = () => getRootState().app.mealHopUp;
const loadOf = (id: string) => `/menu-item/${id}/with-inventory/v2`;

/**
 * The params are spread last, so a test can replace the source or add a bundle.
 */
const opening = (itemId: string, params?: Partial<MealHopUpParams>) =>
  mealHopUpActions.showIDPHopUp({
    itemId,
    source: GO_TOS,
    hdrID: 'harborside',
    diningOption: 'DELIVERY',
    ...params,
  });

const sheetCloses = () => waitFor(() => expect(pages()).toEqual(['HomePage', 'Terms']));

beforeEach(async () => {
  await signInAs('maya', { at: homeOfMaya });
  openPage('Terms');
});

test('a Go-To opens with its saved choice, and is added at the price on the button', async () => {
  const option_values = [{ option_value_id: 'on-top.soft-egg', quantity: 1 }];
  await run(opening(dishes.hummus, { selectedOptions: { 'on-top': option_values } }));
  await run(mealHopUpActions.setQuantity(2));

  // Two dishes at $10.00 each, egg included.
  expect(await pressAdd()).toBe('$20.00');
  await sheetCloses();
  // The saved value ids go out with the load itself, not just with the add.
  expect(bodiesOf(loadOf(dishes.hummus))).toMatchObject([
    { bundle_item_selected_option_value_ids: ['on-top.soft-egg'] },
  ]);
  expect(bodiesOf(ADD)).toMatchObject([
    {
      hdr_id: 'harborside',
      quantity: 2,
      added_from_upsell: false,
      options: [{ option_id: 'on-top', option_values }],
    },
  ]);
  expect(await cartSubtotal()).toBe('$20.00');
  // The state is cleared when the sheet is destroyed, which may come after its page has left the
  // stack.
  await waitFor(() => expect(state().mealData).toBeNull());
});

test.each([
  ['sold out', dishes.soldOut, /sold out and can’t be added/],
  ['gone', 'lemon-and-laurel.nothing', 'Item not available.'],
])('a dish that is %s opens no sheet, closes no page and is not refreshed', async (_, id, message) => {
  const passRefreshPeriod = controlRefreshes();
  await run(opening(id));
  await screen.findByText(message);
  await passRefreshPeriod();
  await settle();

  expect(pages()).toEqual(['HomePage', 'Terms']);
  expect(state().routeParams).toBeNull();
  // A running refresh timer would have sent a second load by now; the only request is that of the
  // opening.
  expect(requestsTo(loadOf(id))).toHaveLength(1);
});

test('a dish that can’t be shown says so and opens no sheet', async () => {
  // The status is 200 but the body can't be read, so the failure is a script error and the module
  // has to show a message of its own.
  backend.faults.add(loadOf(dishes.hummus), { status: 200, body: { featured_options: [null] } }, 1);
  await run(opening(dishes.hummus));
  await screen.findByText('Unknown error, please try again later');
  expect(pages()).toEqual(['HomePage', 'Terms']);
  // The module rethrows the error after its message, so one is expected here.
  takeScriptErrors();
});

test('the ingredients of another selection are left out until the section is opened again', async () => {
  const ingredients = () => screen.queryByTestId('ingredients')?.props.children;
  const toggle = () => run(mealHopUpActions.toggleNutritionCollapse());
  await run(opening(dishes.preset));
  await toggle();
  await waitFor(() => expect(ingredients()).toBeTruthy());
  // The figures on show belong to the selection without this feta.
  choose('mealHopUp', 'toppings.feta');
  await run(mealHopUpActions.refreshMealData());
  await settle();
  expect(ingredients()).toBeUndefined();
  // Neither the new choice nor the refresh has loaded the nutrition again.
  expect(requestsTo(`/menu-item/${dishes.preset}/nutrition`)).toHaveLength(1);

  // The first toggle closes the section and the second opens it; only opening loads.
  await toggle();
  await toggle();
  await waitFor(() => expect(ingredients()).toMatch(/Feta/));
});

test('only the dish that was opened last is shown', async () => {
  // The answer for the first dish comes after the second has been opened, and must be dropped.
  backend.faults.add(loadOf(dishes.preset), { slow: 150 });
  act(() => void dispatch(opening(dishes.preset)));
  await run(opening(dishes.plain));
  await settle();
  expect(state().mealData?.id).toBe(dishes.plain);

  await run(opening(dishes.cake));
  // The sheet that is already on top is used again, so there is one 'Modal' and not two.
  expect(pages()).toEqual(['HomePage', 'Terms', 'Modal']);
  act(Navigation.goBack);
  // Going back clears the state only if the reused sheet was handed over to the last opening.
  await waitFor(() => expect(state().mealData).toBeNull());
});

test('a sheet that is still closing leaves the next one alone', async () => {
  await run(opening(dishes.plain));
  // Both happen in one step, so the next dish is opening before the old sheet is destroyed. Its
  // clean-up must not wipe the new state.
  act(() => {
    Navigation.goBack();
    dispatch(opening(dishes.cake));
  });
  await waitFor(() => expect(state().mealData?.id).toBe(dishes.cake));
  expect(pages().at(-1)).toBe('Modal');
});

test('a cart that is cleared for one dish doesn’t get another that was opened meanwhile', async () => {
  await run(opening(dishes.plain));
  // The cart's deletion stays unanswered until another dish is open; the add that should follow it
  // then has no dish of its own left.
  const respond = backend.faults.hold('DELETE /v2/cart');
  act(() => void dispatch(mealHopUpActions.clearCart()));
  await run(opening(dishes.cake));
  respond();
  await settle();
  expect(bodiesOf(ADD)).toEqual([]);
});

test('the refresh tells of a value that is running low', async () => {
  const passRefreshPeriod = controlRefreshes();
  await run(opening(dishes.hummus));
  choose('mealHopUp', 'on-top.soft-egg');
  // The stock changes after the load, so only a refresh can find out.
  changeStock(backend, 'on-top.soft-egg', { stock: 1 });

  await passRefreshPeriod();
  await screen.findByText('We are running low on the Soft egg. You can only add 1 dish with this item.');
  // One egg is left and each dish takes one, so one dish is the limit.
  expect(state().ossMinQty).toBe(1);
});

test('a slow refresh doesn’t bring back the stock of a moment ago', async () => {
  await run(opening(dishes.plain));
  const respond = backend.faults.holdResponse(loadOf(dishes.plain));
  act(() => void dispatch(mealHopUpActions.refreshMealData()));
  // The second request is the held refresh. Waiting for it makes sure that it was sent before the
  // stock changes.
  await waitFor(() => expect(requestsTo(loadOf(dishes.plain))).toHaveLength(2));
  changeStock(backend, dishes.plain, { stock: 0 });
  await run(mealHopUpActions.refreshMealData());
  // The older answer arrives last and would set the dish back to available if answers were taken
  // in order of arrival.
  respond();
  await settle();
  expect(state().itemSoldOut).toBe(true);
});

describe('a rejected add', () => {
  test('for lack of stock reloads the dish under its message', async () => {
    letAnimationsLeap();
    await run(opening(dishes.hummus));
    choose('mealHopUp', 'on-top.soft-egg');
    changeStock(backend, 'on-top.soft-egg', { stock: 0 });

    await pressAdd();
    await waitFor(() => expect(eventsNamed('Inventory_Warning_Displayed')).toHaveLength(1));
    // The reload drops the egg from the selection, as it is sold out now.
    expect(chosenIn(state().selectedOptions)).toBe('');
    // As long as a message takes to fade.
    passSeconds(0.4);
    screen.getByText(STOCK_CHANGED);
  });

  test('of an upsell dish closes the sheet and keeps the message', async () => {
    act(() => Navigation.switch('ShopCart'));
    await settle();
    await run(opening(dishes.hummus, { source: UPSELL }));
    // The whole dish is sold out this time, not one of its values.
    changeStock(backend, dishes.hummus, { stock: 0 });

    await pressAdd();
    await waitFor(() => expect(state().mealData).toBeNull());
    await settle();
    screen.getByText(STOCK_CHANGED);
    expect(bodiesOf(ADD)).toMatchObject([{ added_from_upsell: true }]);
  });

  test.each([
    ['UNAVAILABLE_RESTAURANT_DINING_OPTION', 'Switch to pickup', 'PICKUP'],
    ['CONFLICT_COMBINE_ITEMS', 'Start a new order', 'DELIVERY'],
  ])('with %s is repeated after "%s"', async (error_code, button, dining_option) => {
    await run(opening(dishes.plain, { restaurantInfo: null }));
    // The error comes with status 200 and is told by its code in the body. It hits the first add
    // only, so the repeated one gets through.
    backend.faults.add(ADD, { status: 200, body: { error_code, error_message: 'No' } }, 1);

    await pressAdd();
    press(await screen.findByText(button));
    await sheetCloses();
    // The first body is the rejected add; the second must carry the dining option that the button
    // stands for.
    expect(bodiesOf(ADD).slice(1)).toMatchObject([{ menu_item_id: dishes.plain, dining_option }]);
  });

  test('with options that no longer fit leads to the editor, where "Cancel" changes nothing', async () => {
    await run(opening(dishes.preset));
    const chosen = chosenIn(state().selectedOptions);
    backend.faults.add(ADD, { status: 200, body: { error_code: 'INVALID_PRODUCT_OPTION_CHOICE' } }, 1);
    await pressAdd();
    press(await screen.findByText('Make selections'));

    press(await screen.findByTestId('Steamed rice_option'));
    press('Cancel');
    // Cancelling compares the sheet's selection with itself, so the event counts 0 even though
    // rice was tapped in the editor.
    await waitFor(() =>
      expect(eventsNamed('Customize_Item_Saved')).toMatchObject([{ Customization_Added: '0' }]),
    );
    expect(chosenIn(state().selectedOptions)).toBe(chosen);
  });
});

describe("a bundle's dish", () => {
  // Another dish of the bundle already takes one portion of tahini.
  const bundleInfo = { choiceId: 'sides', valueUseInCartQty: { 'sauce.tahini': 1 } };

  test('counts what the rest of the bundle takes, also after a refresh, and is handed back', async () => {
    const heard = hearActions('bundleDetail/updateQty', 'bundleDetail/setItemOptions');
    changeStock(backend, 'sauce.tahini', { stock: 2 });
    await run(opening(dishes.potatoes, { source: BUNDLE_ITEM, bundleInfo }));
    choose('mealHopUp', 'sauce.tahini');
    await run(mealHopUpActions.refreshMealData());
    // Of the stock of 2, one is taken elsewhere in the bundle, which leaves 1. The refresh brings
    // the plain 2 again, so the usage has to be subtracted a second time.
    expect(state().ossMinQty).toBe(1);

    press('Select');
    await sheetCloses();
    const sauce = { optionId: 'sauce', optionValues: [{ id: 'sauce.tahini', selected_quantity: 1 }] };
    // The bundle is told the full stock of 2, not the 1 that the sheet works with. A missing
    // preset flag goes out as undefined in the first action and as false in the second.
    expect(heard).toMatchObject([
      ['bundleDetail/updateQty', dishes.potatoes, null, 0, { 'sauce.tahini': 2 }, undefined],
      ['bundleDetail/setItemOptions', [sauce], dishes.potatoes, 'sides', false],
    ]);
  });

  test('opens before it is loaded, and closes when the load fails', async () => {
    // The delay leaves time to see the sheet before the failure closes it.
    backend.faults.add(loadOf(dishes.potatoes), { status: 500, slow: 50 });
    act(() => void dispatch(opening(dishes.potatoes, { source: BUNDLE_ITEM, bundleInfo })));
    expect(pages().at(-1)).toBe('Modal');
    await sheetCloses();
  });
});
