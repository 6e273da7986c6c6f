/*
 * Holds the styles that several support components share. They are meant to be combined in style
 * arrays, where a later entry wins, so a component can adjust one locally; changing a value here
 * alters each place that uses it.
 */
import { StyleSheet } from 'react-native';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';

export const supportStyles = StyleSheet.create({
  paragraph: { ...FontStyle.ParagraphSmall, marginTop: scale(16) },
  detail: { ...FontStyle.ParagraphXSmall, color: Color.Text.Subtle },
  eyebrow: { ...FontStyle.EyebrowSmallAlt, color: Color.Text.Subtle, textTransform: 'uppercase' },
  link: { ...FontStyle.ParagraphSmallMed, color: Color.Text.Interactive, textDecorationLine: 'underline' },
  section: { marginTop: scale(24) },
  row: { flexDirection: 'row', alignItems: 'center', gap: scale(12) },
  grow: { flex: 1 },
  rule: { borderBottomWidth: 1, borderBottomColor: Color.Border.Default },
  card: {
    paddingHorizontal: scale(16),
    borderWidth: 1,
    borderRadius: scale(8),
    borderColor: Color.Border.Default,
  },
  button: { width: '100%' },
});
