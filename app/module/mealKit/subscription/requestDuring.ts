import { call, type Operation, type Visit } from '@/framework';

/** Sends a request for a page. Once the visit is over it returns undefined, in place of a response or an error. */
export function* requestDuring<Response>(
  visit: Visit,
  request: () => Promise<Response>,
): Operation<Response | undefined> {
  try {
    const response = yield* call(request);
    return visit.isOver ? undefined : response;
  } catch (error) {
    if (visit.isOver) return undefined;
    throw error;
  }
}
