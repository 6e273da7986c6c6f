import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button, InputV2, KeyboardScrollView, PreviewImage, Text } from '@/component';
import { dispatch } from '@/framework';
import { dismissKeyboard } from '@/platform/native/keyboard';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { PreventDoublePress } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { orderRateActions } from '../../index';
import { isAnswered, isMultiple, isText, type QuestionPage } from '../questionPages';
import type { RatingQuestionRecord } from '../type';
import { Choices, Scores } from './Question';

interface QuestionFormProps {
  page: QuestionPage;
  pageIndex: number;
  isLast: boolean;
}

const TYPING_PAUSE = 200;

/** Typed texts reach the store after a pause, or at once through `passOn`. */
function useTexts(answer: (key: string, value: string) => void) {
  const [texts, setTexts] = useState<Readonly<Record<string, string>>>({});
  const passOn = () => Object.entries(texts).forEach(([key, text]) => answer(key, text));
  const onPause = useEffectEvent(passOn);
  useEffect(() => {
    const pause = setTimeout(() => onPause(), TYPING_PAUSE);
    return () => clearTimeout(pause);
  }, [texts]);
  return { texts, passOn, type: (key: string, text: string) => setTexts({ ...texts, [key]: text }) };
}

export function QuestionForm({ page, pageIndex, isLast }: QuestionFormProps) {
  const { item, questions, answers } = page;
  const { bottom } = useSafeAreaInsets();
  const answer = (key: string, value: string) => dispatch(orderRateActions.setAnswer(pageIndex, key, value));
  const { texts, passOn, type } = useTexts(answer);

  const save = (isNotReceived: boolean) =>
    PreventDoublePress.onPress(() => {
      dismissKeyboard();
      passOn();
      dispatch(orderRateActions.updateRate({ isNotReceived }));
    });

  const renderAnswers = (question: RatingQuestionRecord) => {
    const key = question.question_key;
    if (isText(question)) {
      const value = texts[key] ?? answers[key] ?? '';
      return (
        <InputV2
          multiline
          maxLength={500}
          placeholder="Tell us more (optional)"
          value={value}
          onChangeText={(text) => type(key, text)}
        />
      );
    }
    const Answers = isMultiple(question) ? Choices : Scores;
    return <Answers question={question} value={answers[key]} onChange={(value) => answer(key, value)} />;
  };

  const footer = (
    <View style={[styles.footer, { paddingBottom: Math.max(bottom, scale(24)) }]}>
      {item && (
        <Button type="plain" size="small" textTransform="none" onPress={() => save(true)}>
          I didn’t receive this item
        </Button>
      )}
      <Button type="primary" disabled={!isAnswered(page)} onPress={() => save(false)}>
        {isLast ? 'Submit' : 'Next'}
      </Button>
    </View>
  );

  // The buttons stay in view, except where a keyboard could cover them.
  const footerScrolls = questions.some(isText);

  return (
    <>
      <KeyboardScrollView
        footerComponent={footerScrolls && footer}
        keyboardScrollViewProps={{ keyboardShouldPersistTaps: 'handled' }}
      >
        <View style={[styles.questions, !item && styles.alone]}>
          {item && (
            <View style={styles.item}>
              <PreviewImage source={{ uri: item.thumbnail_image_url }} size="120x120" style={styles.image} />
              <Text role="heading" style={styles.heading}>
                {item.item_name}
              </Text>
            </View>
          )}
          {questions.map((question) => (
            <View key={question.question_key} style={item ? styles.question : styles.onlyQuestion}>
              <Text style={item ? styles.title : styles.heading}>{question.title}</Text>
              {renderAnswers(question)}
            </View>
          ))}
        </View>
      </KeyboardScrollView>
      {!footerScrolls && footer}
    </>
  );
}

const styles = StyleSheet.create({
  questions: { gap: scale(28), paddingVertical: scale(24), paddingHorizontal: CommonStyles.padding },
  alone: { paddingTop: scale(72) },
  item: { alignItems: 'center', gap: scale(16) },
  image: { borderRadius: scale(60), overflow: 'hidden' },
  heading: { ...FontStyle.HeadingSmall, textAlign: 'center' },
  title: { ...FontStyle.ParagraphSmallMed, textAlign: 'center' },
  question: { gap: scale(12) },
  onlyQuestion: { gap: scale(32) },
  footer: { gap: scale(8), paddingHorizontal: CommonStyles.padding },
});
