/*
 * Describes how a piece of each listed ingredient looks: an outline, its shades and perhaps
 * details, along with a size, a limit and a way of lying. Small builders return a Shape, a
 * function that draws anew at each call, and the table at the end feeds them an ingredient's
 * colours. A builder's arguments are worked out once, when the module loads, so random details
 * handed over as a finished string are alike on every piece, while those made inside the Shape
 * vary. The table is partial, so its readers must allow for a missing entry.
 */
import type { Ingredient } from '../world/menu/ingredients';
import { at, blob, box, fill, oval, pick, polar, random, type Shades, specks, stroke, times } from './svg';

/** The outline of one piece, about 50 units in radius, its colour and what is seen on it. */
type Shape = () => readonly [outline: string, colour: Shades, details?: string];

/**
 * Outlines are all drawn at roughly the same scale, so the proportions between foods rest on size
 * alone: corn has 13 where steak has 96.
 */
export interface Piece {
  /** Its radius on a plate whose own radius is 300. */
  size: number;
  /**
   * Kept as a function rather than a finished drawing, so that two pieces of one kind can differ.
   * That is why olive, sesame and donut wrap their builder in another function: their pick then
   * runs for each piece instead of once at load.
   */
  shape: Shape;
  /** No dish has more pieces of it. */
  most?: number;
  /** Slices lie in a row and thin sticks in a pile; bread stands around a dip; garnish is strewn over everything. */
  lies?: 'inRow' | 'inPile' | 'onTop' | 'atRim' | 'strewn';
}

/**
 * A short highlight at the upper left, where the default path runs. The last two of eight digits
 * in a colour are its opacity: 77 is 119 of 255, a little under half.
 */
const gloss = (path = 'M-26-12Q-20-26-6-29'): string => stroke(path, 'FFFFFF77', 7);

/**
 * Spreads copies evenly around the centre, seven of them about 51 degrees apart. The render
 * function must draw away from the origin, or the copies would turn on the spot and pile up. It
 * runs once per copy, so random parts may differ between them.
 */
const rays = (count: number, render: () => string): string =>
  times(count, (index) => at([0, 0], render(), (index * 360) / count));

/**
 * Rough lumps such as beef or potato: a darker patch shifted a little at random, then flecks, then
 * a highlight on top. The char colour must have exactly six digits, because an opacity is appended
 * to it here.
 */
const chunk =
  (colour: Shades, char: string): Shape =>
  () => [
    blob(54, 42, 0.22, 7),
    colour,
    at([random(-12, 12), random(-8, 8)], fill(blob(24, 15, 0.4), `${char}66`)) +
      specks(7, 32, 3.5, `${char}AA`) +
      stroke('M-28-12Q-16-26 2-25', 'FFFFFF40', 6),
  ];

/**
 * The crumbs are scattered for a round piece and then squeezed to the outline's proportions. For
 * 54 by 38 the group is scaled by about 0.7 in height, so crumbs that reach 46 units sideways
 * reach 32 upwards and stay inside. The darker crumbs take the second of the two shades, half of
 * them see-through enough to blend with the coating.
 */
const crumbed =
  (colour: Shades, rx = 52, ry = rx): Shape =>
  () => [
    blob(rx, ry, 0.1, 22),
    colour,
    `<g transform="scale(1 ${ry / rx})">${specks(34, rx * 0.85, 3.4, `${colour[1]}99`)}${specks(30, rx * 0.8, 2.6, 'FFE3A088')}</g>`,
  ];

/**
 * Width and height vary separately, so a heap of dice does not look stamped. The highlight reaches
 * 24 units from the centre at most, which keeps it inside even the smallest box of 34 by 32.
 */
const cube =
  (colour: Shades): Shape =>
  () => [box(random(34, 44), random(32, 40), 12), colour, stroke('M-24 14V-22H16', 'FFFFFF55', 7)];

/**
 * The gloss is added after the details, so it shines over them, as over the dark spot on a
 * blueberry. A smaller ry flattens the berry: edamame and beans use 34 and 32 against a half width
 * of 48.
 */
const berry =
  (colour: Shades, ry = 46, details = ''): Shape =>
  () => [oval(48, ry), colour, details + gloss()];

/**
 * The highlight follows the width, so thin and thick sticks look alike. At a width of 7 its line
 * lies 2.3 units above the middle and is 3.5 thick, which leaves it within the upper half.
 */
const stick =
  (colour: Shades, width: number): Shape =>
  () => [
    box(random(42, 58), width, width * 0.6),
    colour,
    stroke(`M-34 ${-width / 3}H30`, 'FFFFFF44', width / 2),
  ];

/**
 * The outline holds two closed paths, the outer oval and an inner one around the opening. The
 * inner radius must stay below the outer 48 by 44 for a band to remain: the onion's 36 leaves 12
 * units at the sides and 11 at top and bottom. A thin light line follows the inner edge.
 */
const ring =
  (colour: Shades, inner: number, details = ''): Shape =>
  () => [
    `${oval(48, 44)}M${-inner} 0a${inner} ${inner - 3} 0 1 1 ${inner * 2} 0a${inner} ${inner - 3} 0 1 1 ${-inner * 2} 0Z`,
    colour,
    details + stroke(oval(inner + 2, inner - 1), 'FFFFFF66', 3),
  ];

/**
 * The flesh is 7 units smaller than the skin, and that difference is the visible rim. Details come
 * as a function here, not as a string, so that they are drawn again for every piece.
 */
const round =
  (skin: Shades, flesh: Shades, details: () => string): Shape =>
  () => [oval(50), skin, fill(oval(43), flesh) + details()];

/**
 * Takes the colour first and returns the function that round expects for its details. The seeds
 * sit 19 units from the centre, well within the flesh of 43.
 */
const seeds = (colour: string) => () => rays(7, () => fill(oval(7, 3.5, [19, 0]), colour));

/**
 * Nine wedges stand 40 degrees apart, but each spans only about 33 degrees seen from the centre.
 * The pale flesh colour shows through the gaps as the walls between segments, and the wedges start
 * 6 units out to leave a core.
 */
const citrus = (skin: Shades, flesh: Shades): Shape =>
  round(skin, ['FFFBE6', 'FFF3C4'], () => rays(9, () => fill('M6 0L37-11Q41 0 37 11Z', flesh)));

/**
 * The inside is 7 units narrower and 6 lower than the crust on each side, so a browned edge stays
 * visible all round.
 */
const slice =
  (crust: Shades, inside: Shades, details: string): Shape =>
  () => [blob(54, 20, 0.06, 12), crust, fill(blob(47, 14, 0.08, 12), inside) + details];

/**
 * Joins five curved lines into one path, starting at x -37, -21, -5, 11 and 27. Each climbs from
 * reach below the middle to reach above it and leans 10 units to the right. Choose a reach below
 * the piece's half height, as the sausage does with 6 against 9, or the lines stick out.
 */
const stripes = (colour: string, width: number, reach = 13): string =>
  stroke(
    times(5, (index) => `M${index * 16 - 37} ${reach}q8 ${-reach} 10 ${-2 * reach}`),
    colour,
    width,
  );

/**
 * Lines of fat with a reach of 17 nearly fill the half height of 19. Salmon and tuna share this
 * form and differ only in colours.
 */
const fillet =
  (colour: Shades, fat: string): Shape =>
  () => [box(50, 19, 10), colour, stripes(fat, 2.6, 17)];

/**
 * The tips lie on the horizontal axis, so turning a leaf means turning its whole drawing. The
 * width is that of the curve's control points, not of the leaf: a curve like this gets three
 * quarters of the way there, so 44 gives a half width of 33.
 */
export const leaf =
  (colour: Shades, width = 44): Shape =>
  () => [
    `M-52 0C-36 ${-width} 24 ${-width} 54 0C24 ${width} -36 ${width} -52 0Z`,
    colour,
    stroke('M-48 0Q0-5 44 0M-24-2l18-17M-24-2l18 18M2-3l16-14M2-3l16 16', 'EAF7C055', 2.5),
  ];

/**
 * The veins are fixed while the edge is drawn anew each time, so they end short of the outline's
 * 54 by 44 to leave room for its waves.
 */
export const frill =
  (colour: Shades): Shape =>
  () => [
    blob(54, 44, 0.2, 20),
    colour,
    stroke('M-44 0Q0-6 36 0M-20-2l20-22M-20-2l22 22M6-3l18-16M6-3l18 18', 'F4FBD277', 3),
  ];

/**
 * A smaller blob in the same shades lies on the first, and thin creases in the second shade give
 * the ball its texture. Both blobs are made at each call, so their edges are not parallel.
 */
const scoop =
  (colour: Shades): Shape =>
  () => [
    blob(52, 52, 0.07, 20),
    colour,
    fill(blob(42, 42, 0.03), colour) +
      stroke('M-24-14q14-16 34-10M-28 4q20-14 44-6M-16 22q18-8 36-6', `${colour[1]}88`, 2),
  ];

/**
 * The largest ring must come first, since each later one is painted over it; in the reverse order
 * the outermost would hide the other two.
 */
const swirl = (colour: Shades): string =>
  [40, 29, 17].map((radius) => fill(blob(radius, radius, 0.08, 16), colour)).join('');

/**
 * The fish is longer than the rice, 54 against 48, but less deep, 21 against 27. It therefore
 * hangs over at the ends while rice shows along both sides. The outline given here is that of the
 * rice, and the fish reaches beyond it as a detail.
 */
const nigiri =
  (fish: Shades, fat: string): Shape =>
  () => [
    blob(48, 27, 0.06, 22),
    ['FFFFFF', 'EDE6D6'],
    fill(blob(54, 21, 0.03, 12), fish) + stripes(fat, 2.4, 16),
  ];

/**
 * Painted from the outside in: the dark wrapper, rice 5 units smaller, loose grains, then two
 * fillings. The fillings sit off centre and their centres are 20 units apart, less than their
 * radii of 17 and 11 together, so they overlap. Only the first changes colour between rolls; the
 * green one is fixed.
 */
const maki =
  (filling: Shades): Shape =>
  () => [
    oval(50),
    ['26382A', '121C15'],
    fill(blob(45, 45, 0.03, 18), ['FFFFFF', 'F1EADA']) +
      specks(34, 40, 3, 'D9CFB877') +
      at([-5, -3], fill(blob(17), filling)) +
      at([11, 9], fill(blob(11), ['C5DA6B', '7FAE3C'])),
  ];

/**
 * Leaves out the optional details, which would hardly show on pieces this small: those built with
 * it have sizes from 2.6 to 16.
 */
const grain =
  (colour: Shades, ry = 28): Shape =>
  () => [blob(52, ry, 0.12, 7), colour];

/**
 * Shared by biscuit, donut, croissant and cupcake, so a change here recolours all four. The type
 * is spelled out because a bare array would be inferred as a list of strings of unknown length.
 */
const golden: Shades = ['F2BC5E', 'C97A28'];

// prettier-ignore
export const pieces: Partial<Record<Ingredient, Piece>> = {
  chicken: { size: 72, lies: 'inRow', shape: slice(['D98B3A', 'A8551C'], ['F8DDAA', 'E3A559'], stripes('6B2F0FAA', 4.5)) },
  steak: { size: 96, lies: 'inRow', shape: slice(['5E2F1B', '35180D'], ['DB5F57', '94482F'], stripes('F6B9A044', 1.4, 9) + specks(6, 12, 1.2, 'FFFFFFCC')) },
  pork: { size: 58, most: 5, shape: () => [blob(52, 42, 0.08), ['A9532A', '7A3417'], fill(blob(44, 35, 0.08), ['F0C19A', 'D28A58']) + stroke('M-28 8Q-22-24 10-20T22 14Q0 26-8 4', 'FBE9D0AA', 5)] },
  salmon: { size: 70, lies: 'inRow', shape: fillet(['FF9A62', 'EE6337'], 'FFE1CBCC') },
  tuna: { size: 64, lies: 'inRow', shape: fillet(['E2495A', 'AE2339'], 'FFB3B855') },
  avocado: { size: 72, lies: 'inRow', shape: () => ['M-52 10Q0-52 52 10Q0-8-52 10Z', ['E6EC9A', 'A5C653'], stroke('M-51 9Q0-50 51 9', '4F8A2B', 4)] },
  squash: { size: 62, lies: 'inRow', shape: () => ['M-52 14Q0-56 52 14Q0-8-52 14Z', ['FDB53C', 'E57C17'], stroke('M-51 13Q0-54 51 13', '8A4A14', 4)] },
  bacon: { size: 84, lies: 'inRow', most: 3, shape: () => ['M-52-10q17-10 35 0t35 0t34 0v20q-17 10-34 0t-35 0t-35 0Z', ['C4482C', '872515'], stroke('M-50 0q17-10 33 0t35 0t32 0', 'F7C7A0', 5)] },
  beef: { size: 36, shape: chunk(['94502B', '562611'], '2B1006') },
  lamb: { size: 42, shape: chunk(['A85C31', '632D14'], '321307') },
  potato: { size: 38, shape: chunk(['FBD879', 'D9922F'], 'A55A17') },
  lobster: { size: 42, shape: chunk(['FFEFE0', 'F0633C'], 'E2401F') },
  crab: { size: 30, shape: chunk(['FFF6EA', 'F7AE8A'], 'EB5F37') },
  mozzarella: { size: 44, shape: () => [blob(54, 48, 0.16), ['FFFDF4', 'F7E8BE'], specks(4, 30, 5, 'E0A85244')] },
  friedChicken: { size: 78, most: 6, shape: crumbed(['EDAA48', 'B05E1C'], 54, 38) },
  fish: { size: 76, most: 4, shape: crumbed(['F6C765', 'CC8428'], 56, 26) },
  falafel: { size: 46, most: 7, shape: crumbed(['B47A33', '6C3F16']) },
  patty: { size: 100, most: 1, shape: crumbed(['6F3A1E', '3A1A0B']) },
  biscuit: { size: 66, most: 6, shape: () => [blob(52, 52, 0.05, 12), ['FBE7B5', 'E6BD76'], fill(blob(43, 43, 0.08), golden) + gloss()] },
  pepperoni: { size: 36, shape: round(['A82A18', '7E1A0F'], ['DB4A2A', 'B92E19'], () => specks(12, 34, 4, 'F7A878AA')) },
  ham: { size: 44, shape: () => [blob(54, 42, 0.18), ['F8B5A8', 'DF7F78'], stroke('M-32 6Q-8-22 30-8M-18 20Q4 2 28 10', 'FFE4DA99', 4)] },
  sausage: { size: 210, most: 1, lies: 'inRow', shape: () => [box(54, 9, 9), ['C9592F', '8E3115'], stripes('4E1A0988', 2, 6)] },
  shrimp: { size: 54, most: 9, shape: () => ['M30-34C-10-62-56-30-48 8C-42 42-4 52 24 40L48 48L42 30L52 16L22 26C0 32-18 22-18 4C-18-14 4-18 22-8Q42-14 30-34Z', ['FFD2AE', 'F2703C'], stroke('M4-42L2-16M-26-34L-10-11M-46-6L-20 0M-38 28L-14 18M-8 43L-2 28', 'DD4F22AA', 4)] },
  mussel: { size: 54, shape: () => ['M-54 0C-30-36 52-40 52 0S-30 32-54 0Z', ['3C4459', '14161F'], fill(oval(36, 19, [8, 0]), ['C9D2DC', '66718A']) + at([10, 0], fill(blob(26, 14), ['FDB860', 'E87E2C']))] },
  tofu: { size: 32, shape: cube(['F9DC9A', 'D6953C']) },
  egg: { size: 52, most: 2, shape: () => [oval(52, 40), ['FFFFFF', 'F0E0C2'], fill(oval(24, 23, [-4, 0]), ['F58A0F', 'FFC33D']) + stroke('M-16-6q4-8 12-9', 'FFFFFF88', 4)] },
  friedEgg: { size: 76, most: 2, shape: () => [blob(54, 52, 0.1, 14), ['F3D391', 'D69A48'], fill(blob(49, 47, 0.06, 12), ['FFFFFF', 'FFF6E2']) + fill(oval(19), ['FFC42E', 'F28A0C']) + stroke('M-11-4q3-7 10-8', 'FFFFFFAA', 3)] },
  dumpling: { size: 50, most: 8, shape: () => [blob(51, 51, 0.03, 12), ['FFF9EA', 'E7CB98'], rays(12, () => stroke('M6 0Q24-2 36 16', 'CFAE7488', 2.4)) + fill(oval(6), 'D9B77E')] },
  maki: { size: 44, most: 6, shape: maki(['FF9A62', 'EE6337']) },
  greenMaki: { size: 44, most: 6, shape: maki(['D8E584', '8DB843']) },
  nigiri: { size: 74, most: 4, lies: 'inRow', shape: nigiri(['FF9A62', 'EE6337'], 'FFE1CBCC') },
  tunaNigiri: { size: 74, most: 4, lies: 'inRow', shape: nigiri(['E2495A', 'AE2339'], 'FFB3B855') },

  tomato: { size: 32, shape: round(['E63C24', 'BC2113'], ['FA6A45', 'E8402A'], () => rays(3, () => fill(oval(12, 16, [22, 0]), 'C22814') + fill(oval(4, 3, [22, -6]) + oval(4, 3, [22, 6]), 'FFD470'))) },
  cucumber: { size: 36, shape: round(['3F7F34', '255C25'], ['EDF6CF', 'BFDF93'], seeds('A5C878')) },
  pickle: { size: 32, shape: round(['66802A', '44591A'], ['CDCF6E', '9FAE44'], seeds('E9E6A6')) },
  radish: { size: 28, shape: round(['E43F68', 'C21F4B'], ['FFFFFF', 'FBE3E8'], () => '') },
  banana: { size: 32, shape: round(['F4E0A0', 'E9CD80'], ['FFF6D2', 'FAE9B2'], seeds('C9A66A66')) },
  aubergine: { size: 46, shape: round(['4A2544', '2A1228'], ['E9C47C', 'B87B37'], () => stripes('5A2C1299', 5, 24)) },
  onion: { size: 34, shape: ring(['F58FB5', 'C93A7A'], 36) },
  olive: { size: 20, shape: () => berry(pick([['6B3A4B', '2F1420'], ['A9B23F', '66751F']]), 36)() },
  chilli: { size: 16, lies: 'onTop', most: 7, shape: ring(['F5452A', 'C81E10'], 26) },
  jalapeno: { size: 22, shape: ring(['7DB33A', '3E7A22'], 24) },
  mushroom: { size: 38, shape: () => ['M-48 6C-52-52 52-52 48 6Q34 16 15 8L19 44Q0 52-19 44L-15 8Q-34 16-48 6Z', ['E6C79A', 'A26D3C'], stroke('M-46 2C-46-48 46-48 46 2', '6A3E1E', 7) + stroke('M-34 2Q-24-10-15 4M34 2Q24-10 15 4', '5C341988', 6)] },
  broccoli: { size: 44, shape: () => ['M-10 52L-14 8H14L10 52Z', ['BBD97C', '86B44E'], times(8, (index) => at(polar(170 + index * 29, index % 2 ? 14 : 30), fill(blob(23, 23, 0.12, 12), ['63A83C', '2A6425']) + specks(9, 17, 2, 'B4DC7088')))] },
  pepper: { size: 42, lies: 'inPile', shape: () => ['M-50 14Q0-44 50 14L40 22Q0-20-40 22Z', pick([['F5532F', 'CE2914'], ['FFD040', 'F2A013']])] },
  corn: { size: 13, shape: cube(['FFE266', 'F2B21C']) },
  carrot: { size: 44, lies: 'inPile', shape: stick(['FF9A36', 'EA6C14'], 7) },
  fries: { size: 70, lies: 'inPile', shape: stick(['FCDB76', 'E2A034'], 8) },
  cabbage: { size: 42, lies: 'inPile', shape: () => ['M-52 10Q0-30 52 6L50 14Q0-14-50 18Z', ['B552A8', '6E2273'], stroke('M-46 12Q0-18 46 10', 'F2D3EE99', 2)] },
  edamame: { size: 17, shape: berry(['B0DB62', '68A634'], 34) },
  chickpea: { size: 16, shape: berry(['F2CD85', 'CE933F']) },
  beans: { size: 16, shape: berry(['54303A', '21101A'], 32) },
  lettuce: { size: 60, shape: frill(['C6E677', '6BAF37']) },
  spinach: { size: 46, shape: leaf(['57A23F', '27682A']) },
  nori: { size: 74, most: 2, lies: 'inRow', shape: () => [box(46, 32, 2), ['2F4630', '15231A'], stripes('6C8F5A22', 4, 28)] },
  lemon: { size: 48, lies: 'onTop', most: 2, shape: citrus(['FBD534', 'F0B811'], ['FFEE8C', 'FAD744']) },
  lime: { size: 42, lies: 'onTop', most: 2, shape: citrus(['6FB233', '468A22'], ['DDEE8E', 'AAD155']) },
  orange: { size: 52, most: 3, shape: citrus(['FB9420', 'EA7410'], ['FFC051', 'FB9627']) },
  pineapple: { size: 24, shape: cube(['FFE770', 'F2BB2A']) },
  mango: { size: 32, shape: cube(['FFCB3D', 'F8961A']) },
  apricot: { size: 32, shape: berry(['FFB648', 'E9771C'], 40) },
  strawberry: { size: 38, shape: () => ['M0 52C-60 8-52-46 0-42C52-46 60 8 0 52Z', ['F2403C', 'C4162A'], fill('M0 36C-36 4-30-32 0-30C30-32 36 4 0 36Z', ['FFE0D6', 'F8645C'])] },
  blueberry: { size: 17, shape: berry(['6674B8', '2A2F69'], 48, fill(oval(10, 10, [10, 10]), '1B1D45')) },
  cherry: { size: 24, lies: 'onTop', most: 5, shape: berry(['DD2438', '840C21']) },
  feta: { size: 21, shape: cube(['FFFFFF', 'F0E8D2']) },
  cheddar: { size: 44, shape: () => [blob(54, 36, 0.3), ['FFCB45', 'F5A31E']] },
  butter: { size: 34, lies: 'onTop', most: 1, shape: cube(['FFF3B0', 'FADC6E']) },
  crouton: { size: 26, shape: cube(['F3CE86', 'C2802F']) },
  pita: { size: 88, most: 5, lies: 'atRim', shape: () => ['M-44 34L0-50L44 34Q0 56-44 34Z', ['FBEBC4', 'E5BC78'], at([0, 12], specks(7, 24, 4.5, 'A9642477') + specks(9, 26, 1.6, '7A421A88'))] },
  chips: { size: 60, lies: 'atRim', shape: () => ['M-44 34Q-26-6 0-48Q20-8 46 32Q0 42-44 34Z', ['FCD970', 'E8A838'], at([0, 8], specks(12, 22, 1.8, 'A9642499'))] },
  bagel: { size: 92, most: 2, shape: ring(['F0B562', 'B96A24'], 13, rays(26, () => at(polar(0, random(20, 39)), fill(oval(2.2, 1), pick(['FFF4D6', '3A2A20'])), random(0, 180)))) },
  donut: { size: 80, most: 4, shape: () => ring(golden, 13, stroke(blob(29, 26, 0.06, 14), pick(['F591B0', '5E2F1B', 'FFF1DA']), 25) + stroke('M-32-10Q-26-26-10-30', 'FFFFFF66', 4))() },
  croissant: { size: 170, most: 1, shape: () => ['M-50 24Q-44-26 0-28T50 24Q30 8 0 12T-50 24Z', golden, [-2, 2, -1, 1, 0].map((step) => at([step * 18, step * step * 4.5 - 8], fill(oval(14 - Math.abs(step) * 2.5, 25 - Math.abs(step) * 5), ['F3B650', 'AE5C1B']), step * 20)).join('')] },
  tamale: { size: 110, most: 3, lies: 'inRow', shape: () => ['M-60 0Q-30-26 0-22T60 0Q30 26 0 22T-60 0Z', ['F0DDA6', 'CDB06A'], fill(box(36, 14, 9), ['F9CB5C', 'E09E35']) + stripes('C8862A66', 1.5, 10)] },
  cookie: { size: 84, most: 4, shape: () => [blob(52, 52, 0.04, 14), ['EDC07A', 'BD7B35'], specks(26, 44, 1.5, '9A5B2277') + times(9, (index) => at(polar(index * 137, 13 * Math.sqrt(index)), fill(blob(7, 5.5, 0.3, 6), ['5E2F1B', '35180D'])))] },
  brownie: { size: 84, most: 4, shape: () => [box(42, 42, 5), ['6F3F26', '3A1C0F'], stroke('M-30-18l18 6l10-12l22 10M-26 16l16-8l14 12l22-8', 'A8734F88', 1.6) + specks(16, 34, 1.1, 'FFFFFFAA')] },
  cupcake: { size: 84, most: 3, shape: () => [blob(52, 52, 0.04, 30), golden, swirl(pick([['FFE3EA', 'EE8FAC'], ['FFFDF4', 'EFD9AC']]))] },
  vanilla: { size: 88, most: 1, shape: scoop(['FFFAE6', 'EED9A4']) },
  chocolate: { size: 92, most: 1, shape: scoop(['94593A', '572C18']) },
  sorbet: { size: 92, most: 1, shape: scoop(['F7789A', 'CC3462']) },
  cream: { size: 62, most: 1, shape: () => [blob(50, 50, 0.08, 16), ['FFFFFF', 'EFE2CC'], swirl(['FFFFFF', 'F1E6D2'])] },

  basil: { size: 34, most: 6, lies: 'strewn', shape: leaf(['5DB043', '24702C']) },
  mint: { size: 25, most: 6, lies: 'strewn', shape: leaf(['7CCB5E', '358A3E']) },
  herbs: { size: 9, most: 44, lies: 'strewn', shape: () => [blob(54, 34, 0.5), ['5DAB3C', '2B7028']] },
  scallion: { size: 11, most: 26, lies: 'strewn', shape: ring(['B5E070', '4E9E34'], 24) },
  sesame: { size: 4.5, most: 70, lies: 'strewn', shape: () => grain(pick([['FFF8E2', 'F0DDB0'], ['FFF8E2', 'F0DDB0'], ['3A3030', '1E1818']]))() },
  peanut: { size: 10, most: 26, lies: 'strewn', shape: grain(['F2D193', 'C98F45'], 38) },
  almond: { size: 16, most: 16, lies: 'strewn', shape: grain(['FFF0D0', 'D9A05C']) },
  walnut: { size: 18, most: 10, lies: 'strewn', shape: chunk(['C98F4E', '8A5223'], '4E2A10') },
  parmesan: { size: 13, most: 34, lies: 'strewn', shape: () => [blob(58, 24, 0.3, 5), ['FFFBE4', 'F8E8B0']] },
  pomegranate: { size: 8, most: 26, lies: 'strewn', shape: berry(['EE2F50', 'A00D2C'], 38) },
  peppercorn: { size: 2.6, most: 90, lies: 'strewn', shape: grain(['3A3030', '1E1818'], 44) },
  sprinkles: { size: 8, most: 70, lies: 'strewn', shape: () => [box(50, 16, 16), pick([['FF7096', 'F04878'], ['FFD84A', 'F5BC1C'], ['6CCBE0', '3FA9C6']])] },
};
