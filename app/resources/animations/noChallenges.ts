/*
 * Draws a looping scene of 180 frames in which a medal swings between two laurel branches while
 * five stars light up in turn. The helpers build groups of shapes around a local origin, and the
 * exported animation places them on a canvas of 326 by 217, listed from back to front. Each moving
 * value ends where it began, so the last frame runs into the first without a jump.
 */
import { animation, blend, circle, eased, filled, group, lined, path } from './lottie';
import { outlines } from './outlines';
import { tones } from './tones';

const star = path(outlines.star);

/**
 * Rests at 60% size and 35% opacity, peaks 30 frames after start and is back at rest after 70.
 * With size 1.4 and start 50 it grows from 0.84 to 1.4 at frame 80 and rests again from 120. Keep
 * start + 70 within frames, or the keyframes run out of order.
 */
const twinkling = (x: number, y: number, size: number, start: number, frames: number) =>
  group(
    {
      at: [x, y],
      size: eased(
        [0, size * 0.6],
        [start, size * 0.6],
        [start + 30, size],
        [start + 70, size * 0.6],
        [frames, size * 0.6],
      ),
      opacity: eased([0, 0.35], [start, 0.35], [start + 30, 1], [start + 70, 0.35], [frames, 0.35]),
    },
    filled('#FFC95C', ...star),
  );

/**
 * A side of -1 flips the x scale, so one drawing serves both branches, centred at x 225 and 101.
 * Each row holds x, y and turn for a pair of leaves 110 degrees apart, turning about a point near
 * their base.
 */
const laurel = (side: 1 | -1) =>
  group(
    { at: [163 + side * 62, 122], size: [side, 1] },
    lined('#8DB878', 3, ...path('M-6 52C22 40 34 4 20 -42')),
    ...[
      [0, 46, 70],
      [14, 32, 50],
      [22, 14, 30],
      [25, -6, 12],
      [22, -26, -8],
    ].flatMap(([x = 0, y = 0, turn = 0]) => [
      group(
        { at: [x, y], turn: turn + 38, about: [0, 9] },
        filled('#7DB065', ...path('M0 -13C7 -7 7 5 0 10C-7 5 -7 -7 0 -13Z')),
      ),
      group(
        { at: [x, y], turn: turn - 72, about: [0, 9] },
        filled('#A4CB8F', ...path('M0 -12C6 -6 6 5 0 10C-6 5 -6 -6 0 -12Z')),
      ),
    ]),
    filled('#8DB878', circle(20, -44, 5)),
  );

/**
 * The darker disc lies 2 units lower than the bright one and shows as a rim beneath it.
 */
const medal = group(
  {},
  filled('#0F6B42', ...path('M-20 -66L-2 -66L14 -14L-4 -8Z')),
  filled(tones.leaf, ...path('M20 -66L2 -66L-14 -14L4 -8Z')),
  filled('#D98316', circle(0, 22, 84)),
  filled(blend([-30, -14], [30, 58], '#FFDB84', '#F5A32B'), circle(0, 20, 84)),
  filled('#F7B23E', circle(0, 20, 62)),
  group({ at: [0, 20], size: 1.35 }, filled('#FFF6E0', ...path(outlines.letter))),
);

/**
 * The medal hangs from [0, -66], the top of its ribbons, and swings 5 degrees to either side. The
 * shadow stays outside that group and so keeps still.
 */
export const noChallenges = animation(
  { width: 326, height: 217, frames: 180 },
  filled(blend([163, 10], [163, 210], '#E6F1DD', '#FBF5E6'), circle(163, 110, 196)),
  laurel(1),
  laurel(-1),
  twinkling(52, 52, 1.1, 0, 180),
  twinkling(276, 44, 1.4, 50, 180),
  twinkling(290, 130, 0.8, 90, 180),
  twinkling(36, 134, 0.9, 70, 180),
  twinkling(232, 20, 0.7, 20, 180),
  group({ at: [163, 184], opacity: 0.14 }, filled(tones.ink, circle(0, 0, 80, 9))),
  group({ at: [163, 44], about: [0, -66], turn: eased([0, -5], [90, 5], [180, -5]), size: 0.98 }, medal),
);
