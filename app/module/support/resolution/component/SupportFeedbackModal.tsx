/*
 * Asks whether an issue was resolved and collects a thumbs up or down with an optional note. Both
 * answers stay in local state until submitting turns them into one request, which is dispatched
 * together with the event attributes of the case. Nothing can be sent before a thumb is chosen.
 */
import { useState } from 'react';
import { Animated, StyleSheet, TouchableOpacity, View } from 'react-native';
import { InputV2, testID, Text, Thumb, X16 } from '@/component';
import { CloseButton } from '@/component/HopUp/CloseButton';
import { dismissHopUp, type HopUpHooks } from '@/component/HopUp/closing';
import { sheetStyles } from '@/component/HopUp/sheetStyles';
import { useKeyboardSpace } from '@/component/Keyboard/useKeyboardSpace';
import { dispatch } from '@/framework';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { RatingSelfServiceRequest$RatingResult } from '@/shared/vocabulary';
import { PageButton } from '../../common/component/PageBody';
import { supportStyles } from '../../common/component/styles';
import { supportActions } from '../../index';
import type { FeedbackParams } from '../../type';

const { BAD, GOOD } = RatingSelfServiceRequest$RatingResult;

export function SupportFeedbackModal({ params, onDismiss }: HopUpHooks & { params: FeedbackParams }) {
  // Undefined until a thumb is pressed. It can't go back to undefined, because the chosen thumb is
  // disabled and the other one only swaps the value.
  const [rating, setRating] = useState<RatingSelfServiceRequest$RatingResult>();
  const [feedback, setFeedback] = useState('');
  // Becomes the height of the empty view below the button, which makes room for the keyboard.
  const keyboardSpace = useKeyboardSpace();

  const submit = () => {
    // The button is disabled without a rating too, but the check also narrows the type, so that
    // `rating_result` can't be undefined.
    if (!rating) return;
    // The id may be a number, while the request takes text: 42 becomes "42". A missing id would
    // become the word "undefined", so the sheet must only be opened with one, as
    // `showFeedbackSheet` does. An empty note is sent as null.
    const request = {
      tracking_id: String(params.trackingId),
      feedback: feedback || null,
      rating_result: rating,
    };
    dispatch(supportActions.ratingSelfService(request, params.eventAttributes));
  };
  return (
    <View {...testID('SUPPORT_FEEDBACK_HOPUP')} style={[sheetStyles.sheet, styles.sheet]}>
      <Text style={[supportStyles.eyebrow, styles.centred]}>HOW DID WE DO</Text>
      <Text role="heading" style={[styles.title, styles.centred]}>
        Did we resolve your issue?
      </Text>
      <View role="radiogroup" style={styles.thumbs}>
        {[BAD, GOOD].map((result) => (
          <TouchableOpacity
            key={result}
            accessibilityLabel={result === GOOD ? 'Thumbs up' : 'Thumbs down'}
            accessibilityRole="radio"
            aria-checked={result === rating}
            disabled={result === rating}
            style={[styles.thumb, result === rating && styles.chosen]}
            onPress={() => setRating(result)}
          >
            <View style={result === BAD && styles.down}>
              <Thumb color={result === rating ? 'Text.OnInteractive' : 'Icon.Default'} />
            </View>
          </TouchableOpacity>
        ))}
      </View>
      <InputV2
        multiline
        showNumberLimit
        label="Support feedback"
        placeholder="Optional. Share your thoughts"
        maxLength={500}
        value={feedback}
        onChangeText={setFeedback}
      />
      <PageButton disabled={!rating} style={[supportStyles.button, supportStyles.section]} onPress={submit}>
        Submit
      </PageButton>
      <Animated.View style={{ height: keyboardSpace }} />
      <CloseButton
        icon={<X16 />}
        style={[sheetStyles.close, styles.close]}
        onPress={() => dismissHopUp({ onDismiss })}
      />
    </View>
  );
}

/**
 * A thumb is a circle because its radius is half its side, 32 to 64. `chosen` has to follow
 * `thumb` in the style array for its border colour to win. `down` gives the icon half a turn, so
 * one drawing serves both answers.
 */
const styles = StyleSheet.create({
  sheet: { paddingTop: scale(52), paddingHorizontal: CommonStyles.padding, paddingBottom: scale(34) },
  close: { top: scale(12) },
  centred: { textAlign: 'center' },
  title: { ...FontStyle.HeadingXSmall, marginTop: scale(8) },
  thumbs: { flexDirection: 'row', justifyContent: 'center', gap: scale(20), marginVertical: scale(24) },
  thumb: {
    width: scale(64),
    height: scale(64),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: scale(32),
    borderColor: Color.Border.Default,
  },
  chosen: { borderColor: Color.Interactive.Default, backgroundColor: Color.Interactive.Default },
  down: { transform: [{ rotate: '180deg' }] },
});
