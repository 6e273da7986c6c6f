import { logger, messageOf } from '@/framework';

function failureText(failure: unknown): string | undefined {
  try {
    // An error's own JSON text is "{}".
    return JSON.stringify(failure instanceof Error ? [failure.name, failure.message] : failure);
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
      } catch (failure) {
        const info = { errorObject: failureText(failure) };
        logger.error({ action, errorCode, errorMessage: messageOf(failure), info });
      }
    };
    return (...args: Args): void => void run(...args);
  };
}

/**
 * An event operation that never fails its caller, from its first line on. It starts at once and nobody waits for it;
 * what goes wrong ends as one record in the log, under `action`. Every operation of an event class is made with it:
 *
 *     static readonly quickAdd = harmless('ADD_TO_CART', (answer: AddAnswer) => { ... });
 */
export const harmless = harmlessWith('MPARTICLE_FAILED');
