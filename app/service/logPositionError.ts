import { logger, messageOf } from '@/framework';

export function logPositionError(error: unknown): void {
  logger.warn({
    action: 'GET_POSITION',
    errorCode: 'GET_POSITION_FAILED',
    errorMessage: messageOf(error),
    elapsedTime: 0,
    info: { errorObject: JSON.stringify(error) },
  });
}
