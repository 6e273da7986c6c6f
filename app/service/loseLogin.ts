import { EventCollectService } from '../analytics/EventCollectService';
import { actionsOf, dispatch } from '../framework/modules';
import { DeviceEvents } from '../platform/DeviceEvents';
import { EventKeysConfig } from '../shared/EventKeysConfig';
import { Navigation } from './Navigation';
import { UserService } from './UserService';

function logOut(method: 'Login_Required' | 'Session_Expired'): void {
  UserService.logout();
  EventCollectService.logCustomAction('Logged_Out', { Logout_Method: method });
}

/** The backend answers a request only to somebody who logs in again. */
export function askForLogin(): void {
  logOut('Login_Required');
  Navigation.switch('Login');
}

function resetToLogin(): void {
  dispatch(actionsOf('user').reset());
  Navigation.resetRoute('Login');
}

/** The backend has put a new session in the place of the one that this phone had. */
export function endExpiredSession(): void {
  logOut('Session_Expired');
  if (Navigation.hasReady) {
    resetToLogin();
    return;
  }
  const subscription = DeviceEvents.addListener(EventKeysConfig.NAVIGATION_HAS_READY, () => {
    subscription.remove();
    resetToLogin();
  });
}
