import type { Visit } from '@/framework';
import { ErrorCode } from '@/service/ErrorCode';
import { handleErrorByCode } from '@/service/handleErrorByCode';
import { offerReload, reloadOnReturn } from '@/service/offerReload';
import { hasErrorCode } from '@/service/responseErrorCode';
import { showRestaurantUnavailableSheet } from './sheets';

interface FailedLoad {
  page: 'RestaurantDetail' | 'MPRestaurantDetail';
  visit: Visit;
  /** The page has no restaurant to show yet. */
  isFirstLoad: boolean;
  reload: () => void;
}

/** For the pages of our own restaurants and of Local ones. */
export function handleRestaurantLoadError(error: unknown, load: FailedLoad): void {
  if (load.isFirstLoad && reloadOnReturn(load)) return;
  if (load.isFirstLoad && !hasErrorCode(error, [ErrorCode.NOT_FOUND])) {
    offerReload(error, { source: 'RDP', startTime: Date.now(), ...load });
  } else {
    handleErrorByCode(error, { [ErrorCode.NOT_FOUND]: showRestaurantUnavailableSheet });
  }
}
