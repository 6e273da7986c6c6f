/*
 * Checks the two values that `Device` derives instead of passing on: the script version and the
 * model, with its fallback to the hardware id.
 */
import { Device } from './Device';
import { deviceInfo } from './deviceInfo';

test.each([
  { appVersion: '1.48.0', jsVersion: '1.48.1' },
  { appVersion: '1.49.0', jsVersion: '1.49.0' },
])('the script of app version $appVersion is $jsVersion', ({ appVersion, jsVersion }) => {
  jest.spyOn(deviceInfo, 'appVersion').mockReturnValue(appVersion);
  expect(Device.jsVersion()).toBe(jsVersion);
});

test.each([
  { reported: 'Pixel 9', model: 'Pixel 9' },
  { reported: 'unknown', model: 'caiman' },
  { reported: '', model: 'caiman' },
])('a phone that reports the model "$reported" counts as $model', ({ reported, model }) => {
  jest.spyOn(deviceInfo, 'model').mockReturnValue(reported);
  // Mocked in each case, so the first one shows that a usable model wins.
  jest.spyOn(deviceInfo, 'hardwareId').mockReturnValue('caiman');
  expect(Device.model()).toBe(model);
});
