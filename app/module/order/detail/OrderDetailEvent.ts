/*
 * Defines the analytics event for a viewed receipt from the route parameters and the loaded order.
 * The route's orderAgainEligible wins even when it is false; can_reorder stands in when it is
 * absent.
 */
import { customEvent } from '@/analytics/customEvent';
import type { OrderDetailParams, OrderReceiptRecord } from './type';

export class OrderDetailEvent {
  static readonly logOrderReceiptViewed = customEvent(
    'Order_Receipt_Viewed',
    (params: OrderDetailParams, order: OrderReceiptRecord) => ({
      Transaction_ID: params.orderId,
      Brand_Category: order.formatted_brand_category,
      Page_Source: params.pageSource,
      Click_Source: params.clickSource,
      Order_Again_Eligible: params.orderAgainEligible ?? order.can_reorder,
    }),
  );
}
