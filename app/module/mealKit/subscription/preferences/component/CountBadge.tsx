/*
 * Draws a number in a small filled circle, without hiding zero; a caller that wants no badge for
 * it must leave the badge out.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/component';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';

/** How many recipes or trays a week brings. */
export const CountBadge = ({ count }: { count: number }) => (
  <View style={styles.badge}>
    <Text style={styles.count}>{count}</Text>
  </View>
);

/**
 * The radius is half of the 26 unit sides, which makes the square a circle.
 */
const styles = StyleSheet.create({
  badge: {
    width: scale(26),
    height: scale(26),
    borderRadius: scale(13),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Color.Surface.Blue95,
  },
  count: { ...FontStyle.ParagraphXSmallMed, color: Color.Icon.YKDefault },
});
