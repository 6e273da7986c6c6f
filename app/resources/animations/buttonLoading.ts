import { animation, circle, drawn, eased, group, lined, steady } from './lottie';
import { tones } from './tones';

/** A white arc that runs around a green ring; visible on both dark green and white. */
export const buttonLoading = animation(
  { width: 25, height: 25, frames: 60 },
  lined(tones.leaf, 3, circle(12.5, 12.5, 19)),
  group(
    { at: [12.5, 12.5], turn: steady([0, 0], [60, 360]) },
    drawn(tones.white, 3, { to: eased([0, 0.12], [30, 0.4], [60, 0.12]) }, circle(0, 0, 19)),
  ),
);
