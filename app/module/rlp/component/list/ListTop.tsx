/*
 * Renders the block above the restaurant sections from values that `useShownList` has already
 * worked out. A waiting customer gets the wait list alone; otherwise the loading placeholder and
 * the toggle info may come before the cuisine filter, which is rendered in either case. It is
 * memoised, so a caller that passes a new `onLayout` or a new filter list on a render makes it
 * render again.
 */
import { memo } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';

import { scale } from '../../../../shared/scale';
import { TabsToggleInfo } from '../banner/TabsToggleInfo';
import { CuisineFilter } from '../filter/CuisineFilter';
import { WaitListRLP } from '../waitList/WaitListRLP';
import { Skeleton } from './Skeleton';
import type { ShownList } from './useShownList';

type ListTopProps = Pick<
  ShownList,
  'isWaitList' | 'showSkeleton' | 'showToggleInfo' | 'showCuisine' | 'cuisineSelected' | 'cuisineFilters'
> & { onLayout: (event: LayoutChangeEvent) => void };

/** What scrolls with the list, above its first section. */
export const ListTop = memo(function ListTop({
  isWaitList,
  showToggleInfo,
  onLayout,
  ...list
}: ListTopProps) {
  // The bottom padding is added only when neither the wait list nor the toggle info is there.
  return (
    <View onLayout={onLayout} style={!isWaitList && !showToggleInfo && styles.space}>
      {isWaitList ? (
        <WaitListRLP />
      ) : (
        <>
          {list.showSkeleton && <Skeleton />}
          {showToggleInfo && <TabsToggleInfo showCuisine={list.showCuisine} />}
          <CuisineFilter
            data={list.cuisineFilters}
            showCuisine={list.showCuisine}
            cuisineSelected={list.cuisineSelected}
          />
        </>
      )}
    </View>
  );
});

const styles = StyleSheet.create({ space: { paddingBottom: scale(13) } });
