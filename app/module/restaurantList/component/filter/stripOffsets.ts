import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';
import { ITEM_MARGIN, ITEM_WIDTH } from './cuisineItemStyles';

/** Wider than an item with its margin: centring and analytics count in these steps. */
const CUISINE_ITEM_STEP = scale(80);

const { width: windowWidth, padding } = CommonStyles;

/** Where the strip shows the cuisine in the middle; a later one must not slide out at the left edge. */
export function offsetOfCuisine(index: number): number {
  const centred = index * CUISINE_ITEM_STEP - (windowWidth - padding - CUISINE_ITEM_STEP) / 2;
  return Math.max(0, Math.min(centred, index * (ITEM_WIDTH + ITEM_MARGIN)));
}

/** The index of the last cuisine visible at this offset. */
export const reachedCuisine = (offset: number, count: number): number =>
  Math.min(Math.floor((Math.max(offset, 0) + windowWidth - padding) / CUISINE_ITEM_STEP), count - 1);
