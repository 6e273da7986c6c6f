/*
 * Lays a small round logo over a round headshot, in one of two sizes.
 */
import { StyleSheet, View } from 'react-native';
import { PreviewImage } from '@/component';
import { Color } from '@/shared/Color';
import { scale } from '@/shared/scale';
import type { FeaturedChefRecord } from '../../type';
import { sectionStyles } from '../Section';

/**
 * Each entry pairs the headshot and logo sizes, and its key is what callers pass as `size`.
 */
const sizes = {
  large: { headshot: '100x100', logo: '48x48' },
  small: { headshot: '80x80', logo: '40x40' },
} as const;

/** A chef's headshot, with the restaurant's logo over its lower right. */
export const ChefPortrait = ({ chef, size }: { chef: FeaturedChefRecord; size: keyof typeof sizes }) => (
  <View>
    <PreviewImage
      source={{ uri: chef.headshot_image_url }}
      size={sizes[size].headshot}
      showPlaceholderImg
      style={sectionStyles.round}
    />
    <View style={[sectionStyles.round, styles.logo]}>
      <PreviewImage
        source={{ uri: chef.restaurant_brand_logo_url }}
        size={sizes[size].logo}
        showPlaceholderImg
      />
    </View>
  </View>
);

/**
 * The negative offsets push the logo 14 past the right edge and 6 below, so callers must leave
 * room there. The border separates it from the photo.
 */
const styles = StyleSheet.create({
  logo: {
    position: 'absolute',
    right: -scale(14),
    bottom: -scale(6),
    borderWidth: 2,
    borderColor: Color.Surface.Default,
  },
});
