/*
 * Defines the analytics events of the meal-kit order page, reusing the general order module for
 * the banner click and the source attributes.
 */
import { customEvent } from '@/analytics/customEvent';
import { OrderStatusEvent, type OrderStatusSource } from '@/module/order';
import { BrandCategoryType } from '@/shared/vocabulary';
import type { YKOrderDetailRecord } from './type';

export class YKOrderConfirmEvent {
  static readonly logTrackOrderBannerClicked = OrderStatusEvent.logYKTrackingBannerClicked;

  /**
   * Delivery times and the ETA type go out as empty strings, not left out, so the event keeps its
   * full set of keys. The source attributes are spread last and would win over a key of the same
   * name above.
   */
  static readonly logOrderStatusViewed = customEvent(
    'Order_Status_Viewed',
    (orderId: string, source: OrderStatusSource, order: YKOrderDetailRecord) => ({
      Brand_Category: order.formatted_brand_category,
      Transaction_ID: orderId,
      Order_Status: order.current_status,
      Delivery_Time_Exact: '',
      Delivery_Time_Exact_UTC: '',
      Delivery_Time_Lower: '',
      Delivery_Time_Lower_UTC: '',
      Delivery_Time_Upper: '',
      Delivery_Time_Upper_UTC: '',
      ETA_Type_Displayed: '',
      Contains_Alcohol_Item: false,
      Restaurant_Name: BrandCategoryType.YARROWBY,
      Restaurant_Brand_Name: BrandCategoryType.YARROWBY,
      Restaurant_ID: order.brand_id,
      Restaurant_Brand_ID: order.brand_category,
      Order_Type: 'Scheduled',
      ...OrderStatusEvent.getSource(source, true),
    }),
  );
}
