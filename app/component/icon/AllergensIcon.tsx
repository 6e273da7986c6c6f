/*
 * Shows an allergen's icon by looking its name up in the allergen markup, 16 by 16 and in the
 * critical colour unless told otherwise.
 */
import { allergensSvg } from '@/resources/icons/allergensSvg';
import { CommonIcon } from './CommonIcon';
import type { IconProps } from './createIcon';
import { ownMarkup } from './ownMarkup';

export { allergensSvg };

interface AllergensIconProps extends IconProps {
  /** As the backend spells it; a name without an icon renders nothing. */
  allergenName?: string;
}

export function AllergensIcon({
  allergenName,
  width = 16,
  height = 16,
  color = 'Icon.Critical',
  ...rest
}: AllergensIconProps) {
  const xml = ownMarkup(allergensSvg, allergenName);
  // Markup, size and colour follow the spread, so nothing in rest replaces them.
  return xml ? <CommonIcon {...rest} xml={xml} width={width} height={height} color={color} /> : null;
}
