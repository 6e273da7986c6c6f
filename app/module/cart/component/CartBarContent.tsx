import { Animated, StyleSheet, View } from 'react-native';
import { AnimationCount, Text } from '@/component';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import type { CartSummaryRecord } from '../type';

export const BAR_HEIGHT = scale(84);
export const BAR_BOTTOM_PADDING = CommonStyles.IS_BANGSSCREEN && CommonStyles.isIos ? scale(16) : 0;
export const VIEW_ORDER = 'VIEW ORDER';

interface CartBarContentProps {
  title: string;
  summary: CartSummaryRecord;
  marginTop?: number | Animated.AnimatedInterpolation<number>;
}

/** The count, the texts and the price of a cart bar. */
export function CartBarContent({ title, summary, marginTop = scale(6) }: CartBarContentProps) {
  const { item_count, formatted_subtotal, cart_restaurants: restaurants } = summary;
  return (
    <Animated.View style={[styles.row, { marginTop }]}>
      <View style={styles.side}>
        <AnimationCount
          count={item_count}
          type="large"
          radius={scale(24)}
          style={styles.badge}
          textStyle={styles.count}
        />
      </View>
      <View style={styles.texts}>
        <Text style={styles.title}>{title}</Text>
        <Text numberOfLines={1} style={styles.restaurant}>
          {restaurants.length > 1 ? 'Multiple Restaurants' : restaurants[0]?.restaurant_brand_name}
        </Text>
      </View>
      <Text style={[styles.side, styles.price]}>{item_count === 0 ? '$0.00' : formatted_subtotal}</Text>
    </Animated.View>
  );
}

const { brightWhite, brightWhite70, forestGreen } = CommonStyles.color;

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  side: { minWidth: scale(64) },
  badge: { backgroundColor: brightWhite, borderWidth: 0 },
  count: { color: forestGreen },
  texts: { flex: 1, alignItems: 'center', gap: scale(2) },
  title: { ...CommonStyles.buttonText },
  restaurant: { ...FontStyle.ParagraphXXSmall, color: brightWhite70 },
  price: { ...FontStyle.ParagraphSmallMed, color: brightWhite, textAlign: 'right' },
});
