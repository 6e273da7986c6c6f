import { NetworkConnectionException } from '@/framework';
import { sendOnce } from './unknownOutcome';

jest.useFakeTimers();

const loseResponse = () => Promise.reject(new NetworkConnectionException('lost', ''));

test('a purchase that the backend is still busy with is found later', async () => {
  const responses = [undefined, undefined, 'found'];
  const purchase = sendOnce(loseResponse, { find: async () => responses.shift() });
  await jest.advanceTimersByTimeAsync(3_000);
  expect(await purchase).toBe('found');
});

test('a purchase that is never found fails, so that the customer can try again', async () => {
  const find = () => new Promise<string>(() => {});
  const failure = sendOnce(loseResponse, { find }).catch((error: unknown) => error);
  await jest.advanceTimersByTimeAsync(15_000);
  expect(await failure).toBeInstanceOf(NetworkConnectionException);
});
