import { actionsOf, dispatch } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { DateUtil } from '@/shared/DateUtil';
import { MobileOrderStatusView } from '@/shared/vocabulary';
import { OrderPaymentFailed } from '../../common/component/OrderPaymentFailed';
import { orderDateText } from '../../common/orderText';
import { OrderStatusEvent } from '../../status/OrderStatusEvent';
import { OrderStatusSource } from '../../status/type';
import { OrderHistoryUtil } from '../OrderHistoryUtil';
import type { YKOrderRowRecord } from '../type';
import { OrderRow } from './OrderRow';

const PAGE_SOURCE = 'Order History';

const { CANCELED, DELIVERING, PENDING_PAYMENT } = MobileOrderStatusView;

const source = OrderStatusSource.ORDER_HISTORY;

function track({ id, current_status: status, restaurants, schedule_type }: YKOrderRowRecord): void {
  const order = { order_id: id, status, restaurants, schedule_type };
  OrderStatusEvent.logYKTrackingBannerClicked({ ...order, pageSource: PAGE_SOURCE });
  Navigation.switch('YKOrderConfirm', { orderId: id, source, checkShowCanceledModal: true });
}

/** Tue, Mar 5 · 5-7pm */
function deliveryText(order: YKOrderRowRecord): string {
  const day = order.estimated_delivery_time_lower;
  const hours = OrderHistoryUtil.getYKTrackingBannerETADesc(order);
  const date = DateUtil.getMonthText(day, { isSimple: true, showDays: true });
  return hours && `${DateUtil.getWeekday(day, true)}, ${date} · ${hours}`;
}

export function YKOrderActiveItem({ order }: { order: YKOrderRowRecord }) {
  const title = order.current_status === DELIVERING ? 'Out for delivery' : 'Order confirmed';
  return (
    <OrderRow
      order={order}
      status={order.current_status === PENDING_PAYMENT ? <OrderPaymentFailed /> : title}
      lines={[deliveryText(order)]}
      onPress={() => track(order)}
    />
  );
}

/** The page may lie in the stack, opened for an order whose cancellation was news. */
const openPastOrder = (orderId: string) =>
  Navigation.switch('YKOrderConfirm', { orderId, source, checkShowCanceledModal: false });

export function YKOrderPastItem({ order, isToRate }: { order: YKOrderRowRecord; isToRate?: boolean }) {
  const rate = () => dispatch(actionsOf('ykOrderSurvey').getDeliverySurveyData(order.id, PAGE_SOURCE));
  return (
    <OrderRow
      order={order}
      lines={[orderDateText(order.order_date) + (order.current_status === CANCELED ? ' · Canceled' : '')]}
      links={[!!isToRate && { title: 'Rate order', onPress: rate }]}
      onPress={() => openPastOrder(order.id)}
    />
  );
}
