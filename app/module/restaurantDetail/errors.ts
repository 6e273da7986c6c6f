import { actionsOf, dispatch, NetworkConnectionException } from '@/framework';
import { ErrorCode } from '@/service/ErrorCode';
import { handleErrorByCode } from '@/service/handleErrorByCode';
import { logNetworkError } from '@/service/logNetworkError';
import { Navigation } from '@/service/Navigation';
import { showRestaurantUnavailableSheet } from './sheets';

/** A lost connection gets a page of its own only while there is no restaurant to show. Other errors are rethrown. */
export function handleLoadError(error: unknown, restaurantId: string, isFirstLoad: boolean): void {
  if (error instanceof NetworkConnectionException && isFirstLoad) {
    const retry = () =>
      dispatch(actionsOf('detail').restaurantDetail({ restaurantId, needSendRDPViewEvent: true }));
    Navigation.showNetworkError(Date.now(), 'RDP', retry, Navigation.goBack);
    logNetworkError(error);
    return;
  }
  handleErrorByCode(error, { [ErrorCode.NOT_FOUND]: showRestaurantUnavailableSheet });
}
