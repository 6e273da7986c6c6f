import { GlobalUtil } from '@/shared/GlobalUtil';
import { BrandCategoryType, type TolvikRestaurantBrandCategoryView } from '@/shared/vocabulary';

/** Which kinds of restaurants a list holds. */
export interface BrandMix {
  /** Restaurants whose dishes can go into one order. */
  signatureCount: number;
  hasLocalRestaurants: boolean;
  brandCategory: BrandCategoryType | null;
  /** The list has both local and other restaurants. */
  rlpShowBrandCategoryToggle: boolean;
}

function brandCategoryOf(hasSignature: boolean, hasLocal: boolean): BrandCategoryType | null {
  if (hasSignature) {
    return hasLocal ? BrandCategoryType.TOLVIK_MIXED : BrandCategoryType.TOLVIK_HDR;
  }
  return hasLocal ? BrandCategoryType.TOLVIK_LOCAL : null;
}

/** Pass the restaurants without the coming-soon ones. */
export function getBrandMix(
  restaurants: readonly { brand_category: TolvikRestaurantBrandCategoryView }[],
): BrandMix {
  const categories = restaurants.map(({ brand_category }) => brand_category);
  const signatureCount = categories.filter(GlobalUtil.checkIsTolvikHDR).length;
  const hasLocalRestaurants = categories.some(GlobalUtil.checkIsMP);
  return {
    signatureCount,
    hasLocalRestaurants,
    brandCategory: brandCategoryOf(signatureCount > 0, hasLocalRestaurants),
    rlpShowBrandCategoryToggle: hasLocalRestaurants && !categories.every(GlobalUtil.checkIsMP),
  };
}
