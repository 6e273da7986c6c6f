import { customEvent } from '@/analytics/customEvent';
import type { BannerRestaurantRecord } from '@/module/home/type';
import type { Maybe } from '@/shared/format/Maybe';
import { FormatUtil } from '@/shared/FormatUtil';
import { GlobalUtil } from '@/shared/GlobalUtil';
import { BrandCategoryType, type ScheduleTypeView } from '@/shared/vocabulary';
import { restaurantNamesOf } from '../common/orderText';
import { type OrderStatusRecord, OrderStatusSource } from './type';

interface TrackedOrder {
  order_id: string;
  status: string;
  restaurants?: Maybe<readonly BannerRestaurantRecord[]>;
  schedule_type: Maybe<ScheduleTypeView>;
  pageSource: string;
}

const sourcePairs: Readonly<Record<string, readonly [page: string, click: string] | undefined>> = {
  [OrderStatusSource.LIVE_ACTIVITY_BANNER]: ['IOS Live Activity', 'IOS Live Banner'],
  [OrderStatusSource.DYNAMIC_ISLAND]: ['IOS Live Activity', 'Dynamic Island'],
  [OrderStatusSource.PLACE_ORDER]: ['Order Placed', 'Place Order'],
  [OrderStatusSource.REMAKE]: ['Self Service', 'Self Service'],
  [OrderStatusSource.DEEP_LINK]: ['Deeplink', 'Deeplink'],
  [OrderStatusSource.RLP_TRACK_BANNER]: ['RLP', 'Order Tracking Banner'],
  [OrderStatusSource.HOME_TRACK_BANNER]: ['Home Page', 'Track Order Module'],
  [OrderStatusSource.ORDER_HISTORY]: ['Order History', 'Order Tracking CTA'],
  [OrderStatusSource.PAGE_RETURN]: ['Order Status Page', 'Page Return'],
  [OrderStatusSource.SELF_SERVICE]: ['Self Service', 'Self Service'],
};

export class OrderStatusEvent {
  static readonly logOrderStatusViewed = customEvent(
    'Order_Status_Viewed',
    (orderId: string, source: string, order: OrderStatusRecord) => ({
      Brand_Category: GlobalUtil.formatBandCategory(order.brand_category),
      Transaction_ID: orderId,
      Order_Status: order.current_status,
      Dining_Option: FormatUtil.getDiningOptionTxt(order.dining_option),
      Restaurant_Name: restaurantNamesOf(order.restaurants),
      ...OrderStatusEvent.getSource(source),
    }),
  );

  /** The banner or row of a meal-kit order that is on its way. */
  static readonly logYKTrackingBannerClicked = customEvent(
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

  static getSource(
    source: Maybe<string>,
    isYK = false,
  ): { Page_Source: string; Click_Source: string } | null {
    const pair = sourcePairs[source ?? ''];
    if (!pair) return null;
    const isMealKitMenu = isYK && source === OrderStatusSource.RLP_TRACK_BANNER;
    return { Page_Source: isMealKitMenu ? 'YK RDP' : pair[0], Click_Source: pair[1] };
  }
}
