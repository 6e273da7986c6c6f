import { NetworkConnectionException } from '@/framework';
import { sendOnce } from './unknownOutcome';

jest.useFakeTimers();

const never = () => new Promise<string>(() => {});

test('a purchase without any response is looked for after a minute', async () => {
  const purchase = sendOnce(never, { find: async () => 'found' });
  await jest.advanceTimersByTimeAsync(61_000);
  expect(await purchase).toBe('found');
});

test('a purchase that is never answered nor found fails, so that the customer can try again', async () => {
  const failure = sendOnce(never, { find: never }).catch((error: unknown) => error);
  await jest.advanceTimersByTimeAsync(75_000);
  expect(await failure).toBeInstanceOf(NetworkConnectionException);
});
