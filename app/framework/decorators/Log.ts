import { createActionHandlerDecorator } from './createActionHandlerDecorator';

/** Writes a record of the time that each call took. */
export function Log() {
  return createActionHandlerDecorator(function* logDuration(handler, { logger }) {
    const start = Date.now();
    try {
      return yield* handler();
    } finally {
      logger.info({
        action: handler.actionName,
        elapsedTime: Date.now() - start,
        info: { payload: handler.maskedParams },
      });
    }
  });
}
