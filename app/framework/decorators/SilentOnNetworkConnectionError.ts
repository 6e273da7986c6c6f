import { NetworkConnectionException } from '../exceptions';
import { createActionHandlerDecorator } from './createActionHandlerDecorator';

/** For loads that the user doesn't wait for: a network error is logged and shows nothing. */
export function SilentOnNetworkConnectionError() {
  return createActionHandlerDecorator<void>(function* swallowNetworkError(handler, { logger }) {
    try {
      yield* handler();
    } catch (error) {
      if (!(error instanceof NetworkConnectionException)) {
        throw error;
      }
      logger.exception(
        error,
        { payload: handler.maskedParams, process_method: 'silent' },
        handler.actionName,
      );
    }
  });
}
