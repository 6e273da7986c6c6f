import type { Food } from './foods';

/** The URL of a dish's image: one food in front, and up to two behind it. */
export const imageUrl = (backendAddress: string, ...dish: readonly [Food, Food?, Food?]): string =>
  `${backendAddress}/images/${dish.filter(Boolean).join('-')}/origin.webp`;
