/*
 * Draws a payment method in a box of fixed size. Credit and gift cards get a vector icon on a
 * green ground; for other names paymentImage chooses the picture.
 */
import { memo } from 'react';
import { Image, StyleSheet, View, type ImageStyle, type StyleProp } from 'react-native';
import { Resources } from '@/resources';
import { CommonStyles } from '@/shared/CommonStyles';
import type { Maybe } from '@/shared/format/Maybe';
import { scale } from '@/shared/scale';
import { SvgMarkup } from '../icon/SvgMarkup';
import { paymentImage } from './paymentImage';

export interface PaymentIconProps {
  /** The payment's display name: "Gift Card", "Apple Pay", "Visa *4242". */
  paymentInfo?: Maybe<string>;
  /**
   * Applied last in both branches, so it can override the size of the box.
   */
  style?: StyleProp<ImageStyle>;
}

export const PaymentIcon = memo(function PaymentIcon({ paymentInfo, style }: PaymentIconProps) {
  // The whole text must match here, whereas paymentImage searches within it: "Visa *4242" finds
  // its picture, but "Gift Card 10" would get the picture for no payment.
  return paymentInfo === 'Credit' || paymentInfo === 'Gift Card' ? (
    <View style={[styles.card, styles.balance, style]}>
      <SvgMarkup xml={Resources.svg.payment.paymentMethod.giftCard} width={scale(13)} height={scale(13)} />
    </View>
  ) : (
    <Image source={paymentImage(paymentInfo)} resizeMode="contain" style={[styles.card, style]} />
  );
});

const styles = StyleSheet.create({
  card: { width: scale(36), height: scale(23) },
  balance: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 2,
    backgroundColor: CommonStyles.color.darkForestGreen,
  },
});
