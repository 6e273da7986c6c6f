/*
 * Checks that asking for the precise position asks for the approximate one too: the mock grants
 * the precise one only when both are requested together.
 */
import type * as phoneForm from './permissions';

const FINE = 'android.permission.ACCESS_FINE_LOCATION';
const COARSE = 'android.permission.ACCESS_COARSE_LOCATION';

// Android 12, with a customer who agrees to every question that appears.
jest.mock('react-native-permissions', () => ({
  PERMISSIONS: { ANDROID: { ACCESS_FINE_LOCATION: FINE, ACCESS_COARSE_LOCATION: COARSE }, IOS: {} },
  request: async (permission: string) => (permission === FINE ? 'denied' : 'granted'),
  requestMultiple: async (permissions: string[]) =>
    Object.fromEntries(
      permissions.map((name) => [name, permissions.includes(COARSE) ? 'granted' : 'denied']),
    ),
}));

test('a customer with Android 12 is asked for the position', async () => {
  // Required only here because the mock's factory reads `FINE` and `COARSE`, which must have their
  // values by then.
  const { permissions }: typeof phoneForm = require('./permissions.ts');
  expect(await permissions.request(FINE)).toBe('granted');
});
