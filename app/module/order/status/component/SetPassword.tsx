/*
 * Lets a customer choose a password and hands it to the wait-list module, or skip the step. The
 * password stays in local state until the button is pressed, and the button is enabled only when
 * the validator has no objection. The spacer at the bottom takes its height from the keyboard.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { Button, testID, Text } from '@/component';
import { dismissHopUp, type HopUpHooks } from '@/component/HopUp/closing';
import { sheetStyles } from '@/component/HopUp/sheetStyles';
import { useKeyboardSpace } from '@/component/Keyboard/useKeyboardSpace';
import { dispatch } from '@/framework';
import { PasswordField } from '@/module/login';
import { waitListActions, WaitListEvent } from '@/module/waitList';
import { dismissKeyboard } from '@/platform/native/keyboard';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { ValidatorUtil } from '@/shared/ValidatorUtil';

/** Offers a password to a customer who has ordered without one. */
export function SetPassword(hooks: HopUpHooks) {
  const [password, setPassword] = useState('');
  const keyboardSpace = useKeyboardSpace();
  // React takes whatever an effect returns as its cleanup, and this arrow returns the result of
  // the call. `completeAccountViewed` must therefore return nothing.
  useEffect(() => WaitListEvent.completeAccountViewed(), []);

  // The event reports the attempt and not its success, since the result of the dispatch isn't
  // awaited. Nothing here closes the sheet either; only the skip button does that directly.
  // `guarded` wraps this at the button against a double press.
  const complete = () => {
    dismissKeyboard();
    dispatch(waitListActions.setPassword(password));
    WaitListEvent.completeAccountSubmitted();
  };

  return (
    <View {...testID('SET_PASSWORD_HOPUP')} style={[sheetStyles.sheet, styles.sheet]}>
      <Text role="heading" style={styles.title}>
        Complete your account
      </Text>
      <PasswordField explainsRule value={password} onChangeText={setPassword} />
      <View style={styles.buttons}>
        <Button type="primary" disabled={!!ValidatorUtil.checkPassword(password)} onPress={guarded(complete)}>
          COMPLETE ACCOUNT
        </Button>
        <Button onPress={() => dismissHopUp(hooks)}>SKIP FOR NOW</Button>
      </View>
      <Animated.View style={{ height: keyboardSpace }} />
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { paddingTop: scale(37), paddingBottom: scale(24), paddingHorizontal: CommonStyles.padding },
  title: { ...FontStyle.HeadingXSmall, marginBottom: scale(24) },
  buttons: { gap: scale(8), marginTop: scale(24) },
});
