import { NotificationManager } from '@/platform/native/NotificationManager';
import { isIos } from '@/platform/os';
import { carryOn } from '@/service/carryOn';

/** The phone's notices of this app. No page waits for them or fails with them. */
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
