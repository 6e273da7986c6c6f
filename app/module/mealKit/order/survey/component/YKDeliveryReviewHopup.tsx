/*
 * Asks for a thumb up or down on a delivered order and turns into the thank-you popup once the
 * answer is saved. A press selects the thumb at once and dispatches the save; the callbacks then
 * either switch the view or clear the selection. Both views share one close function, so leaving
 * at either stage has the same effects.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PreviewImage, Text } from '@/component';
import { actionsOf, dispatch } from '@/framework';
import { Color } from '@/shared/Color';
import { DateUtil } from '@/shared/DateUtil';
import { FontStyle } from '@/shared/FontStyle';
import { PreventDoublePress } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { YKOrderSurveyActions } from '../../../common/actions';
import { sectionStyles } from '../../../common/styles';
import { getHelpAfterRating } from '../../navigation';
import type { YKDeliverySurveyRecord, YKSurveyPageSource } from '../../type';
import { YKOrderSurveyEvent } from '../YKOrderSurveyEvent';
import { ThankHopup } from './ThankHopup';
import { ThumbView } from './ThumbView';
import { YKReviewHopupContainer } from './YKReviewHopupContainer';

interface DeliveryReviewProps {
  data: YKDeliverySurveyRecord;
  pageSource: YKSurveyPageSource;
  onDismiss?: () => void;
}

/**
 * Without a date, the text is reduced to the bare word.
 */
const deliveredText = (date: Date | null): string =>
  date ? `Delivered ${DateUtil.getWeekday(date)} ${DateUtil.getHours({ date })}` : 'Delivered';

export function YKDeliveryReviewHopup({ data, pageSource, onDismiss }: DeliveryReviewProps) {
  // Outlives the save, because the thank-you view derives its type from it.
  const [thumb, setThumb] = useState<string | null>(null);
  const [isSaved, setIsSaved] = useState(false);
  useEffect(() => YKOrderSurveyEvent.deliveryReview({ data, pageSource }), [data, pageSource]);
  const { order_id: orderId, order_number: orderNumber, question_template_id } = data;
  // Only the first question is asked; when the list is absent or empty, the heading is left out
  // and the thumbs remain.
  const question = data.order_rating_questions?.[0]?.title;

  // Dismisses first and then starts the check for an app store review, whether or not an answer
  // was given.
  function close(): void {
    onDismiss?.();
    dispatch(actionsOf('general').checkAppStoreReview());
  }

  // The submit event is sent before the save, so it also counts an answer whose save fails.
  function answer(value: string): void {
    setThumb(value);
    YKOrderSurveyEvent.deliveryReview({ data, pageSource, isSubmit: true });
    dispatch(
      YKOrderSurveyActions.updateDeliverySurvey({
        orderId,
        request: { question_template_id, question_key: 'ORDER_POSITIVE_OR_NEGATIVE_RATING', value },
        successCallback: () => setIsSaved(true),
        // Returns to the unanswered state, so that the customer can choose again.
        errorCallback: () => setThumb(null),
      }),
    );
  }

  if (isSaved) {
    // The thumb was set before the save began, so it is known here: "true" gives the thumbs-up
    // view.
    const type = thumb === 'true' ? 'delivery-thumbs-up' : 'delivery-thumbs-down';
    return <ThankHopup {...{ type, pageSource, orderId, orderNumber }} onDismiss={close} />;
  }
  return (
    <YKReviewHopupContainer onDismiss={close}>
      <View style={styles.logo}>
        <PreviewImage source={{ uri: data.small_logo_image_url ?? '' }} size="90x90" />
      </View>
      <Text style={sectionStyles.eyebrow}>{deliveredText(data.actual_delivery_time)}</Text>
      {!!question && (
        <Text role="heading" style={sectionStyles.heading}>
          {question}
        </Text>
      )}
      <ThumbView
        value={thumb}
        style={styles.thumbs}
        onChange={(value) => PreventDoublePress.onPress(() => answer(value))}
      />
      <Text role="link" style={styles.link} onPress={() => getHelpAfterRating(orderId, orderNumber)}>
        Get help with your order
      </Text>
    </YKReviewHopupContainer>
  );
}

/**
 * The logo is raised by 45, half of its 90, and so straddles the sheet's top edge. This relies on
 * the container's visible overflow.
 */
const styles = StyleSheet.create({
  logo: {
    position: 'absolute',
    top: scale(-45),
    borderRadius: scale(45),
    overflow: 'hidden',
    backgroundColor: Color.Surface.Default,
  },
  thumbs: { marginVertical: scale(20) },
  link: { ...FontStyle.ParagraphSmallMed, color: Color.Text.Interactive },
});
