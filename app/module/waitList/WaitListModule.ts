import { actionsOf, call, Module, type Operation, put, register, SecretPayload } from '@/framework';
import { AccountWebService } from '@/service/api/AccountWebService';
import type { UserInfoRecord } from '@/service/api/records/customer';
import { TolvikWaitListUserWebService } from '@/service/api/TolvikWaitListUserWebService';
import { ErrorCode } from '@/service/ErrorCode';
import { handleErrorByCode } from '@/service/handleErrorByCode';
import { WithLoadingMask } from '@/service/loadingMask';
import { Navigation } from '@/service/Navigation';
import { SessionService } from '@/service/SessionService';
import { showNowServedSheet, showPasswordExistsSheet } from './sheets';

declare module '@/framework/modules' {
  interface ModuleTypes {
    waitList: WaitListModule;
  }
}

const NOW_SERVED_SHEET_DELAY = 500;

/** Keeps customers on the wait list in step with the backend, and completes their accounts. */
class WaitListModule extends Module<'waitList', object> {
  private isChecking = false;

  *onWaitListFocus(): Operation {
    yield* this.checkIsWaitList();
  }

  *onWaitListAppActive(): Operation {
    yield* this.checkIsWaitList();
  }

  /** Notices that a kitchen has opened for the customer's address. */
  *checkIsWaitList(): Operation {
    const { userInfo } = this;
    if (!userInfo || this.isChecking) return;
    this.isChecking = true;
    try {
      const fresh = userInfo.is_wait_list_user
        ? yield* call(() => TolvikWaitListUserWebService.getWaitListUser())
        : userInfo;
      if (!this.isStillLoggedIn(userInfo)) return;
      const isServed = !fresh.is_wait_list_user && !!fresh.wait_list_address;
      if (isServed) {
        yield* call(() => SessionService.refreshAddress());
        if (!this.isStillLoggedIn(userInfo)) return;
      }
      yield put(actionsOf('user').setUserInfo(fresh));
      if (isServed) setTimeout(showNowServedSheet, NOW_SERVED_SHEET_DELAY);
    } finally {
      this.isChecking = false;
    }
  }

  /** Completes an account that was made without a password. */
  @SecretPayload()
  *setPassword(password: string): Operation {
    if (this.userInfo) yield* this.completeAccount(password);
  }

  @SecretPayload()
  @WithLoadingMask()
  private *completeAccount(password: string): Operation {
    try {
      yield* call(() => AccountWebService.completeUser({ password }));
      yield* this.setUserInfo();
    } catch (error) {
      handleErrorByCode(error, { [ErrorCode.USER_ALREADY_COMPLETED]: showPasswordExistsSheet });
    }
  }

  *setUserInfo(): Operation {
    const { userInfo } = this;
    if (!userInfo) return;
    yield put(actionsOf('user').setUserInfo({ ...userInfo, user_completed: true }));
    Navigation.goBack();
  }

  private get userInfo(): UserInfoRecord | null {
    return this.rootState.app.user.userInfo;
  }

  /** The customer may have logged out, or another one logged in, during a request. */
  private isStillLoggedIn(customer: UserInfoRecord): boolean {
    return this.userInfo !== null && this.userInfo.user_id === customer.user_id;
  }
}

register(new WaitListModule('waitList', {}));
