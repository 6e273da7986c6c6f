import { dispatch } from '@/framework';
import { LoginEvent } from '@/module/login';
import { removeAllStorage } from '@/platform/storage';
import { AccountWebService } from '@/service/api/AccountWebService';
import { carryOn } from '@/service/carryOn';
import { SessionService } from '@/service/SessionService';
import { sendOnce } from '@/service/unknownOutcome';
import { UserService } from '@/service/UserService';
import { userActions } from '../index';

/**
 * Ask only after a deletion whose response was lost. If the backend has made it, nobody is signed in any longer; at any other
 * time, that can have other reasons.
 */
export async function isAccountGone(): Promise<true | undefined> {
  await SessionService.refreshToken();
  return !UserService.isLogin || undefined;
}

/** Resolves once the account is gone, also when the response that says so was lost. */
export const deleteAccountOnce = (): Promise<unknown> =>
  sendOnce<unknown>(AccountWebService.delete, { find: isAccountGone });

/** The account is gone whatever happens here, so a step that fails must not keep the others from running. */
export function forgetAccount(): void {
  UserService.deleteAccount = true;
  [
    () => dispatch(userActions.reset()),
    () => UserService.logout(),
    () => LoginEvent.loggedOut('Delete_Account'),
    removeAllStorage,
    () => SessionService.init(),
  ].forEach((step) => void carryOn('DELETE_ACCOUNT', step));
}
