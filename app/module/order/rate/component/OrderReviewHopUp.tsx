import { useEffect, useEffectEvent, useState } from 'react';
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { testID, Text, X16 } from '@/component';
import { CloseButton } from '@/component/HopUp/CloseButton';
import { dismissHopUp, type HopUpHooks, pressHopUpButton } from '@/component/HopUp/closing';
import { sheetStyles } from '@/component/HopUp/sheetStyles';
import { actionsOf, dispatch } from '@/framework';
import { Resources } from '@/resources';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { GlobalUtil } from '@/shared/GlobalUtil';
import { scale } from '@/shared/scale';
import { SupportSource } from '@/shared/vocabulary';
import { orderDateText, restaurantNamesOf } from '../../common/orderText';
import { orderRateActions } from '../../index';
import { OrderStatusUtil } from '../../status/OrderStatusUtil';
import type { OrderRateParams, ReviewDataRecord, ReviewToAsk } from '../type';
import { Scores } from './Question';

interface OrderReviewHopUpProps extends HopUpHooks {
  params: OrderRateParams;
  reviewData: ReviewToAsk;
}

function imageOf(order: ReviewDataRecord) {
  const { orderByDeliveryCourier, orderRatingByPickup, mpOrderRatingByPickup } = Resources.imgs.welcome;
  if (!OrderStatusUtil.isPickup(order)) return orderByDeliveryCourier;
  return GlobalUtil.checkIsMP(order.brand_category) ? mpOrderRatingByPickup : orderRatingByPickup;
}

const openSupport = ({ order_id: orderId, order_number: orderNumber }: ReviewDataRecord) =>
  Navigation.switch('Support', { source: SupportSource.ORDER_REVIEW, orderId, orderNumber });

/** Asks for an order's overall score. */
export function OrderReviewHopUp({ params, reviewData, onDismiss }: OrderReviewHopUpProps) {
  const [score, setScore] = useState<string>();
  const review = { params, reviewData };

  // Android's back key closes the hop-up without telling its opener.
  const reportClosed = useEffectEvent(() => {
    dispatch(orderRateActions.onReviewHopUpClosed(review, score !== undefined));
  });
  useEffect(() => () => reportClosed(), []);

  const choose = (value: string) => {
    setScore(value);
    dispatch(orderRateActions.saveOrderReviewRating(review, value));
  };
  const close = () => {
    onDismiss?.();
    dispatch(actionsOf('general').checkAppStoreReview());
  };

  return (
    <View {...testID('ORDER_REVIEW_HOPUP')} style={[sheetStyles.sheet, styles.sheet]}>
      <Image source={imageOf(reviewData)} resizeMode="contain" style={styles.image} />
      <Text role="heading" style={styles.title}>
        {reviewData.rating_question.title}
      </Text>
      <Text style={styles.order}>
        {[restaurantNamesOf(reviewData.restaurants), orderDateText(reviewData.order_date)]
          .filter(Boolean)
          .join(' · ')}
      </Text>
      <Scores question={reviewData.rating_question} value={score} onChange={choose} />
      <TouchableOpacity
        accessibilityRole="link"
        hitSlop={CommonStyles.hitSlop12}
        style={styles.support}
        onPress={() => pressHopUpButton(() => openSupport(reviewData))}
      >
        <Text style={FontStyle.InteractiveXSmallInline}>Get help with this order</Text>
      </TouchableOpacity>
      <CloseButton
        icon={<X16 />}
        style={[sheetStyles.close, styles.close]}
        onPress={() => dismissHopUp({ onDismiss: close })}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { alignItems: 'center', paddingVertical: scale(40), paddingHorizontal: CommonStyles.padding },
  image: { width: scale(120), height: scale(120) },
  title: { ...FontStyle.HeadingSmall, marginTop: scale(8), textAlign: 'center' },
  order: {
    ...FontStyle.ParagraphXSmall,
    marginTop: scale(6),
    marginBottom: scale(24),
    color: Color.Text.Subtle,
    textAlign: 'center',
  },
  support: { marginTop: scale(28) },
  close: { top: scale(19) },
});
