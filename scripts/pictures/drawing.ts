import { designSystemColor } from '../../app/shared/Color';
import { palette } from '../../app/shared/palette';
import { brandMarks } from './brandMarks';
import { lucide, type LucideShape } from './lucide';

export interface Picture {
  /** In design units: the pixels of the file for simple screens. */
  width: number;
  height: number;
  /** SVG markup; an image may name a 3D figure by its code: href="figure:1f35c". */
  body: string;
}

export const ink = {
  green: designSystemColor.Icon.Default,
  deepGreen: palette.darkForestGreen,
  leaf: designSystemColor.Icon.Highlight,
  black: palette.black,
  white: palette.brightWhite,
  red: designSystemColor.Icon.Critical,
  grey: designSystemColor.Icon.Grey,
  copper: '#88674F',
  tan: designSystemColor.Icon.Allergen,
  paper: palette.warmWhite40,
  sand: palette.warmWhite,
  butter: designSystemColor.Surface.Subtle,
  yellow: designSystemColor.Surface.Membership,
  amber: designSystemColor.Icon.Membership,
  blue: designSystemColor.Icon.YKDefault,
  paleBlue: designSystemColor.Surface.YKDefault,
} as const;

interface Place {
  x?: number;
  y?: number;
  size?: number;
}

interface LineLook extends Place {
  color?: string;
  weight?: number;
  fill?: string;
}

/** A line drawing whose lines keep their weight at every size. */
export const line = (
  shape: LucideShape,
  { x = 0, y = 0, size = 24, color = ink.green, weight = 1.5, fill = 'none' }: LineLook = {},
) =>
  `<g transform="translate(${x} ${y}) scale(${size / 24})" fill="${fill}" stroke="${color}" stroke-width="${
    (weight * 24) / size
  }" stroke-linecap="round" stroke-linejoin="round">${lucide[shape]}</g>`;

export const brandMark = (
  brand: keyof typeof brandMarks,
  { x = 0, y = 0, size = 24, color = ink.black }: Place & { color?: string } = {},
) => `<path transform="translate(${x} ${y}) scale(${size / 24})" fill="${color}" d="${brandMarks[brand]}"/>`;

interface FigureLook extends Place {
  /** Clockwise, in degrees, about the figure's middle. */
  turn?: number;
  /** Moves every colour around the colour wheel, in degrees. */
  hue?: number;
  /** 1 leaves the colours as strong as they are. */
  saturation?: number;
  mirrored?: boolean;
}

/** One of the 3D figures of Fluent Emoji, by its code. */
export const figure = (
  code: string,
  { x = 0, y = 0, size = 64, turn = 0, hue = 0, saturation = 1, mirrored = false }: FigureLook = {},
) => {
  const middle = size / 2;
  const turned = `translate(${x + middle} ${y + middle}) rotate(${turn}) scale(${mirrored ? -1 : 1} 1)`;
  return `<image href="figure:${code}:${hue}:${saturation}" x="${-middle}" y="${-middle}" width="${size}" height="${size}" transform="${turned}"/>`;
};

/** A mark of the app's own set, its one colour replaced. */
export const mark = (
  xml: string,
  { x = 0, y = 0, width = 24, color }: { x?: number; y?: number; width?: number; color?: string },
) => {
  const [, ownWidth = '24'] = /viewBox="0 0 (\S+) /.exec(xml) ?? [];
  const inner = xml.slice(xml.indexOf('>') + 1, xml.lastIndexOf('</svg>'));
  const painted = color ? inner.replaceAll(/(fill|stroke)="(?!none)[^"]+"/g, `$1="${color}"`) : inner;
  return `<g transform="translate(${x} ${y}) scale(${width / Number(ownWidth)})">${painted}</g>`;
};

/** The blurred patch that a thing throws on the ground below it. */
export const groundShadow = (cx: number, cy: number, rx: number, ry: number, opacity = 0.22) =>
  `<ellipse cx="${cx}" cy="${cy}" rx="${rx}" ry="${ry}" fill="#3b2a1a" fill-opacity="${opacity}" filter="url(#${
    rx > 40 ? 'blur-6' : 'blur-2'
  })"/>`;

/** Twelve soft lobes around a middle, the outline of the brand's mark. */
export const biscuit = (cx: number, cy: number, radius: number) => {
  const ring = radius * 0.888;
  const lobe = radius - ring;
  const at = (turn: number) =>
    `${(cx + (ring + lobe * 0.15) * Math.cos(turn)).toFixed(2)} ${(cy + (ring + lobe * 0.15) * Math.sin(turn)).toFixed(2)}`;
  const step = Math.PI / 6;
  const arc = (2 * (ring + lobe * 0.15) * Math.sin(step / 2)) / 1.86;
  const lobes = Array.from(
    { length: 12 },
    (_, index) => `A${arc.toFixed(2)} ${arc.toFixed(2)} 0 0 1 ${at((index + 1) * step)}`,
  );
  return `M${at(0)}${lobes.join('')}Z`;
};

const blurs = [1, 2, 4, 6, 12, 24]
  .map(
    (by) =>
      `<filter id="blur-${by}" x="-60%" y="-60%" width="220%" height="220%"><feGaussianBlur stdDeviation="${by}"/></filter>`,
  )
  .join('');

export const svgOf = ({ width, height, body }: Picture) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}" fill="none"><defs>${blurs}</defs>${body}</svg>`;

/** A ceramic plate seen from the front and a little above. */
export const plate = (cx: number, cy: number, width: number, glaze = '#fffdf8') => {
  const [rx, ry] = [width / 2, width * 0.19];
  return `${groundShadow(cx, cy + ry * 0.75, rx * 0.92, ry * 0.8, 0.3)}<ellipse cx="${cx}" cy="${cy + ry * 0.28}" rx="${rx * 0.99}" ry="${ry}" fill="#cdbfae"/><ellipse cx="${cx}" cy="${cy}" rx="${rx}" ry="${ry}" fill="${glaze}"/><ellipse cx="${cx}" cy="${cy + ry * 0.06}" rx="${rx * 0.74}" ry="${ry * 0.7}" fill="#7a5c3c" fill-opacity=".1"/><ellipse cx="${cx}" cy="${cy + ry * 0.13}" rx="${rx * 0.72}" ry="${ry * 0.66}" fill="${glaze}"/>`;
};
