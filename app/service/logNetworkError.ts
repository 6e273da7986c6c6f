import { logger, type NetworkConnectionException } from '@/framework';
import { ErrorCode } from './ErrorCode';
import type { NetworkConnectionException as LostCall } from './exceptions';
import { APP_FORCE_TIMEOUT } from './exchange';
import { REQUEST_ID } from './requestHeaders';

/** Logs a connection error that its caller handles itself: a broken gateway as an error, all else as a warning. */
export function logNetworkError(exception: NetworkConnectionException & Partial<LostCall>): void {
  const { action, elapsedTime, message, requestURL, requestId, statusCode } = exception;
  const record = {
    action,
    elapsedTime,
    errorMessage: message,
    info: { requestURL, errorObject: JSON.stringify(exception), [REQUEST_ID]: requestId },
  };
  if (statusCode && statusCode > 500) {
    logger.error({ ...record, errorCode: ErrorCode.NETWORK_FAILURE });
  } else {
    const errorCode = message === APP_FORCE_TIMEOUT ? APP_FORCE_TIMEOUT : ErrorCode.NETWORK_FAILURE;
    logger.warn({ ...record, errorCode });
  }
}
