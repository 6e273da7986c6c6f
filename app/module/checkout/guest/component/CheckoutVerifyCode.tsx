/*
 * Lets the customer type the texted code or ask for another. The phone data comes with the route,
 * and both the resend and the confirmation pass it on to the checkout's actions, so they concern
 * the same number.
 */
import type { StackScreenProps } from '@react-navigation/stack';
import { useEffect } from 'react';
import { dispatch } from '@/framework';
import { BlockAuthenticationAttemptsPage, LoginEvent, VerifyCodePage } from '@/module/login';
import type { RouteParams } from '@/service/navigation/RouteParams';
import { checkoutActions } from '../../index';

export function CheckoutVerifyCode({ route }: StackScreenProps<RouteParams, 'CheckoutVerifyCode'>) {
  const { phoneData } = route.params;
  // Once per mount: a resend stays on this page and is not another view.
  useEffect(() => LoginEvent.phoneVerificationViewed(), []);

  return (
    <VerifyCodePage
      pageTestID="CHECKOUT_VERIFY_CODE_PAGE"
      screenProps={{ titleConfig: { title: 'Checkout' } }}
      title="Verify your number"
      blockPage={BlockAuthenticationAttemptsPage.CheckoutVerifyCode}
      codeTestID="code input"
      resendTestID="resend_code_on_checkout_verify_code_page"
      phoneData={phoneData}
      sendCode={() => dispatch(checkoutActions.sendSMSCodeToVerify(phoneData, true))}
      confirmCode={(code) =>
        dispatch(checkoutActions.confirmCode({ ...phoneData, code, allow_push_notification: false }))
      }
    />
  );
}
