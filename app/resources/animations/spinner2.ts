import { brandMark } from './brandMark';
import { animation, eased, filled, circle } from './lottie';
import { tones } from './tones';

/** Looks the same at its start, middle and end, the points at which the loading mask may stop it. */
export const spinner2 = animation(
  { width: 60, height: 60, frames: 108 },
  filled(tones.white, circle(30, 30, 57)),
  brandMark({ at: [30, 30], width: 52, turn: eased([0, 0], [54, 180], [108, 360]) }),
);
