/*
 * Sends a JSON request and returns the parsed response, turning failures of the exchange into one
 * of two exceptions. `frameworkAjax` prepares headers, address and body, `exchange` does the round
 * trip, and `exceptionOf` classifies a response whose status is not ok. The two interceptors are
 * shared by all calls, and setting one replaces its predecessor.
 */
import { APIException, Exception, messageOf, NetworkConnectionException } from './exceptions';
import { parseWithDate } from './parseWithDate';
import { queryString, urlParams, type QueryRecord } from './uri';

type HeaderInterceptor = (headers: Headers) => void | Promise<void>;

const GATEWAY_ERRORS: readonly number[] = [502, 504];

let interceptRequestHeaders: HeaderInterceptor | undefined;
let interceptResponseHeaders: HeaderInterceptor | undefined;

export function setRequestHeaderInterceptor(interceptor: HeaderInterceptor): void {
  interceptRequestHeaders = interceptor;
}

export function setResponseHeaderInterceptor(interceptor: HeaderInterceptor): void {
  interceptResponseHeaders = interceptor;
}

const isRecord = (value: unknown): value is Readonly<Record<string, unknown>> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const textOrNull = (value: unknown) => (typeof value === 'string' ? value : null);

function exceptionOf(status: number, url: string, body: unknown): Exception {
  const responseData = isRecord(body) ? body : {};
  const errorId = textOrNull(responseData.id);
  // A 502 or 504 without a text `id` counts as a connection failure; with one, as in
  // `{"id":"e1"}`, it is an API error. A numeric `id` reads as null here.
  if (errorId === null && GATEWAY_ERRORS.includes(status)) {
    return new NetworkConnectionException(`Gateway error (${status})`, url);
  }
  const message = textOrNull(responseData.message) ?? '[No Response]';
  return new APIException(message, status, url, responseData, errorId, textOrNull(responseData.errorCode));
}

async function exchange(url: string, request: RequestInit, skipInterceptors: boolean): Promise<unknown> {
  const response = await fetch(url, request);
  if (!skipInterceptors) {
    // Runs before the status check, so the interceptor also sees the headers of failed responses.
    await interceptResponseHeaders?.(response.headers);
  }
  const text = await response.text();
  // An empty text is not valid JSON, so it becomes `{}` without parsing. Parsing comes before the
  // status check: an unreadable body ends as a connection failure whatever the status.
  const body = text === '' ? {} : parseWithDate(text);
  if (!response.ok) {
    throw exceptionOf(response.status, url, body);
  }
  return body;
}

/** A small JSON client for the framework's own needs. It waits for ever unless the signal ends it. */
export async function frameworkAjax(
  method: string,
  url: string,
  pathParams: Readonly<Record<string, string | number>>,
  body?: object,
  skipInterceptors = false,
  signal?: AbortSignal,
): Promise<unknown> {
  const headers = new Headers({ 'Content-Type': 'application/json', Accept: 'application/json' });
  if (!skipInterceptors) {
    // Runs after the defaults are set, so it can override them, and outside the `try`, so its own
    // error reaches the caller unwrapped.
    await interceptRequestHeaders?.(headers);
  }
  const inQuery = method === 'GET' || method === 'DELETE';
  const filledUrl = urlParams(url, pathParams) + (inQuery ? queryString(body as QueryRecord) : '');
  // `fetch` rejects a GET that has a body, so the fields travel in the query there, and for DELETE
  // likewise.
  const request = { method, headers, body: inQuery || !body ? undefined : JSON.stringify(body), signal };
  try {
    return await exchange(filledUrl, request, skipInterceptors);
  } catch (error) {
    // Exceptions from `exceptionOf` pass unchanged; a failed fetch, an abort or a parse error gets
    // wrapped below.
    if (error instanceof Exception) {
      throw error;
    }
    const reason = error instanceof Error ? messageOf(error) : '[Unknown]';
    throw new NetworkConnectionException(`Failed to connect: ${filledUrl}`, filledUrl, reason);
  }
}
