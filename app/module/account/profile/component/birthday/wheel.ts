import { scale } from '@/shared/scale';

export const MIDDLE_ROW = scale(40);
export const SIDE_ROW = scale(30);
/** How many rows show above the selected one, and below it. */
export const SIDE_ROWS = 3;
export const SIDE_WINDOW = SIDE_ROWS * SIDE_ROW;

const clamp = (value: number, count: number) => Math.min(Math.max(value, 0), count - 1);

/** Where a drag has brought the wheel, in rows. A drag downwards leads to earlier rows. */
export const draggedPosition = (index: number, distance: number, count: number): number =>
  clamp(index - distance / MIDDLE_ROW, count);

/** The row at `y` below the wheel's top edge; the selected one where there is none. */
export function rowAt(index: number, y: number, count: number): number {
  const belowMiddle = y - SIDE_WINDOW - MIDDLE_ROW;
  let row = index;
  if (y < SIDE_WINDOW) row = index - SIDE_ROWS + Math.floor(y / SIDE_ROW);
  if (belowMiddle >= 0) row = index + 1 + Math.floor(belowMiddle / SIDE_ROW);
  return row === clamp(row, count) ? row : index;
}
