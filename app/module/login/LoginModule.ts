/*
 * Runs signing in, signing out and resetting a password, from the request to the page that
 * follows. A login by e-mail or phone passes through `loginSuccess` into `loginAndChangeRoute`,
 * which records the customer and then picks the next page from the source of the login, an open
 * cart and whether the customer has gone back. Methods that wait for the backend take
 * `topRouteVisit()` before the request and check `isOver` afterwards, so that a late answer
 * doesn't move a customer who has left the page. The "Login" page's parameters live in the
 * module's state for as long as that page exists.
 */
import { AmplitudeService } from '@/analytics/AmplitudeService';
import { BugsnagService } from '@/analytics/BugsnagService';
import { InstabugService } from '@/analytics/InstabugService';
import { PageSources, RestaurantListingViewed$PageSource } from '@/analytics/PageSources';
import {
  type Action,
  actionsOf,
  call,
  errorToException,
  Loading,
  Module,
  type Operation,
  put,
  register,
  requestDuring,
  type Visit,
} from '@/framework';
import { storage, userStorage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import type { PhoneData, UserInfoRecord } from '@/service/api/records/customer';
import { TolvikUserWebService } from '@/service/api/TolvikUserWebService';
import { TolvikWaitListUserWebService } from '@/service/api/TolvikWaitListUserWebService';
import { WithLoadingMask } from '@/service/loadingMask';
import { Navigation } from '@/service/Navigation';
import { topRouteVisit } from '@/service/navigation/topRouteVisit';
import { SessionService } from '@/service/SessionService';
import { UserService } from '@/service/UserService';
import { SupportSource, UserLoginTypeView } from '@/shared/vocabulary';
import { handleSendLoginCodeError, loginErrorHandle } from './errors';
import { LoginEvent } from './LoginEvent';
import { isPushAllowed, noPhone, refreshAddressAfterLogin } from './LoginUtil';
import { isLoginOpen, leaveLogin, pageBelowLogin, returnToLogin } from './navigation';
import {
  handleResendEmailCodeError,
  handleResetByEmailError,
  handleResetBySMSError,
  handleSendEmailCodeError,
  handleSendResetCodeError,
} from './resetPassword/errors';
import {
  BlockAuthenticationAttemptsPage,
  type EmailCredentials,
  LOADING_LOGOUT,
  LoginMethod,
  type LoginRouteParams,
  type PhoneCredentials,
  type ResetPasswordByEmailRequest,
  type ResetPasswordBySMSRequest,
} from './type';

/**
 * Declaration merging adds the module to the framework's map of types, which ties the name 'login'
 * to this class.
 */
declare module '@/framework/modules' {
  interface ModuleTypes {
    login: LoginModule;
  }
}

interface LoginState {
  userInfo: UserInfoRecord | null;
  /** The phone that was sent a code to reset the password. */
  forgetPhoneData: PhoneData;
  /** A login by e-mail is under way. */
  isLoading: boolean;
  /** Null unless the "Login" page is in the stack. */
  routeParams: LoginRouteParams | null;
}

const initialState: LoginState = {
  userInfo: null,
  forgetPhoneData: noPhone,
  isLoading: false,
  routeParams: null,
};

const { Login, LoginByEmail, LoginByPassword, LoginByPhoneCode } = BlockAuthenticationAttemptsPage;

/** What continues the flow that asked for the login. */
const nextActionBySource: Partial<Record<string, Action>> = {
  MembershipPlan: actionsOf('membership').getMembershipPlan(),
  Membership: actionsOf('user').getAccountMembership({ source: 'deepLink' }),
  EntryPoint: actionsOf('user').getAccountMembership({ source: 'entryPoint' }),
};

const isCartOpen = () => Navigation.isInStack('ShopCart') || Navigation.isInStack('YKShopCart');

/**
 * Worked out for each login attempt, as both values can change while the page is open: the
 * customer may allow notifications or come from a cart.
 */
const loginOptions = async () => ({
  allow_push_notification: await isPushAllowed(),
  type: isCartOpen() ? UserLoginTypeView.CHECKOUT : UserLoginTypeView.NORMAL,
});

/** Signing in and out, and resetting a forgotten password. */
class LoginModule extends Module<'login', LoginState> {
  override *onEnter(routeParams: LoginRouteParams = {}): Operation {
    // Kept for `loginAndChangeRoute`, which may run from a page further up the stack and learns
    // from here what the login was for.
    this.setState({ routeParams });
    yield* this.getLocalUser();
  }

  override *onDestroy(): Operation {
    // Clears the source along with the rest, so a later login doesn't inherit the purpose of an
    // earlier one.
    this.setState(initialState);
  }

  *getLocalUser(): Operation {
    this.setState({ userInfo: userStorage.getObject<UserInfoRecord>(StorageKey.KEY_USER_INFO) });
  }

  *loginByEmail(credentials: EmailCredentials, onRetry?: () => void): Operation {
    // Must be taken before the first wait. Taken later, it would describe whichever page the
    // customer had moved to, and `isOver` would say nothing about the page where the login began.
    const page = topRouteVisit();
    Navigation.showCoverLayer();
    this.setState({ isLoading: true });
    try {
      const options = yield* call(loginOptions);
      const customer = yield* call(() =>
        SessionService.signIn(page, () => TolvikUserWebService.loginV4({ ...credentials, ...options })),
      );
      yield* this.loginSuccess(customer, LoginMethod.Email, page);
    } catch (error) {
      // A failure is shown just to a customer who is still on the page; elsewhere the message and
      // its retry would be out of place.
      if (!page.isOver) loginErrorHandle(error, onRetry, SupportSource.LOGIN_BY_EMAIL, LoginByEmail);
    } finally {
      // Runs after success and failure alike, so neither the flag nor the cover layer can outlast
      // the attempt.
      this.setState({ isLoading: false });
      Navigation.hideCoverLayer();
    }
  }

  /**
   * For the password page: a retry callback is passed on, and a block for too many attempts is
   * addressed to that page.
   */
  *loginByPhoneWithFocus(credentials: PhoneCredentials, onRetry: () => void): Operation {
    yield* this.loginByPhone(credentials, onRetry, LoginByPassword);
  }

  /**
   * For the page with the texted code, which has no retry callback and is blocked under its own
   * name.
   */
  *loginByPhoneWithoutFocus(credentials: PhoneCredentials): Operation {
    yield* this.loginByPhone(credentials, undefined, LoginByPhoneCode);
  }

  @WithLoadingMask({ immediately: true })
  *loginByPhone(
    credentials: PhoneCredentials,
    onRetry: (() => void) | undefined,
    blockPage: BlockAuthenticationAttemptsPage,
  ): Operation {
    const page = topRouteVisit();
    try {
      const options = yield* call(loginOptions);
      const customer = yield* call(() =>
        SessionService.signIn(page, () =>
          TolvikUserWebService.loginByPhoneV3({ ...credentials, ...options }),
        ),
      );
      yield* this.loginSuccess(customer, LoginMethod.Phone, page);
    } catch (error) {
      if (!page.isOver) loginErrorHandle(error, onRetry, SupportSource.LOGIN_BY_PHONE, blockPage);
    }
  }

  /**
   * The part that e-mail and phone logins share before the common end. Other ways in can call
   * `loginAndChangeRoute` directly, and then neither the event nor the address refresh of this
   * method takes place.
   */
  *loginSuccess(customer: UserInfoRecord, method: LoginMethod, page: Visit): Operation {
    storage.set(StorageKey.KEY_IS_RETURN_USER, true);
    UserService.deleteAccount = false;
    LoginEvent.loggedIn(customer, method);
    PageSources.rlpViewedPageSource = RestaurantListingViewed$PageSource.LOGIN;
    // Going on requires an e-mail, a first name and a phone. With one of them empty, the event has
    // been sent but the customer is neither stored nor led to another page from here.
    if (!customer.email || !customer.first_name || !customer.phone) return;
    // Waits for the address before the next page is chosen. Wait-list customers are left out;
    // `storeCustomer` does this for them if their record says that they are no longer waiting.
    if (!customer.is_wait_list_user) yield* call(refreshAddressAfterLogin);
    yield* this.loginAndChangeRoute(customer, page);
  }

  *sendSMSCodeFromLogin(phoneData: PhoneData, onRetry: () => void): Operation {
    yield* this.sendSMSCode(phoneData, true, onRetry);
  }

  /**
   * For a customer who is already on the code page: no page is opened and no mask is shown by this
   * call, and a block is addressed to that page.
   */
  *sendSMSCodeDirectly(phoneData: PhoneData): Operation {
    yield* this.sendSMSCode(phoneData, false, undefined, LoginByPhoneCode);
  }

  /** Sends a login code by text message. */
  *sendSMSCode(
    phoneData: PhoneData,
    opensCodePage: boolean,
    onRetry?: () => void,
    blockPage: BlockAuthenticationAttemptsPage = Login,
  ): Operation {
    const page = topRouteVisit();
    if (opensCodePage) Navigation.showLoadingImmediately();
    try {
      yield* requestDuring(page, () => TolvikUserWebService.sendSMSVerificationCodeToLogin(phoneData));
      // With `opensCodePage` false, or once the customer has gone back, the code has been sent but
      // navigation stays as it is.
      if (opensCodePage && !page.isOver) Navigation.switch('LoginByPhoneCode', { phoneData });
    } catch (error) {
      handleSendLoginCodeError(error, blockPage, onRetry);
    } finally {
      // Unlike `withLoadingMask`, this also hides a mask that was shown by someone else.
      Navigation.hideLoading();
    }
  }

  @Loading(LOADING_LOGOUT)
  @WithLoadingMask()
  *logout(): Operation {
    // If this request fails, the steps below don't run, so the app stays logged in rather than
    // losing the customer while the backend keeps the session.
    const response = yield* call(() => TolvikUserWebService.logout());
    // Before the logout's reloads, which the backend would reject under the old token.
    if (response?.session_token) SessionService.updateToken(response.session_token);
    Navigation.switch('Login');
    UserService.logout();
    LoginEvent.loggedOut('Manual');
    // Clears this module's own copy, which `getLocalUser` had read from storage.
    this.setState({ userInfo: null });
  }

  /**
   * Every way to log in ends here. `page` is the one on which it began: whoever has gone back from there meanwhile is signed
   * in, but isn't led on to what the login was for.
   */
  *loginAndChangeRoute(customer: UserInfoRecord, page: Visit = topRouteVisit()): Operation {
    // Read before anything waits, because `onDestroy` clears the parameters if the "Login" page
    // goes away during the requests below.
    const source = this.state.routeParams?.source;
    storage.set(StorageKey.KEY_IS_RETURN_USER, true);
    AmplitudeService.firstFetchEnd = false;
    UserService.login(customer);
    // Uses the login response directly, so the reporter knows the customer even if fetching the
    // fuller record fails.
    BugsnagService.setUserInfo({ id: customer.user_id, email: customer.email ?? '' });
    yield* this.storeCustomer(customer);
    // Has to come after `storeCustomer`: it takes no argument, and the name it reports is the
    // stored one, which for a wait-list customer can differ from the response.
    InstabugService.setUserInfo();
    yield put(actionsOf('main').clearOnboardingClickOrder());
    yield put(actionsOf('settings').getSettings());

    // Read after the customer has been stored, so that going back during that request counts as
    // well.
    const hasGoneBack = page.isOver;
    if (source) {
      yield* this.returnToSource(source, hasGoneBack);
      // A source with its own follow-up has been dealt with, so neither a checkout nor the home
      // page comes after it. For another source the flow goes on to the cart check below.
      if (nextActionBySource[source]) return;
    }
    if (isCartOpen()) {
      yield* this.continueCheckout(customer, hasGoneBack);
    } else if (!hasGoneBack || isLoginOpen()) {
      // Also reached by a customer who went back from a later login page but still has "Login"
      // open, for instance from the code page to the first one: that page has no more use after a
      // successful login.
      Navigation.resetRouteWaitingLoading('IntermediatePage');
    } else {
      // The customer is on other pages by now, and the tabs beneath still show what a guest sees.
      yield put(actionsOf('home').getAllData({ isRefresh: true }));
      yield put(actionsOf('rlp').getDataByOnEnter(true));
    }
  }

  @WithLoadingMask()
  *sendEmailCode(request: { email: string }, emailText: string): Operation {
    const page = topRouteVisit();
    try {
      yield* requestDuring(page, () =>
        TolvikUserWebService.sendEmailVerificationCodeToResetPassword(request),
      );
      // `emailText` is what the next page receives, separate from the address in the request.
      if (!page.isOver) Navigation.switch('CheckEmail', { emailText });
    } catch (error) {
      handleSendEmailCodeError(error);
    }
  }

  @WithLoadingMask()
  *resendEmailCode(request: { email: string }): Operation {
    try {
      yield* requestDuring(topRouteVisit(), () =>
        TolvikUserWebService.sendEmailVerificationCodeToResetPassword(request),
      );
    } catch (error) {
      handleResendEmailCodeError(error);
    }
  }

  @WithLoadingMask()
  *resetPasswordToEmail(request: ResetPasswordByEmailRequest): Operation {
    const page = topRouteVisit();
    try {
      yield* call(() => TolvikUserWebService.resetPasswordByEmail(request));
      // Reported before the page is checked, because the password has been changed even if the
      // customer has left; just the navigation depends on the page.
      LoginEvent.resetSuccessful(LoginMethod.Email);
      if (!page.isOver) returnToLogin();
    } catch (error) {
      if (!page.isOver) handleResetByEmailError(error, request.email);
    }
  }

  *checkPhoneWithFocus(phoneData: PhoneData): Operation {
    yield* this.checkPhone(phoneData, false);
  }

  *resendCode(): Operation {
    // Relies on an earlier `checkPhone` that succeeded while its page was open, since that is what
    // fills `forgetPhoneData`. Until then the state holds `noPhone`.
    yield* this.checkPhone(this.state.forgetPhoneData, true);
  }

  /** Sends a code to reset the password by text message. */
  @WithLoadingMask()
  *checkPhone(phoneData: PhoneData, isResend: boolean): Operation {
    const page = topRouteVisit();
    try {
      yield* requestDuring(page, () =>
        TolvikUserWebService.sendSMSVerificationCodeToResetPassword(phoneData),
      );
      // A resend keeps the page and the stored phone as they are. A customer who has gone back
      // gets neither a new page nor a stored phone, although the code was sent.
      if (isResend || page.isOver) return;
      this.setState({ forgetPhoneData: phoneData });
      Navigation.switch('ResetPhoneConfirmVerify', { phoneData });
    } catch (error) {
      handleSendResetCodeError(error, isResend);
    }
  }

  @WithLoadingMask()
  *resetPasswordToSMS(request: ResetPasswordBySMSRequest): Operation {
    const page = topRouteVisit();
    try {
      yield* call(() => TolvikUserWebService.resetPasswordBySMS(request));
      LoginEvent.resetSuccessful(LoginMethod.Phone);
      if (!page.isOver) returnToLogin();
    } catch (error) {
      if (!page.isOver) handleResetBySMSError(error);
    }
  }

  /**
   * Puts the customer into the `user` module. The login response is enough for ordinary customers,
   * whose profile is then loaded separately; wait-list customers get a fuller record fetched
   * first.
   */
  private *storeCustomer(customer: UserInfoRecord): Operation {
    if (!customer.is_wait_list_user) {
      yield put(actionsOf('user').setUserInfo(customer));
      yield put(actionsOf('profile').getProfile(true));
      return;
    }
    let record = customer;
    try {
      // Assigned before the address is refreshed, so if that refresh is what fails, the fetched
      // record is still the one stored. If the fetch itself fails, `record` remains the login
      // response.
      record = yield* call(() => TolvikWaitListUserWebService.getWaitListUser());
      // A kitchen has opened for this customer meanwhile, so the session has an address now.
      if (!record.is_wait_list_user) yield* call(refreshAddressAfterLogin);
    } catch (error) {
      // The backend has accepted the login, so its response stands in for the fuller record.
      this.logger.exception(errorToException(error), {}, 'login/loginAndChangeRoute');
    }
    // Outside the `try`, so a customer is stored whether or not the request succeeded; the steps
    // after the login rely on that.
    yield put(actionsOf('user').setUserInfo(record));
  }

  /**
   * Leaves the "Login" page for the one that asked for it and continues that flow. A customer who
   * has gone back gets the page change but not the follow-up.
   */
  private *returnToSource(source: string, hasGoneBack: boolean): Operation {
    // With nothing beneath "Login", there is no page to return to, so the stack starts again from
    // the home page.
    if (!pageBelowLogin()) {
      Navigation.resetRoute('HomePage');
    } else if (source !== 'Membership' || hasGoneBack) {
      // From the non-member page, the new summary decides which page comes next.
      leaveLogin();
    }
    // The fallback serves two cases: a customer who has gone back, and a source without an entry
    // in `nextActionBySource`. Both reload the membership summary under the source 'default',
    // which keeps the follow-up meant for the original source from starting.
    const next = hasGoneBack ? undefined : nextActionBySource[source];
    yield put(next ?? actionsOf('user').getAccountMembership({ source: 'default' }));
  }

  /**
   * Expects a cart to be in the stack, which the caller checks with `isCartOpen`. If it isn't
   * 'ShopCart', it is taken to be 'YKShopCart' without another look; with both open, 'ShopCart'
   * wins.
   */
  private *continueCheckout({ first_name }: UserInfoRecord, hasGoneBack: boolean): Operation {
    // Read first, because the navigation and the checkout below can change the current page.
    const isNewCustomer = Navigation.currentRoute?.name === 'CheckoutRegister';
    const [cart, actions] = Navigation.isInStack('ShopCart')
      ? (['ShopCart', actionsOf('shopCart')] as const)
      : (['YKShopCart', actionsOf('ykShopCart')] as const);
    // A customer who went back returns to the cart and decides there; a checkout that starts by
    // itself would be a surprise.
    if (hasGoneBack) Navigation.switchWithoutWaiting(cart);
    else yield put(actions.checkout());
    // Someone who has just registered at checkout isn't welcomed "back".
    if (!isNewCustomer) {
      Navigation.quibMessage({ text: `Welcome back, ${first_name ?? ''}`, type: 'SUCCESS', delay: 3000 });
    }
  }
}

export const loginModule = register(new LoginModule('login', initialState));
