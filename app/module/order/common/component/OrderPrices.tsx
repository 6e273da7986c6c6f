/*
 * Shows an order's amounts, then the total, then a line about the payment. The summary is
 * converted by `OrderAmountUtil` for the detailed rows, while the total is taken from the record
 * directly. The page id and the brand category's text are also offered to the rows through
 * `OrderAmountContext`.
 */
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { DonationTooltipSource } from '@/analytics/TooltipEvent';
import {
  AmountType,
  OrderAmount,
  OrderAmountContext,
  OrderAmountItem,
  OrderAmountUtil,
  Text,
} from '@/component';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { GlobalUtil } from '@/shared/GlobalUtil';
import { scale } from '@/shared/scale';
import { MobileOrderStatusView, type TolvikDiningOptionView } from '@/shared/vocabulary';
import type { OrderReceiptRecord } from '../../detail/type';

interface OrderPricesProps {
  order: OrderReceiptRecord;
  pageId: string;
  /** For the events of the rows' help marks. */
  diningOption?: TolvikDiningOptionView | null;
}

/** The price rows, the total and how it was paid. */
export function OrderPrices({ order, pageId, diningOption }: OrderPricesProps) {
  const { price_summary: summary, formatted_brand_category: formatBrandCategory } = order;
  // Keeps the same object while both values are unchanged; a new one on each render would make the
  // context's consumers render again.
  const context = useMemo(() => ({ pageId, formatBrandCategory }), [pageId, formatBrandCategory]);
  const isCanceled = order.status === MobileOrderStatusView.CANCELED;
  // Missing parts are dropped before joining: 'Card' on a canceled order gives 'Card (canceled)',
  // a canceled order without payment info gives '(canceled)', and neither gives an empty text,
  // which hides the line.
  const payment = [order.payment_info, isCanceled && '(canceled)'].filter(Boolean).join(' ');
  // This return has to stay below `useMemo`, since hooks must run in the same order on each
  // render.
  if (!summary) return null;

  return (
    <OrderAmountContext value={context}>
      <View style={styles.prices}>
        <OrderAmount
          priceSummary={OrderAmountUtil.transformOrderReceiptData(summary)}
          source={DonationTooltipSource.ORDER}
          formatBrandCategory={formatBrandCategory}
          diningOption={diningOption}
          isHDR={GlobalUtil.checkIsTolvikHDR(order.brand_category)}
          isTolvikSpot={!!order.shipping_address?.corporate_client_id}
          donation_organization={order.donation_organization}
          eligible_membership_product={order.eligible_membership_product}
          small_order_delivery_fee_configuration={order.small_order_delivery_fee_configuration}
          tolvik_spot_credit_configuration={order.tolvik_spot_credit_configuration}
        />
        <OrderAmountItem
          label={AmountType.TOTAL}
          value={summary.total}
          style={styles.total}
          textStyle={FontStyle.ParagraphMediumSemibold}
        />
        {!!payment && <Text style={styles.payment}>{payment}</Text>}
      </View>
    </OrderAmountContext>
  );
}

/**
 * Shared so that the line above the block and the one above the total look alike.
 */
const rule = { borderTopWidth: 1, borderTopColor: Color.Border.Default };

const styles = StyleSheet.create({
  prices: { ...rule, paddingTop: scale(20) },
  total: { ...rule, marginTop: scale(16), paddingTop: scale(16) },
  payment: { ...FontStyle.ParagraphXSmall, marginTop: scale(4), color: Color.Text.Subtle },
});
