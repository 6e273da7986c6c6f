import { CommonIcon, type CommonIconProps } from '@/component/icon/CommonIcon';
import { ownMarkup } from '@/component/icon/ownMarkup';

const LIGHT = '#B8A495';
const DARK = '#88674F';

const iconSvg = (fill: string, ...paths: string[]) =>
  `<svg viewBox="0 0 24 24" xmlns="http://www.w3.org/2000/svg" fill="${fill}" fill-rule="evenodd">${paths
    .map((d) => `<path d="${d}"/>`)
    .join('')}</svg>`;

const dot = (x: number, y: number, r: number) =>
  `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0z`;

const ICONS = {
  Beef: iconSvg(
    LIGHT,
    `M8 6h8l1.5 3-1 6.5H7.5L6.5 9z${dot(9.7, 11, 0.9)}${dot(14.3, 11, 0.9)}`,
    `M9.5 16.3h5a2.85 2.85 0 0 1 0 5.7h-5a2.85 2.85 0 0 1 0-5.7z${dot(10, 19, 0.8)}${dot(14, 19, 0.8)}`,
    'M8.5 7.5C5 7.5 4 5 4.5 2 6 4.5 7 5 9.5 6zM15.5 7.5C19 7.5 20 5 19.5 2 18 4.5 17 5 14.5 6z',
    'M7 9C4 8 2 9 1.5 10.5 3 12 5.5 12 7 11zM17 9c3-1 5 0 5.5 1.5C21 12 18.5 12 17 11z',
  ),
  Pork: iconSvg(
    LIGHT,
    `M3 3c2.5 0 4.5.8 5.8 2.1a9 9 0 0 1 6.4 0C16.5 3.8 18.5 3 21 3c.3 2.2-.2 4.2-1.3 5.7a9 8.5 0 1 1-15.4 0C3.2 7.2 2.7 5.2 3 3z${dot(8.5, 10.5, 1)}${dot(15.5, 10.5, 1)}M10.5 13h3a2.5 2.5 0 0 1 0 5h-3a2.5 2.5 0 0 1 0-5z${dot(10.6, 15.5, 0.8)}${dot(13.4, 15.5, 0.8)}`,
  ),
  Fish: iconSvg(
    DARK,
    `M1.5 12C4 7.5 7.5 6 10.5 6s5.5 2 7.5 4.5L22.5 7l-1 5 1 5-4.5-3.5C16 16 13.5 18 10.5 18S4 16.5 1.5 12z${dot(6.5, 11, 1)}`,
  ),
  Lamb: iconSvg(
    LIGHT,
    'M5 7.5a3 3 0 0 1 4.5-1.5 3 3 0 0 1 5 .3c.2 3 1.3 5.5 3.8 6.2A3 3 0 0 1 16 17v4h-1.8v-3.3a3 3 0 0 1-3.7-.5 3 3 0 0 1-2.7.8v3H6v-3.8A3 3 0 0 1 3.3 13.5 3.2 3.2 0 0 1 5 7.5z',
    `M15.5 6c0-1.5 1.5-2.5 3.2-2.2C21 4.2 23 8 22.5 10s-2.5 2-4 1.2-3-2.7-3-5.2z${dot(19.6, 7, 0.7)}`,
  ),
  Shellfish: iconSvg(
    DARK,
    'M12 3c1.5 0 2.5.7 3 1.7L12.6 17h-1.2L9 4.7C9.5 3.7 10.5 3 12 3z',
    'M8 4.8L10.4 17h-.8L3.7 8.5C4 6 6 4.5 8 4.8zM16 4.8L13.6 17h.8l5.9-8.5C20 6 18 4.5 16 4.8z',
    'M3 9.4L8.3 17 2.5 14C1.5 12.5 1.7 10.4 3 9.4zM21 9.4L15.7 17l5.8-3c1-1.5.8-3.6-.5-4.6zM8.5 18h7l.5 3H8z',
  ),
  Poultry: iconSvg(
    LIGHT,
    'M20 4c3 3 2.5 7.5-1 10-2.3 1.7-5.5 1.5-7.5 2.5l-4-4C8.5 10.5 8.3 7.3 10 5c2.5-3.5 7-4 10-1z',
    'M7.7 14.2l2.1 2.1-2.5 2.5a2 2 0 1 1-3.5 1.4 2 2 0 1 1 1.4-3.5z',
  ),
  Vegetarian: iconSvg(
    LIGHT,
    'M21 3c.5 10-3 16.5-10.5 16.5-1.5 0-2.8-.3-3.8-1L15 9 5.5 17.3c-.7-1-1-2.3-1-3.8C4.5 6 11 2.5 21 3z',
    'M2.5 20.3l3-3 1.2 1.2-3 3z',
  ),
};

export const PROTEIN_TYPES = Object.keys(ICONS);

type ProteinTypeIconProps = Omit<CommonIconProps, 'xml'> & { name?: string };

export function ProteinTypeIcon({ name, width = 24, height = 24, ...rest }: ProteinTypeIconProps) {
  const xml = ownMarkup(ICONS, name);
  return xml ? <CommonIcon {...rest} xml={xml} width={width} height={height} /> : null;
}
