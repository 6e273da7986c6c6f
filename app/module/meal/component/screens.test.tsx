/*
 * Drives the dish page, its editor and the dish sheet through the running app against a test
 * backend. Each test starts signed in on the home page, opens a dish by dispatching an action,
 * lets the app settle and presses controls by their name. Results are read from the screen, the
 * page stack, the recorded events and the requests that were sent. Rarer cases are set up by
 * changing stock, a restaurant's state or a response in the backend.
 */
import { act, screen, waitFor, within } from '@testing-library/react-native';
import { PageSources } from '@/analytics/PageSources';
import { Carousel } from '@/component';
import { dispatch } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { homeOfMaya } from '@backend/world/address/savedAddresses';
import { changeStock } from '@backend/world/menu/stock';
import { changeState, findRestaurantById, type RestaurantState } from '@backend/world/restaurant/restaurants';
import {
  bodiesOf,
  eventsNamed,
  openPage,
  pages,
  press,
  run,
  setUpApp,
  settle,
  signInAs,
  tapAgain,
} from '@test/app';
import { cartSubtotal, dishes, loadDish, pressAdd } from '@test/dishes';
import { IDPActions, IDPSource, mealHopUpActions, MealHopUpSource } from '..';
import type { MealRouteParams } from '../type';

const backend = setUpApp();

/**
 * The request that puts a dish in the cart. An empty list of its bodies proves that nothing was
 * ordered.
 */
const ADD = 'POST /cart/menu-item';

/**
 * Call it before the dish is opened, so that the first load already brings the new state.
 */
const setRestaurant = (state: RestaurantState) =>
  changeState(findRestaurantById(backend, 'lemon-and-laurel'), state, backend.clock.now());

/**
 * The params are spread last, so a test can replace the source or the dining option. The dispatch
 * isn't awaited; settle waits for the work it starts.
 */
async function openDish(itemId: string, params: MealRouteParams = {}): Promise<void> {
  act(
    () =>
      void dispatch(
        IDPActions.deeplink({ itemId, source: IDPSource.MENU, diningOption: 'DELIVERY', ...params }),
      ),
  );
  await settle();
}

async function openSheet(itemId: string, source: MealHopUpSource): Promise<void> {
  act(() => void dispatch(mealHopUpActions.showIDPHopUp({ itemId, source, diningOption: 'DELIVERY' })));
  await settle();
}

/**
 * Presses the rows in the order given, by the test id that is built from the value's name.
 */
const tap = (...names: string[]) => names.forEach((name) => press(`${name}_option`));

// HomePage is opened first, which is why the page stacks expected below begin with it.
beforeEach(async () => {
  await signInAs('maya', { at: homeOfMaya });
  openPage('HomePage', {});
});

test('a missing choice is marked and nothing is sent; the next dish starts unmarked', async () => {
  await openDish(dishes.potatoes);
  await pressAdd();
  await settle();
  expect(screen.getByRole('alert')).toHaveTextContent('Required');
  expect(bodiesOf(ADD)).toEqual([]);

  await openDish(dishes.buildYourOwn);
  // The name is checked first: without it, the missing alert could simply mean that the new dish
  // hasn't appeared.
  expect(screen.getByTestId('name_on_mdp')).toHaveTextContent('Build Your Own Bowl');
  expect(screen.queryByRole('alert')).toBeNull();
});

test('a bowl is built within its limits and stock, and costs what the button says', async () => {
  changeStock(backend, 'protein.braised-lamb', { stock: 1 });
  await openDish(dishes.buildYourOwn);
  press('Done');
  // Two of the bowl's options need a choice, so finishing with nothing chosen marks both.
  expect(screen.getAllByRole('alert')).toHaveLength(2);

  tap('Steamed rice', 'Shrimp', 'Braised lamb', 'Avocado', 'Feta');
  press('One more Braised lamb');
  // The stock was set to 1 before the dish was opened, so the chosen lamb uses up all that is
  // left.
  expect(screen.getByTestId('Braised lamb_limited_qty_text')).toHaveTextContent('Only 1 left!');
  expect(screen.queryByTestId('Avocado_option_value_price')).toBeNull();
  press('One more Feta');
  press('One more Feta');
  // Avocado itself wasn't touched in between. Its price appears because of the two further units
  // of Feta, which shows that a row's price follows the option's whole selection.
  expect(screen.getByTestId('Avocado_option_value_price')).toHaveTextContent('+$2.00');
  expect(screen.queryByTestId('Feta_option_value_price')).toBeNull();

  press('Done');
  expect(screen.getByText('YOUR SELECTIONS')).toBeTruthy();
  expect(eventsNamed('Customize_Item_Saved')).toMatchObject([{ Page_Source: 'BYO IDP' }]);
  // The price on the button and the subtotal in the cart are checked separately, because the two
  // must agree.
  expect(await pressAdd()).toBe('$18.50');
  await settle();
  expect(await cartSubtotal()).toBe('$18.50');
});

test('a screen reader reaches the plus of a chosen value', async () => {
  await openDish(dishes.buildYourOwn);
  tap('Braised lamb');
  const container = screen.getByTestId('Braised lamb_option');
  expect(within(container).getByRole('button', { name: 'One more Braised lamb' })).toBeTruthy();
  // On an iPhone, an accessible element hides whatever is inside it.
  expect(container).toHaveProp('accessible', false);
  // Pressing the checkbox of a chosen value takes the choice back, so the same control is then
  // found unchecked.
  press(within(container).getByRole('checkbox', { name: 'Braised lamb', checked: true }));
  expect(within(container).getByRole('checkbox', { checked: false })).toBeTruthy();
});

// Grilled chicken adds $2.00 to the dish's $13.50. The editor shows $15.50 at once, but the dish
// itself keeps $13.50 after "Cancel".
test('the editor changes the dish only with "Done", and only when every option fits', async () => {
  await openDish(dishes.preset);
  press('Customize');
  tap('Grilled chicken');
  expect(screen.getByText('$15.50')).toBeTruthy();
  press('Cancel');
  // The editor may still be leaving the screen, so its absence is awaited before the dish is read.
  await waitFor(() => expect(screen.queryByText('Cancel')).not.toBeOnTheScreen());
  expect(screen.getByText('Add — $13.50')).toBeTruthy();
  expect(screen.getByText("WHAT'S INCLUDED")).toBeTruthy();

  press('Customize');
  press('Remove Falafel');
  press('Done');
  // With Falafel removed an option no longer fits, so "Done" must leave the editor open. Choosing
  // the chicken fills the gap.
  expect(pages().at(-1)).toBe('CustomizationDetail');
  tap('Grilled chicken');
  press('Done');
  await screen.findByText('UPDATED SELECTIONS');
  expect(screen.getByText('Add — $15.50')).toBeTruthy();
  // The editor was opened twice, and the refused "Done" in between must not count as another view.
  expect(eventsNamed('Customize_Item_Viewed')).toHaveLength(2);
});

test('an ingredient that sells out while it is chosen in the editor isn’t paid for', async () => {
  await openDish(dishes.preset);
  press('Customize');
  tap('Grilled chicken');
  // The order matters: the chicken is chosen while in stock, then sells out, and the refresh
  // brings the news to the app. The total falls from $15.50 back to $13.50.
  changeStock(backend, 'protein.grilled-chicken', { stock: 0 });
  await run(IDPActions.refreshMealData());
  press('Done');
  await screen.findByText('UPDATED SELECTIONS');
  expect(screen.getByText('Add — $13.50')).toBeTruthy();
});

test('a double tap on the editor’s "Done" doesn’t also add the dish', async () => {
  await openDish(dishes.preset);
  press('Customize');
  press('Done');
  // The second tap is aimed at the dish's own button, which comes into reach once the editor
  // closes.
  tapAgain('Add — $13.50');
  await settle();
  expect(bodiesOf(ADD)).toEqual([]);
  // The editor is gone and the dish is still open, so the first tap did its work and the second
  // did nothing.
  expect(pages()).toEqual(['HomePage', 'Meal']);
});

test('a dish remembers its open drawer, and a removal takes its allergen away', async () => {
  await openDish(dishes.shawarma);
  // The drawer starts closed, so the row can be found later only if the opening was remembered.
  expect(screen.queryByTestId('No warm pita_option')).toBeNull();
  press('customize_link_on_mdp');
  await openDish(dishes.plain);
  await openDish(dishes.shawarma);

  expect(screen.getByTestId(/^Gluten_/)).toBeTruthy();
  // The tap needs no second press on the drawer's label, which proves that it came back open after
  // the visit to another dish.
  tap('No warm pita');
  expect(screen.queryByTestId(/^Gluten_/)).toBeNull();
  expect(screen.getByText('Our facilities are not gluten-free-dedicated')).toBeTruthy();
});

test('opening the nutrition and turning an image are reported; closing is not', async () => {
  await openDish(dishes.plain);
  // The same control opens and then closes the nutrition, so two presses must leave one event.
  press('special_request_on_meal_detail_page');
  await settle();
  press('special_request_on_meal_detail_page');
  expect(eventsNamed('IDP_Nutrition_Viewed')).toHaveLength(1);

  // The page is turned through the carousel's instance. Pages count from 0 and the reported rank
  // from 1, so page 1 is sent as '2'.
  act(() => (screen.UNSAFE_getAllByType(Carousel).at(-1)!.instance as Carousel).animateToPage(1));
  expect(eventsNamed('Item_Detail_Page_Asset_Scrolled')).toMatchObject([
    {
      Menu_Item_ID: dishes.plain,
      Restaurant_ID: 'lemon-and-laurel',
      Asset_Type: 'Image',
      Asset_Rank_Order: '2',
    },
  ]);
});

test('a collection’s dish of a restaurant that opens later is added only after a question', async () => {
  setRestaurant('openingSoon');
  await openDish(dishes.plain, { source: IDPSource.COLLECTIONS });
  await pressAdd();
  await settle();
  // The first press only brings up the question; the request goes out after "Add to cart" is
  // pressed in it.
  expect(bodiesOf(ADD)).toEqual([]);
  press('Add to cart');
  await waitFor(() => expect(bodiesOf(ADD)).toHaveLength(1));
});

test('a restaurant that the dish’s record names paused by an older word takes no order and isn’t loaded again', async () => {
  // The restaurant's page is opened first so that its one load is already recorded. Opening the
  // dish must leave that count at 1.
  openPage('RestaurantDetail', { id: 'steam-and-fold', hdrID: 'harborside', diningOption: 'DELIVERY' });
  await settle();
  await openDish('steam-and-fold.soup-dumplings');
  const footer = screen.getByTestId('restaurant_status_on_meal_detail_page');
  expect(footer).toHaveTextContent(/^Paused for orders/);
  expect(bodiesOf('PUT /restaurant/steam-and-fold')).toHaveLength(1);
});

test('"Explore full menu" puts the restaurant in the dish’s place', async () => {
  await openDish(dishes.plain, { source: IDPSource.COLLECTIONS });
  press('Explore full menu');
  await settle();
  // Meal is absent from the stack: the restaurant replaced the dish and wasn't placed on top of
  // it.
  expect(pages()).toEqual(['HomePage', 'RestaurantDetail']);
  expect(Navigation.currentRoute?.params).toMatchObject({ id: 'lemon-and-laurel', source: 'COLLECTIONS' });
  expect(PageSources.RDPViewedPageSource).toBe('Collection Page');
});

test('a dish without a type is shown with its options', async () => {
  // The real record is loaded and only its type is blanked, so the missing type is the one
  // difference. The reply must be in place before the dish is opened.
  const item = await loadDish(dishes.hummus);
  backend.faults.add(`/menu-item/${dishes.hummus}/with-inventory/v2`, {
    status: 200,
    body: { ...item, menu_item_type: null },
  });
  await openDish(dishes.hummus);
  expect(screen.getByTestId('Soft egg_option')).toBeTruthy();
});

test('a kit of a box opens without a price and leads to its recipe card', async () => {
  await openDish('lemon-and-laurel.weeknight-box');
  press('Shakshuka Kit');
  // The search is limited to the sheet, because the box's page behind it may show prices of its
  // own.
  const sheet = within(await screen.findByTestId('MEAL_HOPUP'));
  expect(sheet.queryByText(/^\$/)).toBeNull();
  press(sheet.getByText('RECIPE CARD'));
  expect(pages().at(-1)).toBe('NutritionAllergensWebView');
});

describe('the sheet', () => {
  // The second column is the number of disabled buttons: an upsell shows none at all, a pairing
  // shows one.
  test.each([
    [MealHopUpSource.UPSELL, 0],
    [MealHopUpSource.DISH_PAIRING, 1],
  ])('of a closed restaurant, opened as %s, has %i disabled buttons and no other', async (source, count) => {
    setRestaurant('closed');
    await openSheet(dishes.plain, source);
    expect(screen.getByText('Full details')).toBeTruthy();
    expect(screen.queryAllByTestId('take it button_disabled')).toHaveLength(count);
    expect(screen.queryByTestId('take it button')).toBeNull();
  });

  test('grows in place, and is compact again for the next dish', async () => {
    await openSheet(dishes.plain, MealHopUpSource.UPSELL);
    expect(screen.queryByText('Nutrition & Allergens')).toBeNull();
    press('Full details');
    expect(screen.getByText('Nutrition & Allergens')).toBeTruthy();
    // The second dish is opened without closing the first, so the sheet has to drop its grown
    // state by itself.
    await openSheet(dishes.cake, MealHopUpSource.UPSELL);
    expect(screen.getByText('Full details')).toBeTruthy();
  });

  test('of a bundle’s dish shows its details on a page without a price or a button', async () => {
    await openSheet(dishes.plain, MealHopUpSource.BUNDLE_ITEM);
    press('Full details');
    await screen.findByTestId('name_on_mdp');
    // The pattern matches a dollar sign anywhere in a text, so a price inside a button's label
    // would be caught as well.
    expect(within(screen.getByTestId('MEAL_DETAIL_PAGE')).queryByText(/\$/)).toBeNull();
    // The sheet's Modal stays in the stack under the page.
    expect(pages()).toEqual(['HomePage', 'Modal', 'Meal']);
  });
});
