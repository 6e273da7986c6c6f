import { animation, eased, group, steady, type Shape } from './lottie';

const [width, height, gap, frames] = [210, 1000, 232, 600];

const swaying = (dish: Shape, index: number) =>
  group(
    {
      at: [width / 2 + (index % 2 ? 14 : -14), index * gap],
      turn: eased([0, -6], [frames / 2, 6], [frames, -6]),
      size: 1.6,
    },
    dish,
  );

/** An endless column of rising dishes. It is taller than any phone's window, so the player must use "cover". */
export const dishColumn = (...dishes: readonly Shape[]) => {
  const round = dishes.length * gap;
  const rounds = Array.from({ length: Math.ceil(height / round) + 1 }, (_, index) =>
    group({ at: [0, index * round] }, ...dishes.map(swaying)),
  );
  return animation(
    { width, height, frames },
    group({ at: steady([0, [0, 0]], [frames, [0, -round]]) }, ...rounds),
  );
};
