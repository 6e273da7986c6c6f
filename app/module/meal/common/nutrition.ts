import { NutritionAllergensView } from '@/component/ItemPage';
import { requestDuring, type Visit } from '@/framework';
import { TolvikMenuItemWebService } from '@/service/api/TolvikMenuItemWebService';
import { withLoadingMask } from '@/service/loadingMask';
import { Navigation } from '@/service/Navigation';
import { onlyOnce } from '@/service/navigation/ModalOptions';
import type { Maybe } from '@/shared/format/Maybe';
import { IDPEvent } from '../event/IDPEvent';
import { SODIUM_LIMIT } from '../rules/nutrition';
import { getNutritionRequestOptions } from '../rules/requests';
import type { ItemParams, ItemState } from '../type';

interface ShownDish extends ItemState {
  /** The id by which the item page was opened. The record of a cart line may have another. */
  menuItemId?: string;
}

/** Returns the state's new fields; undefined once the visit is over, or when no dish is loaded. */
export function* loadNutrition(visit: Visit, state: ShownDish) {
  const { mealData: item, selectionStr } = state;
  if (!item) return undefined;
  const id = state.menuItemId || item.id;
  const request = { options: getNutritionRequestOptions(state) };
  const nutritionData = yield* withLoadingMask(
    requestDuring(visit, () => TolvikMenuItemWebService.getMenuItemNutrition(id, request)),
  );
  return (
    nutritionData && {
      nutritionData,
      nutritionSelectionStr: selectionStr,
      nutritionAllergensUpdateError: nutritionData.any_option_mismatch,
    }
  );
}

const isNutritionOutdated = (state: ItemState): boolean => state.nutritionSelectionStr !== state.selectionStr;

/** The open section follows the selection. */
export const showsOutdatedNutrition = (state: ItemState): boolean =>
  state.isNutritionOpened && isNutritionOutdated(state);

/** The panel must not show the figures of an earlier selection, also when the section has been closed since. */
export const needsNutritionLoad = (state: ItemState): boolean =>
  state.isNutritionOpened || (state.nutritionData !== null && isNutritionOutdated(state));

/** Undefined until the ingredients of the present selection are known: a wrong list could harm somebody with an allergy. */
export function getIngredients(state: ItemState): Maybe<string> {
  const { mealData, nutritionData } = state;
  if (isNutritionOutdated(state) || nutritionData?.any_option_mismatch) return null;
  return (nutritionData ?? mealData?.nutrition?.nutrition_fact)?.ingredient_desc;
}

/** Only the item page shows these notes in the panel. */
export const getNutritionNotes = ({ mealData, totalSodium }: ItemState) => ({
  showSodium: Boolean(mealData?.display_sodium) && (totalSodium ?? 0) > SODIUM_LIMIT,
  display_calories: Boolean(mealData?.display_calories && mealData.servings_per_dish),
  display_sodium: Boolean(mealData?.display_sodium && mealData.servings_per_dish),
});

/** Opens the dish's PDF, or else the panel with the loaded figures. */
export function openNutrition(
  state: ShownDish & { routeParams: ItemParams | null },
  notes?: ReturnType<typeof getNutritionNotes>,
): void {
  const { mealData, routeParams, nutritionData, mealAllergens, featureAllergens, removableAllergens } = state;
  if (!mealData) return;
  const url = mealData.nutrition?.nutrition_facts_pdf_url;
  const logViewed = url ? IDPEvent.logIDPNutritionViewed : IDPEvent.logNutritionPanelViewed;
  logViewed({
    ...mealData,
    id: state.menuItemId || mealData.id,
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
