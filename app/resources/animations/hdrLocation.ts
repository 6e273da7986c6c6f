import { animation, circle, eased, filled, group, lined, path } from './lottie';
import { outlines } from './outlines';
import { tones } from './tones';

const drop = path('M0 0C-4 -8 -21 -20 -21 -39C-21 -51 -12 -60 0 -60C12 -60 21 -51 21 -39C21 -20 4 -8 0 0Z');

export const hdrLocation = animation(
  { width: 55, height: 72, frames: 120 },
  group(
    { at: [27.5, 67], size: eased([0, 1], [40, 0.7], [80, 1], [120, 1]), opacity: 0.25 },
    filled(tones.ink, circle(0, 0, 20, 6)),
  ),
  group(
    { at: eased([0, [27.5, 67]], [40, [27.5, 62]], [80, [27.5, 67]], [120, [27.5, 67]]) },
    filled(tones.green, ...drop),
    lined(tones.white, 2.5, ...drop),
    group({ at: [0, -39], size: 0.95 }, lined(tones.white, 2, ...path(outlines.bag))),
  ),
);
