import { logger } from '@/framework';
import { ErrorCode } from './ErrorCode';
import { APIException, type BackendError } from './exceptions';
import {
  exchange,
  interceptors,
  requestIdOf,
  textOrNull,
  type Answer,
  type APIRequest,
  type Call,
  type Method,
} from './exchange';
import { REQUEST_ID } from './requestHeaders';
import { queryString, url, type PathParams } from './requestURL';

/** Answers a 401; gives true when a new session was made and the request may be sent once more. */
type UnauthorizedHandler = (refusal: APIException, request: APIRequest) => Promise<boolean>;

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

/** What an answer refuses, or null for a success. A 2xx answer may carry a business error. */
function refusalIn({ status, body: answered, elapsedTime }: Answer, call: Call): BackendError | null {
  const body = answered ?? {};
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

async function send(call: Call, isRepeat: boolean): Promise<Answer['body']> {
  const answer = await exchange(call, isRepeat);
  const refusal = refusalIn(answer, call);
  if (refusal === null) {
    const { action } = call;
    logger.info({ action, elapsedTime: answer.elapsedTime, info: { [REQUEST_ID]: requestIdOf(call) } });
    return answer.body;
  }
  const exception = new APIException(refusal);
  if (answer.status !== ErrorCode.UNAUTHORIZED) throw exception;

  const hasNewSession = await unauthorizedHandler?.(exception, call.request);
  if (!hasNewSession) throw new APIException({ ...refusal, errorCode: ErrorCode.UNAUTHORIZED_ERROR });
  if (isRepeat) throw exception;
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
  await interceptors.request?.(request);
  const requestURL = request.path + (request.params ?? '');
  const call = { request, requestURL, action: `api:${method.toLowerCase()}:${label}` };
  // What record an endpoint answers is stated where the endpoint is called.
  return (await send(call, false)) as Answered;
}
