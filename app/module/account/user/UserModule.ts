import { PageSources, MembershipLandingPageSource } from '@/analytics/PageSources';
import { actionsOf, call, messageOf, Module, type Operation, put, register } from '@/framework';
import { userStorage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import { AccountWebService } from '@/service/api/AccountWebService';
import { MobileReferralWebService } from '@/service/api/MobileReferralWebService';
import { Navigation } from '@/service/Navigation';
import { responseErrorCode } from '@/service/responseErrorCode';
import { UserService } from '@/service/UserService';
import { MobileGetReferralBannerRequest$UserVariant } from '@/shared/vocabulary';
import type { MembershipSummaryRecord, ReferralBannerRecord, UserInfoRecord } from './type';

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

const openedByLink = { landingPageSource: MembershipLandingPageSource.Deeplink };

/** After a login that began on the non-member page, the next page replaces that page or the login page. */
function openMembership(summary: MembershipSummaryRecord): void {
  PageSources.landingPageSource = openedByLink.landingPageSource;
  const params = { ...openedByLink, eventParams: summary };
  const { routes } = Navigation;
  const login = routes.findIndex(({ name }) => name === 'Login');
  const cameFromOffer = routes[login - 1]?.name === 'NonMembership';
  if (!cameFromOffer) {
    Navigation.switch(summary.has_been_subscribed ? 'MembershipLanding' : 'NonMembership', params);
  } else if (summary.has_been_subscribed) {
    Navigation.replace('MembershipLanding', params, 'NonMembership');
  } else {
    Navigation.replace('MembershipPurchase', undefined, 'Login');
  }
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

  *setUserInfo(change: UserInfoRecord): Operation {
    const { show_preview_restaurants, wait_list_address, ...served } = { ...this.state.userInfo, ...change };
    const userInfo =
      served.is_wait_list_user === false
        ? served
        : { ...served, show_preview_restaurants, wait_list_address };
    userStorage.setObject(StorageKey.KEY_USER_INFO, userInfo);
    this.setUserState(userInfo);
  }

  *reset(): Operation {
    userStorage.clearAll();
    yield put(actionsOf('challenges').clearChallengeData());
    yield put(actionsOf('general').clearGeneralData());
    this.setState({ userInfo: null, isLogin: false, referralDetail: null });
  }

  *getAccountMembership({ source }: { source: string }): Operation {
    const customer = this.state.userInfo?.user_id;
    try {
      const hdr_id = this.rootState.app.main.currentHdrItem?.id ?? null;
      const membership = yield* call(() => AccountWebService.accountMembershipSummary({ hdr_id }));
      if (customer !== this.state.userInfo?.user_id) {
        return;
      }
      this.setState({ membership });
      if (source === 'deepLink' && membership.show_membership_banner) {
        openMembership(membership);
      }
    } catch (error) {
      this.logger.warn({
        action: 'user/getAccountMembership',
        errorCode: responseErrorCode(error) ?? 'GET_ACCOUNT_MEMBERSHIP_FAILED',
        errorMessage: messageOf(error),
        elapsedTime: 0,
        info: { errorObject: JSON.stringify(error) },
      });
    }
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
    const customer = this.state.userInfo?.user_id;
    try {
      if (UserService.isLogin) {
        const referralDetail = yield* call(loadReferralOffer);
        if (customer === this.state.userInfo?.user_id) {
          this.setState({ referralDetail });
          callback?.();
        }
      }
    } finally {
      if (refreshFromHomePage) {
        yield put(actionsOf('home').setApiQueue('Program'));
      }
      finallyCallback?.();
    }
  }

  private setUserState(userInfo: UserInfoRecord | null): void {
    this.setState({ userInfo, isLogin: userInfo !== null });
  }
}

register(new UserModule('user', initialState));
