/*
 * Gives the rest of the cart code one view of its entries, whether they hold a menu item or a
 * bundle. Entries are unwrapped to lines, per restaurant and then per cart, and a type guard picks
 * the right fields for names, ids and ingredients.
 */
import type { OutOfStockIngredient } from '@/service/api/records/dish';
import type { Maybe } from '@/shared/format/Maybe';
import type {
  CartDataRecord,
  CartItemRecord,
  CartLineRecord,
  CartMenuItemRecord,
  CartRestaurantRecord,
} from './type';

/**
 * Tests for the key, not its value, so a bundle record must never carry menu_item_id.
 */
export const isMenuLine = (line: CartLineRecord): line is CartMenuItemRecord => 'menu_item_id' in line;

export const lineOf = ({ menu_item, bundle_item }: CartItemRecord): CartLineRecord | undefined =>
  menu_item ?? bundle_item ?? undefined;

/**
 * An entry with neither a dish nor a bundle is skipped, and a missing list gives an empty one.
 */
export const linesOf = ({
  cart_items,
}: {
  cart_items?: Maybe<CartRestaurantRecord['cart_items']>;
}): CartLineRecord[] => (cart_items ?? []).flatMap((entry) => lineOf(entry) ?? []);

export const allLinesOf = (cart: Maybe<CartDataRecord>): CartLineRecord[] =>
  cart?.cart_restaurants.flatMap(linesOf) ?? [];

export const nameOf = (line: CartLineRecord): string =>
  isMenuLine(line) ? line.menu_item_name : line.bundle_item_name;

/** The id of the dish or bundle, not of the line. */
export const itemIdOf = (line: CartLineRecord): string =>
  isMenuLine(line) ? line.menu_item_id : line.bundle_item_id;

/** The missing ingredients of each dish on the line. */
export const ingredientListsOf = (line: CartLineRecord): OutOfStockIngredient[][] =>
  (isMenuLine(line) ? [line] : (line.choice_values ?? [])).map((dish) => dish.oos_ingredient_items ?? []);
