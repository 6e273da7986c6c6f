/*
 * Arranges the ingredients of a recipe on a dish and returns the drawing as a string of SVG around
 * the origin. `servingOf` first sorts the ingredients by role; `contents` then lays the bases, the
 * bread at the rim, the toppings, the sauces and the garnish over one another. Toppings are either
 * mixed by `tossed` or given their own areas by `sideBySide`, which relies on `portion` to fill
 * each area. What is joined later is painted on top, so the order of the strings matters
 * throughout.
 */
import { type Ingredient } from '../world/menu/ingredients';
import { bases, drinks, place, sauces } from './bases';
import { type Piece, pieces } from './pieces';
import { at, blob, fill, polar, random, type Shades, spread, stroke, times } from './svg';

/** A recipe's ingredients, sorted by how they are laid out. */
export function servingOf(ingredients: readonly Ingredient[]) {
  // Names without an entry give an empty list, which `flatMap` drops; the order of the recipe is
  // kept, and later decides which piece is the main one.
  const all = ingredients.flatMap((one) => pieces[one] ?? []);
  return {
    has: (...some: Ingredient[]) => some.some((one) => ingredients.includes(one)),
    without: (...some: Ingredient[]): Ingredient[] => ingredients.filter((one) => !some.includes(one)),
    bases: ingredients.flatMap((one) => bases[one] ?? []),
    pieces: all.filter(({ lies }) => lies !== 'strewn'),
    garnish: all.filter(({ lies }) => lies === 'strewn'),
    sauces: ingredients.map((one) => sauces[one]).filter((one) => one !== undefined),
    drink: ingredients.flatMap((one) => drinks[one] ?? [])[0],
  };
}

export type Serving = ReturnType<typeof servingOf>;

/**
 * Returns a copy, because the pieces come from a shared table. A share above 1 enlarges.
 */
export const shrink = (piece: Piece, share: number): Piece => ({ ...piece, size: piece.size * share });

/** A portion of one ingredient that fills a disc. */
export function portion(piece: Piece, radius: number): string {
  const { size, most = Infinity, lies } = piece;
  if (lies === 'inRow') {
    // At least three pieces, unless `most` allows fewer: size 60 at radius 100 gives 6, and with a
    // `most` of 2 only 2.
    const count = Math.min(most, Math.max(3, Math.round((radius * 3.6) / size)));
    // A row of few pieces is set almost side by side; others overlap by more than half, like
    // slices.
    const step = size * (most < 5 ? 0.85 : 0.42);
    return times(count, (index) =>
      place(piece, [random(-4, 4), (index - (count - 1) / 2) * step], random(-6, 6)),
    );
  }
  // A pile takes five times as many pieces for the same area: size 50 at radius 100 gives 32
  // instead of 6.
  const count = Math.max(1, Math.min(most, Math.round((lies === 'inPile' ? 8 : 1.6) * (radius / size) ** 2)));
  // Keeps pieces inside the disc, but never closer than 0.7 of a size, so that large pieces in a
  // small disc don't all land on one spot.
  const reach = Math.max(radius - size * 0.75, size * 0.7);
  const turn = random(0, 360);
  // Up to four pieces form an even ring, which widens with their number, and a single one lies in
  // the centre. From five on they are scattered.
  return count < 5
    ? times(count, (index) =>
        place(
          piece,
          polar(turn + (index * 360) / count, count === 1 ? 0 : Math.min(reach, size * (0.5 + count * 0.18))),
        ),
      )
    : spread(count, reach)
        .map((point) => place(piece, point))
        .join('');
}

/** Each ingredient has its own part of the dish; the first is the largest and lies on top. */
function portions(all: readonly Piece[], radius: number): string {
  const [main, ...others] = all;
  if (!main) return '';
  if (others.length === 0) return at([0, 0], portion(shrink(main, 1.15), radius * 0.88), random(-40, 40));
  const turn = random(0, 360);
  // Each side portion gets 75 degrees, up to 230 in all, which leaves room for the main one.
  const arc = Math.min(230, others.length * 75);
  // More sides make each one smaller: one or two get half the radius, four get 0.395 of it.
  const share = Math.min(0.5, 0.27 + 0.5 / others.length);
  const sides = others.map((piece, index) => {
    // Centres the sides opposite the main portion: two of them lie 37.5 degrees to either side of
    // that direction.
    const angle = turn + 180 + arc * ((index + 0.5) / others.length - 0.5);
    // The distance and the portion's own radius add up to the full radius, so each side just
    // reaches the edge.
    return at(polar(angle, radius * (1 - share)), portion(piece, radius * share), angle);
  });
  return sides.join('') + at(polar(turn, radius * 0.34), portion(shrink(main, 1.12), radius * 0.62), turn);
}

/** Portions of the ingredients, with the small accents (a lemon, a pat of butter) on top of them. */
export function sideBySide(all: readonly Piece[], radius: number): string {
  // The first piece is never an accent, so a dish made of accents alone still has a main portion.
  const isAccent = (piece: Piece) => piece !== all[0] && piece.lies === 'onTop';
  const accents = all
    .filter(isAccent)
    .map((piece) =>
      at(polar(random(0, 360), radius * (piece.size > 40 ? 0.62 : 0.2)), portion(piece, radius * 0.4)),
    );
  return (
    portions(
      all.filter((piece) => !isAccent(piece)),
      radius,
    ) + accents.join('')
  );
}

/** The ingredients are mixed over the whole disc. */
export function tossed(all: readonly Piece[], radius: number, density = 0.5): string {
  const servings = all.flatMap((piece) => {
    // The kinds share the area between them: size 40 at radius 180 with density 0.7 and three
    // kinds gives 4.7, rounded to 5. Each kind gets at least 2 unless `most` is lower.
    const count = Math.min(
      piece.most ?? 16,
      Math.max(2, (density * (radius / piece.size) ** 2) / all.length),
    );
    // The random order shuffles the pieces, so that no kind lies entirely above another.
    return Array.from({ length: Math.round(count) }, () => ({ piece, order: random() }));
  });
  const points = spread(servings.length, radius * (servings.length > 2 ? 0.86 : 0.45));
  return servings
    .toSorted((a, b) => a.order - b.order)
    .map(({ piece }, index) => place(piece, points[index] ?? [0, 0]))
    .join('');
}

function drizzle([light, dark]: Shades, radius: number): string {
  // Six curves run down the dish from -0.5 to 0.6 of the radius, swinging out to the right and
  // left in turn.
  const path = `M${-radius * 0.5} ${-radius * 0.6}${times(6, (index) => {
    const y = radius * (index * 0.22 - 0.5);
    return `Q${(index % 2 ? -1 : 1) * radius * random(1, 1.5)} ${y - radius * 0.08} ${random(-10, 10)} ${y}`;
  })}`;
  return at(
    [0, 0],
    at([1.5, 2.5], stroke(path, '2A120622', 8)) + stroke(path, dark, 7) + stroke(path, light, 4),
    random(0, 180),
  );
}

/**
 * Small drops near the edge break up the outline of the pool.
 */
export const pool = (colour: Shades, radius: number): string =>
  fill(blob(radius, radius, 0.07, 22), colour) +
  spread(radius / 2.6, radius * 0.88)
    .map((point) => at(point, fill(blob(13, 10, 0.3, 6), colour), random(0, 180)))
    .join('');

/**
 * `most` is meant for a radius of 200, so 20 becomes 14 at radius 140; a piece without it is
 * strewn twice.
 */
export const garnishOf = ({ garnish }: Serving, radius: number): string =>
  garnish
    .map((piece) =>
      spread(Math.max(2, ((piece.most ?? 0) * radius) / 200), radius)
        .map(([x, y]) => place(piece, [x + random(-12, 12), y + random(-12, 12)]))
        .join(''),
    )
    .join('');

export const finish = (food: Serving, radius: number): string =>
  food.sauces.map((sauce) => drizzle(sauce, radius)).join('') + garnishOf(food, radius);

export function contents(food: Serving, radius: number, isTossed: boolean): string {
  if (food.bases.length === 0) {
    // Laid out at a fixed size and then scaled as a whole, so a smaller plate shows the same
    // arrangement with smaller pieces. `isTossed` has no influence here.
    return at([0, 0], sideBySide(food.pieces, 210) + finish(food, 140), 0, radius / 194);
  }
  const dippers = food.pieces.filter(({ lies }) => lies === 'atRim');
  const toppings = food.pieces.filter(({ lies }) => lies !== 'atRim');
  const inner = dippers.length > 0 ? radius * 0.8 : radius;
  // Pieces without `most` go all the way round, 16 times 22.5 degrees; five pieces with it form a
  // fan from 0 to 108 degrees.
  const bread = dippers
    .map((piece) =>
      times(piece.most ?? 16, (index) =>
        place(piece, polar(index * (piece.most ? 27 : 22.5), radius * 0.86), index * 25 - 80),
      ),
    )
    .join('');
  // Each further base is 16% smaller than the one before, which stays visible around it as a ring.
  const base = food.bases.map((cover, index) => cover(inner * (1 - index * 0.16))).join('');
  // Here the sauce lies as a pool under the toppings instead of being drizzled over them, so
  // `finish` is not used.
  if (food.has('pasta', 'rigatoni')) {
    return (
      base +
      food.sauces.map((sauce) => pool(sauce, inner * 0.5)).join('') +
      tossed(toppings, inner * 0.75) +
      garnishOf(food, inner * 0.55)
    );
  }
  const isSweet = food.has('cake', 'pie');
  // Toppings of a cake or pie go in a small group at the lower right, whether tossed or not.
  // Otherwise small tossed pieces are enlarged by 15%, and on a dip they keep to the middle, so
  // its swirls stay visible.
  const laidOut = isSweet
    ? at([70, 130], sideBySide(toppings, 110))
    : isTossed
      ? tossed(
          toppings.map((piece) => shrink(piece, piece.size < 45 ? 1.15 : 1)),
          inner * (food.has('hummus', 'guacamole') ? 0.5 : 0.88),
          0.7,
        )
      : sideBySide(toppings, inner * (toppings.length < 3 ? 0.84 : 0.93));
  return base + bread + laidOut + finish(food, inner * 0.66);
}
