import { getIDPSource } from '../sources';
import * as nutrition from './nutrition';
import * as pairing from './pairing';
import * as price from './price';
import * as requests from './requests';
import * as selection from './selection';
import * as stock from './stock';
import * as validation from './validation';

/** The rules of a dish, for every feature that shows one. They never change what they are given. */
export const MealUtil = {
  setSelectedOptions: selection.setSelectedOptions,
  getSelectedOptionsByDishPairing: selection.getSelectedOptionsByDishPairing,
  returnOptionSelectedObject: selection.returnOptionSelectedObject,
  checkIsFeatureOption: selection.checkIsFeatureOption,
  checkIsBYOItem: selection.checkIsBYOItem,
  setValues: selection.setValues,
  getSelectedValueIds: selection.getSelectedValueIds,
  getSelectedIngredients: selection.getSelectedIngredients,
  getSelectedValuesInOrder: selection.getSelectedValuesInOrder,
  compareDefaultSelectedOptions: selection.compareDefaultSelectedOptions,

  validateSelectedOptions: validation.validateSelectedOptions,
  validateSelectedOptionsRequires: validation.validateSelectedOptionsRequires,
  getFailingOptionId: validation.getFailingOptionId,
  getSelectionHint: validation.getSelectionHint,

  getPaidValueMap: price.getPaidValueMap,
  getShowPrice: price.getShowPrice,
  getPriceAndCalories: price.getPriceAndCalories,

  getMenuItemCaloriesAndSodium: nutrition.getMenuItemCaloriesAndSodium,
  showCalUI: nutrition.showCalUI,
  showCalInHeader: nutrition.showCalInHeader,
  checkSelectedAllergens: nutrition.checkSelectedAllergens,

  isItemSoldOut: stock.isItemSoldOut,
  isOutOfStock: stock.isOutOfStock,
  getAllSelectedValuesWithoutSoldOut: stock.getAllSelectedValuesWithoutSoldOut,
  getIngredientsOOS: stock.getIngredientsOOS,
  getIngredientOOSIds: stock.getIngredientOOSIds,
  getIngredientOOSIdsString: stock.getIngredientOOSIdsString,

  getAddToCartOptions: requests.getAddToCartOptions,
  getNutritionRequestOptions: requests.getNutritionRequestOptions,

  getDishItemCustomerData: pairing.getDishItemCustomerData,
  getDishCustomerData: pairing.getDishCustomerData,
  updateDishItemData: pairing.updateDishItemData,
  getDishPrice: pairing.getDishPrice,
  getDishMinQty: pairing.getDishMinQty,
  getAddToCartDish: pairing.getAddToCartDish,
  transformDishData: pairing.transformDishData,
  getPairedOptionValues: pairing.getPairedOptionValues,
  checkDishPairingsInventory: pairing.checkDishPairingsInventory,
  isChoicesInventoryIssue: pairing.isChoicesInventoryIssue,

  getIDPSource,
};
