import type * as phoneForm from './position';

const minutesAgo = (minutes: number) => ({ coords: { latitude: minutes, longitude: 0 } });

// Android gives its last known position where that is young enough, and any is without a limit.
jest.mock('@react-native-community/geolocation', () => ({
  setRNConfiguration() {},
  getCurrentPosition(
    onSuccess: (position: phoneForm.Position) => void,
    _onError: unknown,
    { maximumAge = Infinity }: { maximumAge?: number } = {},
  ) {
    onSuccess(minutesAgo(180 * 60_000 < maximumAge ? 180 : 0));
  },
}));

test('where an Android phone was three hours ago is not where it is', async () => {
  const { currentPosition }: typeof phoneForm = require('./position.ts');
  expect(await currentPosition()).toEqual(minutesAgo(0));
});
