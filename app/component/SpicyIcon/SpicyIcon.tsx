import { memo } from 'react';
import { Image, type ImageStyle, type StyleProp } from 'react-native';
import type { Maybe } from '@/shared/format/Maybe';
import { getSpicyLevelData, type SpiceLevel } from './getSpicyLevelData';

export interface SpicyIconProps {
  spiceLevel?: Maybe<SpiceLevel>;
  style?: StyleProp<ImageStyle>;
}

export const SpicyIcon = memo(function SpicyIcon({ spiceLevel, style }: SpicyIconProps) {
  if (!spiceLevel) {
    return null;
  }
  const { source, imageStyle } = getSpicyLevelData(spiceLevel);
  return <Image source={source} style={[imageStyle, style]} />;
});
