import { logger } from '../framework';
import { parseWithDate } from '../framework/parseWithDate';
import { appConfig } from '../platform/appConfig';
import { ErrorCode } from './ErrorCode';
import { APIException, NetworkConnectionException } from './exceptions';
import { REQUEST_ID } from './requestHeaders';
import { queryString, url, type PathParams } from './requestURL';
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
}

type RequestInterceptor = (request: APIRequest) => Promise<void>;
type ResponseInterceptor = (response: Response, request: APIRequest) => Promise<void>;
/** Answers a 401; gives true when a new session was made and the request may be sent once more. */
type UnauthorizedHandler = (refusal: APIException, request: APIRequest) => Promise<boolean>;

interface Call {
  request: APIRequest;
  requestURL: string;
  action: string;
}

interface Answer {
  status: number;
  body: Record<string, unknown>;
  elapsedTime: number;
}

let requestInterceptor: RequestInterceptor | undefined;
let responseInterceptor: ResponseInterceptor | undefined;
let unauthorizedHandler: UnauthorizedHandler | undefined;

export function setRequestInterceptor(interceptor: RequestInterceptor): void {
  requestInterceptor = interceptor;
}

export function setResponseInterceptor(interceptor: ResponseInterceptor): void {
  responseInterceptor = interceptor;
}

export function setUnauthorizedHandler(handler: UnauthorizedHandler): void {
  unauthorizedHandler = handler;
}

/** An order or a purchase must not be given up while the backend may still accept it. */
const endlessPaths = ['/checkout/order', '/tolvik-membership/join', '/gift-card/order'];

function timeLimit(requestURL: string): number | null {
  if (endlessPaths.some((path) => requestURL.includes(path))) return null;
  return requestURL.includes('/self-service/escalation') ? 2_000 : appConfig.timeout * 1_000;
}

const requestIdOf = ({ request }: Call): string => request.headers[REQUEST_ID] ?? '';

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

function connectionException(call: Call, failure: unknown, elapsedTime: number): NetworkConnectionException {
  const { requestURL, action } = call;
  const fields: { message?: unknown; statusCode?: unknown } = failure instanceof Object ? failure : {};
  return new NetworkConnectionException({
    message: fields.message ? String(fields.message) : `failed to connect to ${requestURL}`,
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
  await responseInterceptor?.(response, request);
  return { status: response.status, text: await response.text() };
}

async function fetchWithTimeout(call: Call) {
  const limit = timeLimit(call.requestURL);
  if (limit === null) return receive(call);

  const controller = new AbortController();
  try {
    return await withTimeLimit(receive(call, controller.signal), limit, () => {
      throw timeoutException(call, limit);
    });
  } finally {
    controller.abort();
  }
}

const isRecord = (value: unknown): value is Answer['body'] => typeof value === 'object' && value !== null;

function parseBody(text: string): Answer['body'] {
  const body: unknown = text === '' ? {} : parseWithDate(text);
  if (!isRecord(body)) throw new TypeError('the answer is no record');
  return body;
}

async function exchange(call: Call, isRepeat: boolean): Promise<Answer> {
  const startedAt = Date.now();
  try {
    if (isRepeat) await requestInterceptor?.(call.request);
    const { status, text } = await fetchWithTimeout(call);
    if (status === 502 || status === 504) {
      throw Object.assign(new Error(`gateway error (${status})`), { statusCode: status });
    }
    return { status, body: parseBody(text), elapsedTime: Date.now() - startedAt };
  } catch (failure) {
    const isTimeout = failure instanceof NetworkConnectionException && failure.message === APP_FORCE_TIMEOUT;
    throw isTimeout ? failure : connectionException(call, failure, Date.now() - startedAt);
  }
}

const textOrNull = (value: unknown): string | null => (value ? String(value) : null);

/** The exception that an answer stands for, or null for a success. A 2xx answer may carry a business error. */
function refusalIn({ status, body, elapsedTime }: Answer, call: Call): APIException | null {
  const isSuccess = status >= 200 && status < 300;
  if (isSuccess && !body.error_code) return null;
  return new APIException({
    message: textOrNull(isSuccess ? body.error_message : body.message) ?? `failed to call ${call.requestURL}`,
    statusCode: isSuccess ? Number(body.status_code) : status,
    requestURL: call.requestURL,
    responseData: body,
    errorId: textOrNull(body.id),
    errorCode: textOrNull(isSuccess ? body.error_code : body.errorCode),
    action: call.action,
    elapsedTime,
    requestId: requestIdOf(call),
  });
}

async function send(call: Call, isRepeat: boolean): Promise<Answer['body']> {
  const answer = await exchange(call, isRepeat);
  const refusal = refusalIn(answer, call);
  if (refusal === null) {
    const { action } = call;
    logger.info({ action, elapsedTime: answer.elapsedTime, info: { [REQUEST_ID]: requestIdOf(call) } });
    return answer.body;
  }
  if (answer.status !== ErrorCode.UNAUTHORIZED) throw refusal;

  const hasNewSession = await unauthorizedHandler?.(refusal, call.request);
  if (!hasNewSession) throw new APIException({ ...refusal, errorCode: ErrorCode.UNAUTHORIZED_ERROR });
  if (isRepeat) throw refusal;
  return send(call, true);
}

function createRequest(method: Method, path: string, content: object | null): APIRequest {
  const headers = {
    'Content-Type': 'application/json',
    Accept: 'application/json',
    'Cache-Control': 'no-store',
  };
  if (content === null) return { method, path, headers };
  return method === 'GET' || method === 'DELETE'
    ? { method, path, headers, params: queryString(content) }
    : { method, path, headers, body: JSON.stringify(content) };
}

/**
 * Sends one request and gives the parsed answer. `body` becomes the query string of a GET or DELETE.
 * Every failure is an `APIException` (the backend refused) or a `NetworkConnectionException` (no usable answer).
 */
export async function ajax<Answered>(
  method: Method,
  template: string,
  pathParams: PathParams,
  body: object | null,
  label: string,
): Promise<Answered> {
  const request = createRequest(method, url(template, pathParams), body);
  await requestInterceptor?.(request);
  const requestURL = request.path + (request.params ?? '');
  const call = { request, requestURL, action: `api:${method.toLowerCase()}:${label}` };
  // What record an endpoint answers is stated where the endpoint is called.
  return (await send(call, false)) as Answered;
}
