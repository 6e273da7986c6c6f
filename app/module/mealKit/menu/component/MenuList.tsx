/*
 * Renders a week's menu as one flat list of category and product rows, each drawn at the height
 * that the row itself carries. The page supplies rows, card settings and header, and the scroll
 * object supplies the list's ref, the scroll handler and the deepest jump. The week of the rows is
 * compared with the active week to tell whether the rows are out of date.
 */
import { type ReactElement, useMemo, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { testID } from '@/component';
import { PullToRefresh } from '@/platform/view/PullToRefresh';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';
import type { YKMenuListRow, YKProductRow } from '../../common/type';
import type { MenuScroll } from '../hooks';
import { type CardSettings, Category, ItemCard } from './rows';

interface MenuListProps {
  /** Null for a page that has no menu. */
  rows: readonly YKMenuListRow[] | null;
  /** The week to which the rows belong. */
  listCycleId: string | null;
  /**
   * Its activeCycleId is the chosen week, which may be ahead of listCycleId while the chosen
   * week's rows are on their way.
   */
  cards: CardSettings;
  getQuantity: (product: YKProductRow) => number;
  scroll: MenuScroll;
  header: ReactElement;
  footer?: ReactElement | null;
  hasCartBanner: boolean;
  onRefresh: () => void;
}

/**
 * One shared array, so that the memo in MenuList sees the same data each time a page without a
 * menu renders.
 */
const NO_ROWS: readonly YKMenuListRow[] = [];

/**
 * Room below the last row, so that the cart banner doesn't cover it.
 */
const CART_BANNER_SPACE = scale(70);

function getFrames(rows: readonly YKMenuListRow[]) {
  let offset = 0;
  return rows.map(({ height: length }, index) => ({ index, length, offset: (offset += length) }));
}

/** A week's menu. Until another week's rows are there, the former ones stay, faded and without effect. */
export function MenuList({ rows, cards, getQuantity, scroll, ...list }: MenuListProps) {
  const data = rows ?? NO_ROWS;
  const frames = useMemo(() => getFrames(data), [data]);
  // The list's own height, 0 until the first layout. With the deepest jump added it gives the
  // content's least height, so even the last category of a short menu can scroll to the top: a
  // jump to 2000 in a list 700 high needs 2700.
  const [height, setHeight] = useState(0);
  const isStale = list.listCycleId !== cards.activeCycleId;
  // Null makes the cards ignore taps, as a former row opened with the new week's id would mix two
  // weeks.
  const activeCycleId = isStale ? null : cards.activeCycleId;

  return (
    <FlatList
      {...testID('meal_kit_menu')}
      ref={scroll.flatList}
      data={data}
      keyExtractor={({ type }, index) => `${type}_${index}`}
      renderItem={({ item: row }) => (
        <View style={[{ height: row.height }, isStale && styles.stale]}>
          {row.type === 'Product' ? (
            <ItemCard {...row} {...cards} activeCycleId={activeCycleId} quantityInCart={getQuantity(row)} />
          ) : (
            <Category {...row} />
          )}
        </View>
      )}
      getItemLayout={(_, index) => frames[index] ?? { index, length: 0, offset: 0 }}
      windowSize={150}
      ListHeaderComponent={list.header}
      ListFooterComponent={list.footer}
      ListFooterComponentStyle={styles.footer}
      contentContainerStyle={{
        minHeight: rows ? scroll.deepestJump + height : 0,
        paddingBottom: list.hasCartBanner ? CART_BANNER_SPACE : 0,
      }}
      refreshControl={
        <PullToRefresh
          refreshing={false}
          tintColor={CommonStyles.color.forestGreen}
          onRefresh={list.onRefresh}
        />
      }
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={16}
      onScroll={scroll.onScroll}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
    />
  );
}

/**
 * The automatic margin pushes the footer to the end when the least height leaves space under the
 * rows.
 */
const styles = StyleSheet.create({
  stale: { opacity: 0.3 },
  footer: { marginTop: 'auto' },
});
