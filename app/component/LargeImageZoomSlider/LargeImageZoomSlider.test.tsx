/*
 * Drives the mounted slider through fake time and player events, and checks it mostly by the
 * analytics events that page turns send. `open` mounts it in a real navigator, under the route
 * name that `useStage` compares before it reports a page. Tests then let images load or report
 * video positions, advance the clock with `wait`, and read the events with `reported`, which
 * empties the shared event list. So every check covers just what happened since the one before,
 * and the order of the calls matters.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Button, Image } from 'react-native';
import { Provider } from 'react-redux';
import { app, logger } from '@/framework/app';
import { changeAppState } from '@/platform/native/appState.web';
import * as system from '@/platform/os';
import { mParticleStandIn as analytics } from '@/platform/vendor/mParticleStandIn';
import { VideoPlayer } from '@/platform/view/VideoPlayer';
import { Navigation } from '@/service/Navigation';
import type { Navigator } from '@/service/navigation/rootStack';
import { MainStack } from '@/shell/stack/MainStack';
import { initCarouselAsset, type CarouselAssetRecord } from '../Video/carouselAsset';
import { LargeImageZoomSlider } from './LargeImageZoomSlider';
import { ProgressBar } from './ProgressBar';

/**
 * `beginPage` sends no scroll event without a restaurant, so these tests need one.
 */
const restaurantInfo = {
  id: 'r1',
  rdp_carousel_end_card_image: null,
  restaurant_name_view: {
    name: 'Noodles',
    nickname: null,
    brand_name: 'N',
    brand_nickname: 'N',
    brand_id: 'b',
  },
};

const image = (name: string): CarouselAssetRecord => ({
  ...initCarouselAsset,
  isCoverImage: true,
  image_url: `https://images.example/${name}.png`,
});
const video: CarouselAssetRecord = {
  ...initCarouselAsset,
  isNormalVideo: true,
  videoUrl: 'https://videos.example/soup.mp4',
  video_has_audio: true,
};

beforeEach(() => {
  jest.useFakeTimers();
  // Emptied in place, since the array belongs to the imported object and `reported` reads it
  // there.
  analytics.events.length = 0;
});
afterEach(() => jest.useRealTimers());

/**
 * `act` applies the state changes that the timers cause before the next check.
 */
const wait = (seconds: number) => act(() => jest.advanceTimersByTime(seconds * 1000));

/** The analytics events since the last call, in short: the page shown, and who turned to it. */
const reported = () =>
  analytics.events
    .splice(0)
    .map(({ name, attributes }) =>
      name === 'RDP_Carousel_Asset_Scrolled'
        ? `${attributes.Asset_Rank_Order} ${attributes.Scrolled_By}`
        : name,
    );

/**
 * `useStage` takes the route on top from `Navigation`, so the test's navigator is handed to it.
 */
const keepNavigator = (navigator: Navigator | null) => {
  Navigation.rootNavigator = navigator;
};

/** Opens a restaurant's page; the carousel appears once the restaurant has loaded. */
function open(assets: readonly CarouselAssetRecord[]) {
  function Page() {
    // Each press on "Load" stores a fresh copy, so a second press restarts the carousel even with
    // equal contents.
    const [loaded, setLoaded] = useState<readonly CarouselAssetRecord[]>();
    const [isInView, setInView] = useState(true);
    return (
      <>
        <Button title="Load" onPress={() => setLoaded([...assets])} />
        <Button title="Scroll" onPress={() => setInView(!isInView)} />
        {loaded && (
          <LargeImageZoomSlider
            isAutoScroll={isInView}
            restaurantInfo={restaurantInfo}
            carouselAssets={loaded}
          />
        )}
      </>
    );
  }
  // The screen's name has to match the route that the slider chooses without `isPreview`;
  // otherwise no page would be reported.
  render(
    <Provider store={app.store}>
      <NavigationContainer ref={keepNavigator}>
        <MainStack.Navigator>
          <MainStack.Screen name="RestaurantDetail" component={Page} />
        </MainStack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  fireEvent.press(screen.getByText('Load'));
}

/**
 * Image loading never ends by itself here: without this event a page counts as not loaded and is
 * left by the loading timeout.
 */
const load = (name: string) => {
  const images = screen.UNSAFE_getAllByType(Image);
  const loaded = images.find(({ props }) => props.source.uri?.includes(name));
  if (!loaded) throw new Error(`${name} isn't rendered`);
  fireEvent(loaded, 'load', { nativeEvent: { source: { width: 1, height: 1, uri: '' } } });
};

/**
 * Throws unless exactly one player is rendered, so it suits lists with a single video.
 */
const isPlaying = () => !screen.UNSAFE_getByType(VideoPlayer).props.paused;

/** An event of the shown video's player, at this position. */
const report = (event: string, seconds: number) =>
  fireEvent(screen.UNSAFE_getByType('video' as never), event, {
    currentTarget: { duration: 8, currentTime: seconds },
  });

test('each image stays five seconds, without the time in which it was stopped', () => {
  open([image('soup'), image('rice')]);
  load('soup');
  load('rice');
  wait(2);
  const [next] = screen.getAllByLabelText('Next');
  if (!next) throw new Error('There is no tap layer');
  // The hold begins after two seconds of the first image. The 30 seconds after it, and the trip to
  // the background, must not count.
  fireEvent(next, 'longPress');
  wait(30);
  act(() => changeAppState('background'));
  act(() => changeAppState('active'));
  fireEvent(next, 'pressOut');
  // Now 2 + 2.5 = 4.5 seconds have run, so the page is still the first; one more second passes the
  // five.
  wait(2.5);
  expect(reported()).toEqual(['1 auto']);
  wait(1);
  expect(reported()).toEqual(['2 auto']);

  // The second image had already run for half a second, so these five seconds bring up the end
  // card.
  wait(5);
  fireEvent.press(screen.getByTestId('replay_button_on_rdp_carousel'));
  expect(reported()).toEqual(['1 customer', 'RDP_Carousel_Replay_Clicked']);
  wait(5.5);
  expect(reported()).toEqual(['2 auto']);
});

test('goes on after five seconds without an image or a video', () => {
  open([image('missing'), video, image('rice')]);
  // Nothing has loaded, so `runPage` never marks the page as started and `skipUnloadedPage` turns
  // it at second 5. The video then gets its own five seconds, until second 10; the last check is
  // at 10.2.
  wait(4.9);
  expect(reported()).toEqual(['1 auto']);
  wait(0.2);
  expect(reported()).toEqual(['2 auto']);
  wait(5.1);
  expect(reported()).toEqual(['3 auto']);
});

test('an image that has run its time is left only once', () => {
  open([image('soup'), image('rice')]);
  load('soup');
  wait(1);
  act(() => changeAppState('background'));
  act(() => changeAppState('active'));
  // Drops the report of the first page, so that the final check shows a single turn.
  reported();
  // The image ends after four seconds, and the wait for its loading would after five.
  wait(5.5);
  expect(reported()).toEqual(['2 auto']);
});

test('a video fills its segment while it runs, waits when it stalls, and moves on at its end', () => {
  open([video, image('rice')]);
  // An animated value serialises to its current number, which makes the fill readable without a
  // listener.
  const share = () => Number(JSON.stringify(screen.UNSAFE_getByType(ProgressBar).props.animatedValue));

  report('loadedMetadata', 0);
  report('loadedData', 0);
  // At position 2 of 8, six seconds are left. After three of them the fill has covered half the
  // way from 0.1 to 1: 0.1 + 0.9 / 2 = 0.55.
  report('timeUpdate', 2);
  wait(3);
  expect(share()).toBeCloseTo(0.55, 1);
  report('timeUpdate', 5);
  report('waiting', 5);
  // A short stall shows no loading text yet; only a longer one does.
  wait(0.4);
  expect(screen.queryByText('Loading')).toBeNull();
  wait(10);
  expect(screen.getByText('Loading')).toBeOnTheScreen();
  // More than 13 seconds have passed, beyond the loading timeout, yet the page stays because its
  // video had started.
  expect([share() < 0.6, reported()]).toEqual([true, ['1 auto']]);

  report('canPlay', 5);
  expect(screen.queryByText('Loading')).toBeNull();
  report('timeUpdate', 6);
  report('timeUpdate', 6.2);
  // Enough to fill the segment from position 6.2, but a full segment doesn't turn a video that has
  // a page after it.
  wait(2);
  report('ended', 8);
  // The turn follows shortly after the end of playback, not within the event itself.
  expect(reported()).toEqual([]);
  wait(0.05);
  expect(reported()).toEqual(['2 auto']);
});

test('taps lead back and on, and stop at both ends', () => {
  open([image('soup'), image('rice')]);
  reported();
  // Every page has its own tap layers, so `page` must be the page shown at that moment.
  const tap = (side: string, page: number) => {
    const layer = screen.getAllByLabelText(side)[page];
    if (layer) fireEvent.press(layer);
    return reported();
  };
  // The taps run from left to right, each starting on the page where the one before it left the
  // carousel.
  expect([tap('Previous', 0), tap('Next', 0), tap('Next', 1), tap('Previous', 1)]).toEqual([
    [],
    ['2 customer'],
    [],
    ['1 customer'],
  ]);
});

test('a single film goes on under the end card', () => {
  open([video]);
  report('loadedMetadata', 0);
  report('loadedData', 0);
  report('timeUpdate', 0.1);
  // The video is the last page, so its full segment is enough to bring up the end card; no `ended`
  // event is sent. A list of one page reports no scroll events either.
  wait(8);
  wait(0.2);
  expect(screen.getByText('Replay')).toBeVisible();
  expect(isPlaying()).toBe(true);
});

test('"Replay" begins with the first page, also after a reload under the end card', () => {
  open([image('soup'), image('rice')]);
  load('soup');
  load('rice');
  wait(5.5);
  wait(5.5);
  // The new list goes back to the first page and reports it, while the end card stays. That report
  // is dropped before "Replay" is pressed.
  fireEvent.press(screen.getByText('Load'));
  reported();
  fireEvent.press(screen.getByTestId('replay_button_on_rdp_carousel'));
  expect(reported()).toEqual(['1 customer', 'RDP_Carousel_Replay_Clicked']);
  // "Replay" counts as a new showing of the same page, so its five seconds start again from the
  // press.
  wait(4.9);
  expect(reported()).toEqual([]);
  wait(0.2);
  expect(reported()).toEqual(['2 auto']);
});

test('a page that is held and released runs on, also where most of it is scrolled away', () => {
  open([image('soup'), video]);
  load('soup');
  const hold = (page: number) => {
    const layer = screen.getAllByLabelText('Next')[page]!;
    fireEvent(layer, 'longPress');
    fireEvent(layer, 'pressOut');
  };
  reported();
  // Scrolling away pauses the page, so six seconds pass without a turn.
  fireEvent.press(screen.getByText('Scroll'));
  wait(6);
  expect(reported()).toEqual([]);
  hold(0);
  wait(6);
  // The release let the image run to its end, but the next page takes its pause from
  // `isAutoScroll` again, so the video waits.
  expect([reported(), isPlaying()]).toEqual([['2 auto'], false]);
  hold(1);
  expect(isPlaying()).toBe(true);
  // Back in view and away again: each change of `isAutoScroll` overrides what the hold had set.
  fireEvent.press(screen.getByText('Scroll'));
  fireEvent.press(screen.getByText('Scroll'));
  expect(isPlaying()).toBe(false);
});

test.each([
  ['from its length to its first movement on an iPhone', true, [3000, 4000]],
  ['from the request to its length on an Android phone', false, [1000, 1000]],
])("a video's loading time runs %s", (_, isIos, times) => {
  jest.replaceProperty(system, 'isIos', isIos);
  // Clears what was logged before, because the final comparison also requires the same number of
  // entries.
  logger.collect();
  logger.emptyLastCollection();
  // The request comes at second 0, the length at 1 and the first movement at 4. An iPhone thus
  // gives 4 - 1 = 3 seconds at first, and 4 once the length is known; Android gives 1 both times.
  const play = () => {
    report('loadStart', 0);
    wait(1);
    report('loadedMetadata', 0);
    wait(1);
    report('loadedData', 0);
    report('timeUpdate', 0);
    wait(2);
    report('timeUpdate', 0.2);
    report('timeUpdate', 0.4);
  };
  open([video, image('rice')]);
  play();
  // The length is known when the customer returns to the video.
  fireEvent.press(screen.getAllByLabelText('Next')[0]!);
  // The second page is shown now, so its "Previous" layer is the one to press.
  fireEvent.press(screen.getAllByLabelText('Previous')[1]!);
  play();
  expect(logger.collect()).toMatchObject(
    times.flatMap((elapsedTime) => [
      { action: 'VIDEO_START_LOADING', elapsedTime: 0 },
      { action: 'VIDEO_LOADED', elapsedTime },
    ]),
  );
});
