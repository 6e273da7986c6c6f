/*
 * Turns the brand mark through half a circle in 90 frames.
 */
import { brandMark } from './brandMark';
import { animation, eased } from './lottie';

export const tolvikLoading = animation(
  { width: 30, height: 30, frames: 90 },
  brandMark({ at: [15, 15], width: 29, turn: eased([0, 0], [90, 180]) }),
);
