import type { ColorToken } from '@/shared/Color';
import { CommonIcon, type CommonIconProps } from './CommonIcon';

export type IconProps = Omit<CommonIconProps, 'xml'>;

interface IconDefaults {
  width: number;
  height: number;
  color?: ColorToken;
}

/** An icon component for one markup, rendered in its own size and colour where the caller gives none. */
export const createIcon = (xml: string, defaults: IconDefaults) =>
  function Icon({
    width = defaults.width,
    height = defaults.height,
    color = defaults.color,
    ...rest
  }: IconProps) {
    return <CommonIcon {...rest} xml={xml} width={width} height={height} color={color} />;
  };
