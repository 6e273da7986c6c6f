import { StyleSheet } from 'react-native';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';

/** Styles shared by the subscription's pages and sheets. */
export const pageStyles = StyleSheet.create({
  fill: { flex: 1 },
  content: { padding: scale(24) },
  title: { ...FontStyle.HeadingSmall, marginBottom: scale(8) },
  intro: { ...FontStyle.ParagraphSmall, color: Color.Text.Subdued, marginBottom: scale(16) },
  eyebrow: { ...FontStyle.EyebrowSmallAlt, textTransform: 'uppercase' },
  note: { ...FontStyle.ParagraphXSmall, color: Color.Text.Subdued },
  struck: { color: Color.Text.Subtle, textDecorationLine: 'line-through' },
  row: { flexDirection: 'row', alignItems: 'center', gap: scale(12) },
  rule: { borderBottomWidth: StyleSheet.hairlineWidth, borderColor: Color.Border.Default },
  selected: { borderColor: Color.Border.InteractiveSelected, backgroundColor: Color.Surface.Selected },
});
