/*
 * Checks that an operation made with `harmless` starts at once, never throws at its caller and
 * leaves one log record for each failure.
 */
import { logger } from '@/framework';
import { harmless } from './harmless';

beforeEach(() => {
  logger.collect();
  logger.emptyLastCollection();
});

const circular = { message: 'circular' };
// An object that contains itself makes `JSON.stringify` throw, so the record keeps its message but
// gets no `errorObject`.
Object.assign(circular, { itself: circular });

const fail = (error: unknown) => () => {
  throw error;
};

test.each<[string, () => unknown, string, string | undefined]>([
  ['throws', fail(new TypeError('no cart')), 'no cart', '["TypeError","no cart"]'],
  ['rejects later', async () => fail(new Error('late'))(), 'late', '["Error","late"]'],
  ['throws what has no JSON text', fail(circular), 'circular', undefined],
  ['throws nothing at all', fail(undefined), 'undefined', undefined],
])('an operation that %s leaves one record and its caller alone', async (_, operation, message, text) => {
  expect(harmless('ADD_TO_CART', operation)()).toBeUndefined();
  // One microtask is enough: the catch for the late rejection was queued before this one.
  await Promise.resolve();

  expect(logger.collect()).toEqual([
    expect.objectContaining({
      action: 'ADD_TO_CART',
      result: 'ERROR',
      errorCode: 'MPARTICLE_FAILED',
      errorMessage: message,
      elapsedTime: 0,
      info: text === undefined ? {} : { errorObject: text },
    }),
  ]);
});

// Guards the synchronous start: an event noted before a navigation must not slip behind it.
test('an operation runs before its caller goes on', () => {
  const order: string[] = [];
  const note = harmless('Noted', (text: string) => order.push(text));
  note('event');
  order.push('navigation');
  expect(order).toEqual(['event', 'navigation']);
});
