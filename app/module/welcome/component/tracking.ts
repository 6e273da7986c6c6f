import { useEffect } from 'react';
import { AppTrackingManager, onTrackingCompleted } from '@/platform/native/AppTrackingManager';
import { storage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import { carryOn } from '@/service/carryOn';
import { iOSVersionIsAvailable } from '@/shared/iOSVersionIsAvailable';
import { WelcomeEvent } from '../WelcomeEvent';

const asksForTracking = iOSVersionIsAvailable('14.0');

/** Puts the system's question whether the app may track. */
export function askForTracking(): void {
  if (asksForTracking) {
    void carryOn('APP_TRACKING', () => AppTrackingManager.checkTracking());
  }
}

function reportFirstAnswer({ status }: { status: string }): void {
  if (storage.getBoolean(StorageKey.APP_TRACKING_SELECTED)) return;
  WelcomeEvent.logAppTrackingShown();
  WelcomeEvent.logAppTrackingSelect(status === 'granted' ? 'Allow' : 'Deny');
  storage.set(StorageKey.APP_TRACKING_SELECTED, true);
}

/** Reports the answer once in the life of the installation. */
export function useTrackingReport(): void {
  useEffect(() => {
    if (!asksForTracking) return;
    const answers = onTrackingCompleted(reportFirstAnswer);
    return () => answers.remove();
  }, []);
}
