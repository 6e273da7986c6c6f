import { phoneModule } from '../phoneModule';
import type { Subscription } from '../Subscription';
import { onPhoneEvent } from './phoneEvents';

interface AppTrackingManager {
  /** Shows the system's question whether the app may track, while it is still open. */
  checkTracking(): void;
}

/** From iOS 14.0 on. */
export const AppTrackingManager = phoneModule<AppTrackingManager>('AppTrackingManager', {
  checkTracking() {},
});

/** The answer to that question: "granted", or anything else for no. */
export const onTrackingCompleted = (listener: (answer: { status: string }) => void): Subscription =>
  onPhoneEvent('AppTrackingManager', 'TrackingCompletedEvent', listener);
