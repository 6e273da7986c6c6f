/*
 * Drives the permission helpers through the web permissions module and reads the outcome from
 * their results, the storage and the mParticle user's attributes. Storage and attributes are
 * shared by the tests, so both are emptied before each one.
 */
import { locationPermission, type PermissionState } from '@/platform/native/permissions';
import { setPermissionChoice, setPermission } from '@/platform/native/permissions.web';
import { storage } from '@/platform/storage';
import { mParticleStandIn } from '@/platform/vendor/mParticleStandIn';
import { PermissionsUtil } from './PermissionsUtil';

const attribute = 'Preference_Location_Services_Enabled';

beforeEach(() => {
  storage.clearAll();
  mParticleStandIn.user.attributes = {};
});

// The columns are the system's state, the wording for the title, the results of check and request,
// and the reported attribute. `limited` stays undecided both ways and reports nothing.
test.each<[PermissionState, string, boolean | undefined, boolean | undefined, string | undefined]>([
  ['granted', 'true', true, true, 'True'],
  ['blocked', 'false', false, false, 'False'],
  ['unavailable', 'false', false, false, 'False'],
  ['limited', 'empty', undefined, undefined, undefined],
])('a location permission that is %s reads as %s', async (state, _, checked, requested, reported) => {
  setPermission(locationPermission, state);
  expect(await PermissionsUtil.checkLocationPermissions()).toBe(checked);
  expect(await PermissionsUtil.requestLocationPermissions()).toBe(requested);
  expect(mParticleStandIn.user.attributes[attribute]).toBe(reported);
});

test('a denial counts only once the app has asked', async () => {
  setPermission(locationPermission, 'denied');
  setPermissionChoice('denied');

  // The order matters: the same system state reads as undefined before the request and as false
  // after it, because the request leaves a note in storage.
  expect(await PermissionsUtil.checkLocationPermissions()).toBeUndefined();
  expect(await PermissionsUtil.requestLocationPermissions()).toBe(false);
  expect(await PermissionsUtil.checkLocationPermissions()).toBe(false);
  expect(storage.getObject('PERMISSION')).toEqual({ [locationPermission]: true });
});

test.each<[PermissionState, boolean | undefined, boolean]>([
  ['granted', true, true],
  ['limited', true, true],
  ['blocked', false, false],
  ['unavailable', false, false],
  ['denied', undefined, false],
])('notifications that are %s', async (state, checked, requested) => {
  setPermission('notifications', state);
  setPermissionChoice(state);

  expect(await PermissionsUtil.checkNotificationsPermission()).toBe(checked);
  expect(await PermissionsUtil.requestNotificationsPermission([])).toBe(requested);
  // By now the request has been noted, so even `denied`, whose first check gave undefined, reads
  // as false.
  expect(await PermissionsUtil.checkNotificationsPermission()).toBe(requested);
  expect(mParticleStandIn.user.attributes).toEqual({});
});
