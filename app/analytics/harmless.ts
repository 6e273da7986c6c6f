import { logger, messageOf } from '@/framework';

function errorText(error: unknown): string | undefined {
  try {
    // An error's own JSON text is "{}".
    return JSON.stringify(error instanceof Error ? [error.name, error.message] : error);
  } catch {
    return undefined;
  }
}

/** `harmless` for another vendor than the product analytics. */
export function harmlessWith(errorCode: string) {
  return <Args extends readonly unknown[]>(action: string, operation: (...args: Args) => unknown) => {
    const run = async (...args: Args) => {
      try {
        await operation(...args);
      } catch (error) {
        const info = { errorObject: errorText(error) };
        logger.error({ action, errorCode, errorMessage: messageOf(error), info });
      }
    };
    return (...args: Args): void => void run(...args);
  };
}

/**
 * An event operation that never fails its caller, from its first line on. It starts at once and nobody waits for it;
 * what goes wrong ends as one record in the log, under `action`. Every operation of an event class is made with it:
 *
 *     static readonly quickAdd = harmless('ADD_TO_CART', (response: AddResponse) => { ... });
 */
export const harmless = harmlessWith('MPARTICLE_FAILED');
