/*
 * Makes cart lines from priced dishes and reviews them later. A line keeps its options in the form
 * that `priceDish` accepts, so `pricedDishOf` can price it again from the line alone.
 * `reviewDishLine` uses that to find out whether the menu still allows the choice, and then
 * whether the stock covers the quantity.
 */
import { randomUUID } from 'node:crypto';
import { ErrorCode } from '@/service/ErrorCode';
import { MenuItemSubTypeView } from '@/shared/vocabulary/item';
import { BackendError } from '../../BackendError';
import type { Backend } from '../../index';
import {
  describeChoices,
  priceChoices,
  type PricedDish,
  priceDish,
  selectionOf,
  usualChoicesOf,
} from '../menu/dishLine';
import type { MenuDish } from '../menu/menu';
import { shortageOf, type Usage } from '../menu/stock';
import type { CartLine, LineReview } from './lines';

/**
 * A variation "Large" with choices described as "no onions" gives the one text "Large, no onions".
 * A dish with neither gets an empty list rather than an empty text. An option without a parent
 * gets null.
 */
export const dishLineOf = (
  { id, restaurant, dish, choices, variation, unitCents }: PricedDish,
  quantity: number,
): CartLine => ({
  id: randomUUID(),
  restaurant,
  itemId: id,
  name: dish.name,
  recipe: dish.recipe,
  quantity,
  upsellQuantity: 0,
  unitPrice: unitCents,
  isAlcohol: dish.subType === MenuItemSubTypeView.ALCOHOLIC_BEVERAGE,
  options: selectionOf(choices).map(({ option_id, option_values }) => ({
    option_id,
    option_values,
    parent_option_value_id: choices.find(({ option }) => option.id === option_id)?.option.parent ?? null,
  })),
  variationId: variation?.id,
  descriptions:
    variation || choices.length > 0
      ? [[variation?.name, describeChoices(choices)].filter(Boolean).join(', ')]
      : [],
});

/** A line with the dish's usual options, for sample data. */
export const usualLineOf = (item: MenuDish, quantity = 1): CartLine =>
  dishLineOf(priceChoices(item, usualChoicesOf(item.dish)), quantity);

export const pricedDishOf = (
  backend: Backend,
  { itemId, options, variationId }: Pick<CartLine, 'itemId' | 'options' | 'variationId'>,
) => priceDish(backend, { menu_item_id: itemId, options, variation_id: variationId });

/** Compares a dish's line with the menu and with the stock that is left after `used`. */
export function reviewDishLine(backend: Backend, line: CartLine, used: Usage): LineReview {
  try {
    // Throws when the dish or its options can't be ordered any more; the catch below turns that
    // into a problem of the line.
    const priced = pricedDishOf(backend, line);
    const shortage = shortageOf(backend, priced, line.quantity, used);
    if (!shortage) return { line };
    const { value, portions } = shortage;
    // A short option is reported, but `correctedLineOf` leaves the line's quantity alone. For 3
    // units with 2 portions of the option, the problem is `OPTION_LIMIT_QUANTITY` and the line
    // stays at 3.
    if (value) {
      const problem = portions === 0 ? 'OPTION_NOT_AVAILABLE' : 'OPTION_LIMIT_QUANTITY';
      return { line, problem, portions, shortPart: value };
    }
    // These two problems do change the cart: 0 portions remove the line, and more reduce it to
    // that number.
    return { line, problem: portions === 0 ? 'ITEM_SOLD_OUT' : 'ITEM_LIMIT_QUANTITY', portions };
  } catch (error) {
    if (!(error instanceof BackendError)) throw error;
    // Gone means that the item itself can't be had. Any other `BackendError` is taken as a choice
    // that no longer fits the menu.
    const isGone = error.code === ErrorCode.OFFLINE_ITEM || error.code === ErrorCode.NOT_FOUND;
    return { line, problem: isGone ? 'OFF_THE_MENU' : 'CHANGED' };
  }
}
