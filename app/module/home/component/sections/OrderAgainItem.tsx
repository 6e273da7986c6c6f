/*
 * Draws one past order as a card with its restaurant, day, item count and a preview of its dishes.
 * The card has two separate touch targets: the content opens the order and the plus orders it
 * again, both through callbacks from the parent. Dishes picks between pictures and names depending
 * on what the items offer.
 */
import { Pressable, StyleSheet, TouchableOpacity, View } from 'react-native';
import { PreviewImage, QuantityIcon, Text } from '@/component';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FormatUtil } from '@/shared/FormatUtil';
import { GlobalUtil } from '@/shared/GlobalUtil';
import { scale } from '@/shared/scale';
import type { HomeCompletedOrderRecord } from '../../type';
import { Facts, sectionStyles } from '../Section';

/**
 * The most squares a row may hold, counting the one with the number of hidden dishes.
 */
const TILES = 4;

interface OrderAgainItemProps {
  order: HomeCompletedOrderRecord;
  /**
   * A single card gets the width of 315; otherwise cards are 294 wide, which lets the next one
   * show.
   */
  isOnly: boolean;
  onOpen: () => void;
  onReorder: () => void;
}

/**
 * Joins whichever parts exist with spaces, so a missing date leaves just the service time. The
 * weekday is added only if the formatted day contains a slash, that is, when it really came out as
 * month and day.
 */
function dayOf({ order_date: date, service_time }: HomeCompletedOrderRecord): string {
  const day = date ? FormatUtil.formatDateTime(date, 'mm/dd', true) : '';
  const weekday = date && day.includes('/') && FormatUtil.formateWeekday(date, true);
  return [weekday, day, FormatUtil.capitalizeFirst(service_time)].filter(Boolean).join(' ');
}

/**
 * Without any picture, the names stand alone under a line. A single item with a picture shows both
 * picture and name, and several items show only squares. Empty image addresses are dropped along
 * with missing ones.
 */
function Dishes({ order }: Pick<OrderAgainItemProps, 'order'>) {
  const items = order.items ?? [];
  const images = items.flatMap(({ thumbnail_image_url }) => thumbnail_image_url || []);
  const names = (
    <Text numberOfLines={2} style={sectionStyles.fact}>
      {items.map(({ name }) => name).join(', ')}
    </Text>
  );
  if (images.length === 0) return <View style={styles.names}>{names}</View>;

  // The last tile counts what isn't shown, unless it is just the one image that fits there.
  const shown = images.slice(0, items.length === TILES ? TILES : TILES - 1);
  // Counted from the items, not the pictures, so dishes without a picture are included. Six items
  // with five pictures show three and "+3"; four items with four pictures show all four and no
  // count; four items with two pictures show two and "+2".
  const hidden = items.length - shown.length;
  const { preloadImage, preloadImageLocal } = CommonStyles;
  return (
    <View style={styles.dishes}>
      {shown.map((uri, index) => (
        <PreviewImage
          key={index}
          source={{ uri }}
          size="56x56"
          showPlaceholderImg
          failedImage={GlobalUtil.checkIsMP(order.brand_category) ? preloadImageLocal : preloadImage}
          style={sectionStyles.image}
        />
      ))}
      {hidden > 0 && (
        <View style={[sectionStyles.image, styles.count]}>
          <Text style={sectionStyles.name}>{`+${hidden}`}</Text>
        </View>
      )}
      {items.length === 1 && names}
    </View>
  );
}

/**
 * The plus lies over the content as a sibling, not inside it, so pressing it doesn't also open the
 * order.
 */
export function OrderAgainItem({ order, isOnly, onOpen, onReorder }: OrderAgainItemProps) {
  const count = order.items?.length ?? 0;
  return (
    <View style={[styles.card, { width: scale(isOnly ? 315 : 294) }]}>
      <Pressable role="button" style={styles.content} onPress={onOpen}>
        <Text numberOfLines={1} style={[sectionStyles.name, styles.name]}>
          {order.is_multiple_restaurants ? 'Multiple Restaurants' : order.restaurant_name_view?.brand_name}
        </Text>
        <Facts first={dayOf(order)}>{`${count} ${count > 1 ? 'items' : 'item'}`}</Facts>
        <Dishes order={order} />
      </Pressable>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel="Order again"
        activeOpacity={0.7}
        hitSlop={CommonStyles.hitSlop12}
        style={styles.plus}
        onPress={onReorder}
      >
        <QuantityIcon type="plus" isCircle />
      </TouchableOpacity>
    </View>
  );
}

/**
 * The name's right margin of 36 keeps long names from running under the plus, which sits 16 from
 * the corner.
 */
const styles = StyleSheet.create({
  card: {
    borderWidth: 1,
    borderRadius: scale(4),
    borderColor: Color.Border.Default,
    backgroundColor: Color.Surface.Default,
  },
  content: { flexGrow: 1, padding: scale(16) },
  name: { marginRight: scale(36) },
  plus: { position: 'absolute', top: scale(16), right: scale(16) },
  names: {
    marginTop: scale(12),
    paddingTop: scale(12),
    borderTopWidth: 1,
    borderColor: Color.Border.Default,
  },
  dishes: { flexDirection: 'row', alignItems: 'center', gap: scale(12), marginTop: scale(12) },
  count: {
    width: scale(56),
    height: scale(56),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Color.Surface.Subdued,
  },
});
