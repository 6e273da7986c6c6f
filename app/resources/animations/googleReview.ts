import { animation, blend, circle, eased, filled, group, path, springy, steady } from './lottie';
import { outlines } from './outlines';
import { tones } from './tones';

const outline = path(outlines.star);

const sparks = (start: number) =>
  Array.from({ length: 6 }, (_, index) =>
    group(
      { turn: index * 60 + 30 },
      group(
        {
          at: eased([start, [0, -14]], [start + 26, [0, -34]]),
          opacity: steady([start, 0], [start + 2, 1], [start + 26, 0]),
        },
        filled('#FFC95C', circle(0, 0, 4)),
      ),
    ),
  );

const star = (index: number) => {
  const start = 18 + index * 20;
  return group(
    { at: [67.5 + index * 60, 100] },
    group({ size: 2.1 }, filled(tones.sand, ...outline)),
    ...sparks(start + 10),
    group(
      { size: springy([start, 0], [start + 20, 2.1], [160, 2.1], [170, 2.4], [186, 2.1]) },
      filled(blend([0, -10], [0, 10], '#FFC95C', '#F59A1E'), ...outline),
    ),
  );
};

/** Five stars light up one after the other, within the 3.6 seconds for which the prompt shows them. */
export const googleReview = animation({ width: 375, height: 200, frames: 216 }, ...[0, 1, 2, 3, 4].map(star));
