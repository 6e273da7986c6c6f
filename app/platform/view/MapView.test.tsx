/*
 * Checks where a pin stands and what a map reports, and that markers at one place don't hide each
 * other. The first test gives the map a size, lets its timers run and presses the pin; the second
 * renders two markers of `MapView.tsx` through the mocked library.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { MapPin, MapView } from './MapView';
import type * as phone from './MapView';

// The library shows one of several markers that touch, unless it is told otherwise.
jest.mock('@rnmapbox/maps', () => ({
  MarkerView: (marker: { allowOverlap?: boolean; children: ReactNode }) =>
    marker.allowOverlap ? marker.children : null,
}));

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
  // The map has no part to show, and its pin no spot, until a layout tells its size.
  fireEvent(screen.root, 'layout', { nativeEvent: { layout: box } });
  act(() => jest.advanceTimersByTime(1000));
  fireEvent.press(screen.getByTestId('pin'));

  expect(heard).toEqual(['loaded', 'pin']);
  // The inset leaves 200 - 28 = 172 of the height, so the middle lies at 28 + 172 / 2 = 114, and
  // across at 300 / 2 = 150.
  const spots = screen.UNSAFE_getAllByType(View).map(({ props }) => StyleSheet.flatten(props.style));
  expect(spots).toContainEqual(expect.objectContaining({ left: 150, top: 114 }));
});

test('on a phone, a courier beside the kitchen hides neither it nor himself', () => {
  const { MapMarker } = jest.requireActual<typeof phone>('./MapView.tsx');
  const markers = ['kitchen', 'courier'].map((id) => (
    <MapMarker key={id} id={id} coordinate={place}>
      <Text>{id}</Text>
    </MapMarker>
  ));
  render(<>{markers}</>);
  // The mock renders nothing for a marker without `allowOverlap`, so both texts appear only if
  // each marker sets it.
  expect(screen.getAllByText(/./)).toHaveLength(2);
});
