import { ActionSheet } from '@/component';
import { actionsOf, call, dispatch, Module, type Operation, put, register, SecretPayload } from '@/framework';
import type { UserInfoRecord } from '@/module/account/user/type';
import { AccountWebService } from '@/service/api/AccountWebService';
import { TolvikWaitListUserWebService } from '@/service/api/TolvikWaitListUserWebService';
import { ErrorCode } from '@/service/ErrorCode';
import { handleErrorByCode } from '@/service/handleErrorByCode';
import { Navigation } from '@/service/Navigation';
import { SessionService } from '@/service/SessionService';
import { UnserviceableTransferHopUp } from './component/UnserviceableTransferHopUp';
import { waitListActions } from './index';

declare module '@/framework/modules' {
  interface ModuleTypes {
    waitList: WaitListModule;
  }
}

const BEFORE_GREETING = 500;

function greetServedCustomer(): void {
  Navigation.modalV3(
    UnserviceableTransferHopUp,
    {},
    { centered: true, onDismiss: () => Navigation.resetRoute('HomePage') },
  );
}

function tellOfPassword(): void {
  const complete = () => dispatch(waitListActions.setUserInfo());
  Navigation.modalV2(
    ActionSheet,
    {
      title: 'A password has already been set up for this account',
      primaryText: 'OKAY',
      onPrimaryPress: complete,
    },
    { onDismiss: complete },
  );
}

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
      if (!this.isStill(userInfo)) return;
      const isServed = !fresh.is_wait_list_user && !!fresh.wait_list_address;
      if (isServed) {
        yield* call(() => SessionService.refreshAddress());
        if (!this.isStill(userInfo)) return;
      }
      yield put(actionsOf('user').setUserInfo(fresh));
      if (isServed) setTimeout(greetServedCustomer, BEFORE_GREETING);
    } finally {
      this.isChecking = false;
    }
  }

  /** Completes an account that was made without a password. */
  @SecretPayload()
  *setPassword(password: string): Operation {
    if (!this.userInfo) return;
    Navigation.showLoading();
    try {
      yield* call(() => AccountWebService.completeUser({ password }));
      yield* this.setUserInfo();
    } catch (failure) {
      handleErrorByCode(failure, { [ErrorCode.USER_ALREADY_COMPLETED]: tellOfPassword });
    } finally {
      Navigation.hideLoading();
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

  /** Somebody else may have logged in meanwhile, or nobody be. */
  private isStill(customer: UserInfoRecord): boolean {
    return this.userInfo !== null && this.userInfo.user_id === customer.user_id;
  }
}

register(new WaitListModule('waitList', {}));
