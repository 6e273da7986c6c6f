/*
 * Builds the receipt of a marketplace order from the stored order, without changing it.
 * `marketplaceReceiptOf` fills in the record and leaves the money to `pricesOf`, which reuses the
 * cart's price summary so that both word their amounts alike.
 */
import type { MarketplaceOrderReceiptRecord } from '@/module/marketplace/type';
import { priceSummaryOf } from '../cart/amounts';
import { foodBank } from '../cart/cartPage';
import { linePriceOf } from '../cart/lines';
import { priceText } from '../formatting';
import type { Order } from './order';
import { needsRating, overallRatingOf } from './ratings';

/**
 * The receipt has its own field names for the same texts, so each is mapped by hand. What a
 * membership saved on delivery and service goes into a nested summary.
 */
function pricesOf({ amounts }: Order): MarketplaceOrderReceiptRecord['price_summary'] {
  const summary = priceSummaryOf(amounts);
  return {
    formatted_subtotal: summary.formatted_subtotal,
    formatted_promotion: summary.formatted_promotion_amount,
    formatted_delivery_fee: summary.formatted_delivery_fee,
    formatted_service_fee: summary.formatted_service_fee,
    formatted_tax: summary.formatted_tax,
    formatted_tip: summary.formatted_tip,
    formatted_credit: summary.formatted_credit,
    formatted_donation: summary.formatted_donation,
    formatted_gift_card_amount: summary.formatted_gift_card,
    formatted_total: summary.formatted_total,
    member_discount_price_summary: {
      formatted_member_discount_delivery_fee: summary.formatted_membership_waived_delivery_fee,
      formatted_member_discount_service_fee: summary.formatted_waived_service_fee,
    },
  };
}

/**
 * Any stop, a failed payment included, reads as CANCELED, and everything else as COMPLETED. The
 * first line can be read unchecked because the type of `lines` demands at least one. A pickup has
 * no address, and its null passes straight through. Membership is inferred from the amounts: a
 * waived service fee above zero means ACTIVE. `now` matters only to whether a rating is due.
 * `foodBank` is spread last, so its fields would win over any of the same name above.
 */
export const marketplaceReceiptOf = (order: Order, now: Date): MarketplaceOrderReceiptRecord => ({
  order: {
    order_id: order.id,
    order_number: order.number,
    status: order.stoppedAs ? 'CANCELED' : 'COMPLETED',
    order_date: order.placedAt,
    payment_info: order.payment.info,
    note: null,
  },
  restaurant: { name: order.lines[0].restaurant.name },
  dining_option: order.diningOption,
  delivery_address: order.address && {
    address_name: order.address.address_name ?? '',
    city: order.address.city,
    state: order.address.state ?? '',
  },
  order_items: order.lines.map((line) => ({
    quantity: line.quantity,
    display_name: line.name,
    formatted_subtotal: priceText(linePriceOf(line)),
    option_description: line.descriptions.join('\n'),
    special_instructions: line.instructions,
  })),
  price_summary: pricesOf(order),
  change_histories: [],
  rating_required: needsRating(order, now),
  overall_rating: overallRatingOf(order),
  overall_score: null,
  promotion_code: order.promotionCode ?? null,
  member_status: order.amounts.waived.serviceFee > 0 ? 'ACTIVE' : 'NON_MEMBER',
  membership_can_waived_fees: ['DELIVERY_FEE', 'SERVICE_FEE'],
  small_order_fee_config: null,
  ...foodBank,
});
