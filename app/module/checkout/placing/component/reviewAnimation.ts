/*
 * Composes a clip of 150 frames in which dishes fall into a bag that swells after each, and a
 * check mark ends the scene.
 */
import { curry, pizza, ramen } from '@/resources/animations/dishes';
import {
  animation,
  circle,
  drawn,
  eased,
  filled,
  group,
  path,
  springy,
  type Shape,
} from '@/resources/animations/lottie';
import { bag, shadow } from '@/resources/animations/things';
import { tones } from '@/resources/animations/tones';

/**
 * A dish falls for 34 frames from its start, and the bag's swells are timed to that: a start at 6
 * ends at 40 and the bag is widest at 44; likewise 32, 66, 70 and 58, 92, 96. A changed start
 * needs its swell moved too.
 */
const packed = (dish: Shape, start: number) =>
  group(
    {
      at: eased([0, [71, -40]], [start, [71, -40]], [start + 34, [71, 140]]),
      turn: eased([start, -30], [start + 34, 20]),
      size: 0.56,
    },
    dish,
  );

/** Three dishes drop into the brand's bag, made for a dark background. */
export const reviewAnimation = animation(
  { width: 150, height: 208, frames: 150 },
  group({ at: [75, 198] }, shadow(120)),
  packed(ramen, 6),
  packed(pizza, 32),
  packed(curry, 58),
  group(
    {
      at: [75, 198],
      size: eased(
        [0, 1.15],
        [38, 1.15],
        [44, [1.18, 1.11]],
        [54, 1.15],
        [64, 1.15],
        [70, [1.18, 1.11]],
        [80, 1.15],
        [90, 1.15],
        [96, [1.18, 1.11]],
        [106, 1.15],
      ),
    },
    bag,
  ),
  group(
    { at: [112, 96], size: springy([104, 0], [124, 1]) },
    filled(tones.white, circle(0, 0, 42)),
    filled(tones.leaf, circle(0, 0, 36)),
    drawn(tones.white, 4, { to: eased([112, 0], [130, 1]) }, ...path('M-8 1L-2 6L9 -6')),
  ),
);
