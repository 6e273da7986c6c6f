import {
  call,
  dispatch,
  Module,
  type Operation,
  put,
  register,
  requestDuring,
  SecretPayload,
} from '@/framework';
import { AccountCreatedEvent, AccountCreatedSource, AccountType, LoginAction } from '@/module/login';
import { dismissKeyboard } from '@/platform/native/keyboard';
import type { AddressRecord } from '@/service/api/records/address';
import type { PhoneData } from '@/service/api/records/customer';
import { TolvikWaitListUserWebService } from '@/service/api/TolvikWaitListUserWebService';
import { WithLoadingMask } from '@/service/loadingMask';
import { Navigation } from '@/service/Navigation';
import type { RouteParams } from '@/service/navigation/RouteParams';
import { topRouteVisit } from '@/service/navigation/topRouteVisit';
import { SessionService } from '@/service/SessionService';
import { PermissionsUtil } from '@/shared/PermissionsUtil';
import { handleCheckError, handleJoinError, handleSendCodeError } from './errors';
import { WaitListRegisterActions } from './index';
import type { JoinWaitListRequest } from './type';
import { WaitListRegisterEvent } from './WaitListRegisterEvent';

declare module '@/framework/modules' {
  interface ModuleTypes {
    waitListRegister: WaitListRegisterModule;
  }
}

interface WaitListRegisterState {
  /** The address that isn't served yet. */
  addressData: AddressRecord | null;
  joinWaitListForm: JoinWaitListRequest | null;
}

const initialState: WaitListRegisterState = { addressData: null, joinWaitListForm: null };

const resendCode = (phoneData: PhoneData) => dispatch(WaitListRegisterActions.sendSMSCode(phoneData, true));

/** Doesn't wait for the loading mask to go: the customer could have left the form by then. */
const openCodePage = (phoneData: PhoneData): void =>
  Navigation.switchWithoutWaiting('ConfirmVerifyCode', {
    phoneData,
    isWaitList: true,
    sendCode: resendCode,
    confirmCode: (code: string) => dispatch(WaitListRegisterActions.confirmCode(code)),
  });

/** Puts somebody new on the wait list: a form, a code sent to the phone, then an account without a password. */
class WaitListRegisterModule extends Module<'waitListRegister', WaitListRegisterState> {
  override *onEnter({ request }: RouteParams['JoinWaitList'] = {}): Operation {
    this.setState({ addressData: request ?? null });
  }

  override *onDestroy(): Operation {
    this.setState(initialState);
  }

  @WithLoadingMask({ immediately: true })
  *checkExistence(form: JoinWaitListRequest): Operation {
    const { email, phone, country_calling_code } = form;
    const phoneData = { phone, country_calling_code };
    const { addressData } = this.state;
    const page = topRouteVisit();
    try {
      if (addressData) {
        this.setState({ joinWaitListForm: { ...form, ...addressData } });
      }
      yield* requestDuring(page, () => TolvikWaitListUserWebService.checkExistence({ email, ...phoneData }));
      if (!page.isOver) yield* this.sendSMSCode(phoneData, false);
    } catch (error) {
      handleCheckError(error, phoneData);
    }
  }

  *sendSMSCode(phoneData: PhoneData, isResend: boolean): Operation {
    if (!this.state.joinWaitListForm) return;
    const page = topRouteVisit();
    if (!isResend) Navigation.showLoading();
    try {
      yield* requestDuring(page, () => TolvikWaitListUserWebService.sendSMSVerificationCode(phoneData));
      if (isResend || page.isOver) return;
      this.changeForm(phoneData);
      openCodePage(phoneData);
    } catch (error) {
      handleSendCodeError(error, phoneData, isResend);
    } finally {
      // Unlike `withLoadingMask`, this also hides a mask that was shown by someone else.
      Navigation.hideLoading();
    }
  }

  @SecretPayload()
  @WithLoadingMask({ immediately: true })
  *confirmCode(code: string): Operation {
    dismissKeyboard();
    const isAllowed = yield* call(PermissionsUtil.checkNotificationsPermission);
    const phone = this.state.joinWaitListForm?.phone.replace(/\D/g, '');
    if (phone === undefined) return;
    this.changeForm({ phone, code, allow_push_notification: isAllowed === true });
    WaitListRegisterEvent.codeSubmitted();
    yield* this.joinWaitList();
  }

  *joinWaitList(): Operation {
    const { joinWaitListForm: form } = this.state;
    if (!form) return;
    const page = topRouteVisit();
    try {
      const customer = yield* call(() =>
        SessionService.signIn(page, () => TolvikWaitListUserWebService.joinWaitList(form)),
      );
      AccountCreatedEvent.logAccountCreated({
        First_Name: form.first_name,
        Account_Type: AccountType.PARTIAL,
        Source: AccountCreatedSource.WAITLIST,
      });
      yield put(LoginAction.loginAndChangeRoute(customer, page));
    } catch (error) {
      const { phone, country_calling_code } = form;
      const phoneData = { phone, country_calling_code };
      if (!page.isOver) handleJoinError(error, phoneData, () => resendCode(phoneData));
    }
  }

  private changeForm(fields: Partial<JoinWaitListRequest>): void {
    const { joinWaitListForm } = this.state;
    if (joinWaitListForm) this.setState({ joinWaitListForm: { ...joinWaitListForm, ...fields } });
  }
}

export const waitListRegisterModule = register(new WaitListRegisterModule('waitListRegister', initialState));
