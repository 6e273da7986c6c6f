import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { CardBone, Screen, Text } from '@/component';
import { LoadError } from '@/component/LoadError/LoadError';
import { dispatch, useModuleState } from '@/framework';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { orderHistoryActions } from '../../index';
import { orderHistoryModule } from '../OrderHistoryModule';
import { OrderTab } from '../type';
import { EmptyOrders } from './EmptyOrders';
import { YKOrderActiveItem, YKOrderPastItem } from './mealKitRows';
import { OrderList } from './OrderList';
import { OrderActiveItem, OrderPastItem } from './restaurantRows';

const tabTitles = { [OrderTab.Tolvik]: 'Restaurants', [OrderTab.Yarrowby]: 'Meal kits' };

const loadMore = () => dispatch(orderHistoryActions.loadOrderHistory());

const Tabs = ({ tabs, chosenTab }: { tabs: readonly OrderTab[]; chosenTab: OrderTab }) => (
  <View role="tablist" style={styles.tabs}>
    {tabs.map((tab) => (
      <TouchableOpacity
        key={tab}
        accessibilityRole="tab"
        aria-selected={tab === chosenTab}
        style={[styles.tab, tab === chosenTab && styles.chosenTab]}
        onPress={() => dispatch(orderHistoryActions.changeTab(tab))}
      >
        <Text style={tab === chosenTab ? FontStyle.InteractiveSmall : styles.tabTitle}>{tabTitles[tab]}</Text>
      </TouchableOpacity>
    ))}
  </View>
);

const Skeleton = () =>
  [0, 1, 2, 3].map((row) => (
    <CardBone
      key={row}
      imagePosition="left"
      style={styles.bone}
      imageStyle={styles.boneLogo}
      lineStyle={[{ width: '55%' }, { width: '75%' }, { width: '40%' }]}
    />
  ));

function OrdersPage() {
  const { tabs, chosenTab, lists, ykLists, hasLoadFailed } = useModuleState('orderHistory', [
    'tabs',
    'chosenTab',
    'lists',
    'ykLists',
    'hasLoadFailed',
  ]);

  const renderOrders = () => {
    if (tabs?.length === 0) return <EmptyOrders />;
    if (chosenTab === OrderTab.Yarrowby && ykLists) {
      return (
        <OrderList
          key={chosenTab}
          lists={ykLists}
          ActiveItem={YKOrderActiveItem}
          PastItem={YKOrderPastItem}
          onEndReached={loadMore}
        />
      );
    }
    if (chosenTab === OrderTab.Tolvik && lists) {
      return (
        <OrderList
          key={chosenTab}
          lists={lists}
          ActiveItem={OrderActiveItem}
          PastItem={OrderPastItem}
          onEndReached={loadMore}
        />
      );
    }
    return hasLoadFailed ? (
      <LoadError onRetry={() => dispatch(orderHistoryActions.reload())} />
    ) : (
      <Skeleton />
    );
  };

  return (
    <Screen showLine pageTestID="ORDERS_PAGE" titleConfig={{ title: 'Orders' }}>
      {tabs && tabs.length > 1 && <Tabs tabs={tabs} chosenTab={chosenTab} />}
      {renderOrders()}
    </Screen>
  );
}

export const OrderHistory = orderHistoryModule.attachLifecycle(OrdersPage, { newVisitOn: ['defaultTab'] });

const styles = StyleSheet.create({
  tabs: { flexDirection: 'row', borderBottomWidth: 1, borderBottomColor: Color.Border.Default },
  tab: {
    flex: 1,
    alignItems: 'center',
    paddingVertical: scale(14),
    borderBottomWidth: scale(2),
    borderBottomColor: 'transparent',
  },
  chosenTab: { borderBottomColor: Color.Border.InteractiveSelected },
  tabTitle: { ...FontStyle.InteractiveSmall, color: Color.Text.Subtle },
  bone: { gap: scale(14), marginTop: scale(28), marginHorizontal: scale(20) },
  boneLogo: { width: scale(48), height: scale(48), borderRadius: scale(24) },
});
