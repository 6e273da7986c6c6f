/*
 * Shows food being tossed from a pan over flames, in a loop of 120 frames. Steam, food and flames
 * are listed before the pan, so the pan covers food that lies at y 168 and the tips of the flames.
 * Every helper returns to its first state by frame 120, or is invisible there, which hides the
 * restart.
 */
import { animation, box, circle, eased, filled, group, lined, path, steady, type Shape } from './lottie';
import { backdrop, ground, stage } from './orderStage';
import { pan } from './things';
import { tones } from './tones';

/** Thrown from the pan in an arc and caught again. */
const tossed = (start: number, fromX: number, toX: number, height: number, food: Shape) =>
  group(
    {
      at: eased(
        [0, [fromX, 168]],
        [start, [fromX, 168]],
        [start + 24, [(fromX + toX) / 2, 168 - height]],
        [start + 48, [toX, 168]],
        [120, [fromX, 168]],
      ),
      turn: eased([start, 0], [start + 48, 300], [120, 360]),
    },
    food,
  );

/**
 * Each food is drawn around 0, 0, the point that tossed carries along the arc.
 */
const carrot = filled('#F28C28', circle(0, 0, 19), circle(0, 0, 0));
const pepper = lined('#D23B24', 7, ...path('M-9 3C-5 -6 5 -6 9 3'));
const pea = filled(tones.herb, circle(0, 0, 13));
/**
 * The cap comes after the stem and covers its upper end.
 */
const mushroom = group(
  {},
  filled('#F3E7D6', box(-3.5, -1, 7, 11, 3)),
  filled('#C9A37C', ...path('M-11 1C-11 -13 11 -13 11 1Z')),
);

/**
 * Opacity is 0 at frames 0 and 120, so the jump from y 46 back to 66 is not seen. A start must
 * stay below 80 to leave room for the peak 40 frames later.
 */
const steam = (x: number, start: number) =>
  group(
    {
      at: steady([0, [x, 66]], [120, [x, 46]]),
      opacity: eased([0, 0], [start, 0.2], [start + 40, 0.7], [120, 0]),
    },
    lined(tones.white, 5, ...path('M0 0C-9 -10 9 -18 0 -28')),
  );

/**
 * Only the height flickers; the base lies at 0, so the flame stretches upwards from a fixed foot.
 */
const flame = (x: number, size: number) =>
  group(
    {
      at: [x, ground - 1],
      size: eased(
        [0, [size, size]],
        [20, [size, size * 1.25]],
        [40, [size, size * 0.9]],
        [60, [size, size * 1.2]],
        [84, [size, size * 0.95]],
        [120, [size, size]],
      ),
    },
    filled('#F7A531', ...path('M0 0C-10 -2 -9 -13 -1 -21C0 -14 9 -12 7 -4C6 -1 3 0 0 0Z')),
    filled('#FFE08A', ...path('M0 0C-5 -1 -4 -7 0 -11C1 -7 5 -5 3 -1Z')),
  );

/**
 * The carrot leaves at frame 14 from x 168, peaks at 38 at y 168 - 92 = 76, lands at 62 at x 206
 * and slides back unseen by 120. The pan dips and tilts around these throws, so changing a start
 * means checking its keyframes too.
 */
export const orderPreparing = animation(
  { ...stage, frames: 120 },
  backdrop,
  steam(150, 10),
  steam(188, 34),
  steam(224, 20),
  tossed(14, 168, 206, 92, carrot),
  tossed(18, 190, 172, 116, pepper),
  tossed(22, 206, 186, 78, pea),
  tossed(16, 178, 190, 66, mushroom),
  ...[160, 178, 196, 214].map((x, index) => flame(x, index % 2 ? 0.9 : 0.75)),
  group(
    {
      at: eased(
        [0, [187, 186]],
        [14, [187, 182]],
        [30, [187, 188]],
        [62, [187, 184]],
        [78, [187, 186]],
        [120, [187, 186]],
      ),
      turn: eased([0, 0], [12, 5], [26, -5], [60, 0], [120, 0]),
    },
    pan,
  ),
);
