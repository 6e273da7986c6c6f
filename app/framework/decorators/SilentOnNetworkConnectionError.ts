import { NetworkConnectionException } from '../exceptions';
import { createActionHandlerDecorator } from './createActionHandlerDecorator';

/** For loads that the user doesn't wait for: a network failure is logged and shows nothing. */
export function SilentOnNetworkConnectionError() {
  return createActionHandlerDecorator<void>(function* swallowNetworkFailure(handler, { logger }) {
    try {
      yield* handler();
    } catch (failure) {
      if (!(failure instanceof NetworkConnectionException)) {
        throw failure;
      }
      logger.exception(
        failure,
        { payload: handler.maskedParams, process_method: 'silent' },
        handler.actionName,
      );
    }
  });
}
