import type { Maybe } from '@/shared/format/Maybe';
import { MPItemOptionView$HybridMenuItemOptionSelectionType as SelectionType } from '@/shared/vocabulary';
import type {
  MPItemOptionRecord,
  MPItemOptionValueView,
  MPItemOptionView,
  MPItemVariationView,
} from '../type';
import type { MPOptionSelection, MPSelectedOptionValue, OptionChange, PresetOption } from './type';

export const recordOf = (selection: Maybe<readonly MPOptionSelection[]>, { id }: MPItemOptionView) =>
  selection?.find(({ optionId }) => optionId === id);

export const unitsOf = (
  record: Maybe<MPOptionSelection>,
  value: MPItemOptionValueView,
): MPSelectedOptionValue[] => record?.values.filter(({ id }) => id === value.id) ?? [];

/** Builds the tree from the backend's flat list. A group that stands among its own ancestors is left out. */
export function getItemOptions(list: Maybe<readonly MPItemOptionRecord[]>): MPItemOptionView[] {
  const groupsUnder = (valueId: string | null, ancestors: readonly string[]): MPItemOptionView[] =>
    (list ?? [])
      .filter((group) => group.parent_option_value_id === valueId && !ancestors.includes(group.id))
      .map((group) => ({
        ...group,
        min_choices: group.min_choices ?? 0,
        amount_of_option_value_free: group.amount_of_option_value_free ?? 0,
        option_values: (group.option_values ?? []).map((value) => ({
          ...value,
          sub_options: groupsUnder(value.id, [...ancestors, group.id]),
        })),
      }));
  return groupsUnder(null, []);
}

/** Only a group whose values all cost the same has free units. */
export function getOptionFreeNumber({
  amount_of_option_value_free,
  option_values,
}: MPItemOptionView): number {
  const prices = new Set(option_values.map(({ price }) => price));
  return prices.size === 1 ? amount_of_option_value_free : 0;
}

export function getVariationSelection(
  variations: Maybe<readonly MPItemVariationView[]>,
  current: MPItemVariationView | null,
  isFirstLoad: boolean,
  presetVariationId?: Maybe<string>,
): MPItemVariationView | null {
  // A single variation has no section in which the customer could choose it.
  if (!variations || variations.length < 2) return variations?.[0] ?? null;
  const withId = (wanted: string) => variations.find(({ id }) => id === wanted);
  if (current) return withId(current.id) ?? current;
  if (isFirstLoad && presetVariationId) return withId(presetVariationId) ?? null;
  return variations.find(({ selected }) => selected) ?? null;
}

type Units = readonly MPSelectedOptionValue[];

const without = (units: Units, position: number) => units.filter((_, at) => at !== position);

/** A full group drops its first unit of another value. A further unit repeats what was picked under the first. */
function addUnit(units: Units, { option, optionValue }: OptionChange): MPSelectedOptionValue[] {
  const limit = Math.max(option.max_choices ?? 0, 0) || Infinity;
  let kept = units;
  while (kept.length >= limit) {
    const other = kept.findIndex(({ id }) => id !== optionValue.id);
    kept = without(kept, Math.max(other, 0));
  }
  return [...kept, kept.find(({ id }) => id === optionValue.id) ?? optionValue];
}

function changeUnits(units: Units, change: OptionChange): Units {
  if (change.modifySubSelection) return units;
  if (change.selected) return addUnit(units, change);
  return without(
    units,
    units.findIndex(({ id }) => id === change.optionValue.id),
  );
}

/** Applies one pick. The records of the other groups keep their identity. */
export function setOptionValues({
  optionSelection,
  ...change
}: OptionChange & { optionSelection: Maybe<readonly MPOptionSelection[]> }): MPOptionSelection[] {
  if (!optionSelection) return [];
  const { option, optionValue, subOptionSelection } = change;
  const old = recordOf(optionSelection, option);
  const values = changeUnits(old?.values ?? [], change).map((unit) =>
    subOptionSelection && unit.id === optionValue.id ? { ...unit, subOptionSelection } : unit,
  );
  const record = { optionId: option.id, values, freeNumber: old?.freeNumber ?? getOptionFreeNumber(option) };
  const records = old
    ? optionSelection.map((one) => (one === old ? record : one))
    : [...optionSelection, record];
  return records.filter((one) => one.values.length > 0);
}

interface Preset {
  /** One level of the tree. */
  options: Maybe<readonly MPItemOptionView[]>;
  /** What was picked on that level before. */
  optionSelection?: Maybe<readonly MPOptionSelection[]>;
  /** False for a reload, which keeps the customer's picks. */
  isDefault: boolean;
  /** Starts from a cart line or a past order, not from the menu's defaults. */
  isModify: boolean;
  presetOptions?: Maybe<readonly PresetOption[]>;
}

function presetCount(option: MPItemOptionView, value: MPItemOptionValueView, preset: Preset): number {
  const ordered = preset.presetOptions
    ?.find(({ option_id }) => option_id === option.id)
    ?.option_values.find(({ option_value_id }) => option_value_id === value.id);
  const count =
    (preset.isModify ? ordered?.quantity || value.selected_quantity : value.default_quantity) ?? 0;
  return option.selection_type === SelectionType.MULTIPLE ? count : Math.min(count, 1);
}

/** Picks unit by unit, so that the groups' limits hold. */
export function setDefaultOptionSelection(preset: Preset): MPOptionSelection[] {
  let optionSelection: MPOptionSelection[] = [];
  for (const option of preset.options ?? []) {
    for (const optionValue of option.option_values) {
      const oldUnits = unitsOf(recordOf(preset.optionSelection, option), optionValue);
      const count = preset.isDefault ? presetCount(option, optionValue, preset) : oldUnits.length;
      const below = {
        ...preset,
        options: optionValue.sub_options,
        optionSelection: oldUnits[0]?.subOptionSelection,
      };
      for (let unit = 0; unit < count; unit++) {
        const subOptionSelection = setDefaultOptionSelection(below);
        optionSelection = setOptionValues({
          optionSelection,
          option,
          optionValue,
          selected: true,
          subOptionSelection,
        });
      }
    }
  }
  return optionSelection;
}

/** True when the selection is incomplete. With `isRequired`, each of the groups needs a unit. */
export const validating = (
  options: Maybe<readonly MPItemOptionView[]>,
  selection: Maybe<readonly MPOptionSelection[]>,
  isRequired = false,
): boolean =>
  (options ?? []).some((option) => {
    const units = recordOf(selection, option)?.values ?? [];
    const subOptionsOf = (unit: MPSelectedOptionValue) =>
      option.option_values.find(({ id }) => id === unit.id)?.sub_options;
    return (
      (isRequired && units.length === 0) ||
      units.length < option.min_choices ||
      units.some((unit) => validating(subOptionsOf(unit), unit.subOptionSelection))
    );
  });
