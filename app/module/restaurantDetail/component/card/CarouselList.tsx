/*
 * Shows a category as a row of tiles that scrolls sideways, and reports how far the customer gets.
 * CarouselList turns each entry into a card with the row's type and section, and Tile draws it and
 * passes presses on to the shared press handlers. One slot width drives both the layout of the
 * list and the scroll report, so the tile styles have to agree with it.
 */
import { useRef } from 'react';
import {
  FlatList,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Pressable,
  StyleSheet,
  View,
} from 'react-native';
import { Text } from '@/component';
import { emptyLongPressFn } from '@/shared/emptyLongPressFn';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { useCartFigures } from '../../hooks';
import { describeEntry } from '../../menuEntry';
import { RestaurantDetailEvent } from '../../RestaurantDetailEvent';
import { textWidths } from '../../rowHeights';
import type { MenuCard, RDPListRow } from '../../type';
import { ImageAddButton } from './AddButton';
import { CardImage } from './CardImage';
import { pressAdd, pressCard } from './presses';

const INSET = scale(25);
const GAP = scale(16);
const SLOT = textWidths.tile + GAP;
/** The tiles that are in view before any scrolling. */
const FIRST_TILES = 3;

/**
 * Lets the list find a tile without measuring it: tile 2 starts at INSET + 2 * SLOT. The left
 * padding, tile width and right margin in the styles must add up to the same numbers, or tiles
 * would be looked for in the wrong place.
 */
const getItemLayout = (_: unknown, index: number) => ({ index, length: SLOT, offset: INSET + SLOT * index });

/** A condensed category: its items as tiles that scroll sideways. */
export function CarouselList({ row: { type, sectionInfo, itemInfo } }: { row: RDPListRow }) {
  const entries = itemInfo?.carouselList ?? [];
  // Stays undefined until the first scroll event, which is how the start of scrolling is told from
  // its progress. Afterwards it holds the positions already reported.
  const reported = useRef<Set<number>>(undefined);

  const reportScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { name } = sectionInfo.categoryInfo;
    // Has to run before the set is created on the next line, or the start would never be reported.
    if (!reported.current) RestaurantDetailEvent.logCarouselScrollInitiated(name);
    reported.current ??= new Set();
    // The 1-based position of the tile coming into view. With a slot of 106 and scale(32) at 32,
    // an offset of 0 gives trunc(32 / 106) + 4 = 4, and an offset of 74 gives trunc(106 / 106) + 4
    // = 5.
    const position = Math.trunc((nativeEvent.contentOffset.x + scale(32)) / SLOT) + FIRST_TILES + 1;
    // Scroll events repeat many times for one tile, so each position is reported once. A list of
    // three tiles or fewer reports no progress, because positions start at 4.
    if (position > entries.length || reported.current.has(position)) return;
    reported.current.add(position);
    RestaurantDetailEvent.logCarouselScrollProgress(name, position, position === entries.length);
  };

  return (
    <FlatList
      horizontal
      data={entries}
      keyExtractor={({ index }) => String(index)}
      renderItem={({ item }) => (
        <Tile card={{ type, sectionInfo, itemInfo: item }} hasQuickAdd={!!itemInfo?.enableQuickAdd} />
      )}
      getItemLayout={getItemLayout}
      initialNumToRender={FIRST_TILES + 1}
      bounces={false}
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      contentContainerStyle={styles.tiles}
      onScroll={reportScroll}
    />
  );
}

function Tile({ card, hasQuickAdd }: { card: MenuCard; hasQuickAdd: boolean }) {
  const item = describeEntry(card.itemInfo.categoryItem);
  const { count } = useCartFigures(card.itemInfo.categoryItem);
  // The Pressable isn't one accessible element, so the add button inside can be reached by itself.
  // The image has its own View so that the badges hang on its corner and not on the tile's
  // padding.
  return (
    <Pressable
      accessible={false}
      style={styles.tile}
      onPress={() => pressCard(card)}
      onLongPress={emptyLongPressFn}
    >
      <View>
        <CardImage
          uri={item.thumbnail}
          size="90x90"
          count={count}
          soldOut={item.soldOut}
          spotlight={item.spotlight}
        >
          {hasQuickAdd && !item.soldOut && <ImageAddButton name={item.name} onPress={() => pressAdd(card)} />}
        </CardImage>
      </View>
      <Text numberOfLines={2} style={styles.name}>
        {item.name}
      </Text>
      <Text numberOfLines={1} style={styles.price}>
        {item.price}
      </Text>
    </Pressable>
  );
}

/**
 * The right padding of 9 and the last tile's margin of 16 make 25, the same as the left inset. The
 * tile's top padding leaves room for the count, which sticks out 12 above the image.
 */
const styles = StyleSheet.create({
  tiles: { paddingLeft: INSET, paddingRight: scale(9) },
  tile: { width: textWidths.tile, marginRight: GAP, paddingTop: scale(20) },
  name: { ...FontStyle.ParagraphXSmallMed, marginTop: scale(12) },
  price: { ...FontStyle.ParagraphXSmall, marginTop: scale(6) },
});
