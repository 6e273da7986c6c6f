/*
 * Edits the expiry, zip code and default flag of a saved card, or deletes the card. The edited
 * values live in the payment state as `updatePaymentRequest`: each keystroke dispatches a change,
 * the page renders what comes back, and `save` needs no form of its own. The values at the start
 * come with the route, and `leave` compares the two. Number and CVC are shown masked and can't be
 * edited.
 */
import type { StackScreenProps } from '@react-navigation/stack';
import { useRef } from 'react';
import { View } from 'react-native';
import { Button, InputV2, type InputV2Handle, KeyboardScrollView, Screen } from '@/component';
import { leaveChangedForm } from '@/component/HopUp/sheets';
import { useBackButton } from '@/component/useBackButton';
import { dispatch, useModuleState } from '@/framework';
import { dismissKeyboard } from '@/platform/native/keyboard';
import { Navigation } from '@/service/Navigation';
import type { RouteParams } from '@/service/navigation/RouteParams';
import { Color } from '@/shared/Color';
import { guarded } from '@/shared/PreventDoublePress';
import { canSubmit, hasChanged } from '../cardForm';
import { paymentActions } from '../index';
import { showDeleteCardAlert } from '../sheets';
import { DefaultSwitch, ExpiryField, ZipCodeField } from './CardFields';
import { formStyles } from './formStyles';

/**
 * Spread into the inputs for number and CVC, which are there for orientation and have neither
 * `onChangeText` nor a validator.
 */
const lockedField = { editable: false, colorInputText: Color.Text.Subtle, style: formStyles.field };

/**
 * Borrows the parameter list of the action, so a field name or a value the action doesn't accept
 * fails to compile here as well.
 */
const change = (...field: Parameters<typeof paymentActions.changeUpdatePaymentRequest>) =>
  dispatch(paymentActions.changeUpdatePaymentRequest(...field));

/**
 * Can stand outside the component because `updateCredit` gets no arguments: the edits have already
 * been dispatched one by one.
 */
function save(): void {
  dismissKeyboard();
  dispatch(paymentActions.updateCredit());
}

export function EditPayment({ route }: StackScreenProps<RouteParams, 'EditPayment'>) {
  // These are the edited values, not the saved ones. Parts of them may be missing, which is why
  // the inputs fall back to an empty text and the switch to false.
  const {
    updatePaymentRequest: form,
    last_four_digits,
    creditId,
  } = useModuleState('payment', ['updatePaymentRequest', 'last_four_digits', 'creditId']);
  // The CVC between the two fields is locked, so a complete expiry moves the focus straight to the
  // zip code.
  const zipCodeField = useRef<InputV2Handle>(null);

  // The delete action is dispatched from the callback given to the alert, not by the button
  // itself.
  const askToDelete = () =>
    showDeleteCardAlert(() => dispatch(paymentActions.deleteCreditCard(creditId, true)));
  const leave = () => {
    dismissKeyboard();
    // Asks only when there is something that could be saved. A change that leaves the expiry or
    // the zip code invalid is given up silently. An `isDefault` that was undefined and is now
    // false counts as unchanged, since `hasChanged` treats empty values alike.
    if (canSubmit(form) && hasChanged(form, route.params.params)) {
      leaveChangedForm(save);
    } else {
      Navigation.goBack();
    }
  };
  useBackButton(leave);

  return (
    <Screen
      headerType="LIGHT"
      titleConfig={{ title: 'EDIT PAYMENT' }}
      leftIconConfig={{ onPress: leave }}
      pageTestID="EDIT_PAYMENT_PAGE"
    >
      <KeyboardScrollView
        keyboardScrollViewProps={{ keyboardShouldPersistTaps: 'handled' }}
        footerComponent={
          <View style={formStyles.footer}>
            <Button innerTestID="delete button" onPress={guarded(askToDelete)}>
              DELETE PAYMENT METHOD
            </Button>
            <Button
              type="primary"
              disabled={!canSubmit(form)}
              innerTestID="save changes button"
              onPress={save}
            >
              SAVE CHANGES
            </Button>
          </View>
        }
      >
        <View style={formStyles.page}>
          <InputV2
            {...lockedField}
            label="Card number"
            innerTestID="card input"
            value={`**** **** **** ${last_four_digits}`}
          />
          <View style={formStyles.row}>
            <View style={formStyles.half}>
              <ExpiryField
                label="Exp. Date"
                innerTestID="expiration date text"
                value={form.expirationDate ?? ''}
                onChange={(text) => change('expirationDate', text)}
                onComplete={() => zipCodeField.current?.focus()}
              />
            </View>
            <View style={formStyles.half}>
              <InputV2
                {...lockedField}
                label="CVC"
                labelTransform="none"
                innerTestID="cvc input"
                value="****"
              />
            </View>
          </View>
          <ZipCodeField
            ref={zipCodeField}
            value={form.billingZipCode ?? ''}
            onChange={(text) => change('billingZipCode', text)}
          />
          <DefaultSwitch value={!!form.isDefault} onChange={(isDefault) => change('isDefault', isDefault)} />
        </View>
      </KeyboardScrollView>
    </Screen>
  );
}
