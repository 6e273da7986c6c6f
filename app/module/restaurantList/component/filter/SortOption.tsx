/*
 * Draws one row of the sort sheet as a radio button: an icon, the name and, when chosen, a check
 * mark. The row keeps no state of its own, so the parent has to see to it that a single row is
 * chosen.
 */
import { Image, Pressable, StyleSheet } from 'react-native';
import { Text } from '@/component';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { Resources } from '@/resources';
import { manualSort } from '@/resources/icons/featureSvg';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import type { RestaurantSortStrategy } from '@/shared/vocabulary';

interface SortOptionProps {
  strategy: RestaurantSortStrategy;
  name: string;
  isChosen: boolean;
  onPress: () => void;
}

/**
 * The icon is looked up by strategy, so each strategy offered needs an entry in
 * Resources.icons.sort.
 */
export const SortOption = ({ strategy, name, isChosen, onPress }: SortOptionProps) => (
  <Pressable role="radio" aria-checked={isChosen} style={styles.row} onPress={onPress}>
    <Image source={Resources.icons.sort[strategy]} style={styles.icon} />
    <Text style={[styles.name, isChosen && styles.chosenName]}>{name}</Text>
    {isChosen && <CommonIcon xml={manualSort.selected} width={16} height={14} />}
  </Pressable>
);

/**
 * The name takes the free width, which pushes the check mark to the right edge. The chosen style
 * comes after the base style in the array and so overrides its font and colour.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: scale(75),
    borderBottomWidth: 1,
    borderBottomColor: CommonStyles.Border.Default,
  },
  icon: { width: scale(24), height: scale(24), marginRight: scale(12) },
  name: { ...FontStyle.ParagraphSmall, flex: 1, color: CommonStyles.Text.Subdued },
  chosenName: { fontFamily: CommonStyles.fontMedium, color: CommonStyles.color.black },
});
