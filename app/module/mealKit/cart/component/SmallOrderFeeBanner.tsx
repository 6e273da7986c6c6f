/*
 * Shows how far the cart's subtotal has come towards the amount that waives the small order fee,
 * as a sentence with the missing amount and a progress bar below it. Both are derived from the
 * cart passed in, with no state of their own. Without progress or without a formatted amount the
 * banner takes no space at all.
 */
import { StyleSheet, View } from 'react-native';
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';
import { Text } from '@/component';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { Resources } from '@/resources';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { FontType } from '@/shared/FontType';
import { scale } from '@/shared/scale';
import type { YKCartDataRecord } from '../../order/type';

export function SmallOrderFeeBanner({ cart }: { cart: YKCartDataRecord }) {
  // A cart without the fee configuration gets a threshold of 0. No subtotal from 0 upwards lies
  // below that, so the banner stays away.
  const threshold = cart.small_order_delivery_fee_configuration?.threshold_amount ?? 0;
  const { subtotal = 0, formatted_small_order_amount_difference: missing } = cart.price_summary ?? {};
  // The comparison comes before the division, so a subtotal of 0 is not divided by a threshold of
  // 0. A subtotal of 15 against 20 gives 75. Once the threshold is reached the share is 0, not
  // 100, which hides the banner.
  const share = subtotal < threshold ? (subtotal / threshold) * 100 : 0;
  if (!share || !missing) return null;

  return (
    <View style={styles.banner}>
      <CommonIcon xml={Resources.svg.yk.shopCart.smallOrderFeeSvg} width={43} height={39} />
      <View style={styles.content}>
        <Text style={FontStyle.ParagraphXSmall}>
          Add <Text style={styles.amount}>{missing}</Text> to waive your Small Order Fee
        </Text>
        <View
          accessible
          role="progressbar"
          aria-valuemin={0}
          aria-valuemax={100}
          aria-valuenow={Math.round(share)}
          style={styles.track}
        >
          <Svg width="100%" height="100%">
            <Defs>
              <LinearGradient id="smallOrderFill" x1="0" y1="0" x2="1" y2="0">
                <Stop offset="0" stopColor={Color.Icon.YKDefault} />
                <Stop offset="1" stopColor={Color.Interactive.Default} />
              </LinearGradient>
            </Defs>
            <Rect width={`${share}%`} height="100%" rx={scale(2)} fill="url(#smallOrderFill)" />
          </Svg>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(12),
    paddingVertical: scale(12),
    paddingHorizontal: scale(24),
    backgroundColor: Color.Surface.Yarrowby,
  },
  content: { flex: 1, gap: scale(8) },
  amount: { ...FontStyle.ParagraphXSmall, fontFamily: FontType.volteSemibold },
  track: {
    height: scale(4),
    borderRadius: scale(2),
    overflow: 'hidden',
    backgroundColor: Color.Border.Default,
  },
});
