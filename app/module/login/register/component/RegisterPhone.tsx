/*
 * Asks a new customer for a phone number and has a code sent to it. The number lives in the form
 * of `useBlockableForm`, and a second lock keeps the button from sending twice. Sending closes the
 * keyboard, locks the button and then dispatches the request; editing the number opens the lock
 * again.
 */
import { Button } from '@/component';
import { dispatch } from '@/framework';
import { dismissKeyboard } from '@/platform/native/keyboard';
import { PhoneField } from '../../component/fields';
import { LoginPage } from '../../component/LoginPage';
import { useBlockableForm, useSendLock } from '../../hooks';
import { RegisterActions } from '../../index';
import { isValidPhone, noPhone } from '../../LoginUtil';
import { BlockAuthenticationAttemptsPage } from '../../type';

export function RegisterPhone() {
  const { form, change, isBlocked } = useBlockableForm(
    BlockAuthenticationAttemptsPage.RegisterPhone,
    noPhone,
  );
  // Nothing has been sent when the page opens, so the button must not start locked.
  const { isLocked, lock, unlock } = useSendLock({ startsLocked: false });

  // The lock comes before the request, so the button is already on its way to disabled while the
  // request runs.
  const sendCode = () => {
    dismissKeyboard();
    lock();
    dispatch(RegisterActions.sendSMSCode(form, false));
  };

  return (
    <LoginPage
      pageTestID="REGISTER_PHONE_PAGE"
      title="What’s your number?"
      description="We’ll use your number to provide updates on your order and for other transactional purposes."
      isBlocked={isBlocked}
      footer={
        <Button
          type="primary"
          innerTestID="send_code_button_on_register_phone_page"
          disabled={isBlocked || isLocked || !isValidPhone(form)}
          onPress={sendCode}
        >
          SEND CODE
        </Button>
      }
    >
      <PhoneField
        flow="_REGISTER"
        innerTestID="phone_input_on_register_phone_page"
        onChange={(phoneData) => {
          // A corrected number is a new request, so it needn't wait for the lock of the former
          // one.
          change(phoneData);
          unlock();
        }}
      />
    </LoginPage>
  );
}
