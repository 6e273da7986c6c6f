/*
 * Draws ingredients and packed meals as vector shapes that mealKitImages.ts scatters over its
 * pictures. Ingredients are drawn around 0, 0, so a surrounding group can move, turn and scale
 * them about their middle. Shapes are painted in the order given, from the shadow up to the
 * highlights. A shadow belongs to its drawing, so it turns and shrinks along with it. The trays at
 * the end are built from the same ingredients at a smaller size.
 */
import { egg, leaf, tomato } from '@/resources/animations/dishes';
import { blend, box, circle, filled, group, lined, path, type Shape } from '@/resources/animations/lottie';
import { tones } from '@/resources/animations/tones';

/** What a kitchen holds, seen from above, about 50 across, around the point 0, 0. */

const resting = (width: number, height: number, ...drawings: readonly Shape[]) =>
  group(
    {},
    group({ at: [1.5, 3.5], opacity: 0.13 }, filled(tones.ink, circle(0, 0, width, height))),
    ...drawings,
  );

/**
 * Turns in degrees for the wedges of the lemon.
 */
const sixths = [0, 60, 120, 180, 240, 300];

/**
 * One wedge is drawn pointing upwards and repeated at six turns. Its tip stops 3 short of the
 * centre and its rim at about 18, inside the pale disc of radius 20, so the pith shows between the
 * wedges and around them.
 */
export const lemon = resting(
  46,
  46,
  filled('#F2B21B', circle(0, 0, 46)),
  filled('#FFF3C4', circle(0, 0, 40)),
  ...sixths.map((turn) =>
    group(
      { turn },
      filled(
        blend([0, -18], [0, 0], '#FFD34D', '#FFE487'),
        ...path('M0 -3C-3 -8 -8 -13 -7 -16C-3 -18.500 3 -18.500 7 -16C8 -13 3 -8 0 -3Z'),
      ),
    ),
  ),
);

/**
 * Skin, flesh and stone lie on one another, each smaller than the last. The stone is centred at 8
 * rather than 0 because the fruit is widest in its lower half.
 */
export const avocado = resting(
  40,
  56,
  filled(
    blend([-16, -20], [16, 20], '#3E6B34', '#22451F'),
    ...path('M0 -30C10 -30 12 -16 17 -6C25 10 17 28 0 28C-17 28 -25 10 -17 -6C-12 -16 -10 -30 0 -30Z'),
  ),
  filled(
    blend([0, -26], [0, 24], '#E3E890', '#B9CF63'),
    ...path('M0 -26C7 -26 9 -14 13 -5C20 9 14 24 0 24C-14 24 -20 9 -13 -5C-9 -14 -7 -26 0 -26Z'),
  ),
  filled(blend([-8, 0], [8, 16], '#B07A4B', '#6E4424'), circle(0, 8, 20)),
  group({ opacity: 0.35 }, filled(tones.white, circle(-4, 4, 6, 5))),
);

/**
 * The stem comes first so that the cap hides its upper end.
 */
export const mushroom = resting(
  40,
  44,
  filled('#F7EDDD', ...path('M-7 2L7 2L8 20C8 25 -8 25 -8 20Z')),
  filled('#B98E63', ...path('M-23 4C-24 -26 24 -26 23 4C22 9 12 6 0 6C-12 6 -22 9 -23 4Z')),
  filled('#FBF3E5', ...path('M-19 3C-18 -19 18 -19 19 3C10 5 -10 5 -19 3Z')),
  lined('#DCC5A6', 1.4, ...path('M-12 2L-7 -9M-4 3L-2 -12M4 3L2 -12M12 2L7 -9')),
);

export const onion = resting(
  44,
  44,
  filled('#8E2F57', circle(0, 0, 44)),
  ...[38, 30, 22, 14, 7].map((width, index) =>
    group(
      {},
      filled('#FBEAF1', circle(0, 0, width)),
      filled(index % 2 ? '#EFC7D8' : '#F7DCE7', circle(0, 0, width - 3)),
    ),
  ),
);

/**
 * The stalks start at -26, below the upper edge of the root at about -28, and are painted first,
 * so the root hides where they begin.
 */
export const carrot = resting(
  22,
  58,
  lined(
    '#5E9A3D',
    4,
    ...path('M0 -26C-2 -34 -9 -38 -11 -42M0 -26C0 -36 1 -40 0 -46M0 -26C3 -34 8 -38 12 -41'),
  ),
  filled(
    blend([-12, 0], [12, 0], '#FF9F3C', '#E3701A'),
    ...path('M-12 -24C-8 -30 8 -30 12 -24C13 -8 6 22 0 34C-6 22 -13 -8 -12 -24Z'),
  ),
  lined('#C95D12', 1.8, ...path('M-11 -14L-3 -13M10 -5L3 -4M-7 4L-1 5M6 13L2 14')),
);

/**
 * Rows hold x, y and width. The zero defaults only satisfy the type, as each row has all three.
 * The light patch is 0.72 as wide and shifted up and left: a floret of 20 gets one of 14.4. The
 * widest floret comes last, over the joins of the others.
 */
export const broccoli = resting(
  46,
  44,
  filled('#A9C97A', ...path('M-6 2L6 2L9 26C4 29 -4 29 -9 26Z')),
  ...[
    [-14, 2, 20],
    [14, 2, 20],
    [0, 4, 20],
    [-9, -11, 21],
    [10, -11, 21],
    [0, -3, 24],
  ].map(([x = 0, y = 0, width = 0]) =>
    group(
      {},
      filled('#3C7F35', circle(x, y, width)),
      filled('#5AA048', circle(x - 1.5, y - 2.5, width * 0.72)),
    ),
  ),
);

export const salmon = resting(
  70,
  42,
  filled(
    '#D9694A',
    ...path('M-34 -9C-28 -22 6 -25 26 -17C38 -12 38 10 28 16C8 24 -26 22 -33 11C-36 5 -36 -3 -34 -9Z'),
  ),
  filled(
    blend([-30, -18], [30, 18], '#FF9D7A', '#F47C57'),
    ...path('M-32 -9C-26 -20 6 -23 25 -16C35 -11 35 8 26 14C8 21 -25 19 -31 10C-34 4 -34 -4 -32 -9Z'),
  ),
  lined(
    '#FFD3BF',
    2.2,
    ...path(
      'M-22 -15C-16 -6 -17 8 -23 15M-9 -18C-3 -7 -4 10 -10 17M5 -19C11 -7 10 9 4 17M18 -17C23 -7 22 8 17 15',
    ),
  ),
);

/**
 * The pale rim is a larger shape beneath the meat, not an outline.
 */
export const steak = resting(
  66,
  50,
  filled('#F3DCCB', ...path('M-32 2C-34 -20 -8 -28 14 -23C36 -18 38 4 26 17C12 30 -30 26 -32 2Z')),
  filled(
    blend([-24, -18], [24, 18], '#C8474A', '#98292F'),
    ...path('M-27 2C-28 -16 -6 -23 13 -18C31 -14 32 3 22 13C10 24 -25 21 -27 2Z'),
  ),
  lined('#E9A9A2', 2, ...path('M-16 -6C-8 -12 -2 -4 6 -9M-14 8C-4 2 4 10 14 3M0 15C6 11 10 14 16 10')),
);

/**
 * The body is an open curve with a very thick stroke. A lighter stroke of 8 over one of 15 leaves
 * a darker border of 3.5 on both sides, and it ends earlier so that the tail end stays dark.
 */
export const shrimp = resting(
  44,
  46,
  lined('#E8703F', 15, ...path('M14 -15C-8 -22 -22 -4 -13 10C-8 17 4 18 10 13')),
  lined('#FFA477', 8, ...path('M13 -16C-8 -22 -21 -5 -12 9')),
  lined('#E8703F', 2, ...path('M5 -23L2 -11M-9 -19L-5 -8M-19 -7L-8 -2M-18 8L-8 4')),
  filled('#E8703F', ...path('M9 7L24 6L17 13L25 20L9 19Z')),
);

export const chilli = resting(
  16,
  46,
  filled(
    blend([-10, -10], [10, 10], '#F0532F', '#B92A1E'),
    ...path('M-5 -22C3 -24 9 -18 9 -8C9 8 0 24 -12 28C-4 14 -8 2 -9 -8C-10 -15 -9 -20 -5 -22Z'),
  ),
  filled('#4E8B3A', ...path('M-9 -17C-7 -25 3 -27 8 -19C3 -20 -3 -16 -9 -17Z')),
  lined('#4E8B3A', 3, ...path('M-1 -23C-1 -28 2 -31 5 -32')),
);

export const eggHalf = resting(25, 31, egg(0, 0));
/**
 * The scale applies to the tomato alone. The shadow is outside that group, so its 42 is already
 * the final width.
 */
export const tomatoSlice = resting(42, 42, group({ size: 2.1 }, tomato(0, 0)));
/**
 * Has no shadow, unlike the other ingredients, and so can lie on top of them. The upright leaf is
 * last and covers the bases of the two at the sides.
 */
export const basil = group(
  {},
  leaf(-9, 2, -60, 1.5, '#4E8B3A'),
  leaf(9, 2, 60, 1.5, '#5E9E45'),
  leaf(0, -7, 0, 1.6),
);

/**
 * The inside is 6 in from the rim on every side, so it spans -56 to 56 and -38 to 38. Food is not
 * clipped to it, so its position and size must keep it within those limits.
 */
const tray = (...food: readonly Shape[]) =>
  group(
    {},
    group({ at: [2, 6], opacity: 0.16 }, filled(tones.ink, box(-62, -44, 124, 88, 14))),
    filled('#D8C3A2', box(-62, -44, 124, 88, 14)),
    filled('#F6EBD8', box(-56, -38, 112, 76, 9)),
    ...food,
  );

/** Prepared meals in their trays, 124 x 88. */
export const salmonTray = tray(
  filled('#FFFDF6', ...path('M-56 -30C-56 -36 -50 -38 -46 -38L-8 -38L-8 38L-46 38C-52 38 -56 34 -56 29Z')),
  lined(
    '#EADFCB',
    2,
    ...path('M-46 -20L-38 -17M-28 -26L-22 -21M-44 6L-36 3M-26 14L-18 18M-40 24L-34 28M-22 -4L-16 -8'),
  ),
  group({ at: [26, -6], turn: 72, size: 0.84 }, salmon),
  group({ at: [2, 24], size: 0.6 }, broccoli),
  group({ at: [48, 22], size: 0.5 }, lemon),
  leaf(-30, 4, 30, 0.9),
);

/**
 * Later items overlap earlier ones, so the leaf has to follow the steak it lies on.
 */
export const steakTray = tray(
  group({ at: [-24, -2], size: 0.92, turn: -14 }, steak),
  group({ at: [30, -18], size: 0.62 }, broccoli),
  group({ at: [14, 20], size: 0.5, turn: 30 }, carrot),
  group({ at: [40, 18], size: 0.58 }, mushroom),
  leaf(-22, 0, 60, 0.8),
);

/**
 * The first box repeats the position, size and corner radius of the tray's inside and so covers it
 * completely. The wavy line is one curve drawn three times, 20 apart.
 */
export const shrimpTray = tray(
  filled(blend([-40, -30], [40, 30], '#F8C25C', '#EE9A32'), box(-56, -38, 112, 76, 9)),
  lined(
    '#FFE7AE',
    5,
    ...path(
      'M-46 -18C-26 -32 -14 -6 6 -20C20 -30 34 -14 46 -20M-46 2C-26 -12 -14 14 6 0C20 -10 34 6 46 0M-46 22C-26 8 -14 34 6 20C20 10 34 26 46 20',
    ),
  ),
  group({ at: [-24, -8], size: 0.78 }, shrimp),
  group({ at: [20, 8], size: 0.78, turn: 70 }, shrimp),
  group({ at: [36, -20], size: 0.6 }, eggHalf),
  leaf(-6, 22, 80, 0.9),
  leaf(-40, 24, 20, 0.7, '#4E8B3A'),
);
