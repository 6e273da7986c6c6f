import { createActionHandlerDecorator, delay, NetworkConnectionException } from '@/framework';

/** Tries again after network failures, at most so many times; the last failure passes on. */
export function CustomerRetryOnNetworkConnectionError(seconds: number, mostRetries: number) {
  return createActionHandlerDecorator(function* retryAtMost(handler, { logger }) {
    for (let retry = 1; ; retry += 1) {
      const start = Date.now();
      try {
        return yield* handler();
      } catch (failure) {
        if (!(failure instanceof NetworkConnectionException) || retry > mostRetries) {
          throw failure;
        }
        logger.warn({
          action: handler.actionName,
          errorCode: 'NETWORK_FAILURE_RETRY',
          errorMessage: `Retry #${retry} after ${seconds} seconds: ${failure.message}`,
          info: {
            requestURL: failure.requestURL,
            actionPayload: handler.maskedParams,
            originalErrorMessage: failure.originalErrorMessage,
          },
          elapsedTime: Date.now() - start,
        });
      }
      yield delay(seconds * 1000);
    }
  });
}
