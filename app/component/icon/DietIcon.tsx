import { DIET_SVG } from '@/resources/icons/dietSvg';
import { CommonIcon } from './CommonIcon';
import type { IconProps } from './createIcon';
import { ownMarkup } from './ownMarkup';

export { DIET_SVG };

interface DietIconProps extends IconProps {
  /** A diet code; one without a badge renders nothing. */
  dietName?: string;
}

export function DietIcon({ dietName, width = 24, height = 24, ...rest }: DietIconProps) {
  const xml = ownMarkup(DIET_SVG, dietName);
  const badgeWidth = dietName === 'GLUTEN_FREE_OPTIONAL' ? 55 : width;
  return xml ? <CommonIcon {...rest} xml={xml} width={badgeWidth} height={height} /> : null;
}
