import { afterReadyToUse, readyToUse } from './readyToUse';

test('what follows the first page runs once, a second after the last page that was ready', () => {
  jest.useFakeTimers();
  const checkVersion = jest.fn();
  afterReadyToUse(checkVersion);

  readyToUse();
  jest.advanceTimersByTime(600);
  readyToUse();
  jest.advanceTimersByTime(999);
  expect(checkVersion).not.toHaveBeenCalled();
  jest.advanceTimersByTime(2000);
  expect(checkVersion).toHaveBeenCalledTimes(1);
});
