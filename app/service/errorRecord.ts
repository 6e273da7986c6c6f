import { type LogInput, messageOf } from '@/framework';
import { ErrorCode } from './ErrorCode';
import { APIException, NetworkConnectionException } from './exceptions';
import { APP_FORCE_TIMEOUT } from './exchange';
import { responseErrorCode } from './responseErrorCode';

function errorCodeOf(failure: unknown): string {
  if (messageOf(failure) === APP_FORCE_TIMEOUT) {
    return APP_FORCE_TIMEOUT;
  }
  const errorCode = failure instanceof APIException ? failure.errorCode : null;
  return errorCode ?? responseErrorCode(failure) ?? ErrorCode.NETWORK_FAILURE;
}

/** What the log keeps of a failed request that runs in the background and that the customer hears nothing of. */
export function errorRecord(failure: unknown): LogInput {
  const isOfRequest = failure instanceof APIException || failure instanceof NetworkConnectionException;
  return {
    action: isOfRequest ? failure.action : undefined,
    elapsedTime: isOfRequest ? failure.elapsedTime : 0,
    errorCode: errorCodeOf(failure),
    errorMessage: messageOf(failure),
    info: { errorObject: JSON.stringify(failure) },
  };
}
