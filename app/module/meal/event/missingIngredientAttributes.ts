import type { OutOfStockIngredient } from '@/service/api/records/dish';
import type { Maybe } from '@/shared/format/Maybe';
import { BundleUtil, type DishGroup } from '../rules/BundleUtil';
import { getIngredientOOSIdsString, isItemSoldOut } from '../rules/stock';

interface ListedItem {
  max_available_qty?: Maybe<number>;
  choices?: Maybe<readonly DishGroup[]>;
  oos_ingredient_items?: Maybe<readonly OutOfStockIngredient[]>;
}

/** The ingredients that a tapped dish or bundle lacks today. Nothing for one that is sold out as a whole. */
export function missingIngredientAttributes(item: ListedItem, isBundle: boolean) {
  const ids = isBundle
    ? BundleUtil.getBundleIngredientOOSIds(item.choices)
    : getIngredientOOSIdsString(item.oos_ingredient_items);
  return { Ingredient_OOS_IDs: ids && !isItemSoldOut(item.max_available_qty) ? ids : undefined };
}
