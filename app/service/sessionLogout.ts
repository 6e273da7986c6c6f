import { EventCollectService } from '@/analytics/EventCollectService';
import { actionsOf, dispatch } from '@/framework';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { readyToUse } from '@/shared/readyToUse';
import { Navigation } from './Navigation';
import { UserService } from './UserService';

const reportLogout = (method: 'Login_Required' | 'Session_Expired') =>
  EventCollectService.logCustomAction('Logged_Out', { Logout_Method: method });

/** A cart stays open because the next login goes on to its checkout. */
const guestPages: readonly string[] = ['HomePage', 'ShopCart', 'YKShopCart'];

/** Going back from the login would show the former customer's cards, or reload an order and ask for a login again. */
function closeCustomerPages(): void {
  const page = Navigation.routes.filter(({ name }) => guestPages.includes(name)).at(-1);
  if (page) Navigation.switchWithoutWaiting(page.name);
}

/** Logs the user out and opens the login page, after the backend has demanded a new login. */
export function askForLogin(): void {
  // Requests are often rejected together, and what a logout reloads may be rejected as well.
  if (UserService.isLogin) {
    closeCustomerPages();
    UserService.logout();
  }
  reportLogout('Login_Required');
  Navigation.switch('Login');
}

function resetToLogin(): void {
  dispatch(actionsOf('user').reset());
  Navigation.resetRoute('Login', { isSessionExpired: true });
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
