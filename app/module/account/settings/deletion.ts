import { dispatch } from '@/framework';
import { LoginEvent } from '@/module/login';
import { removeAllStorage } from '@/platform/storage';
import { AccountWebService } from '@/service/api/AccountWebService';
import { TolvikUserWebService } from '@/service/api/TolvikUserWebService';
import { carryOn } from '@/service/carryOn';
import { ErrorCode } from '@/service/ErrorCode';
import { hasErrorCode } from '@/service/responseErrorCode';
import { SessionService } from '@/service/SessionService';
import { sendOnce } from '@/service/unknownOutcome';
import { UserService } from '@/service/UserService';
import { userActions } from '../index';

/** Only a deletion makes the backend reject the customer's e-mail address with this code. */
export async function isAccountGone(email: string): Promise<true | undefined> {
  try {
    await TolvikUserWebService.check({ email });
  } catch (error) {
    if (hasErrorCode(error, [ErrorCode.ACCOUNT_ALREADY_REQUESTED_DELETION])) return true;
  }
  return undefined;
}

/** Resolves once the account is gone, also when the response that says so was lost. */
export async function deleteAccountOnce(email: string): Promise<void> {
  try {
    await sendOnce<unknown>(AccountWebService.delete, { find: () => isAccountGone(email) });
  } catch (error) {
    // The phone may have sent the request twice by itself. Otherwise only the login has ended.
    if (!hasErrorCode(error, [ErrorCode.LOGIN_REQUIRED]) || !(await isAccountGone(email))) throw error;
  }
}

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
