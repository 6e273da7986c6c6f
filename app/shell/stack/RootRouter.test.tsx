/*
 * Mounts the real router and drives it through `Navigation`, then looks at the route names, the
 * test ID of the root view and the handlers that were called. Time matters in the tests of double
 * taps: they set the pause between presses by hand instead of waiting. Note that `modalV2` opens
 * the route `Modal`, while `modalV3` opens `ModalV2`.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { Navigation } from '@/service/Navigation';
import type { ModalOptions } from '@/service/navigation/ModalOptions';
import { PreventDoublePress } from '@/shared/PreventDoublePress';
import { press, tapAgain } from '@test/press';
import { RootRouter } from './RootRouter';

/**
 * Calls the two handlers that `ModalContainer` supplies, one from each text.
 */
const Sheet = ({ onDismiss, onClose }: { onDismiss: () => void; onClose: () => void }) => (
  <>
    <Text onPress={onDismiss}>dismiss</Text>
    <Text onPress={onClose}>close</Text>
  </>
);

const names = () => Navigation.routes.map((route) => route.name);
/**
 * Each step has an `act` of its own, so its updates are rendered before the next step starts.
 */
const go = (...steps: (() => void)[]) => steps.forEach((step) => act(step));

test('announces the navigator, and names the page on top for test automation', () => {
  // Returns the flag as it is when the event arrives, which proves that it is set before listeners
  // are told.
  const onReady = jest.fn(() => Navigation.hasReady);
  DeviceEvents.addListener('NAVIGATION_HAS_READY', onReady);
  render(<RootRouter />);
  expect(onReady).toHaveReturnedWith(true);

  // Collects the root's test ID after each step, since `nameOnTop` is read anew at every change of
  // the navigation state.
  const idsAfter = (...steps: (() => void)[]) =>
    steps.map((step) => {
      go(step);
      return String(screen.root.props.testID);
    });
  // A `pageTestID` among the props goes before one among the options, so FEES_HOPUP beats OTHER.
  // `TransparentModal` is not one of the two routes with names of their own and shows its route
  // name.
  expect([
    String(screen.root.props.testID),
    ...idsAfter(
      () => Navigation.switch('About'),
      () => Navigation.modalV2(Sheet, {}),
      () => Navigation.modalV2(Sheet, { pageTestID: 'FEES_HOPUP' }, { pageTestID: 'OTHER' }),
      () => Navigation.modalV3(Sheet, {}, { pageTestID: 'AGE_HOPUP' }),
      () => Navigation.modal(Sheet, { transparent: true }),
    ),
  ]).toEqual([
    'Root-Router-Welcome',
    'Root-Router-About',
    'Root-Router-UNKNOWN HOPUP',
    'Root-Router-FEES_HOPUP',
    'Root-Router-AGE_HOPUP',
    'Root-Router-TransparentModal',
  ]);
});

// Each row gives the options, the text to press and the routes left afterwards. The handler is
// called in every row, whether or not the hop-up closes.
test.each<[string, ModalOptions, string, string[]]>([
  ['a dismissal closes it', {}, 'dismiss', ['Welcome']],
  ['a dismissal leaves it to its opener', { ignoreGoBack: true }, 'dismiss', ['Welcome', 'Modal']],
  ['a close is only reported', {}, 'close', ['Welcome', 'Modal']],
])('a hop-up: %s', (_, options, press, after) => {
  render(<RootRouter />);
  const heard: string[] = [];
  const listeners = { onDismiss: () => heard.push('dismiss'), onClose: () => heard.push('close') };
  go(() => Navigation.modalV2(Sheet, {}, { ...options, ...listeners }));
  fireEvent.press(screen.getByText(press));
  expect([heard, names()]).toEqual([[press], after]);
});

test('a tap on the backdrop dismisses a hop-up once, above and below it, unless that is forbidden', () => {
  render(<RootRouter />);
  // With the clock frozen, the pause between two presses is just what `tapBackdrop` takes off
  // `lastPressTime`.
  const now = jest.spyOn(Date, 'now').mockReturnValue(Date.now());
  const onDismiss = jest.fn();
  const openDialog = (options?: ModalOptions) =>
    go(() => Navigation.modalV3(Sheet, {}, { centered: true, onDismiss, ...options }));
  // Backdrops are counted in the order they are rendered: 0 is the one above the first dialog, -1
  // the one below the last.
  const tapBackdrop = (index: number, ...pauses: number[]) =>
    pauses.forEach((pause) => {
      PreventDoublePress.lastPressTime -= pause;
      const touchAreas = screen.UNSAFE_getAllByProps({ accessible: false });
      const backdrop = touchAreas.filter(({ props }) => props.onPress).at(index);
      act(() => void backdrop?.props.onPress());
    });

  openDialog({ disabledModalGoBack: true });
  // After 600 ms this counts as a press of its own, so it is the option that stops it and not the
  // double-press guard.
  tapBackdrop(0, 600);
  expect(onDismiss).not.toHaveBeenCalled();
  openDialog();
  openDialog();
  // The first tap closes the upper of the two new dialogs. The second follows after 100 ms and
  // would dismiss the dialog below, but is dropped, so two of the three dialogs stay.
  tapBackdrop(-1, 600, 100);
  expect([onDismiss.mock.calls.length, names()]).toEqual([1, ['Welcome', 'ModalV2', 'ModalV2']]);
  now.mockRestore();
});

test('a hop-up that has grown or shrunk ignores the second tap of a double tap: its buttons have moved', () => {
  render(<RootRouter />);
  const onChoose = jest.fn();
  const Choices = () => <Text onPress={onChoose}>choose</Text>;
  go(() => Navigation.modalV2(Choices, {}));
  press('choose');
  tapAgain('choose');
  const backdrop = screen.UNSAFE_getAllByProps({ accessible: false }).find(({ props }) => props.onPress);
  fireEvent(backdrop!, 'layout', { nativeEvent: { layout: { height: 120 } } });
  tapAgain('choose');
  // The first press and the quick second one both count, as nothing had moved between them. The
  // third comes after the backdrop's layout event and is ignored.
  expect(onChoose).toHaveBeenCalledTimes(2);
});

test('declares every page', () => {
  render(<RootRouter />);
  const pages = Navigation.rootNavigator?.getRootState()?.routeNames ?? [];
  // Must be changed along with the number of routes. The set has the same size, so no name occurs
  // twice.
  expect([pages.length, new Set(pages).size]).toEqual([130, 130]);
});
