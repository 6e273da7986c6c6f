import { type LogInput, messageOf } from '@/framework';
import { ErrorCode } from './ErrorCode';
import { APIException, NetworkConnectionException } from './exceptions';
import { APP_FORCE_TIMEOUT } from './exchange';
import { responseErrorCode } from './responseErrorCode';

function errorCodeOf(error: unknown): string {
  if (messageOf(error) === APP_FORCE_TIMEOUT) {
    return APP_FORCE_TIMEOUT;
  }
  const errorCode = error instanceof APIException ? error.errorCode : null;
  return errorCode ?? responseErrorCode(error) ?? ErrorCode.NETWORK_FAILURE;
}

/** The log record for a caught error, under an action and a code of the caller's own. */
export const caughtErrorRecord = (action: string, errorCode: string, error: unknown) => ({
  action,
  errorCode,
  errorMessage: messageOf(error),
  info: { errorObject: JSON.stringify(error) },
});

/** The log record for a failed background request, whose error isn't shown to the customer. */
export function errorRecord(error: unknown): LogInput {
  const isOfRequest = error instanceof APIException || error instanceof NetworkConnectionException;
  return {
    action: isOfRequest ? error.action : undefined,
    elapsedTime: isOfRequest ? error.elapsedTime : 0,
    errorCode: errorCodeOf(error),
    errorMessage: messageOf(error),
    info: { errorObject: JSON.stringify(error) },
  };
}
