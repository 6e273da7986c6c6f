/*
 * Draws the vessels that food is laid on, centred on 0,0, each as a stack of shapes from the
 * shadow up to the highlights.
 */
import { at, box, fill, oval, pick, raised, random, type Shades, stroke, times } from './svg';

export const white: Shades = ['FFFFFF', 'EFE9DD'];
/**
 * White is listed twice so that it is picked more often, in two of seven cases.
 */
export const glazes: [Shades, ...Shades[]] = [
  white,
  white,
  ['FBF1DE', 'E6D5B8'],
  ['3F7360', '25493C'],
  ['44608A', '283C5E'],
  ['45433F', '262523'],
  ['DCE7DF', 'B4C9BC'],
];

/**
 * Two of the three choices are white, so a coloured plate is the exception. Passing a glaze skips
 * these random picks.
 */
export const plate = (glaze = pick([white, white, pick(glazes)])): string =>
  raised(oval(300), glaze, 13) +
  stroke(oval(298), 'B9975E55', 3) +
  stroke(oval(246), '00000012', 5) +
  at([2, 3], stroke(oval(246), 'FFFFFF44', 3));

export const bowl = (glaze = pick(glazes)): string =>
  raised(oval(292), glaze, 20) +
  fill(oval(277), [glaze[0], glaze[1]]) +
  fill(oval(277), ['00000000', '00000030']) +
  stroke(oval(284), 'FFFFFF44', 4);

/**
 * The handles come first so that the pan covers their inner ends.
 */
export const pan = (): string =>
  at(
    [0, 0],
    [-1, 1].map((side) => at([side * 292, 0], stroke(box(36, 62, 30), '2B2927', 17))).join(''),
    -35,
  ) + bowl(['403D3A', '1F1E1C']);

export const board = (): string =>
  raised(
    box(315, 255, 46),
    pick([
      ['8A5A36', '5E3A20'],
      ['4A4C4E', '2C2E30'],
    ]),
    13,
  ) +
  stroke(
    times(13, (index) => `M-290 ${index * 37 - 222}q${random(100, 300)} ${random(-14, 14)} 580 0`),
    '00000018',
    2.5,
  );

export const ramekin = (sauce: Shades): string =>
  raised(oval(66), white, 9) + fill(oval(54), sauce) + stroke('M-34-14Q-26-32-8-37', 'FFFFFF66', 6);
