import { InventoryErrorType, lowestLimit, MealUtil, sum } from '@/module/meal';
import type { BundleUnitOptionValue } from '@/module/meal/type';
import { BundleItemInventoryStatusView } from '@/shared/vocabulary';
import type {
  BundleChoiceRecord,
  BundleChoiceValueRecord,
  BundleInventoryError,
  BundleSelectionUnit,
  ChoicePicks,
  GroupedUnit,
} from '../type';
import { findDish, unitsOf } from './picks';

type Groups = readonly ChoicePicks<GroupedUnit>[];
type Problem = Pick<BundleInventoryError, 'type' | 'ossMinQty'>;

const { ITEM_LIMITED, ITEM_SOLD, OPTION_LIMITED, OPTION_SOLD } = InventoryErrorType;
const { isItemSoldOut, isOutOfStock } = MealUtil;

export const pickedValuesOf = ({ selectedOptions }: BundleSelectionUnit): BundleUnitOptionValue[] =>
  selectedOptions.flatMap(({ optionValues }) => optionValues);

export const countOf = (value: BundleUnitOptionValue): number => value.selected_quantity ?? 1;

export const hasSoldOption = (unit: BundleSelectionUnit): boolean =>
  pickedValuesOf(unit).some((value) => isItemSoldOut(value.max_available_qty));

/** What the stock leaves after the cart and `taken`; null for unlimited. */
export const getStockLeft = (
  stock: Pick<BundleChoiceValueRecord, 'max_available_qty' | 'usage_quantity_in_cart'>,
  taken = 0,
): number | null =>
  stock.max_available_qty == null
    ? null
    : Math.max(stock.max_available_qty - (stock.usage_quantity_in_cart ?? 0) - taken, 0);

const inOtherChoices = (groups: Groups, itemId: string, choiceId: string): GroupedUnit[] =>
  groups.flatMap((entry) => (entry.choiceId === choiceId ? [] : (findDish(entry.items, itemId) ?? [])));

export const getUnitsInOtherChoices = (groups: Groups, itemId: string, choiceId: string): number =>
  sum(inOtherChoices(groups, itemId, choiceId).map(({ quantity }) => quantity));

/** By option value id: the units that the same dish takes in the other choices. */
export function getValueUseInCartQty(
  groups: Groups,
  itemId: string,
  choiceId: string,
): Record<string, number> {
  const used: Record<string, number> = {};
  for (const dish of inOtherChoices(groups, itemId, choiceId)) {
    for (const value of pickedValuesOf(dish))
      used[value.id] = (used[value.id] ?? 0) + dish.quantity * countOf(value);
  }
  return used;
}

export const getOriginValueUseInCartQty = (choices: readonly BundleChoiceRecord[]): Record<string, number> =>
  Object.fromEntries(
    choices
      .flatMap(({ values }) => values)
      .flatMap(({ selected_options }) => selected_options ?? [])
      .flatMap(({ option_value }) => option_value)
      .map((value) => [value.id, value.usage_quantity_in_cart ?? 0]),
  );

/** For how many units of the dish the stock of its options lasts, apart from sold-out ones; null for no limit. */
export function getOptionLimit(dish: GroupedUnit, choiceId: string, groups: Groups): number | null {
  const used = getValueUseInCartQty(groups, dish.itemId, choiceId);
  return lowestLimit(
    pickedValuesOf(dish).map((value) => {
      const left = getStockLeft(value, used[value.id]);
      return left === null || isItemSoldOut(value.max_available_qty)
        ? null
        : Math.floor(left / countOf(value));
    }),
  );
}

/** A preset dish can't be had in a smaller number, so whatever runs low counts as sold. */
function getPresetProblem(value: BundleChoiceValueRecord, dish: GroupedUnit): Problem | undefined {
  if (isOutOfStock(value.max_available_qty, value.usage_quantity_in_cart, dish.quantity)) {
    return { type: ITEM_SOLD, ossMinQty: 0 };
  }
  const isShort = (picked: BundleUnitOptionValue) =>
    isOutOfStock(picked.max_available_qty, picked.usage_quantity_in_cart, dish.quantity * countOf(picked));
  return pickedValuesOf(dish).some(isShort) ? { type: OPTION_SOLD, ossMinQty: null } : undefined;
}

function getProblem(
  value: BundleChoiceValueRecord,
  dish: GroupedUnit,
  choiceId: string,
  groups: Groups,
): Problem | undefined {
  if (dish.isPreset) return getPresetProblem(value, dish);
  if (isItemSoldOut(value.max_available_qty)) return { type: ITEM_SOLD, ossMinQty: 0 };
  const left = getStockLeft(value, getUnitsInOtherChoices(groups, dish.itemId, choiceId));
  if (left !== null && left < dish.quantity) return { type: ITEM_LIMITED, ossMinQty: left };
  const limit = getOptionLimit(dish, choiceId, groups);
  const ossMinQty = limit !== null && limit < dish.quantity ? limit : null;
  if (hasSoldOption(dish)) return { type: OPTION_SOLD, ossMinQty };
  return ossMinQty === null ? undefined : { type: OPTION_LIMITED, ossMinQty };
}

/** At most one for each picked dish of a choice, in the order of the page. */
export const getInventoryErrors = (
  choices: readonly BundleChoiceRecord[],
  groups: Groups,
): BundleInventoryError[] =>
  choices.flatMap(({ id: choiceId, values }) =>
    values.flatMap((value) => {
      const dish = findDish(unitsOf(groups, choiceId), value.menu_item_id);
      const problem = dish && getProblem(value, dish, choiceId, groups);
      return problem
        ? { ...problem, choiceId, itemId: dish.itemId, itemName: dish.itemName, isPreset: dish.isPreset }
        : [];
    }),
  );

/** A preset dish with a sold-out option stays, and has to be customised again. */
export const removeSoldItems = (picks: readonly ChoicePicks[]): ChoicePicks[] =>
  picks
    .map(({ choiceId, items }) => ({
      choiceId,
      items: items
        .filter((unit) => !isItemSoldOut(unit.maxQty) && (unit.isPreset || !hasSoldOption(unit)))
        .map((unit) => (hasSoldOption(unit) ? { ...unit, selectedOptions: [] } : unit)),
    }))
    .filter(({ items }) => items.length > 0);

/** The picks with the fresh stock of one dish and of its option values. */
export function withFreshStock(
  picks: readonly ChoicePicks[],
  itemId: string,
  maxQty: number | null,
  optionStock: Record<string, number | null>,
): ChoicePicks[] {
  const refresh = (value: BundleUnitOptionValue) =>
    value.id in optionStock ? { ...value, max_available_qty: optionStock[value.id] ?? null } : value;
  return picks.map(({ choiceId, items }) => ({
    choiceId,
    items: items.map((unit) => ({
      ...unit,
      maxQty: unit.itemId === itemId ? maxQty : unit.maxQty,
      selectedOptions: unit.selectedOptions.map((option) => ({
        ...option,
        optionValues: option.optionValues.map(refresh),
      })),
    })),
  }));
}

export const presetValuesOf = (choices: readonly BundleChoiceRecord[]): BundleChoiceValueRecord[] =>
  choices.flatMap(({ is_preset, values }) => (is_preset ? values : []));

export const isPresetSoldOut = (value: BundleChoiceValueRecord): boolean =>
  isOutOfStock(value.max_available_qty, 0, value.preset_quantity || 1);

/** Undefined while the stock covers every preset dish. */
export function getPresetShortage(
  choices: readonly BundleChoiceRecord[],
): BundleItemInventoryStatusView | undefined {
  const values = presetValuesOf(choices);
  if (values.some(isPresetSoldOut)) return BundleItemInventoryStatusView.SOLD_OUT;
  const isUsedUp = (value: BundleChoiceValueRecord) =>
    isOutOfStock(value.max_available_qty, value.usage_quantity_in_cart, value.preset_quantity || 1);
  return values.some(isUsedUp) ? BundleItemInventoryStatusView.NONE_LEFT : undefined;
}
