/*
 * Draws the price breakdown of a previewed week, with a band for the subscription saving beneath
 * it. The amounts arrive in the preview as formatted strings, so nothing is added up here. The
 * subtotal and the total appear whenever there is a price summary, while each row between them
 * depends on its own value.
 */
import { StyleSheet, View } from 'react-native';
import { AmountType, checkAmount, OrderAmountItem, Text } from '@/component';
import { struck } from '@/component/OrderAmount/struck';
import { TotalItem } from '@/component/OrderAmount/TotalItem';
import { YKSmallOrderDeliveryFeeModal } from '@/component/OrderAmount/YKSmallOrderDeliveryFeeModal';
import { Navigation } from '@/service/Navigation';
import { scale } from '@/shared/scale';
import { SavingsBand } from '../../../common/component/SavingsBand';
import { pageStyles } from '../../component/pageStyles';
import type { YKPeriodPreviewRecord } from '../../type';

export function YKManageOrderAmount({ preview }: { preview: YKPeriodPreviewRecord }) {
  const { price_summary: prices, small_order_delivery_fee_configuration: smallOrder } = preview;
  // Without a price summary the savings band is left out too, although its discount comes from the
  // preview itself.
  if (!prices) return null;
  // Stays undefined when the preview carries no small-order configuration, and the fee row then
  // gets no press handler. The modal shows the configured threshold and fee, not the formatted
  // price of the row.
  const explainSmallOrder = smallOrder
    ? () =>
        Navigation.modal(YKSmallOrderDeliveryFeeModal, {
          thresholdAmount: smallOrder.threshold_amount,
          deliveryFee: smallOrder.delivery_fee,
        })
    : undefined;

  // The rows with `!!` drop a missing or empty string and nothing else: a promotion, tax or credit
  // of "$0.00" would still get its row. For the fees and the gift card `checkAmount` decides. The
  // `!!` also matters for rendering, as React Native rejects a bare string outside a Text.
  return (
    <>
      <View style={pageStyles.content}>
        <Text style={[pageStyles.eyebrow, styles.heading]}>Order summary</Text>
        <OrderAmountItem
          isFirst
          label={AmountType.SUBTOTAL}
          value={prices.formatted_subtotal}
          priceElement={struck(prices.formatted_original_subtotal)}
        />
        {checkAmount(prices.formatted_small_order_delivery_fee) && (
          <OrderAmountItem
            label={AmountType.SMALL_ORDER}
            value={prices.formatted_small_order_delivery_fee}
            onPress={explainSmallOrder}
          />
        )}
        {checkAmount(prices.formatted_delivery_fee) && (
          <OrderAmountItem
            label={AmountType.DELIVERY_FEE}
            value={prices.formatted_delivery_fee}
            priceElement={struck(prices.formatted_waived_delivery_fee)}
          />
        )}
        {!!prices.formatted_promotion_amount && (
          <OrderAmountItem label={AmountType.PROMO} value={prices.formatted_promotion_amount} />
        )}
        {!!prices.formatted_tax && <OrderAmountItem label={AmountType.TAX} value={prices.formatted_tax} />}
        {!!prices.formatted_credit && (
          <OrderAmountItem label={AmountType.CREDIT} value={prices.formatted_credit} />
        )}
        {checkAmount(prices.formatted_gift_card) && (
          <OrderAmountItem label={AmountType.GIFT_CARD} value={prices.formatted_gift_card} />
        )}
        <TotalItem value={prices.formatted_total} />
      </View>
      <SavingsBand
        saved={prices.formatted_subscribe_and_save_amount}
        discount={preview.subscription_save_discount}
      />
    </>
  );
}

const styles = StyleSheet.create({ heading: { marginBottom: scale(16) } });
