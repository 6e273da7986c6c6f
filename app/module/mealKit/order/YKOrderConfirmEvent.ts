import { EventCollectService } from '@/analytics/EventCollectService';
import { harmless } from '@/analytics/harmless';
import type { BannerRestaurantRecord } from '@/module/home/type';
import type { Maybe } from '@/shared/format/Maybe';
import { GlobalUtil } from '@/shared/GlobalUtil';
import { BrandCategoryType, type ScheduleTypeView } from '@/shared/vocabulary';

interface TrackedOrder {
  order_id: string;
  status: string;
  restaurants: readonly BannerRestaurantRecord[];
  schedule_type: Maybe<ScheduleTypeView>;
  pageSource: string;
}

export class YKOrderConfirmEvent {
  static readonly logTrackOrderBannerClicked = harmless(
    'Track_Order_Banner_Clicked',
    ({ order_id, status, restaurants: [brand], schedule_type, pageSource }: TrackedOrder) =>
      EventCollectService.logCustomAction('Track_Order_Banner_Clicked', {
        Page_Source: pageSource,
        Click_Source: 'Order Tracking Banner',
        Dining_Option: GlobalUtil.getYKDiningOption(schedule_type),
        Order_Status: status,
        Brand_Category: BrandCategoryType.YARROWBY,
        Restaurant_Name: brand?.restaurant_name_view.name,
        Restaurant_Brand_Name: brand?.restaurant_name_view.name,
        Restaurant_ID: brand?.restaurant_id,
        Restaurant_Brand_ID: brand?.restaurant_id,
        Transaction_Restaurant_IDs: brand?.restaurant_id,
        Transaction_Restaurant_Count: 1,
        Transaction_ID: order_id,
      }),
  );
}
