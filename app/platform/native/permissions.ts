import {
  check,
  checkLocationAccuracy,
  checkNotifications,
  type NotificationOption,
  type Permission as PhonePermission,
  PERMISSIONS,
  request,
  requestNotifications,
} from 'react-native-permissions';
import { isAndroid } from '../os';

/** "denied" also stands for a permission that was never asked for. */
export type PermissionState = 'unavailable' | 'denied' | 'blocked' | 'limited' | 'granted';

export type Permission = PhonePermission;

export const locationPermission: Permission = isAndroid
  ? PERMISSIONS.ANDROID.ACCESS_FINE_LOCATION
  : PERMISSIONS.IOS.LOCATION_WHEN_IN_USE;

export const permissions = {
  check: (permission: Permission): Promise<PermissionState> => check(permission),

  request: (permission: Permission): Promise<PermissionState> => request(permission),

  async checkNotifications(): Promise<PermissionState> {
    return (await checkNotifications()).status;
  },

  async requestNotifications(options: NotificationOption[]): Promise<PermissionState> {
    return (await requestNotifications(options)).status;
  },

  /** iOS only: "reduced" where the user shares no more than an approximate place. */
  locationAccuracy: (): Promise<'full' | 'reduced'> => checkLocationAccuracy(),
};
