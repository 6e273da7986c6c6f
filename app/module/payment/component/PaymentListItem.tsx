/*
 * Draws one pressable row of a payment list, with an icon, a one-line text, a state mark and an
 * optional divider. The account flag gives the row its two forms: in the account's list it is a
 * button with a chevron, and in the chooser a radio whose checked state follows the selection. The
 * row holds no state, so a press only reaches the caller, which must pass new props to move the
 * mark.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { Check16, Chevron16, PaymentIcon, testID, Text } from '@/component';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';

/**
 * The row gathers these fields with a rest parameter and hands them whole to MethodState, so a
 * field added here reaches both.
 */
interface MethodStateProps {
  isExpired?: boolean;
  /** In the chooser the method is the current choice; in the account's list it is the default. */
  isSelected: boolean;
  isAccountPayment: boolean;
}

interface PaymentListItemProps extends MethodStateProps {
  /**
   * Serves both as the visible text and as the value from which the icon is chosen.
   */
  paymentInfo: string;
  showLine: boolean;
  paymentItemTestId?: string;
  onPress: () => void;
}

function MethodState({ isExpired, isSelected, isAccountPayment }: MethodStateProps) {
  // Expiry wins over selection: a default card that has expired shows "Expired" and not "Default".
  if (isExpired) return <Text style={styles.expired}>Expired</Text>;
  if (!isSelected) return null;
  return isAccountPayment ? <Text style={styles.default}>Default</Text> : <Check16 />;
}

/** A saved card or the wallet. */
export const PaymentListItem = ({
  paymentInfo,
  showLine,
  paymentItemTestId,
  onPress,
  ...state
}: PaymentListItemProps) => (
  <>
    <Pressable
      {...(paymentItemTestId && testID(paymentItemTestId))}
      {...(state.isAccountPayment ? { role: 'button' } : { role: 'radio', 'aria-checked': state.isSelected })}
      style={styles.row}
      onPress={onPress}
    >
      <PaymentIcon paymentInfo={paymentInfo} />
      <Text numberOfLines={1} style={styles.name}>
        {paymentInfo}
      </Text>
      <MethodState {...state} />
      {state.isAccountPayment && <Chevron16 />}
    </Pressable>
    {showLine && <View style={CommonStyles.dividerLineStyle} />}
  </>
);

const styles = StyleSheet.create({
  row: {
    height: scale(68),
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(12),
    paddingHorizontal: CommonStyles.padding,
  },
  name: { ...FontStyle.ParagraphSmall, flex: 1 },
  expired: { ...FontStyle.ParagraphXSmall, color: Color.Text.Warning },
  default: { ...FontStyle.ParagraphXSmall, color: Color.Text.Subtle },
});
