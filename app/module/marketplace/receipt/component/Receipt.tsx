/*
 * Draws the receipt of one marketplace order from a single record. Receipt hands the whole record
 * to small section components, and each takes its own fields and decides whether there is anything
 * to draw. Nothing here loads data or keeps state. The one action is the rating button, which
 * dispatches a request with the order's id. The delivery check is shared, so the status text, the
 * address and the amounts agree on whether the order was delivered.
 */
import { StyleSheet, View } from 'react-native';
import { DonationTooltipSource } from '@/analytics/TooltipEvent';
import {
  AmountType,
  Button,
  CircleCount,
  OrderAmount,
  OrderAmountContext,
  OrderAmountItem,
  OrderAmountUtil,
  testID,
  Text,
} from '@/component';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { dispatch } from '@/framework';
import { orderRateActions, OrderReview$PageSource, OrderReviewSource } from '@/module/order';
import { orderStarRating } from '@/resources/icons/featureSvg';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { FormatUtil } from '@/shared/FormatUtil';
import { scale } from '@/shared/scale';
import { BrandCategoryType, DiningOption, OtherOrderStatusView } from '@/shared/vocabulary';
import type { MarketplaceOrderReceiptRecord } from '../../type';

interface Props {
  receipt: MarketplaceOrderReceiptRecord;
}

/**
 * Kept outside the components so that its identity stays the same between renders. React compares
 * context values by identity, and an inline object would make the consumers render again whenever
 * AmountInfo does.
 */
const AMOUNT_CONTEXT = { isMKP: true, formatBrandCategory: BrandCategoryType.MARKETPLACE };

/**
 * Everything other than DELIVERY counts as pickup, a missing option included.
 */
const isDelivery = ({ dining_option }: MarketplaceOrderReceiptRecord) =>
  dining_option === DiningOption.DELIVERY;

/**
 * A canceled order reads CANCELED whatever its dining option. A status that is neither canceled
 * nor completed gives an empty string; its Text stays in the row and so keeps the order number at
 * the right edge.
 */
function statusTextOf(receipt: MarketplaceOrderReceiptRecord): string {
  const { status } = receipt.order;
  if (status === OtherOrderStatusView.CANCELED) return 'CANCELED';
  if (status !== OtherOrderStatusView.COMPLETED) return '';
  return isDelivery(receipt) ? 'DELIVERED' : 'PICKUP COMPLETE';
}

/**
 * Takes the bare id, so onPress has to wrap it in an arrow function; passed directly it would get
 * the press event.
 */
const rate = (orderId: string) =>
  dispatch(
    orderRateActions.getOrderRating({
      orderId,
      source: OrderReviewSource.Order_Receipt,
      pageSource: OrderReview$PageSource.ORDER_RECEIPT_PAGE,
    }),
  );

function OrderInfo({ receipt }: Props) {
  const { order, restaurant } = receipt;
  // Without a restaurant the whole heading goes, with the status, the order number and the rating
  // button, not just the name.
  if (!restaurant) return null;
  const date = order.order_date;
  return (
    <View style={styles.head}>
      <View style={styles.row}>
        <Text {...testID('order_status_on_mkp_order_detail_page')} style={styles.eyebrow}>
          {statusTextOf(receipt)}
        </Text>
        <Text {...testID('order_id_on_mkp_order_detail_page')} selectable style={styles.detail}>
          {`Order #${order.order_number}`}
        </Text>
      </View>
      <Text style={FontStyle.HeadingSmall}>{restaurant.name}</Text>
      <View style={styles.row}>
        <Text style={styles.detail}>
          {date && `${FormatUtil.formatDateTime(date, 'mm/dd/yy', true)} ${FormatUtil.formatDate(date)}`}
        </Text>
        {receipt.rating_required && (
          <Button type="outlined" size="small" style={styles.rate} onPress={() => rate(order.order_id)}>
            Rate order
          </Button>
        )}
      </View>
    </View>
  );
}

function AddressInfo({ receipt }: Props) {
  const address = receipt.delivery_address;
  // An address alone is not enough: on a pickup order it would wrongly stand under DELIVERED TO.
  // Empty parts are dropped before joining, so a missing city gives "Home, NY" and not "Home, ,
  // NY".
  if (!address || !isDelivery(receipt)) return null;
  return (
    <View style={styles.section}>
      <Text style={styles.eyebrow}>DELIVERED TO</Text>
      <Text numberOfLines={1} style={FontStyle.ParagraphSmall}>
        {[address.address_name, address.city, address.state].filter(Boolean).join(', ')}
      </Text>
    </View>
  );
}

function OverallRatingView({ receipt: { overall_rating: rating, overall_score: score } }: Props) {
  // Zero means different things here. A rating of 0 counts as no rating, while a score of 0 is a
  // real value, hence the null check. The double negation below turns a falsy rating into false,
  // because React Native can't draw a bare 0 outside a Text.
  if (!rating && score == null) return null;
  return (
    <View style={[styles.section, styles.row]}>
      <Text style={[FontStyle.ParagraphSmall, styles.wide]}>Overall Rating</Text>
      {!!rating && (
        <View style={styles.badge}>
          <Text style={styles.badgeText}>{rating}</Text>
          <CommonIcon xml={orderStarRating} width={11} height={11} />
        </View>
      )}
      {score != null && (
        <View style={styles.badge}>
          <Text style={styles.badgeText}>{score}</Text>
        </View>
      )}
    </View>
  );
}

/**
 * Without order_items this yields undefined, for which React draws nothing. The index is enough as
 * key because the rows are neither sorted nor edited here.
 */
const CartItems = ({ receipt }: Props) =>
  receipt.order_items?.map((item, index) => (
    <View key={index} style={[styles.section, styles.line]}>
      <CircleCount num={item.quantity} />
      <View style={styles.wide}>
        <View style={styles.line}>
          <Text style={[FontStyle.ParagraphSmallMed, styles.wide]}>{item.display_name}</Text>
          <Text style={FontStyle.ParagraphSmall}>{item.formatted_subtotal}</Text>
        </View>
        {!!item.option_description && <Text style={styles.detail}>{item.option_description}</Text>}
        {!!item.special_instructions && (
          <>
            <Text style={styles.instructions}>Special Instructions</Text>
            <Text style={styles.detail}>{item.special_instructions}</Text>
          </>
        )}
      </View>
    </View>
  ));

/**
 * The total comes ready formatted from the summary; it is not added up from the lines above it.
 */
function AmountInfo({ receipt }: Props) {
  // A donation needs both the name and the URL of the organization; with just one of them, null is
  // passed. An empty promotion code becomes null too.
  const { price_summary: summary, organization_name, organization_url } = receipt;
  if (!summary) return null;
  return (
    <OrderAmountContext value={AMOUNT_CONTEXT}>
      <View style={styles.amounts}>
        <OrderAmount
          priceSummary={OrderAmountUtil.mkpOrderDetailData(
            summary,
            isDelivery(receipt),
            receipt.promotion_code || null,
          )}
          source={DonationTooltipSource.ORDER}
          donation_organization={
            organization_name && organization_url ? { organization_name, organization_url } : null
          }
          formatBrandCategory={BrandCategoryType.MARKETPLACE}
          memberStatus={receipt.member_status}
          membershipCanWaivedFees={receipt.membership_can_waived_fees}
          smallOrderFeeConfig={receipt.small_order_fee_config}
        />
      </View>
      <View style={[styles.amounts, styles.total]}>
        <OrderAmountItem
          isFirst
          label={AmountType.TOTAL}
          value={summary.formatted_total}
          textStyle={FontStyle.ParagraphSmallMed}
        />
      </View>
    </OrderAmountContext>
  );
}

/** Each section hides itself when the backend sends nothing for it. */
export function Receipt({ receipt }: Props) {
  const { status, payment_info, note } = receipt.order;
  // Drops a missing payment text as well as the false of an order that isn't canceled. "Card" on a
  // canceled order gives "Card (canceled)", no payment text gives "(canceled)", and neither gives
  // an empty string.
  const payment = [payment_info, status === OtherOrderStatusView.CANCELED && '(canceled)']
    .filter(Boolean)
    .join(' ');
  // The payment View stays even without text, so its bottom padding still separates the amounts
  // from what follows.
  return (
    <View style={styles.receipt}>
      <OrderInfo receipt={receipt} />
      <AddressInfo receipt={receipt} />
      <OverallRatingView receipt={receipt} />
      <CartItems receipt={receipt} />
      <AmountInfo receipt={receipt} />
      <View style={styles.payment}>{!!payment && <Text style={styles.detail}>{payment}</Text>}</View>
      {!!receipt.change_histories?.length && (
        <View style={styles.section}>
          {receipt.change_histories.map((change, index) => (
            <View key={index} style={styles.line}>
              <View style={styles.wide}>
                <Text style={FontStyle.ParagraphSmallMed}>{change.change_type}</Text>
                <Text style={styles.detail}>{change.change_info}</Text>
              </View>
              <Text style={styles.changed}>{change.formatted_amount}</Text>
            </View>
          ))}
        </View>
      )}
      {!!note && (
        <View style={styles.section}>
          <Text style={styles.eyebrow}>NOTE</Text>
          <Text numberOfLines={1} style={FontStyle.ParagraphSmall}>
            {note}
          </Text>
        </View>
      )}
    </View>
  );
}

const ruleAbove = { borderTopWidth: 1, borderTopColor: Color.Border.Default };

/**
 * Where total is combined with amounts, paddingBottom beats paddingVertical: 16 above and 4 below,
 * before scaling.
 */
const styles = StyleSheet.create({
  receipt: { paddingTop: scale(8), paddingHorizontal: scale(20) },
  head: { gap: scale(6), paddingBottom: scale(16) },
  section: { ...ruleAbove, gap: scale(6), paddingVertical: scale(16) },
  amounts: { ...ruleAbove, paddingVertical: scale(16) },
  total: { paddingBottom: scale(4) },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  line: { flexDirection: 'row', gap: scale(12) },
  wide: { flex: 1 },
  eyebrow: { ...FontStyle.EyebrowSmallAlt, color: Color.Text.Subtle },
  detail: { ...FontStyle.ParagraphXSmall, color: Color.Text.Subtle },
  instructions: { ...FontStyle.ParagraphXSmallMed, marginTop: scale(6) },
  rate: { width: scale(108) },
  badge: {
    width: scale(40),
    height: scale(40),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: scale(2),
    borderRadius: scale(20),
    backgroundColor: CommonStyles.color.forestGreen,
  },
  badgeText: { ...FontStyle.InteractiveXSmall, color: Color.Text.OnInteractive },
  payment: { paddingBottom: scale(24) },
  changed: { ...FontStyle.ParagraphSmall, color: Color.Text.Highlight },
});
