/*
 * Judges from the checkout summary alone whether an order can be placed, and narrows the record to
 * one with prices.
 */
import { PaymentMethodView } from '@/shared/vocabulary';
import type { YKCheckoutRecord, YKPricedCheckoutRecord } from '../order/type';

export const hasPrices = (data: YKCheckoutRecord): data is YKPricedCheckoutRecord => !!data.price_summary;

/** An order that costs nothing needs no payment method. */
export const hasWayToPay = (data: YKCheckoutRecord): boolean =>
  !!data.final_payment_method || data.price_summary?.total === 0;

export function isPlacingDisabled(data: YKCheckoutRecord): boolean {
  const { price_summary: prices, final_payment_method: method } = data;
  if (!prices || prices.formatted_minimum_order_amount_difference || !data.address || !hasWayToPay(data))
    return true;
  if (method === PaymentMethodView.CREDIT_CARD && data.credit_card?.is_expired) return true;
  // A delivery date is enough by itself; without one, a chosen time slot counts only while slots
  // are available.
  return !data.delivery_date && !(data.has_available_delivery_time_slot && data.delivery_time_slot);
}
