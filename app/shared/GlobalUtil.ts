import { BrandCategoryType, ScheduleTypeView, TolvikRestaurantBrandCategoryView } from './vocabulary';

type Category = TolvikRestaurantBrandCategoryView | null | undefined;

export const GlobalUtil = {
  /** A partner restaurant of the local marketplace. */
  checkIsMP: (category: Category): boolean => category === TolvikRestaurantBrandCategoryView.TOLVIK_LOCAL,

  /** The meal-kit line. */
  checkIsYK: (category: Category): boolean => category === TolvikRestaurantBrandCategoryView.YARROWBY,

  /** A restaurant of one of our own kitchens. */
  checkIsTolvikHDR: (category: Category): boolean =>
    category === TolvikRestaurantBrandCategoryView.TOLVIK_HDR,

  /** The brand as analytics events name it. */
  formatBandCategory(category: Category): BrandCategoryType {
    if (GlobalUtil.checkIsMP(category)) return BrandCategoryType.TOLVIK_LOCAL;
    return GlobalUtil.checkIsYK(category) ? BrandCategoryType.YARROWBY : BrandCategoryType.TOLVIK_HDR;
  },

  getYKDiningOption: (schedule: ScheduleTypeView | null | undefined): 'Subscription' | 'OTP' =>
    schedule === ScheduleTypeView.SUBSCRIPTION ? 'Subscription' : 'OTP',
};
