import {
  check,
  checkLocationAccuracy,
  checkNotifications,
  type NotificationOption,
  type Permission as PhonePermission,
  PERMISSIONS,
  request,
  requestMultiple,
  requestNotifications,
} from 'react-native-permissions';
import { isAndroid } from '../os';

/** "denied" also stands for a permission that was never asked for. */
export type PermissionState = 'unavailable' | 'denied' | 'blocked' | 'limited' | 'granted';

export type Permission = PhonePermission;

const { ACCESS_COARSE_LOCATION, ACCESS_FINE_LOCATION } = PERMISSIONS.ANDROID;

export const locationPermission: Permission = isAndroid
  ? ACCESS_FINE_LOCATION
  : PERMISSIONS.IOS.LOCATION_WHEN_IN_USE;

/**
 * Some phones with Android 12 ignore a request for the precise position alone. Older ones give the approximate one
 * only when it is asked for too, and without it the library finds no position.
 */
async function requestPrecisePosition(): Promise<PermissionState> {
  return (await requestMultiple([ACCESS_FINE_LOCATION, ACCESS_COARSE_LOCATION]))[ACCESS_FINE_LOCATION];
}

export const permissions = {
  check: (permission: Permission): Promise<PermissionState> => check(permission),

  request: (permission: Permission): Promise<PermissionState> =>
    permission === ACCESS_FINE_LOCATION ? requestPrecisePosition() : request(permission),

  async checkNotifications(): Promise<PermissionState> {
    return (await checkNotifications()).status;
  },

  async requestNotifications(options: NotificationOption[]): Promise<PermissionState> {
    return (await requestNotifications(options)).status;
  },

  /** iOS only: "reduced" where the user shares no more than an approximate place. */
  locationAccuracy: (): Promise<'full' | 'reduced'> => checkLocationAccuracy(),
};
