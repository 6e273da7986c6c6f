/*
 * Paints a coloured triangle with an icon in the upper right corner of the parent it is laid over.
 * The wrapper ignores touches, so a tap there still reaches the image beneath.
 */
import { StyleSheet, View } from 'react-native';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { dinnerRushSVG } from '@/resources/icons/featureSvg';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';

/** In the card's upper right corner: the kitchen has more orders than it can cook. */
export const PausedCorner = () => (
  <View pointerEvents="none" style={styles.corner}>
    <View style={styles.triangle} />
    <CommonIcon
      xml={dinnerRushSVG}
      width={24}
      height={24}
      color="Interactive.Inverted"
      override={styles.mark}
    />
  </View>
);

/**
 * Used for the square and for both borders, so that the triangle exactly fills the corner.
 */
const SIZE = scale(68);

/**
 * The triangle has no content, so its two borders meet along the diagonal: the coloured top one
 * fills the upper right half, the transparent left one leaves the rest clear.
 */
const styles = StyleSheet.create({
  corner: { position: 'absolute', top: 0, right: 0, width: SIZE, height: SIZE },
  triangle: {
    position: 'absolute',
    borderTopWidth: SIZE,
    borderLeftWidth: SIZE,
    borderTopColor: CommonStyles.color.lightForestGreen,
    borderLeftColor: 'transparent',
  },
  mark: { position: 'absolute', top: scale(10), right: scale(9) },
});
