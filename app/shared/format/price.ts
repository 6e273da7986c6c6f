import type { Maybe } from './Maybe';

/** `fixed` false leaves the cents off a whole amount. */
export function formatPrice(amount: number, withPlus = true, fixed = true, spaceAfterPlus = true): string {
  const plus = spaceAfterPlus ? '+ ' : '+';
  const digits = fixed || !Number.isInteger(amount) ? amount.toFixed(2) : String(amount);
  return `${withPlus ? plus : ''}$${digits}`;
}

/** A discount such as -$2.50 gives 2.5, without its sign. A text without a number gives NaN. */
export function formatPriceToNumber(text: Maybe<string>, decimals = 2): number {
  if (!text) return 0;
  const amount = text.slice(signsBefore(text)).replace(/(\d),(?=\d)/g, '$1');
  return Number(Number.parseFloat(amount).toFixed(decimals));
}

function signsBefore(price: string): number {
  if (price.includes('-')) return 2;
  return price.includes('$') ? 1 : 0;
}

export function formatPriceRating(level: number): string {
  return '$'.repeat(level);
}

export function formatFilterPrice(levels: readonly number[], emptyText: string, spaced = false): string {
  return levels.length === 0 ? emptyText : levels.map(formatPriceRating).join(spaced ? ', ' : ',');
}

export function formatRestaurantRating(rating: number): string {
  return rating === 10 ? '10' : rating.toFixed(1);
}
