/*
 * Wraps VerifyCodePage for two flows told apart by the isWaitList route param. The flag picks the
 * title, the look of the boxes and the view event, while the other params pass through as props.
 */
import type { StackScreenProps } from '@react-navigation/stack';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';
import type { RouteParams } from '@/service/navigation/RouteParams';
import { Color } from '@/shared/Color';
import { LoginEvent } from '../LoginEvent';
import { BlockAuthenticationAttemptsPage } from '../type';
import { VerifyCodePage } from './VerifyCodePage';

/** The code page of registration and of the wait list. The route params say how to check and resend the code. */
export function ConfirmVerifyCode({ route }: StackScreenProps<RouteParams, 'ConfirmVerifyCode'>) {
  // A missing flag counts as registration. Taking it out here keeps it from the props of
  // VerifyCodePage.
  const { isWaitList = false, ...flow } = route.params;

  // As an effect event this may read isWaitList without being a dependency, so the view is
  // reported on mount and not again when the params change.
  const reportView = useEffectEvent(() =>
    isWaitList ? LoginEvent.waitListPhoneVerificationViewed() : LoginEvent.phoneVerificationViewed(),
  );
  useEffect(() => reportView(), []);

  // The params are spread first, so the props written after them win over a param of the same
  // name.
  return (
    <VerifyCodePage
      {...flow}
      pageTestID="REGISTER_VERIFY_CODE_PAGE"
      title={`Verify your ${isWaitList ? 'phone number' : 'account'}`}
      blockPage={BlockAuthenticationAttemptsPage.ConfirmVerifyCode}
      codeTestID="code_input_on_register_verify_code_page"
      resendTestID="resend_code_button_on_register_verify_code_page"
      boxStyle={isWaitList && styles.plainBox}
    />
  );
}

const styles = StyleSheet.create({
  plainBox: { borderWidth: 0, backgroundColor: Color.Background.Subdued },
});
