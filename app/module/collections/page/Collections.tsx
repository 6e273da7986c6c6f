import { FlatList, StyleSheet, View } from 'react-native';
import { testID } from '@/component';
import { MealHeader } from '@/component/ItemPage';
import { LoadError } from '@/component/LoadError/LoadError';
import { actionsOf, dispatch, getRootState, useModuleState } from '@/framework';
import { CartBarForHomePage, CartBarForHomePageSource } from '@/module/home';
import { PullToRefresh } from '@/platform/view/PullToRefresh';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';
import type { CollectionsRouteParams } from '../type';
import { CollectionHero } from './CollectionHero';
import { CollectionLineView } from './CollectionLineView';
import { collectionsModule } from './CollectionsModule';
import { CollectionsSkeleton } from './CollectionsSkeleton';
import { CollectionsUtil } from './CollectionsUtil';
import { useDayPartHooks, useHeroScroll, useRouteCollection } from './hooks';
import { Toggle } from './Toggle';

const PAGE = 'COLLECTION_LANDING_PAGE';

function loadAgain(): void {
  const id = getRootState().app.collections.routeParams?.id;
  if (id) dispatch(actionsOf('collections').getData(id, true));
}

function Landing({ route }: { route: { params?: CollectionsRouteParams } }) {
  const { collections, cart, rlp } = useModuleState({
    collections: ['collectionsData', 'loading', 'refreshing'],
    cart: ['cartInfo'],
    rlp: ['diningOption'],
  });
  const { collectionsData: collection, loading, refreshing } = collections;
  const { activeDayPartName, tabs, listData, setActiveDayPartName } = useDayPartHooks(collection);
  const { list, isPastHero, ...scroll } = useHeroScroll(loading);
  useRouteCollection(route.params);

  const chooseDayPart = (name: string) => {
    if (name === activeDayPartName) return;
    setActiveDayPartName(name);
    scroll.scrollToRows();
  };
  const toggle = CollectionsUtil.showToggle(tabs) ? (
    <Toggle tabs={tabs} active={activeDayPartName} onChange={chooseDayPart} />
  ) : undefined;

  return (
    <View {...testID(PAGE)} style={styles.page}>
      <MealHeader
        pageTestID={PAGE}
        opacity={isPastHero ? 1 : 0}
        showWhiteBgIcon={!isPastHero}
        showLine
        barStyle={isPastHero ? 'dark-content' : 'light-content'}
        title={isPastHero ? (toggle ?? collection?.name) : undefined}
        titleStyle={styles.title}
        titleAction={scroll.scrollToTop}
        setHeaderHeight={scroll.setHeaderHeight}
      />
      {loading && <CollectionsSkeleton />}
      {!loading && !collection && (
        <View style={{ paddingTop: scroll.headerHeight }}>
          <LoadError onRetry={loadAgain} />
        </View>
      )}
      {!loading && collection && (
        <FlatList
          ref={list}
          data={CollectionsUtil.toLines(listData)}
          renderItem={({ item }) => (
            <CollectionLineView line={item} collection={collection} diningOption={rlp.diningOption} />
          )}
          ListHeaderComponent={
            <CollectionHero collection={collection} toggle={toggle} onHeight={scroll.setHeroHeight} />
          }
          refreshControl={
            <PullToRefresh
              refreshing={refreshing}
              coveredHeight={scroll.headerHeight}
              onRefresh={() => dispatch(actionsOf('collections').refreshData())}
            />
          }
          contentContainerStyle={!!cart.cartInfo.cart_id && styles.aboveCartBar}
          showsVerticalScrollIndicator={false}
          scrollEventThrottle={16}
          onScroll={scroll.onScroll}
        />
      )}
      <CartBarForHomePage source={CartBarForHomePageSource.COLLECTIONS} />
    </View>
  );
}

/** The page of one collection. */
export const Collections = collectionsModule.attachLifecycle(Landing, { newVisitOn: ['id'] });

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.Background.Default },
  title: { textTransform: 'uppercase' },
  aboveCartBar: { paddingBottom: scale(50) + CommonStyles.padding },
});
