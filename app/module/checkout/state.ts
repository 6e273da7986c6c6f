import type { PaymentPair } from '@/service/api/records/payment';
import type { TipTypeV2View } from '@/shared/vocabulary';
import type { CheckoutDataRecord, ScheduleTimeSlotsRecord } from './type';

export interface CheckoutState extends PaymentPair {
  checkoutData: CheckoutDataRecord | null;
  /** As the backend has formatted it; empty while a custom tip is still to be typed. */
  tip: string | null;
  tip_type: TipTypeV2View | null;
  tip_type_value: number | null;
  /** Both are true until the first summary of the visit has arrived. */
  loading: boolean;
  networkRefresh: boolean;
  /** Read only while there is no summary to show. */
  hasLoadFailed: boolean;
  /** The page has the focus. */
  isRefreshCheckout: boolean;
  isSupportNativePay: boolean;
  /** The order is being checked or placed. */
  checkLoading: boolean;
  isShowOrderReviewPage: boolean;
  timeSlotsData: ScheduleTimeSlotsRecord | null;
}

export const initialState: CheckoutState = {
  checkoutData: null,
  credit_card: null,
  payment_method: null,
  tip: null,
  tip_type: null,
  tip_type_value: null,
  loading: true,
  networkRefresh: true,
  isRefreshCheckout: false,
  isSupportNativePay: false,
  hasLoadFailed: false,
  checkLoading: false,
  isShowOrderReviewPage: false,
  timeSlotsData: null,
};
