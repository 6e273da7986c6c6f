/*
 * Defines the look of the menu's rows together with the widths that their texts may fill. Both
 * come from the same constants, so a changed side margin or picture size reaches rendering and
 * measuring alike.
 */
import { StyleSheet } from 'react-native';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle, getCustomFontStyle } from '@/shared/FontStyle';
import { FontType } from '@/shared/FontType';
import { scale } from '@/shared/scale';

// The menu's rows are rendered with these styles and measured from them.

const SIDE = scale(24);
const IMAGE = scale(120);
const IMAGE_GAP = scale(16);

export const CATEGORY_WIDTH = CommonStyles.width - 2 * SIDE;
/**
 * What is left beside the picture. With a CommonStyles.width of 375 and a scale of 1, a category
 * gets 375 - 48 = 327 and a card's text 327 - 120 - 16 = 191.
 */
export const CARD_TEXT_WIDTH = CATEGORY_WIDTH - IMAGE - IMAGE_GAP;
export const CARD_TEXT_LINES = 2;
export const DIET_ICON_GAP = scale(4);

/**
 * The row's top margin and the divider's margin and height are added up by name in
 * measureCategory. Any further vertical space put on them has to be added there too.
 */
export const categoryStyles = StyleSheet.create({
  row: { marginHorizontal: SIDE, marginTop: scale(16) },
  name: FontStyle.EyebrowMediumAlt,
  description: { ...FontStyle.ParagraphXSmall, marginTop: scale(8) },
  divider: { height: scale(2), marginTop: scale(7), backgroundColor: Color.Surface.YKBlueFill },
});

/**
 * The row's vertical margin counts twice in a card's height, above and below.
 */
export const cardStyles = StyleSheet.create({
  divider: { ...CommonStyles.dividerFromNewDesign, marginHorizontal: SIDE },
  row: { flexDirection: 'row', marginHorizontal: SIDE, marginVertical: scale(16) },
  texts: { flex: 1, minHeight: IMAGE, marginLeft: IMAGE_GAP },
  name: FontStyle.ParagraphSmallMed,
  subtitle: { ...FontStyle.ParagraphXSmall, marginTop: scale(2) },
  priceRow: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', marginTop: scale(3) },
  formerPrice: { ...FontStyle.ParagraphXXSmall, marginRight: scale(6), textDecorationLine: 'line-through' },
  price: { ...FontStyle.ParagraphXSmallMed, marginRight: scale(6) },
  icons: { flexDirection: 'row', alignItems: 'center', gap: scale(6) },
});

export const badgeStyles = StyleSheet.create({
  pill: {
    alignSelf: 'flex-start',
    marginBottom: scale(4),
    paddingVertical: scale(1),
    paddingHorizontal: scale(4),
    borderRadius: scale(2),
    backgroundColor: Color.Surface.Alert,
  },
  pillText: FontStyle.ParagraphXXSmall,
  text: {
    ...getCustomFontStyle({
      fontFamily: FontType.fabrikatBold,
      fontSize: 10,
      lineHeight: 14,
      color: Color.Text.Subdued,
    }),
    marginBottom: scale(3),
  },
});
