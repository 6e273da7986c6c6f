/*
 * Checks when the gate around the navigator ends touches, with fake timers and with each spring
 * replaced by a timer of `duration` ms. The tests ask the gate's capture handler directly, as a
 * touch would. Asking is not neutral: the handler also notes the touch, so an earlier question can
 * decide the answer to a later one.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Animated, Text } from 'react-native';
import { Navigation } from '@/service/Navigation';
import { ignoreSecondTap } from '@/shared/PreventDoublePress';
import { RootRouter } from './RootRouter';

// Elsewhere in the tests pages and hop-ups come and go at once.
jest.mock('./screenOptions', () => jest.requireActual('./screenOptions'));

const Sheet = () => <Text>sheet</Text>;

/** Asks as a touch does. The gate is the outermost view that may take touches before what lies in it. */
const isClosed = (pageX = 100): boolean =>
  screen.root
    .findAll(({ props }) => 'onStartShouldSetResponderCapture' in props)[0]
    ?.props.onStartShouldSetResponderCapture({ nativeEvent: { pageX, pageY: 100 } });

const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

/**
 * Far longer than any time the tests let pass, so such a spring doesn't end.
 */
const NEVER = 1e9;
let duration: number;

const open = () => act(() => Navigation.modalV2(Sheet, {}));

beforeEach(() => {
  jest.useFakeTimers();
  duration = 400;
  // `duration` is read when a spring starts; changing it leaves springs already under way as they
  // are.
  jest.spyOn(Animated, 'spring').mockImplementation(() => ({
    start: (onEnd) => void setTimeout(() => onEnd?.({ finished: true }), duration),
    stop: () => {},
    reset: () => {},
  }));
  render(<RootRouter />);
  // The gate closes as the first page mounts, so each test waits until it is open again.
  pass(600);
});

afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

test('touches end while a sheet opens and while it closes, and at no other time', () => {
  expect(isClosed()).toBe(false);
  for (const change of [open, () => act(Navigation.goBack)]) {
    change();
    expect(isClosed()).toBe(true);
    pass(300);
    expect(isClosed()).toBe(true);
    pass(200);
    expect(isClosed()).toBe(false);
  }
});

test('a sheet takes touches once it has all but arrived, but no second tap of the double tap that opened it', () => {
  duration = 530;
  open();
  // The spring has 110 ms to go, but the arrival timer of 400 ms has run out and opens the gate.
  pass(420);
  const touch = isClosed;
  expect(touch()).toBe(false);
  act(Navigation.goBack);
  pass(420);
  // This touch follows the one before `goBack` by 420 ms at the same place, so it is taken for its
  // second tap. After 90 ms more the pause is 510 ms and the touch goes through.
  expect(isClosed()).toBe(true);
  pass(90);
  expect(isClosed()).toBe(false);
});

// The first touch is at 100. A second at 110 still counts as the same place, one at 150 doesn't,
// and a pause of 520 ms is too long for a double tap.
test.each([
  ['a slow double tap', 480, 110, true],
  ['a brisk press', 520, 100, false],
  ['a press elsewhere', 200, 150, false],
])('after a tap has moved something, %s is ignored: %s ms, at %s, %j', (_, pause, place, isIgnored) => {
  isClosed(100);
  pass(100);
  ignoreSecondTap();
  pass(pause - 100);
  expect(isClosed(place)).toBe(isIgnored);
  // Just one touch is dropped; the next goes through at once.
  expect(isClosed(place)).toBe(false);
});

test('a sheet that is gone before it has opened keeps no touches back', () => {
  duration = NEVER;
  open();
  pass(100);
  duration = 400;
  act(() => Navigation.resetRoute('About'));
  pass(500);
  // Unmounting clears the sheet's arrival timer, so its key leaves the gate through the `end` call
  // in the cleanup of `useTransition`.
  expect(isClosed()).toBe(false);
});
