import type { BundleUnitOption } from '@/module/meal/type';
import type { Maybe } from '@/shared/format/Maybe';
import { ItemCustomizationTypeView } from '@/shared/vocabulary';
import type {
  BundleChoiceRecord,
  BundleChoiceValueRecord,
  BundleSelectionUnit,
  ChoicePicks,
  GoTosSelectedChoice,
  GroupedUnit,
} from '../type';

/** How the picks are built and changed. Nothing here changes what it is given. */

type Units = readonly BundleSelectionUnit[];
type Picks = readonly ChoicePicks[];

export const unitsOf = <Unit>(picks: readonly ChoicePicks<Unit>[], choiceId: string): Unit[] =>
  picks.find((entry) => entry.choiceId === choiceId)?.items ?? [];

export const findDish = <Unit extends BundleSelectionUnit>(units: readonly Unit[], itemId: string) =>
  units.find((unit) => unit.itemId === itemId);

export const needsOptions = (unit: BundleSelectionUnit): boolean =>
  unit.isNeedUpdate && unit.selectedOptions.length === 0;

/** A choice keeps its place, and has no entry while it has no units. */
export function withUnits(picks: Picks, choiceId: string, items: BundleSelectionUnit[]): ChoicePicks[] {
  const changed = items.length > 0 ? [{ choiceId, items }] : [];
  return picks.some((entry) => entry.choiceId === choiceId)
    ? picks.flatMap((entry) => (entry.choiceId === choiceId ? changed : entry))
    : [...picks, ...changed];
}

export const toUnit = (
  value: BundleChoiceValueRecord,
  fields?: Partial<BundleSelectionUnit>,
): BundleSelectionUnit => ({
  choiceValueId: value.id,
  itemId: value.menu_item_id,
  itemName: value.menu_item_name,
  additionalPrice: value.additional_price ?? 0,
  formatted_additional_price: value.formatted_additional_price,
  selectedOptions: [],
  allergens: value.allergens ?? [],
  customizable: value.customizable,
  has_preset_customizations: value.has_preset_customizations,
  maxQty: value.max_available_qty,
  isPreset: false,
  isNeedUpdate: value.need_update_option,
  isModified: false,
  nutrition_fact_value: value.nutrition_fact_value,
  serving_per_dish: value.servings_per_dish,
  oos_ingredient_items: value.oos_ingredient_items,
  ...fields,
});

const without = (units: Units, index: number) => units.filter((_, at) => at !== index);

/** A full choice gives up its oldest units, sparing those of `sparedId` for as long as there are others. */
function makeRoom(units: Units, maxChoices: Maybe<number>, sparedId?: string): Units {
  if (maxChoices == null || units.length === 0 || units.length < maxChoices) return units;
  const oldestOther = units.findIndex(({ itemId }) => itemId !== sparedId);
  return makeRoom(without(units, Math.max(oldestOther, 0)), maxChoices, sparedId);
}

/** Another unit of a picked dish is a copy of its first. */
export function addUnit(
  units: Units,
  unit: BundleSelectionUnit,
  maxChoices: Maybe<number>,
): BundleSelectionUnit[] {
  return [...makeRoom(units, maxChoices, unit.itemId), findDish(units, unit.itemId) ?? unit];
}

export const removeUnit = (units: Units, itemId: string): BundleSelectionUnit[] =>
  without(
    units,
    units.findIndex((unit) => unit.itemId === itemId),
  );

/** All units of the dish take the options; a dish that has none is added. */
export function setOptions(
  units: Units,
  value: BundleChoiceValueRecord,
  selectedOptions: BundleUnitOption[],
  maxChoices: Maybe<number>,
): BundleSelectionUnit[] {
  const chosen = { selectedOptions, isModified: true };
  return findDish(units, value.menu_item_id)
    ? units.map((unit) => (unit.itemId === value.menu_item_id ? { ...unit, ...chosen } : unit))
    : addUnit(units, toUnit(value, chosen), maxChoices);
}

export const groupUnits = (picks: Picks): ChoicePicks<GroupedUnit>[] =>
  picks.map(({ choiceId, items }) => {
    const groups = new Map<string, GroupedUnit>();
    for (const unit of items) {
      const group = groups.get(unit.choiceValueId) ?? { ...unit, quantity: 0 };
      groups.set(unit.choiceValueId, { ...group, quantity: group.quantity + 1 });
    }
    return { choiceId, items: [...groups.values()] };
  });

/** A response may list values without units; those aren't picked. */
const getLoadedOptions = (value: BundleChoiceValueRecord): BundleUnitOption[] =>
  (value.selected_options ?? []).map((option) => ({
    optionId: option.option_id,
    typeName: option.type_name,
    freemium: option.freemium,
    minChoices: option.min_choices,
    maxChoices: option.max_choices,
    optionValues: option.option_value
      .filter(({ selected_quantity }) => selected_quantity)
      .map((picked) =>
        option.custom_type === ItemCustomizationTypeView.SINGLE_SELECT
          ? { ...picked, selected_quantity: 1 }
          : picked,
      ),
    ...(value.has_preset_customizations && {
      is_preset_customization: !!value.preset_menu_item_options?.some(
        (preset) => preset.option_id === option.option_id && preset.is_preset_customization,
      ),
    }),
  }));

const repeat = (unit: BundleSelectionUnit, count: Maybe<number>) =>
  Array.from({ length: count ?? 0 }, () => unit);

/** The dishes that come with the bundle, without options. */
export const getPresetPicks = (choices: readonly BundleChoiceRecord[]): ChoicePicks[] =>
  choices
    .filter((choice) => choice.is_preset)
    .map(({ id, values }) => ({
      choiceId: id,
      items: values.flatMap((value) => repeat(toUnit(value, { isPreset: true }), value.preset_quantity)),
    }));

type UnitCount = (choice: BundleChoiceRecord, value: BundleChoiceValueRecord) => Maybe<number>;

/** The preset dishes and the counted ones, with the options that the response holds for them. */
export const getLoadedPicks = (
  choices: readonly BundleChoiceRecord[],
  countOf: UnitCount,
  earlier: Picks = [],
): ChoicePicks[] =>
  choices
    .map((choice) => ({
      choiceId: choice.id,
      items: choice.values.flatMap((value) => {
        const unit = toUnit(value, {
          selectedOptions: getLoadedOptions(value),
          isPreset: choice.is_preset,
          isModified: !!unitsOf(earlier, choice.id).find((one) => one.choiceValueId === value.id)?.isModified,
        });
        return repeat(unit, choice.is_preset ? value.preset_quantity : countOf(choice, value));
      }),
    }))
    .filter(({ items }) => items.length > 0);

type WantedDish = Pick<GroupedUnit, 'choiceValueId' | 'itemId' | 'quantity'>;

export const toWantedDishes = (saved: readonly GoTosSelectedChoice[]): ChoicePicks<WantedDish>[] =>
  saved.map(({ choice_id, choice_values }) => ({
    choiceId: choice_id,
    items: (choice_values ?? []).map((value) => ({
      choiceValueId: value.choice_value_id,
      itemId: value.menu_item_id,
      quantity: value.selected_quantity ?? 1,
    })),
  }));

/** A dish whose choice value is no longer offered goes to the first value with the same dish. */
export const countWanted =
  (wanted: readonly ChoicePicks<WantedDish>[]): UnitCount =>
  ({ id, values }, value) => {
    const valueOf = ({ choiceValueId, itemId }: WantedDish) =>
      values.find((one) => one.id === choiceValueId) ?? values.find((one) => one.menu_item_id === itemId);
    return unitsOf(wanted, id).reduce(
      (count, dish) => count + (valueOf(dish) === value ? dish.quantity : 0),
      0,
    );
  };
