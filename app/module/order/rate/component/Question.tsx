import { StyleSheet, View } from 'react-native';
import { RatingsView, Text } from '@/component';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { Chip } from '../../common/component/Chip';
import type { RatingQuestionRecord } from '../type';

interface QuestionProps {
  question: RatingQuestionRecord;
  value: string | undefined;
  onChange: (value: string) => void;
}

export function Scores({ question: { options, scale_labels }, value, onChange }: QuestionProps) {
  return (
    <View style={styles.scores}>
      <RatingsView
        ratingsArrays={(options ?? []).map((option) => ({ value: option, label: option }))}
        value={value}
        style={styles.centered}
        onPress={onChange}
      />
      <View style={styles.labels}>
        {scale_labels?.map((label) => (
          <Text key={label} style={styles.label}>
            {label}
          </Text>
        ))}
      </View>
    </View>
  );
}

export function Choices({ question, value, onChange }: QuestionProps) {
  const options = question.options ?? [];
  const chosen = value?.split(',') ?? [];
  const toggle = (option: string) =>
    onChange(options.filter((one) => chosen.includes(one) !== (one === option)).join(','));
  return (
    <View style={[styles.choices, styles.centered]}>
      {options.map((option) => (
        <Chip
          key={option}
          role="checkbox"
          title={option}
          isSelected={chosen.includes(option)}
          onPress={() => toggle(option)}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  scores: { alignSelf: 'center', maxWidth: '100%', gap: scale(8) },
  centered: { justifyContent: 'center' },
  labels: { flexDirection: 'row', justifyContent: 'space-between' },
  label: { ...FontStyle.ParagraphXXSmall, color: Color.Text.Subtle },
  choices: { flexDirection: 'row', flexWrap: 'wrap', gap: scale(8) },
});
