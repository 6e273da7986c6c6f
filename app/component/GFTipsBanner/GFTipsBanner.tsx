/*
 * Draws a gluten-free tip with a warning icon that can be pressed for nutrition data. The `source`
 * prop tells where the banner stands and selects an entry of a lookup table, which dispatches
 * `getNutritionData` from the matching actions. The press goes through the shared guard, so a
 * second tap right after the first is dropped.
 */
import { Image, StyleSheet, TouchableOpacity, View, type StyleProp, type ViewStyle } from 'react-native';
import { actionsOf, dispatch } from '@/framework';
import { Resources } from '@/resources';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { guarded } from '@/shared/PreventDoublePress';
import { PromptConfig } from '@/shared/PromptConfig';
import { scale } from '@/shared/scale';
import { Text } from '../Text/Text';
import type { GFBannerSource } from './GFBannerSource';

export interface GFTipsBannerProps {
  source: GFBannerSource;
  style?: StyleProp<ViewStyle>;
}

/**
 * The record type demands an entry for each source, so a new source does not compile until it is
 * given one. The actions are looked up inside the functions, at the press and not while this
 * module loads. `BDP` dispatches nothing.
 */
const showNutrition: Readonly<Record<GFBannerSource, () => void>> = {
  IDP: () => dispatch(actionsOf('meal').getNutritionData()),
  MEAL_HOP_UP: () => dispatch(actionsOf('mealHopUp').getNutritionData()),
  BDP: () => undefined,
};

/** Shown with a dish that the customer's choices have made gluten-free. */
export const GFTipsBanner = ({ source, style }: GFTipsBannerProps) => (
  <View style={[styles.box, style]}>
    <Text style={styles.text}>{PromptConfig.GLUTEN_FREE_TIPS_TITLE}</Text>
    <TouchableOpacity
      accessibilityRole="button"
      aria-label="Nutrition and allergens"
      hitSlop={CommonStyles.hitSlop20}
      onPress={guarded(showNutrition[source])}
    >
      <Image source={Resources.icons.warn.default} style={styles.mark} />
    </TouchableOpacity>
  </View>
);

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: scale(16),
    padding: scale(8),
    borderRadius: scale(2),
    backgroundColor: Color.Surface.Alert,
  },
  text: {
    ...CommonStyles.ctasTertiary,
    flexShrink: 1,
    lineHeight: scale(18),
    letterSpacing: 0,
    color: CommonStyles.color.black80,
  },
  mark: { width: scale(16), height: scale(16), marginLeft: scale(6) },
});
