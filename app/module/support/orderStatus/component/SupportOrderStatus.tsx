/*
 * Shows the status of one order on a support page, with a button to its tracking page while the
 * order is under way and a text conversation at any stage. `SupportOrderStatus` reads the order
 * and a failure flag from the `support` state, and leaves the body to `Status` once there is an
 * order. The component itself dispatches `getOrderStatus` only on a retry, and otherwise shows
 * what the state holds.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/component';
import { LoadError } from '@/component/LoadError/LoadError';
import { dispatch, useModuleState } from '@/framework';
import { HDR_DELIVER_STATUS_TITLE_MAP, HDR_PICKUP_STATUS_TITLE_MAP, OrderStatusUtil } from '@/module/order';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { MobileOrderStatusView, TolvikDiningOptionView } from '@/shared/vocabulary';
import { RestaurantLogo } from '../../common/component/images';
import { PageBody, PageButton, Paragraph, TextWithUsButton } from '../../common/component/PageBody';
import { OrderTitle } from '../../common/component/SelectItemHeader';
import { supportStyles } from '../../common/component/styles';
import { type PageProps, SupportScreen } from '../../common/component/SupportScreen';
import { textWithUs } from '../../common/escalation';
import { brandNameOf, isFromSeveral } from '../../common/orders';
import { REACH_OUT } from '../../common/texts';
import { SelfServiceActiveOrderType$Event, SupportContactedPageSource } from '../../constants';
import { supportActions } from '../../index';
import type { SupportState } from '../../state';
import { activeOrderAttributes, SupportEvent } from '../../SupportEvent';
import { openTracking } from '../navigation';

/**
 * The state may hold no order, so `Status` and the helpers below take one that is known to be
 * there.
 */
type Order = NonNullable<SupportState['orderStatus']>;

const { COMPLETE, READY_FOR_PICKUP } = MobileOrderStatusView;
const { DELIVERY, PICKUP } = TolvikDiningOptionView;

/**
 * A pickup order is finished as soon as it is ready, while a delivery has to be COMPLETE. Without
 * a dining option the result is false whatever the status, so even a COMPLETE order would keep its
 * tracking button.
 */
const isFinished = ({ dining_option: option, current_status: status }: Order): boolean =>
  (!!option && status === COMPLETE) || (option === PICKUP && status === READY_FOR_PICKUP);

const escalate = (order: Order) =>
  textWithUs({
    order,
    entrance: 'ORDER_STATUS',
    type: 'ORDER_STATUS',
    message: 'I’d like help tracking my current order',
    source: ['Order_Status_Tracking', SupportContactedPageSource.Order_Status_Tracking],
  });

function Status({ order }: { order: Order }) {
  const restaurants = order.restaurants ?? [];
  const isDelivery = order.dining_option === DELIVERY;
  const isUnderWay = !isFinished(order);
  // An order without a dining option gets the pickup titles too, since only DELIVERY is tested
  // for.
  const titles = isDelivery ? HDR_DELIVER_STATUS_TITLE_MAP : HDR_PICKUP_STATUS_TITLE_MAP;
  // False for a finished order. The `!!estimate` below turns an empty text into false as well,
  // because React Native rejects a bare string inside a View.
  const estimate = isUnderWay && OrderStatusUtil.getEstimateText(order);
  // Once the order is finished the tracking button goes, and the text button takes over as the
  // primary one.
  const footer = (
    <>
      {isUnderWay && <PageButton onPress={() => openTracking(order)}>Track progress</PageButton>}
      <TextWithUsButton type={isUnderWay ? 'default' : 'primary'} onPress={() => escalate(order)} />
    </>
  );
  // The logo is shown for exactly one restaurant; with two, or with none, `uri` is null. A status
  // that the title map lacks leaves the title empty instead of failing.
  return (
    <PageBody heading="Order status" footer={footer}>
      <View style={[supportStyles.row, supportStyles.section, styles.status]}>
        <RestaurantLogo uri={restaurants.length === 1 ? restaurants[0]?.small_logo_image_url : null} />
        <View style={supportStyles.grow}>
          <Text style={FontStyle.ParagraphMediumMed}>{titles[order.current_status]?.title}</Text>
          {!!estimate && (
            <Text style={FontStyle.ParagraphXSmall}>
              {isDelivery ? 'Delivery' : 'Pickup'}{' '}
              <Text style={FontStyle.ParagraphXSmallMed}>{estimate}</Text>
            </Text>
          )}
        </View>
      </View>
      <Paragraph>
        {isUnderWay && 'The order tracking page has the latest information on your order.\n'}
        {REACH_OUT}
      </Paragraph>
    </PageBody>
  );
}

export function SupportOrderStatus({ route: { params } }: PageProps<'SupportOrderStatus'>) {
  const state = useModuleState('support', ['orderStatus', 'hasStatusFailed']);
  const order = state.orderStatus;
  // Built from the route's order id and not from the loaded order, so that going back can be
  // logged even when loading failed.
  const attributes = activeOrderAttributes(params.orderId, SelfServiceActiveOrderType$Event.ORDER_STATUS);
  const title = order && (
    <OrderTitle
      isMRO={isFromSeveral(order.restaurants)}
      restaurantName={brandNameOf(order.restaurants)}
      orderDate={order.order_date}
      diningOption={order.dining_option}
    />
  );
  // The order and the error don't exclude each other: with an order in the state and
  // `hasStatusFailed` set, the retry appears below the order. With neither, the body stays empty.
  return (
    <SupportScreen
      pageTestID="SUPPORT_ORDER_STATUS_PAGE"
      titleView={title ?? undefined}
      onWentBack={() => SupportEvent.selfServiceReversed(attributes)}
    >
      {order && <Status order={order} />}
      {state.hasStatusFailed && (
        <LoadError onRetry={() => dispatch(supportActions.getOrderStatus(params.orderId))} />
      )}
    </SupportScreen>
  );
}

const styles = StyleSheet.create({
  status: {
    paddingVertical: scale(16),
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: Color.Border.Default,
  },
});
