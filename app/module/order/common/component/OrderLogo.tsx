/*
 * Draws an order's logo in a circle of fixed size, so the space it takes doesn't depend on which
 * image is shown.
 */
import { Image, StyleSheet, View } from 'react-native';
import { PreviewImage } from '@/component';
import { Resources } from '@/resources';
import type { Maybe } from '@/shared/format/Maybe';
import { scale } from '@/shared/scale';
import type { OrderRestaurantRecord } from '../type';

/** The restaurant's logo, or the one that stands for several restaurants. */
export function OrderLogo({ restaurants }: { restaurants: Maybe<readonly OrderRestaurantRecord[]> }) {
  // Covers both a logo that fails to load and one without an address, which is also the case for a
  // null or empty list.
  const fallback = Resources.icons.order.tolvik_tracking_banner;
  return (
    <View style={styles.logo}>
      {restaurants && restaurants.length > 1 ? (
        <Image source={Resources.icons.multi.logo} style={styles.logo} />
      ) : (
        <PreviewImage
          showPlaceholderImg
          source={{ uri: restaurants?.[0]?.small_logo_image_url }}
          size="48x48"
          failedImage={fallback}
          noneUriImage={fallback}
        />
      )}
    </View>
  );
}

/**
 * Half the side as radius makes the circle, and `overflow` clips the image to it.
 */
const styles = StyleSheet.create({
  logo: { width: scale(48), height: scale(48), borderRadius: scale(24), overflow: 'hidden' },
});
