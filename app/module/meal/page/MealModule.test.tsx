/*
 * Drives the dish page through the rendered app against a test backend, from opening a dish to
 * adding it to the cart or updating its line there. A test opens a dish by dispatching a deeplink,
 * changes it with actions, choices and presses, then checks the store, the stack of pages, the
 * recorded events and the bodies that reached the backend. Later groups change stock, reject an
 * add or hold a request back, to see how the page copes with news that arrives late or not at all.
 * Prices are compared as the button shows them and, in many tests, with the cart's own subtotal.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import { dispatch, getRootState } from '@/framework';
import { ProductAction } from '@/platform/vendor/MParticle';
import { mParticleStandIn } from '@/platform/vendor/mParticleStandIn';
import { TolvikCartWebService } from '@/service/api/TolvikCartWebService';
import { Navigation } from '@/service/Navigation';
import { homeOfMaya } from '@backend/world/address/savedAddresses';
import { changeStock } from '@backend/world/menu/stock';
import {
  signInAs,
  bodiesOf,
  eventsNamed,
  pages,
  press,
  requestsTo,
  run,
  settle,
  setUpApp,
  takeScriptErrors,
} from '@test/app';
import { putInCart } from '@test/cart';
import { cartSubtotal, choose, controlRefreshes, dishes, loadDish, pressAdd } from '@test/dishes';
import { chosenIn } from '@test/dishOptions';
import { renderApp } from '@test/openPage';
import { IDPActions, IDPSource } from '../index';
import type { MealRouteParams } from '../type';

const backend = setUpApp();

const ADD = 'POST /cart/menu-item';
/**
 * This pattern covers the load of whichever dish comes next, while `loadOf` names one dish, so
 * that a second dish can load freely while the first is held.
 */
const LOAD = '/menu-item/:id/with-inventory/v2';
const STOCK_CHANGED = 'Some ingredients are now sold out or are running low. Please modify your dish.';

const state = () => getRootState().app.meal;
const loadOf = (id: string) => `/menu-item/${id}/with-inventory/v2`;
/**
 * Reads the pairings of the dish that is open at the moment of the call. It therefore throws
 * before a dish has loaded, and also for a cart line, whose `dishPairing` is null.
 */
const paired = (id: string) =>
  state().dishPairing!.paired_menu_items!.find((dish) => dish.menu_item_id === id)!;
const eventsOf = (action: keyof typeof ProductAction) =>
  mParticleStandIn.commerceEvents.filter((event) => event.action === ProductAction[action]);
/**
 * The rejection travels in the body of a response with status 200, not as an HTTP error. The final
 * 1 limits it to a single request, so an add that is sent again after a button on the conflict's
 * sheet gets the backend's real answer.
 */
const rejectAdd = (error_code: string, error_message = 'The backend says no') =>
  backend.faults.add(ADD, { status: 200, body: { error_code, error_message } }, 1);

/**
 * Builds an option as the backend receives it, with the value ids prefixed by the option's id:
 * `line('toppings', { feta: 2 })` holds `toppings.feta` with quantity 2. The values keep the order
 * in which they are written, and that order counts when the body is compared.
 */
const line = (option_id: string, values: Record<string, number>) => ({
  option_id,
  parent_option_value_id: null,
  option_values: Object.entries(values).map(([id, quantity]) => ({
    option_value_id: `${option_id}.${id}`,
    quantity,
  })),
});

function startOpening(itemId: string, params: MealRouteParams = {}): void {
  // `void` discards the promise, so `act` stays synchronous and returns while the dish may still
  // be loading. Tests about slow or failed loads need that gap. `params` is spread last and can
  // replace the default kitchen or dining option.
  act(
    () =>
      void dispatch(
        IDPActions.deeplink({ itemId, hdrID: 'harborside', diningOption: 'DELIVERY', ...params }),
      ),
  );
}

/**
 * Resolves once the store holds a dish with exactly this id. Loads that fail, or that bring a
 * record with another id, would time out here, so those tests call `startOpening` and wait for a
 * sign of their own.
 */
async function open(itemId: string, params?: MealRouteParams): Promise<void> {
  startOpening(itemId, params);
  await waitFor(() => expect(state().mealData?.id).toBe(itemId));
}

const pageCloses = () => waitFor(() => expect(pages()).not.toContain('Meal'));

/** Another page opens while the dish is on its way to the cart. */
async function pressAndOpenAbout(request: string): Promise<void> {
  // The hold must be in place before the press. Waiting for exactly one request proves that it
  // left while the dish was still in front, and it also means that a test can't have sent the same
  // request earlier. The final `settle` gives a late navigation time to show up in `pages()`.
  const respond = backend.faults.holdResponse(request);
  await pressAdd();
  await waitFor(() => expect(requestsTo(request)).toHaveLength(1));
  act(() => Navigation.switch('About'));
  respond();
  await pageCloses();
  await settle();
}

/**
 * Asks the backend directly, not the store, for the id under which the first restaurant's first
 * dish is kept in the cart. With an empty cart the non-null assertions don't help and the lookup
 * throws, so something has to be added first.
 */
async function firstLineId(): Promise<string> {
  const request = { user_variant: 'VARIANT_A', recommended_dish_ids: null, hdr_id: null } as const;
  const cart = await TolvikCartWebService.getV7({ ...request, need_auto_apply_promotion_code: false });
  return cart.cart_restaurants![0]!.cart_items![0]!.menu_item!.id;
}

beforeEach(async () => {
  await signInAs('maya', { at: homeOfMaya });
  renderApp();
});

describe('adding a dish', () => {
  // Each row gives the taps, the quantity, the total and the options expected in the body. A tap
  // with a leading minus takes a choice away. The shawarma row shows values that exclude each
  // other: `extra-pickles` pushes out `no-pickles`, so just one of the two is sent, and 15.50 plus
  // 0.75 for the extra gives $16.25. In the last row `no-protein` likewise replaces the chicken.
  test.each([
    ['plain', [], 3, '$41.70', []],
    [
      'shawarma',
      ['leave-out.no-pickles', 'add-more.extra-pickles', 'leave-out.no-warm-pita'],
      1,
      '$16.25',
      [line('leave-out', { 'no-warm-pita': 1 }), line('add-more', { 'extra-pickles': 1 })],
    ],
    [
      'preset',
      ['protein.braised-lamb', 'toppings.avocado', 'toppings.feta', 'toppings.feta', '-dressing.tahini'],
      2,
      '$41.50',
      [
        line('base', { 'saffron-rice': 1 }),
        line('protein', { falafel: 1, 'braised-lamb': 1 }),
        line('toppings', { tomatoes: 1, cucumber: 1, avocado: 1, feta: 2 }),
      ],
    ],
    [
      'buildYourOwn',
      ['base.hummus', 'protein.grilled-chicken', 'protein.no-protein', 'finish.toasted-almonds'],
      1,
      '$14.00',
      [
        line('base', { hummus: 1 }),
        line('protein', { 'no-protein': 1 }),
        line('finish', { 'toasted-almonds': 1 }),
      ],
    ],
  ] as const)('%s: the backend gets what was chosen, at the price on the button', async (...row) => {
    const [kind, taps, quantity, amount, options] = row;
    await open(dishes[kind]);
    choose('meal', ...taps);
    await run(IDPActions.setQuantity(quantity));
    // A build-your-own dish without saved choices starts in its building state, and 'Done' ends
    // that state before the dish is added.
    if (kind === 'buildYourOwn') press('Done');

    // The same amount is checked twice, on the button and as the cart's subtotal, so the page's
    // own calculation has to agree with the backend's. For the plain dish that is 3 times 13.90,
    // or $41.70.
    expect(await pressAdd()).toBe(amount);
    await pageCloses();
    expect(bodiesOf(ADD)).toMatchObject([{ menu_item_id: dishes[kind], quantity, options }]);
    expect(await cartSubtotal()).toBe(amount);
  });

  test('a default that has sold out stays in sight, but is neither paid for nor sent', async () => {
    // The stock has to change before the dish opens, because the test is about a default that is
    // already gone when the selection is first filled.
    changeStock(backend, 'toppings.tomatoes', { stock: 0 });
    await open(dishes.preset);
    choose('meal', 'toppings.avocado', 'toppings.feta');
    expect(chosenIn(state().selectedOptions)).toContain('toppings.tomatoes');

    // $13.50 is also what the untouched preset dish costs, so avocado and feta add nothing here
    // while the tomatoes have sold out.
    expect(await pressAdd()).toBe('$13.50');
    await pageCloses();
    expect(await cartSubtotal()).toBe('$13.50');
  });

  test('paired dishes go along with their options, also after a refresh, and each is reported', async () => {
    const category = {
      id: 'grill',
      name: 'Grill',
      index: 0,
      listTotal: 9,
      totalCategoryCount: 2,
      categoryItemsTotal: 4,
    };
    await open(dishes.shawarma, { rdpCategoryEventInfo: category, pageSource: 'RDP' });
    // The cake has no options and is ticked directly. The potatoes need a sauce, so they go
    // through a sheet, where `pressAdd` puts them on the dish page and sends nothing: the one body
    // checked below comes from the last press.
    await run(IDPActions.saveDishPairingWithOutHopUp(paired(dishes.cake)));
    await run(IDPActions.showDishHopUp({ item: paired(dishes.potatoes) }));
    await waitFor(() => expect(pages().at(-1)).toBe('Modal'));
    choose('mealHopUp', 'sauce.green-sauce');
    await pressAdd();
    await waitFor(() => expect(pages().at(-1)).toBe('Meal'));
    // Reloading between ticking and adding checks that the ticks and the chosen sauce are carried
    // over to the newly loaded pairings.
    await run(IDPActions.refreshMealData());
    await run(IDPActions.setQuantity(2));

    // One serving costs 15.50 for the shawarma, 7.00 for the potatoes and 7.50 for the cake, 30.00
    // together. The quantity applies to the paired dishes too, which makes $60.00 for two.
    expect(await pressAdd()).toBe('$60.00');
    await pageCloses();
    const sauce = { option_id: 'sauce', option_value_ids: ['sauce.green-sauce'] };
    // `toEqual` also fails on an additional field that has a value, so this pins the whole body,
    // unlike the partial matches elsewhere. The potatoes come first although the cake was ticked
    // first: the order isn't that of ticking.
    expect(bodiesOf(ADD)).toEqual([
      {
        hdr_id: 'harborside',
        dining_option: 'DELIVERY',
        restaurant_id: 'lemon-and-laurel',
        menu_item_id: dishes.shawarma,
        menu_item_name: 'Charcoal Chicken Shawarma',
        category_id: 'grill',
        category_name: 'Grill',
        options: [],
        paired_menu_items: [
          {
            menu_item_id: dishes.potatoes,
            menu_item_name: 'Crisp Lemon Potatoes',
            options: [{ ...sauce, option_values: [{ option_value_id: 'sauce.green-sauce', quantity: 1 }] }],
          },
          { menu_item_id: dishes.cake, menu_item_name: 'Orange and Almond Cake', options: [] },
        ],
        special_instructions: null,
        variation_id: null,
        quantity: 2,
        added_from_upsell: false,
      },
    ]);
    expect(await cartSubtotal()).toBe('$60.00');
    // The category's index counts from 0 and the reported ranking from 1, so index 0 becomes '1'.
    // The price is the 15.50 of the dish alone, as nothing was ticked when it was viewed.
    expect(eventsOf('ViewDetail')).toMatchObject([
      {
        attributes: { Pairings_Shown: 'True', Cart_Status: 'Inactive', HDR_ID: 'harborside' },
        products: [
          { price: 15.5, attributes: { Click_Source: 'Category Item Card', Category_Ranking: '1' } },
        ],
      },
    ]);
    // One event covers the whole add with 60, and each paired dish then gets its own for its
    // share: 2 times 7.00 and 2 times 7.50. Those shares are contained in the 60, so adding up the
    // three revenues would count them twice.
    expect(eventsOf('AddToCart')).toMatchObject([
      {
        transaction: { revenue: 60 },
        attributes: { Cart_Status: 'Single', Restaurant_ID: 'lemon-and-laurel' },
      },
      { transaction: { revenue: 14 }, attributes: { Pairing_Parent_ID: dishes.shawarma } },
      { transaction: { revenue: 15 }, products: [{ attributes: { Click_Source: 'Dish Pairing' } }] },
    ]);
  });

  test('a paired dish with options that is ticked while the page reloads goes along with them', async () => {
    await open(dishes.shawarma);
    // The reload starts before the potatoes are ticked and is answered afterwards. Its result must
    // be merged with the ticks as they are when it arrives; keeping those from its start would
    // lose the potatoes and leave $15.50 instead of $22.50.
    const respond = backend.faults.hold(loadOf(dishes.shawarma));
    act(() => void dispatch(IDPActions.refreshMealData()));
    press('Crisp Lemon Potatoes');
    await waitFor(() => expect(pages().at(-1)).toBe('Modal'));
    choose('mealHopUp', 'sauce.green-sauce');
    await pressAdd();
    await waitFor(() => expect(pages().at(-1)).toBe('Meal'));
    respond();
    await settle();

    expect(await pressAdd()).toBe('$22.50');
    await pageCloses();
    const options = [{ option_value_ids: ['sauce.green-sauce'] }];
    expect(bodiesOf(ADD)).toMatchObject([
      { paired_menu_items: [{ menu_item_id: dishes.potatoes, options }] },
    ]);
  });

  test('a cart line opens with its choices, gets no pairings, and is updated', async () => {
    await open(dishes.preset);
    choose('meal', '-protein.falafel', 'protein.braised-lamb', 'protein.braised-lamb');
    await pressAdd();
    await pageCloses();

    // The line's id is looked up after the first add has closed the page, since the line doesn't
    // exist until then. Opening with this id turns the later add into an update.
    await open(dishes.preset, { shopCartItemId: await firstLineId() });
    await run(IDPActions.refreshMealData());
    // The fragment runs from the end of `saffron-rice` to the start of the toppings. It therefore
    // proves two portions of lamb and, because nothing may stand in between, that the default
    // falafel hasn't come back with the refresh.
    expect(chosenIn(state().selectedOptions)).toContain(
      'rice protein.braised-lamb protein.braised-lamb toppings',
    );
    expect(state().dishPairing).toBeNull();
    choose('meal', '-protein.braised-lamb', 'toppings.no-toppings');
    await run(IDPActions.setQuantity(3));

    // With one lamb portion removed a serving costs 17.50, so three cost $52.50. The subtotal is
    // the same, which shows that the line was replaced and no second one was added.
    expect(await pressAdd()).toBe('$52.50');
    await waitFor(() => expect(pages().at(-1)).toBe('ShopCart'));
    expect(await cartSubtotal()).toBe('$52.50');
    expect(eventsNamed('Cart_Item_Modified')).toMatchObject([
      { Previous_Quantity: '1', New_Quantity: '3', Item_Sub_Type: 'Preset' },
    ]);
  });

  test('a cart line whose record has an id of its own is refreshed as the dish that it is', async () => {
    await putInCart(dishes.plain);
    const id = await firstLineId();
    // Within this test `line` is the cart's record and hides the helper of that name. The record
    // is sent back with its `id` set to the line's id, so `mealData.id` is at first not the id of
    // a dish.
    const line = await TolvikCartWebService.getMenuItem(id);
    backend.faults.add(`/cart/menu-item/${id}`, { status: 200, body: { ...line, id } }, 1);
    startOpening(dishes.plain, { shopCartItemId: id });
    await waitFor(() => expect(state().mealData?.id).toBe(id));

    await run(IDPActions.toggleNutritionCollapse());
    await waitFor(() => expect(state().nutritionData).not.toBeNull());
    await run(IDPActions.getNutritionData());
    // The event has to carry the dish's id even while `mealData.id` still holds the line's. The
    // refresh below depends on the same distinction, because a load by the line's id wouldn't find
    // the dish.
    expect(eventsNamed('Nutrition_Full_Panel_Viewed')).toMatchObject([{ Menu_Item_ID: dishes.plain }]);
    act(Navigation.goBack);
    await run(IDPActions.refreshMealData());
    expect(state().mealData?.id).toBe(dishes.plain);
  });

  test('an update that ends under another page closes the dish, and nobody is led to the cart', async () => {
    await putInCart(dishes.plain);
    const shopCartItemId = await firstLineId();
    const update = `PUT /v3/cart/menu-item/${shopCartItemId}`;
    await open(dishes.plain, { shopCartItemId });
    await run(IDPActions.setQuantity(2));
    await pressAndOpenAbout(update);
    // An update normally ends on 'ShopCart'. Here 'About' was opened in the meantime, so the dish
    // page is taken out from beneath it and nothing is put on top.
    expect(pages()).toEqual(['HomePage', 'About']);
  });
});

describe('the selection', () => {
  // Only the base is saved. The first check in the test expects `base.hummus` and nothing else, so
  // saved choices are taken as they are, without defaults to fill the other options.
  const saved = { base: [{ option_value_id: 'base.hummus', quantity: 1 }] };

  test.each([
    [
      'preset',
      'base.saffron-rice protein.falafel toppings.tomatoes toppings.cucumber dressing.tahini',
      false,
    ],
    ['buildYourOwn', '', true],
  ] as const)('clearing the saved choice of a %s dish leaves "%s"', async (kind, chosen, isBuilding) => {
    await open(dishes[kind], { selectedOptions: saved, showClearOptionsBtn: true });
    expect([chosenIn(state().selectedOptions), state().needCustomizeBYOItem]).toEqual(['base.hummus', false]);

    await run(IDPActions.clearSelections());
    // Clearing leads back to the dish's starting point, not to an empty selection: a preset dish
    // regains its defaults, while a build-your-own dish has none and returns to its building
    // state.
    expect([chosenIn(state().selectedOptions), state().needCustomizeBYOItem]).toEqual([chosen, isBuilding]);
    expect(state().price).toBe(state().mealData?.base_price);
    expect(eventsNamed('Preset_Customizations_Cleared')).toHaveLength(1);
  });

  test('leaving out the gluten raises the banner, and the panel never shows an earlier selection', async () => {
    await open(dishes.shawarma);
    await run(IDPActions.toggleNutritionCollapse());
    await waitFor(() => expect(state().nutritionData).not.toBeNull());
    // The first toggle loads the nutrition data and the second folds the section again. The
    // calories noted next belong to the unchanged dish and serve as the value that must differ
    // after the pita is left out.
    await run(IDPActions.toggleNutritionCollapse());
    const calories = state().nutritionData?.nutrition_fact?.round_calories_text;

    choose('meal', 'leave-out.no-warm-pita');
    expect(state()).toMatchObject({ displayGFOrGFOptName: 'GLUTEN_FREE', showGFTipsBanner: true });
    await run(IDPActions.getNutritionData());
    await screen.findByText('Updated based on modifications');
    expect(state().nutritionData?.nutrition_fact?.round_calories_text).not.toBe(calories);

    // Taking the change back must also reset the mark that the figures were updated, otherwise the
    // panel would go on describing the dish without its pita.
    choose('meal', '-leave-out.no-warm-pita');
    expect(state()).toMatchObject({ showGFTipsBanner: false, nutritionAllergensUpdate: false });
  });

  test('"Reset to default" leaves the way to the nutrition panel open', async () => {
    await open(dishes.preset, { showClearOptionsBtn: true });
    await run(IDPActions.toggleNutritionCollapse());
    await waitFor(() => expect(state().nutritionData).not.toBeNull());
    await run(IDPActions.toggleNutritionCollapse());
    // The feta gives `clearSelections` something to undo after the nutrition data has been loaded.
    // The panel must still open then, which shows as a 'Modal' on top.
    choose('meal', 'toppings.feta');
    await run(IDPActions.clearSelections());
    await run(IDPActions.getNutritionData());
    expect(pages().at(-1)).toBe('Modal');
  });

  test('a refresh keeps the ingredients of the dish as it was changed', async () => {
    await open(dishes.shawarma);
    choose('meal', 'leave-out.no-warm-pita');
    press('special_request_on_meal_detail_page');
    const ingredients = async () => (await screen.findByTestId('ingredients')).props.children;
    // The ingredients change some time after the choice, hence the wait. After the refresh the
    // text is checked without one, so the pita may not be back by the time the refresh is done.
    await waitFor(async () => expect(await ingredients()).not.toMatch(/pita/i));
    await run(IDPActions.refreshMealData());
    expect(await ingredients()).not.toMatch(/pita/i);
  });

  test('the notice about a missing ingredient is reported once', async () => {
    await open(dishes.fattoush);
    await screen.findByText('Heads up, this dish is out of Radishes today.');
    await run(IDPActions.refreshMealData());
    // Matching against an array compares its length as well, so a second report caused by the
    // refresh would fail here.
    expect(eventsNamed('Error_Message_Shown')).toMatchObject([
      { Error_Name: 'Ingredient OOS', Screen_Name: 'IDP' },
    ]);
  });
});

describe('stock that changes while the page is open', () => {
  test('the refresh keeps the selection, and warns only when the quantity is too high', async () => {
    const passRefreshPeriod = controlRefreshes();
    await open(dishes.hummus);
    choose('meal', 'on-top.soft-egg');
    await run(IDPActions.setQuantity(2));

    // Two servings with one egg each need two eggs, so a stock of 2 sets the limit to 2 but calls
    // for no warning. One egg fewer puts the limit below the chosen quantity, and the message
    // appears.
    changeStock(backend, 'on-top.soft-egg', { stock: 2 });
    await passRefreshPeriod();
    await waitFor(() => expect(state().ossMinQty).toBe(2));
    expect(screen.queryByText(/running low/)).toBeNull();

    changeStock(backend, 'on-top.soft-egg', { stock: 1 });
    await passRefreshPeriod();
    await screen.findByText('We are running low on the Soft egg. You can only add 1 dish with this item.');
  });

  // The dish or its egg has either run out or has 1 left for a quantity of 2. The code in the
  // first column just names the case; the rejection itself comes from the changed stock.
  test.each([
    ['OUT_OF_STOCK', dishes.hummus, 0],
    ['EXCEED_MAX_AVAILABLE_QTY', dishes.hummus, 1],
    ['OPTION_VALUE_OUT_OF_STOCK', 'on-top.soft-egg', 0],
    ['OPTION_VALUE_EXCEED_MAX_AVAILABLE_QTY', 'on-top.soft-egg', 1],
  ])('%s is told, and the message outlasts the reload', async (_, id, stock) => {
    await open(dishes.hummus);
    choose('meal', 'on-top.soft-egg');
    await run(IDPActions.setQuantity(2));
    changeStock(backend, id, { stock });

    await pressAdd();
    await waitFor(() =>
      expect(eventsNamed('Inventory_Warning_Displayed')).toMatchObject([{ Source: 'Add to Cart' }]),
    );
    // The two loads are the opening and the reload that follows the rejection. Counting them first
    // makes sure that the message is looked for after the reload was sent, which could otherwise
    // have wiped it.
    expect(requestsTo(loadOf(dishes.hummus))).toHaveLength(2);
    expect(screen.getByText(STOCK_CHANGED)).toBeTruthy();
  });

  test('a rejected update stays on the page, whose stock leaves out the line itself', async () => {
    await open(dishes.cake);
    await pressAdd();
    await pageCloses();
    await open(dishes.cake, { shopCartItemId: await firstLineId() });
    await run(IDPActions.setQuantity(3));
    // One cake is already in the cart, and the line is being raised to 3. The page then says that
    // 2 are left, not 1, so the cake in the line isn't deducted from what the line may take. The
    // unchanged $7.50 shows that the cart kept its single cake.
    changeStock(backend, dishes.cake, { stock: 2 });

    await pressAdd();
    await screen.findAllByText('Only 2 left!');
    expect(screen.getByText(STOCK_CHANGED)).toBeTruthy();
    expect(await cartSubtotal()).toBe('$7.50');
  });

  // Sold out, the cake is unticked: the price falls to 15.50 and the limit disappears with it.
  // With one left it stays ticked, so the price is 15.50 plus 7.50, or 23, and the limit is 1.
  // `price` is for one serving, although the quantity is 2.
  test.each([
    [0, 'Unfortunately, we have sold out of the Orange and Almond Cake', 15.5, null],
    [1, 'Unfortunately, we are running low on the Orange and Almond Cake', 23, 1],
  ])('a paired dish with %s left: "%s"', async (stock, title, price, ossMinQty) => {
    await open(dishes.shawarma);
    await run(IDPActions.saveDishPairingWithOutHopUp(paired(dishes.cake)));
    await run(IDPActions.setQuantity(2));
    changeStock(backend, dishes.cake, { stock });

    await pressAdd();
    await screen.findByText(title);
    expect(state()).toMatchObject({ price, ossMinQty });
  });

  // The actions are wrapped in functions because `paired` needs an open dish, and none is open
  // while this table is built.
  test.each([
    ['the refresh', () => IDPActions.refreshMealData(), /we have sold out of the Orange/],
    ['its sheet', () => IDPActions.showDishHopUp({ item: paired(dishes.cake), isUpdate: true }), 'Sold out'],
  ])(
    'a ticked dish that %s finds sold out leaves the price and no longer blocks the add',
    async (_, find, told) => {
      await open(dishes.shawarma);
      await run(IDPActions.saveDishPairingWithOutHopUp(paired(dishes.cake)));
      changeStock(backend, dishes.cake, { stock: 0 });

      await run(find());
      await screen.findByText(told);
      expect(state()).toMatchObject({ price: 15.5, ossMinQty: null });
    },
  );

  test('a paired dish whose choice has sold out is unticked and opened for another choice', async () => {
    await open(dishes.shawarma);
    await run(IDPActions.showDishHopUp({ item: paired(dishes.potatoes) }));
    await waitFor(() => expect(pages().at(-1)).toBe('Modal'));
    choose('mealHopUp', 'sauce.tahini');
    await pressAdd();
    await waitFor(() => expect(pages().at(-1)).toBe('Meal'));
    // The sauce sells out, not the potatoes, so another choice can still rescue the pairing. Until
    // the customer makes it, the potatoes don't count and the price is back at 15.50.
    changeStock(backend, 'sauce.tahini', { stock: 0 });

    await pressAdd();
    press(await screen.findByText('Modify dish'));
    await waitFor(() => expect(getRootState().app.mealHopUp.mealData?.id).toBe(dishes.potatoes));
    expect(state().price).toBe(15.5);
  });

  test.each([
    ['preset', 'CustomizationDetail'],
    ['plain', 'Meal'],
  ] as const)('options of a %s dish that no longer fit lead to %s', async (kind, page) => {
    await open(dishes[kind]);
    rejectAdd('INVALID_PRODUCT_OPTION_CHOICE');

    await pressAdd();
    press(await screen.findByText('Make selections'));
    await waitFor(() => expect(pages().at(-1)).toBe(page));
  });
});

describe('a conflict with the cart', () => {
  // For the codes with MULTI in their name the message is itself JSON, which holds the cart's
  // dining option beside the text. The sheet must show the inner text, so the test looks for the
  // same words in all rows.
  const inJSON = JSON.stringify({ cart_dining_option: 'DELIVERY', error_message: 'The backend says no' });

  test.each([
    ['UNAVAILABLE_RESTAURANT_DINING_OPTION', 'Switch to pickup', 'PICKUP'],
    ['UNAVAILABLE_MULTI_RESTAURANT_DINING_OPTION', 'Switch to pickup', 'PICKUP'],
    ['UNAVAILABLE_MULTI_RESTAURANT_DINING_OPTION', 'Start a new order', 'DELIVERY'],
    ['CONFLICT_COMBINE_ITEMS', 'Start a new order', 'DELIVERY'],
    ['ANY_RESTAURANT_DINING_OPTION_UNAVAILABLE', 'Start a new order', 'DELIVERY'],
    ['ANY_RESTAURANT_UNAVAILABLE', 'Start a new order', 'DELIVERY'],
    ['CONFLICT_HDR_WITH_CART', 'Start a new order', 'DELIVERY'],
  ])('%s: "%s" adds the dish for %s', async (code, button, dining_option) => {
    await open(dishes.cake);
    await pressAdd();
    await pageCloses();
    await open(dishes.plain, { addToCartDiningOption: 'DELIVERY' });
    // Passing `undefined` makes `rejectAdd` fall back on its default message, so the other codes
    // get the plain text.
    rejectAdd(code, code.includes('MULTI') ? inJSON : undefined);

    await pressAdd();
    await screen.findByText('The backend says no');
    press(button);
    await pageCloses();
    // The first two bodies are the cake and the rejected dish. What remains must be exactly one
    // add, sent again with the dining option that the pressed button stands for.
    expect(bodiesOf(ADD).slice(2)).toMatchObject([{ menu_item_id: dishes.plain, dining_option }]);
  });

  test.each([
    ['ANY_RESTAURANT_DINING_OPTION_UNAVAILABLE', /^Switch to delivery$/i, 'HomePage', 2],
    ['ANY_RESTAURANT_DINING_OPTION_UNAVAILABLE', /^Continue with order$/i, 'ShopCart', 1],
    ['ANY_RESTAURANT_UNAVAILABLE', /^Start a new order$/i, 'HomePage', 2],
  ])('of several restaurants, %s: %s leads to %s', async (code, button, page, adds) => {
    for (const id of [dishes.cake, 'brickyard-burgers.little-brick']) {
      await open(id);
      await pressAdd();
      await pageCloses();
    }
    // The store's cart has to know both restaurants before the conflict arises, as the rows
    // describe what happens with more than one restaurant in the cart.
    await waitFor(() => expect(getRootState().app.cart.restaurantIds).toHaveLength(2));
    await open(dishes.plain);
    rejectAdd(code);

    await pressAdd();
    press(await screen.findByText(button));
    await waitFor(() => expect(pages().at(-1)).toBe(page));
    // Two adds fill the cart, so the slice starts at the rejected one. A count of 2 means that the
    // dish was sent again, a count of 1 that the customer went to the cart without it.
    expect(bodiesOf(ADD).slice(2)).toHaveLength(adds);
  });

  test.each([
    ['CONFLICT_COMBINE_ITEMS', 'Continue with order', 'ShopCart'],
    ['CONFLICT_HDR_WITH_CART', 'Return to order', 'ShopCart'],
    ['CONFLICT_HDR', null, 'AddressList'],
  ])('%s: %s leads to %s', async (code, button, page) => {
    await open(dishes.plain);
    rejectAdd(code);

    await pressAdd();
    // `CONFLICT_HDR` has no button in its row: it leads to the address page without a press. In
    // all three rows the single request shows that the rejected add isn't repeated.
    if (button) press(await screen.findByText(button));
    await waitFor(() => expect(pages().at(-1)).toMatch(page));
    expect(requestsTo(ADD)).toHaveLength(1);
  });
});

describe('late and failed responses', () => {
  test.each(['over it', 'after going back'])(
    'a dish opened %s is not replaced by a slow one',
    async (how) => {
      // Just the preset dish is held, so the plain one can load in full before the older answer is
      // released. That answer must then neither replace the dish on the page nor be reported as a
      // view.
      const respond = backend.faults.hold(loadOf(dishes.preset));
      startOpening(dishes.preset, { selectedOptions: {} });
      await waitFor(() => expect(state().menuItemId).toBe(dishes.preset));
      if (how === 'after going back') act(Navigation.goBack);
      await open(dishes.plain);
      respond();
      await settle();

      expect(pages().filter((page) => page === 'Meal')).toHaveLength(1);
      expect(eventsOf('ViewDetail')).toHaveLength(1);
      await pressAdd();
      await pageCloses();
      expect(bodiesOf(ADD)).toMatchObject([{ menu_item_id: dishes.plain, options: [] }]);
    },
  );

  test('a refresh that ends after the page has closed leaves no dish and no timer', async () => {
    const passRefreshPeriod = controlRefreshes();
    await open(dishes.plain);
    // The delay is set up after the dish has opened, so it hits the refresh and not the first
    // load.
    backend.faults.add(LOAD, { slow: 100 }, 1);
    act(() => void dispatch(IDPActions.refreshMealData()));
    act(Navigation.goBack);
    await settle();
    await passRefreshPeriod();
    await settle();

    expect(state().mealData).toBeNull();
    // The two loads are the opening and the refresh under way when the page closed. A timer still
    // running would have sent a third once the period had passed.
    expect(requestsTo(loadOf(dishes.plain))).toHaveLength(2);
  });

  test('a slow refresh doesn’t bring back the stock of a moment ago', async () => {
    await open(dishes.plain);
    // The first refresh is already with the backend when the stock drops to 0, and its answer is
    // kept back. The second refresh overtakes it and reports the dish as sold out. Released last,
    // the older answer must be ignored, or the dish would seem available again.
    const respond = backend.faults.holdResponse(loadOf(dishes.plain));
    act(() => void dispatch(IDPActions.refreshMealData()));
    await waitFor(() => expect(requestsTo(loadOf(dishes.plain))).toHaveLength(2));
    changeStock(backend, dishes.plain, { stock: 0 });
    await run(IDPActions.refreshMealData());
    respond();
    await settle();
    expect(state().itemSoldOut).toBe(true);
  });

  test('an add that is accepted late leaves the next dish open', async () => {
    await open(dishes.plain);
    const respond = backend.faults.hold(ADD);
    await pressAdd();
    await open(dishes.cake);
    respond();
    await settle();

    expect(pages().at(-1)).toBe('Meal');
    // The event must name the dish that was sent, although the store holds the cake by the time
    // the backend accepts.
    expect(eventsOf('AddToCart')).toMatchObject([{ products: [{ id: dishes.plain }] }]);
  });

  test("a conflict's sheet doesn't add a dish that was opened after it", async () => {
    await open(dishes.plain);
    rejectAdd('CONFLICT_COMBINE_ITEMS');
    await pressAdd();
    press(await screen.findByText('Start a new order'));
    await open(dishes.cake);
    // Starting a new order first empties the cart and then repeats the add. The cake opens between
    // these two steps, so the repeat would find another dish on the page and has to be dropped.
    // `settle` gives a wrong second add time to be sent.
    await waitFor(() => expect(requestsTo('DELETE /v2/cart')).toHaveLength(1));
    await settle();

    expect(requestsTo(ADD)).toHaveLength(1);
  });

  test('a dish whose extras come without their options or values can be ordered without them', async () => {
    const dish = await loadDish(dishes.shawarma);
    const options = dish.special_requests!.flatMap((category) => category.options);
    // One category has no `options` at all and the other has options whose `values` are undefined.
    // Code that walks through the extras must accept both gaps, while loading and again while
    // building the request.
    const special_requests = [
      { category_name: 'Extras' },
      { category_name: 'Leave out', options: options.map((option) => ({ ...option, values: undefined })) },
    ];
    backend.faults.add(LOAD, { status: 200, body: { ...dish, special_requests } }, 1);
    await open(dishes.shawarma);
    await pressAdd();
    await waitFor(() =>
      expect(bodiesOf('/cart/menu-item')).toMatchObject([{ menu_item_id: dishes.shawarma }]),
    );
  });

  test('after a lost connection, the next load brings the dish with its defaults', async () => {
    // Without a count the refusal lasts until `clear()`, so repeated attempts would fail as well.
    // No dish has been loaded by then, and the refresh has to do the work of a first load,
    // including the choice of defaults.
    backend.faults.add(LOAD, 'refused');
    startOpening(dishes.preset);
    await waitFor(() => expect(pages().at(-1)).toBe('NetworkErrorScreen'));
    backend.faults.clear();

    await run(IDPActions.refreshMealData());
    expect(chosenIn(state().selectedOptions)).toContain('protein.falafel');
  });

  // The second row is a successful response whose list of options contains null, so the failure
  // arises in the app and not in the request. Both must end on the same page with its refresh
  // button, and the fault is used up by then, so the retry succeeds.
  test.each([
    ['the backend fails', { status: 500, body: {} }],
    ['can’t be shown', { status: 200, body: { featured_options: [null] } }],
  ])('a dish that %s at first can be tried again', async (_, response) => {
    backend.faults.add(LOAD, response, 1);
    startOpening(dishes.preset);
    press(await screen.findByText('Refresh page'));
    await screen.findByText('Add — $13.50');
    takeScriptErrors();
  });

  test.each([
    ['the customer has left its page', () => Navigation.goBack(), ['HomePage']],
    [
      'a link has opened another dish',
      () => dispatch(IDPActions.deeplink({ itemId: dishes.plain })),
      ['HomePage', 'Meal'],
    ],
  ])('a paired dish that is loaded after %s opens no sheet', async (_, leave, expected) => {
    await open(dishes.shawarma);
    // The sheet waits for the cake's data, and `leave` runs in that gap. When the data arrives,
    // the shawarma that asked for it is no longer open, so a sheet would belong to nothing on the
    // screen.
    const respond = backend.faults.hold(loadOf(dishes.cake));
    act(() => void dispatch(IDPActions.showDishHopUp({ item: paired(dishes.cake) })));
    act(leave);
    respond();
    await settle();
    expect(pages()).toEqual(expected);
  });

  test('a dish that was taken off the menu closes its page, but not a page above it', async () => {
    await open(dishes.plain);
    // With 'Terms' on top, the first refresh must leave the stack alone, as closing the topmost
    // page would take away the wrong one. Once the dish is in front again, the next refresh shows
    // the message and closes it.
    act(() => Navigation.switch('Terms'));
    changeStock(backend, dishes.plain, { offline: true });
    await run(IDPActions.refreshMealData());
    expect(pages().slice(-2)).toEqual(['Meal', 'Terms']);

    act(Navigation.goBack);
    await run(IDPActions.refreshMealData());
    await screen.findByText('Item not available.');
    await pageCloses();
  });

  test('from a receipt, a sheet says that the dish is no longer offered', async () => {
    changeStock(backend, dishes.plain, { offline: true });
    // `startOpening` is used because no dish data will arrive for `open` to wait for. The source
    // decides how the customer is told: here it is a sheet to confirm, not the brief message of
    // the test above.
    startOpening(dishes.plain, { source: 'Order Receipt Page' });
    await screen.findByText('Unfortunately, this item is no longer offered');
    press('Got it');
    await pageCloses();
  });
});

test('a link’s dish doesn’t open over the page to which the customer has gone back', async () => {
  act(() => Navigation.switch('Terms'));
  // The dish's type is looked up before its page opens. The customer leaves 'Terms' during that
  // lookup, so the answer may no longer lead anywhere.
  const respond = backend.faults.hold(`/item/${dishes.plain}/type`);
  act(() => void dispatch(IDPActions.getItemType(dishes.plain)));
  act(Navigation.goBack);
  respond();
  await settle();
  expect(pages()).toEqual(['HomePage']);
});

test("a link opens its dish and, after the add, the dish's restaurant; an unknown one does nothing", async () => {
  await run(IDPActions.getItemType('nothing'));
  expect(pages()).toEqual(['HomePage']);

  await run(IDPActions.getItemType(dishes.plain));
  await pressAdd();
  await waitFor(() => expect(pages()).toEqual(['HomePage', 'RestaurantDetail']));
  // The action was given nothing but the dish's id, so the kitchen and the dining option in the
  // body were worked out by the app while it opened the link.
  expect(bodiesOf(ADD)).toMatchObject([{ hdr_id: 'harborside', dining_option: 'DELIVERY' }]);
});

test('an add that ends under another page closes the dish, and nobody is led to its restaurant', async () => {
  // With this source a finished add would normally go on to 'RestaurantDetail', as in the test
  // before. 'About' on top must prevent that, while the dish page below it still closes.
  await open(dishes.plain, { source: IDPSource.Deeplink });
  await pressAndOpenAbout(ADD);
  expect(pages()).toEqual(['HomePage', 'About']);
});
