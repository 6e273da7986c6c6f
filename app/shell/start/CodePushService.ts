/*
 * Synchronises the script package at start and whenever the app becomes active, unless a recent
 * attempt has got as far as a status. Each status from the package library renews the time of the
 * last request and may trigger a log entry or the loading mask. Failures end here as warnings in
 * the log, so callers that await the check simply go on.
 */
import { logger } from '@/framework';
import { onAppStateChange } from '@/platform/native/appState';
import type { Subscription } from '@/platform/Subscription';
import { runningPackage, synchronisePackage, UpdateStatus } from '@/platform/vendor/CodePush';
import { caughtErrorRecord } from '@/service/errorRecord';
import { Navigation } from '@/service/Navigation';
import { logDirectly } from './logDirectly';

/**
 * In ms.
 */
const PERIOD = 3_600_000;

const dialog = {
  title: 'Update required',
  mandatoryUpdateMessage: 'Click continue to automatically update the app',
};

async function logFirstRun(): Promise<void> {
  const update = await runningPackage();
  if (update?.isFirstRun) {
    logDirectly('CODEPUSH_IS_FIRST_RUN', { label: update.label });
  }
}

/** One synchronisation: shows the loading mask while a package downloads, and hides it however that ends. */
async function synchronise(onAnyStatus: () => void): Promise<void> {
  // Makes `uncover` harmless when repeated: each mask shown here is hidden once, and a mask is
  // left alone if this synchronisation didn't show it.
  let isCovering = false;
  const uncover = () => {
    if (isCovering) {
      isCovering = false;
      Navigation.hideLoading();
    }
  };
  // Statuses without an entry are passed over by the optional call below.
  const reactions: Readonly<Record<string, () => void>> = {
    [UpdateStatus.AWAITING_USER_ACTION]: () => logDirectly('CODEPUSH_AWAITING_USER_ACTION'),
    [UpdateStatus.DOWNLOADING_PACKAGE]: () => {
      isCovering = true;
      Navigation.showLoading();
      logDirectly('CODEPUSH_DOWNLOADING_PACKAGE');
    },
    [UpdateStatus.INSTALLING_UPDATE]: () => {
      uncover();
      logDirectly('CODEPUSH_INSTALLING_UPDATE');
    },
    [UpdateStatus.UPDATE_INSTALLED]: () => logDirectly('CODEPUSH_UPDATE_INSTALLED'),
  };
  try {
    await synchronisePackage(dialog, (status) => {
      onAnyStatus();
      reactions[status]?.();
    });
  } finally {
    // Covers a download that fails or ends without reaching the installation. After
    // INSTALLING_UPDATE it does nothing.
    uncover();
  }
}

/** Looks for script updates at start and at each return to the foreground, at most once an hour. */
export const CodePushService = {
  lastRequestTime: 0,
  appStateListener: null as Subscription | null,

  async init(): Promise<void> {
    // A repeated `init` replaces the listener; otherwise each return to the foreground would start
    // several checks.
    CodePushService.appStateListener?.remove();
    CodePushService.appStateListener = onAppStateChange((state) => {
      if (state === 'active') {
        void CodePushService.getCodePushInfo();
      }
    });
    await CodePushService.getCodePushInfo();
  },

  async getCodePushInfo(): Promise<void> {
    // The initial 0 lets the first call through. An attempt that fails before any status leaves
    // the time as it was, so the next return to the foreground tries again.
    if (Date.now() - CodePushService.lastRequestTime <= PERIOD) {
      return;
    }
    // The label is only of interest to the log.
    logFirstRun().catch(() => {});
    const start = Date.now();
    try {
      // Stamped at every status, so the hour counts from the last one, not from the start of the
      // check.
      await synchronise(() => {
        CodePushService.lastRequestTime = Date.now();
      });
    } catch (error) {
      logger.warn({
        ...caughtErrorRecord('CODEPUSH_SYNC', 'SYNC_ERROR', error),
        elapsedTime: Date.now() - start,
      });
    }
  },
};
