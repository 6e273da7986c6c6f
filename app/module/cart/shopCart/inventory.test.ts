/*
 * Checks the wording of the two cart notices, the one about stock and the one about missing
 * ingredients, and when each stays away. Small builders make partial carts that are cast to the
 * full type, so the compiler won't tell when the tested code starts to read a field that they
 * lack.
 */
import { issuesOf, stockMessageFor } from './inventory';
import { ingredientNoticeFor } from './missingIngredients';
import type { CartDataRecord } from './type';

/**
 * The name doubles as the id of the line. The state is spread last, so it can override the
 * sufficient stock.
 */
const dish = (name: string, state: object = {}) => ({
  menu_item: { id: name, menu_item_id: name, menu_item_name: name, inventory_status: 'SUFFICIENT', ...state },
});

const bundle = (...dishes: object[]) => ({
  bundle_item: { id: 'Feast', bundle_item_name: 'Feast', choice_values: dishes },
});

const cartOf = (cart_items: object[], brand_category = 'TOLVIK_HDR') =>
  ({ brand_category, cart_restaurants: [{ cart_items }] }) as CartDataRecord;

const outOf = (...names: string[]) => ({
  oos_ingredient_items: names.map((item_name) => ({ item_name, item_number: item_name })),
});

/**
 * Its stock stays SUFFICIENT, so the status alone must make it count as sold out.
 */
const offTheMenu = dish('Soup', { status: 'UNAVAILABLE' });
const low = dish('Wings', { inventory_status: 'ITEM_LIMIT_QUANTITY' });
const shortOption = dish('Bowl', { inventory_status: 'OPTION_LIMIT_QUANTITY' });
/**
 * Ineligible with sufficient stock, which is an issue that needs the customer's decision.
 */
const changed = dish('Salad', { status: 'INELIGIBLE' });

// In the last row neither issue is corrected without the customer, so there is no stock message at
// all.
test.each([
  [cartOf([dish('Pie'), offTheMenu]), 'The Soup sold out and will be removed from your order.'],
  [cartOf([offTheMenu, low]), 'Some dishes are sold out or running low and will be removed from your order.'],
  [
    cartOf([offTheMenu, low], 'TOLVIK_LOCAL'),
    'Some dishes are sold out or no longer available and will be removed from your order.',
  ],
  [
    cartOf([changed, low]),
    'Some dishes are sold out or running low. Please modify these dishes or remove them from your order.',
  ],
  [cartOf([changed, shortOption]), undefined],
])('stock message %#', (cart, text) => {
  expect(stockMessageFor(issuesOf(cart))).toBe(text);
});

const SEVERAL = 'Heads up, some dishes in your order have run out of certain ingredients.';

// Also covers the silent cases: three missing ingredients on one dish, and a dish that is sold out
// anyway. The line named Known counts as acknowledged, which leaves the bundle as the only one to
// mention.
test.each([
  [[dish('Pie', outOf('Basil', 'Feta'))], 'Heads up, the Pie is out of Basil and Feta today.'],
  [[dish('Pie', outOf('Basil', 'Feta', 'Lime'))], undefined],
  [[dish('Pie', { ...outOf('Basil'), inventory_status: 'ITEM_SOLD_OUT' })], undefined],
  [[dish('Known', outOf('Basil')), bundle(outOf('Lime'))], 'Heads up, the Feast is out of Lime today.'],
  [[dish('Pie', outOf('Basil')), dish('Soup', outOf('Lime'))], SEVERAL],
  [[bundle(outOf('Basil'), outOf('Lime'))], SEVERAL],
])('ingredient notice %#', (lines, text) => {
  expect(ingredientNoticeFor(cartOf(lines), new Set(['Known']))?.text).toBe(text);
});
