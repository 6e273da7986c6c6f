/*
 * Draws the small pictures in support lists: thumbnails and the round logos of restaurants. Both
 * clip a PreviewImage with a rounded frame, and they differ in what a missing address means: a
 * thumbnail passes null on to PreviewImage, while a logo shows the picture for several
 * restaurants.
 */
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { PreviewImage } from '@/component';
import { Resources } from '@/resources';
import { Color } from '@/shared/Color';
import type { Maybe } from '@/shared/format/Maybe';
import { scale } from '@/shared/scale';

interface ThumbnailProps {
  uri: Maybe<string>;
  /**
   * The side of a square; 56 becomes the size "56x56".
   */
  size?: 50 | 56 | 60;
  failedImage?: ImageSourcePropType;
  isDimmed?: boolean;
}

export const Thumbnail = ({ uri, size = 50, failedImage, isDimmed }: ThumbnailProps) => (
  <View style={[styles.thumbnail, isDimmed && styles.dimmed]}>
    <PreviewImage
      showPlaceholderImg
      source={{ uri: uri || null }}
      size={`${size}x${size}`}
      failedImage={failedImage}
    />
  </View>
);

/** Without a `uri`, the logo that stands for several restaurants. */
export const RestaurantLogo = ({ uri }: { uri?: Maybe<string> }) => (
  <View style={styles.logo}>
    {uri ? (
      <PreviewImage showPlaceholderImg source={{ uri }} size="50x50" />
    ) : (
      <Image source={Resources.icons.multi.logo} style={styles.multi} />
    )}
  </View>
);

/**
 * Hiding the overflow is what cuts the pictures to the rounded corners. The logo's radius of 26 is
 * more than half of its 50 side, which makes it round.
 */
const styles = StyleSheet.create({
  thumbnail: { borderRadius: scale(6), overflow: 'hidden' },
  dimmed: { opacity: 0.3 },
  logo: {
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: scale(26),
    borderColor: Color.Border.Default,
    overflow: 'hidden',
  },
  multi: { width: scale(50), height: scale(50) },
});
