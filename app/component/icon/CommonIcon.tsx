import { memo } from 'react';
import type { ColorToken } from '@/shared/Color';
import { scale } from '@/shared/scale';
import { ColorUtil } from './ColorUtil';
import { SvgMarkup, type SvgMarkupProps } from './SvgMarkup';

export interface CommonIconProps extends Omit<SvgMarkupProps, 'color' | 'height' | 'width'> {
  /** Paints what the markup paints with its current colour. */
  color?: ColorToken;
  /** In design units, as `height`. */
  width?: number;
  height?: number;
}

/** Renders an icon's markup; entries of `override` are in screen units and colour values. */
export const CommonIcon = memo(function CommonIcon({
  xml,
  color = 'Icon.Default',
  width,
  height,
  override,
  ...rest
}: CommonIconProps) {
  const computed = { width: scale(width), height: scale(height), color: ColorUtil.getColor(color) };
  return <SvgMarkup {...rest} xml={xml} override={{ ...computed, ...override }} />;
});
