import { getItemList } from '@/module/restaurantDetail/menuRows';
import type { TolvikCategoryViewV2 } from '@/module/restaurantDetail/type';
import { registerFonts } from '@/platform/browser/fonts.web';

declare global {
  var timeMenuRows: (categories: TolvikCategoryViewV2[]) => Promise<number>;
}

registerFonts();

/** How long one build of a menu's rows takes, text measuring included, in ms. */
globalThis.timeMenuRows = async (categories) => {
  const start = performance.now();
  await getItemList({ categories, restaurantInfo: null, fromYourSearchCategory: null });
  return performance.now() - start;
};
