/*
 * Takes a new card on a page of its own and creates it through one of two payment actions,
 * depending on whether the route brings a `cartSource`. useCardForm holds the form, CardFields
 * edits it, and `isValidCard`, worked out on each render, enables the button. The header arrow and
 * the back button share `leave`.
 */
import type { StackScreenProps } from '@react-navigation/stack';
import { useEffect } from 'react';
import { View } from 'react-native';
import { Button, KeyboardScrollView, Screen } from '@/component';
import { leaveChangedForm } from '@/component/HopUp/sheets';
import { useBackButton } from '@/component/useBackButton';
import { dispatch } from '@/framework';
import { dismissKeyboard } from '@/platform/native/keyboard';
import { Navigation } from '@/service/Navigation';
import type { RouteParams } from '@/service/navigation/RouteParams';
import { isValidCard } from '../cardForm';
import { paymentActions } from '../index';
import { PaymentEvent } from '../PaymentEvent';
import { CardFields, useCardForm } from './CardFields';
import { formStyles } from './formStyles';

export function AddPayment({ route }: StackScreenProps<RouteParams, 'AddPayment'>) {
  // The page can be opened without params. Then both sources are undefined, and `submit` takes the
  // `createCard` branch with the tip flag off.
  const { source, cartSource, isAddTip = false } = route.params ?? {};
  const [form, changeForm] = useCardForm();
  const isValid = isValidCard(form);

  const submit = () => {
    dismissKeyboard();
    // The account's list, opened by a link over this page, forgets it when it closes.
    dispatch(paymentActions.setIsAddTip(isAddTip));
    // With a `cartSource` the default switch is hidden, so `isDefault` keeps its first value,
    // false, for a card of the cart.
    dispatch(
      cartSource
        ? paymentActions.addShopCartPayment(form, cartSource)
        : paymentActions.createCard(form, source),
    );
  };
  const leave = () => {
    dismissKeyboard();
    // Only a valid card for the cart is worth a question. A half-typed one, or any card outside
    // the cart flow, is dropped without asking.
    if (cartSource && isValid) {
      leaveChangedForm(submit);
    } else {
      Navigation.goBack();
    }
  };

  useBackButton(leave);
  useEffect(() => PaymentEvent.formShown(), []);

  return (
    <Screen
      headerType="LIGHT"
      titleConfig={{ title: 'ADD PAYMENT METHOD' }}
      leftIconConfig={{ onPress: leave }}
      pageTestID="ADD_PAYMENT_PAGE"
    >
      <KeyboardScrollView
        keyboardScrollViewProps={{ keyboardShouldPersistTaps: 'handled' }}
        footerComponent={
          <View style={formStyles.footer}>
            <Button
              type="primary"
              disabled={!isValid}
              innerTestID="confirm_on_add_payment_page"
              onPress={submit}
            >
              ADD PAYMENT METHOD
            </Button>
          </View>
        }
      >
        <View style={formStyles.page}>
          <CardFields
            form={form}
            expiryLabel="Exp. Date"
            hasDefaultSwitch={!cartSource}
            onChange={changeForm}
          />
        </View>
      </KeyboardScrollView>
    </Screen>
  );
}
