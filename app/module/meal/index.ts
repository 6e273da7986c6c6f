/*
 * Gives importers one entry to the meal module, so that they needn't know its folders, and creates
 * the action sets for two names, 'meal' and 'mealHopUp'. Two navigation helpers are renamed on the
 * way out: `closeSheet`, for example, becomes `closeMealSheet`.
 */
import { actionsOf } from '@/framework';

export {
  CART_CONFLICT_CODES,
  handleCartConflict,
  readCartDiningOption,
  showLateCartError,
} from './common/errors';
export { RefreshTimer } from './common/RefreshTimer';
export { ADD_TO_CART, CLEARING_CART, GET_BDP_NUTRITION, initRestaurantNameView } from './constants';
export { IDPEvent } from './event/IDPEvent';
export { missingIngredientAttributes } from './event/missingIngredientAttributes';
export {
  isFromYourSearch,
  orderAttributes,
  orderedDishAttributes,
  rankingAttributes,
  searchRankings,
  statusAttribute,
} from './event/attributes';
export { showNoLongerOfferedSheet } from './page/sheets';
export { formatCartResponse, toItemOptionSelection } from './rules/requests';
export {
  closeSheet as closeMealSheet,
  goToCart,
  isSheetOnTop as isMealSheetOnTop,
} from './common/navigation';
export { getActiveDiningOption, refreshMenuBelow, reportRestaurantStatus } from './common/restaurantPage';
export { getPaidAmount, splitFreeUnits, sum } from './rules/price';
export { SODIUM_LIMIT } from './rules/nutrition';
export { BundleUtil } from './rules/BundleUtil';
export { MealUtil } from './rules/MealUtil';
export { InventoryErrorType, InventoryUtil, ItemStockUtil, lowestLimit } from './rules/stock';
export {
  AddToCard$PageSource,
  IDPSource,
  IDPViewed$ClickSource,
  IDPViewed$PageSource,
  MealHopUpSource,
} from './sources';

/**
 * The tests dispatch these actions and read the outcome from `app.meal` in the root state, the
 * same key as the string here; `app.mealHopUp` likewise matches the set below.
 */
export const IDPActions = actionsOf('meal');
export const mealHopUpActions = actionsOf('mealHopUp');
