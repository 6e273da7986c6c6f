import { parseWithDate, type Visit } from '@/framework';
import { appConfig } from '@/platform/appConfig';
import { NetworkConnectionException } from './exceptions';
import { REQUEST_ID } from './requestHeaders';
import { withTimeLimit } from './withTimeLimit';

/** The message of the exception of a request that ran out of time. */
export const APP_FORCE_TIMEOUT = 'APP_FORCE_TIMEOUT';

export type Method = 'GET' | 'PUT' | 'POST' | 'DELETE';

export interface APIRequest {
  readonly method: Method;
  headers: Record<string, string>;
  /** The full URL without its query string. */
  readonly path: string;
  /** The query string with its "?", exactly as sent. */
  readonly params?: string;
  /** The JSON text, exactly as sent. */
  readonly body?: string;
  /** Who was signed in when the request was first sent. */
  readonly customer: Visit;
}

export interface Call {
  request: APIRequest;
  requestURL: string;
  action: string;
}

export interface APIResponse {
  status: number;
  /** Null where an endpoint has nothing to give, such as the cart of a customer without one. */
  body: Record<string, unknown> | null;
  elapsedTime: number;
}

/** Let the front of the API act on each request before it is sent, and on each response before it is read. */
export const interceptors: {
  request?: (request: APIRequest) => Promise<void>;
  response?: (response: Response, request: APIRequest) => Promise<void>;
} = {};

/** Nobody is left in doubt about a purchase by a clock: its response is waited for. */
const purchasePaths = ['/checkout/order', '/tolvik-membership/join', '/gift-card/order'];

/** Undefined for a request that is never aborted. */
function timeLimit(requestURL: string): number | undefined {
  if (purchasePaths.some((path) => requestURL.includes(path))) return undefined;
  return requestURL.includes('/self-service/escalation') ? 2_000 : appConfig.timeout * 1_000;
}

export const textOrNull = (value: unknown): string | null =>
  typeof value === 'string' && value !== '' ? value : null;

export const requestIdOf = ({ request }: Call): string => request.headers[REQUEST_ID] ?? '';

const timeoutException = (call: Call, elapsedTime: number): NetworkConnectionException =>
  new NetworkConnectionException({
    message: APP_FORCE_TIMEOUT,
    requestURL: call.requestURL,
    action: call.action,
    elapsedTime,
    requestId: requestIdOf(call),
    errorObject: null,
    statusCode: null,
  });

function connectionException(call: Call, error: unknown, elapsedTime: number): NetworkConnectionException {
  const { requestURL, action } = call;
  const fields: { message?: unknown; statusCode?: unknown } =
    typeof error === 'object' && error !== null ? error : {};
  return new NetworkConnectionException({
    message: textOrNull(fields.message) ?? `failed to connect to ${requestURL}`,
    requestURL,
    action,
    elapsedTime,
    requestId: requestIdOf(call),
    errorObject: { ...fields, action, elapsedTime },
    statusCode: typeof fields.statusCode === 'number' ? fields.statusCode : null,
  });
}

async function receive({ request, requestURL }: Call, signal?: AbortSignal) {
  const { method, headers, body } = request;
  const response = await fetch(requestURL, { method, headers, body, signal });
  await interceptors.response?.(response, request);
  return { status: response.status, text: await response.text() };
}

async function fetchWithTimeout(call: Call) {
  const limit = timeLimit(call.requestURL);
  if (limit === undefined) return receive(call);
  const controller = new AbortController();
  try {
    return await withTimeLimit(receive(call, controller.signal), limit, () => {
      throw timeoutException(call, limit);
    });
  } finally {
    controller.abort();
  }
}

const isRecordOrNull = (value: unknown): value is APIResponse['body'] => typeof value === 'object';

function parseBody(text: string): APIResponse['body'] {
  const body: unknown = text === '' ? {} : parseWithDate(text);
  if (!isRecordOrNull(body)) throw new TypeError('the response is no record');
  return body;
}

/** Sends a request and reads its response; what prevents that becomes a `NetworkConnectionException`. */
export async function exchange(call: Call): Promise<APIResponse> {
  await interceptors.request?.(call.request);
  const startedAt = Date.now();
  try {
    const { status, text } = await fetchWithTimeout(call);
    if (status === 502 || status === 504) {
      throw Object.assign(new Error(`gateway error (${status})`), { statusCode: status });
    }
    return { status, body: parseBody(text), elapsedTime: Date.now() - startedAt };
  } catch (error) {
    const isTimeout = error instanceof NetworkConnectionException && error.message === APP_FORCE_TIMEOUT;
    throw isTimeout ? error : connectionException(call, error, Date.now() - startedAt);
  }
}
