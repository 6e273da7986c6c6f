/*
 * Sends requests through `NetworkService` to a backend that listens within the test run, and
 * checks what arrives there and what the caller gets back. A test may first register a fault for a
 * path; afterwards it reads `backend.requests` or the error. The backend, `appConfig` and the
 * logger are shared, so each test starts by resetting them. Failures fall into two kinds:
 * `NetworkConnectionException` when no usable response came, and `APIException` when the server
 * reported an error.
 */
import { once } from 'node:events';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { logger } from '@/framework';
import { appConfig, changeAddresses } from '@/platform/appConfig.web';
import type { Fault } from '@backend/faults';
import { FileResponse } from '@backend/FileResponse';
import { createBackend } from '@backend/index';
import { ajax } from './ajax';
import { APIException, NetworkConnectionException } from './exceptions';
import { NetworkService } from './NetworkService';

const backend = createBackend();

const connect = (apiURL: string) => {
  changeAddresses({ apiURL, logServerURL: `${apiURL}/event/tolvik` });
  NetworkService.init(appConfig);
};

/**
 * Changes the shared config in place; `beforeEach` puts the limit back to 30.
 */
const allowSeconds = (timeout: number) => Object.assign(appConfig, { timeout });

let backendURL: string;

beforeAll(async () => {
  backendURL = await backend.listen();
});

beforeEach(() => {
  allowSeconds(30);
  backend.reset();
  connect(backendURL);
  logger.collect();
  logger.emptyLastCollection();
});

afterAll(() => backend.close());

/**
 * `zone` is null and is left out of the query: the address expected further down ends in
 * `?client_version=1.0.0`.
 */
const checkVersion = () =>
  NetworkService.ajax('GET', '/version', {}, { client_version: '1.0.0', zone: null });
const setZipCode = () => NetworkService.ajax('PUT', '/session/zip-code', {}, { zip_code: '02139' });

/**
 * Turns a rejection into a value. A call that succeeds by mistake yields its response, which then
 * fails the check for an exception.
 */
const outcomeOf = (call: Promise<unknown>) => call.catch((error: unknown) => error);

describe('the signature', () => {
  // Repeats the first recorded request with its original signature but with some part changed, so
  // the backend's verdict shows whether the signature covers that part.
  const sendAgain = async (change: { path?: string; search?: string; text?: string; later?: number }) => {
    const [sent] = backend.requests;
    if (!sent) throw new Error('nothing was sent');
    const { path, search, text, method, headers, later = 0 } = { ...sent, ...change };
    // Only the `x-` headers are copied, so a session header isn't sent along.
    const kept = Object.entries(headers).filter(([name]) => name.startsWith('x-'));
    // An empty text becomes undefined because `fetch` refuses a GET that has a body.
    const response = await fetch(`${backendURL}${path}${search && `?${search}`}`, {
      method,
      body: text || undefined,
      headers: { ...Object.fromEntries(kept), 'x-timestamp': String(Number(headers['x-timestamp']) + later) },
    });
    const { error_code: code = 'accepted' } = await response.json();
    return code;
  };

  // The unchanged copy is accepted, so the other rows fail for their change alone: the query in
  // one, a timestamp raised by 1 in the other.
  test.each([
    { change: {}, gives: 'accepted' },
    { change: { search: 'client_version=1.0.1' }, gives: 'INVALID_HMAC' },
    { change: { later: 1 }, gives: 'INVALID_HMAC' },
  ])('of a GET sent again with $change is $gives', async ({ change, gives }) => {
    await checkVersion();
    expect(await sendAgain(change)).toBe(gives);
  });

  test.each([
    // Signed well, so only the session is missing.
    { change: {}, gives: 'MISSING_SESSION_TOKEN' },
    { change: { text: '{"zip_code":"02138"}' }, gives: 'INVALID_HMAC' },
    { change: { path: '/session/promotion' }, gives: 'INVALID_HMAC' },
    { change: { search: 'a=1' }, gives: 'INVALID_HMAC' },
  ])('of a PUT sent again with $change is $gives', async ({ change, gives }) => {
    // Whether the call itself succeeds doesn't matter here; it only has to leave a recorded
    // request.
    await outcomeOf(setZipCode());
    expect(await sendAgain(change)).toBe(gives);
  });

  test('is new for each sending, also within one millisecond', async () => {
    await Promise.all([checkVersion(), checkVersion()]);
    expect(new Set(backend.requests.map(({ headers }) => headers['x-request-id'])).size).toBe(2);
  });

  test('goes to the API only', async () => {
    // Cutting the last character shortens the port, say from 41234 to 4123. The address called
    // below then still begins with the API's address as text, yet belongs to another server, so
    // comparing beginnings isn't enough to tell them apart.
    connect(backendURL.slice(0, -1));
    await ajax('POST', `${backendURL}/event/tolvik`, {}, { events: [] }, '/event/tolvik');
    const names = Object.keys(backend.requests[0]?.headers ?? {});
    expect(names.filter((name) => name.startsWith('x-') || name === 'deviceid')).toEqual([]);
  });
});

const page = '<html>Down for maintenance</html>';
const html = new FileResponse('text/html', page);
const empty = new FileResponse('application/json', '');

// HTML fails as JSON under status 200 and 500 alike, and counts as a lost connection. With 502 and
// 504 the status alone decides, whether the body is a record or HTML.
test.each<{ fault: Fault; fails: object }>([
  { fault: 'refused', fails: { message: 'fetch failed', statusCode: null } },
  { fault: 'silent', fails: { message: 'APP_FORCE_TIMEOUT', statusCode: null, elapsedTime: 1_000 } },
  { fault: { slow: 1_500 }, fails: { message: 'APP_FORCE_TIMEOUT', originalErrorMessage: '' } },
  { fault: 'broken', fails: { message: expect.stringContaining('JSON'), statusCode: null } },
  { fault: { status: 200, body: html }, fails: { message: expect.stringContaining('JSON') } },
  { fault: { status: 500, body: html }, fails: { message: expect.stringContaining('JSON') } },
  { fault: { status: 200, body: 42 }, fails: { message: 'the response is no record' } },
  { fault: { status: 502, body: { id: 'a' } }, fails: { message: 'gateway error (502)', statusCode: 502 } },
  { fault: { status: 504, body: html }, fails: { message: 'gateway error (504)', statusCode: 504 } },
])('$fault is a lost connection', async ({ fault, fails }) => {
  // Only these two faults need the time limit to run out; a response after 1.5 seconds is too late
  // for a limit of one.
  if (fault === 'silent' || (typeof fault === 'object' && 'slow' in fault)) allowSeconds(1);
  backend.faults.add('/version', fault);
  const startedAt = Date.now();
  const error = await outcomeOf(checkVersion());

  expect(error).toBeInstanceOf(NetworkConnectionException);
  expect(error).toMatchObject({
    ...fails,
    action: 'api:get:/version',
    requestURL: `${backendURL}/version?client_version=1.0.0`,
    requestId: backend.requests[0]?.headers['x-request-id'],
  });
  // Far below the usual limit of 30 seconds, so the other faults must fail by themselves and not
  // by running out of time.
  expect(Date.now() - startedAt).toBeLessThan(8_000);
});

// Here the server's report is readable. A 401 gives `UNAUTHORIZED_ERROR` whatever code the body
// holds. An `error_code` makes even a 200 an error, and the body's `status_code` 409 then takes
// the place of the 200.
test.each<{ status: number; body?: object; fails: object }>([
  {
    status: 500,
    body: { message: 'Oh', id: 'e1' },
    fails: { message: 'Oh', statusCode: 500, errorId: 'e1' },
  },
  {
    status: 500,
    body: empty,
    fails: { statusCode: 500, message: expect.stringMatching(/^failed to call http/) },
  },
  { status: 404, body: { errorCode: 'GONE' }, fails: { statusCode: 404, errorCode: 'GONE' } },
  { status: 401, body: { error_code: 'INVALID_USER' }, fails: { errorCode: 'UNAUTHORIZED_ERROR' } },
  {
    status: 200,
    body: { error_code: 'PRICE_CHANGED', status_code: 409, error_message: 'New price' },
    fails: { statusCode: 409, errorCode: 'PRICE_CHANGED', message: 'New price' },
  },
])('the response $status $body is an error', async ({ status, body, fails }) => {
  backend.faults.add('/version', { status, body });
  const error = await outcomeOf(checkVersion());
  expect(error).toBeInstanceOf(APIException);
  expect(error).toMatchObject(fails);
});

// Empty text isn't valid JSON, but unlike the HTML page it doesn't count as a lost connection.
test('an empty response is an empty record', async () => {
  backend.faults.add('/version', { status: 200, body: empty });
  expect(await checkVersion()).toEqual({});
});

test('an order waits for its response, an escalation for two seconds', async () => {
  allowSeconds(1);
  // Both calls meet the same delay of 2.5 seconds, beyond the general limit of one.
  backend.faults.add('*', { slow: 2_500 });
  const put = (path: string) => outcomeOf(NetworkService.ajax('PUT', path, {}, {}));
  const [order, escalation] = await Promise.all([put('/v3/checkout/order'), put('/self-service/escalation')]);
  // The 501 is a response that arrived, so the order was not cut off. The escalation ended at its
  // own limit of two seconds.
  expect(order).toMatchObject({ statusCode: 501 });
  expect(escalation).toMatchObject({ message: 'APP_FORCE_TIMEOUT', elapsedTime: 2_000 });
});

test('a response that breaks off in the middle is a lost connection; its SessionId header is kept', async () => {
  const heard: unknown[] = [];
  const server = createServer((request, response) => {
    heard.push(request.headers.sessionid);
    // Announces 100 bytes but sends 7, and the connection is destroyed 20 milliseconds later,
    // after the headers have gone out.
    response.writeHead(200, { SessionId: 's1', 'content-length': 100 }).write('{"a": 1');
    setTimeout(() => response.destroy(), 20);
  }).listen(0, '127.0.0.1');
  // Port 0 lets the system choose, so the real port is known only once the server listens.
  await once(server, 'listening');
  connect(`http://127.0.0.1:${(server.address() as AddressInfo).port}`);

  // The calls run one after the other: the second can send `s1` only because the first has already
  // received the headers.
  const errors = [await outcomeOf(checkVersion()), await outcomeOf(checkVersion())];
  server.close();

  expect(errors).toEqual([expect.any(NetworkConnectionException), expect.any(NetworkConnectionException)]);
  expect(heard).toEqual([undefined, 's1']);
});

test('neither log records nor exceptions hold the signing secret', async () => {
  await checkVersion();
  const error = await outcomeOf(setZipCode());
  const written = JSON.stringify([logger.collect(), error]);
  // Shows that the log did record the calls; without this, an empty log would pass the next check
  // too.
  expect(written).toContain('api:get:/version');
  expect(written).not.toContain(appConfig.iOSAPISecretKey);
});
