/*
 * Draws a dish seen from above as SVG markup, built by joining strings. The entry point, serve,
 * checks the words, has servingOf turn the ingredients into a Serving and passes that to the
 * function that forms holds under the first word. Coordinates are centred on the dish, with
 * negative y towards the top. Later markup paints over earlier markup, so the order of a
 * concatenation is the order of its layers. The shapes share one random sequence in ./svg, so
 * adding or moving a random call also changes what is drawn after it.
 */
import { type Ingredient, isIngredient } from '../world/menu/ingredients';
import { place } from './bases';
import {
  type Serving,
  servingOf,
  shrink,
  portion,
  sideBySide,
  tossed,
  pool,
  garnishOf,
  finish,
  contents,
} from './layout';
import { pieces } from './pieces';
import {
  at,
  blob,
  box,
  fill,
  oval,
  pick,
  polar,
  raised,
  random,
  type Shades,
  specks,
  spread,
  stroke,
  times,
} from './svg';
import { white, glazes, plate, bowl, pan, board, ramekin } from './vessels';

function pizza(food: Serving): string {
  // The first sauce becomes the pool under the cheese and the others are drizzled over the
  // toppings. Without a sauce the pool is white.
  const [sauce = white, ...drizzles] = food.sauces;
  const cheese = food.has('mozzarella')
    ? spread(30, 196)
        .map((point) =>
          at(
            point,
            fill(blob(46, 36, 0.3), 'FBD98A77') +
              fill(blob(38, 29, 0.25), ['FFF6D6', 'FAE09A']) +
              specks(2, 20, 5, 'D98B3A77'),
            random(0, 180),
          ),
        )
        .join('')
    : '';
  // The 26 steps of 14 degrees run from 0 to 350, once around the rim. The distance of 256 to 278
  // keeps the centres between the sauce, which ends near 240, and the edge of the dough near 296.
  const blisters = times(26, (index) =>
    at(
      polar(index * 14 + random(-6, 6), random(256, 278)),
      fill(blob(random(4, 11), random(6, 17), 0.3), ['4A220CBB', '8A4A1A11']),
      index * 14,
    ),
  );
  // Mozzarella is taken out of the toppings because it already lies beneath them as a layer of its
  // own. The four lines are whole diameters at 12, 57, 102 and 147 degrees, so they cut eight
  // slices.
  return (
    raised(oval(312), ['D9A566', 'A96F38'], 10) +
    raised(blob(296, 296, 0.015, 24), ['FBE0A0', 'E0A251'], 6) +
    stroke(oval(264), 'FFEFC455', 16) +
    blisters +
    pool(sauce, 240) +
    cheese +
    tossed(servingOf(food.without('mozzarella')).pieces, 235, 0.7) +
    times(4, (index) => at([0, 0], stroke('M-288 0H288', '5A200A44', 3), index * 45 + 12)) +
    finish({ ...food, sauces: drizzles }, 185)
  );
}

const bun: Shades = ['F3B454', 'BE6820'];

/** Open, with the lid pushed aside so that the filling is seen. */
function burger(food: Serving): string {
  // Draws one piece in the middle at the given size, or nothing when the food lacks the ingredient
  // or it has no piece. That lets the caller list every possible layer without conditions.
  const layer = (ingredient: Ingredient, size: number) => {
    const piece = pieces[ingredient];
    return piece && food.has(ingredient) ? place({ ...piece, size }, [0, 0]) : '';
  };
  // Nine leaves at steps of 40 degrees close the circle, centred 128 from the middle of a bun with
  // a radius of 160.
  const lettuce =
    pieces.lettuce && food.has('lettuce')
      ? times(9, (index) => at(polar(index * 40, 128), layer('lettuce', 72)))
      : '';
  const cheese = food.has('cheddar')
    ? at([0, 0], raised(box(122, 122, 18), ['FFCE4A', 'F7A31C'], 3), random(10, 40))
    : '';
  // What has a layer of its own is left out here, or it would be drawn a second time among the
  // toppings.
  const toppings = servingOf(
    food.without('lettuce', 'patty', 'falafel', 'friedChicken', 'cheddar'),
  ).pieces.map((piece) => shrink(piece, 1.2));
  const lid =
    raised(oval(150), bun, 16) +
    stroke('M-104-40Q-84-98-24-112', 'FFFFFF38', 18) +
    spread(46, 122)
      .map((point) => at(point, fill(oval(7, 3.6), 'FFF3D2'), random(0, 180)))
      .join('');
  return (
    plate() +
    at(
      [-62, 48],
      raised(oval(160), bun, 10) +
        lettuce +
        layer('patty', 156) +
        layer('falafel', 150) +
        layer('friedChicken', 180) +
        cheese +
        tossed(toppings, 125, 1.1) +
        finish(food, 90),
    ) +
    at([128, -112], lid)
  );
}

/** Fillings along a line of this half length. */
const along = (food: Serving, length: number, width: number): string =>
  food.pieces
    .map((piece, layer) => {
      // The first piece is the main filling and the later ones are scattered over it at 0.68 of
      // their size. A piece of size 60 is capped at 50, and becomes 34 in a later layer.
      const size = Math.min(piece.size, 50) * (layer === 0 ? 1 : 0.68);
      // Smaller pieces are repeated more often to fill the same line: for a length of 150, a first
      // layer of size 50 gives 10.8, so 11 pieces, and a later one of size 34 gives 5. The minimum
      // of 20 limits the count for tiny pieces, here to 27.
      const count = Math.round((length * (layer === 0 ? 3.6 : 1.15)) / Math.max(size, 20));
      // A sausage is laid once along the whole line. It is recognised by identity, so a resized
      // copy is spread out like other pieces. Those get one equal stretch of the line each, with
      // some play inside it: the first of five lands between -0.92 and -0.68 of the length.
      return piece === pieces.sausage
        ? place(piece, [0, 0], 0)
        : times(count, (index) =>
            place({ ...piece, size }, [
              length * ((2 * (index + random(0.2, 0.8))) / count - 1),
              random(-width, width),
            ]),
          );
    })
    .join('') +
  food.sauces
    .map(([light]) =>
      stroke(
        `M${-length} 0q${length / 10} -44 ${length / 5} 0${times(9, () => `t${length / 5} 0`)}`,
        light,
        7,
      ),
    )
    .join('') +
  [-0.6, 0, 0.6].map((share) => at([share * length, 0], garnishOf(food, 42))).join('');

function tacos(food: Serving): string {
  // Lime is kept out of the filling because it is laid beside the tacos as two separate pieces.
  const filling = servingOf(food.without('lime'));
  filling.pieces = filling.pieces.map((piece) => shrink(piece, 1.15));
  // This is a function so that three calls give three different tacos. The curved front of the
  // shell comes last and hides the lower edge of the filling.
  const taco = () =>
    raised(oval(178, 104), ['FBE3A0', 'EBBE66'], 9) +
    `<g transform="scale(1.7 1)">${specks(36, 96, 3, 'A9642466')}</g>` +
    along(filling, 128, 26) +
    raised('M-177 6Q0 96 177 6C160 134-160 134-177 6Z', ['FBE3A0', 'E6B45A'], 3);
  return (
    plate() +
    at(
      [0, 0],
      times(3, (index) => at([0, (index - 1) * 148], taco(), random(-4, 4))) +
        (pieces.lime && food.has('lime')
          ? place(pieces.lime, [228, 20]) + place(pieces.lime, [-228, -30])
          : ''),
      random(-50, -20),
    )
  );
}

function wrap(food: Serving): string {
  const filling = () =>
    food.bases.map((cover) => cover(150)).join('') + sideBySide(food.pieces, 165) + finish(food, 90);
  // The body is drawn first and the cut end over it. Scaled by 0.58, a base of 150 becomes 87,
  // which stays inside the dark opening of 96.
  const half = () =>
    at(
      [0, 90],
      raised(box(104, 140, 80), ['FBEBC4', 'DFB26C'], 12) +
        stroke('M-80 60L70 20M-70 100L76 62', 'A9642455', 9) +
        specks(18, 90, 5, 'A9642444'),
    ) +
    at(
      [0, -30],
      raised(oval(108), ['FFF6DC', 'F0D8A2'], 3) + fill(oval(96), '8A5223') + at([0, 0], filling(), 0, 0.58),
    );
  return plate() + at([-108, -62], half(), 8) + at([112, -40], half(), -10);
}

/**
 * The specks fill a disc that is then stretched to the shape of the slice: for 205 by 104, a
 * radius of 74 becomes about 146 across. The height must exceed 30, or that radius is no longer
 * positive.
 */
const bread = (rx: number, ry: number, crumb: Shades): string =>
  raised(blob(rx, ry, 0.03, 12), ['C27F35', '8F4F1C'], 9) +
  fill(blob(rx - 13, ry - 13, 0.03, 12), crumb) +
  `<g transform="scale(${rx / ry} 1)">${specks(30, ry - 30, 2.6, 'A9642444')}</g>`;

/**
 * Takes a function rather than markup, so that the halves differ in their random details. The
 * outer rotation turns them as a pair.
 */
const two = (half: () => string): string =>
  plate() + at([0, 0], at([-14, -116], half(), -4) + at([14, 116], half(), 4), random(-45, -15));

/**
 * The lower slice reaches down to about 118 and the upper one to about 58. The filling is centred
 * on 58, so roughly its lower half shows between them.
 */
const sandwich = (food: Serving): string =>
  two(
    () =>
      at([0, 14], bread(205, 104, ['FBE7B5', 'EFCB86'])) +
      at([0, 58], along(food, 150, 22)) +
      at(
        [0, -26],
        bread(198, 84, ['F6CF7E', 'DFA04A']) +
          stroke(
            times(6, (index) => `M${index * 46 - 132} 42l36-84`),
            '8A4A1A77',
            10,
          ),
      ),
  );

/**
 * The first piece is the bed on both ends of the slice, and the remaining pieces are tossed on top
 * of it.
 */
const toast = (food: Serving): string =>
  two(
    () =>
      bread(210, 112, ['F8DA96', 'E6AF5A']) +
      [-80, 80]
        .map((x) =>
          at(
            [x, 0],
            sideBySide(food.pieces.slice(0, 1), 84) +
              tossed(
                food.pieces.slice(1).map((piece) => shrink(piece, 0.8)),
                60,
                0.2,
              ) +
              finish(food, 66),
          ),
        )
        .join(''),
  );

const roll = (food: Serving): string =>
  plate() +
  at(
    [0, 0],
    raised(box(245, 112, 104), bun, 12) + fill(box(214, 62, 60), ['FBE7B5', 'E2B268']) + along(food, 175, 26),
    random(-40, -20),
  );

const ice = (): string =>
  spread(6, 125)
    .map((point) =>
      at(
        point,
        fill(box(46, 44, 14), ['FFFFFF22', 'FFFFFF88']) + stroke('M-32 16V-30H18', 'FFFFFFAA', 5),
        random(0, 90),
      ),
    )
    .join('');

const tops = {
  ice,
  foam: () => fill(blob(168, 168, 0.06, 18), ['FFFDF4', 'F8E6B4']) + specks(70, 150, 4, 'E6C47A66'),
  // The four hearts shrink around one centre and alternate between pale and brown, so that only a
  // ring of each larger one stays visible.
  heart: () =>
    [1, 0.78, 0.56, 0.34]
      .map((size, index) =>
        at(
          [0, 0],
          fill('M0 120C-190-10-90-160 0-70C90-160 190-10 0 120Z', index % 2 ? 'D9A66C' : 'FFF6E4'),
          -20,
          size,
        ),
      )
      .join(''),
};

/**
 * The vessel goes under the liquid and the straw over everything. The straw appears only with ice,
 * so a hot drink in a glass has none. Pieces larger than 40 before resizing are limited to one,
 * smaller ones to three.
 */
function drink(food: Serving, vessel: string, straw = ''): string {
  const { colour = white, top } = food.drink ?? {};
  return (
    vessel +
    fill(oval(188), colour) +
    specks(50, 178, 3.4, 'FFFFFF44') +
    (top ? tops[top]() : stroke('M-146-50Q-120-128-44-150', 'FFFFFF44', 14)) +
    at(
      [-36, 30],
      sideBySide(
        food.pieces.map((piece) => ({ ...shrink(piece, 1.45), most: piece.size > 40 ? 1 : 3 })),
        100,
      ),
    ) +
    at([50, -50], garnishOf({ ...food, garnish: food.garnish.map((piece) => shrink(piece, 1.7)) }, 50)) +
    (top === 'ice' ? straw : '')
  );
}

/**
 * The keys are the words that serve accepts as a form. Using satisfies checks the functions but
 * keeps the exact keys, which isForm needs for its type.
 */
const forms = {
  plate: (food) => plate() + contents(food, 232, true),
  bowl: (food) =>
    bowl() + contents(food, 254, food.has('curry', 'dal', 'greenCurry', 'chowder', 'tomatoSoup', 'dumpling')),
  salad: (food) => bowl() + contents(food, 268, true),
  pan: (food) => pan() + contents(food, 256, true),
  steamer: (food) =>
    bowl(['EBC98A', 'C79A55']) +
    stroke(oval(268), 'A5763788', 5) +
    fill(blob(250, 250, 0.06, 30), ['CFE68A', '86BA48']) +
    contents(food, 240, false),
  // With a sauce the food moves 30 to the left, which makes room for the ramekin at the top right.
  board: (food) =>
    at(
      [0, 0],
      board() +
        at(
          [food.sauces.length > 0 ? -30 : 0, 0],
          sideBySide(food.pieces, 215) + garnishOf(food, 160),
          0,
          1.16,
        ) +
        food.sauces.map((sauce) => at([228, -168], ramekin(sauce))).join(''),
      -6,
    ),
  glass: (food) =>
    drink(
      food,
      raised(oval(270), ['DDB47C', 'BC8A4E'], 6) +
        stroke(oval(252), '7A461A33', 3) +
        raised(oval(210), ['FFFFFFEE', 'E4EEEEEE'], 24) +
        stroke(oval(207), 'FFFFFF', 5),
      at(
        [128, 118],
        raised(box(135, 13, 6), white, 9) +
          stroke(
            times(6, (index) => `M${index * 42 - 112} 9l14-18`),
            'D9482F',
            9,
          ),
        42,
      ),
    ),
  // The handle is drawn before the cup, which hides its inner end.
  cup: (food) =>
    drink(
      food,
      plate(pick(glazes)) +
        at([205, 90], raised(box(66, 28, 26), white, 12), 24) +
        raised(oval(210), white, 20),
    ),
  pizza,
  burger,
  tacos,
  wrap,
  sandwich,
  toast,
  roll,
} satisfies Record<string, (food: Serving) => string>;

/**
 * Only own keys count, so an inherited name such as "toString" is not taken for a form.
 */
const isForm = (word: string): word is keyof typeof forms => Object.hasOwn(forms, word);

/** One ingredient alone, large enough for a thumbnail. */
function side(food: Serving): string {
  // Garnish is used only when there are no other pieces. With neither, as for a sauce alone, no
  // heap is drawn.
  const [piece] = [...food.pieces, ...food.garnish];
  // A piece of size 40 grows to 100, and from 75 upwards the size stays at 170.
  const heap = piece
    ? portion(
        {
          ...piece,
          size: Math.min(170, piece.size * 2 + 20),
          most: piece.lies === 'strewn' ? 40 : piece.most,
        },
        225,
      )
    : '';
  return (
    bowl(white) +
    food.bases.map((cover) => at([0, 0], cover(170), 0, 1.45)).join('') +
    food.sauces
      .map((sauce) => at([0, 0], fill(oval(240), sauce) + stroke('M-170-60Q-140-150-50-176', 'FFFFFF66', 22)))
      .join('') +
    heap
  );
}

/** A dish from above, 300 units in radius; undefined unless the words are a form and its ingredients. */
export function serve([form = '', ...words]: readonly string[]): string | undefined {
  // One unknown word rejects the whole dish. An empty list passes, so a form without ingredients
  // still gives a picture.
  if (!words.every(isIngredient)) {
    return undefined;
  }
  const [first = '']: readonly string[] = words;
  if (form === 'side') {
    // A word that is both an ingredient and a form is shown as that form with nothing in it. This
    // must come before the lookup below, since "side" is not a key of forms.
    return isForm(first) ? forms[first](servingOf([])) : side(servingOf(words));
  }
  return isForm(form) ? forms[form](servingOf(words)) : undefined;
}
