/*
 * Opens the order help screen in its resolved form; without an order, both identifiers are
 * undefined.
 */
import { Navigation } from '@/service/Navigation';
import type { SelfServiceOrderRecord } from '../type';

export const openResolvedOrder = (order?: SelfServiceOrderRecord): void =>
  Navigation.switch('HelpWithAnOrderSendSMS', {
    type: 'HELP_WITH_RESOLVED_ORDER',
    orderId: order?.order_id,
    orderNumber: order?.order_number,
  });
