/*
 * Draws the survey of a single dish: its picture, its name and its questions in the order they
 * arrive. It holds no answers itself; the current ones come in as activeItemSurvey, and each
 * change goes out through onChange under the question's key. The control is picked from the
 * question's UI type, and the star answer also affects the text question.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { InputV2, PreviewImage, Text } from '@/component';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import type { YKOrderRatingQuestionKey } from '@/shared/vocabulary';
import { RatingView } from '../../../common/component/RatingView';
import { sectionStyles } from '../../../common/styles';
import type { YKItemAnswers, YKItemRatingQuestionRecord, YKOrderItemRatingRecord } from '../../type';
import { YKOrderSurveyUtil } from '../YKOrderSurveyUtil';
import { ThumbView } from './ThumbView';

interface AnswerProps {
  /**
   * Undefined until the dish has a first answer.
   */
  activeItemSurvey: YKItemAnswers | undefined;
  onChange: (key: YKOrderRatingQuestionKey, value: string) => void;
}

function QuestionUI({
  question,
  activeItemSurvey,
  onChange,
}: AnswerProps & { question: YKItemRatingQuestionRecord }) {
  // Undefined for an unanswered question; the text input turns that into an empty text to stay
  // controlled.
  const value = activeItemSurvey?.[question.question_key];
  const answer = (text: string) => onChange(question.question_key, text);
  switch (question.question_ui_type) {
    case 'STAR_RATING':
      // A maximum that is null, absent or 0 becomes five stars.
      return <RatingView value={value} maxValue={question.rating_max_value || 5} onChange={answer} />;
    case 'POSITIVE_OR_NEGATIVE':
      return <ThumbView value={value} onChange={answer} />;
    case 'TEXT': {
      // Read from the star answer of the same dish, so the placeholder follows the stars: "2"
      // brings the negative one, "4" or no stars the usual one.
      const isPoor = YKOrderSurveyUtil.isUserLikeThisDish(activeItemSurvey);
      // With a limit, the input becomes multiline and shows a counter; without one, or with 0,
      // none of these props are set.
      const limit = question.text_max_length;
      return (
        <InputV2
          label="Dish feedback"
          placeholder={
            (isPoor ? question.negative_text_place_holder : question.text_place_holder) || undefined
          }
          value={value ?? ''}
          {...(!!limit && { multiline: true, maxLength: limit, showNumberLimit: true })}
          style={styles.input}
          onChangeText={answer}
        />
      );
    }
    // An unknown type draws no control, though the question's title still appears because
    // ItemSurvey draws it.
    default:
      return null;
  }
}

/**
 * Question keys serve as React keys, so they must be unique within a dish. The divider follows the
 * first question alone.
 */
export const ItemSurvey = ({ data: dish, ...answering }: AnswerProps & { data: YKOrderItemRatingRecord }) => (
  <View style={styles.dish}>
    <View style={styles.image}>
      <PreviewImage source={{ uri: dish.thumbnail_image_url }} size="150x150" />
    </View>
    <Text role="heading" style={[sectionStyles.heading, styles.name]}>
      {dish.product_name}
    </Text>
    {dish.order_item_rating_questions.map((question, index) => (
      <Fragment key={question.question_key}>
        {!!question.title && <Text style={styles.title}>{question.title}</Text>}
        <QuestionUI question={question} {...answering} />
        {index === 0 && <View style={styles.divider} />}
      </Fragment>
    ))}
  </View>
);

const styles = StyleSheet.create({
  dish: { alignItems: 'center', paddingTop: scale(16), paddingHorizontal: scale(24) },
  image: { borderRadius: scale(4), overflow: 'hidden' },
  name: { marginVertical: scale(16) },
  title: { ...FontStyle.ParagraphSmallMed, marginBottom: scale(16), textAlign: 'center' },
  divider: {
    alignSelf: 'stretch',
    height: 1,
    marginVertical: scale(24),
    backgroundColor: Color.Border.Default,
  },
  input: { alignSelf: 'stretch', marginTop: scale(39) },
});
