import { logger, messageOf } from '@/framework';

/** Runs a step whose failure must not stop what follows it. The failure is logged. */
export async function carryOn(action: string, step: () => unknown): Promise<void> {
  try {
    await step();
  } catch (failure) {
    logger.error({ action, errorCode: 'STEP_FAILED', errorMessage: messageOf(failure) });
  }
}
