/*
 * Tests how a requested dish is read, priced and checked against the stock, using the backend's
 * own sample menu. The `price` helper turns a short map of value ids and units into a request for
 * `priceDish`; its results are compared in cents or passed on to `checkStock`. The expected
 * figures rest on the prices, limits and stock of that menu, so changing those dishes can break
 * these tests.
 */
import { createBackend } from '../../index';
import { restaurantsOf } from '../restaurant/restaurants';
import { hasRequiredOptions } from './dish';
import { priceDish, selectionOf, usualChoicesOf } from './dishLine';
import { variationsOf } from './localMenu';
import { dishesOf } from './menu';
import { changeStock, checkStock } from './stock';

const backend = createBackend();

// All tests share one backend and the stock test sets stocks to 0, so it is reset before each of
// them.
beforeEach(() => backend.reset());

type Units = Record<string, number>;

/**
 * The option id is the part of the value id before the dot: `protein.falafel` belongs to
 * `protein`. Two values of one option are sent as two entries with the same option id, which
 * `readChoices` accepts.
 */
const price = (dish: string, units: Units = {}) =>
  priceDish(backend, {
    menu_item_id: `lemon-and-laurel.${dish}`,
    options: Object.entries(units).map(([id, quantity]) => ({
      option_id: id.split('.')[0]!,
      option_values: [{ option_value_id: id, quantity }],
    })),
  });

const BOWL = 'build-your-own-bowl';
const SHAWARMA = 'charcoal-chicken-shawarma';
const CAKE = 'orange-and-almond-cake';

const rice = { 'base.steamed-rice': 1 };
const falafel = { ...rice, 'protein.falafel': 1 };

const rejection = (code: string) => expect.objectContaining({ code });

// In the third case three of the four topping units are free. They are taken from the cheap end,
// so the one left to pay is the dearest, at 200: 1250 + 200 = 1450.
test.each<[string, Units, number]>([
  ['paid values', { 'base.hummus': 1, 'protein.braised-lamb': 2 }, 1250 + 100 + 800],
  ['nothing but free units', { ...falafel, 'toppings.avocado': 3 }, 1250],
  [
    'the cheapest units are the free ones',
    { ...falafel, 'toppings.avocado': 2, 'toppings.tomatoes': 2 },
    1450,
  ],
  ['a none-type value for a required option', { ...rice, 'protein.no-protein': 1 }, 1250],
])('a bowl is priced: %s', (_, units, cents) => {
  expect(price(BOWL, units).unitCents).toBe(cents);
});

// The last four share a code but break different rules: a required protein is missing, there are
// too many units, a none-type value stands beside another, and an ingredient is both left out and
// asked for again.
test.each<[string, string, Units]>([
  ['NOT_FOUND', 'haggis', {}],
  ['OPTION_NOT_EXISTS', SHAWARMA, rice],
  ['OPTION_VALUE_NOT_EXISTS', BOWL, { 'base.gravel': 1 }],
  ['MULTI_QUANTITY_IN_SINGLE_OPTION', BOWL, { ...falafel, 'base.steamed-rice': 2 }],
  ['INVALID_PRODUCT_OPTION_CHOICE', BOWL, rice],
  ['INVALID_PRODUCT_OPTION_CHOICE', BOWL, { ...rice, 'protein.falafel': 3 }],
  ['INVALID_PRODUCT_OPTION_CHOICE', BOWL, { ...falafel, 'protein.no-protein': 1 }],
  ['INVALID_PRODUCT_OPTION_CHOICE', SHAWARMA, { 'leave-out.no-pickles': 1, 'add-more.extra-pickles': 1 }],
])('%s rejects %s with %j', (code, dish, units) => {
  expect(() => price(dish, units)).toThrow(rejection(code));
});

test('the stock counts the units in each portion, the cart and the paired dishes', () => {
  // Each portion takes 2 units of lamb. One portion and 1 unit in the cart make 3, which fits; two
  // portions make 4, which does not. The cake has the same limit: 1 + 2 fits, 2 + 2 fails.
  const doubleLamb = price(BOWL, { ...rice, 'protein.braised-lamb': 2 });
  const cake = price(CAKE);
  checkStock(backend, [doubleLamb, cake], 1, { 'protein.braised-lamb': 1, [cake.id]: 2 });
  expect(() => checkStock(backend, [doubleLamb], 2)).toThrow(
    rejection('OPTION_VALUE_EXCEED_MAX_AVAILABLE_QTY'),
  );
  expect(() => checkStock(backend, [cake], 2, { [cake.id]: 2 })).toThrow(
    rejection('EXCEED_MAX_AVAILABLE_QTY'),
  );
  // The first dish in the list is the main one and the rest are paired, so the same shortage of
  // cake now gives the code for a paired item.
  expect(() => checkStock(backend, [price(SHAWARMA), cake], 4)).toThrow(
    rejection('PAIRED_ITEM_EXCEED_MAX_AVAILABLE_QTY'),
  );

  // The dishes priced above are used again: `checkStock` reads the stock as it is now, and at 0 it
  // reports out of stock instead of too many.
  changeStock(backend, cake.id, { stock: 0 });
  changeStock(backend, 'protein.braised-lamb', { stock: 0 });
  expect(() => checkStock(backend, [cake], 1)).toThrow(rejection('OUT_OF_STOCK'));
  expect(() => checkStock(backend, [doubleLamb], 1)).toThrow(rejection('OPTION_VALUE_OUT_OF_STOCK'));
  expect(() => checkStock(backend, [price(SHAWARMA), cake], 1)).toThrow(
    rejection('PAIRED_ITEM_OUT_OF_STOCK'),
  );
});

test('every dish, and every dish paired with it, can be ordered', () => {
  for (const restaurant of restaurantsOf(backend)) {
    const items = dishesOf(restaurant);
    for (const { id, dish } of items) {
      const options = hasRequiredOptions(dish) ? selectionOf(usualChoicesOf(dish)) : [];
      const variation_id = variationsOf(dish)[0]?.id;
      // `toBe` asks for the very same dish object, not a copy. The next line requires that
      // whatever is paired with a dish is also on the menu of its restaurant.
      expect(priceDish(backend, { menu_item_id: id, options, variation_id }).dish).toBe(dish);
      expect(items.map((item) => item.dish)).toEqual(expect.arrayContaining([...(dish.pairings ?? [])]));
    }
  }
});
