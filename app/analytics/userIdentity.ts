/*
 * Tells analytics and the other vendors who is logged in, and keeps the identities known to
 * analytics up to date. `logUserLogin` logs in with retries and then introduces the user to the
 * rest; `fixMissingLogin` repeats a login that never arrived. All of them share `logins`: work
 * that has awaited something checks `isOver` before it goes on, so nothing is sent for a customer
 * who has left meanwhile.
 */
import { logger, messageOf, type Visit, Visits } from '@/framework';
import { userStorage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import { Braze } from '@/platform/vendor/Braze';
import {
  MParticle,
  UserIdentityType,
  type IdentityError,
  type UserIdentities,
} from '@/platform/vendor/MParticle';
import type { UserInfoRecord } from '@/service/api/records/customer';
import { pause } from '@/shared/pause';
import { PermissionsUtil } from '@/shared/PermissionsUtil';
import { AmplitudeService } from './AmplitudeService';
import { harmless } from './harmless';
import { InstabugService } from './InstabugService';
import { logLoginStatus, logSetUserAttribute } from './userAttributes';

const RETRY_AFTER = 10_000;
/**
 * Retries come on top of the first attempt: four attempts at most, with three pauses of 10 seconds
 * between them.
 */
const MOST_RETRIES = 3;

/** Each login is a visit: the next login ends it, and so does a logout. */
const logins = new Visits();

/**
 * For errors that the SDK returns as values; a missing `httpCode` becomes an empty code.
 */
function warnOfError(action: string, error: IdentityError, info: Record<string, string | undefined>): void {
  const { httpCode, message } = error;
  logger.warn({ action, errorCode: String(httpCode ?? ''), errorMessage: message ?? '', info });
}

/** Left out when there is no phone number, or many customers would share one identity. */
function identitiesOf({ user_id, email, phone, country_calling_code }: UserInfoRecord): UserIdentities {
  // An empty field adds no key at all. A phone '5550100' without a calling code becomes
  // '+15550100'.
  return {
    ...(user_id && { [UserIdentityType.CustomerId]: user_id }),
    ...(email && { [UserIdentityType.Email]: email }),
    ...(phone && { [UserIdentityType.Other]: `${country_calling_code || '+1'}${phone}` }),
  };
}

/**
 * Turns a thrown error into the same shape as a returned one, so the retry loop has a single case
 * to handle. An empty result means success.
 */
async function attemptLogin(user: UserInfoRecord): Promise<IdentityError | null | undefined> {
  AmplitudeService.clear();
  try {
    return await MParticle.login(identitiesOf(user));
  } catch (error) {
    return { message: messageOf(error) };
  }
}

async function logInWithRetries(user: UserInfoRecord, login: Visit): Promise<void> {
  for (let retryCount = 1; !login.isOver; retryCount += 1) {
    const error = await attemptLogin(user);
    // Checked right after the attempt because the customer may have logged out during it; the loop
    // condition checks again after the pause.
    if (!error || retryCount > MOST_RETRIES || login.isOver) return;
    warnOfError('MPARTICLE_LOGIN', error, { email: user.email, retryCount: String(retryCount) });
    await pause(RETRY_AFTER);
  }
}

const flushMessages = harmless('BRAZE_FLUSH', () => Braze.requestImmediateDataFlush());

const logLocationPermission = harmless('LOCATION_PERMISSION', async () => {
  const isGranted = await PermissionsUtil.checkLocationPermissions();
  // An unknown permission leaves the attribute as it was.
  if (isGranted !== undefined) {
    logSetUserAttribute('Preference_Location_Services_Enabled', isGranted ? 'True' : 'False');
  }
});

/**
 * Runs after the login attempts, so that the attributes go to this customer's analytics user. An
 * empty name or phone removes its attribute instead of leaving an old value.
 */
function introduceUser({ first_name, last_name, phone }: UserInfoRecord): void {
  InstabugService.setMParticleId();
  logLoginStatus(true);
  logSetUserAttribute('$FirstName', first_name);
  logSetUserAttribute('$LastName', last_name);
  logSetUserAttribute('$Mobile', phone);
  flushMessages();
  logLocationPermission();
  AmplitudeService.fetchUser();
}

/** Goes on to the other vendors also when the login has failed for good. */
export const logUserLogin = harmless('MPARTICLE_LOGIN', async (user: UserInfoRecord) => {
  // Starting a visit ends the previous one, which also stops the retries of an earlier login.
  const login = logins.start();
  await logInWithRetries(user, login);
  if (!login.isOver) {
    introduceUser(user);
  }
});

export function logUserLoginStatus(isLoggedIn: boolean): void {
  if (!isLoggedIn) {
    // Starts a visit that nobody uses, just to end the current login and its pending retries.
    logins.start();
  }
  logLoginStatus(isLoggedIn);
}

/** A login may not have reached the analytics before the app ended. */
export const fixMissingLogin = harmless('MPARTICLE_RETRY_LOGIN', async () => {
  const user = userStorage.getObject<UserInfoRecord>(StorageKey.KEY_USER_INFO);
  if (!user) return;
  // Taken before the await: if a login or logout starts while the user is being fetched, this
  // visit is over and the repair is dropped.
  const login = logins.current;
  const known = await MParticle.getCurrentUser();
  // A known e-mail shows that the login did arrive.
  if (login.isOver || known?.identities?.[UserIdentityType.Email]) return;
  logger.warn({
    action: 'MPARTICLE_RETRY_LOGIN',
    errorCode: 'MPARTICLE_RETRY_LOGIN',
    errorMessage: 'This user has failed to login mParticle in previous app running.',
    info: { email: user.email },
  });
  logUserLogin(user);
});

/**
 * A returned error becomes a warning here; a thrown one passes on to the `harmless` operation
 * around it, which logs it as an error.
 */
async function modifyIdentity(identities: UserIdentities, info: Record<string, string>): Promise<void> {
  const error = await MParticle.modify(identities);
  if (error) {
    warnOfError('MPARTICLE_MODIFY', error, info);
  }
}

/** `phone` begins with the calling code. */
export const logPhoneChanged = harmless('MPARTICLE_MODIFY', (phone: string) =>
  modifyIdentity({ [UserIdentityType.Other]: phone }, { phone }),
);

export const logEmailChanged = harmless('MPARTICLE_MODIFY', (email: string) =>
  modifyIdentity({ [UserIdentityType.Email]: email }, { email }),
);

/** Brings the phone and the e-mail that analytics knows in line with the customer's record. */
export const syncIdentities = harmless('MPARTICLE_MODIFY', async (user: UserInfoRecord) => {
  const login = logins.current;
  const known = await MParticle.getCurrentUser();
  // An `mpid` of '0' means that analytics has no identified user yet, so there is nothing to
  // modify.
  if (login.isOver || !known?.mpid || known.mpid === '0') return;
  const { [UserIdentityType.Other]: phone, [UserIdentityType.Email]: email } = identitiesOf(user);
  // An identity that analytics lacks is sent as well, since the optional chain then gives
  // undefined. One missing from the customer's record is left alone, not removed.
  if (phone && !known.identities?.[UserIdentityType.Other]?.includes(phone)) logPhoneChanged(phone);
  if (email && !known.identities?.[UserIdentityType.Email]?.includes(email)) logEmailChanged(email);
});
