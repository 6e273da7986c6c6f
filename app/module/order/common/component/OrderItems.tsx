/*
 * Lists what was ordered, with the quantity, name, options, instructions and subtotal of each
 * item. The order is first reduced to groups of a name and lines, so the same rendering serves one
 * restaurant or several. A press hands the whole item to the caller, which decides what to open.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { CircleCount, Text } from '@/component';
import { HighLightItemDescription } from '@/component/Text/HighLightItemDescription';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import type { OrderReceiptItemRecord, OrderReceiptRecord } from '../../detail/type';
import { brandNameOf } from '../orderText';

interface OrderItemsProps {
  order: OrderReceiptRecord;
  onItemPress: (item: OrderReceiptItemRecord) => void;
}

/**
 * The `!!` turns an empty text into false, which renders nothing, instead of leaving a bare string
 * outside a `Text`.
 */
const Line = ({ item, onPress }: { item: OrderReceiptItemRecord; onPress: () => void }) => (
  <TouchableOpacity accessibilityRole="button" activeOpacity={0.6} style={styles.line} onPress={onPress}>
    <CircleCount num={item.quantity} />
    <View style={styles.texts}>
      <Text style={FontStyle.ParagraphSmallMed}>{item.menu_item_name}</Text>
      {!!item.option_value_description && (
        <HighLightItemDescription
          description={item.option_value_description}
          style={styles.detail}
          boldStyle={FontStyle.ParagraphXSmallMed}
        />
      )}
      {!!item.special_instructions && <Text style={styles.detail}>“{item.special_instructions}”</Text>}
    </View>
    <Text style={FontStyle.ParagraphSmall}>{item.subtotal}</Text>
  </TouchableOpacity>
);

/** The ordered lines; those of an order from several restaurants stand under their restaurants' names. */
export function OrderItems({ order, onItemPress }: OrderItemsProps) {
  const items = order.order_items ?? [];
  const restaurants = order.restaurants ?? [];
  // Two restaurants give two named groups, each with the items whose `restaurant_id` matches, in
  // their original order. One restaurant or none gives a single group that takes all items without
  // comparing ids; its empty name leaves out the heading.
  const groups =
    restaurants.length > 1
      ? restaurants.map((restaurant) => ({
          name: brandNameOf(restaurant),
          lines: items.filter(({ restaurant_id }) => restaurant_id === restaurant.restaurant_id),
        }))
      : [{ name: '', lines: items }];

  return groups.map(({ name, lines }) => (
    <View key={name} style={styles.group}>
      {!!name && <Text style={styles.restaurant}>{name}</Text>}
      {lines.map((item) => (
        <Line key={item.order_item_id} item={item} onPress={() => onItemPress(item)} />
      ))}
    </View>
  ));
}

const styles = StyleSheet.create({
  group: { gap: scale(16), paddingBottom: scale(20) },
  restaurant: { ...FontStyle.EyebrowSmallAlt, color: Color.Text.Subtle, textTransform: 'uppercase' },
  line: { flexDirection: 'row', gap: scale(12) },
  texts: { flex: 1, gap: scale(2) },
  detail: { ...FontStyle.ParagraphXSmall, color: Color.Text.Subtle },
});
