/*
 * Asks for the e-mail address whose password is to be reset and has a code sent to it. A customer
 * who comes from the profile gets the address of the account, which can't be edited; anybody else
 * types one. Both cases meet in `email`, which the field shows and the request uses.
 */
import { useState } from 'react';
import { Button } from '@/component';
import { dispatch, useModuleState } from '@/framework';
import { dismissKeyboard } from '@/platform/native/keyboard';
import { Navigation } from '@/service/Navigation';
import { EmailField } from '../component/fields';
import { LoginPage } from '../component/LoginPage';
import { useBlockableForm, useClearLoginPassword } from '../hooks';
import { LoginAction } from '../index';
import { checkEmail } from '../LoginUtil';
import { BlockAuthenticationAttemptsPage } from '../type';

export function ResetEmail() {
  const { userInfo } = useModuleState('profile', ['userInfo']);
  const { form, change, isBlocked } = useBlockableForm(BlockAuthenticationAttemptsPage.ResetEmail, {
    email: '',
  });
  // Determined once, when the page opens, so later changes of the navigation stack can't turn a
  // fixed address into an editable one or the other way round.
  const [isFromProfile] = useState(() => Navigation.isInStack('EditProfile'));
  // From the profile the form stays empty and isn't used, and a profile that isn't loaded gives an
  // empty text. The button skips the check of the address in this case, as the customer couldn't
  // correct it in a locked field.
  const email = isFromProfile ? (userInfo?.email ?? '') : form.email;
  useClearLoginPassword();

  const sendCode = () => {
    dismissKeyboard();
    // The action takes the address twice, within the request and on its own; both must be the
    // same.
    dispatch(LoginAction.sendEmailCode({ email }, email));
  };

  return (
    <LoginPage
      pageTestID="RESET_EMAIL_PAGE"
      title="Enter your email"
      description="We'll send you a verification code to your email so that you can reset your password."
      isBlocked={isBlocked}
      footer={
        <Button
          type="primary"
          innerTestID="continue_button_on_reset_email_page"
          disabled={isBlocked || (!isFromProfile && !!checkEmail(email))}
          onPress={sendCode}
        >
          CONTINUE
        </Button>
      }
    >
      <EmailField
        maxLength={250}
        editable={!isFromProfile}
        innerTestID="email_input_on_reset_email_page"
        value={email}
        onChangeText={(text) => change({ email: text })}
      />
    </LoginPage>
  );
}
