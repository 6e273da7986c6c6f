/*
 * Runs `frameworkAjax` against a real HTTP server on this machine, and checks `uri` directly. The
 * server records each request in `requests` and answers with whatever `nextResponse` holds, so a
 * test sets the response before it makes the call. Both variables start afresh before each test,
 * but interceptors stay installed once set.
 */
import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { frameworkAjax, setRequestHeaderInterceptor, setResponseHeaderInterceptor } from './ajax';
import { APIException, NetworkConnectionException } from './exceptions';
import { uri } from './uri';

let server: Server;
let address: string;
let nextResponse = { status: 200, body: '' };
let requests: { method?: string; url?: string; token?: unknown; body: string }[] = [];

beforeAll(async () => {
  server = createServer((request, response) => {
    const { method, url, headers } = request;
    let body = '';
    request.on('data', (chunk) => (body += chunk));
    // Answers only once the whole body has arrived, so the recorded entry is complete by the time
    // the caller gets its response.
    request.on('end', () => {
      requests.push({ method, url, token: headers['x-token'], body });
      response.writeHead(nextResponse.status, { 'x-server': 'log' }).end(nextResponse.body);
    });
  });
  // Port 0 lets the system pick a free port, which is why the address is read only after listening
  // has begun.
  await new Promise<void>((resolve) => server.listen(0, resolve));
  address = `http://localhost:${(server.address() as AddressInfo).port}`;
});

afterAll(() => server.close());

beforeEach(() => {
  requests = [];
  nextResponse = { status: 200, body: '' };
});

// The null field `z` vanishes from the query, the space in `id` becomes `%20`, a date string comes
// back as a `Date`, and an empty response reads as `{}`.
test('a GET carries its body in the address, a POST as JSON', async () => {
  nextResponse.body = '{"at":"2024-05-01T10:20:30Z"}';
  const order = await frameworkAjax('GET', `${address}/order/:id`, { id: 'a b' }, { q: 1, z: null });
  expect(order).toEqual({ at: new Date('2024-05-01T10:20:30Z') });
  nextResponse.body = '';
  expect(await frameworkAjax('POST', address, {}, { q: 1 })).toEqual({});
  expect(requests).toMatchObject([
    { method: 'GET', url: '/order/a%20b?q=1', body: '' },
    { method: 'POST', url: '/', body: '{"q":1}' },
  ]);
});

// The two 502 rows differ only in the body: an `id` in it makes the failure an API exception
// rather than a gateway error. In the last row the status is fine but the body can't be parsed.
test.each([
  [500, '{"message":"full","id":"e1","errorCode":"FULL"}', APIException, 'full'],
  [404, '', APIException, '[No Response]'],
  [502, '', NetworkConnectionException, 'Gateway error (502)'],
  [502, '{"id":"e1"}', APIException, '[No Response]'],
  [200, '<html>', NetworkConnectionException, 'Failed to connect: '],
])('a response %s %j fails', async (status, body, kind, message) => {
  nextResponse = { status, body };
  // Turns the rejection into a value; a call that wrongly succeeds then fails the `toBeInstanceOf`
  // check.
  const error = await frameworkAjax('POST', address, {}).catch((reason: unknown) => reason);
  expect(error).toBeInstanceOf(kind);
  expect(error).toMatchObject({ message: expect.stringContaining(message), requestURL: address });
});

test('interceptors see the headers of both directions unless they are skipped', async () => {
  const seen: (string | null)[] = [];
  setRequestHeaderInterceptor((headers) => headers.set('x-token', 't'));
  setResponseHeaderInterceptor(async (headers) => void seen.push(headers.get('x-server')));
  await frameworkAjax('POST', address, {});
  await frameworkAjax('POST', address, {}, undefined, true);
  expect(requests.map(({ token }) => token)).toEqual(['t', undefined]);
  expect(seen).toEqual(['log']);
});

// An empty record adds nothing, yet one whose only value is null still leaves the question mark.
test.each([
  [undefined, '/x'],
  [{}, '/x'],
  [{ a: null }, '/x?'],
  [{ 'a b': 'c&d', at: new Date(0) }, '/x?a%20b=c%26d&at=1970-01-01T00:00:00.000Z'],
])('the address for %j', (record, expected) => {
  expect(uri('/x', record)).toBe(expected);
});
