import { NotificationManager } from '@/platform/native/NotificationManager';
import { isIos } from '@/platform/os';
import { carryOn } from './carryOn';

/** The app's system notifications. The calls run in the background, and their errors are only logged. */
export const NotificationUtil = {
  init(): void {
    void carryOn('CLEAR_BADGE', () => NotificationManager.clearBadge());
  },

  removeAllDeliveredNotifications(): void {
    void carryOn('REMOVE_NOTIFICATIONS', () => NotificationManager.removeAllDeliveredNotifications());
  },

  setUpRemoteNotifications(): void {
    if (isIos) {
      void carryOn('REMOTE_NOTIFICATIONS', () => NotificationManager.registerForRemoteNotifications());
    }
  },
};
