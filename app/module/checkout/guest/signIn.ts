/*
 * Takes a guest from a phone number to a signed-in customer at the checkout. `sendCode` leads to
 * the code page; `confirmCode` signs in an existing account or leads to the registration, where
 * `register` creates one. Each notes the visit of the page it started on, so a failure that
 * arrives after the customer has left shows nothing. The sign-in itself hangs on `wayToCheckout`,
 * which outlasts a single page.
 */
import { ActionSheet } from '@/component';
import { actionsOf, dispatch, visitUntil } from '@/framework';
import {
  AccountCreatedSource,
  AccountErrorEvent,
  BlockAuthenticationAttemptsPage,
  blockErrors,
  confirmCodeErrors,
  deletedAccountErrors,
  isPushAllowed,
  LoginAction,
  LoginEvent,
  LoginMethod,
  refreshAddressAfterLogin,
  sendCodeErrors,
} from '@/module/login';
import { dismissKeyboard } from '@/platform/native/keyboard';
import type { PhoneData } from '@/service/api/records/customer';
import {
  type ConfirmPhoneRequest,
  type RegisterByVerifiedPhoneRequest,
  TolvikUserWebService,
} from '@/service/api/TolvikUserWebService';
import { ErrorCode } from '@/service/ErrorCode';
import { handleErrorByCode } from '@/service/handleErrorByCode';
import { Navigation } from '@/service/Navigation';
import { topRouteVisit } from '@/service/navigation/topRouteVisit';
import { SessionService } from '@/service/SessionService';
import { UserService } from '@/service/UserService';
import { PromptConfig } from '@/shared/PromptConfig';
import { SupportSource } from '@/shared/vocabulary';
import { CheckoutEvent } from '../event/CheckoutEvent';

/**
 * These are not the screens of the same names but the keys that tell the error handlers which page
 * an error belongs to.
 */
const { CheckoutLogin, CheckoutVerifyCode, CheckoutRegister } = BlockAuthenticationAttemptsPage;

/** Whoever goes back to correct the phone number, or to look into the cart, still wants to order it. */
const wayToCheckout = visitUntil(
  () => !(['CheckoutLogin', 'ShopCart', 'YKShopCart'] as const).some(Navigation.isInStack),
);

/** Who signs in with a cart is in an area that we serve. */
const served = { is_wait_list_user: false, show_serviceable_hop_up: false, show_preview_restaurants: false };

export async function sendCode(phoneData: PhoneData, isResend: boolean): Promise<void> {
  // Taken before the request, because by the time it is answered another page may be on top.
  const page = topRouteVisit();
  try {
    await TolvikUserWebService.sendSMSCodeToVerify(phoneData);
    // A resend comes from the code page itself, so only a first send has to open it.
    if (!isResend && !page.isOver) Navigation.switch('CheckoutVerifyCode', { phoneData });
  } catch (error) {
    if (page.isOver) return;
    const blockPage = isResend ? CheckoutVerifyCode : CheckoutLogin;
    const supportSource = SupportSource.REGISTER_BY_SMS;
    handleErrorByCode(error, sendCodeErrors({ blockPage, flow: '_CHECKOUT_LOGIN', supportSource }));
  }
}

/** Signs the phone's account in, or asks for the details of a new one. */
export async function confirmCode(typed: ConfirmPhoneRequest): Promise<void> {
  const page = topRouteVisit();
  dismissKeyboard();
  // Replaces the `false` that the code page passes with the phone's real permission.
  const request = { ...typed, allow_push_notification: await isPushAllowed() };
  try {
    // oxlint-disable-next-line react-hooks/rules-of-hooks -- an endpoint, not a hook
    const verify = () => TolvikUserWebService.useSMSCodeToVerify(request);
    // Takes `wayToCheckout` instead of `page`: someone who steps back from the code page to the
    // phone page or the cart is still signed in when the answer arrives.
    const { user_info } = await SessionService.signIn(wayToCheckout, verify);
    LoginEvent.phoneVerified();
    // The code was right, but the phone has no account. This is no error, so it returns before
    // anything that needs a customer.
    if (!user_info) {
      LoginEvent.loginErrorMessage('Phone Does Not Exist');
      if (!page.isOver) Navigation.switch('CheckoutRegister');
      return;
    }
    // `served` is spread last, so its three values win over those from the backend.
    const customer = { ...user_info, ...served };
    LoginEvent.loggedIn(customer, LoginMethod.Phone);
    UserService.deleteAccount = false;
    // Awaited, so that the checkout doesn't open while the address is still being refreshed.
    await refreshAddressAfterLogin();
    dispatch(LoginAction.loginAndChangeRoute(customer, page));
  } catch (error) {
    if (page.isOver) return;
    const resend = () => dispatch(actionsOf('checkout').sendSMSCodeToVerify(request, true));
    handleErrorByCode(error, {
      ...confirmCodeErrors({ blockPage: CheckoutVerifyCode, resend }),
      ...deletedAccountErrors(SupportSource.REGISTER_BY_SMS),
    });
  }
}

/**
 * Also reached when an earlier registration succeeded but its response was lost. The field changes
 * only the title and the event; either way the login comes next.
 */
function handleAccountExists(field: 'email' | 'phone'): void {
  AccountErrorEvent.logCreationAccountError({
    isEmailError: field === 'email',
    source: AccountCreatedSource.CHECKOUT,
  });
  Navigation.modal(ActionSheet, {
    title: `This ${field} is already associated with an account`,
    description: 'Please log in to proceed with checkout.',
    primaryText: PromptConfig.EMAIL_ALREADY_EXISTS_PRIMARY_TEXT,
    onPrimaryPress: () => Navigation.switch('Login'),
    pageTestID: 'ACCOUNT_EXIST_HOPUP',
  });
}

/** The backend gives the account the phone whose code was just confirmed. */
export async function register(request: RegisterByVerifiedPhoneRequest): Promise<void> {
  const page = topRouteVisit();
  try {
    const customer = await SessionService.signIn(wayToCheckout, () =>
      TolvikUserWebService.registerByVerifiedPhone(request),
    );
    // Cleared only after success, since a deletion earlier in the same run may have left it set.
    UserService.deleteAccount = false;
    CheckoutEvent.logCreateAccountEvent({ firstName: customer.first_name ?? '', useCompleted: false });
    dispatch(LoginAction.loginAndChangeRoute(customer, page));
  } catch (error) {
    if (page.isOver) return;
    handleErrorByCode(error, {
      ...blockErrors(CheckoutRegister),
      ...deletedAccountErrors(SupportSource.REGISTER),
      // These entries follow the spreads, so they win if a spread set handles the same code.
      [ErrorCode.EMAIL_ALREADY_EXISTS]: () => handleAccountExists('email'),
      [ErrorCode.PHONE_ALREADY_EXISTS]: () => handleAccountExists('phone'),
      // Without a confirmed phone there is nothing to register, so the customer starts again with
      // the number.
      [ErrorCode.PHONE_NOT_VERIFY]: () => Navigation.switch('CheckoutLogin'),
    });
  }
}
