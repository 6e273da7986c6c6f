import { randomUUID } from 'node:crypto';
import type { YKItemAnswers } from '@/module/mealKit/order/type';
import { BackendError } from '../../BackendError';
import type { Product, Variant } from './catalogue';
import { discounted, findItem } from './products';

/** A line of a cart, of a subscriber's week or of an order. */
export interface Line {
  id: string;
  product: Product;
  variant: Variant;
  /** Null for a product that comes in one size. */
  servings: number | null;
  quantity: number;
  /** Given after the delivery. */
  rating?: { stars: number | null; isComplete: boolean; answers?: YKItemAnswers };
}

export interface LineRequest {
  item_id: string;
  selected_servings?: number | null;
  quantity: number;
}

/** Checks the choice, but not whether the product is available. */
export function lineOf({ item_id, selected_servings, quantity }: LineRequest): Line {
  const item = findItem(item_id);
  const servings = selected_servings ?? null;
  const sizes = item.product.canChooseServings ? [2, 4] : [null];
  if (!sizes.some((size) => size === servings) || !Number.isInteger(quantity) || quantity < 1) {
    throw new BackendError('VALIDATION_ERROR', `${quantity} of ${item_id} for ${servings} can't be ordered`);
  }
  return { id: randomUUID(), ...item, servings, quantity };
}

/** How many of the product's own units the line holds: two for a kit for four. */
export const unitsOf = ({ product, servings, quantity }: Line): number =>
  (quantity * (servings ?? product.servings)) / product.servings;

/** The discount is rounded for each unit, as the item page shows it. */
export function centsOf(line: Line, isSubscription: boolean): number {
  const unit = line.product.cents + line.variant.extraCents;
  return unitsOf(line) * (isSubscription ? discounted(unit) : unit);
}

export const subtotalOf = (lines: readonly Line[], isSubscription: boolean): number =>
  lines.reduce((sum, line) => sum + centsOf(line, isSubscription), 0);
