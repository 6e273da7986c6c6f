/*
 * Thanks the customer after a saved rating and brings the rest of the app up to date. On mount it
 * hands the new rating to the pages that display it; on unmount it reloads the lists concerned.
 * Which pages and lists are touched depends on the page where the rating began. The buttons depend
 * on the answer: a poor rating gets an offer of support, other ratings just a way to close.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button, Text } from '@/component';
import { actionsOf, dispatch } from '@/framework';
import { orderHistoryActions } from '@/module/order';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { Color } from '@/shared/Color';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { YKIDPActions, YKOrderConfirmActions, YKSSRDPActions } from '../../../common/actions';
import { sectionStyles } from '../../../common/styles';
import { getHelpAfterRating } from '../../navigation';
import type { YKItemAnswers, YKSurveyPageSource } from '../../type';
import { YKOrderSurveyUtil } from '../YKOrderSurveyUtil';
import { YKReviewHopupContainer } from './YKReviewHopupContainer';

interface Feedback {
  type: 'delivery-thumbs-up' | 'delivery-thumbs-down' | 'order-items';
  pageSource: YKSurveyPageSource;
  orderId: string;
  orderNumber: string;
  /** The answers about the dish that was rated last. */
  itemQuestionValues?: YKItemAnswers;
  /** Given when only one dish was rated. */
  itemId?: string;
}

/**
 * Without answers, as after a delivery rating, itemScore is undefined and completedRating is
 * false.
 */
function showRatingOnOpenPages({ pageSource, orderId, itemId, itemQuestionValues = {} }: Feedback): void {
  const answers = Object.values(itemQuestionValues);
  // Completed means at least three answers and no empty one: "4", "true" and "Tasty" count as
  // complete, while "4", "true" and a cleared text do not.
  const rating = {
    orderId,
    itemScore: itemQuestionValues.ORDER_ITEM_STAR_RATING,
    completedRating: answers.length >= 3 && answers.every(Boolean),
  };
  if (pageSource === 'IDP' || pageSource === 'Order Tracking') {
    dispatch(YKOrderConfirmActions.updateOrderRating({ ...rating, itemId }));
  }
  // This page is updated per dish, so nothing is sent when the survey covered the whole order and
  // no itemId was given.
  if (itemId && (pageSource === 'IDP' || pageSource === 'YK Subscription')) {
    dispatch(YKSSRDPActions.updateOrderRating({ ...rating, itemId }));
  }
  if (pageSource === 'IDP') dispatch(YKIDPActions.updateRateStatus());
}

/**
 * Runs when the popup unmounts, whichever way it was closed.
 */
function refreshLists({ type, pageSource }: Feedback): void {
  if (type === 'order-items') dispatch(actionsOf('general').getRateOrders({}));
  if (pageSource === 'Home') DeviceEvents.emit(EventKeysConfig.YK_RATE_BANNER_SCROLL_TO_TOP);
  if (pageSource === 'Order History') dispatch(orderHistoryActions.loadYKAllList());
}

export function ThankHopup({ onDismiss, ...feedback }: Feedback & { onDismiss?: () => void }) {
  // The rest object is new on each render. Keeping the first one gives the effect a stable
  // dependency; with feedback itself, every render would run the cleanup and dispatch everything
  // again.
  const [firstFeedback] = useState(feedback);
  useEffect(() => {
    showRatingOnOpenPages(firstFeedback);
    return () => refreshLists(firstFeedback);
  }, [firstFeedback]);

  const { type, orderId, orderNumber, itemQuestionValues } = feedback;
  // Thumbs down counts, and so does a last-rated dish with one to three stars: "3" offers support,
  // "4" does not. Thumbs up passes no dish answers and is therefore never negative.
  const isNegative =
    type === 'delivery-thumbs-down' || YKOrderSurveyUtil.isUserLikeThisDish(itemQuestionValues);
  // Guarded against a double press, which would otherwise call onDismiss twice.
  const close = guarded(() => onDismiss?.());

  return (
    <YKReviewHopupContainer onDismiss={onDismiss}>
      <Text role="heading" style={sectionStyles.heading}>
        Thank you for your feedback
      </Text>
      {isNegative ? (
        <>
          <Text style={styles.subtitle}>It helps us improve your experience.</Text>
          <Button
            type="primary"
            style={styles.primary}
            onPress={guarded(() => getHelpAfterRating(orderId, orderNumber))}
          >
            Get support
          </Button>
          <Button type="plain" style={sectionStyles.button} onPress={close}>
            No thanks
          </Button>
        </>
      ) : (
        <>
          {type !== 'order-items' && (
            <Text style={styles.subtitle}>We hope you enjoy your Yarrowby order.</Text>
          )}
          <Button type="primary" style={styles.primary} onPress={close}>
            Close
          </Button>
        </>
      )}
    </YKReviewHopupContainer>
  );
}

const styles = StyleSheet.create({
  subtitle: { ...FontStyle.ParagraphSmall, color: Color.Text.Subdued, textAlign: 'center' },
  primary: { width: '100%', marginTop: scale(20) },
});
