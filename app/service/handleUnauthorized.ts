import { logger } from '@/framework';
import { ErrorCode } from './ErrorCode';
import { errorRecord } from './errorRecord';
import type { APIException } from './exceptions';
import type { APIRequest } from './exchange';
import { askForLogin } from './loseLogin';
import { needsSession } from './NetworkService';
import { SESSION_TOKEN } from './requestHeaders';
import { UserService } from './UserService';

/** The backend refuses this app itself: nothing that the user does can help. */
const clientRefusals: readonly unknown[] = [
  ErrorCode.MISSING_CLIENT_ID,
  ErrorCode.INVALID_CLIENT,
  ErrorCode.MISSING_HMAC,
  ErrorCode.INVALID_HMAC,
  ErrorCode.MISSING_TIMESTAMP,
  ErrorCode.DEVICE_ID_NOT_MATCH,
  ErrorCode.VERSION_UNDEFINED,
  ErrorCode.FORBIDDEN,
];

const sessionRefusals: readonly unknown[] = [
  ErrorCode.INVALID_SESSION_TOKEN,
  ErrorCode.MISSING_SESSION_TOKEN,
];

/** Answers a 401. Gives true when the session was renewed, so that the request may be sent once more. */
export async function handleUnauthorized(
  refusal: APIException,
  request: APIRequest,
  renewSession: (refusedToken: string | undefined) => Promise<void>,
): Promise<boolean> {
  const { error_code: code } = refusal.responseData;
  if (clientRefusals.includes(code)) {
    logger.error({ ...errorRecord(refusal), errorCode: 'NETWORK_FORBIDDEN' });
  }
  if (code === ErrorCode.LOGIN_REQUIRED) askForLogin();
  if (!sessionRefusals.includes(code) || UserService.deleteAccount || !needsSession(request)) return false;
  await renewSession(request.headers[SESSION_TOKEN]);
  return true;
}
