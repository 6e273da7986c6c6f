/*
 * Opens the cancel page for an active order by flattening its record into route parameters. The
 * restaurant name is null when the order is from several restaurants or its name is empty, so the
 * page must supply its own wording.
 */
import { Navigation } from '@/service/Navigation';
import { brandNameOf, isFromSeveral } from '../common/orders';
import type { SupportContactedPageSource } from '../constants';
import type { ActiveOrderDataRecord } from '../type';

export const openCancelPage = (order: ActiveOrderDataRecord, pageSource: SupportContactedPageSource): void =>
  Navigation.switch('SupportCancelOrder', {
    orderCancelable: order.order_cancelable,
    diningOption: order.dining_option,
    orderDate: order.order_date,
    isMRO: isFromSeveral(order.restaurants),
    orderId: order.order_id,
    orderNumber: order.order_number,
    restaurantName: (!isFromSeveral(order.restaurants) && brandNameOf(order.restaurants)) || null,
    brandCategory: order.brand_category,
    pageSource,
  });
