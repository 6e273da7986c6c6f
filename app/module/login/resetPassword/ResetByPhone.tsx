/*
 * Asks for the phone number whose password is to be reset and has a code texted to it. The button
 * needs a valid number, a page that isn't blocked and an open send lock. Pressing it closes the
 * keyboard, sets the lock and dispatches the request with the form, which is the phone data
 * itself.
 */
import { Button, Text } from '@/component';
import { dispatch } from '@/framework';
import { dismissKeyboard } from '@/platform/native/keyboard';
import { PhoneField } from '../component/fields';
import { loginFontStyles } from '../component/loginFontStyles';
import { LoginPage } from '../component/LoginPage';
import { useBlockableForm, useClearLoginPassword, useSendLock } from '../hooks';
import { LoginAction } from '../index';
import { isValidPhone, noPhone } from '../LoginUtil';
import { BlockAuthenticationAttemptsPage } from '../type';

export function ResetByPhone() {
  const { form, change, isBlocked } = useBlockableForm(BlockAuthenticationAttemptsPage.ResetByPhone, noPhone);
  // The first code must be available at once, so the lock starts open. Unlike on the
  // registration's phone page, editing the number doesn't open it again; that is left to the hook.
  const { isLocked, lock } = useSendLock({ startsLocked: false });
  useClearLoginPassword();

  // Locking first keeps a second press from asking for another code while the first request is
  // under way.
  const sendCode = () => {
    dismissKeyboard();
    lock();
    dispatch(LoginAction.checkPhoneWithFocus(form));
  };

  return (
    <LoginPage
      pageTestID="RESET_PHONE_PAGE"
      title="Enter your number"
      description="We’ll send you a reset code via text. "
      isBlocked={isBlocked}
      footer={
        <>
          <Text style={loginFontStyles.tip}>
            By continuing you may receive an SMS for verification. Message and data rates may apply.
          </Text>
          <Button
            type="primary"
            innerTestID="send_code_button_on_reset_pone_page"
            disabled={isBlocked || isLocked || !isValidPhone(form)}
            onPress={sendCode}
          >
            SEND CODE
          </Button>
        </>
      }
    >
      <PhoneField flow="_RESET" innerTestID="phone_input_on_reset_phone_page" onChange={change} />
    </LoginPage>
  );
}
