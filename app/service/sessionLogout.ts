import { EventCollectService } from '@/analytics/EventCollectService';
import { actionsOf, dispatch } from '@/framework';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { readyToUse } from '@/shared/readyToUse';
import { Navigation } from './Navigation';
import { UserService } from './UserService';

const reportLogout = (method: 'Login_Required' | 'Session_Expired') =>
  EventCollectService.logCustomAction('Logged_Out', { Logout_Method: method });

/** Logs the user out and opens the login page, after the backend has demanded a new login. */
export function askForLogin(): void {
  // Requests are often rejected together, and what a logout reloads may be rejected as well.
  if (UserService.isLogin) UserService.logout();
  reportLogout('Login_Required');
  Navigation.switch('Login');
}

function resetToLogin(): void {
  dispatch(actionsOf('user').reset());
  Navigation.resetRoute('Login');
  // At a start, the first page may be gone before it has hidden the splash screen.
  readyToUse();
}

/** Logs the user out after the backend has replaced this phone's session. */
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
