/*
 * Shows the current payment method and lets the customer pick another, both when buying a
 * membership and when one is running. It keeps no state: the choice travels through the payment
 * list to the caller's updatePaymentMethod, and the new method comes back as props.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { PaymentIcon, Text } from '@/component';
import { PaymentMethod } from '@/module/payment';
import type { PaymentPair } from '@/service/api/records/payment';
import { Navigation } from '@/service/Navigation';
import { UserService } from '@/service/UserService';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { openPaymentList } from '../payment';
import type { PaymentChange } from '../type';
import { membershipStyles as common } from './styles';

interface MembershipPaymentProps extends Partial<PaymentPair> {
  /**
   * Read only for a purchase. The gift card note needs a balance other than 0 and a payment
   * method, since its text speaks of the order in which the two are used.
   */
  gift_card_balance?: number;
  updatePaymentMethod: (change: PaymentChange) => void;
  /** False for the payment of a running membership. */
  isPurchase: boolean;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

export function MembershipPayment({
  payment_method = null,
  credit_card = null,
  gift_card_balance,
  updatePaymentMethod,
  isPurchase,
  disabled,
  style,
}: MembershipPaymentProps) {
  const payment = { payment_method, credit_card };
  const change = () => {
    // Someone who is not logged in is sent to Login instead of the payment list. The second
    // argument is the inverse of isPurchase, so it is true for a running membership.
    if (UserService.isLogin) openPaymentList(payment, !isPurchase, updatePaymentMethod);
    else Navigation.switch('Login', { source: 'MembershipPlan' });
  };

  return (
    <View style={style}>
      <PaymentMethod {...payment} noPaymentText="Add a payment method" disabled={disabled} onPress={change} />
      {isPurchase && !!gift_card_balance && !!payment_method && (
        <View style={styles.note}>
          <View style={common.row}>
            <PaymentIcon paymentInfo="Gift Card" />
            <Text style={FontStyle.ParagraphSmall}>Gift Card</Text>
          </View>
          <Text style={common.footnote}>
            Your gift card balance is automatically applied first before your payment method on file.
          </Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  note: { gap: scale(6), paddingHorizontal: CommonStyles.padding, paddingBottom: scale(20) },
});
