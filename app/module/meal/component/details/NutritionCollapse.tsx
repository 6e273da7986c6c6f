/*
 * Shows a dish's nutrition part as a folding section with allergens, the ingredients if they are
 * known, and a link to the full nutrition data. Whether it is open is the caller's state; a tap
 * passes through here only so that opening can be logged before the caller's `toggle` runs.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { testID, Text } from '@/component';
import { AllergensView, IngredientsView, NutritionTitle, type AllergenLists } from '@/component/ItemPage';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import type { Maybe } from '@/shared/format/Maybe';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { IDPEvent } from '../../event/IDPEvent';
import type { ItemParams, MenuItemDetail } from '../../type';
import { Section, type SectionProps } from './Section';

interface NutritionCollapseProps extends Pick<SectionProps, 'isOpen' | 'scroll' | 'toggle'> {
  mealData: MenuItemDetail;
  ingredients: Maybe<string>;
  allergenProps: AllergenLists;
  nutritionAllergensUpdate: boolean;
  gotoNutritionAndAllergens: () => void;
  diningOption: ItemParams['diningOption'];
  hdrId: ItemParams['hdrID'];
}

export function NutritionCollapse({
  mealData,
  ingredients,
  isOpen,
  scroll,
  ...props
}: NutritionCollapseProps) {
  // `isOpen` still holds the state before the tap, so a closed section logs a view and an open one
  // folds silently. The named fields come after the spread of `mealData` and replace its own; a
  // missing name or id becomes an empty string, a missing dining option null.
  const toggle = () => {
    if (!isOpen) {
      IDPEvent.logIDPNutritionViewed({
        ...mealData,
        brand_item_id: mealData.brand_item_id ?? '',
        dining_option: props.diningOption ?? null,
        hdr_id: props.hdrId ?? '',
        hdr_name: mealData.hdr_basic_info?.name ?? '',
      });
    }
    props.toggle();
  };

  return (
    <Section
      {...{ isOpen, toggle, scroll }}
      label={
        <View {...testID('special_request_on_meal_detail_page')}>
          <NutritionTitle nutritionAllergensUpdate={props.nutritionAllergensUpdate} />
        </View>
      }
    >
      <AllergensView {...props.allergenProps} hiddenAllergens isShowContent />
      {!!ingredients && <IngredientsView ingredient_desc={ingredients} />}
      <TouchableOpacity
        accessibilityRole="button"
        style={[styles.link, !ingredients && styles.loneLink]}
        onPress={guarded(props.gotoNutritionAndAllergens)}
      >
        <Text style={FontStyle.InteractiveSmallInline}>Nutritional Information</Text>
      </TouchableOpacity>
    </Section>
  );
}

/**
 * `loneLink` comes second in the style list and replaces only the top padding: 4 below the
 * ingredients, 24 when they are absent, both scaled.
 */
const styles = StyleSheet.create({
  link: { paddingHorizontal: CommonStyles.padding, paddingTop: scale(4), paddingBottom: scale(28) },
  loneLink: { paddingTop: scale(24) },
});
