/*
 * Tells the customer how much to add to reach the order minimum, and renders nothing when either
 * amount is null, empty or zero.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/component';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { FontType } from '@/shared/FontType';
import type { Maybe } from '@/shared/format/Maybe';
import { scale } from '@/shared/scale';

interface OrderMinimumBannerProps {
  /**
   * Arrives formatted with its currency sign, whereas the minimum gets its "$" here: "$12.50" and
   * 50 read "Add $12.50 to reach the $50 order minimum".
   */
  differenceAmount: Maybe<string>;
  /** In dollars. */
  minimumAmount: Maybe<number>;
}

export const OrderMinimumBanner = ({ differenceAmount, minimumAmount }: OrderMinimumBannerProps) =>
  differenceAmount && minimumAmount ? (
    <View style={styles.band}>
      <Text style={styles.text}>
        Add <Text style={[styles.text, styles.amount]}>{differenceAmount}</Text>
        {` to reach the $${minimumAmount} order minimum`}
      </Text>
    </View>
  ) : null;

const styles = StyleSheet.create({
  band: { paddingVertical: scale(10), paddingHorizontal: scale(24), backgroundColor: Color.Surface.Alert },
  text: { ...FontStyle.ParagraphXSmall, textAlign: 'center' },
  amount: { fontFamily: FontType.volteSemibold },
});
