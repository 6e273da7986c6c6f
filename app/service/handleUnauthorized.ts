import { logger } from '@/framework';
import { ErrorCode } from './ErrorCode';
import { errorRecord } from './errorRecord';
import type { APIException } from './exceptions';
import type { APIRequest } from './exchange';
import { needsSession } from './NetworkService';
import { SESSION_TOKEN } from './requestHeaders';
import { askForLogin } from './sessionLogout';
import { UserService } from './UserService';

/** The backend rejects this app itself: nothing that the user does can help. */
const clientErrorCodes: readonly unknown[] = [
  ErrorCode.MISSING_CLIENT_ID,
  ErrorCode.INVALID_CLIENT,
  ErrorCode.MISSING_HMAC,
  ErrorCode.INVALID_HMAC,
  ErrorCode.MISSING_TIMESTAMP,
  ErrorCode.DEVICE_ID_NOT_MATCH,
  ErrorCode.VERSION_UNDEFINED,
  ErrorCode.FORBIDDEN,
];

const sessionErrorCodes: readonly unknown[] = [
  ErrorCode.INVALID_SESSION_TOKEN,
  ErrorCode.MISSING_SESSION_TOKEN,
];

/**
 * Handles a 401. Returns true when the session was renewed, so that the request may be sent once more: not for a former
 * customer, since it would act for whoever is signed in now.
 */
export async function handleUnauthorized(
  error: APIException,
  request: APIRequest,
  renewSession: (rejectedToken: string | undefined) => Promise<void>,
): Promise<boolean> {
  if (request.customer.isOver) return false;
  const { error_code: code } = error.responseData;
  if (clientErrorCodes.includes(code)) {
    logger.error({ ...errorRecord(error), errorCode: 'NETWORK_FORBIDDEN' });
  }
  if (code === ErrorCode.LOGIN_REQUIRED) askForLogin();
  if (!sessionErrorCodes.includes(code) || UserService.deleteAccount || !needsSession(request)) return false;
  await renewSession(request.headers[SESSION_TOKEN]);
  return !request.customer.isOver;
}
