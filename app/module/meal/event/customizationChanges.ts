/*
 * Compares two selections of a dish and reports how many units were added and removed, and under
 * which names. `getCustomizationChanges` does the comparison; `getAddToCartChanges` first works
 * out the selection that the dish was opened with. Both build defaults through
 * `setSelectedOptions`, so a dish is judged by the same rules as when it is opened.
 */
import type { Maybe } from '@/shared/format/Maybe';
import { countUnits, getUnits, repeat } from '../rules/SelectedOptionUtil';
import { getAllOptions, setSelectedOptions } from '../rules/selection';
import type { SavedSelectionMap, SelectedOptions } from '../type';
import type { ReportedDish } from './attributes';

/**
 * Gives the selection rules the fields they read from a dish; missing flags become false.
 */
const selectionSourceOf = (item: ReportedDish) => ({
  featured_options: item.featured_options,
  special_requests: item.special_requests,
  isPreset: Boolean(item.has_preset_customizations),
  isBYO: Boolean(item.is_byo_menu_item),
});

export interface SelectionChange {
  mealData: ReportedDish;
  /** Without it, the dish's defaults count as the old selection. */
  selectedOptions?: Maybe<SelectedOptions>;
  newSelectedOptions: SelectedOptions;
}

/** Counts units, not values. */
export function getCustomizationChanges({ mealData, selectedOptions, newSelectedOptions }: SelectionChange) {
  // Null and undefined mean an unknown old choice. An empty object is a known one and stays.
  const old = selectedOptions ?? setSelectedOptions(selectionSourceOf(mealData)).selectedResult;
  // Walks the dish's own options, so a selected id that the dish no longer lists isn't counted on
  // either side.
  const values = getAllOptions(mealData).flatMap((option) =>
    option.values.map(({ id, name }) => ({
      name,
      before: countUnits(getUnits(old, option.id), id),
      now: countUnits(getUnits(newSelectedOptions, option.id), id),
    })),
  );
  // A value that goes from 1 unit to 3 has its name listed twice here. For the removed list its
  // count is -2, so the code relies on `repeat` giving nothing below zero.
  const added = values.flatMap(({ name, before, now }) => repeat(name, now - before));
  const removed = values.flatMap(({ name, before, now }) => repeat(name, before - now));
  // The first number is the total now selected, not the number of changes. A name with two added
  // units appears twice in the joined text, in step with the count.
  return {
    Num_Selected_Customizations: values.reduce((units, { now }) => units + now, 0),
    Customization_Added: added.length,
    Customization_Removed: removed.length,
    Added_Customization_Name: added.join(', '),
    Removed_Customization_Name: removed.join(', '),
  };
}

interface AddedSelection {
  mealData: ReportedDish;
  selectedOptions?: SelectedOptions;
  isModifyCart?: boolean;
  gotosSelectedOptions?: Maybe<SavedSelectionMap>;
}

/** What the customer changed against the saved choice, or else against the dish's defaults. */
export function getAddToCartChanges({ mealData, selectedOptions, ...opening }: AddedSelection) {
  // An unknown selection reports no changes at all, while an empty object goes on and is compared.
  if (!selectedOptions) return undefined;
  // Sold-out values are kept in the baseline. `opening` brings the saved choice and the flag for a
  // changed cart line.
  const baseline = setSelectedOptions({ ...selectionSourceOf(mealData), ...opening, showSoldOut: true });
  return getCustomizationChanges({
    mealData,
    selectedOptions: baseline.selectedResult,
    newSelectedOptions: selectedOptions,
  });
}
