/*
 * Logs a failure to get the position as a warning with a fixed action and error code.
 */
import { logger } from '@/framework';
import { caughtErrorRecord } from './errorRecord';

export function logPositionError(error: unknown): void {
  logger.warn(caughtErrorRecord('GET_POSITION', 'GET_POSITION_FAILED', error));
}
