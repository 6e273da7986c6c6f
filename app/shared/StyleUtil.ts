/*
 * Gathers scaling, pixel rounding, fonts and colours in one read-only object, so callers need a
 * single import.
 */
import { roundToNearestPixel } from '@/platform/window';
import { Color } from './Color';
import { FontStyle, getCustomFontStyle } from './FontStyle';
import { FontType } from './FontType';
import { scale } from './scale';

export const StyleUtil = {
  scale,
  roundToNearestPixel,
  getCustomFontStyle,
  FontType,
  FontStyle,
  Color,
} as const;
