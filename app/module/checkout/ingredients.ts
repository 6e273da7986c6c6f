import { storage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import type { OutOfStockIngredient } from '@/service/api/records/dish';
import type { Maybe } from '@/shared/format/Maybe';
import { isDish, itemsOf, type OrderItem } from './CheckoutUtil';
import type { CheckoutDataRecord } from './type';

/** By the id of the cart line. A bundle's list is empty. */
type Shortages = Record<string, OutOfStockIngredient[]>;

export const missingIngredientsOf = (item: OrderItem): OutOfStockIngredient[] =>
  (isDish(item) ? [item] : (item.choice_values ?? [])).flatMap((dish) => dish.oos_ingredient_items ?? []);

/** The lines for which an ingredient has run out. */
export function shortagesOf(summary: Maybe<CheckoutDataRecord>): Shortages {
  const shortages: Shortages = {};
  for (const item of itemsOf(...(summary?.cart_restaurants ?? []))) {
    const missing = missingIngredientsOf(item);
    if (missing.length > 0) shortages[item.id] = isDish(item) ? missing : [];
  }
  return shortages;
}

/** A shortage is announced once until the next order, also across restarts. */
export const announcedShortages = {
  read: (): Shortages => storage.getObject<Shortages>(StorageKey.CHECKOUT_INGREDIENT_OOS_SHOWN) ?? {},
  write: (shortages: Shortages): void =>
    storage.setObject(StorageKey.CHECKOUT_INGREDIENT_OOS_SHOWN, shortages),
};
