/*
 * Logs a failed address check together with the address, then throws the same failure again, so it
 * never returns and callers need no code after it. A forced timeout skips the log.
 */
import { logger, messageOf } from '@/framework';
import { APIException, NetworkConnectionException } from '@/service/exceptions';
import { APP_FORCE_TIMEOUT } from '@/service/exchange';
import { REQUEST_ID } from '@/service/requestHeaders';
import type { AddressRecord } from '../common/type';

/** Leaves a failed check to the app's own error handler, and notes for which address it was. */
export function passOnFailure(failure: unknown, address: AddressRecord): never {
  const errorMessage = messageOf(failure);
  if (errorMessage === APP_FORCE_TIMEOUT) throw failure;
  const isOfRequest = failure instanceof APIException || failure instanceof NetworkConnectionException;
  // Failures that aren't request errors lack these fields, so they are logged as undefined.
  const { action, elapsedTime, requestId } = isOfRequest ? failure : {};
  logger.error({
    action,
    elapsedTime,
    errorCode: 'SELECT_PLACE_ERROR',
    errorMessage,
    info: {
      errorObject: JSON.stringify(failure),
      address: JSON.stringify(address),
      inputText: address.address_name || '',
      [REQUEST_ID]: requestId,
    },
  });
  throw failure;
}
