import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { MapPin, MapView, type MapViewHandle } from './MapView';

const place = { latitude: 40.745, longitude: -74.03 };

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('reports its loading and each rest once, and takes presses on its pins', async () => {
  const ref = createRef<MapViewHandle>();
  const heard: string[] = [];
  const map = (
    <MapView
      ref={ref}
      center={place}
      zoom={12}
      style={{ flex: 1 }}
      onLoaded={() => heard.push('loaded')}
      onIdle={() => heard.push('idle')}
    >
      <MapPin id="pin" coordinate={place} image="" onPress={() => heard.push('pin')} />
    </MapView>
  );
  render(map);
  const rest = () => act(() => jest.advanceTimersByTime(1000));
  fireEvent(screen.root, 'layout', { nativeEvent: { layout: { width: 300, height: 200 } } });
  rest();
  fireEvent.press(screen.getByTestId('pin'));
  expect(heard).toEqual(['loaded', 'idle', 'pin']);

  const bounds = await ref.current?.getVisibleBounds();
  if (!bounds) throw new Error('A map that was laid out has bounds');
  for (let time = 0; time < 2; time += 1) {
    act(() => ref.current?.setCamera({ center: place, bounds, topInset: 28 }));
    rest();
  }
  expect(heard.slice(3)).toEqual(['idle']);
});
