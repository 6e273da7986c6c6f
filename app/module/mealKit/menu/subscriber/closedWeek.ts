import { DateUtil } from '@/shared/DateUtil';
import type { YKConvertedOrderRecord, YKPeriodRecord } from '../../common/type';
import { YKOrderConfirmUtil, YKOrderStatus } from '../../common/YKOrderConfirmUtil';

/** What a week says after its cut-off. */
export interface ClosedWeek {
  title: string;
  subtitle: string;
  /** "order" for a box that is coming or has come; the others for a week without a delivery. */
  leadsTo: 'order' | 'restaurants' | 'support';
}

const { Confirmed, Delivered, Canceled, PaymentFailed } = YKOrderStatus;

const OFFER_RESTAURANTS = {
  subtitle: 'Want to order from a restaurant instead?',
  leadsTo: 'restaurants',
} as const;
const CANCELED = 'Canceled this week';

const canceledWith = (subtitle: string): ClosedWeek => ({ title: CANCELED, subtitle, leadsTo: 'support' });

function describeDelivery(order: YKConvertedOrderRecord, status: YKOrderStatus): string {
  const { actual_delivery_time: actual, estimated_delivery_time_lower: estimate } = order;
  const time = (status === Confirmed || status === Delivered ? actual : null) ?? estimate;
  if (!time) return '';
  const day = YKOrderConfirmUtil.getOrderDate(time);
  if (status === Delivered) return actual ? `${day} at ${DateUtil.getHours({ date: actual })}.` : day;
  return `Delivery ${day} ${YKOrderConfirmUtil.getArrivalWindow(order)}`.trim();
}

export function describeClosedWeek({ status, converted_order: order }: YKPeriodRecord): ClosedWeek {
  if (status === 'SKIPPED') return { title: 'Skipped this week', ...OFFER_RESTAURANTS };
  if (status === 'CANCELED')
    return canceledWith('Unfortunately, there was an issue with processing your order');
  if (!order) return { title: '', subtitle: '', leadsTo: 'order' };
  const orderStatus = YKOrderConfirmUtil.getOrderStatus(order.order_status);
  if (orderStatus === PaymentFailed)
    return canceledWith('Unfortunately, there was an issue with processing your payment method.');
  if (orderStatus === Canceled) {
    return order.canceled_by_system
      ? canceledWith('Unfortunately, there was an issue with processing your order.')
      : { title: CANCELED, ...OFFER_RESTAURANTS };
  }
  return {
    title: YKOrderConfirmUtil.getStatusTitle(orderStatus),
    subtitle: describeDelivery(order, orderStatus),
    leadsTo: 'order',
  };
}
