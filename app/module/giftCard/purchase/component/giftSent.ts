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
} from '@/resources/animations/lottie';
import { tones } from '@/resources/animations/tones';

const GOLD = '#FFC95C';
const CONFETTI_COLORS = ['#F59A1E', tones.leaf, '#E4572E', GOLD];
const CENTER = [152.5, 113] as const;

const confetti = Array.from({ length: 20 }, (_, index) => {
  const angle = (index * Math.PI) / 10;
  const reach = 0.8 + (index % 3) * 0.1;
  const end = [CENTER[0] + Math.cos(angle) * 140 * reach, CENTER[1] + Math.sin(angle) * 104 * reach];
  return group(
    {
      at: eased([18, CENTER], [60, end]),
      turn: eased([18, 0], [80, index * 47]),
      size: springy([18, 0], [36, 1]),
    },
    filled(CONFETTI_COLORS[index % CONFETTI_COLORS.length]!, box(-4, -2.5, 8, 5, 1)),
  );
});

/** A card with a ribbon springs up in a burst of confetti. */
export const giftSent = animation(
  { width: 305, height: 226, frames: 90 },
  group({ at: CENTER, size: eased([0, 0], [24, 1]) }, filled('#FCF7ED', circle(0, 0, 200))),
  ...confetti,
  group(
    { at: CENTER, size: springy([4, 0], [32, 1]), turn: eased([4, -30], [40, -6]) },
    filled(tones.green, box(-80, -50, 160, 100, 10)),
    filled(GOLD, box(-42, -50, 12, 100)),
    filled(GOLD, box(-80, -12, 160, 12)),
    group(
      { at: [-36, -6], size: springy([26, 0], [50, 1]) },
      lined('#F59A1E', 5, ...path('M0 0C-40 -8 -20 -42 0 0C20 -42 40 -8 0 0M-16 24L0 0L16 24')),
    ),
  ),
);
