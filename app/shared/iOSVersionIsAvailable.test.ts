import type * as VersionFile from './iOSVersionIsAvailable';

test.each([
  ['ios', '14.0', true],
  ['ios', '14.8', true],
  ['ios', '17.1.2', true],
  ['ios', '13.7', false],
  ['ios', '9.3', false],
  ['android', '15', false],
])('on %s %s iOS 14.0 is available: %p', (os, systemVersion, available) => {
  jest.resetModules();
  jest.doMock('../platform/os', () => ({ isIos: os === 'ios', systemVersion }));
  const { iOSVersionIsAvailable }: typeof VersionFile = require('./iOSVersionIsAvailable');
  expect(iOSVersionIsAvailable('14.0')).toBe(available);
});
