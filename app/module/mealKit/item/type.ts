import type { RDPCategoryEventInfo, RDPItemEventInfo } from '@/module/meal/type';
import type { ImageRecord } from '@/service/api/records/dish';
import type { TolvikYarrowbyCartProgramView } from '@/shared/vocabulary';
import type { YKIDPPageSource } from '../common/sources';
import type {
  DateOnly,
  YKPeriodItemRecord,
  YKPreparationStep,
  YKProductDetailRecord,
  YKProductVariantRecord,
} from '../common/type';
import type { YKCartItemRecord } from '../order/type';

/** An ordered item that isn't rated yet. */
export interface RatingBannerData {
  itemId: string;
  orderId: string;
}

export interface YKIDPRouteParams {
  /** The product. */
  id: string;
  cycle_id: string;
  cartProgram?: TolvikYarrowbyCartProgramView | null;
  pageSource: YKIDPPageSource;
  /** The page shows a subscriber's prices and writes to the subscriber's week. */
  isSS: boolean;
  /** The page only shows the item. */
  isBrowser?: boolean;
  deliveryDate: DateOnly | null;
  /** The cart line that the page changes. */
  cartItem?: YKCartItemRecord;
  /** The line of a subscriber's week that the page changes. */
  periodItem?: YKPeriodItemRecord;
  ratingBannerData?: RatingBannerData;
  rdpItemEventInfo?: RDPItemEventInfo;
  rdpCategoryEventInfo?: RDPCategoryEventInfo & { category_run_id: null };
}

export interface YKIDPState {
  response: YKProductDetailRecord | null;
  routeParams: YKIDPRouteParams | null;
  quantity: number;
  servingsSize: number | null;
  activeItem: YKProductVariantRecord | null;
}

/** The state once the product is loaded and has a variant. */
export interface ItemChoice extends YKIDPState {
  response: YKProductDetailRecord;
  routeParams: YKIDPRouteParams;
  activeItem: YKProductVariantRecord;
}

export interface YKIDPRecipeParams {
  title: string;
  prepareSteps: readonly YKPreparationStep[];
}

export interface YKIDPNutritionParams {
  nutritionImage: ImageRecord;
}
