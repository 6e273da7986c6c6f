import { NutritionAllergensView } from '@/component/ItemPage';
import { call, type Operation } from '@/framework';
import { TolvikMenuItemWebService } from '@/service/api/TolvikMenuItemWebService';
import { withLoadingMask } from '@/service/loadingMask';
import { Navigation } from '@/service/Navigation';
import { onlyOnce } from '@/service/navigation/ModalOptions';
import { IDPEvent } from '../event/IDPEvent';
import { SODIUM_LIMIT } from '../rules/nutrition';
import { getNutritionRequestOptions } from '../rules/requests';
import type { ItemParams, ItemState, MenuItemDetail, SelectionNutritionRecord } from '../type';

const selectionTextOf = (state: ItemState) => JSON.stringify(getNutritionRequestOptions(state));

type LoadedNutrition = Pick<ItemState, 'nutritionSelectionStr'> & { nutritionData: SelectionNutritionRecord };

export function* loadNutrition(item: MenuItemDetail, state: ItemState): Operation<LoadedNutrition> {
  const request = { options: getNutritionRequestOptions(state) };
  const nutritionData = yield* withLoadingMask(
    call(() => TolvikMenuItemWebService.getMenuItemNutrition(item.id, request)),
  );
  return { nutritionData, nutritionSelectionStr: selectionTextOf(state) };
}

/** Figures that follow the selection take the place of the dish's own. */
export function withNutrition({ mealData }: ItemState, loaded: LoadedNutrition): Partial<ItemState> {
  const { any_option_mismatch, nutrition_fact, ingredient_desc } = loaded.nutritionData;
  if (any_option_mismatch) return { ...loaded, nutritionAllergensUpdateError: true };
  if (!mealData?.nutrition) return {};
  const known = nutrition_fact ?? mealData.nutrition.nutrition_fact;
  const facts = known && { ...mealData.nutrition.nutrition_fact, ...known, ingredient_desc };
  return {
    ...loaded,
    nutritionAllergensUpdateError: false,
    mealData: { ...mealData, nutrition: { ...mealData.nutrition, nutrition_fact: facts } },
  };
}

/** The panel must not show the figures of an earlier selection, also when the section has been closed since. */
export const needsNutritionLoad = (state: ItemState): boolean =>
  state.isNutritionOpened ||
  (state.nutritionData !== null && state.nutritionSelectionStr !== selectionTextOf(state));

/** Only the item page shows these notes in the panel. */
export const getNutritionNotes = ({ mealData, totalSodium }: ItemState) => ({
  showSodium: Boolean(mealData?.display_sodium) && (totalSodium ?? 0) > SODIUM_LIMIT,
  display_calories: Boolean(mealData?.display_calories && mealData.servings_per_dish),
  display_sodium: Boolean(mealData?.display_sodium && mealData.servings_per_dish),
});

/** Opens the dish's PDF, or else the panel with the loaded figures. */
export function openNutrition(
  state: ItemState & { routeParams: ItemParams | null },
  notes?: ReturnType<typeof getNutritionNotes>,
): void {
  const { mealData, routeParams, nutritionData, mealAllergens, featureAllergens, removableAllergens } = state;
  if (!mealData) return;
  const url = mealData.nutrition?.nutrition_facts_pdf_url;
  const logViewed = url ? IDPEvent.logIDPNutritionViewed : IDPEvent.logNutritionPanelViewed;
  logViewed({
    ...mealData,
    dining_option: routeParams?.diningOption,
    hdr_id: mealData.hdr_basic_info?.id ?? routeParams?.hdrID,
    hdr_name: mealData.hdr_basic_info?.name,
  });
  if (url) {
    Navigation.switch('NutritionAllergensWebView', { url });
  } else if (nutritionData) {
    const userAllergens = mealData.user_allergens;
    Navigation.modal(
      NutritionAllergensView,
      {
        nutritionData,
        allergenProps: { userAllergens, mealAllergens, featureAllergens, removableAllergens },
        nutritionAllergensUpdate: state.nutritionAllergensUpdate,
        isWarn: state.nutritionAllergensUpdateError,
        ...notes,
      },
      { fullScreen: true, ...onlyOnce('NutritionAllergensView') },
    );
  }
}
