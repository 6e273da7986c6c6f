/*
 * Draws the box with the gift card balance, and the note below it, which is also exported for use
 * without the box.
 */
import { StyleSheet, View } from 'react-native';
import { PaymentIcon, Text } from '@/component';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';

export const GiftCardNote = () => (
  <Text style={styles.note}>Your gift card balance is automatically applied.</Text>
);

/**
 * Prints the price as it comes, currency sign and all, and makes no check of the amount.
 * OtherPaymentMethod draws the box just for a balance above zero.
 */
export const GiftCard = ({ formattedPrice }: { formattedPrice: string }) => (
  <View style={styles.box}>
    <Text style={FontStyle.EyebrowSmallAlt}>GIFT CARD BALANCE</Text>
    <View style={styles.balance}>
      <PaymentIcon paymentInfo="Gift Card" />
      <Text style={FontStyle.ParagraphSmallMed}>{formattedPrice}</Text>
    </View>
    <GiftCardNote />
  </View>
);

const styles = StyleSheet.create({
  box: {
    gap: scale(12),
    marginVertical: scale(12),
    marginHorizontal: CommonStyles.padding,
    padding: scale(16),
    borderWidth: 1,
    borderRadius: scale(4),
    borderColor: Color.Border.Default,
  },
  balance: { flexDirection: 'row', alignItems: 'center', gap: scale(12) },
  note: { ...FontStyle.ParagraphXSmall, color: Color.Text.Subtle },
});
