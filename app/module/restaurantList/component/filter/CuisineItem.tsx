/*
 * Draws one cuisine of the strip as a toggle button with a round picture and a single line of
 * text. It holds no state: the parent decides whether it is selected and what a press does.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { PreviewImage, Text } from '@/component';
import { CommonStyles } from '@/shared/CommonStyles';
import type { Maybe } from '@/shared/format/Maybe';
import { scale } from '@/shared/scale';
import { cuisineItemStyles, ITEM_MARGIN } from './cuisineItemStyles';

interface CuisineItemProps {
  name: string;
  imageUrl: Maybe<string>;
  isSelected: boolean;
  onPress: () => void;
}

export const CuisineItem = ({ name, imageUrl, isSelected, onPress }: CuisineItemProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    aria-pressed={isSelected}
    activeOpacity={0.8}
    style={[cuisineItemStyles.item, styles.item]}
    onPress={onPress}
  >
    <View style={isSelected && styles.enlarged}>
      <PreviewImage source={{ uri: imageUrl }} size="48x48" useOriginalUrl imgStyle={styles.image} />
    </View>
    <Text numberOfLines={1} style={[cuisineItemStyles.name, isSelected && styles.selectedName]}>
      {name}
    </Text>
  </TouchableOpacity>
);

/**
 * The right margin is the one that offsetOfCuisine adds to the item width, so both must come from
 * ITEM_MARGIN. Enlarging by a transform leaves the layout untouched, so neighbours do not shift
 * when the selection changes.
 */
const styles = StyleSheet.create({
  item: { marginRight: ITEM_MARGIN },
  image: { borderRadius: scale(24) },
  enlarged: { transform: [{ scale: 1.2 }] },
  selectedName: { fontFamily: CommonStyles.fontBold, color: CommonStyles.Text.Highlight },
});
