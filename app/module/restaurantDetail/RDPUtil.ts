import { checkCategorySodium, getCartItemCount, getCartItemQty, getCartItemSodium } from './cartLines';
import { formatRDPViewedClickSource, formatRDPViewedPageSource } from './events/sources';
import { getCategoryItemIngredientOOSIds, getDietaryCount } from './menuEntry';
import { getCloseBannerText, isTolvikSpotRestaurantAvailable } from './restaurantStatus';

/** The page's rules that other menus use too. */
export const RDPUtil = {
  checkCategorySodium,
  formatRDPViewedClickSource,
  formatRDPViewedPageSource,
  getCartItemCount,
  getCartItemQty,
  getCartItemSodium,
  getCategoryItemIngredientOOSIds,
  getCloseBannerText,
  getDietaryCount,
  isTolvikSpotRestaurantAvailable,
};
