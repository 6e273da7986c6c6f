/** The parts of the Lottie format that the app's animations are made of. */

export type Point = readonly [x: number, y: number];

/**
 * The 0 marks a value that does not change over time.
 */
interface Still<Value> {
  a: 0;
  k: Value;
}

/**
 * A single number is still wrapped in a list here, and t counts frames.
 */
interface Keyframe {
  t: number;
  s: readonly number[];
  o?: { x: number; y: number };
  i?: { x: number; y: number };
}

/**
 * Checking a tells the compiler whether k is a value or a list of keyframes.
 */
export type Property = Still<number | readonly number[]> | { a: 1; k: readonly Keyframe[] };

export interface Transform {
  p: Property;
  a: Property;
  r: Property;
  s: Property;
  o: Property;
}

interface Group {
  ty: 'gr';
  it: readonly Shape[];
}

interface Oval {
  ty: 'el';
  p: Still<Point>;
  s: Still<Point>;
}

interface Rectangle {
  ty: 'rc';
  p: Still<Point>;
  s: Still<Point>;
  r: Still<number>;
}

interface Outline {
  ty: 'sh';
  /**
   * The handles in i and o are relative to the point of v with the same index, so the three lists
   * need equal lengths.
   */
  ks: Still<{ c: boolean; v: readonly Point[]; i: readonly Point[]; o: readonly Point[] }>;
}

interface Fill {
  ty: 'fl';
  r: 1;
  c: Still<readonly number[]>;
  o: Still<number>;
}

export interface Blend {
  ty: 'gf';
  t: 1;
  r: 1;
  s: Still<Point>;
  e: Still<Point>;
  o: Still<number>;
  /**
   * Here p is the number of colour stops packed into the flat list k.
   */
  g: { p: number; k: Still<readonly number[]> };
}

interface Pen {
  ty: 'st';
  c: Still<readonly number[]>;
  o: Still<number>;
  w: Still<number>;
  lc: 2;
  lj: 2;
}

interface Trim {
  ty: 'tm';
  m: 1;
  s: Property;
  e: Property;
  o: Property;
}

export type Shape =
  | Group
  | Oval
  | Rectangle
  | Outline
  | Fill
  | Blend
  | Pen
  | Trim
  | ({ ty: 'tr' } & Transform);
