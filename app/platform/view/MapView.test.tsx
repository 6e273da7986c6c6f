import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet, View } from 'react-native';
import { MapPin, MapView } from './MapView';

const place = { latitude: 40.745, longitude: -74.03 };

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('reports its loading once, and shows its centre in the middle of what the inset leaves', () => {
  const heard: string[] = [];
  const report = (what: string) => () => heard.push(what);
  const box = { width: 300, height: 200 };
  render(
    <MapView center={place} zoom={12} topInset={28} onLoaded={report('loaded')}>
      <MapPin id="pin" coordinate={place} image="" onPress={report('pin')} />
    </MapView>,
  );
  fireEvent(screen.root, 'layout', { nativeEvent: { layout: box } });
  act(() => jest.advanceTimersByTime(1000));
  fireEvent.press(screen.getByTestId('pin'));

  expect(heard).toEqual(['loaded', 'pin']);
  const spots = screen.UNSAFE_getAllByType(View).map(({ props }) => StyleSheet.flatten(props.style));
  expect(spots).toContainEqual(expect.objectContaining({ left: 150, top: 114 }));
});
