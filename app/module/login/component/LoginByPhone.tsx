/*
 * Takes a phone number and asks for a code to be sent to it. PhoneField reports its edits through
 * change into the form, and the button works once isValidPhone accepts the calling code and number
 * joined together. The page component stays private to the module; what is exported is the result
 * of attaching it to the login module's lifecycle.
 */
import { useEffect, useRef, useState } from 'react';
import { Button, type TelInputHandle } from '@/component';
import { dispatch } from '@/framework';
import { dismissKeyboard } from '@/platform/native/keyboard';
import { Navigation } from '@/service/Navigation';
import { useBlockableForm, useIsKeyboardShown } from '../hooks';
import { LoginAction } from '../index';
import { LoginEvent } from '../LoginEvent';
import { loginModule } from '../LoginModule';
import { afterSheet, isValidPhone, noPhone } from '../LoginUtil';
import { BlockAuthenticationAttemptsPage, LoginMethod } from '../type';
import { PhoneField } from './fields';
import { GetStartedLine } from './links';
import { loginFontStyles } from './loginFontStyles';
import { LoginPage } from './LoginPage';

function openEmailLogin(): void {
  dismissKeyboard();
  LoginEvent.emailLoginClicked();
  Navigation.switch('LoginByEmail');
}

function LoginByPhone() {
  // Starting from noPhone gives the form both of its keys as empty strings, so isValidPhone can
  // join them before the first edit.
  const { form, change, isBlocked } = useBlockableForm(BlockAuthenticationAttemptsPage.Login, noPhone);
  const [cameFromRegister] = useState(() => Navigation.isInStack('Register'));
  const isKeyboardShown = useIsKeyboardShown();
  const field = useRef<TelInputHandle>(null);
  // The empty dependency list ties the report to the mount, so typing or a block doesn't send it
  // again.
  useEffect(() => LoginEvent.welcomeBackViewed(LoginMethod.Phone), []);

  const sendCode = () => {
    dismissKeyboard();
    // The handle of this field isn't the text input itself, so the focus goes through its
    // inputRef. Either may be unset when the delay ends, hence both optional steps.
    const onRetry = afterSheet(() => field.current?.inputRef?.focus());
    dispatch(LoginAction.sendSMSCodeFromLogin(form, onRetry));
  };

  // The gap is 106 with the keyboard up, when the heading is hidden, and 70 otherwise. Unlike on
  // the email page, a block doesn't change it.
  return (
    <LoginPage
      pageTestID="LOGIN_PAGE"
      title="Welcome back!"
      subtitle={!cameFromRegister && <GetStartedLine innerTestID="get_started_button_on_login_page" />}
      isBlocked={isBlocked}
      blockStyle={loginFontStyles.strongBlock}
      hidesHeading={isKeyboardShown}
      gap={isKeyboardShown ? 106 : 70}
      footer={
        <>
          <Button
            type="primary"
            innerTestID="continue_button_on_login_page"
            disabled={isBlocked || !isValidPhone(form)}
            onPress={sendCode}
          >
            CONTINUE
          </Button>
          <Button type="plain" innerTestID="login_with_email_on_login_page" onPress={openEmailLogin}>
            LOGIN WITH EMAIL
          </Button>
        </>
      }
    >
      <PhoneField ref={field} flow="_LOGIN" innerTestID="phone_input_on_login_page" onChange={change} />
    </LoginPage>
  );
}

/** The usual way in: a phone number, which is sent a code. */
export const Login = loginModule.attachLifecycle(LoginByPhone, { newVisitOn: ['source'] });
