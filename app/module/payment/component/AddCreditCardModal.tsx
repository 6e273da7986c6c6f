/*
 * Collects a new card in a sheet and hands it to `createCard` together with the source the caller
 * gave. CardFields draws the inputs and reports each edit through `changeForm`, so the typed card
 * stays in this component until `submit` dispatches it. The close button calls `onDismiss` and
 * dispatches nothing.
 */
import { useEffect } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { Button, Text, X16 } from '@/component';
import { CloseButton } from '@/component/HopUp/CloseButton';
import { sheetStyles } from '@/component/HopUp/sheetStyles';
import { useKeyboardSpace } from '@/component/Keyboard/useKeyboardSpace';
import { actionsOf, dispatch } from '@/framework';
import { dismissKeyboard } from '@/platform/native/keyboard';
import { CommonStyles } from '@/shared/CommonStyles';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import type { AddPaymentSource } from '@/shared/vocabulary';
import { CardFields, useCardForm } from './CardFields';

const paymentActions = actionsOf('payment');

/** The card form of an order that can't be placed without a card. */
export function AddCreditCardModal({
  source,
  onDismiss,
}: {
  source: AddPaymentSource;
  onDismiss: () => void;
}) {
  const [form, changeForm] = useCardForm();
  // Drives the height of the empty view under the button, which pushes the button up while the
  // keyboard is open.
  const keyboardSpace = useKeyboardSpace();

  // The flag outlives the tip flow, and this card would pay that tip.
  useEffect(() => {
    dispatch(paymentActions.setIsAddTip(false));
  }, []);

  // The button isn't tied to `isValidCard` as it is in AddPayment, so `createCard` can receive a
  // form with empty or incomplete fields.
  const submit = () => {
    dismissKeyboard();
    dispatch(paymentActions.createCard(form, source));
  };

  return (
    <View style={[sheetStyles.sheet, styles.sheet]}>
      <Text role="heading" style={styles.title}>
        Add a credit card to process your order
      </Text>
      <CardFields form={form} expiryLabel="Expiration date" hasDefaultSwitch onChange={changeForm} />
      <Button type="primary" style={styles.button} onPress={guarded(submit)}>
        Add payment method
      </Button>
      <Animated.View style={{ height: keyboardSpace }} />
      <CloseButton icon={<X16 />} style={[sheetStyles.close, styles.close]} onPress={onDismiss} />
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { paddingTop: scale(48), paddingHorizontal: CommonStyles.padding, paddingBottom: scale(34) },
  title: { ...CommonStyles.heading3, marginBottom: scale(20) },
  button: { marginTop: scale(16) },
  close: { top: scale(12) },
});
