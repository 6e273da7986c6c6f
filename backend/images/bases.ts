/*
 * Draws what lies at the bottom of a dish, as strings of SVG centred on the origin. `grains`,
 * `heapOf`, `strands`, `liquid` and `dip` each take colours or shapes and return a function that
 * covers a disc of a given radius; the `bases` table assigns these to ingredients, with a few
 * drawn by hand. Strings joined later are painted over earlier ones, so the order of each sum is
 * the order of the layers. `place` sets a single piece and also serves the layout code, while
 * `sauces` and `drinks` hold only colours and toppings.
 */
import type { Ingredient } from '../world/menu/ingredients';
import { frill, leaf, type Piece } from './pieces';
import {
  at,
  blob,
  box,
  fill,
  oval,
  pick,
  type Point,
  polar,
  raised,
  random,
  shadow,
  type Shades,
  specks,
  spread,
  stroke,
  times,
} from './svg';

/** One piece with its shadow, which falls to the lower right however the piece is turned. */
export function place({ size, shape }: Piece, [x, y]: Point, rotation = random(0, 360)): string {
  // Called for each placement, so a shape that draws on `random` can look different every time.
  const [outline, colour, details = ''] = shape();
  // Outlines are drawn for a size of 50. A piece of size 42 gets a scale of 0.84, varied by 7% to
  // between about 0.78 and 0.90.
  const scale = (size / 50) * random(0.93, 1.07);
  // Larger pieces stand higher, up to 7: size 35 gives 5, which moves the shadow 3 to the right
  // and 5 down.
  const height = Math.min(7, size / 7);
  // The height is divided by the scale because `at` enlarges the shadow together with the outline.
  return (
    at([x + height * 0.6, y + height], shadow(outline, height / scale), rotation, scale) +
    at([x, y], fill(outline, colour) + details, rotation, scale)
  );
}

/** Covers a disc of this radius. */
type Base = (radius: number) => string;

/**
 * Goes over all colours three times, so that they mix instead of the last one covering the others.
 * At radius 160 each colour gets about 98 grains per round, since 160 × 160 / 260 is 98.
 */
const grains =
  (bed: Shades, colours: readonly string[]): Base =>
  (radius) =>
    raised(blob(radius, radius, 0.02, 26), bed) +
    times(3, () =>
      colours
        .map((colour) => {
          // All grains of one colour in a round form a single path, each a line of length 10 in a
          // random direction, moved up to 6 off its point.
          const path = spread((radius * radius) / 260, radius - 8)
            .map(
              ([x, y]) => `M${x + random(-6, 6)} ${y + random(-6, 6)}l${polar(random(0, 360), 10).join(' ')}`,
            )
            .join('');
          // The darker stroke is one unit wider and slightly offset, which gives each grain an
          // edge at its lower right. The two digits after the colour are its opacity.
          return at([1, 1.5], stroke(path, `${bed[1]}99`, 7)) + stroke(path, colour, 6);
        })
        .join(''),
    );

/**
 * The number of pieces grows with the area: size 60 at radius 180 gives 2.6 × 9, about 23. Their
 * centres stay 0.75 of a size inside the radius, and `shape` is a factory so that each piece can
 * pick its own form.
 */
const heapOf =
  (size: number, bed: string, shape: () => Piece['shape']): Base =>
  (radius) =>
    fill(blob(radius * 0.86), bed) +
    spread(2.6 * (radius / size) ** 2, radius - size * 0.75)
      .map((point) => place({ size, shape: shape() }, point))
      .join('');

const strands =
  ([light, dark]: Shades, width: number): Base =>
  (radius) =>
    raised(blob(radius * 0.86, radius * 0.86, 0.04, 14), dark) +
    spread(radius / 8, radius * 0.58)
      .map((point) => {
        // Each nest is three arcs around one centre, one strand apart: with width 8 and a curl of
        // 40 the radii are 40, 49 and 58.
        const curl = radius * random(0.2, 0.3);
        const arcs = [0, 1, 2]
          .map((index) => curl + index * (width + 1))
          .map((r) => `M${-r} 0A${r} ${r} 0 1 1 ${polar(random(10, 70), r).join(' ')}`)
          .join('');
        // The same arcs are stroked three times, from wide to narrow: a faint shadow, a dark edge
        // and a light core. With width 8 the strokes are 17, 9.5 and 6 wide; in another order the
        // wider ones would hide the narrower.
        return at(
          point,
          stroke(arcs, '5A2E0A1C', width + 9) +
            stroke(arcs, dark, width + 1.5) +
            stroke(arcs, light, width - 2),
          random(0, 360),
        );
      })
      .join('');

/**
 * Two layers of specks, large faint ones under small stronger ones, look like drops of fat. The
 * rim is 6 wide and runs 3 inside the radius, so it ends exactly at the edge.
 */
const liquid =
  (colour: Shades, fat: string): Base =>
  (radius) =>
    fill(oval(radius), colour) +
    specks(40, radius * 0.92, 7, `${fat}55`) +
    specks(50, radius * 0.92, 2.6, `${fat}99`) +
    stroke(oval(radius - 3), `${colour[1]}AA`, 6);

const dip =
  (colour: Shades): Base =>
  (radius) =>
    raised(blob(radius * 0.94, radius * 0.94, 0.04, 14), colour) +
    [0.72, 0.46]
      .map((share) => {
        const r = radius * share;
        // The arc ends at 85% of its radius, so it winds inwards like the trace of a spoon instead
        // of closing into a ring.
        const arc = `M${-r} 0A${r} ${r} 0 1 1 ${polar(110, r * 0.85).join(' ')}`;
        return at(
          [0, 0],
          stroke(arc, `${colour[1]}88`, 20) + at([-5, -9], stroke(arc, 'FFFFFF44', 9)),
          random(0, 360),
        );
      })
      .join('');

/**
 * Walks through 9 by 9 cells around the centre: index 0 is four steps to the left and up, index 40
 * is the middle. Cells whose centre lies outside the radius are left out.
 */
const grid = (radius: number, step: number, render: (point: Point) => string): string =>
  times(81, (index) => {
    const point: Point = [((index % 9) - 4) * step, (Math.floor(index / 9) - 4) * step];
    return Math.hypot(...point) < radius ? render(point) : '';
  });

// prettier-ignore
export const bases: Partial<Record<Ingredient, Base>> = {
  rice: grains(['F3ECDC', 'D8CBB0'], ['FAF5E8', 'FFFFFF']),
  pilaf: grains(['EFB83C', 'CF8A1E'], ['F9CB4E', 'FFE48E']),
  friedRice: grains(['D9A659', 'AE7432'], ['E7BC72', 'F8DC9C']),
  greens: heapOf(60, '2F5A22', () => pick([frill(['CBE87E', '72B33B']), frill(['A5D65E', '4F9A33']), leaf(['62AD44', '2C712C']), frill(['B4D96A', '7E3552'])])),
  kale: heapOf(50, '1C4220', () => pick([frill(['5FA449', '24602D']), leaf(['6DB84C', '2F7A31'])])),
  rigatoni: heapOf(42, 'B8501F', () => () => [box(50, 22, 6), ['FAD277', 'E58F35'], stroke('M-44-11H44M-44 0H44M-44 11H44', 'C4682266', 3) + fill(oval(5, 17, [46, 0]), 'A4451A')]),
  noodles: strands(['FBE6A2', 'D9AE55'], 8),
  pasta: strands(['FBDC82', 'DDA53F'], 14),
  hummus: dip(['F5DFAC', 'DDB877']),
  guacamole: dip(['BDD565', '7FA538']),
  yogurt: dip(['FFFFFF', 'EDE4D2']),
  broth: liquid(['F2D398', 'D19B4C'], 'E39A1E'),
  miso: liquid(['DDA85C', 'A96A2B'], 'F8DC9C'),
  redBroth: liquid(['EA6A2C', 'B0300F'], 'FFB23D'),
  curry: liquid(['F28A35', 'CB4F16'], 'FFC56B'),
  dal: liquid(['F8C443', 'DE901B'], 'FFE9A0'),
  greenCurry: liquid(['D5DD8A', '9CB04B'], '6E9429'),
  chowder: liquid(['FFF6DA', 'EED9A2'], 'F2BE45'),
  tomatoSoup: liquid(['E8522A', 'B92A13'], 'FF9C52'),
  // The stack grows towards the upper left, from (16, 18) through the centre to (-16, -18), and
  // the last pancake lies on top.
  pancakes: (radius) => times(3, (index) => at([16 - index * 16, 18 - index * 18], raised(blob(radius * 0.9, radius * 0.9, 0.02, 14), ['FBE2A4', 'F0C877'], 8) + fill(blob(radius * 0.8, radius * 0.8, 0.03, 16), ['CF7F2C', 'EBB256']))),
  // The lighter square is smaller and shifted by 3, so the dark one shows only at the upper left
  // and makes the pocket look deep.
  waffle: (radius) => at([0, 0], raised(oval(radius), ['F6CB72', 'DDA043'], 9) + grid(radius - 30, radius / 4.2, (point) => at(point, fill(box(18, 18, 5), 'B56E22') + at([3, 3], fill(box(15, 15, 4), 'DB9A3E')))), 20),
  // Two sets of five strips cross at a right angle. Each is cut to half the chord at its height,
  // less 12: at radius 150 the outermost lies at 111 and reaches about 89 to either side. The 30
  // rounds of the crust, 12 degrees apart, come last and cover the ends.
  pie: (radius) =>
    raised(oval(radius), ['B81F33', '740D20'], 9) + specks(70, radius * 0.9, 13, 'DE3A4C88') +
    [25, 115].map((turn) => at([0, 0], times(5, (index) => { const y = (index - 2) * radius * 0.37; return at([0, y], raised(box(Math.sqrt(radius ** 2 - y ** 2) - 12, 20, 4), ['F8D48A', 'DE9F48'], 3)); }), turn)).join('') +
    times(30, (index) => raised(oval(26, 26, polar(index * 12, radius - 6)), ['F6CD7E', 'CF8A35'], 2)),
  // Unlike the others this slice has fixed coordinates, made for a radius of 210, so the whole
  // drawing is scaled at the end.
  cake: (radius) => at([0, -10], raised('M-190 20L150-70Q185-20 180 40V130L-190 105Z', ['FBDD8C', 'E8B254'], 10) + stroke('M-184 64L174 86', 'FFF8E6', 16) + fill('M-190 20L120-130Q196-60 180 40Z', ['F6C465', 'DB9238']) + stroke('M120-128Q194-60 179 38', 'B96A24', 10) + at([70, -20], specks(60, 70, 2, 'FFFFFFCC')), -12, radius / 210),
};

// prettier-ignore
export const sauces: Partial<Record<Ingredient, Shades>> = {
  marinara: ['E5492A', 'BF2A14'], ragu: ['B5431F', '7E2810'], pesto: ['86B23A', '4F8022'], greenSauce: ['7DB53A', '4A8A25'],
  tahini: ['F8E9C6', 'E6CB98'], garlicSauce: ['FFFDF2', 'F3E7C6'], chilliOil: ['EE5A1E', 'BE2C0E'], salsa: ['EA4B2B', 'BC2614'],
  ketchup: ['DD2F1E', 'A8170F'], mustard: ['F8CA2C', 'DDA312'], soy: ['5A2C14', '2A1208'], honey: ['F8B62C', 'DB8610'],
  maple: ['C9751E', '944A10'], caramel: ['DD9435', 'AE6118'], fudge: ['5E2F1B', '35180D'],
};

// prettier-ignore
export const drinks: Partial<Record<Ingredient, { colour: Shades; top?: 'ice' | 'foam' | 'heart' }>> = {
  water: { colour: ['EAF6F6', 'B5D9DD'], top: 'ice' }, lemonade: { colour: ['FFF6B4', 'F4DA5A'], top: 'ice' },
  cola: { colour: ['8E2C22', '3E0F0E'], top: 'ice' }, icedTea: { colour: ['EE9E3E', 'B85A1A'], top: 'ice' },
  juice: { colour: ['FFC23D', 'F58C14'], top: 'ice' }, greenJuice: { colour: ['A9D154', '5A972C'] },
  lassi: { colour: ['FFDC73', 'F8B63A'] }, shake: { colour: ['FFF3D8', 'EBCF9C'] }, milkTea: { colour: ['E8C9A0', 'B9854F'], top: 'ice' },
  tea: { colour: ['DAD677', '9FA33A'] }, coffee: { colour: ['CE9256', '85471F'], top: 'heart' },
  beer: { colour: ['FBC53C', 'DB8C12'], top: 'foam' }, wine: { colour: ['9E1B3A', '4E0A1E'] },
};
