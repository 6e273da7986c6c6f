/*
 * Tests the welcome page and the loader that follows it, mostly by their timing. Fake timers move
 * the clock to one millisecond before an expected moment and then past it, so being early fails as
 * well as being late. Results are read from the recorded analytics events, the navigation routes
 * and the dispatched actions.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { AmplitudeService } from '@/analytics/AmplitudeService';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { sendPhoneEvent } from '@/platform/native/phoneEvents.web';
import { storage } from '@/platform/storage';
import { experimentStandIn } from '@/platform/vendor/Experiment';
import { mParticleStandIn } from '@/platform/vendor/mParticleStandIn';
import { Navigation } from '@/service/Navigation';
import { hearActions } from '@test/operations';
import { renderPages } from '@test/renderPages';
import { Welcome } from './component/Welcome';
import { WelcomeLoader } from './component/WelcomeLoader';
import { WelcomeLoaderSource } from './type';

/**
 * The async variant also lets promises settle between timers, which the pages need because they
 * await answers inside their timers.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const eventNames = () => mParticleStandIn.events.map(({ name }) => name);
const pages = () => Navigation.routes.map(({ name }) => name);
/**
 * One object serves both as the video's ref and as the target of its events, so a test can read
 * where the page moved the position.
 */
const player = { currentTime: 0, play: async () => undefined, pause: () => undefined };
const videos = () => screen.UNSAFE_queryAllByType('video' as never);
const report = (name: string) =>
  videos()
    // A video that loops reports no ends.
    .filter(({ props }) => name !== 'ended' || !props.loop)
    .forEach((video) => fireEvent(video, name, { currentTarget: player }));

const metrics = {
  frame: { x: 0, y: 0, width: 375, height: 812 },
  insets: { top: 44, left: 0, right: 0, bottom: 34 },
};

async function openWelcome(): Promise<void> {
  const page = (
    <SafeAreaProvider initialMetrics={metrics}>
      <Welcome />
    </SafeAreaProvider>
  );
  // The test renderer has no real elements behind refs; this gives video elements the player and
  // others null.
  render(page, { createNodeMock: ({ type }) => (type === 'video' ? player : null) });
  // Exactly the time after which the page chooses its layout. Before it there is no video to
  // report on.
  await pass(300);
}

beforeEach(() => {
  jest.useFakeTimers();
  storage.clearAll();
  mParticleStandIn.events.length = 0;
  AmplitudeService.init();
});
afterEach(() => jest.useRealTimers());

// The last column counts from the moment the layout is rendered: 200 ms after a video has loaded
// or failed, 3,000 ms if it reports nothing.
test.each([
  ['shows its first frame', 'loadedData', 200],
  ['can’t be played', 'error', 200],
  ['stays silent', null, 3_000],
])('a video that %s uncovers the page once', async (_, event, wait) => {
  await openWelcome();
  if (event) report(event);
  await pass(wait - 1);
  expect(eventNames()).toEqual([]);
  await pass(1);
  expect(eventNames()).toEqual(['Onboarding_Viewed']);
  // A late report sets off the page's timer again, but the page must not be counted as viewed
  // twice.
  report('loadedData');
  await pass(10_000);
  expect(eventNames()).toEqual(['Onboarding_Viewed']);
});

test('the full-screen video runs twice, then its last part goes on for ever', async () => {
  experimentStandIn.variants['onboarding-video-test'] = { value: 'treatment' };
  await openWelcome();
  // The position is put to 20 before each end, so a value left by the previous round can't pass
  // for a rewind. The first two ends go back to 0, later ones to 10.
  const positions = [1, 2, 3, 4].map(() => {
    player.currentTime = 20;
    report('ended');
    return player.currentTime;
  });
  expect(positions).toEqual([0, 0, 10, 10]);
});

test('the tracking choice is reported once in the life of the installation', async () => {
  await openWelcome();
  const choose = (status: string) =>
    sendPhoneEvent('AppTrackingManager', 'TrackingCompletedEvent', { status });
  // The second status must change nothing. The page is not uncovered yet after 300 ms, so its view
  // event is absent from the list.
  choose('granted');
  choose('denied');
  expect(mParticleStandIn.events).toMatchObject([
    { name: 'Activity_Tracking_Prompt_Shown' },
    { name: 'Activity_Tracking_Prompt_Clicked', attributes: { Selection_Value: 'Allow' } },
  ]);
});

const { DELIVERY, PICKUP } = WelcomeLoaderSource;

/**
 * The loader is rendered outside the navigator with a handmade route, hence the cast; the
 * navigator itself starts at Welcome.
 */
function openLoader(source: WelcomeLoaderSource) {
  renderPages('Welcome', 'HomePage', 'AddressList');
  const route = { key: 'loader', name: 'WelcomeLoader', params: { source } } as const;
  const props = { route } as ComponentProps<typeof WelcomeLoader>;
  return render(<WelcomeLoader {...props} />);
}

// The loader stays at least 2,000 ms and at most 10,000. A list after 100 ms waits for the
// minimum, one after 3,000 ms opens at once.
test.each([
  ['at once', [100], 2_000],
  ['late', [3_000], 3_000],
  ['three times', [500, 1_000, 1_900], 2_000],
  ['never', [], 10_000],
])('a first list that comes %s (%j ms) opens the restaurants after %d ms, once', async (_, times, end) => {
  openLoader(DELIVERY);
  times.forEach((time) => setTimeout(() => DeviceEvents.emit('WELCOME_LOADER_CLOSE'), time));
  await pass(end - 1);
  expect(pages()).toEqual(['Welcome']);
  await pass(2);
  expect(Navigation.routes).toMatchObject([
    { name: 'HomePage', params: { initialRouteName: 'Restaurants' } },
  ]);

  // Once the customer has moved on, neither another event nor the longest wait may pull them back.
  act(() => Navigation.switch('AddressList'));
  DeviceEvents.emit('WELCOME_LOADER_CLOSE');
  await pass(20_000);
  expect(pages()).toEqual(['HomePage', 'AddressList']);
});

test('a loader that is left opens nothing', async () => {
  openLoader(DELIVERY).unmount();
  await pass(20_000);
  expect(pages()).toEqual(['Welcome']);
});

test.each([
  [DELIVERY, 'restaurant/deliveryWelcomeLoad', 'DELIVERY'],
  [PICKUP, 'pickUp/pickupWelcomeLoad', 'PICKUP'],
])('source %d starts %s and opens the list for %s', async (source, load, diningOption) => {
  // The arguments only say what to listen for. The expected order below is the order of
  // dispatching, in which the old click order is cleared before loading starts.
  const heard = hearActions(load, 'main/clearOnboardingClickOrder', 'rlp/setDiningOption');
  openLoader(source);
  await pass(10_000);
  expect(heard).toEqual([
    ['main/clearOnboardingClickOrder'],
    [load],
    ['rlp/setDiningOption', { diningOption }],
  ]);
});
