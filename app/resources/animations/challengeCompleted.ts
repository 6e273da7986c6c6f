import {
  animation,
  box,
  circle,
  eased,
  filled,
  group,
  lined,
  path,
  springy,
  steady,
  type Shape,
} from './lottie';
import { outlines } from './outlines';
import { tones } from './tones';

const papers: readonly Shape[] = [
  filled('#F59A1E', box(-4, -2.5, 8, 5, 1)),
  filled(tones.leaf, circle(0, 0, 6)),
  filled('#E4572E', box(-3, -3, 6, 6, 1)),
  filled('#FFC95C', ...path('M0 -5L4 4L-4 4Z')),
  lined('#6DA544', 2.5, ...path('M-5 0C-3 -5 0 5 2 0C3 -3 5 -2 6 0')),
];

const confetti = Array.from({ length: 26 }, (_, index) => {
  const side = index % 2 ? 1 : -1;
  const reach = 34 + ((index * 37) % 116);
  const [top, end] = [8 + ((index * 13) % 20), 18 + ((index * 29) % 40)];
  const x = 157.5 + side * reach;
  return group(
    {
      at: eased([8, [157.5, 34]], [34, [157.5 + side * reach * 0.86, top]], [90, [x, end]]),
      turn: eased([8, 0], [90, side * (160 + ((index * 53) % 220))]),
      size: springy([8, 0], [24, 1]),
    },
    papers[index % papers.length]!,
  );
});

export const challengeCompleted = animation(
  { width: 315, height: 65, frames: 100 },
  ...confetti,
  group(
    { at: [157.5, 32.5], size: springy([0, 0], [26, 1]) },
    group(
      { turn: eased([0, -60], [40, 0]) },
      group({ size: 1.55 }, filled(tones.green, ...path(outlines.biscuit))),
    ),
    group(
      { opacity: steady([16, 0], [22, 1]), size: springy([16, 0.4], [40, 1.15]) },
      lined(tones.white, 3, ...path('M-9 1L-3 7L10 -6')),
    ),
  ),
);
