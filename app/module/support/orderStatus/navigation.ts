/*
 * Opens the page that follows an order, choosing the meal kit page or the common status page by
 * brand category, with self-service as the source either way.
 */
import { dispatch } from '@/framework';
import { orderStatusActions, OrderStatusSource } from '@/module/order';
import { Navigation } from '@/service/Navigation';
import { GlobalUtil } from '@/shared/GlobalUtil';
import type { ActiveOrderDataRecord } from '../type';

const source = OrderStatusSource.SELF_SERVICE;

export const openMealKitOrder = (orderId: string): void =>
  Navigation.switch('YKOrderConfirm', { orderId, checkShowCanceledModal: true, source });

export function openTracking({
  order_id: orderId,
  brand_category,
}: Pick<ActiveOrderDataRecord, 'order_id' | 'brand_category'>): void {
  // Dispatched before the navigation, so the order's data is asked for whichever page opens.
  dispatch(orderStatusActions.getOrderInfo({ orderId, sendEvent: true, source }));
  if (GlobalUtil.checkIsYK(brand_category)) {
    openMealKitOrder(orderId);
  } else {
    Navigation.switch('OrderStatus', { orderId, source });
  }
}
