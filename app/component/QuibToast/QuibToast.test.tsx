/*
 * Drives the toast through `Navigation` while fake timers move both the animations and the waits.
 * Each test starts with a freshly rendered toast whose ref is stored in `Navigation.quibToast`,
 * which lets `show` and `hide` reach it. Its presence is read from the bubble's test id, and
 * `callback` counts the exits. The times add up the entrance spring, the delay and an exit of 300
 * ms, so they have to change along with those values.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Navigation } from '@/service/Navigation';
import type { QuibToastOptions } from '@/service/navigation/overlays';
import { QuibToast } from './QuibToast';

const callback = jest.fn();

const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));
const show = (options: QuibToastOptions) => act(() => Navigation.quibMessage(options));
const hide = (...values: [delay?: number, duration?: number]) =>
  act(() => Navigation.quibMessageHide(...values));
const press = (id: string) => fireEvent.press(screen.getByTestId(id));
const isShown = () => screen.queryByTestId('error message') !== null;

/** Lets the spring of the entrance come to rest. */
const enter = () => pass(1500);
/**
 * The usual exit takes 300 ms; the 40 more leave room for the last frames.
 */
const FADE = 340;

beforeEach(() => {
  jest.useFakeTimers();
  callback.mockClear();
  render(<QuibToast ref={(toast) => void (Navigation.quibToast = toast)} />);
});

afterEach(() => jest.useRealTimers());

/** What each kind of toast does when it is left alone, hidden by the app, tapped, and closed by its button. */
test.each<[QuibToastOptions, alone: boolean, hidden: boolean, tapped: boolean, closed: boolean]>([
  [{ type: 'FADEOUT' }, false, true, true, true],
  [{ type: 'FADEOUT', delay: 3000 }, true, false, false, true],
  [{ type: 'NORMAL' }, true, false, false, true],
  [{}, true, false, false, true],
  [{ type: 'SUCCESS' }, true, false, false, true],
  [{ type: 'NORMAL', delay: 0 }, false, true, true, true],
  [{ type: 'SUCCESS', delay: 0 }, false, false, false, true],
])('%j leaves when left alone: %s, hidden: %s, tapped: %s, closed: %s', (options, ...leaves) => {
  const steps = [() => pass(4500), () => hide(), () => press('error message'), () => press('close_button')];
  // All four steps run on the same mounted toast, so each pass has to end with nothing shown.
  // Otherwise the next `show` would replace a message instead of starting an entrance.
  const left = steps.map((step) => {
    callback.mockClear();
    show({ text: 'Only 2 left', ...options, callback });
    enter();
    step();
    pass(FADE);
    const hasLeft = !isShown();
    expect(callback).toHaveBeenCalledTimes(hasLeft ? 1 : 0);
    // A toast that survived its step is closed by the button, which ignores the delay. The
    // callback of this exit is wiped by `mockClear` in the next pass.
    if (!hasLeft) {
      press('close_button');
      pass(FADE);
    }
    return hasLeft;
  });
  expect(left).toEqual(leaves);
});

test('a tap gives a fading toast its whole time again', () => {
  show({ text: 'Only 2 left', type: 'FADEOUT', delay: 3000 });
  enter();
  press('error message');
  // The tap restarts the wait of 3000 ms, and the fade adds 300. At 3200 the toast is still
  // fading; at 3540 it is gone.
  pass(3200);
  expect(isShown()).toBe(true);
  pass(FADE);
  expect(isShown()).toBe(false);
});

test('a later message takes over text and callback, not the time', () => {
  const first = jest.fn();
  show({ text: 'Code added', type: 'SUCCESS', callback: first });
  pass(3000);
  show({ text: 'Welcome back', type: 'SUCCESS', delay: 9000, callback });
  expect(screen.queryByText('Code added')).toBeNull();
  // 5500 ms have passed since the first message: enough for the spring, its 3000 ms and the exit,
  // but far less than the 9000 asked for by the second.
  pass(2500);
  expect([isShown(), first.mock.calls.length, callback.mock.calls.length]).toEqual([false, 0, 1]);
});

test.each([
  ['waits to fade', 2000],
  ['fades', 3150],
])('a fading message over one that %s stays until somebody closes it', (_, ms) => {
  show({ text: 'Only 2 left', type: 'FADEOUT', delay: 3000 });
  enter();
  press('error message');
  pass(ms);
  show({ text: 'Sold out', type: 'FADEOUT', callback });
  pass(60_000);
  expect([isShown(), callback.mock.calls.length]).toEqual([true, 0]);
  // An undefined delay falls back to that of the toast, here 0, and the duration of 0 skips the
  // fade.
  hide(undefined, 0);
  pass(20);
  expect([isShown(), callback.mock.calls.length]).toEqual([false, 1]);
});

test('with a listener for taps, a tap anywhere closes it', () => {
  const viewClick = jest.fn();
  show({ text: 'Only 2 left', type: 'FADEOUT', viewClick });
  enter();
  // The full-screen layer is rendered before the bubble, so it is the first element found with an
  // `onPress`.
  const [layer] = screen.UNSAFE_root.findAll(({ props }) => !!props.onPress);
  if (layer) fireEvent.press(layer);
  pass(FADE);
  expect([isShown(), viewClick.mock.calls.length]).toEqual([false, 1]);
});

test('a screen reader hears the message alone', () => {
  show({ text: [{ text: 'Only ' }, { text: '2 left', type: 'bold' }], type: 'SUCCESS' });
  expect(screen.getByTestId('text')).toHaveAccessibleName('Only 2 left');
});
