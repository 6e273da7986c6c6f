import { actionsOf, dispatch, logger } from '@/framework';
import { TolvikOrderWebService } from '@/service/api/TolvikOrderWebService';
import { ErrorCode } from '@/service/ErrorCode';
import { errorRecord } from '@/service/errorRecord';
import { Navigation } from '@/service/Navigation';
import { topPageVisit } from '@/service/navigation/topRouteVisit';
import { responseErrorCode } from '@/service/responseErrorCode';
import { MobileOrderStatusView } from '@/shared/vocabulary';

const { CANCELED, COMPLETE } = MobileOrderStatusView;

function openOrder(orderId: string, source: string, status: MobileOrderStatusView): void {
  if (status === CANCELED || status === COMPLETE) {
    const sources = { pageSource: 'Deeplink', clickSource: 'View Details' } as const;
    Navigation.switchWithoutWaiting('OrderDetail', { orderId, ...sources });
  } else if (Navigation.isInStack('OrderStatus')) {
    dispatch(actionsOf('orderStatus').reloadFromDeepLink({ orderId, source }));
  } else {
    Navigation.switchWithoutWaiting('OrderStatus', { orderId, source });
  }
}

/** Opens the receipt of a past order, or the live tracking of an active one, unless the customer goes back meanwhile. */
export async function openLinkedOrder(orderId: string, source: string): Promise<void> {
  const visit = topPageVisit();
  Navigation.showLoadingImmediately();
  try {
    const { current_status } = await TolvikOrderWebService.statusV4(orderId).finally(() =>
      Navigation.hideLoading(),
    );
    if (!visit.isOver) openOrder(orderId, source, current_status);
  } catch (error) {
    logger.warn(errorRecord(error));
    if (!visit.isOver && responseErrorCode(error) === ErrorCode.CONFLICT_USER) {
      Navigation.switchToHomepage({ routeName: 'HomePage', withoutWaiting: true });
    }
  }
}
