import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';
import { CARD_SIZE } from '../common/styles';

export const CARD_GAP = scale(16);

/** How far before its resting place a design already counts as chosen. */
const TOLERANCE = 50;

/** Entry k is the offset at which design k + 1 rests; the last design rests at the list's end. */
export function snapOffsetsOf(count: number): number[] {
  const side = scale((CommonStyles.width - CARD_SIZE.width - 2 * CARD_GAP) / 2);
  const first = CommonStyles.padding + CARD_SIZE.width - side;
  const step = CARD_SIZE.width + CARD_GAP;
  return Array.from({ length: count }, (_, index) =>
    index > 0 && index === count - 2 ? step * (count - 3) + 2 * first : step * index + first,
  );
}

/** Gives -1 when the list is pulled beyond its end. */
export const designAt = (offset: number, snapOffsets: readonly number[]): number =>
  snapOffsets.findIndex((entry) => entry - TOLERANCE > offset);
