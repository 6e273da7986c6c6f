/*
 * Starts the app with a fetch that notes the uploaded actions, and takes the root component from
 * the registry to render it. The tests check the order of the start: what is shown and logged
 * before `beforeRendering` ends, afterwards, and when it fails.
 */
import { act, render } from '@testing-library/react-native';
import { AppRegistry, Text } from 'react-native';
import { changeAppState } from '@/platform/native/appState.web';
import { endTasksAfterTests } from '@test/endTasksAfterTests';
import { logger } from './app';
import { startApp } from './index';

const Root = () => <Text>ready</Text>;

let uploads: string[][] = [];

endTasksAfterTests();

beforeAll(() => {
  // The log server's place: the uploads themselves are tested over HTTP.
  global.fetch = async (url, request) => {
    const { events } = await new Request(url, request).json();
    uploads.push(events.map(({ action }: { action: string }) => action));
    // An empty response with status 200 counts as a success, so the batch leaves the queue.
    return new Response('');
  };
});

beforeEach(() => {
  uploads = [];
  logger.collect();
  logger.emptyLastCollection();
});

/** Starts the app as the phone does; `prepare` is what must end before the first screen. */
function start(prepare: () => Promise<void>) {
  const registered = jest.spyOn(AppRegistry, 'registerComponent');
  startApp({
    registeredAppName: 'tolvik',
    componentType: Root,
    errorListener: { *onError() {} },
    beforeRendering: prepare,
    loggerConfig: { serverURL: 'http://log.invalid', maskedKeywords: [] },
  });
  // The registry receives a function that returns the component, hence the extra call; the last
  // registration is the one of this start.
  const App = registered.mock.lastCall?.[1]() ?? Root;
  return render(<App />);
}

const written = () => logger.collect().map(({ action, info }) => [action, info]);

test('nothing is rendered and no change of the app state is logged before the start-up steps have ended', async () => {
  let finish = () => {};
  const { queryByText, unmount } = start(() => new Promise((resolve) => (finish = resolve)));
  // The foreground isn't watched until the start-up steps have ended, so these two changes leave
  // no record.
  changeAppState('inactive');
  changeAppState('active');
  expect(queryByText('ready')).toBeNull();
  expect(written()).toEqual([['@@ENTER', {}]]);

  await act(async () => finish());
  expect(queryByText('ready')).toBeTruthy();
  (['inactive', 'background', 'active'] as const).forEach(changeAppState);
  await act(async () => {});
  expect(uploads).toEqual([['@@ENTER', '@@INACTIVE', '@@ACTIVE']]);
  unmount();
  // Unmounting has removed the subscription, so this change starts no upload.
  changeAppState('background');
  expect(uploads).toHaveLength(1);
  // Puts the shared app state back for the tests that follow.
  changeAppState('active');
});

test('the app is rendered although a start-up step has failed', async () => {
  const { findByText } = start(async () => {
    throw new Error('no session');
  });
  await findByText('ready');
  // The failure is in the log under the global action, written before the first screen appeared.
  expect(written()).toMatchObject([
    ['@@ENTER', {}],
    ['@@framework/global', {}],
  ]);
});
