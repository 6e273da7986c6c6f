/*
 * Puts the restaurant page together: a floating header over a list whose first element is the
 * large header, with the cart or status banner at the bottom. The mpRestaurantDetail state
 * supplies the rows, while useMenuScroll holds what depends on scrolling and measuring. Heights
 * measured by both headers flow into useMenuSections, which gives the list its item layout and
 * performs the jumps asked for by the floating header or by the categories sheet's event. While
 * data is loading, a skeleton takes the place of list and banner.
 */
import { useMemo, useRef, useState } from 'react';
import { FlatList, type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet, View } from 'react-native';
import { RestaurantStatusBanner, testID } from '@/component';
import { useMenuSections } from '@/component/MenuSections/useMenuSections';
import { useDeviceEvent } from '@/component/useDeviceEvent';
import { useTopInset } from '@/component/useTopInset';
import { dispatch, useModuleState } from '@/framework';
import { CartBar } from '@/module/cart';
import { RDPVariableHeader } from '@/module/restaurantDetail';
import { PullToRefresh } from '@/platform/view/PullToRefresh';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { scale } from '@/shared/scale';
import { mpRestaurantDetailActions as actions } from '../../index';
import { MPRestaurantDetailEvent } from '../MPRestaurantDetailEvent';
import { mpRestaurantDetailModule } from '../MPRestaurantDetailModule';
import { HERO_HEIGHT } from '../rowHeights';
import { type MPDListItem, MPDListItemType } from '../type';
import { MPDHeader } from './MPDHeader';
import { MPDSkeleton } from './MPDSkeleton';
import { MPDRow } from './rows';

const PAGE_ID = 'MP_RESTAURANT_DETAIL_PAGE';

/**
 * Only category rows start a section; item rows yield undefined. The key is the category's name,
 * which is also what a jump is asked for by.
 */
const sectionKeyOf = ({ type, category }: MPDListItem) =>
  type === MPDListItemType.Category ? category.name : undefined;
const keyOf = (_: MPDListItem, index: number) => String(index);
const renderRow = ({ item }: { item: MPDListItem }) => <MPDRow row={item} />;
const openSearch = () => dispatch(actions.openMPMenuSearch());
const refresh = () => dispatch(actions.onRefresh());

/** Keeps the floating header and its active category in step with the list, and jumps to categories. */
function useMenuScroll(rows: readonly MPDListItem[]) {
  const list = useRef<FlatList<MPDListItem>>(null);
  const [showHeader, setShowHeader] = useState(false);
  const [activeNav, setActiveNav] = useState<string>();
  const [headerHeight, setHeaderHeight] = useState(0);
  const [navHeight, setNavHeight] = useState(0);
  // The height at the top of the screen that the floating header hides. navHeight is 0 until the
  // header has reported it.
  const coveredHeight = useTopInset() + CommonStyles.headerHeight + navHeight;
  const sections = useMenuSections({
    list,
    rows,
    sectionKeyOf,
    headerHeight,
    coveredHeight,
    overshoot: scale(10),
  });

  useDeviceEvent(EventKeysConfig.MPD_SET_ACTIVE_MENU, sections.jumpTo);
  useDeviceEvent(EventKeysConfig.MPD_SCROLL_TO_TOP, () =>
    list.current?.scrollToOffset({ offset: 0, animated: false }),
  );

  // Runs on every scroll event. The floating header shows slightly before the hero is gone: with a
  // hero of 215 it appears from about 213.9, while the active category is only updated beyond 215.
  // When no section is found at the offset, the last one stays active.
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { y } = nativeEvent.contentOffset;
    sections.noteScroll(y);
    setShowHeader(y >= 0.995 * HERO_HEIGHT);
    if (y > HERO_HEIGHT) setActiveNav((last) => sections.sectionAt(y) ?? last);
  };

  // A page that is hidden behind another may report a height of 0.
  const measure = useMemo(
    () => ({
      // A report of 0 keeps the last height, since taking it over would shift every position
      // derived from it. The memo gives these setters a stable identity, so the memoised MPDHeader
      // isn't rendered again each time scrolling changes the page's state.
      header: (height: number) => setHeaderHeight((last) => height || last),
      nav: (height: number) => setNavHeight((last) => height || last),
    }),
    [],
  );

  return { list, sections, showHeader, activeNav, onScroll, measure };
}

/** The cart bar, or the reason why the menu takes no orders. */
function MPDFloatBanner() {
  // The cart bar is handed over as the other banner, so RestaurantStatusBanner decides between it
  // and a status message. Nothing is shown until there is a restaurant.
  const { restaurantInfo: restaurant, menuAvailableTime } = useModuleState('mpRestaurantDetail', [
    'restaurantInfo',
    'menuAvailableTime',
  ]);
  return (
    restaurant && (
      <RestaurantStatusBanner
        isMarketPlace
        tolvikSpotInfo={restaurant.restaurant_level_tolvik_spot_info}
        status={restaurant.status}
        isPreparingToOpen={restaurant.is_preparing_to_open}
        openingTime={restaurant.opening_time}
        support_schedule_order={restaurant.support_schedule_order ?? false}
        menuAvailableTime={menuAvailableTime}
        renderOtherBanner={
          <CartBar
            pageTestID="restaurant_detail_page"
            formatted_brand_category={restaurant.formatted_brand_category ?? ''}
          />
        }
      />
    )
  );
}

function Page({ isLoading }: { isLoading: boolean }) {
  const { restaurantInfo, categoriesNav, lists } = useModuleState('mpRestaurantDetail', [
    'restaurantInfo',
    'categoriesNav',
    'lists',
  ]);
  const { list, sections, showHeader, activeNav, onScroll, measure } = useMenuScroll(lists);

  // The floating header stays mounted while hidden, with opacity 0 and no title, and it is there
  // during loading too. The list and its header exist only after loading, so the list ref is null
  // before that.
  return (
    <View {...testID(PAGE_ID)} style={styles.page}>
      <RDPVariableHeader
        isMarketPlace
        opacity={showHeader ? 1 : 0}
        title={showHeader ? restaurantInfo?.restaurant_name_view?.brand_nickname : null}
        pageTestID={PAGE_ID}
        categoriesNav={categoriesNav}
        activeNav={activeNav}
        scrollTo={sections.jumpTo}
        setTouchNavHeight={measure.nav}
        showMenuSearch={openSearch}
      />
      {isLoading ? (
        <MPDSkeleton />
      ) : (
        <>
          <FlatList
            ref={list}
            data={lists}
            keyExtractor={keyOf}
            renderItem={renderRow}
            getItemLayout={sections.getItemLayout}
            scrollEventThrottle={16}
            showsVerticalScrollIndicator={false}
            refreshControl={<PullToRefresh refreshing={false} onRefresh={refresh} />}
            ListHeaderComponent={<MPDHeader setRestaurantHeaderHeight={measure.header} />}
            onLayout={sections.repeatJump}
            onScroll={onScroll}
            onEndReached={() => MPRestaurantDetailEvent.logRDPBottomViewed(restaurantInfo)}
            onEndReachedThreshold={0.2}
          />
          <MPDFloatBanner />
        </>
      )}
    </View>
  );
}

/** The list starts at its top after the skeleton, so the header's look starts afresh too. */
function MPRestaurantDetailFC() {
  const { rdpLoading, restaurantInfo } = useModuleState('mpRestaurantDetail', [
    'rdpLoading',
    'restaurantInfo',
  ]);
  // A missing restaurant counts as loading even when the flag is off, so the list is never shown
  // without one.
  const isLoading = rdpLoading || !restaurantInfo;
  // A changed key makes React mount a new Page, which drops all state in useMenuScroll, the
  // measured heights included.
  return <Page key={String(isLoading)} isLoading={isLoading} />;
}

export const MPRestaurantDetail = mpRestaurantDetailModule.attachLifecycle(MPRestaurantDetailFC, {
  newVisitOn: ['id'],
});

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Color.Background.Default } });
