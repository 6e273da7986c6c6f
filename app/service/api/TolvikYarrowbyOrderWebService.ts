/*
 * Reads meal kit orders: one in detail, its tracking, and lists of active, past and unrated ones.
 * The lists share YKOrderRowRecord, so one row component can show them.
 */
import type { YKOrderDetailRecord, YKTrackingRecord } from '@/module/mealKit/order/type';
import type { OrderPageRecord, OrderPageRequest, YKOrderRowRecord } from '@/module/order/history/type';
import { NetworkService } from '../NetworkService';

export class TolvikYarrowbyOrderWebService {
  static get(orderId: string): Promise<YKOrderDetailRecord> {
    return NetworkService.ajax('GET', '/yarrowby/order/:orderId', { orderId }, null);
  }

  /**
   * The list can be missing or null, so an order without tracking data needs a default before
   * mapping.
   */
  static listTracking(orderId: string): Promise<{ tracking_list?: YKTrackingRecord[] | null }> {
    return NetworkService.ajax('GET', '/yarrowby/order/:orderId/tracking-list', { orderId }, null);
  }

  static listActive(): Promise<{ orders: YKOrderRowRecord[] }> {
    return NetworkService.ajax('GET', '/yarrowby/order/active', {}, null);
  }

  /**
   * The paged list; it reuses OrderPageRequest from the order history, with a different row type
   * in the page.
   */
  static searchOtherOrder(request: OrderPageRequest): Promise<OrderPageRecord<YKOrderRowRecord>> {
    return NetworkService.ajax('GET', '/yarrowby/order/other', {}, request);
  }

  static listRatingRequired(): Promise<{ orders: YKOrderRowRecord[] }> {
    return NetworkService.ajax('GET', '/yarrowby/order/rating-required', {}, null);
  }
}
