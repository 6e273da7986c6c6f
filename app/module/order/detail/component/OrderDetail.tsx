/*
 * Shows the receipt of one order, with a footer for tipping and reordering. Entering the page
 * makes orderDetailModule load the order into its state; the page renders from that state and
 * sends the customer's actions back through dispatch, the tip by way of TipSheet. A failed load
 * shows the retry view only when there is no receipt to keep on screen. Until the first load has
 * ended, the screen has its title and help button but no content.
 */
import type { StackScreenProps } from '@react-navigation/stack';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button, Screen } from '@/component';
import { LoadError } from '@/component/LoadError/LoadError';
import { dispatch, useModuleState } from '@/framework';
import { ReorderPageSource } from '@/module/cart';
import { ReferralPageSource, RLPReferralBanner } from '@/module/shareTolvik';
import { Navigation } from '@/service/Navigation';
import type { RouteParams } from '@/service/navigation/RouteParams';
import { Color } from '@/shared/Color';
import { guarded, PreventDoublePress } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { SupportSource } from '@/shared/vocabulary';
import { HelpButton } from '../../common/component/HelpButton';
import { OrderItems } from '../../common/component/OrderItems';
import { OrderPrices } from '../../common/component/OrderPrices';
import { openOrderedItem, openOrderHelp, reorder } from '../../common/navigation';
import { orderDetailActions } from '../../index';
import { orderDetailModule } from '../OrderDetailModule';
import type { OrderReceiptRecord } from '../type';
import { OrderInfo } from './OrderInfo';
import { tipActionOf, TipSheet } from './TipSheet';

const PAGE_ID = 'order_detail_page';

/**
 * The two buttons depend on separate fields, so either can stand alone and then fills the row.
 */
function Footer({ order }: { order: OrderReceiptRecord }) {
  // The larger of the inset and scale(16) becomes the bottom padding: an inset of 0 still leaves
  // scale(16), and a large inset isn't added on top of it.
  const { bottom } = useSafeAreaInsets();
  // Without this the footer's border and padding would show as an empty bar.
  if (!order.tip_operate_type && !order.can_reorder) return null;
  // The sheet gets the order as it was rendered at the press, and measures the present tip by it.
  const showTipSheet = () => Navigation.modal(TipSheet, { order });
  const orderAgain = () => reorder(order.order_id, order.brand_category, ReorderPageSource.ORDER_RECEIPT);

  return (
    <View style={[styles.footer, { paddingBottom: Math.max(bottom, scale(16)) }]}>
      {!!order.tip_operate_type && (
        <Button type="outlined" style={styles.button} onPress={guarded(showTipSheet)}>
          {tipActionOf(order)}
        </Button>
      )}
      {order.can_reorder && (
        <Button type="primary" style={styles.button} onPress={guarded(orderAgain)}>
          Reorder
        </Button>
      )}
    </View>
  );
}

function ReceiptPage({ route }: StackScreenProps<RouteParams, 'OrderDetail'>) {
  const { orderId } = route.params;
  const state = useModuleState('orderDetail', ['routeParams', 'order', 'hasLoadFailed']);
  // The module's state is shared, so it may hold the parameters of another order than this
  // route's. In that case the page treats the receipt as not loaded.
  const order = state.routeParams?.orderId === orderId ? state.order : null;
  // Help can be opened before the receipt is there, or after its load failed; the id then goes
  // along with a null order.
  const openHelp = () => openOrderHelp(orderId, order, SupportSource.Order_Receipt_Page);

  return (
    <Screen
      pageTestID="ORDER_DETAIL_PAGE"
      titleConfig={{ title: 'Receipt' }}
      rightIconConfig={{ rightView: <HelpButton pageId={PAGE_ID} onPress={openHelp} /> }}
    >
      {order && (
        <>
          <ScrollView contentContainerStyle={styles.content}>
            <OrderInfo order={order} />
            <OrderItems
              order={order}
              onItemPress={(item) => PreventDoublePress.onPress(() => openOrderedItem(order, item))}
            />
            <OrderPrices order={order} pageId={PAGE_ID} />
            <RLPReferralBanner source={ReferralPageSource.ORDER_DETAIL_PAGE} style={styles.referral} />
          </ScrollView>
          <Footer order={order} />
        </>
      )}
      {!order && state.hasLoadFailed && (
        <LoadError onRetry={() => dispatch(orderDetailActions.loadOrder())} />
      )}
    </Screen>
  );
}

/**
 * The order id is named here so that the same page, given another id, starts a new visit and loads
 * that order.
 */
export const OrderDetail = orderDetailModule.attachLifecycle(ReceiptPage, { newVisitOn: ['orderId'] });

const styles = StyleSheet.create({
  content: { paddingTop: scale(8), paddingHorizontal: scale(20), paddingBottom: scale(40) },
  referral: { marginTop: scale(24), marginHorizontal: 0 },
  footer: {
    flexDirection: 'row',
    gap: scale(12),
    paddingTop: scale(16),
    paddingHorizontal: scale(20),
    borderTopWidth: 1,
    borderTopColor: Color.Border.Default,
  },
  button: { flex: 1, width: 'auto' },
});
