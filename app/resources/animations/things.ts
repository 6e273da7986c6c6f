/*
 * Provides the still drawings that the order scenes place, scale and move as whole groups. Parts
 * are listed from back to front, so their order decides what covers what. Upward is negative y,
 * and a scene only has to put a thing's origin at its ground height to make it stand there.
 */
import { blend, box, circle, filled, group, lined, path } from './lottie';
import { outlines } from './outlines';
import { tones } from './tones';

/** Things that stand on the ground, their feet at the point 0, 0. */

export const shadow = (width: number) =>
  group({ opacity: 0.16 }, filled(tones.ink, circle(0, 0, width, width * 0.11)));

/**
 * The side panel's outer edge ends at -4 instead of 0, which makes it recede behind the front.
 */
export const bag = group(
  {},
  lined(tones.copper, 3.5, ...path('M-16 -92C-16 -112 14 -112 14 -92')),
  filled('#B98F62', ...path('M30 -92L44 -86L44 -4L30 0Z')),
  filled(blend([-36, -92], [30, 0], '#E8C79E', '#D3A878'), ...path('M-38 -92L30 -92L30 0L-38 0Z')),
  filled('#C99C6B', ...path('M-38 -92L30 -92L30 -84L-38 -84Z')),
  group(
    { at: [-4, -42], size: 1.2 },
    filled(tones.green, ...path(outlines.biscuit)),
    filled(tones.white, ...path(outlines.letter)),
  ),
);

/**
 * The centre lies 17 above the ground, half the tyre's width of 34, so the tyre just touches 0.
 */
const wheel = (x: number) =>
  group(
    { at: [x, -17] },
    filled(tones.ink, circle(0, 0, 34)),
    filled('#CFC6BD', circle(0, 0, 19)),
    filled('#8C827A', circle(0, 0, 7)),
  );

/**
 * Uses the scooter's coordinates: the hand at 35, -95 meets the handlebar that scooter draws from
 * 38, -91 to 29, -96. Move them together.
 */
const rider = group(
  {},
  lined('#33505A', 14, ...path('M-14 -74L16 -66L12 -34')),
  lined(tones.ink, 8, ...path('M10 -27L21 -27')),
  filled(
    blend([-20, -120], [10, -70], '#FFB548', '#EE8A1C'),
    ...path('M-24 -68C-27 -92 -18 -116 0 -121C12 -122 16 -112 12 -100L4 -68Z'),
  ),
  lined('#E08317', 10, ...path('M4 -110L16 -94L33 -95')),
  lined('#B87A54', 9, ...path('M4 -122L9 -130')),
  filled('#C98B62', circle(35, -95, 9), circle(13, -134, 21)),
  filled(
    blend([-4, -152], [20, -130], '#1B6B45', tones.green),
    ...path('M-4 -133C-5 -147 4 -154 14 -153C24 -152 29 -144 28 -136L18 -138L8 -132Z'),
  ),
);

/**
 * Wheels and rider come before the body, which therefore hides the tops of the wheels and part of
 * the legs. The lid of the box is 52 wide on a box of 48 and juts out 2 on either side.
 */
export const scooter = group(
  {},
  lined('#6F675F', 5, ...path('M46 -62L54 -18')),
  wheel(-50),
  wheel(55),
  rider,
  filled(
    blend([-70, -60], [-10, -20], '#1B7A4C', tones.green),
    ...path(
      'M-78 -30C-78 -52 -62 -64 -40 -64L-8 -64C-2 -64 0 -60 1 -54C4 -38 10 -30 22 -29L40 -29C40 -22 36 -17 28 -17L-28 -17C-30 -32 -40 -39 -50 -39C-60 -39 -68 -36 -78 -30Z',
    ),
  ),
  lined('#12683F', 9, ...path('M36 -24C46 -34 46 -66 39 -90')),
  filled(
    '#12683F',
    ...path('M34 -24C36 -40 48 -44 60 -41C70 -38 76 -30 77 -22C70 -30 60 -34 50 -31C44 -29 42 -22 40 -18Z'),
  ),
  lined(tones.ink, 5, ...path('M38 -91L29 -96')),
  filled('#FFE495', circle(46, -79, 9, 11)),
  filled(tones.ink, box(-50, -72, 44, 9, 4)),
  lined('#6F675F', 4, ...path('M-84 -66L-46 -66')),
  filled('#0B5A37', box(-92, -115, 48, 48, 5)),
  filled('#17834F', box(-94, -115, 52, 11, 4)),
  group(
    { at: [-68, -85], size: 0.8 },
    filled(tones.white, ...path(outlines.biscuit)),
    filled(tones.green, ...path(outlines.letter)),
  ),
);

/**
 * The dome covers the lower part of the knob. The highlight has a group of its own because its
 * opacity is set there.
 */
export const cloche = group(
  {},
  filled('#B9A994', circle(0, -60, 13)),
  filled(
    blend([-50, -50], [50, 0], '#FFFFFF', '#CFC2B0'),
    ...path('M-52 -6C-52 -36 -28 -56 0 -56C28 -56 52 -36 52 -6Z'),
  ),
  group({ opacity: 0.8 }, lined(tones.white, 5, ...path('M-38 -16C-36 -30 -27 -40 -15 -45'))),
  filled('#A89780', box(-56, -8, 112, 6, 3)),
);

/**
 * The handle starts inside the body, which is drawn later and hides the joint. The rim's top lies
 * 30 above the origin, the height behind which tossed food disappears.
 */
export const pan = group(
  {},
  lined('#4A3B31', 8, ...path('M52 -22L104 -34')),
  filled(
    blend([0, -28], [0, 0], '#3B4643', '#1D2624'),
    ...path('M-58 -26L58 -26C56 -8 46 0 34 0L-34 0C-46 0 -56 -8 -58 -26Z'),
  ),
  filled('#58645F', box(-61, -30, 122, 6, 3)),
);

/**
 * Builds a row of awning flaps centred on x 0, with y as the line where their rounded ends begin.
 */
const scallops = (count: number, width: number, y: number) =>
  Array.from({ length: count }, (_, index) => {
    // With 7 flaps of 20 the first starts at -70 and the last at 50, ending at 70.
    const left = -(count * width) / 2 + index * width;
    // The value low is where the control points lie, not the lowest point drawn: for y -76 it is
    // -63.6, while the curve turns at about -66.7.
    const [right, low] = [left + width, y + width * 0.62];
    const tongue = path(
      `M${left} ${y - 22}L${right} ${y - 22}L${right} ${y}C${right} ${low} ${left} ${low} ${left} ${y}Z`,
    );
    // Even flaps are green, so an odd count gives both ends the same colour.
    return filled(index % 2 ? '#FFE6BF' : tones.leaf, ...tongue);
  });

/**
 * The awning's 7 × 20 equals the 140 of the green board, which is drawn after it and hides its
 * straight upper edge. Change these widths together.
 */
export const shop = group(
  {},
  filled(blend([0, -104], [0, 0], '#FFF6E6', '#EBD8BE'), box(-62, -104, 124, 104, 3)),
  filled('#0B5A37', box(-8, -58, 36, 58, 3)),
  filled('#BFE0D0', box(-3, -53, 26, 30, 2)),
  filled('#FFD76A', circle(22, -18, 4)),
  filled('#0B5A37', box(-50, -58, 34, 32, 3)),
  filled('#FFE9B8', box(-46, -54, 26, 24, 1)),
  filled('#0B5A37', box(36, -58, 18, 32, 3)),
  filled('#FFE9B8', box(39, -54, 12, 24, 1)),
  filled('#CDB89A', box(-66, -4, 132, 4, 2)),
  ...scallops(7, 20, -76),
  filled(tones.green, box(-70, -104, 140, 8, 3)),
  filled(tones.green, circle(0, -112, 44)),
  group(
    { at: [0, -112], size: 1.05 },
    filled(tones.paper, ...path(outlines.biscuit)),
    filled(tones.green, ...path(outlines.letter)),
  ),
);

/**
 * Two panes share one fill, and the gap of 3 between them lets the dark frame show as a bar. The
 * roof line reaches 10 beyond the walls on both sides.
 */
export const home = group(
  {},
  filled('#C98B62', box(28, -132, 14, 30, 1)),
  filled(blend([0, -96], [0, 0], '#FFF6E6', '#EED9BC'), ...path('M-56 0L-56 -80L0 -122L56 -80L56 0Z')),
  lined(tones.green, 11, ...path('M-66 -74L0 -123L66 -74')),
  filled('#0B5A37', box(-46, -58, 36, 34, 3)),
  filled('#FFE9B8', box(-42, -54, 12.5, 26, 1), box(-26.5, -54, 12.5, 26, 1)),
  filled('#D9694A', box(6, -60, 34, 60, 3)),
  filled('#F0B59F', box(12, -53, 22, 16, 2)),
  filled('#FFD76A', circle(33, -28, 4.5)),
  filled('#CDB89A', box(0, -4, 46, 4, 1)),
  filled(tones.herb, circle(-36, -8, 24, 20), circle(-20, -6, 20, 15)),
);
