/*
 * Pins down the dish rules with small tables: free units and prices, nutrition and gluten labels,
 * stock warnings, paired dishes and the texts of bundle dishes. Selections are written as words,
 * one for each unit, so "a a b" means two units of `a` and one of `b`. `selectionOf` turns them
 * into the selection the rules take.
 */
import { option, selectionOf, value } from '@test/dishOptions';
import type { BundleUnitOption, PairedMenuItem, PairedOptionValue } from '../type';
import { BundleUtil } from './BundleUtil';
import { MealUtil } from './MealUtil';
import { getAllergenFromOptionValue, getGlutenLabel } from './nutrition';
import { getTotalPrice } from './price';
import { getLowStock, ItemStockUtil } from './stock';

/**
 * Splitting an empty text gives one empty word; the filter turns that into no words at all, which
 * stands for an empty selection.
 */
const words = (text: string) => text.split(' ').filter(Boolean);

describe('free units', () => {
  const prices = { a: 1, b: 0.5, c: 3, d: 1 };
  const values = Object.entries(prices).map(([id, price]) => value(id, { price }));
  const others = [value('none', { is_none_type: true }), value('gone', { price: 9, max_available_qty: 0 })];
  // Two units are free, and the cheapest chosen ones take those places. `none` and the sold-out
  // `gone` use up no free unit and cost nothing.
  const toppings = option('toppings', [...values, ...others], { freemium: 2 });

  // For "c a b", `a` and `b` are free and `c` adds 3 to the base of 10. The unchosen `d` shows its
  // price because no free unit is left for it. In "d a a" all three cost the same, yet `d` is the
  // one that pays. With "c" alone a free unit remains, so no price is shown.
  test.each([
    ['c', 10, ''],
    ['c a b', 13, 'c d'],
    ['a a b', 11, 'a c d'],
    ['d a a', 11, 'b c d'],
    ['none', 10, ''],
    ['gone c c', 10, 'a b d'],
  ])('"%s" costs %s and shows the prices of "%s"', (chosen, total, shown) => {
    const selectedData = selectionOf([toppings], ...words(chosen));
    const showsPrice = (id: string) =>
      MealUtil.getShowPrice({
        id,
        option: toppings,
        isSelected: words(chosen).includes(id),
        selectedData,
        isSoldOut: false,
      });
    expect(getTotalPrice(10, selectedData)).toBe(total);
    // Only the ids in `prices` are looked at, in the order of that object, so the expected letters
    // have to follow it as well.
    expect(Object.keys(prices).filter(showsPrice)).toEqual(words(shown));
  });
});

describe('nutrition', () => {
  const gluten = { name: 'Gluten', display_name: 'Gluten' };
  const facts = { allergens: [gluten], nutrition_fact_value: { round_calories: 50, round_sodium: 100 } };
  const options = [
    option('add', [value('pita', facts)]),
    option(
      'remove',
      [value('bun', facts), value('crumbs', facts), value('gone', { ...facts, max_available_qty: 0 })],
      {
        type_name: 'OPTIONAL_SUBTRACTION',
      },
    ),
  ];

  // Calories are 500 + 2 × 50 for the pitas − 50 for the removed bun = 550. Sodium is 800 + 200 −
  // 100 = 900 for one serving, doubled to 1800 unless the servings are separate pieces. Without a
  // serving count both totals are null.
  test.each([
    [2, false, 550, 1800],
    [2, true, 550, 900],
    [null, false, null, null],
  ])('%s servings, separate: %s', (servings_per_dish, discrete_unit, totalCalories, totalSodium) => {
    const totals = MealUtil.getMenuItemCaloriesAndSodium({
      selectedOptions: selectionOf(options, 'pita', 'pita', 'bun'),
      baseValue: { round_calories: 500, round_sodium: 800 },
      servings_per_dish,
      discrete_unit,
      display_calories: true,
      display_sodium: true,
    });
    expect(totals).toEqual({ totalCalories, totalSodium });
  });

  // The dish lists gluten twice, so it takes two removals in stock to make it gluten-free: the bun
  // alone leaves one, and the sold-out `gone` does not count. A pita brings gluten back. A dish
  // that is gluten-free by default is not judged by its own allergen list, only by what is added.
  test.each([
    ['GLUTEN_FREE_OPTIONAL', 'bun', 'GLUTEN_FREE_OPTIONAL'],
    ['GLUTEN_FREE_OPTIONAL', 'bun crumbs', 'GLUTEN_FREE'],
    ['GLUTEN_FREE_OPTIONAL', 'bun gone', 'GLUTEN_FREE_OPTIONAL'],
    ['GLUTEN_FREE_OPTIONAL', 'bun crumbs pita', 'GLUTEN_FREE_OPTIONAL'],
    ['GLUTEN_FREE', '', 'GLUTEN_FREE'],
    ['GLUTEN_FREE', 'pita', 'GLUTEN_FREE_OPTIONAL'],
    ['VEGAN', 'bun crumbs', undefined],
  ] as const)('a %s dish with "%s" is labelled %s', (diet, chosen, label) => {
    const allergens = getAllergenFromOptionValue(selectionOf(options, ...words(chosen)));
    expect(getGlutenLabel({ diets: [diet], allergens: [gluten, gluten] }, allergens)).toBe(label);
  });
});

describe('stock', () => {
  // With 5 in stock and 3 in the cart, 2 are left, and the text appears once 2 are wanted. More in
  // the cart than in stock still reads as none remaining. A null on either side means there is
  // nothing to warn about.
  test.each([
    [5, 3, 1, ''],
    [5, 3, 2, 'Only 2 left!'],
    [5, 7, 1, 'None remaining'],
    [0, 0, 1, 'Sold Out'],
    [0, null, 1, ''],
    [null, 0, 1, ''],
  ])('%s in stock, %s in the cart, %s wanted: "%s"', (max, inCart, wanted, text) => {
    expect(ItemStockUtil.showItemStock(max, inCart, wanted, true)).toBe(text);
  });

  // Sets the cart usage so that this many units remain of 5; -1 means 6 are already in the cart.
  const left = (units: number) => ({ max_available_qty: 5, usage_quantity_in_cart: 5 - units });
  const toppings = option('toppings', [
    value('egg', left(3)),
    value('corn', left(2)),
    value('kale', left(-1)),
  ]);

  // The limit is the units left divided by the units in one dish. Two eggs a dish with 3 left give
  // 1.5, which the text rounds down to 1 dish. Corn warns although its 2 units exactly cover 2
  // dishes, and the overdrawn kale is held at 0. With several short items the smallest limit
  // counts.
  test.each([
    ['egg', 2, undefined, undefined],
    ['corn', 2, 2, 'We are running low on the corn. You can only add 2 dishes with this item.'],
    ['egg egg', 2, 1.5, 'We are running low on the egg. You can only add 1 dish with this item.'],
    ['kale', 1, 0, 'We are running low on the kale. You can’t add any more dishes with this item.'],
    ['corn egg egg', 2, 1.5, expect.stringContaining('several items')],
  ])('"%s" for %s dishes allows %s', (chosen, quantity, limit, warning) => {
    // Spreading turns an undefined result into an empty object, and `toEqual` treats its missing
    // fields as equal to undefined ones.
    expect({ ...getLowStock(selectionOf([toppings], ...words(chosen)), quantity) }).toEqual({
      limit,
      warning,
    });
  });
});

describe('paired dishes', () => {
  const chosen = (name: string, units: number, fields: Partial<PairedOptionValue> = {}) =>
    value(name, { selected_quantity: units, ...fields });
  const dish = (id: string, max_available_qty: number | null, ...option_values: PairedOptionValue[]) =>
    ({
      menu_item_id: id,
      menu_item_name: id,
      base_price: 4,
      max_available_qty,
      usage_quantity_in_cart: 0,
      selected_options: [{ option_id: 'sides', freemium: 1, option_values }],
    }) as PairedMenuItem;

  // The free unit goes to the Rice at 1, so the price is 4 + 2 × 2 = 8. Five Eggs at two a dish
  // are enough for 2 whole dishes, which is below the dish's own stock of 9.
  test('an entry has the price with its free unit, and the stock for whole dishes', () => {
    const bowl = dish(
      'bowl',
      9,
      chosen('Rice', 1, { price: 1 }),
      chosen('Egg', 2, { price: 2, max_available_qty: 5 }),
    );
    expect(MealUtil.getDishItemCustomerData(bowl)).toEqual({
      maxQty: 2,
      totalPrice: 8,
      valueNames: 'Rice, 2x Egg',
      selected: false,
    });
  });

  // For 2 dishes, `short` and `gone` both lack stock, but only `gone` is at zero. The bowl has no
  // limit of its own; it needs 4 Eggs and has 3, so it is reported under its choices and not in
  // `oosQty`. `unticked` has no customer entry and is skipped despite its zero stock.
  test('the stock check looks at ticked dishes only', () => {
    const dishes = [
      dish('unticked', 0),
      dish('short', 1),
      dish('gone', 0),
      dish('bowl', null, chosen('Egg', 2, { max_available_qty: 3 })),
    ];
    const entry = { maxQty: null, totalPrice: 4, valueNames: '', selected: true };
    expect(
      MealUtil.checkDishPairingsInventory(dishes, { short: entry, gone: entry, bowl: entry }, 2),
    ).toEqual({
      soldOutIds: ['gone'],
      oosQty: 2,
      menuName: 'short',
      choicesOosIds: ['bowl'],
    });
  });
});

describe('the description of a dish in a bundle', () => {
  const mains = option('mains', [value('Chicken', { price: 3 }), value('Tofu', { price: 1.5 })]);
  const sauce = option('sauce', [value('Miso')], { min_choices: 1 });
  // Goes through `getUnitOptions`, so these cases also cover the conversion from the sheet's
  // selection.
  const optionsOf = (chosen: string, freemium = 0): BundleUnitOption[] =>
    BundleUtil.getUnitOptions(selectionOf([{ ...mains, freemium }, sauce], ...words(chosen)));

  // Only differences from the preset are named. Two Chicken against a default of 1 add one, and
  // one against 3 removes two. A null default counts as 1, so the second case leaves only the
  // required Miso.
  test.each([
    [1, 'Chicken Chicken', '<b>Add</b> Chicken +$3'],
    [null, 'Chicken Miso', 'Miso'],
    [3, 'Chicken Tofu Miso', '<b>Add</b> Tofu +$1.50\n<b>Remove</b> 2x Chicken\nMiso'],
    [1, '', '<b>Remove</b> Chicken'],
  ])('a preset of %s Chicken changed to "%s"', (default_quantity, chosen, text) => {
    const chicken = {
      option_value_id: 'Chicken',
      option_value_name: 'Chicken',
      preset_selected: true,
      default_quantity,
    };
    const presets = [{ option_id: 'mains', is_preset_customization: true, option_values: [chicken] }];
    const unit = { has_preset_customizations: true, selectedOptions: optionsOf(chosen) };
    expect(BundleUtil.getOptionValuesDesc(unit, presets)).toBe(text);
  });

  // Three Tofu with two free units split into "2x Tofu" and one paid Tofu; the Miso is then joined
  // by a comma, not put on its own line.
  test('any other dish names its free units first, on one line', () => {
    const unit = { selectedOptions: optionsOf('Tofu Tofu Tofu Miso', 2) };
    expect(BundleUtil.getOptionValuesDesc(unit, [])).toBe('2x Tofu, Tofu +$1.50, Miso');
  });
});
