/*
 * Renders the button that places an order, in the look of a wallet or of the kit's primary button.
 * The method and the total pick the look, and both looks receive the same disabled flag and press
 * handler. While loading, the button's content is taken out and a spinner is laid over it, so the
 * button keeps its place. The component doesn't track the order: the caller sets loading and
 * clears it.
 */
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { Button, testID, Text } from '@/component';
import { AnimationPlayer } from '@/platform/view/AnimationPlayer';
import { Resources } from '@/resources';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import type { Maybe } from '@/shared/format/Maybe';
import { scale } from '@/shared/scale';
import { PaymentMethodView } from '@/shared/vocabulary';
import { isWalletMethod } from '../wallet/NativePaymentUtil';

interface PlaceOrderButtonProps {
  /**
   * May be absent, in which case the kit button is drawn.
   */
  method: Maybe<PaymentMethodView>;
  /** In dollars. */
  total: number;
  /** Stands before the wallet's mark. Without it Apple Pay has "Order with", and Google Pay only its mark. */
  walletText?: string;
  /**
   * Loading doesn't set this flag, so a caller that wants the button itself disabled during an
   * order has to pass both.
   */
  disabled: boolean;
  loading: boolean;
  onPress: () => void;
  children: string;
}

/**
 * Places the order of every checkout. Its spinner isn't the kit button's, which stops as soon as another page opens, while
 * the checkout still slides out.
 */
export function PlaceOrderButton({
  method,
  total,
  walletText,
  children,
  loading,
  ...button
}: PlaceOrderButtonProps) {
  // Decides between the two wallets only inside the wallet branch; there, false means Google Pay.
  const isApplePay = method === PaymentMethodView.APPLE_PAY;
  // Only a missing walletText gets the default. Without it Apple Pay shows "Order with" before its
  // mark, while Google Pay shows the mark alone.
  const text = walletText ?? (isApplePay ? 'Order with' : '');
  // A wallet button needs an amount to charge: with Apple Pay and a total of 0 the kit button
  // appears instead. The accessibility label falls back to "Order with", so Google Pay without a
  // text is still read as "Order with Google Pay". The spinner's cover comes last among the
  // children, which puts it above either button.
  return (
    <View>
      {total > 0 && isWalletMethod(method) ? (
        <TouchableOpacity
          {...button}
          accessibilityRole="button"
          accessibilityLabel={`${text || 'Order with'} ${isApplePay ? 'Apple Pay' : 'Google Pay'}`}
          style={styles.walletButton}
        >
          {!loading && !!text && (
            <Text {...(isApplePay && testID('apple_pay_place_order'))} style={styles.orderWith}>
              {text}
            </Text>
          )}
          {!loading && isApplePay && <Image source={Resources.icons.payment.applePay2} />}
          {!loading && !isApplePay && (
            <Image
              {...testID('google_pay_place_order')}
              source={Resources.icons.payment.googlePay}
              tintColor={Color.Text.OnInteractive}
            />
          )}
        </TouchableOpacity>
      ) : (
        <Button {...button} type="primary" innerTestID="place_order_button" style={styles.cardButton}>
          {loading ? '' : children}
        </Button>
      )}
      {loading && (
        <View accessible role="progressbar" accessibilityLabel="Loading" style={styles.cover}>
          <AnimationPlayer
            document={Resources.animations.spinner.buttonLoading}
            style={styles.spinner}
            autoPlay
            loop
          />
        </View>
      )}
    </View>
  );
}

/**
 * The wallet button has a fixed height, so it doesn't collapse when loading removes its text and
 * mark.
 */
const styles = StyleSheet.create({
  walletButton: {
    flexDirection: 'row',
    height: scale(50),
    gap: scale(6),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: scale(5),
    backgroundColor: 'black',
  },
  orderWith: { ...FontStyle.ParagraphMediumMed, color: Color.Text.OnInteractive },
  cardButton: { width: '100%' },
  cover: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  spinner: { width: scale(25), height: scale(25) },
});
