import { StyleSheet } from 'react-native';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';

/** Shared by the cart, the checkout and the order page. */
export const sectionStyles = StyleSheet.create({
  section: { gap: scale(12), paddingVertical: scale(20), paddingHorizontal: scale(24) },
  divider: { height: 1, marginHorizontal: scale(24), backgroundColor: Color.Border.Default },
  row: { flexDirection: 'row', alignItems: 'center', gap: scale(8) },
  fill: { flex: 1 },
  eyebrow: { ...CommonStyles.eyebrowPrimary, textTransform: 'uppercase' },
  note: { ...FontStyle.ParagraphXSmall, color: Color.Text.Subdued },
  heading: { ...FontStyle.HeadingSmall, textAlign: 'center' },
  option: {
    gap: scale(4),
    padding: scale(16),
    borderWidth: 1,
    borderRadius: scale(4),
    borderColor: Color.Border.Default,
  },
  selected: { borderColor: Color.Border.InteractiveSelected, backgroundColor: Color.Surface.Selected },
  footer: { backgroundColor: Color.Background.Default, ...CommonStyles.shadowBlack10 },
  buttons: {
    gap: scale(4),
    paddingTop: scale(16),
    paddingHorizontal: scale(24),
    paddingBottom: scale(CommonStyles.IS_BANGSSCREEN ? 34 : 20),
  },
  button: { width: '100%' },
});
