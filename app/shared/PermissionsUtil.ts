/*
 * Turns the system's permission states into true, false or undefined, and keeps in storage which
 * permissions the app has asked for. A request writes that note, and a later check reads it to
 * tell a refusal from a question not yet put. Location and notifications share the stored map but
 * differ in how they read `limited`.
 */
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

/** Undefined while the user was never asked, so that the system's prompt can still be shown. */
export type PermissionResult = boolean | undefined;

type NotificationOptions = Parameters<typeof permissions.requestNotifications>[0];

/**
 * The key for notifications in the stored map, where other permissions stand under their own
 * names.
 */
const NOTIFICATION = 'NOTIFICATION';

const readRequested = () =>
  storage.getObject<Partial<Record<string, true>>>(StorageKey.IS_REQUEST_PERMISSION, {});

/**
 * Merges into the stored map, so that noting one permission keeps the others. Reading and writing
 * happen without an `await` between them, so two requests that end close together do not overwrite
 * each other's note.
 */
const noteRequest = (permission: string): void =>
  storage.setObject(StorageKey.IS_REQUEST_PERMISSION, { ...readRequested(), [permission]: true });

/** The system says "denied" also of a permission that nobody has asked for yet. */
const storedDenial = (permission: string): PermissionResult =>
  readRequested()[permission] ? false : undefined;

/**
 * `limited` counts as a yes for notifications, whereas `checkPermission` and `requestPermission`
 * leave it undecided.
 */
const isGrantedForNotifications = (state: PermissionState): boolean =>
  state === 'granted' || state === 'limited';

/** An analytics error must not lose the user's choice. */
function reportLocationServices(isEnabled: boolean): void {
  const attribute = 'Preference_Location_Services_Enabled';
  try {
    MParticle.setUserAttribute(attribute, isEnabled ? 'True' : 'False');
  } catch (error) {
    logger.error({ action: attribute, errorCode: 'MPARTICLE_FAILED', errorMessage: messageOf(error) });
  }
}

async function checkPermission(permission: Permission): Promise<PermissionResult> {
  const state = await permissions.check(permission);
  if (state === 'limited') return undefined;
  // Only `denied` is ambiguous and needs the stored note; `blocked` and `unavailable` are false
  // without it.
  return state === 'denied' ? storedDenial(permission) : state === 'granted';
}

async function requestPermission(permission: Permission): Promise<PermissionResult> {
  const state = await permissions.request(permission);
  // Noted before the state is looked at, so a `limited` answer counts as asked too. A request that
  // rejects has already left the function and leaves no note.
  noteRequest(permission);
  if (state === 'limited') return undefined;
  const isGranted = state === 'granted';
  reportLocationServices(isGranted);
  return isGranted;
}

async function checkNotificationsPermission(): Promise<PermissionResult> {
  const state = await permissions.checkNotifications();
  return state === 'denied' ? storedDenial(NOTIFICATION) : isGrantedForNotifications(state);
}

async function requestNotificationsPermission(options: NotificationOptions): Promise<boolean> {
  const state = await permissions.requestNotifications(options);
  noteRequest(NOTIFICATION);
  return isGrantedForNotifications(state);
}

/** False where iOS shares no more than an approximate place. */
async function checkLocationAccuracy(): Promise<boolean> {
  // Off iOS, and where the query fails, the accuracy counts as full, so only a definite `reduced`
  // gives false.
  const accuracy = isIos ? await permissions.locationAccuracy().catch(() => 'full') : 'full';
  return accuracy !== 'reduced';
}

export const PermissionsUtil = {
  checkPermission,
  requestPermission,
  checkLocationPermissions: (): Promise<PermissionResult> => checkPermission(locationPermission),
  requestLocationPermissions: (): Promise<PermissionResult> => requestPermission(locationPermission),
  checkLocationAccuracy,
  checkNotificationsPermission,
  requestNotificationsPermission,
  openSettings: (): void => {
    openSystemSettings().catch(() => undefined);
  },
};
