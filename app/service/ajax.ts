import { logger } from '@/framework';
import { ErrorCode } from './ErrorCode';
import { APIException, type BackendError, NetworkConnectionException } from './exceptions';
import {
  exchange,
  interceptors,
  requestIdOf,
  textOrNull,
  type APIResponse,
  type APIRequest,
  type Call,
  type Method,
} from './exchange';
import { topPageVisit } from './navigation/topRouteVisit';
import { REQUEST_ID } from './requestHeaders';
import { queryString, url, type PathParams } from './requestURL';
import { signedInCustomer } from './unchanged';

/** Handles a 401; returns true when a new session was made and the request may be sent once more. */
type UnauthorizedHandler = (backendError: APIException, request: APIRequest) => Promise<boolean>;

let unauthorizedHandler: UnauthorizedHandler | undefined;

export function setRequestInterceptor(interceptor: typeof interceptors.request): void {
  interceptors.request = interceptor;
}

export function setResponseInterceptor(interceptor: typeof interceptors.response): void {
  interceptors.response = interceptor;
}

export function setUnauthorizedHandler(handler: UnauthorizedHandler): void {
  unauthorizedHandler = handler;
}

/** The error in a response, or null for a success. A 2xx response may carry a business error. */
function backendErrorIn(
  { status, body: responseBody, elapsedTime }: APIResponse,
  call: Call,
): BackendError | null {
  const body = responseBody ?? {};
  const isSuccess = status >= 200 && status < 300;
  if (isSuccess && !body.error_code) return null;
  return {
    message: textOrNull(isSuccess ? body.error_message : body.message) ?? `failed to call ${call.requestURL}`,
    statusCode: isSuccess ? Number(body.status_code ?? status) : status,
    requestURL: call.requestURL,
    responseData: body,
    errorId: textOrNull(body.id),
    errorCode: textOrNull(isSuccess ? body.error_code : body.errorCode),
    action: call.action,
    elapsedTime,
    requestId: requestIdOf(call),
  };
}

async function send(call: Call, isRepeat: boolean): Promise<APIResponse['body']> {
  const response = await exchange(call);
  const backendError = backendErrorIn(response, call);
  if (backendError === null) {
    const { action } = call;
    logger.info({ action, elapsedTime: response.elapsedTime, info: { [REQUEST_ID]: requestIdOf(call) } });
    return response.body;
  }
  const exception = new APIException(backendError);
  if (response.status !== ErrorCode.UNAUTHORIZED) throw exception;

  const hasNewSession = await unauthorizedHandler?.(exception, call.request);
  if (!hasNewSession) throw new APIException({ ...backendError, errorCode: ErrorCode.UNAUTHORIZED_ERROR });
  if (isRepeat) throw exception;
  return send(call, true);
}

function createRequest(method: Method, path: string, content: object | null): APIRequest {
  const headers = {
    'Content-Type': 'application/json',
    Accept: 'application/json',
    'Cache-Control': 'no-store',
  };
  const request = { method, path, headers, customer: signedInCustomer() };
  if (content === null) return request;
  return method === 'GET' || method === 'DELETE'
    ? { ...request, params: queryString(content) }
    : { ...request, body: JSON.stringify(content) };
}

/**
 * Sends one request and returns the parsed response. `body` becomes the query string of a GET or DELETE.
 * Every error is an `APIException` (the backend rejected) or a `NetworkConnectionException` (no usable response).
 */
export async function ajax<ResponseBody>(
  method: Method,
  template: string,
  pathParams: PathParams,
  body: object | null,
  label: string,
): Promise<ResponseBody> {
  const request = createRequest(method, url(template, pathParams), body);
  const requestURL = request.path + (request.params ?? '');
  const call = { request, requestURL, action: `api:${method.toLowerCase()}:${label}` };
  // Whoever asks for a load may close the page on top right after: only then is the page in view for which it loads.
  await Promise.resolve();
  const page = topPageVisit();
  try {
    // The caller of each endpoint states the response's type.
    return (await send(call, false)) as ResponseBody;
  } catch (error) {
    if (!(error instanceof APIException || error instanceof NetworkConnectionException)) throw error;
    // All calls that wait for a session fail with the same error, so each gets a copy.
    const isAwaited = method !== 'GET' || !page.isOver;
    throw Object.assign(Object.create(Object.getPrototypeOf(error)), error, { isAwaited });
  }
}
