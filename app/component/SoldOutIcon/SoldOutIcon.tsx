import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { testID } from '../testID';
import { Text } from '../Text/Text';

export interface SoldOutIconProps {
  size?: 'small';
  testId?: string;
  /** Places the disc over a dish's image. */
  style?: StyleProp<ViewStyle>;
}

export function SoldOutIcon({ size, testId = '', style }: SoldOutIconProps) {
  const isSmall = size === 'small';
  return (
    <View style={[styles.disc, isSmall && styles.smallDisc, style]}>
      <Text {...testID(testId)} style={[styles.text, isSmall && styles.smallText]}>
        SOLD OUT
      </Text>
    </View>
  );
}

const disc = (diameter: number) => ({
  width: scale(diameter),
  height: scale(diameter),
  borderRadius: scale(diameter) / 2,
});

const styles = StyleSheet.create({
  disc: {
    ...disc(46),
    position: 'absolute',
    zIndex: 999,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Color.Surface.SoldOut,
  },
  smallDisc: disc(36),
  text: {
    ...FontStyle.EyebrowXSmallAlt,
    marginTop: scale(2),
    textAlign: 'center',
    color: Color.Text.Default,
  },
  smallText: { lineHeight: scale(11), letterSpacing: scale(0.5) },
});
