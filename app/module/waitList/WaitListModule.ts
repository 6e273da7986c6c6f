import {
  actionsOf,
  call,
  Module,
  type Operation,
  put,
  register,
  requestDuring,
  SecretPayload,
} from '@/framework';
import { AccountWebService } from '@/service/api/AccountWebService';
import type { UserInfoRecord } from '@/service/api/records/customer';
import { TolvikWaitListUserWebService } from '@/service/api/TolvikWaitListUserWebService';
import { ErrorCode } from '@/service/ErrorCode';
import { WithLoadingMask } from '@/service/loadingMask';
import { topRouteVisit } from '@/service/navigation/topRouteVisit';
import { hasErrorCode } from '@/service/responseErrorCode';
import { SessionService } from '@/service/SessionService';
import { signedInCustomer } from '@/service/unchanged';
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
    const customer = signedInCustomer();
    this.isChecking = true;
    try {
      const fresh = userInfo.is_wait_list_user
        ? yield* requestDuring(customer, TolvikWaitListUserWebService.getWaitListUser)
        : userInfo;
      if (!fresh) return;
      const isServed = !fresh.is_wait_list_user && !!fresh.wait_list_address;
      if (isServed) {
        yield* call(() => SessionService.refreshAddress());
        if (customer.isOver) return;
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
    const page = topRouteVisit();
    try {
      yield* call(() => AccountWebService.completeUser({ password }));
      yield* this.setUserInfo(page);
    } catch (error) {
      if (!hasErrorCode(error, [ErrorCode.USER_ALREADY_COMPLETED])) throw error;
      if (page.isOver) yield* this.setUserInfo(page);
      else showPasswordExistsSheet();
    }
  }

  *setUserInfo(page = topRouteVisit()): Operation {
    const { userInfo } = this;
    if (!userInfo) return;
    yield put(actionsOf('user').setUserInfo({ ...userInfo, user_completed: true }));
    page.close();
  }

  private get userInfo(): UserInfoRecord | null {
    return this.rootState.app.user.userInfo;
  }
}

register(new WaitListModule('waitList', {}));
