/*
 * Builds what lies above the first section: the wait list's view alone, or else the banner,
 * skeleton, toggle introduction and cuisine filter, in that order. Its data comes in as props
 * taken from `ShownList`, and `RLPList` wraps it in a view that measures its height.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { ContentCardBanner, ContentCardLocation, ContentCardPage } from '@/module/home';
import { scale } from '@/shared/scale';
import { TabsToggleInfo } from '../banner/TabsToggleInfo';
import { CuisineFilter } from '../filter/CuisineFilter';
import { WaitListRLP } from '../waitList/WaitListRLP';
import { Skeleton } from './Skeleton';
import type { ShownList } from './useShownList';

/**
 * Picked one by one for the sake of `memo`: with the whole list as props, changes that don't
 * matter here would render it again.
 */
type ListTopProps = Pick<
  ShownList,
  | 'isWaitList'
  | 'isPickup'
  | 'showSkeleton'
  | 'showToggleInfo'
  | 'showCuisine'
  | 'cuisineSelected'
  | 'cuisineFilters'
>;

/** What scrolls with the list, above its first section. */
export const ListTop = memo(function ListTop({ isWaitList, showToggleInfo, ...list }: ListTopProps) {
  // The wait list and the toggle introduction do without the 13 units of space below.
  return (
    <View style={!isWaitList && !showToggleInfo && styles.space}>
      {isWaitList ? (
        <WaitListRLP />
      ) : (
        <>
          {!list.isPickup && !list.showCuisine && (
            <ContentCardBanner
              page={ContentCardPage.TOLVIK_RLP}
              location={ContentCardLocation.TOP}
              style={styles.card}
            />
          )}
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

const styles = StyleSheet.create({
  card: { marginVertical: scale(12) },
  space: { paddingBottom: scale(13) },
});
