/*
 * Checks the app's version at start and whenever the app becomes active, and turns the response
 * into nothing, a sheet that can be declined, or a forced move to the update screen. `init`
 * subscribes to the app state and starts the first check, `getUpdateInfo` decides whether a
 * request may go out, and `handleResponse` chooses the outcome. The static fields hold the limit
 * and the running check for all callers, while the declined version is kept in `storage`.
 */
import { EventCollectService } from '@/analytics/EventCollectService';
import { ActionSheet } from '@/component';
import { logger } from '@/framework';
import { Device } from '@/platform/Device';
import { onAppStateChange } from '@/platform/native/appState';
import { storage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import type { Subscription } from '@/platform/Subscription';
import { type VersionCheckResponse, VersionWebService } from '@/service/api/VersionWebService';
import { errorRecord } from '@/service/errorRecord';
import { NetworkConnectionException } from '@/service/exceptions';
import { logNetworkError } from '@/service/logNetworkError';
import { Navigation } from '@/service/Navigation';
import { openLink } from '@/shared/openLink';

const PERIOD = 3_600_000;
/** The minimum time between the start of the check and the update sheet. */
const UPDATE_SHEET_DELAY = 1_500;

function orderUpgrade({ latest_version, latest_url }: VersionCheckResponse): void {
  EventCollectService.logCustomAction('Force_Upgrade', {
    CurrentVersion: Device.version(),
    TargetVersion: latest_version,
  });
  Navigation.resetRoute('ForceUpdateCommon', { url: latest_url });
  Navigation.isForceUpgrade = true;
}

function showUpdateSheet({ latest_version, latest_url }: VersionCheckResponse): void {
  // Shared by the second button and by dismissal. It stores the version instead of a flag, so
  // declining 9.0.0 silences 9.0.0 but not a later 9.1.0.
  const decline = () => storage.set(StorageKey.KEY_UPDATE_VERSION, latest_version);
  Navigation.modal(
    ActionSheet,
    {
      title: 'Update your app',
      description: 'A newer version of this app is available. Update now to experience our newest features',
      primaryText: 'UPDATE',
      // Stores nothing, so the offer can return at a later check if the user comes back without
      // updating.
      onPrimaryPress: () => {
        if (latest_url) {
          openLink(latest_url);
        }
      },
      secondaryText: 'NO THANKS',
      onSecondaryPress: decline,
    },
    { onDismiss: decline },
  );
}

/**
 * Errors end here after being logged, which matters because `init` and the listener drop the
 * promise of `getUpdateInfo`.
 */
function logError(error: unknown): void {
  if (error instanceof NetworkConnectionException) {
    logNetworkError(error);
  } else {
    logger.error(errorRecord(error));
  }
}

/** Asks the backend at most once an hour whether this version of the app may still be used. */
export class VersionService {
  /**
   * Zero lets the first check through; after that it holds the time of the last successful
   * response.
   */
  static lastRequestTime = 0;
  static isLoading = false;
  static appStateListener: Subscription | null = null;

  static init(): void {
    // A second call of `init` replaces the listener instead of adding another one.
    VersionService.appStateListener?.remove();
    VersionService.appStateListener = onAppStateChange((state) => {
      if (state === 'active') {
        void VersionService.getUpdateInfo();
      }
    });
    void VersionService.getUpdateInfo();
  }

  /** `force` ignores the hourly limit, and offers any newer version. */
  static async getUpdateInfo(force = false): Promise<void> {
    const startedAt = Date.now();
    const isTooSoon = startedAt - VersionService.lastRequestTime <= PERIOD;
    // A running check blocks even a forced one; `force` lifts only the time limit.
    if (VersionService.isLoading || (isTooSoon && !force)) {
      return;
    }
    VersionService.isLoading = true;
    try {
      const response = await VersionWebService.check({ client_version: Device.version() });
      // Set only after the response has arrived, so a failed request doesn't use up the hour.
      VersionService.lastRequestTime = Date.now();
      VersionService.handleResponse(response, { force, duration: Date.now() - startedAt });
    } catch (error) {
      logError(error);
    } finally {
      // Without this, one failed check would block all later ones.
      VersionService.isLoading = false;
    }
  }

  private static handleResponse(
    response: VersionCheckResponse,
    check: { force: boolean; duration: number },
  ): void {
    const { latest_version, must_update, updated } = response;
    if (latest_version === Device.version()) {
      return;
    }
    // Comes before the stored version is looked at, so having declined a version doesn't avoid a
    // required update.
    if (must_update) {
      orderUpgrade(response);
    } else if (
      (check.force || updated) &&
      storage.getString(StorageKey.KEY_UPDATE_VERSION) !== latest_version
    ) {
      // Counts the request towards the delay: after a check of 400 ms the sheet waits 1,100 ms
      // more, after one of 2,000 ms it waits no longer.
      setTimeout(() => showUpdateSheet(response), Math.max(0, UPDATE_SHEET_DELAY - check.duration));
    }
  }
}
