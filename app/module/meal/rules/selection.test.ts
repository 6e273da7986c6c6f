/*
 * Pins down how selections are built, changed by a tap, validated and described. Most cases are
 * tables in which a selection is written as the names of its units, separated by spaces, so "egg
 * egg" stands for two units of one value. selectionOf turns names into a selection and chosenIn
 * turns a selection back into names, which makes both the units and their order part of each
 * expectation.
 */
import { chosenIn, option, selectionOf, value } from '@test/dishOptions';
import { MealUtil } from './MealUtil';
import { getOrderedSelection } from './requests';
import { hasUsedUpValue } from './validation';

const soldOut = { max_available_qty: 0 };
const saved = (option_value_id: string, quantity = 1) => ({ option_value_id, quantity });

// The option ids are numeric strings that fall in the order of the dish. JavaScript lists such
// keys in ascending order, as 5, 10, 20, so the expected order shows that entries follow their
// position and not the key order.
describe('building a selection', () => {
  // Each value covers one rule: egg has two units, corn is chosen only by the preset, kale is
  // chosen both ways but sold out, and nori is chosen with a count of 0, which yields no unit.
  const toppings = option(
    '20',
    [
      value('egg', { selected: true, selected_quantity: 2 }),
      value('corn', { preset_customization_selected: true }),
      value('kale', { selected: true, preset_customization_selected: true, ...soldOut }),
      value('nori', { selected: true, selected_quantity: 0 }),
    ],
    { is_preset_customization: true },
  );
  const size = option('10', [value('small', { selected: true }), value('large', { selected_quantity: 3 })], {
    custom_type: 'SINGLE_SELECT',
  });
  const drawer = option('5', [value('mild', { selected: true }), value('hot'), value('dry', soldOut)]);
  const dish = {
    featured_options: [toppings, size],
    special_requests: [{ category_name: 'Requests', options: [drawer] }],
  };
  // Nori is given twice and apart, and kale is sold out, so that a refresh has units to reorder
  // and one to drop.
  const present = selectionOf([toppings, size, drawer], 'nori', 'kale', 'egg', 'nori', 'hot');

  // In the saved choice nori's quantity of 0 counts as 1, and large is saved twice but appears
  // once because its option is a single select. The empty saved choice keeps the featured defaults
  // yet loses mild, which sits in the drawer.
  test.each([
    ['the defaults, in the order of the dish', {}, 'egg egg small mild'],
    ['a preset', { isPreset: true }, 'corn small mild'],
    ['a preset with what it lacks', { isPreset: true, showSoldOut: true }, 'corn kale small mild'],
    ['a preset from the cart', { isPreset: true, isModifyCart: true }, 'egg egg small mild'],
    ['a built dish with what it lacks', { isBYO: true, showSoldOut: true }, 'egg egg kale small mild'],
    ['an empty saved choice', { gotosSelectedOptions: {} }, 'egg egg small'],
    [
      'a saved choice',
      { gotosSelectedOptions: { 20: [saved('nori', 0), saved('corn', 2)], 10: [saved('large', 2)] } },
      'corn corn nori large',
    ],
    ['a refresh', { isRefresh: true, selectedOption: present }, 'egg nori nori hot'],
  ])('%s', (_, source, chosen) => {
    expect(chosenIn(MealUtil.setSelectedOptions({ ...dish, ...source }).selectedResult)).toBe(chosen);
  });

  // Egg is saved too, but it belongs to a featured option, so it leaves the drawer closed.
  test('only a saved value of the drawer opens the drawer', () => {
    const opens = (gotosSelectedOptions?: Record<string, ReturnType<typeof saved>[]>) =>
      MealUtil.setSelectedOptions({ ...dish, gotosSelectedOptions }).gotosOpenSpecialRequestsDrawer;
    expect([opens(), opens({ 20: [saved('egg')] }), opens({ 5: [saved('hot')] })]).toEqual([
      false,
      false,
      true,
    ]);
  });

  // Values keep the order in which they were first chosen, so nori comes before egg. Size has no
  // units and gives no entry.
  test('the cart gets each value once with its units, and none that is sold out', () => {
    expect(MealUtil.getAddToCartOptions({ selectedOptions: getOrderedSelection(present) })).toEqual([
      { option_id: '20', parent_option_value_id: null, option_values: [saved('nori', 2), saved('egg')] },
      { option_id: '5', parent_option_value_id: null, option_values: [saved('hot')] },
    ]);
  });
});

describe('a tap', () => {
  const sides = option('sides', [value('a'), value('b'), value('c'), value('none', { is_none_type: true })], {
    max_choices: 2,
  });
  // The item numbers of "more" and "less" are the same but in opposite order, so the two find each
  // other only if the order is ignored.
  const extra = option('extra', [value('more', { option_value_item_numbers: ['10', '9'] })], {
    type_name: 'EXTRA_REQUESTS',
  });
  const without = option('without', [value('less', { option_value_item_numbers: ['9', '10'] })], {
    type_name: 'OPTIONAL_SUBTRACTION',
  });
  const options = [sides, extra, without];
  const { valueItemNumbers } = MealUtil.setSelectedOptions({
    special_requests: [{ category_name: '', options: [extra, without] }],
  });

  // A leading minus marks a tap on a value that is already selected. Such a tap takes away one
  // unit, so "a a" becomes "a". At the limit of 2 the earliest unit gives way: "b a" with c
  // becomes "a c".
  test.each([
    ['a a', '-a', 'a'],
    ['b a', 'c', 'a c'],
    ['a b', 'none', 'none'],
    ['none', 'b', 'b'],
    ['a less', 'more', 'a more'],
    ['more', 'less', 'less'],
    ['', 'more', 'more'],
  ])('on "%s", %s leaves "%s"', (before, tap, after) => {
    const selectedOptions = selectionOf(options, ...before.split(' '));
    const [tapped] = MealUtil.getSelectedIngredients(selectionOf(options, tap.replace('-', '')));
    // getSelectedIngredients leaves out "none" values, so a tap on "none" finds nothing and falls
    // back to the fourth value of sides.
    const target = tapped ?? { option: sides, value: sides.values[3]! };
    const isSelected = tap.startsWith('-');
    expect(chosenIn(MealUtil.setValues({ ...target, isSelected, selectedOptions, valueItemNumbers }))).toBe(
      after,
    );
    // The selection passed in must stay as it was, since the tap returns a new one.
    expect(chosenIn(selectedOptions)).toBe(before);
  });
});

// Gone has no stock at all, while taken has 2 units that are both in the cart already. The two
// cases are told apart by hasUsedUpValue.
describe('validation', () => {
  const base = option(
    'base',
    [
      value('rice'),
      value('none', { is_none_type: true }),
      value('gone', soldOut),
      value('taken', { max_available_qty: 2, usage_quantity_in_cart: 2 }),
    ],
    { min_choices: 1, max_choices: 1, is_preset_customization: true },
  );
  const herbs = option('herbs', [value('mint')], { max_choices: 1 });
  const heat = option('heat', [value('mild')], { min_choices: 1 });
  const kinds = {
    plain: { has_preset_customizations: false, is_byo_menu_item: false },
    preset: { has_preset_customizations: true, is_byo_menu_item: false },
    built: { has_preset_customizations: false, is_byo_menu_item: true },
  };

  // Heat is in the selection but not among the featured options. For the preset dish, base and
  // herbs are left to the editor, so an empty selection fails at heat. For the built dish, a
  // missing base asks for the editor, and only heat can fail on the page.
  test.each([
    ['plain', '', 'base', false],
    ['plain', 'none mild', null, false],
    ['plain', 'rice mint mint mild', 'herbs', false],
    ['preset', '', 'heat', true],
    ['preset', 'rice mint mint mild', null, true],
    ['preset', 'gone mild', null, true],
    ['preset', 'rice', 'heat', false],
    ['built', 'mild', null, true],
    ['built', 'rice', 'heat', false],
  ] as const)(
    'a %s dish with "%s" fails at %s; needs the editor: %s',
    (kind, chosen, failingId, needsEditor) => {
      const mealData = { ...kinds[kind], featured_options: [base, herbs] };
      const dish = { mealData, selectedOptions: selectionOf([base, herbs, heat], ...chosen.split(' ')) };
      const setCheckFailureId = jest.fn();
      const check = { ...dish, isPreset: kind === 'preset', isBYO: kind === 'built', setCheckFailureId };

      expect(MealUtil.validateSelectedOptions({ ...check, checkFailureId: 'earlier' })).toBe(
        failingId !== null,
      );
      // The second call passes the id that the first one reported. The setter must then stay
      // silent, so exactly one call is expected over both, and a null there clears the earlier
      // failure.
      MealUtil.validateSelectedOptions({ ...check, checkFailureId: failingId });
      expect(setCheckFailureId.mock.calls).toEqual([[failingId]]);
      expect(MealUtil.validateSelectedOptionsRequires(dish)).toBe(needsEditor);
    },
  );

  test.each([
    ['plain', 'taken', true],
    ['plain', 'gone', false],
    ['preset', 'taken', false],
  ] as const)('a %s dish with "%s" is blocked by the cart: %s', (kind, chosen, isBlocked) => {
    const mealData = { ...kinds[kind], featured_options: [base] };
    expect(hasUsedUpValue({ mealData, selectedOptions: selectionOf([base], chosen) })).toBe(isBlocked);
  });

  // A minimum above 0 takes precedence over the free units, as 2 to 4 with 1 free shows. Zero free
  // units still give a hint, whereas null gives none.
  test.each([
    [2, null, null, 'Required, Choose at least 2'],
    [1, 1, null, 'Required'],
    [2, 4, 1, '2 Required, Choose up to 4'],
    [0, 5, 2, '2 included, Choose up to 5'],
    [null, null, 0, '0 included'],
    [null, null, null, 'Optional'],
    [0, 3, null, 'Choose up to 3'],
  ])('the hint for %s to %s with %s free is "%s"', (minChoices, maxChoices, freemium, hint) => {
    expect(MealUtil.getSelectionHint({ minChoices, maxChoices, freemium }).join(', ')).toBe(hint);
  });
});
