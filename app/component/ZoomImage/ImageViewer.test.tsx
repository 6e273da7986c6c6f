/*
 * Drives the viewer with made-up touches under fake timers, then compares the zooms, overflows and
 * positions it reported. The render helper plays the parent that controls the zoom and returns a
 * sender for single events, from which the drag helper builds whole one-finger gestures. The last
 * test calls the panning function alone.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ImageViewer } from './ImageViewer';
import { panSideways } from './panSideways';
import type { ImageViewerProps } from './zoomSettings';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * PanResponder adds up the differences between a finger's current and previous place, so an event
 * must carry both.
 */
type Finger = readonly [x: number, xBefore: number];

/** A touch event as the toolkit sends it, with its record of all fingers. */
function touchEvent(...fingers: Finger[]) {
  const time = Date.now();
  const touches = fingers.map(([pageX]) => ({ pageX, pageY: 0, locationX: pageX, locationY: 0 }));
  return {
    nativeEvent: { ...touches[0], touches, changedTouches: touches.slice(0, 1) },
    touchHistory: {
      numberActiveTouches: fingers.length,
      indexOfSingleActiveTouch: 0,
      mostRecentTimeStamp: time,
      touchBank: fingers.map(([x, xBefore]) => ({
        touchActive: true,
        startPageX: xBefore,
        startPageY: 0,
        startTimeStamp: time,
        currentPageX: x,
        currentPageY: 0,
        currentTimeStamp: time,
        previousPageX: xBefore,
        previousPageY: 0,
        previousTimeStamp: time,
      })),
    },
  };
}

function showImage(props: Partial<ImageViewerProps> = {}) {
  const reported = { scales: [] as number[], overflows: [] as number[], places: [] as number[][] };
  const viewer = (currentScale: number) => (
    <ImageViewer
      innerTestID="image"
      cropWidth={375}
      cropHeight={200}
      currentScale={currentScale}
      changeScale={(scale) => {
        reported.scales.push(scale);
        // Passes the new zoom straight back; with the old one, componentDidUpdate would animate
        // the image back.
        screen.rerender(viewer(scale));
      }}
      horizontalOuterRangeOffset={(offset) => reported.overflows.push(offset)}
      onMove={({ positionX, positionY, scale }) => reported.places.push([positionX, positionY, scale])}
      {...props}
    />
  );
  render(viewer(1));

  const send = (name: string, ...fingers: Finger[]) => {
    // PanResponder skips a move whose time stamp equals that of the last one it handled, so the
    // clock must advance between events.
    act(() => jest.advanceTimersByTime(20));
    fireEvent(screen.getByTestId('image'), name, touchEvent(...fingers));
  };
  return { reported, send };
}

function drag(send: (name: string, ...fingers: Finger[]) => void, ...places: number[]) {
  // The slice shifts the index by one, so places[step] is the place before x: 200, 170, 120 gives
  // [170, 200] and [120, 170].
  const steps = places.slice(1).map((x, step): Finger => [x, places[step] ?? x]);
  const [start = 0] = places;
  send('responderGrant', [start, start]);
  steps.forEach((finger) => send('responderMove', finger));
  send('responderRelease', steps.at(-1) ?? [start, start]);
}

test('a double tap zooms in with the top edge in place, the next one out', () => {
  const { reported, send } = showImage();
  const doubleTap = () => {
    drag(send, 100);
    drag(send, 100);
    act(() => jest.advanceTimersByTime(1000));
  };

  // The second touch starts 40 ms after the first, within the default 500. The expected y is 200 /
  // 2 * (1.5 - 1) = 50.
  doubleTap();
  expect(reported.scales).toEqual([1.5]);
  expect(reported.places.at(-1)).toEqual([0, 50, 1.5]);

  doubleTap();
  expect(reported.scales).toEqual([1.5, 1]);
  expect(reported.places.at(-1)).toEqual([0, 0, 1]);
});

test('a pinch goes beyond the highest zoom until it ends', () => {
  const { reported, send } = showImage();
  send('responderGrant', [100, 100], [200, 200]);
  // This move only records the distance of 100. The next makes it 300, and the 200 units more add
  // a zoom of 1.
  send('responderMove', [100, 100], [200, 200]);
  send('responderMove', [0, 100], [300, 200]);
  send('responderRelease', [0, 0]);
  expect(reported.scales).toEqual([2, 1.5]);
});

test('a drag over an image that is not zoomed only overflows', () => {
  const { reported, send } = showImage({ maxOverflow: 50 });
  // The steps are -30, -50 and 10: the sum of -80 is cut to -50, and the last step brings it back
  // to -40.
  drag(send, 200, 170, 120, 130);
  expect(reported.overflows).toEqual([-30, -50, -40]);
  expect(reported.places.at(-1)).toEqual([0, 0, 1]);
});

test('a finger held still is a long press and nothing else', () => {
  const onLongPress = jest.fn();
  const responderRelease = jest.fn();
  const { send } = showImage({ onLongPress, responderRelease });
  send('responderGrant', [100, 100]);
  act(() => jest.advanceTimersByTime(900));
  send('responderRelease', [100, 100]);
  expect(onLongPress).toHaveBeenCalledTimes(1);
  expect(responderRelease).not.toHaveBeenCalled();
});

test('a zoomed image moves up to its edge, overflows there, and comes back only when that is paid back', () => {
  // The limit is that of an image 375 wide at zoom 1.5: (562.5 - 375) / 2 / 1.5 = 62.5.
  const zoomed = { scale: 1.5, limit: 62.5, maxOverflow: 300 };
  let position = { x: 0, overflow: 0 };
  const places = [-90, -90, -30, 10, 30, 15].map((step) => {
    position = panSideways(position, step, zoomed);
    return [position.x, Math.round(position.overflow)];
  });
  // The second step is stopped at the edge and leaves an overflow of -1e-10, which rounds to -0;
  // toEqual tells that from 0. The fifth step of 30 pays back 20 and moves the image by the other
  // 10 / 1.5.
  expect(places).toEqual([
    [-60, 0],
    [-62.5, -0],
    [-62.5, -30],
    [-62.5, -20],
    [expect.closeTo(-62.5 + 10 / 1.5), 0],
    [expect.closeTo(-62.5 + 25 / 1.5), 0],
  ]);
});
