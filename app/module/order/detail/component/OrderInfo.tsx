/*
 * Renders the head of a receipt from the order it is given and keeps no state of its own. Status
 * and dining option together choose the wording: a pickup and a delivery differ both in the status
 * text and in the heading above the place. Pressing a restaurant opens it, and the rate button,
 * shown while a rating is due, starts the rating for this order. Parts without data are left out:
 * no restaurants means no links, and a rating of null or 0 means no badge.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { Button, testID, Text } from '@/component';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { dispatch } from '@/framework';
import { orderStarRating } from '@/resources/icons/featureSvg';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { MobileOrderStatusView } from '@/shared/vocabulary';
import { openOrderRestaurant } from '../../common/navigation';
import { brandNameOf, orderDateText } from '../../common/orderText';
import { orderRateActions } from '../../index';
import { OrderReview$PageSource, OrderReviewSource } from '../../rate/type';
import { OrderStatusUtil } from '../../status/OrderStatusUtil';
import type { OrderReceiptRecord } from '../type';

const { CANCELED, COMPLETE } = MobileOrderStatusView;

/**
 * Finished and canceled orders have fixed texts here. Any other status takes its title from
 * OrderStatusUtil, so a new status needs its wording there.
 */
function statusTextOf({ status, dining_option }: OrderReceiptRecord): string {
  // Checked without regard to the dining option: a canceled pickup and a canceled delivery read
  // the same.
  if (status === CANCELED) return 'CANCELED';
  // A complete order with a pickup option reads PICKUP COMPLETE, and with any other option,
  // DELIVERED.
  if (status === COMPLETE)
    return OrderStatusUtil.isPickup({ dining_option }) ? 'PICKUP COMPLETE' : 'DELIVERED';
  // Upper-cased to match the fixed texts above, since the title comes in its own case.
  return OrderStatusUtil.getTitle({ current_status: status, dining_option }).toUpperCase();
}

/**
 * Both source values name the receipt as the starting point. If the rating covers this page, the
 * return to it reloads the receipt, because rating_required was still true when the customer left.
 */
const rate = (orderId: string) =>
  dispatch(
    orderRateActions.getOrderRating({
      orderId,
      source: OrderReviewSource.Order_Receipt,
      pageSource: OrderReview$PageSource.ORDER_RECEIPT_PAGE,
    }),
  );

/**
 * Shows one place per order: where it is collected for a pickup, and the delivery address
 * otherwise. Data of the other kind is ignored even when the order has it.
 */
function Place({ order }: { order: OrderReceiptRecord }) {
  const { pickup_place: place, shipping_address: address } = order;
  const isComplete = order.status === COMPLETE;
  // Chooses heading and line as a pair so that they can't get out of step. A complete pickup with
  // name A and address_name B gives PICKED UP AT and the line "A, B"; the same order before
  // completion gives PICKUP AT. A null pickup place makes the line null instead of a text with
  // gaps.
  const [heading, line] = OrderStatusUtil.isPickup(order)
    ? [isComplete ? 'PICKED UP AT' : 'PICKUP AT', place && `${place.name}, ${place.address_name}`]
    : [isComplete ? 'DELIVERED TO' : 'DELIVERY TO', address?.address_line];
  // A missing place or address, or an empty address line, takes the heading and the divider away
  // as well.
  if (!line) return null;
  return (
    <View style={styles.section}>
      <Text style={styles.eyebrow}>{heading}</Text>
      <Text style={FontStyle.ParagraphSmall}>{line}</Text>
    </View>
  );
}

/** The head of a receipt: which order it is, how it ended and where it went. */
export const OrderInfo = ({ order }: { order: OrderReceiptRecord }) => (
  <View style={styles.info}>
    <View style={styles.row}>
      <Text
        {...testID('order_status_on_order_detail_page')}
        style={[styles.eyebrow, order.status === COMPLETE && styles.complete]}
      >
        {statusTextOf(order)}
      </Text>
      <Text selectable style={styles.detail}>
        Order #{order.order_number}
      </Text>
    </View>
    {order.restaurants?.map((restaurant) => (
      <TouchableOpacity
        key={restaurant.restaurant_id}
        accessibilityRole="link"
        onPress={guarded(() => openOrderRestaurant(order, restaurant.restaurant_id))}
      >
        <Text style={FontStyle.HeadingSmall}>{brandNameOf(restaurant)}</Text>
      </TouchableOpacity>
    ))}
    <View style={styles.row}>
      <Text style={styles.detail}>{orderDateText(order.order_date)}</Text>
      {order.rating_required && (
        <Button type="outlined" size="small" style={styles.rate} onPress={() => rate(order.order_id)}>
          Rate order
        </Button>
      )}
    </View>
    <Place order={order} />
    {!!order.overall_rating && (
      <View style={[styles.section, styles.row]}>
        <Text style={FontStyle.ParagraphSmall}>Overall Rating</Text>
        <View {...testID('rating_on_order_detail_page')} style={styles.badge}>
          <Text style={styles.badgeText}>{order.overall_rating}</Text>
          <CommonIcon xml={orderStarRating} width={11} height={11} />
        </View>
      </View>
    )}
  </View>
);

/**
 * The style named complete is applied after eyebrow, so its colour wins for a completed order. The
 * rating line combines section with row, which puts its label and badge side by side under a
 * divider.
 */
const styles = StyleSheet.create({
  info: {
    gap: scale(6),
    marginBottom: scale(20),
    paddingBottom: scale(16),
    borderBottomWidth: 1,
    borderBottomColor: Color.Border.Default,
  },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  eyebrow: { ...FontStyle.EyebrowSmallAlt, color: Color.Text.Subtle },
  complete: { color: Color.Text.Highlight },
  detail: { ...FontStyle.ParagraphXSmall, color: Color.Text.Subtle },
  rate: { width: scale(108) },
  section: {
    gap: scale(6),
    marginTop: scale(10),
    paddingTop: scale(16),
    borderTopWidth: 1,
    borderTopColor: Color.Border.Default,
  },
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(4),
    paddingVertical: scale(6),
    paddingHorizontal: scale(12),
    borderRadius: scale(14),
    backgroundColor: CommonStyles.color.forestGreen,
  },
  badgeText: { ...FontStyle.InteractiveXSmall, color: Color.Text.OnInteractive },
});
