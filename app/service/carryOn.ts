import { logger, messageOf } from '@/framework';

/** Runs a step and logs its error instead of throwing, so that the following steps still run. */
export async function carryOn(action: string, step: () => unknown): Promise<void> {
  try {
    await step();
  } catch (error) {
    logger.error({ action, errorCode: 'STEP_FAILED', errorMessage: messageOf(error) });
  }
}
