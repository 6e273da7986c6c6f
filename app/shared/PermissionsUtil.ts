import { logger, messageOf } from '@/framework';
import { openSystemSettings } from '@/platform/native/linkOpener';
import {
  locationPermission,
  permissions,
  type Permission,
  type PermissionState,
} from '@/platform/native/permissions';
import { isIos } from '@/platform/os';
import { storage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import { MParticle } from '@/platform/vendor/MParticle';

/** Nothing while the user was never asked, so that the system's own question can still be put. */
export type PermissionAnswer = boolean | undefined;

type NotificationOptions = Parameters<typeof permissions.requestNotifications>[0];

const NOTIFICATION = 'NOTIFICATION';

const readRequested = () =>
  storage.getObject<Partial<Record<string, true>>>(StorageKey.IS_REQUEST_PERMISSION, {});

const noteRequest = (permission: string): void =>
  storage.setObject(StorageKey.IS_REQUEST_PERMISSION, { ...readRequested(), [permission]: true });

/** The system says "denied" also of a permission that nobody has asked for yet. */
const wasRefused = (permission: string): PermissionAnswer =>
  readRequested()[permission] ? false : undefined;

const isGrantedForNotifications = (state: PermissionState): boolean =>
  state === 'granted' || state === 'limited';

/** The user's answer holds also when the analytics fail. */
function reportLocationServices(isEnabled: boolean): void {
  const attribute = 'Preference_Location_Services_Enabled';
  try {
    MParticle.setUserAttribute(attribute, isEnabled ? 'True' : 'False');
  } catch (failure) {
    logger.error({ action: attribute, errorCode: 'MPARTICLE_FAILED', errorMessage: messageOf(failure) });
  }
}

async function checkPermission(permission: Permission): Promise<PermissionAnswer> {
  const state = await permissions.check(permission);
  if (state === 'limited') return undefined;
  return state === 'denied' ? wasRefused(permission) : state === 'granted';
}

async function requestPermission(permission: Permission): Promise<PermissionAnswer> {
  const state = await permissions.request(permission);
  noteRequest(permission);
  if (state === 'limited') return undefined;
  const isGranted = state === 'granted';
  reportLocationServices(isGranted);
  return isGranted;
}

async function checkNotificationsPermission(): Promise<PermissionAnswer> {
  const state = await permissions.checkNotifications();
  return state === 'denied' ? wasRefused(NOTIFICATION) : isGrantedForNotifications(state);
}

async function requestNotificationsPermission(options: NotificationOptions): Promise<boolean> {
  const state = await permissions.requestNotifications(options);
  noteRequest(NOTIFICATION);
  return isGrantedForNotifications(state);
}

/** False where iOS shares no more than an approximate place. */
async function checkLocationAccuracy(): Promise<boolean> {
  const accuracy = isIos ? await permissions.locationAccuracy().catch(() => 'full') : 'full';
  return accuracy !== 'reduced';
}

export const PermissionsUtil = {
  checkPermission,
  requestPermission,
  checkLocationPermissions: (): Promise<PermissionAnswer> => checkPermission(locationPermission),
  requestLocationPermissions: (): Promise<PermissionAnswer> => requestPermission(locationPermission),
  checkLocationAccuracy,
  checkNotificationsPermission,
  requestNotificationsPermission,
  openSettings: (): void => {
    openSystemSettings().catch(() => undefined);
  },
};
