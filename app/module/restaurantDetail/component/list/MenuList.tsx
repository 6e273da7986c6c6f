/*
 * Renders the whole restaurant page as one FlatList: the header, the menu rows and a footer with
 * recommendations and dietary tags. The parent supplies the row layout and the scroll handler, and
 * learns the measured heights through the set callbacks. Pulling to refresh and reaching the end
 * bypass the props and read the store at the moment they happen.
 */
import { memo, type Ref } from 'react';
import { FlatList, type FlatListProps, type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { actionsOf, dispatch, getRootState } from '@/framework';
import { PullToRefresh } from '@/platform/view/PullToRefresh';
import { Color } from '@/shared/Color';
import { RDPListItemType } from '@/shared/vocabulary';
import { RestaurantDetailEvent } from '../../RestaurantDetailEvent';
import type { RDPListRow } from '../../type';
import { DietaryTagsBar } from '../footer/DietaryTagsBar';
import { RestaurantRecommendationSection } from '../footer/RestaurantRecommendationSection';
import { RDPHeader, type RDPHeaderProps } from '../header/RDPHeader';
import { MenuRow } from './MenuRow';

const { GO_TOS_SECTION, POPULAR_SECTION } = RDPListItemType;

export interface MenuListProps
  extends RDPHeaderProps, Pick<FlatListProps<RDPListRow>, 'getItemLayout' | 'onLayout' | 'onScroll'> {
  ref: Ref<FlatList<RDPListRow>>;
  rows: readonly RDPListRow[];
  /** The floating header is shown, with a search icon of its own. */
  showHeader: boolean;
  /** The room that the last section needs below it to reach the top. */
  leastFooterHeight: number;
  setFooterHeight: (height: number) => void;
  onSearch: () => void;
}

/**
 * Keys go by position, so an entry that stands in two sections cannot give the same key twice.
 */
const keyOf = (_: RDPListRow, index: number) => `RDPItem${index}`;

function refresh(): void {
  const { restaurantInfo } = getRootState().app.detail;
  if (restaurantInfo) dispatch(actionsOf('detail').onRefresh(restaurantInfo.id));
}

/**
 * Nothing is reported while the page is loading or has no restaurant.
 */
function reportEnd(): void {
  const { restaurantInfo, loading } = getRootState().app.detail;
  if (restaurantInfo && !loading) RestaurantDetailEvent.logRDPBottomViewed(restaurantInfo);
}

export const MenuList = memo(function MenuList(props: MenuListProps) {
  const { rows, showHeader, isAutoScroll, setRestaurantHeaderHeight, setRestaurantInfoHeight } = props;
  const hasGoTos = rows.some(({ type }) => type === GO_TOS_SECTION);
  // No row has the icon while the floating header shows its own. Without a go-to's section row 0
  // qualifies too, whatever its type; MenuRow then hands the callback on only if that row is a
  // section header.
  const hasSearchIcon = ({ type }: RDPListRow, index: number) =>
    !showHeader && (type === GO_TOS_SECTION || type === POPULAR_SECTION || (index === 0 && !hasGoTos));
  const measureFooter = ({ nativeEvent }: LayoutChangeEvent) =>
    props.setFooterHeight(nativeEvent.layout.height);

  // windowSize counts in visible list heights, so 150 keeps rows mounted for about 75 of them each
  // way. Rows without the icon get undefined for onSearch, so a change of showHeader leaves their
  // props alone and memo can skip them. The footer's least height leaves spare room that the auto
  // margin puts above the tags. With no rows there is no footer and setFooterHeight is not called.
  return (
    <FlatList
      ref={props.ref}
      data={rows}
      keyExtractor={keyOf}
      renderItem={({ item: row, index }) => (
        <MenuRow row={row} index={index} onSearch={hasSearchIcon(row, index) ? props.onSearch : undefined} />
      )}
      getItemLayout={props.getItemLayout}
      initialNumToRender={4}
      windowSize={150}
      scrollEventThrottle={16}
      showsVerticalScrollIndicator={false}
      style={styles.list}
      refreshControl={<PullToRefresh refreshing={false} onRefresh={refresh} />}
      ListHeaderComponent={
        <RDPHeader {...{ isAutoScroll, setRestaurantHeaderHeight, setRestaurantInfoHeight }} />
      }
      ListHeaderComponentStyle={styles.header}
      ListFooterComponent={
        rows.length > 0 ? (
          <View style={[styles.footer, { minHeight: props.leastFooterHeight }]} onLayout={measureFooter}>
            <RestaurantRecommendationSection />
            <DietaryTagsBar style={styles.atBottom} />
          </View>
        ) : null
      }
      onLayout={props.onLayout}
      onScroll={props.onScroll}
      onEndReached={reportEnd}
      onEndReachedThreshold={0.2}
    />
  );
});

const styles = StyleSheet.create({
  list: { backgroundColor: Color.Background.Default },
  header: { zIndex: 1 },
  footer: { width: '100%' },
  atBottom: { marginTop: 'auto' },
});
