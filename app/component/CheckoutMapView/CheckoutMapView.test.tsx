/*
 * Checks that two quick taps count once, that the map of a marketplace order takes none, and that
 * the loading sign goes after a pause.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { CheckoutMapView } from './CheckoutMapView';

beforeEach(() => {
  jest.useFakeTimers();
});
afterEach(() => jest.useRealTimers());

test.each([
  [false, 1],
  [true, 0],
])('of a marketplace order: %s, takes %d of two quick taps, also while it loads', (isMPOrder, taps) => {
  const onPress = jest.fn();
  render(
    <CheckoutMapView
      isMPOrder={isMPOrder}
      currentCoordinate={{ latitude: 0, longitude: 0 }}
      onPress={onPress}
    />,
  );
  fireEvent.press(screen.getByText('Loading'));
  fireEvent.press(screen.getByText('Loading'));
  expect(onPress).toHaveBeenCalledTimes(taps);

  // The checks at 249 ms and 254 ms enclose the component's RENDER_TIME of 250.
  act(() => jest.advanceTimersByTime(249));
  expect(screen.getByText('Loading')).toBeOnTheScreen();
  act(() => jest.advanceTimersByTime(5));
  expect(screen.queryByText('Loading')).toBeNull();
});
