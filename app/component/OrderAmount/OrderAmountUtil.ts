/*
 * Two pure mappings turn a receipt's summary and a marketplace summary into the one shape of
 * PriceRowsSummary, so that price rows can read both through the same field names. Amounts arrive
 * as formatted text and are passed on as text; nothing is added up or formatted here. A mapping
 * may leave fields out, which the partial type allows.
 */
import type { MarketplacePriceSummaryRecord } from '@/module/marketplace/type';
import type { ReceiptPriceSummaryRecord } from '@/module/order/detail/type';
import type { PriceSummaryRecord } from '@/service/api/records/price';
import type { Maybe } from '@/shared/format/Maybe';

/** The fields of a summary that the price rows read. */
export type PriceRowsSummary = Partial<PriceSummaryRecord> &
  Pick<MarketplacePriceSummaryRecord, 'formatted_small_order_fee' | 'member_discount_price_summary'>;

/** Converts receipt summaries to the form that `OrderAmount` renders. */
export const OrderAmountUtil = {
  // The "in" test asks whether the receipt has the key, not whether the key holds an amount: a
  // receipt with formatted_promotion_amount set to null yields null and doesn't fall back to
  // promotion_amount. A null tip becomes undefined.
  transformOrderReceiptData: (receipt: ReceiptPriceSummaryRecord): PriceRowsSummary => ({
    formatted_subtotal: receipt.subtotal,
    formatted_small_order_delivery_fee: receipt.small_order_delivery_fee,
    original_small_order_delivery_fee: receipt.original_small_order_delivery_fee,
    is_small_order_delivery_fee_waived: receipt.is_small_order_delivery_fee_waived,
    formatted_tax: receipt.tax,
    formatted_credit: receipt.credit,
    formatted_tip: receipt.tip ?? undefined,
    formatted_donation: receipt.donation,
    auth_amount_changes: receipt.auth_amount_changes,
    formatted_on_the_house: receipt.compensation_discount_total,
    formatted_gift_card: receipt.gift_card,
    formatted_promotion_amount:
      'formatted_promotion_amount' in receipt ? receipt.formatted_promotion_amount : receipt.promotion_amount,
    promotion_code: receipt.promotion_code,
    formatted_fast_pass_fee: receipt.fast_pass_fee,
    formatted_membership_waived_fast_pass_fee: receipt.membership_waived_fast_pass_fee,
    formatted_delivery_fee: receipt.delivery_fee,
    formatted_tax_and_service_fee: receipt.tax_and_service_fee,
    formatted_service_fee: receipt.service_fee,
    formatted_original_tax_and_service_fee: receipt.original_tax_and_service_fee,
    formatted_waived_service_fee: receipt.waived_service_fee,
    formatted_waived_delivery_fee: receipt.waived_delivery_fee,
    formatted_membership_waived_delivery_fee: receipt.membership_waived_delivery_fee,
    formatted_membership_item_discount: receipt.membership_item_discount,
    formatted_tolvik_spot_credit: receipt.tolvik_spot_credit,
  }),

  // With isDelivery false the delivery fee is dropped even if the summary has one, so "$3.99"
  // becomes undefined. The small-order charge travels in formatted_small_order_fee, and the field
  // for the small-order delivery fee is null for these orders. The promotion code comes from the
  // caller, not from the summary. A missing tip becomes an empty string, unlike in the receipt
  // mapping.
  mkpOrderDetailData: (
    summary: MarketplacePriceSummaryRecord,
    isDelivery: boolean,
    promotion_code: Maybe<string>,
  ): PriceRowsSummary => ({
    formatted_subtotal: summary.formatted_subtotal,
    formatted_on_the_house: summary.formatted_on_the_house,
    formatted_delivery_fee: isDelivery ? summary.formatted_delivery_fee : undefined,
    formatted_tax: summary.formatted_tax,
    formatted_tip: summary.formatted_tip ?? '',
    formatted_credit: summary.formatted_credit,
    formatted_small_order_delivery_fee: null,
    formatted_donation: summary.formatted_donation,
    formatted_gift_card: summary.formatted_gift_card_amount,
    formatted_promotion_amount: summary.formatted_promotion,
    promotion_code,
    formatted_service_fee: summary.formatted_service_fee,
    member_discount_price_summary: summary.member_discount_price_summary,
    formatted_small_order_fee: summary.formatted_small_order_fee,
  }),
};
