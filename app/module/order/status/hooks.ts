import { useModuleState } from '@/framework';
import type { OrderStatusRecord } from './type';

/** The status of this order; null while none is held, or that of another order. */
export function useOrderStatusData(orderId: string | undefined): OrderStatusRecord | null {
  const held = useModuleState('orderStatus', ['orderId', 'orderStatusData']);
  return held.orderId === orderId ? held.orderStatusData : null;
}
