/*
 * Draws one pressable bar with a counted circle, two centred lines of text and a subtotal. It
 * holds no state: texts, count and press handler come from the props. A new item count goes down
 * to AnimationCount, which swells the number while the circle around it keeps its size.
 */
import { StyleSheet, TouchableWithoutFeedback, View, type StyleProp, type ViewStyle } from 'react-native';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { FontType } from '@/shared/FontType';
import { scale } from '@/shared/scale';
import { AnimationCount } from '../Count/AnimationCount';
import { testID } from '../testID';
import { Text } from '../Text/Text';

export interface CommonCartBannerProps {
  title: string;
  subtitle: string;
  /**
   * At 0 AnimationCount renders nothing, and the circle stays without a number.
   */
  itemCount: number;
  /**
   * Printed as it comes, so it must already be formatted.
   */
  formattedSubtotal: string;
  onPress: () => void;
  /**
   * Merged after the bar's own style, so a page can move or resize it.
   */
  style?: StyleProp<ViewStyle>;
  innerTestID?: string;
}

/** The cart bar that floats over a page's lower edge. */
export const CommonCartBanner = ({
  title,
  subtitle,
  itemCount,
  formattedSubtotal,
  onPress,
  style,
  innerTestID,
}: CommonCartBannerProps) => (
  <TouchableWithoutFeedback
    {...(innerTestID ? testID(innerTestID) : null)}
    accessibilityRole="button"
    onPress={onPress}
  >
    <View style={[styles.banner, style]}>
      <View style={styles.circle}>
        <AnimationCount
          count={itemCount}
          type="large"
          radius={scale(24)}
          style={styles.count}
          textStyle={styles.figure}
        />
      </View>
      <View style={styles.texts}>
        <Text style={styles.title}>{title}</Text>
        <Text numberOfLines={1} style={styles.subtitle}>
          {subtitle}
        </Text>
      </View>
      <Text style={styles.subtotal}>{formattedSubtotal}</Text>
    </View>
  </TouchableWithoutFeedback>
);

/**
 * The bar starts 25 from the left and is 50 narrower than `CommonStyles.width`, which leaves 25 on
 * the right of that width too. The row doesn't centre its children vertically: each gets its place
 * in the bar from its own top margin, so a new height needs new margins. The count's background is
 * transparent to let the circle behind it show.
 */
const styles = StyleSheet.create({
  banner: {
    position: 'absolute',
    bottom: scale(10),
    left: 25,
    width: CommonStyles.width - 50,
    height: scale(48),
    flexDirection: 'row',
    paddingHorizontal: scale(12),
    borderRadius: scale(4),
    backgroundColor: CommonStyles.color.forestGreen,
  },
  circle: {
    width: scale(24),
    height: scale(24),
    marginTop: scale(12.5),
    borderRadius: scale(12),
    backgroundColor: CommonStyles.color.brightWhite20,
  },
  count: { justifyContent: 'flex-start', backgroundColor: 'transparent' },
  figure: {
    marginTop: scale(2.5),
    fontFamily: FontType.volteSemibold,
    fontSize: scale(12),
    lineHeight: scale(18),
    letterSpacing: scale(2),
    color: Color.Text.OnInteractive,
  },
  texts: { flex: 1, marginHorizontal: 16 },
  title: {
    ...FontStyle.EyebrowXSmallAlt,
    marginTop: scale(7.6),
    textAlign: 'center',
    color: Color.Text.OnInteractive,
  },
  subtitle: { ...FontStyle.ParagraphXSmall, textAlign: 'center', color: Color.Text.OnInteractive },
  subtotal: { ...FontStyle.ParagraphXSmallMed, marginTop: scale(14.4), color: Color.Text.OnInteractive },
});
