/*
 * Defines the analytics events of logging in, registering and resetting a password as callable
 * static fields, so that names and attributes are kept in one place. Events without attributes
 * come from `plainEvent`, those with one fixed attribute from `eventWith`, and those that derive
 * their attributes from `customEvent` directly. Callers such as `LoginModule` pass the value, and
 * its type limits what can be reported.
 */
import { customEvent, plainEvent } from '@/analytics/customEvent';
import { getRootState } from '@/framework';
import type { UserInfoRecord } from '@/service/api/records/customer';
import { AccountType } from './register/type';
import type { LoginMethod } from './type';

/** An event with one attribute, whose value the caller passes. */
const eventWith = <Value extends string>(name: string, attribute: string) =>
  customEvent(name, (value: Value) => ({ [attribute]: value }));

/**
 * Shared by the four steps of a password reset, so that they report the method under one attribute
 * and can be compared with each other.
 */
const resetEvent = (name: string) => eventWith<LoginMethod>(name, 'Reset_Method');

export class LoginEvent {
  static readonly welcomeBackViewed = eventWith<LoginMethod>('Welcome_Back_Viewed', 'Login_Method');
  static readonly getStartedClicked = plainEvent('Welcome_Back_Get_Started_Clicked');
  static readonly emailLoginClicked = plainEvent('Welcome_Back_Email_Login_Clicked');
  static readonly phoneLoginClicked = plainEvent('Welcome_Back_Phone_Login_Clicked');
  static readonly phoneLoginCodeViewed = plainEvent('Phone_Login_Code_Viewed');
  static readonly resendPhoneCodeClicked = plainEvent('Resend_Phone_Login_Code_Clicked');
  static readonly signInWithPasswordClicked = plainEvent('Sign_In_With_Password_Clicked');
  static readonly loginClicked = eventWith<'Account' | 'Create Account'>('Login_Clicked', 'Source');
  static readonly loggedOut = eventWith<'Manual' | 'Delete_Account'>('Logged_Out', 'Logout_Method');

  static readonly loginErrorMessage = eventWith<'Phone Does Not Exist' | 'Email or Password Incorrect'>(
    'Login_Error_Message',
    'Error_Type',
  );

  /**
   * Takes the customer from the login response. A `user_completed` that is false or absent reports
   * a partial account.
   */
  static readonly loggedIn = customEvent('Logged_In', (customer: UserInfoRecord, method: LoginMethod) => ({
    Login_Method: method,
    Account_Type: customer.user_completed ? AccountType.COMPLETE : AccountType.PARTIAL,
    User_Type: customer.is_wait_list_user ? 'Waitlist' : 'Serviceable',
  }));

  static readonly createAccountViewed = customEvent(
    'Create_Account_Viewed',
    (source: 'Continue_To_Checkout' | 'Account_Drawer' | 'Get_Started') => {
      // Read when the event is sent, not when the class is loaded, so it reflects the cart at that
      // moment. Without a summary the spread adds nothing and `Items_In_Cart` is left out; a
      // summary with an `item_count` of 0 reports false.
      const summary = getRootState().app.cart.cartInfo.cart_summary;
      return {
        Source_Of_Click: source,
        ...(summary && { Items_In_Cart: summary.item_count > 0 }),
      };
    },
  );

  static readonly phoneVerificationViewed = plainEvent('Phone_Verification_Viewed');
  /**
   * A separate name for the wait list, so that its verifications aren't counted with those of
   * ordinary accounts.
   */
  static readonly waitListPhoneVerificationViewed = plainEvent('Waitlist_Phone_Verification_Viewed');
  static readonly phoneVerified = plainEvent('Phone_Verified');

  static readonly forgotPasswordClicked = resetEvent('Forgot_Password_Clicked');
  static readonly resetCodeEntryViewed = resetEvent('Forgot_Password_Code_Entry_Viewed');
  static readonly resendResetCodeClicked = resetEvent('Forgot_Password_Resend_Code_Clicked');
  static readonly resetSuccessful = resetEvent('Forgot_Password_Reset_Successful');
}
