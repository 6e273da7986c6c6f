/*
 * Draws the props that the still images share, as shapes and not yet as markup. What looks the
 * same everywhere is a constant, and what varies in colour, place or content is a function. Things
 * that stand on the ground rise from y 0 into negative y, while coins, cards, badges and small
 * ornaments are drawn around their middle. Groups list their parts from back to front, so a part
 * hides those before it.
 */
import { blend, box, circle, filled, group, lined, path, type Shape } from '@/resources/animations/lottie';
import { outlines } from '@/resources/animations/outlines';
import { tones } from '@/resources/animations/tones';
import { basil, carrot, tomatoSlice } from './larder';

/** Things of the images that no animation needs, their feet at the point 0, 0. */

export const brand = (
  x: number,
  y: number,
  width: number,
  color: string = tones.green,
  letter: string = tones.white,
) =>
  group(
    { at: [x, y], size: width / 34 },
    filled(color, ...path(outlines.biscuit)),
    filled(letter, ...path(outlines.letter)),
  );

/**
 * Default colour of bloom and also the stripe on mealKitBox, so both change with it.
 */
export const yarrowbyBlue = '#002684';

/**
 * About 21 wide around 0, 0, which is why bloom divides the wanted width by 21. Numbers may follow
 * each other without a space where a minus sign parts them, and one C carries many curves, so path
 * has to read compact SVG data.
 */
const petals = path(
  'M-5.3-9.31C-4.8-9.31-4.31-9.21-3.85-9.02-3.26-10.64-1.72-11.71 0-11.71 1.72-11.71 3.26-10.64 3.85-9.02 5.32-9.62 7-9.25 8.08-8.09 9.16-6.93 9.4-5.22 8.69-3.8 9.99-2.98 10.68-1.48 10.47 0.04 10.25 1.56 9.17 2.81 7.7 3.24L1.08 11.2C0.81 11.52 0.42 11.71 0 11.71-0.42 11.71-0.81 11.52-1.08 11.2L-7.7 3.24C-9.17 2.81-10.25 1.56-10.47 0.04-10.68-1.48-9.99-2.98-8.69-3.8-9.28-4.98-9.22-6.38-8.53-7.5-7.84-8.62-6.62-9.31-5.3-9.31Z',
);
/**
 * Shares the coordinates of the petals and stays inside them, from -5.88 to 5.88 across, so bloom
 * can lay it over them in a second colour without moving it.
 */
const stem = path(
  'M-1.05 7.4L-1.05 1.3C-1.83-0.69-3.33-2.31-5.25-3.25-5.5-3.37-5.7-3.58-5.79-3.85-5.88-4.11-5.87-4.4-5.75-4.65-5.63-4.9-5.42-5.1-5.15-5.19-4.89-5.28-4.6-5.27-4.35-5.15-2.56-4.29-1.05-2.93 0-1.24 1.05-2.93 2.56-4.29 4.35-5.15 4.6-5.27 4.89-5.28 5.15-5.19 5.42-5.1 5.63-4.9 5.75-4.65 5.87-4.4 5.88-4.11 5.79-3.85 5.7-3.58 5.5-3.37 5.25-3.25 3.33-2.31 1.83-0.69 1.05 1.3L1.05 7.4C1.05 7.68 0.94 7.95 0.74 8.14 0.55 8.34 0.28 8.45 0 8.45-0.28 8.45-0.55 8.34-0.74 8.14-0.94 7.95-1.05 7.68-1.05 7.4Z',
);

/** The bloom of the meal-kit line. */
export const bloom = (
  x: number,
  y: number,
  width: number,
  color: string = yarrowbyBlue,
  stemColor: string = tones.white,
) => group({ at: [x, y], size: width / 21 }, filled(color, ...petals), filled(stemColor, ...stem));

/**
 * The vegetables and stalks come before the front of the box, which covers y -62 to 0 and hides
 * their lower ends; the stalks start at -50 and -60 for that reason. The bloom is scaled by 30 /
 * 21, about 1.43, and reaches down to about -20, so it stays clear of the stripe that begins at
 * -14.
 */
export const mealKitBox = group(
  {},
  group({ at: [-26, -74], turn: -14, size: 0.95 }, carrot),
  group({ at: [24, -78], size: 1.15 }, basil),
  lined('#7FB25F', 8, ...path('M2 -50L6 -104')),
  lined('#A9D08B', 4, ...path('M2 -60L5 -100')),
  filled(
    '#5E9E45',
    ...path('M6 -92C-8 -104 -8 -122 -2 -130C6 -122 10 -108 6 -92Z'),
    ...path('M6 -92C10 -108 22 -118 30 -118C28 -106 20 -94 6 -92Z'),
  ),
  group({ at: [-4, -64], size: 0.9 }, tomatoSlice),
  filled('#C6D8F6', ...path('M-52 -62L-66 -74L-60 -78L-46 -66Z'), ...path('M52 -62L66 -74L60 -78L46 -66Z')),
  filled(blend([0, -62], [0, 0], '#F7FAFF', '#D5E3FB'), box(-52, -62, 104, 62, 4)),
  filled(yarrowbyBlue, box(-52, -14, 104, 6)),
  bloom(0, -37, 30),
);

/**
 * Each ring starts 10 above the top edge of the calendar page at -82 and ends 4 below it, so it
 * seems to hold the page.
 */
const rings = (...xs: readonly number[]) => xs.map((x) => lined('#8C827A', 4, ...path(`M${x} -92L${x} -78`)));

/** A calendar page of 88 x 84 with one day marked. */
export const calendar = (head: string, marked: string) =>
  group(
    {},
    filled('#E2D8CB', box(-42, -78, 88, 80, 10)),
    filled(tones.white, box(-44, -82, 88, 80, 10)),
    filled(head, ...path('M-44 -58L-44 -72C-44 -78 -40 -82 -34 -82L34 -82C40 -82 44 -78 44 -72L44 -58Z')),
    ...rings(-22, 22),
    ...[-44, -28, -12].flatMap((y, row) =>
      [-28, -10, 8, 26].map((x, column) =>
        filled(row === 1 && column === 2 ? marked : '#E6DED3', box(x - 6, y - 5, 13, 11, 3)),
      ),
    ),
  );

/**
 * The lid ends at -54 and overlaps the box, which starts at -58, so no gap opens between them.
 * Both loops of the bow start at 0, -74 and mirror each other; the knot is drawn last to cover the
 * place where they meet.
 */
export const gift = group(
  {},
  filled(blend([-40, -60], [40, 0], '#17834F', tones.green), box(-40, -58, 80, 58, 5)),
  filled('#22985F', box(-46, -74, 92, 20, 5)),
  filled(tones.yellow, box(-8, -74, 16, 74)),
  filled(
    '#F4B43C',
    ...path('M0 -74C-14 -104 -42 -100 -36 -84C-32 -75 -14 -74 0 -74Z'),
    ...path('M0 -74C14 -104 42 -100 36 -84C32 -75 14 -74 0 -74Z'),
  ),
  filled(
    '#FFE08A',
    ...path('M-4 -76C-14 -92 -30 -93 -29 -85C-27 -79 -14 -77 -4 -76Z'),
    ...path('M4 -76C14 -92 30 -93 29 -85C27 -79 14 -77 4 -76Z'),
  ),
  filled('#F7C65A', circle(0, -75, 16, 14)),
);

/** 40 across, around the point 0, 0. */
export const coin = group(
  {},
  filled('#C97E12', circle(0, 1.5, 40)),
  filled(blend([-14, -16], [14, 16], '#FFD873', '#F3A126'), circle(0, 0, 40)),
  filled('#F7B740', circle(0, 0, 31)),
  group({ size: 0.86 }, filled('#FFF3D2', ...path(outlines.letter))),
);

/**
 * Stacks from the bottom up, 8 units a coin: three coins sit at 0, -8 and -16, and the uppermost
 * face is centred on y -24. Later coins must be drawn over earlier ones, since the rim of each
 * hides part of the face below. Shifts of -1 and 1.5 by turns keep the pile from looking
 * machine-made. A count of 0 gives an empty group.
 */
export const coins = (count: number) =>
  group(
    {},
    ...Array.from({ length: count }, (_, index) =>
      group(
        { at: [index % 2 ? 1.5 : -1, -index * 8] },
        filled('#C97E12', ...path('M-22 -8L-22 -2C-22 4 22 4 22 -2L22 -8Z')),
        filled(blend([-20, -10], [20, -6], '#FFDB7E', '#F5A82E'), circle(0, -8, 44, 13)),
        filled('#F7BB48', circle(0, -8, 33, 8.5)),
      ),
    ),
  );

/** A phone of 70 x 132 with something on its screen, whose middle is the point 0, 0. */
export const phone = (...screen: readonly Shape[]) =>
  group(
    {},
    filled('#12241B', box(-36, -134, 72, 134, 14)),
    filled(blend([0, -128], [0, -6], '#F3F8EA', '#DDECCF'), box(-31, -128, 62, 122, 9)),
    filled('#12241B', box(-10, -128, 20, 6, 3)),
    group({ at: [0, -67] }, ...screen),
  );

/** A gift card of 150 x 94 around the point 0, 0. */
export const giftCard = (from: string, to: string, ...print: readonly Shape[]) =>
  group(
    {},
    group({ at: [3, 8], opacity: 0.2 }, filled(tones.ink, box(-75, -47, 150, 94, 9))),
    filled(blend([-70, -47], [70, 47], from, to), box(-75, -47, 150, 94, 9)),
    ...print,
  );

/**
 * The lines are measured from the foot of the board, not from the middle of the paper as on the
 * phone. To stay on the paper they need x between -31 and 31 and y between -95 and -7.
 */
export const clipboard = (...lines: readonly Shape[]) =>
  group(
    {},
    filled('#A97B50', box(-38, -104, 76, 104, 9)),
    filled(tones.white, box(-31, -95, 62, 88, 4)),
    filled('#6F675F', box(-17, -110, 34, 14, 5)),
    ...lines,
  );

/**
 * The white disc is 42 across and the coloured one 36, which leaves a white rim of 3 to set the
 * badge off from what lies behind it.
 */
export const tickBadge = (x: number, y: number, size = 1, color: string = tones.leaf) =>
  group(
    { at: [x, y], size },
    filled(tones.white, circle(0, 0, 42)),
    filled(color, circle(0, 0, 36)),
    lined(tones.white, 4.4, ...path('M-8 1L-2 6.500L9 -6')),
  );

/**
 * The points reach 10 from the middle, so size 1.4 makes it 28 across. The curves between them
 * bend in towards the centre.
 */
export const sparkle = (x: number, y: number, size = 1, color = '#FFC95C') =>
  group(
    { at: [x, y], size },
    filled(color, ...path('M0 -10C1 -3 3 -1 10 0C3 1 1 3 0 10C-1 3 -3 1 -10 0C-3 -1 -1 -3 0 -10Z')),
  );

/**
 * The gradient is given in the star's own coordinates, so it grows and shrinks with size.
 */
export const star = (x: number, y: number, size = 1) =>
  group({ at: [x, y], size }, filled(blend([0, -10], [0, 10], '#FFC95C', '#F59A1E'), ...path(outlines.star)));

/**
 * Drawn around its middle, with the tip at y 10 and the top at -11, so x, y is not the point it
 * stands on.
 */
export const heart = (x: number, y: number, size = 1, color: string = tones.tomato) =>
  group(
    { at: [x, y], size },
    filled(color, ...path('M0 10C-14 0 -13 -11 -6 -11C-3 -11 -1 -9 0 -6C1 -9 3 -11 6 -11C13 -11 14 0 0 10Z')),
  );

/** Street trees and hills, feet at 0, 0. */
export const tree = (x: number, y: number, size = 1) =>
  group(
    { at: [x, y], size },
    lined('#A5825F', 5, ...path('M0 0L0 -30')),
    filled('#9CC48A', circle(0, -46, 38, 46)),
    filled('#B4D5A3', circle(-5, -52, 18, 22)),
  );
