/*
 * Draws a pair of thumbs that act as radio buttons, for deliveries and dishes alike. The selection
 * lives with the caller: a press reports "true" or "false", and the thumb changes when that text
 * comes back as value.
 */
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Thumb } from '@/component';
import { Color } from '@/shared/Color';
import type { Maybe } from '@/shared/format/Maybe';
import { scale } from '@/shared/scale';
import { sectionStyles } from '../../../common/styles';

interface ThumbViewProps {
  /** "true" for thumbs up and "false" for thumbs down. */
  value: Maybe<string>;
  style?: StyleProp<ViewStyle>;
  onChange: (value: string) => void;
}

/**
 * Answers are texts because they are compared and saved as such. One upward icon serves both,
 * turned by 180 degrees for thumbs down.
 */
const THUMBS = [
  { answer: 'false', label: 'Thumbs down', rotate: '180deg' },
  { answer: 'true', label: 'Thumbs up', rotate: '0deg' },
];

/**
 * A null or undefined value matches neither answer, so no thumb is selected.
 */
export const ThumbView = ({ value, style, onChange }: ThumbViewProps) => (
  <View style={[styles.row, style]}>
    {THUMBS.map(({ answer, label, rotate }) => (
      <Pressable
        key={answer}
        role="radio"
        aria-label={label}
        aria-checked={value === answer}
        style={[styles.thumb, value === answer && sectionStyles.selected, { transform: [{ rotate }] }]}
        onPress={() => onChange(answer)}
      >
        <Thumb width={24} height={21.9} />
      </Pressable>
    ))}
  </View>
);

/**
 * A radius of 28 is half of the 56 side, which makes the thumb a circle.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: scale(40) },
  thumb: {
    width: scale(56),
    height: scale(56),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: scale(28),
    borderColor: Color.Border.Default,
  },
});
