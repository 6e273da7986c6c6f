import { roundToNearestPixel, windowSize } from '@/platform/window';

const DESIGN_WIDTH = 375;

// Read once: sizes computed while files load and sizes computed later must fit together.
const { width: windowWidth } = windowSize();

/** Scales a length designed for a window 375 units wide to this window. A hairline of 1 stays one unit. */
export function scale(size: number, floor?: boolean): number;
export function scale(size: number | undefined, floor?: boolean): number | undefined;
export function scale(size: number | undefined, floor = false): number | undefined {
  if (!size) return size;
  if (size === 1) return roundToNearestPixel(1);
  const scaled = (windowWidth / DESIGN_WIDTH) * size;
  return roundToNearestPixel(floor ? Math.floor(scaled) : scaled);
}
