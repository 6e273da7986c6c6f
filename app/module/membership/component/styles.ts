/*
 * Holds shared membership styles for rows, text and a bottom-padded sheet with its close button.
 */
import { StyleSheet } from 'react-native';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { FontType } from '@/shared/FontType';
import { scale } from '@/shared/scale';

/**
 * `close` is positioned absolutely, so it takes no part in the `gap` between a sheet's children.
 * `link` and `medium` set no font size; that has to come from another style.
 */
export const membershipStyles = StyleSheet.create({
  inset: { paddingHorizontal: CommonStyles.padding },
  row: { flexDirection: 'row', alignItems: 'center', gap: scale(12) },
  grow: { flex: 1 },
  centered: { alignSelf: 'center', textAlign: 'center' },
  ruled: { borderBottomWidth: 1, borderBottomColor: Color.Border.Default },
  medium: { fontFamily: FontType.volteMedium },
  link: { fontFamily: FontType.volteMedium, color: Color.Text.Interactive, textDecorationLine: 'underline' },
  footnote: { ...FontStyle.ParagraphXXSmall, color: Color.Text.Subtle },
  sheet: {
    gap: scale(12),
    paddingTop: scale(40),
    paddingHorizontal: CommonStyles.padding,
    paddingBottom: scale(34),
  },
  close: { position: 'absolute', top: scale(24), right: scale(24) },
});
