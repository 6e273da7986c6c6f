/*
 * Binds the phone's module of this name to a typed interface; the methods passed along with it do
 * nothing.
 */
import { phoneModule } from '../phoneModule';

interface NotificationManager {
  clearBadge(): void;
  removeAllDeliveredNotifications(): void;
  /** iOS only. */
  registerForRemoteNotifications(): void;
}

export const NotificationManager = phoneModule<NotificationManager>('NotificationManager', {
  clearBadge() {},
  removeAllDeliveredNotifications() {},
  registerForRemoteNotifications() {},
});
