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

interface PlacingProps {
  disabled: boolean;
  /** The order is being placed. */
  loading: boolean;
  onPress: () => void;
}

interface WalletButtonProps extends PlacingProps {
  isApplePay: boolean;
  /** Stands before the wallet's mark. Without it Apple Pay has "Order with", and Google Pay only its mark. */
  text?: string;
}

interface PlaceOrderButtonProps extends PlacingProps {
  method: Maybe<PaymentMethodView>;
  /** In dollars. */
  total: number;
  walletText?: string;
  children: string;
}

/**
 * Places the order of every checkout. The spinner isn't the kit button's own, which stops as soon as the order's page opens
 * and the checkout begins to slide out.
 */
export const PlaceOrderButton = ({
  method,
  total,
  walletText,
  children,
  ...button
}: PlaceOrderButtonProps) => (
  <View>
    {total > 0 && isWalletMethod(method) ? (
      <WalletButton {...button} isApplePay={method === PaymentMethodView.APPLE_PAY} text={walletText} />
    ) : (
      <Button
        type="primary"
        innerTestID="place_order_button"
        disabled={button.disabled}
        style={styles.cardButton}
        onPress={button.onPress}
      >
        {button.loading ? '' : children}
      </Button>
    )}
    {button.loading && (
      <View pointerEvents="none" role="progressbar" accessibilityLabel="Loading" style={styles.cover}>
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

/** For an order that the phone's wallet pays. */
function WalletButton({ isApplePay, text, disabled, loading, onPress }: WalletButtonProps) {
  const label = text ?? 'Order with';
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={`${label} ${isApplePay ? 'Apple Pay' : 'Google Pay'}`}
      disabled={disabled}
      style={styles.walletButton}
      onPress={onPress}
    >
      <View style={[styles.walletLabel, loading && styles.hidden]}>
        {isApplePay ? (
          <>
            <Text {...testID('apple_pay_place_order')} style={styles.orderWith}>
              {label}
            </Text>
            <Image source={Resources.icons.payment.applePay2} />
          </>
        ) : (
          <>
            {!!text && <Text style={styles.orderWith}>{text}</Text>}
            <Image
              {...testID('google_pay_place_order')}
              source={Resources.icons.payment.googlePay}
              tintColor={Color.Text.OnInteractive}
            />
          </>
        )}
      </View>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  walletButton: {
    height: scale(50),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: scale(5),
    backgroundColor: 'black',
  },
  walletLabel: { flexDirection: 'row', alignItems: 'center', gap: scale(6) },
  orderWith: { ...FontStyle.ParagraphMediumMed, color: Color.Text.OnInteractive },
  cardButton: { width: '100%' },
  cover: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  spinner: { width: scale(25), height: scale(25) },
  hidden: { opacity: 0 },
});
