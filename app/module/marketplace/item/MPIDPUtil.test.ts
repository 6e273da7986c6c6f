/*
 * Checks the rules by which `MPIDPUtil` turns taps, defaults, presets and cart picks into a
 * selection, and what that selection costs and reads like. Small builders supply values priced at
 * 1 and groups without limits, and a test overrides only what it is about. Selections are mostly
 * compared as strings of ids such as "BAC", in which the order of the units counts.
 */
import type { MPItemOptionValueView, MPItemOptionView, MPItemVariationView } from '../type';
import { MPIDPUtil } from './MPIDPUtil';
import type { MPOptionSelection } from './type';

const value = (id: string, price = 1, more: Partial<MPItemOptionValueView> = {}): MPItemOptionValueView => ({
  id,
  name: id,
  price,
  formatted_price: `$${price.toFixed(2)}`,
  default_quantity: 0,
  ...more,
});

const group = (more: Partial<MPItemOptionView> = {}): MPItemOptionView => ({
  id: 'G',
  name: 'G',
  parent_option_value_id: null,
  selection_type: 'MULTIPLE',
  min_choices: 0,
  max_choices: 0,
  amount_of_option_value_free: 0,
  option_values: [value('A'), value('B'), value('C')],
  ...more,
});

/** A capital adds a unit of that value, a small letter removes one. */
const pick = (option: MPItemOptionView, taps: string) =>
  taps.split('').reduce<MPOptionSelection[]>((optionSelection, tap) => {
    // The letter must name a value of the group, as the `!` hides a failed search. A small letter
    // differs from the id it finds, which makes `selected` false below.
    const optionValue = option.option_values.find(({ id }) => id === tap.toUpperCase())!;
    return MPIDPUtil.setOptionValues({
      optionSelection,
      option,
      optionValue,
      selected: tap === optionValue.id,
    });
  }, []);

/**
 * Gives one string for each group in the selection, so an empty list means that no group is left.
 */
const unitsIn = (selection: MPOptionSelection[]) =>
  selection.map(({ values }) => values.map(({ id }) => id).join(''));

// A tap on a full group pushes out the first unit of another value: with a limit of 3, ABA and C
// give BAC, but ABA and A give AAA. Where no other value can give way, the selection stays at its
// limit. A limit of 0 means none, removing an absent B changes nothing, and a group that loses its
// last unit leaves the list.
test.each([
  [3, 'ABAC', ['BAC']],
  [3, 'ABAA', ['AAA']],
  [1, 'AB', ['B']],
  [2, 'AAA', ['AA']],
  [0, 'AAAAb', ['AAAA']],
  [0, 'Aa', []],
])('with at most %d units, the taps %s leave %j', (max_choices, taps, units) => {
  expect(unitsIn(pick(group({ max_choices }), taps))).toEqual(units);
});

// A minimum above 0 makes the group required. Equal bounds shrink to one number, and with both at
// 0 the part about selecting disappears.
test.each([
  [1, 1, 0, 'Required - Select 1'],
  [0, 3, 0, 'Optional - Select up to 3'],
  [1, 3, 0, 'Required - Select 1 up to 3'],
  [2, 2, 1, 'Required - 1 included, Select 2'],
  [0, 0, 0, 'Optional'],
  [0, 0, 2, 'Optional - 2 included'],
])('from %d to %d with %d free reads "%s"', (min_choices, max_choices, amount_of_option_value_free, text) => {
  expect(
    MPIDPUtil.getOptionSectionDescription(group({ min_choices, max_choices, amount_of_option_value_free })),
  ).toBe(text);
});

test('free units need equal prices, and are shown on the values nearest the top', () => {
  const even = group({ amount_of_option_value_free: 2 });
  const uneven = { ...even, option_values: [value('A'), value('B', 1.5)] };
  const selection = pick(even, 'CCA');
  // Three units at 1 with two of them free leave 1 to pay.
  expect(MPIDPUtil.getOptionPrice(selection)).toBe(1);
  // Prices of 1 and 1.5 differ, so the two free units don't apply and the full 2.5 is due.
  expect(MPIDPUtil.getOptionPrice(pick(uneven, 'AB'))).toBe(2.5);
  // From the top, A takes one free unit and C the other. C still has a second unit to pay for, so
  // its price shows, as does that of the unpicked B.
  expect(even.option_values.map((one) => MPIDPUtil.showsPrice(even, selection[0], one))).toEqual([
    false,
    true,
    true,
  ]);
  // B was tapped first, yet the free units go to the two of A, which stands higher in the group.
  expect(MPIDPUtil.getSelectionDescription([even], pick(even, 'BAA'))).toBe('2x A, B +$1.00');
});

test('nested groups are preset, priced for each unit, checked and flattened', () => {
  const options = MPIDPUtil.getItemOptions([
    group({
      id: 'H',
      parent_option_value_id: 'A',
      min_choices: 1,
      option_values: [value('X', 0.5, { selected_quantity: 1 })],
    }),
    group({ amount_of_option_value_free: 2 }),
    group({ parent_option_value_id: 'X' }),
  ]);
  const option_values = [
    { option_value_id: 'A', quantity: 2 },
    { option_value_id: 'B', quantity: 1 },
  ];
  // The preset covers only G; X in the nested group comes from its own `selected_quantity`.
  const presetOptions = [{ option_id: 'G', option_values }];
  const selection = MPIDPUtil.setDefaultOptionSelection({
    options,
    isDefault: true,
    isModify: true,
    presetOptions,
  });
  // G has three units at 1 with two free, which leaves 1. X costs 0.5 for each of the two units of
  // A, which adds another 1.
  expect(MPIDPUtil.getOptionPrice(selection)).toBe(2);
  // The nested group comes before its parent and points to A. Its quantity stays at 1 and isn't
  // multiplied by the two units of A.
  expect(MPIDPUtil.getAddToCartOptions(selection, null)).toEqual([
    { option_id: 'H', parent_option_value_id: 'A', option_values: [{ option_value_id: 'X', quantity: 1 }] },
    { option_id: 'G', parent_option_value_id: null, option_values },
  ]);
  // The result is true while a required choice is missing: A on its own lacks the X that group H
  // demands.
  expect(MPIDPUtil.validating(options, selection)).toBe(false);
  expect(MPIDPUtil.validating(options, pick(options[0]!, 'A'))).toBe(true);
  const reload = { options, optionSelection: selection, isDefault: false, isModify: false };
  expect(MPIDPUtil.setDefaultOptionSelection(reload)).toEqual(selection);
});

test.each([
  [{ max_choices: 3 }, ['ABB']],
  [{ selection_type: 'SINGLE' }, ['AB']],
] as const)('defaults keep to %j', (rules, units) => {
  // Both values ask for two units, AABB. A limit of 3 costs the first A, and `SINGLE` leaves one
  // unit of each value.
  const option_values = ['A', 'B'].map((id) => value(id, 1, { default_quantity: 2 }));
  const options = [group({ ...rules, option_values })];
  expect(unitsIn(MPIDPUtil.setDefaultOptionSelection({ options, isDefault: true, isModify: false }))).toEqual(
    units,
  );
});

test('the variation is the only one, the chosen one at its new price, the ordered one or the default', () => {
  const small: MPItemVariationView = { ...value('S'), selected: true };
  const large = { ...value('L'), selected: false };
  const choose = MPIDPUtil.getVariationSelection;
  // A lone variation is taken even though the preset id matches nothing.
  expect(choose([large], null, true, 'gone')).toBe(large);
  expect(choose([], large, false)).toBeNull();
  // The match goes by id and returns the fresh object, so the outdated price of 9 is dropped.
  expect(choose([small, large], { ...large, price: 9 }, false)).toBe(large);
  // With several variations an unknown preset yields null on a first load and doesn't fall back to
  // the selected one.
  expect(choose([small, large], null, true, 'gone')).toBeNull();
  // Outside a first load the preset "L" is ignored, and the variation marked as selected wins.
  expect(choose([small, large], null, false, 'L')).toBe(small);
});
