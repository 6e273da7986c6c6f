import type { BundleUnitOption, BundleUnitOptionValue } from '@/module/meal/type';
import { describeInventoryError } from '../messages';
import type { BundleChoiceRecord, BundleChoiceValueRecord, BundleSelectionUnit, ChoicePicks } from '../type';
import { getChoiceRowStock, getRowFacts } from './dishRow';
import { addUnit, countWanted, getLoadedPicks, groupUnits, toUnit } from './picks';
import { getInventoryErrors } from './stock';
import { getTotals } from './totals';
import { getUnfinishedChoices } from './validation';

const dish = (name: string, fields?: Partial<BundleChoiceValueRecord>) =>
  ({
    id: `value ${name}`,
    menu_item_id: name,
    menu_item_name: name,
    max_available_qty: null,
    usage_quantity_in_cart: 0,
    ...fields,
  }) as BundleChoiceValueRecord;

const choice = (id: string, ...values: BundleChoiceValueRecord[]) =>
  ({ id, values, is_preset: false, min_choices: 0 }) as BundleChoiceRecord;

const value = (id: string, fields?: Partial<BundleUnitOptionValue>) =>
  ({
    id,
    name: id,
    price: 0,
    selected_quantity: 1,
    usage_quantity_in_cart: 0,
    ...fields,
  }) as BundleUnitOptionValue;

const option = (optionValues: BundleUnitOptionValue[], fields?: Partial<BundleUnitOption>) =>
  ({ optionId: 'option', typeName: 'OPTIONAL_ADDITION', optionValues, ...fields }) as BundleUnitOption;

const picked = (choiceId: string, count: number, unit: BundleSelectionUnit): ChoicePicks => ({
  choiceId,
  items: Array.from({ length: count }, () => unit),
});

const allergen = (name: string) => ({ name, display_name: name });

test.each([
  ['AB', 'C', 2, 'BC'],
  ['AB', 'A', 2, 'AA'],
  ['AAB', 'A', 3, 'AAA'],
  ['AAB', 'C', 3, 'ABC'],
  ['AA', 'A', 2, 'AA'],
  ['ABC', 'D', 2, 'CD'],
  ['AB', 'C', null, 'ABC'],
])('a choice with %s that takes %s, with room for %s, holds %s', (held, added, max, expected) => {
  const units = held.split('').map((name) => toUnit(dish(name), { isModified: true }));
  const after = addUnit(units, toUnit(dish(added)), max);
  expect(after.map(({ itemId }) => itemId).join('')).toBe(expected);
  expect(after.at(-1)?.isModified).toBe(held.includes(added));
});

test('each unit pays its surcharge and its options, of which the cheapest are free', () => {
  const offered = dish('A', { additional_price: 2 });
  const options = [
    option([value('B', { price: 1.5 }), value('A', { price: 0.5, selected_quantity: 2 })], { freemium: 1 }),
  ];
  const totals = getTotals(
    [picked('1', 2, toUnit(offered, { selectedOptions: options }))],
    [choice('1', offered)],
    20,
  );
  expect(totals.price).toBe(28);
  expect(totals.itemOptions[0]?.values[0]).toMatchObject({ qty: 2, desc: 'B +$1.50, A, A +$0.50' });
});

test('a removal takes an allergen away only with its last ingredient, and only from its own unit', () => {
  const offered = dish('A', { allergens: ['Milk', 'Wheat', 'Wheat'].map(allergen) });
  const removal = option([], { removableAllergens: { Milk: 1, Wheat: 1 } });
  const changed = picked('1', 1, toUnit(offered, { selectedOptions: [removal] }));
  const allergensOf = (...picks: ChoicePicks[]) => Object.keys(getTotals(picks, [], 0).selectedAllergens);
  expect(allergensOf(changed)).toEqual(['Wheat']);
  expect(allergensOf(changed, picked('2', 1, toUnit(offered)))).toEqual(['Wheat', 'Milk']);
});

test('every value that was added brings its allergens', () => {
  const added = ['Milk', 'Wheat'].map((name) => value(name, { allergens: [allergen(name)] }));
  const unit = toUnit(dish('A'), { selectedOptions: [option(added)] });
  expect(Object.keys(getTotals([picked('1', 1, unit)], [], 0).selectedAllergens)).toEqual(['Milk', 'Wheat']);
});

test('a response gives each pick to one value, and leaves out option values without units', () => {
  const selected_options = [
    {
      option_id: 'option',
      custom_type: 'SINGLE_SELECT',
      option_value: [value('kept', { selected_quantity: 3 }), value('left', { selected_quantity: 0 })],
    },
  ] as BundleChoiceValueRecord['selected_options'];
  const choices = [choice('1', dish('A', { id: 'first', selected_options }), dish('A', { id: 'second' }))];
  const unitsFor = (choiceValueId: string) =>
    getLoadedPicks(
      choices,
      countWanted([{ choiceId: '1', items: [{ choiceValueId, itemId: 'A', quantity: 1 }] }]),
    )[0]?.items;
  expect(unitsFor('second')).toMatchObject([{ choiceValueId: 'second' }]);
  expect(unitsFor('withdrawn')).toMatchObject([
    { choiceValueId: 'first', selectedOptions: [{ optionValues: [{ id: 'kept', selected_quantity: 1 }] }] },
  ]);
});

const twoOf = (max_available_qty: number) => ({
  selectedOptions: [option([value('x', { max_available_qty, selected_quantity: 2 })])],
});

test.each<[Partial<BundleChoiceValueRecord>, Partial<BundleSelectionUnit>, string | undefined]>([
  [{ max_available_qty: 3 }, {}, undefined],
  [{ max_available_qty: 3, usage_quantity_in_cart: 1 }, {}, 'You can only select 1 of this item.'],
  [{ max_available_qty: 1 }, twoOf(0), 'You can’t add any more dishes with this item.'],
  [{ max_available_qty: 0 }, {}, 'The A sold out. Please make another selection.'],
  [{ max_available_qty: 2 }, { isPreset: true }, undefined],
  [{ max_available_qty: 1 }, { isPreset: true }, 'The A sold out. The Feast is unavailable.'],
  [{}, twoOf(6), undefined],
  [{}, twoOf(5), 'You can only add 1 dish with this item.'],
  [{}, twoOf(0), 'Please update your selection.'],
  [{}, { ...twoOf(3), isPreset: true }, 'Please update your selection.'],
])('two units of %j with %j, beside one in another choice: %s', (stock, fields, advice) => {
  const offered = dish('A', stock);
  const unit = toUnit(offered, fields);
  const [error] = getInventoryErrors(
    [choice('1', offered)],
    groupUnits([picked('1', 2, unit), picked('2', 1, unit)]),
  );
  expect(error && describeInventoryError(error, 'Feast').text).toEqual(
    advice && expect.stringContaining(advice),
  );
});

test.each([
  [[value('x')], true],
  [[value('x', { is_none_type: true })], false],
  [[value('x', { selected_quantity: 3 })], false],
  [[value('x', { selected_quantity: 4 })], true],
])('an option for two or three units with %j needs a look: %s', (values, expected) => {
  const unit = toUnit(dish('A'), { selectedOptions: [option(values, { minChoices: 2, maxChoices: 3 })] });
  expect(getUnfinishedChoices([choice('1')], [picked('1', 1, unit)]).length > 0).toBe(expected);
});

const row = (fields: Partial<BundleChoiceValueRecord>, qty = 0) => ({
  ...dish('A', fields),
  qty,
  desc: '',
  optionOssMinQty: null,
  useQtyInOtherChoice: 1,
});

test.each([
  [5, 1, ''],
  [5, 2, 'Only 2 left!'],
  [3, 0, 'None left!'],
  [0, 0, ''],
])(
  'a row with a stock of %i, three of them taken elsewhere, and %i picked reads "%s"',
  (stock, qty, text) => {
    expect(
      getChoiceRowStock(row({ max_available_qty: stock, usage_quantity_in_cart: 2 }, qty)).stockText,
    ).toBe(text);
  },
);

test.each([
  [1, false, '250 Cal', 1200],
  [2, false, '250 Cal/Serving (500 Cal)', 2400],
  [2, true, '250 Cal/Serving, 2 servings', 1200],
])(
  'a dish of %i servings (pieces: %s) less a removal has %s',
  (servings_per_dish, discrete_unit, calorieText, sodium) => {
    const shown = row({
      servings_per_dish,
      discrete_unit,
      nutrition_fact_value: { round_calories: 300, round_sodium: 1200 },
    });
    const removed = value('x', { nutrition_fact_value: { round_calories: 50, round_sodium: 0 } });
    const pick = {
      ...toUnit(shown, { selectedOptions: [option([removed], { typeName: 'OPTIONAL_SUBTRACTION' })] }),
      quantity: 1,
    };
    expect(getRowFacts(shown, pick, { display_calories: true, display_sodium: true }, false)).toMatchObject({
      calorieText,
      sodium,
    });
  },
);
