import type { YKDeliveryTimeSlotRecord } from '@/module/mealKit/common/type';
import type { YKPriceSummaryRecord } from '@/module/mealKit/order/type';
import type { BackendRequest } from '../../routing';
import { discountOf } from '../cart/promotions';
import { priceText, toDollars } from '../formatting';
import { type Line, subtotalOf } from './lines';
import { ORDER_MINIMUM } from './products';

/** In cents. */
const SMALL_ORDER = { below: 5000, fee: 499 };
const TAX_RATE = 0.06625;

export const smallOrderRule = {
  threshold_amount: toDollars(SMALL_ORDER.below),
  delivery_fee: toDollars(SMALL_ORDER.fee),
};

/** In cents. Subscribers pay no delivery fee. */
export function chargesFor(subtotal: number, promotion = 0) {
  const smallOrderFee = subtotal < SMALL_ORDER.below ? SMALL_ORDER.fee : 0;
  const tax = Math.round((subtotal - promotion) * TAX_RATE);
  return { smallOrderFee, tax, total: subtotal - promotion + smallOrderFee + tax };
}

export function weekPricesOf(
  request: BackendRequest,
  lines: readonly Line[],
  code: string | null,
): YKPriceSummaryRecord {
  const subtotal = subtotalOf(lines, true);
  const original = subtotalOf(lines, false);
  const promotion = discountOf(request, code ?? undefined, subtotal);
  const { smallOrderFee, tax, total } = chargesFor(subtotal, promotion);
  return {
    total: toDollars(total),
    total_full: toDollars(total),
    subtotal: toDollars(subtotal),
    credit: 0,
    gift_card: 0,
    delivery_fee: 0,
    promotion_amount: toDollars(promotion),
    minimum_order_amount: toDollars(ORDER_MINIMUM),
    formatted_subtotal: priceText(subtotal),
    formatted_original_subtotal: priceText(original),
    formatted_promotion_amount: promotion > 0 ? `-${priceText(promotion)}` : null,
    formatted_small_order_delivery_fee: priceText(smallOrderFee),
    formatted_tax: priceText(tax),
    formatted_total: priceText(total),
    formatted_subscribe_and_save_amount: priceText(original - subtotal),
    formatted_minimum_order_amount: priceText(ORDER_MINIMUM),
    formatted_minimum_order_amount_difference:
      subtotal < ORDER_MINIMUM ? priceText(ORDER_MINIMUM - subtotal) : null,
  };
}

/** The same on every day; noon is always booked out. */
export const weekTimeSlots: YKDeliveryTimeSlotRecord[] = [10, 12, 14, 16, 18, 20].map((hour) => ({
  id: `slot-${hour}`,
  start_time: `${hour}:00`,
  end_time: `${hour + 2}:00`,
  capacity: hour === 12 ? 0 : 20,
}));
