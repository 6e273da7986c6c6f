import { StyleSheet } from 'react-native';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';

/** What the fields of all address forms share. */
export const fieldStyles = StyleSheet.create({
  heading: { ...FontStyle.EyebrowSmallAlt, marginBottom: scale(12), color: Color.Text.Default },
  choices: { flexDirection: 'row', gap: scale(12) },
  choice: {
    flex: 1,
    height: scale(48),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: Color.Border.Default,
    borderRadius: scale(4),
    backgroundColor: Color.Surface.Default,
  },
  chosen: { borderColor: Color.Border.InteractiveSelected, backgroundColor: Color.Surface.Selected },
  disabled: { opacity: 0.3 },
  choiceText: { ...FontStyle.ParagraphSmall, color: Color.Text.Default },
  chosenText: { ...FontStyle.ParagraphSmallMed, color: Color.Text.Interactive },
});
