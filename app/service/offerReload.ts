import { errorToException, logger, NetworkConnectionException } from '@/framework';
import { logNetworkError } from './logNetworkError';
import { Navigation } from './Navigation';
import { responseErrorCode } from './responseErrorCode';

interface FailedLoad {
  /** As the log names the page. */
  source: string;
  startTime: number;
  reload: () => void;
}

/**
 * Offers another try where a page has nothing to show yet. An error with a code is thrown on, for the app's error handler
 * to explain; for any other its toast would say no more than this page, and keep taps from the button.
 */
export function offerReload(error: unknown, { source, startTime, reload }: FailedLoad): void {
  Navigation.showNetworkError(startTime, source, reload, Navigation.goBack);
  if (responseErrorCode(error)) throw error;
  if (error instanceof NetworkConnectionException) logNetworkError(error);
  else logger.exception(errorToException(error), {}, source);
}
