// What the lines of the cart, of a subscriber's week and of a placed order have in common.
import { StyleSheet, View } from 'react-native';
import { Text } from '@/component';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { Resources } from '@/resources';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import type { Maybe } from '@/shared/format/Maybe';
import { scale } from '@/shared/scale';

/**
 * Asks for just the two fields it needs, so different kinds of line records can be passed as they
 * are.
 */
interface Customized {
  customization_display_name: Maybe<string>;
  formatted_additional_price?: Maybe<string>;
}

/**
 * Shows the chosen customization with its extra price, if there is one: "Brown rice" and "$2.00"
 * read "Brown rice+$2.00". Without a name nothing is rendered, even if a price is given.
 */
export function Customization({ of }: { of: Customized }) {
  const { customization_display_name: name, formatted_additional_price: extra } = of;
  return name ? (
    <View style={styles.customization}>
      <CommonIcon
        xml={Resources.svg.yk.shopCart.doubleHeadedArrow}
        width={11}
        height={12}
        style={styles.swapMark}
      />
      <Text style={styles.note}>{extra ? `${name}+${extra}` : name}</Text>
    </View>
  ) : null;
}

/**
 * Renders nothing for a null or empty price, so callers needn't check it first.
 */
export const StruckPrice = ({ children }: { children: Maybe<string> }) =>
  children ? <Text style={styles.struck}>{children}</Text> : null;

interface LinePriceProps {
  /**
   * Both amounts arrive formatted and are printed unchanged.
   */
  of: { formatted_subtotal: string; formatted_original_subtotal: string };
  isSubscription: boolean;
}

/**
 * For a subscription the original subtotal stands struck through before the one to pay. The two
 * are not compared, so both appear even when they are equal.
 */
export const LinePrice = ({ of, isSubscription }: LinePriceProps) => (
  <View style={styles.row}>
    {isSubscription && <StruckPrice>{of.formatted_original_subtotal}</StruckPrice>}
    <Text style={FontStyle.ParagraphSmall}>{of.formatted_subtotal}</Text>
  </View>
);

/**
 * flexShrink lets a long customization name wrap beside the swap mark instead of pushing past the
 * row's edge.
 */
const styles = StyleSheet.create({
  customization: { flexDirection: 'row', alignItems: 'center', gap: scale(4) },
  swapMark: { marginTop: scale(2) },
  row: { flexDirection: 'row', alignItems: 'center', gap: scale(6) },
  note: { ...FontStyle.ParagraphXSmall, color: Color.Text.Subdued, flexShrink: 1 },
  struck: { ...FontStyle.ParagraphSmall, color: Color.Text.Subtle, textDecorationLine: 'line-through' },
});
