/*
 * Builds a looping animation in code: two faint discs, a ring of four dishes and, in the centre, a
 * mark that makes quarter turns.
 */
import { brandMark } from '@/resources/animations/brandMark';
import { curry, pizza, ramen, salad } from '@/resources/animations/dishes';
import { animation, circle, eased, filled, group, steady } from '@/resources/animations/lottie';
import { tones } from '@/resources/animations/tones';

/**
 * The length of one loop. The ring turns by 360 degrees in it and each dish by -360, which keeps
 * the dishes upright. The mark's last step is written as 480, so it must change with this.
 */
const frames = 480;

/** Dishes go round the brand's mark, made for a dark background. */
export const loaderAnimation = animation(
  { width: 375, height: 375, frames },
  group({ opacity: 0.06 }, filled(tones.white, circle(187.5, 187.5, 340))),
  group({ opacity: 0.06 }, filled(tones.white, circle(187.5, 187.5, 210))),
  group(
    { at: [187.5, 187.5], turn: steady([0, 0], [frames, 360]) },
    ...[ramen, salad, curry, pizza].map((dish, index) =>
      group(
        {
          at: [128 * Math.cos((index * Math.PI) / 2), 128 * Math.sin((index * Math.PI) / 2)],
          turn: steady([0, 0], [frames, -360]),
        },
        dish,
      ),
    ),
  ),
  brandMark({
    at: [187.5, 187.5],
    width: 86,
    turn: eased([0, 0], [120, 90], [240, 180], [360, 270], [480, 360]),
    color: tones.paper,
    letter: tones.green,
  }),
);
