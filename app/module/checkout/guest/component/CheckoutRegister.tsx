/*
 * Collects a guest's name and e-mail and submits them as a registration. All fields report their
 * edits to one shared form, whose checks run on each render and hold the button back until none of
 * them finds an error. The request carries no phone number.
 */
import { useEffect, useRef } from 'react';
import { Button, type InputV2Handle } from '@/component';
import { dispatch } from '@/framework';
import {
  BlockAuthenticationAttemptsPage,
  checkAccountName,
  checkEmail,
  EmailField,
  isPushAllowed,
  LegalConsent,
  LoginEvent,
  LoginPage,
  NameFields,
  useBlockableForm,
} from '@/module/login';
import { dismissKeyboard } from '@/platform/native/keyboard';
import { CommonStyles } from '@/shared/CommonStyles';
import { guarded } from '@/shared/PreventDoublePress';
import { checkoutActions } from '../../index';

/**
 * Also the source of the type that `register` accepts, through `typeof`, so a new field starts
 * here.
 */
const emptyForm = { first_name: '', last_name: '', email: '' };

const lightPage = {
  headerType: 'LIGHT',
  containerStyles: { backgroundColor: CommonStyles.color.warmWhite40rgb },
} as const;

async function register({ first_name, last_name, email }: typeof emptyForm): Promise<void> {
  dismissKeyboard();
  dispatch(
    checkoutActions.register({
      email: email.trim().toLowerCase(),
      first_name: first_name.trim(),
      last_name: last_name.trim(),
      allow_push_notification: await isPushAllowed(),
    }),
  );
}

/** Makes an account for a guest whose phone has none. */
export function CheckoutRegister() {
  const { form, change, isBlocked } = useBlockableForm(
    BlockAuthenticationAttemptsPage.CheckoutRegister,
    emptyForm,
  );
  const emailField = useRef<InputV2Handle>(null);
  // `??` moves on to the next check only while the one before returned null or undefined, so the
  // first error found decides.
  const hasError = !!(
    checkAccountName(form.first_name) ??
    checkAccountName(form.last_name) ??
    checkEmail(form.email)
  );
  // The empty dependency list logs the view once per mount, not again with each keystroke.
  useEffect(() => LoginEvent.createAccountViewed('Continue_To_Checkout'), []);

  return (
    <LoginPage
      pageTestID="CHECKOUT_REGISTER_PAGE"
      screenProps={lightPage}
      title="Enter your contact information"
      isBlocked={isBlocked}
      extraScrollHeight={80}
      footer={
        <>
          <LegalConsent>
            By clicking continue, you are creating a Tolvik account and agree to our
          </LegalConsent>
          <Button
            type="primary"
            innerTestID="continue_button_on_checkout_register_page"
            disabled={isBlocked || hasError}
            onPress={guarded(() => void register(form))}
          >
            CONTINUE
          </Button>
        </>
      }
    >
      <NameFields
        names={form}
        firstNameTestID="first_name_input_on_checkout_register_page"
        lastNameTestID="last_name_input_on_checkout_register_page"
        next={emailField}
        onChange={change}
      />
      <EmailField
        ref={emailField}
        maxLength={50}
        innerTestID="email_input_on_checkout_register_page"
        value={form.email}
        onChangeText={(email) => change({ email })}
      />
    </LoginPage>
  );
}
