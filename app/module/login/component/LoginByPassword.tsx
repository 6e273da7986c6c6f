/*
 * Logs in with a password for the phone number that came in the route params. The form holds the
 * password alone; the number is added when the button is pressed. Its retry handler puts the focus
 * back on the password field.
 */
import type { StackScreenProps } from '@react-navigation/stack';
import { useRef } from 'react';
import { Button, type InputV2Handle } from '@/component';
import { dispatch } from '@/framework';
import { dismissKeyboard } from '@/platform/native/keyboard';
import type { RouteParams } from '@/service/navigation/RouteParams';
import { useBlockableForm, useIsKeyboardShown } from '../hooks';
import { LoginAction } from '../index';
import { afterSheet, checkCurrentPassword } from '../LoginUtil';
import { BlockAuthenticationAttemptsPage } from '../type';
import { PasswordField } from './fields';
import { ForgotPasswordButton } from './links';
import { LoginPage } from './LoginPage';

export function LoginByPassword({ route }: StackScreenProps<RouteParams, 'LoginByPassword'>) {
  const { form, change, isBlocked } = useBlockableForm(BlockAuthenticationAttemptsPage.LoginByPassword, {
    password: '',
  });
  const isKeyboardShown = useIsKeyboardShown();
  const field = useRef<InputV2Handle>(null);
  // Counts only while the keyboard is hidden: 0 units under the error of a block, 98 otherwise.
  // With the keyboard up, the heading is gone and the gap is 106, blocked or not.
  const gapUnderHeading = isBlocked ? 0 : 98;

  const logIn = () => {
    dismissKeyboard();
    const onRetry = afterSheet(() => field.current?.focus());
    // Phone data, password and a null code form one request. LoginByPhoneCode sends the reverse, a
    // code with a null password, so exactly one of the two is filled in.
    dispatch(LoginAction.loginByPhoneWithFocus({ ...route.params.phoneData, ...form, code: null }, onRetry));
  };

  return (
    <LoginPage
      pageTestID="PASSWORD_LOGIN_PAGE"
      title="Enter your password"
      isBlocked={isBlocked}
      hidesHeading={isKeyboardShown}
      gap={isKeyboardShown ? 106 : gapUnderHeading}
      footer={
        <Button
          type="primary"
          innerTestID="login_button_on_password_login_page"
          disabled={isBlocked || !!checkCurrentPassword(form.password)}
          onPress={logIn}
        >
          LOG IN
        </Button>
      }
    >
      <PasswordField
        ref={field}
        autoComplete="current-password"
        innerTestID="password_input_on_password_login_page"
        value={form.password}
        validator={checkCurrentPassword}
        onChangeText={(password) => change({ password })}
      />
      <ForgotPasswordButton innerTestID="forget_password_on_password_login_page" />
    </LoginPage>
  );
}
