/*
 * Reviews cart lines and turns each review into a corrected line and into the record that the app
 * shows. `reviewLines` comes first; its results go to `correctedLineOf` for the cart and to
 * `cartItemRecordOf` for the page. The records keep the quantity asked for but price the corrected
 * one, so both uses must agree on `correctedLineOf`.
 */
import type { CartBundleItemRecord, CartItemRecord, CartMenuItemRecord } from '@/module/cart/shopCart/type';
import { CartItemStatusView, InventoryStatusView, ItemTypeView } from '@/shared/vocabulary/item';
import type { Backend } from '../../index';
import { priceText, toDollars } from '../formatting';
import { badgesOf, commonFieldsOf } from '../menu/dishSummary';
import { lookUpDish } from '../menu/menu';
import { reviewBundleLine } from './bundleLines';
import { reviewDishLine } from './dishLines';
import { type CartLine, isBundle, type LineReview, usageIn } from './lines';

const { ELIGIBLE, INELIGIBLE, UNAVAILABLE } = CartItemStatusView;

/** Earlier lines have the first claim on the stock. */
export const reviewLines = (backend: Backend, lines: readonly CartLine[]): LineReview[] =>
  lines.map((line, at) => {
    // A line counts as a bundle as soon as it has `choices`, even an empty list.
    const review = isBundle(line) ? reviewBundleLine : reviewDishLine;
    // With 5 in stock and lines of 3 and 4, the first passes; the second sees 3 used and gets 2
    // portions. Changing the order of the lines thus changes which one is short.
    return review(backend, line, usageIn(lines.slice(0, at)));
  });

/** The line as it stays in the cart: none when it is sold out, fewer units when it runs low. */
export function correctedLineOf({ line, problem, portions = 0 }: LineReview): CartLine[] {
  // Other problems, such as a short option or `CHANGED`, keep the line as it is, since they
  // concern what was chosen.
  if (problem === 'OFF_THE_MENU' || problem === 'ITEM_SOLD_OUT') return [];
  // The upsell units can't exceed the quantity: 5 units with 4 from upsells, cut to 3 portions,
  // become 3 and 3.
  return problem === 'ITEM_LIMIT_QUANTITY'
    ? [{ ...line, quantity: portions, upsellQuantity: Math.min(line.upsellQuantity, portions) }]
    : [line];
}

function stockMessageOf({ portions, shortPart, shortValue }: LineReview): string | null {
  // Names the most exact part that is known: a short option of a bundle's dish goes before the
  // dish.
  if (shortPart) return `${(shortValue ?? shortPart).name} is ${portions ? 'running low' : 'sold out'}`;
  // Null for 0 portions as well as for none given, so a sold-out line is told only by its status.
  return portions ? `Only ${portions} left` : null;
}

function stateOf({ problem }: LineReview) {
  const { SUFFICIENT } = InventoryStatusView;
  if (problem === 'OFF_THE_MENU') return { status: UNAVAILABLE, inventory_status: SUFFICIENT };
  if (problem === 'CHANGED') return { status: INELIGIBLE, inventory_status: SUFFICIENT };
  // A stock problem leaves the line eligible and shows in `inventory_status` alone. The two menu
  // problems above work the other way round, as they aren't inventory statuses.
  return { status: ELIGIBLE, inventory_status: problem ?? SUFFICIENT };
}

function lineFieldsOf(review: LineReview) {
  const { line, portions } = review;
  // When the correction drops the line, the default takes the quantity asked for, so a sold-out
  // line still shows a price.
  const [{ quantity } = line] = correctedLineOf(review);
  // For 5 units at 800 cents with 3 portions, `quantity` is 5, `new_quantity` is 3 and the
  // subtotal is that of 2400 cents. Zero portions stay 0 in `new_quantity`; only a missing number
  // becomes null.
  return {
    ...stateOf(review),
    id: line.id,
    brand_item_id: `brand-${line.itemId}`,
    quantity: line.quantity,
    new_quantity: portions ?? null,
    base_price: toDollars(line.unitPrice),
    subtotal: priceText(line.unitPrice * quantity),
    inventory_insufficient_error_msg: stockMessageOf(review),
  };
}

const missingIngredientsIn = (backend: Backend, dishId: string | undefined) => {
  const item = lookUpDish(backend, dishId ?? '');
  // A dish that can't be found, or a missing id, gives an empty list instead of an error.
  return item ? commonFieldsOf(backend, item).oos_ingredient_items : [];
};

function menuItemRecordOf(backend: Backend, review: LineReview, address: string): CartMenuItemRecord {
  const { line, shortPart } = review;
  const item = lookUpDish(backend, line.itemId);
  const common = item && commonFieldsOf(backend, item);
  // The order of the spreads matters. The fixed values serve a dish that isn't found in the menu,
  // the menu's fields replace them, and the line's own status and price come last. Name and
  // description are taken from the line, so they show even without the menu's dish.
  return {
    menu_item_type: 'MENU_ITEM',
    sub_type: line.isAlcohol ? 'ALCOHOLIC_BEVERAGE' : 'FOOD',
    global_menu_item_id: null,
    classification_level_2_name: null,
    is_byo_menu_item: false,
    has_preset_customizations: false,
    oos_ingredient_items: [],
    ...common,
    ...(item && badgesOf(item.dish, address)),
    ...lineFieldsOf(review),
    menu_item_id: line.itemId,
    menu_item_name: line.name,
    option_value_description: line.descriptions.join('\n'),
    inventory_available_quantity: common?.max_available_qty,
    inventory_insufficient_option_value_id: shortPart?.id,
    inventory_insufficient_option_value_name: shortPart?.name,
  };
}

function bundleItemRecordOf(backend: Backend, review: LineReview): CartBundleItemRecord {
  const { line, shortPart, shortValue, portions } = review;
  // Text and dish are paired by position below, so `descriptions` must follow the order of the
  // choice values laid end to end.
  const dishes = line.choices?.flatMap(({ values }) => values) ?? [];
  return {
    ...lineFieldsOf(review),
    bundle_item_id: line.itemId,
    bundle_item_name: line.name,
    has_alcohol_item: line.isAlcohol,
    choice_values: line.descriptions.map((description, at) => ({
      description,
      oos_ingredient_items: missingIngredientsIn(backend, dishes[at]?.menu_item_id),
    })),
    inventory_insufficient_choice_value_id: shortPart?.id,
    inventory_insufficient_choice_value_name: shortPart?.name,
    inventory_insufficient_choice_value_quantity: portions,
    inventory_insufficient_choice_value_option_value_id: shortValue?.id,
    inventory_insufficient_choice_value_option_value_name: shortValue?.name,
  };
}

export const cartItemRecordOf = (backend: Backend, review: LineReview, address: string): CartItemRecord =>
  isBundle(review.line)
    ? { type: ItemTypeView.BUNDLE_ITEM, bundle_item: bundleItemRecordOf(backend, review) }
    : { type: ItemTypeView.MENU_ITEM, menu_item: menuItemRecordOf(backend, review, address) };
