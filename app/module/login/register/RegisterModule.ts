/*
 * Runs the registration over several pages and collects its data in `request`. `checkAccount`
 * stores the form and opens the phone page, `sendSMSCode` adds the number and opens the code page,
 * and `confirmCode` creates the account and hands the customer to the login module. The steps
 * depend on this order: without a stored request the last two do nothing. Since a customer can
 * leave while a request runs, the steps remember the page they started on and check whether it is
 * over.
 */
import {
  call,
  dispatch,
  Module,
  type Operation,
  put,
  register,
  requestDuring,
  SecretPayload,
  type Visit,
} from '@/framework';
import { dismissKeyboard } from '@/platform/native/keyboard';
import type { PhoneData } from '@/service/api/records/customer';
import { TolvikUserWebService } from '@/service/api/TolvikUserWebService';
import { withLoadingMask, WithLoadingMask } from '@/service/loadingMask';
import { Navigation } from '@/service/Navigation';
import { topRouteVisit } from '@/service/navigation/topRouteVisit';
import { SessionService } from '@/service/SessionService';
import { UserService } from '@/service/UserService';
import { UserRegisterTypeView } from '@/shared/vocabulary';
import { LoginAction, RegisterActions } from '../index';
import { LoginEvent } from '../LoginEvent';
import { isPushAllowed, refreshAddressAfterLogin } from '../LoginUtil';
import { AccountCreatedEvent } from './AccountCreatedEvent';
import { handleCheckAccountError, handleConfirmCodeError, handleSendCodeError } from './errors';
import {
  AccountCreatedSource,
  AccountType,
  type RegisterForm,
  type RegisterRequest,
  type RegisterRouteParams,
} from './type';

declare module '@/framework/modules' {
  interface ModuleTypes {
    register: RegisterModule;
  }
}

interface RegisterState {
  /** Filled page by page. It holds the password, so it is never stored. */
  request: RegisterRequest | null;
  isLoading: boolean;
  /**
   * Comes from the route and sets the source reported with errors. A created account takes its
   * source from the cart's presence in the stack instead.
   */
  isFromCheckout: boolean;
}

const initialState: RegisterState = { request: null, isLoading: false, isFromCheckout: false };

/**
 * ' Ann ' becomes 'Ann', and the e-mail is also put in lower case. The password stays as typed,
 * because spaces may belong to it. The empty and null fields are filled by the later steps.
 */
const requestFrom = ({ email, first_name, last_name, password }: RegisterForm): RegisterRequest => ({
  email: email.trim().toLowerCase(),
  first_name: first_name.trim(),
  last_name: last_name.trim(),
  password,
  phone: '',
  code: '',
  type: null,
  allow_push_notification: null,
  country_calling_code: '',
});

const sourceOf = (isCheckout: boolean) =>
  isCheckout ? AccountCreatedSource.CHECKOUT : AccountCreatedSource.ACCOUNT;

const resendCode = ({ phone, country_calling_code }: PhoneData) =>
  dispatch(RegisterActions.sendSMSCode({ phone, country_calling_code }, true));

const openCodePage = (phoneData: PhoneData) =>
  Navigation.switch('ConfirmVerifyCode', {
    phoneData,
    sendCode: resendCode,
    // The page gets functions instead of knowing this module, so the same code page can serve
    // other flows.
    confirmCode: (code: string) => dispatch(RegisterActions.confirmCode(code)),
  });

/** Creates a complete account: a form, a phone number, and the code that is sent to it. */
class RegisterModule extends Module<'register', RegisterState> {
  /**
   * A cart in the stack decides the logged source, even when the customer came from the account
   * drawer.
   */
  override *onEnter({ isFromAccount, isFromCheckout = false }: RegisterRouteParams = {}): Operation {
    this.setState({ isFromCheckout });
    const source = isFromAccount ? 'Account_Drawer' : 'Get_Started';
    LoginEvent.createAccountViewed(Navigation.isInStack('ShopCart') ? 'Continue_To_Checkout' : source);
  }

  /**
   * Drops the password and the rest of the form with the module.
   */
  override *onDestroy(): Operation {
    this.setState(initialState);
  }

  /**
   * The request is stored before the check, so it is there when the phone page asks for a code.
   * The cover layer and `isLoading` are cleared in `finally`, also when the check fails or the
   * page was left; otherwise the app would stay covered.
   */
  *checkAccount(form: RegisterForm, onRetryEmail: () => void): Operation {
    const page = topRouteVisit();
    const request = requestFrom(form);
    Navigation.showCoverLayer();
    this.setState({ request, isLoading: true });
    try {
      yield* call(() => TolvikUserWebService.check({ email: request.email }));
      if (!page.isOver) Navigation.switch('RegisterPhone');
    } catch (error) {
      if (!page.isOver) handleCheckAccountError(error, sourceOf(this.state.isFromCheckout), onRetryEmail);
    } finally {
      Navigation.hideCoverLayer();
      this.setState({ isLoading: false });
    }
  }

  /**
   * A first send shows the loading mask, stores the number and opens the code page. A resend stops
   * after the request, as the number is stored and the code page is already open.
   */
  *sendSMSCode(phoneData: PhoneData, isResend: boolean): Operation {
    const { request, isFromCheckout } = this.state;
    if (!request) return;
    const page = topRouteVisit();
    try {
      const sending = requestDuring(page, () => TolvikUserWebService.sendSMSVerificationCode(phoneData));
      yield* withLoadingMask(sending, { when: !isResend });
      if (isResend || page.isOver) return;
      // Has to come before the code page opens, because `confirmCode` reads the number from the
      // state.
      this.setState({ request: { ...request, ...phoneData } });
      openCodePage(phoneData);
    } catch (error) {
      handleSendCodeError(error, sourceOf(isFromCheckout), phoneData, isResend);
    }
  }

  /**
   * The code goes into a copy of the request and not into the state, so after a wrong code the
   * next attempt starts from the same data.
   */
  @SecretPayload()
  @WithLoadingMask()
  *confirmCode(code: string): Operation {
    dismissKeyboard();
    const { request } = this.state;
    if (!request) return;
    const page = topRouteVisit();
    try {
      yield* this.createAccount({ ...request, code }, page);
    } catch (error) {
      if (page.isOver) return;
      const { phone, country_calling_code } = request;
      const phoneData = { phone, country_calling_code };
      handleConfirmCodeError(error, sourceOf(this.state.isFromCheckout), phoneData, () =>
        resendCode(phoneData),
      );
    }
  }

  /**
   * The push permission is asked for first because it is sent with the registration. The event is
   * logged after `signIn` has returned, so a failed registration doesn't count as an account; the
   * error goes to `confirmCode`.
   */
  private *createAccount(request: RegisterRequest, page: Visit): Operation {
    const isCheckout = Navigation.isInStack('ShopCart');
    const type = isCheckout ? UserRegisterTypeView.CHECKOUT : UserRegisterTypeView.NORMAL;
    const allow_push_notification = yield* call(isPushAllowed);
    const customer = yield* call(() =>
      SessionService.signIn(page, () =>
        TolvikUserWebService.registerV2({ ...request, type, allow_push_notification }),
      ),
    );
    AccountCreatedEvent.logAccountCreated({
      First_Name: request.first_name,
      Account_Type: AccountType.COMPLETE,
      Source: sourceOf(isCheckout),
    });
    UserService.deleteAccount = false;
    yield* call(refreshAddressAfterLogin);
    LoginEvent.phoneVerified();
    // The four flags come after `customer` and override what the backend returned for them. `page`
    // goes along so that the login module knows where the registration was confirmed.
    yield put(
      LoginAction.loginAndChangeRoute(
        {
          ...customer,
          user_completed: true,
          is_wait_list_user: false,
          show_serviceable_hop_up: false,
          show_preview_restaurants: false,
        },
        page,
      ),
    );
  }
}

export const registerModule = register(new RegisterModule('register', initialState));
