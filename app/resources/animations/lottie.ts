import type { AnimationDocument } from '@/platform/view/AnimationPlayer';
import type { Blend, Point, Property, Shape, Transform } from './shapes';

export type { Shape } from './shapes';

type Value = number | readonly number[];
type Step = readonly [frame: number, value: Value];

/** How a value leaves a step and arrives at the next one, as the handles of a Bézier curve. */
interface Pace {
  leave: Point;
  arrive: Point;
}

interface Course {
  steps: readonly Step[];
  pace: Pace;
}

export type Changing = Value | Course;

const atPace =
  (pace: Pace) =>
  (...steps: readonly Step[]): Course => ({ steps, pace });

/** From value to value, slow at both ends. */
export const eased = atPace({ leave: [0.4, 0], arrive: [0.3, 1] });

export const steady = atPace({ leave: [0, 0], arrive: [1, 1] });

/** Goes a little too far and comes back. */
export const springy = atPace({ leave: [0.3, 0], arrive: [0.4, 1.5] });

const isCourse = (value: Changing): value is Course => typeof value === 'object' && 'steps' in value;

const listOf = (value: Value) => (typeof value === 'number' ? [value] : [...value]);

function property(value: Changing, listed = listOf): Property {
  if (!isCourse(value)) {
    const [first = 0, ...others] = listed(value);
    return { a: 0, k: others.length === 0 ? first : [first, ...others] };
  }
  const { leave, arrive } = value.pace;
  const handles = { o: { x: leave[0], y: leave[1] }, i: { x: arrive[0], y: arrive[1] } };
  return {
    a: 1,
    k: value.steps.map(([frame, step], index) => ({
      t: frame,
      s: listed(step),
      ...(index < value.steps.length - 1 && handles),
    })),
  };
}

const percent = (value: Value) => listOf(value).map((part) => part * 100);

const percentOfBoth = (value: Value) => {
  const [across = 1, down = across] = listOf(value);
  return [across * 100, down * 100];
};

interface Motion {
  at?: Changing;
  /** The point of the drawing that lies at `at`, and about which it turns and grows. */
  about?: Point;
  turn?: Changing;
  /** 1 is the size as drawn. */
  size?: Changing;
  opacity?: Changing;
}

const transform = ({ at = [0, 0], about = [0, 0], turn = 0, size = 1, opacity = 1 }: Motion): Transform => ({
  p: property(at),
  a: property(about),
  r: property(turn),
  s: property(size, percentOfBoth),
  o: property(opacity, percent),
});

/** Drawings that move together, each painted over the one before it. */
export const group = (motion: Motion, ...drawings: readonly Shape[]): Shape => ({
  ty: 'gr',
  it: [...[...drawings].reverse(), { ty: 'tr', ...transform(motion) }],
});

const painted = (...parts: readonly Shape[]): Shape => ({
  ty: 'gr',
  it: [...parts, { ty: 'tr', ...transform({}) }],
});

export const circle = (x: number, y: number, width: number, height = width): Shape => ({
  ty: 'el',
  p: { a: 0, k: [x, y] },
  s: { a: 0, k: [width, height] },
});

export const box = (x: number, y: number, width: number, height: number, radius = 0): Shape => ({
  ty: 'rc',
  p: { a: 0, k: [x + width / 2, y + height / 2] },
  s: { a: 0, k: [width, height] },
  r: { a: 0, k: radius },
});

interface Corner {
  point: Point;
  /** The handles of the curves that arrive and leave, measured from the point. */
  arriving: Point;
  leaving: Point;
}

const pairsOf = (numbers: string): Point[] =>
  Array.from(numbers.matchAll(/(-?[\d.]+)[ ,]?(-?[\d.]+)/g), ([, x, y]) => [Number(x), Number(y)]);

const from = ([x, y]: Point, [baseX, baseY]: Point): Point => [x - baseX, y - baseY];

function cornersOf(outline: string): Corner[] {
  const corners: Corner[] = [];
  for (const [, command, numbers = ''] of outline.matchAll(/([MLC])([^MLCZ]*)/g)) {
    const points = pairsOf(numbers);
    const stride = command === 'C' ? 3 : 1;
    for (let at = stride - 1; at < points.length; at += stride) {
      const [point, last] = [points[at]!, corners.at(-1)];
      if (command === 'C' && last) last.leaving = from(points[at - 2]!, last.point);
      corners.push({
        point,
        arriving: command === 'C' ? from(points[at - 1]!, point) : [0, 0],
        leaving: [0, 0],
      });
    }
  }
  return corners;
}

/** Outlines in SVG path syntax: M, L and C with absolute points, and Z. */
export const path = (data: string): Shape[] =>
  data.match(/M[^M]+/g)!.map((outline) => {
    const corners = cornersOf(outline);
    return {
      ty: 'sh',
      ks: {
        a: 0,
        k: {
          c: outline.includes('Z'),
          v: corners.map(({ point }) => point),
          i: corners.map(({ arriving }) => arriving),
          o: corners.map(({ leaving }) => leaving),
        },
      },
    };
  });

const colorOf = (hex: string) => [1, 3, 5].map((at) => Number.parseInt(hex.slice(at, at + 2), 16) / 255);

/** From the first colour at one point to the last at another. */
export const blend = (start: Point, end: Point, ...colors: readonly string[]): Blend => ({
  ty: 'gf',
  t: 1,
  s: { a: 0, k: start },
  e: { a: 0, k: end },
  o: { a: 0, k: 100 },
  r: 1,
  g: {
    p: colors.length,
    k: { a: 0, k: colors.flatMap((color, index) => [index / (colors.length - 1), ...colorOf(color)]) },
  },
});

const colored = (color: string) => ({ c: { a: 0, k: [...colorOf(color), 1] }, o: { a: 0, k: 100 } }) as const;

export const filled = (paint: string | Blend, ...outlines: readonly Shape[]) =>
  painted(...outlines, typeof paint === 'string' ? { ty: 'fl', r: 1, ...colored(paint) } : paint);

const pen = (color: string, width: number): Shape => ({
  ty: 'st',
  ...colored(color),
  w: { a: 0, k: width },
  lc: 2,
  lj: 2,
});

export const lined = (color: string, width: number, ...outlines: readonly Shape[]) =>
  painted(...outlines, pen(color, width));

interface Stretch {
  from?: Changing;
  to?: Changing;
  /** Moves the stretch along the line, in degrees. */
  shift?: Changing;
}

/** A stretch of a line, from 0 to 1 of its length. */
export const drawn = (
  color: string,
  width: number,
  { from: start = 0, to: end = 1, shift = 0 }: Stretch,
  ...outlines: readonly Shape[]
) =>
  painted(
    ...outlines,
    { ty: 'tm', m: 1, s: property(start, percent), e: property(end, percent), o: property(shift) },
    pen(color, width),
  );

interface Stage {
  width: number;
  height: number;
  /** At 60 frames in a second. */
  frames: number;
}

export const animation = (
  { width, height, frames }: Stage,
  ...drawings: readonly Shape[]
): AnimationDocument => ({
  v: '5.7.0',
  fr: 60,
  ip: 0,
  op: frames,
  w: width,
  h: height,
  assets: [],
  layers: [
    {
      ty: 4,
      ind: 1,
      ip: 0,
      op: frames,
      st: 0,
      sr: 1,
      bm: 0,
      ks: transform({}),
      shapes: [...drawings].reverse(),
    },
  ],
});
