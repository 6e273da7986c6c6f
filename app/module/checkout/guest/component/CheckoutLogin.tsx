/*
 * Takes a guest's phone number and has a code texted to it. Edits reach the form through `change`,
 * and the button unlocks once the number is valid and the page isn't blocked. Pressing it
 * dispatches the checkout's send action, which opens the code page when the request succeeds.
 */
import { Button } from '@/component';
import { dispatch } from '@/framework';
import {
  BlockAuthenticationAttemptsPage,
  isValidPhone,
  LoginPage,
  noPhone,
  PhoneField,
  useBlockableForm,
  useIsKeyboardShown,
} from '@/module/login';
import { dismissKeyboard } from '@/platform/native/keyboard';
import { checkoutActions } from '../../index';

/** Where a guest's checkout begins. */
export function CheckoutLogin() {
  const { form, change, isBlocked } = useBlockableForm(
    BlockAuthenticationAttemptsPage.CheckoutLogin,
    noPhone,
  );
  const isKeyboardShown = useIsKeyboardShown();

  const sendCode = () => {
    dismissKeyboard();
    // `false` marks a first send, not a resend: success leads on to the code page, and failures
    // are handled as this page's.
    dispatch(checkoutActions.sendSMSCodeToVerify(form, false));
  };

  return (
    <LoginPage
      pageTestID="CHECKOUT_LOGIN_PAGE"
      screenProps={{ titleConfig: { title: 'Checkout' } }}
      title="What’s your number?"
      description="We'll use your number to text you updates about your order."
      isBlocked={isBlocked}
      hidesHeading={isKeyboardShown}
      gap={isKeyboardShown ? 106 : 10}
      footer={
        <Button
          type="primary"
          innerTestID="send_code_on_checkout_login_page"
          disabled={isBlocked || !isValidPhone(form)}
          onPress={sendCode}
        >
          SEND CODE
        </Button>
      }
    >
      <PhoneField flow="_CHECKOUT_LOGIN" innerTestID="phone_input_on_checkout_login_page" onChange={change} />
    </LoginPage>
  );
}
