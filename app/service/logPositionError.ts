import { logger, messageOf } from '@/framework';

export function logPositionError(failure: unknown): void {
  logger.warn({
    action: 'GET_POSITION',
    errorCode: 'GET_POSITION_FAILED',
    errorMessage: messageOf(failure),
    elapsedTime: 0,
    info: { errorObject: JSON.stringify(failure) },
  });
}
