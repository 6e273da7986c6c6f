/*
 * Lays out what follows a dish's options and scrolls to the preparation steps on request.
 * Positions inside the block are taken relative to its top, so that top is added before a request
 * goes on to the parent's `scroll`. In the condensed form a link takes the place of nutrition and
 * legal text. In the full form the dish's data decides between a PDF row, folding facts, a notice
 * or silence.
 */
import { memo, useEffect, useRef, useState } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { testID, Text, WebView } from '@/component';
import { AllergensView, NutritionSectionView, sectionStyles } from '@/component/ItemPage';
import { PositionedView } from '@/platform/view/PositionedView';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import type { Maybe } from '@/shared/format/Maybe';
import { guarded } from '@/shared/PreventDoublePress';
import { PromptConfig } from '@/shared/PromptConfig';
import { scale } from '@/shared/scale';
import type { DishPairing, ItemParams, ItemState, MenuItemDetail } from '../../type';
import { Disclaimer } from '../info/notices';
import { Instructions } from './Instructions';
import { NutritionCollapse } from './NutritionCollapse';
import { RecommendPairings } from './RecommendPairings';

interface OtherDetailsProps extends Pick<
  ItemState,
  | 'featureAllergens'
  | 'isNutritionOpened'
  | 'mealAllergens'
  | 'nutritionAllergensUpdate'
  | 'removableAllergens'
> {
  mealData: MenuItemDetail;
  routeParams: ItemParams | null;
  dishPairing?: DishPairing | null;
  /** Those of the dish as it is chosen; left out while they aren't known. */
  ingredients: Maybe<string>;
  /** Otherwise the block ends in a link that calls `showDetails`. */
  showFullDetail: boolean;
  showDetails?: () => void;
  /** Asks to open the instructions and scroll there; `closeScrollToInstruction` takes the request back. */
  showInstruction?: boolean;
  closeScrollToInstruction?: () => void;
  showNutritionAllergens: () => void;
  toggleNutritionCollapse: () => void;
  scroll: (y: number) => void;
}

const INSTRUCTION_SCROLL_DELAY = 500;

/**
 * HTML in a web view doesn't inherit the app's text styles, so font, size and colour are passed in
 * as CSS, with the sizes scaled like the rest of the page.
 */
const LEGAL_STYLES = `<style>
  * { font-family: BasisGrotesqueProRegular; font-size: ${scale(12)}px; line-height: ${scale(18)}px; color: ${Color.Text.Subdued}; }
  a { font-family: BasisGrotesqueProBold; }
</style>`;

/**
 * Both null and an empty text render nothing, so no rule is left standing without text.
 */
const CaloriesAndLegal = ({
  legal_disclaimer,
  hideTopDivider,
}: {
  legal_disclaimer: string | null;
  hideTopDivider: boolean;
}) =>
  !!legal_disclaimer && (
    <View style={[sectionStyles.header, !hideTopDivider && sectionStyles.topRule]}>
      <WebView html={legal_disclaimer} H5Styles={LEGAL_STYLES} />
    </View>
  );

const allergenListsOf = ({
  mealData,
  mealAllergens,
  featureAllergens,
  removableAllergens,
}: OtherDetailsProps) => ({
  userAllergens: mealData.user_allergens,
  mealAllergens,
  featureAllergens,
  removableAllergens,
});

/**
 * A PDF takes precedence over the folding facts, and both lead to `showNutritionAllergens`. With
 * neither, nothing is shown, even if the data is marked as available.
 */
function NutritionEntry(props: OtherDetailsProps) {
  const { mealData, routeParams, nutritionAllergensUpdate, showNutritionAllergens, scroll } = props;
  if (mealData.nutrition?.nutrition_facts_pdf_url) {
    return (
      <TouchableOpacity
        {...testID('nutrition_on_meal_detail_page')}
        accessibilityRole="button"
        activeOpacity={0.7}
        onPress={guarded(showNutritionAllergens)}
      >
        <NutritionSectionView nutritionAllergensUpdate={nutritionAllergensUpdate} />
      </TouchableOpacity>
    );
  }
  return mealData.nutrition?.nutrition_fact ? (
    <NutritionCollapse
      {...{ mealData, nutritionAllergensUpdate, scroll }}
      ingredients={props.ingredients}
      allergenProps={allergenListsOf(props)}
      hdrId={routeParams?.hdrID}
      diningOption={routeParams?.diningOption}
      isOpen={props.isNutritionOpened}
      toggle={props.toggleNutritionCollapse}
      gotoNutritionAndAllergens={showNutritionAllergens}
    />
  ) : null;
}

function NutritionAndLegal(props: OtherDetailsProps) {
  const { nutrition, disclaimer_banner, legal_disclaimer, instructions } = props.mealData;
  const isAvailable = !!nutrition?.nutrition_data_available;
  // Silence needs an explicit wish from the dish. With `nutrition` null, both flags are false and
  // the notice appears; only when the hide flag is set as well as the data missing does the block
  // stay quiet.
  const isSilent = !isAvailable && !!nutrition?.hide_nutrition_data_not_available_message;
  return (
    <>
      {isAvailable && <NutritionEntry {...props} />}
      {isAvailable && <Disclaimer showRaw disclaimer_banner={disclaimer_banner} />}
      {!isAvailable && !isSilent && (
        <Text style={[sectionStyles.header, styles.noData]}>{PromptConfig.NUTRITION_NOT_AVAILABLE}</Text>
      )}
      <CaloriesAndLegal
        legal_disclaimer={legal_disclaimer}
        hideTopDivider={isSilent && !!(instructions || props.dishPairing)}
      />
    </>
  );
}

/** What follows the options: allergens, instructions, pairings, nutrition and the small print. */
export const OtherDetails = memo(function OtherDetails(props: OtherDetailsProps) {
  const { mealData, scroll, closeScrollToInstruction } = props;
  // For an `is_byo_menu_item` dish the request is ignored: the list isn't opened by it and no
  // scroll is scheduled.
  const showInstruction = !!props.showInstruction && !mealData.is_byo_menu_item;
  // Both positions are refs, so a moved layout doesn't cause a render. Only the fact that the
  // block has been laid out is state, because the effect below has to wait for it.
  const top = useRef(0);
  const instructionsTop = useRef(0);
  const [isLaidOut, setLaidOut] = useState(false);
  // With the block at 900 and a section at 120 inside it, the parent is asked for 1020.
  const scrollInside = (y: number) => scroll(top.current + y);

  // Starts only when a request is there and the block's top is known. The positions are read when
  // the timer fires, not when it is set, so shifts during the 500 ms are included. Scrolling comes
  // before the request is taken back. The cleanup cancels a pending scroll on unmount or when a
  // dependency changes.
  useEffect(() => {
    if (!showInstruction || !isLaidOut) return undefined;
    const timer = setTimeout(() => {
      scroll(top.current + instructionsTop.current);
      closeScrollToInstruction?.();
    }, INSTRUCTION_SCROLL_DELAY);
    return () => clearTimeout(timer);
  }, [showInstruction, isLaidOut, scroll, closeScrollToInstruction]);

  // Later layouts just refresh the ref; setting the flag to true again changes nothing.
  const keepTop = (y: number) => {
    top.current = y;
    setLaidOut(true);
  };

  // The empty `PositionedView` is a marker: its position is where the instructions begin, below
  // allergens of any height. `NutritionAndLegal` gets `scrollInside` after the spread, so that it
  // replaces the parent's `scroll`; otherwise its sections would scroll too high by the block's
  // top.
  return (
    <PositionedView style={[sectionStyles.topRule, styles.block]} onPosition={keepTop}>
      {mealData.nutrition?.nutrition_data_available && <AllergensView {...allergenListsOf(props)} isBlack />}
      <PositionedView onPosition={(y) => (instructionsTop.current = y)} />
      <Instructions
        instructions={mealData.instructions}
        instructions_pdf_url={mealData.instructions_pdf_url}
        showInstruction={showInstruction}
        scroll={scrollInside}
      />
      {props.dishPairing && <RecommendPairings />}
      {props.showFullDetail ? (
        <NutritionAndLegal {...props} scroll={scrollInside} />
      ) : (
        <TouchableOpacity
          {...testID('full_details_link_on_meal_popup')}
          accessibilityRole="button"
          style={sectionStyles.header}
          onPress={guarded(() => props.showDetails?.())}
        >
          <Text style={FontStyle.InteractiveSmallInline}>Full details</Text>
        </TouchableOpacity>
      )}
    </PositionedView>
  );
});

const styles = StyleSheet.create({
  block: { backgroundColor: Color.Background.Default },
  noData: { ...FontStyle.ParagraphXSmall, color: Color.Text.Subdued },
});
