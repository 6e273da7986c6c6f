/*
 * Checks how long a toast stays, sending messages through Navigation as the app's code does. Fake
 * timers drive both the closing delay and the fades, so an expected time is the sum of fade-in,
 * duration and fade-out.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Navigation } from '@/service/Navigation';
import { Toast } from './Toast';
import { DURATION, ToastType } from './ToastType';

/**
 * Equals the toast's default fade-in and fade-out durations.
 */
const FADE = 300;
/** Animations end with a frame. */
const FRAME = 20;

const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));
/**
 * Finds the message by the test ID it gets when it brings none of its own, and gives null when no
 * toast is rendered.
 */
const shown = () => screen.queryByTestId('unknown_toast_message')?.props.children ?? null;

const say = (...values: Parameters<typeof Navigation.message>) => act(() => Navigation.message(...values));

/** The toast stays for this time from now on, and not longer. */
function expectToStay(text: string, ms: number) {
  // Looks 60 ms before the expected end and again 40 ms after it, which leaves room for animations
  // that end on a frame.
  pass(ms - 3 * FRAME);
  expect(shown()).toBe(text);
  pass(5 * FRAME);
  expect(shown()).toBeNull();
}

beforeEach(() => {
  // Fake timers must be in place before any message starts an animation or a timeout.
  jest.useFakeTimers();
  render(<Toast ref={(toast) => void (Navigation.toast = toast)} />);
});

afterEach(() => jest.useRealTimers());

test.each([
  ['its usual time', undefined, 2000],
  ['its own time', 1000, 1000],
])('a message stays for %s', (_, duration, ms) => {
  const callback = jest.fn();
  say('Saved', undefined, duration, undefined, callback);
  expectToStay('Saved', FADE + ms + FADE);
  expect(callback).toHaveBeenCalledTimes(1);
});

// The times fall into the three phases of the first toast: its fade-in ends at 300, its fade-out
// starts at 2300 and would end at 2600.
test.each([
  ['while it fades in', 100],
  ['while it is shown', 2000],
  ['while it fades out', 2450],
])('another message %s starts its own time, and the first callback never runs', (_, ms) => {
  const callbacks = [jest.fn(), jest.fn()];
  say('Saved', ToastType.SUCCESS, 2000, undefined, callbacks[0]);
  pass(ms);
  say('Removed', ToastType.ERROR, 1000, undefined, callbacks[1]);
  expectToStay('Removed', FADE + 1000 + FADE);
  expect(callbacks.map(({ mock }) => mock.calls.length)).toEqual([0, 1]);
});

test('a message without a time stays until it is closed', () => {
  const ask = (toast: { close(delay?: number): void } | null) => act(() => toast?.close(0));
  const toast = screen.UNSAFE_getByType(Toast).instance as Toast;
  say('Offline', ToastType.NORMAL, DURATION.FOREVER);
  pass(60_000);
  ask(toast);
  // 250 is the default delay, which close uses when its delay equals DURATION.FOREVER. The
  // fade-out follows it.
  expectToStay('Offline', 250 + FADE);

  // Closing when nothing is shown does nothing, so it can't shorten the next message.
  ask(toast);
  say('Online');
  expectToStay('Online', FADE + 2000 + FADE);
});
