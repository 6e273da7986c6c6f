import { customEvent } from '@/analytics/customEvent';
import type { BannerRestaurantRecord } from '@/module/home/type';
import { OrderStatusEvent, type OrderStatusSource } from '@/module/order';
import type { Maybe } from '@/shared/format/Maybe';
import { GlobalUtil } from '@/shared/GlobalUtil';
import { BrandCategoryType, type ScheduleTypeView } from '@/shared/vocabulary';
import type { YKOrderDetailRecord } from './type';

interface TrackedOrder {
  order_id: string;
  status: string;
  restaurants?: Maybe<readonly BannerRestaurantRecord[]>;
  schedule_type: Maybe<ScheduleTypeView>;
  pageSource: string;
}

export class YKOrderConfirmEvent {
  static readonly logTrackOrderBannerClicked = customEvent(
    'Track_Order_Banner_Clicked',
    ({ order_id, status, restaurants, schedule_type, pageSource }: TrackedOrder) => {
      const brand = restaurants?.[0];
      return {
        Page_Source: pageSource,
        Click_Source: 'Order Tracking Banner',
        Dining_Option: GlobalUtil.getYKDiningOption(schedule_type),
        Order_Status: status,
        Brand_Category: BrandCategoryType.YARROWBY,
        Restaurant_Name: brand?.restaurant_name_view?.name,
        Restaurant_Brand_Name: brand?.restaurant_name_view?.name,
        Restaurant_ID: brand?.restaurant_id,
        Restaurant_Brand_ID: brand?.restaurant_id,
        Transaction_Restaurant_IDs: brand?.restaurant_id,
        Transaction_Restaurant_Count: 1,
        Transaction_ID: order_id,
      };
    },
  );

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
