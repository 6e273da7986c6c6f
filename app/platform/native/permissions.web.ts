import { pageParam } from '../browser/pageParams.web';
import { CustomKeyValueStore } from '../CustomKeyValueStore';
import { isAndroid } from '../os';
import type { Permission, permissions as phonePermissions, PermissionState } from './permissions';

export const locationPermission: Permission = isAndroid
  ? 'android.permission.ACCESS_FINE_LOCATION'
  : 'ios.permission.LOCATION_WHEN_IN_USE';

const store = new CustomKeyValueStore('phone');

/** Notifications start as denied, unless the address says `?notifications=granted` or `unasked`. */
const firstStates: Partial<Record<string, PermissionState>> = { granted: 'granted', unasked: 'denied' };
const notifications = firstStates[pageParam('notifications') ?? ''] ?? 'blocked';

/** Permissions outlive a reload, as they do on a phone. */
const readStates = () => store.getObject<Record<string, PermissionState>>('permissions', { notifications });

const stateOf = (permission: string): PermissionState => readStates()[permission] ?? 'denied';

/** Simulates a change in the system's settings; notifications go by the name "notifications". */
export function setPermission(permission: string, state: PermissionState): void {
  store.setObject('permissions', { ...readStates(), [permission]: state });
}

let userChoice: PermissionState = pageParam('permissions') === 'refused' ? 'blocked' : 'granted';

/** Sets what the simulated user chooses in the next permission prompts. */
export function setPermissionChoice(next: PermissionState): void {
  userChoice = next;
}

/** The system asks only while the permission is "denied". */
async function request(permission: string): Promise<PermissionState> {
  if (stateOf(permission) === 'denied') {
    setPermission(permission, userChoice);
  }
  return stateOf(permission);
}

export const permissions: typeof phonePermissions = {
  check: async (permission) => stateOf(permission),
  request,
  checkNotifications: async () => stateOf('notifications'),
  requestNotifications: () => request('notifications'),
  locationAccuracy: async () => 'full',
};
