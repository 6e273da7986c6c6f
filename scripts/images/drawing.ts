import { hybridSvg } from '@/resources/icons/featureSvg';
import { designSystemColor } from '@/shared/Color';
import { palette } from '@/shared/palette';
import { brandMarks } from './brandMarks';
import { lucide, type LucideShape } from './lucide';

export interface SvgImage {
  /** In design units, which are the pixels of the 1x file. */
  width: number;
  height: number;
  /** SVG markup. */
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

/** The bag that stands for collecting an order, in a square of this size. */
export const bagMark = ({ x = 0, y = 0, size = 24, color = ink.green }: Place & { color?: string } = {}) =>
  mark(hybridSvg.pickup_bag_black, { x: x + size * 0.19, y: y + size * 0.125, width: size * 0.62, color });

const blurs = [1, 2, 4, 6, 12, 24]
  .map(
    (by) =>
      `<filter id="blur-${by}" x="-60%" y="-60%" width="220%" height="220%"><feGaussianBlur stdDeviation="${by}"/></filter>`,
  )
  .join('');

export const svgOf = ({ width, height, body }: SvgImage) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}" fill="none"><defs>${blurs}</defs>${body}</svg>`;
