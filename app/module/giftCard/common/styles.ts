import { StyleSheet } from 'react-native';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';

export const CARD_SIZE = { width: scale(276), height: scale(174) } as const;

export const giftCardStyles = StyleSheet.create({
  grow: { flex: 1 },
  inset: { paddingHorizontal: CommonStyles.padding },
  heading: { ...FontStyle.HeadingSmall, textAlign: 'center' },
  lead: { ...FontStyle.ParagraphSmall, textAlign: 'center' },
  link: { color: Color.Text.Interactive, textDecorationLine: 'underline' },
  divider: { height: 1, backgroundColor: Color.Border.Default },
  card: { ...CARD_SIZE, borderRadius: scale(10), overflow: 'hidden' },
});
