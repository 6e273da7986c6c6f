/*
 * Derives the state of a dish's screen from a loaded dish and a selection. `withItem` settles
 * which selection applies to the dish and passes it to `withSelection`, which works out price,
 * nutrition totals, allergens and the comparison texts. Both return new fields that the caller has
 * to merge into the state. They read the state from before the change, where a null `mealData`
 * marks the first load.
 */
import {
  getAllergenFromOptionValue,
  getGlutenLabel,
  getMenuItemCaloriesAndSodium,
  GFTipsBannerUtil,
} from '../rules/nutrition';
import { getProperties, getTotalPrice } from '../rules/price';
import { checkIsBYOItem, hasSavedChoice, setSelectedOptions, sortOptionsFn } from '../rules/selection';
import { isInStock } from '../rules/stock';
import type { ItemState, MenuItemDetail, SavedSelectionMap, SelectedOptions } from '../type';

/**
 * Going back to this state makes the next load count as a first one, with a new baseline for the
 * selection.
 */
export const initialItemState: ItemState = {
  mealData: null,
  quantity: 1,
  price: 0,
  offsetY: 0,
  itemSoldOut: false,
  ossMinQty: null,
  selectedOptions: {},
  valueItemNumbers: {},
  isBYOItem: false,
  needCustomizeBYOItem: false,
  mealAllergens: [],
  featureAllergens: [],
  removableAllergens: [],
  displayGFOrGFOptName: undefined,
  showGFTipsBanner: false,
  totalCalories: null,
  totalSodium: null,
  selectionStr: '',
  defaultSelectedOptionsStr: '',
  nutritionAllergensUpdate: false,
  nutritionAllergensUpdateError: false,
  isNutritionOpened: false,
  nutritionData: null,
  nutritionSelectionStr: '',
};

/** Preset and build-your-own dishes are changed on a page of their own. */
export const hasOptionEditor = ({ mealData }: Pick<ItemState, 'mealData'>): boolean =>
  Boolean(mealData?.has_preset_customizations || mealData?.is_byo_menu_item);

/** Equal for two selections that come to the same nutrition. */
function toComparableText(selection: SelectedOptions): string {
  // Sorted, so that the order in which values were picked doesn't count. `flatMap` has made a new
  // array, so sorting in place leaves the selection as it was.
  const units = getProperties(selection).flatMap(({ values }) => values);
  return JSON.stringify(units.sort(sortOptionsFn));
}

/** The selection, and every field that follows from it. */
export function withSelection(state: ItemState, item: MenuItemDetail, selectedOptions: SelectedOptions) {
  // `state` must not hold the new dish yet; with `mealData` already merged, the baseline below
  // would never be taken.
  const isFirstLoad = state.mealData === null;
  const selectionStr = toComparableText(selectedOptions);
  // The first load's selection stays the baseline. Later ones are compared with it, so returning
  // to it sets `nutritionAllergensUpdate` back to false.
  const defaultSelectedOptionsStr = isFirstLoad ? selectionStr : state.defaultSelectedOptionsStr;
  const allergens = getAllergenFromOptionValue(selectedOptions);
  const label = getGlutenLabel(item, allergens);
  // Null or undefined keeps the banner as it is; false hides it.
  const showsBanner = GFTipsBannerUtil.returnShowGFTipsBanner(isFirstLoad, state.displayGFOrGFOptName, label);
  return {
    selectedOptions,
    price: getTotalPrice(item.base_price, selectedOptions),
    ...getMenuItemCaloriesAndSodium({
      ...item,
      selectedOptions,
      baseValue: item.nutrition?.nutrition_fact_value,
    }),
    ...allergens,
    displayGFOrGFOptName: label,
    showGFTipsBanner: showsBanner ?? state.showGFTipsBanner,
    selectionStr,
    defaultSelectedOptionsStr,
    nutritionAllergensUpdate: selectionStr !== defaultSelectedOptionsStr,
  };
}

export interface ItemLoad {
  /** The customer's selection stays. */
  isRefresh?: boolean;
  /** The dish comes from a line of the cart. */
  isModifyCart?: boolean;
}

type Saved = SavedSelectionMap | null | undefined;

/** The loaded dish, and every field that follows from it. */
export function withItem(state: ItemState, item: MenuItemDetail, saved: Saved, load: ItemLoad = {}) {
  const { isBYOItem, customizeBYOItem } = checkIsBYOItem({
    ...load,
    response: item,
    needCustomizeBYOItem: state.needCustomizeBYOItem,
    hasSelectedOptions: !hasSavedChoice(saved),
  });
  // Has to follow the build-your-own check, whose flags decide `showSoldOut`: true for a preset
  // dish, and for a build-your-own dish that needn't be customized.
  const { selectedResult, valueItemNumbers, gotosOpenSpecialRequestsDrawer } = setSelectedOptions({
    ...load,
    featured_options: item.featured_options,
    special_requests: item.special_requests,
    selectedOption: state.selectedOptions,
    gotosSelectedOptions: saved,
    isBYO: isBYOItem,
    isPreset: item.has_preset_customizations,
    showSoldOut: item.has_preset_customizations || (isBYOItem && !customizeBYOItem),
  });
  const selection = withSelection(state, item, selectedResult);
  const isFirstLoad = state.mealData === null;
  // A cart line or a saved choice can start the dish away from its default selection, and the
  // dish's own nutrition can't then be taken as matching.
  const isDefault = !load.isModifyCart && !hasSavedChoice(saved);
  // After the first load `nutritionSelectionStr` is left out, so merging keeps the selection for
  // which figures were last loaded.
  const fields = {
    mealData: item,
    mealAllergens: item.allergens ?? [],
    itemSoldOut: !isInStock(item),
    isBYOItem,
    needCustomizeBYOItem: customizeBYOItem,
    valueItemNumbers,
    ...selection,
    // The dish's own nutrition is that of its default selection.
    ...(isFirstLoad && { nutritionSelectionStr: isDefault ? selection.selectionStr : '' }),
  };
  return { fields, gotosOpenSpecialRequestsDrawer };
}

/** The option editor works on a copy of the dish, whose stock and prices may have changed since. */
export function withCurrentValues(state: ItemState, edited: SelectedOptions): SelectedOptions {
  if (!state.mealData) return edited;
  // Replays a refresh with the edited selection in place of the state's own and keeps only the
  // resulting selection; the other fields are dropped.
  const { fields } = withItem({ ...state, selectedOptions: edited }, state.mealData, null, {
    isRefresh: true,
  });
  return fields.selectedOptions;
}
