export interface GradientStop {
  color: string;
  offset?: number;
  opacity?: number;
}

interface Gradient {
  width: number;
  height: number;
  /** Overrides the SVG's own size. */
  viewBox?: string;
  /** A shape's name and attributes. */
  shape: string;
  /** In points of the view box. */
  from: readonly [x: number, y: number];
  to: readonly [x: number, y: number];
  stops: readonly [GradientStop, GradientStop];
}

const stopMarkup = ({ color, offset, opacity }: GradientStop): string =>
  `<stop${offset === undefined ? '' : ` offset="${offset}"`} stop-color="${color}"${
    opacity === undefined ? '' : ` stop-opacity="${opacity}"`
  }/>`;

/** An SVG document with one shape, filled by one gradient. */
export function gradientMarkup({ width, height, viewBox, shape, from, to, stops }: Gradient): string {
  const [x1, y1] = from;
  const [x2, y2] = to;
  const box = viewBox ?? `0 0 ${width} ${height}`;
  return [
    `<svg width="${width}" height="${height}" viewBox="${box}" fill="none" xmlns="http://www.w3.org/2000/svg">`,
    `<${shape} fill="url(#fade)"/>`,
    '<defs>',
    `<linearGradient id="fade" x1="${x1}" y1="${y1}" x2="${x2}" y2="${y2}" gradientUnits="userSpaceOnUse">`,
    ...stops.map(stopMarkup),
    '</linearGradient>',
    '</defs>',
    '</svg>',
  ].join('');
}
