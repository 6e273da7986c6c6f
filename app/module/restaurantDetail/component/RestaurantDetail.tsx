/*
 * Lays out the restaurant page: a header that appears on scrolling, the menu list and the floating
 * banner. The detail state supplies the restaurant, the rows and the category navigation.
 * useMenuScroll turns the rows into the scroll state, and its jumpTo is shared by the header, by
 * useJumpToMenu and by the search. The exported component is RDPList wrapped by the detail
 * module's lifecycle.
 */
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { testID } from '@/component';
import { getRootState, useModuleState } from '@/framework';
import { nicknameOf } from '@/service/api/records/restaurant';
import { Color } from '@/shared/Color';
import { BrandCategoryType, TolvikRestaurantBrandCategoryView } from '@/shared/vocabulary';
import { detailModule } from '../DetailModule';
import { MenuSearchEvent } from '../search/MenuSearchEvent';
import { showMenuSearch } from '../search/showMenuSearch';
import { RDPVariableHeader } from './header/RDPVariableHeader';
import { MenuList } from './list/MenuList';
import { useJumpToMenu } from './list/useJumpToMenu';
import { useMenuScroll } from './list/useMenuScroll';
import { RDPFloatBanner } from './RDPFloatBanner';

const PAGE_ID = 'RESTAURANT_DETAIL_PAGE';

function RDPList() {
  const { restaurantInfo, flatListData, dinnerNav } = useModuleState('detail', [
    'restaurantInfo',
    'flatListData',
    'dinnerNav',
  ]);
  // Called above the keyed view, so this hook's state isn't reset by the key; it gets the
  // restaurant's id as an argument instead.
  const { showHeader, jumpTo, ...scroll } = useMenuScroll(flatListData.data, restaurantInfo?.id);
  useJumpToMenu(jumpTo);

  // Reads the state at the moment of the press, so the callback needs only jumpTo as a dependency
  // and keeps its identity when the restaurant or the route changes.
  const openSearch = useCallback(() => {
    const { restaurantInfo: restaurant, routerParams } = getRootState().app.detail;
    showMenuSearch(restaurant, { brandCategory: TolvikRestaurantBrandCategoryView.TOLVIK_HDR, menuId: null });
    MenuSearchEvent.searchIconClickEvent(BrandCategoryType.TOLVIK_HDR, routerParams?.diningOption);
    jumpTo();
  }, [jumpTo]);

  // Keyed by the restaurant's id, so another restaurant mounts a fresh header, list and banner
  // instead of taking over the old ones' local state.
  return (
    <View key={restaurantInfo?.id} {...testID(PAGE_ID)} style={styles.page}>
      <RDPVariableHeader
        opacity={showHeader ? 1 : 0}
        title={showHeader ? nicknameOf(restaurantInfo?.restaurant_name_view) : null}
        restaurantInfo={restaurantInfo}
        pageTestID={PAGE_ID}
        categoriesNav={dinnerNav}
        activeNav={scroll.activeNav}
        scrollTo={jumpTo}
        setTouchNavHeight={scroll.setTouchNavHeight}
        showMenuSearch={openSearch}
      />
      <MenuList
        {...scroll.listProps}
        rows={flatListData.data}
        showHeader={showHeader}
        isAutoScroll={scroll.isAutoScroll}
        onSearch={openSearch}
      />
      <RDPFloatBanner />
    </View>
  );
}

/**
 * Use this wrapped component for the page, not RDPList, which isn't tied to the module's lifecycle
 * by itself.
 */
export const RestaurantDetail = detailModule.attachLifecycle(RDPList);

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Color.Background.Default } });
