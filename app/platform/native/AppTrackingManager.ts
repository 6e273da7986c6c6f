import { phoneModule } from '../phoneModule';
import type { Subscription } from '../Subscription';
import { onPhoneEvent } from './phoneEvents';

interface AppTrackingManager {
  /** Shows the system's tracking prompt, unless the user has already decided. */
  checkTracking(): void;
}

/** From iOS 14.0 on. */
export const AppTrackingManager = phoneModule<AppTrackingManager>('AppTrackingManager', {
  checkTracking() {},
});

/** Reports the user's choice in the tracking prompt: any status but "granted" means no. */
export const onTrackingCompleted = (listener: (result: { status: string }) => void): Subscription =>
  onPhoneEvent('AppTrackingManager', 'TrackingCompletedEvent', listener);
