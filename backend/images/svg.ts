export type Point = readonly [x: number, y: number];

/** The lit middle of a surface and its darker edge, as hex digits. */
export type Shades = readonly [light: string, dark: string];

let state = 1;

/** Everything here is random, but the same text always gives the same image. */
export function seed(text: string): void {
  state =
    Array.from(text).reduce((hash, letter) => ((hash + letter.charCodeAt(0)) * 48271) % 2147483646, 7) + 1;
}

export function random(from = 0, to = 1): number {
  state = (state * 48271) % 2147483647;
  return from + (state / 2147483647) * (to - from);
}

export const pick = <T>(choices: readonly [T, ...T[]]): T =>
  choices[Math.floor(random(0, choices.length))] ?? choices[0];

export const times = (count: number, render: (at: number) => string): string =>
  Array.from({ length: Math.round(count) }, (_, at) => render(at)).join('');

export const polar = (degrees: number, distance: number): Point => [
  Math.cos((degrees * Math.PI) / 180) * distance,
  Math.sin((degrees * Math.PI) / 180) * distance,
];

const GOLDEN_ANGLE = 137.5;

/** Points that cover a disc evenly but not regularly, from its edge inwards. */
export function spread(count: number, radius: number): Point[] {
  const turn = random(0, 360);
  return Array.from({ length: Math.round(count) }, (_, at) =>
    polar(turn + at * GOLDEN_ANGLE + random(-9, 9), radius * Math.sqrt((at + random(0.1, 0.7)) / count)),
  ).toReversed();
}

export const at = ([x, y]: Point, content: string, rotation = 0, scale = 1): string =>
  `<g transform="translate(${x} ${y}) rotate(${rotation}) scale(${scale})">${content}</g>`;

/** A colour may have two more digits for its opacity. Shades refer to a gradient that `gradientsIn` defines. */
const paint = (fill: string | Shades): string =>
  typeof fill === 'string' ? `#${fill}` : `url(#g${fill.join('-')})`;

export const gradientsIn = (markup: string): string =>
  [...new Set(markup.match(/(?<=url\(#g)\w+-\w+/g))]
    .map((id) => {
      const [light, dark] = id.split('-');
      return `<radialGradient id="g${id}" cx=".44" cy=".42" r=".62"><stop offset=".3" stop-color="#${light}"/><stop offset="1" stop-color="#${dark}"/></radialGradient>`;
    })
    .join('');

export const fill = (path: string, colour: string | Shades): string =>
  `<path d="${path}" fill="${paint(colour)}"/>`;

export const stroke = (path: string, colour: string, width: number): string =>
  `<path d="${path}" fill="none" stroke="#${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;

/** A soft shadow without a blur filter, which would make rendering many times slower. */
export const shadow = (path: string, blur: number): string =>
  fill(path, '2A12062B') + stroke(path, '2A120612', blur) + stroke(path, '2A12060B', blur * 2);

/** A surface that lies `height` above what is under it. */
export const raised = (path: string, colour: string | Shades, height = 4): string =>
  at([height * 0.6, height], shadow(path, height * 1.2)) + fill(path, colour);

export const oval = (rx: number, ry = rx, [x, y]: Point = [0, 0]): string =>
  `M${x - rx} ${y}a${rx} ${ry} 0 1 0 ${rx * 2} 0a${rx} ${ry} 0 1 0 ${-rx * 2} 0Z`;

export const box = (rx: number, ry: number, corner: number): string =>
  `M${corner - rx} ${-ry}H${rx - corner}Q${rx} ${-ry} ${rx} ${corner - ry}V${ry - corner}Q${rx} ${ry} ${rx - corner} ${ry}H${corner - rx}Q${-rx} ${ry} ${-rx} ${ry - corner}V${corner - ry}Q${-rx} ${-ry} ${corner - rx} ${-ry}Z`;

/** An uneven oval. */
export function blob(rx: number, ry = rx, wobble = 0.12, corners = 9): string {
  const points = Array.from({ length: corners }, (_, index): Point => {
    const [x, y] = polar((index * 360) / corners, random(1 - wobble, 1 + wobble));
    return [x * rx, y * ry];
  });
  const curves = points.map(([x, y], index) => {
    const [nextX, nextY] = points[(index + 1) % corners] ?? [x, y];
    return { corner: `${x} ${y}`, end: `${(x + nextX) / 2} ${(y + nextY) / 2}` };
  });
  return `M${curves.at(-1)?.end}${curves.map(({ corner, end }) => `Q${corner} ${end}`).join('')}Z`;
}

export const specks = (count: number, radius: number, size: number, colour: string): string =>
  fill(
    spread(count, radius)
      .map((point) => oval(size * random(0.5, 1.3), size * random(0.5, 1.1), point))
      .join(''),
    colour,
  );
