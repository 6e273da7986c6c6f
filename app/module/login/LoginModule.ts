import { AmplitudeService } from '@/analytics/AmplitudeService';
import { BugsnagService } from '@/analytics/BugsnagService';
import { InstabugService } from '@/analytics/InstabugService';
import { actionsOf, call, Module, type Operation, put, register } from '@/framework';
import type { UserInfoRecord } from '@/module/account/user/type';
import { storage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import { TolvikUserWebService } from '@/service/api/TolvikUserWebService';
import { TolvikWaitListUserWebService } from '@/service/api/TolvikWaitListUserWebService';
import { Navigation } from '@/service/Navigation';
import { UserService } from '@/service/UserService';
import { handleSendCodeError } from './errors';
import type { PhoneData } from './type';

declare module '@/framework/modules' {
  interface ModuleTypes {
    login: LoginModule;
  }
}

class LoginModule extends Module<'login', object> {
  /** Sends a login code by text message. */
  *sendSMSCode(phoneData: PhoneData, opensCodePage: boolean): Operation {
    if (opensCodePage) Navigation.showLoadingImmediately();
    try {
      yield* call(() => TolvikUserWebService.sendSMSVerificationCodeToLogin(phoneData));
      if (opensCodePage) Navigation.switch('LoginByPhoneCode', { phoneData });
    } catch (error) {
      handleSendCodeError(error);
    } finally {
      // Unlike `withLoadingMask`, this also hides a mask that was shown by someone else.
      Navigation.hideLoading();
    }
  }

  /** Every way to log in ends here. */
  *loginAndChangeRoute(customer: UserInfoRecord): Operation {
    storage.set(StorageKey.KEY_IS_RETURN_USER, true);
    AmplitudeService.firstFetchEnd = false;
    UserService.login(customer);
    BugsnagService.setUserInfo({ id: customer.user_id, email: customer.email ?? '' });
    yield* this.storeCustomer(customer);
    InstabugService.setUserInfo();
    yield put(actionsOf('main').clearOnboardingClickOrder());
    yield put(actionsOf('settings').getSettings());
    Navigation.resetRouteWaitingLoading('IntermediatePage');
  }

  private *storeCustomer(customer: UserInfoRecord): Operation {
    if (customer.is_wait_list_user) {
      const record = yield* call(() => TolvikWaitListUserWebService.getWaitListUser());
      yield put(actionsOf('user').setUserInfo(record));
    } else {
      yield put(actionsOf('user').setUserInfo(customer));
      yield put(actionsOf('profile').getProfile(true));
    }
  }
}

register(new LoginModule('login', {}));
