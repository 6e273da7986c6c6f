/*
 * Builds method decorators that hand the original call to an interceptor, with the store's state
 * and the logger.
 */
import { app } from '../app';
import type { LoggerImpl } from '../log/LoggerImpl';
import type { RootState } from '../modules';

type Interceptor = (operation: () => unknown, rootState: RootState, logger: LoggerImpl) => void;

/** For plain operations without a result. */
export function createRegularDecorator(interceptor: Interceptor) {
  return function decorate<Owner, Args extends unknown[]>(operation: (this: Owner, ...args: Args) => void) {
    return function decorated(this: Owner, ...args: Args): void {
      // The state is read anew at each call, and the method runs only if the interceptor calls
      // `operation`.
      interceptor(() => operation.apply(this, args), app.store.getState(), app.logger);
    };
  };
}
