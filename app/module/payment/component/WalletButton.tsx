/*
 * Draws a black button for Apple Pay or Google Pay, with an optional text before the wallet's
 * mark. The isApplePay flag picks the mark, the test ID and the spoken name. Loading hides the
 * content and puts a spinner in its place, and the disabled flag blocks presses and dims the
 * button. The two flags are independent, so the caller decides whether a loading button can still
 * be pressed.
 */
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { testID, Text } from '@/component';
import { AnimationPlayer } from '@/platform/view/AnimationPlayer';
import { Resources } from '@/resources';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';

interface WalletButtonProps {
  /**
   * Comes from the caller and isn't read from the platform here.
   */
  isApplePay: boolean;
  /** Stands before the wallet's mark. Without it Apple Pay has "Order with", and Google Pay only its mark. */
  text?: string;
  disabled: boolean;
  loading: boolean;
  onPress: () => void;
}

/** Places an order that the phone's wallet pays. */
export function WalletButton({ isApplePay, text, disabled, loading, onPress }: WalletButtonProps) {
  // Google Pay uses this default only in the accessibility label. With no text, its button shows
  // the mark alone but is read as "Order with Google Pay".
  const label = text ?? 'Order with';
  // The label is made transparent while loading instead of being removed, so its test IDs stay in
  // the tree and the layout doesn't move.
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={`${label} ${isApplePay ? 'Apple Pay' : 'Google Pay'}`}
      disabled={disabled}
      style={[styles.walletButton, disabled && styles.dimmed]}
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
      {loading && (
        <AnimationPlayer
          document={Resources.animations.spinner.buttonLoading}
          style={styles.spinner}
          autoPlay
          loop
        />
      )}
    </TouchableOpacity>
  );
}

/**
 * The spinner is positioned absolutely, so it takes no room beside the hidden label. It has no
 * offsets and is therefore centred by the button's own alignment.
 */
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
  spinner: { position: 'absolute', width: scale(25), height: scale(25) },
  dimmed: { opacity: 0.3 },
  hidden: { opacity: 0 },
});
