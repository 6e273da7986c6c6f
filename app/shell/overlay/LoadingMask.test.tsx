/*
 * Tests the loading mask together with real navigation, on fake timers. One part checks when the
 * mask disappears after a hide, depending on the moment in the spinner's cycle; the other checks
 * which page changes wait for the mask, in what order they then run and what cancels them. The
 * navigator and the mask are attached to the shared Navigation object through refs, as the helpers
 * below act only on that object.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native';
import { pressBackButton } from '@/platform/native/hardwareBackButton.web';
import { Navigation } from '@/service/Navigation';
import type { Navigator } from '@/service/navigation/rootStack';
import { MainStack } from '../stack/MainStack';
import { LoadingMask } from './LoadingMask';

const Page = () => null;

const names = () => Navigation.routes.map((route) => route.name);
const isShown = () => screen.queryByTestId('loading symbol') !== null;

/** Runs each step, then lets the given time pass. */
const play = (...steps: [step: () => void, ms: number][]) =>
  steps.forEach(([step, ms]) => {
    // The step and the time have separate act calls, so the step's updates are rendered before any
    // timer advances.
    act(step);
    act(() => jest.advanceTimersByTime(ms));
  });

const show = () => Navigation.showLoading();
const showAtOnce = () => Navigation.showLoadingImmediately();
const hide = () => Navigation.hideLoading();
const wait = () => {};

beforeEach(() => {
  jest.useFakeTimers();
  render(
    <>
      <NavigationContainer ref={(navigator: Navigator | null) => void (Navigation.rootNavigator = navigator)}>
        <MainStack.Navigator>
          <MainStack.Screen name="HomePage" component={Page} />
          <MainStack.Screen name="Login" component={Page} />
          <MainStack.Screen name="Checkout" component={Page} />
        </MainStack.Navigator>
      </NavigationContainer>
      <LoadingMask ref={(mask) => void (Navigation.mask = mask)} />
    </>,
  );
});

afterEach(() => {
  // Navigation outlives a test, so a flag left on would affect the next one.
  Navigation.isForceUpgrade = false;
  jest.useRealTimers();
});

// Frames last 16 ms, so each case is checked shortly before and after its end.
test.each<[string, [() => void, number][], number]>([
  ['before the spinner starts', [[show, 1900]], 0],
  ['below half a cycle', [[showAtOnce, 360]], 540],
  ['shortly before half a cycle', [[showAtOnce, 800]], 400],
  ['beyond half a cycle', [[showAtOnce, 1440]], 360 + 900],
  ['while the spinner rests between cycles', [[showAtOnce, 2500]], 0],
  ['in the second cycle', [[showAtOnce, 4160]], 540],
  [
    'after a show that changed nothing',
    [
      [showAtOnce, 200],
      [show, 160],
    ],
    540,
  ],
  [
    'again while it ends',
    [
      [showAtOnce, 360],
      [hide, 180],
    ],
    400,
  ],
  [
    'again while it only fades',
    [
      [showAtOnce, 800],
      [hide, 150],
    ],
    400,
  ],
  [
    'after it was shown again while it ended',
    [
      [showAtOnce, 360],
      [hide, 180],
      [show, 1000],
    ],
    400,
  ],
  [
    'after the cycle went on',
    [
      [showAtOnce, 360],
      [hide, 180],
      [showAtOnce, 1800],
    ],
    0,
  ],
])('a hide %s ends the mask in time', (_, before, duration) => {
  // In the case of a show that changed nothing, 200 + 160 = 360 ms have passed since the first
  // show. It expects the same 540 ms as a single show of 360 ms, so the second show restarts
  // nothing.
  play(...before);
  expect(isShown()).toBe(true);
  // For a duration of 540 the mask must still be there 480 ms after the hide and be gone at 600.
  // For 0, no time passes and it must be gone at once.
  play([hide, Math.max(0, duration - 60)]);
  expect(isShown()).toBe(duration > 0);
  play([wait, 120]);
  expect([isShown(), Navigation.hasMask]).toEqual([false, false]);
});

test.each([
  [show, 1900, 0],
  [show, 2100, 1],
  [showAtOnce, 100, 1],
])('the spinner shows with its first cycle (%#)', (begin, ms, spinners) => {
  play([begin, ms]);
  // The element is found in every case, so the mask is up even when the spinner is not. After a
  // plain show the spinner appears between 1,900 and 2,100 ms; after an immediate one it is there
  // within 100.
  expect(screen.getByTestId('loading symbol').children).toHaveLength(spinners);
});

test('a wait that begins while the mask of the last one fades is a wait too', () => {
  play([showAtOnce, 360], [hide, 180]);
  // The fade is still running here, 180 ms into the 540 that the table above expects, yet it no
  // longer counts as a wait.
  expect(Navigation.mask?.isWaiting).toBe(false);
  play([show, 10]);
  expect(Navigation.mask?.isWaiting).toBe(true);
});

test('switches wait while the spinner moves, and the newest runs first', () => {
  play([showAtOnce, 360], [() => Navigation.switch('Login'), 0], [() => Navigation.replace('Checkout'), 0]);
  expect(names()).toEqual(['HomePage']);
  play([hide, 1000]);
  // Checkout first replaces HomePage, then Login opens above it. In the order of the calls,
  // Checkout would have replaced Login and left HomePage below.
  expect(names()).toEqual(['Checkout', 'Login']);
});

test('switches go on at once while the spinner rests, and others always do', () => {
  play([show, 1900], [() => Navigation.switch('Login'), 1000]);
  // At 1,900 ms the spinner has not started, so the switch goes through although the mask is up.
  expect(names()).toEqual(['HomePage', 'Login']);
  expect(Navigation.hasMask).toBe(true);
  play([() => Navigation.switchWithoutWaiting('Checkout'), 0], [() => Navigation.goBack(), 0]);
  // Checkout was opened and closed again under the mask. Had either call waited, the other would
  // have left a different stack.
  expect(names()).toEqual(['HomePage', 'Login']);
});

test('a reset to the tabs is over at once, and closes nothing that has opened since', () => {
  const reset = () => Navigation.switchToHomepage({ isResetRoute: true });
  play([showAtOnce, 360], [reset, 0], [() => Navigation.push('Login'), 0], [hide, 1000]);
  // A reset that waited for the mask would have run after the push and removed Login.
  expect(names()).toEqual(['HomePage', 'Login']);
});

/** As the navigator does: it goes back when no page has used the press. */
const pressBack = () => {
  if (!pressBackButton()) Navigation.goBack();
};

const next = () => Navigation.switch('Checkout');
/**
 * The third argument names the page from which the stack is replaced: HomePage and Login both give
 * way to Checkout.
 */
const result = () => Navigation.replace('Checkout', {}, 'HomePage');

test.each<[string, () => void, () => void, string[]]>([
  ['no page follows who has left with the back button', next, pressBack, ['HomePage']],
  ['one that closes the whole flow does', result, pressBack, ['Checkout']],
  [
    'a press that closes nothing is none',
    next,
    () => void pressBackButton(),
    ['HomePage', 'Login', 'Checkout'],
  ],
  ['a page that closes itself leads on', next, () => Navigation.goBack(), ['HomePage', 'Checkout']],
])('while a page waits for the mask to go: %s', (_, open, step, expected) => {
  // Login is on top when the next page is requested. In the first case the back press closes Login
  // and drops the waiting switch, which leaves HomePage; in the last one Login closes without a
  // press, so Checkout still follows.
  play([() => Navigation.push('Login'), 0], [showAtOnce, 360], [open, 0], [step, 0], [hide, 1000]);
  expect(names()).toEqual(expected);
});

test('a forced upgrade drops what still waits', () => {
  play([showAtOnce, 360], [() => Navigation.switch('Login'), 0]);
  // Set after the switch was queued, so the test shows that the flag is looked at when the mask
  // goes, not only when the switch is requested.
  Navigation.isForceUpgrade = true;
  play([hide, 1000]);
  expect([isShown(), names()]).toEqual([false, ['HomePage']]);
});
