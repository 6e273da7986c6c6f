/*
 * Finds the lines of a cart that have a stock problem, words the message about them, and corrects
 * a draft of the cart. A line yields at most one issue, which carries the line together with its
 * restaurant and cart. The wording depends on whether the issues are all sold-out or low lines or
 * some need a decision. The correction is a separate step that works from a list of lines and
 * matches them to the draft by id.
 */
import { GlobalUtil } from '@/shared/GlobalUtil';
import { PromptConfig } from '@/shared/PromptConfig';
import { CartItemStatusView, InventoryStatusView } from '@/shared/vocabulary';
import { allLinesOf, lineOf, linesOf, nameOf } from './lines';
import { ShopCartUtil } from './ShopCartUtil';
import type { CartDataRecord, CartLineRecord, PlacedLine } from './type';

type IssueKind = 'soldOut' | 'runningLow' | 'option' | 'bundleOption' | 'changed';

export interface Issue extends PlacedLine {
  kind: IssueKind;
}

/**
 * The keys are plain strings, so any status can be looked up; one that isn't listed means no
 * shortage. Choices that are short in a bundle count as option too, and bundleOption is for the
 * options of such a choice.
 */
const SHORTAGES = new Map<string, IssueKind>([
  [InventoryStatusView.ITEM_SOLD_OUT, 'soldOut'],
  [InventoryStatusView.ITEM_LIMIT_QUANTITY, 'runningLow'],
  [InventoryStatusView.CHOICE_NOT_AVAILABLE, 'option'],
  [InventoryStatusView.OPTION_NOT_AVAILABLE, 'option'],
  [InventoryStatusView.CHOICE_LIMIT_QUANTITY, 'option'],
  [InventoryStatusView.OPTION_LIMIT_QUANTITY, 'option'],
  [InventoryStatusView.CHOICE_OPTION_NOT_AVAILABLE, 'bundleOption'],
  [InventoryStatusView.CHOICE_OPTION_LIMIT_QUANTITY, 'bundleOption'],
]);

/**
 * Looks at the stock alone: an UNAVAILABLE line with sufficient stock isn't short here, though
 * issueKindOf calls it sold out.
 */
export const isShort = ({ inventory_status }: CartLineRecord): boolean => SHORTAGES.has(inventory_status);

/** The kitchen changed the dish, so the customer must confirm the selection. */
export const needsConfirming = ({ status, inventory_status }: CartLineRecord): boolean =>
  status === CartItemStatusView.INELIGIBLE && inventory_status === InventoryStatusView.SUFFICIENT;

/**
 * The order of the checks sets the priority. UNAVAILABLE beats any stock status, and a shortage
 * beats INELIGIBLE: an ineligible line with ITEM_LIMIT_QUANTITY is runningLow, and only without a
 * shortage is it changed.
 */
function issueKindOf({ status, inventory_status }: CartLineRecord): IssueKind | undefined {
  if (status === CartItemStatusView.UNAVAILABLE) return 'soldOut';
  return (
    SHORTAGES.get(inventory_status) ?? (status === CartItemStatusView.INELIGIBLE ? 'changed' : undefined)
  );
}

export const placedLinesOf = (cart: CartDataRecord): PlacedLine[] =>
  cart.cart_restaurants.flatMap((restaurant) =>
    linesOf(restaurant).map((line) => ({ line, restaurant, cart })),
  );

export const issuesOf = (cart: CartDataRecord): Issue[] =>
  placedLinesOf(cart).flatMap((placed) => {
    const kind = issueKindOf(placed.line);
    return kind ? [{ ...placed, kind }] : [];
  });

/** The backend corrects these by itself; the others need the customer's decision. */
const isCorrected = ({ kind }: Issue): boolean => kind === 'soldOut' || kind === 'runningLow';

/** The message about sold-out and low lines; undefined when there are none. */
export function stockMessageFor(issues: readonly Issue[]): string | undefined {
  const [first, second] = issues;
  if (!first || !issues.some(isCorrected)) return undefined;
  // At least one issue is corrected and at least one isn't, so the text asks the customer to act.
  if (!issues.every(isCorrected)) {
    return 'Some dishes are sold out or running low. Please modify these dishes or remove them from your order.';
  }
  if (second) {
    // The first issue can speak for the rest, since issuesOf gives all its issues the same cart.
    return GlobalUtil.checkIsMP(first.cart.brand_category)
      ? PromptConfig.DISHES_SOLD_OUT
      : 'Some dishes are sold out or running low and will be removed from your order.';
  }
  return first.kind === 'soldOut'
    ? `The ${nameOf(first.line)} sold out and will be removed from your order.`
    : `The ${nameOf(first.line)} are running low. We will update the quantity in your order.`;
}

/** Edits a draft of the cart: drops those of the lines that are sold out, and lowers those that are running low. */
export function correctLines(cart: CartDataRecord, lines: readonly CartLineRecord[]): void {
  // The given lines decide what is sold out, not the draft's own state.
  const soldOutIds = new Set(lines.filter(ShopCartUtil.isCartItemSoldOut).map(({ id }) => id));
  for (const restaurant of cart.cart_restaurants) {
    restaurant.cart_items = restaurant.cart_items.filter((entry) => !soldOutIds.has(lineOf(entry)?.id ?? ''));
  }
  // A restaurant that lost its last entry goes too, so none is left with an empty list.
  cart.cart_restaurants = cart.cart_restaurants.filter(({ cart_items }) => cart_items.length > 0);
  // Runs after the removal, so only lines that stay in the cart are lowered.
  for (const held of allLinesOf(cart)) {
    if (
      lines.find(({ id }) => id === held.id)?.inventory_status === InventoryStatusView.ITEM_LIMIT_QUANTITY
    ) {
      // A line with quantity 5 and a new quantity of 2 ends at 2; without a new quantity it keeps
      // its 5.
      held.quantity = held.new_quantity ?? held.quantity;
      held.inventory_insufficient_error_msg = null;
    }
  }
}
