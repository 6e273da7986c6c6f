/*
 * Uses the start time of the running call as a lock and logs for how long it has been held when a
 * call is dropped.
 */
import { createActionHandlerDecorator } from './createActionHandlerDecorator';

/** Drops calls while one runs. */
export function Mutex() {
  // Belongs to the decorated method, so all instances of its class share it.
  let lockTime: number | null = null;
  return createActionHandlerDecorator<void>(function* runAlone(handler, { logger }) {
    if (lockTime !== null) {
      logger.info({
        action: handler.actionName,
        info: { payload: handler.maskedParams, mutex_locked_duration: String(Date.now() - lockTime) },
      });
      return;
    }
    lockTime = Date.now();
    try {
      yield* handler();
    } finally {
      lockTime = null;
    }
  });
}
