/*
 * Shows the tracking page of the order named in the route. The order comes from the module's state
 * and is null until the state holds this very `orderId`, so the page can't show another order's
 * data. With an order it renders the stage and the facts; without one it shows an error if loading
 * has failed, and otherwise an empty screen.
 */
import type { StackScreenProps } from '@react-navigation/stack';
import { ScrollView } from 'react-native';
import { Screen } from '@/component';
import { LoadError } from '@/component/LoadError/LoadError';
import { useBackButton } from '@/component/useBackButton';
import { dispatch, useModuleState } from '@/framework';
import { ReferralBanner } from '@/module/shareTolvik';
import type { RouteParams } from '@/service/navigation/RouteParams';
import { SupportSource, TolvikDiningOptionView } from '@/shared/vocabulary';
import { HelpButton } from '../../common/component/HelpButton';
import { openOrderHelp } from '../../common/navigation';
import { orderStatusActions } from '../../index';
import { useOrderStatusData } from '../hooks';
import { closeTracking } from '../navigation';
import { orderStatusModule } from '../OrderStatusModule';
import { OrderStatusUtil } from '../OrderStatusUtil';
import { OrderFacts } from './OrderFacts';
import { StatusStage } from './StatusStage';

function TrackingPage({ route }: StackScreenProps<RouteParams, 'OrderStatus'>) {
  const { orderId } = route.params;
  const order = useOrderStatusData(orderId);
  const { hasLoadFailed } = useModuleState('orderStatus', ['hasLoadFailed']);
  // Help can be opened before the order has loaded, in which case `order` is passed as null.
  const openHelp = () => openOrderHelp(orderId, order, SupportSource.Post_Purchase_Page);
  // The map in `StatusStage` needs `showDeliveryMapView` to be true and the banner needs it to be
  // false, so the two never share the page.
  const offersReferral =
    order &&
    order.dining_option !== TolvikDiningOptionView.PICKUP &&
    !OrderStatusUtil.showDeliveryMapView(order);
  // The back button and the close icon run the same function, so both go home when there is no
  // page to return to.
  useBackButton(closeTracking);

  return (
    <Screen
      pageTestID="ORDER_STATUS_PAGE"
      headerType="LIGHT"
      leftIconConfig={{ iconType: 'close', alwaysShow: true, onPress: closeTracking }}
      rightIconConfig={{ rightView: <HelpButton pageId="order_status_page" onPress={openHelp} /> }}
    >
      {offersReferral && <ReferralBanner />}
      {order && (
        <ScrollView bounces={false} showsVerticalScrollIndicator={false}>
          <StatusStage order={order} />
          <OrderFacts order={order} onViewOrder={() => dispatch(orderStatusActions.viewOrder())} />
        </ScrollView>
      )}
      {!order && hasLoadFailed && <LoadError onRetry={() => dispatch(orderStatusActions.onRefresh())} />}
    </Screen>
  );
}

export const OrderStatus = orderStatusModule.attachLifecycle(TrackingPage, { newVisitOn: ['orderId'] });
