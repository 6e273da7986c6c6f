/*
 * Draws a menu entry as a small card, with the image beside the text, or as a big one with the
 * image on top. CategoryItem describes the entry once, picks the card by the row's type and
 * handles the press and the divider for both. The cards take count and sodium from the cart and
 * share the name, description and rating texts. Fonts, line limits and text widths come from
 * rowHeights, so the row heights and the cards should be changed together.
 */
import { useEffect } from 'react';
import { Pressable, StyleSheet, type TextStyle, View } from 'react-native';
import { testID, Text } from '@/component';
import { BestOfTolvik } from '@/component/BestOfTolvik/BestOfTolvik';
import { getBaseSize } from '@/component/PreviewImage/getBaseSize';
import { ImageCache } from '@/platform/native/ImageCache';
import { Color } from '@/shared/Color';
import { emptyLongPressFn } from '@/shared/emptyLongPressFn';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { RDPListItemType } from '@/shared/vocabulary';
import { useCartFigures } from '../../hooks';
import { describeEntry, type EntryDescription } from '../../menuEntry';
import {
  cardFonts,
  DESCRIPTION_LINES,
  hasRatingLine,
  NAME_LINES,
  SEPARATOR,
  textWidths,
} from '../../rowHeights';
import type { MenuCard, RDPListRow } from '../../type';
import { AddButton } from './AddButton';
import { CardImage } from './CardImage';
import { pressAdd, pressCard } from './presses';
import { PriceLine } from './PriceLine';

/** The size at which the item page requests its image too. */
const LARGE_IMAGE = '414x351';

interface CardProps {
  row: RDPListRow;
  card: MenuCard;
  item: EntryDescription;
}

/** The card of a dish or a bundle, small or big. It fills its row. */
export function CategoryItem({ row, card }: Omit<CardProps, 'item'>) {
  const item = describeEntry(card.itemInfo.categoryItem);
  // Any type other than NORMAL_BIG_ITEM falls to the small card.
  const Card = row.type === RDPListItemType.NORMAL_BIG_ITEM ? CategoryBigCard : CategoryCard;
  // The divider is positioned absolutely at the bottom edge, so showing it doesn't move the
  // content. The test id tells the kinds apart: 'Soup meal' for a dish, 'Soup bundleDetail' for a
  // bundle.
  return (
    <Pressable
      {...testID(`${item.name} ${item.isBundle ? 'bundleDetail' : 'meal'}`)}
      accessible={false}
      style={styles.card}
      onPress={() => pressCard(card)}
      onLongPress={emptyLongPressFn}
    >
      <Card row={row} card={card} item={item} />
      {row.isShowLine && <View style={styles.divider} />}
    </Pressable>
  );
}

function CategoryCard({ row, card, item }: CardProps) {
  const { categoryItem: entry } = card.itemInfo;
  const { count, sodium } = useCartFigures(entry);
  // The condensed form has a smaller image of 70x70, no description and a text column that grows
  // into the free width.
  const isCondensed = !!entry.display_condensed_view;
  const fonts = cardFonts.regular;
  const hasQuickAdd = !!row.itemInfo?.enableQuickAdd;
  // Puts the rating either on the price line or on a line of its own below it, never both. The
  // decision comes from rowHeights because the extra line adds to the card's height.
  const isRatingBelow = hasRatingLine(item, hasQuickAdd);

  // Undefined for a bundle and for a dish without large images, and then nothing is preloaded.
  const largeImage = item.isBundle ? undefined : item.largeImages[0]?.image_url;
  useEffect(() => {
    // Fetches the dish's large image ahead of time, with the 'origin' in its URL replaced by the
    // fitting size. Size and URL must match what the item page asks for, or the cached image
    // wouldn't be used there.
    if (largeImage) ImageCache.preload([largeImage.replace('origin', getBaseSize(LARGE_IMAGE).fitSize)]);
  }, [largeImage]);

  // When the text is no taller than the image, the automatic top margin pushes the price line down
  // to the bottom of the row. A sold-out dish keeps its add button, but dimmed and disabled, so
  // the layout stays the same.
  return (
    <View style={styles.line}>
      <CardImage
        uri={item.thumbnail}
        size={isCondensed ? '70x70' : '90x90'}
        count={count}
        soldOut={item.soldOut}
        spotlight={item.spotlight}
        imageTestID={`${item.name}_image_on_rdp`}
        soldOutTestID={`${item.name}_${item.isBundle ? 'bundle_detail' : 'meal'}_sold_out_image`}
        countStyle={isCondensed && styles.condensedCount}
        spotlightStyle={isCondensed && styles.condensedSpotlight}
      />
      <View style={[styles.texts, { width: textWidths.card(hasQuickAdd) }, isCondensed && styles.wide]}>
        <BestOfTolvik featuredCollectionBadgeInfo={item.badge} styles={styles.badge} />
        <Name item={item} style={fonts.name} />
        {!isCondensed && <Description item={item} style={{ ...fonts.description, marginTop: scale(1) }} />}
        <PriceLine
          {...item}
          sodium={sodium}
          style={[styles.priceLine, !row.isLargeThanImageHeight && styles.atImageBottom]}
        >
          {!isRatingBelow && <RatingText item={item} style={styles.ratingBeside} />}
        </PriceLine>
        {isRatingBelow && <RatingText item={item} style={styles.ratingBelow} />}
      </View>
      {hasQuickAdd && (
        <AddButton
          name={item.name}
          disabled={item.soldOut}
          style={[styles.add, item.soldOut && styles.dimmed]}
          onPress={() => pressAdd(card)}
        />
      )}
    </View>
  );
}

function CategoryBigCard({ card, item }: CardProps) {
  const { categoryItem: entry } = card.itemInfo;
  const { count, sodium } = useCartFigures(entry);
  const { name, description } = cardFonts.regular;
  // The badge lies on the image here, so it is left out when the dish is sold out. The rating
  // stays beside the price, since this card has no separate line for it.
  return (
    <View>
      <CardImage
        uri={item.largeImages[0]?.image_url}
        size={LARGE_IMAGE}
        count={count}
        soldOut={item.soldOut}
        spotlight={item.spotlight}
        imageTestID={`${item.name}_image_on_rdp`}
        soldOutTestID={`${item.name}${item.isBundle ? '' : '_meal'}_sold_out_image`}
        imageStyle={styles.bigImage}
      >
        {!item.soldOut && (
          <BestOfTolvik featuredCollectionBadgeInfo={item.badge} styles={styles.badgeOnImage} />
        )}
      </CardImage>
      <Name item={item} style={{ ...name, width: textWidths.bigCardName(entry), marginTop: scale(20) }} />
      <Description item={item} style={{ ...description, marginTop: scale(4) }} />
      <PriceLine {...item} sodium={sodium} style={styles.priceLine}>
        <RatingText item={item} style={styles.ratingBeside} />
      </PriceLine>
    </View>
  );
}

interface CardTextProps {
  item: EntryDescription;
  style: TextStyle;
}

const Name = ({ item, style }: CardTextProps) => (
  <Text {...testID(`${item.name}_name_on_rdp`)} numberOfLines={NAME_LINES} style={style}>
    {item.name}
  </Text>
);

/**
 * An empty or missing description becomes false, which draws nothing and takes no space. The
 * subdued colour comes last and wins over one in the given font style.
 */
const Description = ({ item, style }: CardTextProps) =>
  !!item.description && (
    <Text
      {...testID(`${item.name}_short_description_on_rdp`)}
      numberOfLines={DESCRIPTION_LINES}
      style={[style, styles.description]}
    >
      {item.description}
    </Text>
  );

/**
 * Here the caller's style comes last, so it can place the text beside the price or below it.
 */
const RatingText = ({ item, style }: CardTextProps) =>
  !!item.ratingText && (
    <Text numberOfLines={1} style={[styles.rating, style]}>
      {item.ratingText}
    </Text>
  );

/**
 * The price line has a fixed height, so its content can't change the height of the card. The
 * condensed styles override just the offsets of the count and the spotlight tag to suit the
 * smaller image.
 */
const styles = StyleSheet.create({
  card: { flex: 1, justifyContent: 'center', marginHorizontal: scale(25) },
  divider: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    height: SEPARATOR,
    backgroundColor: Color.Border.Default,
  },
  line: { flexDirection: 'row' },
  texts: { marginLeft: scale(15) },
  wide: { flexGrow: 1 },
  badge: { marginBottom: scale(2) },
  description: { color: Color.Text.Subdued },
  priceLine: { height: scale(27), paddingTop: scale(3) },
  atImageBottom: { marginTop: 'auto' },
  rating: { ...FontStyle.ParagraphXSmallMed, color: Color.Text.Highlight },
  ratingBeside: { flexShrink: 1, marginLeft: scale(8) },
  ratingBelow: { marginTop: scale(4) },
  add: { alignSelf: 'flex-start', marginTop: scale(24), marginLeft: scale(15) },
  dimmed: { opacity: 0.3 },
  condensedCount: { left: -scale(12) },
  condensedSpotlight: { top: -scale(5) },
  bigImage: { width: textWidths.full, height: scale(220) },
  badgeOnImage: { position: 'absolute', bottom: scale(8), left: scale(8) },
});
