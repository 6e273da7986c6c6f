import { EventCollectService } from '@/analytics/EventCollectService';
import { actionsOf, Module, type Operation, put, register, requestDuring } from '@/framework';
import { leaveLogin } from '@/module/login';
import { userStorage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import { AccountWebService } from '@/service/api/AccountWebService';
import { MobileReferralWebService } from '@/service/api/MobileReferralWebService';
import type { MembershipSummaryRecord, UserInfoRecord } from '@/service/api/records/customer';
import { caughtErrorRecord } from '@/service/errorRecord';
import { topRouteVisit } from '@/service/navigation/topRouteVisit';
import { responseErrorCode } from '@/service/responseErrorCode';
import { signedInCustomer } from '@/service/unchanged';
import { UserService } from '@/service/UserService';
import { keepEqual } from '@/shared/keepEqual';
import { MobileGetReferralBannerRequest$UserVariant } from '@/shared/vocabulary';
import { openMembershipFromLink, showMembershipOffer } from './navigation';
import type { ReferralBannerRecord } from './type';

declare module '@/framework/modules' {
  interface ModuleTypes {
    user: UserModule;
  }
}

interface UserState {
  userInfo: UserInfoRecord | null;
  isLogin: boolean;
  membership: MembershipSummaryRecord | null;
  referralDetail: ReferralBannerRecord | null;
}

const initialState: UserState = { userInfo: null, isLogin: false, membership: null, referralDetail: null };

interface ReferralParams {
  callback?: () => void;
  refreshFromHomePage?: boolean;
  finallyCallback?: () => void;
}

const loadReferralOffer = () =>
  MobileReferralWebService.getReferralBanner({
    user_variant: MobileGetReferralBannerRequest$UserVariant.VARIANT_B,
  });

/** The signed-in customer. The record is kept on the phone, and stored before the state changes. */
class UserModule extends Module<'user', UserState> {
  *init(): Operation {
    this.setUserState(userStorage.getObject<UserInfoRecord>(StorageKey.KEY_USER_INFO));
  }

  *setUserInfo(change: UserInfoRecord, syncIdentity = false): Operation {
    const { show_preview_restaurants, wait_list_address, ...served } = { ...this.state.userInfo, ...change };
    const userInfo =
      served.is_wait_list_user === false
        ? served
        : { ...served, show_preview_restaurants, wait_list_address };
    userStorage.setObject(StorageKey.KEY_USER_INFO, userInfo);
    this.setUserState(userInfo);
    if (syncIdentity) yield* this.setMParticleInfo();
  }

  *setMParticleInfo(): Operation {
    const { userInfo } = this.state;
    if (userInfo) EventCollectService.syncIdentities(userInfo);
  }

  *reset(): Operation {
    userStorage.clearAll();
    // Before anything is dispatched: the reloads that follow a logout note who is signed in when they start.
    this.setState(initialState);
    yield put(actionsOf('profile').reset());
    yield put(actionsOf('orderStatus').reset());
    yield put(actionsOf('liveActivity').reset());
    yield put(actionsOf('membership').reset());
    yield put(actionsOf('support').reset());
    yield put(actionsOf('ykCartBanner').clearCartSummary());
    yield put(actionsOf('challenges').clearChallengeData());
    yield put(actionsOf('general').clearGeneralData());
    yield put(actionsOf('home').clearCustomerData());
  }

  *getAccountMembership({ source }: { source: string }): Operation {
    const customer = signedInCustomer();
    const page = topRouteVisit();
    const takeTurn = this.visits.inOrder('membership');
    try {
      const hdr_id = this.rootState.app.main.currentHdrItem?.id ?? null;
      const membership = yield* requestDuring(customer, () =>
        AccountWebService.accountMembershipSummary({ hdr_id }),
      );
      if (!membership) return;
      if (takeTurn()) this.setState({ membership });
      if (!page.isOver && source === 'entryPoint') showMembershipOffer(membership);
      if (!page.isOver && source === 'deepLink' && membership.show_membership_banner) {
        openMembershipFromLink(membership);
        return;
      }
    } catch (error) {
      this.logger.warn(
        caughtErrorRecord(
          'user/getAccountMembership',
          responseErrorCode(error) ?? 'GET_ACCOUNT_MEMBERSHIP_FAILED',
          error,
        ),
      );
    }
    // Somebody who signed in from the non-member page is still on the login page.
    if (source === 'deepLink' && this.state.isLogin && !customer.isOver) leaveLogin();
  }

  *getMemberShipPlan(): Operation {
    if (UserService.isLogin) {
      yield put(actionsOf('membership').getMembershipAccount(true));
    }
  }

  *getUserReferralVariant({
    callback,
    refreshFromHomePage,
    finallyCallback,
  }: ReferralParams = {}): Operation {
    try {
      if (!UserService.isLogin) return;
      const referralDetail = yield* requestDuring(signedInCustomer(), loadReferralOffer);
      if (!referralDetail) return;
      this.setState({ referralDetail: keepEqual(this.state.referralDetail, referralDetail) });
      callback?.();
    } finally {
      if (refreshFromHomePage) {
        yield put(actionsOf('home').setApiQueue('Program'));
      }
      finallyCallback?.();
    }
  }

  private setUserState(userInfo: UserInfoRecord | null): void {
    this.setState({ userInfo: keepEqual(this.state.userInfo, userInfo), isLogin: userInfo !== null });
  }
}

register(new UserModule('user', initialState));
