import { TolvikRestaurantBrandCategoryView } from './restaurant';

/** What analytics events and price summaries call a brand category. */
export const BrandCategoryType = {
  TOLVIK: 'Tolvik MRC',
  TOLVIK_HDR: 'Tolvik HDR',
  TOLVIK_MARKET: 'Tolvik Market',
  TOLVIK_LOCAL: 'Tolvik Local',
  MARKETPLACE: 'Delivery',
  TOLVIK_MIXED: 'Tolvik Mixed',
  YARROWBY: 'Yarrowby',
} as const;
export type BrandCategoryType = (typeof BrandCategoryType)[keyof typeof BrandCategoryType];

/** Keyed by the text, not by the name. A mixed list has no category of its own and counts as our own kitchens. */
export const BrandCategoryTypeToBrandCategoryView = {
  [BrandCategoryType.YARROWBY]: TolvikRestaurantBrandCategoryView.YARROWBY,
  [BrandCategoryType.TOLVIK]: TolvikRestaurantBrandCategoryView.TOLVIK_MRC,
  [BrandCategoryType.TOLVIK_HDR]: TolvikRestaurantBrandCategoryView.TOLVIK_HDR,
  [BrandCategoryType.TOLVIK_LOCAL]: TolvikRestaurantBrandCategoryView.TOLVIK_LOCAL,
  [BrandCategoryType.TOLVIK_MARKET]: TolvikRestaurantBrandCategoryView.TOLVIK_MARKET,
  [BrandCategoryType.TOLVIK_MIXED]: TolvikRestaurantBrandCategoryView.TOLVIK_HDR,
  [BrandCategoryType.MARKETPLACE]: TolvikRestaurantBrandCategoryView.PELLAN,
} as const satisfies Record<BrandCategoryType, TolvikRestaurantBrandCategoryView>;
