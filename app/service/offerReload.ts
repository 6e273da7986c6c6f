import { NetworkConnectionException } from '@/framework';
import { logNetworkError } from './logNetworkError';
import { Navigation } from './Navigation';

interface FailedLoad {
  /** As the log names the page. */
  source: string;
  startTime: number;
  reload: () => void;
}

/** For a page that has nothing to show yet: offers another try. What went wrong is told by the app's error handler. */
export function offerReload(error: unknown, { source, startTime, reload }: FailedLoad): void {
  Navigation.showNetworkError(startTime, source, reload, Navigation.goBack);
  if (!(error instanceof NetworkConnectionException)) throw error;
  logNetworkError(error);
}
