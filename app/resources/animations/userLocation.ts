/*
 * Marks a position with a pulsing dot and a wave that spreads and fades.
 */
import { animation, circle, eased, filled, group, steady } from './lottie';
import { tones } from './tones';

/**
 * At the restart the wave is 35 × 0.4 = 14 wide, hidden behind the white disc of 17.
 */
export const userLocation = animation(
  { width: 36, height: 36, frames: 120 },
  group(
    { at: [18, 18], size: eased([0, 0.4], [96, 1], [120, 1]), opacity: steady([0, 0.35], [96, 0], [120, 0]) },
    filled(tones.leaf, circle(0, 0, 35)),
  ),
  filled(tones.mint, circle(18, 18.6, 17.6)),
  filled(tones.white, circle(18, 18, 17)),
  group({ at: [18, 18], size: eased([0, 1], [60, 0.86], [120, 1]) }, filled(tones.leaf, circle(0, 0, 11.5))),
);
