/*
 * Reruns an operation in a loop that its result or an error of another kind ends.
 */
import { delay } from '../effects';
import { NetworkConnectionException } from '../exceptions';
import { createActionHandlerDecorator } from './createActionHandlerDecorator';

/** Tries again for as long as the network stays away. */
export function RetryOnNetworkConnectionError(seconds = 3) {
  return createActionHandlerDecorator(function* retryForever(handler, { logger }) {
    for (let count = 1; ; count += 1) {
      try {
        return yield* handler();
      } catch (error) {
        if (!(error instanceof NetworkConnectionException)) {
          throw error;
        }
        const info = { payload: handler.maskedParams, process_method: `will retry #${count}` };
        logger.exception(error, info, handler.actionName);
      }
      // Reached only after a network error. By default 3 * 1000 = 3000 ms pass, then the operation
      // starts again from its beginning.
      yield delay(seconds * 1000);
    }
  });
}
