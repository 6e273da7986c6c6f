/*
 * Turns the state and actions of one opened dish into props for the blocks that show it. The dish
 * data comes in through `state` and changes go out as dispatched actions, so the hook itself keeps
 * just two flags: whether adding or finishing was pressed. Both of those steps go through
 * `showFailingOption`, which scrolls to an open choice and stops the step. One `useIDPScroll`
 * result is shared by the blocks, so that they register their offsets with the same object that
 * later scrolls.
 */
import { useState } from 'react';
import { useDeviceEvent } from '@/component/useDeviceEvent';
import { useLater } from '@/component/useLater';
import { dispatch, getRootState, showLoading, useAction, useUnaryAction } from '@/framework';
import { getIngredients } from '../common/nutrition';
import { ADD_TO_CART } from '../constants';
import { CustomizationEvent } from '../event/CustomizationEvent';
import type { IDPActions } from '../index';
import { MealUtil } from '../rules/MealUtil';
import type { CustomizationDetailParams, ItemState } from '../type';
import { useIDPScroll } from './useIDPScroll';

type ItemActions = Pick<
  typeof IDPActions,
  | 'getNutritionData'
  | 'requiredMakeSelections'
  | 'sendSaveCustomizationEvent'
  | 'setCustomizationValues'
  | 'setNeedCustomizeBYOItem'
  | 'setValues'
  | 'toggleNutritionCollapse'
>;

type AutoScrollEvent = 'AUTO_SCROLL_CUSTOMIZATION_HOPUP' | 'AUTO_SCROLL_CUSTOMIZATION_IDP';

type SaveEvent = Parameters<typeof CustomizationEvent.saveCustomizationDetail>[0];

/** In ms: the layout settles, or the option editor slides away, before the screen scrolls. */
const SCROLL_DELAY = { nextOption: 400, afterBuilding: 300, afterEditor: 600 };

/** What the item page and the item sheet do alike: scrolling, checking the selection, and feeding their blocks. */
export function useItemScreen(state: ItemState, actions: ItemActions, autoScrollEvent: AutoScrollEvent) {
  const { mealData, selectedOptions, quantity, isBYOItem, needCustomizeBYOItem } = state;
  const later = useLater();
  const scrolling = useIDPScroll(state);
  const { scroll, scrollTo, scrollToMealSection, setNavOffset, setInDrawerOffset, collapseRef } = scrolling;
  const [isAddPressed, setAddPressed] = useState(false);
  const [isDonePressed, setDonePressed] = useState(false);
  const setValues = useUnaryAction(actions.setValues);
  const isPreset = mealData?.has_preset_customizations;

  // The screen listens under the name it was given, so a sheet and a page that pass different
  // names don't scroll on each other's events.
  useDeviceEvent(autoScrollEvent, (optionId) => later(SCROLL_DELAY.nextOption, () => scrollTo(optionId)));

  /** Scrolls to the first option that needs a choice; false when there is none. */
  const showFailingOption = (): boolean => {
    // `null` is the one answer that means nothing is missing, so the result is compared with
    // `null` and not tested for truth.
    const optionId = MealUtil.getFailingOptionId({ ...state, isPreset, isBYO: isBYOItem });
    if (optionId !== null) scrollTo(optionId);
    return optionId !== null;
  };

  /** Runs `add` unless a choice is missing or an add is under way. */
  const checkAndAdd = (add: () => void) => {
    // This check ends the attempt before `isAddPressed` is set. The flag sent along is true just
    // for a dish that is neither BYO nor preset; a dish that isn't loaded has no preset and counts
    // as such.
    if (MealUtil.validateSelectedOptionsRequires(state)) {
      dispatch(actions.requiredMakeSelections(!isBYOItem && !isPreset));
      return;
    }
    // Set before the options are checked, so the blocks get `isClickedBtn` even when the add is
    // then stopped.
    setAddPressed(true);
    // The scroll comes first, so a missing choice is shown even while another add is loading. With
    // nothing missing, a second press during that loading does nothing.
    if (!showFailingOption() && !showLoading(getRootState(), ADD_TO_CART)) add();
  };

  const finishBuilding = (event: Omit<SaveEvent, 'mealData' | 'newSelectedOptions' | 'quantity'>) => {
    const isFailing = showFailingOption();
    // Success puts the flag back to false, so a mark left by an earlier failed attempt goes away.
    setDonePressed(isFailing);
    if (isFailing || !mealData) return;
    // `event` is spread first, so the fields below win over it. Unless it brings an old selection,
    // the changes are counted against the dish's defaults.
    CustomizationEvent.saveCustomizationDetail({
      ...event,
      quantity,
      mealData,
      isBYODone: true,
      newSelectedOptions: selectedOptions,
    });
    dispatch(actions.setNeedCustomizeBYOItem(false));
    later(SCROLL_DELAY.afterBuilding, scrollToMealSection);
  };

  const editorCallbacks: Pick<CustomizationDetailParams, 'cancelCallBack' | 'completedCallBack'> = {
    // The selection is stored first; the scroll then waits until the editor has left the screen.
    completedCallBack: (selection) => {
      dispatch(actions.setCustomizationValues(selection));
      later(SCROLL_DELAY.afterEditor, scrollToMealSection);
    },
    cancelCallBack: (result) => dispatch(actions.sendSaveCustomizationEvent(result)),
  };

  const selection = { selectedOptions, quantity, isBYOItem };
  const { mealAllergens, featureAllergens, removableAllergens } = state;
  return {
    scrolling,
    checkAndAdd,
    finishBuilding,
    stripProps: { scrolling, selectedOptions, setValues },
    includedProps: {
      ...selection,
      ...editorCallbacks,
      valueItemNumbers: state.valueItemNumbers,
      itemSoldOut: state.itemSoldOut,
    },
    selectionProps: {
      ...selection,
      needCustomizeBYOItem,
      isClickedBtn: isAddPressed || isDonePressed,
      setValues,
      setNavOffset,
      setInDrawerOffset,
      scroll,
      collapseRef,
    },
    detailsProps: {
      ingredients: getIngredients(state),
      mealAllergens,
      featureAllergens,
      removableAllergens,
      scroll,
      isNutritionOpened: state.isNutritionOpened,
      nutritionAllergensUpdate: state.nutritionAllergensUpdate,
      showNutritionAllergens: useAction(actions.getNutritionData),
      toggleNutritionCollapse: useAction(actions.toggleNutritionCollapse),
    },
  };
}

export type ItemScreen = ReturnType<typeof useItemScreen>;
