/*
 * Draws the order page from the state of ykOrderConfirm and attaches that module's lifecycle to
 * it. The screen frame with its close and help icons appears at once, while the body waits until
 * both the order and the route params are there. Those two are joined into a single object that is
 * handed down to the sections, the buttons and the navigation helpers. User actions go out as
 * dispatched actions or route changes, and a loaded order comes back through the module state.
 */
import { ScrollView, View } from 'react-native';
import { Button, Screen } from '@/component';
import { dispatch, useModuleState } from '@/framework';
import { OrderStatusSource } from '@/module/order';
import { PullToRefresh } from '@/platform/view/PullToRefresh';
import { Resources } from '@/resources';
import { Navigation } from '@/service/Navigation';
import { TabsType } from '@/service/navigation/TabsType';
import { PreventDoublePress } from '@/shared/PreventDoublePress';
import { YKOrderConfirmActions, YKOrderSurveyActions } from '../../common/actions';
import { WarningBanner } from '../../common/component/warnings';
import { sectionStyles } from '../../common/styles';
import { YKOrderConfirmUtil, YKOrderStatus } from '../../common/YKOrderConfirmUtil';
import { editOrder, getHelp, type ShownOrder } from '../navigation';
import { ykOrderConfirmModule } from '../YKOrderConfirmModule';
import { OrderItemSummary } from './OrderItemSummary';
import { OrderItems, track, YKOrderAddress, YKOrderHeader } from './overview';

/** The first is the primary button. */
function buttonsOf(order: ShownOrder): { text: string; onPress: () => void }[] {
  const help = { text: 'Get help', onPress: () => getHelp(order) };
  const rate = () =>
    PreventDoublePress.onPress(() =>
      dispatch(YKOrderSurveyActions.getDeliverySurveyData(order.orderId, 'Order Tracking')),
    );
  // The order within each list matters, because the first entry is drawn as the primary button.
  // For a confirmed order that is "Get help", with "Edit order" as the plain one.
  switch (YKOrderConfirmUtil.getOrderStatus(order.orderData.current_status)) {
    case YKOrderStatus.Confirmed:
      return [help, { text: 'Edit order', onPress: () => editOrder(order) }];
    case YKOrderStatus.OutOfDelivery:
      return [{ text: 'Track order', onPress: track }, help];
    case YKOrderStatus.Delivered:
      // The flag turns false as soon as updateOrderRating records a delivery rating, which leaves
      // only the help button.
      return order.orderData.show_delivery_rating ? [{ text: 'Rate delivery', onPress: rate }, help] : [help];
    // Covers every remaining status, canceled and failed payment among them.
    default:
      return [help];
  }
}

/**
 * The texts serve as React keys, so two buttons in one list must not share a text.
 */
const YKOrderConfirmBTN = (order: ShownOrder) => (
  <View style={[sectionStyles.footer, sectionStyles.buttons]}>
    {buttonsOf(order).map(({ text, onPress }, index) => (
      <Button
        key={text}
        type={index === 0 ? 'primary' : 'plain'}
        style={sectionStyles.button}
        onPress={onPress}
      >
        {text}
      </Button>
    ))}
  </View>
);

/**
 * The warning and the buttons sit outside the scroll view and stay in place while the content
 * moves. The refresh control is never told that it is refreshing; the loading mask shows the
 * progress instead.
 */
const Order = (order: ShownOrder) => (
  <>
    {order.orderData.all_package_delivery_failed && <WarningBanner type="deliveryWarning" marginTop={0} />}
    <ScrollView
      showsVerticalScrollIndicator={false}
      refreshControl={
        <PullToRefresh refreshing={false} onRefresh={() => dispatch(YKOrderConfirmActions.onRefresh())} />
      }
    >
      <YKOrderHeader {...order} />
      <OrderItems {...order} />
      <YKOrderAddress {...order} />
      <OrderItemSummary {...order} />
    </ScrollView>
    <YKOrderConfirmBTN {...order} />
  </>
);

function YKOrderConfirmComponent() {
  const { orderData, routerParams } = useModuleState('ykOrderConfirm', ['orderData', 'routerParams']);
  // Stays null until the first load succeeds. The id comes from the route params, not from the
  // record.
  const order = orderData && routerParams && { orderData, orderId: routerParams.orderId };
  // Visitors who came from the track banner are sent to the homepage tab; everyone else returns to
  // the previous page.
  const close = () =>
    routerParams?.source === OrderStatusSource.RLP_TRACK_BANNER
      ? Navigation.switchToHomepage({
          routeName: TabsType.Yarrowby,
          params: { pageSource: 'OTP Post Purchase' },
        })
      : Navigation.goBack();

  return (
    <Screen
      pageTestID="YK_ORDER_PAGE"
      headerType="YK_PRIMARY"
      leftIconConfig={{ iconType: 'close', alwaysShow: true, onPress: close }}
      rightIconConfig={{
        rightIconUrl: Resources.icons.help.default,
        label: 'Help',
        testId: 'support_button_on_order_received_page',
        // Does nothing until the order is loaded, because the support page needs its order number.
        onPress: () => order && getHelp(order),
      }}
    >
      {order && <Order {...order} />}
    </Screen>
  );
}

/**
 * A different orderId on the same route counts as a new visit, so one order's page doesn't carry
 * over into the next.
 */
export const YKOrderConfirm = ykOrderConfirmModule.attachLifecycle(YKOrderConfirmComponent, {
  newVisitOn: ['orderId'],
});
