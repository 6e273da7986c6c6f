/*
 * Gives EnterCodePage the number from the route params and logs in with each complete code it
 * reports. The footer offers the password page as another way in for the same number.
 */
import type { StackScreenProps } from '@react-navigation/stack';
import { useEffect } from 'react';
import { Button } from '@/component';
import { dispatch } from '@/framework';
import { Navigation } from '@/service/Navigation';
import type { RouteParams } from '@/service/navigation/RouteParams';
import { LoginAction } from '../index';
import { LoginEvent } from '../LoginEvent';
import { EnterCodePage } from './EnterCodePage';

export function LoginByPhoneCode({ route }: StackScreenProps<RouteParams, 'LoginByPhoneCode'>) {
  const { phoneData } = route.params;
  useEffect(() => LoginEvent.phoneLoginCodeViewed(), []);

  // The phone data has to go along, because LoginByPassword reads the number from its own route
  // params.
  const openPasswordLogin = () => {
    LoginEvent.signInWithPasswordClicked();
    Navigation.switch('LoginByPassword', { phoneData });
  };

  // The null password marks this as a login by code; the number comes from the params, as this
  // page has no field for it.
  return (
    <EnterCodePage
      phoneData={phoneData}
      onCode={(code) =>
        dispatch(LoginAction.loginByPhoneWithoutFocus({ ...phoneData, code, password: null }))
      }
      footer={
        <Button
          type="plain"
          innerTestID="sign_in_with_password_on_verify_code_page"
          onPress={openPasswordLogin}
        >
          SIGN IN WITH PASSWORD
        </Button>
      }
    />
  );
}
