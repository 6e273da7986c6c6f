import { customEvent } from '@/analytics/customEvent';
import type { Maybe } from '@/shared/format/Maybe';
import { FormatUtil } from '@/shared/FormatUtil';
import { GlobalUtil } from '@/shared/GlobalUtil';
import { restaurantNamesOf } from '../common/orderText';
import { type OrderStatusRecord, OrderStatusSource } from './type';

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
