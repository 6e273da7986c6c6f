/*
 * Holds the canvas, ground height and background that the order animations share.
 */
import { blend, circle, filled, group, lined, path, steady, type Shape } from './lottie';

/**
 * Leaves out frames, which each animation adds itself.
 */
export const stage = { width: 375, height: 240 };
/**
 * Measured downwards from the top, so standing things extend to smaller values.
 */
export const ground = 206;

export const backdrop = group(
  {},
  filled(blend([187, 20], [187, 220], '#E6F1DD', '#F7F3E4'), circle(187.5, 116, 208)),
  lined('#D8CDBB', 2, ...path(`M60 ${ground}L315 ${ground}`)),
);

/** Whatever appears disappears again before the animation loops. */
export const passing = (frames: number, ...drawings: readonly Shape[]) =>
  group({ opacity: steady([0, 0], [10, 1], [frames - 12, 1], [frames, 0]) }, ...drawings);
