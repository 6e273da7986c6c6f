/**
 * Turns amounts, distances and hours into display text, and converts between dollars and whole
 * cents.
 */
export const dollars = (amount: number): string => `$${amount.toFixed(2)}`;

export const miles = (distance: number): string => `${distance.toFixed(1)} mi`;

/** 17 as "5:00 PM"; hours beyond 24 belong to the next morning. */
export const hourText = (hour: number): string => `${hour % 12 || 12}:00 ${hour % 24 < 12 ? 'AM' : 'PM'}`;

/**
 * Rounding is needed because 0.29 * 100 comes out slightly below 29 in floating point.
 */
export const toCents = (amount: number): number => Math.round(amount * 100);

export const toDollars = (cents: number): number => cents / 100;

/** 1250 as "$12.50". */
export const priceText = (cents: number): string => dollars(toDollars(cents));
