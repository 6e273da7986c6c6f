import type { AppConfig } from '@/platform/appConfig';
import { Device } from '@/platform/Device';
import { isAndroid } from '@/platform/os';
import { uuid } from '@/platform/uuid';
import { ajax, setRequestInterceptor, setResponseInterceptor } from './ajax';
import { createHmac } from './createHmac';
import type { APIRequest, Method } from './exchange';
import {
  CLIENT_ID,
  DEVICE_ID,
  DEVICE_VERSION,
  HMAC,
  REQUEST_ID,
  SESSION_ID,
  SESSION_TOKEN,
  TIMESTAMP,
} from './requestHeaders';
import type { PathParamsOf } from './requestURL';

/** What requests need of the session. `attachSession` injects it, since the session service itself sends requests. */
interface SessionSource {
  readonly deviceId: string | null;
  getToken(): Promise<string>;
}

let session: SessionSource | undefined;

const config = { apiURL: '', clientId: '', secret: '', sessionId: '' };

const isAPIPath = (path: string): boolean => path.startsWith(`${config.apiURL}/`);

/** The version check and the session request go out before there is a session. */
export const needsSession = ({ path }: APIRequest): boolean =>
  !path.includes('/device') && !path.includes('/version') && !path.endsWith('/session');

function getSignature(
  method: string,
  host: string,
  path: string,
  timestamp: number,
  query?: string,
  body?: string,
): string {
  const lines = [method.toUpperCase(), host, path, String(timestamp)];
  if (query !== undefined && query.length > 1) lines.push(query.replace('?', ''));
  if (body !== undefined) lines.push(body);
  return createHmac(lines.join('\n'), config.secret);
}

function signatureHeaders({ method, path, params, body }: APIRequest): Record<string, string> {
  const timestamp = Date.now();
  const host = config.apiURL.replace(/^https?:\/\//, '').replace(/:.*/, '');
  return {
    [HMAC]: getSignature(method, host, path.slice(config.apiURL.length), timestamp, params, body),
    [CLIENT_ID]: config.clientId,
    [TIMESTAMP]: String(timestamp),
    [REQUEST_ID]: uuid(),
    [DEVICE_VERSION]: Device.version(),
  };
}

async function sessionHeaders(source: SessionSource): Promise<Record<string, string>> {
  const deviceIdAtStart = source.deviceId;
  const token = await source.getToken();
  // Deleting the account forgets the id meanwhile, and the old token is rejected without it.
  const deviceId = source.deviceId ?? deviceIdAtStart;
  return {
    [SESSION_TOKEN]: token,
    ...(deviceId && { [DEVICE_ID]: deviceId }),
  };
}

async function signRequest(request: APIRequest): Promise<void> {
  if (!isAPIPath(request.path)) return;
  request.headers = {
    ...request.headers,
    ...signatureHeaders(request),
    ...(config.sessionId && { [SESSION_ID]: config.sessionId }),
  };
  if (session && needsSession(request)) {
    Object.assign(request.headers, await sessionHeaders(session));
  }
}

async function keepSessionId({ headers }: Response, { path }: APIRequest): Promise<void> {
  if (isAPIPath(path)) config.sessionId = headers.get(SESSION_ID) || config.sessionId;
}

/** The front of the backend API: every endpoint class sends its requests through `ajax`. */
export const NetworkService = {
  config,
  getSignature,

  init({ apiURL, ...keys }: AppConfig): void {
    config.apiURL = apiURL;
    config.clientId = isAndroid ? keys.androidAPIClientId : keys.iOSAPIClientId;
    config.secret = isAndroid ? keys.androidAPISecretKey : keys.iOSAPISecretKey;
    setRequestInterceptor(signRequest);
    setResponseInterceptor(keepSessionId);
  },

  attachSession(source: SessionSource): void {
    session = source;
  },

  /** Sends a request to an endpoint. The caller states the response's type. */
  ajax<ResponseBody, Template extends string>(
    method: Method,
    template: Template,
    pathParams: PathParamsOf<Template>,
    body: object | null,
  ): Promise<ResponseBody> {
    return ajax<ResponseBody>(method, config.apiURL + template, pathParams, body, template);
  },
};
