/*
 * Lets the customer enter the code from the e-mail together with a new password. The page itself
 * is `NewPasswordPage`; this component adds the address to both of its requests and looks after
 * the focus of the code field. The focus follows the state of the app: it is taken shortly after
 * the page opens and after each return, and given up when the app leaves the foreground.
 */
import type { StackScreenProps } from '@react-navigation/stack';
import { useEffect, useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import { dispatch } from '@/framework';
import { onAppStateChange } from '@/platform/native/appState';
import type { RouteParams } from '@/service/navigation/RouteParams';
import { LoginAction } from '../index';
import { LoginMethod } from '../type';
import { NewPasswordPage } from './NewPasswordPage';

const FOCUS_DELAY = 500;

/** The customer fetches the code from their mail app, so the field takes the focus at every return. */
function useFocusInForeground() {
  const field = useRef<TextInput>(null);
  useEffect(() => {
    // The field is looked up when the 500 ms are over, so a ref that is still empty at the first
    // render does no harm.
    const focusSoon = () => setTimeout(() => field.current?.focus(), FOCUS_DELAY);
    let timer = focusSoon();
    const subscription = onAppStateChange((state) => {
      // Any change of state cancels the focus that is still pending. Without this, leaving the app
      // within the delay would focus the field after it was blurred.
      clearTimeout(timer);
      if (state === 'active') {
        timer = focusSoon();
      } else {
        field.current?.blur();
      }
    });
    // Stops both sources of a later focus, the timer and the subscription, when the page goes
    // away.
    return () => {
      clearTimeout(timer);
      subscription.remove();
    };
  }, []);
  return field;
}

export function CheckEmail({ route }: StackScreenProps<RouteParams, 'CheckEmail'>) {
  // The address is taken once, so the text, the reset and the resend all keep to the same one even
  // if the route's parameters change.
  const [email] = useState(route.params.emailText ?? '');
  const codeField = useFocusInForeground();

  return (
    <NewPasswordPage
      method={LoginMethod.Email}
      description={`We’ve sent a code to ${email}. Please enter the code below to reset your password.`}
      codeField={codeField}
      onReset={(fields) => dispatch(LoginAction.resetPasswordToEmail({ ...fields, email }))}
      onResend={() => dispatch(LoginAction.resendEmailCode({ email }))}
    />
  );
}
