/*
 * Runs the version check against a local backend and judges it by what a user would notice: the
 * sheet on the screen, the links opened, the version stored and the current route. `respondWith`
 * plans the backend's response, `check` runs one check and moves the faked clock to the moment the
 * sheet is due, and `pressAndWait` uses a button of the sheet. The service and the navigation keep
 * their state in static fields, so it has to be put back before each test.
 */
import { act, screen } from '@testing-library/react-native';
import { changeAppState } from '@/platform/native/appState.web';
import { openedLinks } from '@/platform/native/linkOpener.web';
import { storage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import { Navigation } from '@/service/Navigation';
import { createBackend } from '@backend/index';
import { connectApp } from '@test/connectApp';
import { settle, watchRequests } from '@test/network';
import { press } from '@test/press';
import { renderPages } from '@test/renderPages';
import { VersionService } from './VersionService';

const HOUR = 3_600_000;
const store = 'https://tolvik.example/app';
const backend = createBackend();

/**
 * The defaults describe a newer version that is neither recommended nor required, so a test names
 * only the fields it is about.
 */
const respondWith = (response: object) =>
  backend.faults.add('/version', {
    status: 200,
    body: { latest_version: '9.0.0', latest_url: store, updated: false, must_update: false, ...response },
  });

/**
 * The faked clock stands still during the request, so the sheet is due after exactly 1,500 ms.
 * Looking at 1,499 ms and again one millisecond later tells an early sheet from a punctual one; no
 * sheet gives null.
 */
const check = async (force = false) => {
  await VersionService.getUpdateInfo(force);
  act(() => jest.advanceTimersByTime(1_499));
  const tooSoon = !!screen.queryByText('Update your app');
  act(() => jest.advanceTimersByTime(1));
  return tooSoon ? 'an offer too soon' : screen.queryByText('Update your app') && 'an offer';
};

const pressAndWait = (button: string) => {
  press(button);
  act(() => jest.advanceTimersByTime(300));
};

beforeAll(() => {
  watchRequests();
  return connectApp(backend);
});

beforeEach(() => {
  // These three stay real so that promises and Node's own callbacks still make progress while the
  // timers stand still.
  jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'] });
  backend.reset();
  storage.clearAll();
  // Without this, a check in an earlier test would put the next one inside the hourly limit.
  VersionService.lastRequestTime = 0;
  Navigation.isForceUpgrade = false;
  renderPages('HomePage', 'ForceUpdateCommon', 'Settings');
});

afterEach(() => jest.useRealTimers());

afterAll(() => backend.close());

// Only the very version that was declined is held back: 8.0.0 does not stop an offer of 9.0.0,
// while 9.0.0 does, even for a forced check. In the last row `must_update` has no effect, because
// the latest version is the one already running.
test.each([
  { response: { updated: true }, gives: 'an offer' },
  { response: { updated: false }, gives: null },
  { response: { updated: false }, force: true, gives: 'an offer' },
  { response: { updated: true }, declined: '8.0.0', gives: 'an offer' },
  { response: { updated: true }, declined: '9.0.0', gives: null },
  { response: { updated: false }, force: true, declined: '9.0.0', gives: null },
  { response: { latest_version: '1.0.0', must_update: true }, gives: null },
])(
  '$response gives $gives (declined: $declined, forced: $force)',
  async ({ response, force, declined, gives }) => {
    respondWith(response);
    storage.set(StorageKey.KEY_UPDATE_VERSION, declined ?? '');
    expect(await check(force)).toBe(gives);
    expect(Navigation.isForceUpgrade).toBe(false);
  },
);

test.each([
  { button: 'first button', opened: [store], declined: undefined },
  { button: 'second button', opened: [], declined: '9.0.0' },
  { button: 'close_button', opened: [], declined: '9.0.0' },
])('the $button of an offer', async ({ button, opened, declined }) => {
  respondWith({ updated: true });
  await check();
  pressAndWait(button);
  // Lets pending promises and state updates finish before the results are read.
  await act(async () => {});
  // `splice(0)` empties the shared list while reading it, so no link is carried over to the next
  // row.
  expect(openedLinks.splice(0)).toEqual(opened);
  expect(storage.getString(StorageKey.KEY_UPDATE_VERSION)).toBe(declined);
});

test('a version that may no longer be used leaves only the way to the store', async () => {
  respondWith({ must_update: true });
  await act(() => VersionService.getUpdateInfo());
  // Both attempts to leave must fail: the routes still have to hold the update screen alone.
  act(() => {
    Navigation.switch('Settings');
    Navigation.switchToHomepage({ isResetRoute: true });
  });
  expect(Navigation.routes).toMatchObject([{ name: 'ForceUpdateCommon', params: { url: store } }]);
});

// After exactly one hour the limit still applies, so the count stays at 1; one millisecond later
// the second request goes out. That one fails and leaves `lastRequestTime` as it was, so the next
// return asks again.
test('returns to the app ask once an hour, and again after a failed check', async () => {
  const comeBack = async (pause: number) => {
    jest.advanceTimersByTime(pause);
    changeAppState('background');
    changeAppState('active');
    await settle();
    return backend.requests.length;
  };
  VersionService.init();
  expect(await comeBack(0)).toBe(1);
  expect(await comeBack(HOUR)).toBe(1);
  backend.faults.add('/version', { status: 502 }, 1);
  expect(await comeBack(1)).toBe(2);
  expect(await comeBack(1)).toBe(3);
});
