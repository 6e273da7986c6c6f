/*
 * Turns the menu's categories into one flat list of rows whose heights are known before they are
 * rendered. getCategoriesNavAndLists walks the categories in order and emits a category row
 * followed by its product rows. Each height is the sum of measured texts and of the margins in the
 * styles that the rows are rendered with. A change to a row's layout therefore has to be repeated
 * in the sums here, or the list's offsets drift from what is on the screen.
 */
import type { TextStyle } from 'react-native';
import { getDiets } from '@/component/DietIcons/getDiets';
import { getSpicyLevelData } from '@/component/SpicyIcon/getSpicyLevelData';
import { scale } from '@/shared/scale';
import { TextSize } from '@/shared/TextSize';
import {
  badgeStyles,
  CARD_TEXT_LINES,
  CARD_TEXT_WIDTH,
  cardStyles,
  CATEGORY_WIDTH,
  categoryStyles,
  DIET_ICON_GAP,
} from './rowStyles';
import type { YKCategoryRow, YKMenuCategoryRecord, YKMenuListRow, YKMenuProductRecord } from './type';

const NO_SIZE = { width: 0, height: 0 };

/** What a card says about price and cook time. A subscriber's card says nothing without a subscriber's price. */
export function getPriceTexts(product: YKMenuProductRecord, isSubscriber: boolean) {
  // With prices of $10 and $9 for subscribers and 25 minutes, a subscriber gets "$10" as the
  // former price and "$9 · 25 min", anyone else no former price and "$10 · 25 min".
  const price = isSubscriber ? product.formatted_subscribe_and_save_price : product.formatted_price;
  return {
    formerPrice: isSubscriber && price ? product.formatted_price : '',
    price: price ? `${price} · ${product.average_cook_time} min` : '',
  };
}

/**
 * An absent text adds no height and isn't measured.
 */
const measureHeight = async (
  text: string | null | undefined,
  style: TextStyle,
  width: number,
  numberOfLines?: number,
) => (text ? TextSize.getFullTextHeight({ text, style, width, numberOfLines }) : 0);

const measureInCard = async (text: string, style: TextStyle) =>
  text ? TextSize.getTextLayout({ text, style, width: CARD_TEXT_WIDTH }) : NO_SIZE;

/**
 * The name is measured in capitals because case changes its width, and with it the number of
 * lines.
 */
async function measureCategory({ name, description }: YKCategoryRow['categoryData']): Promise<number> {
  const { row, divider } = categoryStyles;
  return (
    row.marginTop +
    (await measureHeight(name?.toUpperCase(), categoryStyles.name, CATEGORY_WIDTH)) +
    (await measureHeight(description, categoryStyles.description, CATEGORY_WIDTH)) +
    divider.marginTop +
    divider.height
  );
}

async function measureBadge({ badge }: YKMenuProductRecord): Promise<number> {
  const { pill, pillText, text } = badgeStyles;
  const name = badge?.primary_badge?.name;
  if (!name) return 0;
  // A pill's own horizontal extent leaves its text less room, so that is subtracted before
  // measuring, while its vertical extent is added to the text's height.
  return badge.primary_badge_display_type === 'BADGE'
    ? TextSize.getLayoutHeight(pill) +
        (await measureHeight(name, pillText, CARD_TEXT_WIDTH - TextSize.getLayoutWidth(pill)))
    : measureHeight(name.toUpperCase(), text, CARD_TEXT_WIDTH);
}

function measureIcons({ diet_codes, spice_level }: YKMenuProductRecord) {
  const diets = getDiets(diet_codes);
  const spice = spice_level ? getSpicyLevelData(spice_level).imageStyle : NO_SIZE;
  // Without this return, the sum below would start at minus one gap and claim the height of icons
  // that aren't there.
  if (diets.length === 0) return spice;
  // The sum starts with the gaps between the icons. Two diets, one of them GLUTEN_FREE_OPTIONAL,
  // take 4 + 55 + 24 = 83 before scaling.
  const dietsWidth = diets.reduce(
    (width, diet) => width + scale(diet === 'GLUTEN_FREE_OPTIONAL' ? 55 : 24),
    (diets.length - 1) * DIET_ICON_GAP,
  );
  return { width: dietsWidth + (spice_level ? cardStyles.icons.gap + spice.width : 0), height: scale(24) };
}

/** The row's parts stand side by side, and one that doesn't fit begins a new line. */
async function measurePriceRow(product: YKMenuProductRecord, isSubscriber: boolean): Promise<number> {
  const { formerPrice, price } = getPriceTexts(product, isSubscriber);
  const parts = [
    await measureInCard(formerPrice, cardStyles.formerPrice),
    await measureInCard(price, cardStyles.price),
    measureIcons(product),
  ];
  let above = 0;
  let line = NO_SIZE;
  for (const part of parts) {
    // In a width of 100, parts of 40, 50 and 30 with heights 12, 14 and 24 give a first line of 90
    // by 14; the third part would reach 120, so it moves down and the total is 14 + 24 = 38. An
    // exact fit stays on its line. A part too wide even for an empty line adds no blank line above
    // itself.
    if (line.width + part.width > CARD_TEXT_WIDTH) {
      above += line.height;
      line = NO_SIZE;
    }
    line = { width: line.width + part.width, height: Math.max(line.height, part.height) };
  }
  return cardStyles.priceRow.marginTop + above + line.height;
}

async function measureCard(
  product: YKMenuProductRecord,
  index: number,
  isSubscriber: boolean,
): Promise<number> {
  const { divider, row, texts, name, subtitle } = cardStyles;
  const content =
    (await measureBadge(product)) +
    (await measureHeight(product.name, name, CARD_TEXT_WIDTH, CARD_TEXT_LINES)) +
    (await measureHeight(product.subtitle, subtitle, CARD_TEXT_WIDTH, CARD_TEXT_LINES)) +
    (await measurePriceRow(product, isSubscriber));
  // The divider belongs to the card below it, so a category's first card has none. Short texts
  // don't make a card lower than its picture, whose height is the minimum.
  return (index > 0 ? divider.height : 0) + 2 * row.marginVertical + Math.max(content, texts.minHeight);
}

/** The menu's rows with their heights, from which the list knows where every category begins. */
export async function getCategoriesNavAndLists(
  categories: readonly YKMenuCategoryRecord[],
  isFromSubscription: boolean,
): Promise<{ list: YKMenuListRow[] }> {
  const list: YKMenuListRow[] = [];
  const totalItem = categories.flatMap(({ products }) => products).length;
  for (const [categoryIndex, { products, ...categoryData }] of categories.entries()) {
    list.push({ type: 'Category', height: await measureCategory(categoryData), categoryData });
    // The measurements are awaited one after another, which keeps the rows in display order.
    for (const [index, productData] of products.entries()) {
      list.push({
        type: 'Product',
        height: await measureCard(productData, index, isFromSubscription),
        productData,
        index,
        isLastItem: index === products.length - 1,
        categoryIndex,
        categoryItemLength: products.length,
        categoryName: categoryData.name,
        categoryLength: categories.length,
        totalItem,
      });
    }
  }
  return { list };
}
