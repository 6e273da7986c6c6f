import { pixelRatio } from '@/platform/window';
import { scale } from '@/shared/scale';

/** Width and height in design units, such as "50x50". */
export type SizeText = `${number}x${number}`;

export interface BaseSize {
  /** Of the frame, in layout units. */
  width: number;
  height: number;
  /** The pixels to ask the image server for. */
  fitSize: string;
  /** The same for a thumbnail. */
  thumbSize: string;
}

/** Denser screens get no larger images than this. */
const HIGHEST_RATIO = 2;
const THUMBNAIL_SHARE = 1 / 16;

/** The size at which an image is shown and fetched. Prefetching must request the same size to hit the cache. */
export function getBaseSize(size: SizeText, isFixSize = false, showFullImage = false): BaseSize {
  const design = size.split('x').map((length) => parseInt(length, 10));
  const [width = 0, height = 0] = design.map((length) => scale(length));
  const ratio = Math.min(pixelRatio(), HIGHEST_RATIO);

  const pixels = (share: number) => {
    const lengths = isFixSize ? design : [width, height];
    const text = lengths.map((length) => Math.floor(length * ratio * share)).join('x');
    return showFullImage ? `${text}%5E` : text;
  };
  return { width, height, fitSize: pixels(1), thumbSize: pixels(THUMBNAIL_SHARE) };
}
