/*
 * Turns animation shapes into finished SVG images. Shapes go through still one by one and their
 * markup is joined in argument order, so a later shape covers an earlier one and markup added by
 * withMarkup lies on top of them all. The remaining helpers only build shapes and have to be
 * passed to scene before anything is rendered.
 */
import { blend, box, circle, filled, group, lined, path, type Shape } from '@/resources/animations/lottie';
import type { SvgImage } from './drawing';
import { still } from './still';

/** An image built from the same shapes as the animations. */
export const scene = (width: number, height: number, ...shapes: readonly Shape[]): SvgImage => ({
  width,
  height,
  body: shapes.map(still).join(''),
});

/** Lays markup over an image. */
export const withMarkup = (image: SvgImage, markup: string): SvgImage => ({
  ...image,
  body: image.body + markup,
});

/**
 * Both gradient points have x 0, so the colour changes only downwards: from at the top edge, to at
 * the bottom.
 */
export const wall = (width: number, height: number, from: string, to: string) =>
  filled(blend([0, 0], [0, height], from, to), box(0, 0, width, height));

export const disc = (side: number, color: string) => filled(color, circle(side / 2, side / 2, side));

/** A hill whose foot lies on y. */
export const hill = (x: number, y: number, width: number, height: number, color: string) =>
  filled(
    color,
    ...path(
      `M${x - width / 2} ${y}C${x - width / 4} ${y - height} ${x + width / 4} ${y - height} ${x + width / 2} ${y}Z`,
    ),
  );

/**
 * Grows upwards, as y is negative above the foot. The leaf heights in sprig, down to the tip leaf
 * at -74, are chosen for this length of 78 and have to change with it.
 */
const twig = path('M0 0C2 -26 -2 -52 0 -78');
/**
 * Starts and ends at 0, 0, so a leaf stays attached to the twig however sprig turns or mirrors it.
 */
const blade = path('M0 0C12 -6 14 -20 8 -30C-2 -26 -6 -12 0 0Z');

/** A twig with leaves, its foot at 0, 0. */
export const sprig = (x: number, y: number, turn: number, size: number, color: string) =>
  group(
    { at: [x, y], turn, size },
    lined(color, 2.4, ...twig),
    ...[-14, -34, -54].flatMap((height) => [
      group({ at: [0, height], turn: 24 }, filled(color, ...blade)),
      group({ at: [0, height - 6], turn: -24, size: [-1, 1] }, filled(color, ...blade)),
    ]),
    group({ at: [0, -74], turn: -14, size: 1.1 }, filled(color, ...blade)),
  );
