import type { ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { ChevronSmallIcon, testID, Text } from '@/component';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { OrderLogo } from '../../common/component/OrderLogo';
import { restaurantNamesOf } from '../../common/orderText';
import type { OrderRowRecord } from '../type';

interface OrderRowProps {
  order: OrderRowRecord;
  /** What an active order is doing. */
  status?: ReactNode;
  /** Empty ones are left out. */
  lines: readonly string[];
  links?: readonly (false | { title: string; onPress: () => void })[];
  onPress: () => void;
}

/** The one look of all rows of the orders list. */
export function OrderRow({ order, status, lines, links = [], onPress }: OrderRowProps) {
  const shownLinks = links.filter((link) => !!link);
  return (
    <View style={styles.frame}>
      <TouchableOpacity
        {...testID(`order_${order.order_number}_on_orders_page`)}
        accessibilityRole="button"
        activeOpacity={0.6}
        style={styles.row}
        onPress={guarded(onPress)}
      >
        <OrderLogo restaurants={order.restaurants} />
        <View style={styles.texts}>
          <Text numberOfLines={1} style={FontStyle.HeadingXXSmall}>
            {restaurantNamesOf(order.restaurants)}
          </Text>
          {typeof status === 'string' ? <Text style={styles.status}>{status}</Text> : status}
          {lines.filter(Boolean).map((line) => (
            <Text key={line} numberOfLines={1} style={styles.line}>
              {line}
            </Text>
          ))}
        </View>
        <ChevronSmallIcon direction="right" style={styles.chevron} />
      </TouchableOpacity>
      {shownLinks.length > 0 && (
        <View style={styles.links}>
          {shownLinks.map((link) => (
            <TouchableOpacity
              key={link.title}
              accessibilityRole="button"
              hitSlop={CommonStyles.hitSlop12}
              onPress={guarded(link.onPress)}
            >
              <Text style={FontStyle.InteractiveXSmallInline}>{link.title}</Text>
            </TouchableOpacity>
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    marginHorizontal: scale(20),
    paddingVertical: scale(16),
    borderBottomWidth: 1,
    borderBottomColor: Color.Border.Default,
  },
  row: { flexDirection: 'row', gap: scale(14) },
  texts: { flex: 1, gap: scale(2) },
  status: { ...FontStyle.ParagraphXSmallMed, color: Color.Text.Highlight },
  line: { ...FontStyle.ParagraphXSmall, color: Color.Text.Subtle },
  chevron: { alignSelf: 'center' },
  links: { flexDirection: 'row', gap: scale(28), marginTop: scale(12), marginLeft: scale(62) },
});
