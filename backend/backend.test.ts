/*
 * Starts the backend on a real port and sends it signed requests with `fetch`, to test its routes,
 * planned faults and clock as a client meets them. `send` serializes the body, has `signedHeaders`
 * sign it, and returns the status with the unparsed text, so that broken JSON can be compared too.
 * All tests share one server, which is why it is reset before each of them.
 */
import { setTimeout as wait } from 'node:timers/promises';
import settings from '@/platform/developmentSettings.json';
import type { Fault } from './faults';
import { createBackend } from './index';
import { families } from './routes/index';
import { signatureOf } from './signature';

const backend = createBackend();
/**
 * Known only once `listen` has resolved, so `send` can't be used before `beforeAll` is done.
 */
let address: string;

const signedHeaders = (method: string, url: string, text = '') => {
  // The signature covers the path without `/api`, just as `readRequest` strips it:
  // `/api/version?client_version=1.0.0` is signed as `/version` and `client_version=1.0.0`.
  const [path = '', search = ''] = url.replace('/api/', '/').split('?');
  // The timestamp is taken once, because the value that is signed must also be the one that is
  // sent.
  const headers = { host: '127.0.0.1', 'x-timestamp': String(Date.now()) };
  const signature = signatureOf({ method, path, search, text, headers }, settings.iOSAPISecretKey);
  return {
    'x-client-id': settings.iOSAPIClientId,
    'x-timestamp': headers['x-timestamp'],
    'x-hmac': signature.toString('base64'),
    'x-version': '1.0.0',
  };
};

const send = async (path: string, method = 'GET', body?: unknown) => {
  // Without a body this is undefined: `fetch` then sends none, and the signature falls back to the
  // empty text.
  const text = JSON.stringify(body);
  const headers = signedHeaders(method, path, text);
  const response = await fetch(address + path, { method, body: text, headers });
  return { status: response.status, body: await response.text() };
};

const newestVersion = { status: 200, body: expect.stringContaining('"latest_version":"1.0.0"') };

beforeAll(async () => {
  address = await backend.listen();
});

beforeEach(() => backend.reset());

afterAll(() => backend.close());

test('a route responds under the plain address and under /api', async () => {
  expect(await send('/version?client_version=1.0.0')).toEqual(newestVersion);
  expect(await send('/api/version?client_version=1.0.0')).toEqual(newestVersion);
  expect(backend.requests.map(({ path, search }) => [path, search])).toEqual([
    ['/version', 'client_version=1.0.0'],
    ['/version', 'client_version=1.0.0'],
  ]);
});

test('a request without a route is rejected and recorded', async () => {
  expect(await send('/nowhere', 'PUT', {})).toEqual({
    status: 501,
    body: expect.stringContaining('The local backend has no PUT /nowhere'),
  });
  expect(backend.unexpected).toEqual(['PUT /nowhere']);
});

test.each<{ fault: Fault; expected: unknown }>([
  { fault: 'broken', expected: { status: 200, body: '{"broken": ' } },
  { fault: { status: 500, body: { id: 1 } }, expected: { status: 500, body: '{"id":1}' } },
  { fault: { slow: 30 }, expected: newestVersion },
  { fault: 'refused', expected: 'no connection' },
  { fault: 'silent', expected: 'no response' },
])('the fault $fault comes once and only at its path', async ({ fault, expected }) => {
  backend.faults.add('GET /version', fault, 1);
  // A request to another path goes first, to show that it neither suffers the fault nor uses it
  // up.
  expect((await send('/event/tolvik', 'POST', { events: [] })).status).toBe(200);
  const response = send('/version?client_version=1.0.0').catch(() => 'no connection');
  // Only the silent fault should lose this race, so it gets 500 ms and the others 10 seconds. With
  // `ref: false` the timer that is left over doesn't keep the process alive.
  const noResponse = wait(fault === 'silent' ? 500 : 10_000, 'no response', { ref: false });
  expect(await Promise.race([response, noResponse])).toEqual(expected);
  expect(await send('/version?client_version=1.0.0')).toEqual(newestVersion);
});

test('a browser sets clock and faults and brings all back to the start', async () => {
  // The time is set first and then moved on by 60,000 ms, which gives 00:01. The pattern below
  // leaves the seconds open because the clock keeps running.
  await send('/_control/clock', 'PUT', { now: '2030-01-01T00:00:00.000Z', advance: 60_000 });
  await send('/_control/faults', 'POST', { path: '*', fault: { status: 503 } });
  expect(backend.clock.now().toISOString()).toMatch(/^2030-01-01T00:01/);
  expect((await send('/version')).status).toBe(503);

  // Has to get through although a fault for `*` is planned; the 200 below depends on it.
  await send('/_control/reset', 'POST');

  // In seconds and with precision 0, the two times may differ by less than half a second.
  expect(backend.clock.now().getTime() / 1_000).toBeCloseTo(Date.now() / 1_000, 0);
  expect((await send('/version')).status).toBe(200);
});

test('every endpoint has one route', () => {
  const routes = families.flatMap((family) => Object.keys(family));
  // The set drops repeats, so a route that occurs in two families makes the lists differ.
  expect(routes).toEqual([...new Set(routes)]);
});
