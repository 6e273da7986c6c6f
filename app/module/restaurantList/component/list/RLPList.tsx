import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { testID } from '@/component';
import { useLoadingStatus, useModuleState } from '@/framework';
import { ListCell } from '@/platform/view/ListCell';
import { PullToRefresh } from '@/platform/view/PullToRefresh';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';
import { REFRESH_PICK_UP_LIST } from '../../pickUp/PickUpState';
import { useShowsScheduleBanner } from '../../scheduleBanner';
import { CardDistanceContext } from '../card/useArrowWindow';
import { PLACE_ROW_HEIGHT, TOLVIK_SPOT_HEIGHT } from '../header/headerSizes';
import { RLPHeader } from '../header/RLPHeader';
import { TOGGLE_HEIGHT } from '../toggle/toggleSegments';
import { useHasToggle } from '../toggle/useHasToggle';
import { CollapsingHeader } from './CollapsingHeader';
import { ListEnd } from './ListEnd';
import { ListTop } from './ListTop';
import { refresh } from './refresh';
import type { ListRow } from './rowsOf';
import { useRLPListData } from './useRLPListData';
import { useScrollOffset } from './useScrollOffset';

/** By default the list follows its first visible row, and so scrolls away from the top after a sort. */
const keepsOffset = { disabled: true };

const renderRow = ({ item }: { item: ListRow }) => item.element;
const keyOf = ({ key }: ListRow) => key;
const typeOf = ({ type }: ListRow) => type;

/** The credit banner lies over the end of the list, unless the schedule banner does. */
function EndSpace() {
  const { totalCredit } = useModuleState('credit', ['totalCredit']);
  const showsSchedule = useShowsScheduleBanner();
  return (totalCredit ?? 0) >= 1 && !showsSchedule && <View style={{ height: scale(30) }} />;
}

/** The restaurants under a header that makes room for them. */
// No `memo` here: in such components this React never renews what `useEffectEvent` has taken from the first render.
export function RLPList() {
  const list = useRef<FlashListRef<ListRow>>(null);
  const { rows, onScroll, cardDistance, ...shown } = useRLPListData(list);
  const { offset, renderScrollComponent } = useScrollOffset();
  // The list measures where its rows begin only when it renders, and its top changes height without that.
  const [, setTopHeight] = useState(0);
  const { tolvikSpotInfo } = useModuleState('restaurant', ['tolvikSpotInfo']);
  const isRefreshing = useLoadingStatus(REFRESH_PICK_UP_LIST);
  const { top } = useSafeAreaInsets();
  const cuisine = shown.showCuisine ? shown.cuisineSelected : null;
  const isAtTolvikSpot = !shown.isPickup && !!tolvikSpotInfo;
  const spotHeight = isAtTolvikSpot ? TOLVIK_SPOT_HEIGHT : 0;
  const toggleHeight = useHasToggle() ? TOGGLE_HEIGHT : 0;
  // Added up instead of measured, or the list would first come up under the header.
  const headerHeight = PLACE_ROW_HEIGHT + 1 + spotHeight + toggleHeight;

  return (
    <View {...testID('RESTAURANT_LIST_PAGE')} style={styles.frame}>
      <CardDistanceContext value={cardDistance}>
        <FlashList
          ref={list}
          data={rows}
          renderItem={renderRow}
          keyExtractor={keyOf}
          getItemType={typeOf}
          CellRendererComponent={ListCell}
          renderScrollComponent={renderScrollComponent}
          maintainVisibleContentPosition={keepsOffset}
          onScroll={onScroll}
          scrollEventThrottle={16}
          bounces={shown.bounce}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={{ paddingTop: headerHeight }}
          refreshControl={
            <PullToRefresh
              refreshing={isRefreshing}
              coveredHeight={headerHeight}
              tintColor={CommonStyles.Icon.Default}
              onRefresh={() => refresh(cuisine)}
            />
          }
          ListHeaderComponent={
            <View onLayout={({ nativeEvent: { layout } }) => setTopHeight(layout.height)}>
              <ListTop
                isWaitList={shown.isWaitList}
                isPickup={shown.isPickup}
                showSkeleton={shown.showSkeleton}
                showToggleInfo={shown.showToggleInfo}
                showCuisine={shown.showCuisine}
                cuisineSelected={shown.cuisineSelected}
                cuisineFilters={shown.cuisineFilters}
              />
            </View>
          }
          ListFooterComponent={
            <>
              <ListEnd
                cuisine={cuisine}
                showCuisineSkeleton={shown.showCuisineSkeleton}
                showError={shown.showError}
              />
              <EndSpace />
            </>
          }
        />
      </CardDistanceContext>
      {/* An organisation's order window stays visible, and so does the toggle under it. */}
      <CollapsingHeader offset={offset} range={isAtTolvikSpot ? PLACE_ROW_HEIGHT + 1 : headerHeight}>
        <RLPHeader
          isLoading={shown.showSkeleton && !shown.isWaitList}
          showSortIcon={!shown.showCuisine}
          showSearchIcon={shown.showCuisine || rows.some(({ type }) => type === 'title')}
          isDelivery={!shown.isPickup}
          showHighLight={shown.showHighLight}
        />
      </CollapsingHeader>
      <View
        style={[
          styles.statusBar,
          { top: -top, height: top },
          isAtTolvikSpot && { backgroundColor: shown.statusBarColor },
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, backgroundColor: CommonStyles.Surface.Subdued },
  statusBar: { position: 'absolute', left: 0, right: 0, backgroundColor: CommonStyles.Surface.Subdued },
});
