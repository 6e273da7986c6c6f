/*
 * Shows the active orders as cards in a carousel, with dots beneath if there is more than one. A
 * card opens the tracking of its order, and the links below it lead to the order's topics. The
 * cards are positioned absolutely and so give the carousel no height of their own; each reports
 * its measured height, and the carousel takes the tallest.
 */
import { useState } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { Carousel, testID } from '@/component';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';
import { LinkRows } from '../../common/component/Row';
import { supportStyles } from '../../common/component/styles';
import { openTracking } from '../../orderStatus/navigation';
import type { SelfServiceActiveOrderRecord } from '../../type';
import { activeOrderTopics } from '../topics';
import { OrderItem } from './OrderItem';

/** Until the cards are measured. */
const USUAL_HEIGHT = scale(320);

/**
 * The links are beside the touchable area, not inside it, so that pressing a topic doesn't open
 * the tracking as well.
 */
const ListItem = ({
  order,
  onHeight,
}: {
  order: SelfServiceActiveOrderRecord;
  /**
   * Called after each layout of the card, so also when its content changes height later.
   */
  onHeight: (height: number) => void;
}) => (
  <View style={styles.page}>
    <View
      style={[supportStyles.card, styles.card]}
      onLayout={({ nativeEvent }) => onHeight(nativeEvent.layout.height)}
    >
      <TouchableOpacity
        {...testID(`active_order_${order.order_number}`)}
        accessibilityRole="button"
        activeOpacity={0.7}
        onPress={() => openTracking(order)}
      >
        <OrderItem order={order} />
      </TouchableOpacity>
      <LinkRows links={activeOrderTopics(order)} />
    </View>
  </View>
);

/** One card for each order, to swipe through. */
export function ActiveOrders({ orders }: { orders: readonly SelfServiceActiveOrderRecord[] }) {
  // Index of the page where the last scroll ended; it decides which dot is highlighted.
  const [current, setCurrent] = useState(0);
  // Zero means that no card has been measured yet, and the usual height is used instead.
  const [tallest, setTallest] = useState(0);
  // Works from the previous state because several cards may report before the next render. Heights
  // are rounded up so that no card is cut off: 301.2 and then 340 give 302 and then 340. The value
  // never shrinks, even if the tallest card goes away.
  const fit = (height: number) => setTallest((before) => Math.max(before, Math.ceil(height)));
  return (
    <>
      <Carousel
        showArrow={false}
        style={[styles.carousel, { height: tallest || USUAL_HEIGHT }]}
        onScrollEnd={setCurrent}
      >
        {orders.map((order) => (
          <ListItem key={order.order_id} order={order} onHeight={fit} />
        ))}
      </Carousel>
      {orders.length > 1 && (
        <View style={styles.dots}>
          {orders.map(({ order_id }, index) => (
            <View key={order_id} style={[styles.dot, index === current && styles.currentDot]} />
          ))}
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  carousel: { marginTop: scale(24), marginHorizontal: -CommonStyles.padding },
  page: { width: CommonStyles.width },
  // Out of the flow, so that the carousel's height doesn't limit the one that is measured.
  card: { position: 'absolute', left: CommonStyles.padding, right: CommonStyles.padding },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: scale(8), marginTop: scale(16) },
  dot: { width: scale(7), height: scale(7), borderRadius: scale(4), backgroundColor: Color.Border.Default },
  currentDot: { backgroundColor: Color.Interactive.Default },
});
