/*
 * Draws the heading row for nutrition and allergens, with an "Updated" pill when the selection has
 * changed. The title is a component of its own, so it can also stand without the arrow; the
 * section row passes its props straight on and adds the arrow. Neither holds state or handles a
 * press.
 */
import { Image, StyleSheet, View } from 'react-native';
import { Resources } from '@/resources';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { Text } from '../../Text/Text';
import { sectionStyles } from '../LinkRow';

interface NutritionTitleProps {
  /** The selection differs from the default one. */
  nutritionAllergensUpdate?: boolean;
}

export const NutritionTitle = ({ nutritionAllergensUpdate }: NutritionTitleProps) => (
  <View style={[sectionStyles.row, styles.title]}>
    <Text style={sectionStyles.title}>Nutrition & Allergens</Text>
    {nutritionAllergensUpdate && (
      <View style={styles.pill}>
        <Text style={FontStyle.ParagraphXXSmall}>Updated</Text>
      </View>
    )}
  </View>
);

/** The row that leads to a nutrition page; the caller makes it tappable. */
export const NutritionSectionView = (props: NutritionTitleProps) => (
  <View style={[sectionStyles.header, sectionStyles.row]}>
    <NutritionTitle {...props} />
    <Image source={Resources.icons.arrow.default} style={styles.arrow} />
  </View>
);

/**
 * The pill's negative margin cancels its vertical padding, 2 - 2 = 0, so it claims just the height
 * of its text. The arrow is rotated after layout: it takes up 16 by 10 units but shows 10 wide and
 * 16 tall.
 */
const styles = StyleSheet.create({
  title: { flexGrow: 1 },
  pill: {
    marginVertical: scale(-2),
    paddingVertical: scale(2),
    paddingHorizontal: scale(10),
    borderRadius: scale(11),
    backgroundColor: CommonStyles.color.pinkColor,
  },
  arrow: { width: scale(16), height: scale(10), transform: [{ rotate: '-90deg' }] },
});
