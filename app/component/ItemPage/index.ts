/** What the pages of dishes, bundles, Local items and meal kits share. */
export { AddToCartBanner } from './AddToCartBanner';
export { addToCartCheckIsSchedule } from './addToCartCheckIsSchedule';
export { AddToCartCheckScheduleHopUp } from './AddToCartCheckScheduleHopUp';
export { AgeLimitIcon, AlcoholBanner } from './AlcoholBanner';
export { ClearSelectionsPill, PILL_SPACE } from './ClearSelectionsPill';
export { ExploreFullMenu } from './ExploreFullMenu';
export { IDPCarousel } from './IDPCarousel';
export { LinkRow, sectionStyles } from './LinkRow';
export { getHeaderSpacer, MealHeader, PriceAndCalories } from './MealHeader';
export { type AllergenLists, AllergensItem, AllergensSvg, AllergensView } from './nutrition/AllergensView';
export { IngredientsView, NutritionAllergensView } from './nutrition/NutritionAllergensView';
export { getCaloriesDisclaimer, NutritionInfoView } from './nutrition/NutritionInfoView';
export { NutritionSectionView, NutritionTitle } from './nutrition/NutritionSectionView';
export { ImageSkeleton } from './skeleton/ImageSkeleton';
export {
  BlankView,
  SkeletonBlankLine,
  SkeletonCanvas,
  SkeletonGaps,
  SkeletonGrayBlock,
  SkeletonLine,
} from './skeleton/mask';
export { IDPFullSkeleton, IDPHopUpSkeleton, IDPSectionSkeleton } from './skeleton/pageSkeletons';
export { MEDIA_HEIGHT, useHeaderFade } from './useHeaderFade';
