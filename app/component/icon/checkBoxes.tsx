import { memo } from 'react';
import { commonSvg } from '@/resources/icons/commonSvg';
import { Color } from '@/shared/Color';
import { CommonIcon } from './CommonIcon';
import { createIcon, type IconProps } from './createIcon';

const box = (fill: string, mark = '') =>
  `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
  <rect x="0.5" y="0.5" width="23" height="23" rx="1.5" fill="${fill}" stroke="currentColor"/>
  ${mark}
</svg>`;

const tick =
  '<path d="M10.16 14.47L17.27 6.82A1 1 0 0 1 18.68 6.77 1 1 0 0 1 18.73 8.18L10.93 16.58A1 1 0 0 1 9.5 16.62L5.3 12.54A1 1 0 0 1 5.28 11.12 1 1 0 0 1 6.7 11.1L10.16 14.47Z" fill="currentColor"/>';

const emptyBox = box('none');
const tickedBox = box('none', tick);

interface CheckboxIconProps extends IconProps {
  selected?: boolean;
  /** Fills the selected box with `fillColor`. */
  isFill?: boolean;
  /** A colour value, not a token. */
  fillColor?: string | null;
}

function markupOf({ selected, isFill, fillColor = Color.Surface.Selected }: CheckboxIconProps) {
  if (!selected) return emptyBox;
  return isFill ? box(fillColor || 'transparent', tick) : tickedBox;
}

export const CheckboxIcon = memo(function CheckboxIcon({
  selected,
  isFill,
  fillColor,
  width = 20,
  height = 20,
  ...rest
}: CheckboxIconProps) {
  const xml = markupOf({ selected, isFill, fillColor });
  return <CommonIcon {...rest} xml={xml} width={width} height={height} />;
});

export const CheckboxActive = memo(createIcon(commonSvg.checkBoxActive16, { width: 16, height: 16 }));
