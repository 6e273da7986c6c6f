/*
 * Holds the sizes shared by the menu rows and computes each row's height before rendering.
 * Category heights are plain sums, whereas dish heights need their texts measured and so arrive
 * through a promise.
 */
import type { TextStyle } from 'react-native';
import type { MenuCategoryItem } from '@/module/restaurantDetail/type';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { TextSize } from '@/shared/TextSize';
import type { MPDCategory } from './type';

/** The rows take their sizes and fonts from here, so that they fit the heights measured before they are rendered. */

export const HERO_HEIGHT = scale(215);
export const MPDPadding = scale(25);
export const MPDItemCategoryPaddingTop = scale(16);
export const MPItemSpacing = scale(16);
export const MPItemPriceMargin = scale(4);
export const MPItemImgHeight = scale(90);
export const MPItemTextWidthWithImg = scale(223);
export const MPItemTextWidth = scale(297);
export const TEXT_LINES = 2;

export const rowFonts = {
  category: FontStyle.EyebrowMediumAlt,
  name: FontStyle.ParagraphSmallMed,
  description: FontStyle.ParagraphXSmall,
  price: FontStyle.ParagraphXSmallMed,
};

/**
 * A font without a line height counts as 0, which would make the row too short for its text.
 */
const lineOf = (font: TextStyle): number => font.lineHeight ?? 0;

/**
 * The 22 stands for the rule below the texts: 2 high with margins of 12 and 8.
 */
export const getCategoryHeaderHeight = ({ description }: MPDCategory): number =>
  lineOf(rowFonts.category) +
  MPDItemCategoryPaddingTop +
  scale(22) +
  (description ? lineOf(rowFonts.description) : 0);

export async function getItemHeight({ menu_item: item }: MenuCategoryItem): Promise<number> {
  const hasImage = !!item?.large_images?.length;
  const width = hasImage ? MPItemTextWidthWithImg : MPItemTextWidth;
  // A missing or empty text takes no room and isn't measured.
  const measure = async (text: string | null | undefined, font: TextStyle) =>
    text
      ? TextSize.getTextHeight({ ...TextSize.getPrimaryStyle(font), text, width, numberOfLines: TEXT_LINES })
      : 0;
  const [name, description] = await Promise.all([
    measure(item?.item_name, rowFonts.name),
    measure(item?.long_description, rowFonts.description),
  ]);
  const texts = name + description + MPItemPriceMargin + lineOf(rowFonts.price);
  // Texts and image sit side by side, so the taller one counts. Unscaled, texts of 70 beside an
  // image give 32 + 1 + 90 = 123; without the image, 103.
  return 2 * MPItemSpacing + scale(1) + Math.max(texts, hasImage ? MPItemImgHeight : 0);
}
