import { animation, circle, eased, filled, group, path, springy, steady } from './lottie';
import { cloche, shadow } from './things';
import { tones } from './tones';

const glint = (x: number, y: number, start: number) =>
  group(
    {
      at: [x, y],
      size: springy([start, 0], [start + 18, 1], [start + 40, 1]),
      opacity: steady([start, 0], [start + 4, 1], [start + 30, 1], [start + 48, 0.35]),
    },
    filled(tones.amber, ...path('M0 -7C1 -2 2 -1 7 0C2 1 1 2 0 7C-1 2 -2 1 -7 0C-2 -1 -1 -2 0 -7Z')),
  );

/** The lid is lifted from an empty plate. */
export const emptyOrder = animation(
  { width: 115, height: 127, frames: 110 },
  group({ at: [57.5, 112] }, shadow(96)),
  filled('#C9B9A2', circle(57.5, 108, 104, 17)),
  filled('#F6EFE3', circle(57.5, 105, 104, 17)),
  filled('#DDCFBB', circle(57.5, 105, 74, 10)),
  filled('#FBF7EF', circle(57.5, 106, 72, 9)),
  glint(36, 82, 44),
  glint(60, 72, 52),
  glint(80, 86, 60),
  group(
    {
      at: eased([0, [57.5, 104]], [14, [57.5, 106]], [60, [66, 58]], [110, [66, 58]]),
      turn: eased([14, 0], [60, 16], [84, 12], [110, 13]),
      size: 0.84,
    },
    cloche,
  ),
);
