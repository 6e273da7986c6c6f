import { memo } from 'react';
import { Image, StyleSheet, type ImageStyle, type StyleProp } from 'react-native';
import { Resources } from '@/resources';
import type { Maybe } from '@/shared/format/Maybe';
import { scale } from '@/shared/scale';

export interface DietarySaltIconProps {
  /** In milligrams. */
  sodium?: Maybe<number>;
  style?: StyleProp<ImageStyle>;
}

const RECOMMENDED_DAILY_SODIUM = 2300;

/** Marks a dish that holds more sodium than one should eat in a day. */
export const DietarySaltIcon = memo(function DietarySaltIcon({ sodium, style }: DietarySaltIconProps) {
  return sodium && sodium > RECOMMENDED_DAILY_SODIUM ? (
    <Image source={Resources.icons.dietary.salt} style={[styles.salt, style]} />
  ) : null;
});

const styles = StyleSheet.create({ salt: { width: scale(24), height: scale(24), marginLeft: scale(4) } });
