import type { OutOfStockIngredient } from '@/service/api/records/dish';
import type { Maybe } from '@/shared/format/Maybe';
import { PromptConfig } from '@/shared/PromptConfig';
import { showItemStock } from '@/shared/showItemStock';
import type { MenuItemOptionValue, SelectedOptions } from '../type';
import { getAllUnits, mapUnits, toCountedForm } from './SelectedOptionUtil';

type Quantity = Maybe<number>;

export const InventoryErrorType = {
  ITEM_SOLD: 'ITEM_SOLD',
  ITEM_LIMITED: 'ITEM_LIMITED',
  OPTION_SOLD: 'OPTION_SOLD',
  OPTION_LIMITED: 'OPTION_LIMITED',
} as const;
export type InventoryErrorType = (typeof InventoryErrorType)[keyof typeof InventoryErrorType];

/** A missing maximum means no limit. */
export const isItemSoldOut = (max: Quantity): boolean => max != null && max <= 0;

export const isInStock = (item: { max_available_qty?: Quantity }): boolean =>
  !isItemSoldOut(item.max_available_qty);

export const isOutOfStock = (max: Quantity, inCart: Quantity, wanted: number): boolean =>
  max != null && max - (inCart ?? 0) < wanted;

/** What the cart receives: sold-out values may stay on the screen, but are never sent or paid for. */
export const getAllSelectedValuesWithoutSoldOut = (selection: SelectedOptions): SelectedOptions =>
  mapUnits(selection, (units) => units.filter(isInStock));

type CountedValue = Pick<
  MenuItemOptionValue,
  'max_available_qty' | 'usage_quantity_in_cart' | 'selected_quantity'
>;

/** For how many dishes the value's stock lasts, perhaps a fraction; Infinity without a limit. */
export function getDishLimit(value: CountedValue): number {
  if (value.max_available_qty == null) return Infinity;
  const unitsLeft = Math.max(value.max_available_qty - (value.usage_quantity_in_cart ?? 0), 0);
  return unitsLeft / (value.selected_quantity || 1);
}

/** The smallest of the limits; null when there is none. */
export function lowestLimit(limits: readonly Quantity[]): number | null {
  const lowest = Math.min(...limits.map((limit) => limit ?? Infinity));
  return lowest === Infinity ? null : lowest;
}

function getLowStockWarning(name: string, limit: number): string {
  const dishes = Math.floor(limit);
  const advice =
    dishes === 0
      ? PromptConfig.NO_MORE_DISHES_WITH_ITEM
      : `You can only add ${dishes} ${dishes > 1 ? 'dishes' : 'dish'} with this item.`;
  return `We are running low on the ${name}. ${advice}`;
}

export interface LowStock {
  /** The most dishes that the scarcest value allows. */
  limit: number;
  warning: string;
}

/** Null while every chosen value lasts for more dishes than the quantity. */
export function getLowStock(selection: SelectedOptions, quantity: number): LowStock | null {
  const values = getAllUnits(toCountedForm(getAllSelectedValuesWithoutSoldOut(selection)));
  const lowValues = values.filter((value) => getDishLimit(value) <= quantity);
  const [first] = lowValues;
  if (!first) return null;
  const limit = Math.min(...lowValues.map(getDishLimit));
  const warning =
    lowValues.length === 1
      ? getLowStockWarning(first.name, limit)
      : 'We are running low on several items in this dish. You can only add a limited quantity to your order.';
  return { limit, warning };
}

/** The short form has room for two ingredients, and is empty for more. */
export function getIngredientsOOS(
  ingredients: Maybe<readonly Pick<OutOfStockIngredient, 'item_name'>[]>,
  isLongForm = false,
): string {
  const names = (ingredients ?? []).map(({ item_name }) => item_name);
  if (names.length === 0) return '';
  if (isLongForm) return `${names.join(', ')} unavailable`;
  return names.length > 2 ? '' : names.join(' and ');
}

type Ingredients = Maybe<readonly Pick<OutOfStockIngredient, 'item_number'>[]>;

export const getIngredientOOSIds = (ingredients: Ingredients): string[] => [
  ...new Set(ingredients?.map(({ item_number }) => item_number)),
];

export const getIngredientOOSIdsString = (ingredients: Ingredients): string =>
  getIngredientOOSIds(ingredients).join(', ');

export const ItemStockUtil = {
  showItemStock,

  /** Also true when the cart holds all that is left. */
  isItemSoldOut(max: Quantity, inCart: Quantity, wanted: Quantity): boolean {
    if (max == null || inCart == null || wanted == null) return false;
    return max <= 0 || max - inCart <= 0;
  },
};

export const InventoryUtil = {
  /** Analytics reports a missing quantity as sold out; only null means no limit. */
  isSoldOut: (quantity: number | null = 0): boolean => isItemSoldOut(quantity),
};
