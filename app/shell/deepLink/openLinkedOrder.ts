import { actionsOf, dispatch, logger } from '@/framework';
import { TolvikOrderWebService } from '@/service/api/TolvikOrderWebService';
import { ErrorCode } from '@/service/ErrorCode';
import { errorRecord } from '@/service/errorRecord';
import { Navigation } from '@/service/Navigation';
import { responseErrorCode } from '@/service/responseErrorCode';
import { MobileOrderStatusView } from '@/shared/vocabulary';

const { CANCELED, COMPLETE } = MobileOrderStatusView;

function openOrder(orderId: string, source: string, status: MobileOrderStatusView): void {
  if (status === CANCELED || status === COMPLETE) {
    const sources = { pageSource: 'Deeplink', clickSource: 'View Details' };
    Navigation.switchWithoutWaiting('OrderDetail', { orderId, ...sources });
  } else if (Navigation.routes.some(({ name }) => name === 'OrderStatus')) {
    dispatch(actionsOf('orderStatus').reloadFromDeepLink({ orderId, source }));
  } else {
    Navigation.switchWithoutWaiting('OrderStatus', { orderId, source });
  }
}

function answerFailure(failure: unknown): void {
  logger.warn(errorRecord(failure));
  if (responseErrorCode(failure) === ErrorCode.CONFLICT_USER) {
    Navigation.switchToHomepage({ routeName: 'HomePage', withoutWaiting: true });
  }
}

/** Opens an order where it stands: the receipt of a past one, the live tracking of one under way. */
export async function openLinkedOrder(orderId: string, source: string): Promise<void> {
  Navigation.showLoadingImmediately();
  try {
    const { current_status } = await TolvikOrderWebService.statusV4(orderId).finally(() =>
      Navigation.hideLoading(),
    );
    openOrder(orderId, source, current_status);
  } catch (failure) {
    answerFailure(failure);
  }
}
