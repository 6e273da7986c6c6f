/*
 * Reads and reshapes a dish's selection, which is keyed by option id. In the spread-out form each
 * element of `selectedValues` is one unit, so a value chosen twice appears twice. `countValues`
 * and `toCountedForm` fold those repeats into `selected_quantity`, and each helper below expects
 * one of the two forms.
 */
import type { MenuItemOptionValue, SelectedOption, SelectedOptions } from '../type';

type Units = readonly MenuItemOptionValue[];

/** The entries in the order of the dish's options. */
export const getEntries = (selection: SelectedOptions): SelectedOption[] =>
  Object.values(selection).sort((a, b) => (a.position ?? 0) - (b.position ?? 0));

/**
 * Options without any unit are dropped; the rest keep their position order.
 */
export const getFilledEntries = (selection: SelectedOptions): SelectedOption[] =>
  getEntries(selection).filter(({ selectedValues }) => selectedValues.length > 0);

export const getUnits = (selection: SelectedOptions | null | undefined, optionId: string): Units =>
  selection?.[optionId]?.selectedValues ?? [];

export const getAllUnits = (selection: SelectedOptions): MenuItemOptionValue[] =>
  getEntries(selection).flatMap(({ selectedValues }) => selectedValues);

export const hasNoneType = (units: Units): boolean => units.some((unit) => unit.is_none_type);

/**
 * A negative count gives an empty list. The elements are all the same object, not copies.
 */
export const repeat = <Value>(value: Value, times: number): Value[] =>
  Array.from({ length: Math.max(times, 0) }, () => value);

/**
 * Expects the spread-out form; in the counted form a value appears once, so this would return at
 * most 1.
 */
export const countUnits = (units: Units, valueId: string): number =>
  units.filter(({ id }) => id === valueId).length;

/**
 * `change` receives the selection's own array and has to return a new one instead of editing it.
 * The entries are copied, so the given selection keeps its units.
 */
export function mapUnits(
  selection: SelectedOptions,
  change: (units: Units) => MenuItemOptionValue[],
): SelectedOptions {
  return Object.fromEntries(
    Object.entries(selection).map(([id, entry]) => [
      id,
      { ...entry, selectedValues: change(entry.selectedValues) },
    ]),
  );
}

/** One element for each value, in the order of its first unit, with its units in `selected_quantity`. */
export function countValues(units: Units): MenuItemOptionValue[] {
  // Egg, Corn, Egg becomes Egg with 2 and Corn with 1. An incoming `selected_quantity` is ignored,
  // so counting an already counted list would set every quantity back to 1.
  const counted = new Map<string, MenuItemOptionValue>();
  for (const unit of units) {
    const earlier = counted.get(unit.id);
    counted.set(unit.id, { ...(earlier ?? unit), selected_quantity: (earlier?.selected_quantity ?? 0) + 1 });
  }
  return [...counted.values()];
}

export const toCountedForm = (selection: SelectedOptions): SelectedOptions =>
  mapUnits(selection, countValues);

export const SelectedOptionUtil = {
  getEntries,
  getUnits,
  selectedValueDeduplication: toCountedForm,
  getSelectedValueQtyInSpreadOut: countUnits,

  getValuesId: (units: Units): string[] => units.map(({ id }) => id),

  isValueSelected: (units: Units, valueId: string): boolean => units.some(({ id }) => id === valueId),

  /** For values in the counted form. */
  getValueQty: (values: Units, valueId: string): number =>
    values.find(({ id }) => id === valueId)?.selected_quantity ?? 0,

  /** Removes the value's oldest unit in place. */
  deleteValue(units: MenuItemOptionValue[], valueId: string): void {
    const index = units.findIndex(({ id }) => id === valueId);
    // For an unknown id the index is -1, and `splice` would then remove the last unit.
    if (index >= 0) units.splice(index, 1);
  },
};
