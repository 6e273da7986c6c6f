/*
 * Shows the current payment method as a row and lets the customer press it to change the method.
 * The props pass through labelOf, and the resulting label decides what is shown, which icon is
 * asked for and whether the row is locked. A press needs both an unlocked row and a focused
 * screen. The component keeps no choice of its own: onPress tells the caller, and new props bring
 * the result back.
 */
import {
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { Chevron16, PaymentIcon, testID, Text } from '@/component';
import { useScreenFocus } from '@/component/useScreenFocus';
import type { PaymentPair } from '@/service/api/records/payment';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { PaymentMethodView } from '@/shared/vocabulary';
import { GiftCardNote } from './GiftCard';

/**
 * Partial makes a missing method different from null: null shows the prompt to add a payment,
 * while undefined falls through to the card's text.
 */
export interface PaymentMethodProps extends Partial<PaymentPair> {
  /** The label while `payment_method` is null. */
  noPaymentText?: string;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  /** Applies to the label while no method is set. */
  infoStyle?: StyleProp<TextStyle>;
  textTestId?: string;
  arrowTestId?: string;
  onPress: () => void;
}

/**
 * A credit card has no entry on purpose, since its label is the text of the card itself.
 * PaymentMethod also compares labels with two of these entries to lock the row.
 */
const methodLabels: { readonly [Method in PaymentMethodView]?: string } = {
  APPLE_PAY: 'Apple Pay',
  GOOGLE_PAY: 'Google Pay',
  GIFT_CARD: 'Gift Card',
  CREDIT: 'Credit',
};

function labelOf({ payment_method, credit_card, noPaymentText = 'add payment' }: PaymentMethodProps): string {
  // Only null counts as "no method". With payment_method undefined and no card the label is empty,
  // and the row shows just its title and arrow.
  if (payment_method === null) return noPaymentText;
  return (payment_method && methodLabels[payment_method]) ?? credit_card?.credit_card_info ?? '';
}

/** The row that shows what pays for a purchase. It is locked while a balance covers the whole amount. */
export function PaymentMethod(props: PaymentMethodProps) {
  const { payment_method, credit_card, disabled, style, titleStyle, infoStyle, onPress } = props;
  const { textTestId = 'edit payment text', arrowTestId = 'add_payment_on_checkout_page' } = props;
  const isOnTop = useScreenFocus();
  const label = labelOf(props);
  // The label is always a string, so this works only while both entries exist in methodLabels; a
  // removed entry would be undefined, match nothing and leave the row open.
  const isLocked = disabled || label === methodLabels.CREDIT || label === methodLabels.GIFT_CARD;
  // The method is checked too, so an expired card record that stays in the props beside a wallet
  // method raises no warning.
  const isExpired = payment_method === PaymentMethodView.CREDIT_CARD && credit_card?.is_expired;

  // The touchable isn't one accessible element, so the label and the arrow inside stay reachable
  // by their own test IDs. Losing focus blocks presses but leaves the arrow in place, because the
  // arrow depends on isLocked alone.
  return (
    <TouchableOpacity
      accessible={false}
      activeOpacity={0.7}
      disabled={isLocked || !isOnTop}
      style={[styles.row, style]}
      onPress={onPress}
    >
      <View style={styles.texts}>
        <Text style={[CommonStyles.eyebrowPrimary, titleStyle]}>PAYMENT METHOD</Text>
        <View style={styles.method}>
          {!!payment_method && <PaymentIcon paymentInfo={label} />}
          {!!label && (
            <Text
              {...testID(textTestId)}
              role={isLocked ? undefined : 'button'}
              style={[styles.label, !payment_method && [styles.noMethod, infoStyle]]}
            >
              {label}
            </Text>
          )}
          {!!label && isExpired && <Text style={styles.expired}>Card expired</Text>}
        </View>
        {payment_method === PaymentMethodView.GIFT_CARD && <GiftCardNote />}
      </View>
      {!isLocked && (
        <View {...testID(arrowTestId)}>
          <Chevron16 />
        </View>
      )}
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: scale(20),
    paddingHorizontal: CommonStyles.padding,
  },
  texts: { flex: 1, gap: scale(12) },
  method: { flexDirection: 'row', alignItems: 'center', gap: scale(12) },
  label: { ...FontStyle.ParagraphSmall, flexShrink: 1 },
  noMethod: { color: Color.Text.Interactive },
  expired: { ...FontStyle.ParagraphXSmall, color: Color.Text.Warning },
});
