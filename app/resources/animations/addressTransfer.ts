import { animation, circle, eased, filled, group, path, steady } from './lottie';
import { outlines } from './outlines';
import { home, shadow } from './things';
import { tones } from './tones';

const ripple = (start: number) =>
  group(
    {
      at: [58, 95],
      size: eased([0, 0.3], [start, 0.3], [start + 50, 1], [150, 1]),
      opacity: steady([0, 0], [start, 0], [start + 2, 0.5], [start + 50, 0], [150, 0]),
    },
    filled(tones.leaf, circle(0, 0, 96, 15)),
  );

/** The brand's pin lands on a house. */
export const addressTransfer = animation(
  { width: 115, height: 104, frames: 150 },
  ripple(46),
  ripple(66),
  group({ at: [58, 95] }, shadow(68)),
  group(
    { at: [58, 95], size: eased([0, 0.42], [42, 0.42], [50, [0.44, 0.39]], [64, 0.42], [150, 0.42]) },
    home,
  ),
  group(
    {
      at: eased(
        [0, [58, 20]],
        [44, [58, 47]],
        [56, [58, 43]],
        [66, [58, 46]],
        [132, [58, 46]],
        [150, [58, 20]],
      ),
      opacity: steady([0, 0], [14, 1], [136, 1], [148, 0]),
    },
    filled(
      tones.white,
      ...path('M0 2C-5 -6 -17 -13 -17 -26C-17 -36 -9 -43 0 -43C9 -43 17 -36 17 -26C17 -13 5 -6 0 2Z'),
    ),
    filled(
      tones.leaf,
      ...path(
        'M0 -1C-5 -7 -14.500 -14 -14.500 -26C-14.500 -34 -8 -40.500 0 -40.500C8 -40.500 14.500 -34 14.500 -26C14.500 -14 5 -7 0 -1Z',
      ),
    ),
    group({ at: [0, -26], size: 0.95 }, filled(tones.white, ...path(outlines.letter))),
  ),
);
