import { EventCollectService } from '@/analytics/EventCollectService';
import { actionsOf, dispatch } from '@/framework';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { Navigation } from './Navigation';
import { UserService } from './UserService';

const reportLogout = (method: 'Login_Required' | 'Session_Expired') =>
  EventCollectService.logCustomAction('Logged_Out', { Logout_Method: method });

/** The backend answers a request only to somebody who logs in again. */
export function askForLogin(): void {
  // Requests are often refused together, and what a logout reloads may be refused as well.
  if (UserService.isLogin) UserService.logout();
  reportLogout('Login_Required');
  Navigation.switch('Login');
}

function resetToLogin(): void {
  dispatch(actionsOf('user').reset());
  Navigation.resetRoute('Login');
}

/** The backend has put a new session in the place of the one that this phone had. */
export function endExpiredSession(): void {
  UserService.logout();
  reportLogout('Session_Expired');
  if (Navigation.hasReady) {
    resetToLogin();
    return;
  }
  const subscription = DeviceEvents.addListener(EventKeysConfig.NAVIGATION_HAS_READY, () => {
    subscription.remove();
    resetToLogin();
  });
}
