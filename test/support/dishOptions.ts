/*
 * Builds dish options and selections as plain objects, without a backend. Values go into options,
 * `selectionOf` picks from those by value id, and `chosenIn` turns a selection back into one line
 * of ids.
 */
import { MealUtil } from '@/module/meal';
import type { MenuItemOption, MenuItemOptionValue, SelectedOptions } from '@/module/meal/type';

/** A value whose id and name are the same word. */
export const value = (id: string, fields: Partial<MenuItemOptionValue> = {}): MenuItemOptionValue => ({
  id,
  name: id,
  price: 0,
  formatted_price: '',
  image_url: null,
  selected: false,
  preset_customization_selected: false,
  selected_quantity: null,
  max_available_qty: null,
  usage_quantity_in_cart: 0,
  is_none_type: false,
  option_value_item_numbers: null,
  allergens: null,
  nutrition_fact_value: null,
  ...fields,
});

export const option = (
  id: string,
  values: MenuItemOptionValue[],
  fields: Partial<MenuItemOption> = {},
): MenuItemOption => ({
  id,
  name: id,
  custom_type: 'MULTI_SELECT',
  type_name: 'OPTIONAL_ADDITION',
  min_choices: null,
  max_choices: null,
  freemium: null,
  is_preset_customization: false,
  values,
  ...fields,
});

/** One unit for each value id, in the given order and whatever the options' limits. */
export function selectionOf(options: MenuItemOption[], ...valueIds: string[]): SelectedOptions {
  const entries = options.map((optionData, position) => {
    // Going through `valueIds` first keeps their order and repeats: `b`, `a`, `b` gives three
    // units, two of them `b`. An id that this option lacks adds nothing here.
    const selectedValues = valueIds.flatMap((id) => optionData.values.filter((unit) => unit.id === id));
    return [optionData.id, { optionData, selectedValues, position }] as const;
  });
  // An option without a chosen value stays in, with an empty `selectedValues`.
  return Object.fromEntries(entries);
}

export const chosenIn = (selection: SelectedOptions): string =>
  MealUtil.getSelectedValueIds(selection)?.join(' ') ?? '';
