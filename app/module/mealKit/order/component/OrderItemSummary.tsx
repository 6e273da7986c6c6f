/*
 * Lists the ordered dishes with their prices and ratings, followed by the amounts and, for
 * subscriptions, the savings band. Each row gets the whole order along with its item, because
 * opening a dish and starting a survey both need the order id. Presses leave through openDish or a
 * dispatched survey action, so the rows hold no state and change only when the order does.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { CircleCount, Text, YKStarFill } from '@/component';
import { dispatch } from '@/framework';
import { FontStyle } from '@/shared/FontStyle';
import { PreventDoublePress } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { YKOrderSurveyActions } from '../../common/actions';
import { Customization, LinePrice } from '../../common/component/lineParts';
import { RatingView } from '../../common/component/RatingView';
import { SavingsBand } from '../../common/component/SavingsBand';
import { sectionStyles } from '../../common/styles';
import { openDish, type ShownOrder } from '../navigation';
import type { YKOrderItemRecord } from '../type';
import { AmountView } from './AmountView';

function OrderItem({ item, ...order }: ShownOrder & { item: YKOrderItemRecord }) {
  // This flag gates both forms of rating. With it on, a completed rating of 4 shows as one star
  // and "4", while an unfinished one shows pressable stars preset to "4". A completed rating of 0
  // or null shows neither.
  const { show_item_rating: canRate, schedule_type } = order.orderData;
  // The chosen stars travel as defaultRating to the survey. Nothing is written to the item here,
  // so the row still shows the old value until the order in the state is updated.
  const rate = (defaultRating: string) =>
    dispatch(
      YKOrderSurveyActions.getYKOrderSurveyItems({
        orderId: order.orderId,
        orderItemId: item.id,
        pageSource: 'Order Tracking Page',
        defaultRating,
      }),
    );

  return (
    <>
      <View style={styles.item}>
        <Pressable role="button" style={styles.line} onPress={() => openDish(order, item)}>
          <CircleCount num={item.quantity} />
          <View style={sectionStyles.fill}>
            <Text style={FontStyle.ParagraphSmallMed}>{item.product_name}</Text>
            {!!item.servings && <Text style={sectionStyles.note}>{`${item.servings} servings`}</Text>}
            <Customization of={item} />
            {canRate && !!item.rating && item.is_rating_completed && (
              <View style={sectionStyles.row}>
                <YKStarFill width={16} height={15.18} />
                <Text style={FontStyle.ParagraphXSmall}>{String(item.rating)}</Text>
              </View>
            )}
          </View>
          <LinePrice of={item} isSubscription={schedule_type === 'SUBSCRIPTION'} />
        </Pressable>
        {canRate && !item.is_rating_completed && (
          <RatingView
            size="small"
            value={item.rating?.toString()}
            style={styles.stars}
            onChange={(stars) => PreventDoublePress.onPress(() => rate(stars))}
          />
        )}
      </View>
      <View style={sectionStyles.divider} />
    </>
  );
}

/**
 * Items are keyed by id, so ids have to be unique within an order. A missing discount percentage
 * reaches the savings band as 0.
 */
export function OrderItemSummary(order: ShownOrder) {
  const { orderData } = order;
  return (
    <>
      <View style={sectionStyles.divider} />
      <Text style={[sectionStyles.eyebrow, styles.number]}>{`ORDER #${orderData.order_number}`}</Text>
      {orderData.items.map((item) => (
        <OrderItem key={item.id} item={item} {...order} />
      ))}
      <AmountView orderData={orderData} />
      {orderData.schedule_type === 'SUBSCRIPTION' && (
        <SavingsBand
          saved={orderData.subscription_save_discount}
          discount={orderData.subscription_save_discount_percentage ?? 0}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  number: { marginTop: scale(20), marginHorizontal: scale(24) },
  item: { paddingVertical: scale(16), paddingHorizontal: scale(24) },
  line: { flexDirection: 'row', alignItems: 'flex-start', gap: scale(12) },
  stars: { marginTop: scale(10), marginLeft: scale(32) },
});
