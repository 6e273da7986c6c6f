/*
 * Adds up row heights from measured texts and fixed, scaled parts. A menu entry is first reduced
 * to its description, its texts are measured at the widths and fonts set here, and for cards
 * beside an image the sum goes through one helper that applies the image's minimum height and the
 * padding. Measuring is asynchronous, so the exported height functions return promises. The fixed
 * numbers stand for spacing in the cards, so a margin changed in a card has to be changed here as
 * well.
 */
import type { TextStyle } from 'react-native';
import { roundToNearestPixel } from '@/platform/window';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { FormatUtil } from '@/shared/FormatUtil';
import { scale } from '@/shared/scale';
import { TextSize } from '@/shared/TextSize';
import { describeEntry, type EntryDescription, getDietaryCount, savedChoiceText } from './menuEntry';
import type { MenuCategoryItem, TolvikCategoryViewV2 } from './type';

/**
 * The heights of the menu's rows, known before any of them is rendered. The cards take their fonts, widths and line
 * limits from here, so that they fit their rows.
 */

export const SEPARATOR = roundToNearestPixel(1);
export const SECTION_RULE = roundToNearestPixel(2);
export const SPECIAL_HEADER_HEIGHT = scale(52);
export const NAME_LINES = 3;
export const DESCRIPTION_LINES = 2;

/**
 * The page's width less 25 scaled units on either side.
 */
const FULL_WIDTH = CommonStyles.width - 2 * scale(25);
const IMAGE_HEIGHT = scale(90);
const CARD_PADDING = scale(40);

export const textWidths = {
  full: FULL_WIDTH,
  // Quick add takes 40 scaled units from the texts, so the same name can wrap into more lines with
  // it than without.
  card: (hasQuickAdd: boolean) => CommonStyles.width - scale(156) - (hasQuickAdd ? scale(40) : 0),
  bigCardName: ({ menu_item }: MenuCategoryItem) =>
    FULL_WIDTH - (menu_item?.rating?.taste_rating ? scale(45) : 0),
  goTo: CommonStyles.width - scale(195),
  tile: scale(90),
};

export const cardFonts = {
  regular: { name: FontStyle.ParagraphAppMediumMed, description: FontStyle.ParagraphXSmall },
  /** For measuring only: a popular card is rendered like a regular one, which fits into that height. */
  popular: { name: CommonStyles.heading4, description: CommonStyles.body2 },
  goTo: { name: CommonStyles.volteMenuTitle, description: FontStyle.ParagraphXSmall },
};

export interface CardHeight {
  height: number;
  /**
   * True only when the content is strictly taller than the image. Big and Go-To cards report false
   * whatever their content.
   */
  isLargeThanImageHeight: boolean;
}

const textHeight = (text: string, style: TextStyle, width: number, numberOfLines?: number) =>
  TextSize.getTextHeight({ ...TextSize.getPrimaryStyle(style), text, width, numberOfLines });

/** A text that takes no room when it is empty. */
const optionalHeight: typeof textHeight = async (text, ...layout) => (text ? textHeight(text, ...layout) : 0);

/** Whether the icons leave too little room for the rating text beside them. */
export function hasRatingLine({ ratingText, diets, spiceLevel }: EntryDescription, hasQuickAdd: boolean) {
  // Two icons are enough to push the rating onto its own line beside quick add, three without it.
  // An entry without a rating text never gets the line.
  return !!ratingText && getDietaryCount({ diets, spicy: true, spiceLevel }) >= (hasQuickAdd ? 2 : 3);
}

const badgeHeight = ({ badge }: EntryDescription) => (badge ? scale(22) : 0);

/**
 * Diet icons make the price line taller: 24 scaled units with at least one diet, 20 without.
 */
const priceLineHeight = ({ diets }: EntryDescription) => scale(diets.length > 0 ? 24 : 20);

/**
 * The padding is added after the comparison, so it doesn't affect the flag. Before scaling,
 * content of 70 gives 90 + 40 = 130 and false, while content of 134 gives 174 and true.
 */
const besideImage = (content: number): CardHeight => ({
  height: Math.max(content, IMAGE_HEIGHT) + CARD_PADDING,
  isLargeThanImageHeight: content > IMAGE_HEIGHT,
});

/** A small card's texts without the price line. */
async function smallCardTexts(item: EntryDescription, kind: 'popular' | 'regular', hasQuickAdd: boolean) {
  const width = textWidths.card(hasQuickAdd);
  // A missing badge, description or rating line adds 0, but the gap of 1 below the name counts
  // even without a description.
  return (
    badgeHeight(item) +
    (await textHeight(item.name, cardFonts[kind].name, width, NAME_LINES)) +
    scale(1) +
    (await optionalHeight(item.description, cardFonts[kind].description, width, DESCRIPTION_LINES)) +
    (hasRatingLine(item, hasQuickAdd) ? scale(24) : 0)
  );
}

export async function sectionHeaderHeight({
  name,
  description,
  icon,
}: TolvikCategoryViewV2): Promise<number> {
  // An icon stands in for the title with a fixed height, so the name isn't measured then.
  // Otherwise it is measured in capitals, which can wrap where the original spelling fits.
  const title = icon
    ? scale(24)
    : await textHeight(FormatUtil.stringToUpperCase(name), CommonStyles.sectionHeaderTitle, FULL_WIDTH);
  const text = await optionalHeight(description ?? '', FontStyle.ParagraphXSmall, FULL_WIDTH);
  // The gap of 7 belongs to the description and goes away with it.
  return title + (text > 0 ? text + scale(7) : 0) + scale(36) + SECTION_RULE;
}

export async function getItemHeight(entry: MenuCategoryItem, hasQuickAdd: boolean): Promise<CardHeight> {
  return besideImage((await smallCardTexts(describeEntry(entry), 'regular', hasQuickAdd)) + scale(27));
}

export async function getPopularItemHeight(entry: MenuCategoryItem): Promise<CardHeight> {
  const item = describeEntry(entry);
  // The price line takes the place of the fixed 27 of a regular card. The texts are measured at
  // the width without quick add.
  return besideImage((await smallCardTexts(item, 'popular', false)) + priceLineHeight(item));
}

export async function getBigItemHeight(entry: MenuCategoryItem): Promise<CardHeight> {
  const { name, description } = describeEntry(entry);
  const fonts = cardFonts.regular;
  const title = await textHeight(name, fonts.name, textWidths.bigCardName(entry), NAME_LINES);
  const text = await optionalHeight(description, fonts.description, FULL_WIDTH, DESCRIPTION_LINES);
  // The fixed parts alone come to 220 + 20 + 27 = 267 scaled units, far above the image's minimum
  // of 90, so besideImage isn't needed here.
  const content = scale(220) + scale(20) + title + (description ? scale(4) + text : 0) + scale(27);
  return { height: content + CARD_PADDING, isLargeThanImageHeight: false };
}

/** An estimate: the card reports its own height once it is laid out. */
export async function getGotosItemHeight(entry: MenuCategoryItem): Promise<CardHeight> {
  const item = describeEntry(entry);
  const summary = savedChoiceText(entry);
  // The saved choices are measured without a line limit, unlike the name, so a long selection
  // makes the row taller.
  const content =
    badgeHeight(item) +
    (await textHeight(item.name, cardFonts.goTo.name, textWidths.goTo, NAME_LINES)) +
    scale(5) +
    (await optionalHeight(summary, cardFonts.goTo.description, textWidths.goTo)) +
    scale(summary ? 10 : 8) +
    priceLineHeight(item);
  return { height: besideImage(content).height - scale(3), isLargeThanImageHeight: false };
}

export async function getCarouselListHeight(entries: readonly MenuCategoryItem[]): Promise<number> {
  const names = await Promise.all(
    entries.map((entry) =>
      textHeight(describeEntry(entry).name, FontStyle.ParagraphXSmallMed, textWidths.tile, 2),
    ),
  );
  // The tallest name sets the height for all tiles. The 0 keeps an empty list at the fixed 164,
  // since Math.max without arguments is -Infinity.
  return scale(164) + Math.max(0, ...names);
}
