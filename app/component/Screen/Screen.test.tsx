/*
 * Checks the test IDs of a page and its back button, the cases without a button, and that two
 * quick presses act once. The first two groups render Screen outside a navigator; the last test
 * mounts the whole router.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Navigation } from '@/service/Navigation';
import { RootRouter } from '@/shell/stack/RootRouter';
import { Screen, type ScreenProps } from './Screen';

/**
 * Passed as initial metrics, these let SafeAreaProvider render its children at once instead of
 * waiting for a native measurement.
 */
const metrics = {
  frame: { x: 0, y: 0, width: 375, height: 812 },
  insets: { top: 44, left: 0, right: 0, bottom: 34 },
};

const renderScreen = (props: ScreenProps) =>
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      <Screen {...props} />
    </SafeAreaProvider>,
  );

test.each<[ScreenProps, page: string, button: string]>([
  [{}, 'UNNAMED_PAGE', 'back_button'],
  [{ pageTestID: 'CHECKOUT_PAGE' }, 'CHECKOUT_PAGE', 'back_button_on_checkout_page'],
])('%j marks the page "%s" and its button "%s"', (props, page, button) => {
  // The pageTestID inside leftIconConfig must lose to the page's own, even where that is
  // undefined, as in the first row.
  const onPress = jest.fn();
  renderScreen({ ...props, leftIconConfig: { alwaysShow: true, onPress, pageTestID: 'IGNORED' } });
  fireEvent.press(screen.getByTestId(button));
  fireEvent.press(screen.getByTestId(button));

  expect(screen.getByTestId(page)).toBeOnTheScreen();
  expect(onPress).toHaveBeenCalledTimes(1);
});

test.each<[string, ScreenProps]>([
  ['without a page to go back to', {}],
  ['when hidden', { hideBackIcon: true, leftIconConfig: { alwaysShow: true } }],
])('there is no back button %s', (_, props) => {
  // There is no navigation context here, so the button finds no page to go back to.
  renderScreen(props);
  expect(screen.queryByTestId('back_button')).toBeNull();
});

test('the back button leads to the page below, once', () => {
  const sample = { pageTestID: 'SAMPLE_PAGE' };
  render(<RootRouter />);
  act(() => Navigation.push('Login'));
  act(() => Navigation.modalV2(Screen, sample, { fullScreen: true }));
  const back = screen.getByTestId('back_button_on_sample_page');
  fireEvent.press(back);
  fireEvent.press(back);

  // A second press that got through would have closed Login as well.
  expect(Navigation.currentRoute?.name).toBe('Login');
});
