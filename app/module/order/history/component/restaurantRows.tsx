import { dispatch } from '@/framework';
import { ReorderPageSource } from '@/module/cart';
import { Navigation } from '@/service/Navigation';
import { GlobalUtil } from '@/shared/GlobalUtil';
import { GeneralOrderTypeView, OtherOrderStatusView } from '@/shared/vocabulary';
import { reorder } from '../../common/navigation';
import { orderDateText } from '../../common/orderText';
import { OrderDetailClickSource, OrderDetailPageSource } from '../../detail/type';
import { orderRateActions } from '../../index';
import { OrderReview$PageSource, OrderReviewSource } from '../../rate/type';
import { OrderStatusUtil } from '../../status/OrderStatusUtil';
import { OrderStatusSource } from '../../status/type';
import { OrderHistoryUtil } from '../OrderHistoryUtil';
import type { ActiveOrderRecord, PastOrderRecord } from '../type';
import { OrderRow } from './OrderRow';

const canReorder = ({ can_reorder, restaurant_brand_category: category }: PastOrderRecord): boolean =>
  can_reorder && (GlobalUtil.checkIsTolvikHDR(category) || GlobalUtil.checkIsMP(category));

function openReceipt(order: PastOrderRecord): void {
  if (order.order_type === GeneralOrderTypeView.TOLVIK) {
    Navigation.switch('OrderDetail', {
      orderId: order.id,
      pageSource: OrderDetailPageSource.ORDER_HISTORY,
      clickSource: OrderDetailClickSource.VIEW_DETAIL,
      orderAgainEligible: canReorder(order),
    });
  } else {
    Navigation.switch('MKPOrderDetail', { orderId: order.id });
  }
}

const rate = ({ id }: PastOrderRecord) =>
  dispatch(
    orderRateActions.getOrderRating({
      orderId: id,
      source: OrderReviewSource.Order_History,
      pageSource: OrderReview$PageSource.ORDER_HISTORY_PAGE,
    }),
  );

export function OrderActiveItem({ order }: { order: ActiveOrderRecord }) {
  const { current_status: status, schedule_type } = order;
  const estimate = OrderHistoryUtil.getTolvikOrderETAForTrackingBanner({ ...order, status });
  const kind = OrderStatusUtil.isPickup(order) ? 'Pickup' : 'Delivery';
  const isWaiting = OrderHistoryUtil.checkIsScheduledOrderForTrackingBanner(schedule_type, status);
  return (
    <OrderRow
      order={order}
      status={OrderStatusUtil.getTitle(order)}
      lines={OrderStatusUtil.isUnderWay(order) ? [isWaiting ? estimate : `${kind} · ${estimate}`] : []}
      onPress={() =>
        Navigation.switch('OrderStatus', { orderId: order.id, source: OrderStatusSource.ORDER_HISTORY })
      }
    />
  );
}

export function OrderPastItem({ order, isToRate }: { order: PastOrderRecord; isToRate?: boolean }) {
  const outcome = order.status === OtherOrderStatusView.CANCELED ? 'Canceled' : order.formatted_total;
  const orderAgain = () => reorder(order.id, order.brand_category, ReorderPageSource.ORDER_HISTORY);
  return (
    <OrderRow
      order={order}
      lines={[
        [orderDateText(order.order_date), outcome].filter(Boolean).join(' · '),
        (order.item_names ?? []).join(', '),
      ]}
      links={[
        !!isToRate && { title: 'Rate order', onPress: () => rate(order) },
        canReorder(order) && { title: 'Reorder', onPress: orderAgain },
      ]}
      onPress={() => openReceipt(order)}
    />
  );
}
