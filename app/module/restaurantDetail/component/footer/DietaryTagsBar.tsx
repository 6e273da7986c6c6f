/*
 * Shows a bar of diet icons that opens the full legend when pressed. The diet icons are the fixed
 * list DIETS; only the salt icon depends on the store, through selectHasSodiumWarning.
 */
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Chevron16, DietarySaltIcon, DietIcons, testID, Text } from '@/component';
import { type RootState, useSelector } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { checkCategorySodium } from '../../cartLines';
import { selectPageLines } from '../../hooks';
import { categoriesOf } from '../../menuEntry';
import { RestaurantDetailEvent } from '../../RestaurantDetailEvent';
import { DietaryTagsHopup, DIETS, HIGH_SODIUM } from './DietaryTagsHopup';

/**
 * Returns a plain boolean, so the bar renders again only when the answer flips, not on each cart
 * change. display_sodium is tested first: without it, or before a restaurant is loaded, the
 * categories and cart lines aren't searched.
 */
function selectHasSodiumWarning(state: RootState): boolean {
  const { restaurantInfo } = state.app.detail;
  return (
    !!restaurantInfo?.display_sodium &&
    checkCategorySodium(categoriesOf(restaurantInfo), selectPageLines(state))
  );
}

/** The icons that the menu uses; a press explains them. */
export function DietaryTagsBar({ style }: { style?: StyleProp<ViewStyle> }) {
  const showSodium = useSelector(selectHasSodiumWarning);
  // Hands the sheet the same showSodium that the bar is using, so the legend explains the salt
  // icon exactly when the bar shows it.
  const explain = () => {
    RestaurantDetailEvent.dietaryTagsViewed();
    Navigation.modal(DietaryTagsHopup, { showSodium });
  };
  return (
    <Pressable
      {...testID('dietary_tag_on_rdp')}
      role="button"
      style={[styles.bar, style]}
      onPress={guarded(explain)}
    >
      <Text style={styles.title}>dietary tags</Text>
      <DietIcons diets={DIETS} showFullyIcon margin={scale(9)} />
      {showSodium && <DietarySaltIcon sodium={HIGH_SODIUM} />}
      <Chevron16 style={styles.chevron} />
    </Pressable>
  );
}

/**
 * The automatic left margin pushes the chevron to the far end of the bar.
 */
const styles = StyleSheet.create({
  bar: {
    height: scale(67),
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: scale(25),
    borderTopWidth: scale(1),
    borderTopColor: Color.Border.Default,
  },
  title: { ...FontStyle.EyebrowSmallAlt, marginRight: scale(12), textTransform: 'uppercase' },
  chevron: { marginLeft: 'auto' },
});
