/*
 * Shows a scooter riding by keeping it near x 190 and moving the landscape to the left behind it.
 * Hills, trees and road dashes each go through country with the same shift, so they travel at one
 * speed, 375 units in 180 frames. The ground line has no features along its length and can stand
 * still.
 */
import { animation, box, circle, eased, filled, group, lined, path, steady, type Shape } from './lottie';
import { ground, stage } from './orderStage';
import { scooter, shadow } from './things';

/**
 * Both control points lie at the full height, but such a curve reaches only three quarters of it:
 * a height of 90 gives a hill 67.5 high.
 */
const hill = (x: number, width: number, height: number, color: string) =>
  filled(
    color,
    ...path(
      `M${x - width / 2} ${ground}C${x - width / 4} ${ground - height} ${x + width / 4} ${ground - height} ${x + width / 2} ${ground}Z`,
    ),
  );

/**
 * The crown reaches down to -23 and so covers the top of the trunk at -30.
 */
const tree = (x: number, size: number) =>
  group(
    { at: [x, ground], size },
    lined('#A5825F', 5, ...path('M0 0L0 -30')),
    filled('#9CC48A', circle(0, -46, 38, 46)),
    filled('#B4D5A3', circle(-5, -52, 18, 22)),
  );

/** The same landscape twice, so that the animation loops seamlessly. */
const country = (shift: number, ...drawings: readonly Shape[]) =>
  group({ at: steady([0, [0, 0]], [180, [-shift, 0]]) }, ...drawings, group({ at: [shift, 0] }, ...drawings));

/**
 * The dashes are 75 apart, so five of them fill the shift of 375 and the next copy continues the
 * spacing: 330 + 75 = 30 + 375. The scooter rises 3 units twice per loop, tilting one way and then
 * the other. The three streaks are invisible at both ends of their 120 frames, the last one
 * running from 40 to 160.
 */
export const orderOnTheWay = animation(
  { ...stage, frames: 180 },
  filled('#F1F5E6', circle(187.5, 116, 208)),
  country(375, hill(60, 200, 90, '#DDEBD1'), hill(250, 260, 120, '#E3EFD8')),
  country(375, tree(40, 0.9), tree(150, 1.15), tree(262, 0.8), tree(340, 1)),
  filled('#C9BDAE', box(0, ground, 375, 3, 1)),
  country(
    375,
    ...[30, 105, 180, 255, 330].map((x) =>
      lined('#C9BDAE', 3, ...path(`M${x} ${ground + 14}L${x + 30} ${ground + 14}`)),
    ),
  ),
  group({ at: [187, ground] }, shadow(170)),
  group(
    {
      at: eased(
        [0, [190, ground]],
        [45, [190, ground - 3]],
        [90, [190, ground]],
        [135, [190, ground - 3]],
        [180, [190, ground]],
      ),
      turn: eased([0, 0], [45, -1], [90, 0], [135, -1], [180, 0]),
    },
    scooter,
  ),
  ...[0, 1, 2].map((index) =>
    group(
      {
        at: steady([0, [70 - index * 8, 128 + index * 26]], [180, [70 - index * 8, 128 + index * 26]]),
        opacity: eased([index * 20, 0], [60 + index * 20, 0.9], [120 + index * 20, 0]),
      },
      lined('#A9C79B', 4, ...path('M0 0L-26 0')),
    ),
  ),
);
