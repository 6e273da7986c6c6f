/*
 * Shows a bag dropping beside a house, followed by three rising hearts. The house and backdrop
 * stay visible throughout, while the bag, its shadow and the hearts sit inside passing and fade
 * out before the restart.
 */
import { animation, eased, filled, group, path, springy, steady } from './lottie';
import { backdrop, ground, passing, stage } from './orderStage';
import { bag, home, shadow } from './things';
import { tones } from './tones';

/**
 * Drawn around 0, 0, so that it grows from its middle.
 */
const heart = 'M0 12C-16 1 -15 -12 -7 -12C-3 -12 -1 -10 0 -7C1 -10 3 -12 7 -12C15 -12 16 1 0 12Z';

/**
 * The bag lands at frame 30, is squashed to [0.86, 0.74] and recovers by 44. Hearts start 14
 * frames apart: the last appears at 78 and is gone at 158, well before passing starts to fade at
 * 188. The 200 given to passing must match frames.
 */
export const orderDelivered = animation(
  { ...stage, frames: 200 },
  backdrop,
  group({ at: [158, ground], size: 1.15 }, home),
  passing(
    200,
    group({ at: [262, ground] }, shadow(80)),
    group(
      {
        at: eased([8, [262, 150]], [30, [262, ground]], [200, [262, ground]]),
        size: eased([8, 0.8], [30, [0.86, 0.74]], [44, 0.8], [200, 0.8]),
      },
      bag,
    ),
    ...[-24, 4, 30].map((x, index) =>
      group(
        {
          at: eased([50 + index * 14, [262 + x, 112]], [130 + index * 14, [262 + x * 1.5, 60 - index * 8]]),
          size: springy([50 + index * 14, 0], [74 + index * 14, 0.8 - index * 0.12]),
          opacity: steady([100 + index * 14, 1], [130 + index * 14, 0]),
        },
        filled(tones.tomato, ...path(heart)),
      ),
    ),
  ),
);
