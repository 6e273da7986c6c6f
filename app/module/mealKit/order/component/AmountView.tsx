/*
 * Renders the money part of the order page: the price rows, the total, the payment line and one
 * block for each later change to the amount. Everything comes from the order record passed in, and
 * nothing is kept or fetched here. The price summary, the payment info and the change history are
 * tested separately, so one can be absent while the others still show. Amounts arrive as text and
 * aren't added up here.
 */
import { StyleSheet, View } from 'react-native';
import { AmountType, checkAmount, OrderAmountItem, Payment24, Text } from '@/component';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import type { Maybe } from '@/shared/format/Maybe';
import { scale } from '@/shared/scale';
import { StruckPrice } from '../../common/component/lineParts';
import { sectionStyles } from '../../common/styles';
import { YKOrderConfirmUtil, YKOrderStatus } from '../../common/YKOrderConfirmUtil';
import type { YKOrderDetailRecord, YKOrderPriceSummaryRecord } from '../type';

/**
 * Gives false for an absent or empty amount, which React renders as nothing, so callers can pass
 * the result straight on as priceElement.
 */
const struck = (amount: Maybe<string>) =>
  !!amount && (
    <View style={styles.struck}>
      <StruckPrice>{amount}</StruckPrice>
    </View>
  );

/**
 * Subtotal and tax rows are unconditional; the others depend on their amounts. The small-order row
 * prefers the original fee over the current one. A delivery fee that checkAmount rejects still
 * gets its row if a waived fee is set, and the waived fee is then shown struck through beside it.
 */
const YKOrderAmount = ({
  prices,
  isSubscription,
}: {
  prices: YKOrderPriceSummaryRecord;
  isSubscription: boolean;
}) => (
  <View>
    <OrderAmountItem
      isFirst
      label={AmountType.SUBTOTAL}
      value={prices.subtotal}
      priceElement={isSubscription && struck(prices.formatted_original_subtotal)}
    />
    {checkAmount(prices.small_order_delivery_fee) && (
      <OrderAmountItem
        label={AmountType.SMALL_ORDER}
        value={prices.original_small_order_delivery_fee || prices.small_order_delivery_fee}
      />
    )}
    {!!prices.delivery_fee && (checkAmount(prices.delivery_fee) || !!prices.waived_delivery_fee) && (
      <OrderAmountItem
        label={AmountType.DELIVERY_FEE}
        value={prices.delivery_fee}
        priceElement={struck(prices.waived_delivery_fee)}
      />
    )}
    <OrderAmountItem label={AmountType.TAX} value={prices.tax} />
    {!!prices.promotion_amount && (
      <OrderAmountItem highLight label={AmountType.PROMO} value={prices.promotion_amount} />
    )}
    {!!prices.credit && <OrderAmountItem highLight label={AmountType.CREDIT} value={prices.credit} />}
    {!!prices.gift_card && (
      <OrderAmountItem highLight label={AmountType.GIFT_CARD} value={prices.gift_card} />
    )}
  </View>
);

/**
 * Used for the total and for every change entry; the top border sets each sum off from what stands
 * above it.
 */
const Sum = ({ label, amount }: { label: string; amount: Maybe<string> }) => (
  <OrderAmountItem
    isFirst
    label={label}
    value={amount}
    textStyle={FontStyle.ParagraphSmallMed}
    style={styles.sum}
  />
);

function PaymentLine({ info, status }: { info: string; status: YKOrderStatus }) {
  // A canceled order gets a plain note without the card icon. Every other status gets the icon
  // row, and a failed payment adds a line under the info.
  if (status === YKOrderStatus.Canceled)
    return <Text style={sectionStyles.note}>{`Charged to ${info}`}</Text>;
  return (
    <View style={sectionStyles.row}>
      <Payment24 />
      <View>
        <Text style={FontStyle.ParagraphXSmall}>{info}</Text>
        {status === YKOrderStatus.PaymentFailed && <Text style={styles.failed}>Payment failed</Text>}
      </View>
    </View>
  );
}

export function AmountView({ orderData: order }: { orderData: YKOrderDetailRecord }) {
  const { price_summary: prices } = order;
  // Undefined when the order has no payment, and an empty text counts the same: the payment line
  // is dropped.
  const info = order.payment?.payment_info;
  return (
    <View style={sectionStyles.section}>
      {prices && (
        <>
          <YKOrderAmount prices={prices} isSubscription={order.schedule_type === 'SUBSCRIPTION'} />
          <Sum label={AmountType.TOTAL} amount={prices.total} />
        </>
      )}
      {!!info && <PaymentLine info={info} status={YKOrderConfirmUtil.getOrderStatus(order.current_status)} />}
      {order.change_histories?.map(({ change_type, amount, change_info }, index) => (
        <View key={index}>
          <Sum label={change_type} amount={amount} />
          {!!change_info && <Text style={sectionStyles.note}>{change_info}</Text>}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  struck: { marginRight: scale(6) },
  sum: { paddingTop: scale(16), borderTopWidth: 1, borderColor: Color.Border.Default },
  failed: { ...FontStyle.ParagraphXSmall, color: Color.Icon.Critical },
});
