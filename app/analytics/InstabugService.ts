/*
 * Starts the bug reporter, which opens on a shake, and tells it who the user is. `init` ends with
 * `setUserInfo`, which takes the stored user and then has `setMParticleId` add the analytics id. A
 * logout clears the reporter's user and adds that id again.
 */
import { appConfig } from '@/platform/appConfig';
import { userStorage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import { Instabug, InvocationEvent, WelcomeMessageMode } from '@/platform/vendor/Instabug';
import type { UserInfoRecord } from '@/service/api/records/customer';
import { analyticsUserId } from './analyticsUserId';
import { harmlessWith } from './harmless';

const harmless = harmlessWith('INSTABUG_FAILED');

const SHAKE_THRESHOLD = 1100;

function identify({ user_id, email, first_name, last_name }: UserInfoRecord): void {
  // A record without an id still identifies the user by email and name.
  if (user_id) {
    Instabug.setUserAttribute('customer_id', user_id);
  }
  // Filtering first avoids a stray space when one of the names is missing.
  Instabug.identifyUser(email ?? '', [first_name, last_name].filter(Boolean).join(' '));
}

/** Keeps the bug reporter's user the same as the app's and the analytics'. */
export class InstabugService {
  static readonly init = harmless('InstabugService.init', () => {
    Instabug.init({ token: appConfig.instabugToken, invocationEvents: [InvocationEvent.shake] });
    Instabug.setWelcomeMessageMode(WelcomeMessageMode.disabled);
    Instabug.setShakingThresholdForAndroid(SHAKE_THRESHOLD);
    InstabugService.setUserInfo();
  });

  static readonly setUserInfo = harmless('InstabugService.setUserInfo', () => {
    const user = userStorage.getObject<UserInfoRecord>(StorageKey.KEY_USER_INFO);
    if (user) {
      identify(user);
    }
    // Stands outside the condition, so the analytics id is set even when no user is stored.
    InstabugService.setMParticleId();
  });

  static readonly setMParticleId = harmless('InstabugService.setMParticleId', async () => {
    const mpid = await analyticsUserId();
    // Without an assigned id the attribute is left as it is.
    if (mpid) {
      Instabug.setUserAttribute('mParticle_id', mpid);
    }
  });

  /** The analytics' user outlives the logout, so the reporter gets its id again. */
  static readonly logout = harmless('InstabugService.logout', () => {
    Instabug.logOut();
    InstabugService.setMParticleId();
  });
}
