/*
 * Shows the nutrition page of a bundle as one scrolling list of dishes. The dishes come from the
 * bundleDetail state, flattened out of their choices, and each becomes either a link to a PDF or a
 * row that unfolds in place. The page owns the scroll view and hands every row functions to scroll
 * it and to log its opening. An unfolding row remembers its own position and asks the page to
 * scroll there once it is open.
 */
import { useRef } from 'react';
import { Image, ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { Collapse, Screen, testID, Text } from '@/component';
import { NutritionAllergensView, sectionStyles } from '@/component/ItemPage';
import { IconType$Screen } from '@/component/Screen/screenLook';
import { useLater } from '@/component/useLater';
import { dispatch, useLoadingStatus, useModuleState } from '@/framework';
import { GET_BDP_NUTRITION } from '@/module/meal';
import { Resources } from '@/resources';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { PromptConfig } from '@/shared/PromptConfig';
import { scale } from '@/shared/scale';
import { BundleEvent } from '../BundleEvent';
import { bundleDetailActions } from '../index';
import type { BundleData, PickedValueNutrition } from '../type';

/** In ms. */
const UNFOLD = 300;
/**
 * Counted from the end of the unfolding, so the scroll starts about 300 + 200 = 500 ms after the
 * tap.
 */
const SCROLL_DELAY = 200;

/**
 * Both kinds of row get the same props; the PDF row leaves the scroll functions unused.
 */
interface RowProps {
  dish: PickedValueNutrition;
  bundleData: BundleData | null;
  onOpen: () => void;
  scrollTo: (y: number) => void;
  scrollToEnd: () => void;
}

const DishName = ({ dish }: Pick<RowProps, 'dish'>) => (
  <Text {...testID('menu_item_name_on_bundle_nutrition_page')} style={[sectionStyles.title, styles.name]}>
    {dish.name}
  </Text>
);

const NutritionItemPDF = ({ dish, url, onOpen }: RowProps & { url: string }) => (
  <TouchableOpacity
    accessibilityRole="button"
    activeOpacity={0.7}
    style={[sectionStyles.header, sectionStyles.row, sectionStyles.bottomRule]}
    onPress={() => {
      onOpen();
      Navigation.switch('NutritionAllergensWebView', { url });
    }}
  >
    <DishName dish={dish} />
    <Image source={Resources.icons.arrow.default} style={styles.arrow} />
  </TouchableOpacity>
);

/**
 * Logging happens as soon as the row opens, scrolling only after the animation has ended, when the
 * row has its full height. Closing a row does neither.
 */
function NutritionItem({ dish, bundleData, onOpen, scrollTo, scrollToEnd }: RowProps) {
  const later = useLater();
  // Holds the row's y within its parent. That equals the scroll offset only while the row sits
  // directly in the scroll view's content; inside another wrapper it would be measured from that
  // wrapper. A ref is enough because the value is read on scrolling and never drawn.
  const offset = useRef(0);
  // Turns the map into a list: { milk: 'Milk' } becomes [{ name: 'milk', display_name: 'Milk' }].
  const featureAllergens = Object.entries(dish.selectedAllergens).map(([name, display_name]) => ({
    name,
    display_name,
  }));
  return (
    <View
      style={sectionStyles.bottomRule}
      onLayout={({ nativeEvent }) => (offset.current = nativeEvent.layout.y)}
    >
      <Collapse
        label={<DishName dish={dish} />}
        labelStyle={sectionStyles.header}
        duration={UNFOLD}
        onChange={(isOpen) => isOpen && onOpen()}
        onAnimationEnd={(isOpen) => isOpen && later(SCROLL_DELAY, () => scrollTo(offset.current))}
      >
        {dish.nutrition_data_available ? (
          <NutritionAllergensView
            isBundle
            nutritionData={dish}
            allergenProps={{
              mealAllergens: dish.allergens,
              userAllergens: bundleData?.user_allergens,
              featureAllergens,
            }}
            display_calories={!!bundleData?.display_calories}
            scrollToEnd={scrollToEnd}
          />
        ) : (
          <Text style={styles.notAvailable}>{PromptConfig.NUTRITION_NOT_AVAILABLE}</Text>
        )}
      </Collapse>
    </View>
  );
}

/**
 * Clears the loaded nutrition from the state before going back, so that it does not stay behind
 * for the next bundle.
 */
function close(): void {
  dispatch(bundleDetailActions.clearBundleNutrition());
  Navigation.goBack();
}

/** The nutrition of every dish that the bundle can hold. */
export function BDPNutritionAllergensList() {
  const { bundleChoiceNutrition, bundleData, bundleSection } = useModuleState('bundleDetail', [
    'bundleChoiceNutrition',
    'bundleData',
    'bundleSection',
  ]);
  const isLoading = useLoadingStatus(GET_BDP_NUTRITION);
  const list = useRef<ScrollView>(null);
  // The optional call matters because a row scrolls after a delay, and the list may be unmounted
  // by then; the scroll is then skipped.
  const scrollTo = (y: number) => list.current?.scrollTo({ y });
  const scrollToEnd = () => list.current?.scrollToEnd();
  // Combines the bundle from the page's state with the dish that was opened. A bundle that is not
  // loaded is reported with empty strings.
  const logOpened = ({ menu_item_id, name, brand_item_id }: PickedValueNutrition) =>
    BundleEvent.logClickNutritionAndAllergensItem(
      bundleData?.id ?? '',
      bundleSection?.name ?? '',
      menu_item_id,
      name,
      brand_item_id,
    );

  return (
    <Screen
      showLine
      titleConfig={{ title: 'Nutrition & Allergens' }}
      leftIconConfig={{ iconType: IconType$Screen.CLOSE, onPress: close }}
    >
      <ScrollView ref={list} showsVerticalScrollIndicator={false}>
        {bundleChoiceNutrition
          .flatMap(({ choice_values }) => choice_values)
          .map((dish, index) => {
            // The rows are keyed by index because the same dish may occur in several choices,
            // where its id would not be unique in the flattened list.
            const row = { dish, bundleData, scrollTo, scrollToEnd, onOpen: () => logOpened(dish) };
            // A PDF takes precedence: a dish with a link gets the PDF row even if nutrition data
            // is available. A null or empty link leads to the unfolding row.
            const url = dish.nutrition_facts_pdf_url;
            return url ? (
              <NutritionItemPDF key={index} {...row} url={url} />
            ) : (
              <NutritionItem key={index} {...row} />
            );
          })}
        {!isLoading && (
          <View style={styles.kitchens}>
            <Text role="heading" style={FontStyle.ParagraphMediumMed}>
              Allergens*
            </Text>
            <Text style={styles.statement}>{PromptConfig.ALLERGENS_DESC}</Text>
          </View>
        )}
      </ScrollView>
    </Screen>
  );
}

/**
 * The name may shrink so that a long one wraps instead of pushing the arrow out of the row.
 */
const styles = StyleSheet.create({
  name: { flexShrink: 1 },
  arrow: { width: scale(16), height: scale(10), transform: [{ rotate: '-90deg' }] },
  notAvailable: {
    ...FontStyle.ParagraphSmall,
    paddingHorizontal: CommonStyles.padding,
    paddingBottom: scale(24),
  },
  kitchens: { gap: scale(10), padding: CommonStyles.padding, paddingBottom: scale(50) },
  statement: { ...FontStyle.ParagraphXSmall, color: Color.Text.Subdued },
});
