/*
 * Lets the customer change a dish's options on a copy of the selection, so that the caller's state
 * stays as it is until "Done". Taps in the options and in the ingredient bar go through the same
 * `setValues`, and the new selection yields the failing option, the ingredients and the totals.
 * The options get the selection through a context. While a choice is still failing, "Done" scrolls
 * to it and doesn't call back.
 */
import type { StackScreenProps } from '@react-navigation/stack';
import { useCallback, useEffect, useEffectEvent, useMemo, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Button, Screen } from '@/component';
import { PriceAndCalories, sectionStyles } from '@/component/ItemPage';
import { Navigation } from '@/service/Navigation';
import type { RouteParams } from '@/service/navigation/RouteParams';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { MenuItemCustomizeDrawerSetting } from '@/shared/vocabulary';
import { MealUtil } from '../rules/MealUtil';
import type { CustomizationDetailParams, ValueTap } from '../type';
import { IngredientScrollBar } from './ingredients/IngredientScrollBar';
import { IDPCustomizationContext } from './options/context';
import { FeaturedOptions } from './options/FeaturedOptions';
import { SpecialOptions } from './options/SpecialOptions';
import { SHORT_HEADER, useOptionScroll } from './useIDPScroll';

/** In ms; the page has slid in by then. */
const ENTRY_JUMP_DELAY = 800;

/**
 * `isRefresh` keeps the customer's own choices. `showSoldOut` is false for each kind of dish here,
 * while `withItem` sets it for a preset one.
 */
const withoutSoldOut = ({ data, selectedOptions }: CustomizationDetailParams) =>
  MealUtil.setSelectedOptions({
    featured_options: data.featured_options,
    special_requests: data.special_requests,
    selectedOption: selectedOptions,
    isBYO: data.is_byo_menu_item,
    isPreset: data.has_preset_customizations,
    isRefresh: true,
    showSoldOut: false,
  }).selectedResult;

/** The page's own copy of the selection; other parameters start it afresh. */
function useWorkingSelection(params: CustomizationDetailParams) {
  // The function form runs the filter on mount only, not on each render.
  const [selection, setSelection] = useState(() => withoutSoldOut(params));
  const [lastParams, setLastParams] = useState(params);
  // Setting state while rendering makes React render again at once, before the options could show
  // the earlier dish's selection. `lastParams` has to be updated as well, or this would repeat
  // without end.
  if (params !== lastParams) {
    setLastParams(params);
    setSelection(withoutSoldOut(params));
  }
  const { valueItemNumbers } = params;
  // Works from the latest selection, so two quick taps both count. The callback keeps its identity
  // until `valueItemNumbers` changes, which the memoized context below depends on.
  const setValues = useCallback(
    (tap: ValueTap) =>
      setSelection((selectedOptions) => MealUtil.setValues({ ...tap, selectedOptions, valueItemNumbers })),
    [valueItemNumbers],
  );
  return { selection, setValues };
}

/** Every option of a dish on one page. "Done" hands the selection to the caller, who closes the page. */
export function CustomizationDetail({
  route: { params },
}: StackScreenProps<RouteParams, 'CustomizationDetail'>) {
  const { data, quantity, needValidate } = params;
  const { selection, setValues } = useWorkingSelection(params);
  const { scrollViewRef, scrollTo, setNavOffset, scroll, collapseRef, setInDrawerOffset } =
    useOptionScroll(data);
  const [isClickedBtn, setClickedBtn] = useState(false);
  const [isScrolled, setScrolled] = useState(false);
  // Null means that no option stands in the way of "Done".
  const failingId = MealUtil.getFailingOptionId({ selectedOptions: selection, mealData: data });
  const ingredients = useMemo(() => MealUtil.getSelectedIngredients(selection), [selection]);

  // The flag also reaches the options through the context, and it ends the automatic jump below.
  const showFailingOption = (optionId: string) => {
    setClickedBtn(true);
    scrollTo(optionId);
  };
  // Reads the newest `scrollTo` without being a dependency of the effect, so an ordinary render
  // doesn't restart the timer.
  const jump = useEffectEvent(showFailingOption);
  useEffect(() => {
    // The jump happens at most once while the page is mounted, as it sets `isClickedBtn`. If the
    // failing option changes within the delay, the cleanup drops the old timer and the full 800 ms
    // start again for the new one; leaving the page drops it too.
    if (!needValidate || isClickedBtn || failingId === null) return undefined;
    const timer = setTimeout(() => jump(failingId), ENTRY_JUMP_DELAY);
    return () => clearTimeout(timer);
  }, [needValidate, isClickedBtn, failingId]);

  // The empty result carries no `selectedCustomizationOptions`, by which the caller can tell a
  // cancel from a saved selection. Unlike "Done", this closes the page itself, before it calls
  // back.
  const cancel = () => {
    Navigation.goBack();
    params.cancelCallBack({});
  };
  // The header's figures are for one dish: `quantity` isn't part of them, and 1 stands in place of
  // the dish's own number of servings.
  const totals = MealUtil.getPriceAndCalories({
    selectedOptions: selection,
    servings_per_dish: 1,
    basePrice: data.base_price,
    baseValue: data.nutrition?.nutrition_fact_value,
    display_calories: data.display_calories,
    display_sodium: data.display_sodium,
  });
  // Scrolling sets state on this page; the memo keeps the context value the same then, so the
  // context itself doesn't make the options render again.
  const context = useMemo(
    () => ({
      isClickedBtn,
      setNavOffset,
      quantity: 1,
      itemId: data.id,
      isSoldOut: MealUtil.isItemSoldOut(data.max_available_qty),
      selectedData: selection,
      setCustomizationValue: setValues,
    }),
    [isClickedBtn, setNavOffset, data, selection, setValues],
  );

  // `guarded` wraps both buttons against a double press, which could otherwise go back twice or
  // hand over the selection twice.
  return (
    <Screen
      headerViewStyles={ingredients.length > 0 && styles.shortHeader}
      rightIconConfig={{ rightView: <PriceAndCalories {...totals} /> }}
    >
      <IngredientScrollBar
        bottomShadowVisible={isScrolled}
        selectedIngredients={ingredients}
        scrollToSection={scrollTo}
        setValues={setValues}
      />
      <ScrollView
        ref={scrollViewRef}
        bounces={false}
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        style={!data.special_requests?.length && styles.subdued}
        onScroll={({ nativeEvent }) => setScrolled(nativeEvent.contentOffset.y > 0)}
      >
        <IDPCustomizationContext value={context}>
          <FeaturedOptions options={data.featured_options ?? []} quantity={quantity} />
          {data.special_requests?.length ? (
            <SpecialOptions
              {...{ scroll, collapseRef, setInDrawerOffset }}
              options={data.special_requests}
              customize_drawer_setting={MenuItemCustomizeDrawerSetting.EXPANDED}
              isDefaultOpen
              hideBottomBorder
            />
          ) : (
            <View style={styles.end} />
          )}
        </IDPCustomizationContext>
      </ScrollView>
      <View style={[sectionStyles.topRule, styles.buttons]}>
        <Button type="outlined" style={styles.button} onPress={guarded(cancel)}>
          Cancel
        </Button>
        <Button
          type="primary"
          style={styles.button}
          onPress={guarded(() =>
            failingId === null ? params.completedCallBack(selection) : showFailingOption(failingId),
          )}
        >
          Done
        </Button>
      </View>
    </Screen>
  );
}

/**
 * `shortHeader` applies only while ingredients are selected; `subdued` and `end` only to a dish
 * without special requests.
 */
const styles = StyleSheet.create({
  shortHeader: { height: SHORT_HEADER, zIndex: 3 },
  subdued: { backgroundColor: Color.Surface.Subdued },
  end: { height: scale(53 - 24) },
  buttons: {
    height: scale(104),
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingTop: scale(17),
    paddingHorizontal: CommonStyles.padding,
  },
  button: { width: scale(150) },
});
