/*
 * Collects the name, e-mail address and password of a new customer and hands them over to be
 * checked before a phone number is asked for. The fields share one form object: each of them
 * reports only its own part through `change`, and the rest stays as typed. The button under the
 * form is enabled once every part passes its check and the page isn't blocked. Pressing it
 * dispatches `checkAccount` with the whole form and a way back to the e-mail field. The page is
 * exported through the register module, which attaches its lifecycle to it.
 */
import { useRef } from 'react';
import { Button, type InputV2Handle, Text } from '@/component';
import { dispatch, useModuleState } from '@/framework';
import { dismissKeyboard } from '@/platform/native/keyboard';
import { Navigation } from '@/service/Navigation';
import { ValidatorUtil } from '@/shared/ValidatorUtil';
import { EmailField, NameFields, PasswordField } from '../../component/fields';
import { LegalConsent } from '../../component/links';
import { loginFontStyles } from '../../component/loginFontStyles';
import { LoginPage } from '../../component/LoginPage';
import { useBlockableForm, useClearLoginPassword } from '../../hooks';
import { RegisterActions } from '../../index';
import { LoginEvent } from '../../LoginEvent';
import { checkAccountName, checkEmail } from '../../LoginUtil';
import { BlockAuthenticationAttemptsPage } from '../../type';
import { registerModule } from '../RegisterModule';
import type { RegisterForm } from '../type';

const emptyForm: RegisterForm = { email: '', first_name: '', last_name: '', password: '' };

/**
 * A check answers with something truthy when it finds a problem, so the form is complete when all
 * four find none. A first name of two spaces, for example, is empty after trimming, gets an error
 * text and keeps the button disabled.
 */
const isComplete = ({ first_name, last_name, email, password }: RegisterForm): boolean =>
  !checkAccountName(first_name) &&
  !checkAccountName(last_name) &&
  !checkEmail(email) &&
  !ValidatorUtil.checkPassword(password);

function openLogin(): void {
  LoginEvent.loginClicked('Create Account');
  Navigation.switch('Login');
}

const LoginLine = () => (
  <Text style={loginFontStyles.description}>
    Already have an account?{' '}
    <Text role="link" style={loginFontStyles.descriptionLink} onPress={openLogin}>
      Login
    </Text>
  </Text>
);

function RegisterPage() {
  // Only `isLoading` is read from the module's state; what is typed stays in this page until it is
  // submitted.
  const { isLoading } = useModuleState('register', ['isLoading']);
  const { form, change, isBlocked } = useBlockableForm(BlockAuthenticationAttemptsPage.Register, emptyForm);
  // Each ref is used twice: by the field it belongs to, and as `next` of the field before it.
  // Fields that change places need their `next` changed too.
  const emailField = useRef<InputV2Handle>(null);
  const passwordField = useRef<InputV2Handle>(null);
  useClearLoginPassword();

  // The callback looks up the e-mail field when it is called, not when the form is sent. If the
  // page is gone by then, the ref is empty and nothing happens.
  const submit = () => {
    dismissKeyboard();
    dispatch(RegisterActions.checkAccount(form, () => emailField.current?.focus()));
  };

  return (
    <LoginPage
      pageTestID="REGISTER_PAGE"
      title="Welcome to Tolvik"
      description={<LoginLine />}
      isBlocked={isBlocked}
      footer={
        <>
          <LegalConsent>By clicking continue, you agree to our</LegalConsent>
          <Button
            type="primary"
            innerTestID="continue_button"
            disabled={isBlocked || !isComplete(form)}
            loading={isLoading}
            onPress={submit}
          >
            CONTINUE
          </Button>
        </>
      }
    >
      <NameFields
        names={form}
        firstNameTestID="first name input"
        lastNameTestID="last name input"
        next={emailField}
        onChange={change}
      />
      <EmailField
        ref={emailField}
        next={passwordField}
        maxLength={50}
        innerTestID="email input"
        value={form.email}
        onChangeText={(email) => change({ email })}
      />
      <PasswordField
        ref={passwordField}
        explainsRule
        innerTestID="password input"
        value={form.password}
        onChangeText={(password) => change({ password })}
      />
    </LoginPage>
  );
}

export const Register = registerModule.attachLifecycle(RegisterPage);
