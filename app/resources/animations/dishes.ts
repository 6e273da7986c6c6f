import { blend, box, circle, filled, group, lined, path, type Shape } from './lottie';
import type { Blend } from './shapes';
import { tones } from './tones';

/** Dishes seen from above, 100 across, around the point 0, 0. */

const plate = (...food: readonly Shape[]) =>
  group(
    {},
    group({ at: [0, 5], opacity: 0.18 }, filled(tones.ink, circle(0, 0, 100))),
    filled(blend([-40, -50], [40, 50], '#FFFFFF', '#EFE5D6'), circle(0, 0, 100)),
    filled('#E6DAC8', circle(0, 0, 80)),
    filled('#FFFDF8', circle(0, 1.5, 78)),
    ...food,
  );

const bowl = (glaze: string, shade: string, soup: Blend, ...food: readonly Shape[]) =>
  group(
    {},
    group({ at: [0, 6], opacity: 0.2 }, filled(tones.ink, circle(0, 0, 100))),
    filled(glaze, circle(0, 0, 100)),
    filled(shade, circle(0, 0, 88)),
    filled(soup, circle(0, 1, 85)),
    ...food,
  );

export const leaf = (x: number, y: number, turn: number, size: number, color: string = tones.herb) =>
  group(
    { at: [x, y], turn, size },
    filled(color, ...path('M0 -12C9 -8 9 6 0 12C-9 6 -9 -8 0 -12Z')),
    group({ opacity: 0.4 }, lined(tones.white, 1, ...path('M0 -8L0 9'))),
  );

export const tomato = (x: number, y: number, size = 1) =>
  group(
    { at: [x, y], size },
    filled('#C93A1C', circle(0, 0, 20)),
    filled('#F0714C', circle(0, 0, 16)),
    ...[0, 72, 144, 216, 288].map((turn) => group({ turn }, filled('#FFCBA4', circle(0, -4.8, 3.2, 4.6)))),
  );

export const egg = (x: number, y: number, turn = 0) =>
  group(
    { at: [x, y], turn },
    filled('#FFFDF6', circle(0, 0, 24, 30)),
    filled(blend([-5, -5], [7, 9], '#FFC247', '#F08A1E'), circle(0, 2, 14)),
  );

export const ramen = bowl(
  '#B65C3C',
  '#7E3A23',
  blend([-30, -40], [30, 40], '#F3B765', '#D98B36'),
  lined('#FFE3A6', 4, ...path('M-34 -6C-22 -22 -6 4 10 -12C20 -20 30 -8 35 -2')),
  lined('#FFD98E', 4, ...path('M-36 6C-20 -8 -8 16 8 2C18 -8 30 6 34 10')),
  lined('#FFE3A6', 4, ...path('M-30 18C-18 6 -4 26 10 14C18 8 26 16 30 20')),
  egg(-14, -17, -24),
  group({ at: [20, -19], turn: 18 }, filled('#24352B', box(-9, -13, 18, 26, 2))),
  leaf(14, 23, 60, 0.9),
  leaf(-20, 25, -50, 0.8, '#4E8B3A'),
);

export const salad = plate(
  leaf(-16, -14, -50, 1.5, '#4E8B3A'),
  leaf(14, -18, 30, 1.5),
  leaf(20, 8, 100, 1.5, '#4E8B3A'),
  leaf(-4, 20, 170, 1.5),
  leaf(-24, 8, -110, 1.4),
  tomato(-4, -10, 1),
  tomato(14, 10, 0.85),
  tomato(-15, 13, 0.8),
  lined('#F5E7A8', 4.5, ...path('M2 -26C10 -24 16 -18 18 -10')),
);

const slice = (x: number, y: number) =>
  group({ at: [x, y] }, filled('#B93A20', circle(0, 0, 15)), filled('#D9542F', circle(-0.5, -0.5, 12.5)));

export const pizza = plate(
  filled(blend([-30, -30], [30, 30], '#F0C27B', '#CE8F45'), circle(0, 0, 76)),
  filled(blend([-20, -30], [20, 30], '#FFE08A', '#F9B94B'), circle(0, 0, 63)),
  slice(-12, -14),
  slice(15, -9),
  slice(-15, 14),
  slice(11, 17),
  leaf(1, 2, 40, 0.75, '#3E7F36'),
  leaf(-26, 0, -30, 0.6, '#3E7F36'),
  leaf(26, 7, 80, 0.6, '#3E7F36'),
);

export const curry = bowl(
  '#F4ECDD',
  '#D8C8B0',
  blend([-30, -40], [30, 40], '#F2A23C', '#D96C1E'),
  filled(
    '#FFFDF6',
    ...path('M-42 1C-40 -26 -18 -42 2 -41C-6 -24 6 -10 -2 6C-8 22 0 32 -6 42C-28 40 -42 22 -42 1Z'),
  ),
  filled('#C95A18', circle(18, -14, 13, 11), circle(24, 8, 12, 14), circle(11, 24, 12, 10)),
  filled('#F8C06A', circle(16, -16, 5, 3), circle(22, 5, 4, 4), circle(9, 22, 4, 3)),
  leaf(2, -2, 20, 0.8),
  leaf(10, 6, 80, 0.65, '#4E8B3A'),
);
