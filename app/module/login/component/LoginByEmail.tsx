/*
 * Logs in with an email address and a password. useBlockableForm holds both values and the blocked
 * state, and the button works only if both values pass their checks and no block is on. A press
 * dispatches the login together with a retry handler that returns the focus to the email field. A
 * device event lets other code empty the password.
 */
import { useEffect, useRef, useState } from 'react';
import { Button, type InputV2Handle } from '@/component';
import { useDeviceEvent } from '@/component/useDeviceEvent';
import { dispatch, useModuleState } from '@/framework';
import { dismissKeyboard } from '@/platform/native/keyboard';
import { Navigation } from '@/service/Navigation';
import { emitterKeys } from '@/service/navigation/emitterKeys';
import { PreventDoublePress } from '@/shared/PreventDoublePress';
import { useBlockableForm, useIsKeyboardShown } from '../hooks';
import { LoginAction } from '../index';
import { LoginEvent } from '../LoginEvent';
import { afterSheet, checkCurrentPassword, checkEmail } from '../LoginUtil';
import { BlockAuthenticationAttemptsPage, LoginMethod } from '../type';
import { EmailField, PasswordField } from './fields';
import { ForgotPasswordButton, GetStartedLine } from './links';
import { LoginPage } from './LoginPage';

function openPhoneLogin(): void {
  Navigation.switch('Login');
  LoginEvent.phoneLoginClicked();
}

export function LoginByEmail() {
  const { isLoading } = useModuleState('login', ['isLoading']);
  const { form, change, isBlocked } = useBlockableForm(BlockAuthenticationAttemptsPage.LoginByEmail, {
    email: '',
    password: '',
  });
  // Asked once, in the state's initializer, so the subtitle doesn't appear or vanish when the
  // stack changes during the visit.
  const [cameFromRegister] = useState(() => Navigation.isInStack('Register'));
  const isKeyboardShown = useIsKeyboardShown();
  const emailField = useRef<InputV2Handle>(null);
  const passwordField = useRef<InputV2Handle>(null);

  useEffect(() => LoginEvent.welcomeBackViewed(LoginMethod.Email), []);
  useDeviceEvent(emitterKeys.CLEAR_LOGIN_PASSWORD, () => {
    // The value and the field are reset separately: change empties what the button's check reads,
    // and init works on the field through its handle. The email is left as it was.
    change({ password: '' });
    passwordField.current?.init();
  });

  const logIn = () => {
    // The heading is hidden while the keyboard is up, and the error of a block sits in that
    // heading. The keyboard therefore has to go for the error to be seen.
    dismissKeyboard();
    // The focus moves 400 ms after the handler is called. The optional call covers a field that
    // has been unmounted by then.
    const onRetry = afterSheet(() => emailField.current?.focus());
    dispatch(LoginAction.loginByEmail(form, onRetry));
  };

  // Without a block the fields start 70 units below the heading. A block adds the error text to
  // the heading and cuts the gap to 14, which offsets some of the added height.
  return (
    <LoginPage
      pageTestID="EMAIL_LOGIN_PAGE"
      title="Welcome back!"
      subtitle={!cameFromRegister && <GetStartedLine innerTestID="register_button_on_email_login_page" />}
      isBlocked={isBlocked}
      hidesHeading={isKeyboardShown}
      gap={isBlocked ? 14 : 70}
      footer={
        <>
          <Button
            type="primary"
            innerTestID="login_button_on_email_login_page"
            disabled={isBlocked || !!checkEmail(form.email) || !!checkCurrentPassword(form.password)}
            loading={isLoading}
            onPress={() => PreventDoublePress.onPress(logIn)}
          >
            LOG IN
          </Button>
          <Button type="plain" innerTestID="login_with_phone_on_email_login_page" onPress={openPhoneLogin}>
            LOGIN WITH PHONE NUMBER
          </Button>
        </>
      }
    >
      <EmailField
        ref={emailField}
        next={passwordField}
        maxLength={250}
        innerTestID="email_input_on_email_login_page"
        value={form.email}
        onChangeText={(email) => change({ email })}
      />
      <PasswordField
        ref={passwordField}
        autoComplete="current-password"
        innerTestID="password_input_on_email_login_page"
        value={form.password}
        onChangeText={(password) => change({ password })}
      />
      <ForgotPasswordButton innerTestID="forget_password_on_email_login_page" />
    </LoginPage>
  );
}
