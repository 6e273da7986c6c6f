/*
 * Draws one row of the order tracking card: a logo, the name and a status that depends on the kind
 * of order. Meal kits show a delivery day and, if payment is pending, a payment notice; other
 * orders show their arrival estimate or that they can be picked up. The row holds no state and
 * hands presses to its parent.
 */
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { Chevron16, PreviewImage, testID, Text } from '@/component';
import { OrderHistoryUtil, OrderPaymentFailed } from '@/module/order';
import { Resources } from '@/resources';
import { Color } from '@/shared/Color';
import { DateUtil } from '@/shared/DateUtil';
import { FontStyle } from '@/shared/FontStyle';
import { FormatUtil } from '@/shared/FormatUtil';
import { GlobalUtil } from '@/shared/GlobalUtil';
import { scale } from '@/shared/scale';
import { MobileOrderStatusView } from '@/shared/vocabulary';
import { isReadyForPickup } from '../../general/liveActivities';
import type { TrackingBannerOrderRecord } from '../../type';
import { Facts, sectionStyles } from '../Section';

interface OrderProps {
  order: TrackingBannerOrderRecord;
}

function Logo({ order }: OrderProps) {
  const { multi, order: icons } = Resources.icons;
  // An order from several restaurants gets the shared logo even if it has an image address of its
  // own. The tracking icon serves both when there is no address and as the fallback when loading
  // fails.
  if (order.is_multiple_restaurants || !order.small_logo_image_url) {
    const source = order.is_multiple_restaurants ? multi.logo : icons.tolvik_tracking_banner;
    return <Image source={source} style={styles.logo} />;
  }
  return (
    <View style={[sectionStyles.round, !!order.dining_option && styles.ring]}>
      <PreviewImage
        source={{ uri: order.small_logo_image_url }}
        size="49x49"
        showPlaceholderImg
        failedImage={icons.tolvik_tracking_banner}
        innerTestID="chef_avatar_on_order_status_page"
      />
    </View>
  );
}

function MealKitStatus({ order }: OrderProps) {
  // The delivery line needs both ends of the time window. The payment notice is decided
  // separately, so a row can show both, either one or neither.
  const { estimated_delivery_time_lower: lower, estimated_delivery_time_upper: upper } = order;
  return (
    <>
      {lower && upper && (
        <Facts
          first={`Delivery ${DateUtil.getWeekday(lower, true)}, ${DateUtil.getMonthText(lower, { isSimple: true, showDays: true })}`}
        >
          {OrderHistoryUtil.getYKTrackingBannerETADesc(order)}
        </Facts>
      )}
      {order.status === MobileOrderStatusView.PENDING_PAYMENT && <OrderPaymentFailed />}
    </>
  );
}

function RestaurantStatus({ order }: OrderProps) {
  // Readiness is tested first because it replaces the estimate altogether.
  if (isReadyForPickup(order)) return <Text style={sectionStyles.fact}>Ready for pickup</Text>;
  // The label in front of the estimate requires both ends of the window and an order that isn't
  // treated as scheduled. Otherwise first is null and the estimate text stands without it.
  // "Served" steps in only when the label is wanted but the formatter returns nothing for the
  // dining option.
  const hasLabel =
    order.estimated_delivery_time_lower &&
    order.estimated_delivery_time_upper &&
    !OrderHistoryUtil.checkIsScheduledOrderForTrackingBanner(order.schedule_type, order.status);
  return (
    <Facts first={hasLabel ? FormatUtil.getDiningOptionTxt(order.dining_option) || 'Served' : null}>
      <Text style={FontStyle.ParagraphXSmallMed}>
        {OrderHistoryUtil.getTolvikOrderETAForTrackingBanner(order)}
      </Text>
    </Facts>
  );
}

/**
 * The name and the status are chosen independently: is_multiple_restaurants decides the title,
 * brand_category the status part.
 */
export const TrackOrdersItem = ({ order, onPress }: OrderProps & { onPress: () => void }) => (
  <TouchableOpacity
    {...testID('track_your_order_on_home_page')}
    accessibilityRole="button"
    activeOpacity={0.7}
    style={[sectionStyles.line, styles.row]}
    onPress={onPress}
  >
    <Logo order={order} />
    <View style={sectionStyles.grow}>
      <Text numberOfLines={1} style={sectionStyles.name}>
        {order.is_multiple_restaurants ? 'Multiple Restaurants' : order.brand_name}
      </Text>
      {GlobalUtil.checkIsYK(order.brand_category) ? (
        <MealKitStatus order={order} />
      ) : (
        <RestaurantStatus order={order} />
      )}
    </View>
    <Chevron16 />
  </TouchableOpacity>
);

/**
 * The ring's margin of -1 makes up for its border of 1, so a logo with a ring takes the same space
 * as one without and the names stay aligned.
 */
const styles = StyleSheet.create({
  row: { paddingVertical: scale(12) },
  logo: { width: scale(49), height: scale(49) },
  ring: { margin: -1, borderWidth: 1, borderColor: Color.Border.Default },
});
