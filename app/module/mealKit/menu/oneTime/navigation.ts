import { OrderStatusSource } from '@/module/order';
import { Navigation } from '@/service/Navigation';
import { TabsType } from '@/service/navigation/TabsType';
import { UserService } from '@/service/UserService';
import { YKLandingPageClickSource, YKLandingPagePageSource } from '../../common/sources';
import type { YKDeepLinkParams } from '../type';

export const goToMealKitTab = (pageSource: string): void =>
  Navigation.switchToHomepage({ routeName: TabsType.Yarrowby, params: { pageSource }, withoutWaiting: true });

export const openLandingPage = (clickSource: YKLandingPageClickSource): void =>
  Navigation.switch('YKLandingPage', { pageSource: YKLandingPagePageSource.YARROWBY_RDP, clickSource });

/** Opens the page that a link names, if any, over the meal-kit tab. */
export function openLinkedPage({ deepLinkKey, order_id }: YKDeepLinkParams, isSubscriber: boolean): void {
  const sources = {
    pageSource: YKLandingPagePageSource.DEEPLINK,
    clickSource: YKLandingPageClickSource.DEEPLINK,
  };
  if (deepLinkKey === 'yk_landing_page') {
    Navigation.switch('YKLandingPage', sources);
  } else if (deepLinkKey === 'yk_payment_page' && isSubscriber) {
    Navigation.switch('YKLandingPage', { ...sources, deepLinkKey });
  } else if (deepLinkKey === 'yk_order_tracking_page' && UserService.isLogin && order_id) {
    Navigation.switch('YKOrderConfirm', {
      orderId: order_id,
      source: OrderStatusSource.DEEP_LINK,
      checkShowCanceledModal: false,
    });
  }
}
