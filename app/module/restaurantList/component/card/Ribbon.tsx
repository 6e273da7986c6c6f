/*
 * Draws a label in capitals on a coloured strip, followed by a notched end made of borders in the
 * same colour. It ignores touches, so the image beneath stays tappable.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/component';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import type { Maybe } from '@/shared/format/Maybe';
import { scale } from '@/shared/scale';

interface RibbonProps {
  text: string;
  color: Maybe<string>;
}

/** Lies over the card's image, from its left edge, and ends in a notch. */
export function Ribbon({ text, color }: RibbonProps) {
  // `||` makes an empty string fall back to green as well as null.
  const backgroundColor = color || CommonStyles.color.lightForestGreen;
  return (
    <View pointerEvents="none" style={styles.ribbon}>
      <View style={[styles.strip, { backgroundColor }]}>
        <Text style={styles.text}>{text.toUpperCase()}</Text>
      </View>
      <View style={[styles.notch, { borderTopColor: backgroundColor, borderBottomColor: backgroundColor }]} />
    </View>
  );
}

const HEIGHT = scale(30);

/**
 * The notch has no content: its top and bottom borders, each half of HEIGHT, add up to the strip's
 * height, and the transparent right border cuts a wedge between them.
 */
const styles = StyleSheet.create({
  ribbon: { position: 'absolute', top: scale(16), left: 0, flexDirection: 'row' },
  strip: { height: HEIGHT, justifyContent: 'center', paddingLeft: scale(16), paddingRight: scale(8) },
  text: { ...FontStyle.EyebrowSmallAlt, color: CommonStyles.Text.OnInteractive },
  notch: {
    borderTopWidth: HEIGHT / 2,
    borderBottomWidth: HEIGHT / 2,
    borderRightWidth: scale(8),
    borderRightColor: 'transparent',
  },
});
