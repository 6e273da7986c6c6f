/*
 * Takes a meal kit order through checkout: load it, choose time and payment, check, then place the
 * order. Time and payment are saved by their own calls that resolve to nothing, so reload with get
 * to show their effect. The checks are separate requests and placeOrder doesn't run them itself,
 * so the caller decides the sequence.
 */
import type { DateOnly, YKDeliveryTimeSlotRecord } from '@/module/mealKit/common/type';
import type {
  YKCheckoutCheckRecord,
  YKCheckoutRecord,
  YKOrderInProgressRequest,
  YKPlaceOrderCheckRecord,
  YKPlaceOrderCheckRequest,
  YKPlaceOrderRequest,
  YKPlaceOrderResponse,
} from '@/module/mealKit/order/type';
import { NetworkService } from '../NetworkService';
import type { ChosenPaymentRequest } from './records/payment';

/** All null for the standard delivery time. */
export interface YKDeliveryTimeRequest {
  /**
   * The three fields are sent together; since null is meaningful, the keys must be present even
   * for the standard time.
   */
  time_slot_id: string | null;
  start_time: string | null;
  end_time: string | null;
}

export class TolvikYarrowbyCheckoutWebService {
  static get(request: YKOrderInProgressRequest): Promise<YKCheckoutRecord> {
    return NetworkService.ajax('GET', '/yarrowby/checkout', {}, request);
  }

  /**
   * Looks at the checkout as a whole with just today's date, while checkPlaceOrder takes a request
   * of its own for the order about to be placed.
   */
  static check(request: { current_date: DateOnly }): Promise<YKCheckoutCheckRecord> {
    return NetworkService.ajax('PUT', '/yarrowby/checkout/check', {}, request);
  }

  static updateDeliveryTime(request: YKDeliveryTimeRequest): Promise<void> {
    return NetworkService.ajax('PUT', '/yarrowby/checkout/delivery-time', {}, request);
  }

  static listDeliveryTimeSlot(): Promise<{ delivery_time_slots: YKDeliveryTimeSlotRecord[] }> {
    return NetworkService.ajax('GET', '/yarrowby/checkout/delivery-time-slot/list', {}, null);
  }

  /**
   * Creates an order by POST, so don't repeat it blindly after a failure: a lost response doesn't
   * prove that no order was made.
   */
  static placeOrder(request: YKPlaceOrderRequest): Promise<YKPlaceOrderResponse> {
    return NetworkService.ajax('POST', '/yarrowby/checkout/order', {}, request);
  }

  static checkPlaceOrder(request: YKPlaceOrderCheckRequest): Promise<YKPlaceOrderCheckRecord> {
    return NetworkService.ajax('PUT', '/yarrowby/checkout/order/check', {}, request);
  }

  static updatePayment(request: ChosenPaymentRequest): Promise<void> {
    return NetworkService.ajax('PUT', '/yarrowby/checkout/payment', {}, request);
  }
}
