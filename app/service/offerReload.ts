import {
  dispatchSilently,
  errorToException,
  lastAbsence,
  logger,
  NetworkConnectionException,
  type OperationAction,
  type Visit,
  Visits,
} from '@/framework';
import { onReconnection } from '@/platform/native/onReconnection';
import { logNetworkError } from './logNetworkError';
import { Navigation } from './Navigation';
import type { PageName } from './navigation/rootStack';
import { responseErrorCode } from './responseErrorCode';

interface OutdatedPage<Reload = () => void> {
  page: PageName;
  /** The visit for which the page was loaded. */
  visit: Visit;
  reload: Reload;
}

interface FailedLoad extends OutdatedPage {
  /** As the log names the page. */
  source: string;
  startTime: number;
}

/** In ms. A shorter look at another app makes no page old. */
const LONG_ABSENCE = 5 * 60_000;

/** Of the covered pages that are to be loaded when the customer returns to them. */
const waits = new Visits();

/**
 * Under another page or a hop-up, a page that didn't load has nothing to tell: it loads again when the customer returns.
 * False when the page is on top.
 */
export function reloadOnReturn({ page, visit, reload }: OutdatedPage): boolean {
  const isOnTop = () => Navigation.currentRoute?.name === page;
  const wait = waits.newest(page, visit);
  if (isOnTop()) return false;
  const stopWaiting = Navigation.navigation?.addListener('state', () => {
    if (!wait.isOver && !isOnTop()) return;
    stopWaiting?.();
    if (!wait.isOver) reload();
  });
  return true;
}

/** For a page that may have become old while the app was away: loads it now, or when the customer returns to it. */
export function reloadInView(outdated: OutdatedPage<OperationAction>): void {
  if (lastAbsence() < LONG_ABSENCE) return;
  const load = () => {
    if (outdated.visit.isOver || reloadOnReturn({ ...outdated, reload: load })) return;
    dispatchSilently(outdated.reload, (error) => {
      if (!(error instanceof NetworkConnectionException)) return;
      // The network often comes a moment after the app, or from the phone's settings.
      const reconnection = onReconnection(() => {
        reconnection.remove();
        load();
      });
    });
  };
  load();
}

/**
 * Offers another try where a page has nothing to show yet. An error with a code is thrown on, for the app's error handler
 * to explain; for any other its toast would say no more than this page, and keep taps from the button.
 */
export function offerReload(error: unknown, { source, startTime, ...failed }: FailedLoad): void {
  if (reloadOnReturn(failed)) return;
  Navigation.showNetworkError(startTime, source, failed.reload, Navigation.goBack);
  if (responseErrorCode(error)) throw error;
  if (error instanceof NetworkConnectionException) logNetworkError(error);
  else logger.exception(errorToException(error), {}, source);
}
