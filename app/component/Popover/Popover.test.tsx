/*
 * Checks when the bubbles appear, vanish and report their end, and where they are placed. Fake
 * timers stand in for the clock, so each test moves time on with pass and then looks at the screen
 * and at the shared callback.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet, View } from 'react-native';
import { placeBeside } from './placeBeside';
import { Popover } from './Popover';
import { PopoverV2 } from './PopoverV2';
import { PopoverView } from './PopoverView';

const callback = jest.fn();

/**
 * Wrapped in act so that state changes made by the timers are rendered before the next check.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));
const isShown = () => screen.queryByText('None remaining') !== null;

/** Longer than the entrance, shorter than any bubble's time. */
const ENTRANCE = 500;

beforeEach(() => {
  jest.useFakeTimers();
  // The mock is shared by the tests, so calls left over from one would spoil the counts of the
  // next.
  callback.mockClear();
});

afterEach(() => jest.useRealTimers());

test('a bubble goes after its time and reports it once', () => {
  render(<Popover content="None remaining" duration={1} callback={callback} />);
  pass(990);
  expect([isShown(), callback.mock.calls.length]).toEqual([true, 0]);
  // The clock now stands at 1490 ms, past the duration of 1, which is in seconds.
  pass(ENTRANCE);
  expect([isShown(), callback.mock.calls.length]).toEqual([false, 1]);
  screen.unmount();
  pass(2000);
  expect(callback).toHaveBeenCalledTimes(1);
});

test.each([
  ['during its entrance', 10],
  ['before its time', 2000],
])('a bubble removed %s reports it at once', (_, ms) => {
  render(<Popover content="None remaining" callback={callback} />);
  pass(ms);
  expect(callback).not.toHaveBeenCalled();
  screen.unmount();
  expect(callback).toHaveBeenCalledTimes(1);
  // Long enough for a timer left running after the removal to show up as a second call.
  pass(5000);
  expect(callback).toHaveBeenCalledTimes(1);
});

test('a tap hides the banner; its time still runs out', () => {
  render(<PopoverView content="None remaining" callback={callback} />);
  pass(ENTRANCE);
  fireEvent.press(screen.getByText('None remaining'));
  // No time passes between the tap and this check, so the banner must hide without waiting for its
  // timer.
  expect([isShown(), callback.mock.calls.length]).toEqual([false, 0]);
  pass(3000);
  expect(callback).toHaveBeenCalledTimes(1);
});

const anchor = { x: 100, y: 0, width: 80, height: 40 };
const note = (visible: boolean, text = 'None remaining', layout: typeof anchor | undefined = anchor) => (
  <PopoverV2 visible={visible} layout={layout} onChange={callback}>
    {text}
  </PopoverV2>
);

test('each change of visibility restarts the timer', () => {
  render(note(true));
  pass(2000);
  screen.rerender(note(false));
  expect(isShown()).toBe(false);
  screen.rerender(note(true));
  // 4900 ms have passed since the first showing but only 2900 since the second, so a timer that
  // wasn't restarted would have ended already.
  pass(2900);
  expect([isShown(), callback.mock.calls]).toEqual([true, []]);
  pass(200);
  // The one call comes from the timer; hiding the bubble through its prop made none.
  expect([isShown(), callback.mock.calls]).toEqual([false, [[false]]]);
});

test.each([
  ['without a text', <PopoverV2 key="" visible layout={anchor} />],
  [
    'without an anchor',
    <PopoverV2 key="" visible>
      None remaining
    </PopoverV2>,
  ],
])('%s nothing is rendered', (_, bubble) => {
  render(bubble);
  expect(screen.toJSON()).toBeNull();
});

test('a bubble is seen once it knows its size', () => {
  render(note(true));
  const bubble = screen.UNSAFE_getAllByType(View).find(({ props }) => props.onLayout);
  const bubbleStyle = () => StyleSheet.flatten(bubble?.props.style);
  expect(bubbleStyle()).toMatchObject({ opacity: 0 });
  // The test renderer measures nothing, so the size has to be supplied by hand.
  fireEvent(screen.getByText('None remaining'), 'layout', {
    nativeEvent: { layout: { width: 60, height: 20 } },
  });
  // The bubble is centred on its anchor: 100 + 80 / 2 - 60 / 2 = 110.
  expect(bubbleStyle()).toMatchObject({ left: 110 });
  expect(bubbleStyle()).not.toHaveProperty('opacity');
});

test.each([
  ['top', { left: 110, top: -36 }],
  ['bottom', { left: 110, top: 66 }],
  ['left', { left: 24, top: 20 }],
  ['right', { left: 196, top: 20 }],
] as const)('a bubble at the %s', (side, place) => {
  // The last argument is the gap: at the bottom 10 + 40 + 16 = 66, at the right 100 + 80 + 16 =
  // 196, at the left 100 - 60 - 16 = 24.
  expect(placeBeside({ ...anchor, y: 10 }, side, { width: 60, height: 20 }, 16)).toEqual(place);
});
