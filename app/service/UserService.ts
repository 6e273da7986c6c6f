import { BugsnagService } from '@/analytics/BugsnagService';
import { EventCollectService } from '@/analytics/EventCollectService';
import { InstabugService } from '@/analytics/InstabugService';
import { actionsOf, dispatch, errorToException, logger } from '@/framework';
import { appConfig } from '@/platform/appConfig';
import { storage, userStorage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import type { UserInfoRecord } from './api/records/customer';
import { SessionAddress } from './SessionAddress';
import { withTimeLimit } from './withTimeLimit';

async function hasSessionAddress(): Promise<boolean> {
  if (SessionAddress.addressLine) return true;
  try {
    // How long start-up waits for the session and its address before it goes on without them.
    const limit = 2 * appConfig.timeout * 1_000;
    return Boolean(await withTimeLimit(SessionAddress.refreshAddress(), limit, () => null));
  } catch (error) {
    logger.exception(errorToException(error), {}, 'UserService.init');
    return false;
  }
}

const reloadMealKitCycles = () => dispatch(actionsOf('ykRdp').getYKCycles({}));

/** The login state that every feature reads without going through the store. */
export class UserService {
  static isLogin = false;
  /** Somebody has logged in on this phone before. */
  static isReturnUser = false;
  /** The page on which the app opens. */
  static router: 'HomePage' | 'Welcome' = 'Welcome';
  /** An account was deleted, and nobody has logged in and no new session has begun since. */
  static deleteAccount = false;

  /** Always resolves, whatever fails, since the first render waits for it. */
  static async init(): Promise<void> {
    const user = userStorage.getObject<UserInfoRecord>(StorageKey.KEY_USER_INFO);
    UserService.isLogin = user !== null;
    UserService.isReturnUser = storage.getBoolean(StorageKey.KEY_IS_RETURN_USER) ?? false;
    BugsnagService.init(user ? { id: user.user_id, email: user.email } : undefined);
    UserService.router = (await UserService.opensAtHome(user)) ? 'HomePage' : 'Welcome';
  }

  static login(user: UserInfoRecord): void {
    UserService.isLogin = true;
    reloadMealKitCycles();
    userStorage.set(StorageKey.FETCH_USER_INFO_DATE, Date.now());
    EventCollectService.logUserLogin(user);
  }

  /** Clears all of the user's data. Navigating and replacing the session token are left to the caller. */
  static logout(): void {
    // This comes first: the reloads below start at once and must see a logged-out user.
    UserService.isLogin = false;
    userStorage.clearAll();
    EventCollectService.logUserLoginStatus(false);
    BugsnagService.setUserInfo();
    InstabugService.logout();
    dispatch(actionsOf('user').reset());
    dispatch(actionsOf('user').getAccountMembership({ source: 'default' }));
    dispatch(actionsOf('cart').clearCartSummary());
    dispatch(actionsOf('settings').reset());
    dispatch(actionsOf('credit').clearCreditData());
    reloadMealKitCycles();
  }

  private static async opensAtHome(user: UserInfoRecord | null): Promise<boolean> {
    if (user?.is_wait_list_user) return true;
    if (UserService.isReturnUser) return hasSessionAddress();
    return storage.getBoolean(StorageKey.HOMEPAGE_VIEWED) ?? false;
  }
}
