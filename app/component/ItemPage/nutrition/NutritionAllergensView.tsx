/*
 * Shows a dish's nutrition in one of two forms, chosen by `isBundle`. The standalone form is a
 * screen with a close icon and the nutrition figures; the embedded form is a plain block that adds
 * allergens, ingredients and the calorie note, for a parent that does the scrolling. Both start
 * with the same strip about the selection and ask `hasFacts` before rendering `NutritionInfoView`.
 */
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import warningImage from '@/resources/icons/warning.png';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { Screen } from '../../Screen/Screen';
import { IconType$Screen } from '../../Screen/screenLook';
import { testID } from '../../testID';
import { Text } from '../../Text/Text';
import { sectionStyles } from '../LinkRow';
import { AllergensView, type AllergenLists } from './AllergensView';
import {
  getCaloriesDisclaimer,
  hasFacts,
  NutritionInfoView,
  type NutritionInfoViewProps,
} from './NutritionInfoView';

export interface NutritionAllergensViewProps extends NutritionInfoViewProps {
  /** Shown in the embedded form only, where a tap on their title calls `scrollToEnd`. */
  allergenProps?: AllergenLists;
  /**
   * Passed to `AllergensView`, whose title becomes a button when this is given and stays a plain
   * heading otherwise.
   */
  scrollToEnd?: () => void;
  /** The selection differs from the default one. */
  nutritionAllergensUpdate?: boolean;
  /** The figures don't follow the selection. */
  isWarn?: boolean;
}

interface IngredientsViewProps {
  ingredient_desc: string;
  isBundle?: boolean;
}

/**
 * Doesn't check for an empty description, so the caller has to, or the heading stands alone.
 */
export const IngredientsView = ({ ingredient_desc, isBundle }: IngredientsViewProps) => (
  <View style={[styles.ingredients, isBundle && [sectionStyles.bottomRule, styles.embeddedIngredients]]}>
    <Text role="heading" style={FontStyle.ParagraphMediumMed}>
      Ingredients
    </Text>
    <Text {...testID('ingredients')} style={FontStyle.ParagraphSmall}>
      {ingredient_desc}
    </Text>
  </View>
);

/**
 * The warning wins when both flags are set, since figures that failed to update must not be
 * announced as updated. On the standalone page the strip sits outside the scroll view and stays
 * visible while the figures scroll.
 */
function UpdateStrip({ isWarn, nutritionAllergensUpdate }: NutritionAllergensViewProps) {
  if (isWarn) {
    return (
      <View style={[styles.strip, styles.warning]}>
        <Image source={warningImage} style={styles.warningImage} />
        <Text style={FontStyle.ParagraphXSmall}>
          {'Due to an error we are unable to update\nnutrition and allergens'}
        </Text>
      </View>
    );
  }
  return nutritionAllergensUpdate ? (
    <View style={styles.strip}>
      <Text style={FontStyle.ParagraphXSmall}>Updated based on modifications</Text>
    </View>
  ) : null;
}

/**
 * `isShowContent` keeps the allergen section, with its title, even when there are no chips; the
 * statement about the kitchens is still left out because `isBundle` is set too.
 */
function Embedded(props: NutritionAllergensViewProps) {
  const { nutrition_fact, ingredient_desc, display_kids_calories_disclaimer } = props.nutritionData;
  // The calorie note doesn't depend on this. `NutritionInfoView` leaves the note out when embedded
  // and it is rendered here instead, so it appears once, also for a dish without figures;
  // `loneNote` then adds the space above that the figures would have given.
  const showsFacts = hasFacts(nutrition_fact);
  return (
    <View>
      <UpdateStrip {...props} />
      <AllergensView {...props.allergenProps} isBundle isShowContent scrollToEnd={props.scrollToEnd} />
      {!!ingredient_desc && <IngredientsView isBundle ingredient_desc={ingredient_desc} />}
      {showsFacts && <NutritionInfoView {...props} />}
      {props.display_calories && (
        <Text style={[styles.note, !showsFacts && styles.loneNote]}>
          {getCaloriesDisclaimer(display_kids_calories_disclaimer)}
        </Text>
      )}
    </View>
  );
}

/** The nutrition of a dish as it is chosen: a page of its own, or one dish of a bundle's nutrition page. */
export const NutritionAllergensView = (props: NutritionAllergensViewProps) =>
  props.isBundle ? (
    <Embedded {...props} />
  ) : (
    <Screen
      showLine
      titleConfig={{ title: 'Nutrition & Allergens' }}
      leftIconConfig={{ iconType: IconType$Screen.CLOSE }}
    >
      <UpdateStrip {...props} />
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.page}>
        {hasFacts(props.nutritionData.nutrition_fact) && <NutritionInfoView {...props} />}
      </ScrollView>
    </Screen>
  );

/**
 * Later entries of a style array win, so `warning` has to follow `strip` to raise the height from
 * 50 to 66 for its two lines of text. In the same way `embeddedIngredients` removes the top
 * padding and puts 30 on each side of the bottom rule.
 */
const styles = StyleSheet.create({
  page: { paddingTop: scale(30) },
  strip: {
    height: scale(50),
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(12),
    paddingHorizontal: CommonStyles.padding,
    backgroundColor: CommonStyles.color.pinkColor,
  },
  warning: { height: scale(66), backgroundColor: 'rgba(249, 92, 65, 0.1)' },
  warningImage: { width: scale(16), height: scale(16) },
  ingredients: {
    gap: scale(10),
    marginHorizontal: CommonStyles.padding,
    paddingTop: scale(20),
    paddingBottom: scale(20),
  },
  embeddedIngredients: { paddingTop: 0, paddingBottom: scale(30), marginBottom: scale(30) },
  note: { ...FontStyle.ParagraphSmall, marginHorizontal: scale(28), marginBottom: scale(20) },
  loneNote: { marginTop: scale(25) },
});
