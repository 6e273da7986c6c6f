/*
 * Turns a priced bundle into a cart line and later checks that line against the menu and stock
 * again. A review feeds the line's own choices back through `picksIn` into `priceBundle`, so a
 * line must hold enough to be priced anew. The outcome is a `LineReview`: either a stock shortage
 * or, when pricing throws, a menu problem.
 */
import { randomUUID } from 'node:crypto';
import type { CartBundleChoice } from '@/module/bundle_detail/type';
import { ErrorCode } from '@/service/ErrorCode';
import { MenuItemSubTypeView } from '@/shared/vocabulary/item';
import { BackendError } from '../../BackendError';
import type { Backend } from '../../index';
import {
  describePick,
  picksByChoice,
  priceBundle,
  type PricedBundle,
  type RequestedPick,
  shortPickOf,
} from '../menu/bundleLine';
import { selectionOf } from '../menu/dishLine';
import type { Usage } from '../menu/stock';
import type { CartLine, LineReview } from './lines';

/**
 * A dish line has no choices and gives no picks. Each value keeps its fields and gets its
 * `choice_value_id` as `id` too.
 */
export const picksIn = (choices: readonly CartBundleChoice[] = []): RequestedPick[] =>
  choices.flatMap(({ values }) => values.map((value) => ({ ...value, id: value.choice_value_id })));

/** Unlike a request, the line counts all units of a preset dish. */
export const bundleLineOf = (item: PricedBundle): CartLine => ({
  id: randomUUID(),
  restaurant: item.restaurant,
  itemId: item.id,
  name: item.bundle.name,
  recipe: item.bundle.recipe,
  quantity: 1,
  upsellQuantity: 0,
  unitPrice: item.unitCents,
  isAlcohol: item.picks.some(({ priced }) => priced.dish.subType === MenuItemSubTypeView.ALCOHOLIC_BEVERAGE),
  options: [],
  descriptions: item.picks.map(describePick),
  choices: picksByChoice(item).map(({ choice_id, picks }) => ({
    choice_id,
    values: picks.map(({ offer, priced, units }) => ({
      choice_value_id: offer.id,
      menu_item_id: priced.id,
      quantity: units,
      options: selectionOf(priced.choices).map(({ option_value_ids, ...option }) => ({
        ...option,
        option_value: option_value_ids,
      })),
    })),
  })),
});

/** Compares a bundle's line with the menu and with the stock that is left after `used`. */
export function reviewBundleLine(backend: Backend, line: CartLine, used: Usage): LineReview {
  try {
    const short = shortPickOf(backend, priceBundle(backend, line.itemId, picksIn(line.choices)), used);
    // No short pick means that the line can stay as it is, so no problem is set.
    if (!short) return { line };
    const { pick, value: shortValue, portions } = short;
    const found = { line, portions, shortPart: { id: pick.offer.id, name: pick.offer.dishName }, shortValue };
    // `shortValue` is set when an option of the dish is short rather than the dish itself. With 0
    // portions the option is out; with 2 it only limits the quantity.
    if (shortValue) {
      return {
        ...found,
        problem: portions === 0 ? 'CHOICE_OPTION_NOT_AVAILABLE' : 'CHOICE_OPTION_LIMIT_QUANTITY',
      };
    }
    // A short dish whose offer has `units` makes the whole bundle sold out, even if some portions
    // are left. `correctedLineOf` then drops the line.
    if (pick.offer.units) return { line, problem: 'ITEM_SOLD_OUT' };
    return { ...found, problem: portions === 0 ? 'CHOICE_NOT_AVAILABLE' : 'CHOICE_LIMIT_QUANTITY' };
  } catch (error) {
    // Only a `BackendError` says something about the line; other errors must surface.
    if (!(error instanceof BackendError)) throw error;
    const isGone = error.code === ErrorCode.OFFLINE_ITEM || error.code === ErrorCode.NOT_FOUND;
    return { line, problem: isGone ? 'OFF_THE_MENU' : 'CHANGED' };
  }
}
