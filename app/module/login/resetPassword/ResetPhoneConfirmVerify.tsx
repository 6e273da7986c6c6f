/*
 * Lets the customer enter the texted code and a new password, using `NewPasswordPage` for all that
 * is shown. The phone number comes from the login state, so it must have been stored there before
 * this page opens.
 */
import { dispatch, useModuleState } from '@/framework';
import { PhoneUtil } from '@/shared/PhoneUtil';
import { LoginAction } from '../index';
import { LoginMethod } from '../type';
import { NewPasswordPage } from './NewPasswordPage';

/**
 * The reset joins the stored phone data with the code and password; the resend passes no number
 * along.
 */
export function ResetPhoneConfirmVerify() {
  const { forgetPhoneData } = useModuleState('login', ['forgetPhoneData']);
  const phone = PhoneUtil.formatPhone(forgetPhoneData);

  return (
    <NewPasswordPage
      method={LoginMethod.Phone}
      description={`We’ve texted a code to ${phone}. Please enter the code below to reset your password.`}
      onReset={(fields) => dispatch(LoginAction.resetPasswordToSMS({ ...forgetPhoneData, ...fields }))}
      onResend={() => dispatch(LoginAction.resendCode())}
    />
  );
}
