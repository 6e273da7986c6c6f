/*
 * Wraps an action handler in a loop that runs it again after a fixed pause while it fails with a
 * `NetworkConnectionException`.
 */
import { createActionHandlerDecorator, delay, NetworkConnectionException } from '@/framework';

/** Retries after network errors a limited number of times, then throws the last error. */
export function CustomerRetryOnNetworkConnectionError(seconds: number, maxRetries: number) {
  return createActionHandlerDecorator(function* retryAtMost(handler, { logger }) {
    for (let retry = 1; ; retry += 1) {
      // Taken anew for each attempt, so that `elapsedTime` leaves out the pauses and the earlier
      // attempts.
      const start = Date.now();
      try {
        return yield* handler();
      } catch (error) {
        // With `maxRetries` 2 the handler runs at most three times: failures 1 and 2 are logged
        // and waited out, failure 3 is thrown.
        if (!(error instanceof NetworkConnectionException) || retry > maxRetries) {
          throw error;
        }
        logger.warn({
          action: handler.actionName,
          errorCode: 'NETWORK_FAILURE_RETRY',
          errorMessage: `Retry #${retry} after ${seconds} seconds: ${error.message}`,
          info: {
            requestURL: error.requestURL,
            actionPayload: handler.maskedParams,
            originalErrorMessage: error.originalErrorMessage,
          },
          elapsedTime: Date.now() - start,
        });
      }
      yield delay(seconds * 1000);
    }
  });
}
