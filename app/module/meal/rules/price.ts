/*
 * Works out what a selection costs, with an option's free units taken off. splitFreeUnits decides
 * which units are free, and the amounts to pay, the paid units by value and the price shown in a
 * row all build on its result, so they agree on what is free. Selections come in with one array
 * element per unit, whereas splitFreeUnits also accepts values that carry a count.
 */
import type { Maybe } from '@/shared/format/Maybe';
import { TypeNameView } from '@/shared/vocabulary';
import type { MenuItemOption, MenuItemOptionValue, SelectedOptions } from '../type';
import { type CalorieSource, getMenuItemCaloriesAndSodium } from './nutrition';
import { countUnits, getFilledEntries, getUnits, hasNoneType } from './SelectedOptionUtil';
import { getAllSelectedValuesWithoutSoldOut, isInStock } from './stock';

export const sum = (amounts: readonly number[]): number =>
  amounts.reduce((total, amount) => total + amount, 0);

/**
 * A missing price counts as 0 and a missing quantity as 1.
 */
interface CountedValue {
  price: Maybe<number>;
  selected_quantity: Maybe<number>;
}

interface UnitSplit<Value> {
  value: Value;
  freeQty: number;
  unFreeQty: number;
}

/** Gives an option's free units to its cheapest values; of equal prices the earlier one goes first. */
export function splitFreeUnits<Value extends CountedValue>(
  values: readonly Value[],
  freemium: Maybe<number>,
): UnitSplit<Value>[] {
  let freeUnitsLeft = freemium ?? 0;
  // Sorting works in place, so the caller's array is copied first. The result therefore comes back
  // in order of price, not in the order of the input.
  return [...values]
    .sort((a, b) => (a.price ?? 0) - (b.price ?? 0))
    .map((value) => {
      // The counter carries over from one value to the next, which is why the sort has to come
      // first. With 3 free units, two units at 1 and two at 2, the cheaper value gets 2 free, the
      // other gets 1 free and 1 paid, and 2 is due.
      const units = value.selected_quantity ?? 1;
      const freeQty = Math.min(units, freeUnitsLeft);
      freeUnitsLeft -= freeQty;
      return { value, freeQty, unFreeQty: units - freeQty };
    });
}

export const getPaidAmount = (splits: readonly UnitSplit<CountedValue>[]): number =>
  sum(splits.map(({ value, unFreeQty }) => (value.price ?? 0) * unFreeQty));

interface OptionOnScreen {
  option: MenuItemOption;
  selectedData: SelectedOptions;
  /** The whole dish is sold out. */
  isSoldOut: boolean;
}

/** The paid units by value id. While the option has free units to spare, all its units are listed. */
export function getPaidValueMap({ option, selectedData, isSoldOut }: OptionOnScreen): Map<string, number> {
  const units = getUnits(selectedData, option.id);
  const chosen = (isSoldOut ? [] : option.values.filter(isInStock))
    .map(({ id, price }) => ({ id, price, selected_quantity: countUnits(units, id) }))
    .filter(({ selected_quantity }) => selected_quantity > 0);
  // One unit against two free ones is listed as it is. Once the free units are used up only paid
  // ones remain: units at 1, 1 and 2 with two free leave just the one at 2.
  if (!option.freemium || units.length < option.freemium) {
    return new Map(chosen.map(({ id, selected_quantity }) => [id, selected_quantity]));
  }
  const paid = splitFreeUnits(chosen, option.freemium).filter(({ unFreeQty }) => unFreeQty > 0);
  return new Map(paid.map(({ value, unFreeQty }) => [value.id, unFreeQty]));
}

/** Whether a value's row shows its price: it is paid for, or would be with the next tap. */
export function getShowPrice(row: OptionOnScreen & { id: string; isSelected: boolean }): boolean {
  // With two free units and values a and b chosen, both rows hide their price, while the row of an
  // unchosen c shows it, because c would be the third unit. A chosen "none" value hides the prices
  // of the whole option.
  const { option, selectedData, id, isSelected } = row;
  if (!option.freemium) return true;
  const units = getUnits(selectedData, option.id);
  if (hasNoneType(units) || units.length < option.freemium) return false;
  return !isSelected || getPaidValueMap(row).has(id);
}

const WITHOUT_NUTRITION: readonly TypeNameView[] = [TypeNameView.DISH_PREFERENCE, TypeNameView.ON_THE_SIDE];

interface PricedOption {
  price: number;
  /** The units that bear on the dish's nutrition. */
  values: { id: string; name: string; selected_quantity: number }[];
}

/**
 * Expects one element per unit and counts each as 1, whatever its own selected_quantity says.
 * Values in the counted form would lose their counts here.
 */
export function calculatePriceAndOptions(
  option: MenuItemOption,
  units: readonly MenuItemOptionValue[],
): PricedOption {
  const singles = units.map(({ id, name, price }) => ({ id, name, price, selected_quantity: 1 }));
  const splits = splitFreeUnits(singles, option.freemium);
  const values = splits.map(({ value: { id, name, selected_quantity } }) => ({
    id,
    name,
    selected_quantity,
  }));
  // The price is kept even for the types whose values are withheld from nutrition.
  return { price: getPaidAmount(splits), values: WITHOUT_NUTRITION.includes(option.type_name) ? [] : values };
}

export const getProperties = (selection: SelectedOptions): PricedOption[] =>
  getFilledEntries(selection).map((entry) =>
    calculatePriceAndOptions(entry.optionData, entry.selectedValues),
  );

/** One dish with the options that the cart receives. */
export function getTotalPrice(basePrice: Maybe<number>, selection: SelectedOptions): number {
  const options = getProperties(getAllSelectedValuesWithoutSoldOut(selection));
  return (basePrice ?? 0) + sum(options.map(({ price }) => price));
}

/**
 * Both figures come from the same selection, but sold-out values are taken out only for the price
 * here; the nutrition function gets the dish as it is.
 */
export function getPriceAndCalories(dish: CalorieSource & { basePrice: Maybe<number> }): {
  totalPrice: number;
  totalCalories: number | null;
} {
  return {
    totalPrice: getTotalPrice(dish.basePrice, dish.selectedOptions),
    totalCalories: getMenuItemCaloriesAndSodium(dish).totalCalories,
  };
}
