/*
 * Builds a dish's selection and changes it tap by tap. A selection maps option ids to entries, and
 * an entry holds one array element per unit, so two portions of a value are two elements.
 * setSelectedOptions decides for each value how many units are wanted and also indexes the
 * drawer's values by ingredient; setValues needs that index to remove the opposite request. The
 * remaining functions read a finished selection, for lists of ingredients or to compare it with
 * the preset.
 */
import { produce } from 'immer';
import type { Maybe } from '@/shared/format/Maybe';
import { ItemCustomizationTypeView, TypeNameView } from '@/shared/vocabulary';
import type {
  MenuItemDetail,
  MenuItemOption,
  MenuItemOptionValue,
  SavedSelectionMap,
  SelectedOption,
  SelectedOptions,
  SpecialRequestCategory,
  ValueItemNumbers,
  ValueTap,
} from '../type';
import {
  countUnits,
  countValues,
  getAllUnits,
  getEntries,
  getUnits,
  repeat,
  SelectedOptionUtil,
} from './SelectedOptionUtil';
import { isInStock } from './stock';

export interface ItemOptions {
  featured_options?: Maybe<readonly MenuItemOption[]>;
  special_requests?: Maybe<readonly SpecialRequestCategory[]>;
}

const getDrawerOptions = ({ special_requests }: ItemOptions): MenuItemOption[] =>
  (special_requests ?? []).flatMap(({ options }) => options);

/** The featured options, then those of the drawer. */
export const getAllOptions = (item: ItemOptions): MenuItemOption[] => [
  ...(item.featured_options ?? []),
  ...getDrawerOptions(item),
];

export const checkIsFeatureOption = (optionId: string, options: Maybe<readonly MenuItemOption[]>): boolean =>
  (options ?? []).some(({ id }) => id === optionId);

/** The options of a preset dish that the customer edits in the option editor, and not on the page. */
export const isPresetIngredient = (option: MenuItemOption): boolean =>
  option.is_preset_customization || !option.min_choices;

export const returnOptionSelectedObject = (optionData: MenuItemOption): SelectedOption => ({
  optionData,
  selectedValues: [],
});

/**
 * Sorting makes the key independent of the order of the numbers: 9, 10 and 10, 9 both give "10,9",
 * as strings are compared. The map makes a new array, so the value's own list isn't reordered.
 */
export const optionValueItemNumbersToString = (itemNumbers: readonly (string | number)[]): string =>
  itemNumbers.map(String).sort().join(',');

/**
 * Covers the drawer alone, so a featured value is never found as a twin. Values without item
 * numbers are skipped, and several values may share one key.
 */
function getValueItemNumbers(item: ItemOptions): ValueItemNumbers {
  const byIngredient: ValueItemNumbers = {};
  for (const option of getDrawerOptions(item)) {
    for (const { id, option_value_item_numbers } of option.values) {
      if (!option_value_item_numbers) continue;
      const key = optionValueItemNumbersToString(option_value_item_numbers);
      (byIngredient[key] ??= []).push({ optionId: option.id, valueId: id, typeName: option.type_name });
    }
  }
  return byIngredient;
}

/** How many units of a value are wanted; null when it isn't chosen. */
type UnitCount = (option: MenuItemOption, value: MenuItemOptionValue, isFeatured: boolean) => number | null;

/**
 * Every option gets an entry, even with nothing chosen. The position is stored because an object
 * lists integer-like keys in ascending order, whatever order they were added in.
 */
function buildSelection(item: ItemOptions, countOf: UnitCount): SelectedOptions {
  const featuredCount = item.featured_options?.length ?? 0;
  const entries = getAllOptions(item).map((option, position): [string, SelectedOption] => {
    const isFeatured = position < featuredCount;
    const allowsSeveral = isFeatured && option.custom_type === ItemCustomizationTypeView.MULTI_SELECT;
    const selectedValues = option.values.flatMap((value, index) => {
      const count = countOf(option, value, isFeatured);
      if (count === null) return [];
      // Each element stands for one unit, so its quantity is set to 1; keeping a count of 2 on two
      // elements would tell of four. The index lets units be put back in menu order later. Outside
      // a featured multi select, a chosen value gives exactly one element.
      return repeat(
        isFeatured ? { ...value, selected_quantity: 1, index } : value,
        allowsSeveral ? count : 1,
      );
    });
    return [option.id, { optionData: option, selectedValues, position }];
  });
  return Object.fromEntries(entries);
}

function getSavedCount(saved: Maybe<SavedSelectionMap>, optionId: string, valueId: string): number | null {
  const savedValue = saved?.[optionId]?.find(({ option_value_id }) => option_value_id === valueId);
  // A saved quantity of 0 or none counts as 1, because being named at all means the value was
  // chosen.
  return savedValue ? savedValue.quantity || 1 : null;
}

/**
 * An option key with an empty list already counts as a saved choice; null and an empty object
 * don't.
 */
export const hasSavedChoice = (saved: Maybe<SavedSelectionMap>): boolean =>
  Object.keys(saved ?? {}).length > 0;

interface SelectionSource extends ItemOptions {
  /** Keeps `selectedOption`, as far as its values still exist. */
  isRefresh?: boolean;
  selectedOption?: SelectedOptions;
  gotosSelectedOptions?: Maybe<SavedSelectionMap>;
  isPreset?: boolean;
  isBYO?: boolean;
  /** Keeps the sold-out ingredients of a preset or build-your-own dish, so that the customer sees what is missing. */
  showSoldOut?: boolean;
  /**
   * Makes a preset dish start from the values marked as selected and not from those of its preset.
   */
  isModifyCart?: boolean;
}

/**
 * The first source that applies wins: the present selection on a refresh, then the saved choice,
 * then the preset, then the dish's own defaults. On a refresh 0 units become null, which means not
 * chosen.
 */
function getWantedCount(source: SelectionSource, ...[option, value, isFeatured]: Parameters<UnitCount>) {
  const saved = source.gotosSelectedOptions;
  if (source.isRefresh) return countUnits(getUnits(source.selectedOption, option.id), value.id) || null;
  // An empty saved choice leaves the featured options to their defaults, but clears the drawer.
  if (isFeatured ? hasSavedChoice(saved) : saved) return getSavedCount(saved, option.id, value.id);
  const followsPreset = source.isPreset && option.is_preset_customization && !source.isModifyCart;
  const isChosen = followsPreset ? value.preset_customization_selected : value.selected;
  return isChosen ? (value.selected_quantity ?? 1) : null;
}

/**
 * Keeping a value only exempts it from the stock check; it still has to be wanted to appear. In
 * the drawer, sold-out values are kept for preset dishes only.
 */
function keepsSoldOut(source: SelectionSource, option: MenuItemOption, isFeatured: boolean) {
  const { showSoldOut, isPreset, isBYO } = source;
  return showSoldOut && (isFeatured ? (isPreset && isPresetIngredient(option)) || isBYO : isPreset);
}

interface BuiltSelection {
  selectedResult: SelectedOptions;
  valueItemNumbers: ValueItemNumbers;
  gotosOpenSpecialRequestsDrawer: boolean;
}

/** Builds a dish's selection from the present one, from a saved choice or from the dish's defaults. */
export function setSelectedOptions(source: SelectionSource): BuiltSelection {
  // Stock plays no part here, so the drawer also opens for a saved value that has sold out since.
  const isSaved = (option: MenuItemOption) =>
    option.values.some(({ id }) => getSavedCount(source.gotosSelectedOptions, option.id, id));
  return {
    selectedResult: buildSelection(source, (option, value, isFeatured) =>
      isInStock(value) || keepsSoldOut(source, option, isFeatured)
        ? getWantedCount(source, option, value, isFeatured)
        : null,
    ),
    valueItemNumbers: getValueItemNumbers(source),
    gotosOpenSpecialRequestsDrawer: !source.isRefresh && getDrawerOptions(source).some(isSaved),
  };
}

/** Exactly what the saved choice names, without any default. */
export function getSelectedOptionsByDishPairing(
  featured_options: ItemOptions['featured_options'],
  special_requests: ItemOptions['special_requests'],
  saved: Maybe<SavedSelectionMap>,
  dropsSoldOut = false,
): SelectedOptions {
  // Sold-out values stay in unless dropsSoldOut is set. Without a saved choice each option still
  // gets its entry, with no values.
  return buildSelection({ featured_options, special_requests }, (option, value) =>
    dropsSoldOut && !isInStock(value) ? null : getSavedCount(saved, option.id, value.id),
  );
}

interface BYOOpening {
  response: Pick<MenuItemDetail, 'is_byo_menu_item'>;
  needCustomizeBYOItem: boolean;
  /** True when the dish was opened without a saved choice. */
  hasSelectedOptions: boolean;
  isModifyCart?: boolean;
  isRefresh?: boolean;
}

/** A build-your-own dish that is opened fresh starts with building it. */
export function checkIsBYOItem(opening: BYOOpening): { isBYOItem: boolean; customizeBYOItem: boolean } {
  const isBYOItem = Boolean(opening.response.is_byo_menu_item);
  const isFresh = opening.hasSelectedOptions && !opening.isRefresh && !opening.isModifyCart;
  return { isBYOItem, customizeBYOItem: opening.needCustomizeBYOItem || (isBYOItem && isFresh) };
}

const TWIN_TYPES = new Map<TypeNameView, TypeNameView>([
  [TypeNameView.EXTRA_REQUESTS, TypeNameView.OPTIONAL_SUBTRACTION],
  [TypeNameView.OPTIONAL_SUBTRACTION, TypeNameView.EXTRA_REQUESTS],
]);

/** "Extra onion" is the twin of "No onion", and the other way round. */
function findTwin({ option, value }: ValueTap, valueItemNumbers: ValueItemNumbers) {
  const numbers = value.option_value_item_numbers;
  const twinType = TWIN_TYPES.get(option.type_name);
  const sameIngredient = numbers ? valueItemNumbers[optionValueItemNumbersToString(numbers)] : undefined;
  return sameIngredient?.filter(({ typeName }) => typeName === twinType).at(-1);
}

interface SelectionChange extends ValueTap {
  selectedOptions: SelectedOptions;
  valueItemNumbers: ValueItemNumbers;
}

/** The selection after one tap. Entries that the tap doesn't touch stay the same objects. */
export function setValues({ selectedOptions, valueItemNumbers, ...tap }: SelectionChange): SelectedOptions {
  const { option, value, isSelected } = tap;
  // The changes are made on a draft from Immer, so the caller's selection stays untouched although
  // the code below writes to it.
  return produce(selectedOptions, (selection) => {
    // Counted before the entry is added, so a new option goes behind the present ones: with
    // entries at 0 and 1 it gets 2.
    const position = Object.keys(selection).length;
    const entry = (selection[option.id] ??= { ...returnOptionSelectedObject(option), position });
    // A tap on a selected value removes a unit and ends there; the twin isn't touched.
    if (isSelected) {
      SelectedOptionUtil.deleteValue(entry.selectedValues, value.id);
      return;
    }
    if (value.is_none_type) {
      entry.selectedValues = [value];
      return;
    }
    // Any real choice ends "none", which is taken out before counting so that it doesn't use up a
    // place.
    const kept = entry.selectedValues.filter((unit) => !unit.is_none_type);
    // At the limit the earliest unit makes room: with a maximum of 2, b and a followed by c leave
    // a and c. With a maximum of 1 the new value replaces the old one. Without a maximum the
    // comparison never holds and nothing is dropped.
    entry.selectedValues = [...kept.slice(kept.length === option.max_choices ? 1 : 0), value];
    const twin = findTwin(tap, valueItemNumbers);
    if (twin) SelectedOptionUtil.deleteValue(selection[twin.optionId]?.selectedValues ?? [], twin.valueId);
  });
}

/** One id for each unit; null when nothing is chosen. */
export function getSelectedValueIds(selection: SelectedOptions): string[] | null {
  const ids = SelectedOptionUtil.getValuesId(getAllUnits(selection));
  return ids.length > 0 ? ids : null;
}

/**
 * Copies before sorting, as the units may belong to a selection in use. Drawer values get no index
 * from buildSelection; units with equal indexes keep their order.
 */
export const getSelectedValuesInOrder = (units: readonly MenuItemOptionValue[]): MenuItemOptionValue[] =>
  [...units].sort((a, b) => (a.index ?? 0) - (b.index ?? 0));

export interface SelectedIngredient {
  option: MenuItemOption;
  /** In the counted form. */
  value: MenuItemOptionValue;
}

/**
 * Units are merged first, so two portions of egg give one ingredient with a count of 2.
 */
export const getSelectedIngredients = (selection: SelectedOptions): SelectedIngredient[] =>
  getEntries(selection).flatMap(({ optionData: option, selectedValues }) =>
    getSelectedValuesInOrder(countValues(selectedValues))
      .filter((value) => !value.is_none_type)
      .map((value) => ({ option, value })),
  );

/** True when a preset dish no longer has its default ingredients; their unit counts don't matter. */
export function compareDefaultSelectedOptions(
  item: ItemOptions & { selectedOptions: SelectedOptions },
): boolean {
  return getAllOptions(item)
    .filter(isPresetIngredient)
    .some((option) => {
      const units = getUnits(item.selectedOptions, option.id);
      // Differences count both ways, an added value as much as a missing one. A default ingredient
      // that was left out because it is sold out therefore also makes the result true. Boolean
      // puts a missing flag on a par with false.
      return option.values.some(
        (value) =>
          Boolean(value.preset_customization_selected) !==
          SelectedOptionUtil.isValueSelected(units, value.id),
      );
    });
}

export function sortOptionsFn(a: { name?: Maybe<string> }, b: { name?: Maybe<string> }): -1 | 0 | 1 {
  const [first, second] = [a.name?.toUpperCase(), b.name?.toUpperCase()];
  // A missing name compares as equal to everything, so such an option isn't moved to either end on
  // purpose. Case is ignored.
  if (!first || !second || first === second) return 0;
  return first < second ? -1 : 1;
}
