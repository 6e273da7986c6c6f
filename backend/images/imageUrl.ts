import type { Food } from './foods';

/** The address of a dish's image: the food in front, and up to two that stand behind it. */
export const imageUrl = (backendAddress: string, ...dish: readonly [Food, Food?, Food?]): string =>
  `${backendAddress}/images/${dish.filter(Boolean).join('-')}/origin.webp`;
