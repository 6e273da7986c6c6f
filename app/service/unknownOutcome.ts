import {
  APIException,
  NetworkConnectionException,
  type Operation,
  requestDuring,
  type Visit,
} from '@/framework';
import { pause } from '@/shared/pause';
import { hasErrorCode } from './responseErrorCode';
import { withTimeLimit } from './withTimeLimit';

/**
 * For requests that a customer pays for, or that can't be undone. When their response is lost, nobody knows whether
 * the backend has done what was asked: the app then asks the backend, and never sends such a request again by itself.
 */
export interface OutcomeLookup<Result> {
  /**
   * Error codes that can be the success of a first try: the phone may repeat a request whose connection was cut, and the
   * backend then rejects the second one, since the cart is gone or the card redeemed.
   */
  alreadyDone?: readonly string[];
  /** Asks the backend for what the request should have brought about. Undefined when that isn't there. */
  find: () => Promise<Result | undefined>;
  /** The backend may still be busy with the request, so it is asked again after each of these milliseconds. */
  pauses?: readonly number[];
}

/**
 * For a response that a lookup stands in for: what only the lost one could tell is missing, such as the secret that
 * completes a pay sheet. What was bought is paid all the same.
 */
export interface Recovered {
  isRecovered?: boolean;
}

/** All lookups together must end before a pay sheet times out. */
const PAUSES_BEFORE_LOOKUPS = [0, 1000, 1500];
const LOOKUP_TIME_LIMIT = 4000;

/** Whether the backend may have done what was asked, although the request failed. */
export const isOutcomeUnknown = (error: unknown): boolean =>
  error instanceof NetworkConnectionException || (error instanceof APIException && error.statusCode >= 500);

/** `change` for code that isn't an operation. */
export const sendChange = <Response>(
  send: () => Promise<Response>,
  reload: () => unknown,
): Promise<Response> =>
  send().catch(async (error: unknown) => {
    if (isOutcomeUnknown(error)) await reload();
    throw error;
  });

/**
 * Sends a change that the customer can simply make again, and returns its response, or undefined once the visit is over.
 * When the response is lost, the backend may have made the change all the same: `reload` then shows what holds, also
 * after the visit.
 *
 *     const plan = yield* change(this.visits.current, () => PlanService.updateDay(day), reloadPlan);
 */
export const change = <Response>(
  visit: Visit,
  send: () => Promise<Response>,
  reload: () => unknown,
): Operation<Response | undefined> => requestDuring(visit, () => sendChange(send, reload));

/** What is already gone was deleted by an earlier try, whose response was lost. `goneCode` is the error code for it. */
export const sendDeletion = (send: () => Promise<unknown>, goneCode: string): Promise<unknown> =>
  send().catch((error: unknown) => {
    if (!hasErrorCode(error, [goneCode])) throw error;
  });

/** Resolves to undefined, and never fails, when the response doesn't come soon. */
export const askInTime = <Response>(request: () => Promise<Response>): Promise<Response | undefined> =>
  withTimeLimit<Response | undefined>(
    request().catch(() => undefined),
    LOOKUP_TIME_LIMIT,
    () => undefined,
  );

/** For what a lookup compares with: asked for before the request itself, and awaited only when the response to that is lost. */
export function askAhead<Response>(request: () => Promise<Response>): Promise<Response> {
  const response = request();
  response.catch(() => undefined);
  return response;
}

/** Resolves to undefined when the backend doesn't seem to have done what was asked. Fails when nobody could be asked. */
export async function findOutcome<Result>({
  find,
  pauses = PAUSES_BEFORE_LOOKUPS,
}: OutcomeLookup<Result>): Promise<Result | undefined> {
  let hasResponse = false;
  for (const milliseconds of pauses) {
    await pause(milliseconds);
    const response = await askInTime(async () => ({ result: await find() }));
    if (response?.result !== undefined) return response.result;
    hasResponse ||= response !== undefined;
  }
  if (!hasResponse) throw new NetworkConnectionException('No lookup got a response', '');
  return undefined;
}

/**
 * Sends the request once. Fails only when the backend has rejected it, when a lookup finds nothing of it, or with a network
 * error when nobody could be asked:
 *
 *     const card = yield* call(() => sendOnce(() => CreditCardWebService.create(request), { find: findNewCard }));
 */
export async function sendOnce<Result>(
  send: () => Promise<Result>,
  lookup: OutcomeLookup<Result>,
): Promise<Result> {
  try {
    return await send();
  } catch (error) {
    if (!isOutcomeUnknown(error) && !hasErrorCode(error, lookup.alreadyDone ?? [])) throw error;
    const result = await findOutcome(lookup);
    if (result === undefined) throw error;
    return result;
  }
}
