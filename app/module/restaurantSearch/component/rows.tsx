/*
 * Holds the rows, logo, separator and styles shared by the lists of the search module. Heights are
 * fixed here so that the lists agree on them, with `isLocal` choosing between two restaurant
 * heights. `TextRow` is the base for one-line entries, and `CuisineRows` builds the cuisine list
 * from it for both the full list and the page without results.
 */
import type { ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { PreviewImage, Text } from '@/component';
import { dismissKeyboardOnDrag } from '@/platform/view/dismissKeyboardOnDrag';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { isLocal } from '../searchAttributes';
import type { CuisineShortcutRecord, SearchRestaurantRecord } from '../type';

export const SEARCH_RESULT_RESTAURANT_ITEM_HEIGHT = scale(82);
/**
 * Taller by 18 before scaling, to make room for `LocalLabel` above the name.
 */
export const MP_SEARCH_RESULT_RESTAURANT_ITEM_HEIGHT = scale(100);

export const rowHeightOf = (restaurant: Pick<SearchRestaurantRecord, 'brand_category'>): number =>
  isLocal(restaurant) ? MP_SEARCH_RESULT_RESTAURANT_ITEM_HEIGHT : SEARCH_RESULT_RESTAURANT_ITEM_HEIGHT;

/** For the lists under the search field. */
export const underKeyboard = {
  ...dismissKeyboardOnDrag,
  keyboardShouldPersistTaps: 'handled',
  showsVerticalScrollIndicator: false,
} as const;

export const Separator = () => <View style={styles.separator} />;

export const LocalLabel = () => <Text style={styles.local}>LOCAL RESTAURANT</Text>;

interface LogoProps {
  restaurant: Pick<SearchRestaurantRecord, 'small_logo_image_key' | 'image_url'>;
  /**
   * Diameter before scaling; `Logo` applies `scale` itself, so callers pass plain numbers such as
   * 48 or 58.
   */
  side: number;
  /**
   * Left undefined, the logo is drawn at full opacity.
   */
  opacity?: number;
}

export function Logo({ restaurant, side, opacity }: LogoProps) {
  // `||` and not `??`, so that an empty logo key also falls back to the restaurant's picture.
  const uri = restaurant.small_logo_image_key || restaurant.image_url;
  // With neither picture no box is drawn, and the texts move to the left edge of the row.
  if (!uri) return null;
  // The requested picture is one larger than the side: 48 asks for `49x49`. The radius is half the
  // side, which makes the square a circle.
  return (
    <PreviewImage
      source={{ uri }}
      size={`${side + 1}x${side + 1}`}
      scaleBase="width"
      resizeMode="cover"
      style={[
        styles.logo,
        { width: scale(side), height: scale(side), borderRadius: scale(side / 2), opacity },
      ]}
    />
  );
}

interface TextRowProps {
  /**
   * Rows without an icon, such as the cuisines, start with the text itself.
   */
  icon?: ReactNode;
  children: ReactNode;
  onPress: () => void;
}

/** Guarded, since the found restaurants take its place. */
export const TextRow = ({ icon, children, onPress }: TextRowProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    activeOpacity={0.7}
    style={[rowStyles.row, styles.textRow]}
    onPress={guarded(onPress)}
  >
    {icon}
    {children}
  </TouchableOpacity>
);

interface CuisineRowsProps {
  cuisines: readonly CuisineShortcutRecord[];
  /**
   * Gets the position in the given list, counted from 0.
   */
  onPress: (cuisine: string, position: number) => void;
}

/**
 * The name serves as the key, so it must be unique in the list. Position 0 has no separator; each
 * later row brings the one above it.
 */
export const CuisineRows = ({ cuisines, onPress }: CuisineRowsProps) =>
  cuisines.map(({ cuisine_name }, position) => (
    <View key={cuisine_name}>
      {position > 0 && <Separator />}
      <TextRow onPress={() => onPress(cuisine_name, position)}>
        <Text style={rowStyles.text}>{cuisine_name}</Text>
      </TextRow>
    </View>
  ));

/**
 * `texts` takes the width the logo leaves, which is what lets single-line texts be cut off inside
 * the row. `text` may shrink for the same reason beside an icon.
 */
export const rowStyles = StyleSheet.create({
  list: { paddingBottom: scale(32) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(14),
    paddingHorizontal: CommonStyles.padding,
  },
  texts: { flex: 1, gap: scale(2) },
  text: { ...FontStyle.ParagraphSmall, flexShrink: 1 },
  detail: { ...FontStyle.ParagraphXSmall, color: Color.Text.Subdued },
  dimmed: { opacity: 0.3 },
});

/**
 * `textRow` is applied after `rowStyles.row`, so its gap of 12 wins over the shared 14.
 */
const styles = StyleSheet.create({
  separator: { ...CommonStyles.dividerStyle, height: scale(1), marginHorizontal: CommonStyles.padding },
  local: { ...FontStyle.EyebrowXSmallAlt, color: Color.Text.Subtle },
  logo: { overflow: 'hidden', borderWidth: 1, borderColor: Color.Border.Default },
  textRow: { height: scale(56), gap: scale(12) },
});
