/*
 * Renders a banner that tells the customer what a membership saved on an order, or nothing when
 * there is no amount. It keeps no state: the amount arrives as finished text and is shown as
 * given, in its own font inside the sentence.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { FontType } from '@/shared/FontType';
import type { Maybe } from '@/shared/format/Maybe';
import { scale } from '@/shared/scale';
import { MemberSmallLogo } from '../icon/logos';
import { testID } from '../testID';
import { Text } from '../Text/Text';

export interface TolvikPlusSavingsFeeProps {
  /**
   * Null, undefined and an empty string hide the banner; other text shows it, even '0', which is
   * truthy as a string.
   */
  amount?: Maybe<string>;
  /**
   * Ends the banner's test ID: 'cart' gives membership_savings_banner_on_cart.
   */
  innerTestID?: string;
  style?: StyleProp<ViewStyle>;
}

/** What the membership saved on an order. */
export const TolvikPlusSavingsFee = ({ amount, innerTestID = '', style }: TolvikPlusSavingsFeeProps) =>
  amount ? (
    <View {...testID(`membership_savings_banner_on_${innerTestID}`)} style={[styles.banner, style]}>
      <MemberSmallLogo width={24} height={24} />
      <Text style={styles.text}>
        <Text style={[FontStyle.ParagraphXSmall, styles.amount]}>{amount}</Text> saved on this order with
        Tolvik+
      </Text>
    </View>
  ) : null;

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: scale(8),
    borderRadius: scale(4),
    backgroundColor: Color.Surface.Membership,
  },
  text: { ...FontStyle.ParagraphXSmall, flex: 1, marginLeft: scale(8) },
  amount: { fontFamily: FontType.volteMedium },
});
