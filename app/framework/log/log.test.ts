/*
 * Follows a log record from its input to the queue: how values become masked JSON, which texts are
 * read back as dates, how exceptions are described, how fields are cut and how the queue stays
 * bounded. The logger tests make their own LoggerImpl over the same masks and look at its records
 * through `collect`, which leaves them queued until `emptyLastCollection`. The last test adds a
 * persistent store, from which a second logger takes up what the first one left.
 */
import { KeyValueStore } from '@/platform/keyValueStore';
import { APIException, Exception, NetworkConnectionException, ScriptException } from '../exceptions';
import { parseWithDate } from '../parseWithDate';
import type { LogEntry } from './LogEntry';
import { LoggerImpl } from './LoggerImpl';
import { stringifyWithMask } from './mask';
import { PersistInstanceImpl } from './PersistInstanceImpl';

/**
 * The first two masks match a whole key, so `codes` stays readable. The third matches anywhere in
 * a key, so `newPassword` is hidden as well.
 */
const masks = [/^cvc$/, /^code$/, /[pP]assword/];
const createLogger = (appState: unknown = {}) =>
  new LoggerImpl({ maskedKeywords: () => masks, appState: () => appState });

const self: Record<string, unknown> = { name: 'self' };
// JSON.stringify throws on a record that holds itself. The replacer leaves out an object it has
// met before, so only the name is written.
self.inner = self;
/**
 * Stands in three places below but is written only under `a`. JSON.stringify drops an undefined
 * value from a record and writes it as null in a list, hence `"c":[null]`.
 */
const shared = { id: 1 };

// Each row gives a title, the values to write and the expected text; undefined means that nothing
// was left to write. A single value is written bare, several as a list.
test.each<[string, unknown[], string | undefined]>([
  ['a record', [{ cvc: 123, newPassword: 'x', zip: 1 }], '{"cvc":"***","newPassword":"***","zip":1}'],
  ['a list in a record', [{ users: [{ password: 'x' }] }], '{"users":[{"password":"***"}]}'],
  ['a whole record under a masked key', [{ password: { old: 'x' } }], '{"password":"***"}'],
  [
    'JSON text',
    [{ body: '{"user":{"password":"x"}}' }],
    '{"body":"{\\"user\\":{\\"password\\":\\"***\\"}}"}',
  ],
  [
    'JSON text in JSON text',
    [JSON.stringify({ a: JSON.stringify({ code: 1 }) })],
    JSON.stringify(JSON.stringify({ a: '{"code":"***"}' })),
  ],
  ['an address', ['https://x/login?code=1234&a=b#c'], '"https://x/login?code=***&a=b#c"'],
  ['an object that writes itself', [{ toJSON: () => ({ code: 1 }) }], '{"code":"***"}'],
  ['a key that only contains a whole key', [{ codes: 1 }], '{"codes":1}'],
  ['several values', [1, { cvc: 2 }, () => {}], '[1,{"cvc":"***"}]'],
  ['a record in itself', [self], '{"name":"self"}'],
  ['the same record twice', [{ a: shared, b: shared, c: [shared] }], '{"a":{"id":1},"c":[null]}'],
  ['a date', [{ at: new Date(0) }], '{"at":"1970-01-01T00:00:00.000Z"}'],
  ['a press event', [{ target: 1, currentTarget: 1 }], undefined],
  ['nothing', [], undefined],
])('masked JSON of %s', (_, values, text) => {
  expect(stringifyWithMask(masks, '***', ...values)).toBe(text);
});

// A text needs seconds and a zone to count as a date. Month 19 and hour 29 do match the pattern,
// which checks the digits only loosely, and stay texts because the Date made from them is invalid.
test.each([
  ['2024-05-01T10:20:30Z', true],
  ['2024-05-01T10:20:30.123+02:00', true],
  ['2024-05-01', false],
  ['2024-05-01T10:20:30', false],
  ['2024-05-01T10:20Z', false],
  ['2024-19-01T10:20:30Z', false],
  ['2024-05-01T29:20:30Z', false],
  ['on 2024-05-01T10:20:30Z', false],
])('is %s read as a date? %s', (text, isDate) => {
  // The text lies in a list inside a record, which shows that nested values are revived too.
  expect(parseWithDate(JSON.stringify({ list: [text] }))).toEqual({ list: [isDate ? new Date(text) : text] });
});

/**
 * Carries something to mask in two places: `code=77` in the address and the password in the
 * response.
 */
const apiError = (status: number, errorCode: string | null) =>
  new APIException('No', status, 'http://api/x?code=77', { password: 'x' }, 'e1', errorCode);

test.each<[string, Exception, Partial<LogEntry>]>([
  [
    'rejected input',
    apiError(400, 'VALIDATION_ERROR'),
    { result: 'ERROR', errorCode: 'API_VALIDATION_ERROR' },
  ],
  ['another 400', apiError(400, 'OTHER'), { result: 'WARN', errorCode: 'API_ERROR_400' }],
  [
    'an error response',
    apiError(500, null),
    {
      result: 'WARN',
      errorCode: 'API_ERROR_500',
      info: {
        page: 'p',
        api_url: 'http://api/x?code=***',
        api_response: '{"password":"***"}',
        api_error_id: 'e1',
      },
    },
  ],
  [
    'no response',
    new NetworkConnectionException('No', 'http://api/x', 'timeout'),
    {
      result: 'WARN',
      errorCode: 'NETWORK_FAILURE',
      info: { page: 'p', api_url: 'http://api/x', original_message: 'timeout' },
    },
  ],
  [
    'a fault in the program',
    new ScriptException('No', new Error()),
    {
      result: 'ERROR',
      errorCode: 'PROGRAM_ERROR',
      info: { page: 'p', app_state: '{"user":{"password":"***"}}' },
    },
  ],
  ['another error', new Exception('No'), { result: 'ERROR', info: { page: 'p' } }],
])('the record of %s', (_, exception, expected) => {
  // The password in the app state shows whether the `app_state` of a program error was masked
  // before it became part of the record.
  const logger = createLogger({ user: { password: 'x' } });
  logger.exception(exception, { page: 'p' }, 'cart/add');
  expect(logger.collect()).toMatchObject([{ action: 'cart/add', errorMessage: 'No', ...expected }]);
});

test('a record keeps what has a value, cut to its length, and the facts of its moment', () => {
  const logger = createLogger();
  // Three limits meet in this test: a context text is cut from 1200 to 1000 characters and an
  // ordinary info text from 600 to 500, while `stacktrace` counts as a dump and keeps its 600.
  logger.addContext({
    os: 'x'.repeat(1200),
    network: () => 4,
    wifi: () => {
      throw new Error('off');
    },
    gone: 'x',
  });
  logger.removeContext('gone');
  // The empty error message must vanish from the record, but a size of 0 is a value and stays.
  logger.info({
    action: 'x',
    info: { errorObject: 'x'.repeat(600), stacktrace: 'x'.repeat(600), none: undefined },
    stats: { size: 0, none: null },
    errorMessage: '',
  });
  expect(logger.collect()).toEqual([
    {
      _id: expect.stringMatching(/^[0-9a-f-]{36}$/),
      date: expect.any(Date),
      action: 'x',
      elapsedTime: 0,
      result: 'OK',
      context: { os: 'x'.repeat(1000), network: 4, wifi: 'ERR# off' },
      info: { errorObject: 'x'.repeat(500), stacktrace: 'x'.repeat(600) },
      stats: { size: 0 },
    },
  ]);
});

test('large records take the place of more small ones', () => {
  const logger = createLogger();
  const write = (count: number, length: number) =>
    Array.from({ length: count }, () => logger.info({ info: { stacktrace: 'x'.repeat(length) } }));
  write(100, 1);
  // At 500,000 characters each, the 40 records that remain hold 20 million, so size bounds the
  // queue here. With records of one character, the bound is a count of 5,000.
  write(50, 500_000);
  expect(logger.collect()).toHaveLength(40);
  // Drops what `collect` has just returned, so that the large records take no room from the small
  // ones that follow.
  logger.emptyLastCollection();
  write(6_000, 1);
  expect(logger.collect()).toHaveLength(5_000);
});

test('a persistent store holds what was not sent over the end of the process', () => {
  const first = createLogger();
  first.info({ action: 'sent' });
  first.persist(new PersistInstanceImpl());
  first.info({ action: 'waiting' });
  // Takes the oldest record alone, which is `sent`, and the next line drops it. Only `waiting` is
  // left for the second logger to find.
  first.collect(1);
  first.emptyLastCollection();

  // Leaves a text that breaks off inside its JSON. The second logger must still come up with the
  // same records as the first.
  new KeyValueStore('logs').set('cut off', '{"action":"wa');
  const second = createLogger();
  second.persist(new PersistInstanceImpl());
  // The comparison includes ids and dates, so a stored date has to come back as a Date and not as
  // text.
  expect(second.collect()).toEqual(first.collect());
  second.clearOutdatedLogs(second.collect());
  expect(second.countPersisted()).toBe(1);
  second.clearAllCache();
  expect(second.countPersisted()).toBe(0);
});
