import type { Food } from './foods';

/** The address of a dish's picture: the food in front, and up to two that stand behind it. */
export const pictureAddress = (backendAddress: string, ...dish: readonly [Food, Food?, Food?]): string =>
  `${backendAddress}/pictures/${dish.filter(Boolean).join('-')}/origin.webp`;
