import { dispatch } from '@/framework';
import { LoginEvent } from '@/module/login';
import { removeAllStorage } from '@/platform/storage';
import { AccountWebService } from '@/service/api/AccountWebService';
import { carryOn } from '@/service/carryOn';
import { ErrorCode } from '@/service/ErrorCode';
import { hasErrorCode } from '@/service/responseErrorCode';
import { SessionService } from '@/service/SessionService';
import { sendOnce } from '@/service/unknownOutcome';
import { UserService } from '@/service/UserService';
import { userActions } from '../index';

/** The backend demands a login on a session whose account is gone. */
const endedSession = [ErrorCode.LOGIN_REQUIRED];

/** Resolves once the account is gone, also when the response that says so was lost. */
export const sendDeletion = (): Promise<true> =>
  SessionService.expectingRejection(() =>
    sendOnce(() => AccountWebService.delete().then(() => true as const), {
      alreadyDone: endedSession,
      find: () =>
        AccountWebService.checkDeleteAccount().then(
          () => undefined,
          (error) => hasErrorCode(error, endedSession) || undefined,
        ),
    }),
  );

/** The account is gone whatever happens here, so a step that fails must not keep the others from running. */
export function forgetAccount(): void {
  UserService.deleteAccount = true;
  [
    () => dispatch(userActions.reset()),
    () => UserService.logout(),
    () => LoginEvent.loggedOut('Delete_Account'),
    removeAllStorage,
    () => SessionService.restartAfterDeletion(),
  ].forEach((step) => void carryOn('DELETE_ACCOUNT', step));
}
