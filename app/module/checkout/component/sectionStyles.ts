import { StyleSheet } from 'react-native';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';

/** Shared by the sections of the checkout page. */
export const sectionStyles = StyleSheet.create({
  section: { gap: scale(12), paddingVertical: scale(20), paddingHorizontal: CommonStyles.padding },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: scale(8) },
  title: CommonStyles.eyebrowPrimary,
  text: FontStyle.ParagraphSmall,
  note: { ...FontStyle.ParagraphXSmall, color: Color.Text.Subtle },
  divider: { height: 1, marginHorizontal: CommonStyles.padding, backgroundColor: Color.Border.Default },
  option: { borderWidth: 1, borderRadius: scale(4), borderColor: Color.Border.Default },
  selectedOption: { borderColor: Color.Border.InteractiveSelected, backgroundColor: Color.Surface.Selected },
});
