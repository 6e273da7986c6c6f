import { StyleSheet } from 'react-native';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';

/** The list leaves the same margin on both sides of its cards. */
export const CARD_WIDTH = CommonStyles.width - 2 * CommonStyles.padding;

/** Beside a rating. */
export const smallStar = { width: scale(9), height: scale(9) };

/** What the cards of the list's sections and of a found cuisine have in common. */
export const cardStyles = StyleSheet.create({
  cell: { paddingHorizontal: CommonStyles.padding, paddingBottom: scale(16) },
  card: {
    overflow: 'hidden',
    borderRadius: scale(8),
    backgroundColor: CommonStyles.Surface.Default,
  },
  /** Shown until the image has loaded. */
  image: { backgroundColor: CommonStyles.color.warmWhite },
  info: { padding: scale(16) },
  infoUnderBadge: { paddingTop: scale(18) },
  closed: { opacity: 0.6 },
  name: { ...FontStyle.HeadingXXSmall, marginBottom: scale(4) },
  fact: { ...FontStyle.ParagraphXSmall, color: CommonStyles.Text.Subtle },
  cuisine: { flexShrink: 1 },
  localFact: { color: CommonStyles.Text.Default },
  status: { ...FontStyle.ParagraphXSmallMed, color: CommonStyles.Text.Default },
  divider: { ...CommonStyles.dividerStyle, marginTop: scale(12), marginBottom: scale(10) },
  description: { ...FontStyle.ParagraphXSmall, color: CommonStyles.Text.Subdued },
});
