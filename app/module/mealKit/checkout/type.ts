/*
 * Describes the checkout module's state, its load options and the value for delivery without a
 * slot.
 */
import type { DateOnly, YKDeliveryDateRecord, YKDeliveryTimeSlotRecord } from '../common/type';
import type { YKCheckoutRecord } from '../order/type';

export interface YKCheckoutState {
  /**
   * The page shows an empty screen while this is null.
   */
  data: YKCheckoutRecord | null;
  deliveryDateList: YKDeliveryDateRecord[];
  timeSlotList: YKDeliveryTimeSlotRecord[];
  /** The order is being checked or placed. */
  checkLoading: boolean;
}

export interface YKCheckoutLoadOptions {
  firstEnter?: boolean;
  hideLoading?: boolean;
  sendPromoEvent?: boolean;
  /** Called after a successful load. */
  callback?: () => void;
}

export interface DeliveryDateListParams {
  defaultDate: DateOnly | null;
}

/**
 * Sent as a time slot update whose three fields are null, which takes the order back to standard
 * delivery.
 */
export const STANDARD_DELIVERY = { time_slot_id: null, start_time: null, end_time: null } as const;
