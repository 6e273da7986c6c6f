/*
 * Lists the price rows of a meal kit in a fixed order and leaves out those without a meaningful
 * amount. Each row has its own condition, so a zero may hide one row and not another. PromoItem
 * and SmallOrderAmountItem take further settings from OrderAmountContext, which the parent must
 * provide.
 */
import type { YKPriceSummaryRecord } from '@/module/mealKit/order/type';
import type { SmallOrderDeliveryFeeConfigurationRecord } from '@/service/api/records/price';
import type { Maybe } from '@/shared/format/Maybe';
import { BrandCategoryType, TolvikYarrowbyCartProgramView } from '@/shared/vocabulary';
import { AmountType } from './AmountType';
import { checkAmount } from './checkAmount';
import { OrderAmountItem } from './OrderAmountItem';
import { PromoItem, type PromoItemProps } from './PromoItem';
import { SmallOrderAmountItem } from './SmallOrderAmountItem';
import { struck } from './struck';

export interface YKOrderAmountProps {
  priceSummary: YKPriceSummaryRecord;
  /**
   * Without a delivery fee in it, or with a fee of 0, the small-order row is left out whatever the
   * summary says. The row gets neither a waiver nor an earlier fee, so "$0.00" hides it too.
   */
  small_order_delivery_fee_configuration?: Maybe<SmallOrderDeliveryFeeConfigurationRecord>;
  /**
   * The value is excluded because it comes from the summary. Null is allowed, since spreading it
   * adds no props.
   */
  promotionParams?: Omit<PromoItemProps, 'value'> | null;
  cart_program?: Maybe<TolvikYarrowbyCartProgramView>;
}

/** The rows of a meal kit's price summary; the parent adds the total. */
export function YKOrderAmount({
  priceSummary: summary,
  small_order_delivery_fee_configuration: smallOrderConfiguration,
  promotionParams,
  cart_program,
}: YKOrderAmountProps) {
  // The original subtotal is struck through only for subscriptions.
  const isSubscription = cart_program === TolvikYarrowbyCartProgramView.SUBSCRIBE_AND_SAVE;
  // A free delivery is shown only if a fee was waived: "$0.00" with a waived "$5.00" gives a row,
  // "$0.00" alone gives none. The credit row, in contrast, tests only for a text, so "$0.00" would
  // appear there.
  const { formatted_delivery_fee: deliveryFee, formatted_waived_delivery_fee: waivedFee } = summary;

  return (
    <>
      <OrderAmountItem
        isFirst
        label={AmountType.SUBTOTAL}
        value={summary.formatted_subtotal}
        priceElement={isSubscription ? struck(summary.formatted_original_subtotal) : undefined}
      />
      {checkAmount(summary.formatted_promotion_amount) && (
        <PromoItem {...promotionParams} value={summary.formatted_promotion_amount} />
      )}
      {!!smallOrderConfiguration?.delivery_fee && (
        <SmallOrderAmountItem
          smallOrderConfiguration={smallOrderConfiguration}
          smallOrderFee={summary.formatted_small_order_delivery_fee}
          formatBrandCategory={BrandCategoryType.YARROWBY}
        />
      )}
      {!!deliveryFee && (deliveryFee !== '$0.00' || !!waivedFee) && (
        <OrderAmountItem
          label={AmountType.DELIVERY_FEE}
          value={deliveryFee}
          priceElement={struck(waivedFee)}
        />
      )}
      {checkAmount(summary.formatted_tax) && (
        <OrderAmountItem label={AmountType.TAX} value={summary.formatted_tax} />
      )}
      {!!summary.formatted_credit && (
        <OrderAmountItem label={AmountType.CREDIT} value={summary.formatted_credit} />
      )}
      {checkAmount(summary.formatted_gift_card) && (
        <OrderAmountItem label={AmountType.GIFT_CARD} value={summary.formatted_gift_card} />
      )}
    </>
  );
}
