import { setTimeout as sleep } from 'node:timers/promises';

/**
 * For a test's waits and the app's requests alike. With an empty cache, opening a page compiles its files, and on a
 * busy machine nothing else happens for more than ten seconds.
 */
export const LONGEST_WAIT = 40_000;

const QUIET_TIME = 20;

const pending = new Set<AbortController>();
let lastActivity = 0;

/** Real time, whatever a test has done to the clock. */
const realNow = () => process.uptime() * 1000;

/** Keeps track of the app's requests from now on. */
export function watchRequests(): void {
  const send = globalThis.fetch;
  globalThis.fetch = async (url, request) => {
    const controller = new AbortController();
    request?.signal?.addEventListener('abort', () => controller.abort());
    if (request?.signal?.aborted) controller.abort();
    pending.add(controller);
    try {
      const response = await send(url, { ...request, signal: controller.signal });
      // `fetch` resolves with the headers. On a busy machine the body comes much later.
      await response
        .clone()
        .arrayBuffer()
        .catch(() => undefined);
      return response;
    } finally {
      pending.delete(controller);
      lastActivity = realNow();
    }
  };
}

/** Tells whether all requests but `held` have ended within `limit` milliseconds, with no new one following. */
export async function becomesQuiet(limit: number, held = 0): Promise<boolean> {
  const end = realNow() + limit;
  do {
    await sleep(QUIET_TIME);
    if (pending.size <= held && realNow() - lastActivity >= QUIET_TIME) return true;
  } while (realNow() < end);
  return false;
}

export const abortRequests = (): void => pending.forEach((controller) => controller.abort());

/**
 * Waits until every request has its response and the app has handled it: for showing that nothing more happens. `held`
 * is the number of responses that the test itself holds back.
 */
export async function settle(held = 0): Promise<void> {
  if (!(await becomesQuiet(LONGEST_WAIT, held))) throw new Error('The app is still waiting for a response');
}

/** Real time passes. Only for the app's own delays, such as a debounce; else use `findBy`, `waitFor` or `settle`. */
export const pause = (milliseconds: number): Promise<void> => sleep(milliseconds);
