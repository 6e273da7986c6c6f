/*
 * Asks for the tracking permission from iOS 14.0 on and logs the outcome. `askForTracking` starts
 * the check, while `useTrackingReport` listens for its completion as long as the component is
 * mounted. A stored flag keeps later completions from being logged again.
 */
import { useEffect } from 'react';
import { AppTrackingManager, onTrackingCompleted } from '@/platform/native/AppTrackingManager';
import { storage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import type { Subscription } from '@/platform/Subscription';
import { carryOn } from '@/service/carryOn';
import { iOSVersionIsAvailable } from '@/shared/iOSVersionIsAvailable';
import { WelcomeEvent } from '../WelcomeEvent';

const asksForTracking = iOSVersionIsAvailable('14.0');

/** Shows the system's tracking permission prompt. */
export function askForTracking(): void {
  if (asksForTracking) {
    void carryOn('APP_TRACKING', () => AppTrackingManager.checkTracking());
  }
}

function reportFirstChoice({ status }: { status: string }): void {
  if (storage.getBoolean(StorageKey.APP_TRACKING_SELECTED)) return;
  WelcomeEvent.logAppTrackingShown();
  // Any status other than "granted" is logged as a refusal.
  WelcomeEvent.logAppTrackingSelect(status === 'granted' ? 'Allow' : 'Deny');
  storage.set(StorageKey.APP_TRACKING_SELECTED, true);
}

/** Reports the customer's tracking choice once per installation. */
export function useTrackingReport(): void {
  useEffect(() => {
    if (!asksForTracking) return undefined;
    const subscriptions: Subscription[] = [];
    // The array hands the subscription to the cleanup. If subscribing throws, it stays empty and
    // there is nothing to remove.
    void carryOn('APP_TRACKING', () => subscriptions.push(onTrackingCompleted(reportFirstChoice)));
    return () => subscriptions.forEach((subscription) => subscription.remove());
  }, []);
}
