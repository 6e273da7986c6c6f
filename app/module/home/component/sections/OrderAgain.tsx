/*
 * Lists completed orders as snapping cards that open a receipt or start a reorder. Scrolling
 * updates the position held in state, and that position goes into the viewed event and into each
 * click. The handlers all come from press, which pairs an action with its click event.
 */
import { useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, View } from 'react-native';
import { testID } from '@/component';
import { dispatch } from '@/framework';
import { cartActions, ReorderPageSource } from '@/module/cart';
import { OrderDetailClickSource, OrderDetailPageSource } from '@/module/order';
import { Navigation } from '@/service/Navigation';
import { GlobalUtil } from '@/shared/GlobalUtil';
import { PreventDoublePress } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { useCartId } from '../../hooks';
import { brandCategoryOf, sendClick } from '../../sectionEvents';
import { type HomeCompletedOrderRecord, HomeModuleName } from '../../type';
import { ModuleViewedEventComponent } from '../ModuleViewedEventComponent';
import { SectionHeader, SectionRow } from '../Section';
import { OrderAgainItem } from './OrderAgainItem';

/**
 * Serves both as the snap distance and as the divisor that turns a scroll offset into a card
 * number, so the two can't drift apart. It has to follow the card width of 294 in OrderAgainItem
 * plus the space between cards.
 */
const STRIDE = scale(305.5);

type Orders = readonly HomeCompletedOrderRecord[];

function openReceipt({ id }: HomeCompletedOrderRecord): void {
  Navigation.switch('OrderDetail', {
    orderId: id,
    pageSource: OrderDetailPageSource.HOMEPAGE,
    clickSource: OrderDetailClickSource.VIEW_DETAIL,
    orderAgainEligible: true,
  });
}

/**
 * Only the check is dispatched here. The brand category picks which of the two checks runs, and
 * both take the same arguments.
 */
function reorder({ id, brand_category }: HomeCompletedOrderRecord): void {
  const check = GlobalUtil.checkIsMP(brand_category)
    ? cartActions.checkLocalReorderDiningOption
    : cartActions.checkReorderDiningOption;
  dispatch(check({ orderId: id, pageSource: ReorderPageSource.HOMEPAGE }));
}

const openHistory = () => Navigation.switch('Orders', { pageSource: 'Homepage' });

export function OrderAgain({ orders }: { orders: Orders }) {
  const [position, setPosition] = useState(1);
  const cartId = useCartId();
  // The ids and the category depend on the orders passed in, but the position is that of the card
  // scrolled to, even when another visible card is tapped.
  const attributesOf = (listed: Orders) => ({
    Module_Transaction_IDs: listed.map(({ id }) => id).join(),
    Order_Again_Card_Position: position,
    Brand_Category: brandCategoryOf(listed),
    Transaction_ID: cartId,
  });
  // Returns a handler instead of running anything, so it can be called while rendering. The action
  // and its click event share one guarded callback, so a press that is held back does neither.
  const press = (clickAction: string, listed: Orders, act: () => void) => () =>
    PreventDoublePress.onPress(() => {
      act();
      sendClick(HomeModuleName.ORDER_AGAIN, { ...attributesOf(listed), Click_Action: clickAction });
    });
  // Positions start at 1. An offset of two strides gives 3, and 0.4 of a stride still rounds down
  // to 1.
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    setPosition(Math.abs(Math.round(nativeEvent.contentOffset.x / STRIDE)) + 1);

  return (
    <View {...testID('order_again_on_home_page')}>
      <SectionHeader title="ORDER AGAIN" onSeeAll={press('See All', orders, openHistory)} />
      <SectionRow
        snapToInterval={STRIDE}
        decelerationRate="fast"
        scrollEventThrottle={16}
        onScroll={onScroll}
      >
        {orders.map((order) => (
          <OrderAgainItem
            key={order.id}
            order={order}
            isOnly={orders.length === 1}
            onOpen={press('View Details', [order], () => openReceipt(order))}
            onReorder={press('ATC Icon', [order], () => reorder(order))}
          />
        ))}
      </SectionRow>
      <ModuleViewedEventComponent moduleName={HomeModuleName.ORDER_AGAIN} attributes={attributesOf(orders)} />
    </View>
  );
}
