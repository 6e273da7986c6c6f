/*
 * Sorts the errors of a search for the log: a connection error goes to `logNetworkError`, which
 * picks its level, and any other is logged as an error.
 */
import { logger, messageOf } from '@/framework';
import { APIException, NetworkConnectionException } from './exceptions';
import { logNetworkError } from './logNetworkError';
import { REQUEST_ID } from './requestHeaders';
import { responseErrorCode } from './responseErrorCode';

/** The errors of a search while typing are never shown: the next key tries again. */
export function logSearchError(error: unknown): void {
  if (error instanceof NetworkConnectionException) {
    logNetworkError(error);
    return;
  }
  // Details of the request are read from an `APIException` only. For another error they stay
  // undefined, and the code comes from `responseErrorCode` or ends as UNKNOWN_ERROR.
  const request = error instanceof APIException ? error : undefined;
  logger.error({
    action: request?.action,
    elapsedTime: request?.elapsedTime,
    errorCode: request?.errorCode ?? responseErrorCode(error) ?? 'UNKNOWN_ERROR',
    errorMessage: messageOf(error),
    info: { errorObject: JSON.stringify(error), [REQUEST_ID]: request?.requestId },
  });
}
