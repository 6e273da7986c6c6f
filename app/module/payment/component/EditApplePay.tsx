/*
 * Edits one switch, whether the wallet is the account's default method, and sends the result
 * through `updateNativePayDefault`. The switch works on a local copy, so the payment state stays
 * untouched until `save` dispatches. The header arrow and the back button share `leave`, which
 * compares the copy with the state.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, Screen, SettingSwitch } from '@/component';
import { leaveChangedForm } from '@/component/HopUp/sheets';
import { useBackButton } from '@/component/useBackButton';
import { dispatch, useModuleState } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { paymentActions, walletMethod } from '../index';
import { formStyles } from './formStyles';

/** Makes the phone's wallet the account's default method, on both systems. */
export function EditApplePay() {
  const { nativePayIsDefault } = useModuleState('payment', ['nativePayIsDefault']);
  // Read from the state once, when the page opens; later changes of the state don't move the
  // switch.
  const [isDefault, setIsDefault] = useState(nativePayIsDefault);

  // Switching off sends null in place of the wallet, so that it is no longer named as the default.
  const save = () =>
    dispatch(
      paymentActions.updateNativePayDefault({ default_payment_method: isDefault ? walletMethod : null }),
    );
  // Switching on and off again equals the start, and the page closes without a question.
  const leave = () => (isDefault === nativePayIsDefault ? Navigation.goBack() : leaveChangedForm(save));
  useBackButton(leave);

  return (
    <Screen
      headerType="LIGHT"
      titleConfig={{ title: 'EDIT PAYMENT' }}
      leftIconConfig={{ onPress: leave }}
      pageTestID="EDIT_PAYMENT_PAGE"
    >
      <View style={styles.content}>
        <SettingSwitch
          title="SET AS DEFAULT"
          textStyle={FontStyle.EyebrowMediumAlt}
          switchValue={isDefault}
          onChange={setIsDefault}
        />
      </View>
      <View style={formStyles.footer}>
        <Button type="primary" innerTestID="save_payment_method" onPress={save}>
          SAVE PAYMENT METHOD
        </Button>
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({ content: { flex: 1, paddingHorizontal: CommonStyles.padding } });
