import { scale } from '@/shared/scale';

interface Bar {
  /** How far the bar can scroll. */
  limit: number;
  isMarketPlace?: boolean;
}

/** The scroll offset that shows the tab at `x`. */
export function tabOffset(x: number, { limit, isMarketPlace }: Bar): number {
  if (x < 0) return 0;
  if (x > limit) return limit;
  return isMarketPlace ? x + scale(30) : x;
}
