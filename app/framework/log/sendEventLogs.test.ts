/*
 * Runs sendEventLogs against an HTTP server on the same machine, which notes the actions of each
 * batch and answers with `nextResponse`. The queue is that of the app's own logger, and what is
 * left in it after an upload shows whether the batch was dropped or kept. The cases cover the
 * batch size, the kinds of failure, a queue that overflows and a server that stays silent.
 */
import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { app, logger } from '../app';
import { sendEventLogs } from './sendEventLogs';

type ServerResponse = { status: number; body?: string } | 'none';

let server: Server;
let nextResponse: ServerResponse;
let batches: string[][];

beforeEach(async () => {
  // The logger outlives each test, so whatever an earlier one left is collected and dropped first.
  logger.collect();
  logger.emptyLastCollection();
  nextResponse = { status: 200 };
  batches = [];
  server = createServer((request, response) => {
    let text = '';
    request.on('data', (chunk) => (text += chunk));
    request.on('end', () => {
      batches.push(JSON.parse(text).events.map(({ action }: { action: string }) => action));
      if (nextResponse !== 'none') {
        response.writeHead(nextResponse.status).end(nextResponse.body);
      }
    });
  });
  // Port 0 lets the system pick a free port, which is known only once the server listens.
  await new Promise<void>((resolve) => server.listen(0, resolve));
  const { port } = server.address() as AddressInfo;
  app.loggerConfig = { serverURL: `http://localhost:${port}/event`, maskedKeywords: [] };
});

afterEach(() => {
  // A request without an answer keeps its connection open, and `close` alone would wait for it.
  server.closeAllConnections();
  server.close();
});

function write(count: number, from = 0): void {
  for (let index = from; index < from + count; index += 1) {
    logger.info({ action: String(index) });
  }
}

const queued = () => logger.collect().map(({ action }) => action);

test('450 records leave in three uploads, and then none is made', async () => {
  write(450);
  // The fourth call finds the queue empty and returns before it makes a request.
  for (let upload = 0; upload < 4; upload += 1) {
    await sendEventLogs();
  }
  expect(batches.map(({ length }) => length)).toEqual([200, 200, 50]);
  expect(queued()).toEqual([]);
});

// What counts is whether the failure arrives as an APIException. If it does, the batch goes and
// one record about the loss takes its place; otherwise both records stay.
test.each<[string, ServerResponse, readonly string[]]>([
  ['an error response drops the batch', { status: 500, body: '{"message":"full"}' }, ['@@framework/logger']],
  ['a gateway error keeps it', { status: 502 }, ['0', '1']],
  ['a gateway error with an id drops it', { status: 502, body: '{"id":"x"}' }, ['@@framework/logger']],
  ['an unreadable response keeps it', { status: 200, body: '<html>' }, ['0', '1']],
])('%s', async (_, given, left) => {
  nextResponse = given;
  write(2);
  await sendEventLogs();
  expect(queued()).toEqual(left);
});

test('a rejected batch is logged with the number of lost records', async () => {
  nextResponse = { status: 500 };
  write(2);
  await sendEventLogs();
  expect(logger.collect()).toMatchObject([{ errorCode: 'API_ERROR_500', info: { dropped_logs: '2' } }]);
});

test('10,000 records while the server is down stay bounded, and each is sent once when it is back', async () => {
  const { serverURL } = app.loggerConfig ?? { serverURL: '' };
  app.loggerConfig = { serverURL: 'http://localhost:1/event', maskedKeywords: [] };
  write(9_000);
  // Neither upload has collected yet when the next 1,000 records are written, since uploadBatch
  // starts in a later microtask.
  const uploads = [sendEventLogs(), sendEventLogs()];
  write(1_000, 9_000);
  await Promise.all(uploads);
  expect(queued()).toHaveLength(5_000);

  app.loggerConfig = { serverURL, maskedKeywords: [] };
  // 25 uploads of 200 empty the queue and the 26th finds nothing. Though requested together they
  // run one after another, so no record goes out twice.
  await Promise.all(Array.from({ length: 26 }, sendEventLogs));
  expect(batches.flat()).toEqual(Array.from({ length: 5_000 }, (_, index) => String(5_000 + index)));
  expect(queued()).toEqual([]);
});

test('records dropped for want of room during an upload cost no record that was never sent', async () => {
  write(5_000);
  const upload = sendEventLogs();
  // Lets the upload collect its batch, 0 to 199, before new records push out the oldest.
  await new Promise((resolve) => setTimeout(resolve, 0));
  write(50, 5_000);
  await upload;
  expect(batches).toEqual([Array.from({ length: 200 }, (_, index) => String(index))]);
  // The 50 new records pushed out 0 to 49, which were part of the batch under way. After the
  // upload only 50 to 199 may still be removed; taking the first 200 of the queue would lose 200
  // to 249 unsent.
  expect(queued()[0]).toBe('200');
});

test('a server that never responds holds an upload for 30 s, and the batch stays', async () => {
  nextResponse = 'none';
  write(1);
  // What the loop below waits with must stay real, or it would stand still together with the
  // clock.
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] });
  const upload = sendEventLogs();
  try {
    // The clock may move only when the request has arrived, because by then `post` has set its
    // timer.
    while (batches.length === 0) {
      await new Promise((resolve) => setImmediate(resolve));
    }
    jest.advanceTimersByTime(30_000);
  } finally {
    jest.useRealTimers();
  }
  await upload;
  expect(queued()).toEqual(['0']);
});
