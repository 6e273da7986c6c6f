import { BundleUtil, getPaidAmount, MealUtil, splitFreeUnits, sum } from '@/module/meal';
import type { ItemAllergen } from '@/service/api/records/dish';
import type { Maybe } from '@/shared/format/Maybe';
import type {
  AllergenMap,
  BundleChoiceRecord,
  BundleChoiceValueRecord,
  BundleDetailState,
  BundleNutritionRecord,
  BundleSelectionUnit,
  ChoicePicks,
  ChoiceValue,
  GroupedUnit,
} from '../type';
import { findDish, groupUnits, unitsOf } from './picks';
import { getOptionLimit, getUnitsInOtherChoices, hasSoldOption, pickedValuesOf } from './stock';

export const toAllergenMap = (allergens: Maybe<readonly ItemAllergen[]>): AllergenMap =>
  Object.fromEntries((allergens ?? []).map(({ name, display_name }) => [name, display_name]));

const getAddedAllergens = (unit: BundleSelectionUnit) =>
  pickedValuesOf(unit).flatMap((value) => value.allergens ?? []);

/** The dish lists an allergen once for each ingredient, and each removal takes one of those away. */
function getUnitAllergens(unit: BundleSelectionUnit): ItemAllergen[] {
  const removals = (name: string) =>
    sum(unit.selectedOptions.map((option) => option.removableAllergens?.[name] ?? 0));
  const kept = unit.allergens.filter(
    ({ name }, at, all) =>
      all.slice(0, at).filter((earlier) => earlier.name === name).length >= removals(name),
  );
  return [...kept, ...getAddedAllergens(unit)];
}

const getSurcharge = ({ additionalPrice, selectedOptions }: BundleSelectionUnit): number =>
  additionalPrice +
  sum(
    selectedOptions.map(({ optionValues, freemium }) =>
      getPaidAmount(splitFreeUnits(optionValues, freemium)),
    ),
  );

/** Of a dish with preset ingredients only the required choices are named. */
const describeOptions = ({ has_preset_customizations, selectedOptions }: GroupedUnit): string =>
  BundleUtil.getOptionValuesDesc(
    {
      selectedOptions: selectedOptions.filter(
        (option) => !has_preset_customizations || (!option.is_preset_customization && option.minChoices),
      ),
    },
    null,
  );

function withCounters(
  value: BundleChoiceValueRecord,
  choiceId: string,
  groups: readonly ChoicePicks<GroupedUnit>[],
): ChoiceValue {
  const unpicked = { ...value, qty: 0, desc: '', optionOssMinQty: null, useQtyInOtherChoice: 0 };
  if (MealUtil.isItemSoldOut(value.max_available_qty)) return unpicked;
  const useQtyInOtherChoice = getUnitsInOtherChoices(groups, value.menu_item_id, choiceId);
  const dish = findDish(unitsOf(groups, choiceId), value.menu_item_id);
  if (!dish) return { ...unpicked, useQtyInOtherChoice };
  if (hasSoldOption(dish)) return { ...unpicked, optionOssMinQty: 0 };
  return {
    ...value,
    qty: dish.quantity,
    desc: describeOptions(dish),
    optionOssMinQty: getOptionLimit(dish, choiceId, groups),
    useQtyInOtherChoice,
  };
}

/** The picks, and every field of the state that follows from them. */
export function getTotals(
  picks: ChoicePicks[],
  choices: readonly BundleChoiceRecord[],
  basePrice: Maybe<number>,
) {
  const groups = groupUnits(picks);
  const units = picks.flatMap(({ items }) => items);
  return {
    selectedItemOptions: picks,
    finalSelectedItemOptions: groups,
    price: (basePrice ?? 0) + sum(units.map(getSurcharge)),
    selectedAllergens: toAllergenMap(units.flatMap(getUnitAllergens)),
    itemOptions: choices.map((choice) => ({
      ...choice,
      values: choice.values.map((value) => withCounters(value, choice.id, groups)),
    })),
  } satisfies Partial<BundleDetailState>;
}

/** Marks each dish with the allergens of its first picked unit. */
export const withPickedAllergens = (
  { choices }: BundleNutritionRecord,
  picks: readonly ChoicePicks[],
): BundleDetailState['bundleChoiceNutrition'] =>
  choices.map(({ choice_id, name, choice_values }) => ({
    name,
    choice_values: choice_values.map((dish) => {
      const unit = unitsOf(picks, choice_id).find(({ choiceValueId }) => choiceValueId === dish.id);
      return {
        ...dish,
        selectedAllergens: toAllergenMap(unit && [...unit.allergens, ...getAddedAllergens(unit)]),
      };
    }),
  }));
