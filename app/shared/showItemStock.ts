import type { Maybe } from './format/Maybe';

type Quantity = Maybe<number>;

/** The stock text beside a dish; empty while more is left than is wanted. */
export function showItemStock(
  max: Quantity,
  inCart: Quantity,
  wanted: Quantity,
  saysRemaining = false,
): string {
  if (max == null || inCart == null || wanted == null) return '';
  if (max <= 0) return 'Sold Out';
  const left = max - inCart;
  if (wanted < left) return '';
  if (left > 0) return `Only ${left} left!`;
  return saysRemaining ? 'None remaining' : 'None left';
}
